#pragma once

#include "sprites/animations/AnimationRows.h"

// Shops and facilities have night pictures of their own. Every other item is lit by its night row, or else wears a
// dark copy of itself. Both calls do nothing by day; `running` is what `dress` answered.

void giveNightLook(engine::Sprite& item, const Look& look, Night night, const engine::Action& running = {});

// The dark copy alone: for the parts of an item, and for its pictures that no night row knows of.
void darken(engine::Sprite& sprite, const Look& look, Night night = Night::dark, const engine::Action& running = {});

// A night row drops the parts that the sprite has so far. Its base takes the place of the day's picture and motion,
// and is mirrored as that was unless it says otherwise.
extern const AnimationRows groundNightRows, natureNightRows, propertyNightRows, objectNightRows;

// The base of a row that only adds lights to the darkened item.
inline constexpr Part darkened{.night = Night::dark};

// Round a grave; `unit` is what their places are multiplied by.
void addSouls(engine::Sprite& grave, const Look& look, std::string_view ghost, float unit);
