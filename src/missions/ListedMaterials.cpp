/*
 * Gives one element or the length of a list that is built anew on each call.
 */
#include "missions/ListedMaterials.h"

#include "missions/Recipes.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"

namespace {

// In a list of three, -1 gives 3, 2 gives the last element and 3 gives -1. The cast makes other
// negative places huge, so they also give -1.
int pick(const std::vector<int>& list, int index) {
    return index == -1 ? int(list.size()) : size_t(index) < list.size() ? list[index] : -1;
}

}  // namespace

int getSPItemNumber(int type, int index) { return pick(getSPItemNumbers(type), index); }
int getUnlockedMaterial(int type, int index) { return pick(getUnlockedMaterials(type), index); }
int getCombinedNumber(int type, int index, bool iconsOnly) { return pick(getCombinedNumbers(type, iconsOnly), index); }
