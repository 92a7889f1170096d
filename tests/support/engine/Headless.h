#pragma once

#include <memory>

#include "engine/audio/silent/SilentAudio.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/draw/Display.h"
#include "engine/net/scripted/ScriptedHttp.h"

inline constexpr double frameSeconds = 1.0 / 60;

// The backends of a run without window, sound or network, on a clock that only frames move.
struct Headless {
    static constexpr int64_t startEpoch = 1609459200;  // 1 January 2021, 09:00 in this zone
    static constexpr int startZone = 9;

    engine::Settings settings;
    engine::ManualClock clock{startEpoch, startZone};
    std::unique_ptr<engine::Display> display = engine::makeOffscreenDisplay();
    engine::SilentAudio audio;
    engine::ScriptedHttp http;
};
