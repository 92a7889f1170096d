// The store under many writes in one frame, with the commit at its end.
#include "Measure.h"
#include "Rig.h"
#include "engine/core/Format.h"

using namespace engine;

void benchStore() {
    Rig rig;
    int value = 0;
    const auto frameWithWrites = [&] {
        for (int key = 0; key < 1000; ++key) Store::get().write(format("key_%d", key), format("value %d", ++value));
        rig.step();
    };
    report("a frame with 1000 writes to the store", medianMilliseconds(31, frameWithWrites), "ms");
}
