/*
 * Pays the gift of the saved day, then moves that day on from 0 to 8 and back to 0. Each call
 * takes a step, whatever the date, and also refills the ticket cat.
 */
#include "missions/DailyGift.h"

#include "foundation/DataManager.h"
#include "town/GameManager.h"
#include "town/TicketCat.h"

namespace {

constexpr auto dayKey = "login_day";
constexpr int lastDay = 8, goldGift = 10, incomeSeconds = 600;

}  // namespace

// Days 3 to 6 and day 8 give gold; days 0, 1, 2 and 7 give money.
bool isGoldDay(int day) { return day > 2 && day != 7; }

DayGift takeDayGift() {
    GameManager& game = GameManager::get();
    const int today = DataManager::get().loadData(dayKey, 0);
    const bool gold = isGoldDay(today);
    if (gold) game.addGold(goldGift);
    const TrillionNumber amount = gold ? goldGift : game.videoAddMoney(incomeSeconds, true);
    DataManager::get().saveData(dayKey, today < lastDay ? today + 1 : 0);
    refillTicketCat();
    return {today, amount};
}
