#pragma once

struct SDL_Window;

namespace engine {

// What SDL does not ask of an X desktop, nor tell it. Elsewhere its own word holds.

// Whether there is a window manager that shows windows in full screen.
bool desktopHasFullScreen(SDL_Window* window);
// Whether it shows this one so, whoever asked for it.
bool isShownInFullScreen(SDL_Window* window);
// From now on a move says where the picture goes, not the corner of a title bar above it.
void moveByPicture(SDL_Window* window);

}  // namespace engine
