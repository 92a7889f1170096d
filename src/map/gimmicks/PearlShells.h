#pragma once

struct AreaMap;

// The eight shells round the island. They fill and are harvested by themselves, as long as the map lasts.
void addPearlShells(AreaMap& map);
