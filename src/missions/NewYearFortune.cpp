/*
 * Tells whether a card of the New Year's fortune is due today and hands out the gift that comes
 * with it. The day of the month last noted is saved under a key chosen by year. The gift has no
 * saved flag here: owning the ground is what shows that it was had.
 */
#include "missions/NewYearFortune.h"

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "missions/LoginGifts.h"
#include "missions/Recipes.h"
#include "missions/SpecialItems.h"
#include "town/Ids.h"
#include "town/Season.h"

using engine::LocalTime;

namespace {

constexpr int firstYear = 2019, firstYearWithGift = 2021, lastYear = 2022, lastDay = 6;
constexpr int groundEntry = 10;  // among the prizes of ItemSet::newYearLuck

// 2021 gives fortune2021_login_day, while 2019 and years out of range share the key without a
// year.
std::string dayKey(int year) {
    return year > firstYear && year <= lastYear ? engine::fillIn("fortune%d_login_day", year) : "fortune_login_day";
}

LocalTime today() { return engine::Clock::get().local(); }

}  // namespace

bool isFortuneDue() {
    const LocalTime now = today();
    if (!isInNewYear() || now.month != 1 || now.day > lastDay) return false;
    // A card noted on the 2nd is due again on the 3rd, since 2 < 3, but not later on the 2nd.
    return now.year >= firstYear && now.year <= lastYear && DataManager::get().loadData(dayKey(now.year), 0) < now.day;
}

void noteFortuneDay() { DataManager::get().saveData(dayKey(today().year), today().day); }

bool ownsFortuneGround() { return isSPMaterialGet(fortuneGround); }

bool takeFortuneGift() {
    const int year = today().year;
    if (year < firstYearWithGift || year > lastYear || ownsFortuneGround()) return false;
    getSpLogin(ItemSet::newYearLuck, groundEntry);
    // The recipe is named by its place counted from firstPearlShop, not by the shop's number.
    unlockCombineShop(fortuneShop.number - firstPearlShop);
    return true;
}
