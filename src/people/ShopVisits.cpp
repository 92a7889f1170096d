#include "engine/action/Actions.h"
#include "people/People.h"

using namespace engine;

// The door is half the way. Whoever goes in is inside for the other half, and then turns round.
void People::passShopDoor(double secondsOfWay) {
    const bool comesOut = std::exchange(leavesShop, false);
    if (comesOut) activity = Activity::indoors;
    later(secondsOfWay / 2, [this, comesOut] {
        body->opacity = balloon->opacity = comesOut ? 255 : 0;
        activity = comesOut ? Activity::walking : Activity::indoors;
    });
    if (entersShop) later(secondsOfWay, [this] { ready = true; });
}
