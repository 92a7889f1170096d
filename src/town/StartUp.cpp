/*
 * Brings the saved game into memory when the program starts. The constructor only sets defaults;
 * start asks for the season and lets initData load progress, missions, wallet and layouts. Later
 * steps build on earlier ones, and the closing reloadStage sets up the town once level, area and
 * layouts are settled. Repairs and owed payments come last, on the finished town.
 */
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/Loading.h"
#include "missions/LuckyWheel.h"
#include "missions/MissionIds.h"
#include "missions/Unlocks.h"
#include "platform/CommonFunction.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Ids.h"
#include "town/Layout.h"
#include "town/PromisedGold.h"
#include "town/Season.h"
#include "town/ShopManager.h"
#include "town/TakenPlaces.h"
#include "town/TownProgress.h"
#include "town/Tutorials.h"
#include "town/Wallet.h"
#include "town/WrongDate.h"

GameManager::GameManager() : finishedTutorials(saveKey::tutorialStart, false) {
    TrillionNumber::init();
    badGimmick.fill(-1);
}

void GameManager::start() {
    askForSeason();
    initData();
}

void GameManager::initData() {
    DataManager& data = DataManager::get();
    memorySize = CommonFunction::get().getMemorySize();
    if (data.loadData(saveKey::languageFolder, "").empty()) setLanguage(LanguagePage::japanese, true);
    adoptSavedLanguage();

    mendMomentsToCome();
    loadProgress();
    loadMissions();
    wallet.load();
    fevers.load();
    nightMode = data.loadData(saveKey::night, false);
    if (nightMode) missionAdd(MissionId::night, -1, 1);
    checkOverLockMaterial();
    checkMoneyMissions(loadAmount(saveKey::totalMoney));
    // A save without a total starts it from the money at hand.
    if (data.loadData(saveKey::totalMoney, "0") == "0") saveAmount(saveKey::totalMoney, wallet.money);
    if (getTutor(TutorialId::levelUp)) data.saveData(saveKey::mayRecordLeaving, true);

    // Has to come before addTatteredShop and reloadStage, which read the items of a layout and
    // place them.
    renumberOldLayouts();
    ShopManager::get().reloadData();
    if (!getTutor(TutorialId::firstShop) && loadLayout(firstArea).empty()) addTatteredShop(firstArea);
    forgetScreens();
    checkNewObakeMark();
    reloadStage();

    repairOlderSave();
    payWheelPrize();  // the game ended before they were handed over
    payPromisedGold();
}

void GameManager::loadProgress() {
    const DataManager& data = DataManager::get();
    // getTutor reads these below, and setTarget looks up its target by the level that
    // progress.load has read.
    finishedTutorials = {saveKey::tutorialStart, false};
    progress.load();
    setTarget();

    nowArea = data.loadData(saveKey::area, firstArea);
    const bool islandUnexplained = progress.townLv > islandTownLevel && !getTutor(TutorialId::pearlIsland);
    // Any of these sends the player back to the first area. With islandTownLevel at 7, a start on
    // the island from level 8 on needs its tutorial finished.
    if (!isArea(nowArea) || !getTutor(TutorialId::firstShop) || (nowArea == pearlIsland && islandUnexplained)) {
        nowArea = firstArea;
    }

    for (int area = 1; area <= areaTotal; ++area) {
        const int kind = data.loadData(saveKey::gimmick(area), -1);
        // A kind outside 0 to gimmickKindCount - 1 becomes -1, the same as when nothing is saved.
        badGimmick[area] = kind >= 0 && kind < gimmickKindCount ? kind : -1;
    }
}

void GameManager::forgetScreens() {
    currentTutorial = pendingTutorial = TutorialId::none;
    inRoom = shareMode = lvupDialogOpen = false;
    resetPeopleLimit();
    hud.gimmickChanged = false;
    hud.pendingLevelUpShop = -1;
    news.restart();
}
