/*
 * Puts on an item's resting picture the further parts that belong to it at rest, such as fronts,
 * backs, smoke and figures. addStillParts looks for the item in one table and hands that row's
 * list to complete, together with the look and the night setting of the row. A part is a picture,
 * a short loop, or a routine where chance or timing decides. Order within a list counts:
 * stationeryShop puts its shopkeeper between a back and a front that are given no z.
 */
#include "sprites/frames/StillParts.h"

#include "sprites/frames/PartRoutines.h"
#include "town/ItemNames.h"

using namespace engine;

namespace {

using namespace items;
using enum Night;
using enum Flip;

struct StillParts {
    // One row can serve a run of items, and {k} in its names then tells them apart, as for
    // whiteFurBed to brownFurBed. The first row that holds an item wins, so a range that
    // overlapped an earlier row would lose those items to it.
    ItemRange items;
    // A part can carry its own limits: ghostStoryTavern has its whirlwind under byDay<3>, and
    // oldPineTree gives one chance of 50 to a picture and another to a routine. The row itself is
    // chosen by item alone, so a part that depends on the design or the time of day must say so in
    // when.
    Parts parts;
    // Goes to complete for the sprite as a whole, beside the night setting of the single parts.
    // The row of floating lanterns has no parts and is there for this value, lit, since an item
    // without a row has nowhere to state it.
    Night night = dark;
};

// Three frames of 0.5 make a round of 1.5 seconds. The z of 5 equals that of the fence and the
// snowman of snowmanBrickHouse, which are listed ahead of it.
constexpr Part smoke(std::string_view frames) { return {.frame = frames, .loop = {upTo(3), 0.5}, .z = 5}; }

// A routine in the table is called with a sprite and a look alone, so the rail and its place are
// fixed as template arguments, and each bridge gets a function of its own. addCompanion looks the
// number up as a property, so rail has to be one.
template <Item rail, int x, int y>
void addRail(Sprite& bridge, const Look& look) {
    // On a turned bridge addCompanion counts x back from the width of the rail's picture: 21 on a
    // picture 100 wide becomes 79, while y stays as given.
    addCompanion(bridge, look, rail.number, {x, y});
}

// clang-format off
const StillParts stillParts[] = {
    {weddingHall, {{.frame = "shop_38_{f}_lv{d}_back_ef.png", .when = atNight<2>}}},
    {stationeryShop, {cover("pearl_shop_55_back_{f}.png"),
                      {.routine = addShopkeeper},
                      cover("pearl_shop_55_{f}_lv{d}{n}.png")}},
    {ghostStoryTavern, {{.routine = addHauntedGround},
                        {.frame = "pearl_shop_57_{f}_lv{d}{n}.png", .flip = turned, .z = 5},
                        {.frame = "pearl_shop_57_bonfire_{i}.png", .loop = {upTo(2), 0.3}, .z = 5},
                        {.frame = "pearl_shop_57_fireball_{i}.png", .loop = {upTo(2), 0.3}, .z = 5},
                        {.when = byDay<3>, .routine = addWhirlwind}}},

    {ferryPier,     {{.frame = "public_07_{f}_ef_01.png", .at = standingInMiddle(190)},
                     {.frame = "public_07_{f}_flag_01{n}.png", .at = {{0, 1}, {460, -10}, {1, 1}, turned}},
                     {.frame = "public_07_{f}_water_01{n}.png", .at = standing(250, 23, turned)}}},
    {publicLibrary, {{.routine = addReadingRoom},
                     cover("public_13_chair{n}.png"),
                     {.when = byDay, .routine = addReaders},
                     {.frame = "public_13_{f}_infomation{n}.png", .flip = turned},
                     {.frame = "public_13_{f}_top{n}.png", .flip = turned},
                     cover("public_13_roof{n}.png")}},

    {yellowGinkgoTree, {dusk, {.frame = "mat_ginkgo.png", .night = dark, .flip = unturned, .at = {{0.5, 0}, {0, 60}},
                   .figure = true, .chance = 50}}},
    {oldPineTree, {{.frame = "mat_matsutake.png", .night = dark, .flip = unturned, .at = {{0.5, 0}, {0, 50}},
                    .z = 1, .figure = true, .chance = 50},
                   {.chance = 50, .routine = addAcornAndPinecone}}},

    {nohTheaterStage, {cover("mat_nohstage_{F}_front.png")}},
    {timeBellTower, {dusk, cover("mat_time_bell_front.png", dark)}},
    {longHangingBridge, {dusk, cover("mat_kappa_bridge_front.png", dark)}},
    {skiResort, {{.frame = "mat_ski_resort_lift_{F}.png", .flip = turned, .at = point(380, 525), .z = 20},
                 {.frame = "mat_ski_resort_pillar_01.png",                          .at = point(645, 1000), .z = 5},
                 {.frame = "mat_ski_resort_lift_back_l.png",                        .at = point(880, 1310)},
                 {.frame = "mat_ski_resort_lift_front.png",                         .at = point(975, 1295), .z = 5},
                 {.frame = "mat_ski_resort_fence_01.png",                           .at = point(1590, 960), .z = 25},
                 {.frame = "mat_ski_resort_fence_02.png",                           .at = point(1280, 590), .z = 25},
                 {.frame = "mat_ski_resort_fence_03.png",                           .at = point(810, 820),  .z = 15},
                 {.frame = "mat_ski_resort_down_chair.png",                         .at = point(455, 910)},
                 {.frame = "mat_ski_resort_up_chair.png",                           .at = point(800, 1070), .z = 5}}},
    {woodenFootbridge,                            {dusk, {.routine = addRail<woodenBridgeRail, 21, 68>}}},
    {chocolateTableSet,                           {cover("mat_choco_table.png")}},
    {strawberryTableSet,                          {cover("mat_stw_choco_table.png")}},
    {calicoCatBed,                                {cover("mat_mike_bed_front.png")}},
    {whiteFurBed.to(brownFurBed),                 {cover("mat_furbed_0{k}_front.png")}},
    {mintTableSet,                                {cover("mat_mint_choco_table.png")}},
    {redFloatingLantern.to(whiteFloatingLantern), {}, lit},
    {goldenPavilion, {{.frame = "mat_kinkakuji_def_01_{f}{n}.png", .night = dark, .at = standingInMiddle(170)}}},
    {redFootbridge, {dusk, {.routine = addRail<redBridgeRail, 20, 100>}}},
    {gingerbreadHouse, {{.frame = "mat_sweethouse_smoke_01_{f}.png",    .at = standing(230, 370, unturned)},
                        {.frame = "mat_sweethouse_window_01_{f}.png",     .at = standing(160, 41, unturned)},
                        {.frame = "mat_sweethouse_light_01_{f}.png",      .at = standing(130, 190, unturned)}}},
    {chineseRestPavilion, {cover("mat_restarea_front_{f}.png", lit, 5)}},
    {brickArchBridge, {dusk, cover("mat_ brick_bridge_front.png", dark)}},
    {festivalDanceTower, {{.frame = "mat_bonodori_yagura_l.png", .at = standingInMiddle(230)},
                          {.frame = "mat_bonodori_front_fence.png",                        .at = standingInMiddle(130)},
                          {.frame = "mat_bonodori_lantan_r.png", .flip = turned},
                          {.frame = "mat_bonodori_sudare_l.png", .at = standingInMiddle(500)}}},
    {liveMusicStage, {cover("mat_livestage_middle.png"), cover("mat_livestage_front.png"), {.routine = addDancers}}},
    {redEventTent.to(blueEventTent),              {cover("mat_event_tent_0{k}_front.png")}},
    {partyTableSet, {dusk,
                     cover("mat_resin-table_middle.png", dark),
                     cover("mat_resin-table_front_01.png", dark),
                     cover("mat_resin-table_front_02.png", dark)}},
    {christmasWreathArch, {cover("mat_christmas_arch_front.png")}},
    {illuminationTunnel, {cover("mat_illumination_tunnel_front_01.png")}},
    {templeBellTower, {cover("mat_belltower_03.png", dark, 5),
                       cover("mat_belltower_04.png", dark, 5),
                       cover("mat_belltower_01.png", dark, 5)}},
    {rattanBeachChair, {dusk, cover("mat_rattan_chair_front.png",                      dark)}},
    {obstacleCourse, {dusk,
                      cover("mat_athletic_01_front.png", dark, 5),
                      {.frame = "mat_athletic_01.png", .night = dark, .at = point(610, 450)}}},
    {halloweenCarousel, {{.frame = "mat_carousel_ceiling_01.png", .flip = turned, .z = 5},
                         {.frame = "mat_carousel_horse_01.png", .flip = turned}}},
    {ferrisWheel, {cover("mat_ferris_wheel_front_01.png", lit, 5)}},
    {fortuneTellerStand, {cover("mat_fortune_stand_{f}_chair.png", lit, 5)}},
    {iceSkatingRink, {cover("mat_skating_rink_front_{f}.png", lit, 5)}},
    {wisteriaArch, {cover("mat_fujiwood_arch_front.png")}},
    {redBrickHouse, {dusk, smoke("mat_brickhouse_01_smoke_0{i}.png")}},
    {snowmanBrickHouse, {cover("mat_brickhouse_02_fence_01.png", lit, 5),
                         cover("mat_brickhouse_02_snowman.png", lit, 5),
                         smoke("mat_brickhouse_02_smoke_0{i}.png")}},
    {christmasHorseStable, {cover("mat_stable_side.png", lit, 5),
                            cover("mat_stable_front.png", lit, 6),
                            cover("mat_stable_top.png", lit, 7),
                            dusk,
                            {.routine = addStableAnimals}}},
    {christmasToyShop, {{.frame = "mat_toyshop_02_santa.png", .flip = unturned, .z = 5}}},

    {catToyCar,                          {cover("mat_cat_car.png", dark, 5)}},
    {cardboardCatHouse,                  {cover("mat_cardboard_house_front_1.png", dark, 5),
                                          cover("mat_cardboard_house_roof.png", dark, 5)}},
    {cardboardCatBox.to(orangeFruitBox), {cover("mat_cardboard_0{k}_{f}.png", dark, 5)}},
    {swanPedalBoat,                      {dusk, cover("mat_swanboat_front_{f}_01.png", dark)}},
    {tipiTent,                           {cover("mat_tipi_tent_flag.png")}},
    {treeFlagString,                     {cover("mat_flag_topiar_01.png")}},
    {redClassicCar,                      {dusk,
                                          cover("mat_classic_car_01_handle.png", dark),
                                          cover("mat_classic_car_01_front.png", dark)}},
    {blueClassicCar,                     {dusk,
                                          cover("mat_classic_car_02_handle.png", dark),
                                          cover("mat_classic_car_02_front _01.png", dark)}},
};
// clang-format on

}  // namespace

// The look keeps the facing that the caller gave, since stillFrameOf swaps reversed items on a
// copy of its own. The scenes in SpecialScenes.cpp do not read this table: they repeat covers of
// obstacleCourse and templeBellTower by name, so a change to those rows has to be made there too.
void addStillParts(Sprite& sprite, const Look& look) {
    const auto row = std::ranges::find_if(stillParts, [&](const auto& each) { return each.items.contains(look.item); });
    // Tested before row is read, because find_if gives the end of the table when nothing matches.
    // Such an item is still completed, with an empty list.
    if (row == std::end(stillParts)) return complete(sprite, look, {});
    // The look is narrowed here anew, because the ranges of this table differ from those of
    // BUILD_FRAME_DATA: cardboardCatBox to orangeFruitBox is a range here and has no row there.
    complete(sprite, look.within(row->items), row->parts, row->night);
}
