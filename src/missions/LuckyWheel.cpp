#include "missions/LuckyWheel.h"

#include <algorithm>

#include "foundation/DataManager.h"
#include "foundation/Today.h"

namespace {

constexpr auto dayKey = "lucky_draw_day", videoKey = "lucky_draw_video";

}  // namespace

int degreesToSlot(float rotation, int slot) {
    const int now = int(rotation), intoSlot = now % wheelSlotDegrees;
    return (slot - now / wheelSlotDegrees) * wheelSlotDegrees + std::clamp(intoSlot, 10, 35) - intoSlot + 360;
}

LuckyDay luckyDay() {
    const DataManager& data = DataManager::get();
    if (data.loadData(dayKey, "") != todayText()) return LuckyDay::notSpun;
    return data.loadData(videoKey, false) ? LuckyDay::videoGranted : LuckyDay::videoOffered;
}

void noteSpin() {
    if (luckyDay() != LuckyDay::notSpun) return;
    DataManager::get().saveData(dayKey, todayText());
    DataManager::get().saveData(videoKey, false);
}

void grantVideoSpin() { DataManager::get().saveData(videoKey, true); }
