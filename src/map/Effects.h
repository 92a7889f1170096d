#pragma once

class Build;
struct AreaMap;

// What flashes, rises and puffs on the map. Each effect removes itself. An `index` is a place in the area's list.

void showShopGain(AreaMap& map, int index);

void playBuildEffect(AreaMap& map, bool withConfetti, int tile, double delay);
void playBuildEffect(AreaMap& map, bool withConfetti, const Build& build);  // over the whole of it
void playRaising(AreaMap& map, int index);  // the new building drops, vanishes in dust and pops up

void playShopFlash(AreaMap& map, int index);
void playCursorFlash(AreaMap& map, int level);

void playCombineFlash(AreaMap& map);
