/*
 * Answers which badges the menus and the material shop show, and clears them. For the menus a mark
 * in the collection is not enough: the thing must also be on sale, unlocked or owned, so a mark
 * set early stays silent until then. Questions run from a whole menu through tabs and categories
 * down to a single icon, each level with marks or rules of its own. Functions with a clear flag
 * answer the state from before clearing.
 */
#include "missions/NewMarks.h"

#include <algorithm>

#include "missions/ItemTexts.h"
#include "missions/MaterialShop.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"
#include "town/tables/AreaTables.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PriceTables.h"
#include "town/tables/ShopTables.h"
#include "town/tables/SpecialItemTables.h"

namespace {

using namespace BuildType;

// The material shop began with its rows up to these, which are never new. By type.
constexpr int lastOldRow[] = {0, 0, 14, 11, 30, 7};

// The shops of the areas keep their marks under numbers from 0, two to an area.
int markNumberOf(Item item, int area) {
    // Area shops have the same ids in every town, so the area is worked into the number. Area 1
    // has marks 0 and 1, and the area after the pearl island continues where the one before it
    // ended, as the island takes no pair.
    if (item.type != shop || !isAreaShop(item.number)) return item.number;
    const int areasBefore = area > pearlIsland ? area - 2 : area - 1;
    return 2 * areasBefore + item.number - firstAreaShop.number;
}

bool isMarked(const GameManager& game, Item item) {
    return game.collection.newItems[item.type][markNumberOf(item, game.nowArea)];
}

bool isShopOnSale(const GameManager& game, int id) {
    // Island shops depend on their recipe alone, neither on the shop before them nor on
    // isUnlocked.
    if (isPearlShop(id)) return game.isCombined(RecipeKind::shop, id - firstPearlShop);
    if (!isAreaShop(id)) {
        // Common shops after the ramen shop open in a chain: each needs the one numbered before it
        // to have a level above 0. All shops that reach this point need isUnlocked as well.
        const bool followsOpenShop = !isCommonShop(id) || id == items::ramenShop.number || getShopLv(id - 1) > 0;
        return followsOpenShop && isUnlocked(shop, id);
    }
    if (game.nowArea == pearlIsland) return false;
    // The first shop of an area is on sale at once, the second from a town level that follows the
    // area's place in the order: third place needs level 5.
    return id == firstAreaShop.number || game.progress.townLv >= 2 * AREA_ORDER[game.nowArea - 1] - 1;
}

bool isShopNew(const GameManager& game, int id) { return isMarked(game, {shop, id}) && isShopOnSale(game, id); }

bool hasNewFacility(const GameManager& game) {
    for (int number = 0; number < facilityCount; ++number) {
        if (isMarked(game, {facility, number}) && isUnlocked(facility, number)) return true;
    }
    return false;
}

bool hasNewBaseMaterial(const GameManager& game, int type) {
    for (int number = 0, count = getBaseMaterialCount(type); number < count; ++number) {
        if (isMarked(game, {type, number}) && isUnlocked(type, number)) return true;
    }
    return false;
}

// Goes through the records of unlocked materials, type first and index second. The check against
// the size leaves out records that have no text row.
bool hasNewLockedMaterial(const GameManager& game, int type) {
    const int size = getLockedMaterialSize(type);
    return std::ranges::any_of(game.collection.unlockedMaterials.records(), [&](auto record) {
        const int index = record.second;
        return record.first == type && index >= 0 && index < size && isMarked(game, {type, firstLockedNumber + index});
    });
}

bool hasNewSpecialMaterial(const GameManager& game, int type) {
    const auto isNew = [&](SubItem piece) {
        // Pieces listed in CHANGE_TYPE never light a badge here, even when their mark is set.
        return piece.type == type && isMarked(game, piece.item()) &&
               std::ranges::find(CHANGE_TYPE, piece.item(), &ChangedType::item) == CHANGE_TYPE.end();
    };
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
            if (isSPItemGet(group, entry) && std::ranges::any_of(SP_ITEM_DATA[group][entry], isNew)) return true;
        }
    }
    return false;
}

bool hasNewMaterial(const GameManager& game, int type) {
    return hasNewBaseMaterial(game, type) || hasNewLockedMaterial(game, type) || hasNewSpecialMaterial(game, type);
}

// The type is checked first because lastOldRow has entries for types 0 to 5 only. For type 4, rows
// up to 30 are never new and 31 is the first that can be; negative rows fall out by the same
// comparison.
bool isLockedRowNew(const GameManager& game, int type, int index) {
    if (!isMaterialType(type) || index <= lastOldRow[type] || !game.collection.newLockedItems[type][index])
        return false;
    // The same condition as in materialOffers: a locked row keeps its mark silently until its
    // mission lets it be sold.
    return getLockedMaterialData(type, index, LockedField::kind) != "lock" ||
           isUnlockMissionItem(type, firstLockedNumber + index);
}

}  // namespace

// Starts from the priced materials and counts on while NEW_MATETIAL_DATA has a row for the next
// number, so a gap there ends the count.
int getBaseMaterialCount(int type) {
    int count = int(priceList(type).size());
    while (rowOf({type, count}, NEW_MATETIAL_DATA)) ++count;
    // One gift at each odd town level: levels 1 and 2 give 1, level 5 gives 3.
    const int areaGifts = (GameManager::get().progress.townLv + 1) / 2;
    return count + (type == object ? areaGifts : 0);
}

// Looks at the mark alone, not at whether the item can be had. For area shops, the mark read and
// cleared is that of the current area.
bool isNewIcon(int type, int number, bool clear) {
    GameManager& game = GameManager::get();
    if (type < 0 || type >= Collection::typeCount) return false;
    const bool isNew = isMarked(game, {type, number});
    if (clear && isNew) game.collection.newItems[type].set(markNumberOf({type, number}, game.nowArea), false);
    return isNew;
}

bool isNewMaterial(int menu) {
    const GameManager& game = GameManager::get();
    const auto hasNew = [&](int type) { return hasNewMaterial(game, type); };
    switch (menu) {
    case BuildMenu::shops: return std::ranges::any_of(allShopIds, [&](int id) { return isShopNew(game, id); });
    case BuildMenu::materials: return std::ranges::any_of(materialTypes, hasNew);
    case BuildMenu::facilities: return hasNewFacility(game) && getTutor(TutorialId::badGimmick);
    // The remaining menus are numbered one above their material type.
    default: return isMaterialType(menu - 1) && hasNew(menu - 1);
    }
}

// Area shops are looked up under the current area and all others under area 0, so the category of
// an area shop can differ between towns. Without a row it is -1.
int getShopSubType(int id) {
    const GameManager& game = GameManager::get();
    const int area = isAreaShop(id) ? game.nowArea : 0;
    for (const ShopCategory& row : SHOP_CATEGORY) {
        if (row.area == area && row.shop == id) return row.category;
    }
    return -1;
}

bool isNewShop(int category) {
    const GameManager& game = GameManager::get();
    return std::ranges::any_of(allShopIds,
                               [&](int id) { return isShopNew(game, id) && getShopSubType(id) == category; });
}

// Category -1 asks whether any category of the type is marked, whatever the mode. Otherwise a
// negative mode only reads, 1 marks, and other modes remove the mark. The answer is the state from
// before.
bool addNewSub(int type, int category, int mode) {
    GameManager& game = GameManager::get();
    if (!isMaterialType(type)) return false;
    RememberedList& marked = game.collection.newCategories[type];
    if (category == -1) return !marked.empty();
    const bool wasMarked = marked.contains({category});
    if (mode < 0) return wasMarked;

    auto records = marked.records();
    // Erasing first keeps a category from standing twice in the list; marking it again moves it to
    // the end.
    std::erase(records, RememberedList::Record{category});
    if (mode == 1) records.push_back({category});
    marked.replace(std::move(records));
    // Only marking touches the tab. Removing the last category needs no change here, because
    // isTabNew also asks for a marked category.
    if (mode == 1) game.collection.newTabs.set(type, true);
    return wasMarked;
}

// Clearing quiets the tab but leaves its categories marked, so they can still show their own
// badges. The next marked category lights the tab again.
bool isTabNew(int type, bool clear) {
    GameManager& game = GameManager::get();
    const bool isNew = game.collection.newTabs[type] && addNewSub(type, -1, 0);
    if (clear && isNew) game.collection.newTabs.set(type, false);
    return isNew;
}

void markCategoryNew(Item item) {
    // An item without a category gives a negative number and marks nothing; -1 passed on would
    // only be a question to addNewSub.
    const int category = categoryOf(item);
    if (category >= 0) addNewSub(item.type, category, 1);
}

bool isNewLockIcon(int type, int index, bool clear) {
    GameManager& game = GameManager::get();
    const bool isNew = isLockedRowNew(game, type, index);
    if (clear && isNew) game.collection.newLockedItems[type].set(index, false);
    return isNew;
}

bool isNewLockMaterial(int type) {
    // Type -1 asks for all material types together.
    if (type == -1) return std::ranges::any_of(materialTypes, [&](int each) { return isNewLockMaterial(each); });
    return getNewLockIcon(type) >= 0;  // a row that is not listed could never lose its mark
}

// The answer is a place in materialOffers, not a text row: if rows 0 and 1 are already bought, row
// 2 can be place 0. It holds only until the offers change.
int getNewLockIcon(int type) {
    const GameManager& game = GameManager::get();
    const std::vector<MaterialOffer> offers = materialOffers(type);
    const auto first =
        std::ranges::find_if(offers, [&](const auto& offer) { return isLockedRowNew(game, type, offer.row()); });
    return first == offers.end() ? -1 : int(first - offers.begin());
}
