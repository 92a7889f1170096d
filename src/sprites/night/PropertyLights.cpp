#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/frames/PartRoutines.h"
#include "sprites/guests/Guests.h"
#include "sprites/night/NightLook.h"

namespace {

using namespace itemWords;
using enum Night;
using enum Flip;

constexpr Loop flicker{upTo(3), 0.3};
constexpr Part moth = byChance(50, {"mat_telephone_pole_moth_0{i}.png", flicker, lit, unturned});

constexpr Part lamp(std::string_view frames, const Place& at, const Loop& loop = {}) {
    return {.frame = frames, .loop = loop, .at = at};
}

constexpr Part layer(std::string_view frames, int z, const Loop& loop = {}, Flip flip = never) {
    return {.frame = frames, .loop = loop, .flip = flip, .z = z};
}

constexpr Place streetLeft = cornerAt(-24, 349), streetRight = cornerAt(-16, 349, always);

bool inBuildMode(const Look& look) { return !outsideBuildMode(look); }

// clang-format off
const AnimationRow propertyLights[] = {
    {property(4),    {"mat_arch_{f}_ef.png"}},
    {property(11),   {"mat_fivepagoda_ef_{f}.png"}},
    {property(20),   {"mat_candyalley_ef.png"}},
    {property(1006), {"mat_stopcard_02_ef_{f}.png"}},
    {property(1007), {"mat_stopcard_03_ef_{f}.png"}},
    {property(1008), {"mat_colorcone_ef_1_{f}.png"}},
    {property(1009), {"mat_colorcone_ef_2_{f}.png"}},
    {property(1016), {"mat_stopcard_04_ef_{f}.png"}},
    {property(1035), {"mat_park_shop_ef_{f}.png"}},
    {property(1036), {"mat_chocobanana_stand_{f}_ef.png"}},
    {property(1038), {"mat_berry_candy_stand_{f}_ef.png"}},
    {property(1039), {"mat_fried_noodles_stand_{f}_ef.png"}},
    {property(1040), {"mat_gardenlight_ef_01.png"}},
    {property(1041), {"mat_gardenlight_ef_02.png"}},
    {property(1042), {"mat_arch_ef_02_{f}.png"}},
    {property(1043), {"mat_arch_ef_03_{f}.png"}},
    {property(1055), {"mat_sakura_kitchencar_{f}_ef.png"}},
    {property(1056), {"mat_milk_kitchencar_{f}_ef.png"}},
    {property(1060), {"mat_tofu_car_{f}_ef.png"}},
    {property(1076), {"mat_girlfes_lantern_ef.png"}},
    {property(2010), {"mat_gazebo_black_ef_{f}.png"}},
    {property(2011), {"mat_fence_ef_{f}.png"}},
    {property(2013), {"mat_black_bench_{f}_ef.png"}},
    {property(2018), {"mat_icearch_{f}_ef_night.png"}},
    {property(2033), {"mat_decklantern_ef.png"}},
    {property(2047), {"mat_paifang_{f}_ef.png"}},
    {property(2048), {"mat_china_lantan_01_ef_{F}.png"}},
    {property(2049), {"mat_china_lantan_02_ef.png"}},
    {property(2051), {"mat_palmistry_{f}_ef.png"}},
    {property(2053), {"mat_sweet_chestnut_{f}_ef.png"}},
    {property(2077), {"mat_tent_blue_ef.png"}},
    {property(2078), {"mat_tent_green_ef.png"}},
    {property(2095), {"mat_shaved_ice_stand_{f}_ef.png"}},
    {property(2098), {"mat_shooting_stand_{f}_ef.png"}},
    {property(2109), {"mat_arch_1th_aniv_{f}_ef.png"}},
    {property(2110), {"mat_stained_glass_ef.png"}},
    {property(2112), {"mat_old_housee_ef_{f}.png"}},
    {property(2114), {"mat_red_telephonebox_{f}_ef.png"}},
    {property(2128), {"mat_daruma_stand_{f}_ef.png"}},
    {property(2130), {"mat_tatami_bench_ef.png"}},
    {property(2137), {"mat_shrine_lantan_{f}_ef.png"}},
    {property(2157), {"mat_tropical_drink_stand_{f}_ef.png"}},
    {property(2158), {"mat_tropical_fruits_stand_{f}_ef.png"}},
    {property(2167), {"mat_neon_signboard_{f}_ef.png"}},
    {property(2172), {"mat_treehouse_ef.png"}},
    {property(2173), {"mat_tree_cottage_01_ef.png"}},
    {property(2174), {"mat_tree_cottage_02_ef.png"}},
    {property(2176), {"mat_canping_car_ef_{f}.png"}},
    {property(2177), {"mat_tent_deepgreen_ef.png"}},
    {property(2178), {"mat_tent_gray_ef.png"}},
    {property(2179), {"mat_ballon_arch_{f}_ef.png"}},
    {property(2188), {"mat_hw_goods_shop_{f}_ef.png"}},
    {property(2189), {"mat_hw_sweets_shop_{f}_ef.png"}},
    {property(2191), {"mat_ticket_stand_{f}_ef.png"}},
    {property(2193), {"mat_brick_wall_01_ef.png"}},
    {property(2198), {"mat_pumpkin_arch_{f}_ef.png"}},
    {property(2199), {"mat_moon_bench_ef.png"}},
    {property(2206), {"mat_autumn_jp_house_ef.png"}},
    {property(2216), {"mat_igloo_ef.png"}},
    {property(2217), {"mat_cocoastand_ef.png"}},
    {property(2219), {"mat_xmas_camp_02_ef.png"}},
    {property(2226), {"mat_rtr_telephone_pole_01_ef_{f}.png"}},
    {property(2227), {"mat_rtr_telephone_pole_02_ef_{f}.png"}},
    {property(2228), {"mat_milk_shop_{f}_ef.png"}},
    {property(2229), {"mat_rakugo_stage_ef_{f}.png"}},
    {property(2230), {"mat_oden_stand_ef_{f}.png"}},
    {property(2231), {"mat_retro_depart_{f}_ef.png"}},
    {property(2239), {"mat_horror_signboard_04_{f}_ef.png"}},
    {property(2242), {"mat_old_telephonebox_{f}_ef.png"}},
    {property(2243), {"mat_brickhouse_01_ef.png"}},
    {property(2247), {"mat_towerballoon_arch_ef.png"}},
    {property(3027), {"mat_coin_rice-milli_{f}_ef.png"}},
    {property(3028), {"mat_winery_{f}_ef.png"}},
    {property(3029), {"mat_coin_laundry_{f}_ef.png"}},

    {property(23),         {"mat_church_0{i}_ef.png",                    {upTo(2), 0.3}}},
    {property(1015),       {"mat_construction_ef_{f}_0{i}.png",          {upTo(9), 0.15}}},
    {property(1031),       {"mat_party_lantan_01_ef_0{i}.png",           {{1, 2, 3, 2, 1}, 0.3}}},
    {property(1032),       {"mat_party_lantan_02_ef_0{i}.png",           {upTo(2), 0.8}}},
    {property(1037),       {"mat_butter_potato_stand_{f}_0{i}_ef.png",   {upTo(3), 0.3}}},
    {property(1057),       {"mat_jpsweets_stand_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {property(1081),       {"mat_sign_noodle_0{i}_ef.png",               {upTo(2), 0.5}}},
    {property(2012),       {"mat_horror_light_ef_0{i}_{f}.png",          {upTo(5), 0.3}}},
    {property(2022),       {"mat_otiba_{f}_ef_0{i}.png",                 {upTo(3), 0.5}}},
    {property(2023),       {"mat_yakiimo_ef_{f}_0{i}.png",               {upTo(4), 0.3}}},
    {property(2024),       {"mat_waterfall_l_ef_0{i}.png",               {upTo(3), 0.2}}},
    {property(2054),       {"mat_dragon_water_{f}_ef_0{i}.png",          {upTo(3), 0.2}}},
    {property(2058),       {"mat_fountain_02_ef_0{i}.png",               {upTo(4), 0.3}}},
    {property(2094),       {"mat_drink_stand_{f}_ef_0{i}.png",           {upTo(2), 0.3}}},
    {property(2096),       {"mat_goldfish_stand_{f}_0{i}_ef.png",        {upTo(2), 0.3}}},
    {property(2097),       {"mat_windbell_stand_{f}_0{i}_ef.png",        {upTo(2), 0.3}}},
    {property(2099),       {"mat_ikayaki_stand_{f}_0{i}_ef.png",         {upTo(3), 0.3}}},
    {property(2105),       {"mat_mirror_ball_stand_ef_0{i}.png",         {upTo(2), 0.3}}},
    {property(2106),       {"mat_light_bulb_ef_0{i}.png",                {upTo(2), 0.3}}},
    {property(2120, 2125), {"mat_xmas_candle_ef_0{k}_0{i}.png",          {upTo(2), 0.3}}},
    {property(2127),       {"mat_porksoup_stand_{f}_0{i}_ef.png",        {upTo(3), 0.3}}},
    {property(2175),       {"mat_campfire_ef_0{i}.png",                  {upTo(3), 0.3}}},
    {property(2180),       {"mat_cook_place_01_0{i}_ef.png",             {upTo(3), 0.3}}},
    {property(2181),       {"mat_cook_place_02_0{i}_ef.png",             {upTo(3), 0.3}}},
    {property(2184),       {"mat_vinyl_pool_0{i}_ef.png",                {upTo(2), 0.3}}},
    {property(2186),       {"mat_theater_0{i}_{f}_ef.png",               {upTo(4), 0.5}}},
    {property(2202),       {"mat_stone_pillar_0{i}_ef.png",              {upTo(3), 0.3}}},
    {property(2208),       {"mat_autm_sweets_stand_{f}_0{i}_ef.png",     {upTo(2), 0.3}}},
    {property(2209),       {"mat_loghouse_ef_0{i}.png",                  {upTo(2), 0.3}}},
    {property(2210),       {"mat_wood_arch_ef_0{i}.png",                 {upTo(2), 0.3}}},
    {property(2211),       {"mat_hern_footer_deco_ef_0{i}.png",          {upTo(2), 0.3}}},
    {property(2212),       {"mat_illumination_house_0{i}_ef.png",        {upTo(8), 0.3}}},
    {property(2213),       {"mat_illumination_house_02_{f}_ef_0{i}.png", {upTo(4), 0.3}}},
    {property(2218),       {"mat_xmas_camp_01_0{i}_ef.png",              {upTo(2), 0.3}}},
    {property(2221),       {"mat_xmas_camp_04_0{i}_ef.png",              {upTo(2), 0.3}}},
    {property(2233),       {"mat_3rd_arch_{f}_0{i}_ef.png",              {upTo(2), 0.3}}},
    {property(2246),       {"mat_gardenhut_0{i}_ef.png",                 {upTo(2), 0.3}}},
    {property(2248),       {"mat_xmas_streetlight_0{i}_ef.png",          {upTo(2), 0.3}}},
    {property(2249),       {"mat_xmas_table_ef_0{i}.png",                {upTo(2), 0.3}}},
    {property(2252),       {"mat_red_small_lamp_0{i}_ef.png",            {upTo(2), 0.3}}},
    {property(3001),       {"mat_pearl_light_01_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {property(3002),       {"mat_pearl_light_02_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {property(3003),       {"mat_pearl_water_place_ef_0{i}.png",         {upTo(2), 0.3}}},
    {property(3004),       {"mat_pearl_candle_01_ef_0{i}.png",           {upTo(2), 0.3}}},
    {property(3005),       {"mat_pearl_candle_02_ef_0{i}.png",           {upTo(2), 0.3}}},
    {property(3014),       {"mat_shell_coral_fountain_ef_0{i}.png",      {upTo(2), 0.3}}},

    // Lamps on the darkened item.
    {property(1), darkened, {
        only(isUnturned, lamp("mat_electric_light_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isTurned,   lamp("mat_electric_light_{f}_ef_0{i}.png", streetRight, flicker))}},
    {property(1003), darkened, {
        only(isTurned,   lamp("mat_electric_light_02_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_02_{f}_ef_0{i}.png", streetRight, flicker))}},
    {property(1004), darkened, {
        only(isTurned,   lamp("mat_electric_light_03_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_03_{f}_ef_0{i}.png", streetRight, flicker))}},
    {property(1005), darkened, {
        only(isTurned,   lamp("mat_electric_light_04_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_04_{f}_ef_0{i}.png", streetRight, flicker))}},
    {property(7), darkened, {lamp("mat_lantern_{f}_ef_0{i}.png", cornerAt(24, 111, unturned), flicker)}},
    {property(10), darkened, {
        lamp("mat_feslantern_ef_1_01_{F}.png",   cornerAt(20, 100, unturned)),
        lamp("mat_feslantern_ef_2_0{i}_{F}.png", cornerAt(28, 36, unturned), flicker)}},
    {property(12), darkened, {
        lamp("mat_lighthouse_ef_1_01_{f}.png",   cornerAt(95, 427, unturned)),
        lamp("mat_lighthouse_ef_2_01_{f}.png",   cornerAt(224, 49, unturned)),
        lamp("mat_lighthouse_ef_4_01_{f}.png",   cornerAt(63, 820, unturned)),
        lamp("mat_lighthouse_ef_3_0{i}_{f}.png", standingInMiddle(520), {upTo(8), 0.3})}},
    {property(2008), darkened, {lamp("mat_stonelantern_ef_{f}.png", cornerAt(33, 188, unturned))}},
    {property(2015), darkened, {
        lamp("mat_sweethouse_smoke_0{i}_{f}.png",     standing(230, 370, unturned), {upTo(8), 0.3}),
        lamp("mat_sweethouse_window_ef_0{i}_{f}.png", standing(160, 41, unturned),  {upTo(3), 0.5}),
        lamp("mat_sweethouse_light_0{i}_{f}.png",     standing(130, 190, unturned), {upTo(4), 0.5})}},
    {property(2241), darkened, {
        {"mat_jp_old_toilet_ef_01_0{i}.png", scripted(toiletGhost)},
        {"mat_jp_old_toilet_ef_02_0{i}.png", scripted(toiletHand)}}},

    // In layers.
    {property(17), {"mat_nohstage_{F}_ef_0{i}.png", {upTo(5), 0.3}}, {layer("mat_nohstage_{F}_front_ef.png", 5)}},
    {property(2052), {"mat_restarea_back_{f}_ef.png"}, {layer("mat_restarea_front_{f}_ef.png", 5)}},
    {property(2092, 2093), {}, {layer("mat_event_tent_0{k}_front_ef_0{i}.png", 0, {upTo(2), 0.3})}},
    {property(2116), {"mat_christmas_house_01_ef.png"}, {{"mat_christmas_house_01_ef_deco_0{i}.png", {upTo(2), 0.3}}}},
    {property(2117), {"mat_christmas_house_02_ef.png"}, {{"mat_christmas_house_02_ef_deco_0{i}.png", {upTo(4), 0.15}}}},
    {property(2118), {"mat_christmas_arch_back_ef.png"}, {{"mat_christmas_arch_front_ef.png"}}},
    {property(2187), {"mat_carousel_floor_{f}_ef_0{i}.png", {upTo(3), 0.8}}, {
        layer("mat_carousel_ceiling_ef_0{i}.png", 5, {upTo(3), 0.8}, turned),
        {.routine = addHorsesAndRiders}}},
    {property(2190), {"mat_ferris_wheel_back_0{i}_ef.png", {upTo(3), 0.8}}, {
        layer("mat_ferris_wheel_front_0{i}_ef.png", 5, {upTo(3), 0.8})}},
    {property(2192), {"mat_fortune_stand_{f}_ef_0{i}.png", {upTo(2), 0.5}}, {
        layer("mat_fortune_stand_{f}_ef_chair.png", 5)}},
    {property(2214), {"mat_tree_illumination_ef_01_01_01.png", scripted(illuminatedTree)}, {
        layer("mat_tree_illumination_star_{i}.png", 5, {upTo(2), 1})}},
    {property(2215), {"mat_skating_rink_back_ef_{f}.png"}, {layer("mat_skating_rink_front_ef_{f}.png", 5)}},
    {property(2240), {"mat_haunted_house_{f}_0{i}_ef.png", {upTo(2), 0.2}}, {
        layer("mat_haunted_house_roofeye_0{i}.png",   0, scripted(glaringEye), turned),
        layer("mat_haunted_house_skull_0{i}_ef.png",  0, {upTo(4), 0.5, {5}},  turned),
        layer("mat_haunted_house_light_0{i}.png",     0, {upTo(2), 0.2},       turned),
        layer("mat_haunted_house_foxeye_0{i}_ef.png", 0, {upTo(2), 0.2},       turned)}},
    {property(2244), {"mat_brickhouse_02_0{i}_ef.png", {upTo(2), 0.3}}, {
        layer("mat_brickhouse_02_fence_0{i}_ef.png", 5, {upTo(2), 0.3}),
        layer("mat_brickhouse_02_snowman_ef.png",    5),
        layer("mat_brickhouse_02_smoke_0{i}.png",    5, {upTo(3), 0.5})}},
    {property(2245), {"mat_stable_back_ef.png"}, {
        layer("mat_stable_side_ef.png", 5), layer("mat_stable_front_ef.png", 6), layer("mat_stable_top_ef.png", 7)}},
    {property(2254), {"mat_toyshop_{f}_0{i}_ef.png", {upTo(2), 0.3}}, {
        layer("mat_toyshop_02_santa_ef.png", 5, {}, unturned)}},

    // Turned round, drawn by lot, or more than a loop.
    {property(1046), {"mat_telephone_pole_01_ef_{f}.png"}, {moth}},
    {property(1047), {"mat_telephone_pole_02_ef_{f}.png"}},
    {property(1048), {"mat_telephone_pole_03_ef_{f}.png"}, {moth}},
    {property(1049), {"mat_telephone_pole_04_ef_{f}.png"}},
    {property(2009), {"mat_halo_arch_ef_0{i}_{F}.png", flicker}},
    {property(2100), byChance(50, {"mat_town_committee_{f}_ef_a.png"})},
    {property(2100), {"mat_town_committee_{f}_ef.png"}},
    {property(2111), {"mat_old_well_ef_{f}_{I}.png", scripted(hauntedWell)}},
    {property(2113), {"mat_clock_tower_ef_0{i}_{f}.png", scripted(swingingBell)}, {{.routine = startChime}}},
    {property(2135), {"mat_fortune_shop_ef.png", {}, lit, unturned}},
    {property(2194), {"mat_brick_wall_02_ef.png"}, {{.routine = addEyes}}},
    {property(2203), {"mat_puddle_0{i}_ef.png", scripted(stirringPuddle)}},
    {property(2253), {"mat_xmas_fountain_ef_1_{I}.png", scripted(fountainLightShow)}},

    // Stages.
    {property(24), {"mat_ski_resort_ef.png"}, {
        {"mat_ski_resort_lift_{F}_ef.png",    {},             lit, turned, point(380, 525), 20},
        layer("mat_ski_spotlight_ef.png", 20),
        {"mat_ski_resort_pillar_0{i}_ef.png", {upTo(2), 0.3}, lit, never,  point(650, 1000), 5},
        {"mat_ski_resort_lift_back_l_ef.png", {},             lit, never,  point(880, 1310)},
        {"mat_ski_resort_lift_front_ef.png",  {},             lit, never,  point(975, 1295), 5},
        {"mat_ski_resort_fence_01_ef.png",    {},             lit, never,  point(1590, 960), 25},
        {"mat_ski_resort_fence_02_ef.png",    {},             lit, never,  point(1280, 590), 25},
        {"mat_ski_resort_fence_03_ef.png",    {},             lit, never,  point(810, 820), 15},
        {.routine = addLiftChairs}}},
    {property(2090), {"mat_bonodori_stage_ef.png"}, {
        {"mat_bonodori_yagura_ef_l_0{i}.png", {upTo(2), 0.5}, lit, never, standingInMiddle(230), 5},
        {.routine = addRingDancers},
        {"mat_bonodori_front_fence.png", {}, lit, never, standingInMiddle(130), 7},
        layer("mat_bonodori_lantan_ef_r_0{i}.png", 8, {upTo(2), 0.5}, turned),
        {"mat_bonodori_sudare_l.png", {}, lit, never, standingInMiddle(500), 9}}},
    {property(2091), only(inBuildMode, {"mat_livestage_back_ef.png"}), {
        {"mat_livestage_middle.png"}, {"mat_livestage_ef_01.png"}, {"mat_livestage_front_ef.png"}}},
    {property(2091), byChance(50, {"mat_livestage_back_ef.png"}), {
        {"mat_livestage_middle.png"},
        {"mat_livestage_ef_0{i}.png", {{1, 2, 3, 4}, 0.5}},
        {.routine = addDuet},
        {"mat_livestage_front_ef.png"}}},
    {property(2091), {"mat_livestage_back_ef.png"}, {
        {"mat_livestage_middle.png"},
        {"mat_livestage_ef_0{i}.png", {{5, 6, 7, 8}, 0.5}},
        {.routine = addSoloist},
        {"mat_livestage_front_ef.png"}}},
};
// clang-format on

}  // namespace

const AnimationRows propertyNightRows = propertyLights;
