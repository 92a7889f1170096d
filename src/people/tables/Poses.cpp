/*
 * Looks up how a figure plays its special action and which picture files that takes. poseOf takes
 * the first row that has the figure's action and whose condition holds, or else plain defaults;
 * framesOf turns that pose into file names, with the frame count from SP_ACTION_CONDITION. Row
 * order matters: a row with a condition has to stand above the unconditional row for the same
 * action, or it is never reached. The remaining functions tell from lists whether an action has
 * left and right frames, waits for a walk or belongs to an item.
 */
#include "people/tables/Poses.h"

#include "foundation/Chance.h"
#include "people/People.h"
#include "people/actions/Routines.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/Season.h"

namespace {

using enum Pose::Play;
using enum Pose::Facing;
using namespace routines;
using namespace figures;

// Fills the action place of an id, where other figures have 0, 1 and so on. A row written with it
// matches when the figure's action() carries the same -1.
constexpr int habit = -1;  // the one action of a cat

// The left list comes by value, so the copy grows and both operands stay as they were. With times,
// a row can be written as parts: times(3, {1, 2}) + FrameNumbers{3} gives 1, 2, 1, 2, 1, 2, 3.
constexpr FrameNumbers operator+(FrameNumbers list, const FrameNumbers& more) {
    for (int number : more) list.push_back(number);
    return list;
}

// Recursion, so that it can run in a constant expression: times(2, {3, 4}) is {} + {3, 4} + {3,
// 4}. The count has to be 0 or more, since 0 is what ends it.
constexpr FrameNumbers times(int count, const FrameNumbers& list) {
    return count == 0 ? FrameNumbers{} : list + times(count - 1, list);
}

// The conditions for the `when` of a row. They share the signature that Pose::when asks for, even
// where the figure is not needed.
bool inVariant(const People& figure) { return figure.variant; }
// Parts the two rows of littleBroomWitch: with an action pending she gets the one with rise,
// otherwise the one with sink.
bool rising(const People& figure) { return figure.actionPending; }
// The chance stands last, so it is asked only in the New Year and with set3Count above 0. As it
// may fall differently next time, take the pose once and keep it: a second poseOf for the same
// figure may return the other row.
bool inHolidayMood(const People&) { return isInNewYear() && GameManager::get().counts.set3Count > 0 && happens(50); }

// Shared by townFather and catSuitFather, whose rows also have the same shift and seconds; keep
// the two rows in step. A number written twice in a row, like the 7 at the end, holds that frame
// for two steps.
constexpr FrameNumbers fathersPlay = {1, 2, 1, 3, 4, 5, 6, 7, 5, 6, 7, 7};
// The same arrangement for townMother and catSuitMother.
constexpr FrameNumbers mothersPlay = {1, 2, 1, 2, 1, 2, 5, 3, 4, 3, 4, 3, 4, 2, 5, 6};

// clang-format off
constexpr Pose poses[] = {
    {.id = {balloonChasingBoy, 0}, .routine = leapUp},
    {.id = {balloonChasingBoy, 2}, .frames = upTo(8), .seconds = 0, .routine = hideBalloon},
    {.id = {freckledCandyBoy, 1}, .frames = {5, 6, 7, 8, 9}, .play = once, .facing = left},
    {.id = {freckledCandyBoy, 2}, .routine = gatherBirds},
    {.id = {freckledCandyBoy, 9}, .frames = times(3, {1, 2}) + FrameNumbers{3}, .play = once},
    {.id = {chalkDrawingGirl, 0}, .frames = upTo(4) + times(3, {3, 4}) + FrameNumbers{3, 4, 5, 6, 7},
     .play = onceAndHold, .facing = asItIs, .pattern = "action_12_008_%02d.png", .shift = {20, -40}, .seconds = 4.8,
     .rest = 1.2, .when = inHolidayMood},
    {.id = {chalkDrawingGirl, 0}, .frames = upTo(4) + times(4, {3, 4}) + FrameNumbers{4, 3, 2, 1}, .facing = asItIs},
    {.id = {chalkDrawingGirl, 9}, .facing = asItIs, .seconds = 4.5, .rest = 1.5, .routine = hangOnString},
    {.id = {chalkDrawingGirl, 13}, .frames = upTo(6) + times(5, {5, 6}), .play = once},
    {.id = {freshLaundryMother, 6}, .play = once, .delay = 1, .pattern = "action_7_009_%02d.png", .when = inVariant},
    {.id = {freshLaundryMother, 6}, .play = once, .delay = 1},
    {.id = {flowerGardenPhotographer, 8}, .frames = {1, 2, 3, 2, 3, 4}, .routine = meetCat},
    {.id = {islandLutePlayer, 0}, .frames = upTo(3) + times(5, {2, 3}) + FrameNumbers{1}, .play = once},
    {.id = {oldDairyFarmer, 0}, .delay = 0.8},
    {.id = {birchWoodPainter, 0}, .delay = 0.8, .routine = faceItem},
    {.id = {quietCampingUncle, 0}, .frames = upTo(4) + times(3, {3, 4}) + FrameNumbers{2, 1}, .play = once},
    {.id = {bambooGroveNinja, 0}, .play = once, .pause = 1.4, .routine = vanishAWhile},
    {.id = {apprenticeDancer, 0}, .delay = 0.8},
    {.id = {silentTempleMonk, 0}, .play = once},
    {.id = {steamRailwayFan, 0}, .frames = {1}, .pattern = "action_044_.png", .routine = faceItem},
    {.id = {teaShopGentleman, 0}, .play = once},
    {.id = {leopardBlouseLady, 0}, .play = once, .pause = 2},
    {.id = {neonJacketSinger, 0}, .delay = 0.8},
    {.id = {littleBroomWitch, -1}, .frames = {1, 2}, .facing = asItIs, .pattern = "action_2_051_ef_%02d.png",
     .when = rising, .routine = rise},
    {.id = {littleBroomWitch, -1}, .frames = {1, 2, 1, 2}, .play = onceAndHold, .facing = asItIs,
     .pattern = "action_2_051_ef_%02d.png", .routine = sink},
    {.id = {dollFacePainter, 1}, .frames = {1, 2, 1, 2, 3, 2, 3}},
    {.id = {candyAlleyBoy, 1}, .frames = {1, 2, 2}, .play = once, .delay = 0.8},
    {.id = {concertHallSoprano, 1}, .frames = {1, 2, 1, 2, 3}},
    {.id = {wildHairedConductor, 1}, .frames = {1, 2, 3, 4, 1, 2, 5, 6, 5, 6, 4}},
    {.id = {townFather, 3}, .frames = fathersPlay, .shift = {0, -90}, .seconds = 9.9},
    {.id = {townMother, 1}, .frames = mothersPlay, .shift = {0, -40}, .seconds = 9.6},
    {.id = {whiteCoatTraveler, 3}, .frames = times(3, {1, 2}) + FrameNumbers{3} + times(4, {4, 5}), .play = once},
    {.id = {ribbonAcrobatGirl, 2}, .play = once, .delay = 0.2, .pause = 0, .routine = walkOffAndBack},
    {.id = {magicianFather, 1}, .play = once},
    {.id = {blueKimonoWorshipper, 2}, .frames = upTo(6) + times(5, {5, 6}), .play = once},
    {.id = {marblePlayingBoy, 1}, .routine = goOnALittle},
    {.id = {mossyWallGhost, 1}, .frames = {1, 2, 3, 4}, .play = once, .routine = goOnAndUnwind},
    {.id = {wolfSuitFather, 1}, .play = onceAndHold, .seconds = 7.1},
    {.id = {puppetShowMother, 1}, .play = onceAndHold, .delay = 0.2, .seconds = 15, .rest = 2},
    {.id = {catEarPhotographer, 1}, .frames = {1, 2, 3, 2, 3, 4}, .routine = meetCat},
    {.id = {catSuitFather, 1}, .frames = fathersPlay, .shift = {0, -90}, .seconds = 9.9},
    {.id = {catSuitMother, 1}, .frames = mothersPlay, .shift = {0, -40}, .seconds = 9.6},
    {.id = {moonRabbitCouple, 1}, .facing = left},

    {.id = {telephonePoleCrow, 0}, .routine = duckDown},
    {.id = {silverVineBlackCat, habit}, .frames = {1, 2}, .delay = 0.5, .pattern = "animal_front_031_action_0%d.png"},
    {.id = {sleepyWhiteCat, habit}, .frames = {1, 2, 3}, .delay = 0.5, .pattern = "animal_front_032_action_0%d.png"},
    {.id = {tuxedoFishingCat, habit}, .frames = {1, 2, 3, 2, 1}, .delay = 0.5,
     .pattern = "animal_front_033_action_0%d.png"},
    {.id = {creamPawKitten, habit}, .frames = {1}, .facing = asItIs, .pattern = "animal_front_034_action.png"},
    {.id = {towerClimbingCat, habit}, .frames = times(3, {1, 2}) + times(2, {3, 4}),
     .pattern = "animal_front_035_action_0%d.png"},
    {.id = {clayPipeGrayCat, habit}, .frames = {1, 2, 3, 2, 3, 1}, .play = once, .delay = 0.5, .pause = 0,
     .pattern = "animal_front_036_action_0%d.png"},
    {.id = {bandagedOrangeCat, habit}, .frames = {1, 2, 1, 2, 3}, .pattern = "animal_front_037_action_0%d.png"},
    {.id = {spottedRibbonCat, habit}, .frames = {1, 2}, .pattern = "animal_front_038_action_0%d.png"},
    {.id = {cafeWaiterCat, habit}, .frames = upTo(7) + FrameNumbers{1}, .play = onceAndHold, .delay = 0.5,
     .pattern = "animal_front_039_action_0%d.png", .routine = faceItem},
};

// Besides the seats.
constexpr SpecialAction SP_ACTION_WITH_BUILD[] = {
    {dreamyMusicStudent, 0}, {friendlyMailCarrier, 0}, {rainBootsGirl, 3}, {freckledCandyBoy, 5}, {freckledCandyBoy, 4},
    {freckledCandyBoy, 10}, {festivalDrumMaster, 0}, {proudTownGoose, 2}, {telephonePoleCrow, 2},
    {roofRunningSquirrel, 0}, {roofRunningSquirrel, 2}, {roundLittleSparrow, 0}, {whiteCabbageButterfly, 0},
    {leapingRainFrog, 1}, {teaLeafPicker, 0}, {stripedYukataBoy, 1}, {hopscotchGirl, 1}, {cupAndBallBoy, 1},
    {hulaHoopGirl, 1}, {retroFather, 1},
};
// clang-format on

}  // namespace

// Goes through the rows from the top and returns a copy of the first that fits. For
// chalkDrawingGirl with action 0, the row with inHolidayMood is tried first; if that says no, the
// search goes on to the plain row below it.
Pose poseOf(const People& figure) {
    for (const Pose& pose : poses) {
        // The id is compared before the condition is called, so a condition runs only for its own
        // action. A row without a condition fits at once.
        if (pose.id == figure.action() && (!pose.when || pose.when(figure))) return pose;
    }
    // No row fits: the defaults of Pose apply, which loop with a delay of 0.3 and last 5 seconds.
    // The frame list stays empty, and framesOf reads that as all frames.
    return {.id = figure.action()};
}

// A pattern in the row replaces the one built from the id, and then `side` has no effect on the
// names.
FrameNames framesOf(const Pose& pose, std::string_view side) {
    const int count = frameCountOf(pose.id);
    const std::string pattern = pose.pattern.empty() ? actionPattern(pose.id, count, side) : std::string(pose.pattern);
    // Without a list the names run from 1 to the count. A row with its own list does not depend on
    // the count here, so it may repeat frames, leave some out or change their order.
    if (pose.frames.empty()) return frameNames(pattern, 1, count);
    return frameNames(pattern, {pose.frames.begin(), pose.frames.end()});
}

// Builds the figure from the id without its action number, so the answer is the same for all
// actions of these figures.
bool hasSides(SpecialAction id) {
    return Figure{id.isAnimal, id.kind}.is(
        {moonRabbitCouple, shrineSweepingMaiden, paperLanternGhost, wolfSuitFather, puppetShowMother});
}

// A negative count from the table is passed on as it is; 0 means that the id has no row.
int frameCountOf(SpecialAction id) {
    const auto row = std::ranges::find(SP_ACTION_CONDITION, id, &SpecialActionCondition::id);
    return row == SP_ACTION_CONDITION.end() ? 0 : row->frames;
}

// Being in the walk table is not enough: the figure must also lie in the range from
// sweetPotatoSeller to catCafeWaiter or be one of the two calico cats. For others in that table
// the answer is no.
bool waitsForWalk(SpecialAction id) {
    return isIn(id, SP_ACTION_WITH_WALK) &&
           id.is({sweetPotatoSeller.to(catCafeWaiter), circusCalicoCat, twoTailedCalicoCat});
}

// Both tables are searched by figure and action number together: SP_ACTION_WITH_BUILD has
// freckledCandyBoy with 4, 5 and 10, but not with his other actions.
bool isAtItem(SpecialAction id) { return isIn(id, SP_ACTION_WITH_BUILD) || isIn(id, SP_ACTION_WITH_SEAT); }
