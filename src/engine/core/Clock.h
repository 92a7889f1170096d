#pragma once

#include <cstdint>

#include "engine/core/Service.h"

namespace engine {

struct LocalTime {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    int weekday = 4;      // 0 is Sunday
    int zoneSeconds = 0;  // east of Greenwich
};

// The device's clock: the only source of the date.
class Clock : public Service<Clock> {
public:
    virtual ~Clock() = default;

    virtual int64_t now() const = 0;  // epoch seconds
    LocalTime local() const { return local(now()); }
    LocalTime local(int64_t epoch) const;
    // Back from local time; fields out of range carry over, weekday and zone are not read.
    int64_t epochOf(const LocalTime& time) const;

protected:
    virtual int zoneSeconds(int64_t epoch) const = 0;
};

class SystemClock : public Clock {
public:
    int64_t now() const override;

protected:
    int zoneSeconds(int64_t epoch) const override;
};

// Stands still until it is moved.
class ManualClock : public Clock {
public:
    ManualClock(int64_t epoch, double zoneHours);

    int64_t now() const override;
    void set(int64_t epoch);
    void advance(double seconds);  // sixty steps of 1/60 make exactly one second
    void setZone(double hours);

protected:
    int zoneSeconds(int64_t epoch) const override;

private:
    int64_t epoch_;
    double passed_ = 0;
    int zone_;
};

}  // namespace engine
