/*
 * Builds a free tile's menu and takes it down again. init() lays the cover, adds a copy of the
 * tile's marker and opens up to three buttons in a row; a press reports its kind, or cover,
 * through onPress. close() ends the touches on the cover, closes the pieces and removes the menu
 * after a wait that gives them time.
 */
#include "map/TileMenu.h"

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "map/MenuPieces.h"
#include "missions/NewMarks.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

// Indexed by the kinds of BuildMenu, so the order must follow theirs.
constexpr std::string_view faces[] = {"btn_put_shop.png", "btn_put_town_material.png", "btn_public_facility.png"};

// The row stands clear of a small marker; enough is seen of a large one.
Vec2 rowMiddle(const Rect& marker, Size button) {
    constexpr float highestLift = 24;
    // A marker 40 high is kept clear up to its top, 20 above the middle; one 180 high only up to
    // 24 above it, so the row may cover its upper part.
    const float width = 3 * button.w + 2 * buttonGap, foot = std::min(marker.top(), marker.middle().y + highestLift);
    const Rect keptClear{marker.x, marker.y, marker.w, foot - marker.y};
    return {rowStartAbout(marker.middle().x, width) + width / 2, rowHeightAt({{}, keptClear}, button.h)};
}

bool areFacilitiesKnown() {
    const GameManager& game = GameManager::get();
    // Also true while that tutorial runs, so the button is not locked during it.
    return getTutor(TutorialId::badGimmick) || game.currentTutorial == TutorialId::badGimmick;
}

}  // namespace

bool TileMenu::init(const Sprite& marker, const std::function<void(int)>& onPress) {
    const GameManager& game = GameManager::get();
    cover_ = add(makeBackdrop(), Game::SCREEN_CENTER);
    cover_->onClick = [onPress](Button&) { onPress(cover); };
    const Rect tile = marker.worldBounds();
    add(make<Sprite>(marker.picture()), tile.middle())->setScale(tile.w / marker.size().w);  // the cover dims the map's

    for (int kind : {BuildMenu::shops, BuildMenu::materials, BuildMenu::facilities}) {
        // Leaves the entry in buttons_ null, so button() must not be asked for facilities there.
        if (kind == BuildMenu::facilities && game.nowArea == pearlIsland) continue;
        SmartButton* button = add(makeButton(inLanguage(faces[kind]), [onPress, kind] { onPress(kind); }));
        buttons_[kind] = button;
        const Size size = button->size();
        const Vec2 middle = rowMiddle(tile, size), step{size.w + buttonGap, 0};
        const Vec2 place = middle + step * float(kind - 1);
        popOut(*button, middle, place);
        if (kind == BuildMenu::shops && game.isOverTile(-1)) dim(*button);
        if (kind == BuildMenu::facilities && !areFacilitiesKnown()) lock(*button);
        if (isNewMaterial(kind))
            popOpen(*addAttentionMark(*this, place - step / 2 + Vec2{40, size.h / 2 - 20}, 1, -10));
    }
    return true;
}

void TileMenu::close(Vec2 toward) {
    cover_->takesTouches = false;  // the next tile can be tapped at once
    for (const Ref<Node>& piece : children()) popIn(*piece, toward);
    run(sequence(wait(popSeconds), removeSelf()));
}
