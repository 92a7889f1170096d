#pragma once

#include <optional>

#include "engine/core/Geometry.h"
#include "town/Item.h"

// Where the pictures of items stand on their anchor tile, and how large.

// All but `middle` put the picture's foot on the level of the tile's lower tip.
enum class Align {
    corner,     // left edges meet; as `edge` for an item of two or three tiles
    edge,       // left edges meet, or the right ones when the item is turned
    centre,     // over the tile
    footprint,  // centred over all the tiles that it covers
    middle,     // the middle of the picture on the middle of the tile
};

struct Shift {
    float x = 0, y = 0, turnedX = -x;
};

struct ItemPlace {
    Align align;
    Shift shift = {};
    std::optional<bool> mirrored = {};  // whichever way the item faces
};

// Among the like items of its tile.
struct Slot {
    int order = 0, count = 1;
};

// Small items that share a tile stand in a line, which runs the way that the first of them faces.
struct Line {
    Slot slot;
    bool turned = false;
    bool hasHost = false;  // it runs in front of the larger item that they belong to
};

bool standsInLine(Item item);
bool standsBehindLine(Item item);
ItemPlace placeInLine(Item item, const Line& line);  // alone, that is the middle of the tile

bool takesSlots(Item item);
ItemPlace placeOf(Item item, int area, Slot slot);
std::optional<float> scaleOf(Item item, int set, bool night);  // on the large set of sheets; none: as it was made

// What a seasonal or scenery variant of an item asks for on top of its place.
struct SceneryAdjustment {
    engine::Vec2 offset;
    std::optional<float> anchorX = {};  // the anchor moves to the picture's lower edge there
};

const SceneryAdjustment* sceneryAdjustment(int code);  // null for none
