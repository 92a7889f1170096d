/*
 * Small helpers that build or dress up nodes for lists and menus. They keep no state of their own:
 * the night look and the player's picture are looked up at each call, so a name already handed out
 * does not follow a later change.
 */
#include "kit/Fittings.h"

#include "engine/action/Actions.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/MoneyRow.h"
#include "town/GameManager.h"

using namespace engine;

Ref<Sprite> wordPicture(std::string_view frame) { return Sprite::frame(inLanguage(frame)); }

std::string underSky(std::string_view card) {
    return std::string(card) + (GameManager::get().nightMode ? "_ef.png" : ".png");
}

SmartText* addCaption(Node& parent, Vec2 at, Size box, std::string_view text, float size) {
    SmartText* label = parent.add(makeText(text, size), at, 1);
    label->fitInto(box);
    return label;
}

void addNewMark(Node& parent, Vec2 at) { bob(*parent.add(wordPicture("new.png"), at, 10), {0, -10}); }

Ref<SmartButton> makeWindowTab(std::string_view stem, bool chosen, std::function<void()> onClick) {
    const Ref<SmartButton> tab = makeTabButton("btn_tab", std::move(onClick));
    tab->setEnabled(!chosen);
    // The chosen tab is disabled and does not run onClick; this keeps its taps from the backdrop.
    if (chosen) keepTaps(*tab);
    tab->add(wordPicture(std::string(stem) + (chosen ? "_on.png" : "_off.png")), tab->middle());
    return tab;
}

void addGoldPrice(Node& button, int gold, float height, int z) {
    button.add(goldPriceStrip.make(std::to_string(gold)), {button.middle().x + 15, height}, z)->anchor = {0.5f, 0.5f};
}

Node* addShade(Button& button, int z) { return button.add(makeShade(button.picture()), button.middle(), z); }

void keepRising(Node& node, float height, double seconds) {
    node.opacity = 0;
    const Action rise = together(moveBy(seconds, {0, height}), fadeIn(seconds));
    // The zero-second step puts the node back down, transparent, before the next round; without it
    // the node would climb by `height` each time.
    node.run(forever(sequence(rise, wait(0.4), together(moveBy(0, {0, -height}), fadeOut(0)))));
}

void addSittingSquirrel(Node& panel) {
    Sprite* squirrel = panel.add(Sprite::frame("front_020_01.png"), {70, panel.size().h - 35}, 5);
    // Anchored by its lower edge, which thus lies 35 below the panel's upper edge.
    squirrel->anchor.y = 0;
    squirrel->mirrored = true;
}

std::string_view happyPlayerPicture() {
    return DataManager::get().loadData(saveKey::gender, 0) == 0 ? "player_girl_happy.png" : "player_boy_happy.png";
}
