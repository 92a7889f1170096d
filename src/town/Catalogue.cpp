/*
 * Answers what an item is called, whether the player owns it and whether it is bookmarked, all
 * from its type and number. The number's range decides which table or record is asked: plain items
 * lie lowest, then the locked, the special and the combined ones. Ownership of single items is
 * also what decides whether a stacking group is open. Nothing is cached here; bookmarks are read
 * from the save at each call and written back at once.
 */
#include "town/Catalogue.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "foundation/SavedList.h"
#include "missions/ItemTexts.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/ShopManager.h"
#include "town/ShopOrder.h"
#include "town/tables/AreaTables.h"
#include "town/tables/PlacementTables.h"
#include "town/tables/PriceTables.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

// Indexed by item type, so the order must follow the type numbers. getBuildName() answers shops
// before it comes to this table.
constexpr const char* nameKeys[] = {"", "FACILITY_NAME", "GROUND_NAME", "NATURE_NAME", "PROPERTY_NAME", "OBJECT_NAME"};

struct StackCase {
    int id;
    ItemList items;
};

constexpr int seaCase = 20;

// clang-format off
const StackCase stackCases[] = {
    {0, {roundCandle.to(waterLilyCandle), deckLanternPost}},
    {1, {roundPartyLantern.to(starPartyLantern)}},
    {2, {redPicnicSheet.to(bluePicnicSheet)}},
    {3, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover}},
    {4, {youngRiceSeedlings}},
    {13, {snowCover}},
    {18, {christmasGarlandSet}},
    {19, {summerBalloonGarland}},
    {21, {seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}},
    {22, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover, pearlTreeLights,
          pearlTreeOrnaments}},
    {23, {persimmonBasket}},
    {24, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {25, {oldFilmPoster}},
    {26, {paperTalisman}},
    {27, {boneSignpost, umbrellaGhostSignboard.to(lanternGhostSignboard), redPinwheel}},
    {28, {snowCover, firTreeBirdhouse}},
};
// clang-format on

bool ownsAny(ItemList items) {
    for (const ItemRange& range : items) {
        // Both ends belong to the run, hence `<=`.
        for (int number = range.first; number <= range.last; ++number) {
            if (ownsMaterial({range.type, number})) return true;
        }
    }
    return false;
}

// Gifts are numbered as their areas open, and named in the order of the areas' numbers.
std::string giftName(int number) {
    // The first gift has rank 1. If AREA_ORDER holds 3 at place 5, the third gift takes text 5 of
    // the list.
    const int rank = number - areaGifts.first + 1;
    return LocalizedString("PERESENT_NAME", {int(std::ranges::find(AREA_ORDER, rank) - AREA_ORDER.begin())});
}

// Items in NEW_MATETIAL_DATA have texts of their own, numbered within their type by the order of
// the rows. A row at place 4 with two rows of its type before it gets text 2, so a row inserted
// ahead of others of its type shifts their names.
std::string plainName(Item item) {
    const std::string key = nameKeys[item.type];
    if (const NewMaterial* row = rowOf(item, NEW_MATETIAL_DATA)) {
        const auto ofItsType = [&](const NewMaterial& other) { return other.item.type == item.type; };
        return LocalizedString("NEW_" + key, {int(std::count_if(NEW_MATETIAL_DATA.data(), row, ofItsType))});
    }
    if (areaGifts.contains(item)) return giftName(item.number);
    return LocalizedString(key, {item.number});
}

std::string bookmarkKey(int type) { return engine::fillIn("save_bookmark_%d", type); }

}  // namespace

// Area shops are named by their slot, because the same id can stand for different shops in
// different areas; pearl shops are named by id.
std::string shopName(int id, int area) {
    const int slot = ShopManager::getArrayShopOrder(id, area);
    if (slot < 0) return "";
    if (isAreaShop(id)) return LocalizedString("SP_SHOP_NAME", {slot - firstAreaSlot});
    if (isPearlShop(id)) return LocalizedString("PEARL_SHOP", {id - firstPearlShop, 0});
    return LocalizedString("COMMON_SHOP_NAME", {commonShopNumber(id) - 1});
}

// Each test is only a lower bound, so the highest range must be asked first; otherwise a combined
// item would be taken for a special or a locked one. The tables count from 0 within their range,
// hence the subtractions.
std::string getBuildName(int type, int num) {
    if (type == BuildType::shop) return shopName(num, GameManager::get().nowArea);
    if (num >= firstCombinedNumber) return getPearlItemData(type, num - firstCombinedNumber, 0);
    if (num >= firstSpecialNumber) return getSpItemName(type, num - firstSpecialNumber, 0);
    if (num >= firstLockedNumber) return getLockedMaterialData(type, num - firstLockedNumber, LockedField::name);
    return plainName({type, num});
}

// A set is on sale by its icon alone until it is bought.
int getHideLockedMaterialSize(int type) {
    int hidden = 0;
    for (int i = 0; i < getLockedMaterialSize(type); ++i) {
        const std::string kind = getLockedMaterialData(type, i, LockedField::kind);
        const bool behindIcon = kind == "set" && getLockedMaterialData(type, i, LockedField::icon) != "icon";
        // With one "hide" row and two "set" rows that are not the icon, three are hidden while the
        // set is locked and one after it is unlocked.
        hidden += kind == "hide" || (behindIcon && !isUnlockedMaterial(type, i));
    }
    return hidden;
}

// The ranges are tested from the top down as in getBuildName(), but only isUnlockedMaterial()
// takes the number counted from the start of its range; the other records take it whole. A plain
// item is owned when its gold price comes out negative, so a price of 0 counts as not owned.
bool ownsMaterial(Item item) {
    if (item.number >= firstCombinedNumber) return GameManager::get().isCombined(item.type, item.number);
    if (item.number >= firstSpecialNumber) return isSPMaterialGet(item.type, item.number);
    if (item.number >= firstLockedNumber) return isUnlockedMaterial(item.type, item.number - firstLockedNumber);
    return getBuildGoldIfCan(item.type, item.number) < 0;
}

bool isBuySPCase(int stackCase) {
    using std::ranges::any_of;
    const auto owned = [&](Item item) { return ownsMaterial(item); };
    // The sea group is looked up in the sea tables and has no row in `stackCases`. A group found
    // in neither place is answered with false.
    if (stackCase == seaCase) return any_of(SEA_MATERIAL, owned) || any_of(SEA_ONLY_MATERIAL, owned);
    return any_of(stackCases, [&](const StackCase& row) { return row.id == stackCase && ownsAny(row.items); });
}

bool isBookmarked(int type, int num) { return SavedList::load(bookmarkKey(type)).contains({num}); }

void bookmarking(int type, int num) {
    SavedList bookmarks = SavedList::load(bookmarkKey(type));
    // remove() tells whether the entry was there, so one call both tests and removes, and a second
    // call undoes the first.
    if (!bookmarks.remove({num})) bookmarks.addOnce({num});
    bookmarks.save(bookmarkKey(type));
}
