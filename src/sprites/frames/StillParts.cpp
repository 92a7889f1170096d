#include "sprites/frames/StillParts.h"

#include "sprites/frames/PartRoutines.h"

using namespace engine;

namespace {

using namespace itemWords;
using enum Night;
using enum Flip;

struct StillParts {
    ItemRange items;
    Parts parts;
    Night night = dark;
};

constexpr Part smoke(std::string_view frames) { return {.frame = frames, .loop = {upTo(3), 0.5}, .z = 5}; }

template <int property, int x, int y>
void addRail(Sprite& bridge, const Look& look) {
    addCompanion(bridge, look, property, {x, y});
}

// clang-format off
const StillParts stillParts[] = {
    {shop(1021), {{.frame = "shop_38_{f}_lv{d}_back_ef.png", .when = atNight<2>}}},
    {shop(1038), {cover("pearl_shop_55_back_{f}.png"),
                  {.routine = addShopkeeper},
                  cover("pearl_shop_55_{f}_lv{d}{n}.png")}},
    {shop(1040), {{.routine = addHauntedGround},
                  {.frame = "pearl_shop_57_{f}_lv{d}{n}.png", .flip = turned, .z = 5},
                  {.frame = "pearl_shop_57_bonfire_{i}.png", .loop = {upTo(2), 0.3}, .z = 5},
                  {.frame = "pearl_shop_57_fireball_{i}.png", .loop = {upTo(2), 0.3}, .z = 5},
                  {.when = byDay<3>, .routine = addWhirlwind}}},

    {facility(6),  {{.frame = "public_07_{f}_ef_01.png", .at = standingInMiddle(190)},
                    {.frame = "public_07_{f}_flag_01{n}.png", .at = {{0, 1}, {460, -10}, {1, 1}, turned}},
                    {.frame = "public_07_{f}_water_01{n}.png", .at = standing(250, 23, turned)}}},
    {facility(12), {{.routine = addReadingRoom},
                    cover("public_13_chair{n}.png"),
                    {.when = byDay, .routine = addReaders},
                    {.frame = "public_13_{f}_infomation{n}.png", .flip = turned},
                    {.frame = "public_13_{f}_top{n}.png", .flip = turned},
                    cover("public_13_roof{n}.png")}},

    {nature(14), {dusk, {.frame = "mat_ginkgo.png", .night = dark, .flip = unturned, .at = {{0.5, 0}, {0, 60}},
                   .figure = true, .chance = 50}}},
    {nature(17), {{.frame = "mat_matsutake.png", .night = dark, .flip = unturned, .at = {{0.5, 0}, {0, 50}},
                   .z = 1, .figure = true, .chance = 50},
                  {.chance = 50, .routine = addAcornAndPinecone}}},

    {property(17), {cover("mat_nohstage_{F}_front.png")}},
    {property(21), {dusk, cover("mat_time_bell_front.png", dark)}},
    {property(22), {dusk, cover("mat_kappa_bridge_front.png", dark)}},
    {property(24), {{.frame = "mat_ski_resort_lift_{F}.png", .flip = turned, .at = point(380, 525), .z = 20},
                    {.frame = "mat_ski_resort_pillar_01.png",   .at = point(645, 1000),  .z = 5},
                    {.frame = "mat_ski_resort_lift_back_l.png", .at = point(880, 1310)},
                    {.frame = "mat_ski_resort_lift_front.png",  .at = point(975, 1295),  .z = 5},
                    {.frame = "mat_ski_resort_fence_01.png",    .at = point(1590, 960),  .z = 25},
                    {.frame = "mat_ski_resort_fence_02.png",    .at = point(1280, 590),  .z = 25},
                    {.frame = "mat_ski_resort_fence_03.png",    .at = point(810, 820),   .z = 15},
                    {.frame = "mat_ski_resort_down_chair.png",  .at = point(455, 910)},
                    {.frame = "mat_ski_resort_up_chair.png",    .at = point(800, 1070),  .z = 5}}},
    {property(1024),       {dusk, {.routine = addRail<1022, 21, 68>}}},
    {property(1063),       {cover("mat_choco_table.png")}},
    {property(1065),       {cover("mat_stw_choco_table.png")}},
    {property(1067),       {cover("mat_mike_bed_front.png")}},
    {property(1072, 1073), {cover("mat_furbed_0{k}_front.png")}},
    {property(1079),       {cover("mat_mint_choco_table.png")}},
    {property(1089, 1090), {}, lit},
    {property(2000), {{.frame = "mat_kinkakuji_def_01_{f}{n}.png", .night = dark, .at = standingInMiddle(170)}}},
    {property(2003), {dusk, {.routine = addRail<2004, 20, 100>}}},
    {property(2015), {{.frame = "mat_sweethouse_smoke_01_{f}.png",  .at = standing(230, 370, unturned)},
                      {.frame = "mat_sweethouse_window_01_{f}.png", .at = standing(160, 41, unturned)},
                      {.frame = "mat_sweethouse_light_01_{f}.png",  .at = standing(130, 190, unturned)}}},
    {property(2052), {cover("mat_restarea_front_{f}.png", lit, 5)}},
    {property(2062), {dusk, cover("mat_ brick_bridge_front.png", dark)}},
    {property(2090), {{.frame = "mat_bonodori_yagura_l.png", .at = standingInMiddle(230)},
                      {.frame = "mat_bonodori_front_fence.png", .at = standingInMiddle(130)},
                      {.frame = "mat_bonodori_lantan_r.png", .flip = turned},
                      {.frame = "mat_bonodori_sudare_l.png", .at = standingInMiddle(500)}}},
    {property(2091), {cover("mat_livestage_middle.png"), cover("mat_livestage_front.png"), {.routine = addDancers}}},
    {property(2092, 2093), {cover("mat_event_tent_0{k}_front.png")}},
    {property(2101), {dusk,
                      cover("mat_resin-table_middle.png", dark),
                      cover("mat_resin-table_front_01.png", dark),
                      cover("mat_resin-table_front_02.png", dark)}},
    {property(2118), {cover("mat_christmas_arch_front.png")}},
    {property(2126), {cover("mat_illumination_tunnel_front_01.png")}},
    {property(2133), {cover("mat_belltower_03.png", dark, 5),
                      cover("mat_belltower_04.png", dark, 5),
                      cover("mat_belltower_01.png", dark, 5)}},
    {property(2160), {dusk, cover("mat_rattan_chair_front.png", dark)}},
    {property(2170), {dusk,
                      cover("mat_athletic_01_front.png", dark, 5),
                      {.frame = "mat_athletic_01.png", .night = dark, .at = point(610, 450)}}},
    {property(2187), {{.frame = "mat_carousel_ceiling_01.png", .flip = turned, .z = 5},
                      {.frame = "mat_carousel_horse_01.png", .flip = turned}}},
    {property(2190), {cover("mat_ferris_wheel_front_01.png", lit, 5)}},
    {property(2192), {cover("mat_fortune_stand_{f}_chair.png", lit, 5)}},
    {property(2215), {cover("mat_skating_rink_front_{f}.png", lit, 5)}},
    {property(2223), {cover("mat_fujiwood_arch_front.png")}},
    {property(2243), {dusk, smoke("mat_brickhouse_01_smoke_0{i}.png")}},
    {property(2244), {cover("mat_brickhouse_02_fence_01.png", lit, 5),
                      cover("mat_brickhouse_02_snowman.png", lit, 5),
                      smoke("mat_brickhouse_02_smoke_0{i}.png")}},
    {property(2245), {cover("mat_stable_side.png", lit, 5),
                      cover("mat_stable_front.png", lit, 6),
                      cover("mat_stable_top.png", lit, 7),
                      dusk,
                      {.routine = addStableAnimals}}},
    {property(2254), {{.frame = "mat_toyshop_02_santa.png", .flip = unturned, .z = 5}}},

    {object(1032),       {cover("mat_cat_car.png", dark, 5)}},
    {object(1033),       {cover("mat_cardboard_house_front_1.png", dark, 5),
                          cover("mat_cardboard_house_roof.png", dark, 5)}},
    {object(1034, 1035), {cover("mat_cardboard_0{k}_{f}.png", dark, 5)}},
    {object(2029),       {dusk, cover("mat_swanboat_front_{f}_01.png", dark)}},
    {object(2053),       {cover("mat_tipi_tent_flag.png")}},
    {object(2054),       {cover("mat_flag_topiar_01.png")}},
    {object(2114),       {dusk,
                          cover("mat_classic_car_01_handle.png", dark),
                          cover("mat_classic_car_01_front.png", dark)}},
    {object(2115),       {dusk,
                          cover("mat_classic_car_02_handle.png", dark),
                          cover("mat_classic_car_02_front _01.png", dark)}},
};
// clang-format on

}  // namespace

void addStillParts(Sprite& sprite, const Look& look) {
    const auto row = std::ranges::find_if(stillParts, [&](const auto& each) { return each.items.contains(look.item); });
    if (row == std::end(stillParts)) return complete(sprite, look, {});
    complete(sprite, look.within(row->items), row->parts, row->night);
}
