#include "engine/window/Window.h"

#include <SDL.h>

#include <chrono>
#include <thread>

#include "engine/core/Log.h"
#include "engine/draw/Painter.h"
#include "engine/window/InputTranslator.h"

namespace engine {
namespace {

using namespace std::chrono_literals;

// Holds frames apart where the swap does not: without vsync, or while the window is covered.
class Pace {
public:
    void setRate(int framesPerSecond) { period_ = std::chrono::nanoseconds(1s) / framesPerSecond; }

    // A late frame is not caught up with. Under a working vsync every frame is a little late, and nothing sleeps.
    void wait() {
        due_ = std::max(due_ + period_, std::chrono::steady_clock::now());
        std::this_thread::sleep_until(due_);
    }

private:
    std::chrono::nanoseconds period_{};
    std::chrono::steady_clock::time_point due_;
};

// A search through all of SDL's drivers would fill the terminal with their complaints. The environment's own choice
// holds over this one.
bool startVideo() {
    SDL_SetHint("SDL_VIDEODRIVER", SDL_getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11");
    return SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
}

// An SDL too old for that hint falls back on drivers that show nothing, which is right only when they were asked for.
bool hasScreen() {
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy" && driver != "evdev");
}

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
    explicit SdlWindow(const View& view) : view_(view) {}

    ~SdlWindow() override {
        painter_.reset();
        if (context_) SDL_GL_DeleteContext(context_);
        if (window_) SDL_DestroyWindow(window_);
        if (started_) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    bool open(const Options& options) {
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        started_ = startVideo();
        if (!started_ || !hasScreen()) return refuse("there is no display");

        askForPlainGl();
        const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                             (options.fullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
        window_ = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                   view_.pixelWidth, view_.pixelHeight, flags);
        if (window_) context_ = SDL_GL_CreateContext(window_);
        if (!context_) return refuse(SDL_GetError());

        SDL_SetWindowMinimumSize(window_, view_.pixelWidth / 4, view_.pixelHeight / 4);
        SDL_StopTextInput();
        SDL_GL_SetSwapInterval(1);
        keepPaceWithScreen();
        painter_.emplace().warmUp(view_);
        return true;
    }

    bool live() const override { return true; }

    void show(const DrawList& list) override {
        if (minimised()) return;
        painter_->paint(list, Pages::Fill::withinBudget);
        const Letterbox box = letterbox(SDL_GL_GetDrawableSize);
        painter_->present(box.window(), box.area());
        SDL_GL_SwapWindow(window_);
        painter_->pages().growPool();
        pace_.wait();
    }

    Pixels read(const DrawList& list) override {
        painter_->paint(list, Pages::Fill::exact);
        return painter_->read();
    }

    void startTyping(const Rect& field) override {
        const PixelRect place = letterbox(SDL_GetWindowSize).inWindow(field);
        SDL_Rect rect{place.x, place.y, place.width, place.height};
        SDL_StartTextInput();
        SDL_SetTextInputRect(&rect);
        input_.setTyping(true);
    }

    void stopTyping() override {
        SDL_StopTextInput();
        input_.setTyping(false);
    }

    News poll() override {
        constexpr int idleMilliseconds = 100;
        if (minimised()) SDL_WaitEventTimeout(nullptr, idleMilliseconds);
        News news;
        for (SDL_Event event; SDL_PollEvent(&event);) {
            if (event.type == SDL_QUIT) news.closed = true;
            if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_MOVED) keepPaceWithScreen();
            if (asksForFullScreen(event)) switchFullScreen();
            if (landsOnTouchPad(event)) continue;
            if (auto translated = input_.translate(event, letterbox(SDL_GetWindowSize)))
                news.events.push_back(std::move(*translated));
        }
        news.minimised = minimised();
        return news;
    }

    void minimise() override { SDL_MinimizeWindow(window_); }

private:
    bool minimised() const { return SDL_GetWindowFlags(window_) & SDL_WINDOW_MINIMIZED; }

    // Input is measured in the desktop's units and drawing in pixels, which differ on dense screens.
    Letterbox letterbox(void (*measure)(SDL_Window*, int*, int*)) const {
        PixelSize size;
        measure(window_, &size.width, &size.height);
        return {view_, size};
    }

    void switchFullScreen() {
        const bool full = SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN;
        SDL_SetWindowFullscreen(window_, full ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
    }

    // With vsync a little quicker than the screen, so that it is the swap that waits.
    void keepPaceWithScreen() {
        SDL_DisplayMode mode{};
        SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window_), &mode);
        const bool synced = SDL_GL_GetSwapInterval() != 0 && mode.refresh_rate > 0;
        pace_.setRate(synced ? mode.refresh_rate + 2 : 60);
    }

    View view_;
    bool started_ = false;
    SDL_Window* window_ = nullptr;
    SDL_GLContext context_ = nullptr;
    std::optional<Painter> painter_;
    InputTranslator input_;
    Pace pace_;
};

}  // namespace

std::unique_ptr<Window> Window::open(const Options& options) {
    auto window = std::make_unique<SdlWindow>(options.view);
    if (!window->open(options)) return nullptr;
    return window;
}

}  // namespace engine
