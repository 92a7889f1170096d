// The materials of the shop, the draws and the pearl island are described in the texts: an array for each type.
#include "missions/ItemTexts.h"

#include "foundation/LocaleManager.h"
#include "town/Item.h"

namespace {

using ArrayNames = std::array<std::string_view, 4>;
// The order must follow the material types from BuildType::ground upwards, because the distance
// from ground is the index into these names.
constexpr ArrayNames lockedArrays = {"LOCK_GROUND", "LOCK_NATURE", "LOCK_PROPERTY", "LOCK_OBJECT"};
constexpr ArrayNames specialArrays = {"GACHA_GROUND", "GACHA_NATURE", "GACHA_PROPERTY", "GACHA_OBJECT"};
constexpr ArrayNames pearlArrays = {"PEARL_GROUND", "PEARL_NATURE", "PEARL_PROPERTY", "PEARL_OBJECT"};

// The type chooses the array, then index and field choose the text within it. Other types leave
// before the subtraction, which would reach outside the four names, and a text that is not found
// becomes an empty string.
std::string fieldOf(const ArrayNames& arrays, int type, int index, int field) {
    if (!isMaterialType(type)) return "";
    return std::string(LocaleManager::get().find(arrays[type - BuildType::ground], {index, field}).text().value_or(""));
}

// Size 0 for a type without materials lets loops over the rows simply not run, as in
// materialOffers.
int sizeOf(const ArrayNames& arrays, int type) {
    return isMaterialType(type) ? LocaleManager::get().getStringArraySize(arrays[type - BuildType::ground]) : 0;
}

}  // namespace

std::string getLockedMaterialData(int type, int index, int field) { return fieldOf(lockedArrays, type, index, field); }

std::string getSpItemName(int type, int index, int field) { return fieldOf(specialArrays, type, index, field); }

std::string getPearlItemData(int type, int index, int field) { return fieldOf(pearlArrays, type, index, field); }

int getLockedMaterialSize(int type) { return sizeOf(lockedArrays, type); }

int getPearlItemSize(int type) { return sizeOf(pearlArrays, type); }
