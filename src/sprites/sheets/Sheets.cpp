// Sheets are not counted: a release asks at that moment whether the area or the hand still needs them.
#include "sprites/sheets/Sheets.h"

#include "engine/sprite/Pictures.h"
#include "sprites/sheets/SheetPaths.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopManager.h"

using namespace engine;

namespace {

using namespace items;

// Items that keep a sheet of another row loaded.
struct Borrower {
    // An index into PLIST_DATA.
    int row;
    ItemRange items;
};

// While any item from glowingPaperLantern to stainedGlassPanel is in use, row 0 stays loaded, even
// if that row does not hold the item.
constexpr Borrower borrowers[] = {{0, glowingPaperLantern.to(stainedGlassPanel)},
                                  {0, calicoCatBalloon.to(pumpkinTreeOrnaments)},
                                  {53, treeLightChain},
                                  {53, treeFlagString}};

// The row must be a valid index; isUsingPlist checks it before calling.
bool usesRow(Item item, int row) {
    const auto borrows = [&](const Borrower& each) { return each.row == row && each.items.contains(item); };
    return PLIST_DATA[row].holds(item) || std::ranges::any_of(borrowers, borrows);
}

// Skipping what is loaded lets callers ask for the same sheet repeatedly, as overlapping rows and
// duplicate items do.
void load(const SheetPaths& paths) {
    for (const std::string& path : paths)
        if (!Pictures::get().isLoaded(path)) Pictures::get().loadSheet(path);
}

// Drops without asking who needs the sheets, so the caller has to find that out first.
void drop(const SheetPaths& paths) {
    for (const std::string& path : paths) Pictures::get().dropSheet(path);
}

auto allOf(int type) {
    return [=](const SheetRow& row) { return row.type == type; };
}

auto ofFamily(int base, int type) {
    return [=](const SheetRow& row) { return row.base == base && row.type == type; };
}

// Loads the files for the present time of day only.
void loadRows(auto wanted) {
    for (const SheetRow& row : PLIST_DATA)
        if (wanted(row)) load(sheetsOf(row, GameManager::get().nightMode));
}

void releaseRows(auto wanted) {
    for (int row = 0; row < int(PLIST_DATA.size()); ++row) {
        if (!wanted(PLIST_DATA[row]) || isUsingPlist(row)) continue;
        // Both times of day go, because night may have fallen or ended since the row was loaded.
        for (bool night : {false, true}) drop(sheetsOf(PLIST_DATA[row], night));
    }
}

// A shop's file names depend on area, design, look and hour, so those loaded earlier can't be
// worked out from the present state. Instead this gathers the files that shops in use need now,
// and drops every other loaded shop sheet.
void releaseShops() {
    SheetPaths needed;
    for (int shop : allShopIds) {
        if (isUsingShop(shop)) std::ranges::move(sheetsOf(ShopVariant::onShow(shop)), std::back_inserter(needed));
    }
    for (const std::string& path : Pictures::get().sheets())
        if (isShopSheet(path) && !isIn(path, needed)) Pictures::get().dropSheet(path);
}

}  // namespace

// Items other than shops go by the rows that hold them, and a release spares a row that another
// item still uses. Take the item off the area or out of the hand before releasing it, or its own
// presence keeps the sheet. For a shop, only the look on show is dropped.
void addBuildPlist(int type, int num, bool remove) {
    if (type != BuildType::shop) {
        const auto holdsIt = [=](const SheetRow& row) { return row.holds({type, num}); };
        return remove ? releaseRows(holdsIt) : loadRows(holdsIt);
    }
    if (!remove) return load(sheetsOf(ShopVariant::onShow(num)));
    if (!isUsingShop(num)) drop(sheetsOf(ShopVariant::onShow(num)));
}

void addAllBuildPlist() {
    GameManager& game = GameManager::get();
    std::vector<Item> items;
    // Only neighbouring duplicates are removed; others cost a second lookup but no second load.
    std::ranges::unique_copy(game.standing, std::back_inserter(items));
    for (Item item : items) addBuildPlist(item.type, item.number, false);
}

void removeAllBuildPlist() {
    releaseRows([](const SheetRow&) { return true; });
}

void addPlistWithType(int type) {
    if (type == BuildType::shop)
        for (int id : allShopIds) addBuildPlist(type, id, false);
    loadRows(allOf(type));
    // CHANGE_TYPE ties single items to a menu type, so their rows are loaded along with it even
    // when those have another type.
    for (const auto& [menuType, item] : CHANGE_TYPE)
        if (menuType == type) addBuildPlist(item.type, item.number, false);
}

void removePlistWithType(int type) {
    if (type == BuildType::shop) return releaseShops();
    // Rows still in use stay, and the same holds for the items from CHANGE_TYPE below.
    releaseRows(allOf(type));
    for (const auto& [menuType, item] : CHANGE_TYPE)
        if (menuType == type) addBuildPlist(item.type, item.number, true);
}

// These pairs select rows by base as well as type, so the ordinary rows of the type are left as
// they are.
void addLockPlist(int type) { loadRows(ofFamily(firstLockedNumber, type)); }
void removeLockPlist(int type) { releaseRows(ofFamily(firstLockedNumber, type)); }
void addSPGachaPlist(int type) { loadRows(ofFamily(firstSpecialNumber, type)); }
void removeSPGachaPlist(int type) { releaseRows(ofFamily(firstSpecialNumber, type)); }
void addCombinePlist(int type) { loadRows(ofFamily(firstCombinedNumber, type)); }
void removeCombinePlist(int type) { releaseRows(ofFamily(firstCombinedNumber, type)); }

// Unlike the other releases, this one doesn't ask whether the sheet is still needed.
void removePlistWithName(const std::string& path) { Pictures::get().dropSheet(path); }

bool isUsingPlist(int row) {
    const GameManager& game = GameManager::get();
    // The cast turns a negative row into a huge number, so one comparison refuses both ends.
    if (size_t(row) >= PLIST_DATA.size()) return false;
    // The cursor's item counts only in build mode; outside it, what the cursor holds keeps nothing
    // loaded.
    if (game.placement.buildMode && usesRow(game.placement.cursor.getItem(), row)) return true;
    return std::ranges::any_of(game.standing, [&](Item item) { return usesRow(item, row); });
}

bool isUsingShop(int id) {
    const GameManager& game = GameManager::get();
    if (getShopNum(id) > 0) return true;
    return game.placement.buildMode && game.placement.cursor.getItem() == Item{BuildType::shop, id};
}

void loadSheetsOfNewShopLooks() {
    GameManager& game = GameManager::get();
    game.onShopDesignChanged = [](int id) { load(sheetsOf(ShopVariant::onShow(id))); };
    // Loads the look now in use, then flips the flag to name the other look and drops that. It
    // suits common shops alone: for others the flag changes no path, and the drop would undo the
    // load.
    game.onShopExtraLookChanged = [](int id) {
        ShopVariant variant = ShopVariant::onShow(id);
        load(sheetsOf(variant));
        variant.extraLook = !variant.extraLook;
        drop(sheetsOf(variant));
    };
}
