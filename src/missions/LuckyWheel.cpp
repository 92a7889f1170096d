/*
 * Keeps the state of the wheel in saved values: the day of the last free spin, whether its video
 * was used, and the slot still owed. Drawing saves the slot, startSpin only reports it, and
 * payWheelPrize clears it and pays.
 */
#include "missions/LuckyWheel.h"

#include <algorithm>

#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/Today.h"
#include "missions/DailyMissions.h"
#include "town/GameManager.h"

namespace {

constexpr auto dayKey = "lucky_draw_day", videoKey = "lucky_draw_video";
constexpr auto slotKey = "lucky_draw_slot";  // whose prize has not been paid yet
constexpr int noSlot = -1;
constexpr int incomeSeconds = 200, dailySpinMission = 3;

// A saved number outside the wheel counts as nothing owed, so it can never index wheelSlots.
int owedSlot() {
    const int slot = DataManager::get().loadData(slotKey, noSlot);
    return slot < std::ssize(wheelSlots) ? std::max(slot, noSlot) : noSlot;
}

void drawSlot() { DataManager::get().saveData(slotKey, dice(std::size(wheelSlots))); }

}  // namespace

// Keeps the place within a slot, but at least 10 and at most 35 degrees from its start. From 130
// to slot 1: 130 is 40 degrees into slot 2, so the turn is -45 + 35 - 40 + 360 = 310 and ends at
// 440, which is 80, or 35 degrees into slot 1. The added full turn keeps the result above 0.
int degreesToSlot(float rotation, int slot) {
    const int now = int(rotation), intoSlot = now % wheelSlotDegrees;
    return (slot - now / wheelSlotDegrees) * wheelSlotDegrees + std::clamp(intoSlot, 10, 35) - intoSlot + 360;
}

LuckyDay luckyDay() {
    const DataManager& data = DataManager::get();
    if (data.loadData(dayKey, "") != todayText()) return LuckyDay::notSpun;
    return data.loadData(videoKey, false) ? LuckyDay::videoGranted : LuckyDay::videoOffered;
}

void grantVideoSpin() {
    DataManager::get().saveData(videoKey, true);
    drawSlot();
}

int startSpin() {
    // An owed slot, from a video or an interrupted spin, is answered again without a new draw and
    // without touching the day. Otherwise this uses up the free spin and does not ask luckyDay
    // itself.
    if (owedSlot() == noSlot) {
        DataManager::get().saveData(dayKey, todayText());
        DataManager::get().saveData(videoKey, false);
        drawSlot();
    }
    return owedSlot();
}

TrillionNumber payWheelPrize() {
    const int slot = owedSlot();
    if (slot == noSlot) return 0;
    // Cleared before paying, so that a second call finds nothing owed and answers 0.
    DataManager::get().saveData(slotKey, noSlot);

    GameManager& game = GameManager::get();
    dailyComplete(false, dailySpinMission);
    const auto [prize, amount] = wheelSlots[slot];
    if (prize == WheelPrize::gold) game.addGold(amount);
    if (prize == WheelPrize::tickets) game.addTicket(amount);
    return prize == WheelPrize::money ? game.videoAddMoney(incomeSeconds, true) : 0;
}
