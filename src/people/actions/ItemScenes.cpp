/*
 * Decides where a figure steps up to at an item and plays what it does there. The tables of
 * perches, slopes and roomy plays drive both halves: approachPoint and playScene look up the same
 * action, so the walk ends where the scene expects it. Most scenes end by calling
 * spActionWithBuild, which leads the figure home. Dives and roomy plays end the sequence
 * themselves and only make the figure ready, and a slope starts it over.
 */
#include "people/actions/ItemScenes.h"

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Poses.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

constexpr SpecialAction slide{freckledCandyBoy, 4};

// Offsets are those at an item that is not turned.
Vec2 beside(const People& figure, Vec2 offset) {
    // For an item at (300, 100) the offset (65, 40) gives (365, 140), or (235, 140) when it is
    // turned.
    return figure.actionTargetPos + Vec2{figure.actionTurned ? -offset.x : offset.x, offset.y};
}

struct Perch {
    SpecialAction id;
    Vec2 offset;
};

// The points are offsets for beside(), in the order in which the ride passes them.
struct Slope {
    SpecialAction id;
    Vec2 foot, top, brink, end;
    std::string_view climbing, onTop, sliding, landed;
};

// The figure steps aside for it, and stands higher in its frames than in others.
struct RoomyPlay {
    SpecialAction id;
    Vec2 offset;
    double delay;
    // How often the whole list of frames is played, encore included.
    int laps;
    FrameNumbers encore;  // shown a few times more, after which it unwinds
};

// clang-format off
constexpr Perch perchTable[] = {{{rainBootsGirl, 3}, {-40, 150}}, {{freckledCandyBoy, 5}, {-80, 90}},
                                {{proudTownGoose, 2}, {-50, 140}}};
constexpr Slope slopes[] = {
    {{chalkDrawingGirl, 10}, {-340, 40}, {-175, 380}, {-80, 380}, {185, 0}, "front_008_0%d.png", "action_10_008.png",
     "action_10_008.png", "action_10_008.png"},
    {{barefootIslandBoy, 0}, {-320, 40}, {-160, 380}, {-80, 380}, {200, 0}, "front_024_0%d.png", "action_024_01.png",
     "action_024_02.png", "action_024_03.png"},
};
constexpr RoomyPlay roomyPlays[] = {
    {{hopscotchGirl, 1}, {65, 40}, 0.3, 2, {}},       {{cupAndBallBoy, 1}, {50, 10}, 0.3, 1, {3, 4, 5}},
    {{hulaHoopGirl, 1}, {-30, 30}, 0.2, 3, {}},       {{retroFather, 1}, {-30, 20}, 0.3, 1, {3, 4}},
};
// One is drawn for each visit of a crow or squirrel to a pole.
constexpr Vec2 placesOnPole[] = {{0, 310}, {-72, 345}, {0, 340}, {-60, 375}, {55, 320}, {0, 410}, {-60, 380}};
// clang-format on

template <class Row, size_t count>
const Row* rowFor(SpecialAction id, const Row (&table)[count]) {
    // Null for an action without a row, which lets the callers use the result as a yes or no as
    // well.
    const Row* row = std::ranges::find(table, id, &Row::id);
    return row == std::end(table) ? nullptr : row;
}

// The figure holds its pose for the first time, shows its ordinary skin for the rest, and then
// takes its next step. What that step is depends on buildStep, which a scene may have changed.
void goOnAfter(People& figure, double seconds, double rest) {
    figure.run(sequence(wait(seconds), call([&figure] { figure.setSkin(Direction::previousRow); }), wait(rest),
                        call([&figure] { figure.spActionWithBuild(); })));
}

void putAt(People& figure, Vec2 position) {
    figure.body->position = position;
    figure.resetEmoPos();
}

// The grandmother has a way of sitting for each build of seat.
FrameNames grandmothersFrames(int seat) {
    if (seat == 0) return {"back_015_02.png"};
    if (seat == 2 || seat == 3 || seat == 5) return frameNames("action_2_015_0%d.png", 1, seat == 5 ? 8 : 3);
    if (seat != 1 && seat != 4) return {};
    std::vector<int> numbers{1};
    // Seat 4 gets frame 1 and nine pairs of 2 and 3, 19 frames in all; seat 1 keeps frame 1 alone.
    for (int pair = 0; seat == 4 && pair < 9; ++pair) numbers.insert(numbers.end(), {2, 3});
    return frameNames("action_1_015_0%d.png", numbers);
}

void strikePose(People& figure) {
    FrameNames names =
        figure.is(livelyGrandmother) ? grandmothersFrames(figure.seatIndex) : framesOf({figure.action()}, "");
    // Cut down to a still picture.
    if (figure.action() == SpecialAction{roofRunningSquirrel, 0}) names.resize(1);
    // A seat without frames of its own leaves the figure looking as it did.
    if (names.empty()) return;
    const Action animation = frames(names, figure.is(flowerGardenPhotographer) ? 1 : 0.3);
    // These two go through their frames once and stay on the last; the others repeat until the
    // scene ends.
    figure.play(figure.is({livelyGrandmother, festivalDrumMaster}) ? animation : forever(animation));
}

// Begins at the top, waits a second and reaches the foot after another. The step home comes at 3
// seconds, so the landing is seen for one second.
void slideDown(People& figure) {
    const Vec2 foot = beside(figure, {-405, -75});
    putAt(figure, beside(figure, {-285, 100}));
    figure.play(sequence(setFrame("action_4_007_01.png"), wait(1), setFrame("action_4_007_02.png"), moveTo(1, foot),
                         setFrame("action_4_007_03.png")));
    // The same wait and the same time as the body, so that the balloon stays with it.
    figure.balloon->run(sequence(wait(1), moveTo(1, figure.balloonPlace(foot))));
    goOnAfter(figure, 3, 0);
}

// The moves take 3 + 1 + 1 + 1.5 = 6.5 seconds, which leaves one second on the landing frame
// before the next step.
void ride(People& figure, const Slope& slope) {
    const Vec2 top = beside(figure, slope.top), brink = beside(figure, slope.brink), end = beside(figure, slope.end);
    figure.play(repeat(3, frames(frameNames(slope.climbing, 1, 4), 0.2)));
    figure.body->run(sequence(moveTo(3, top), setFrame(slope.onTop), moveTo(1, brink), wait(1), setFrame(slope.sliding),
                              moveTo(1.5, end), setFrame(slope.landed)));
    // Makes the walk to the foot the next step instead of the way home, so the ride repeats.
    figure.buildStep = 0;
    goOnAfter(figure, 7.5, 0);
}

void dive(People& figure) {
    // No way back follows: the figure stays in the water and becomes ready there.
    figure.buildStep = -1;
    figure.inWater = true;
    figure.body->run(moveTo(1.3, figure.actionTargetPos - Vec2{0, 40}));
    figure.play(frames(frameNames("action_1_023_0%d.png", 1, 3), 1));
    figure.later(1.7, [&figure] { figure.setSkin(Direction::previousRow); });
    figure.later(2.7, [&figure] { figure.ready = true; });
}

void playRoomy(People& figure, const RoomyPlay& row) {
    const int count = frameCountOf(row.id);
    FrameNames names = frameNames(actionPattern(row.id, count), 1, count);
    if (!row.encore.empty()) {
        // The numbers of an encore count from 1, the list from 0. With {3, 4} a list of 1 to 4
        // goes on with 3, 4 a few times and closes with 2, 1.
        for (int pass = 0; pass < dice(3) + 2; ++pass)
            for (int number : row.encore) names.push_back(names[number - 1]);
        names.insert(names.end(), {names[1], names[0]});
    }
    figure.buildStep = -1;
    figure.displace();
    // The height of the offset served only for the walk here; the play itself is level with the
    // item.
    putAt(figure, beside(figure, {row.offset.x, 0}));
    figure.play(repeat(row.laps, frames(names, row.delay)));
    // Taken after the encore is added, so that its frames count. Eight frames of 0.3 seconds in
    // one lap last 2.4 seconds.
    const double seconds = row.delay * names.size() * row.laps;
    figure.later(seconds + 0.5, [&figure] { figure.setSkin(3 - figure.actionFacing); });
    figure.later(seconds + 1.5, [&figure] { figure.ready = true; });
}

// The answer becomes the mirroring of the body. In the general case an item that is not turned
// gives true, and the kinds and seats listed as reversed give the opposite.
bool facesAway(const People& figure) {
    const SpecialAction id = figure.action();
    if (id == SpecialAction{teaLeafPicker, 0}) return figure.actionFacing == (figure.actionTurned ? 3 : 0);
    if (dives(id)) return headsRight(figure.actionFacing);
    const bool reversed =
        isIn(id, SP_ACTION_WITH_SEAT)
            ? isIn(figure.seatIndex, std::array{0, 3, 5})
            : (figure.is({telephonePoleCrow, roofRunningSquirrel}) && id.action == 2) || figure.is(festivalDrumMaster);
    return figure.actionTurned == reversed;
}

}  // namespace

bool ridesSlope(SpecialAction id) { return rowFor(id, slopes); }
bool perches(SpecialAction id) { return rowFor(id, perchTable); }
bool dives(SpecialAction id) { return id == SpecialAction{leapingRainFrog, 1}; }
bool needsOnlyRoom(SpecialAction id) { return rowFor(id, roomyPlays); }

// The order of the tests matters: the tables and the pole come before the rules for a whole kind,
// or a squirrel at a pole would be sent to a crown. The direction is used for the teaLeafPicker
// only.
Vec2 approachPoint(const People& figure, int direction) {
    const SpecialAction id = figure.action();
    const Vec2 spot = figure.actionTargetPos, here = figure.body->position;
    const bool turned = figure.actionTurned;
    const float half = figure.body->size().w / 2;
    // Half of the way; the scene then puts the figure on its perch.
    if (perches(id)) return (here + spot) / 2;
    if (const Slope* slope = rowFor(id, slopes)) return beside(figure, slope->foot);
    if (const RoomyPlay* row = rowFor(id, roomyPlays)) return beside(figure, row->offset);
    if (figure.is({telephonePoleCrow, roofRunningSquirrel}) && id.action == 2)
        return beside(figure, oneOf(placesOnPole));
    if (figure.is(roofRunningSquirrel))
        return spot + Vec2{Random::get().between(-40, 40), dice(50) + 90};  // inside any crown
    if (figure.is(roundLittleSparrow)) return beside(figure, {half + 30, 105});
    if (figure.is(whiteCabbageButterfly)) return spot + Vec2{Random::get().between(-50, 50), dice(30)};
    // Steps from where the figure stands, not from the item.
    if (figure.is(teaLeafPicker) && turned) return here + (direction == 3 ? Vec2{30, -32} : Vec2{-68, 32});
    if (figure.is(teaLeafPicker)) return here + (direction == 0 ? Vec2{68, 32} : Vec2{-30, -32});
    if (figure.is(livelyGrandmother) && figure.seatIndex == 0) return beside(figure, {-half, -30}) + Vec2{10, 0};
    // The 10 is taken off outside beside(), so it is not mirrored: with a half width of 60 the
    // figure stands at 50, or at -70 when the item is turned.
    return beside(figure, {half, figure.is(festivalDrumMaster) ? -60 : -30}) - Vec2{10, 0};
}

void playScene(People& figure) {
    const SpecialAction id = figure.action();
    if (const Perch* perch = rowFor(id, perchTable)) {
        putAt(figure, beside(figure, perch->offset));
        strikePose(figure);
        goOnAfter(figure, 5, 0);
    } else if (const Slope* slope = rowFor(id, slopes)) {
        ride(figure, *slope);
    } else if (const RoomyPlay* row = rowFor(id, roomyPlays)) {
        playRoomy(figure, *row);
    } else if (id == slide) {
        slideDown(figure);
    } else if (dives(id)) {
        dive(figure);
    } else {
        const bool sits = isIn(id, SP_ACTION_WITH_SEAT);
        strikePose(figure);
        // Sitters stay for a random time and others for 5 seconds, both with one more second in
        // their ordinary skin.
        goOnAfter(figure, sits ? dice(10) + 1 : 5, 1);
        if (sits && figure.is({cheerfulOfficeWorker, weekendHiker, sportyTrackRunner, freckledCandyBoy,
                               chalkDrawingGirl, festivalDrumMaster}))
            figure.body->position.y += 20;
    }
    // Last, so that it holds for every kind of scene, whatever the branch did to the body.
    figure.body->mirrored = facesAway(figure);
}
