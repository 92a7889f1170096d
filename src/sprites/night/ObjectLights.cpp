/*
 * Holds the night pictures of statues, decorations and other objects, in one table. The base of a
 * row replaces the day's picture, and its parts are added on top. Where an item has two rows, the
 * one with a chance comes first and the plain one last, as the picture for when the draw fails.
 * Parts in pairs with isTurned and isUnturned give each side its own place. The tomb needs items::
 * and :: in its row, because the item and its script share a name that would be ambiguous alone.
 */
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "sprites/night/NightLook.h"
#include "town/ItemNames.h"

namespace {

using namespace items;
using enum Night;
using enum Flip;

// They keep their distances on the small set of sheets too.
void addGraveSouls(engine::Sprite& grave, const Look& look) { addSouls(grave, look, "jp_tomb_ef_ghost_0{i}.png", 1); }

// clang-format off
const AnimationRow objectLights[] = {
    {iceCreamStatue, {"mat_soft_ef_{f}.png"}},
    {moonDumplingStand, {"mat_dumpling_stand_ef.png"}},
    {catDollStand, {"mat_catdoll_girlfes_stand_ef.png"}},
    {bigCandyCane, {"mat_candy_{f}_ef.png"}},
    {nutcrackerSoldier, {"mat_nutcracker_{f}_ef.png"}},
    {bigSnowman, {"mat_bigsnowman_{f}_ef.png"}},
    {skullFlowerAltar, {"mat_altar_of_the_dead_ef_{f}.png"}},
    {giantSantaBalloon, {"mat_santa_balloon_big_ef.png"}},
    {luckyGodsBoat, {"mat_seven_gods_{f}_ef.png"}},
    {summerBalloonGarland, {"mat_ballon_deco_cb_summer_ef.png"}},
    {strawGoat, {"mat_straw_goat_ef.png"}},
    {swanIceSculpture, {"mat_ice_sculpture_01_ef.png"}},
    {castleIceSculpture, {"mat_ice_sculpture_02_ef.png"}},
    {woodenChristmasTree, {"mat_wood_xmastree_ef.png"}},
    {retroTram, {"mat_tram_ef.png"}},
    {christmasTreeTruck, {"mat_xmas_car_ef.png"}},

    {statueOfLiberty,    {"mat_statue_of_liberty_{f}_ef_0{i}.png", {upTo(2), 0.3}}},
    {giantDuck,          {"mat_duck_{f}_ef_0{i}.png",              {upTo(3), 0.3}}},
    {pinkFlamingo,       {"mat_flamingo_{f}_ef_0{i}.png",          {upTo(4), 0.3}}},
    {lanternHouseboat,   {"mat_houseboat_ef_0{i}_{f}.png",         {upTo(2), 0.3}}},
    {potatoStewPot,      {"mat_pot_fire_0{i}_ef.png",              {upTo(3), 0.3}}},
    {floatingGhost,      {"mat_ghost_ef_{f}_0{i}.png",             {upTo(3), 0.3}}},
    {gingerbreadMan,     {"mat_gingerman_ef_{f}_0{i}.png",         {upTo(3), 0.3}}},
    {goldenDragon,       {"mat_golddragon_ef_{f}_0{i}.png",        {upTo(3), 0.5}}},
    {djBooth,            {"mat_dj_booth_ef_0{i}.png",              {upTo(2), 0.3}}},
    {santaAndReindeer,   {"mat_santa_and_reindeer_ef_0{i}.png",    {upTo(2), 0.3}}},
    {prayingAngelStatue, {"mat_engel_statue_ef_0{i}.png",          {upTo(2), 0.3}}},
    {soapBubbleMachine,  {"mat_soap_bubble_0{i}_ef.png",           {upTo(4), 0.3}}},
    {circusNeonSign,     {"mat_hw_neon_circus_{f}_ef_0{i}.png",    {upTo(2), 0.5}}},
    {watchingCrow,       {"mat_hw_object_crow_0{i}_{f}_ef.png",    {upTo(3), 0.5}}},
    {christmasPyramid,   {"mat_xmas_pyramid_ef_0{i}.png",          {upTo(2), 0.5}}},
    {pearlDuck,          {"mat_pearl_duck_ef_0{i}.png",            {upTo(2), 0.3}}},
    {pearlGoddess,       {"mat_pearl_goddess_ef_0{i}.png",         {upTo(2), 0.3}}},
    {standingLightDeer.to(restingLightDeer), {"mat_lightdeer_0{k}_0{i}_ef.png", {upTo(2), 0.5}}},
    {snowFatherStatue,   {"mat_fa_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},
    {snowMotherStatue,   {"mat_ma_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},
    {snowCatStatue,      {"mat_mk_snow_{f}_ef_0{i}.png", {upTo(2), 1}}},

    // With parts, or more than a loop.
    {rabbitGoddessStatue, {"mat_usagikannon_01_ef_{f}.png", scripted(glitteringStatue)}},
    {starFestivalBamboo,  {"mat_bambooleaf_0{i}_ef_{f}.png", scripted(rustlingBamboo)}},
    {giantJackOLantern,   byChance(50, {"mat_pumpkin_big_ef_l.png"})},
    {giantJackOLantern,   {"mat_pumpkin_big_ef_02.png"}},
    {jackOLanternStack,   byChance(50, {"mat_pumpkin_ef_l.png"}), {
        only(isTurned,                   {"mat_pumpkin_ef_0{i}_l.png", {upTo(3), 0.3}, lit, never, cornerAt(0, 143)}),
        only(isUnturned,                 {"mat_pumpkin_ef_0{i}_l.png", {upTo(3), 0.3}, lit, never,
                                          cornerAt(0, 140, always)})}},
    {jackOLanternStack,   {"mat_pumpkin_ef_02_0{i}.png", {{1, 2, 3, 4, 3, 2, 1}, 0.9 / 7}}},
    {rattlingSkull,       {"mat_skull_{f}_ef_{i}.png", scripted(chatteringSkull)}},
    {wrappedMummy,        byChance(50, {"mat_mummy_ef_01_{f}_0{i}.png", scripted(wakingMummy)})},
    {wrappedMummy,        {"mat_mummy_ef_02_{f}_0{i}.png", scripted(wakingMummy)}},
    {items::openingTomb,  {"mat_tomb_ef_{f}_0{i}.png", scripted(::openingTomb)}},
    {creakingCoffin,      {"mat_coffin_ef_{f}_{i}.png", rattlingCoffin}},
    {giantSnowGlobe,      {"mat_snowdome_night.png", {}, lit, unturned}, {snowInDome}},
    {littleSnowHut,       darkened, {
        {.frame = "mat_kamakura_{f}_ef_01.png",        .at = standing(227, 62, unturned)},
        only(isUnturned,                 {"mat_kamakura_ef_animal.png", {}, lit, always, {{0, 0}, {50, 30}, {1, 0}}}),
        only(isTurned,                   {"mat_kamakura_ef_animal.png", {}, lit, never, {{1, 0}, {-50, 30}, {1, 0}}})}},
    {newYearBonfire,      {"mat_dondoyaki_ef_{f}.png"}, {
        {"mat_dondoyaki_fire_ef_0{i}_{F}.png",         {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_fire_0{i}_{F}.png",            {upTo(3), 0.3}, lit, never, standingInMiddle(45)},
        {"mat_dondoyaki_smoke_ef_0{i}_{F}.png",        {upTo(5), 0.3}, lit, never, bonfireSmoke}}},
    {tipiTent,            {"mat_tipi_tent_ef.png"}, {{"mat_tipi_tent_flag_ef.png"}, {.routine = addTentCats}}},
    {calicoCatBalloon,    {"mat_mike_balloon_ef_0{i}.png", {upTo(2), 0.5}}, {
        {"mat_mike_balloon_shadow_0{i}.png", {upTo(2), 0.5}}}},
    {ghostMirror,         {"mat_ghost_mirror_0{i}_ef.png", scripted(hauntedMirror)}},
    {grayGravestone.to(blackGravestone), darkened, {{.routine = addGraveSouls}}},
    {carolChoirStage,     {"mat_choir_stage_{f}_ef_0{i}.png", {upTo(2), 0.3}}, {
        {"mat_choir_stage_ef_character_0{i}.png", {upTo(2), 0.5}, lit, unturned}}},
};
// clang-format on

}  // namespace

// giveNightLook reaches these rows through the last place of NIGHT_EFFECT_DATA. The second number
// of a loop is the time of one frame, not of a round: the second jack-o'-lantern row has seven
// frames at 0.9 / 7 and so takes 0.9 seconds, while a loop of two frames at 0.3 takes 0.6. Rows
// whose base is `darkened` keep the day's picture under a dark copy, so their light has to come
// from their parts, like the souls round the gravestones.
const AnimationRows objectNightRows = objectLights;
