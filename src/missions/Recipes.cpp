/*
 * Works out which recipes are locked, made or ready, judged by the player's pearls and by what
 * stands on the pearl island. checkAllCombine loads the island's layout once, tests shops, the
 * facility and materials against it, and keeps one mark for each kind. Shops go by their index in
 * the recipe tables, while materials go by type and number, with firstCombinedNumber as index 0.
 */
#include "missions/Recipes.h"

#include <algorithm>

#include "missions/ItemTexts.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/Layout.h"
#include "town/tables/CombineTables.h"
#include "town/tables/ShopTables.h"

namespace {

// Each ingredient is counted on its own over the whole island, so a record that fits two
// ingredients counts for both. Nothing is used up here.
bool isReady(const GameManager& game, const Recipe& recipe, const Layout& island) {
    const auto stands = [&](const Ingredient& need) {
        return need.count <= std::ranges::count_if(island, [&](const BuildRecord& record) {
                   return game.isCombineCondition(need.item.type, need.item.number, record.item.type,
                                                  record.item.number);
               });
    };
    return game.getMyPearl() >= recipe.pearls && std::ranges::all_of(recipe.needs, stands);
}

bool isShopReady(const GameManager& game, const Layout& island) {
    for (int index = 0; index < std::ssize(PEARL_SHOP_NEED); ++index) {
        // The same index serves the table of needs, the record of what was made and the lock.
        if (game.isCombined(RecipeKind::shop, index) || lockCombineShop(index)) continue;
        if (isReady(game, PEARL_SHOP_NEED[index], island)) return true;
    }
    return false;
}

bool isMaterialReady(const GameManager& game, const Layout& island) {
    return std::ranges::any_of(PEARL_MATERIAL_DATA, [&](const MaterialRecipe& row) {
        return !game.isCombined(row.item.type, row.item.number) && !waitsForShopMission(row.item) &&
               isReady(game, row.recipe, island);
    });
}

// Filters for `iconsOnly`: of the pieces of a set, those marked with the icon stay. Materials that
// are no set pass.
bool standsForItself(int type, int index) {
    return getPearlItemData(type, index, PearlField::kind) != "set" ||
           getPearlItemData(type, index, PearlField::icon) == "icon";
}

}  // namespace

bool waitsForShopMission(Item material) {
    const auto [type, number] = material;
    // A material of another kind than "lock" does not wait, whatever its mission.
    return getPearlItemData(type, number - firstCombinedNumber, PearlField::kind) == "lock" &&
           !isUnlockMissionItem(type, number);
}

bool lockCombineShop(int index) {
    // LOCK_COMBINE holds shop numbers, but the unlocking is stored by index: for index 3,
    // firstPearlShop + 3 is looked up in the list and 3 among the unlocked.
    return isIn(firstPearlShop + index, LOCK_COMBINE) && !isUnlockedMaterial(BuildType::shop, index);
}

std::vector<int> getCombinedNumbers(int type, bool iconsOnly) {
    const GameManager& game = GameManager::get();
    std::vector<int> numbers;
    if (type == BuildType::shop) {
        for (const auto [recipe, unused] : game.collection.combinedShops.records()) {
            // The cast turns a negative index into a huge one, so this one test drops saved
            // indices on both sides of the table.
            if (size_t(recipe) < PEARL_SHOP_DATA.size()) numbers.push_back(PEARL_SHOP_DATA[recipe].shop);
        }
    } else if (type == BuildType::facility) {
        for (const auto [recipe, unused] : game.collection.combinedFacilities.records()) {
            if (size_t(recipe) < PEARL_FACILITY_DATA.size()) numbers.push_back(PEARL_FACILITY_DATA[recipe].number);
        }
    } else {
        // The last number is included, hence the - 1: five items run from firstCombinedNumber to
        // firstCombinedNumber + 4.
        const ItemRange known{type, firstCombinedNumber, firstCombinedNumber + getPearlItemSize(type) - 1};
        for (const auto [madeType, number] : game.collection.combinedMaterials.records()) {
            // The list mixes the material types, so records of other types are passed over here.
            if (!known.contains({madeType, number})) continue;
            if (!iconsOnly || standsForItself(type, number - firstCombinedNumber)) numbers.push_back(number);
        }
    }
    return numbers;
}

void checkAllCombine() {
    GameManager& game = GameManager::get();
    auto& ready = game.collection.newCombineMarks;
    const auto anyReady = [&] { return std::ranges::count(ready, true) > 0; };
    // Must be taken before the marks are overwritten below. The news is added on the step from no
    // mark to some mark; a second kind that becomes ready while another still is adds none.
    const bool wasReady = anyReady();

    const Layout island = loadLayout(pearlIsland);  // it need not be on show
    ready[RecipeKind::shop] = isShopReady(game, island);
    // The facility kind is judged by its first recipe, index 0.
    ready[RecipeKind::facility] =
        !game.isCombined(RecipeKind::facility, 0) && isReady(game, PEARL_FACILITY_NEED[0], island);
    ready[RecipeKind::material] = isMaterialReady(game, island);
    if (!wasReady && anyReady()) game.addNews(NewsId::canCombine);
}

void unlockCombineShop(int index) { unlockMaterial(BuildType::shop, index); }
