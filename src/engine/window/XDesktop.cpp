/*
 * Asks the X server how the desktop deals with full screens, and sets how a window is placed when
 * it is moved. Each function fetches the X handles from SDL anew, and a null display means that
 * the window is not on X. Then, as in a build without X11, the desktop counts as knowing full
 * screens, SDL's own flag tells the state, and moving needs no preparation.
 */
#include "engine/window/XDesktop.h"

#include <SDL_video.h>

#if defined(HAS_X11) && defined(SDL_VIDEO_DRIVER_X11)

#include <SDL_syswm.h>
#include <X11/Xutil.h>

namespace engine {
namespace {

struct XWindow {
    explicit XWindow(SDL_Window* window) {
        SDL_SysWMinfo info;
        // SDL reads the version to know the layout of the struct, so it must be set before the
        // call.
        SDL_VERSION(&info.version);
        if (!SDL_GetWindowWMInfo(window, &info) || info.subsystem != SDL_SYSWM_X11) return;
        display = info.info.x11.display;
        id = info.info.x11.window;
    }

    Display* display = nullptr;  // stays so off X
    Window id = None;
};

bool lists(Display* display, Window owner, const char* property, const char* name) {
    constexpr long most = 1024;
    Atom type = None;
    int format = 0;
    unsigned long count = 0, rest = 0;
    unsigned char* list = nullptr;
    // The length counts units of 32 bits, here one atom each, so atoms after the first 1024 are
    // not seen. If the property is absent or holds no atoms, count is 0 and the answer false.
    XGetWindowProperty(display, owner, XInternAtom(display, property, False), 0, most, False, XA_ATOM, &type, &format,
                       &count, &rest, &list);
    // Xlib hands out 32-bit items as longs, which is the size of Atom even where a long has 64
    // bits.
    const auto* atoms = reinterpret_cast<const Atom*>(list);
    const bool found = std::count(atoms, atoms + count, XInternAtom(display, name, False)) > 0;
    if (list) XFree(list);
    return found;
}

constexpr auto fullScreen = "_NET_WM_STATE_FULLSCREEN";

}  // namespace

bool desktopHasFullScreen(SDL_Window* window) {
    const XWindow x(window);
    if (!x.display) return true;
    // A window manager that has ended may have left its list behind.
    XWindowAttributes root{};
    XGetWindowAttributes(x.display, DefaultRootWindow(x.display), &root);
    // X lets one client at a time select this on the root window, and that is the window manager.
    const bool isManaged = root.all_event_masks & SubstructureRedirectMask;
    return isManaged && lists(x.display, DefaultRootWindow(x.display), "_NET_SUPPORTED", fullScreen);
}

bool isShownInFullScreen(SDL_Window* window) {
    const XWindow x(window);
    if (!x.display) return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN;
    return lists(x.display, x.id, "_NET_WM_STATE", fullScreen);
}

void moveByPicture(SDL_Window* window) {
    const XWindow x(window);
    if (!x.display) return;
    XSizeHints hints{};
    long known = 0;
    // Read first, because setting the hints replaces them all, the minimum size among them.
    XGetWMNormalHints(x.display, x.id, &hints, &known);
    hints.flags |= PWinGravity;
    // Positions then mean the corner of the picture and not that of the borders.
    hints.win_gravity = StaticGravity;
    XSetWMNormalHints(x.display, x.id, &hints);
}

}  // namespace engine

#else

namespace engine {

bool desktopHasFullScreen(SDL_Window*) { return true; }
bool isShownInFullScreen(SDL_Window* window) { return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN; }
void moveByPicture(SDL_Window*) {}

}  // namespace engine

#endif
