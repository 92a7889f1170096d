#include "map/MoveMenu.h"

#include "engine/action/Actions.h"
#include "map/MenuPieces.h"
#include "map/tables/MaterialMenus.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "ui/Dialogs.h"

using namespace engine;
using enum MoveAction;

namespace {

constexpr float groupGap = 70;  // between the buttons that act on the building and those that move it
constexpr float lightGap = 40, lightHeight = 120;

}  // namespace

bool MoveMenu::init(std::function<void(MoveAction)> onPress) {
    const GameManager& game = GameManager::get();
    onPress_ = std::move(onPress);
    const auto pressing = [this](MoveAction action) { return [this, action] { press(action); }; };
    buttons_ = {add(makeButton(inLanguage("btn_put_shop_lvup.png"), pressing(levelUp))),
                add(makeButton(inLanguage("btn_remove.png"), pressing(takeAway))),
                add(makeLitButton("btn_rotation", pressing(rotate))),
                add(makeLitButton("btn_decision", pressing(putBack))),
                add(makeButton(inLanguage("btn_put_town_material.png"), pressing(materials))),
                add(makeButton("", pressing(light)))};
    showLight(game.getBuildLight(-1));

    button(levelUp).visible = game.getBuildingType() == BuildType::shop;
    button(materials).visible = offersMaterials(game.placement.cursor);
    button(light).visible = game.isRiverBuilding() && game.nightMode;
    return true;
}

void MoveMenu::open(Vec2 from, Vec2 aboveItem) {
    const Places places = placesAt(aboveItem);
    for (int i = 0; i < buttonCount; ++i) popOut(*buttons_[i], from, places[i], 0.1, restingScale(i));
}

void MoveMenu::layOut(Vec2 aboveItem) {
    const Places places = placesAt(aboveItem);
    for (int i = 0; i < buttonCount; ++i) {
        buttons_[i]->stopAll();
        buttons_[i]->setScale(restingScale(i));
        buttons_[i]->position = places[i];
    }
}

void MoveMenu::close(Vec2 toward) {
    for (SmartButton* each : buttons_) {
        each->setEnabled(false);
        popIn(*each, toward);
    }
}

void MoveMenu::showLight(bool on) { showOnOff(button(light), "btn_light", on); }

void MoveMenu::showShopLevel(int level) {
    if (level < maxShopLevel || !button(levelUp).enabled()) return;
    button(levelUp).setEnabled(false);
    dim(button(levelUp));
}

void MoveMenu::repeatLevelUpWhileHeld(bool repeat) {
    const SmartButton::Listener again = [this](SmartButton&) { press(levelUp); };
    button(levelUp).addLongPressEventListener(repeat ? again : nullptr);
}

float MoveMenu::restingScale(int index) const {
    return MoveAction(index) == light ? lightHeight / std::max(button(light).size().h, 1.f) : 1;
}

// The place of the level-up button, shown or not, with the row about `middle` and on the screen.
float MoveMenu::rowStart(float middle) const {
    const float first = button(levelUp).size().w, halfStep = first / 2 + 15, back = button(putBack).size().w;
    const bool isShop = button(levelUp).visible;
    float start = middle - 1.5f * first - 2 * buttonGap - (isShop ? 0 : halfStep);
    float length = 3 * (back + buttonGap) + groupGap + back / 2;
    for (MoveAction extra : {materials, light}) {
        if (!button(extra).visible) continue;
        start -= halfStep / 2;
        length += button(extra).size().w * restingScale(int(extra)) + buttonGap;
    }
    return std::max(std::min(start, Game::SCREEN_SIZE.w - length), isShop ? first / 2 : -(first / 2 + buttonGap));
}

MoveMenu::Places MoveMenu::placesAt(Vec2 aboveItem) const {
    const Vec2 start{rowStart(aboveItem.x), rowHeightAbove(aboveItem.y, button(levelUp).size().h)};
    Places places;
    for (int i = 0; i < buttonCount; ++i) {
        const float step = buttons_[i]->size().w * restingScale(i) + buttonGap;
        places[i] = start + Vec2{float(i) * step + (i >= int(rotate) ? groupGap : 0), 0};
    }
    places[int(light)].x += lightGap;
    const float halves = button(putBack).middle().x + button(materials).middle().x;
    places[int(materials)].x = places[int(putBack)].x + buttonGap + halves;
    return places;
}

// The hop also paces a button that is tapped twice or held.
void MoveMenu::press(MoveAction action) {
    if (button(action).busy()) return;
    button(action).run(sequence(moveBy(0.1, {0, 10}), moveBy(0.1, {0, -10})));
    onPress_(action);
}
