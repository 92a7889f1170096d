#include "town/TownProgress.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/NewMarks.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Layout.h"
#include "town/tables/PriceTables.h"
#include "town/tables/RankTables.h"

namespace {

constexpr struct {
    int townLv, row, index;
} missionsOfLevels[] = {{6, 4, 2}, {9, 7, 0}, {13, 6, 3}, {17, 2, 4}, {21, 12, 10}, {23, 13, 5}};

void track(const std::string& event) { Game::get().trackEventAppsFlyer(event, event); }

void save(const TownProgress& progress) {
    DataManager::get().saveData(saveKey::townLevel, progress.townLv);
    DataManager::get().saveData(saveKey::openAreas, progress.openAreaCount);
}

// Only the rise to an even level leaves an area to be opened. The saved count alone is not trusted: a cloud copy that
// has none leaves that of the town it replaces, and ruins would take the place of what the player built.
bool waitsToOpenArea(const TownProgress& progress) {
    if (progress.townLv == 0 || progress.townLv % 2 != 0) return false;
    const int due = progress.areasOfLevel();
    return DataManager::get().loadData(saveKey::openAreas, 0) == due - 1 && loadLayout(areaOpenedAs(due)).empty();
}

std::vector<Item> unlockedAt(int townLv, bool facilities) {
    std::vector<Item> items;
    for (Item item : RANK_MATERIAL[townLv]) {
        if ((item.type == BuildType::facility) == facilities) items.push_back(item);
    }
    return items;
}

}  // namespace

void TownProgress::load() {
    const DataManager& data = DataManager::get();
    townLv = std::clamp(data.loadData(saveKey::townLevel, 0), 0, maxTownLevel);
    const bool areaWaits = waitsToOpenArea(*this);  // the game ended under the level-up dialog
    openAreaCount = areasOfLevel() - areaWaits;
    newestAreaMoney = loadAmount(saveKey::newestAreaMoney);
    targetFlags = {};
    targetFlags[TownTarget::nextArea] = areaWaits;
}

void TownProgress::clearTargets() {
    targetFlags[TownTarget::money] = targetFlags[TownTarget::missions] = targetFlags[TownTarget::shops] = false;
}

void GameManager::setTarget() {
    if (progress.townLv >= maxTownLevel) return;
    progress.targetMoney = TrillionNumber(AREA_TARGET_MONEY[progress.townLv]);
}

int GameManager::getTownPercent() const {
    // The ratio sees only the leading digits, and loses a target that lies far below them.
    if (progress.targetMoney > 0 && progress.newestAreaMoney >= progress.targetMoney) return 100;
    return int(std::min(progress.newestAreaMoney / progress.targetMoney * 100, 100.f));
}

std::optional<int> GameManager::townLvupIfDue() {
    if (!progress.targetFlags[TownTarget::levelUp] || placement.buildMode) return {};
    if (currentTutorial != TutorialId::none) return {};
    townLvup();
    return progress.townLv - 1;
}

void GameManager::townLvup() {
    progress.targetFlags[TownTarget::levelUp] = false;
    if (progress.townLv >= maxTownLevel) return;
    const int level = ++progress.townLv;
    save(progress);

    addNews(NewsId::townLevelUp);
    if (level == 18 || level == 19) hideMissionAdd(HiddenMissionId::dancingIbis, true);
    progress.clearTargets();
    setTarget();
    openMissionsOfLevels();  // one may be complete at once, which tests the targets
    if (level == 17) track("rankSSS");
}

void GameManager::openMissionsOfLevels() {
    for (const auto& mission : missionsOfLevels) {
        if (mission.townLv <= progress.townLv) townAdd(mission.row, mission.index, true);
    }
}

void GameManager::nextTown() {
    if (progress.openAreaCount >= progress.areasOfLevel()) return;
    progress.targetFlags[TownTarget::nextArea] = false;
    const int count = ++progress.openAreaCount;
    save(progress);
    // First of all: what follows tests the targets, and the money of the area before must not count for this one.
    progress.newestAreaMoney = 0;
    saveAmount(saveKey::newestAreaMoney, 0);
    DataManager::get().saveData(saveKey::newestAreaNews, false);

    addNews(NewsId::areaOpened);
    track(count == 2 ? "tohokuopen" : engine::fillIn("open_area_%d", count));
    missionAdd(MissionId::nextArea, -1, 1);
    addTatteredShop(-1);
}

void GameManager::unlockAreaLimit() {
    unlockRanks();
    for (Item item : getAreaMaterials()) markCategoryNew(item);
}

std::vector<Item> GameManager::getAreaMaterials() const { return unlockedAt(progress.townLv, false); }

std::vector<Item> GameManager::getAreaPublics() const { return unlockedAt(progress.townLv, true); }
