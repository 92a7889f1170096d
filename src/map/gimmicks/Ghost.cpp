/*
 * Puts a ghost in the upper left corner of the map's overlay and runs two actions on it side by
 * side: a randomly drawn path across the map, and a series of pictures that ends by removing it.
 */
#include "map/gimmicks/Ghost.h"

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "kit/Motions.h"
#include "map/AreaMap.h"

using namespace engine;

namespace {

// As long as the pictures in showObake: 0.6 + 15 * 0.6 + 0.6 seconds, so the ghost vanishes just
// as it arrives.
constexpr double crossingSeconds = 10.2;

// It keeps between the two corners.
Action drawPath(Vec2 low, Vec2 high) {
    const auto leg = [&](float x, float y) { return moveTo(crossingSeconds / 4, {high.x * x, high.y * y}); };
    switch (dice(3)) {
    case 0: return moveTo(crossingSeconds, {high.x, low.y});
    // showObake starts it at the upper left, so this path first jumps to the lower corner.
    case 1: return sequence(moveTo(0, low), moveTo(crossingSeconds, high));
    default: return sequence(leg(0.25f, 0.6f), leg(0.5f, 0.75f), leg(0.75f, 0.5f), leg(1, 0.65f));
    }
}

}  // namespace

void showObake(AreaMap& map) {
    Sprite* ghost = map.overlayNode->add(Sprite::frame("front_168_01.png"));
    ghost->setScale(map.markScale() / map.view->zoom());  // at the size of a walker it would pass unseen
    // Half the scaled picture is kept free at the edges, so the ghost's middle can reach both
    // corners without leaving the map.
    const Vec2 low = ghost->middle() * ghost->uniformScale(), high = Vec2{map.size.w, map.size.h} - low;
    ghost->position = {low.x, high.y};
    ghost->run(drawPath(low, high));
    ghost->run(sequence(numberedFrames("front_168_%02d.png", 1, 2, 0.3),
                        repeat(15, numberedFrames("front_168_%02d.png", 3, 4, 0.3)),
                        frames({"front_168_02.png", "front_168_01.png"}, 0.3), removeSelf()));
}
