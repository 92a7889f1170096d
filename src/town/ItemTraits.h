#pragma once

#include "town/Item.h"
#include "town/tables/CatalogueTables.h"

// What is true of an item wherever it stands.

inline constexpr int normalLayer = 1000;  // layers 1 to 3 lie below it

bool isKnownItem(Item item, int area);
Footprint footprintOf(Item item, int area);  // the area tells apart the shops that each has of its own

bool isRiverPiece(Item item);
bool isSeaPiece(Item item);
bool isBridgeItem(Item item);
bool isDoorItem(Item item);
bool isOverBuildItem(Item item);        // shares its tile with other materials
bool isGroundBuild(int type, int num);  // lies flat
bool liesLow(Item item);                // under all that stands: floors, rugs, rivers and the petals on them
bool liesOver(Item later, Item there);  // covers what was on its tile before it
bool takesUpPetals(Item item);          // they lie on it even if they were there before
bool isOnlyRiverMaterial(int type, int num);
bool isOnlySeaMaterial(int type, int num);
bool canBuildInSea(int type, int num);
int getBuildLayerNum(int type, int num);
bool hasCategory(int tab, int category);
int categoryOn(int tab, Item item);  // in the catalogue tab of that type; -1 when it is not there
int categoryOf(Item item);           // in the tab of its own type
