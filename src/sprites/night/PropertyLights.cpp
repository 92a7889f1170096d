/*
 * Holds the night pictures of shops, facilities and street furniture, in one table, with small
 * helpers that shorten its rows. The simplest rows swap the whole picture, with or without a loop.
 * Others keep the day's picture under a dark copy and set lamps on it, or build the item from
 * layers that people and riders can stand between. Rows with conditions or chances come before the
 * plain row of the same item, which serves when those fail. giveNightLook finds the row, and light
 * puts on the base first and the parts after it.
 */
#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/frames/PartRoutines.h"
#include "sprites/guests/Guests.h"
#include "sprites/night/NightLook.h"
#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;
using enum Flip;

// Three frames of 0.3 seconds, so a round takes 0.9 seconds. The moth, the street lights, the
// garden lantern, the bat wing arch and one part of the lantern wall share it, and each of their
// patterns needs pictures for all three frames. Many rows below write the same numbers out
// themselves and do not follow a change made here.
constexpr Loop flicker{upTo(3), 0.3};
// Nothing is drawn by lot here: this is a compile-time constant that merely carries its chance of
// 50. The lot falls when the part is put on a pole, so the wooden pole and the transformer pole,
// which share it, can differ, and so can two poles of one kind. It names no place of its own, and
// being lit it gets no dark copy.
constexpr Part moth = byChance(50, {"mat_telephone_pole_moth_0{i}.png", flicker, lit, unturned});

// For a light that covers a small spot of an item, which is why the place must be given and the
// loop may be left out. The lighthouse shows both uses: three of its lamps are still pictures at
// their corners, while the fourth runs through eight frames at 0.3 seconds, 2.4 seconds a round.
// Most rows that use it have `darkened` as their base, because a lamp stands out against the dark
// copy and would be lost on a picture that is lit already.
constexpr Part lamp(std::string_view frames, const Place& at, const Loop& loop = {}) {
    // Designated initializers must follow the order in which Part declares its fields, so a new
    // one has to go in at its proper place. The fields left out, such as the night and the depth,
    // keep the defaults of Part. The frame pattern is a view and is not copied, so callers should
    // pass string literals, as the table does, and not a string built on the spot.
    return {.frame = frames, .loop = loop, .at = at};
}

// For a picture that belongs to the whole item and needs no place, but has to lie at a certain
// depth. The depth comes right after the name, so that the stacking can be read down a row: the
// horse stable has its side at 5, its front at 6 and its top at 7. Fronts mostly get 5, which
// leaves room between them and the back for whoever is inside, as in the carousel, where a routine
// adds the horses and riders. Details that lie flat on the picture, like the lights of the haunted
// house, get 0.
constexpr Part layer(std::string_view frames, int z, const Loop& loop = {}, Flip flip = never) {
    // No place is set, so the layer takes the default one of Part. The flip has to be passed on
    // because some layers differ: the carousel's ceiling and the details of the haunted house say
    // turned, the Santa of the toy shop says unturned, and the rest stay with never. To give a
    // flip to a still layer, pass an empty loop before it, as the toy shop does.
    return {.frame = frames, .loop = loop, .flip = flip, .z = z};
}

// The two corners of a street light, the second one mirrored. They are not exact opposites, -24
// against -16, so one cannot be worked out from the other. Which of them goes with a turned item
// depends on the light: the iron one uses streetRight when turned, the other three use streetLeft.
// A turned gas lamp thus gets its flame at (-24, 349), and an unturned one gets it mirrored at
// (-16, 349). Making the four rows alike would put a flame on the wrong side of its post.
constexpr Place streetLeft = cornerAt(-24, 349), streetRight = cornerAt(-16, 349, always);

// `only` wants a condition that holds when the part is to be used, so the opposite of
// outsideBuildMode needs a name. Its one use is the first row of the music stage, which gives a
// stage with a still light and no musicians while the town is being built. Outside that mode, the
// two rows after it share the evenings: with a chance of 50 the duet plays to light frames 1 to 4,
// and otherwise the soloist to frames 5 to 8. Four frames of half a second make a round of 2
// seconds in both cases.
bool inBuildMode(const Look& look) { return !outsideBuildMode(look); }

// clang-format off
const AnimationRow propertyLights[] = {
    {vendingMachine,         {"mat_vendingmachine_ef.png"}},
    {brickTownArch,          {"mat_arch_{f}_ef.png"}},
    {fiveStoryPagoda,        {"mat_fivepagoda_ef_{f}.png"}},
    {candyAlleyStall,        {"mat_candyalley_ef.png"}},
    {roadClosedSign,         {"mat_stopcard_02_ef_{f}.png"}},
    {detourSign,             {"mat_stopcard_03_ef_{f}.png"}},
    {redTrafficCone,         {"mat_colorcone_ef_1_{f}.png"}},
    {linkedTrafficCones,     {"mat_colorcone_ef_2_{f}.png"}},
    {roadWorkSign,           {"mat_stopcard_04_ef_{f}.png"}},
    {parkSnackShop,          {"mat_park_shop_ef_{f}.png"}},
    {chocoBananaStall,       {"mat_chocobanana_stand_{f}_ef.png"}},
    {candiedBerryStall,      {"mat_berry_candy_stand_{f}_ef.png"}},
    {friedNoodleStall,       {"mat_fried_noodles_stand_{f}_ef.png"}},
    {roundGardenLight,       {"mat_gardenlight_ef_01.png"}},
    {tallGardenLight,        {"mat_gardenlight_ef_02.png"}},
    {roseTownArch,           {"mat_arch_ef_02_{f}.png"}},
    {ironTownArch,           {"mat_arch_ef_03_{f}.png"}},
    {cherryBlossomFoodTruck, {"mat_sakura_kitchencar_{f}_ef.png"}},
    {milkFoodTruck,          {"mat_milk_kitchencar_{f}_ef.png"}},
    {tofuFoodTruck,          {"mat_tofu_car_{f}_ef.png"}},
    {peachPaperLantern,      {"mat_girlfes_lantern_ef.png"}},
    {fishMarketSign,         {"mat_sign_fish_ef.png"}},
    {blackIronGazebo,        {"mat_gazebo_black_ef_{f}.png"}},
    {graveyardFence,         {"mat_fence_ef_{f}.png"}},
    {blackIronBench,         {"mat_black_bench_{f}_ef.png"}},
    {iceArch,                {"mat_icearch_{f}_ef_night.png"}},
    {deckLanternPost,        {"mat_decklantern_ef.png"}},
    {chinatownGate,          {"mat_paifang_{f}_ef.png"}},
    {redLanternGate,         {"mat_china_lantan_01_ef_{F}.png"}},
    {redHangingLantern,      {"mat_china_lantan_02_ef.png"}},
    {palmReaderBooth,        {"mat_palmistry_{f}_ef.png"}},
    {roastChestnutStand,     {"mat_sweet_chestnut_{f}_ef.png"}},
    {blueCampingTent,        {"mat_tent_blue_ef.png"}},
    {greenCampingTent,       {"mat_tent_green_ef.png"}},
    {shavedIceStall,         {"mat_shaved_ice_stand_{f}_ef.png"}},
    {shootingGameStall,      {"mat_shooting_stand_{f}_ef.png"}},
    {firstAnniversaryArch,   {"mat_arch_1th_aniv_{f}_ef.png"}},
    {stainedGlassPanel,      {"mat_stained_glass_ef.png"}},
    {hauntedOldHouse,        {"mat_old_housee_ef_{f}.png"}},
    {redPhoneBooth,          {"mat_red_telephonebox_{f}_ef.png"}},
    {darumaDollStall,        {"mat_daruma_stand_{f}_ef.png"}},
    {tatamiBench,            {"mat_tatami_bench_ef.png"}},
    {shrinePaperLantern,     {"mat_shrine_lantan_{f}_ef.png"}},
    {tropicalDrinkStand,     {"mat_tropical_drink_stand_{f}_ef.png"}},
    {tropicalFruitStand,     {"mat_tropical_fruits_stand_{f}_ef.png"}},
    {beachNeonSign,          {"mat_neon_signboard_{f}_ef.png"}},
    {bigTreeHouse,           {"mat_treehouse_ef.png"}},
    {redTreeCottage,         {"mat_tree_cottage_01_ef.png"}},
    {greenTreeCottage,       {"mat_tree_cottage_02_ef.png"}},
    {whiteCamperVan,         {"mat_canping_car_ef_{f}.png"}},
    {deepGreenTent,          {"mat_tent_deepgreen_ef.png"}},
    {grayDomeTent,           {"mat_tent_gray_ef.png"}},
    {partyBalloonArch,       {"mat_ballon_arch_{f}_ef.png"}},
    {halloweenGoodsShop,     {"mat_hw_goods_shop_{f}_ef.png"}},
    {halloweenCandyShop,     {"mat_hw_sweets_shop_{f}_ef.png"}},
    {ticketBooth,            {"mat_ticket_stand_{f}_ef.png"}},
    {hauntedBrickWall,       {"mat_brick_wall_01_ef.png"}},
    {pumpkinArch,            {"mat_pumpkin_arch_{f}_ef.png"}},
    {crescentMoonBench,      {"mat_moon_bench_ef.png"}},
    {thatchedFarmhouse,      {"mat_autumn_jp_house_ef.png"}},
    {snowIgloo,              {"mat_igloo_ef.png"}},
    {hotCocoaStand,          {"mat_cocoastand_ef.png"}},
    {christmasCampBench,     {"mat_xmas_camp_02_ef.png"}},
    {retroTelephonePole,     {"mat_rtr_telephone_pole_01_ef_{f}.png"}},
    {retroLampPole,          {"mat_rtr_telephone_pole_02_ef_{f}.png"}},
    {retroMilkShop,          {"mat_milk_shop_{f}_ef.png"}},
    {comicStoryStage,        {"mat_rakugo_stage_ef_{f}.png"}},
    {odenFoodCart,           {"mat_oden_stand_ef_{f}.png"}},
    {retroDepartmentStore,   {"mat_retro_depart_{f}_ef.png"}},
    {skeletonSignboard,      {"mat_horror_signboard_04_{f}_ef.png"}},
    {hauntedPhoneBooth,      {"mat_old_telephonebox_{f}_ef.png"}},
    {redBrickHouse,          {"mat_brickhouse_01_ef.png"}},
    {balloonTowerArch,       {"mat_towerballoon_arch_ef.png"}},
    {coinRiceMill,           {"mat_coin_rice-milli_{f}_ef.png"}},
    {hillsideWinery,         {"mat_winery_{f}_ef.png"}},
    {coinLaundry,            {"mat_coin_laundry_{f}_ef.png"}},

    {mountainChurch,                             {"mat_church_0{i}_ef.png",                    {upTo(2), 0.3}}},
    {roadConstructionSite,                       {"mat_construction_ef_{f}_0{i}.png",          {upTo(9), 0.15}}},
    {roundPartyLantern,                          {"mat_party_lantan_01_ef_0{i}.png",           {{1, 2, 3, 2, 1}, 0.3}}},
    {starPartyLantern,                           {"mat_party_lantan_02_ef_0{i}.png",           {upTo(2), 0.8}}},
    {butterPotatoStall,                          {"mat_butter_potato_stand_{f}_0{i}_ef.png",   {upTo(3), 0.3}}},
    {japaneseSweetsStall,                        {"mat_jpsweets_stand_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {noodleShopSign,                             {"mat_sign_noodle_0{i}_ef.png",               {upTo(2), 0.5}}},
    {flickeringHorrorLamp,                       {"mat_horror_light_ef_0{i}_{f}.png",          {upTo(5), 0.3}}},
    {fallenLeafPile,                             {"mat_otiba_{f}_ef_0{i}.png",                 {upTo(3), 0.5}}},
    {sweetPotatoBonfire,                         {"mat_yakiimo_ef_{f}_0{i}.png",               {upTo(4), 0.3}}},
    {rockWaterfall,                              {"mat_waterfall_l_ef_0{i}.png",               {upTo(3), 0.2}}},
    {dragonWaterSpout,                           {"mat_dragon_water_{f}_ef_0{i}.png",          {upTo(3), 0.2}}},
    {tieredGardenFountain,                       {"mat_fountain_02_ef_0{i}.png",               {upTo(4), 0.3}}},
    {coldDrinkStall,                             {"mat_drink_stand_{f}_ef_0{i}.png",           {upTo(2), 0.3}}},
    {goldfishStall,                              {"mat_goldfish_stand_{f}_0{i}_ef.png",        {upTo(2), 0.3}}},
    {windChimeStall,                             {"mat_windbell_stand_{f}_0{i}_ef.png",        {upTo(2), 0.3}}},
    {grilledSquidStall,                          {"mat_ikayaki_stand_{f}_0{i}_ef.png",         {upTo(3), 0.3}}},
    {mirrorBallStand,                            {"mat_mirror_ball_stand_ef_0{i}.png",         {upTo(2), 0.3}}},
    {lightBulbString,                            {"mat_light_bulb_ef_0{i}.png",                {upTo(2), 0.3}}},
    {redChristmasCandle.to(pinkChristmasCandle), {"mat_xmas_candle_ef_0{k}_0{i}.png",          {upTo(2), 0.3}}},
    {porkSoupStall,                              {"mat_porksoup_stand_{f}_0{i}_ef.png",        {upTo(3), 0.3}}},
    {logCampfire,                                {"mat_campfire_ef_0{i}.png",                  {upTo(3), 0.3}}},
    {brickCampStove,                             {"mat_cook_place_01_0{i}_ef.png",             {upTo(3), 0.3}}},
    {barbecueGrill,                              {"mat_cook_place_02_0{i}_ef.png",             {upTo(3), 0.3}}},
    {wadingPool,                                 {"mat_vinyl_pool_0{i}_ef.png",                {upTo(2), 0.3}}},
    {circusTheater,                              {"mat_theater_0{i}_{f}_ef.png",               {upTo(4), 0.5}}},
    {gargoylePillar,                             {"mat_stone_pillar_0{i}_ef.png",              {upTo(3), 0.3}}},
    {autumnSweetsStall,                          {"mat_autm_sweets_stand_{f}_0{i}_ef.png",     {upTo(2), 0.3}}},
    {snowyLogHouse,                              {"mat_loghouse_ef_0{i}.png",                  {upTo(2), 0.3}}},
    {logLightArch,                               {"mat_wood_arch_ef_0{i}.png",                 {upTo(2), 0.3}}},
    {paperStarGate,                              {"mat_hern_footer_deco_ef_0{i}.png",          {upTo(2), 0.3}}},
    {grandLitHouse,                              {"mat_illumination_house_0{i}_ef.png",        {upTo(8), 0.3}}},
    {smallLitHouse,                              {"mat_illumination_house_02_{f}_ef_0{i}.png", {upTo(4), 0.3}}},
    {christmasCampTent,                          {"mat_xmas_camp_01_0{i}_ef.png",              {upTo(2), 0.3}}},
    {christmasCampfire,                          {"mat_xmas_camp_04_0{i}_ef.png",              {upTo(2), 0.3}}},
    {thirdAnniversaryArch,                       {"mat_3rd_arch_{f}_0{i}_ef.png",              {upTo(2), 0.3}}},
    {gardenTeaHut,                               {"mat_gardenhut_0{i}_ef.png",                 {upTo(2), 0.3}}},
    {christmasStreetLight,                       {"mat_xmas_streetlight_0{i}_ef.png",          {upTo(2), 0.3}}},
    {christmasDinnerTable,                       {"mat_xmas_table_ef_0{i}.png",                {upTo(2), 0.3}}},
    {smallRedLamp,                               {"mat_red_small_lamp_0{i}_ef.png",            {upTo(2), 0.3}}},
    {pearlStreetLight,                           {"mat_pearl_light_01_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {twinPearlLight,                             {"mat_pearl_light_02_{f}_ef_0{i}.png",        {upTo(2), 0.3}}},
    {pearlWaterBasin,                            {"mat_pearl_water_place_ef_0{i}.png",         {upTo(2), 0.3}}},
    {whitePearlCandle,                           {"mat_pearl_candle_01_ef_0{i}.png",           {upTo(2), 0.3}}},
    {goldenPearlCandle,                          {"mat_pearl_candle_02_ef_0{i}.png",           {upTo(2), 0.3}}},
    {coralShellFountain,                         {"mat_shell_coral_fountain_ef_0{i}.png",      {upTo(2), 0.3}}},

    // Lamps on the darkened item.
    {ironStreetLight, darkened, {
        only(isUnturned, lamp("mat_electric_light_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isTurned,   lamp("mat_electric_light_{f}_ef_0{i}.png", streetRight, flicker))}},
    {twinStreetLight, darkened, {
        only(isTurned,   lamp("mat_electric_light_02_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_02_{f}_ef_0{i}.png", streetRight, flicker))}},
    {gasStreetLamp, darkened, {
        only(isTurned,   lamp("mat_electric_light_03_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_03_{f}_ef_0{i}.png", streetRight, flicker))}},
    {modernStreetLight, darkened, {
        only(isTurned,   lamp("mat_electric_light_04_{f}_ef_0{i}.png", streetLeft, flicker)),
        only(isUnturned, lamp("mat_electric_light_04_{f}_ef_0{i}.png", streetRight, flicker))}},
    {gardenLantern, darkened, {lamp("mat_lantern_{f}_ef_0{i}.png", cornerAt(24, 111, unturned), flicker)}},
    {festivalLanternWall, darkened, {
        lamp("mat_feslantern_ef_1_01_{F}.png",   cornerAt(20, 100, unturned)),
        lamp("mat_feslantern_ef_2_0{i}_{F}.png", cornerAt(28, 36, unturned), flicker)}},
    {stripedLighthouse, darkened, {
        lamp("mat_lighthouse_ef_1_01_{f}.png",   cornerAt(95, 427, unturned)),
        lamp("mat_lighthouse_ef_2_01_{f}.png",   cornerAt(224, 49, unturned)),
        lamp("mat_lighthouse_ef_4_01_{f}.png",   cornerAt(63, 820, unturned)),
        lamp("mat_lighthouse_ef_3_0{i}_{f}.png", standingInMiddle(520), {upTo(8), 0.3})}},
    {stoneGardenLantern, darkened, {lamp("mat_stonelantern_ef_{f}.png", cornerAt(33, 188, unturned))}},
    {gingerbreadHouse, darkened, {
        lamp("mat_sweethouse_smoke_0{i}_{f}.png",     standing(230, 370, unturned), {upTo(8), 0.3}),
        lamp("mat_sweethouse_window_ef_0{i}_{f}.png", standing(160, 41, unturned),  {upTo(3), 0.5}),
        lamp("mat_sweethouse_light_0{i}_{f}.png",     standing(130, 190, unturned), {upTo(4), 0.5})}},
    {oldOutdoorToilet, darkened, {
        {"mat_jp_old_toilet_ef_01_0{i}.png", scripted(toiletGhost)},
        {"mat_jp_old_toilet_ef_02_0{i}.png", scripted(toiletHand)}}},

    // In layers.
    {nohTheaterStage, {"mat_nohstage_{F}_ef_0{i}.png", {upTo(5), 0.3}}, {layer("mat_nohstage_{F}_front_ef.png", 5)}},
    {chineseRestPavilion, {"mat_restarea_back_{f}_ef.png"}, {layer("mat_restarea_front_{f}_ef.png", 5)}},
    {redEventTent.to(blueEventTent), {}, {layer("mat_event_tent_0{k}_front_ef_0{i}.png", 0, {upTo(2), 0.3})}},
    {litChristmasCottage, {"mat_christmas_house_01_ef.png"}, {{"mat_christmas_house_01_ef_deco_0{i}.png",
                                                               {upTo(2), 0.3}}}},
    {litChristmasManor, {"mat_christmas_house_02_ef.png"}, {{"mat_christmas_house_02_ef_deco_0{i}.png",
                                                             {upTo(4), 0.15}}}},
    {christmasWreathArch, {"mat_christmas_arch_back_ef.png"}, {{"mat_christmas_arch_front_ef.png"}}},
    {halloweenCarousel, {"mat_carousel_floor_{f}_ef_0{i}.png", {upTo(3), 0.8}}, {
        layer("mat_carousel_ceiling_ef_0{i}.png", 5,   {upTo(3), 0.8}, turned),
        {.routine = addHorsesAndRiders}}},
    {ferrisWheel, {"mat_ferris_wheel_back_0{i}_ef.png", {upTo(3), 0.8}}, {
        layer("mat_ferris_wheel_front_0{i}_ef.png", 5, {upTo(3), 0.8})}},
    {fortuneTellerStand, {"mat_fortune_stand_{f}_ef_0{i}.png", {upTo(2), 0.5}}, {
        layer("mat_fortune_stand_{f}_ef_chair.png", 5)}},
    {illuminationTree, {"mat_tree_illumination_ef_01_01_01.png", scripted(illuminatedTree)}, {
        layer("mat_tree_illumination_star_{i}.png", 5, {upTo(2), 1})}},
    {iceSkatingRink, {"mat_skating_rink_back_ef_{f}.png"}, {layer("mat_skating_rink_front_ef_{f}.png", 5)}},
    {hauntedHouse, {"mat_haunted_house_{f}_0{i}_ef.png", {upTo(2), 0.2}}, {
        layer("mat_haunted_house_roofeye_0{i}.png",   0, scripted(glaringEye),           turned),
        layer("mat_haunted_house_skull_0{i}_ef.png",  0, {upTo(4), 0.5, {5}},            turned),
        layer("mat_haunted_house_light_0{i}.png",     0, {upTo(2), 0.2},                 turned),
        layer("mat_haunted_house_foxeye_0{i}_ef.png", 0, {upTo(2), 0.2},                 turned)}},
    {snowmanBrickHouse, {"mat_brickhouse_02_0{i}_ef.png", {upTo(2), 0.3}}, {
        layer("mat_brickhouse_02_fence_0{i}_ef.png",   5, {upTo(2), 0.3}),
        layer("mat_brickhouse_02_snowman_ef.png",      5),
        layer("mat_brickhouse_02_smoke_0{i}.png",      5, {upTo(3), 0.5})}},
    {christmasHorseStable, {"mat_stable_back_ef.png"}, {
        layer("mat_stable_side_ef.png", 5), layer("mat_stable_front_ef.png", 6), layer("mat_stable_top_ef.png", 7)}},
    {christmasToyShop, {"mat_toyshop_{f}_0{i}_ef.png", {upTo(2), 0.3}}, {
        layer("mat_toyshop_02_santa_ef.png", 5, {}, unturned)}},

    // Turned round, drawn by lot, or more than a loop.
    {woodenTelephonePole, {"mat_telephone_pole_01_ef_{f}.png"}, {moth}},
    {concreteTelephonePole, {"mat_telephone_pole_02_ef_{f}.png"}},
    {transformerPole, {"mat_telephone_pole_03_ef_{f}.png"}, {moth}},
    {streetNamePole, {"mat_telephone_pole_04_ef_{f}.png"}},
    {batWingArch, {"mat_halo_arch_ef_0{i}_{F}.png", flicker}},
    {festivalCommitteeTent, byChance(50, {"mat_town_committee_{f}_ef_a.png"})},
    {festivalCommitteeTent, {"mat_town_committee_{f}_ef.png"}},
    {hauntedOldWell, {"mat_old_well_ef_{f}_{I}.png", scripted(hauntedWell)}},
    {midnightClockTower, {"mat_clock_tower_ef_0{i}_{f}.png", scripted(swingingBell)}, {{.routine = startChime}}},
    {fortunePaperBooth, {"mat_fortune_shop_ef.png", {}, lit, unturned}},
    {brickWallWithEyes, {"mat_brick_wall_02_ef.png"}, {{.routine = addEyes}}},
    {spookyPuddle, {"mat_puddle_0{i}_ef.png", scripted(stirringPuddle)}},
    {christmasFountain, {"mat_xmas_fountain_ef_1_{I}.png", scripted(fountainLightShow)}},

    // Stages.
    {skiResort, {"mat_ski_resort_ef.png"},    {
        {"mat_ski_resort_lift_{F}_ef.png",    {},             lit, turned, point(380, 525), 20},
        layer("mat_ski_spotlight_ef.png", 20),
        {"mat_ski_resort_pillar_0{i}_ef.png", {upTo(2), 0.3}, lit, never,  point(650, 1000), 5},
        {"mat_ski_resort_lift_back_l_ef.png", {},             lit, never,  point(880, 1310)},
        {"mat_ski_resort_lift_front_ef.png",  {},             lit, never,  point(975, 1295), 5},
        {"mat_ski_resort_fence_01_ef.png",    {},             lit, never,  point(1590, 960), 25},
        {"mat_ski_resort_fence_02_ef.png",    {},             lit, never,  point(1280, 590), 25},
        {"mat_ski_resort_fence_03_ef.png",    {},             lit, never,  point(810, 820), 15},
        {.routine = addLiftChairs}}},
    {festivalDanceTower, {"mat_bonodori_stage_ef.png"}, {
        {"mat_bonodori_yagura_ef_l_0{i}.png", {upTo(2), 0.5}, lit, never, standingInMiddle(230), 5},
        {.routine = addRingDancers},
        {"mat_bonodori_front_fence.png", {}, lit, never, standingInMiddle(130), 7},
        layer("mat_bonodori_lantan_ef_r_0{i}.png", 8, {upTo(2), 0.5}, turned),
        {"mat_bonodori_sudare_l.png", {}, lit, never, standingInMiddle(500), 9}}},
    {liveMusicStage, only(inBuildMode, {"mat_livestage_back_ef.png"}), {
        {"mat_livestage_middle.png"}, {"mat_livestage_ef_01.png"}, {"mat_livestage_front_ef.png"}}},
    {liveMusicStage, byChance(50, {"mat_livestage_back_ef.png"}), {
        {"mat_livestage_middle.png"},
        {"mat_livestage_ef_0{i}.png", {{1, 2, 3, 4}, 0.5}},
        {.routine = addDuet},
        {"mat_livestage_front_ef.png"}}},
    {liveMusicStage, {"mat_livestage_back_ef.png"}, {
        {"mat_livestage_middle.png"},
        {"mat_livestage_ef_0{i}.png", {{5, 6, 7, 8}, 0.5}},
        {.routine = addSoloist},
        {"mat_livestage_front_ef.png"}}},
};
// clang-format on

}  // namespace

// Third in NIGHT_EFFECT_DATA, between nature and objects. A new property needs a row here only if
// it has a night picture, lamps or layers; without one it simply gets the dark copy. Because light
// clears the old parts first, a row must name again each part that is to be seen at night, fronts
// and people included. The event tents show the smallest case of this: their empty base keeps the
// day's picture, and the one layer brings back the front, chosen by {k} for each tent in the
// range.
const AnimationRows propertyNightRows = propertyLights;
