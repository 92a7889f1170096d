#pragma once

#include <functional>
#include <mutex>
#include <vector>

#include "engine/core/Service.h"

namespace engine {

// Brings work from any thread to the main thread.
class MainQueue : public Service<MainQueue> {
public:
    using Work = std::function<void()>;

    // Runs in a later frame, in the order of posting.
    void post(Work work);

    // For the stage: all that has been posted so far.
    std::vector<Work> take();

private:
    std::mutex mutex_;
    std::vector<Work> posted_;
};

}  // namespace engine
