// Who lives on the shore, in the sea and by the river.
#include "people/roles/Script.h"

#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

// The kinds follow each other in number, and setSeaAnimal relies on it: a draw is added to the
// first, and what comes before the crab stays where it is put.
constexpr int firstSeaAnimal = orangeStarfish.kind, seaAnimalCount = 6, crab = sidewaysBeachCrab.kind,
              fish = stripedReefFish.kind;
constexpr Vec2 inTheWater{190, 140};

struct Habitat {
    Vec2 lowerLeft, upperRight;

    // Its feet are in the nearer part.
    Vec2 placeFor(const People& animal) const {
        // Half the picture is kept free at the left, the right and below, but not above. With a
        // half of {20, 10} in an area from {0, 0} to {100, 50}, x lies in 20 to 80 and y in 10 to
        // 50. The area has to be wider than the picture.
        const Vec2 half = animal.body->middle();
        return {Random::get().real(lowerLeft.x + half.x, upperRight.x - half.x),
                Random::get().real(lowerLeft.y + half.y, upperRight.y)};
    }
};

void seaAnimalWalk(People& animal, const Habitat& habitat) {
    // One round: rest, move, then a call that starts the next, so target and rest are drawn anew.
    // The habitat is captured by value because the caller's is gone by then.
    const Vec2 target = habitat.placeFor(animal);
    const bool swims = animal.kind == fish;
    const Action rest = wait(swims ? dice(3) + 2 : dice(2) + 1);
    // Both kinds of strokes last as long as the move: 3 x 2 x 0.3 and 2 x 3 x 0.3 are 1.8. Change
    // one and the other has to follow.
    const Action strokes = swims ? sequence(repeat(3, frames(frameNames("animal_front_076_%02d.png", 1, 2), 0.3)),
                                            setFrame("animal_front_076_03.png"))
                                 : repeat(2, frames(frameNames("animal_front_075_%02d.png", 1, 3), 0.3));
    // Done before the script plays, so a fish already faces its target while it rests.
    if (swims) animal.body->mirrored = target.x > animal.body->position.x;
    animal.play(sequence(rest, together(strokes, moveTo(1.8, target)),
                         call([&animal, habitat] { seaAnimalWalk(animal, habitat); })));
}

// The cast, a few bites, the catch, and a rest.
std::vector<int> anglerSteps(int last) {
    std::vector<int> steps;
    for (int step = 1; step < last; ++step) steps.push_back(step);
    // The limits of these loops are drawn again before each pass. With last = 5 the steps are 1 2
    // 3 4, then 3 4 two to four times, 5 three to seven times and 1 two to six times.
    for (int bites = 0; bites < dice(3) + 2; ++bites) steps.insert(steps.end(), {last - 2, last - 1});
    for (int held = 0; held < dice(5) + 3; ++held) steps.push_back(last);
    for (int rested = 0; rested < dice(5) + 2; ++rested) steps.push_back(1);
    return steps;
}

}  // namespace

void setSeaAnimal(People& animal, Vec2 lowerLeft, Vec2 upperRight) {
    const Habitat habitat{lowerLeft, upperRight};
    const int kind = firstSeaAnimal + dice(seaAnimalCount);
    animal.takeRole({true, kind});
    if (kind == fish) animal.show("animal_front_076_03.png");
    // The place has to be set before the walk starts, which compares it with the target to choose
    // the fish's side.
    animal.body->position = habitat.placeFor(animal);
    if (kind < crab) return;
    animal.activity = People::Activity::acting;
    seaAnimalWalk(animal, habitat);
}

void setSeaObake(People& ghost, bool big, Vec2 pos) {
    // When big is set, nothing is drawn and the shadow is certain; otherwise either of the two may
    // come.
    cast(ghost, {false, big || happens(80) ? giantSeaShadow.kind : shySeaMaiden.kind}, pos + inTheWater);
    ghost.actionType = big ? 1 : 3;  // one of the looks of that size
    ghost.actionTargetPos = pos;
    ghost.firstAnimation();
}

void setKappa(People& creature) {
    cast(creature, riverImp, inTheWater);
    creature.firstAnimation();
}

void setFishing(People& angler, bool back) {
    constexpr std::string_view poses[] = {"01_131", "5_092", "5_093"};
    const int pose = dice(3);
    cast(angler, roundHamburgerFan, back ? Vec2{75, 255} : Vec2{180, 175});
    angler.body->mirrored = false;
    // Only the doubled percent sign survives this filling, as in "front_action_01_131_0%d.png",
    // and takes the step's number later.
    const std::string pattern = fillIn("%s_action_%s_0%%d.png", back ? "back" : "front", poses[pose]);
    // The steps are drawn once, so an angler repeats the same rhythm for as long as the loop runs.
    // Only the first pose seen from the front has seven frames.
    loop(angler, frameNames(pattern, anglerSteps(pose == 0 && !back ? 7 : 5)), 0.3);
}

}  // namespace roles
