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

// Some SDLs and desktops do not find the whole way back, or SDL goes on taking the window for larger than it is. Once
// all is at rest, this takes the next step to that place, and is false when there was none left.
bool stepBackTo(SDL_Window* window, const PixelRect& place);

}  // namespace engine
