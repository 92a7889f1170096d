/*
 * Looks up a build by its place in the pile and fits its sprite first to water, then to a host,
 * whose code it answers.
 */
#include "sprites/scenery/Scenery.h"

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

int setRiverSpAnimation(engine::Sprite* sprite, int index) {
    GameManager& game = GameManager::get();
    if (index >= game.getBuildPileSize()) return SceneryCode::none;
    // This may turn the build itself, before fitToHost receives it.
    fitToWater(*sprite, game.buildAt(index));
    return fitToHost(*sprite, game.buildAt(index), game.buildsBelow(index));
}
