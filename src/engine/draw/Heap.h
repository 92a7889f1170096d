#pragma once

#include <cstddef>

namespace engine {

// Keeps page faults out of the frames. For the first line of `main` in programs that draw every frame.
void prepareHeap();
// Has the system hand out that much memory now, for whoever asks the heap next.
void warmHeap(size_t bytes);

}  // namespace engine
