/*
 * Offers decide, cancel and rotate in a row by the item in hand, and reports each press through
 * one callback.
 */
#include "map/ChoiceButtons.h"

using namespace engine;

bool ChoiceButtons::init(const std::function<void(Choice)>& onPress) {
    // Each button keeps its own copy of the callback, as the reference ends with this call.
    add(makeLitButton("btn_decision", [onPress] { onPress(Choice::decide); }));
    add(makeLitButton("btn_cancel", [onPress] { onPress(Choice::cancel); }));
    add(makeTurnButton([onPress] { onPress(Choice::rotate); }));
    return true;
}

void ChoiceButtons::layOut(const RowPlace& at) {
    const std::vector<Ref<Node>> buttons = children();
    const Size size = buttons.front()->size();
    const float step = size.w + buttonGap;
    // The last button has no gap after it: 80 wide with gaps of 10, three take 260.
    Vec2 place{rowStartAbout(at.aboveItem.x, 3 * step - buttonGap) + size.w / 2, rowHeightAt(at, size.h)};
    for (const Ref<Node>& button : buttons) {
        button->position = place;
        place.x += step;
    }
}

void ChoiceButtons::close(Vec2 toward) {
    for (const Ref<Node>& button : children()) popIn(*button, toward);
}
