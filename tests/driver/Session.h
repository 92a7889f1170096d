#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "driver/Options.h"
#include "engine/files/Value.h"
#include "engine/input/Event.h"
#include "support/device/ScriptedDevice.h"
#include "support/device/ScriptedGameServices.h"
#include "support/engine/TempFolder.h"

class App;

// A device without a window, with the real game running on it. The device stays when the game starts again.
class Session : public Headless {
    const Options options_;
    std::optional<TempFolder> temporary_;
    const std::string dataFolder_;

public:
    explicit Session(const Options& options);
    ~Session();

    void start();  // drops a game that is running, with the writes of its unfinished frame
    void step(long frames = 1);
    void send(const engine::Event& event) { events_.push_back(event); }  // with the next frame

    std::function<void()> afterFrame;  // for a test that watches every one
    ScriptedDevice device;
    ScriptedGameServices gameServices;
    engine::Value::List sounds;  // since they were last asked for
    std::unique_ptr<App> app;
    bool quit = false;

private:
    void installAds(const std::string& file);

    std::vector<engine::Event> events_;
    long frames_ = 0;
};
