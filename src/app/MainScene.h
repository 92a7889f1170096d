#pragma once

#include "engine/scene/Scene.h"

class BreakTimePanel;
class UILayer;

// The scene of the town, from the end of the opening to the end of the run.
class MainScene : public engine::Scene {
public:
    static void fadeIn();  // in place of the running scene

    bool init();

    UILayer* uiLayer = nullptr;

private:
    void update(float dt);
    void keyReleased(engine::Key key) override;
    void wheelHeard() override { idleTime = 0; }

    BreakTimePanel* waitAdsPanel = nullptr;
    float idleTime = 0;
};
