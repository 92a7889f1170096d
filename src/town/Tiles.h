#pragma once

// What stands on a tile of the area on show.

bool isBlankTile(int from, int tile, bool sameRow);
bool isBuiltTile(int tile);
bool isSwimTile(int tile, bool sea);
bool checkRiverTile(int tile);  // no river there, or a bridge over it
bool isBlockDic(int tile, int side, bool sameSide);
