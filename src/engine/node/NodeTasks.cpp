// What a node does and hears: actions, timers and its touch listener.
#include "engine/action/Task.h"
#include "engine/node/Node.h"
#include "engine/scene/Stage.h"

namespace engine {
namespace {

// Takes the listener by value: it may be replaced, or its node removed, inside the call.
void tell(std::shared_ptr<const TouchListener> listener, std::function<void(const Touch&)> TouchListener::*what,
          const Touch& touch) {
    // Calling an empty std::function would throw, so handlers that were not set are passed by.
    if (listener && (*listener).*what) ((*listener).*what)(touch);
}

}  // namespace

Timer Node::start(Timer task) {
    // The stopping methods only mark tasks as ended; they are swept out here, when the next one
    // starts.
    std::erase_if(tasks_, [](const Ref<Task>& old) { return old->ended; });
    task->node = this;
    tasks_.push_back(task);
    // The same task is shared with the scheduler and the caller, so setting ended reaches them
    // all.
    Stage::get().scheduler.add(task);
    return task;
}

void Node::run(const Action& action, int tag) {
    Ref<Task> task = new Task;
    // Having a step is what tells an action from a timer in stop(), stopAll() and actionCount().
    task->step = action.instantiate();
    task->tag = tag;
    start(task);
}

// Ends each action with this tag; `none` ends those that were run without one.
void Node::stop(int tag) {
    for (const Ref<Task>& task : tasks_)
        if (task->step && task->tag == tag) task->ended = true;
}

void Node::stopAll() {
    for (const Ref<Task>& task : tasks_)
        if (task->step) task->ended = true;
}

// Ended tasks may still be in the list, so they are left out of the count.
int Node::actionCount() const {
    return int(std::ranges::count_if(tasks_, [](const Ref<Task>& task) { return task->step && !task->ended; }));
}

Timer Node::every(double seconds, std::function<void(float)> callback) {
    return start(Task::every(seconds, std::move(callback)));
}

Timer Node::after(double seconds, std::function<void()> callback) {
    return start(Task::after(seconds, std::move(callback)));
}

void Node::cancel(const Timer& timer) {
    if (timer) timer->ended = true;
}

void Node::listen(TouchListener listener) { listener_ = std::make_shared<TouchListener>(std::move(listener)); }

Take Node::touchBegan(const Touch& touch) {
    // This copy keeps the listener alive if its own handler replaces it or removes the node.
    // Without a listener the touch is not taken.
    const auto listener = listener_;
    return listener && listener->began ? listener->began(touch) : Take::no;
}

void Node::touchMoved(const Touch& touch) { tell(listener_, &TouchListener::moved, touch); }

void Node::touchEnded(const Touch& touch) { tell(listener_, &TouchListener::ended, touch); }

void Node::touchCancelled(const Touch& touch) { tell(listener_, &TouchListener::cancelled, touch); }

}  // namespace engine
