/*
 * Starts the game on a desktop: reads the options, opens the window, sets up the services, runs
 * the frames and saves the window's place. The loop polls the window, compares clock times to
 * notice a sleep, and hands the elapsed time and events to the stage. It ends when the window is
 * closed or the app refuses to start.
 */
#include <chrono>
#include <cstdio>

#include "app/App.h"
#include "engine/audio/sdl/SdlAudio.h"
#include "engine/audio/silent/SilentAudio.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/core/StandardStreams.h"
#include "engine/draw/Heap.h"
#include "engine/net/curl/CurlHttp.h"
#include "engine/window/Endings.h"
#include "engine/window/Window.h"
#include "foundation/LocaleManager.h"
#include "platform/LocalGameServices.h"
#include "platform/desktop/DesktopDevice.h"
#include "platform/desktop/Folders.h"

using namespace engine;

namespace {

constexpr auto program = "vantreel";
constexpr int64_t sleepSeconds = 20;  // so long between two frames, and the computer has slept

// Gives nothing for an unknown option, a missing size or one that can't be read, and main then
// prints the usage.
std::optional<Window::Options> readOptions(int argc, char** argv) {
    Window::Options options{.name = "RoviziR", .program = program, .design = App::designSize};
    for (int i = 1; i < argc; ++i) {
        const std::string_view option = argv[i];
        if (option == "--full-screen") {
            options.fullScreen = true;
            continue;
        }
        // The index moves on only after the option has matched, so it then stands on the size,
        // such as 1280x720.
        if (option != "--screen" || ++i == argc) return std::nullopt;
        PixelSize& size = options.size.emplace();
        if (std::sscanf(argv[i], "%dx%d", &size.width, &size.height) != 2 || !size.plausible()) return std::nullopt;
    }
    return options;
}

// However the player leaves, the time of the last frame is when it happened.
void loop(Window& window, App& app) {
    Stage& stage = Stage::get();
    auto lastFrame = std::chrono::steady_clock::now();
    int64_t lastSeen = Clock::get().now();
    // Reads lastSeen when it is called, not when it is made, so it reports the latest frame.
    const auto leave = [&] { app.enterBackground(lastSeen); };
    const DisplayWatch watch(leave);
    while (!app.refusedToStart()) {
        window.setTitle(LocalizedString("TEXT_APP_NAME"));
        const Window::News news = window.poll();
        if (news.closed) break;
        const int64_t time = Clock::get().now();
        // Also catches a clock that was set back. With frames at 1000 and 1030, the app is told
        // that it went to the background at 1000, and only then that it is in front again.
        if (std::abs(time - lastSeen) > sleepSeconds) {
            leave();
            window.loadAnew();
        }
        app.enterForeground();
        lastSeen = time;
        stage.setSeen(!news.minimised);
        if (news.fingersLost) stage.touches.cancelAll();

        const auto now = std::chrono::steady_clock::now();
        // The exchange stores the new time and yields the old one, so each frame gets the time
        // since the one before.
        const std::chrono::duration<double> dt = now - std::exchange(lastFrame, now);
        // After a jump the frame counts as taking no time, so that nothing on the stage leaps
        // ahead.
        stage.frame(stage.timeJumped() ? 0 : dt.count(), news.events);
    }
    leave();
}

}  // namespace

int main(int argc, char** argv) {
    openMissingStreams();
    prepareHeap();
    std::optional<Window::Options> options = readOptions(argc, argv);
    if (!options) {
        logLine("usage: game [--screen WIDTHxHEIGHT] [--full-screen]");
        return 2;
    }
    const std::string dataFolder = userDataFolder(program), placeFile = dataFolder + "window";
    options->place = WindowPlace::fromText(readFile(placeFile));
    const std::unique_ptr<Window> window = Window::open(*options);
    if (!window) return 1;

    Settings settings;
    settings.load(userConfigFolder(program) + "settings");
    SystemClock clock;
    std::unique_ptr<Audio> audio = makeSdlAudio("Vantreel");
    // Without a sound device the game still runs, in silence.
    if (!audio) audio = std::make_unique<SilentAudio>();
    const std::unique_ptr<Http> http = makeCurlHttp();
    DesktopDevice device;
    device.minimise = [&] { window->minimise(); };
    LocalGameServices gameServices(cloudFolder(program));

    // Declared after all that it works with, so it is destroyed first, while the services and the
    // window still exist.
    App app({assetsFolder(), dataFolder, window->view(), Game::seedAt(clock.now())});
    if (const auto icon = readPicture(Files::get().fullPath("app_icon.png"))) window->setIcon(*icon);
    app.launch();
    loop(*window, app);
    writeFile(placeFile, window->place().toText());
    return app.refusedToStart() ? 1 : 0;
}
