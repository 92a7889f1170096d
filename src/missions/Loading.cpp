#include "town/GameManager.h"
#include "town/ItemTraits.h"
#include "town/ShopGoals.h"

namespace {

template <class IsKnown>
void dropUnknown(RememberedList& list, IsKnown isKnown) {
    auto records = list.records();
    if (std::erase_if(records, [&](auto record) { return !isKnown(record.first); }) > 0) list.replace(records);
}

}  // namespace

void GameManager::loadMissions() {
    missions = {};
    collection = {};
    loadDailyMissions();
    loadSpItems();

    progress.doneTownMissions = getFinishTown(Missions::commonRow);
    for (int town = 1; town <= progress.openAreaCount; ++town) {
        progress.doneTownMissions += getFinishTown(areaOpenedAs(town));
    }

    // Damaged entries would show as a goal without a text, or as a badge that nothing clears.
    dropUnknown(missions.mini, isMiniMission);
    for (const int type : materialTypes) {
        dropUnknown(collection.newCategories[type], [&](int category) { return hasCategory(type, category); });
    }
}
