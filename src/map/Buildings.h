#pragma once

#include <vector>

#include "map/DepthOrder.h"
#include "map/FrontPart.h"

class Ground;

// The sprites of all that is built in the area, in their order of depth. An `index` is a place in the area's list.
class Buildings {
public:
    struct Standing {
        Build build;   // as it stood when its pictures were made
        bool upright;  // or lies on what is
        engine::Ref<engine::Sprite> body;
        FrontPart front;
    };

    static constexpr int riderTag = -3;  // of figures on the map that an item carries: they fade with it

    Buildings(engine::Node& mapNode, const TileLayout& layout, Ground& ground);

    void reloadShop();          // makes all sprites anew, and gives back the sheets that are no longer needed
    void addNewest(int index);  // what has just been put down
    void remove(int index);     // what stood there in the area's list, and has left it already

    const Standing* find(int index) const;  // null for a flat item
    const DepthOrder& depths() const { return depths_; }

    void resetTileBuildPosition(int tile);  // after the item in hand has come to the tile or left it
    void refreshShop(int shop);             // its design or extra look has changed
    void setTransparent(bool on);

private:
    size_t placeOf(int index) const;
    void createShop(int index);
    void place(engine::Sprite& body, int index);
    int depthOf(const Build& build) const;
    void resetAllZOrder();

    engine::Node& mapNode_;
    const TileLayout& layout_;
    Ground& ground_;
    std::vector<Standing> standing_;  // in the order of the area's list, without the flat items
    DepthOrder depths_;
};
