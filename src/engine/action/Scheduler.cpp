/*
 * Keeps started timers and actions in two lists and steps them once a frame. Timers added after
 * beginFrame wait for the next frame, while new actions get their begin and a first advance of 0
 * from beginActions. Ending a task only sets its flag; sweep alone takes tasks out of the lists,
 * so it must not run while they are walked. Nor may it run between beginFrame and stepTimers, as
 * dueTimers_ could then exceed the size of the list.
 */
#include "engine/action/Scheduler.h"

#include "engine/action/Task.h"
#include "engine/node/Node.h"

namespace engine {
namespace {

// First steps that go on starting new actions without end must not hold up the frame.
constexpr int mostRoundsOfFirstSteps = 100;

// A task whose node is outside the scene stands still but does not end: it goes on where it was
// when the node is back.
bool runs(const Task& task) { return !task.ended && (!task.node || task.node->inScene()); }

// The step gets a reference to `ended` as Run::stopped, so it sees at once when a callback ends
// this very task.
void advance(Task& action, double dt) {
    if (action.step->advance({*action.node, action.ended}, dt)) action.ended = true;
}

void dropEnded(std::vector<Ref<Task>>& tasks) {
    std::erase_if(tasks, [](const Ref<Task>& task) {
        if (!task->ended) return false;
        // Whoever still holds the handle must not keep alive what the callbacks captured.
        task->step = nullptr;
        task->callback = nullptr;
        return true;
    });
}

}  // namespace

Ref<Task> Task::every(double seconds, std::function<void(float)> callback) {
    Ref<Task> timer = new Task;
    // Zero or a negative time becomes 0, which makes the timer due at every step.
    timer->interval = exactSeconds(seconds);
    timer->callback = std::move(callback);
    return timer;
}

Ref<Task> Task::after(double seconds, std::function<void()> callback) {
    Ref<Task> timer = every(seconds, [callback = std::move(callback)](float) { callback(); });
    timer->once = true;
    return timer;
}

void Scheduler::every(const std::string& key, double seconds, std::function<void(float)> callback) {
    // Replacing the entry in named_ would not stop the old timer, because timers_ holds it too and
    // would go on calling it.
    cancel(key);
    add(named_[key] = Task::every(seconds, std::move(callback)));
}

void Scheduler::after(const std::string& key, double seconds, std::function<void()> callback) {
    cancel(key);
    add(named_[key] = Task::after(seconds, std::move(callback)));
}

void Scheduler::cancel(const std::string& key) {
    if (auto timer = named_.extract(key)) timer.mapped()->ended = true;
}

void Scheduler::add(const Ref<Task>& task) { (task->step ? actions_ : timers_).push_back(task); }

void Scheduler::beginFrame() { dueTimers_ = timers_.size(); }

// The lists grow while they are walked: hence the indexes.
void Scheduler::stepTimers(double dt) {
    for (size_t i = 0; i < dueTimers_; ++i) {
        // Refers to the Task, not to its place in the list: a callback may add a timer and so move
        // the list's storage.
        Task& timer = *timers_[i];
        if (!runs(timer)) continue;
        timer.passed += dt;
        if (timer.passed < timer.interval - timeTolerance) continue;
        // Set before the call. Done afterwards, it would undo a cancel that a repeating timer's
        // callback made on itself.
        timer.ended = timer.once;
        // Hands over the time that really passed and starts again from 0. With an interval of 0.1
        // and frames of 0.04 the call comes after 0.12, and the extra 0.02 is not carried over.
        timer.callback(float(std::exchange(timer.passed, 0)));
    }
}

void Scheduler::stepActions(double dt) {
    for (size_t i = 0; i < actions_.size(); ++i) {
        Task& action = *actions_[i];
        if (action.begun && runs(action)) advance(action, dt);
    }
}

void Scheduler::beginActions() {
    bool begunAny = true;
    for (int round = 0; begunAny && round < mostRoundsOfFirstSteps; ++round) {
        begunAny = false;
        // The count is fixed for the round, so actions started by these first steps come in the
        // next one. Those left after the last round are still not begun and wait for the next
        // call.
        for (size_t i = 0, count = actions_.size(); i < count; ++i) {
            Task& action = *actions_[i];
            if (action.begun || !runs(action)) continue;
            action.begun = begunAny = true;
            action.step->begin(*action.node);
            // An advance of 0 lets instants take effect in the frame they were started in, while a
            // tween longer than 0 writes its first value.
            advance(action, 0);
        }
    }
}

void Scheduler::sweep() {
    std::erase_if(named_, [](const auto& entry) { return entry.second->ended; });
    dropEnded(timers_);
    dropEnded(actions_);
}

}  // namespace engine
