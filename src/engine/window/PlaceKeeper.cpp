#include "engine/window/PlaceKeeper.h"

#include <SDL_version.h>
#include <SDL_video.h>

#include <utility>

#include "engine/window/XWindow.h"

namespace engine {
namespace {

using namespace std::chrono_literals;

using Steady = std::chrono::steady_clock;

constexpr auto timeToRest = 200ms, timeToAnswer = 2000ms;

// The SDL2 that is built on SDL3 counts its own versions from 50.
bool onSdl3() {
    SDL_version version{};
    SDL_GetVersion(&version);
    return version.patch >= 50;
}

PixelRect boundsOf(int screen, int (*measure)(int, SDL_Rect*)) {
    constexpr PixelRect likely{0, 0, 1280, 720};
    SDL_Rect bounds{};
    if (measure(screen, &bounds) != 0 || SDL_RectEmpty(&bounds)) return likely;
    return {bounds.x, bounds.y, bounds.w, bounds.h};
}

PixelRect wholeOf(int screen) { return boundsOf(screen, SDL_GetDisplayBounds); }

// What panels leave of a screen to the windows.
PixelRect roomOn(int screen) { return boundsOf(screen, SDL_GetDisplayUsableBounds); }

// SDL keeps the size that a screen had at the start. X knows the present one, if there is no other screen.
PixelRect screenOf(SDL_Window* window) {
    const XWindow x(window);
    return x && SDL_GetNumVideoDisplays() == 1 ? x.screens() : wholeOf(SDL_GetWindowDisplayIndex(window));
}

PixelRect roomOf(SDL_Window* window) {
    const XWindow x(window);
    return x && SDL_GetNumVideoDisplays() == 1 ? x.roomOnScreens() : roomOn(SDL_GetWindowDisplayIndex(window));
}

PixelRect placeBySdl(SDL_Window* window) {
    PixelRect place;
    SDL_GetWindowPosition(window, &place.x, &place.y);
    SDL_GetWindowSize(window, &place.width, &place.height);
    return place;
}

PixelRect placeOf(SDL_Window* window) {
    const XWindow x(window);
    return x ? x.place() : placeBySdl(window);
}

struct Borders {
    int top = 0, left = 0, bottom = 0, right = 0;
};

// Wayland tells neither these nor the place.
std::optional<Borders> bordersOf(SDL_Window* window) {
    Borders borders;
    if (SDL_GetWindowBordersSize(window, &borders.top, &borders.left, &borders.bottom, &borders.right) != 0) return {};
    return borders;
}

// The desktop has stretched it in one direction at least.
bool isTiledOrMaximised(SDL_Window* window) {
    const XWindow x(window);
    return x && x.isMaximised();
}

bool isFullScreenAskedFor(SDL_Window* window) { return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN; }

bool isInFullScreen(SDL_Window* window) {
    const XWindow x(window);
    if (!x) return isFullScreenAskedFor(window);
    if (x.desktopHasFullScreen()) {
        if (x.isInFullScreen()) return true;
        // When it was asked for, KWin 5.27 to 6.7 only fails to say so, once SDL2 has minimised the window.
        if (!isFullScreenAskedFor(window)) return false;
    }
    return x.place().size() == screenOf(window).size();
}

// On an X server without a desktop that knows full screens, the window takes the size of the screen.
bool desktopHasFullScreen(SDL_Window* window) {
    const XWindow x(window);
    return !x || x.desktopHasFullScreen();
}

void putAt(SDL_Window* window, const PixelRect& place) {
    SDL_SetWindowSize(window, place.width, place.height);
    SDL_SetWindowPosition(window, place.x, place.y);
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

// To that place, if no desktop remembers it.
void leaveFullScreen(SDL_Window* window, const PixelRect& back) {
    const XWindow x(window);
    const bool isManaged = !x || x.desktopHasFullScreen();
    if (!x || isFullScreenAskedFor(window))
        SDL_SetWindowFullscreen(window, 0);
    else if (isManaged)
        x.leaveFullScreen();
    if (!isManaged) putAt(window, back);
}

// SDL 2.32 lets the window sink by its title bar on the way back (xfwm4 4.18, KWin 5.27, mutter 43), and SDL3 went on
// taking it for as large as the screen when xfwm4 had ended that. So once all is at rest, these steps are tried, down
// to 0. False when there was nothing to do.
constexpr int allStepsBack = 2;
bool stepBackTo(SDL_Window* window, const PixelRect& place, int step) {
    if (isTiledOrMaximised(window)) return false;
    const PixelRect real = placeOf(window), bySdl = placeBySdl(window);
    if (step > 0 ? real == bySdl : real == place && bySdl.size() == place.size()) return false;
    // SDL hears only of changes.
    SDL_SetWindowSize(window, place.width, place.height - (step > 0));
    if (step == 0 && (real.x != place.x || real.y != place.y)) SDL_SetWindowPosition(window, place.x, place.y);
    return true;
}

}  // namespace

WindowPlace PlaceKeeper::firstPlace(const Window::Options& options) {
    WindowPlace place = options.place.value_or(WindowPlace());
    // The screen on which it was left may be gone: then it opens on the first.
    int screen = SDL_GetNumVideoDisplays() - 1;
    while (screen > 0 && !place.liesOn(roomOn(screen))) --screen;
    Size design = options.design;
    if (options.size) {
        place = {.size = *options.size, .borders = place.borders, .corner = place.corner, .shape = *options.size};
        design = {options.size->width, options.size->height};
    }
    place.fullScreen |= options.fullScreen;
    const PixelSize whole = wholeOf(screen).size();
    if (place.fullScreen && !options.size) place.shape = whole;
    if (place.size == whole) place.size = {};  // else leaving the full screen would lead nowhere
    place.fitInto(roomOn(screen), design);
    return place;
}

// SDL3 puts what the window shows at its place, and SDL2 the corner of its borders.
PixelRect PlaceKeeper::openingOf(const WindowPlace& place) {
    const PixelSize corner = onSdl3() ? place.corner : PixelSize();
    return {place.x + corner.width, place.y + corner.height, place.size.width, place.size.height};
}

// With SDL2 on Wayland, a window that is maximised before its first frame is left small by KWin 5.27 to 6.7 and mutter
// 43, and ended by weston 10 to 16.
void PlaceKeeper::putOnScreen() {
    if (hasGrown_) return;
    change();  // until then it counts as it was left
    if (!std::exchange(isShown_, true)) return SDL_ShowWindow(window_);
    hasGrown_ = true;
    if (place_.fullScreen && !desktopHasFullScreen(window_)) return enterFullScreen(window_);
    if (place_.maximised && !place_.fullScreen) SDL_MaximizeWindow(window_);
}

// openbox 3.6 forgets meanwhile that it was maximised. On Wayland it must not be: its title bar would come back in
// addition to the whole height, for which weston 10 to 16 ends the connection.
void PlaceKeeper::switchFullScreen() {
    const bool wasUnseen = std::exchange(isUnseen_, false), isThere = isInFullScreen(window_);
    const bool isWanted = !(awaitsDesktop() ? wish_->fullScreen : isThere);
    wish_ = {.fullScreen = isWanted, .stoodOtherwise = isThere != isWanted, .since = Steady::now()};
    change();
    if (isWanted) {
        wasTiledOrMaximised_ = isTiledOrMaximised(window_);
        if (!XWindow(window_))
            SDL_RestoreWindow(window_);
        else if (wasUnseen && !place_.maximised && !wasTiledOrMaximised_)
            notePlace();
        return enterFullScreen(window_);
    }
    leaveFullScreen(window_, {place_.x + place_.corner.width, place_.y + place_.corner.height, place_.size.width,
                              place_.size.height});
    if (place_.maximised) return SDL_MaximizeWindow(window_);
    if (!wasTiledOrMaximised_) beginWayBack();
}

void PlaceKeeper::change() {
    changed_ = Steady::now();
    isNoted_ = false;
}

bool PlaceKeeper::isAtRest() const { return Steady::now() - changed_ > timeToRest; }

// Until it has answered, the desktop tells how the window stood before. One that refuses says nothing.
bool PlaceKeeper::awaitsDesktop() {
    if (!wish_) return false;
    const bool agrees = isInFullScreen(window_) == wish_->fullScreen;
    const bool hasAnswered = agrees && wish_->stoodOtherwise;
    wish_->stoodOtherwise |= !agrees;
    if (!hasAnswered && Steady::now() - wish_->since < timeToAnswer) return true;
    wish_.reset();
    if (hasAnswered) change();
    return false;
}

void PlaceKeeper::follow() {
    if (!awaitsDesktop() && !isNoted_ && isAtRest()) note();
}

void PlaceKeeper::lookAgain() {
    if (isNoted_) note();
}

void PlaceKeeper::mendMistakenSize() {
    if (placeBySdl(window_).size() != placeOf(window_).size()) beginWayBack();
}

void PlaceKeeper::note() {
    isNoted_ = true;
    isUnseen_ = false;
    const int steps = std::exchange(stepsBack_, 0);
    const Uint32 flags = SDL_GetWindowFlags(window_);
    place_.fullScreen = isInFullScreen(window_);
    // It covers how the window stands otherwise.
    if (place_.fullScreen || flags & SDL_WINDOW_FULLSCREEN) return;

    const PixelSize shape = placeOf(window_).size();
    // SDL takes a window that was minimised for an ordinary one.
    place_.maximised = flags & SDL_WINDOW_MAXIMIZED || (place_.maximised && shape == place_.shape);
    place_.shape = shape;
    if (place_.maximised) {
        place_.filled = roomOf(window_).size();
        return;
    }
    const PixelSize size = place_.size;
    const auto borders = bordersOf(window_);
    if (borders && isOnWayBackTo({place_.x + borders->left, place_.y + borders->top, size.width, size.height}, steps))
        return;
    notePlace();
}

void PlaceKeeper::notePlace() {
    const PixelRect now = placeOf(window_);
    // As large as the screen, it would be no place to come back to from the full screen.
    if (now.size() == screenOf(window_).size()) return;
    place_.size = now.size();
    const auto borders = bordersOf(window_);
    if (!borders) return;
    place_.x = now.x - borders->left;
    place_.y = now.y - borders->top;
    place_.borders = {borders->left + borders->right, borders->top + borders->bottom};
    place_.corner = {borders->left, borders->top};
}

// From the full screen, with one step at each rest.
void PlaceKeeper::beginWayBack() {
    stepsBack_ = allStepsBack;
    change();
}

bool PlaceKeeper::isOnWayBackTo(const PixelRect& place, int steps) {
    bool moves = false;
    while (steps > 0 && !moves) moves = stepBackTo(window_, place, --steps);
    if (!moves) return false;
    stepsBack_ = steps;
    change();
    return true;
}

}  // namespace engine
