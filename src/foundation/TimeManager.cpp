/*
 * Reads the local clock, decides whether a reading may replace the last accepted one, and tells a
 * listener about the time and the length of a sleep. Each accepted reading is saved as stamp and
 * zone, which the constructor loads again. Pausing fixes the point from which the next resume
 * counts.
 */
#include "foundation/TimeManager.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"

using namespace engine;

namespace {

constexpr auto stampKey = "KEY_TIMESTAMP", zoneKey = "KEY_TIMEZONE";
constexpr long long earliestStamp = 20171013185201, latestStamp = 99991231235959;
constexpr int secondsPerHour = 3600;
constexpr long long longestZoneStep = 27 * secondsPerHour;

int64_t epochOf(const SmartTime& t) {
    return Clock::get().epochOf({t.year, t.month, t.day, t.hour, t.minute, t.second});
}

}  // namespace

SmartTime SmartTime::now() {
    const LocalTime t = Clock::get().local();
    long long stamp = t.year;
    // Each step makes room for two digits: year 2021 and month 12 give 202112.
    for (const int field : {t.month, t.day, t.hour, t.minute, t.second}) stamp = stamp * 100 + field;
    return {t.year, t.month, t.day, t.hour, t.minute, t.second, t.zoneSeconds / secondsPerHour, stamp};
}

SmartTime SmartTime::fromStamp(long long stamp, int timeZone) {
    // A stamp out of range becomes 0, and all the fields cut from it below are then 0 as well.
    if (stamp < earliestStamp || stamp > latestStamp) stamp = 0;
    SmartTime time{.timeZone = timeZone, .stamp = stamp};
    for (int* field : {&time.second, &time.minute, &time.hour, &time.day, &time.month}) {
        *field = int(stamp % 100);
        stamp /= 100;
    }
    time.year = int(stamp);
    return time;
}

std::string SmartTime::dateText() const { return fillIn("%d-%d-%d", year, month, day); }

// DataManager must be usable by now. Pause time starts at the loaded time, so a resume without an
// earlier pause counts the sleep from the previous run's last accepted reading.
TimeManager::TimeManager()
    : lastValid(
          SmartTime::fromStamp(DataManager::get().loadData(stampKey, 0LL), DataManager::get().loadData(zoneKey, 0))),
      pauseTime(lastValid) {}

void TimeManager::updateTime(TimeState state) {
    const SmartTime current = SmartTime::now();
    if (lastValid.stamp == 0 || isValidTime(current)) {
        lastValid = current;
        DataManager::get().saveData(stampKey, current.stamp);
        DataManager::get().saveData(zoneKey, current.timeZone);
    }
    // Takes the accepted time, not the current reading: after a refused reading, the sleep counts
    // from the last accepted one.
    if (state == TimeState::pause) pauseTime = lastValid;
    if (state == TimeState::resume && listener) {
        listener->onSleepTimeUpdated(std::max(0LL, calculateTimeDiff(pauseTime, current)));
    }
    // The listener is tested anew, since the call above may have replaced it, and it gets the
    // current reading even when that was refused.
    if (listener) listener->onTimeUpdated(current);
}

bool TimeManager::isValidTime(const SmartTime& time) const {
    const long long passed = calculateTimeDiff(lastValid, time);
    const bool sameZone = time.timeZone == lastValid.timeZone;
    // Ten seconds back in the same zone is refused. Three hours back with a new zone gives -10800,
    // above the limit of -97200, and passes.
    return passed >= 0 ? sameZone : !sameZone && passed >= -longestZoneStep;
}

long long TimeManager::calculateTimeDiff(const SmartTime& from, const SmartTime& to) {
    return epochOf(to) - epochOf(from);
}
