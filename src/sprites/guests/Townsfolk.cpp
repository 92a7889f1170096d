#include "sprites/guests/Townsfolk.h"

#include <span>

#include "engine/core/Format.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/PeopleLimits.h"

using namespace engine;
using namespace figures;

namespace {

constexpr int dozingKind = flowerGardenPhotographer.kind, firstCamperKind = 121;

struct Pose {
    int kind;
    Vec2 shift;
    std::string_view frame = {};  // where it breaks the rule
};

constexpr Pose poses[] = {
    {cheerfulOfficeWorker.kind, {}, "action_3_001.png"},
    {rainBootsGirl.kind, {-5, -15}, "action_5_005.png"},
    {freckledCandyBoy.kind, {-5, 0}, "action_3_007.png"},
    {chalkDrawingGirl.kind, {-5, 10}},
    {freshLaundryMother.kind, {0, -15}, "action_3_009.png"},
    {roundHamburgerFan.kind, {0, -15}},
    {strawHatGardener.kind, {0, -10}},
    {croquetteShoppingAunt.kind, {0, -15}},
    {friendlyMailCarrier.kind, {0, -15}},
    {dozingKind, {-10, -5}, "action_3_014_01.png"},
    {livelyGrandmother.kind, {-20, -10}, "action_2_015_03.png"},
    {loungingKind, {}, "action_1_077_01.png"},
};

constexpr std::string_view posesFromBehind[] = {"action_3_003.png", "action_3_016.png", "action_4_001.png",
                                                "action_4_009.png", "action_6_005.png", "action_7_007.png"};

Pose rowOfKind(int kind) {
    const Pose* row = std::ranges::find(poses, kind, &Pose::kind);
    return row == std::end(poses) ? Pose{kind} : *row;
}

Action stirringOf(const Look& look, int kind) {
    if (kind == dozingKind) return loopOf(look, "action_3_014_0{i}.png", {{2, 1}, 1, {3}});
    return kind == loungingKind ? loopOf(look, "action_1_077_0{i}.png", {upTo(2), 0.5}) : Action();
}

}  // namespace

std::string poseOf(int kind) {
    const std::string_view own = rowOfKind(kind).frame;
    return own.empty() ? format("action_%d_%03d.png", kind < firstCamperKind ? 2 : 1, kind) : std::string(own);
}

int drawLocal(std::initializer_list<int> visitors) {
    constexpr FigureKind ofLaterAreas[] = {cheerfulOfficeWorker, dreamyMusicStudent, rainBootsGirl,
                                           freckledCandyBoy,     freshLaundryMother, strawHatGardener};
    constexpr FigureKind ofFirstAreas[] = {weekendHiker, sportyTrackRunner, chalkDrawingGirl, roundHamburgerFan,
                                           croquetteShoppingAunt};
    constexpr FigureKind everywhere[] = {friendlyMailCarrier, flowerGardenPhotographer, livelyGrandmother,
                                         festivalDrumMaster};
    const bool later = GameManager::get().nowArea >= 4;
    const std::span<const FigureKind> locals = later ? std::span<const FigureKind>(ofLaterAreas) : ofFirstAreas;
    std::vector<int> kinds(locals.begin(), locals.end());
    kinds.insert(kinds.end(), std::begin(everywhere), std::end(everywhere));
    for (int visitor : visitors) kinds.push_back(visitor);
    return oneOf(kinds);
}

Vec2 seatShiftOf(int kind) { return rowOfKind(kind).shift; }

std::string_view drawPoseFromBehind() { return oneOf(posesFromBehind); }

void addSitter(Sprite& host, const Look& look, int kind, const Place& at, Flip flip, int z) {
    addPart(host, look, figure(poseOf(kind), at, {}, flip, z), stirringOf(look, kind));
}

bool isRareSlotFree(int slot) { return !isOverLimit(slot); }

bool takeRareSlot(int slot) {
    if (!isRareSlotFree(slot)) return false;
    addPeopleLimit(slot);
    return true;
}
