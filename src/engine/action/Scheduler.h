#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Ref.h"

namespace engine {

struct Task;

// Steps all timers and actions, each kind in the order of its start.
class Scheduler {
public:
    // Timers of things that are no nodes. A key holds one timer: a new one takes its place.
    void every(const std::string& key, double seconds, std::function<void(float dt)> callback);
    void after(const std::string& key, double seconds, std::function<void()> callback);
    void cancel(const std::string& key);

private:
    friend class Node;
    friend class Stage;

    void add(const Ref<Task>& task);
    void beginFrame();
    void stepTimers(double dt);
    void stepActions(double dt);
    void beginActions();
    void sweep();

    std::vector<Ref<Task>> timers_, actions_;
    size_t dueTimers_ = 0;  // those that were there before this frame
    std::map<std::string, Ref<Task>> named_;
};

}  // namespace engine
