#pragma once

#include <memory>

#include "services/Services.h"
#include "support/device/ScriptedDevice.h"
#include "support/device/ScriptedGameServices.h"
#include "support/engine/EngineFixture.h"

// The running layer with all services, a scripted device and the game's assets. Nothing is set up yet: call
// Game::initInstance() for sounds and answers of the device, and then initComponent() for the game services.
class ServicesFixture : public EngineFixture {
protected:
    ServicesFixture();
    ~ServicesFixture() override;

    // Ends the run and starts another on the same store; the device's facts count anew.
    // Whatever a derived fixture has built on the services must be ended first.
    void restart(const engine::View& view = {});  // keeps all that was written
    void crash(const engine::View& view = {});    // loses what was written since the last frame

    // A file that hides the asset of that path, for what is read from now on.
    void putAsset(const std::string& path, std::string_view bytes);

    ScriptedDevice device;
    TempFolder cloudFolder;
    ScriptedGameServices gameServices;
    std::unique_ptr<Services> services;

private:
    void startServices();
    void endServices();

    TempFolder ownAssets_;
};
