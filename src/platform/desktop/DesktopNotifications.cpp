/*
 * Shows notifications at their time from one worker thread, which the first schedule starts. The
 * mutex guards waiting_ and added_, which the public methods change and run reads. The worker
 * sleeps until the next due time, a new entry or a stop request.
 */
#include "platform/desktop/DesktopNotifications.h"

#include <utility>

void DesktopNotifications::schedule(const std::string& key, const std::string& message, Seconds delay,
                                    Seconds interval) {
    const std::lock_guard lock(mutex_);
    // A key that is already waiting gets the new message and times.
    waiting_[key] = {message, Clock::now() + delay, interval};
    // Tells the worker that its wake-up time may be too late; without it, the wait would go on to
    // the old time.
    added_ = true;
    if (!worker_.joinable()) worker_ = std::jthread([this](std::stop_token stop) { run(stop); });
    wake_.notify_one();
}

void DesktopNotifications::cancel(const std::string& key) {
    const std::lock_guard lock(mutex_);
    // The worker need not be woken: at the old time it finds nothing due and sleeps again.
    waiting_.erase(key);
}

void DesktopNotifications::cancelAll() {
    const std::lock_guard lock(mutex_);
    waiting_.clear();
}

std::vector<std::string> DesktopNotifications::keys() const {
    const std::lock_guard lock(mutex_);
    std::vector<std::string> keys;
    for (const auto& [key, notification] : waiting_) keys.push_back(key);
    return keys;
}

void DesktopNotifications::run(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    while (!stop.stop_requested())
        wake_.wait_until(lock, stop, showDue(), [this] { return std::exchange(added_, false); });
}

DesktopNotifications::Clock::time_point DesktopNotifications::showDue() {
    const Clock::time_point now = Clock::now();
    for (auto& [key, notification] : waiting_) {
        if (notification.due > now) continue;
        // After "--", a message that begins with '-' is not taken for an option.
        launch_({"notify-send", "--", notification.message});
        // Counted from now, so missed times are not made up: due at 100 with interval 60 and now
        // 250, it shows once and is next due at 310. With interval 0 it is due now, which the
        // erase below takes as finished.
        notification.due = now + notification.interval;
    }
    std::erase_if(waiting_, [now](const auto& entry) { return entry.second.due <= now; });

    // The longest sleep, also when nothing waits.
    Clock::time_point next = now + std::chrono::hours(1);
    for (const auto& [key, notification] : waiting_) next = std::min(next, notification.due);
    return next;
}
