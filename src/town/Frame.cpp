/*
 * Moves the town on by one frame: income and building timers first, then ambient sounds and
 * fevers, with the results gathered for display.
 */
#include "town/Frame.h"

#include <algorithm>
#include <cmath>

#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/ShopManager.h"

using namespace items;

TownFrame GameManager::process(float dt) {
    if (seasonWaits) openSeason();
    TownFrame frame{.earners = earn(dt)};
    ambience_.process(dt, countStanding(windChimeStall) > 0, countStanding(pampasGrass) > 0, inRoom);
    frame.fevers = updateFevers();
    return frame;
}

TownFrame GameManager::passTime(float dt) {
    // Half a second makes 30 steps: 29 only earn, and process() does the last, so sounds and
    // fevers are handled once. Only the last step's earners are reported.
    const int steps = std::max(1, int(std::lround(dt * 60)));
    for (int step = 1; step < steps; ++step) earn(dt / float(steps));
    return process(dt / float(steps));
}

std::vector<int> GameManager::earn(float dt) {
    std::vector<int> earners = collectIncome();
    for (Build& build : builds) build.process(dt);

    // One shop a step pays for its copies in the other areas.
    ShopManager& shops = ShopManager::get();
    shops.process(dt);
    const int slot = shops.isGainTime();
    // No slot is due, so there is nothing to pay elsewhere.
    if (slot < 0) return earners;
    shops.gainNow(slot);
    addMoney(gainOtherArea(slot), true, false);
    return earners;
}
