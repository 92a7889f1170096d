/*
 * Lists the ground tiles that change by themselves. The disco floors are lit and so stay bright at
 * night, while sparklingSnowPath gets a dark copy. smallLightFloor has a row for the night only;
 * by day it falls back on its still picture.
 */
#include "sprites/animations/AnimationRows.h"

#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;

// clang-format off
const AnimationRow rows[] = {
    {redDiscoFloor, {"mat_tile_light_01_0{i}.png",    {upTo(4), 0.3}, lit}},
    {blueDiscoFloor, {"mat_tile_light_02_0{i}.png",   {upTo(2), 0.5}, lit}},
    {greenDiscoFloor, {"mat_tile_light_03_0{i}.png",  {upTo(4), 0.3}, lit}},
    {yellowDiscoFloor, {"mat_tile_light_04_0{i}.png", {upTo(2), 0.5}, lit}},
    {sparklingSnowPath, {"mat_tile_14_2_0{i}.png",    {upTo(2), 0.3}, dark, Flip::turned}},
    {smallLightFloor, {.frame = "mat_small_light_tile_ef_0{i}.png", .loop = {upTo(2), 0.3}, .flip = Flip::turned,
                       .when = atNight}},
};
// clang-format on

}  // namespace

const AnimationRows groundRows = rows;
