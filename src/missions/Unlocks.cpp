// What town ranks, shops and the material shop have made available.
#include <algorithm>

#include "foundation/DataManager.h"
#include "missions/MissionIds.h"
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

bool GameManager::isUnlocked(int type, int number) const {
    const Item item{type, number};
    if (type == shop) {
        return number < firstNewShop ? collection.unlockedShops[number]
                                     : collection.unlockedNewShops[number - firstNewShop];
    }
    if (prizeFacilities.contains(item)) return isSPMaterialGet(facility, firstSpecialNumber + number);
    if (item == islandFacility) return isCombined(RecipeKind::facility, 0);
    if (item == islandGround && progress.townLv < islandTownLevel) return false;
    for (int rank = 0; rank < std::ssize(RANK_MATERIAL); ++rank) {
        if (RANK_MATERIAL[rank].contains(item) && !collection.unlockedRanks[rank]) return false;
    }
    return true;
}

void GameManager::unlockShop(int id) {
    if (id < firstNewShop) return collection.unlockedShops.set(id, true);
    collection.unlockedNewShops.set(id - firstNewShop, true);
}

void GameManager::unlockRanks() {
    for (int rank = 0; rank <= progress.townLv; ++rank) collection.unlockedRanks.set(rank, true);
}

bool GameManager::isUnlockMissionItem(int type, int number) const {
    return std::ranges::any_of(missionItems, [&](const auto& row) {
        return row.item == Item{type, number} && missions.shop[row.shopMission] >= ShopMissionStatus::takenUnseen;
    });
}

bool GameManager::isUnlockedMaterial(int type, int index) const {
    return collection.unlockedMaterials.contains({type, index});
}

void GameManager::unlockMaterial(int type, int index) { collection.unlockedMaterials.append({type, index}); }

void GameManager::unlockSetOf(int type, int index) {
    if (getLockedMaterialData(type, index, LockedField::kind) != "set") return;
    const std::string set = getLockedMaterialData(type, index, LockedField::set);
    for (int other = 0; other < getLockedMaterialSize(type); ++other) {
        if (isUnlockedMaterial(type, other)) continue;
        if (getLockedMaterialData(type, other, LockedField::set) == set) unlockMaterial(type, other);
    }
}

std::vector<int> GameManager::getUnlockedMaterials(int type) const {
    std::vector<int> indexes;
    for (int index = 0, size = getLockedMaterialSize(type); index < size; ++index) {
        if (isUnlockedMaterial(type, index)) indexes.push_back(index);
    }
    return indexes;
}

// Sets have grown since some players bought them.
void GameManager::checkUnlockSet() {
    for (const int index : getUnlockedMaterials(property)) unlockSetOf(property, index);
}

// Two grounds were once sold that were not for sale; they are taken back against their price.
void GameManager::checkOverLockMaterial() {
    constexpr const char* doneKey = "check_material_shop_1";
    constexpr ItemRange takenBack = railwayTrack.to(mustardGreensField);
    constexpr int refund = 20;
    if (DataManager::get().loadData(doneKey, false)) return;
    DataManager::get().saveData(doneKey, true);

    auto records = collection.unlockedMaterials.records();
    const int count = int(std::erase_if(records, [&](auto record) {
        return takenBack.contains({record.first, record.second});
    }));
    collection.unlockedMaterials.replace(std::move(records));
    if (count > 0) addGold(count * refund);
}
