/*
 * Reads and changes how a window stands, asking through XWindow where that works and SDL
 * otherwise, since the two can disagree. Where no desktop handles full screens, entering only
 * stretches the window over its display, so leaving needs the old place from the caller. Leftover
 * differences are then corrected by stepBackTo, with steps counting down to 0.
 */
#include "engine/window/FullScreen.h"

#include <SDL_video.h>

#include "engine/window/XWindow.h"

namespace engine {
namespace {

bool isAskedFor(SDL_Window* window) { return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN; }

PixelRect screenOf(SDL_Window* window) {
    SDL_Rect bounds{};
    SDL_GetDisplayBounds(SDL_GetWindowDisplayIndex(window), &bounds);
    return {bounds.x, bounds.y, bounds.w, bounds.h};
}

PixelRect placeBySdl(SDL_Window* window) {
    PixelRect place;
    SDL_GetWindowPosition(window, &place.x, &place.y);
    SDL_GetWindowSize(window, &place.width, &place.height);
    return place;
}

void putAt(SDL_Window* window, const PixelRect& place) {
    SDL_SetWindowSize(window, place.width, place.height);
    SDL_SetWindowPosition(window, place.x, place.y);
}

}  // namespace

PixelRect placeOf(SDL_Window* window) {
    const XWindow x(window);
    return x ? x.place() : placeBySdl(window);
}

bool isInFullScreen(SDL_Window* window) {
    const XWindow x(window);
    if (!x) return isAskedFor(window);
    if (x.desktopHasFullScreen()) {
        if (x.isInFullScreen()) return true;
        if (!isAskedFor(window)) return false;  // else some desktops only fail to say so, once it was minimised
    }
    // Size alone decides here; the position is not compared.
    return placeOf(window).size() == screenOf(window).size();
}

bool isTiled(SDL_Window* window) {
    const XWindow x(window);
    return x && x.isMaximised();
}

bool desktopHasFullScreen(SDL_Window* window) {
    const XWindow x(window);
    return !x || x.desktopHasFullScreen();
}

void enterFullScreen(SDL_Window* window) {
    SDL_SetWindowFullscreen(window, 0);  // SDL does nothing that it takes for done
    if (desktopHasFullScreen(window)) {
        SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
        return;
    }
    XWindow(window).moveByPicture();
    putAt(window, screenOf(window));
    SDL_RaiseWindow(window);
}

void leaveFullScreen(SDL_Window* window, const PixelRect& back) {
    const XWindow x(window);
    const bool isManaged = !x || x.desktopHasFullScreen();
    // SDL leaves by itself while its own flag is set. Once that flag is gone, a desktop that
    // manages full screens is asked directly.
    if (!x || isAskedFor(window))
        SDL_SetWindowFullscreen(window, 0);
    else if (isManaged)
        x.leaveFullScreen();
    if (!isManaged) putAt(window, back);
}

bool isMistakenForLarger(SDL_Window* window) { return placeBySdl(window).size() != placeOf(window).size(); }

bool stepBackTo(SDL_Window* window, const PixelRect& place, int step) {
    if (isTiled(window)) return false;
    const PixelRect real = placeOf(window);
    // Steps above 0 end once SDL's idea matches the real place, step 0 once the window stands at
    // `place`. For 800 by 600, steps 2 and 1 ask for 800 by 599, so that 600 at step 0 is a
    // change.
    if (real == (step > 0 ? placeBySdl(window) : place)) return false;
    // SDL hears only of changes.
    SDL_SetWindowSize(window, place.width, place.height - (step > 0));
    if (step == 0 && (real.x != place.x || real.y != place.y)) SDL_SetWindowPosition(window, place.x, place.y);
    return true;
}

}  // namespace engine
