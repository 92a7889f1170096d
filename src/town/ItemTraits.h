#pragma once

#include "town/Item.h"

// What is true of an item wherever it stands.

inline constexpr int normalLayer = 1000;  // layers 1 to 3 lie below it

struct Footprint {
    int height, width;  // unturned
};

bool isKnownItem(Item item, int area);
int fixedSize(Item item, int area);  // in tiles; 0 when it takes the size that it is given
Footprint footprintOf(Item item, int size);

bool isRiverPiece(Item item);
bool isSeaPiece(Item item);
bool isBridgeItem(Item item);
bool isDoorItem(Item item);
bool isOverBuildItem(Item item);        // shares its tile with other materials
bool isGroundBuild(int type, int num);  // lies flat
bool isOnlyRiverMaterial(int type, int num);
bool isOnlySeaMaterial(int type, int num);
bool canBuildInSea(int type, int num);
bool mayStandOn(Item upper, Item lower);  // the two may share a tile
int getBuildLayerNum(int type, int num);
bool hasCategory(int tab, int category);
int categoryOn(int tab, Item item);  // in the catalogue tab of that type; -1 when it is not there
int categoryOf(Item item);           // in the tab of its own type
