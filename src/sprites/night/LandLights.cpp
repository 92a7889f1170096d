#include "sprites/night/NightLook.h"

namespace {

using namespace itemWords;

// clang-format off
const AnimationRow groundLights[] = {
    {ground(11),   {"mat_tile_12_{f}_ef.png"}},
    {ground(21),   {"mat_tile_a11_{f}_EF.png"}},
    {ground(40),   {"mat_tile_40_{f}_ef.png"}},
    {ground(1003), {"mat_tile_22_{f}_ef.png"}},
    {ground(2004), {"mat_tile_33_{f}_ef.png"}},
    {ground(2006), {"mat_tile_36_{f}_night.png"}},
    {ground(2007), {"mat_tile_37_{f}_ef.png"}},
    {ground(2008), {"mat_tile_38_{f}_ef.png"}},
    {ground(2009), {"mat_tile_39_{f}_ef.png"}},
    {ground(2023), {"mat_tile_52_{f}_ef.png"}},
    {ground(2024), {"mat_tile_53_ef.png"}},
    {ground(2025), {"mat_tile_54_ef.png"}},
    {ground(2026), {"mat_tile_55_ef.png"}},
    {ground(2027), {"mat_tile_56_ef.png"}},
    {ground(2028), {"mat_tile_57_ef.png"}},
    {ground(2031), {"mat_tile_60_ef.png"}},
    {ground(2037), {"mat_beach_sand_02_ef.png"}},
    {ground(2040), {"mat_hw_tile_ora_ef.png"}},
    {ground(2041), {"mat_hw_tile_pur_ef.png"}},
    {ground(2042), {"mat_hw_tile_brw_ef.png"}},
    {ground(2043), {"mat_circus_tile_ef.png"}},
    {ground(2057), {"mat_tofu_amuletcircle_{f}_ef.png"}},

    {ground(2061), {"mat_small_light_tile_ef_0{i}.png", {upTo(2), 0.3}}},

    // As bright as by day.
    {ground(2019, 2022)},
};

const AnimationRow natureLights[] = {
    {nature(19),   {"mat_weepingcherry_ef.png"}},
    {nature(1012), {"mat_cherry_blossoms_02_ef.png"}},
    {nature(2007), {"mat_black_rose_ef_{f}.png"}},

    {nature(6, 12), {"mat_river_0{k}_{f}_0{i}_ef_0{i}.png", {upTo(2), 0.3}}},
    {nature(24),    {"mat_river_08_{f}_0{i}_ef_0{i}.png",   {upTo(2), 0.3}}},
    {nature(25),    {"mat_river_09_{f}_0{i}_ef_0{i}.png",   {upTo(2), 0.3}}},
    {nature(2006),  {"mat_horror_tree_ef_{f}_0{i}.png",     {upTo(3), 0.3}}},
    {nature(2044),  {"mat_white_tree_ef_0{i}.png",          {upTo(2), 0.3}}},
    {nature(2048),  {"mat_topiary_reindeer_ef_0{i}.png",    {upTo(2), 0.3}}},
    {nature(2070),  {"mat_hw_tree_ef_0{i}.png",             {upTo(2), 0.3}}},
    {nature(2097),  {"mat_animal_xmastree_0{i}_ef.png",     {upTo(2), 0.3}}},
};
// clang-format on

}  // namespace

const AnimationRows groundNightRows = groundLights;
const AnimationRows natureNightRows = natureLights;
