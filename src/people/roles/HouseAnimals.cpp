// The cats and squirrels of the farmhouse and the library: they sit a while, and then decide what to do next.
#include "people/roles/Script.h"

#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

// Added to the points of the tables to get the middle of the body, at the start as well as at the
// end of a run.
constexpr Vec2 aboveSpot{0, 80};

constexpr Vec2 thatchSpots[] = {{520, 480}, {275, 375}, {440, 600}, {200, 490}, {375, 500}};
constexpr Vec2 porchSpots[] = {{550, 350}, {410, 290}, {240, 220}, {80, 280}};  // in the order of the way
constexpr Vec2 napSpot{490, 265};

struct Patch {
    Vec2 middle;
    int reachX, reachY;

    // A new point at each call. On the first roof patch x lies around 196 by up to 125, so between
    // 71 and 321, and y between 584 and 644.
    Vec2 anywhere() const {
        return middle + Vec2{Random::get().between(-reachX, reachX), Random::get().between(-reachY, reachY)};
    }
};
// The order matters: libraryRoofMove tells by the index which patches are too far apart to run.
constexpr Patch roofPatches[] = {
    {{196, 614}, 125, 30}, {{404, 720}, 138, 46}, {{565, 758}, 141, 50}, {{763, 695}, 125, 25}};

using Decision = void (*)(People&);

// Each decision ends by asking for exactly one further decision, which keeps the animal going. A
// second call on the same path would leave two chains steering one animal.
void decideAfter(People& animal, double seconds, Decision decision) {
    animal.later(seconds, [&animal, decision] { decision(animal); });
}

// Wherever it has got to.
void halt(People& animal) {
    // Kept across setSkin, so that the animal goes on looking the way it was moving.
    const bool mirrored = animal.body->mirrored;
    animal.setSkin(Direction::previousRow);
    animal.body->mirrored = mirrored;
    if (animal.is(roofRunningSquirrel)) animal.show("front_020_01.png");
}

void travel(People& animal, Vec2 target, int seconds, const FrameNames& names) {
    animal.activity = People::Activity::acting;
    loop(animal, names, 0.3);
    animal.body->run(sequence(moveTo(seconds, target), call([&animal] { halt(animal); })));
}

void squirrelGoes(People& squirrel, Vec2 spot, int seconds, bool leaps) {
    // The body's position already includes aboveSpot, so the target needs it too before the two
    // are compared.
    squirrel.body->mirrored = Heading(squirrel.body->position, spot + aboveSpot).right;
    travel(squirrel, spot + aboveSpot, seconds,
           leaps ? frameNames("action_020_0%d.png", 1, 2) : frameNames("front_020_0%d.png", 1, 3));
}

void jpHouseMoveSquirrel(People& squirrel) {
    halt(squirrel);
    if (happens(70)) return decideAfter(squirrel, dice(2) + 2, jpHouseMoveSquirrel);
    const int count = int(std::size(thatchSpots)), drawn = dice(count), seconds = dice(2) + 3;
    // Drawing the present spot means the next one in the table, so a run never ends where it
    // began: at spot 4 of 5, a drawn 4 becomes 5 % 5 = 0.
    squirrel.tile = drawn == squirrel.tile ? (drawn + 1) % count : drawn;
    squirrelGoes(squirrel, thatchSpots[squirrel.tile], seconds, happens(20));
    // For a run of 3 seconds the next decision falls after 1, 2 or 3, so it may come before the
    // squirrel has arrived.
    decideAfter(squirrel, seconds - 2 + dice(3), jpHouseMoveSquirrel);
}

void jpHouseMoveCat(People& cat) {
    halt(cat);
    // Draws 0 to 29 sit down for 2 to 5 seconds, 30 to 69 just wait for 1 to 3, and 70 to 99 walk
    // on.
    const int draw = dice(100), last = int(std::size(porchSpots)) - 1;
    if (draw < 30) {
        cat.show("animal_front_034_action.png");
        cat.body->position.y = porchSpots[cat.tile].y + 70;
        return decideAfter(cat, dice(4) + 2, jpHouseMoveCat);
    }
    if (draw < 70) return decideAfter(cat, dice(3) + 1, jpHouseMoveCat);

    // One step along the way, never past its ends: from 0 it can only go to 1, from 3 only to 2,
    // and in between a coin decides.
    cat.tile += cat.tile == 0 || (cat.tile < last && dice(2) == 1) ? 1 : -1;
    const Vec2 target = porchSpots[cat.tile] + aboveSpot;
    const Heading heading(cat.body->position, target);
    const int seconds = dice(2) + 3;
    cat.body->mirrored = heading.mirrorsBothViews();
    travel(cat, target, seconds, frameNames(heading.up ? "animal_back_034_0%d.png" : "animal_front_034_0%d.png", 1, 3));
    // Unlike the squirrel, the cat has the whole time of its walk before it decides again.
    decideAfter(cat, seconds, jpHouseMoveCat);
}

void nap(People& cat) {
    constexpr std::string_view pattern = "animal_front_032_action_0%d.png";
    // Both drawn once for this cat, 2 to 11 seconds each, and then the same in every round. Lying
    // down and waking take 1.5 seconds each on top.
    const int asleep = dice(10) + 2, awake = dice(10) + 2;
    cat.body->mirrored = false;
    cat.play(forever(sequence(frames(frameNames(pattern, {1, 2, 3}), 0.5), wait(asleep),
                              frames(frameNames(pattern, {3, 2, 1}), 0.5), wait(awake))));
}

// From one wing of the roof to the other it is too far to run.
void libraryRoofMove(People& squirrel) {
    halt(squirrel);
    if (happens(70)) return decideAfter(squirrel, dice(2) + 2, libraryRoofMove);
    const int next = dice(int(std::size(roofPatches))), seconds = dice(2) + 3;
    // True between patch 3 and patch 0 or 1, in either direction. Those ways use the leaping
    // frames; on the others a leap is rare.
    const bool far = std::max(next, squirrel.tile) == 3 && std::min(next, squirrel.tile) <= 1;
    squirrel.tile = next;
    squirrelGoes(squirrel, roofPatches[next].anywhere(), seconds, far || happens(2));
    decideAfter(squirrel, seconds - 2 + dice(3), libraryRoofMove);
}

}  // namespace

void setJpHouse(People& animal, HouseAnimal type) {
    switch (type) {
    case HouseAnimal::squirrel:
        animal.tile = dice(int(std::size(thatchSpots)));
        cast(animal, roofRunningSquirrel, thatchSpots[animal.tile] + aboveSpot);
        return jpHouseMoveSquirrel(animal);
    case HouseAnimal::strollingCat:
        animal.tile = dice(int(std::size(porchSpots)));
        cast(animal, creamPawKitten, porchSpots[animal.tile] + aboveSpot);
        return jpHouseMoveCat(animal);
    case HouseAnimal::sleepyCat: cast(animal, sleepyWhiteCat, napSpot); return nap(animal);
    }
}

void setLibraryRoof(People& squirrel) {
    // The patch has to be known before the role is cast, as the starting point is drawn from it,
    // and the first decision compares the next patch with it.
    squirrel.tile = dice(int(std::size(roofPatches)));
    cast(squirrel, roofRunningSquirrel, roofPatches[squirrel.tile].anywhere() + aboveSpot);
    libraryRoofMove(squirrel);
}

}  // namespace roles
