// The boy who builds a snowman, and the lift and the slope of the ski resort.
#include "people/roles/Script.h"
#include "sprites/Look.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

// The sums of the steps below: cableSeconds adds up to 9, and downhillWay and downhillFrames to
// 10.8 each. A lap that took longer would be cut off by the next one.
constexpr double rideSeconds = 9, runSeconds = 10.8;
constexpr Vec2 topOfSlope{1070, 1170};

struct Skier {
    FigureKind kind;
    int glideAction, turnAction;  // the zigzag is the action after the glide
    float seatLift;
    std::string_view seated, atTheEdge, atTheFoot;
};

// clang-format off
constexpr Skier skiers[] = {
    {roundHamburgerFan, 3, 5, 0, "action_6_010.png", "action_5_010_03.png",   "action_5_010_03.png"},
    {croquetteShoppingAunt, 3, 5, 30, "action_7_012.png", "action_6_012.png", "action_5_012_01.png"},
    {sportyTrackRunner, 4, 6, 35, "action_8_004.png", "action_7_004.png",     "action_6_004_01.png"},
    {balloonChasingBoy, 5, 6, 45, "action_7_006.png", "action_6_006_01.png",  "action_6_006_01.png"},
};

using Cable = std::array<Vec2, 6>;
constexpr Cable riderWay{{{505, 460}, {665, 780}, {735, 815}, {855, 1065}, {925, 1100}, {960, 1155}}};
constexpr Cable emptyWay{{{480, 490}, {625, 810}, {725, 860}, {805, 1090}, {895, 1140}, {935, 1180}}};
// The time to reach the point of the same index, so the first entry is not a move. There must be
// one for each point of a Cable.
constexpr double cableSeconds[] = {0, 2.5, 1.4, 2.5, 1.4, 1.2};
// clang-format on

// One clock starts every lap, so that the figures of a resort stay as far apart as they began.
Action laps(People& figure, double seconds, void (*lap)(People&)) {
    const Action start = call([&figure, lap] {
        // Clears what is left of the last lap. It stops the body alone, because the clock that
        // calls this runs on the figure.
        figure.body->stopAll();
        lap(figure);
    });
    return forever(sequence(start, wait(seconds)));
}

void rideUp(People& chair, std::string_view frame, const Cable& way, float lift) {
    std::vector<Action> legs;
    for (size_t i = 1; i < way.size(); ++i) legs.push_back(moveTo(cableSeconds[i], way[i] + Vec2{0, lift}));
    chair.show(frame);
    // Back to the bottom of the cable, as the lap before ended at the top. The loop above
    // therefore starts with the second point.
    chair.body->position = way.front() + Vec2{0, lift};
    chair.body->visible = true;
    chair.body->run(sequence(legs));
}

void setSkiChairAnimation(People& chair) {
    const bool taken = happens(50), night = GameManager::get().nightMode;
    // Set in both cases, since the same figure may be an empty chair in one lap and a rider in the
    // next.
    chair.body->setScale(taken ? 1 : lowResScale());  // the empty one is a part of the resort's own sheet
    if (!taken) return rideUp(chair, fillIn("mat_ski_resort_up_chair%s.png", night ? "_ef" : ""), emptyWay, 0);
    const Skier rider = oneOf(skiers);
    chair.kind = rider.kind;
    rideUp(chair, rider.seated, riderWay, rider.seatLift);
}

Action downhillFrames(const Skier& who) {
    const auto list = [&](int action, const std::vector<int>& numbers, double delay) {
        return frames(frameNames(fillIn("action_%d_%03d_0%%d.png", action, int(who.kind)), numbers), delay);
    };
    // The first skier has only two frames to glide with; shown twice, they take the same 1.2
    // seconds as the four of the others.
    const Action glide = list(
        who.glideAction, who.kind == roundHamburgerFan.kind ? std::vector{1, 2, 1, 2} : std::vector{1, 2, 3, 4}, 0.3);
    // Each part matches one of downhillWay: 2.4 and 0.5 to the edge, three swings of 0.6, 0.8 for
    // the turn, 0.5 at rest and 4.8 to glide out.
    return sequence(repeat(2, glide), setFrame(who.atTheEdge), wait(0.5),
                    repeat(3, list(who.glideAction + 1, {1, 2}, 0.3)), repeat(2, list(who.turnAction, {1, 2}, 0.2)),
                    setFrame(who.atTheFoot), wait(0.5), repeat(4, glide));
}

Action downhillWay() {
    // Only the place is drawn, never the time, so the frames fit any course. The first swing ends
    // at x 1040 to 1299 and y 850 to 899.
    const auto swing = [](Vec2 least, int width) { return moveTo(0.6, least + Vec2{dice(width), dice(50)}); };
    return sequence({moveTo(2.4, {1275, 1030}), mirror(false), wait(0.5), swing({1040, 850}, 260),
                     swing({840, 650}, 360), swing({730, 450}, 460), moveTo(0.8, {690, 280}), wait(0.5),
                     moveTo(2.4, {400, 310}), moveTo(1.2, {230, 400}), mirror(true), moveTo(1.2, {270, 475})});
}

void randSki(People& skier) {
    const Skier who = oneOf(skiers);
    // A new skier is drawn for each lap, so the kind given in setSki is merely a beginning.
    skier.kind = who.kind;
    skier.show(fillIn("action_%d_%03d_01.png", who.glideAction, int(who.kind)));
    skier.body->position = topOfSlope;
    skier.body->mirrored = true;
    skier.play(together(downhillWay(), downhillFrames(who)));
}

}  // namespace

void setSnowPeople(People& builder, Vec2 pos) {
    cast(builder, sportyTrackRunner, pos + Vec2{0, 60});
    builder.body->mirrored = !happens(51);
    loop(builder, frameNames("action_3_004_%02d.png", 1, 12), 0.3);
}

void setSkiChair(People& chair, int seat) {
    cast(chair, {false, skiers[0].kind});
    // Stays hidden until its first lap, when rideUp puts it on the cable and shows it.
    chair.body->visible = chair.body->mirrored = false;
    chair.body->inLamplight = true;
    // With laps of 9 seconds, seats 0 to 2 are evenly spread; a seat 3 would run together with
    // seat 0.
    chair.run(sequence(wait(3 * seat), laps(chair, rideSeconds, setSkiChairAnimation)));
}

void setSki(People& skier) {
    cast(skier, {false, skiers[0].kind}, topOfSlope);
    skier.body->inLamplight = true;
    skier.run(laps(skier, runSeconds, randSki));
}

}  // namespace roles
