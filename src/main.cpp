#include <chrono>
#include <cstdio>

#include "app/App.h"
#include "engine/audio/sdl/SdlAudio.h"
#include "engine/audio/silent/SilentAudio.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/draw/Heap.h"
#include "engine/net/curl/CurlHttp.h"
#include "engine/window/Window.h"
#include "platform/LocalGameServices.h"
#include "platform/desktop/DesktopDevice.h"

using namespace engine;

namespace {

constexpr auto program = "vantreel";

std::optional<Window::Options> readOptions(int argc, char** argv) {
    int width = int(App::designSize.w), height = int(App::designSize.h);
    bool fullScreen = false;
    for (int i = 1; i < argc; ++i) {
        const std::string_view option = argv[i];
        if (option == "--full-screen") {
            fullScreen = true;
        } else if (option != "--screen" || ++i == argc || std::sscanf(argv[i], "%dx%d", &width, &height) != 2) {
            return std::nullopt;
        }
    }
    if (width < 1 || height < 1) return std::nullopt;
    return Window::Options{"RoviziR", View::fit(width, height, App::designSize), fullScreen};
}

void loop(Window& window, App& app) {
    Stage& stage = Stage::get();
    auto lastFrame = std::chrono::steady_clock::now();
    for (Window::News news; !news.closed; news = window.poll()) {
        news.minimised ? app.enterBackground() : app.enterForeground();
        const auto now = std::chrono::steady_clock::now();
        const std::chrono::duration<double> dt = now - std::exchange(lastFrame, now);
        stage.frame(stage.timeJumped() ? 0 : dt.count(), news.events);
    }
    app.enterBackground();
}

}  // namespace

int main(int argc, char** argv) {
    prepareHeap();
    const std::optional<Window::Options> options = readOptions(argc, argv);
    if (!options) {
        logLine("usage: game [--screen WIDTHxHEIGHT] [--full-screen]");
        return 2;
    }
    const std::unique_ptr<Window> window = Window::open(*options);
    if (!window) return 1;

    Settings settings;
    settings.load(userConfigFolder(program) + "settings");
    SystemClock clock;
    std::unique_ptr<Audio> audio = makeSdlAudio();
    if (!audio) audio = std::make_unique<SilentAudio>();
    const std::unique_ptr<Http> http = makeCurlHttp();
    DesktopDevice device;
    device.minimise = [&] { window->minimise(); };
    const std::string dataFolder = userDataFolder(program);
    LocalGameServices gameServices(settings.text("cloud.folder", dataFolder + "cloud") + "/");

    App app({assetsFolder(), dataFolder, options->view, Game::seedAt(clock.now())});
    app.launch();
    loop(*window, app);
}
