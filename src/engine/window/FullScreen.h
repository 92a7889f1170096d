#pragma once

#include "engine/picture/Pixels.h"

struct SDL_Window;

namespace engine {

// The window's full screen as it really is. SDL takes its own requests for done, and misses what an X desktop gives or
// ends by itself. Where no desktop does it, the window takes the size of the screen.

bool isInFullScreen(SDL_Window* window);
void enterFullScreen(SDL_Window* window);
// `back` is where it stands otherwise: SDL remembers that only for its own requests.
void leaveFullScreen(SDL_Window* window, const PixelRect& back);

}  // namespace engine
