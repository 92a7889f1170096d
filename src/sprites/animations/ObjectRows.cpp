#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"

namespace {

using itemWords::object;
using enum Night;
using enum Flip;

bool poundsRice(const Look& look) { return inNewYear(look) && outsideBuildMode(look); }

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

    // With parts, or more than a loop.
    {object(101), {"mat_usagikannon_0{i}_{f}.png", resting(upTo(5), 0.3, 3.6), dark}, {
        dusk,
        only(byDay,   {"mat_ef_shiny_0{i}_{f}.png", scripted(statueGlint), lit, never, point(170, 420, unturned)}),
        only(atNight, {"mat_ef_shiny_0{i}_{f}.png", scripted(statueGlint), lit, never, point(150, 385, unturned)}),
        only(byDay,   {"mat_ef_beam_{I}_{f}.png",   scripted(statueBeam),  lit, never, cornerAt(160, 392, unturned)}),
        only(atNight, {"mat_ef_beam_{I}_{f}.png",   scripted(statueBeam),  lit, never, cornerAt(140, 357, unturned)})}},
    {object(1010), {"mat_bambooleaf_0{i}_{f}.png", scripted(rustlingBamboo), dark}},
    {object(2002), {"mat_skull_{f}_0{i}.png",      scripted(chatteringSkull), dark}},
    {object(2003), {"mat_mummy_{f}_0{i}.png",      scripted(wakingMummy), dark}},
    {object(2005), {"mat_tomb_{f}_0{i}.png",       scripted(openingTomb), dark}},
    {object(2006), {"mat_coffin_{f}_0{i}.png",     rattlingCoffin, dark}},
    {object(2009), {"mat_snowdome_{f}.png", {}, dark}, {snowInDome}},
    {object(2023), {.night = dark}, {
        {"mat_dondoyaki_fire_0{i}_{F}.png",  {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_smoke_0{i}_{F}.png", {upTo(5), 0.3}, lit, never, bonfireSmoke}}},
    {object(2029), {"mat_swanboat_back_{f}_0{i}.png", {upTo(2), 0.3}, dark}, {
        dusk,
        {"mat_swanboat_front_{f}_0{i}.png", {upTo(2), 0.3}, dark}}},
    {object(2052), {"mat_portable_shrine_{f}.png", {}, dark}},
    {object(2055), {"mat_mike_balloon_0{i}.png", {upTo(2), 0.5}, dark, turned}, {
        {"mat_mike_balloon_shadow_0{i}.png", {upTo(2), 0.5}}}},
    {object(2090), {"mat_hw_roulette_0{i}.png",  scripted(spinningRoulette), dark, turned}},
    {object(2091), {"mat_jackinthebox_0{i}.png", scripted(springingJack), dark, turned}},
    {object(2092), {"cannon_0{i}.png",           scripted(firingCannon), dark, turned}},
    {object(2093), {"mat_ghost_mirror_0{i}.png", scripted(hauntedMirror), dark, turned}},
    {object(2124), {"mat_big_firtree_bird_house.png", {}, dark, turned}, {dusk, birdInHouse}},
    {object(2127), {"mat_choir_stage_{f}.png", {}, dark}, {
        {"mat_choir_stage_character_0{i}.png", {upTo(2), 0.5}, lit, unturned}}},

    // With guests.
    {object(1007), {"mat_dokan_{f}.png", {}, dark}, {dusk, {.routine = addPipeCats}}},
    {object(1009), {"mat_carpstreamer_0{i}_{f}.png", {upTo(2), 0.5}, dark}, {
        dusk,
        byChance(50, {"mat_carpstreamer_cat_0{i}_{f}.png", {upTo(2), 0.5}, dark})}},
    {object(1020), {"mat_food_stand.png",  {}, dark, turned}, {dusk, {.routine = addPetsAtStand}}},
    {object(1022), {"mat_water_stand.png", {}, dark, turned}, {dusk, {.routine = addPetsAtStand}}},
    {object(1021), {"mat_food_bowl.png",   {}, dark, turned}, {dusk, extra(30, addPetAtBowl)}},
    {object(1023), {"mat_water_bowl.png",  {}, dark, turned}, {dusk, extra(30, addPetAtBowl)}},
    {object(1024), {.frame = "mat_auto_water_stand_01.png", .flip = turned, .unseen = true}, {
        extra(30, addPetAtTap),
        {"mat_auto_water_stand_0{i}.png", {upTo(2), 0.3}, dark}}},
    {object(1030, 1031), {"mat_cat_scratcher_0{k}.png", {}, dark, turned}, {dusk, extra(40, addScratchingPet)}},
    {object(1032), {"mat_cat_car_back.png", {}, dark, turned}, {
        dusk, extra(40, addCatCarDriver), cover("mat_cat_car.png", dark, 5)}},
    {object(1033), {"mat_cardboard_house_back.png", {}, dark, turned}, {
        dusk,
        cover("mat_cardboard_house_front_1.png", dark),
        extra(40, addCardboardSleeper),
        extra(40, addCardboardPeeker),
        cover("mat_cardboard_house_front_2.png", dark),
        cover("mat_cardboard_house_roof.png", dark, 5)}},
    {object(1034, 1035), {"mat_cardboard_back_{f}.png", {}, dark}, {
        dusk, extra(40, addPetInBox), cover("mat_cardboard_0{k}_{f}.png", dark, 5)}},
    {object(2021), {.night = dark, .chance = 39, .when = poundsRice}, {
        dusk,
        only(isUnturned, figure("action_3_084_{I}_{f}.png", {{0.5, 0}, {2, 2}, {0.5, 0}}, {upTo(10), 0.5})),
        only(isTurned,   figure("action_3_084_{I}_{f}.png", {{0.5, 0}, {-10, 2}, {0.5, 0}}, {upTo(10), 0.5}))}},
    {object(2021), {.night = dark}, {
        dusk,
        {"mat_mochiset_steam_0{i}_{f}.png", {upTo(5), 0.5}, dark, never, {{0, 1}, {60, -45}, {0.5, 0}, unturned}}}},
    {object(2036), byChance(30, {"mat_swings_0{i}.png", swinging, dark, unturned}), {
        dusk,
        figure("action_4_005_0{i}.png", offCentre(-160, 60), swinging)}},
    {object(2036), {"mat_swings_0{i}.png", scripted(emptySwing), dark, unturned}},
    {object(2053), {"mat_tipi_tent.png", {}, dark, turned}, {cover("mat_tipi_tent_flag.png"), {.routine = addTentCats}}},
    {object(2089), byChance(30, {"mat_ball_game.png", {}, dark, turned}, outsideBuildMode), {
        dusk,
        figure("action_13_007_0{i}.png", offCentre(100, 10), resting({3, 1, 2}, 0.3, 1.5)),
        {.routine = addThrownBall}}},
    {object(2114), {"mat_classic_car_01_back.png", {}, dark, turned}, {
        dusk, {.routine = addWheelOrDriver}, cover("mat_classic_car_01_front.png", dark)}},
    {object(2115), {"mat_classic_car_02_back.png", {}, dark, turned}, {
        dusk, {.routine = addWheelOrDriver}, cover("mat_classic_car_02_front _01.png", dark)}},
};
// clang-format on

}  // namespace

const AnimationRows objectRows = rows;
