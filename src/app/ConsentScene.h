#pragma once

#include "engine/scene/Scene.h"
#include "services/Listeners.h"

// Lies over the splash while the device asks for the player's consent.
class ConsentScene : public engine::Scene, private UserConsentListener {
public:
    bool init();

private:
    void entered() override;
    void left() override;
    void onUserConsentResult(bool consented) override;
};
