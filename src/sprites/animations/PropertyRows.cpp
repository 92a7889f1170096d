/*
 * Supplies the table that tells how larger town properties such as fountains, stalls, buildings
 * and furniture are animated, in the same row form as the objects' table. The first block holds
 * items that need one looping picture, the second adds parts or scripts, and the third adds
 * routines or pictures for guests. Where an item is split into moving halves, as with ferrisWheel,
 * halloweenCarousel and illuminationTunnel, both halves have the same frame count and delay;
 * changing one alone would put them out of step. Guests who belong inside an item are listed
 * between its back picture and its front cover.
 */
#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;
using enum Flip;

// Shared by the chocolate, strawberry and mint table sets, so a change to either routine reaches
// all three. Each of those rows lists behindChocolate, then the cover with the table's picture,
// then beforeChocolate, which puts the table between the two groups; swapping the parts would swap
// who is in front of it. Only the routine is set, and the other fields keep their defaults. The
// routines are not called here, only stored. The partyTableSet row is built on the same pattern
// but has routines of its own and three covers.
constexpr Part behindChocolate{.routine = addBehindChocolateTable}, beforeChocolate{.routine = addBeforeChocolateTable};

// clang-format off
const AnimationRow rows[] = {
    {largePlazaFountain,                          {"mat_plaza_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {hotSteamVent,                                {"mat_steam_vent_{f}_0{i}.png",          {upTo(2), 0.2}, dark}},
    {dutchWindmill,                               {"mat_windmil_{F}_0{i}.png",             {upTo(4), 0.2}, dark}},
    {roadConstructionSite,                        {"mat_construction_{f}_0{i}.png",        {upTo(9), 0.15}, dark}},
    {catTable,                                    {"mat_cattable_{f}_0{i}.png",            {upTo(2), 0.5}, dark}},
    {butterPotatoStall,                           {"mat_butter_potato_stand_0{i}_{f}.png", {upTo(3), 0.3}, dark}},
    {frogFountain,                                {"mat_frog_fountain_0{i}.png",           {upTo(3), 0.3}, dark,
                                                   turned}},
    {sittingCatLamp.to(stretchingCatLamp),        {"mat_cat_light_0{k}_0{i}.png",          {upTo(2), 0.3}, lit,
                                                   turned}},
    {redFloatingLantern.to(whiteFloatingLantern), {"mat_lantan_sink_0{k}_0{i}.png",        {upTo(2), 0.3}, lit,
                                                   turned}},
    {floatingPaperDolls,                          {"mat_nagashi_hina_0{i}.png",            {upTo(2), 0.3}, frozen,
                                                   turned}},
    {batWingArch,                                 {"mat_halo_arch_0{i}_{F}.png",           {upTo(3), 0.3}, dark}},
    {fallenLeafPile,                              {"mat_otiba_{f}_0{i}.png",               {upTo(3), 0.5}, dark}},
    {sweetPotatoBonfire,                          {"mat_yakiimo_{f}_0{i}.png",             {upTo(4), 0.3}, dark}},
    {rockWaterfall,                               {"mat_waterfall_l_0{i}.png",             {upTo(3), 0.2}, dark,
                                                   unturned}},
    {smallFountain,                               {"mat_small_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {groundWaterJets,                             {"mat_groundfountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {roundCandle,                                 {"mat_candle_{f}_0{i}.png",              {upTo(2), 0.3}, dark}},
    {waterLilyCandle,                             {"mat_waterrilly_candle_{f}_0{i}.png",   {upTo(2), 0.3}, dark}},
    {parkDrinkingFountain,                        {"mat_waterstand_0{i}.png",              {upTo(3), 0.3}, dark,
                                                   turned}},
    {frogDrinkingFountain,                        {"mat_waterstand_frog_0{i}.png",         {upTo(3), 0.3}, dark,
                                                   turned}},
    {spinningJungleGym,                           {"mat_rotate_junglegym_0{i}.png",        {upTo(2), 0.3}, dark,
                                                   turned}},
    {dragonWaterSpout,                            {"mat_dragon_water_{f}_0{i}.png",        {upTo(3), 0.2}, dark}},
    {lawnSprinkler,                               {"mat_sprinkler_0{i}.png",               {upTo(2), 0.2}, dark,
                                                   turned}},
    {tieredGardenFountain,                        {"mat_fountain_02_0{i}.png",             {upTo(4), 0.3}, dark,
                                                   turned}},
    {roundGardenPool.to(longGardenPool),          {"mat_water_place_0{k}_0{i}.png",        {upTo(2), 0.2}, dark,
                                                   turned}},
    {stoneWaterChannel,                           {"mat_water_channel_0{i}.png",           {upTo(2), 0.3}, dark,
                                                   turned}},
    {coldDrinkStall,                              {"mat_drink_stand_{f}_0{i}.png",         {upTo(2), 0.3}, dark}},
    {goldfishStall,                               {"mat_goldfish_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {windChimeStall,                              {"mat_windbell_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {grilledSquidStall,                           {"mat_ikayaki_stand_{f}_0{i}.png",       {upTo(3), 0.3}, dark}},
    {glowingPaperLantern,                         {"mat_paper_lantern_0{i}.png",           {upTo(2), 0.3}, frozen,
                                                   turned}},
    {starStreetLight,                             {"mat_xmas_star_light_0{i}.png",         {upTo(2), 0.3}, frozen,
                                                   turned}},
    {redChristmasCandle.to(pinkChristmasCandle),  {"mat_xmas_candle_0{k}_0{i}.png",        {upTo(2), 0.3}, frozen,
                                                   turned}},
    {handWashingBasin,                            {"mat_hand_wash_place_0{i}.png",         {upTo(2), 0.3}, dark,
                                                   turned}},
    {toucanFountain,                              {"mat_tocotoucan_water_0{i}.png",        {upTo(3), 0.4}, dark,
                                                   turned}},
    {overwaterCottage,                            {"mat_sea_cottage_sea_0{i}.png",         {upTo(2), 0.3}, dark,
                                                   turned}},
    {brickCampStove.to(barbecueGrill),            {"mat_cook_place_0{k}_0{i}.png",         {upTo(3), 0.3}, dark,
                                                   turned}},
    {wadingPool,                                  {"mat_vinyl_pool_0{i}.png",              {upTo(2), 0.3}, dark,
                                                   turned}},
    {circusTheater,                               {"mat_theater_0{i}_{f}.png",             {upTo(4), 0.3}, dark}},
    {villageWell,                                 {"mat_jp_well_0{i}.png",                 {upTo(3), 0.3}, dark,
                                                   turned}},
    {logLightArch,                                {"mat_wood_arch_0{i}.png",               {upTo(2), 0.3}, dark,
                                                   turned}},
    {christmasCampTent,                           {"mat_xmas_camp_01_0{i}.png",            {upTo(2), 0.3}, dark,
                                                   turned}},
    {thirdAnniversaryArch,                        {"mat_3rd_arch_{f}_0{i}.png",            {upTo(2), 0.3}, frozen}},
    {christmasStreetLight,                        {"mat_xmas_streetlight_0{i}.png",        {upTo(2), 0.3}, dark,
                                                   turned}},
    {smallRedLamp,                                {"mat_red_small_lamp_0{i}.png",          {upTo(2), 0.3}, dark,
                                                   turned}},
    {pearlWaterBasin,                             {"mat_pearl_water_place_0{i}.png",       {upTo(2), 0.3}, dark,
                                                   turned}},
    {whitePearlCandle.to(goldenPearlCandle),      {"mat_pearl_candle_0{k}_0{i}.png",       {upTo(2), 0.3}, dark,
                                                   turned}},
    {coralShellFountain,                          {"mat_shell_coral_fountain_0{i}.png",    {upTo(2), 0.3}, frozen,
                                                   turned}},

    // With parts, or more than a loop.
    {skiResort, {"mat_ski_resort.png", {}, dark, turned}, {
        {"mat_ski_resort_lift_{F}.png",    {},               lit, turned, point(380, 525), 20},
        {"mat_ski_resort_pillar_0{i}.png", {upTo(2), 0.3},   lit, never,  point(645, 1000), 5},
        {"mat_ski_resort_lift_back_l.png", {},               lit, never,  point(880, 1310)},
        {"mat_ski_resort_lift_front.png",  {},               lit, never,  point(975, 1295), 10},
        {"mat_ski_resort_fence_01.png",    {},               lit, never,  point(1590, 960), 25},
        {"mat_ski_resort_fence_02.png",    {},               lit, never,  point(1280, 590), 25},
        {"mat_ski_resort_fence_03.png",    {},               lit, never,  point(810, 820), 15},
        {.routine = addLiftChairs}}},
    {goldenPavilion, {"mat_kinkakuji_field_0{i}_{f}{n}.png", {upTo(3), 0.4}}, {
        {.frame = "mat_kinkakuji_def_0{i}_{f}{n}.png", .loop = resting(upTo(8), 0.2, 5), .at = standingInMiddle(170)}}},
    {bambooWaterPipe, {"mat_shishiodoshi_0{i}_{f}.png", scripted(tippingBamboo), dark}},
    {gingerbreadHouse, {"mat_sweethouse_{f}.png", {}, dark}, {
        {"mat_sweethouse_smoke_0{i}_{f}.png",     {upTo(8), 0.3}, lit, never, standing(230, 370, unturned)},
        {"mat_sweethouse_window_0{i}_{f}.png",    {upTo(3), 0.5}, lit, never, standing(160, 41, unturned)},
        {"mat_sweethouse_light_0{i}_{f}.png",     {upTo(4), 0.5}, lit, never, standing(130, 190, unturned)}}},
    {festivalCommitteeTent, byChance(50, {"mat_town_committee_{f}_a.png", {}, dark})},
    {festivalCommitteeTent, {"mat_town_committee_{f}.png", {}, dark}},
    {hauntedOldWell, {"mat_old_well_{f}_{I}.png", scripted(hauntedWell), dark}},
    {midnightClockTower, {"mat_clock_tower_0{i}_{f}.png", scripted(swingingBell), dark}, {{.routine = startChime}}},
    {illuminationTunnel, {"mat_illumination_tunnel_back_0{i}.png", {upTo(2), 0.3}, lit, turned}, {
        {"mat_illumination_tunnel_front_0{i}.png", {upTo(2), 0.3}}}},
    {ferrisWheel, {"mat_ferris_wheel_back_0{i}.png", {upTo(3), 0.8},      dark, turned}, {
        {"mat_ferris_wheel_front_0{i}.png", {upTo(3), 0.8}, lit, never,   centre, 5}}},
    {brickWallWithEyes, {"mat_brick_wall_02.png", {}, dark, turned}, {{.routine = addEyes}}},
    {spookyPuddle, {"mat_puddle_0{i}.png", scripted(stirringPuddle), dark, turned}},
    {longNeckSignboard, {"mat_horror_signboard_01_{f}_0{i}.png", scripted(creakingSignboard), dark}},
    {lanternGhostSignboard, {"mat_horror_signboard_03_{f}_0{i}.png", scripted(rattlingSignboard), dark}},
    {hauntedHouse, {"mat_haunted_house_{f}_0{i}.png", {upTo(2), 0.2},     dark}, {
        {"mat_haunted_house_roofeye_0{i}.png",    scripted(glaringEye), lit, turned},
        {"mat_haunted_house_skull_0{i}.png",      {upTo(4), 0.5, {5}},  lit, turned},
        {"mat_haunted_house_light_0{i}.png",      {upTo(2), 0.2},       lit, turned}}},
    {snowmanBrickHouse, {"mat_brickhouse_02_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        {"mat_brickhouse_02_fence_0{i}.png", {upTo(2), 0.3}, lit, never, centre, 5},
        cover("mat_brickhouse_02_snowman.png",    lit, 5),
        {"mat_brickhouse_02_smoke_0{i}.png", {upTo(3), 0.5}, lit, never, centre, 5}}},
    {christmasFountain, {"mat_xmas_fountain_0{i}.png", scripted(fountainShow), dark, turned}},
    {christmasToyShop, {"mat_toyshop_{f}_0{i}.png", {upTo(2), 0.3}, dark}, {
        {"mat_toyshop_02_santa.png", {}, lit, unturned, centre, 5},
        dusk,
        {"mat_toyshop_02_smoke_0{i}.png", {upTo(3), 0.5}, lit, unturned, centre, 5}}},

    // With guests.
    {nohTheaterStage, {"mat_nohstage_{F}_0{i}.png", {upTo(5), 0.3}, dark}, {
        cover("mat_nohstage_{F}_front.png", lit, 5),
        dusk,
        {.chance = 19, .routine = addNohPerformer}}},
    {redPicnicSheet.to(bluePicnicSheet), {"mat_picnic_sheet_0{k}.png", {}, dark, turned}, {
        dusk,
        {.when = outsideBuildMode, .routine = addPicnickers}}},
    {woodenFootbath, {"mat_footbath_0{i}_{F}.png", {upTo(3), 1}, dark}, {
        dusk,
        byChance(30, {"mat_footbath_cat_0{i}.png", {upTo(3), 0.5}, dark, turned, point(485, 200, turned)})}},
    {chocolateTableSet, {"mat_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_choco_table.png", dark), beforeChocolate}},
    {strawberryTableSet, {"mat_stw_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_stw_choco_table.png", dark), beforeChocolate}},
    {mintTableSet, {"mat_mint_choco_table_chair.png", {}, dark}, {
        dusk, behindChocolate, cover("mat_mint_choco_table.png", dark), beforeChocolate}},
    {calicoCatBed, {"mat_mike_bed_back.png", {}, dark, turned}, {
        dusk, extra(30, addCalicoBedSleeper), cover("mat_mike_bed_front.png", dark)}},
    {pinkCatEarBed.to(blueCatEarBed), {"mat_nekomimi_bed_0{k}.png", {}, dark, turned},
     {dusk, extra(30, addEaredBedSleeper)}},
    {redPetSofa.to(grayPetSofa), {"mat_petsofa_0{k}.png", {}, dark, turned}, {dusk, extra(30, addSofaPet)}},
    {whiteFurBed.to(brownFurBed), {"mat_furbed_0{k}_back.png", {}, dark, turned}, {
        dusk, extra(30, addFurBedSleeper), cover("mat_furbed_0{k}_front.png", dark)}},
    {strawCatHouse, {"mat_nekotugura.png", {}, dark, turned}, {dusk, extra(30, addBasketPet)}},
    {catFountain, {"mat_cat_fountain_0{i}.png", {upTo(2), 0.5}, dark, turned}, {
        dusk, extra(100, addFountainVisitors)}},
    {partyTableSet, {"mat_resin-table_back.png", {}, dark}, {
        dusk,
        {.routine = addBehindResinTable},
        cover("mat_resin-table_middle.png", dark),
        cover("mat_resin-table_front_01.png", dark),
        {.routine = addBeforeResinTable},
        cover("mat_resin-table_front_02.png", dark)}},
    {porkSoupStall, {"mat_porksoup_stand_{f}_0{i}.png", {upTo(3), 0.3}, dark}, {
        dusk,
        {.chance = 40, .when = inNewYear, .routine = addSoupCustomer}}},
    {tatamiRestStand, only(inNewYear, {"mat_tatami_stand.png", {}, dark, turned}), {dusk, {.routine = addStandGuests}}},
    {tatamiBench, only(inNewYear, {"mat_tatami_bench.png", {}, dark, turned}), {dusk, {.routine = addBenchGuests}}},
    {rattanBeachChair, {"mat_rattan_chair_back.png", {}, dark, turned}, {
        dusk, cover("mat_rattan_chair_front.png", dark, 5), {.routine = addRattanSitters}}},
    {redBeachParasol.to(blueBeachParasol), {"mat_beach_parasol_0{k}.png", {}, dark, turned},
     {dusk, {.routine = addSunbathers}}},
    {fishingPond, {"mat_fishing_pond_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        {.when = byDay, .routine = addAnglers}}},
    {bambooNoodleFlume, only(atNight, {"mat_nagashi_somen_01.png", {}, dark, turned})},
    {bambooNoodleFlume, {.frame = "mat_nagashi_somen_01.png", .flip = turned, .unseen = true}, {
        {"mat_nagashi_somen_0{i}.png", {upTo(2), 0.3}, lit, never, centre, 5},
        {.routine = addNoodleEaters}}},
    {halloweenCarousel, {"mat_carousel_floor_{f}_0{i}.png", {upTo(3), 0.8}, dark}, {
        {"mat_carousel_ceiling_0{i}.png", {upTo(3), 0.8}, lit, turned, centre, 5},
        {.routine = addHorsesAndRiders}}},
    {fortuneTellerStand, {"mat_fortune_stand_{f}_0{i}.png", {upTo(2), 0.5}, dark}, {
        cover("mat_fortune_stand_{f}_chair.png", lit, 5),
        dusk,
        {.chance = 30, .routine = addFortuneSeeker}}},
    {christmasCampBench, {"mat_xmas_camp_02.png", {}, dark, turned}, {dusk, {.routine = addCampSitters}}},
    {christmasCampfire, {"mat_xmas_camp_04.png", {}, dark, turned}, {
        dusk,
        {.chance = 50, .when = outsideBuildMode, .routine = addCampers}}},
    {odenFoodCart, {"mat_oden_stand_{f}.png", {}, dark}, {dusk, {.routine = addOdenCustomers}}},
    {shellFloat, {"mat_shell_float_0{i}.png", {upTo(2), 0.3}, dark, turned}, {
        dusk,
        {.chance = 30, .routine = addFloater}}},
};
// clang-format on

}  // namespace

// The table must stay above this line, since initialisation within a source file runs from top to
// bottom. Two items have a pair of rows, with the conditional one first. For festivalCommitteeTent
// a chance of 50 guards the picture ending in _a, and the plain picture follows. For
// bambooNoodleFlume the atNight row has a single still picture, while the next row hides its main
// picture and adds the running water and the eaters as parts. Put an unconditional row after the
// conditional ones for the same item. The tatami stand and bench have only a New Year row in this
// table.
const AnimationRows propertyRows = rows;
