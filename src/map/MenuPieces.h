#pragma once

#include <functional>
#include <string_view>

#include "foundation/widgets/SmartButton.h"

// What the menus of the map have in common.

inline constexpr float buttonGap = 10;

// A button of the frames "<stem>_on.png" and, while pressed, "<stem>_off.png".
engine::Ref<SmartButton> makeLitButton(std::string_view stem, std::function<void()> onClick);
engine::Ref<SmartButton> makeTurnButton(std::function<void()> onClick);

// Lays a dark copy of its face over it, and answers that.
engine::Node* dim(engine::Button& button);
void lock(engine::Button& button);  // dims and disables it; taps end there

// What a row of buttons stands above, on the screen. It keeps clear of the tile under the finger, for a second tap
// there must not press a button.
struct RowPlace {
    engine::Vec2 aboveItem;
    engine::Rect touched;
};

// The row keeps to the safe part of the screen, wherever its tile has been dragged.
float rowHeightAt(const RowPlace& place, float buttonHeight);  // of its middle
float rowStartAbout(float middle, float width);                // its left edge

void popOut(engine::Node& piece, engine::Vec2 from, engine::Vec2 to, double delay = 0, float scale = 1);
void popIn(engine::Node& piece, engine::Vec2 to);
