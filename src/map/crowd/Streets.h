#pragma once

#include <array>
#include <vector>

#include "engine/core/Geometry.h"
#include "town/Build.h"

class Buildings;
struct TileLayout;

// The area as those see it who walk there. Asking the rules about a tile means looking at every item; here all is
// looked up once, by `survey`, whenever the town has changed.
class Streets {
public:
    Streets(const TileLayout& layout, const Buildings& buildings);

    void survey();

    const Grid& grid() const;
    int step(int tile, int direction, int count = 1) const;  // -1 beyond the edge, and from -1

    bool checkPeopleTile(int tile) const { return at(tile).usable; }
    bool isFree(int tile) const { return checkPeopleTile(tile) && !itemOn(tile); }
    bool isWater(int tile, bool sea) const { return sea ? at(tile).sea : at(tile).river; }
    bool hasOpenRiver(int tile) const { return at(tile).unbridged; }
    const Build* itemOn(int tile) const { return item(at(tile).standing); }  // the topmost that is not flat
    const Build* itemOrPavingOn(int tile) const { return item(at(tile).topmost); }
    bool isFenced(int tile, int side) const { return at(tile).fenced[side]; }  // on a bridge or in a light tunnel

    const std::vector<int>& freeTiles() const { return free_; }
    const std::vector<int>& waterTiles(bool sea) const { return sea ? sea_ : river_; }

    engine::Vec2 centre(int tile) const;
    engine::Vec2 standingPoint(int tile) const;  // of the middle of somebody whose feet are on the tile
    int z(int tile) const;
    int z(const Build& build) const;  // of its own picture

private:
    struct Tile {
        int standing = -1, topmost = -1;
        std::array<bool, 4> fenced{};
        bool usable = false, river = false, sea = false, unbridged = false;
    };

    const Tile& at(int tile) const;
    const Build* item(int index) const { return index < 0 ? nullptr : &builds_[index]; }

    const TileLayout& layout_;
    const Buildings& buildings_;
    std::vector<Build> builds_;  // as they stood
    std::vector<Tile> tiles_;
    std::vector<int> free_, river_, sea_;
};
