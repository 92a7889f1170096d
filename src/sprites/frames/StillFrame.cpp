/*
 * Works out the file name of an item's resting picture and whether to mirror it. stillFrameOf
 * first swaps the facing of reversed items, then takes the first row of BUILD_FRAME_DATA that
 * holds the item and allows its design; failing that, patternByRule builds a pattern from the type
 * and number. Names are filled in two stages: fillIn replaces the percent fields here, and the
 * fields in braces stay in the pattern until facing passes it to look.name.
 */
#include "sprites/frames/StillFrame.h"

#include <span>

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "missions/ItemTexts.h"
#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/tables/AreaTables.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

using namespace items;

struct NamedFrame {
    ItemRange items;
    // A row with one name uses it by night too. day must be declared first, since night takes its
    // value from it.
    std::string_view day, night = day;
    // Below this design the row is passed over: fitnessGym at design 2 gets its name from
    // shopPattern, and at 3 from its row.
    int fromDesign = 1;
};

// clang-format off
// Items whose frame follows no rule of their type.
constexpr NamedFrame BUILD_FRAME_DATA[] = {
    {movieTheater,                "shop_16_0{d}_{F}.png",         "shop_16_{F}_lv{d}_ef.png"},
    {charcoalGrillBar,            "shop_21_01_{f}_lv{d}.png",     "shop_21_{f}_lv{d}_01_ef.png"},
    {fitnessGym,                  "shop_30_01_{f}_lv3.png",       "shop_30_{f}_lv3_01_ef.png", 3},
    {seafoodBoat,                 "shop_34_01_{f}_lv3.png",       "shop_34_{f}_lv3_01_ef.png", 3},
    {catCafe,                     "shop_39_01_{f}_lv{d}.png",     "shop_39_{f}_lv{d}_01_ef.png", 2},
    {barbecueGarden,              "pearl_shop_49_{f}_lv3_01.png", "pearl_shop_49_{f}_lv3_01_ef.png", 3},
    {ghostStoryTavern,            "pearl_shop_57_bg.png"},
    {elementarySchool,            "public_06_{f}_1.png",          "public_06_{f}_01_ef.png"},
    {publicLibrary,               "public_13_ground{n}.png"},
    {roadCorner.to(crosswalk),    "mat_tile_06_{k}_{f}.png"},
    {pearlSand,                   "mat_tile_34_{f}.png"},
    {terraceGrass,                "mat_tile_a11_{f}.png"},
    {suburbLawn,                  "mat_tile_49.png"},
    {oldTownRoad,                 "mat_tile_50.png"},
    {railwayTrack,                "mat_tile_51_{f}.png"},
    {mustardGreensField,          "mat_tile_nozawana.png"},
    {blackStone,                  "mat_tile_blackstone.png"},
    {glowingShore,                "mat_tile_40_{f}.png"},
    {straightRiver.to(riverPool), "mat_river_0{k}_{f}_01.png"},
    {riverMouth,                  "mat_river_08_{f}_01.png"},
    {riverCurve,                  "mat_river_09_{f}_01.png"},
    {blueHydrangeaBush,           "mat_hydrangea_{f}.png"},
    {nohTheaterStage,             "mat_nohstage_{F}_01.png"},
    {rabbitBanners,               "mat_usagi_nobori_{f}.png"},
    {goldenPavilion,              "mat_kinkakuji_field_01_{f}{n}.png"},
    {smilingStoneGuardian,        "mat_happyjizo_{f}.png"},
    {rabbitGoddessStatue,         "mat_usagikannon_01_{f}.png"},
    {waysideStoneCouple,          "mat_dosojin_1_{F}.png"},
    {waysideStoneElder,           "mat_dosojin_2.png"},
};

// Items that are drawn the other way round: their letters are swapped, or they are mirrored unless turned.
constexpr ItemList reversed = {
    steamedBunShop.to(pandaCafe), oldPlumTree.to(leaningPineTree),
    whitePicketFence, festivalLanternWall, dutchWindmill, longHangingBridge, woodenFootbath, batWingArch, rockWaterfall,
    elephantSlide, redLanternGate, oldStoneTorii, redEventTent.to(blueEventTent), narrowConcreteQuay,
    festivalDrum.to(fishingBoat), tulipWindTower, climbingCastle.to(playgroundSwings), longMonkeyBars.to(playTunnel),
    pearlCrocodile.to(pearlGoddess),
};
// clang-format on

constexpr int frameField = 1;

std::string areaShopPattern(const Look& look) {
    const int slot = ShopManager::getArrayShopOrder(look.item.number, look.area);
    if (slot < 0) return "";
    const int picture = SP_SHOP_ORDER[slot - firstAreaSlot];
    const auto isOneOf = [&](std::initializer_list<std::pair<int, Item>> shops) {
        return isIn(std::pair(look.area, look.item), shops);
    };
    if (isOneOf({{11, secondAreaShop}}) && look.design == 3 && !look.night) return "shop_11_29_lv3_{f}_01.png";
    const bool hasOtherLettersAtNight = look.area == 12;
    const bool hasOtherLetters = isOneOf({{7, firstAreaShop}, {12, secondAreaShop}, {13, firstAreaShop}});
    // The test is an exclusive or. In area 12, secondAreaShop has {F} by day and {f} at night, and
    // the area's other shops the reverse; firstAreaShop in area 7 has {F} at both times.
    const bool swapped = hasOtherLetters != (look.night && hasOtherLettersAtNight);
    return fillIn("shop_%02d_%02d_%s_lv{d}{n}.png", look.area, picture, swapped ? "{F}" : "{f}");
}

std::string shopPattern(const Look& look) {
    const int id = look.item.number;
    const auto plain = [](std::string_view prefix, int picture) {
        return fillIn("%sshop_%02d_{f}_lv{d}{n}.png", prefix, picture);
    };
    // This comes before the plain name because a common shop with the extra look passes both
    // tests. The name is frame 01 of the sign, which the ramenShop row in ShopRows.cpp sets
    // moving.
    if (isCommonShop(id) && ShopManager::get().isUsingExtraLook(id))
        return fillIn("shop_%02d_{f}_lv{d}{n}_sign_01.png", SHOP_ORDER[id]);
    // Picture 16 gives shop_16, and 17 gives common_shop_17.
    if (isCommonShop(id)) return plain(SHOP_ORDER[id] >= 17 ? "common_" : "", SHOP_ORDER[id]);
    if (isNewCommonShop(id)) return plain("common_", NEW_COMMON_SHOP_DATA[id - firstNewShop].sheet);
    if (!isPearlShop(id)) return areaShopPattern(look);
    const int picture = PEARL_SHOP_DATA[id - firstPearlShop].picture;
    return plain(picture >= 42 ? "pearl_" : "", picture);
}

// The gifts' pictures are numbered by the rank of their area; the island's number is left out.
std::string giftPattern(int number) {
    const auto ranked = std::span(AREA_ORDER).first(11);
    const auto found = std::ranges::find(ranked, number - areaGifts.first + 1);
    const int place = found == ranked.end() ? number - areaGifts.first : int(found - ranked.begin());
    // Place 8 gives picture 9 and place 9 gives 11, so 10 is never used. A gift outside the
    // ranking falls back on its own offset: 11 gives picture 13, whose name has no facing letter
    // and so is mirrored when turned.
    const int picture = place + (place > 8 ? 2 : 1);
    return fillIn(picture == 13 ? "limited_gift_%02d.png" : "limited_gift_{f}_%02d.png", picture);
}

// From the texts, where "%s" stands for the facing and "%d" for the frame number.
std::string listedName(Item item) {
    const auto [type, number] = item;
    // A number past several of these limits belongs to the first one tested, so the order of the
    // three tests must stay.
    if (number >= firstCombinedNumber) return getPearlItemData(type, number - firstCombinedNumber, frameField);
    if (number >= firstSpecialNumber) return getSpItemName(type, number - firstSpecialNumber, frameField);
    if (number >= firstLockedNumber) return getLockedMaterialData(type, number - firstLockedNumber, frameField);
    const auto entry = [](std::string_view list, int index) {
        return std::string(LocaleManager::get().find(list, {index}).text().value_or(""));
    };
    if (type == BuildType::nature) return entry("NATURE_PNG", number < purpleIrisClump.number ? number : number - 3);
    if (type == BuildType::property) return entry("PROPERTY_PNG", number);
    return type == BuildType::object ? entry("OBJECT_PNG", number) : "";
}

std::string patternByRule(const Look& look) {
    const auto [type, number] = look.item;
    if (type == BuildType::shop) return shopPattern(look);
    if (type == BuildType::facility) return fillIn("public_%02d_{f}{n}.png", number + 1);
    // Items count from 0 and pictures from 1: ground 5 is mat_tile_06. Ground numbers from
    // firstLockedNumber on take their names from listedName instead.
    if (type == BuildType::ground && number < firstLockedNumber) return fillIn("mat_tile_%02d_{f}.png", number + 1);
    if (areaGifts.contains(look.item)) return giftPattern(number);
    // The %s of the texts becomes {f}, so that look.name can still choose the letter, and %d
    // becomes 1 for the first frame.
    return fillIn(listedName(look.item), "{f}", 1);
}

// A picture without a facing letter is drawn one way only.
StillFrame facing(const Look& look, std::string_view pattern) {
    const bool hasLetter = pattern.find("{f}") != pattern.npos || pattern.find("{F}") != pattern.npos;
    // look.turned has been swapped for reversed items by now, so one of those without a letter is
    // mirrored when it is asked for unturned.
    return {look.name(pattern), look.turned && !hasLetter};
}

}  // namespace

StillFrame stillFrameOf(const Look& asked) {
    Look look = asked;
    look.turned = asked.turned != isAmong(look.item, reversed);
    for (const NamedFrame& row : BUILD_FRAME_DATA) {
        if (!row.items.contains(look.item) || look.design < row.fromDesign) continue;
        // within tells the look which range matched, for rows such as roadCorner to crosswalk
        // whose names use {k}.
        return facing(look.within(row.items), look.night ? row.night : row.day);
    }
    return facing(look, patternByRule(look));
}
