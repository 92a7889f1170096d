/*
 * Lists the plants, waters and trees that move or have visitors. The first group loops two or
 * three frames of the item's own picture, with a dark copy in step at night except for
 * stoneGardenPond, which stays lit. A range such as straightRiver to riverPool shares one row, {k}
 * giving the item's place in it. The second group adds guests, smoke and lights as parts; those
 * listed after dusk are not covered by the item's dark copy and bring their own night look where
 * they need one.
 */
#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;
using enum Flip;

// clang-format off
const AnimationRow rows[] = {
    {straightRiver.to(riverPool),         {"mat_river_0{k}_{f}_0{i}.png",               {upTo(2), 0.3}, dark}},
    {riverMouth,                          {"mat_river_08_{f}_0{i}.png",                 {upTo(2), 0.3}, dark}},
    {riverCurve,                          {"mat_river_09_{f}_0{i}.png",                 {upTo(2), 0.3}, dark}},
    {wasabiField,                         {"mat_wasabi_0{i}.png",                       {upTo(2), 0.3}, dark, turned}},
    {riverWaterfall,                      {"mat_river_waterfall_0{i}.png",              {upTo(3), 0.3}, dark, turned}},
    {catPond,                             {"mat_catpond_0{i}_{f}.png",                  {upTo(2), 0.3}, dark}},
    {watersideGrass,                      {"mat_waterside_grass_river_01_{F}_0{i}.png", {upTo(2), 0.3}, dark}},
    {pampasGrass,                         {"mat_susuki_0{i}.png",                       {upTo(2), 0.5}, dark}},
    {stoneGardenPond,                     {"mat_pond_0{i}_{f}.png",                     {upTo(3), 0.3}, lit}},
    {hauntedTree,                         {"mat_horror_tree_{f}_0{i}.png",              {upTo(3), 0.3}, dark}},
    {waterLilyLeaves,                     {"mat_waterlily_river_01_{F}_0{i}.png",       {upTo(2), 0.3}, dark}},
    {waterHyacinth,                       {"mat_waterhyacinth_01_{F}_0{i}.png",         {upTo(2), 0.3}, dark}},
    {stoneWaterPatch.to(clearWaterPatch), {"mat_waterplace_0{k}_{f}_0{i}.png",          {upTo(2), 0.3}, dark}},
    {whiteLightTree,                      {"mat_white_tree_0{i}.png",                   {upTo(2), 0.5}, dark, turned}},
    {seashoreEdge.to(deepSea),            {"mat_sea_0{k}_0{i}.png",                     {upTo(2), 0.3}, dark, turned}},
    {pumpkinGhostTree,                    {"mat_hw_tree_0{i}.png",                      {upTo(2), 0.3}, dark, turned}},
    {animalChristmasTree,                 {"mat_animal_xmastree_0{i}.png",              {upTo(2), 0.3}, dark, turned}},

    // With guests and lights.
    {blueHydrangeaBush,      {"mat_hydrangea_{f}.png", {}, dark}, {dusk, {.chance = 30, .routine = addAnimalPair}}},
    {monkeyHotSpring,        {"mat_monky_hotspring_{f}_0{i}.png", {upTo(3), 0.3}, dark}, {
        dusk,
        {.routine = addMonkeys},
        {"mat_monky_hotspring_smoke_0{i}.png", {upTo(3), 0.5}, dark, turned}}},
    {dandelionPatch,         {"mat_dandelion.png", scripted(blowingDandelion), dark, turned}},
    {foxtailGrass,           byChance(40, {"mat_setaria.png", scripted(swayingFoxtail), dark, turned})},
    {foxtailGrass,           byChance(50, {"mat_setaria.png", {}, dark, turned}), {
        {"mat_setaria_cat_b_0{i}.png", scripted(pouncingCat, 4)}}},
    {foxtailGrass,           {"mat_setaria.png", {}, dark, turned}, {{.routine = addFoxtailGame}}},
    {tallCatGrass,           {"mat_catgrass.png", {}, dark, turned}, {
        dusk,
        byChance(30, {"mat_catgrass_cat_0{i}.png", scripted(nibblingCat), dark})}},
    {acornPile,              {"mat_donguri.png", {}, dark, turned}, {
        dusk,
        byChance(50, figure("mat_donguri_0{i}.png", centre, scripted(rollingAcorn)))}},
    {pinkHydrangeaBush.to(rainbowHydrangeaBush), {.night = dark, .flip = turned},
     {dusk, {.chance = 30, .routine = addAnimalPair}}},
    {catFlowerBed,           {"mat_cat_flower_bed.png", {}, dark, turned},
     {dusk, {.chance = 40, .routine = addFlowerBedCat}}},
    {decoratedChristmasTree, {"mat_xmastree_{f}.png"}, {
        {.frame = "mat_xmastree_light_02_0{i}_{f}.png", .loop = scripted(treeLights), .at = standingInMiddle(120)},
        {.frame = "mat_xmastree_light_01_0{i}_{f}.png", .loop = scripted(treeSparkle), .at = standingInMiddle(120)}}},
};
// clang-format on

}  // namespace

// The order of the rows decides the odds for foxtailGrass. The first row wins 40 times in 100; the
// second is tried only in the other 60 and wins half of them, so the pouncing cat comes 30 times
// in 100; the last row has no chance to lose and takes the remaining 30. It has to stay last, or
// the two before it would not be reached. For the hydrangeas the 30 belongs to a part instead: the
// bush is always shown, and only the animal pair depends on the lot.
const AnimationRows natureRows = rows;
