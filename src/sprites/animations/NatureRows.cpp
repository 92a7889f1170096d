#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"

namespace {

using itemWords::nature;
using enum Night;
using enum Flip;

// clang-format off
const AnimationRow rows[] = {
    {nature(6, 12),      {"mat_river_0{k}_{f}_0{i}.png",               {upTo(2), 0.3}, dark}},
    {nature(24),         {"mat_river_08_{f}_0{i}.png",                 {upTo(2), 0.3}, dark}},
    {nature(25),         {"mat_river_09_{f}_0{i}.png",                 {upTo(2), 0.3}, dark}},
    {nature(36),         {"mat_wasabi_0{i}.png",                       {upTo(2), 0.3}, dark, turned}},
    {nature(41),         {"mat_river_waterfall_0{i}.png",              {upTo(3), 0.3}, dark, turned}},
    {nature(1011),       {"mat_catpond_0{i}_{f}.png",                  {upTo(2), 0.3}, dark}},
    {nature(1020),       {"mat_waterside_grass_river_01_{F}_0{i}.png", {upTo(2), 0.3}, dark}},
    {nature(1026),       {"mat_susuki_0{i}.png",                       {upTo(2), 0.5}, dark}},
    {nature(2003),       {"mat_pond_0{i}_{f}.png",                     {upTo(3), 0.3}, lit}},
    {nature(2006),       {"mat_horror_tree_{f}_0{i}.png",              {upTo(3), 0.3}, dark}},
    {nature(2010),       {"mat_waterlily_river_01_{F}_0{i}.png",       {upTo(2), 0.3}, dark}},
    {nature(2011),       {"mat_waterhyacinth_01_{F}_0{i}.png",         {upTo(2), 0.3}, dark}},
    {nature(2013, 2014), {"mat_waterplace_0{k}_{f}_0{i}.png",          {upTo(2), 0.3}, dark}},
    {nature(2044),       {"mat_white_tree_0{i}.png",                   {upTo(2), 0.5}, dark, turned}},
    {nature(2053, 2056), {"mat_sea_0{k}_0{i}.png",                     {upTo(2), 0.3}, dark, turned}},
    {nature(2070),       {"mat_hw_tree_0{i}.png",                      {upTo(2), 0.3}, dark, turned}},
    {nature(2097),       {"mat_animal_xmastree_0{i}.png",              {upTo(2), 0.3}, dark, turned}},

    // With guests and lights.
    {nature(26),   {"mat_hydrangea_{f}.png", {}, dark}, {dusk, {.chance = 30, .routine = addAnimalPair}}},
    {nature(43),   {"mat_monky_hotspring_{f}_0{i}.png", {upTo(3), 0.3}, dark}, {
        dusk,
        {.routine = addMonkeys},
        {"mat_monky_hotspring_smoke_0{i}.png", {upTo(3), 0.5}, dark, turned}}},
    {nature(1016), {"mat_dandelion.png", scripted(blowingDandelion), dark, turned}},
    {nature(1017), byChance(40, {"mat_setaria.png", scripted(swayingFoxtail), dark, turned})},
    {nature(1017), byChance(50, {"mat_setaria.png", {}, dark, turned}), {
        {"mat_setaria_cat_b_0{i}.png", scripted(pouncingCat, 4)}}},
    {nature(1017), {"mat_setaria.png", {}, dark, turned}, {{.routine = addFoxtailGame}}},
    {nature(1018), {"mat_catgrass.png", {}, dark, turned}, {
        dusk,
        byChance(30, {"mat_catgrass_cat_0{i}.png", scripted(nibblingCat), dark})}},
    {nature(1019), {"mat_donguri.png", {}, dark, turned}, {
        dusk,
        byChance(50, figure("mat_donguri_0{i}.png", centre, scripted(rollingAcorn)))}},
    {nature(1033, 1036), {.night = dark, .flip = turned}, {dusk, {.chance = 30, .routine = addAnimalPair}}},
    {nature(1042), {"mat_cat_flower_bed.png", {}, dark, turned}, {dusk, {.chance = 40, .routine = addFlowerBedCat}}},
    {nature(2008), {"mat_xmastree_{f}.png"}, {
        {.frame = "mat_xmastree_light_02_0{i}_{f}.png", .loop = scripted(treeLights), .at = standingInMiddle(120)},
        {.frame = "mat_xmastree_light_01_0{i}_{f}.png", .loop = scripted(treeSparkle), .at = standingInMiddle(120)}}},
};
// clang-format on

}  // namespace

const AnimationRows natureRows = rows;
