/*
 * Finds the picture, name and description of a product from its shop and slot. productOf() chooses
 * among four kinds of shop product, and each kind has its own numbering for picture files and text
 * entries. Slots count from 0 here but from 1 in the file names.
 */
#include "ui/shops/Products.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "town/ShopManager.h"
#include "town/ShopOrder.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

constexpr int firstSharedNumber = 17;  // from here on the pearl shops use the same numbers

ShopProduct extraProductOf(int shop) {
    // The number is negative for a shop without an extra product, so it is clamped to a valid
    // choice. Each choice takes up three text entries, of which the first two are used here:
    // choice 2 reads 6 and 7.
    const int order = choiceMissionOf(shop), choice = std::clamp(getShopExtraNum(shop), 0, 2);
    return {extraProductPicture(shop, choice), LocalizedString("SHOP_MISSION_A", {order, 3 * choice}),
            LocalizedString("SHOP_MISSION_A", {order, 3 * choice + 1})};
}

ShopProduct areaProductOf(int shop, int slot) {
    const int area = GameManager::get().nowArea, row = ShopManager::getArrayShopOrder(shop, area) - firstAreaSlot;
    // The texts lie in one list, row after row. With three products to a shop, slot 1 of row 2 is
    // entry 7.
    const int text = maxProducts * row + slot;
    return {fillIn("shop_%02d_%02d_product_%d.png", area, SP_SHOP_ORDER[row], slot + 1),
            LocalizedString("SP_PRODUCT_NAME", {text}), LocalizedString("SP_PRODUCT_DEC", {text})};
}

ShopProduct pearlProductOf(int shop, int slot) {
    const int row = shop - firstPearlShop;
    return {fillIn("shop_%02d_product_%d.png", PEARL_SHOP_DATA[row].picture, slot + 1),
            LocalizedString("PEARL_PRODUCT", {row, slot, 0}), LocalizedString("PEARL_PRODUCT", {row, slot, 1})};
}

ShopProduct commonProductOf(int shop, int slot) {
    const int number = commonShopNumber(shop), text = maxProducts * (number - 1) + slot;
    // The prefix keeps the files apart: without it, shop_17_product_1.png could mean a common shop
    // or a pearl shop.
    return {fillIn("%sshop_%02d_product_%d.png", number >= firstSharedNumber ? "common_" : "", number, slot + 1),
            LocalizedString("PRODUCT_NAME", {text}), LocalizedString("PRODUCT_DEC", {text})};
}

}  // namespace

ShopProduct productOf(int shop, int slot) {
    // Must be tested first. For a common shop the extra slot would otherwise run on into the texts
    // of the next shop number.
    if (slot == extraProductSlot) return extraProductOf(shop);
    if (isAreaShop(shop)) return areaProductOf(shop, slot);
    return isPearlShop(shop) ? pearlProductOf(shop, slot) : commonProductOf(shop, slot);
}

std::string extraProductPicture(int shop, int choice) {
    constexpr const char* letters[] = {"a", "b", "c"};
    // The choice is used as an index as it comes, so it has to be 0, 1 or 2.
    return fillIn("shop_%02d_product_%s.png", commonShopNumber(shop), letters[choice]);
}
