#pragma once

#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

#include "platform/desktop/Launcher.h"

// Shows notifications at their time while the program runs. It has a thread of its own, because the frames of a
// minimised game are rare.
class DesktopNotifications {
public:
    using Seconds = std::chrono::seconds;

    explicit DesktopNotifications(Launcher launch) : launch_(std::move(launch)) {}

    // A key holds one notification. An interval of 0 shows it once.
    void schedule(const std::string& key, const std::string& message, Seconds delay, Seconds interval);
    void cancel(const std::string& key);
    void cancelAll();
    std::vector<std::string> keys() const;

private:
    using Clock = std::chrono::steady_clock;

    struct Waiting {
        std::string message;
        Clock::time_point due;
        Seconds interval;
    };

    void run(std::stop_token stop);
    Clock::time_point showDue();  // answers when to look again

    Launcher launch_;
    mutable std::mutex mutex_;
    std::condition_variable_any wake_;
    std::map<std::string, Waiting> waiting_;
    bool added_ = false;
    std::jthread worker_;  // last, so that it ends first
};
