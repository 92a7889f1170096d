/*
 * Checks by the kernel's affinity masks that RasterThreads can gather the painter's threads on one
 * core and spread them again, and that its destructor leaves them spread. The masks become a
 * multiset of core counts, so neither thread ids nor their order matter when two states are
 * compared.
 */
#include "engine/draw/RasterThreads.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <set>

#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"

using namespace engine;

namespace {

// How many cores each thread may use, but for the first, which runs the test.
std::multiset<int> coresOfOthers() {
    std::multiset<int> cores;
    for (const auto& task : std::filesystem::directory_iterator("/proc/self/task")) {
        const int thread = std::stoi(task.path().filename());
        cpu_set_t allowed;
        // On Linux the first thread's id equals the process id. A thread that has ended since the
        // listing makes the call fail and is skipped.
        if (thread != getpid() && sched_getaffinity(thread, sizeof allowed, &allowed) == 0)
            cores.insert(CPU_COUNT(&allowed));
    }
    return cores;
}

TEST(RasterThreads, ShareOneCoreUntilTheySpreadOrAreLeft) {
    OffscreenContext context;
    if (!paintsInSoftware()) GTEST_SKIP() << "a graphics card paints by itself";
    const auto free = coresOfOthers();
    // The last element is the largest count; if it is 1, gathering could change nothing.
    if (free.empty() || *free.rbegin() == 1) GTEST_SKIP() << "there is but one core";
    {
        RasterThreads threads;
        threads.gather();
        EXPECT_GE(coresOfOthers().count(1), 1u);
        threads.spread();
        EXPECT_EQ(coresOfOthers(), free);
        // Gathered once more, so that the destructor has something to undo.
        threads.gather();
    }
    EXPECT_EQ(coresOfOthers(), free);
}

}  // namespace
