#pragma once

#include <span>

#include "sprites/Part.h"

// The moving look of some items. The first row whose base applies, and wins its chance, is taken; an item without such
// a row shows its still look.
struct AnimationRow {
    ItemRange items;
    Part base;
    Parts parts;  // in the order of adding
};

using AnimationRows = std::span<const AnimationRow>;

const AnimationRow* rowFor(const Look& look, AnimationRows rows);  // null for none

// By build type, each in the file of its name.
extern const AnimationRows shopRows, facilityRows, groundRows, natureRows, propertyRows, objectRows;

// Dresses a bare sprite by its item's row; false, and nothing done, when there is none or its picture is missing.
bool animate(engine::Sprite& sprite, const Look& look);
