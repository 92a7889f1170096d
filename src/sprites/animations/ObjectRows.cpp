/*
 * Supplies the table that tells how town objects are animated. A row pairs an item, or a span of
 * items made with .to(), with a main picture and, where needed, a list of parts such as shadows,
 * smoke, covers and guest routines. A picture's movement is a plain loop, a loop with rests or one
 * of the scripts, and some pictures stand still. {k} appears only in rows for a span, where one
 * row serves several items. Nothing is played here: the rows are plain data handed out through
 * objectRows, and conditions and routines are stored in them as functions to be called later.
 */
#include "sprites/animations/AnimationRows.h"
#include "sprites/animations/Machines.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;
using enum Flip;

// Condition of the first ricePoundingSet row, which also carries a chance of 39. Both tests must
// hold, and build mode is asked about only once the New Year test has passed. The second
// ricePoundingSet row has neither condition nor chance and gives steam instead of figures. Within
// the first row, isUnturned and isTurned choose between two figures that share frames and delay
// but differ in one offset, {2, 2} against {-10, 2}, so a change to the pose or timing has to be
// made in both.
bool poundsRice(const Look& look) { return inNewYear(look) && outsideBuildMode(look); }

// clang-format off
const AnimationRow rows[] = {
    {lanternHouseboat, {"mat_houseboat_0{i}_{f}.png",            {upTo(2), 0.3}, dark}},
    {potatoStewPot, {"mat_pot_fire_0{i}.png",                    {upTo(2), 0.3, {}, "mat_pot_fire03.png"}, frozen,
                     turned}},
    {chocolateFountain, {"mat_choco_fountain_0{i}.png",          {upTo(2), 0.3}, dark, turned}},
    {floatingGhost, {"mat_ghost_{f}_0{i}.png",                   {upTo(3), 0.3}, dark}},
    {gingerbreadMan, {"mat_gingerman_{f}_0{i}.png",              {upTo(3), 0.3}, dark}},
    {goldenDragon, {"mat_golddragon_{f}_0{i}.png",               {upTo(3), 0.5}, dark}},
    {giantKite, {"mat_tako_0{i}_{f}.png",                        {upTo(3), 0.5}, dark}},
    {woodenRowboat, {"mat_boat_{f}_0{i}.png",                    {upTo(2), 0.3}, dark}},
    {djBooth, {"mat_dj_booth_0{i}.png",                          {upTo(2), 0.3}, dark, turned}},
    {standingSantaBalloon, {"mat_santa_balloon_{f}_02_0{i}.png", {upTo(2), 0.3}, dark}},
    {snowmanBalloon, {"mat_santa_balloon_01_0{i}.png",           {upTo(2), 0.3}, dark, turned}},
    {prayingAngelStatue, {"mat_engel_statue_0{i}.png",           {upTo(2), 0.3}, dark, turned}},
    {redCanoe, {"mat_canoe_0{i}.png",                            {upTo(2), 0.3}, dark, turned}},
    {soapBubbleMachine, {"mat_soap_bubble_0{i}.png",             {upTo(4), 0.5}, dark, turned}},
    {circusNeonSign, {"mat_hw_neon_circus_{f}_0{i}.png",         {upTo(2), 0.5}, dark}},
    {watchingCrow, {"mat_hw_object_crow_0{i}_{f}.png",           {upTo(3), 0.3}, dark}},
    {christmasPyramid, {"mat_xmas_pyramid_0{i}.png",             {upTo(2), 0.5}, dark}},
    {woodenSanta, {"mat_wood_santa_0{i}.png",                    {upTo(4), 0.5}, dark, turned}},
    {redPinwheel, {"mat_kazaguruma_0{i}.png",                    {upTo(3), 0.3}, dark, turned}},
    {smilingToothBalloon, {"mat_tooth_baloon_{f}_0{i}.png",      {upTo(2), 0.5}, dark}},

    // With parts, or more than a loop.
    {rabbitGoddessStatue, {"mat_usagikannon_0{i}_{f}.png", resting(upTo(5), 0.3, 3.6), dark}, {
        dusk,
        only(byDay,   {"mat_ef_shiny_0{i}_{f}.png", scripted(statueGlint), lit, never, point(170, 420, unturned)}),
        only(atNight, {"mat_ef_shiny_0{i}_{f}.png", scripted(statueGlint), lit, never, point(150, 385, unturned)}),
        only(byDay,   {"mat_ef_beam_{I}_{f}.png",   scripted(statueBeam),  lit, never, cornerAt(160, 392, unturned)}),
        only(atNight, {"mat_ef_beam_{I}_{f}.png",   scripted(statueBeam),  lit, never, cornerAt(140, 357, unturned)})}},
    {starFestivalBamboo, {"mat_bambooleaf_0{i}_{f}.png",   scripted(rustlingBamboo), dark}},
    {rattlingSkull, {"mat_skull_{f}_0{i}.png",             scripted(chatteringSkull), dark}},
    {wrappedMummy, {"mat_mummy_{f}_0{i}.png",              scripted(wakingMummy), dark}},
    {items::openingTomb, {"mat_tomb_{f}_0{i}.png",                scripted(::openingTomb), dark}},
    {creakingCoffin, {"mat_coffin_{f}_0{i}.png",           rattlingCoffin, dark}},
    {giantSnowGlobe, {"mat_snowdome_{f}.png", {}, dark}, {snowInDome}},
    {newYearBonfire, {.night = dark}, {
        {"mat_dondoyaki_fire_0{i}_{F}.png",  {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_smoke_0{i}_{F}.png", {upTo(5), 0.3}, lit, never, bonfireSmoke}}},
    {swanPedalBoat, {"mat_swanboat_back_{f}_0{i}.png", {upTo(2), 0.3}, dark}, {
        dusk,
        {"mat_swanboat_front_{f}_0{i}.png", {upTo(2), 0.3}, dark}}},
    {portableShrine, {"mat_portable_shrine_{f}.png",       {}, dark}},
    {calicoCatBalloon, {"mat_mike_balloon_0{i}.png", {upTo(2), 0.5}, dark, turned}, {
        {"mat_mike_balloon_shadow_0{i}.png", {upTo(2), 0.5}}}},
    {prizeRoulette, {"mat_hw_roulette_0{i}.png",     scripted(spinningRoulette), dark, turned}},
    {jackInTheBox, {"mat_jackinthebox_0{i}.png",     scripted(springingJack), dark, turned}},
    {circusCannon, {"cannon_0{i}.png",               scripted(firingCannon), dark, turned}},
    {ghostMirror, {"mat_ghost_mirror_0{i}.png",      scripted(hauntedMirror), dark, turned}},
    {firTreeBirdhouse, {"mat_big_firtree_bird_house.png", {}, dark, turned}, {dusk, birdInHouse}},
    {carolChoirStage, {"mat_choir_stage_{f}.png", {},      dark}, {
        {"mat_choir_stage_character_0{i}.png", {upTo(2), 0.5}, lit, unturned}}},

    // With guests.
    {stackedPipes, {"mat_dokan_{f}.png", {}, dark}, {dusk, {.routine = addPipeCats}}},
    {carpStreamers, {"mat_carpstreamer_0{i}_{f}.png", {upTo(2), 0.5}, dark}, {
        dusk,
        byChance(50, {"mat_carpstreamer_cat_0{i}_{f}.png", {upTo(2), 0.5}, dark})}},
    {catFoodStand, {"mat_food_stand.png",      {}, dark, turned}, {dusk, {.routine = addPetsAtStand}}},
    {catWaterStand, {"mat_water_stand.png",    {}, dark, turned}, {dusk, {.routine = addPetsAtStand}}},
    {catFoodBowl, {"mat_food_bowl.png",        {}, dark, turned}, {dusk, extra(30, addPetAtBowl)}},
    {catWaterBowl, {"mat_water_bowl.png",      {}, dark, turned}, {dusk, extra(30, addPetAtBowl)}},
    {automaticCatFountain, {.frame = "mat_auto_water_stand_01.png", .flip = turned, .unseen = true}, {
        extra(30, addPetAtTap),
        {"mat_auto_water_stand_0{i}.png", {upTo(2), 0.3}, dark}}},
    {tallCatScratcher.to(roundCatScratcher), {"mat_cat_scratcher_0{k}.png", {}, dark, turned},
     {dusk, extra(40, addScratchingPet)}},
    {catToyCar, {"mat_cat_car_back.png", {}, dark, turned}, {
        dusk, extra(40, addCatCarDriver), cover("mat_cat_car.png", dark, 5)}},
    {cardboardCatHouse, {"mat_cardboard_house_back.png", {}, dark, turned}, {
        dusk,
        cover("mat_cardboard_house_front_1.png", dark),
        extra(40, addCardboardSleeper),
        extra(40, addCardboardPeeker),
        cover("mat_cardboard_house_front_2.png", dark),
        cover("mat_cardboard_house_roof.png", dark, 5)}},
    {cardboardCatBox.to(orangeFruitBox),     {"mat_cardboard_back_{f}.png", {}, dark}, {
        dusk, extra(40, addPetInBox), cover("mat_cardboard_0{k}_{f}.png", dark, 5)}},
    {ricePoundingSet, {.night = dark, .chance = 39, .when = poundsRice}, {
        dusk,
        only(isUnturned,                     figure("action_3_084_{I}_{f}.png", {{0.5, 0}, {2, 2}, {0.5, 0}},
                                                    {upTo(10), 0.5})),
        only(isTurned,                       figure("action_3_084_{I}_{f}.png", {{0.5, 0}, {-10, 2}, {0.5, 0}},
                                                    {upTo(10), 0.5}))}},
    {ricePoundingSet, {.night = dark}, {
        dusk,
        {"mat_mochiset_steam_0{i}_{f}.png", {upTo(5), 0.5}, dark, never, {{0, 1}, {60, -45}, {0.5, 0}, unturned}}}},
    {playgroundSwings, byChance(30, {"mat_swings_0{i}.png", swinging, dark, unturned}), {
        dusk,
        figure("action_4_005_0{i}.png", offCentre(-160, 60), swinging)}},
    {playgroundSwings, {"mat_swings_0{i}.png", scripted(emptySwing), dark, unturned}},
    {tipiTent, {"mat_tipi_tent.png", {}, dark, turned}, {cover("mat_tipi_tent_flag.png"), {.routine = addTentCats}}},
    {ballTossGame, byChance(30, {"mat_ball_game.png", {}, dark, turned}, outsideBuildMode), {
        dusk,
        figure("action_13_007_0{i}.png", offCentre(100, 10), resting({3, 1, 2}, 0.3, 1.5)),
        {.routine = addThrownBall}}},
    {redClassicCar, {"mat_classic_car_01_back.png", {}, dark, turned}, {
        dusk, {.routine = addWheelOrDriver}, cover("mat_classic_car_01_front.png", dark)}},
    {blueClassicCar, {"mat_classic_car_02_back.png", {}, dark, turned}, {
        dusk, {.routine = addWheelOrDriver}, cover("mat_classic_car_02_front _01.png", dark)}},
};
// clang-format on

}  // namespace

// Objects in one source file are initialised from top to bottom, so rows is complete before this
// line uses it; keep the table above. Initialisers in other source files have no such guarantee.
// Row order matters too: playgroundSwings and ricePoundingSet each have a conditional row first
// and an unconditional one after it. An automaticCatFountain has an unseen main picture, which
// lets the pet be listed ahead of the picture that shows. The tomb row writes items::openingTomb
// and ::openingTomb in full because an item and a script share that name, and the bare word would
// be ambiguous.
const AnimationRows objectRows = rows;
