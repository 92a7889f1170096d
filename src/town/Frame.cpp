#include "town/Frame.h"

#include "town/GameManager.h"
#include "town/ShopManager.h"

TownFrame GameManager::process(float dt) {
    if (seasonWaits_) openSeason();
    TownFrame frame;
    // A long frame, such as those of a minimised window, brings what as many short ones would.
    const int steps = std::max(1, int(std::lround(dt * 60)));
    for (int step = 0; step < steps; ++step) earn(dt / float(steps), frame.earners);

    ambience_.process(dt, counts.bellCount > 0, counts.insectCount > 0, inRoom);
    frame.fevers = updateFevers();
    return frame;
}

void GameManager::earn(float dt, std::vector<int>& earners) {
    std::ranges::copy(collectIncome(), std::back_inserter(earners));
    for (Build& build : builds) build.process(dt);

    // One shop a step pays for its copies in the other areas.
    ShopManager& shops = ShopManager::get();
    shops.process(dt);
    const int slot = shops.isGainTime();
    if (slot < 0) return;
    shops.gainNow(slot);
    addMoney(gainOtherArea(slot), true, false);
}
