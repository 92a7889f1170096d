/*
 * Holds the tables that say how an ornament looks on each host it can lie on. fitToHost finds the
 * ornament's entry in rows by item, then takes the first Fit whose host, condition and chance all
 * agree, so a row with a condition or a chance must stand above the plain row for the same host.
 * The numbers in braces after the picture are the code answered for an unturned and a turned host:
 * {19, 18} gives 19 or 18, {1} gives 1 for both, and leaving them out gives SceneryCode::none. A
 * host that is not listed leaves the sprite alone.
 */
#include "sprites/animations/Scripts.h"
#include "sprites/night/NightLook.h"
#include "sprites/scenery/Ornaments.h"
#include "town/ItemNames.h"

using namespace engine;

namespace {

using namespace items;
using enum Night;
using enum Flip;

constexpr Loop blink{upTo(2), 0.3}, slowBlink{upTo(2), 0.5}, twinkle{upTo(3), 0.3};

constexpr Part dim(std::string_view frame, Flip flip = never) { return {frame, {}, dark, flip}; }
// Takes the flip before the loop, while Part itself holds the loop second and the flip last.
// Without a loop the part gets an empty one.
constexpr Part bright(std::string_view frames, Flip flip = never, const Loop& loop = {}) {
    return {frames, loop, lit, flip};
}
// By day the condition fails, so the search goes on to the next row for the same host. Such a row
// therefore needs an unlit one below it.
constexpr Part lights(std::string_view frames, Flip flip, const Loop& loop) {
    return only(atNight, bright(frames, flip, loop));
}

// The design level is the host's, not the ornament's. Levels 1 and 2 pass, and from 3 on the next
// row for the theater is taken.
bool hasNoWall(const Look& look) { return look.design < 3; }

// Runs as a routine among the parts of a gravestone's fit, after the tub's own picture has been
// put on. By day it adds nothing.
void addCleanSouls(Sprite& tub, const Look& look) {
    if (look.night) addSouls(tub, look, "jp_tomb_ef_ghost_clean_0{i}.png", look.unit);
}

// clang-format off
const Fit snow[] = {
    {roundLeafTree,                           dim("mat_snow_tree_01.png", unturned), {19, 18}},
    {tallPoplarTree,                          dim("mat_snow_tree_02.png", unturned)},
    {broadOakTree,                            dim("mat_snow_tree_03.png", unturned)},
    {redMapleTree,                            dim("mat_snow_autumnleaves.png", unturned), {1}},
    {yellowGinkgoTree,                        dim("mat_snow_mat_ginkgoleaf.png", unturned), {1}},
    {oldPineTree,                             dim("mat_snow_pinetree.png", turned), {2}},
    {monkeyHotSpring,                         dim("mat_monky_hotspring_snow.png", turned),
     {SceneryCode::overFourTiles}},
    {silverVineTree,                          dim("mat_snow_matatabi.png", unturned), {3}},
    {goldenGinkgoTree,                        dim("mat_snow_mat_ginkgoleaf.png", turned), {1}},
    {scarletMapleTree,                        dim("mat_snow_autumnleaves.png", turned), {1}},
    {bambooGrove,                             dim("mat_snow_bamboo.png", turned)},
    {pinkAzaleaBush,                          dim("mat_snow_azalea_01.png", turned), {2}},
    {coneTopiary,                             dim("mat_snow_topiar_02.png", unturned)},
    {ballTopiary,                             dim("mat_snow_topiar_01.png", turned), {5, 4}},
    {doubleBallTopiary,                       dim("mat_snow_topiar_01_02.png", turned)},
    {winterCherryTree,                        dim("mat_snow_cherry_blossoms_03.png", turned), {1}},
    {winterWeepingCherry,                     dim("mat_snow_cweepingcherry_02.png", turned), {30}},
    {giantFirTree,                            dim("mat_snow_big_firtree.png", turned)},
    {ironStreetLight,                         dim("mat_snow_electric_light.png", turned), {7, 6}},
    {whitePicketFence,                        dim("mat_snow_fence_a.png", turned), {8, 9}},
    {redBrickFence.to(logRailFence),          dim("mat_snow_fence_a.png", unturned), {9, 8}},
    {twinStreetLight.to(modernStreetLight),   dim("mat_snow_electric_light.png", unturned), {6, 7}},
    {ironRoseFence,                           dim("mat_snow_fence_04.png", unturned), {11, 10}},
    {whiteLatticeFence.to(brownLatticeFence), dim("mat_snow_fence_b.png", unturned), {13, 12}},
    {stumpFence,                              dim("mat_snow_fence_stump.png", turned), {14, 15}},
    {whiteGardenFence.to(pinkGardenFence),    dim("mat_snow_fence_wood.png", unturned), {16, 17}},
    {redBrickHouse,                           bright("mat_snow_brickhouse_01{n}.png", turned), {52, 51}},
    {snowmanBrickHouse,                       bright("mat_snnow_brickhouse_02{n}.png", turned), {51, 52}},
    {christmasHorseStable,                    bright("mat_snow_stable_top{n}.png", turned)},
    {gardenTeaHut,                            bright("mat_snow_gardenhut{n}.png", turned)},
    {christmasToyShop,                        bright("mat_snow_toyshop_02{n}.png", unturned), {51, 52}, {
        cover("mat_snow_toyshop_02_santa{n}.png")}},
    {firTreeBirdhouse,                        dim("mat_snow_big_firtree.png", turned), {}, {
        cover("mat_snow_big_firtree_bird_house.png", dark), birdInHouse}},
    {christmasTreeTruck,                      bright("mat_snow_xmas_car{n}.png", turned)},
};

// No row gives codes, so fitToHost answers none here even though it has dressed the sprite; none
// does not mean that no host was found.
const Fit flags[] = {
    {roundLeafTree,  dim("mat_flag_tree_01.png", turned)},
    {tallPoplarTree, dim("mat_flag_tree_02.png", unturned)},
    {broadOakTree,   dim("mat_flag_tree_03.png", turned)},
    {coneTopiary,    dim("mat_flag_topiar_01.png", turned)},
};

// One table serves the whole range of Halloween ornaments: {k} becomes the item's serial number
// within the range given in rows, so each of them needs a picture for each of these four hosts.
const Fit halloween[] = {
    {roundLeafTree,  bright("mat_hw_deco_0{k}_tree_02{n}.png", turned)},
    {tallPoplarTree, bright("mat_hw_deco_0{k}_tree_03{n}.png", unturned)},
    {broadOakTree,   bright("mat_hw_deco_0{k}_tree_01{n}.png", turned), {1}},
    {coneTopiary,    bright("mat_hw_deco_0{k}_topiar_01{n}.png", turned)},
};

// Shared by the light chain and the pearl lights. It has to come before unlitTopiary in both
// tables, or the plain row would match at night too and the blinking would not be seen.
const Fit litTopiary{coneTopiary, lights("mat_light_topiar_ef_0{i}.png", turned, blink)};
const Fit unlitTopiary{coneTopiary, bright("mat_light_topiar_01.png", turned)};

// Hosts come in pairs, lit row first. A round-leaf tree at night takes the blinking two-frame
// picture, and by day falls through to the still one.
const Fit lightChain[] = {
    {roundLeafTree, lights("mat_light_tree_01_ef_0{i}.png", turned, blink)},
    {roundLeafTree, bright("mat_light_tree_01.png", turned)},
    {tallPoplarTree, lights("mat_light_tree_02_ef_0{i}.png", unturned, blink)},
    {tallPoplarTree, bright("mat_light_tree_02.png", unturned)},
    {broadOakTree, lights("mat_light_tree_03_ef_0{i}.png", turned, blink)},
    {broadOakTree, bright("mat_light_tree_03.png", turned)},
    litTopiary,
    unlitTopiary,
};

// The trees need one row each, as their pictures carry no condition on the time of day. Only the
// topiary, borrowed from the light chain, comes as a pair.
const Fit pearlLights[] = {
    {roundLeafTree, bright("mat_pearl_01_tree_01{n}.png", unturned), {31, 32}},
    {tallPoplarTree, bright("mat_pearl_01_tree_02{n}.png", unturned), {33, 34}},
    {broadOakTree, bright("mat_pearl_01_tree_03{n}.png", turned), {35, 36}},
    litTopiary,
    unlitTopiary,
};

// The tree codes equal those of pearlLights, so both kinds of pearls are moved alike on the same
// tree. The topiary borrows the picture from flags, but marked lit instead of dark.
const Fit pearls[] = {
    {roundLeafTree,  bright("mat_pearl_02_tree_01{n}.png", unturned), {31, 32}},
    {tallPoplarTree, bright("mat_pearl_02_tree_02{n}.png", unturned), {33, 34}},
    {broadOakTree,   bright("mat_pearl_02_tree_03{n}.png", turned), {35, 36}},
    {coneTopiary,    bright("mat_flag_topiar_01.png", turned)},
};

constexpr Part litFence = lights("mat_x_deco_fence_1_ef_back_0{i}.png", unturned, {upTo(4), 0.2});
constexpr Part unlitFence = bright("mat_x_deco_fence_1.png", unturned);
// Hangs on the lit and the unlit fence rows alike, so it carries the night condition itself
// instead of relying on the row that was chosen.
const Parts onFence = {only(atNight, {"mat_x_deco_fence_1_ef_front_0{i}.png", {upTo(7), 0.3}, lit, never, centre, 5})};

// Most lit pictures stand directly above their unlit ones, and swapping a pair would hide the
// lights. The two winter cherries use chance instead: the first row wins half the time, and a
// failed roll falls to the second, which has no chance of its own to fail. The roll is made anew
// at each fitting, so the same tree can change its picture. The windmill plays its frames as 1, 3,
// 4, 2 and answers 26, or 27 when turned.
const Fit christmas[] = {
    {roundLeafTree,                           lights("mat_x_deco_tree_01_ef_0{i}.png", unturned, twinkle), {20, 1}},
    {roundLeafTree,                           bright("mat_x_deco_tree_01.png", unturned), {20, 1}},
    {tallPoplarTree,                          lights("mat_x_deco_tree_02_ef_0{i}.png", unturned, twinkle), {1}},
    {tallPoplarTree,                          bright("mat_x_deco_tree_02.png", unturned), {1}},
    {broadOakTree,                            lights("mat_x_deco_tree_03_ef_0{i}.png", unturned, twinkle), {1}},
    {broadOakTree,                            bright("mat_x_deco_tree_03.png", unturned), {1}},
    {whiteBirchTree,                          bright("mat_x_deco_whitebirch_ef_0{i}.png", unturned, blink)},
    {coneTopiary,                             lights("mat_x_deco_topiar_02_ef_0{i}.png", unturned, twinkle), {21, 22}},
    {coneTopiary,                             bright("mat_x_deco_topiar_02.png", unturned), {21, 22}},
    {ballTopiary,                             lights("mat_x_deco_topiar_01_ef_0{i}.png", turned, twinkle)},
    {ballTopiary,                             bright("mat_x_deco_topiar_01.png", turned)},
    {doubleBallTopiary,                       lights("mat_x_deco_topiar_01_2_ef_0{i}.png", turned, twinkle)},
    {doubleBallTopiary,                       bright("mat_x_deco_topiar_01_2.png", turned)},
    {winterCherryTree,                        byChance(50, bright("mat_x_deco_cherry_blossoms_03_01_0{i}.png", turned,
                                                                  slowBlink))},
    {winterCherryTree,                        bright("mat_x_deco_cherry_blossoms_03_02_0{i}.png", turned, slowBlink)},
    {winterWeepingCherry,                     byChance(50, bright("mat_x_deco_weepingcherry_02_01_0{i}.png", turned,
                                                                  slowBlink))},
    {winterWeepingCherry,                     bright("mat_x_deco_weepingcherry_02_02_0{i}.png", turned, slowBlink)},
    {littleFirTree,                           lights("mat_x_deco_little_firtree_ef_0{i}.png", unturned, twinkle), {23}},
    {littleFirTree,                           bright("mat_x_deco_little_firtree.png", unturned), {23}},
    {whitePicketFence,                        bright("mat_x_deco_fence.png", turned)},
    {dutchWindmill,                           bright("mat_x_deco_windmil_ef_0{i}.png", turned, {{1, 3, 4, 2}, 0.2}),
                           {SceneryCode::overTwoTiles, SceneryCode::overTwoTilesTurned}},
    {redBrickFence.to(logRailFence),          bright("mat_x_deco_fence.png", unturned)},
    {ironRoseFence,                           bright("mat_x_deco_fence_04{n}.png", unturned), {24, 25}},
    {whiteLatticeFence.to(brownLatticeFence), litFence,   {24, 25}, onFence},
    {whiteLatticeFence.to(brownLatticeFence), unlitFence, {24, 25}, onFence},
    {whiteGardenFence,                        litFence,   {24, 25}, onFence},
    {whiteGardenFence,                        unlitFence, {24, 25}, onFence},
    {blueGardenFence,                         litFence,   {24, 25}, onFence},
    {blueGardenFence,                         unlitFence, {24, 25}, onFence},
};

// look.item is the ornament here, because fitToHost replaces the host's item with it before the
// conditions are tried.
bool isFirstPoster(const Look& look) { return look.item == oldFilmPoster; }

// The first theater row serves hosts below design level 3 and marks the part unseen, though it
// names the same level 3 picture as the row below. On the plank fence the old film poster has a
// picture of its own, while the other posters in the range share the second row. {d} is the host's
// design level and {k} the poster's number within its range.
const Fit posters[] = {
    {pennyCandyStore,   bright("shop_10_{f}_lv{d}_rtr_0{k}{n}.png")},
    {movieTheater,      {.frame = "shop_16_rtr_{F}_lv3{n}.png", .when = hasNoWall, .unseen = true},
                     {SceneryCode::overThreeTiles}},
    {movieTheater,      bright("shop_16_rtr_{F}_lv3{n}.png"), {SceneryCode::overThreeTiles}},
    {concreteBlockWall, dim("mat_blockfence_rtr_0{k}_{F}.png"), {38}},
    {oldPlankFence,     only(isFirstPoster, dim("mat_old_wood_fence_rtr_01_{f}.png"))},
    {oldPlankFence,     dim("mat_old_wood_fence_rtr_02_{F}.png")},
};

// The short white wall has a separate drawing for its turned side, so the row that tests isTurned
// must come first. The long white wall and the tiled-roof wall share a picture but not their
// codes: 47 and 48 for one, 49 and 50 for the other. The two great gates do the reverse, with
// different pictures and the same 43 and 44.
const Fit charms[] = {
    {redToriiGate,      dim("mat_torii_{f}_charm.png"), {40, 41}},
    {littleShrine,      dim("mat_shrine_charm.png", turned)},
    {concreteBlockWall, dim("mat_blockfence_1_charm.png", unturned), {42}},
    {oldStoneTorii,     dim("mat_old_stone_torii_charm.png", turned)},
    {longWhiteWall,     dim("mat_wall_01_charm.png", turned), {47, 48}},
    {shortWhiteWall,    only(isTurned, dim("mat_wall_02_l_charm.png"))},
    {shortWhiteWall,    dim("mat_wall_02_charm.png")},
    {greatStoneTorii,   dim("mat_stone_torii_charm.png", unturned), {43, 44}},
    {greatRedTorii,     dim("mat_torii_02_charm.png", unturned), {43, 44}},
    {tiledRoofWall,     dim("mat_wall_01_charm.png", turned), {49, 50}},
    {oldPlankFence,     dim("mat_old_wood_fance_charm.png", turned)},
    {hauntedHouse,      bright("mat_haunted_house_charm{n}.png", turned), {45, 46}},
    {oldOutdoorToilet,  dim("mat_jp_old_toilet_charm.png", turned)},
    {leftGuardianLion,  dim("mat_komainu_01_charm.png", turned)},
    {rightGuardianLion, dim("mat_komainu_02_charm.png", turned)},
    {leftFoxStatue,     dim("mat_oinari_statue_01_charm.png", turned)},
    {rightFoxStatue,    dim("mat_oinari_statue_02_charm.png", turned)},
};

// The gravestones name {f} in their pictures and so need no flip. Their extra part has a routine
// in place of a frame; the cat has none, so no souls appear over it.
const Fit graveTub[] = {
    {grayGravestone, dim("mat_jp_grave_gry_{f}_tub_clean.png"), {}, {{.routine = addCleanSouls}}},
    {blackGravestone, dim("mat_jp_grave_blk_{f}_tub_clean.png"), {}, {{.routine = addCleanSouls}}},
    {twoTailedCat, dim("mat_nekomata_mike_clean.png", turned)},
};

// The first entry whose range contains the item wins, so ranges must not overlap. The range also
// sets where {k} starts counting, so widening it at the front renumbers the pictures. Entries only
// point at the tables above and copy nothing.
const Ornament rows[] = {
    {snowCover,                                 snow},
    {treeLightChain,                            lightChain},
    {oldFilmPoster.to(oldDrinkPoster),          posters},
    {pearlTreeLights,                           pearlLights},
    {treeFlagString,                            flags},
    {pumpkinTreeOrnaments.to(batTreeOrnaments), halloween},
    {christmasGarlandSet,                       christmas},
    {graveWaterTub,                             graveTub},
    {paperTalisman,                             charms},
    {pearlTreeOrnaments,                        pearls},
};
// clang-format on

}  // namespace

// A const at namespace scope is normally private to its source file; the extern declaration in
// Ornaments.h is what lets fitToHost link to it.
const std::span<const Ornament> ornaments = rows;
