/*
 * Works out where and how large an item's sprite stands on its tile. setShopPosition asks
 * placeOnTile for an alignment and a shift, which depend on the neighbours on the same tile for
 * items that stand in line or take slots. It then sets scale, anchor and position in that order.
 * applySceneryAdjustment moves the result further, so it belongs after setShopPosition.
 */
#include "map/ItemPosition.h"

#include "map/tables/ItemPlaces.h"
#include "missions/SpecialItems.h"
#include "sprites/BuildSprites.h"
#include "town/BuildsByIndex.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/StackOrder.h"

using namespace engine;

namespace {

Slot slotOf(int index) {
    const GameManager& game = GameManager::get();
    if (!takesSlots(game.buildAt(index).getItem())) return {};
    Slot slot{getNumberOfSameMaterial(index, false), getNumberOfSameMaterial(index, true)};
    // Placed items make room for the one that is held over their tile.
    if (game.placement.buildMode && game.getBuildingLocation() == getBuildLocation(index))
        slot.count = std::max(slot.count, getNumberOfSameMaterial(-1, true));
    return slot;
}

// The item that is held over the tile comes last.
Line lineOf(const Build& member) {
    const GameManager& game = GameManager::get();
    // The count starts at 0 because meet recognises the first member by it and uses it as the next
    // order: three members get 0, 1 and 2, and the count ends at 3.
    Line line{.slot = {.count = 0}};
    const auto meet = [&](const Build& build) {
        if (build.getLocation() != member.getLocation()) return;
        line.hasHost |= standsBehindLine(build.getItem());
        if (!standsInLine(build.getItem())) return;
        // The first member met decides the facing for the whole line.
        if (line.slot.count == 0) line.turned = build.getTurn();
        // Compares addresses, so the caller must pass the listed build or the cursor itself; a
        // copy would never match.
        if (&build == &member) line.slot.order = line.slot.count;
        ++line.slot.count;
    };
    for (const Build& build : game.builds) meet(build);
    if (game.placement.buildMode) meet(game.placement.cursor);
    return line;
}

ItemPlace placeOnTile(int index) {
    const GameManager& game = GameManager::get();
    const Build& build = game.buildAt(index);
    if (standsInLine(build.getItem())) return placeInLine(build.getItem(), lineOf(build));
    return placeOf(build.getItem(), game.nowArea, slotOf(index));
}

float scaleOnMap(const Sprite& sprite, Item item) {
    const GameManager& game = GameManager::get();
    const bool landscape = item.type == BuildType::ground || item.type == BuildType::nature;
    if (isLowRes() && landscape) return lowResScale();
    const int set = getSetNumber(item.type, item.number);
    // Without a scale in the table the sprite's present one is used and multiplied, so a repeated
    // call needs the original scale restored first.
    return scaleOf(item, set, game.nightMode).value_or(sprite.uniformScale()) * lowResScale();
}

// From the centre of the anchor tile to the picture's.
float centreX(Align align, const Build& build, float width) {
    // A picture 300 wide on a tile 200 wide moves by 50: to the right the left edges meet, to the
    // left the right edges do.
    const float fromLeftEdge = (width - tileSize.w) / 2;
    const bool isLong = build.getSize() == 2 || build.getSize() == 3;
    switch (align) {
    case Align::corner: return build.getTurn() && isLong ? -fromLeftEdge : fromLeftEdge;
    case Align::edge: return build.getTurn() ? -fromLeftEdge : fromLeftEdge;
    // Two by one tiles give a quarter tile to the right, one by two a quarter to the left, and a
    // square none.
    case Align::footprint: return tileSize.w / 4 * float(build.getWidth() - build.getHeight());
    default: return 0;
    }
}

}  // namespace

void setShopPosition(Sprite& sprite, int index, const TileLayout& layout) {
    GameManager& game = GameManager::get();
    // Comes first because the mirroring and size read below belong to the picture in place by
    // then.
    setBuildSpriteFrameSameTile(&sprite, index);
    const Build& build = game.buildAt(index);
    const auto [align, shift, mirrored] = placeOnTile(index);

    sprite.mirrored = mirrored.value_or(sprite.mirrored);
    sprite.setScale(scaleOnMap(sprite, build.getItem()));
    sprite.anchor = {0.5f, align == Align::middle ? 0.5f : 0};
    // Uses the drawn width, so the scale must be set already.
    const float x = centreX(align, build, sprite.size().w * sprite.scale.x);
    // Other items have their foot on the tile's lower edge, half a tile below the centre.
    const float y = align == Align::middle ? 0 : -tileSize.h / 2;
    sprite.position = layout.centre(build.getLocation()) + Vec2{x, y};
    sprite.position += {build.getTurn() ? shift.turnedX : shift.x, shift.y};
}

void applySceneryAdjustment(Sprite& sprite, int code, bool turned) {
    const SceneryAdjustment* row = sceneryAdjustment(code);
    if (!row) return;
    // The only code that serves both facings with a mirrored move.
    const bool mirror = code == SceneryCode::overThreeTiles && turned;
    // Mirrored, an anchor of 0.3 becomes 0.7 and the sideways offset changes sign; a row without
    // an anchor keeps the one already set.
    if (row->anchorX) sprite.anchor = {mirror ? 1 - *row->anchorX : *row->anchorX, 0};
    sprite.position += {mirror ? -row->offset.x : row->offset.x, row->offset.y};
}
