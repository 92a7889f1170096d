/*
 * Opens an SDL window with a GL context, paints draw lists into it and turns SDL's events into
 * news for the game. Each poll() first sleeps until the frame is due, then drains the event queue,
 * which feeds the place keeper, the pace and the absence, and last settles the size of the next
 * frame. show() paints the list at the present size and swaps. Everything but opening and closing
 * counts on open() having succeeded, for the keeper and the painter are made there.
 */
#include "engine/window/Window.h"

#include <SDL.h>

#include <chrono>
#include <thread>

#include "engine/core/Log.h"
#include "engine/draw/Painter.h"
#include "engine/window/Absence.h"
#include "engine/window/Endings.h"
#include "engine/window/InputTranslator.h"
#include "engine/window/Pace.h"
#include "engine/window/PlaceKeeper.h"

namespace engine {
namespace {

using namespace std::chrono_literals;

using Steady = std::chrono::steady_clock;

constexpr PixelSize mostInSoftware{1920, 1080}, mostOnGpu{7680, 4320};
constexpr auto exposuresRest = 200ms;

// A search through all of SDL's drivers would fill the terminal with their complaints. The environment's own choice
// holds over this one.
bool startVideo() {
    // SDL tries these from left to right, so on a Wayland desktop X comes first and Wayland is the
    // fallback.
    SDL_SetHint("SDL_VIDEODRIVER", SDL_getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11");
    return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
}

// Before 2.0.22, SDL does not know that hint and falls back on drivers that show nothing, which is right only when they
// were asked for.
bool hasScreen() {
    // Needs a started video subsystem: before that SDL answers null, from which no string_view may
    // be made. open() asks startVideo() first for this reason.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy" && driver != "evdev");
}

bool onWayland() { return std::string_view(SDL_GetCurrentVideoDriver()) == "wayland"; }

// Must run before the window is created, for SDL chooses the window's pixel format by these
// attributes.
void askForPlainGl() {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 0);
}

bool asksForFullScreen(const SDL_Event& event) {
    // A held key repeats, and would switch to and fro.
    if (event.type != SDL_KEYDOWN || event.key.repeat) return false;
    const SDL_Keysym& key = event.key.keysym;
    return key.sym == SDLK_F11 || (key.sym == SDLK_RETURN && key.mod & KMOD_ALT);
}

// A touch pad reports fingers too, but what counts is the pointer that they move.
bool landsOnTouchPad(const SDL_Event& event) {
    return event.type == SDL_FINGERDOWN && SDL_GetTouchDeviceType(event.tfinger.touchId) != SDL_TOUCH_DEVICE_DIRECT;
}

bool refuse(const std::string& reason) {
    logLine("cannot open a window: " + reason);
    return false;
}

class SdlWindow : public Window {
public:
    ~SdlWindow() override {
        // What the painter holds in GL needs the context, the context its window, and the window
        // the subsystem, so they go in this order. The tests let it also clear up after an open()
        // that stopped halfway.
        painter_.reset();
        if (context_) SDL_GL_DeleteContext(context_);
        if (window_) SDL_DestroyWindow(window_);
        if (started_) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    bool open(const Options& options) {
        // Otherwise a touch would arrive twice, as a finger and as a mouse click.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");  // else long compositions come in pieces
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        // The false keeps a value that the environment has already set.
        for (const char* variable : {"SDL_VIDEO_X11_WMCLASS", "SDL_VIDEO_WAYLAND_WMCLASS"})
            SDL_setenv(variable, options.program.c_str(), false);
        started_ = startVideo();
        if (!started_ || !hasScreen()) return refuse("there is no display");
        quitOnHangUp();

        const WindowPlace place = PlaceKeeper::firstPlace(options);
        // Fitted to the shape that will be seen, not to place.size, which is the size outside the
        // full screen and the maximised state.
        view_ = View::fit(place.shape.width, place.shape.height, options.design);
        askForPlainGl();
        // It stays hidden until the first poll(), so the painter warms up before anything can be
        // seen.
        const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN |
                             (place.fullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
        const PixelRect opening = PlaceKeeper::openingOf(place);
        window_ = SDL_CreateWindow(options.name.c_str(), opening.x, opening.y, opening.width, opening.height, flags);
        if (window_) context_ = SDL_GL_CreateContext(window_);
        // Covers both failures: without a window the context was never tried and is still null.
        if (!context_) return refuse(SDL_GetError());

        keeper_.emplace(window_, place);
        // A view of 1280 by 720 gives a minimum of 320 by 180.
        SDL_SetWindowMinimumSize(window_, int(view_.size.w / 4), int(view_.size.h / 4));
        // SDL may begin with text input on, and then an input method could take the game's keys
        // before startTyping().
        SDL_StopTextInput();
        // Comes before keepPaceWithScreen(), which reads back whether the driver has accepted it.
        SDL_GL_SetSwapInterval(1);
        keepPaceWithScreen();
        if (paintsInSoftware()) most_ = mostInSoftware;
        // Compared by the number of pixels: 2560 by 1440 has 3,686,400, more than the 2,073,600 of
        // the software limit, and replaces it. A size out of the player's last run does not, for
        // options.size is empty then.
        if (const PixelSize size = place.size; size.width * size.height > most_.width * most_.height && options.size)
            most_ = size;  // as was asked for
        longestSide_ = KeptGround::longestScreenSide();
        // Needs most_ and longestSide_, so it follows both.
        frame_ = frameThatFits();
        painter_.emplace(Pages::Limits{}, keepsPicture()).warmUp(frame_);
        return true;
    }

    const View& view() const override { return view_; }
    View frameFor(const View&) const override { return frame_; }
    bool live() const override { return pace_.showsFrame() && !minimised(); }

    void setTitle(const std::string& title) override {
        if (title != SDL_GetWindowTitle(window_)) SDL_SetWindowTitle(window_, title.c_str());
    }

    void setIcon(const Pixels& icon) override {
        // The surface borrows the icon's pixels, and SDL makes its own copy for the window, so it
        // can be freed at once. The fifth number is the bytes in a row, four for each pixel.
        SDL_Surface* surface =
            SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(icon.data.data()), icon.width, icon.height, 32,
                                               4 * icon.width, SDL_PIXELFORMAT_ARGB8888);
        SDL_SetWindowIcon(window_, surface);
        SDL_FreeSurface(surface);
    }

    void show(const DrawList& list) override {
        const Letterbox box = letterbox(SDL_GL_GetDrawableSize);
        painter_->show(list, box.window(), box.area());
        // Resized meanwhile, it has a new buffer, of which that painted only a part.
        SDL_PumpEvents();
        // Pumping has brought SDL's sizes up to date and left the events for poll(). If the window
        // went from 1280 to 1300 wide while it was painted, the list is painted again before any
        // swap.
        if (letterbox(SDL_GL_GetDrawableSize).window() != box.window()) {
            painter_->forgetFrame();
            return show(list);
        }
        SDL_GL_SwapWindow(window_);
        painter_->pages().growPool();
    }

    Pixels read(const DrawList& list) override {
        painter_->paint(list, Pages::Fill::exact);
        return painter_->read();
    }

    void startTyping(std::function<Rect()> field) override {
        SDL_StartTextInput();
        // Kept as a function, since poll() asks it anew in each frame: the field may move while
        // the player types.
        field_ = std::move(field);
        input_.setTyping(true);
    }

    void stopTyping() override {
        SDL_StopTextInput();
        field_ = nullptr;
        input_.setTyping(false);
    }

    News poll() override {
        constexpr int idleMilliseconds = 1000;
        keeper_->putOnScreen();
        // Wakes early for an event. The null leaves that event in the queue for the loop below.
        if (minimised()) SDL_WaitEventTimeout(nullptr, idleMilliseconds);
        std::this_thread::sleep_until(pace_.nextFrame(Steady::now()));
        if (field_) showChoiceBeside(letterbox(SDL_GetWindowSize).inWindow(field_()));
        News news;
        for (SDL_Event event; SDL_PollEvent(&event);) {
            if (event.type == SDL_QUIT) news.closed = true;
            if (event.type == SDL_WINDOWEVENT) windowChanged(event.window);
            absence_.hear(event, Steady::now());
            if (asksForFullScreen(event)) keeper_->switchFullScreen();
            // Skipped just for the translator; absence_ has heard it already.
            if (landsOnTouchPad(event)) continue;
            // Measured for each event, as an earlier one in the same batch may have switched the
            // full screen.
            if (auto translated = input_.translate(event, letterbox(SDL_GetWindowSize)))
                news.events.push_back(std::move(*translated));
        }
        if (!news.events.empty() || SDL_GetWindowFlags(window_) & SDL_WINDOW_INPUT_FOCUS) pace_.attend(Steady::now());
        // While the window is dragged larger, each change restarts the keeper's 200 ms, so the
        // frame keeps its old size until the dragging pauses.
        if (keeper_->isAtRest()) frame_ = frameThatFits();  // every new size paints all letters anew
        if (!minimised()) keeper_->follow();
        // Each exposure sets the time anew, so a burst of them costs one repainting, once 200 ms
        // have passed since the last.
        if (exposed_ && Steady::now() - *exposed_ > exposuresRest) {
            exposed_.reset();
            painter_->forgetGround();
            keeper_->mendMistakenSize();
        }
        news.minimised = minimised();
        news.fingersLost = input_.fingersWereLost();
        return news;
    }

    void minimise() override {
        SDL_MinimizeWindow(window_);
        // On Wayland minimised() goes by absence_ and not by SDL's flags, so it has to be told.
        absence_.ask(Steady::now());
    }
    void loadAnew() override { painter_->loadAnew(); }
    const WindowPlace& place() override {
        // A minimised window is not looked at, and the place noted before stands.
        if (!minimised()) keeper_->lookAgain();
        return keeper_->place();
    }

private:
    // On Wayland a hidden window is never swapped, so trying it there would prove nothing.
    bool keepsPicture() const {
        return paintsInSoftware() && !onWayland() && windowKeepsPicture([&] { SDL_GL_SwapWindow(window_); });
    }

    // What was maximised SDL calls so again as soon as it is minimised, but it stays hidden.
    bool minimised() const {
        constexpr Uint32 outOfSight = SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN;
        return onWayland() ? absence_.lasts() : SDL_GetWindowFlags(window_) & outOfSight;
    }

    // The input method's choice of words.
    void showChoiceBeside(const PixelRect& place) {
        // poll() calls this in each frame while the player types, but SDL hears of it only when
        // the rectangle has changed.
        if (std::exchange(choice_, place) == place) return;
        const SDL_Rect rect{place.x, place.y, place.width, place.height};
        SDL_SetTextInputRect(&rect);
    }

    // Input is measured in the desktop's units and drawing in pixels, which differ on dense screens.
    Letterbox letterbox(void (*measure)(SDL_Window*, int*, int*)) const {
        // With a desktop scale of 2, the same window may measure 1280 by 720 for input and 2560 by
        // 1440 for drawing.
        PixelSize size;
        measure(window_, &size.width, &size.height);
        return {view_, size};
    }

    View frameThatFits() const {
        // The area leaves out the bars: a 16:9 view in 1920 by 1200 pixels has 1920 by 1080.
        const PixelSize area = letterbox(SDL_GL_GetDrawableSize).area().size();
        return onPixels(view_, area, most_, longestSide_);
    }

    void windowChanged(const SDL_WindowEvent& change) {
        // An exposure changes neither place nor size, so it returns before change(), which would
        // put off the rest. Other window events, even a change of focus, do restart it.
        if (change.event == SDL_WINDOWEVENT_EXPOSED) {
            exposed_ = Steady::now();
            return pace_.showFrame();
        }
        keeper_->change();
        painter_->forgetFrame();  // the window may have a new buffer
        // It may have come to a screen with another refresh rate.
        if (change.event == SDL_WINDOWEVENT_MOVED) keepPaceWithScreen();
        if (change.event == SDL_WINDOWEVENT_SIZE_CHANGED) pace_.attend(Steady::now());
    }

    void keepPaceWithScreen() {
        // Zeroed, so that the rate is 0 if SDL cannot tell the mode.
        SDL_DisplayMode mode{};
        SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window_), &mode);
        pace_.setScreen(mode.refresh_rate, SDL_GL_GetSwapInterval() != 0);
    }

    View view_, frame_;  // as the game lays it out, and as it is painted
    PixelSize most_ = mostOnGpu;
    int longestSide_ = 0;
    // The latest exposure not yet dealt with; empty otherwise.
    std::optional<Steady::time_point> exposed_;
    bool started_ = false;
    SDL_Window* window_ = nullptr;
    SDL_GLContext context_ = nullptr;
    std::optional<PlaceKeeper> keeper_;
    std::optional<Painter> painter_;
    InputTranslator input_;
    Absence absence_;
    std::function<Rect()> field_;  // in which the player types
    // The rectangle that SDL was last told.
    PixelRect choice_;
    Pace pace_;
};

}  // namespace

std::unique_ptr<Window> Window::open(const Options& options) {
    auto window = std::make_unique<SdlWindow>();
    // The window destroyed here undoes whatever steps of open() had succeeded.
    if (!window->open(options)) return nullptr;
    return window;
}

}  // namespace engine
