#include "map/TileMenu.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "map/MenuPieces.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "ui/Dialogs.h"

using namespace engine;

namespace {

constexpr std::string_view faces[] = {"btn_put_shop.png", "btn_put_town_material.png", "btn_public_facility.png"};

Vec2 rowMiddle(Vec2 tileMiddle, Size button) {
    const float reach = buttonGap + 1.5f * button.w;
    return {std::max(std::min(tileMiddle.x, Game::SCREEN_SIZE.w - reach), reach),
            rowHeightAbove(tileMiddle.y, button.h)};
}

}  // namespace

bool TileMenu::init(Vec2 tileMiddle, const std::function<void(int)>& onPress) {
    const GameManager& game = GameManager::get();
    add(makeBackdrop(), Game::SCREEN_CENTER)->onClick = [onPress](Button&) { onPress(cover); };

    for (int kind : {BuildMenu::shops, BuildMenu::materials, BuildMenu::facilities}) {
        if (kind == BuildMenu::facilities && game.nowArea == pearlIsland) continue;
        SmartButton* button = add(makeButton(inLanguage(faces[kind]), [onPress, kind] { onPress(kind); }));
        const Size size = button->size();
        const Vec2 middle = rowMiddle(tileMiddle, size), step{size.w + buttonGap, 0};
        const Vec2 place = middle + step * float(kind - 1);
        popOut(*button, middle, place);
        if (kind == BuildMenu::shops && game.isOverTile(-1)) dim(*button);
        if (game.isNewMaterial(kind)) addNewMark(place - step / 2 + Vec2{40, size.h / 2 - 20});
    }
    return true;
}

void TileMenu::addNewMark(Vec2 at) {
    Sprite* mark = add(Sprite::frame("attention.png"), at, 1);
    popOpen(*mark);
    bob(*mark, {0, -10}, 0.3);
}

void TileMenu::close(Vec2 toward) {
    for (const Ref<Node>& piece : children()) popIn(*piece, toward);
    run(sequence(wait(popSeconds), removeSelf()));
}
