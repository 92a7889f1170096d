#pragma once

#include <string>

#include "engine/core/Service.h"

// A reading of the device's local clock.
struct SmartTime {
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0;
    int timeZone = 0;     // whole hours east of Greenwich
    long long stamp = 0;  // YYYYMMDDhhmmss; 0 when there is no time

    static SmartTime now();
    static SmartTime fromStamp(long long stamp, int timeZone);

    std::string dateText() const;  // "2021-12-24", without leading zeros
};

class TimeUpdateListener {
public:
    virtual void onTimeUpdated(const SmartTime& now) = 0;
    virtual void onTimeUpdateFailed() = 0;
    virtual void onSleepTimeUpdated(long long seconds) {}

protected:
    ~TimeUpdateListener() = default;
};

enum class TimeState { update, pause, resume };

// Remembers the latest time that could be trusted, also across restarts, and measures how long the game slept.
class TimeManager : public engine::Service<TimeManager> {
public:
    TimeManager();

    void updateTime(TimeState state);  // tells the listener before it returns
    void pause() { updateTime(TimeState::pause); }
    void resume() { updateTime(TimeState::resume); }
    void setTimeUpdateListener(TimeUpdateListener* receiver) { listener = receiver; }

    // Within one zone the clock may only go forward; with a change of zone only back, and by 27 hours at most.
    bool isValidTime(const SmartTime& time) const;
    // Seconds between the two as the wall clock shows them, whatever their zones.
    static long long calculateTimeDiff(const SmartTime& from, const SmartTime& to);

private:
    SmartTime lastValid, pauseTime;
    TimeUpdateListener* listener = nullptr;
};
