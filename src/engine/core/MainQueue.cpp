#include "engine/core/MainQueue.h"

namespace engine {

void MainQueue::post(std::function<void()> work) {
    const std::lock_guard lock(mutex_);
    posted_.push_back(std::move(work));
}

void MainQueue::runPosted() {
    std::vector<std::function<void()>> due;
    {
        const std::lock_guard lock(mutex_);
        due.swap(posted_);
    }
    for (const auto& work : due) work();
}

}  // namespace engine
