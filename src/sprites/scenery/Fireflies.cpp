/*
 * Dresses a tuft of waterside grass with a glowing spirit and a swarm of fireflies. tryFireflies
 * decides whether they come and draws a single rest, which it hands to the spirit, its glows and
 * the fireflies. Their pictures become parts of the grass sprite and run endless actions of their
 * own, so nothing here has to be kept or updated afterwards. The shared rest keeps their dark
 * spells in step.
 */
#include "sprites/scenery/Fireflies.h"

#include "engine/action/Actions.h"
#include "engine/core/Random.h"
#include "missions/Sights.h"
#include "sprites/guests/GuestBook.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;

namespace {

Sprite* addToSpirit(Sprite& grass, const Look& look, std::string_view frame, const Action& motion) {
    return addPart(grass, look, shining(figure(frame, offCentre(0, 50), {}, Flip::turned)), motion);
}

void addGlow(Sprite& grass, const Look& look, std::string_view frame, const Action& lap, double rest) {
    Sprite* glow = addToSpirit(grass, look, frame, forever(lap));
    if (!glow) return;
    // One round lasts 0.7 + 0.3 + 2.9 + 0.3 = 4.2 seconds plus rest, as long as a round of the
    // spirit's body and of a firefly's fading. Change one and they drift apart.
    glow->run(forever(sequence(wait(0.7), fadeIn(0.3), wait(2.9), fadeOut(0.3), wait(rest))));
    const Action rise = moveTo(0.4 + fraction(), glow->position + Vec2(0, 5));
    const Action sink = moveTo(0.4 + fraction(), glow->position);
    glow->run(forever(sequence(rise, sink, wait(0.4 + fraction()))));
}

void addSpirit(Sprite& grass, const Look& look, double rest) {
    const Reel body{look, "animal_51_0{i}.png"};
    const Reel big{look, "animal_51_ef_light_b_loop_0{i}.png"}, small{look, "animal_51_ef_light_s_loop_0{i}.png"};
    const Action blinking =
        sequence(body({4, 3, 2, 1}, 0.2), repeat(4, body(upTo(4), 0.2)), body({5}, 0.2), wait(rest));
    introduce(addToSpirit(grass, look, body.pattern, forever(blinking)), figures::fireflyFairy);
    addGlow(grass, look, big.pattern, sequence(big(upTo(5), 0.3), small({1}, 0.3), big({5, 4, 3, 2, 1}, 0.3)), rest);
    addGlow(grass, look, "animal_51_ef_light_s_loop_02.png", small({2, 3, 4, 4, 3, 2}, 0.3), rest);
}

// Draws x in a statement of its own, since C++ leaves open the order in which arguments are
// evaluated.
Vec2 drawPoint(int leastX, int mostX, int leastY, int mostY) {
    const int x = Random::get().between(leastX, mostX);
    return Vec2(x, Random::get().between(leastY, mostY));
}

void addFirefly(Sprite& grass, const Look& look, bool big, double rest) {
    const std::string_view frames = big ? "animal_51_ef_light_b_0{i}.png" : "animal_51_ef_light_s_0{i}.png";
    const Place at{{}, drawPoint(80, 310, 110, 260)};
    Sprite* firefly = addPart(grass, look, shining(figure(frames, at, {upTo(big ? 4 : 3), 0.3}, Flip::never, 5)));
    if (!firefly) return;
    Vec2 way = drawPoint(80, 150, 40, 100) * (look.unit / 2);
    if (happens(50)) way.x = -way.x;
    if (happens(50)) way.y = -way.y;
    const Vec2 start = firefly->position;
    const Action flight =
        bezierTo(2, start + Vec2(0.2f * way.x, 0.5f * way.y), start + Vec2(0.9f * way.x, 0.2f * way.y), start + way);
    // The jump back takes no time, and start was read before any motion began, so repeated flights
    // do not wander off.
    firefly->run(forever(sequence(flight, wait(0.5 + fraction()), moveTo(0, start))));
    firefly->run(forever(sequence(fadeIn(0.3), wait(3.3), fadeOut(0.3), wait(rest + 0.3))));
}

}  // namespace

void tryFireflies(Sprite& plant, const Look& look) {
    if (look.item != watersideGrass || !attractsFireflies() || !happens(50)) return;
    const double rest = 1 + fraction();
    addSpirit(plant, look, rest);
    const int big = diceBetween(2, 5), small = diceBetween(5, 8);
    // With big = 3 and small = 6, fireflies 0 to 2 are big and 3 to 8 are small.
    for (int firefly = 0; firefly < big + small; ++firefly) addFirefly(plant, look, firefly < big, rest);
}
