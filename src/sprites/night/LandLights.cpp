/*
 * Holds the night pictures of ground and plants as two tables that giveNightLook searches by the
 * type of an item. A row gives an item, or a range of items, the picture that replaces the day's
 * one, with a loop where the light moves. An item that has no row gets a dark copy of itself
 * instead, so leaving one out darkens it. A row with neither picture nor parts, like that of the
 * disco floors, does the opposite: it is found, changes no picture and so keeps the floor bright.
 */
#include "sprites/night/NightLook.h"

#include "town/ItemNames.h"

namespace {

using namespace items;

// clang-format off
const AnimationRow groundLights[] = {
    {pastelNeonFloor,    {"mat_tile_12_{f}_ef.png"}},
    {terraceGrass,       {"mat_tile_a11_{f}_EF.png"}},
    {glowingShore,       {"mat_tile_40_{f}_ef.png"}},
    {starlightFloor,     {"mat_tile_22_{f}_ef.png"}},
    {spiderWebFloor,     {"mat_tile_33_{f}_ef.png"}},
    {snowyBrickPath,     {"mat_tile_36_{f}_night.png"}},
    {redAndWhiteFloor,   {"mat_tile_37_{f}_ef.png"}},
    {goldenFanFloor,     {"mat_tile_38_{f}_ef.png"}},
    {doveFloor,          {"mat_tile_39_{f}_ef.png"}},
    {crackedGraveFloor,  {"mat_tile_52_{f}_ef.png"}},
    {hollyCarpet,        {"mat_tile_53_ef.png"}},
    {snowflakeCarpet,    {"mat_tile_54_ef.png"}},
    {candyCaneCarpet,    {"mat_tile_55_ef.png"}},
    {starryCarpet,       {"mat_tile_56_ef.png"}},
    {plumBlossomFloor,   {"mat_tile_57_ef.png"}},
    {sunriseFloor,       {"mat_tile_60_ef.png"}},
    {wetBeachSand,       {"mat_beach_sand_02_ef.png"}},
    {orangeCircusFloor,  {"mat_hw_tile_ora_ef.png"}},
    {purpleCircusFloor,  {"mat_hw_tile_pur_ef.png"}},
    {brownCircusFloor,   {"mat_hw_tile_brw_ef.png"}},
    {stripedCircusFloor, {"mat_circus_tile_ef.png"}},
    {charmCircle,        {"mat_tofu_amuletcircle_{f}_ef.png"}},

    {smallLightFloor, {"mat_small_light_tile_ef_0{i}.png", {upTo(2), 0.3}}},

    // As bright as by day.
    {redDiscoFloor.to(yellowDiscoFloor)},
};

// For a range of items, {k} tells the pictures apart, and giveNightLook narrows the look to the
// row's range before the name is filled. Where {i} stands twice in a name, both places follow the
// one loop. The pattern and loop of the straight rivers are written out again in
// setBuildSpriteWithLight in Night.cpp, so change the two together.
const AnimationRow natureLights[] = {
    {weepingCherryTree, {"mat_weepingcherry_ef.png"}},
    {cherryBlossomTree, {"mat_cherry_blossoms_02_ef.png"}},
    {blackRoseBush,     {"mat_black_rose_ef_{f}.png"}},

    {straightRiver.to(riverPool), {"mat_river_0{k}_{f}_0{i}_ef_0{i}.png", {upTo(2), 0.3}}},
    {riverMouth,                  {"mat_river_08_{f}_0{i}_ef_0{i}.png",   {upTo(2), 0.3}}},
    {riverCurve,                  {"mat_river_09_{f}_0{i}_ef_0{i}.png",   {upTo(2), 0.3}}},
    {hauntedTree,                 {"mat_horror_tree_ef_{f}_0{i}.png",     {upTo(3), 0.3}}},
    {whiteLightTree,              {"mat_white_tree_ef_0{i}.png",          {upTo(2), 0.3}}},
    {reindeerTopiary,             {"mat_topiary_reindeer_ef_0{i}.png",    {upTo(2), 0.3}}},
    {pumpkinGhostTree,            {"mat_hw_tree_ef_0{i}.png",             {upTo(2), 0.3}}},
    {animalChristmasTree,         {"mat_animal_xmastree_0{i}_ef.png",     {upTo(2), 0.3}}},
};
// clang-format on

}  // namespace

// A const at namespace scope is private to its source file unless it was declared extern before.
// The declaration in NightLook.h does that, so the include is needed for other files to link to
// these rows.
const AnimationRows groundNightRows = groundLights;
// Stands second in NIGHT_EFFECT_DATA, right after the ground rows. Rows put in the wrong one of
// the two tables are not found, because the item's type alone decides which table is searched.
const AnimationRows natureNightRows = natureLights;
