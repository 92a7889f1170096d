#pragma once

#include <atomic>

#include "engine/core/MainQueue.h"

// The one registered listener of its kind, reachable from any thread.
template <class Listener>
class Receiver {
public:
    void set(Listener* listener) { listener_ = listener; }
    Listener* get() const { return listener_; }

    // Calls whoever is registered once the main thread gets to it, with copies of the arguments.
    template <class Operation, class... Arguments>
    void post(Operation operation, Arguments... arguments) {
        engine::MainQueue::get().post([=, this] {
            if (Listener* listener = get()) (listener->*operation)(arguments...);
        });
    }

private:
    std::atomic<Listener*> listener_ = nullptr;
};
