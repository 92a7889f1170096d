/*
 * Works out the plist paths that hold the pictures of a shop or of a row of the sheet table. Both
 * forms of sheetsOf go the same way: a stem gets the graphics set and a number, then withEndings
 * adds one ending per file. Shops take their stem from shopBeginning and their endings from design
 * and time of day; rows look theirs up in families and splitRows. Nothing is loaded here and no
 * state is kept, so the answer follows the arguments and the current graphics set. isShopSheet
 * goes the other way and knows a shop's path by its stem.
 */
#include "sprites/sheets/SheetPaths.h"

#include "engine/core/Format.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

using namespace BuildType;
using namespace items;
using Endings = ShortList<std::string_view, 5>;

// The rows of one base and type share a stem: "%s" is the graphics set, "%d" the row's sheet number.
struct Family {
    int base, type;
    std::string_view stem;
};

// Rows that fill several files, or others by night. The endings follow the stem.
struct SplitRow {
    // A row that gives one list uses it by day and by night, because nightEndings starts as a copy
    // of endings.
    int base, type, sheet;
    Endings endings, nightEndings = endings;
};

// clang-format off
constexpr Family families[] = {
    {0,    facility, "3_public_facilit/%sfacility%02d"},
    {0,    nature,   "2_town_material/nature/%snature%d"},
    {0,    property, "2_town_material/public_property/%spublic_property%d"},
    {0,    object,   "2_town_material/object/%sobject%02d"},
    {1000, ground,   "2_town_material/lock_material/%slock_ground%d"},
    {1000, nature,   "2_town_material/lock_material/%slock_nature%d"},
    {1000, property, "2_town_material/lock_material/%slock_public_property%d"},
    {1000, object,   "2_town_material/lock_material/%slock_object%d"},
    {2000, ground,   "2_town_material/sp_material/%ssp_ground%d"},
    {2000, nature,   "2_town_material/sp_material/%ssp_nature%d"},
    {2000, property, "2_town_material/sp_material/%ssp_public_property%d"},
    {2000, object,   "2_town_material/sp_material/%ssp_object%d"},
    {3000, ground,   "2_town_material/combine/%scombine_ground%d"},
    {3000, nature,   "2_town_material/combine/%scombine_nature%d"},
    {3000, property, "2_town_material/combine/%scombine_public_property%d"},
    {3000, object,   "2_town_material/combine/%scombine_object%d"},
};

// Facility 11 becomes two files, ending in facility11-1.plist and facility11-2.plist, at any hour.
// Rows with a single list also load their "_night" files by day.
constexpr SplitRow splitRows[] = {
    {0,    facility, 0,   {""}, {"_ef"}},
    {0,    facility, 1,   {""}, {"_ef"}},
    {0,    facility, 7,   {""}, {"_ef"}},
    {0,    facility, 11,  {"-1", "-2"}},
    {0,    nature,   3,   {"_night", ""}},
    {0,    property, 5,   {"_night-0", "_night-1", "_night-2", ""}},
    {0,    property, 8,   {"_night-0", "_night-1", "-0", "-1"}},
    {0,    property, 11,  {"-0", "-1", "-2"}},
    {0,    object,   4,   {"_night", "-0", "-1"}},
    {2000, nature,   10,  {"_1", "_2", "_3", ""}},
    {2000, property, 72,  {"-0", "-1", "-2", "-3"}},
    {2000, property, 73,  {"-0", "-1", "-2"}},
    {2000, property, 75,  {"-0", "-1"}},
    {2000, property, 92,  {"-1", "-2", "-3", "-4"}},
    {2000, property, 93,  {"-0", "-1"}},
    {2000, property, 99,  {"-0", "-1"}},
    {2000, property, 100, {"-0", "-1", "-2", "-3"}},
    {2000, object,   3,   {"-0", "-1"}},
};
// clang-format on

// Its three rows stand for five sheets of another name at night.
constexpr std::string_view pavilionNightStem = "2_town_material/sp_material/%ssp_public_property_ef%d";
// They are numbered 0 to 4, whatever sheet number the row itself has.
constexpr int pavilionNightSheets = 5;

// The shop stems stop before the shop's number, so that isShopSheet can use them as prefixes.
constexpr std::string_view commonShopStem = "1_shop/common_shop/%scommon_shop_";
constexpr std::string_view extraLookStem = "1_shop/common_shop/upgrade/%scommon_shop_upgrade_";
constexpr std::string_view areaShopStem = "1_shop/limit_shop/%sshop";
constexpr std::string_view pearlShopStem = "1_shop/combine_shop/%sshop_";
// Pearl shops are numbered on from here: the first has sheet 17, the second 18.
constexpr int firstPearlShopSheet = 17;

// Stems without "%d" leave the number unused, which is why it may be omitted for shops.
std::string beginning(std::string_view stem, int number = 0) {
    return "plist/" + fillIn(stem, getGraphicFile(), number);
}

SheetPaths withEndings(const std::string& start, const Endings& endings) {
    SheetPaths paths;
    for (std::string_view ending : endings) paths.push_back(fillIn("%s%s.plist", start, ending));
    return paths;
}

// A row that is not in splitRows gets a single ending, and so one file.
Endings endingsOf(const SheetRow& row, bool night) {
    for (const SplitRow& split : splitRows) {
        if (split.base == row.base && split.type == row.type && split.sheet == row.sheet)
            return night ? split.nightEndings : split.endings;
    }
    return {""};
}

// Up to the design level; empty for an unknown shop.
std::string shopBeginning(const ShopVariant& variant) {
    const int shop = variant.shop;
    // This must come before the plain common shop, whose test would also match a shop with the
    // extra look.
    if (isCommonShop(shop) && variant.extraLook) return beginning(extraLookStem) + fillIn("%02d", SHOP_ORDER[shop]);
    if (isCommonShop(shop)) return beginning(commonShopStem) + fillIn("%d", SHOP_ORDER[shop]);
    if (isPearlShop(shop)) return beginning(pearlShopStem) + fillIn("%d", shop - firstPearlShop + firstPearlShopSheet);
    if (isNewCommonShop(shop))
        return beginning(commonShopStem) + fillIn("%d", NEW_COMMON_SHOP_DATA[shop - firstNewShop].sheet);
    // Area shops count from 1 within their stem: in area 11, the shop one above
    // firstAreaShop.number gives "11_02". A negative order means that the area has no such shop.
    if (ShopManager::getArrayShopOrder(shop, variant.area) < 0) return "";
    return beginning(areaShopStem) + fillIn("%02d_%02d", variant.area, shop - firstAreaShop.number + 1);
}

}  // namespace

// Reads the area, design level and time of day as they are now, so the result goes stale when one
// of them changes. The extra look is asked for common shops alone.
ShopVariant ShopVariant::onShow(int shop) {
    const GameManager& game = GameManager::get();
    const bool extraLook = isCommonShop(shop) && ShopManager::get().isUsingExtraLook(shop);
    return {shop, game.nowArea, getShopDesignLv(shop, -1), game.nightMode, extraLook};
}

SheetPaths sheetsOf(const ShopVariant& variant) {
    const std::string start = shopBeginning(variant);
    if (start.empty()) return {};
    // Design 3 gives "_lv3" by day and "_lv3_ef" by night.
    const std::string own = fillIn("_lv%d%s", variant.design, variant.night ? "_ef" : "");
    // This look is split over two files by day only; at night the comparison fails and the usual
    // single name is used.
    if (variant.shop == secondAreaShop.number && variant.area == 11 && own == "_lv3")
        return withEndings(start, {"_lv3_0", "_lv3_1"});

    Endings endings{own};
    // The additions below come on top of the shop's own sheet, by day and by night. The tavern at
    // design 3 by night thus has "_lv3_ef", "_effect" and "_lv3_effect".
    if (variant.shop == stationeryShop.number) endings.push_back("_object");
    if (variant.shop == ghostStoryTavern.number) endings.push_back("_effect");
    if (variant.shop == ghostStoryTavern.number && variant.design == 3) endings.push_back("_lv3_effect");
    return withEndings(start, endings);
}

SheetPaths sheetsOf(const SheetRow& row, bool night) {
    SheetPaths paths;
    // This has to precede the family lookup, which would give the daytime names. Each row that
    // holds the pavilion returns the same five paths, so callers must cope with repeats.
    if (night && row.holds(goldenPavilion)) {
        for (int sheet = 0; sheet < pavilionNightSheets; ++sheet)
            paths.push_back(beginning(pavilionNightStem, sheet) + ".plist");
        return paths;
    }
    for (const Family& family : families) {
        if (family.base == row.base && family.type == row.type)
            return withEndings(beginning(family.stem, row.sheet), endingsOf(row, night));
    }
    // A row whose base and type have no family has no files, for instance ground with base 0.
    return paths;
}

// Only paths of the graphics set now in use match. The extra looks need a stem of their own, since
// their folder comes before the part where the common stem goes on.
bool isShopSheet(std::string_view path) {
    return std::ranges::any_of(std::array{commonShopStem, extraLookStem, areaShopStem, pearlShopStem},
                               [&](std::string_view stem) { return path.starts_with(beginning(stem)); });
}
