#include "town/GameManager.h"

void GameManager::loadMissions() {
    missions = {};
    collection = {};
    loadDailyMissions();
    loadSpItems();

    progress.doneTownMissions = getFinishTown(Missions::commonRow);
    for (int town = 1; town <= progress.openAreaCount; ++town) {
        progress.doneTownMissions += getFinishTown(areaOpenedAs(town));
    }

    // A damaged id would stand at the head of the queue for ever.
    auto waiting = missions.mini.records();
    if (std::erase_if(waiting, [](auto record) { return record.first < 0; }) > 0) missions.mini.replace(waiting);
}
