#pragma once

namespace engine {

// Keeps page faults out of the frames. For the first line of `main` in programs that draw every frame.
void prepareHeap();

}  // namespace engine
