#include "missions/Loading.h"

#include "missions/DailyMissions.h"
#include "missions/SpecialItems.h"
#include "missions/TownMissions.h"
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

void loadMissions() {
    GameManager& game = GameManager::get();
    game.missions = {};
    game.collection = {};
    loadDailyMissions();
    loadSpItems();

    // Some can be done before their town opens.
    game.progress.doneTownMissions = 0;
    for (int row = Missions::commonRow; row <= areaTotal; ++row) game.progress.doneTownMissions += getFinishTown(row);

    // Damaged entries would show as a goal without a text, or as a badge that nothing clears.
    dropUnknown(game.missions.mini, isMiniMission);
    for (const int type : materialTypes) {
        dropUnknown(game.collection.newCategories[type], [&](int category) { return hasCategory(type, category); });
    }
}
