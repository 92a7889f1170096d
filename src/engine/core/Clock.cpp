/*
 * Turns epoch seconds into calendar fields and back. The zone's offset is added first, and the UTC
 * functions of the C library then do the calendar, so both ways work from whatever now and
 * zoneSeconds a clock supplies. One clock asks the system for these, the other keeps them as plain
 * values that move only by its own calls.
 */
#include "engine/core/Clock.h"

#include <cmath>
#include <ctime>

namespace engine {
namespace {

constexpr int firstTmYear = 1900;
constexpr int secondsPerHour = 3600;
constexpr double roundingSlack = 1e-6;

}  // namespace

LocalTime Clock::local(int64_t epoch) const {
    const int zone = zoneSeconds(epoch);
    const time_t shifted = epoch + zone;
    std::tm t{};
    if (!gmtime_r(&shifted, &t)) return {};
    return {t.tm_year + firstTmYear, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec, t.tm_wday, zone};
}

int64_t Clock::epochOf(const LocalTime& time) const {
    std::tm t{};
    t.tm_year = time.year - firstTmYear;
    t.tm_mon = time.month - 1;
    t.tm_mday = time.day;
    t.tm_hour = time.hour;
    t.tm_min = time.minute;
    t.tm_sec = time.second;
    // Read as if the fields were UTC, so the result is still ahead of the epoch by the zone's
    // offset.
    const int64_t shifted = timegm(&t);
    // The zone is asked twice: the first guess may lie across a change of summer time.
    return shifted - zoneSeconds(shifted - zoneSeconds(shifted));
}

int64_t SystemClock::now() const { return std::time(nullptr); }

int SystemClock::zoneSeconds(int64_t epoch) const {
    const time_t moment = epoch;
    std::tm t{};
    return localtime_r(&moment, &t) ? int(t.tm_gmtoff) : 0;
}

ManualClock::ManualClock(int64_t epoch, double zoneHours) : epoch_(epoch) { setZone(zoneHours); }

int64_t ManualClock::now() const { return epoch_; }

void ManualClock::set(int64_t epoch) {
    epoch_ = epoch;
    passed_ = 0;
}

void ManualClock::advance(double seconds) {
    passed_ += seconds;
    // Sixty times 1/60 may add up to a hair under 1, which floor alone would take for 0. The
    // remainder may then be slightly negative and goes into the next call.
    const double whole = std::floor(passed_ + roundingSlack);
    epoch_ += int64_t(whole);
    passed_ -= whole;
}

void ManualClock::setZone(double hours) { zone_ = int(std::lround(hours * secondsPerHour)); }

int ManualClock::zoneSeconds(int64_t) const { return zone_; }

}  // namespace engine
