/*
 * Answers questions about single items and about what stands in the area on show, by counting or
 * searching the current builds.
 */
#include "missions/StandingItems.h"

#include <algorithm>

#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemTraits.h"
#include "town/ShopManager.h"

bool isTargeted(int type, int count, int number, int rangeEnd, int alt1, int alt2) {
    if (type == BuildType::shop) return ShopManager::get().isTargeted(number, count, -1);
    // A rangeEnd of 0 means a single number: number 12 with rangeEnd 0 counts items 12 to 12, plus
    // the two alternatives.
    const rules::Range range{number, rangeEnd == 0 ? number : rangeEnd};
    const rules::Items items{rules::Items::By::number, type, {range, {alt1, alt1}, {alt2, alt2}}};
    return rules::countStanding(GameManager::get(), items) >= count;
}

bool checkLocatiohBuild(int tile, int type, int number) {
    const GameManager& game = GameManager::get();
    return std::ranges::any_of(game.builds, [&](const Build& build) {
        return build.getLocation() == tile && build.getItem() == Item{type, number};
    });
}

int getBuildCategory(int type, int number) { return categoryOf({type, number}); }

int checkCatNeedAdd(int type, int number) {
    ItemCounts ofItem;
    ofItem.count({type, number}, -1, false, 1);
    // An item that brings no cats gives -1, not 0.
    return ofItem.catCount > 0 ? ofItem.catCount : -1;
}
