// Those who come with the circus, the bell tower, the shrine and the like. Some walk off into the town afterwards.
#include "people/roles/Script.h"
#include "people/tables/Gondolas.h"
#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

// The frames run from 1 to frameCount. Which of the two offsets applies depends on whether the
// item is turned.
struct Act {
    FigureKind kind;
    std::string_view pattern;
    int frameCount;
    bool reversed = false;
    Vec2 aside = {}, asideTurned = {};
};

// clang-format off
constexpr Act circusProgramme[] = {
    {ringJugglingClown, "action_1_109_0%d.png", 2, true},
    {ringJugglingClown, "action_2_109_0%d.png", 7},
    {ribbonAcrobatGirl, "action_1_110_%02d.png", 11},
    {unicycleStar, "front_115_0%d.png", 4, true, {-40, -40}, {-80, 40}},
    {ballWalkingGirl, "front_116_0%d.png", 4, true, {80, 40}, {40, -40}},
};
// Indexed by the Valentine enum, so the rows must stay in the order of its values.
constexpr Act valentines[] = {
    {policeBoxSergeant, "action_1_078_0%d.png", 9}, {freshLaundryMother, "action_8_009_0%d.png", 8},
    {strawHatGardener, "action_5_011_0%d.png", 9}, {flowerGardenPhotographer, "action_6_014_0%d.png", 8},
};
// clang-format on
constexpr FigureKind athletes[] = {riverScoutBoy, riverScoutGirl, rainBootsGirl, freckledCandyBoy};

void perform(People& figure, int kind, Vec2 at) {
    cast(figure, {false, kind}, at);
    figure.onBuilding = true;
}

void leaveAfter(People& figure, double seconds, const Exit& exit) {
    // The way out is stored at once, and only the walk itself waits. The callback keeps its own
    // copy of the exit, as the caller's may be gone by then.
    figure.homePos = exit.point;
    figure.tile = exit.tile;
    figure.direction = exit.direction;
    figure.later(seconds, [&figure, exit] { figure.moveTo(exit.point, exit.tile, exit.direction, exit.z, false); });
}

// Up the steps, a prayer, and down again.
Action worshipFrames(int kind, bool headsLeft) {
    // The grandmother has no separate left and right pictures: she prays with action 5, and her
    // way down is mirrored instead of taken from a sided sheet.
    const bool hasSides = kind != livelyGrandmother.kind;
    const std::string_view number = frameNumberOf({false, kind});
    const auto walk = [](const std::string& pattern) { return repeat(2, frames(frameNames(pattern, 1, 4), 0.2)); };
    // Filled in twice: the doubled percent sign survives this call and leaves a place for the
    // frame number.
    const std::string prayer = fillIn("action_%d_%s_%%02d.png", hasSides ? 1 : 5, number);
    const std::string_view side = !hasSides ? "" : headsLeft ? "_r" : "_l";
    // Must last as long as the movement in setWorship: 2 x 4 x 0.2 = 1.6 seconds up, 10 x 0.5 + 1
    // = 6 in prayer, and 1.6 down.
    return sequence(mirror(headsLeft), walk(fillIn("back_%s_0%%d.png", number)),
                    frames(frameNames(prayer, {1, 2, 1, 2, 3, 4, 3, 4, 2, 1}), 0.5), wait(1),
                    mirror(headsLeft && !hasSides), walk(fillIn("front_%s_0%%d%s.png", number, side)));
}

}  // namespace

void setCircus(People& artist, Vec2 pos, bool turned, int act) {
    const Act& row = circusProgramme[act];
    // The two of the duet, rows 3 and 4, stay 120 apart on either side: at -40 and 80, or at -80
    // and 40 when the item is turned.
    perform(artist, row.kind, pos + (turned ? row.asideTurned : row.aside));
    artist.body->darkened = false;  // in the limelight
    artist.body->mirrored = turned != row.reversed;
    loop(artist, frameNames(row.pattern, 1, row.frameCount), 0.3);
}

void setValentineAction(People& figure, Vec2 pos, Valentine type) {
    const Act& row = valentines[int(type)];
    const auto part = [&](int first, int last, double delay) {
        return frames(frameNames(row.pattern, first, last), delay);
    };
    perform(figure, row.kind, pos + Vec2{0, 30});
    figure.body->mirrored = true;
    figure.show(fillIn(row.pattern, 1));
    // The opening plays once and takes 1 + 2 + 0.6 = 3.6 seconds; after that the frames from 5 on
    // repeat for good.
    figure.play(sequence(wait(1), part(1, 2, 1), part(3, 4, 0.3), forever(part(5, row.frameCount, 0.2))));
}

// Unseen while the item itself shows the run.
void setAthletic(People& athlete, int act, bool turned, Vec2 start, const Exit& exit) {
    constexpr double run = 2.8;
    perform(athlete, athletes[act], start);
    athlete.setSkin(turned ? Direction::previousRow : Direction::previousColumn);
    athlete.resetEmoPos();
    athlete.body->visible = false;
    // Shown again at the moment leaveAfter sends the athlete off, since both wait for the same
    // run.
    athlete.later(run, [&athlete] { athlete.body->visible = athlete.balloon->visible = true; });
    leaveAfter(athlete, run, exit);
}

void setBellTower(People& ringer, Vec2 start, const Exit& exit) {
    const bool leavesRight = headsRight(exit.direction);
    perform(ringer, templeBellRinger.kind, start);
    ringer.body->mirrored = !leavesRight;
    ringer.show("action_1_100_02.png");
    // Three strokes of 2 seconds end at 6, before the ringer steps down at 6.5 and leaves at 7.
    ringer.play(repeat(3, sequence(wait(1), frames(frameNames("action_1_100_0%d.png", 1, 2), 0.5))));
    ringer.later(6.5, [&ringer, leavesRight] {
        ringer.body->position += {leavesRight ? 50 : -50, -100};
        // By now this is the direction of the exit, which leaveAfter stores right away although it
        // is called further down.
        ringer.setSkin(ringer.direction);
    });
    leaveAfter(ringer, 7, exit);
}

void setWorship(People& visitor, Vec2 entry, const Exit& exit) {
    constexpr double walk = 1.6, prayer = 6;
    const bool fromRight = headsRight(exit.direction);
    // The steps are climbed towards the middle: coming from the right, from 130 to 30 beside the
    // entry and 150 upwards.
    const Vec2 foot = entry + Vec2{fromRight ? 130 : -130, -50}, top = entry + Vec2{fromRight ? 30 : -30, 100};
    const auto upAndDown = [](Vec2 up, Vec2 down) {
        return sequence(moveTo(walk, up), wait(prayer), moveTo(walk, down));
    };
    const int draw = dice(4);
    // Draw 0 is the grandmother; 1 to 3 give the worshipper's kind plus 0 to 2, so those three
    // kinds must have consecutive numbers.
    perform(visitor, draw == 0 ? livelyGrandmother.kind : blueKimonoWorshipper.kind + draw - 1, foot);
    visitor.body->run(upAndDown(top, foot));
    visitor.play(worshipFrames(visitor.kind, fromRight));

    const Vec2 lower{0, visitor.body->size().h / 4};
    visitor.resetEmoPos();
    visitor.balloon->visible = true;
    // The balloon is moved separately, with the same times as the body, or the two would drift
    // apart on the steps.
    visitor.balloon->run(upAndDown(visitor.balloonPlace(top) - lower, visitor.balloonPlace(foot) - lower));
    leaveAfter(visitor, 2 * walk + prayer, exit);
}

void setWorship2(People& figure, Vec2 pos) {
    perform(figure, blueKimonoWorshipper.kind, pos);
    figure.resetEmoPos();
    figure.balloon->visible = true;
    // The repeated first frame is a stillness of 2 seconds. The 18 frames take 9 seconds, and the
    // pause after them is drawn once and kept for every round.
    const FrameNames names = frameNames(fillIn("action_2_126_0%%d_%s.png", happens(50) ? "l" : "r"),
                                        {1, 1, 1, 1, 2, 3, 4, 5, 4, 5, 3, 4, 5, 4, 5, 4, 5, 3});
    figure.show(names.front());
    figure.play(forever(sequence(frames(names, 0.5), wait(dice(3) + 3))));
}

// In step with the frames of the wheel.
void setFerris(People& rider, int seat) {
    // Comes before perform, which casts whatever kind the figure has by then.
    rider.randPeopleNum();
    perform(rider, rider.kind, gondolaPlaces[seat][0]);
    rider.body->darkened = false;
    std::vector<Action> turn;
    // A move of no length is a jump: the rider takes each place at once and stays there for 0.8
    // seconds.
    for (const Vec2 place : gondolaPlaces[seat]) turn.push_back(sequence(moveTo(0, place), wait(0.8)));
    // After 3 to 8 turns of the wheel the rider is hidden for good.
    rider.body->run(sequence(repeat(dice(6) + 3, sequence(turn)), hide()));
}

}  // namespace roles
