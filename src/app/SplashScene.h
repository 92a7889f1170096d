#pragma once

#include "engine/scene/Scene.h"

// The first scene of every run: settles the consent, starts the services and moves on.
class SplashScene : public engine::Scene {
public:
    bool init();

private:
    void entered() override;  // again after the consent scene
    void startGame();
};
