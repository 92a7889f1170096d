#pragma once

#include "engine/picture/Pixels.h"

struct SDL_Window;

namespace engine {

// How the window really stands, whoever put it there.
bool isInFullScreen(SDL_Window* window);

// On an X server without a desktop that knows full screens, the window takes the size of the screen.
bool desktopHasFullScreen(SDL_Window* window);
void enterFullScreen(SDL_Window* window);
void leaveFullScreen(SDL_Window* window, const PixelRect& back);  // to there, if no desktop remembers it

}  // namespace engine
