#pragma once

#include <functional>

#include "engine/widget/Button.h"
#include "foundation/TrillionNumber.h"
#include "kit/Celebration.h"
#include "kit/MoneyRow.h"

// What both pages of the shop panel are made of.

// The picture holds its own frames and leaves no sheet loaded, so it does not mind what the map drops meanwhile.
engine::Sprite* addListedShop(engine::Node& parent, int shop, const PictureBox& box);

// Fills the holder anew, about its origin. A long amount shrinks to the room that it has.
void showAmount(engine::Node& holder, const TrillionNumber& amount, const NumberStrip& strip, const MoneyStyle& style,
                float room);
// Both keep asking. A darkened button still answers.
void darkenUnless(engine::Button& button, std::function<bool()> usable);
void disableUnless(engine::Button& button, std::function<bool()> usable);
