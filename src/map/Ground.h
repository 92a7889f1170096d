#pragma once

#include <vector>

#include "engine/sprite/Sprite.h"
#include "map/TileLayout.h"

class Build;

// The tile sprites of an area.
class Ground {
public:
    Ground(engine::Node& parent, const TileLayout& layout);

    void lay(const Build& flatItem);  // its tile takes its look
    void strip(int tile);             // back to the area's own ground
    void checkNight();                // strips all tiles: the flat items are to be laid again

    // Every tile blinks, under a balloon that says what the island is for.
    void flash(engine::Node& overlay, float guideScale);

private:
    const Grid grid_;
    std::vector<engine::Ref<engine::Sprite>> tileSprites_;
};
