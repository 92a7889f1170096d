#include "sprites/animations/AnimationRows.h"

namespace {

using itemWords::object;
using enum Night;
using enum Flip;

// clang-format off
const AnimationRow rows[] = {
    {object(1008), {"mat_houseboat_0{i}_{f}.png",        {upTo(2), 0.3}, dark}},
    {object(1013), {"mat_pot_fire_0{i}.png",             {upTo(2), 0.3, {}, "mat_pot_fire03.png"}, frozen, turned}},
    {object(1014), {"mat_choco_fountain_0{i}.png",       {upTo(2), 0.3}, dark, turned}},
    {object(2004), {"mat_ghost_{f}_0{i}.png",            {upTo(3), 0.3}, dark}},
    {object(2013), {"mat_gingerman_{f}_0{i}.png",        {upTo(3), 0.3}, dark}},
    {object(2020), {"mat_golddragon_{f}_0{i}.png",       {upTo(3), 0.5}, dark}},
    {object(2025), {"mat_tako_0{i}_{f}.png",             {upTo(3), 0.5}, dark}},
    {object(2030), {"mat_boat_{f}_0{i}.png",             {upTo(2), 0.3}, dark}},
    {object(2051), {"mat_dj_booth_0{i}.png",             {upTo(2), 0.3}, dark, turned}},
    {object(2061), {"mat_santa_balloon_{f}_02_0{i}.png", {upTo(2), 0.3}, dark}},
    {object(2062), {"mat_santa_balloon_01_0{i}.png",     {upTo(2), 0.3}, dark, turned}},
    {object(2064), {"mat_engel_statue_0{i}.png",         {upTo(2), 0.3}, dark, turned}},
    {object(2084), {"mat_canoe_0{i}.png",                {upTo(2), 0.3}, dark, turned}},
    {object(2085), {"mat_soap_bubble_0{i}.png",          {upTo(4), 0.5}, dark, turned}},
    {object(2088), {"mat_hw_neon_circus_{f}_0{i}.png",   {upTo(2), 0.5}, dark}},
    {object(2094), {"mat_hw_object_crow_0{i}_{f}.png",   {upTo(3), 0.3}, dark}},
    {object(2105), {"mat_xmas_pyramid_0{i}.png",         {upTo(2), 0.5}, dark}},
    {object(2108), {"mat_wood_santa_0{i}.png",           {upTo(4), 0.5}, dark, turned}},
    {object(2121), {"mat_kazaguruma_0{i}.png",           {upTo(3), 0.3}, dark, turned}},
    {object(3004), {"mat_tooth_baloon_{f}_0{i}.png",     {upTo(2), 0.5}, dark}},
};
// clang-format on

}  // namespace

const AnimationRows objectRows = rows;
