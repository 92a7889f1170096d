// Questions about what stands in the area on show.
#include <algorithm>

#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemTraits.h"
#include "town/ShopManager.h"

bool GameManager::isTargeted(int type, int count, int number, int rangeEnd, int alt1, int alt2) const {
    if (type == BuildType::shop) return ShopManager::get().isTargeted(number, count, -1);
    const rules::Range range{number, rangeEnd == 0 ? number : rangeEnd};
    const rules::Items items{rules::Items::By::number, type, {range, {alt1, alt1}, {alt2, alt2}}};
    return rules::countStanding(*this, items) >= count;
}

bool GameManager::checkLocatiohBuild(int tile, int type, int number) const {
    return std::ranges::any_of(builds, [&](const Build& build) {
        return build.getLocation() == tile && build.getItem() == Item{type, number};
    });
}

int GameManager::getBuildCategory(int type, int number) const { return categoryOf({type, number}); }

int GameManager::checkCatNeedAdd(int type, int number) const {
    ItemCounts ofItem;
    ofItem.count({type, number}, -1, false, 1);
    return ofItem.catCount > 0 ? ofItem.catCount : -1;
}
