/*
 * Asks the X server and the window manager about one window and sends them requests, past SDL. The
 * constructor fetches the display and the window's id, which the other methods hand to Xlib
 * unchecked, so a caller tests the object as a bool first. Questions about properties run through
 * valuesOf and, for lists of atoms, through lists. A build without X11 gets the second set of
 * methods, which ask nothing.
 */
#include "engine/window/XWindow.h"

#include <SDL_video.h>

#if defined(HAS_X11) && defined(SDL_VIDEO_DRIVER_X11)

#include <SDL_syswm.h>
#include <X11/Xutil.h>

#include <algorithm>
#include <vector>

namespace engine {
namespace {

constexpr auto state = "_NET_WM_STATE", fullScreen = "_NET_WM_STATE_FULLSCREEN";

std::vector<unsigned long> valuesOf(Display* display, Window owner, const char* property, Atom type) {
    constexpr long most = 1024;
    Atom found = None;
    int format = 0;
    unsigned long count = 0, rest = 0;
    unsigned char* list = nullptr;
    // A property that is missing or of another type leaves the count at 0, so the result is an
    // empty list.
    XGetWindowProperty(display, owner, XInternAtom(display, property, False), 0, most, False, type, &found, &format,
                       &count, &rest, &list);
    // Xlib delivers items of format 32 as longs, even where a long has 64 bits, so the list must
    // not be read as 32-bit numbers.
    const auto* first = reinterpret_cast<const unsigned long*>(list);
    const std::vector<unsigned long> values(first, first + count);
    if (list) XFree(list);
    return values;
}

bool lists(Display* display, Window owner, const char* property, const char* name) {
    const std::vector<unsigned long> atoms = valuesOf(display, owner, property, XA_ATOM);
    return std::count(atoms.begin(), atoms.end(), XInternAtom(display, name, False)) > 0;
}

XWindowAttributes attributesOf(Display* display, Window window) {
    XWindowAttributes attributes{};
    XGetWindowAttributes(display, window, &attributes);
    return attributes;
}

}  // namespace

XWindow::XWindow(SDL_Window* window) {
    SDL_SysWMinfo info;
    // SDL reads this version to learn which layout of the struct the caller was built with, so it
    // is filled in before the call.
    SDL_VERSION(&info.version);
    if (!SDL_GetWindowWMInfo(window, &info) || info.subsystem != SDL_SYSWM_X11) return;
    display_ = info.info.x11.display;
    id_ = info.info.x11.window;
}

// Translates the outer corner of the border into desktop coordinates. With a border of 2 and a
// picture that begins at (100, 50), the point (-2, -2) gives (98, 48); the size leaves the border
// out.
PixelRect XWindow::place() const {
    const XWindowAttributes real = attributesOf(display_, id_);
    int x = 0, y = 0;
    Window child = None;
    // bspwm 0.9, cwm 7.1 and dwm 6.4 give the window itself a border, and a move counts from its corner.
    XTranslateCoordinates(display_, id_, real.root, -real.border_width, -real.border_width, &x, &y, &child);
    return {x, y, real.width, real.height};
}

PixelRect XWindow::screens() const {
    const XWindowAttributes root = attributesOf(display_, DefaultRootWindow(display_));
    return {0, 0, root.width, root.height};
}

PixelRect XWindow::roomOnScreens() const {
    const auto room = valuesOf(display_, DefaultRootWindow(display_), "_NET_WORKAREA", XA_CARDINAL);
    if (room.size() < 4) return screens();
    return {int(room[0]), int(room[1]), int(room[2]), int(room[3])};
}

bool XWindow::desktopHasFullScreen() const {
    const Window root = DefaultRootWindow(display_);
    // One that has ended may have left its list behind, as i3, KWin and mutter do.
    const bool hasManager = attributesOf(display_, root).all_event_masks & SubstructureRedirectMask;
    return hasManager && lists(display_, root, "_NET_SUPPORTED", fullScreen);
}

bool XWindow::isInFullScreen() const { return lists(display_, id_, state, fullScreen); }

bool XWindow::isMaximised() const {
    return lists(display_, id_, state, "_NET_WM_STATE_MAXIMIZED_VERT") ||
           lists(display_, id_, state, "_NET_WM_STATE_MAXIMIZED_HORZ");
}

void XWindow::leaveFullScreen() const {
    constexpr long remove = 0, fromApplication = 1;
    // The members not named here become zero; l[2] has to stay so, as it could name a second state
    // to change.
    XEvent wish{.xclient = {.type = ClientMessage, .window = id_, .format = 32}};
    wish.xclient.message_type = XInternAtom(display_, state, False);
    wish.xclient.data.l[0] = remove;
    wish.xclient.data.l[1] = long(XInternAtom(display_, fullScreen, False));
    wish.xclient.data.l[3] = fromApplication;
    // This only asks the window manager, which acts in its own time: isInFullScreen() may still
    // say yes right afterwards.
    XSendEvent(display_, DefaultRootWindow(display_), False, SubstructureNotifyMask | SubstructureRedirectMask, &wish);
}

void XWindow::moveByPicture() const {
    XSizeHints hints{};
    long known = 0;
    // Setting the hints replaces them as a whole, so the present ones are read first; otherwise
    // size limits would be lost.
    XGetWMNormalHints(display_, id_, &hints, &known);
    hints.flags |= PWinGravity;
    hints.win_gravity = StaticGravity;
    XSetWMNormalHints(display_, id_, &hints);
}

}  // namespace engine

#else

namespace engine {

// display_ stays null, so the object tests false.
XWindow::XWindow(SDL_Window*) {}
PixelRect XWindow::place() const { return {}; }
PixelRect XWindow::screens() const { return {}; }
PixelRect XWindow::roomOnScreens() const { return {}; }
bool XWindow::desktopHasFullScreen() const { return true; }
bool XWindow::isInFullScreen() const { return false; }
bool XWindow::isMaximised() const { return false; }
void XWindow::leaveFullScreen() const {}
void XWindow::moveByPicture() const {}

}  // namespace engine

#endif
