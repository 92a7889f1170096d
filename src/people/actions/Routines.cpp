/*
 * Adds to a pose what its frames alone do not show: moves of body and balloon, birds or a cat
 * beside the figure, or a longer list of frames. The routines share one signature, and the list is
 * passed by reference so that a routine can change it in place; many leave it alone. Moves that
 * belong to certain frames carry their own times, so a change to the frames or their speed has to
 * be matched there.
 */
#include "people/actions/Routines.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Poses.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

// The figure is marked as displaced before it moves, and nothing here brings it back.
void glide(People& figure, double seconds, Vec2 by) {
    figure.displace();
    figure.body->run(moveBy(seconds, by));
}

// Hangs the balloon a quarter of the body's height lower, as on a walk. It needs the place where
// the body will end, not where it is now.
void lowerBalloon(People& figure, double seconds, Vec2 bodyAt) {
    figure.balloon->run(moveTo(seconds, figure.balloonPlace(bodyAt) - Vec2{0, figure.body->size().h / 4}));
}

FigureSprite& addBird(People& figure, std::string_view pattern) {
    const FrameNames names = frameNames(pattern, 1, 2);
    FigureSprite& bird = figure.addExtra(names.front());
    bird.run(forever(frames(names, 0.3)));
    return bird;
}

// The second list must not be the first one itself, since a vector cannot insert its own range.
// Callers that repeat frames pass a new list made of copies.
void append(FrameNames& names, const FrameNames& more) { names.insert(names.end(), more.begin(), more.end()); }

}  // namespace

namespace routines {

void leapUp(People& figure, FrameNames&) { glide(figure, 0.3, {0, 30}); }

void duckDown(People& figure, FrameNames&) { glide(figure, 0.3, {0, -30}); }

// Of the kite, near its peg.
void hangOnString(People& figure, FrameNames&) {
    figure.displace();
    figure.body->position = figure.actionTargetPos + Vec2{figure.actionTurned ? -50 : 50, -10};
    figure.body->mirrored = !figure.actionTurned;
    figure.resetEmoPos();
    figure.setZ(figure.actionZ);  // before the string, also when it comes from behind the kite
    // The layer is borrowed for the length of the pose and then given back.
    figure.later(poseOf(figure).seconds, [&figure] { figure.setZ(figure.targetZ); });
}

void rise(People& figure, FrameNames&) {
    constexpr Vec2 up{0, 50};
    glide(figure, 0.5, up);
    lowerBalloon(figure, 0.5, figure.body->position + up);
}

void sink(People& figure, FrameNames& names) {
    append(names, {"front_051_01_ef.png"});
    figure.displace();
    // The last move takes no time and returns to the position read here, before the sinking
    // begins, so the body ends where it started.
    figure.body->run(sequence(moveBy(1.2, {0, -30}), moveTo(0, figure.body->position)));
    lowerBalloon(figure, 1.2, figure.body->position);
}

// The frames of the play itself hold the way that it has gone.
void walkOffAndBack(People& figure, FrameNames& names) {
    const FrameNames play = std::exchange(names, frameNames("back_110_0%d.png", 1, 4));
    append(names, play);
    append(names, play);
    append(names, frameNames("front_110_0%d.png", 1, 4));
    const Vec2 off{figure.body->mirrored ? -90 : 90, 0};
    figure.displace();
    // The body jumps back while the play runs, because those frames are already drawn to the side,
    // and jumps out again for the walk home. The four moves cancel out. The balloon has no such
    // frames and stays out for the same 3.2 seconds.
    figure.body->run(sequence(moveBy(0.8, off), moveBy(0, -off), wait(3.2), moveBy(0, off), moveBy(0.8, -off)));
    figure.balloon->run(sequence(moveBy(0.8, off), wait(3.2), moveBy(0.8, -off)));
}

void vanishAWhile(People& figure, FrameNames& names) {
    // Starts after the list has run at 0.3 seconds a frame: with five frames the fade begins at
    // 1.5 seconds and is over at 2.9, when the line below makes sure of full opacity.
    figure.body->run(sequence(wait(0.3 * names.size()), fadeOut(0.2), wait(1), fadeIn(0.2)));
    figure.later(0.3 * names.size() + 1.4, [&figure] { figure.body->opacity = 255; });
}

// The same side can mean opposite mirroring for animals and people, and the steamRailwayFan is
// mirrored at side 8 only.
void faceItem(People& figure, FrameNames&) {
    const int side = figure.actionFacing;
    if (figure.isAnimal) {
        figure.body->mirrored = side == 0 || side == 3;
    } else {
        figure.body->mirrored = figure.is(steamRailwayFan) ? side == 8 : side == 1 || side == 2 || side == 4;
    }
}

void hideBalloon(People& figure, FrameNames&) { figure.balloon->visible = false; }

// One sits on his head, the others peck round his feet.
void gatherBirds(People& figure, FrameNames&) {
    const float width = figure.body->size().w;
    addBird(figure, "front_019_%02d.png").position = {width / 2, 150};
    const int count = happens(50) ? 7 : 2;
    // Measured from the left edge of the body. A small flock uses the first two places, one on
    // either side.
    const Vec2 places[] = {{-dice(30), -50},  {width + dice(30), -50}, {0, -80},       {-30, -110},
                           {width + 40, -70}, {width - 40, -100},      {width + 30, 0}};
    for (int i = 0; i < count; ++i) {
        FigureSprite& bird = addBird(figure, "action_019_%02d.png");
        // Places give the lower edge of a bird, so half its height is added.
        bird.position = places[i] + Vec2{0, bird.size().h / 2};
        bird.mirrored = places[i].x <= 0;
    }
}

void meetCat(People& figure, FrameNames&) {
    const int cat = oneOf(std::array{30, 31, 32, 33, 34, 35, 36, 37, 38, 39, 52});
    // Cat 30 has a file name of its own; 31 becomes animal_back_031_01.png.
    figure.addExtra(cat == 30 ? "back_018_01.png" : fillIn("animal_back_%03d_01.png", cat), 5).position = {-20, 70};
}

// Repeats the third and fourth frames, so the list needs at least four.
void goOnALittle(People&, FrameNames& names) {
    for (int pairs = 2; pairs < dice(3) + 2; ++pairs) append(names, {names[2], names[3]});
}

// With one extra pair, frames 1 2 3 4 become 1 2 3 4 3 4 2 1, so the pose closes the way it
// opened.
void goOnAndUnwind(People&, FrameNames& names) {
    for (int pairs = 1; pairs < dice(3) + 3; ++pairs) append(names, {names[2], names[3]});
    append(names, {names[1], names[0]});
}

}  // namespace routines
