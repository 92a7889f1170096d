#pragma once

#include <span>
#include <vector>

#include "town/Build.h"

// The z of whatever stands on each tile. The tiles of a large building share one, and every tile lies behind its two
// nearer neighbours, far enough for a front part or a person to fit between.
std::vector<int> tileDepths(const Grid& grid, std::span<const Build> builds);

// Rivers, rugs and the like lie over the ground and under all that stands.
bool standsUpright(const Build& build);
inline int layerDepth(const Grid& grid, int layer, int tile) { return grid.tileCount() * (layer + 1) - tile; }
