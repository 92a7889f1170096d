/*
 * Draws townspeople at random, finds their sitting pictures and counts rare guests against their
 * limits. A routine usually gets a figure from drawLocal, adds a shift to the seat and hands both
 * to addSitter, which looks up the picture and the movement. Rare slots are kept outside the
 * sprites: isRareSlotFree only asks, while takeRareSlot asks and counts, so it should be called
 * once the guest is certain to come.
 */
#include "sprites/guests/Townsfolk.h"

#include <span>

#include "engine/core/Format.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/TakenPlaces.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace {

constexpr FigureRange campers = cocoaMugCamper.to(blanketWrappedKid);

struct Pose {
    Figure who;
    Vec2 shift;
    std::string_view frame = {};  // where it breaks the rule
};

// A figure needs a row only if it has a shift or a picture outside the name rule.
constexpr Pose poses[] = {
    {cheerfulOfficeWorker, {}, "action_3_001.png"},
    {rainBootsGirl, {-5, -15}, "action_5_005.png"},
    {freckledCandyBoy, {-5, 0}, "action_3_007.png"},
    {chalkDrawingGirl, {-5, 10}},
    {freshLaundryMother, {0, -15}, "action_3_009.png"},
    {roundHamburgerFan, {0, -15}},
    {strawHatGardener, {0, -10}},
    {croquetteShoppingAunt, {0, -15}},
    {friendlyMailCarrier, {0, -15}},
    {flowerGardenPhotographer, {-10, -5}, "action_3_014_01.png"},
    {livelyGrandmother, {-20, -10}, "action_2_015_03.png"},
    {mirrorBallDancer, {}, "action_1_077_01.png"},
};

constexpr std::string_view posesFromBehind[] = {"action_3_003.png", "action_3_016.png", "action_4_001.png",
                                                "action_4_009.png", "action_6_005.png", "action_7_007.png"};

Pose rowOf(Figure who) {
    // A figure without a row gets no shift and an empty frame, which sends poseOf to the name
    // rule.
    const Pose* row = std::ranges::find(poses, who, &Pose::who);
    return row == std::end(poses) ? Pose{who} : *row;
}

Action stirringOf(const Look& look, Figure who) {
    if (who == flowerGardenPhotographer) return loopOf(look, "action_3_014_0{i}.png", {{2, 1}, 1, {3}});
    // Others get an empty action and sit still. The dancer's row in poses names the first picture
    // of this loop, so change the two together.
    return who == mirrorBallDancer ? loopOf(look, "action_1_077_0{i}.png", {upTo(2), 0.5}) : Action();
}

}  // namespace

std::string poseOf(Figure who) {
    // The row is a temporary copy, but its frame points at a string literal and so outlives it.
    const std::string_view own = rowOf(who).frame;
    return own.empty() ? fillIn("action_%d_%s.png", who.is(campers) ? 1 : 2, frameNumberOf(who)) : std::string(own);
}

// Visitors join the pool with the same weight as the locals: a single visitor has one chance in 11
// from area 4 on, and one in 10 before.
Figure drawLocal(std::initializer_list<Figure> visitors) {
    constexpr Figure ofLaterAreas[] = {cheerfulOfficeWorker, dreamyMusicStudent, rainBootsGirl,
                                       freckledCandyBoy,     freshLaundryMother, strawHatGardener};
    constexpr Figure ofFirstAreas[] = {weekendHiker, sportyTrackRunner, chalkDrawingGirl, roundHamburgerFan,
                                       croquetteShoppingAunt};
    constexpr Figure everywhere[] = {friendlyMailCarrier, flowerGardenPhotographer, livelyGrandmother,
                                     festivalDrumMaster};
    const bool later = GameManager::get().nowArea >= 4;
    // The two lists differ in length, so one branch is made a span to give both a common type.
    const std::span<const Figure> locals = later ? std::span<const Figure>(ofLaterAreas) : ofFirstAreas;
    std::vector<Figure> figures(locals.begin(), locals.end());
    figures.insert(figures.end(), std::begin(everywhere), std::end(everywhere));
    figures.insert(figures.end(), visitors);
    return oneOf(figures);
}

Vec2 seatShiftOf(Figure who) { return rowOf(who).shift; }

std::string_view drawPoseFromBehind() { return oneOf(posesFromBehind); }

// The place must already contain the shift, as none is added here.
void addSitter(Sprite& host, const Look& look, Figure who, const Place& at, Flip flip, int z) {
    addPart(host, look, figure(poseOf(who), at, {}, flip, z), stirringOf(look, who));
}

bool isRareSlotFree(int slot) { return !isOverLimit(slot); }

bool takeRareSlot(int slot) {
    // A full slot leaves the count as it was, so callers can use the result as their test.
    if (!isRareSlotFree(slot)) return false;
    addPeopleLimit(slot);
    return true;
}
