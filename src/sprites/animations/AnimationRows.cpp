/*
 * Finds the moving look of an item and puts it on a sprite. animate picks the table by type, takes
 * a row from it and sets the first picture; then dress starts the base's loop and complete adds
 * the parts and the night look.
 */
#include "sprites/animations/AnimationRows.h"

#include "engine/sprite/Pictures.h"
#include "sprites/frames/StillFrame.h"

using namespace engine;

namespace {

// The item's type is the index here, so the order must follow the type numbers.
constexpr std::array BUILD_ANIMATION_DATA{&shopRows,   &facilityRows, &groundRows,
                                          &natureRows, &propertyRows, &objectRows};

}  // namespace

const AnimationRow* rowFor(const Look& look, AnimationRows rows) {
    for (const AnimationRow& row : rows)
        if (row.items.contains(look.item) && row.base.appliesTo(look) && happens(row.base.chance)) return &row;
    return nullptr;
}

bool animate(Sprite& sprite, const Look& asked) {
    // The cast turns a negative type into a huge number, so one test covers both ends.
    if (size_t(asked.item.type) >= BUILD_ANIMATION_DATA.size()) return false;
    const AnimationRow* row = rowFor(asked, *BUILD_ANIMATION_DATA[asked.item.type]);
    if (!row) return false;
    const Look look = asked.within(row->items);
    const Part& base = row->base;
    const FrameRef first = Pictures::get().frame(base.frame.empty() ? stillFrameOf(look).name : look.name(base.frame));
    if (!first) return false;

    sprite.setPicture(first);
    complete(sprite, look, row->parts, base.night, dress(sprite, look, base));
    return true;
}
