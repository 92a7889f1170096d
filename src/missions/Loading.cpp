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

    // Some can be done before their town opens.
    progress.doneTownMissions = 0;
    for (int row = Missions::commonRow; row <= areaTotal; ++row) progress.doneTownMissions += getFinishTown(row);

    // Damaged entries would show as a goal without a text, or as a badge that nothing clears.
    dropUnknown(missions.mini, isMiniMission);
    for (const int type : materialTypes) {
        dropUnknown(collection.newCategories[type], [&](int category) { return hasCategory(type, category); });
    }
}
