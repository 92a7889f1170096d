#pragma once

class Build;

// The list of things to put on a building or beside it.
struct MaterialMenu {
    static constexpr int allMaterials = -1, riverMaterials = -2;  // lists of the catalogue itself

    int number = allMaterials;  // else a special menu
    int variant = -1;
};

bool offersMaterials(const Build& build);  // the player owns something for it
MaterialMenu materialMenuOf(const Build& build);
