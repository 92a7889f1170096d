#include "sprites/animations/AnimationRows.h"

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
};
// clang-format on

}  // namespace

const AnimationRows natureRows = rows;
