#include "sprites/scenery/Hosts.h"
#include "sprites/scenery/Ornaments.h"
#include "sprites/scenery/SceneryCode.h"
#include "sprites/scenery/Water.h"
#include "town/GameManager.h"

std::vector<const Build*> itemsUnder(const Build& target) {
    std::vector<const Build*> items;
    for (const Build& build : GameManager::get().builds)
        if (&build != &target && build.covers(target.getLocation(), false)) items.push_back(&build);
    return items;
}

int GameManager::setRiverSpAnimation(engine::Sprite* sprite, int index) {
    if (index >= getBuildPileSize()) return SceneryCode::none;
    fitToWater(*sprite, buildAt(index));
    return fitToHost(*sprite, buildAt(index));
}
