/*
 * Adds the parts whose motion a plain loop of frames cannot describe. Each function takes a host
 * sprite and its Look, makes children through addPart and runs endless sequences on them or on the
 * host. Distances are in design units, so targets of moveTo are multiplied by look.unit to match
 * where addPart places things.
 */
#include "sprites/animations/Machines.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "sprites/animations/Scripts.h"

using namespace engine;

namespace {

struct Leg {
    double seconds;
    Vec2 to;
};

constexpr Vec2 liftTop{800, 1280};
// The legs take 0.8 + 0.8 + 1.8 + 0.8 + 1.8 = 6 seconds; the last takes none and puts the chair
// back at the top for the next trip.
constexpr Leg liftLegs[] = {
    {0.8, {700, 1240}}, {0.8, {610, 1200}}, {1.8, {510, 960}}, {0.8, {430, 920}}, {1.8, {330, 650}}, {0, liftTop},
};
constexpr Vec2 ballPath[] = {{50, 10}, {10, 10}, {-20, 0}, {-45, -20}};  // from the middle

}  // namespace

void addLiftChairs(Sprite& resort, const Look& look) {
    constexpr std::string_view chair = "mat_ski_resort_down_chair{n}.png";
    if (!look.extras || !outsideBuildMode(look)) {
        return addParts(resort, look,
                        {{.frame = chair, .at = point(455, 910)},
                         {.frame = "mat_ski_resort_up_chair{n}.png", .at = point(800, 1070), .z = 5}});
    }
    std::vector<Action> trip;
    for (const Leg& leg : liftLegs) trip.push_back(moveTo(leg.seconds, leg.to * look.unit));
    // Starts 2 seconds apart spread three chairs evenly over the 6 second trip; a change to the
    // legs' times needs new starts.
    for (int start : {0, 2, 4})
        addPart(resort, look, {.frame = chair, .at = {{}, liftTop}}, sequence(wait(start), forever(sequence(trip))));
}

void startChime(Sprite& tower, const Look& look) {
    // The two waits make 300 seconds, so the sound comes after half a second and then about every
    // five minutes.
    if (look.extras) tower.run(forever(sequence(wait(0.5), sound("CLOCKTOWER_SEF"), wait(299.5))));
}

void addEyes(Sprite& wall, const Look& look) {
    constexpr Loop rolling{upTo(2), 0.5};
    for (Part eye :
         Parts{{"mat_eye_01{n}.png"}, {"mat_eye_02_0{i}{n}.png", rolling}, {"mat_eye_03_0{i}{n}.png", rolling}}) {
        eye.z = 5;
        // The waits are made anew for each eye, so the three need not blink together.
        const Action shut = waitBetween(5, 14), open = waitBetween(3, 7);
        if (Sprite* part = addPart(wall, look, eye)) part->run(forever(sequence(hide(), shut, show(), open)));
    }
}

void addHorsesAndRiders(Sprite& carousel, const Look& look) {
    constexpr Loop round{upTo(3), 0.8};
    addPart(carousel, look, {"mat_carousel_horse_0{i}.png", round, Night::lit, Flip::turned});
    for (int rider : upTo(4)) {
        // fillIn sets only the rider and leaves {i} for Look::name: rider 2 gives
        // mat_carousel_chara_02_0{i}.png. The part merely views this string, which must therefore
        // live until addPart is done.
        const std::string frames = fillIn("mat_carousel_chara_0%d_0{i}.png", rider);
        addPart(carousel, look, byChance(31, {frames, round, Night::lit, Flip::turned}));
    }
}

void addThrownBall(Sprite& game, const Look& look) {
    std::vector<Action> flight;
    // The ball jumps from spot to spot and rests 0.3 seconds on each: 1.2 for the four, and 2.4
    // for a round with the hidden waits.
    for (Vec2 spot : ballPath)
        flight.push_back(sequence(moveTo(0, game.middle() + spot * look.unit), show(), wait(0.3)));
    if (Sprite* ball = addPart(game, look, figure("ef_ball.png", centre)))
        ball->run(forever(sequence(hide(), wait(0.6), sequence(flight), hide(), wait(0.6))));
}
