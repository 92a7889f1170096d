#pragma once

#include "LiveDisplay.h"
#include "driver/Session.h"

class MainLayer;
class SmartScrollView;
class UILayer;

// The real game in a new installation, on the splash, with every frame drawn.
struct GameRig : Session {
    explicit GameRig(const Options& options = {});

    engine::Value play(const std::string& command);  // of the driver; throws when it fails
    void enterTown();
    void enterFullTown();   // the largest area, filled and earning
    double slideAllOver();  // the map, quickly, at its present zoom; answers the worst frame in milliseconds
    double worstFrameOfOpening(const std::function<void()>& open);

    LiveDisplay& live() { return static_cast<LiveDisplay&>(*display); }
    UILayer& hud();
    MainLayer& map();
    SmartScrollView& view();
};
