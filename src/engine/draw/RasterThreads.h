#pragma once

#include <sched.h>

#include <vector>

namespace engine {

// The threads in which a software GL paints. Spread over all cores they are done soonest; but that wakes every core and
// carries the picture from one to the other, so a frame with little to paint costs half on a single one.
class RasterThreads {
public:
    RasterThreads();  // those of the current GL context; none on a graphics card
    ~RasterThreads() { spread(); }

    void spread();
    void gather();  // on the core of this thread

private:
    void moveTo(const cpu_set_t& cores) const;

    std::vector<int> threads_;
    cpu_set_t allCores_;
    int core_ = -1;  // where they are gathered
};

}  // namespace engine
