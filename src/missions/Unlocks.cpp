/*
 * Answers whether an item or shop may be had yet, and records what has been opened in the
 * GameManager's collection. Shops and town ranks are written by unlockShop and unlockRanks and
 * read back by isUnlocked. Materials are a list of type and index pairs, which unlockMaterial
 * extends and isUnlockedMaterial searches. Two checks mend that list afterwards: one completes
 * sets, the other removes tiles and pays for them.
 */
#include "missions/Unlocks.h"

#include <algorithm>

#include "foundation/DataManager.h"
#include "missions/ItemTexts.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopIds.h"
#include "town/tables/PriceTables.h"

namespace {

using namespace BuildType;
using namespace items;

constexpr Item islandFacility = pearlMuseum;
constexpr Item islandGround = pearlSand;
constexpr ItemRange prizeFacilities = tofuCatHouse.to(seasideAquarium);

// These can be had only once their shop mission is taken on.
constexpr struct {
    Item item;
    int shopMission;
} missionItems[] = {{noodleShopSign, ShopMissionId::noodleSign},
                    {fishMarketSign, ShopMissionId::marketSign},
                    {coinRiceMill, ShopMissionId::riceMill}};

}  // namespace

// The special cases come before the rank table. An item that no rank lists is open, and one listed
// under several ranks needs each of them unlocked.
bool isUnlocked(int type, int number) {
    const GameManager& game = GameManager::get();
    const Item item{type, number};
    if (type == shop) {
        return number < firstNewShop ? game.collection.unlockedShops[number]
                                     : game.collection.unlockedNewShops[number - firstNewShop];
    }
    if (prizeFacilities.contains(item)) return isSPMaterialGet(facility, firstSpecialNumber + number);
    if (item == islandFacility) return game.isCombined(RecipeKind::facility, 0);
    // Below that level the answer is final; from it on, the ground must still pass the ranks.
    if (item == islandGround && game.progress.townLv < islandTownLevel) return false;
    for (int rank = 0; rank < std::ssize(RANK_MATERIAL); ++rank) {
        if (RANK_MATERIAL[rank].contains(item) && !game.collection.unlockedRanks[rank]) return false;
    }
    return true;
}

void unlockShop(int id) {
    GameManager& game = GameManager::get();
    // Ids from firstNewShop on are counted from 0 again in a second store, the same split that
    // isUnlocked makes.
    if (id < firstNewShop) return game.collection.unlockedShops.set(id, true);
    game.collection.unlockedNewShops.set(id - firstNewShop, true);
}

void unlockRanks() {
    GameManager& game = GameManager::get();
    // The current level is included: level 2 sets ranks 0, 1 and 2. Nothing is ever cleared here.
    for (int rank = 0; rank <= game.progress.townLv; ++rank) game.collection.unlockedRanks.set(rank, true);
}

bool isUnlockMissionItem(int type, int number) {
    const GameManager& game = GameManager::get();
    return std::ranges::any_of(missionItems, [&](const auto& row) {
        // Relies on the order of the statuses: takenUnseen and whatever is greater count as taken
        // on.
        return row.item == Item{type, number} && game.missions.shop[row.shopMission] >= ShopMissionStatus::takenUnseen;
    });
}

bool isUnlockedMaterial(int type, int index) {
    return GameManager::get().collection.unlockedMaterials.contains({type, index});
}

// Appends without looking for an earlier record, which is why unlockSetOf asks first.
void unlockMaterial(int type, int index) { GameManager::get().collection.unlockedMaterials.append({type, index}); }

void unlockSetOf(int type, int index) {
    if (getLockedMaterialData(type, index, LockedField::kind) != "set") return;
    const std::string set = getLockedMaterialData(type, index, LockedField::set);
    for (int other = 0; other < getLockedMaterialSize(type); ++other) {
        if (isUnlockedMaterial(type, other)) continue;
        if (getLockedMaterialData(type, other, LockedField::set) == set) unlockMaterial(type, other);
    }
}

std::vector<int> getUnlockedMaterials(int type) {
    std::vector<int> indexes;
    for (int index = 0, size = getLockedMaterialSize(type); index < size; ++index) {
        if (isUnlockedMaterial(type, index)) indexes.push_back(index);
    }
    return indexes;
}

// Sets have grown since some players bought them.
void checkUnlockSet() {
    // The list is a copy, so unlockSetOf may append records while the loop runs.
    for (const int index : getUnlockedMaterials(property)) unlockSetOf(property, index);
}

// Two grounds were once sold that were not for sale; they are taken back against their price.
void checkOverLockMaterial() {
    GameManager& game = GameManager::get();
    constexpr const char* doneKey = "check_material_shop_1";
    constexpr ItemRange takenBack = milkChocolateTile.to(strawberryChocolateTile);
    constexpr int refund = 20;
    if (DataManager::get().loadData(doneKey, false)) return;
    // Marked even if nothing is found below, so a tile unlocked later is never taken back.
    DataManager::get().saveData(doneKey, true);

    // Works on a copy, which replaces the stored list once the tiles are out.
    auto records = game.collection.unlockedMaterials.records();
    const int count = int(std::erase_if(records, [&](auto record) {
        return takenBack.contains({record.first, firstLockedNumber + record.second});
    }));
    game.collection.unlockedMaterials.replace(std::move(records));
    // Both tiles together give 2 * 20 = 40 gold.
    if (count > 0) game.addGold(count * refund);
}

bool isUnlocked(Item item) { return isUnlocked(item.type, item.number); }
