#pragma once

#include "LiveDisplay.h"
#include "driver/Session.h"

class MainLayer;
class SmartScrollView;

// The real game in a new installation, on the splash, with every frame drawn.
struct GameRig : Session {
    GameRig();

    engine::Value play(const std::string& command);  // of the driver; throws when it fails
    void enterTown();
    void enterFullTown();   // the largest area, filled and earning
    double slideAllOver();  // the map, quickly, at its present zoom; answers the worst frame in milliseconds

    LiveDisplay& live() { return static_cast<LiveDisplay&>(*display); }
    MainLayer& map();
    SmartScrollView& view();
};
