#include "people/tables/Poses.h"

#include "foundation/Chance.h"
#include "people/People.h"
#include "people/actions/Routines.h"
#include "town/GameManager.h"

namespace {

using enum Pose::Play;
using enum Pose::Facing;
using namespace routines;

constexpr bool person = false, animal = true;
constexpr int habit = -1;  // the one action of a cat

constexpr FrameNumbers operator+(FrameNumbers list, const FrameNumbers& more) {
    for (int number : more) list.push_back(number);
    return list;
}

constexpr FrameNumbers times(int count, const FrameNumbers& list) {
    return count == 0 ? FrameNumbers{} : list + times(count - 1, list);
}

bool inVariant(const People& figure) { return figure.variant; }
bool rising(const People& figure) { return figure.actionPending; }
bool inHolidayMood(const People&) {
    return GameManager::get().isInNewYear() && GameManager::get().counts.set3Count > 0 && happens(50);
}

constexpr FrameNumbers fathersPlay = {1, 2, 1, 3, 4, 5, 6, 7, 5, 6, 7, 7};
constexpr FrameNumbers mothersPlay = {1, 2, 1, 2, 1, 2, 5, 3, 4, 3, 4, 3, 4, 2, 5, 6};

// clang-format off
constexpr Pose poses[] = {
    {.id = {person, 6, 0}, .routine = leapUp},
    {.id = {person, 6, 2}, .frames = upTo(8), .seconds = 0, .routine = hideBalloon},
    {.id = {person, 7, 1}, .frames = {5, 6, 7, 8, 9}, .play = once, .facing = left},
    {.id = {person, 7, 2}, .routine = gatherBirds},
    {.id = {person, 7, 9}, .frames = times(3, {1, 2}) + FrameNumbers{3}, .play = once},
    {.id = {person, 8, 0}, .frames = upTo(4) + times(3, {3, 4}) + FrameNumbers{3, 4, 5, 6, 7}, .play = onceAndHold, .facing = asItIs,
     .pattern = "action_12_008_%02d.png", .shift = {20, -40}, .seconds = 4.8, .rest = 1.2, .when = inHolidayMood},
    {.id = {person, 8, 0}, .frames = upTo(4) + times(4, {3, 4}) + FrameNumbers{4, 3, 2, 1}, .facing = asItIs},
    {.id = {person, 8, 9}, .facing = asItIs, .seconds = 4.5, .rest = 1.5, .routine = hangOnString},
    {.id = {person, 8, 13}, .frames = upTo(6) + times(5, {5, 6}), .play = once},
    {.id = {person, 9, 6}, .play = once, .delay = 1, .pattern = "action_7_009_%02d.png", .when = inVariant},
    {.id = {person, 9, 6}, .play = once, .delay = 1},
    {.id = {person, 14, 8}, .frames = {1, 2, 3, 2, 3, 4}, .routine = meetCat},
    {.id = {person, 23, 0}, .frames = upTo(3) + times(5, {2, 3}) + FrameNumbers{1}, .play = once},
    {.id = {person, 26, 0}, .delay = 0.8},
    {.id = {person, 29, 0}, .delay = 0.8, .routine = faceItem},
    {.id = {person, 32, 0}, .frames = upTo(4) + times(3, {3, 4}) + FrameNumbers{2, 1}, .play = once},
    {.id = {person, 37, 0}, .play = once, .pause = 1.4, .routine = vanishAWhile},
    {.id = {person, 38, 0}, .delay = 0.8},
    {.id = {person, 40, 0}, .play = once},
    {.id = {person, 44, 0}, .frames = {1}, .pattern = "action_044_.png", .routine = faceItem},
    {.id = {person, 46, 0}, .play = once},
    {.id = {person, 47, 0}, .play = once, .pause = 2},
    {.id = {person, 48, 0}, .delay = 0.8},
    {.id = {person, 51, -1}, .frames = {1, 2}, .facing = asItIs, .pattern = "action_2_051_ef_%02d.png", .when = rising, .routine = rise},
    {.id = {person, 51, -1}, .frames = {1, 2, 1, 2}, .play = onceAndHold, .facing = asItIs, .pattern = "action_2_051_ef_%02d.png", .routine = sink},
    {.id = {person, 66, 1}, .frames = {1, 2, 1, 2, 3, 2, 3}},
    {.id = {person, 67, 1}, .frames = {1, 2, 2}, .play = once, .delay = 0.8},
    {.id = {person, 69, 1}, .frames = {1, 2, 1, 2, 3}},
    {.id = {person, 70, 1}, .frames = {1, 2, 3, 4, 1, 2, 5, 6, 5, 6, 4}},
    {.id = {person, 78, 3}, .frames = fathersPlay, .shift = {0, -90}, .seconds = 9.9},
    {.id = {person, 79, 1}, .frames = mothersPlay, .shift = {0, -40}, .seconds = 9.6},
    {.id = {person, 87, 3}, .frames = times(3, {1, 2}) + FrameNumbers{3} + times(4, {4, 5}), .play = once},
    {.id = {person, 112, 2}, .play = once, .delay = 0.2, .pause = 0, .routine = walkOffAndBack},
    {.id = {person, 119, 1}, .play = once},
    {.id = {person, 126, 2}, .frames = upTo(6) + times(5, {5, 6}), .play = once},
    {.id = {person, 132, 1}, .routine = goOnALittle},
    {.id = {person, 145, 1}, .frames = {1, 2, 3, 4}, .play = once, .routine = goOnAndUnwind},
    {.id = {person, 153, 1}, .play = onceAndHold, .seconds = 7.1},
    {.id = {person, 154, 1}, .play = onceAndHold, .delay = 0.2, .seconds = 15, .rest = 2},
    {.id = {person, 189, 1}, .frames = {1, 2, 3, 2, 3, 4}, .routine = meetCat},
    {.id = {person, 192, 1}, .frames = fathersPlay, .shift = {0, -90}, .seconds = 9.9},
    {.id = {person, 193, 1}, .frames = mothersPlay, .shift = {0, -40}, .seconds = 9.6},
    {.id = {person, PersonKind::rabbit, 1}, .facing = left},

    {.id = {animal, 19, 0}, .routine = duckDown},
    {.id = {animal, 31, habit}, .frames = {1, 2}, .delay = 0.5, .pattern = "animal_front_031_action_0%d.png"},
    {.id = {animal, 32, habit}, .frames = {1, 2, 3}, .delay = 0.5, .pattern = "animal_front_032_action_0%d.png"},
    {.id = {animal, 33, habit}, .frames = {1, 2, 3, 2, 1}, .delay = 0.5, .pattern = "animal_front_033_action_0%d.png"},
    {.id = {animal, 34, habit}, .frames = {1}, .facing = asItIs, .pattern = "animal_front_034_action.png"},
    {.id = {animal, 35, habit}, .frames = times(3, {1, 2}) + times(2, {3, 4}), .pattern = "animal_front_035_action_0%d.png"},
    {.id = {animal, 36, habit}, .frames = {1, 2, 3, 2, 3, 1}, .play = once, .delay = 0.5, .pause = 0, .pattern = "animal_front_036_action_0%d.png"},
    {.id = {animal, 37, habit}, .frames = {1, 2, 1, 2, 3}, .pattern = "animal_front_037_action_0%d.png"},
    {.id = {animal, 38, habit}, .frames = {1, 2}, .pattern = "animal_front_038_action_0%d.png"},
    {.id = {animal, 39, habit}, .frames = upTo(7) + FrameNumbers{1}, .play = onceAndHold, .delay = 0.5,
     .pattern = "animal_front_039_action_0%d.png", .routine = faceItem},
};

// Besides the seats.
constexpr SpecialAction SP_ACTION_WITH_BUILD[] = {
    {person, 3, 0}, {person, 13, 0}, {person, 5, 3}, {person, 7, 5}, {person, 7, 4}, {person, 7, 10}, {person, 16, 0},
    {animal, 17, 2}, {animal, 19, 2}, {animal, 20, 0}, {animal, 20, 2}, {animal, 21, 0}, {animal, 22, 0}, {animal, 23, 1},
    {person, 35, 0}, {person, 73, 1}, {person, 133, 1}, {person, 137, 1}, {person, 141, 1}, {person, 142, 1},
};
// clang-format on

}  // namespace

Pose poseOf(const People& figure) {
    for (const Pose& pose : poses) {
        if (pose.id == figure.action() && (!pose.when || pose.when(figure))) return pose;
    }
    return {.id = figure.action()};
}

FrameNames framesOf(const Pose& pose, std::string_view side) {
    const int count = frameCountOf(pose.id);
    const std::string pattern = pose.pattern.empty() ? actionPattern(pose.id, count, side) : std::string(pose.pattern);
    if (pose.frames.empty()) return frameNames(pattern, 1, count);
    return frameNames(pattern, {pose.frames.begin(), pose.frames.end()});
}

bool hasSides(SpecialAction id) { return Figure{id.isAnimal, id.kind}.isPerson({-1, 101, 148, 153, 154}); }

int frameCountOf(SpecialAction id) {
    const auto row = std::ranges::find(SP_ACTION_CONDITION, id, &SpecialActionCondition::id);
    return row == SP_ACTION_CONDITION.end() ? 0 : row->frames;
}

bool isAtItem(SpecialAction id) { return isIn(id, SP_ACTION_WITH_BUILD) || isIn(id, SP_ACTION_WITH_SEAT); }
