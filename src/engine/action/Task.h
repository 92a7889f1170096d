#pragma once

#include <functional>
#include <memory>

#include "engine/action/Step.h"
#include "engine/core/Ref.h"

namespace engine {

// An action or a timer that was started. Ending one only marks it, so that it can end inside its own call.
struct Task : Counted {
    Node* node = nullptr;  // null for a named timer
    bool ended = false;

    // An action.
    std::unique_ptr<Step> step;
    int tag = 0;
    bool begun = false;

    // A timer.
    std::function<void(float)> callback;
    double interval = 0, passed = 0;
    bool once = false;

    static Ref<Task> every(double seconds, std::function<void(float)> callback);
    static Ref<Task> after(double seconds, std::function<void()> callback);
};

}  // namespace engine
