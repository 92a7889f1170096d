// A real window on an X server of its own, which has no window manager but this test.
#include <SDL_events.h>
#include <SDL_video.h>
#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>

#include "engine/core/Format.h"
#include "engine/window/Window.h"
#include "support/engine/Variable.h"

#ifdef HAS_X11
#include <SDL_syswm.h>

using engine::fillIn, engine::PixelRect;

namespace {

// The server gets a screen of this size, so a window in full screen must have exactly this shape.
constexpr PixelRect screen{0, 0, 800, 600};

// Runs Xvfb as a child process for as long as the object lives. The server picks a free display
// number itself and tells it through a pipe.
class XServer {
public:
    XServer() {
        int pipe[2];
        if (::pipe(pipe) != 0 || (process_ = fork()) < 0) std::abort();
        if (process_ == 0) {
            const std::string picture = fillIn("%dx%dx24", screen.width, screen.height);
            // The child's standard output becomes the pipe, and -displayfd 1 has the number
            // written there.
            dup2(pipe[1], STDOUT_FILENO);
            // Without -noreset it begins anew after each window, and takes no new one meanwhile.
            execlp("Xvfb", "Xvfb", "-noreset", "-displayfd", "1", "-nolisten", "tcp", "-screen", "0", picture.c_str(),
                   nullptr);
            // Reached when Xvfb could not be started. Unlike exit(), this does not run the exit
            // handlers of the test program a second time in the child.
            _exit(1);
        }
        // With this end still open in the parent, read() would wait forever for a child that ended
        // without a word. Closed, it returns 0 and the name stays empty.
        close(pipe[1]);
        char number[16] = "";
        // Waits until the server has written its number. One byte stays free for the closing zero,
        // and atoi() drops the line break: "7\n" becomes ":7".
        if (read(pipe[0], number, sizeof number - 1) > 0) name_ = ":" + std::to_string(std::atoi(number));
        close(pipe[0]);
    }
    ~XServer() {
        kill(process_, SIGTERM);
        // Collects the ended child, which would otherwise stay behind as a zombie.
        waitpid(process_, nullptr, 0);
    }
    // A copy would end the same process a second time.
    XServer(const XServer&) = delete;
    XServer& operator=(const XServer&) = delete;

    const std::string& name() const { return name_; }  // "" where there is none

private:
    pid_t process_;
    std::string name_;
};

// Shows and ends the full screen as it likes.
class WindowManager {
public:
    explicit WindowManager(const std::string& server) : display_(XOpenDisplay(server.c_str())) {
        // This mask on the root window makes a client the window manager, and one client at a time
        // can hold it. From here on the wishes of other windows come to this connection.
        XSelectInput(display_, DefaultRootWindow(display_), SubstructureRedirectMask);
        // Announces that this desktop knows the full screen state.
        list(DefaultRootWindow(display_), "_NET_SUPPORTED", true);
        XSync(display_, False);
    }
    ~WindowManager() { XCloseDisplay(display_); }
    WindowManager(const WindowManager&) = delete;
    WindowManager& operator=(const WindowManager&) = delete;

    void show(Window window, const PixelRect& place, bool inFullScreen) {
        list(window, "_NET_WM_STATE", inFullScreen);
        XMoveResizeWindow(display_, window, place.x, place.y, unsigned(place.width), unsigned(place.height));
        // Waits until the server has carried out the requests, as Xlib would otherwise keep them
        // in its buffer.
        XSync(display_, False);
    }

    // "+" for a full screen, "-" for its end.
    char lastWish() {
        XEvent event;
        // XNextEvent() would block on an empty queue, hence XPending() first. In such a message
        // l[0] is 0 to remove a state and 1 to add it, and l[1] names the state. With no new
        // message the last wish stands.
        while (XPending(display_) && XNextEvent(display_, &event) == 0)
            if (event.type == ClientMessage && Atom(event.xclient.data.l[1]) == fullScreen_)
                lastWish_ = event.xclient.data.l[0] ? '+' : '-';
        return lastWish_;
    }

private:
    void list(Window owner, const char* property, bool inFullScreen) {
        // The flag serves as the number of atoms: one puts the full screen on the list, none
        // leaves the list empty.
        XChangeProperty(display_, owner, XInternAtom(display_, property, False), XA_ATOM, 32, PropModeReplace,
                        reinterpret_cast<const unsigned char*>(&fullScreen_), inFullScreen);
    }

    // Has to stand before fullScreen_, whose initializer already uses the connection.
    Display* display_;
    char lastWish_ = 0;
    Atom fullScreen_ = XInternAtom(display_, "_NET_WM_STATE_FULLSCREEN", False);
};

class FullScreen : public testing::Test {
protected:
    void open(const engine::Window::Options& options) {
        // Skipping leaves just this method, as a failed ASSERT does too, so each test has to look
        // at window before it goes on.
        if (server.name().empty()) GTEST_SKIP() << "this computer has no Xvfb";
        window = engine::Window::open(options);
        ASSERT_TRUE(window);
        window->poll();
        SDL_SysWMinfo info;
        // SDL fills in the structure only if it finds its version there.
        SDL_VERSION(&info.version);
        ASSERT_TRUE(SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &info));
        display = info.info.x11.display;
        id = info.info.x11.window;
    }

    // Keeps the window polling until the condition holds, as answers of the server come in their
    // own time. The 20 seconds are spent only where a test fails.
    bool becomes(const std::function<bool()>& expected) {
        const auto start = std::chrono::steady_clock::now();
        while (!expected() && std::chrono::steady_clock::now() - start < std::chrono::seconds(20)) window->poll();
        return expected();
    }
    bool comesTo(const PixelRect& place, bool fullScreen) {
        // The server and the window itself both have to agree on the state.
        return becomes([&] { return shape() == place && window->place().fullScreen == fullScreen; });
    }

    void pressF11() {
        // Goes straight into SDL's queue, so the window needs no keyboard focus.
        SDL_Event event{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_F11}}};
        SDL_PushEvent(&event);
        window->poll();
    }

    PixelRect shape() const {
        XWindowAttributes real;
        XGetWindowAttributes(display, id, &real);
        // The position is relative to the parent window. Nothing here puts a frame around the
        // window, so that is the screen.
        return {real.x, real.y, real.width, real.height};
    }

    const engine::Window::Options plain{.name = "window", .program = "test", .design = {400, 300}};
    // The order matters: name needs the running server, and as members end in reverse, the window
    // closes before its server does.
    XServer server;
    Variable driver{"SDL_VIDEODRIVER", "x11"}, name{"DISPLAY", server.name()};
    std::unique_ptr<engine::Window> window;
    Display* display = nullptr;
    Window id = None;
};

TEST_F(FullScreen, CoversAScreenWithoutAWindowManagerAndGivesItBack) {
    engine::Window::Options full = plain, asLarge = plain;
    full.fullScreen = true;
    asLarge.place = engine::WindowPlace::fromText("40 30 800 600 800 600 0 0 0 0 0 0 0 0");
    for (const auto& options : {plain, full, asLarge}) {
        window.reset();
        open(options);
        if (!window) return;
        if (options.fullScreen) {
            EXPECT_TRUE(comesTo(screen, true));
            pressF11();
        }
        // Holds for asLarge too: a window whose place is as large as the screen has to come up
        // smaller, or leaving the full screen would show no difference.
        ASSERT_TRUE(becomes([&] { return shape().width < screen.width && !window->place().fullScreen; }));
        const PixelRect before = shape();
        pressF11();
        EXPECT_TRUE(comesTo(screen, true));
        // While the screen is covered, place() keeps the size to go back to.
        EXPECT_EQ(window->place().size, before.size());
        pressF11();
        EXPECT_TRUE(comesTo(before, false));
    }
}

TEST_F(FullScreen, IsTakenUpWhenTheDesktopGivesOrEndsIt) {
    open(plain);
    if (!window) return;
    ASSERT_TRUE(becomes([&] { return window->place().size == shape().size(); }));
    const PixelRect before = shape();
    // Comes after the window, which thus has to notice a desktop that began later.
    WindowManager desktop(server.name());
    const auto isAskedFor = [&](char wish) { return becomes([&] { return desktop.lastWish() == wish; }); };
    for (int i = 0; i < 2; ++i) {
        desktop.show(id, screen, true);
        EXPECT_TRUE(comesTo(screen, true));
        EXPECT_EQ(window->place().size, before.size());
        // With a desktop there F11 just sends a wish; the shape changes when show() answers it.
        // The second round begins with the answer to the '+' of the first.
        pressF11();
        EXPECT_TRUE(isAskedFor('-'));

        desktop.show(id, before, false);
        EXPECT_TRUE(comesTo(before, false));
        pressF11();
        EXPECT_TRUE(isAskedFor('+'));
    }
}

TEST_F(FullScreen, IsSwitchedByEachPressHoweverLateTheDesktopAnswers) {
    open(plain);
    if (!window) return;
    WindowManager desktop(server.name());
    const auto pass = [&](std::chrono::milliseconds time) {
        const auto start = std::chrono::steady_clock::now();
        // The condition is nothing but the time, so the window goes on being polled meanwhile.
        becomes([&] { return std::chrono::steady_clock::now() - start > time; });
    };
    const auto pressAfter = [&](std::chrono::milliseconds time) {
        pass(time);
        pressF11();
        pass(std::chrono::milliseconds(100));
        return desktop.lastWish();
    };
    // This desktop never answers. Quick presses therefore go by the last wish, '+' and then '-'.
    // After two seconds without an answer the '+' counts as refused, and the next press asks for
    // '+' again.
    constexpr std::chrono::milliseconds quickly(0), slowly(300), refused(2000);
    EXPECT_EQ(pressAfter(quickly), '+');
    EXPECT_EQ(pressAfter(quickly), '-');
    EXPECT_EQ(pressAfter(slowly), '+');
    EXPECT_EQ(pressAfter(refused), '+');
}

}  // namespace

#endif
