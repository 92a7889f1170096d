#include "sprites/animations/AnimationRows.h"

#include "engine/sprite/Pictures.h"

using namespace engine;

namespace {

constexpr std::array BUILD_ANIMATION_DATA{&shopRows,   &facilityRows, &groundRows,
                                          &natureRows, &propertyRows, &objectRows};

const AnimationRow* rowFor(const Look& look) {
    if (size_t(look.item.type) >= BUILD_ANIMATION_DATA.size()) return nullptr;
    for (const AnimationRow& row : *BUILD_ANIMATION_DATA[look.item.type])
        if (row.items.contains(look.item) && row.base.appliesTo(look)) return &row;
    return nullptr;
}

}  // namespace

bool animate(Sprite& sprite, const Look& asked) {
    const AnimationRow* row = rowFor(asked);
    if (!row) return false;
    const Look look = asked.within(row->items);
    if (!Pictures::get().frame(look.name(row->base.frame))) return false;

    const Action running = dress(sprite, look, row->base);
    addParts(sprite, look, row->parts);
    darken(sprite, look, row->base.night, running);
    return true;
}
