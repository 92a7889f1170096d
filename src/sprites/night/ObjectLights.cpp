#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "sprites/night/NightLook.h"

namespace {

using namespace itemWords;
using enum Night;
using enum Flip;

// They keep their distances on the small set of sheets too.
void addGraveSouls(engine::Sprite& grave, const Look& look) { addSouls(grave, look, "jp_tomb_ef_ghost_0{i}.png", 1); }

// clang-format off
const AnimationRow objectLights[] = {
    {object(1004), {"mat_soft_ef_{f}.png"}},
    {object(1011), {"mat_dumpling_stand_ef.png"}},
    {object(1025), {"mat_catdoll_girlfes_stand_ef.png"}},
    {object(2007), {"mat_candy_{f}_ef.png"}},
    {object(2012), {"mat_nutcracker_{f}_ef.png"}},
    {object(2014), {"mat_bigsnowman_{f}_ef.png"}},
    {object(2056), {"mat_altar_of_the_dead_ef_{f}.png"}},
    {object(2063), {"mat_santa_balloon_big_ef.png"}},
    {object(2065), {"mat_seven_gods_{f}_ef.png"}},
    {object(2083), {"mat_ballon_deco_cb_summer_ef.png"}},
    {object(2099), {"mat_straw_goat_ef.png"}},
    {object(2102), {"mat_ice_sculpture_01_ef.png"}},
    {object(2103), {"mat_ice_sculpture_02_ef.png"}},
    {object(2104), {"mat_wood_xmastree_ef.png"}},
    {object(2116), {"mat_tram_ef.png"}},
    {object(2129), {"mat_xmas_car_ef.png"}},

    {object(0),    {"mat_statue_of_liberty_{f}_ef_0{i}.png", {upTo(2), 0.3}}},
    {object(1),    {"mat_duck_{f}_ef_0{i}.png",              {upTo(3), 0.3}}},
    {object(1000), {"mat_flamingo_{f}_ef_0{i}.png",          {upTo(4), 0.3}}},
    {object(1008), {"mat_houseboat_ef_0{i}_{f}.png",         {upTo(2), 0.3}}},
    {object(1013), {"mat_pot_fire_0{i}_ef.png",              {upTo(3), 0.3}}},
    {object(2004), {"mat_ghost_ef_{f}_0{i}.png",             {upTo(3), 0.3}}},
    {object(2013), {"mat_gingerman_ef_{f}_0{i}.png",         {upTo(3), 0.3}}},
    {object(2020), {"mat_golddragon_ef_{f}_0{i}.png",        {upTo(3), 0.5}}},
    {object(2051), {"mat_dj_booth_ef_0{i}.png",              {upTo(2), 0.3}}},
    {object(2059), {"mat_santa_and_reindeer_ef_0{i}.png",    {upTo(2), 0.3}}},
    {object(2064), {"mat_engel_statue_ef_0{i}.png",          {upTo(2), 0.3}}},
    {object(2085), {"mat_soap_bubble_0{i}_ef.png",           {upTo(4), 0.3}}},
    {object(2088), {"mat_hw_neon_circus_{f}_ef_0{i}.png",    {upTo(2), 0.5}}},
    {object(2094), {"mat_hw_object_crow_0{i}_{f}_ef.png",    {upTo(3), 0.5}}},
    {object(2100, 2101), {"mat_lightdeer_0{k}_0{i}_ef.png",  {upTo(2), 0.5}}},
    {object(2105), {"mat_xmas_pyramid_ef_0{i}.png",          {upTo(2), 0.5}}},
    {object(3001), {"mat_pearl_duck_ef_0{i}.png",            {upTo(2), 0.3}}},
    {object(3003), {"mat_pearl_goddess_ef_0{i}.png",         {upTo(2), 0.3}}},
    {object(2017), {"mat_fa_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},
    {object(2018), {"mat_ma_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},
    {object(2019), {"mat_mk_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},

    // With parts, or more than a loop.
    {object(101),  {"mat_usagikannon_01_ef_{f}.png", scripted(glitteringStatue)}},
    {object(1010), {"mat_bambooleaf_0{i}_ef_{f}.png", scripted(rustlingBamboo)}},
    {object(2000), byChance(50, {"mat_pumpkin_big_ef_l.png"})},
    {object(2000), {"mat_pumpkin_big_ef_02.png"}},
    {object(2001), byChance(50, {"mat_pumpkin_ef_l.png"}), {
        only(isTurned,   {"mat_pumpkin_ef_0{i}_l.png", {upTo(3), 0.3}, lit, never, cornerAt(0, 143)}),
        only(isUnturned, {"mat_pumpkin_ef_0{i}_l.png", {upTo(3), 0.3}, lit, never, cornerAt(0, 140, always)})}},
    {object(2001), {"mat_pumpkin_ef_02_0{i}.png", {{1, 2, 3, 4, 3, 2, 1}, 0.9 / 7}}},
    {object(2002), {"mat_skull_{f}_ef_{i}.png", scripted(chatteringSkull)}},
    {object(2003), byChance(50, {"mat_mummy_ef_01_{f}_0{i}.png", scripted(wakingMummy)})},
    {object(2003), {"mat_mummy_ef_02_{f}_0{i}.png", scripted(wakingMummy)}},
    {object(2005), {"mat_tomb_ef_{f}_0{i}.png", scripted(openingTomb)}},
    {object(2006), {"mat_coffin_ef_{f}_{i}.png", rattlingCoffin}},
    {object(2009), {"mat_snowdome_night.png", {}, lit, unturned}, {snowInDome}},
    {object(2015), darkened, {
        {.frame = "mat_kamakura_{f}_ef_01.png", .at = standing(227, 62, unturned)},
        only(isUnturned, {"mat_kamakura_ef_animal.png", {}, lit, always, {{0, 0}, {50, 30}, {1, 0}}}),
        only(isTurned,   {"mat_kamakura_ef_animal.png", {}, lit, never, {{1, 0}, {-50, 30}, {1, 0}}})}},
    {object(2023), {"mat_dondoyaki_ef_{f}.png"}, {
        {"mat_dondoyaki_fire_ef_0{i}_{F}.png",  {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_fire_0{i}_{F}.png",     {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_smoke_ef_0{i}_{F}.png", {upTo(5), 0.3}, lit, never, bonfireSmoke}}},
    {object(2053), {"mat_tipi_tent_ef.png"}, {{"mat_tipi_tent_flag_ef.png"}, {.routine = addTentCats}}},
    {object(2055), {"mat_mike_balloon_ef_0{i}.png", {upTo(2), 0.5}}, {
        {"mat_mike_balloon_shadow_0{i}.png", {upTo(2), 0.5}}}},
    {object(2093), {"mat_ghost_mirror_0{i}_ef.png", scripted(hauntedMirror)}},
    {object(2118, 2119), darkened, {{.routine = addGraveSouls}}},
    {object(2127), {"mat_choir_stage_{f}_ef_0{i}.png", {upTo(2), 0.3}}, {
        {"mat_choir_stage_ef_character_0{i}.png", {upTo(2), 0.5}, lit, unturned}}},
};
// clang-format on

}  // namespace

const AnimationRows objectNightRows = objectLights;
