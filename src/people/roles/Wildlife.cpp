// The animals of walls, trees and reeds.
#include "people/roles/Script.h"

#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

// The beetles and the cicada share one run of four kinds, which also indexes feedingPlaces; the
// dragonflies are a run of two.
constexpr int firstBeetle = rhinocerosBeetle.kind, cicada = summerCicada.kind, firstDragonfly = redDragonfly.kind;

constexpr float lowestBranch = 186;  // of the giant fir tree

constexpr Vec2 sapPlace{230, 190};
constexpr Vec2 feedingPlaces[] = {{230, 190}, {250, 190}, {220, 170}, {250, 170}};

// clang-format off
constexpr Vec2 DRAGONFLY_POINT[2][7] = {
    {{70, 250}, {190, 270}, {225, 215}, {280, 350}, {370, 200}, {450, 240}, {400, 270}},
    {{110, 240}, {165, 195}, {210, 150}, {200, 275}, {260, 295}, {250, 215}, {280, 187}},
};
// clang-format on
constexpr Vec2 dragonflyShift{-40, -135};

// Declared ahead because resting and moving call each other in turn.
void owlMove(People& owl);

void owlRests(People& owl) {
    loop(owl, frameNames("animal_front_096_%02d.png", 1, 10), 0.5);
    // The loop goes on while the timer runs; owlMove decides whether the rest is over.
    owl.later(10, [&owl] { owlMove(owl); });
}

void owlMove(People& owl) {
    // A draw that holds leaves the resting loop as it is and only asks again after 5, so a rest
    // has no upper limit.
    if (happens(60)) return owl.later(5, [&owl] { owlMove(owl); });
    // Nine frames of 0.5 make 4.5, and three rounds 13.5, before owlRests sets up the loop and its
    // timer again.
    const FrameNames names = frameNames("action_animal_1_096_0%d.png", {1, 2, 1, 2, 1, 2, 3, 3, 3});
    owl.play(sequence(repeat(3, frames(names, 0.5)), call([&owl] { owlRests(owl); })));
}

void peekOut(People& animal) {
    const FrameNames names = frameNames("action_animal_2_113_0%d.png", 1, 6);
    // Shown first, since the position below is worked out from the size of the picture: its lower
    // edge comes to lie on the branch.
    animal.show(names.front());
    animal.body->onTap = nullptr;
    animal.body->position = {hostWidth(animal) / 2, lowestBranch + animal.body->size().h / 2};
    animal.play(sequence(wait(2), frames(names, 0.3)));
    // Runs beside the frames, which start at 2 and change every 0.3. The jump of 30 falls on the
    // second frame at 2.3, the one of 50 on the third at 2.6, and the hiding at 3.8, when the
    // sixth is over.
    animal.body->run(sequence(wait(2.3), moveBy(0, {0, 30}), wait(0.3), moveBy(0, {0, 50}), wait(1.2), hide()));
}

// It takes off as it sat, and turns in the air.
void dragonflyPath(People& fly, int row, bool satFacingAway) {
    const int count = int(std::size(DRAGONFLY_POINT[row])), drawn = dice(count);
    // The point it sits on is not chosen twice running: if 6 is drawn while it is at 6, it goes to
    // 0.
    fly.tile = drawn == fly.tile ? (drawn + 1) % count : drawn;
    const Vec2 target = DRAGONFLY_POINT[row][fly.tile] + dragonflyShift, lift{0, 10};
    // Taken before the body moves, as it compares where the fly sits with where it is going.
    const Heading heading(fly.body->position, target);
    const auto flap = [&](bool away, double seconds) {
        const std::string pattern = fillIn("animal_%s_%s_%%d.png", away ? "back" : "front", frameNumberOf(fly));
        // Two frames of 0.15 make a round of 0.3, and a part of a round is dropped: 3.8 gives 12
        // rounds, or 3.6.
        return repeat(uint32_t(seconds / 0.3), frames(frameNames(pattern, 1, 2), 0.15));
    };
    // Shared by both scripts to keep them in step. With 0.5, the lift and pause end at 1.5, just
    // when the first flapping does and the fly turns; it lands at 5.0 and the wings stop at 5.1.
    const double lingering = fraction();
    fly.play(sequence(flap(satFacingAway, lingering + 1), mirror(heading.mirrorsBothViews()),
                      flap(heading.up, lingering + 3.3)));
    // The body's script starts the next flight, after a last wait that outlasts the wings. It
    // hands on heading.up, so that the fly takes off in the view in which it landed.
    fly.body->run(sequence(moveBy(lingering + 0.5, lift), wait(0.5), moveTo(lingering + 2, target + lift), wait(0.5),
                           moveTo(0.5, target), wait(fraction() + 0.5),
                           call([&fly, row, heading] { dragonflyPath(fly, row, heading.up); })));
}

}  // namespace

void setCatWall(People& cat, Vec2 start, Vec2 end) {
    constexpr Vec2 onTop{0, 90};
    constexpr float stretch = 378;  // takes 3 to 5 seconds
    cat.randCat();
    cast(cat, Figure(cat), start + onTop);
    // At least one stretch, even when start and end are the same, so the walk has a duration. A
    // distance of 300 gives 1 and 800 gives 3, which then takes 9 to 15.
    const int stretches = int(std::abs(end.x - start.x) / stretch + 1);
    // The direction is set by a call because it must change when each leg begins, not while the
    // script is built. The durations are drawn here once and repeat with every lap.
    const auto walk = [&](int direction, Vec2 to) {
        return sequence(call([&cat, direction] { cat.setAnimation(direction); }),
                        moveTo((3 + 2 * fraction()) * stretches, to + onTop));
    };
    const int outward = end.x < start.x ? Direction::nextRow : Direction::nextColumn;
    const Action out = walk(outward, end), back = walk(opposite(outward), start);
    cat.body->run(forever(sequence(out, back)));
}

// Beetles climb to the sap, the cicada is there already.
void setTreeBug(People& insect) {
    const int kind = firstBeetle + dice(4);
    // One place for each kind of the run; a fifth kind would need a fifth place.
    const Vec2 place = feedingPlaces[kind - firstBeetle];
    const std::string pattern = fillIn("animal_front_%s_%%02d.png", frameNumberOf({true, kind}));
    const auto legs = [&](uint32_t times, const std::vector<int>& numbers) {
        return repeat(times, frames(frameNames(pattern, numbers), 0.15));
    };
    const Action settle = call([&insect] { insect.activity = People::Activity::standing; });
    cast(insect, {true, kind}, kind == cicada ? place : Vec2{350, 100});
    // The first two kinds are not mirrored; the other two keep what the cast gave them.
    insect.body->mirrored &= kind > firstBeetle + 1;
    insect.show(fillIn(pattern, 3));
    insect.add(make<FigureSprite>("mat_cb_treesap.png"), sapPlace);
    // Already at its place, the cicada needs no climb: it hums, moves its legs for 0.9 and
    // settles.
    if (kind == cicada) {
        insect.hum("SEMI_SEF");
        return insect.play(sequence(legs(2, {3, 2, 1}), settle));
    }
    insect.play(sequence(legs(5, {3, 4}), wait(0.3), legs(3, {1, 2})));
    // The climb takes 2.9 and the legs 2.7, so settling belongs to this script, the longer one.
    insect.body->run(sequence(moveTo(1, {300, 120}), moveTo(0.6, {260, 150}), wait(0.3), moveTo(1, place), settle));
}

void setFirtree(People& animal, bool owl) {
    cast(animal, owl ? firTreeOwl : tunnelingPineMarten, {285, 590});
    // peekOut sets a position of its own in place of the one from the cast.
    if (!owl) return peekOut(animal);
    animal.body->mirrored = false;
    owlRests(animal);
}

void setDragonfly(People& dragonfly, int row) {
    cast(dragonfly, {true, firstDragonfly + dice(2)});
    dragonfly.body->position = {dice(500), dice(350)};
    // There was no flight before the first, so it takes off in the front view.
    dragonflyPath(dragonfly, row, false);
}

}  // namespace roles
