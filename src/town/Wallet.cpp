/*
 * Loads the player's balances and carries out each change to them. Wallet reads the saved values;
 * the GameManager methods change a balance in memory first and then save it. Earned money goes on
 * from addMoney through saveMoney and countEarnings to checkMoneyMissions, which needs the new
 * lifetime total, while spent money only adds to a total of its own.
 */
#include "town/Wallet.h"

#include <cassert>
#include <climits>

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"

namespace {

constexpr auto goldKey = "save_gold";
constexpr auto pearlsKey = "save_pearl";
constexpr auto ticketsKey = "save_ticket";
constexpr auto eventItemsKey = "save_eventItem_1";

constexpr int areaNewsMoney = 1'000'000;

// The money missions have two runs of numbers: rows 0 to 14 of MISSION_MONEY are missions 63 to
// 77, rows 15 to 18 are 94 to 97.
int moneyMission(int threshold) { return threshold + (threshold < 15 ? 63 : 79); }

int loadCount(const char* key) { return std::max(DataManager::get().loadData(key, 0), 0); }

// Added in 64 bits, so that a gain beyond INT_MAX stops there instead of overflowing. Whoever
// spends must know beforehand that the count covers it.
void change(int& count, int n) {
    assert(int64_t(count) + n >= 0);
    count = int(std::min<int64_t>(int64_t(count) + n, INT_MAX));
}

TrillionNumber addToTotal(const char* key, const TrillionNumber& amount) {
    const TrillionNumber total = loadAmount(key) + amount;
    saveAmount(key, total);
    return total;
}

// Twelve multiplications by 0.1 divide by about 10^12, so a total of 5 * 10^12 comes down to about
// 5 and passes. The total is taken by value because it is scaled here.
bool opensRanking(TrillionNumber total) {
    for (int i = 0; i < 12; ++i) total *= 0.1f;
    return total > 1;
}

// True once: sets the saved flag.
bool isFirstTime(const char* key) {
    if (DataManager::get().loadData(key, false)) return false;
    DataManager::get().saveData(key, true);
    return true;
}

}  // namespace

TrillionNumber loadAmount(const char* key, const char* fallback) {
    const std::string digits = DataManager::get().loadData(key, fallback);
    // One character other than a digit, such as the minus in "-5", turns the whole sum into zero.
    return digits.find_first_not_of("0123456789") == digits.npos ? TrillionNumber(digits) : 0;
}

void saveAmount(const char* key, const TrillionNumber& amount) {
    DataManager::get().saveData(key, amount.toNumString());
}

void Wallet::load() {
    loadMoney();
    gold = loadCount(goldKey);
    pearls = loadCount(pearlsKey);
    tickets = loadCount(ticketsKey);
    eventItems = loadCount(eventItemsKey);
}

void Wallet::loadMoney() { money = loadAmount(saveKey::money, "6000"); }

void GameManager::addMoney(const TrillionNumber& amount, bool earned, bool record) {
    // Without the copy, spending all of 500 would set the money to 0 and then add 0 instead of 500
    // to the total spent.
    const TrillionNumber sum = amount;  // it may be the wallet's own money
    wallet.money = earned ? wallet.money + sum : wallet.money - sum;
    if (record) hud.lastMoneyChange = earned ? sum : sum * -1;
    saveMoney(sum, earned);
    if (earned) checkTarget(TownTarget::money);
    hud.moneyChanged = true;
}

// Expects wallet.money to be changed already: the amount goes only to the totals, and the balance
// is written as it stands.
void GameManager::saveMoney(const TrillionNumber& amount, bool earned) {
    if (earned) {
        countEarnings(amount);
    } else {
        addToTotal(saveKey::totalSpent, amount);
    }
    saveAmount(saveKey::money, wallet.money);
}

void GameManager::countEarnings(const TrillionNumber& amount) {
    progress.newestAreaMoney += amount;
    saveAmount(saveKey::newestAreaMoney, progress.newestAreaMoney);
    // isFirstTime comes last because asking it uses up the flag, which must not happen before the
    // other conditions hold.
    if (progress.newestAreaMoney >= areaNewsMoney && nowArea < pearlIsland && isFirstTime(saveKey::newestAreaNews)) {
        addNews(NewsId::firstAreaMillion + nowArea - 1);
    }

    const TrillionNumber total = addToTotal(saveKey::totalMoney, amount);
    checkMoneyMissions(total);
    if (opensRanking(total) && isFirstTime("unlock_ranking")) addNews(NewsId::rankingOpen);
}

// The thresholds rise, so the loop ends at the first one not reached: a total of 5,000,000 gets to
// missions 63 and 64.
void GameManager::checkMoneyMissions(const TrillionNumber& total) {
    for (int i = 0; i < std::ssize(MISSION_MONEY) && total >= TrillionNumber(MISSION_MONEY[i]); ++i) {
        // Counted on, they would be saved with every payment until the player takes their rewards.
        if (missions.regular[moneyMission(i)] == 0) missionAdd(moneyMission(i), -1, 1);
    }
}

void GameManager::addGold(int n) {
    change(wallet.gold, n);
    hud.goldChanged = true;
    // These two tutorials hand out gold, and until they are done would do so again after a restart.
    const bool handsOutGold = currentTutorial == TutorialId::badGimmick || currentTutorial == TutorialId::gold;
    // The gold is in the wallet but not yet saved. The next saving call writes the whole count,
    // this gold included.
    if (handsOutGold && !getTutor(currentTutorial)) return;
    DataManager::get().saveData(goldKey, wallet.gold);
    if (n > 0) addToTotal(saveKey::totalGold, n);
}

void GameManager::addPearl(int n) {
    change(wallet.pearls, n);
    DataManager::get().saveData(pearlsKey, wallet.pearls);
    if (n <= 0) return;
    for (int mission : pearlMissions) missionAdd(mission, -1, n);
}

void GameManager::addTicket(int n) {
    // One payment counts once, however many tickets it takes.
    if (n < 0) missionAdd(MissionId::payWithTickets, -1, 1);
    change(wallet.tickets, n);
    DataManager::get().saveData(ticketsKey, wallet.tickets);
}

void GameManager::addEventItem(int n) {
    change(wallet.eventItems, n);
    DataManager::get().saveData(eventItemsKey, wallet.eventItems);
}
