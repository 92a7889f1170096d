#pragma once

struct AreaMap;

void showObake(AreaMap& map);  // a ghost that floats across the map and takes no taps
