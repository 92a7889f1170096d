/*
 * Collects work under a mutex and hands it over in one exchange, leaving an empty list.
 */
#include "engine/core/MainQueue.h"

#include <utility>

namespace engine {

void MainQueue::post(Work work) {
    const std::lock_guard lock(mutex_);
    posted_.push_back(std::move(work));
}

std::vector<MainQueue::Work> MainQueue::take() {
    const std::lock_guard lock(mutex_);
    return std::exchange(posted_, {});
}

}  // namespace engine
