/*
 * Shows the row of buttons for the building in hand and passes each accepted press to the owner's
 * callback. init() makes the whole set and decides by the lifted item which buttons are visible,
 * so the item must be in hand before the menu is made. open() and layOut() both take their
 * positions from placesAt(), the one with an animation and the other at once as the view or the
 * item moves. close() sends the buttons away but leaves removing the menu to its owner.
 */
#include "map/MoveMenu.h"

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "kit/SingleClickButton.h"
#include "kit/Tutorial.h"
#include "map/tables/MaterialMenus.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/Shop.h"

using namespace engine;
using enum MoveAction;

namespace {

constexpr float groupGap = 80;  // between the buttons that act on the building and those that move it
constexpr float lightHeight = 120;

}  // namespace

bool MoveMenu::init(std::function<void(MoveAction)> onPress) {
    const GameManager& game = GameManager::get();
    onPress_ = std::move(onPress);
    const auto pressing = [this](MoveAction action) { return [this, action] { press(action); }; };
    // The order must follow MoveAction, for restingScale() and placesAt() turn an index back into
    // an action.
    buttons_ = {add(makeButton(inLanguage("btn_put_shop_lvup.png"), pressing(levelUp))),
                add(makeButton(inLanguage("btn_remove.png"), pressing(takeAway))),
                add(makeTurnButton(pressing(rotate))),
                add(makeLitButton("btn_decision", pressing(putBack))),
                add(makeButton(inLanguage("btn_put_town_material.png"), pressing(materials))),
                add(make<SingleClickButton>("", pressing(light)))};
    showLight(getBuildLight(-1));

    button(levelUp).visible = game.getBuildingType() == BuildType::shop;
    button(materials).visible = offersMaterials(game.placement.cursor);
    button(light).visible = game.isRiverBuilding() && game.nightMode;
    return true;
}

void MoveMenu::open(Vec2 from, const RowPlace& at) {
    const Places places = placesAt(at);
    for (int i = 0; i < buttonCount; ++i) popOut(*buttons_[i], from, places[i], 0.1, restingScale(i));
}

void MoveMenu::layOut(const RowPlace& at) {
    const Places places = placesAt(at);
    for (int i = 0; i < buttonCount; ++i) {
        // The map can move while the buttons still pop out. The animation would carry them to
        // their old places, so it is cut short and the full size set at once.
        buttons_[i]->stopAll();
        buttons_[i]->setScale(restingScale(i));
        buttons_[i]->position = places[i];
    }
}

void MoveMenu::close(Vec2 toward) {
    for (SmartButton* each : buttons_) {
        // Disabled before they shrink, so that a button on its way out takes no press.
        each->setEnabled(false);
        popIn(*each, toward);
    }
}

void MoveMenu::showLight(bool on) { showOnOff(button(light), "btn_light", on); }

void MoveMenu::showShopLevel(int level) {
    // A locked button is disabled, so the check keeps later calls from shading it again.
    if (level >= maxShopLevel && button(levelUp).enabled()) lock(button(levelUp));
}

void MoveMenu::repeatLevelUpWhileHeld(bool repeat) {
    // The repeat goes through press(), and so obeys the same tutorial rules and pace as a tap.
    const SmartButton::Listener again = [this](SmartButton&) { press(levelUp); };
    button(levelUp).addLongPressEventListener(repeat ? again : nullptr);
}

float MoveMenu::restingScale(int index) const {
    // Brings the light button to a height of 120 whatever its picture: one 60 high is doubled, one
    // 240 high is halved. The lower bound of 1 avoids dividing by zero.
    return MoveAction(index) == light ? lightHeight / std::max(button(light).size().h, 1.f) : 1;
}

// The buttons that show stand in one row about the item.
MoveMenu::Places MoveMenu::placesAt(const RowPlace& at) const {
    Places places;
    float width = 0;
    for (int i = 0; i < buttonCount; ++i) {
        // A hidden button takes no width and no gap. Its place stays at the start of the row,
        // where it is not seen.
        if (!buttons_[i]->visible) continue;
        // No gap stands before the first visible button. With three buttons 100 wide, takeAway,
        // rotate and putBack, the middles are at 50, 100 + 80 + 50 = 230 and 280 + 10 + 50 = 340,
        // and the row is 390 wide.
        if (width > 0) width += MoveAction(i) == rotate ? groupGap : buttonGap;
        const float own = buttons_[i]->size().w * restingScale(i);
        places[i].x = width + own / 2;
        width += own;
    }
    const Vec2 start{rowStartAbout(at.aboveItem.x, width), rowHeightAt(at, button(takeAway).size().h)};
    // Until here the places count from the row's left edge; this moves them to the screen.
    for (Vec2& place : places) place += start;
    return places;
}

// The hop also paces a button that is tapped twice or held.
void MoveMenu::press(MoveAction action) {
    if (button(action).busy() || !Tutorial::get().mayAct(Control::moveMenu, action)) return;
    button(action).run(sequence(moveBy(0.1, {0, 10}), moveBy(0.1, {0, -10})));
    // Called after the hop has started, as it may close the menu: popIn() then stops the hop,
    // which would otherwise run against the closing move.
    onPress_(action);
}
