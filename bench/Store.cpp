// The store under many writes in one frame, with the commit at its end.
#include <unistd.h>

#include "Measure.h"
#include "Rig.h"
#include "engine/core/Format.h"

using namespace engine;

void benchStore() {
    Rig rig;
    int value = 0;
    const auto frameWithWrites = [&] {
        for (int key = 0; key < 1000; ++key) Store::get().write(fillIn("key_%d", key), fillIn("value %d", ++value));
        rig.step();
    };
    report("a frame with 1000 writes to the store", medianMilliseconds(31, frameWithWrites), "ms");

    // Every thousand pages the log is written back, and the frame waits for the disk.
    double longest = 0;
    for (int frame = 0; frame < 3000; ++frame) {
        Store::get().write("money", std::to_string(frame));
        longest = std::max(longest, millisecondsOf([&] { rig.step(); }));
        usleep(500);
    }
    report("the longest of 3000 frames that write", longest, "ms");
}
