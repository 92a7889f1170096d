#pragma once

#include "engine/picture/Pixels.h"

struct SDL_Window;

namespace engine {

// How the window really stands, whoever put it there.
PixelRect placeOf(SDL_Window* window);
bool isInFullScreen(SDL_Window* window);
bool isTiled(SDL_Window* window);  // the desktop has stretched it in one direction at least

// On an X server without a desktop that knows full screens, the window takes the size of the screen.
bool desktopHasFullScreen(SDL_Window* window);
void enterFullScreen(SDL_Window* window);
void leaveFullScreen(SDL_Window* window, const PixelRect& back);  // to there, if no desktop remembers it

// Some SDLs and desktops do not find the whole way back, or SDL goes on taking the window for as large as the screen.
// So once all is at rest, these steps are tried, down to 0. False when there was nothing to do.
bool isMistakenForLarger(SDL_Window* window);
inline constexpr int stepsBack = 2;
bool stepBackTo(SDL_Window* window, const PixelRect& place, int step);

}  // namespace engine
