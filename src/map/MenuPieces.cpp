/*
 * Makes the buttons that the map's menus share, works out where a row of them fits on the screen,
 * and moves the pieces in and out. A menu takes its row's height and left edge from here, then
 * hands each button its own place.
 */
#include "map/MenuPieces.h"

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "kit/HudArea.h"
#include "kit/SingleClickButton.h"

using namespace engine;

Ref<SmartButton> makeLitButton(std::string_view stem, std::function<void()> onClick) {
    Ref<SmartButton> button = makeButton("", std::move(onClick));
    showOnOff(*button, stem, true);
    return button;
}

Ref<SmartButton> makeTurnButton(std::function<void()> onClick) {
    const Ref<SmartButton> button = make<SingleClickButton>("", std::move(onClick));
    showOnOff(*button, "btn_rotation", true);
    return button;
}

Node* dim(Button& button) { return button.add(makeShade(button.picture()), button.middle()); }

// Each call lays one more shade on the button, so a caller should lock it once.
void lock(Button& button) {
    button.setEnabled(false);
    dim(button);
    keepTaps(button);
}

// With a room from 0 to 600, buttons 100 high and a tile from 280 to 320, the row's foot is at 320
// and its middle at 370. A tile from 540 to 580 pushes the foot down to 500, over the tile, so the
// row goes below it: 540 - 10 - 100 = 430, middle 480. The room must be at least as high as a
// button, as clamp() requires.
float rowHeightAt(const RowPlace& place, float buttonHeight) {
    const Rect room = hudArea(), tile = place.touched;
    float foot = std::clamp(std::max(place.aboveItem.y, tile.top()), room.y, room.top() - buttonHeight);
    const bool coversTile = foot < tile.top() && foot + buttonHeight > tile.y;
    if (coversTile) foot = std::max(tile.y - buttonGap - buttonHeight, room.y);
    return foot + buttonHeight / 2;
}

float rowStartAbout(float middle, float width) {
    const Rect room = hudArea();
    // The left edge is applied last, so a row wider than the room starts there and runs over on
    // the right.
    return std::max(std::min(middle - width / 2, room.right() - width), room.x);
}

void popOut(Node& piece, Vec2 from, Vec2 to, double delay, float scale) {
    piece.position = from;
    piece.setScale(0);
    piece.run(sequence(wait(delay), together(scaleTo(popSeconds, scale), moveTo(popSeconds, to))));
}

void popIn(Node& piece, Vec2 to) {
    // A piece may still be popping out, and two moves at once would pull it both ways.
    piece.stopAll();
    piece.run(together(scaleTo(popSeconds, 0), fadeOut(popSeconds), moveTo(popSeconds, to)));
}
