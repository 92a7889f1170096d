/*
 * Lists the facilities that move. elementarySchool swaps its own picture, with separate rows for
 * day and night; ferryPier keeps a still base and moves three parts on it.
 */
#include "sprites/animations/AnimationRows.h"

#include "town/ItemNames.h"

namespace {

using namespace items;

// Two frames of 0.3 seconds, so a lap takes 0.6.
constexpr Loop flutter{upTo(2), 0.3};

// clang-format off
const AnimationRow rows[] = {
    {elementarySchool, {.frame = "public_06_{f}_{i}.png", .loop = flutter, .when = byDay}},
    {elementarySchool, {.frame = "public_06_{f}_0{i}_ef.png", .loop = flutter, .when = atNight}},
    {ferryPier, {"public_07_{f}{n}.png"}, {
        {.frame = "public_07_{f}_ef_0{i}.png", .loop = flutter, .at = standingInMiddle(190)},
        {.frame = "public_07_{f}_flag_0{i}{n}.png", .loop = flutter, .at = {{0, 1}, {460, -10}, {1, 1}, Flip::turned}},
        {.frame = "public_07_{f}_water_0{i}{n}.png", .loop = flutter, .at = standing(250, 23, Flip::turned)}}},
};
// clang-format on

}  // namespace

// The extern declaration in the header makes this const visible to the other files.
const AnimationRows facilityRows = rows;
