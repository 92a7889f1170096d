/*
 * Looks up the rasterizer's threads by name once, when constructed, and from then on changes only
 * the cores on which they may run. Threads that start later are not moved, so the GL context must
 * already have its own.
 */
#include "engine/draw/RasterThreads.h"

#include <filesystem>
#include <fstream>
#include <string>
#include <utility>

namespace engine {

RasterThreads::RasterThreads() {
    sched_getaffinity(0, sizeof allCores_, &allCores_);
    std::error_code ignored;
    for (const auto& task : std::filesystem::directory_iterator("/proc/self/task", ignored)) {
        std::string name;
        std::getline(std::ifstream(task.path() / "comm"), name);
        if (name.starts_with("llvmpipe")) threads_.push_back(std::stoi(task.path().filename()));
    }
}

void RasterThreads::spread() {
    if (std::exchange(core_, -1) != -1) moveTo(allCores_);
}

void RasterThreads::gather() {
    const int core = sched_getcpu();
    // Where this thread still runs on the same core, no thread needs a system call.
    if (core < 0 || std::exchange(core_, core) == core) return;
    cpu_set_t one;
    CPU_ZERO(&one);
    CPU_SET(core, &one);
    moveTo(one);
}

void RasterThreads::moveTo(const cpu_set_t& cores) const {
    for (const int thread : threads_) sched_setaffinity(thread, sizeof cores, &cores);
}

}  // namespace engine
