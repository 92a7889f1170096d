/*
 * Loads the sheets of pictures for the two stages of the game, the opening and the town. Names
 * from the tables become paths under "plist/", with the current graphics set filled in where a
 * name asks for it. Going to the town drops only the story sheet; the other sheets of the opening
 * are not dropped here, and several of them are also in the town's list.
 */
#include "app/SceneSheets.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

// Names lie below "plist/"; "%s" is the graphics set.
constexpr std::string_view storySheet = "1003/OP_1003";

// clang-format off
constexpr std::string_view openingSheets[] = {
    "translate/translate-1", "translate/translate-2", "translate/translate_en-0", "translate/translate_en-1",
    "9_ui/ui_06", "9_ui/ui_11", "7_op/op01", "7_op/op02", "6_room/cloud_save", "9_ui/ui_01", "9_ui/UI_language",
};

// Single sheets whose names follow no numbered series. A name without "%s" is the same file for
// every graphics set.
constexpr std::string_view mainSheets[] = {
    "4_pepole/local_people_sp_action", "4_pepole/normal_people_sp_action", "4_pepole/normal_people_sp_action2",
    "9_ui/ui03", "1_shop/common_shop/%stattered_shop", "1_shop/shop_effect", "5_gimmick/gimmick",
    "5_gimmick/hindrance", "8_tutorial/tutorial", "9_ui/achievement", "9_ui/balloon_twitter1000", "9_ui/lUI_0515",
    "9_ui/lUI_0522", "9_ui/lUI_0601", "9_ui/lUI_0626", "9_ui/lUI_0731", "9_ui/lUI_0912", "9_ui/tutor_txt",
    "9_ui/ui_sakura", "9_ui/ui_spring_login-0", "9_ui/ui_spring_login-1", "9_ui/ui_shop_submenu", "9_ui/ui_0505",
    "9_ui/ui_shrine_pack", "9_ui/ui_june_login", "9_ui/ui_summer_event2020", "9_ui/ui_summer_login2020",
    "9_ui/ui_combine_menu0901", "9_ui/ui_halloween_2020-0", "9_ui/ui_halloween_2020-1", "9_ui/ui_autumn_set_2020",
    "9_ui/ui_dailymission", "9_ui/ui_pearl_shop_product", "9_ui/ui_flowerpack", "9_ui/ui_shop_mission",
    "9_ui/ui_shopmission_0825", "9_ui/ui_town_bonus", "9_ui/ui_3rd-1", "9_ui/ui_3rd-2", "9_ui/ui_new_ach_1015",
    "9_ui/ui_xmas2021", "9_ui/ui_newyear2022", "9_ui/ui_catday2022", "9_ui/ui_newshop2022", "0907/0907_People-0",
    "0907/0907_UI", "4_pepole/halloween_people", "9_ui/halloween_infor", "4_pepole/halloween_people_2019",
    "9_ui/UI_Icon_halloween2019", "0918/sp_pepople_50", "0918/UI_0918", "1003/Room_1003", "translate/translate-1",
    "translate/translate-2", "translate/translate_fix", "translate/translate_en-0", "translate/translate_en-1",
    "9_ui/UI_language", "pearl_island/UI_pearl_island", "pearl_island/pearl_shop_product",
    "pearl_island/UI_pearl_island_video", "6_room/room", "Xmas/xmas_people", "Xmas/xmas_ui", "Xmas/night_btn",
    "9_ui/xmas_ui_2019", "9_ui/xmas2020_ui-0", "9_ui/xmas2020_ui-1", "9_ui/newyear_ui_2020", "9_ui/newyear_ui_2021",
    "9_ui/halloween_2021_ui-0", "9_ui/halloween_2021_ui-1", "newyear/book_change", "newyear/newyear_people",
    "newyear/newyear_set", "area11/animal_area11", "area11/%sarea11_material", "area11/area11_ui",
    "area11/gimmickl_area11", "area11/people_area11", "area11/area11_btn", "9_ui/UI0827", "9_ui/ui_sub_menu",
    "9_ui/ui_luckydraw", "9_ui/ui_thumbnail", "luckydraw/cat_cat", "luckydraw/ui_luckydraw_shop_product",
    "translate/ui_luckydraw_translate", "waterplace/UI_waterplace", "waterplace/UI_shop1718_product", "9_ui/UI_park",
    "9_ui/UI_gengo", "9_ui/UI_chinaTown", "9_ui/UI_garden", "9_ui/UI_newCat1", "9_ui/UI_rain", "9_ui/UI_saitama",
    "9_ui/ui_area13", "9_ui/UI_newMap", "9_ui/UI_newMap_off", "9_ui/UI_fireworks", "9_ui/UI_login_oneyear",
    "9_ui/UI_oneyear_icon", "9_ui/UI_oneyear", "9_ui/ui_circus", "6_room/cloud_save",
    "2_town_material/material_extra",
};
// clang-format on

struct SheetSeries {
    // The stem may hold a "%s" for the graphics set; the number follows it in two digits. Both
    // first and last are included.
    std::string_view stem;
    int first, last;
};

// "9_ui/ui_" has two rows because number 03 is left out: that sheet is spelled without the
// underscore and stands in mainSheets. Together the rows give 2 + 4 + 10 + 2 + 9 + 29 = 56 sheets.
constexpr SheetSeries mainSeries[] = {
    {"7_op/op", 1, 2},
    {"2_town_material/object/%slimit_object", 1, 4},
    {"2_town_material/ground/%stile_", 1, 10},
    {"9_ui/ui_", 1, 2},
    {"9_ui/ui_", 4, 12},
    {"4_pepole/people", 1, 29},
};

// The graphics set is asked for on each call, so a path follows the set in use at that moment.
std::string pathOf(std::string_view name) { return "plist/" + fillIn(name, getGraphicFile()) + ".plist"; }

void load(std::string_view name) { Pictures::get().loadSheet(pathOf(name)); }

}  // namespace

void loadOpeningSheets() {
    load(storySheet);
    for (std::string_view name : openingSheets) load(name);
}

void loadMainSheets() {
    // The story sheet's name has no "%s", so this is the path it was loaded under, even if the
    // graphics set has changed since.
    Pictures::get().dropSheet(pathOf(storySheet));
    for (const auto& [stem, first, last] : mainSeries)
        for (int number = first; number <= last; ++number) load(fillIn("%s%02d", stem, number));
    for (std::string_view name : mainSheets) load(name);
}
