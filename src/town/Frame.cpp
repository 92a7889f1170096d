#include "town/Frame.h"

#include "town/GameManager.h"
#include "town/ShopManager.h"

TownFrame GameManager::process(float dt) {
    if (seasonWaits_) openSeason();
    TownFrame frame{.earners = collectIncome()};
    for (Build& build : builds) build.process(dt);

    // One shop a frame pays for its copies in the other areas.
    ShopManager& shops = ShopManager::get();
    shops.process(dt);
    if (const int slot = shops.isGainTime(); slot >= 0) {
        shops.gainNow(slot);
        addMoney(gainOtherArea(slot), true, false);
    }

    ambience_.process(dt, counts.bellCount > 0, counts.insectCount > 0, inRoom);
    frame.fevers = updateFevers();
    return frame;
}
