#pragma once

#include <optional>
#include <vector>

#include "town/Build.h"

// One placed item as it is saved.
struct BuildRecord {
    Item item;
    int tile = 0;
    bool turned = false;
    bool lit = true;  // only river pieces remember this

    static BuildRecord of(const Build& build);
    Build toBuild(int area) const;

    bool operator==(const BuildRecord&) const = default;
};

// What stands in an area, in the order in which it lies: later ones on top.
using Layout = std::vector<BuildRecord>;

Layout loadLayout(int area);  // without the records that make no sense there
void saveLayout(int area, const Layout& layout);

// Ruins on that share of the area's tiles, with room behind each.
Layout randTileWithCheckSame(float ratio, int area);

// Common shops were added twice, which moved the numbers of later ones. Once for each save.
void renumberOldLayouts();

// An item that is lifted leaves its layout. It is kept here meanwhile, so that no end of the game can lose it.
struct LiftedRecord {
    int area;
    BuildRecord record;
    int place;  // in the layout; past its end: on top

    void save() const;
    static std::optional<LiftedRecord> take();  // and forget it
};
