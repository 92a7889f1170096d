#pragma once

// The codes of the scenery variants that lie over a larger item.
namespace SceneryCode {
enum : int { none = -1, overTwoTiles = 26, overTwoTilesTurned = 27, overFourTiles = 37, overThreeTiles = 39 };
}
