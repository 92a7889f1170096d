#include "engine/window/FullScreen.h"

#include <SDL_video.h>

#include "engine/window/XDesktop.h"

namespace engine {
namespace {

PixelRect screenOf(SDL_Window* window) {
    SDL_Rect bounds{};
    SDL_GetDisplayBounds(SDL_GetWindowDisplayIndex(window), &bounds);
    return {bounds.x, bounds.y, bounds.w, bounds.h};
}

bool isAskedFor(SDL_Window* window) { return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN; }

void putAt(SDL_Window* window, const PixelRect& place) {
    SDL_SetWindowSize(window, place.width, place.height);
    SDL_SetWindowPosition(window, place.x, place.y);
}

}  // namespace

bool isInFullScreen(SDL_Window* window) {
    if (desktopHasFullScreen(window)) {
        if (isShownInFullScreen(window)) return true;
        if (!isAskedFor(window)) return false;  // else some desktops only fail to say so, once it was minimised
    }
    PixelSize size;
    SDL_GetWindowSize(window, &size.width, &size.height);
    return size == screenOf(window).size();
}

void enterFullScreen(SDL_Window* window) {
    SDL_SetWindowFullscreen(window, 0);  // SDL does nothing that it takes for done
    if (desktopHasFullScreen(window)) {
        SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
        return;
    }
    moveByPicture(window);
    putAt(window, screenOf(window));
}

void leaveFullScreen(SDL_Window* window, const PixelRect& back) {
    const bool asked = isAskedFor(window);
    if (!asked && desktopHasFullScreen(window)) SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
    SDL_SetWindowFullscreen(window, 0);
    if (!asked) putAt(window, back);
}

}  // namespace engine
