/*
 * Keeps a device and its clock alive around an App that can be replaced. The constructor sets up
 * the clock, the device values and the ad files before it starts the game; step then moves the
 * clock and hands the queued events to the stage.
 */
#include "driver/Session.h"

#include <filesystem>
#include <stdexcept>

#include "app/App.h"
#include "foundation/DataEncryptor.h"
#include "gallery/Gallery.h"

using namespace engine;

namespace {

// Joining an empty name adds the closing separator, so that file names can be appended as plain
// text.
std::string fullPath(const std::string& folder) { return std::filesystem::absolute(folder) / ""; }

}  // namespace

// The order of the members matters: temporary_ must exist before the initializer of dataFolder_
// fills it, and gameServices reads dataFolder_.
Session::Session(const Options& options)
    : options_(options),
      dataFolder_(options.data.empty() ? temporary_.emplace().path() : fullPath(options.data)),
      gameServices(options.cloud.empty() ? dataFolder_ + "cloud/" : fullPath(options.cloud)) {
    clock.set(options.clock);
    clock.setZone(options.zone);
    for (const auto& [name, value] : options.device)
        if (!device.facts.set(name, value)) throw std::runtime_error("no such device value: " + name + "=" + value);
    if (!options.ads.empty()) installAds(options.ads);
    start();
}

// As an owner would, for either release.
void Session::installAds(const std::string& file) {
    constexpr auto key = "driver";
    settings.set("ads.key", key);
    for (const char* name : {"config/config_ad.json", "config/config_ad_cn.json"})
        writeFile(dataFolder_ + name, DataEncryptor::encrypt(readFile(file), key));
}

// Defined here because the header only declares App, and unique_ptr needs the whole type to delete
// it.
Session::~Session() = default;

void Session::start() {
    // Destroys the old game before the new one is built; a plain assignment would let both exist
    // for a while.
    app = nullptr;
    events_.clear();
    View view = View::fit(options_.screenWidth, options_.screenHeight, App::designSize);
    view.safeArea = options_.safeArea.value_or(view.safeArea);
    const uint32_t seed = options_.seed.value_or(Game::seedAt(clock.now()));
    app = std::make_unique<App>(Engine::Setup{assetsFolder(), dataFolder_, view, seed});
    // Hooked up before the launch, so its sounds are recorded too. Their time counts from the
    // start of the session, as frames_ is not reset.
    AudioManager::get().onStarted = [this](const std::string& name) {
        sounds.push_back(Value::Members{{"name", name}, {"time", frames_ * frameSeconds}});
    };
    options_.gallery ? Stage::get().scenes.replace(makeGallery()) : app->launch();
    // Takes no time and is not counted in frames_.
    Stage::get().frame(0);
}

void Session::step(long frames) {
    for (long i = 0; i < frames; ++i) {
        // The clock moves first, so the frame sees its own time. The queue is emptied before the
        // frame runs: only the first of several frames gets the events, and any sent meanwhile
        // wait for the next.
        ++frames_;
        clock.advance(frameSeconds);
        Stage::get().frame(frameSeconds, std::exchange(events_, {}));
        if (afterFrame) afterFrame();
    }
}
