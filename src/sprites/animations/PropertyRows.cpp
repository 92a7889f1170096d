#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"

namespace {

using itemWords::property;
using enum Night;
using enum Flip;

constexpr Part behindChocolate{.routine = addBehindChocolateTable}, beforeChocolate{.routine = addBeforeChocolateTable};

// clang-format off
const AnimationRow rows[] = {
    {property(5),          {"mat_plaza_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(15),         {"mat_steam_vent_{f}_0{i}.png",          {upTo(2), 0.2}, dark}},
    {property(16),         {"mat_windmil_{F}_0{i}.png",             {upTo(4), 0.2}, dark}},
    {property(1015),       {"mat_construction_{f}_0{i}.png",        {upTo(9), 0.15}, dark}},
    {property(1030),       {"mat_cattable_{f}_0{i}.png",            {upTo(2), 0.5}, dark}},
    {property(1037),       {"mat_butter_potato_stand_0{i}_{f}.png", {upTo(3), 0.3}, dark}},
    {property(1059),       {"mat_frog_fountain_0{i}.png",           {upTo(3), 0.3}, dark, turned}},
    {property(1086, 1087), {"mat_cat_light_0{k}_0{i}.png",          {upTo(2), 0.3}, lit, turned}},
    {property(1089, 1090), {"mat_lantan_sink_0{k}_0{i}.png",        {upTo(2), 0.3}, lit, turned}},
    {property(1091),       {"mat_nagashi_hina_0{i}.png",            {upTo(2), 0.3}, frozen, turned}},
    {property(2009),       {"mat_halo_arch_0{i}_{F}.png",           {upTo(3), 0.3}, dark}},
    {property(2022),       {"mat_otiba_{f}_0{i}.png",               {upTo(3), 0.5}, dark}},
    {property(2023),       {"mat_yakiimo_{f}_0{i}.png",             {upTo(4), 0.3}, dark}},
    {property(2024),       {"mat_waterfall_l_0{i}.png",             {upTo(3), 0.2}, dark, unturned}},
    {property(2025),       {"mat_small_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(2026),       {"mat_groundfountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(2027),       {"mat_candle_{f}_0{i}.png",              {upTo(2), 0.3}, dark}},
    {property(2028),       {"mat_waterrilly_candle_{f}_0{i}.png",   {upTo(2), 0.3}, dark}},
    {property(2035),       {"mat_waterstand_0{i}.png",              {upTo(3), 0.3}, dark, turned}},
    {property(2036),       {"mat_waterstand_frog_0{i}.png",         {upTo(3), 0.3}, dark, turned}},
    {property(2038),       {"mat_rotate_junglegym_0{i}.png",        {upTo(2), 0.3}, dark, turned}},
    {property(2054),       {"mat_dragon_water_{f}_0{i}.png",        {upTo(3), 0.2}, dark}},
    {property(2057),       {"mat_sprinkler_0{i}.png",               {upTo(2), 0.2}, dark, turned}},
    {property(2058),       {"mat_fountain_02_0{i}.png",             {upTo(4), 0.3}, dark, turned}},
    {property(2059, 2061), {"mat_water_place_0{k}_0{i}.png",        {upTo(2), 0.2}, dark, turned}},
    {property(2082),       {"mat_water_channel_0{i}.png",           {upTo(2), 0.3}, dark, turned}},
    {property(2094),       {"mat_drink_stand_{f}_0{i}.png",         {upTo(2), 0.3}, dark}},
    {property(2096),       {"mat_goldfish_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {property(2097),       {"mat_windbell_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {property(2099),       {"mat_ikayaki_stand_{f}_0{i}.png",       {upTo(3), 0.3}, dark}},
    {property(2108),       {"mat_paper_lantern_0{i}.png",           {upTo(2), 0.3}, frozen, turned}},
    {property(2119),       {"mat_xmas_star_light_0{i}.png",         {upTo(2), 0.3}, frozen, turned}},
    {property(2120, 2125), {"mat_xmas_candle_0{k}_0{i}.png",        {upTo(2), 0.3}, frozen, turned}},
    {property(2132),       {"mat_hand_wash_place_0{i}.png",         {upTo(2), 0.3}, dark, turned}},
    {property(2155),       {"mat_tocotoucan_water_0{i}.png",        {upTo(3), 0.4}, dark, turned}},
    {property(2159),       {"mat_sea_cottage_sea_0{i}.png",         {upTo(2), 0.3}, dark, turned}},
    {property(2180, 2181), {"mat_cook_place_0{k}_0{i}.png",         {upTo(3), 0.3}, dark, turned}},
    {property(2184),       {"mat_vinyl_pool_0{i}.png",              {upTo(2), 0.3}, dark, turned}},
    {property(2186),       {"mat_theater_0{i}_{f}.png",             {upTo(4), 0.3}, dark}},
    {property(2205),       {"mat_jp_well_0{i}.png",                 {upTo(3), 0.3}, dark, turned}},
    {property(2210),       {"mat_wood_arch_0{i}.png",               {upTo(2), 0.3}, dark, turned}},
    {property(2218),       {"mat_xmas_camp_01_0{i}.png",            {upTo(2), 0.3}, dark, turned}},
    {property(2233),       {"mat_3rd_arch_{f}_0{i}.png",            {upTo(2), 0.3}, frozen}},
    {property(2248),       {"mat_xmas_streetlight_0{i}.png",        {upTo(2), 0.3}, dark, turned}},
    {property(2252),       {"mat_red_small_lamp_0{i}.png",          {upTo(2), 0.3}, dark, turned}},
    {property(3003),       {"mat_pearl_water_place_0{i}.png",       {upTo(2), 0.3}, dark, turned}},
    {property(3004, 3005), {"mat_pearl_candle_0{k}_0{i}.png",       {upTo(2), 0.3}, dark, turned}},
    {property(3014),       {"mat_shell_coral_fountain_0{i}.png",    {upTo(2), 0.3}, frozen, turned}},

    // With parts, or more than a loop.
    {property(24), {"mat_ski_resort.png", {}, dark, turned}, {
        {"mat_ski_resort_lift_{F}.png",    {},             lit, turned, point(380, 525), 20},
        {"mat_ski_resort_pillar_0{i}.png", {upTo(2), 0.3}, lit, never,  point(645, 1000), 5},
        {"mat_ski_resort_lift_back_l.png", {},             lit, never,  point(880, 1310)},
        {"mat_ski_resort_lift_front.png",  {},             lit, never,  point(975, 1295), 10},
        {"mat_ski_resort_fence_01.png",    {},             lit, never,  point(1590, 960), 25},
        {"mat_ski_resort_fence_02.png",    {},             lit, never,  point(1280, 590), 25},
        {"mat_ski_resort_fence_03.png",    {},             lit, never,  point(810, 820), 15},
        {.routine = addLiftChairs}}},
    {property(2000), {"mat_kinkakuji_field_0{i}_{f}{n}.png", {upTo(3), 0.4}}, {
        {.frame = "mat_kinkakuji_def_0{i}_{f}{n}.png", .loop = resting(upTo(8), 0.2, 5), .at = standingInMiddle(170)}}},
    {property(2007), {"mat_shishiodoshi_0{i}_{f}.png", scripted(tippingBamboo), dark}},
    {property(2015), {"mat_sweethouse_{f}.png", {}, dark}, {
        {"mat_sweethouse_smoke_0{i}_{f}.png",  {upTo(8), 0.3}, lit, never, standing(230, 370, unturned)},
        {"mat_sweethouse_window_0{i}_{f}.png", {upTo(3), 0.5}, lit, never, standing(160, 41, unturned)},
        {"mat_sweethouse_light_0{i}_{f}.png",  {upTo(4), 0.5}, lit, never, standing(130, 190, unturned)}}},
    {property(2100), byChance(50, {"mat_town_committee_{f}_a.png", {}, dark})},
    {property(2100), {"mat_town_committee_{f}.png", {}, dark}},
    {property(2111), {"mat_old_well_{f}_{I}.png", scripted(hauntedWell), dark}},
    {property(2113), {"mat_clock_tower_0{i}_{f}.png", scripted(swingingBell), dark}, {{.routine = startChime}}},
    {property(2126), {"mat_illumination_tunnel_back_0{i}.png", {upTo(2), 0.3}, lit, turned}, {
        {"mat_illumination_tunnel_front_0{i}.png", {upTo(2), 0.3}}}},
    {property(2190), {"mat_ferris_wheel_back_0{i}.png", {upTo(3), 0.8}, dark, turned}, {
        {"mat_ferris_wheel_front_0{i}.png", {upTo(3), 0.8}, lit, never, centre, 5}}},
    {property(2194), {"mat_brick_wall_02.png", {}, dark, turned}, {{.routine = addEyes}}},
    {property(2203), {"mat_puddle_0{i}.png", scripted(stirringPuddle), dark, turned}},
    {property(2236), {"mat_horror_signboard_01_{f}_0{i}.png", scripted(creakingSignboard), dark}},
    {property(2238), {"mat_horror_signboard_03_{f}_0{i}.png", scripted(rattlingSignboard), dark}},
    {property(2240), {"mat_haunted_house_{f}_0{i}.png", {upTo(2), 0.2}, dark}, {
        {"mat_haunted_house_roofeye_0{i}.png", scripted(glaringEye), lit, turned},
        {"mat_haunted_house_skull_0{i}.png",   {upTo(4), 0.5, {5}},  lit, turned},
        {"mat_haunted_house_light_0{i}.png",   {upTo(2), 0.2},       lit, turned}}},
    {property(2244), {"mat_brickhouse_02_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        {"mat_brickhouse_02_fence_0{i}.png", {upTo(2), 0.3}, lit, never, centre, 5},
        cover("mat_brickhouse_02_snowman.png", lit, 5),
        {"mat_brickhouse_02_smoke_0{i}.png", {upTo(3), 0.5}, lit, never, centre, 5}}},
    {property(2253), {"mat_xmas_fountain_0{i}.png", scripted(fountainShow), dark, turned}},
    {property(2254), {"mat_toyshop_{f}_0{i}.png", {upTo(2), 0.3}, dark}, {
        {"mat_toyshop_02_santa.png", {}, lit, unturned, centre, 5},
        dusk,
        {"mat_toyshop_02_smoke_0{i}.png", {upTo(3), 0.5}, lit, unturned, centre, 5}}},

    // With guests.
    {property(17), {"mat_nohstage_{F}_0{i}.png", {upTo(5), 0.3}, dark}, {
        cover("mat_nohstage_{F}_front.png", lit, 5),
        dusk,
        {.chance = 19, .routine = addNohPerformer}}},
    {property(1033, 1034), {"mat_picnic_sheet_0{k}.png", {}, dark, turned}, {
        dusk,
        {.when = outsideBuildMode, .routine = addPicnickers}}},
    {property(1044), {"mat_footbath_0{i}_{F}.png", {upTo(3), 1}, dark}, {
        dusk,
        byChance(30, {"mat_footbath_cat_0{i}.png", {upTo(3), 0.5}, dark, turned, point(485, 200, turned)})}},
    {property(1063), {"mat_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_choco_table.png", dark), beforeChocolate}},
    {property(1065), {"mat_stw_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_stw_choco_table.png", dark), beforeChocolate}},
    {property(1079), {"mat_mint_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_mint_choco_table.png", dark), beforeChocolate}},
    {property(1067), {"mat_mike_bed_back.png", {}, dark, turned}, {
        dusk, extra(30, addCalicoBedSleeper), cover("mat_mike_bed_front.png", dark)}},
    {property(1068, 1069), {"mat_nekomimi_bed_0{k}.png", {}, dark, turned}, {dusk, extra(30, addEaredBedSleeper)}},
    {property(1070, 1071), {"mat_petsofa_0{k}.png", {}, dark, turned}, {dusk, extra(30, addSofaPet)}},
    {property(1072, 1073), {"mat_furbed_0{k}_back.png", {}, dark, turned}, {
        dusk, extra(30, addFurBedSleeper), cover("mat_furbed_0{k}_front.png", dark)}},
    {property(1074), {"mat_nekotugura.png", {}, dark, turned}, {dusk, extra(30, addBasketPet)}},
    {property(1088), {"mat_cat_fountain_0{i}.png", {upTo(2), 0.5}, dark, turned}, {
        dusk, extra(100, addFountainVisitors)}},
    {property(2101), {"mat_resin-table_back.png", {}, dark}, {
        dusk,
        {.routine = addBehindResinTable},
        cover("mat_resin-table_middle.png", dark),
        cover("mat_resin-table_front_01.png", dark),
        {.routine = addBeforeResinTable},
        cover("mat_resin-table_front_02.png", dark)}},
    {property(2127), {"mat_porksoup_stand_{f}_0{i}.png", {upTo(3), 0.3}, dark}, {
        dusk,
        {.chance = 40, .when = inNewYear, .routine = addSoupCustomer}}},
    {property(2129), only(inNewYear, {"mat_tatami_stand.png", {}, dark, turned}), {dusk, {.routine = addStandGuests}}},
    {property(2130), only(inNewYear, {"mat_tatami_bench.png", {}, dark, turned}), {dusk, {.routine = addBenchGuests}}},
    {property(2160), {"mat_rattan_chair_back.png", {}, dark, turned}, {
        dusk, cover("mat_rattan_chair_front.png", dark, 5), {.routine = addRattanSitters}}},
    {property(2161, 2162), {"mat_beach_parasol_0{k}.png", {}, dark, turned}, {dusk, {.routine = addSunbathers}}},
    {property(2183), {"mat_fishing_pond_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        {.when = byDay, .routine = addAnglers}}},
    {property(2185), only(atNight, {"mat_nagashi_somen_01.png", {}, dark, turned})},
    {property(2185), {.frame = "mat_nagashi_somen_01.png", .flip = turned, .unseen = true}, {
        {"mat_nagashi_somen_0{i}.png", {upTo(2), 0.3}, lit, never, centre, 5},
        {.routine = addNoodleEaters}}},
    {property(2187), {"mat_carousel_floor_{f}_0{i}.png", {upTo(3), 0.8}, dark}, {
        {"mat_carousel_ceiling_0{i}.png", {upTo(3), 0.8}, lit, turned, centre, 5},
        {.routine = addHorsesAndRiders}}},
    {property(2192), {"mat_fortune_stand_{f}_0{i}.png", {upTo(2), 0.5}, dark}, {
        cover("mat_fortune_stand_{f}_chair.png", lit, 5),
        dusk,
        {.chance = 30, .routine = addFortuneSeeker}}},
    {property(2219), {"mat_xmas_camp_02.png", {}, dark, turned}, {dusk, {.routine = addCampSitters}}},
    {property(2221), {"mat_xmas_camp_04.png", {}, dark, turned}, {
        dusk,
        {.chance = 50, .when = outsideBuildMode, .routine = addCampers}}},
    {property(2230), {"mat_oden_stand_{f}.png", {}, dark}, {dusk, {.routine = addOdenCustomers}}},
    {property(3008), {"mat_shell_float_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        dusk,
        {.chance = 30, .routine = addFloater}}},
};
// clang-format on

}  // namespace

const AnimationRows propertyRows = rows;
