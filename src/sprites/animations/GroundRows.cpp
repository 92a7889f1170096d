#include "sprites/animations/AnimationRows.h"

namespace {

using itemWords::ground;
using enum Night;

// clang-format off
const AnimationRow rows[] = {
    {ground(2019), {"mat_tile_light_01_0{i}.png", {upTo(4), 0.3}, lit}},
    {ground(2020), {"mat_tile_light_02_0{i}.png", {upTo(2), 0.5}, lit}},
    {ground(2021), {"mat_tile_light_03_0{i}.png", {upTo(4), 0.3}, lit}},
    {ground(2022), {"mat_tile_light_04_0{i}.png", {upTo(2), 0.5}, lit}},
    {ground(2049), {"mat_tile_14_2_0{i}.png",     {upTo(2), 0.3}, dark, Flip::turned}},
    {ground(2061), {.frame = "mat_small_light_tile_ef_0{i}.png", .loop = {upTo(2), 0.3}, .flip = Flip::turned,
                    .when = atNight}},
};
// clang-format on

}  // namespace

const AnimationRows groundRows = rows;
