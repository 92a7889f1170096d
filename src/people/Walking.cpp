// From tile to tile, into shops, through doors and over bridges. Each walk ends with the figure `ready` again.
#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Looks.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

using Way = std::vector<People::Stride>;

constexpr float tileStep = 210;  // a pace is the seconds that this takes
// Used both when the figure is placed and when it walks, so that it keeps the same height.
constexpr float fireSoulDrop = 90;

// Some frames do not have the ground at their lower edge.
float liftOf(const People& figure) {
    // These two lifts depend on the state of the figure as well as its kind, so they are worked
    // out anew for each walk.
    if (figure.is(tubBoatRower) && figure.swimmer) return -80;
    if (figure.is(wheeledSledBoy) && figure.variant) return -50;
    return figure.is(blueKingfisher) ? 30 : 0;
}

// Four equal legs along the straight line, each ending above or below it. From (0, 0) to (400, 0)
// the stops are (100, 20), (200, -10), (300, 20) and (400, 0), so the last one is exactly the
// target.
Way floatingWay(Vec2 from, Vec2 to, double seconds) {
    Way way;
    for (const float rise : {20, -10, 20, 0})
        way.push_back({seconds / 4, from + (to - from) * ((way.size() + 1) / 4.f) + Vec2{0, rise}});
    return way;
}

double drawBridgePace() { return 2 + 0.1 * dice(10); }

}  // namespace

// Places the figure and drops whatever it was in the middle of. Rooted figures and lifeless
// hindrances return early and stay unready; the others become ready after a random delay, so that
// figures placed together do not all set out at once.
void People::resetPos(Vec2 pos, int at) {
    entersShop = leavesShop = inDoorPassage = onMaterial = actionPending = ready = false;
    buildStep = -1;
    tile = at;
    homePos = pos;
    targetZ = z();
    body->opacity = balloon->opacity = 255;
    const float lift = is(blueKingfisher) ? 80 : is(wanderingFireSoul) ? -fireSoulDrop : isRooted() ? -15 : 0;
    body->position = pos + Vec2{0, lift};
    // Comes after the body has its new position.
    resetEmoPos();
    const bool lifeless = isHindrance && kind <= trashRascal;
    if (lifeless || isRooted()) return;

    stopEverything();
    later(fraction(), [this] { ready = true; });
    stand(false);
}

// Seconds for one tileStep, so a larger number is slower: at a pace of 2, a way of 315 takes 3
// seconds. Kinds with a fixed pace can keep together. Other calls draw anew, so a walk asks once
// and reuses the answer.
double People::drawPace() const {
    if (is({circusParadeDrummer, circusTrumpetClown})) return 1.8;
    if (is({whiteFarmDuck, greenHeadedDrake, brownMallardHen})) return 2;
    if (is({yellowDuckling, stripedDuckling, blueKingfisher})) return 2.5 + 0.1 * dice(2);
    return 1.5 + 2 * fraction();
}

// Comes first in a walk, because stopping everything afterwards would end the moves that the walk
// has just started. From here on the figure is unready until arrive or finishDoorWalk releases it.
void People::setOut(int to, int dir, int z) {
    stopEverything();
    ready = false;
    tile = to;
    direction = dir;
    targetZ = z;
    activity = Activity::walking;
}

// Under way, the balloon hangs a little lower.
void People::follow(const Way& way) {
    std::vector<Action> steps, balloonSteps;
    for (const auto& [seconds, to] : way) {
        steps.push_back(engine::moveTo(seconds, to));
        balloonSteps.push_back(engine::moveTo(seconds, balloonPlace(to) - Vec2{0, body->size().h / 4}));
    }
    body->run(sequence(steps));
    // The balloon of an animal is not taken along.
    if (!isAnimal) balloon->run(sequence(balloonSteps));
}

// Runs on the figure and not on its body, so it goes on beside the walk, and several changes can
// wait at the same time.
void People::changeZ(double seconds, int z) { run(sequence(wait(seconds), engine::setZ(z))); }

// An action that it starts there takes the place of the pause.
void People::arrive(double seconds, double leastPause) {
    run(sequence(wait(seconds), call([this] { stand(false); }), wait(leastPause + 2 * fraction()),
                 call([this] { ready = true; })));
}

// With a negative tile there is nowhere to go: the figure stops, stands and stays unready. Unless
// keep is set, homePos is left alone, which lets a figure visit an item and find its way back.
void People::moveTo(Vec2 target, int to, int dir, int z, bool keep) {
    ready = false;
    if (isRooted()) return;
    freeSeat();
    if (to < 0) {
        stopAll();
        return stand(true);
    }
    // A swimming animal is drawn one layer below walkers on the same tile.
    setOut(to, dir, isAnimal && swimmer ? z - 1 : z);
    if (keep) homePos = target;

    const Vec2 start = body->position, end = target + Vec2{0, liftOf(*this)};
    const double pace = drawPace(), seconds = pace * (end - start).length() / tileStep;
    const bool floats = is({floatingLittleGhost, floatingCandleImp}) || appearance().isAfloat();
    const bool lags = is({yellowDuckling, stripedDuckling}) && !headsRight(dir);
    Way way = {{seconds, is(wanderingFireSoul) ? end - Vec2{0, fireSoulDrop} : end}};
    // A floating figure takes one pace whatever the distance, which is why its arrival below waits
    // for the longer of the two times.
    if (floats) way = floatingWay(start, end, pace);
    // A leg that ends where it starts serves as a wait, so the duckling sets out late.
    if (lags) way.insert(way.begin(), {1 + 0.1 * dice(6), start});
    resetEmoPos();
    follow(way);

    changeZ(seconds / 2, targetZ);
    if (entersShop || leavesShop) passShopDoor(seconds);
    // For a figure that enters a shop no arrival is planned here; passShopDoor has the time of the
    // walk and takes over.
    if (!entersShop) {
        arrive((floats ? std::max(seconds, pace) : seconds) + (lags ? 1.5 : 0),
               is({whiteFarmDuck, greenHeadedDrake, brownMallardHen}) ? 2.5 : 0);
    }
    setAnimation(dir);

    if (!is(freckledCandyBoy) || playedAction != 1) return;
    // The item lies at the target until he gets there.
    add(make<FigureSprite>("action_1_007_item.png"), target)->run(sequence(wait(seconds), removeSelf()));
}

void People::moveThroughDoor(const DoorWalk& walk) {
    setOut(walk.tile, walk.direction, walk.z);
    homePos = walk.target;
    inDoorPassage = walk.keepWalking;
    const double seconds = drawPace() * (walk.target - body->position).length() / tileStep;
    // The share decides when the layer changes and, with a middle point, how the time is split
    // between the two legs.
    double underGate = walk.leaving ? 0.25 : walk.keepWalking ? 0.6 : 0.5;  // as a share of the way
    if (walk.middle) {
        const float before = (*walk.middle - body->position).length(), after = (walk.target - *walk.middle).length();
        // With 100 before the gate and 300 after it the share is 0.25, so both legs go at the same
        // speed.
        if (walk.leaving || walk.keepWalking) underGate = before / (before + after);  // at one pace between gates
        follow({{seconds * underGate, *walk.middle}, {seconds * (1 - underGate), walk.target}});
    } else {
        follow({{seconds, walk.target}});
    }

    // Without a passZ the layer changes once, under the gate. Otherwise the figure has passZ for a
    // stretch of the way and then its final layer: in a late walk of 4 seconds, from second 2 to
    // second 3.
    if (walk.passZ == 0) {
        changeZ(seconds * underGate, targetZ);
    } else {
        const bool early = walk.leaving || facesViewer(direction) == walk.passReversed;
        changeZ(seconds * (early ? 0.25 : 0.5), walk.passZ);
        changeZ(seconds * (early ? 0.25 + walk.passShare : 0.75), targetZ);
    }
    finishDoorWalk(seconds);
}

void People::moveThroughDoor2(const DoorWalk& walk) {
    setOut(walk.tile, walk.direction, walk.z);
    homePos = walk.target;
    inDoorPassage = walk.keepWalking;
    const double seconds = drawPace() * (walk.target - body->position).length() / tileStep;
    follow({{seconds, walk.target}});

    // The share is for a figure that walks away from the viewer. One that faces the viewer meets
    // the same spot from the other side, so 0.8 becomes 0.2.
    const double awayShare = walk.keepWalking != walk.leaving ? 0.5 : walk.leaving ? 0.8 : 0.65;
    changeZ(seconds * (facesViewer(direction) ? 1 - awayShare : awayShare), targetZ);
    finishDoorWalk(seconds);
}

// In a passage the figure is ready the moment the walk ends, without standing or pausing, so that
// the next stretch can follow at once.
void People::finishDoorWalk(double seconds) {
    inDoorPassage ? later(seconds, [this] { ready = true; }) : arrive(seconds);
    setAnimation(direction);
}

// The legs add up to 4 paces. The layer passZ holds from points[0], at half a pace, to points[3],
// at 3.5 paces.
void People::moveThroughBridge(const std::array<Vec2, 5>& points, int to, int dir, int z, int passZ) {
    setOut(to, dir, z);
    const double pace = drawBridgePace();
    crossBridge({{pace / 2, points[0]}, {pace, points[1]}, {pace, points[2]}, {pace, points[3]}, {pace / 2, points[4]}},
                pace / 2, 3.5 * pace, passZ);
}

// Both ways take 7 paces, and in both the long leg to the second point runs from pace 1 to pace 6.
// That is why one pair of times for the layer fits either direction.
void People::moveThroughKappaBridge(int to, int dir, int z, int passZ, Vec2 first, Vec2 second, Vec2 target,
                                    Vec2 landing) {
    setOut(to, dir, z);
    const double pace = drawBridgePace();
    const Way away = {{pace, first}, {5 * pace, second}, {pace / 2, landing}, {pace / 2, target}};
    const Way towards = {{pace / 2, landing}, {pace / 2, first}, {5 * pace, second}, {pace, target}};
    crossBridge(facesViewer(dir) ? towards : away, pace, 6 * pace, passZ);
}

// The way must not be empty, since its last stop becomes the home position. The layer times count
// from the start of the walk.
void People::crossBridge(const Way& way, double onAt, double offAt, int passZ) {
    homePos = way.back().to;
    inDoorPassage = false;
    follow(way);
    changeZ(onAt, passZ);
    changeZ(offAt, targetZ);
    double seconds = 0;
    for (const Stride& stride : way) seconds += stride.seconds;
    finishDoorWalk(seconds);
}
