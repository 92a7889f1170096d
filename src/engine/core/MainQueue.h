#pragma once

#include <functional>
#include <mutex>
#include <vector>

#include "engine/core/Service.h"

namespace engine {

// Brings work from any thread to the main thread.
class MainQueue : public Service<MainQueue> {
public:
    // Runs in the order of posting, and never inside this call.
    void post(std::function<void()> work);

    // Runs what has been posted so far; what that posts waits for the next call.
    void runPosted();

private:
    std::mutex mutex_;
    std::vector<std::function<void()>> posted_;
};

}  // namespace engine
