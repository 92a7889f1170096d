#include "sprites/animations/Scripts.h"
#include "sprites/night/NightLook.h"
#include "sprites/scenery/Ornaments.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

using namespace itemWords;
using enum Night;
using enum Flip;

constexpr Item starLight{BuildType::property, 2119};
constexpr int starLightMission = 37, tendedGraveMission = 55;
constexpr Loop blink{upTo(2), 0.3}, slowBlink{upTo(2), 0.5}, twinkle{upTo(3), 0.3};

constexpr Part dim(std::string_view frame, Flip flip = never) { return {frame, {}, dark, flip}; }
constexpr Part bright(std::string_view frames, Flip flip = never, const Loop& loop = {}) {
    return {frames, loop, lit, flip};
}
constexpr Part lights(std::string_view frames, Flip flip, const Loop& loop) {
    return only(atNight, bright(frames, flip, loop));
}

bool hasNoWall(const Look& look) { return look.design < 3; }

void countStarLight(Sprite&, const Look&) {
    GameManager& game = GameManager::get();
    if (std::ranges::count(game.builds, starLight, &Build::getItem) > 0) game.hideMissionAdd(starLightMission, false);
}

void tendGrave(Sprite& tub, const Look& look) {
    GameManager::get().hideMissionAdd(tendedGraveMission, false);
    if (look.night) addSouls(tub, look, "jp_tomb_ef_ghost_clean_0{i}.png", look.unit);
}

// clang-format off
const Fit snow[] = {
    {nature(3),            dim("mat_snow_tree_01.png", unturned), {19, 18}},
    {nature(4),            dim("mat_snow_tree_02.png", unturned)},
    {nature(5),            dim("mat_snow_tree_03.png", unturned)},
    {nature(13),           dim("mat_snow_autumnleaves.png", unturned), {1}},
    {nature(14),           dim("mat_snow_mat_ginkgoleaf.png", unturned), {1}},
    {nature(17),           dim("mat_snow_pinetree.png", turned), {2}},
    {nature(43),           dim("mat_monky_hotspring_snow.png", turned), {SceneryCode::overFourTiles}},
    {nature(1009),         dim("mat_snow_matatabi.png", unturned), {3}},
    {nature(1027),         dim("mat_snow_mat_ginkgoleaf.png", turned), {1}},
    {nature(1028),         dim("mat_snow_autumnleaves.png", turned), {1}},
    {nature(2002),         dim("mat_snow_bamboo.png", turned)},
    {nature(2004),         dim("mat_snow_azalea_01.png", turned), {2}},
    {nature(2021),         dim("mat_snow_topiar_02.png", unturned)},
    {nature(2022),         dim("mat_snow_topiar_01.png", turned), {5, 4}},
    {nature(2023),         dim("mat_snow_topiar_01_02.png", turned)},
    {nature(2042),         dim("mat_snow_cherry_blossoms_03.png", turned), {1}},
    {nature(2043),         dim("mat_snow_cweepingcherry_02.png", turned), {30}},
    {nature(2084),         dim("mat_snow_big_firtree.png", turned)},
    {property(1),          dim("mat_snow_electric_light.png", turned), {7, 6}},
    {property(2),          dim("mat_snow_fence_a.png", turned), {8, 9}},
    {property(1000, 1002), dim("mat_snow_fence_a.png", unturned), {9, 8}},
    {property(1003, 1005), dim("mat_snow_electric_light.png", unturned), {6, 7}},
    {property(1010),       dim("mat_snow_fence_04.png", unturned), {11, 10}},
    {property(1011, 1012), dim("mat_snow_fence_b.png", unturned), {13, 12}},
    {property(2031),       dim("mat_snow_fence_stump.png", turned), {14, 15}},
    {property(2072, 2075), dim("mat_snow_fence_wood.png", unturned), {16, 17}},
    {property(2243),       bright("mat_snow_brickhouse_01{n}.png", turned), {52, 51}},
    {property(2244),       bright("mat_snnow_brickhouse_02{n}.png", turned), {51, 52}},
    {property(2245),       bright("mat_snow_stable_top{n}.png", turned)},
    {property(2246),       bright("mat_snow_gardenhut{n}.png", turned)},
    {property(2254),       bright("mat_snow_toyshop_02{n}.png", unturned), {51, 52}, {
        cover("mat_snow_toyshop_02_santa{n}.png")}},
    {object(2124),         dim("mat_snow_big_firtree.png", turned), {}, {
        cover("mat_snow_big_firtree_bird_house.png", dark), birdInHouse}},
    {object(2129),         bright("mat_snow_xmas_car{n}.png", turned)},
};

const Fit flags[] = {
    {nature(3),    dim("mat_flag_tree_01.png", turned)},
    {nature(4),    dim("mat_flag_tree_02.png", unturned)},
    {nature(5),    dim("mat_flag_tree_03.png", turned)},
    {nature(2021), dim("mat_flag_topiar_01.png", turned)},
};

const Fit halloween[] = {
    {nature(3),    bright("mat_hw_deco_0{k}_tree_02{n}.png", turned)},
    {nature(4),    bright("mat_hw_deco_0{k}_tree_03{n}.png", unturned)},
    {nature(5),    bright("mat_hw_deco_0{k}_tree_01{n}.png", turned), {1}},
    {nature(2021), bright("mat_hw_deco_0{k}_topiar_01{n}.png", turned)},
};

const Fit litTopiary{nature(2021), lights("mat_light_topiar_ef_0{i}.png", turned, blink)};
const Fit unlitTopiary{nature(2021), bright("mat_light_topiar_01.png", turned)};

const Fit lightChain[] = {
    {nature(3), lights("mat_light_tree_01_ef_0{i}.png", turned, blink)},
    {nature(3), bright("mat_light_tree_01.png", turned)},
    {nature(4), lights("mat_light_tree_02_ef_0{i}.png", unturned, blink)},
    {nature(4), bright("mat_light_tree_02.png", unturned)},
    {nature(5), lights("mat_light_tree_03_ef_0{i}.png", turned, blink)},
    {nature(5), bright("mat_light_tree_03.png", turned)},
    litTopiary,
    unlitTopiary,
};

const Fit pearlLights[] = {
    {nature(3), bright("mat_pearl_01_tree_01{n}.png", unturned), {31, 32}},
    {nature(4), bright("mat_pearl_01_tree_02{n}.png", unturned), {33, 34}},
    {nature(5), bright("mat_pearl_01_tree_03{n}.png", turned), {35, 36}},
    litTopiary,
    unlitTopiary,
};

const Fit pearls[] = {
    {nature(3),    bright("mat_pearl_02_tree_01{n}.png", unturned), {31, 32}},
    {nature(4),    bright("mat_pearl_02_tree_02{n}.png", unturned), {33, 34}},
    {nature(5),    bright("mat_pearl_02_tree_03{n}.png", turned), {35, 36}},
    {nature(2021), bright("mat_flag_topiar_01.png", turned)},
};

constexpr Part litFence = lights("mat_x_deco_fence_1_ef_back_0{i}.png", unturned, {upTo(4), 0.2});
constexpr Part unlitFence = bright("mat_x_deco_fence_1.png", unturned);
const Parts onFence = {
    only(atNight, {"mat_x_deco_fence_1_ef_front_0{i}.png", {upTo(7), 0.3}, lit, never, centre, 5}),
    {.routine = countStarLight}};

const Fit christmas[] = {
    {nature(3),            lights("mat_x_deco_tree_01_ef_0{i}.png", unturned, twinkle), {20, 1}},
    {nature(3),            bright("mat_x_deco_tree_01.png", unturned), {20, 1}},
    {nature(4),            lights("mat_x_deco_tree_02_ef_0{i}.png", unturned, twinkle), {1}},
    {nature(4),            bright("mat_x_deco_tree_02.png", unturned), {1}},
    {nature(5),            lights("mat_x_deco_tree_03_ef_0{i}.png", unturned, twinkle), {1}},
    {nature(5),            bright("mat_x_deco_tree_03.png", unturned), {1}},
    {nature(20),           bright("mat_x_deco_whitebirch_ef_0{i}.png", unturned, blink)},
    {nature(2021),         lights("mat_x_deco_topiar_02_ef_0{i}.png", unturned, twinkle), {21, 22}},
    {nature(2021),         bright("mat_x_deco_topiar_02.png", unturned), {21, 22}},
    {nature(2022),         lights("mat_x_deco_topiar_01_ef_0{i}.png", turned, twinkle)},
    {nature(2022),         bright("mat_x_deco_topiar_01.png", turned)},
    {nature(2023),         lights("mat_x_deco_topiar_01_2_ef_0{i}.png", turned, twinkle)},
    {nature(2023),         bright("mat_x_deco_topiar_01_2.png", turned)},
    {nature(2042),         byChance(50, bright("mat_x_deco_cherry_blossoms_03_01_0{i}.png", turned, slowBlink))},
    {nature(2042),         bright("mat_x_deco_cherry_blossoms_03_02_0{i}.png", turned, slowBlink)},
    {nature(2043),         byChance(50, bright("mat_x_deco_weepingcherry_02_01_0{i}.png", turned, slowBlink))},
    {nature(2043),         bright("mat_x_deco_weepingcherry_02_02_0{i}.png", turned, slowBlink)},
    {nature(2045),         lights("mat_x_deco_little_firtree_ef_0{i}.png", unturned, twinkle), {23}},
    {nature(2045),         bright("mat_x_deco_little_firtree.png", unturned), {23}},
    {property(2),          bright("mat_x_deco_fence.png", turned)},
    {property(16),         bright("mat_x_deco_windmil_ef_0{i}.png", turned, {{1, 3, 4, 2}, 0.2}),
                           {SceneryCode::overTwoTiles, SceneryCode::overTwoTilesTurned}},
    {property(1000, 1002), bright("mat_x_deco_fence.png", unturned)},
    {property(1010),       bright("mat_x_deco_fence_04{n}.png", unturned), {24, 25}},
    {property(1011, 1012), litFence,   {24, 25}, onFence},
    {property(1011, 1012), unlitFence, {24, 25}, onFence},
    {property(2072),       litFence,   {24, 25}, onFence},
    {property(2072),       unlitFence, {24, 25}, onFence},
    {property(2074),       litFence,   {24, 25}, onFence},
    {property(2074),       unlitFence, {24, 25}, onFence},
};

bool isFirstPoster(const Look& look) { return look.item.number == 2224; }

const Fit posters[] = {
    {shop(9),        bright("shop_10_{f}_lv{d}_rtr_0{k}{n}.png")},
    {shop(15),       {.frame = "shop_16_rtr_{F}_lv3{n}.png", .when = hasNoWall, .unseen = true},
                     {SceneryCode::overThreeTiles}},
    {shop(15),       bright("shop_16_rtr_{F}_lv3{n}.png"), {SceneryCode::overThreeTiles}},
    {property(1027), dim("mat_blockfence_rtr_0{k}_{F}.png"), {38}},
    {property(2232), only(isFirstPoster, dim("mat_old_wood_fence_rtr_01_{f}.png"))},
    {property(2232), dim("mat_old_wood_fence_rtr_02_{F}.png")},
};

const Fit charms[] = {
    {property(8),    dim("mat_torii_{f}_charm.png"), {40, 41}},
    {property(14),   dim("mat_shrine_charm.png", turned)},
    {property(1027), dim("mat_blockfence_1_charm.png", unturned), {42}},
    {property(2084), dim("mat_old_stone_torii_charm.png", turned)},
    {property(2142), dim("mat_wall_01_charm.png", turned), {47, 48}},
    {property(2143), only(isTurned, dim("mat_wall_02_l_charm.png"))},
    {property(2143), dim("mat_wall_02_charm.png")},
    {property(2148), dim("mat_stone_torii_charm.png", unturned), {43, 44}},
    {property(2149), dim("mat_torii_02_charm.png", unturned), {43, 44}},
    {property(2222), dim("mat_wall_01_charm.png", turned), {49, 50}},
    {property(2232), dim("mat_old_wood_fance_charm.png", turned)},
    {property(2240), bright("mat_haunted_house_charm{n}.png", turned), {45, 46}},
    {property(2241), dim("mat_jp_old_toilet_charm.png", turned)},
    {object(2071),   dim("mat_komainu_01_charm.png", turned)},
    {object(2072),   dim("mat_komainu_02_charm.png", turned)},
    {object(2073),   dim("mat_oinari_statue_01_charm.png", turned)},
    {object(2074),   dim("mat_oinari_statue_02_charm.png", turned)},
};

const Fit graveTub[] = {
    {object(2118), dim("mat_jp_grave_gry_{f}_tub_clean.png"), {}, {{.routine = tendGrave}}},
    {object(2119), dim("mat_jp_grave_blk_{f}_tub_clean.png"), {}, {{.routine = tendGrave}}},
    {object(2123), dim("mat_nekomata_mike_clean.png", turned)},
};

const Ornament rows[] = {
    {nature(2046),         HostRule::lastThatFits,  snow},
    {property(2107),       HostRule::firstThatFits, lightChain},
    {property(2224, 2225), HostRule::lowest,        posters},
    {property(3000),       HostRule::firstThatFits, pearlLights},
    {object(2054),         HostRule::firstThatFits, flags},
    {object(2057, 2058),   HostRule::firstThatFits, halloween},
    {object(2060),         HostRule::lowest,        christmas},
    {object(2120),         HostRule::firstThatFits, graveTub},
    {object(2122),         HostRule::lastThatFits,  charms},
    {object(3000),         HostRule::firstThatFits, pearls},
};
// clang-format on

}  // namespace

const std::span<const Ornament> ornaments = rows;
