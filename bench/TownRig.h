#pragma once

#include "engine/Engine.h"
#include "platform/LocalGameServices.h"
#include "platform/desktop/DesktopDevice.h"
#include "services/Services.h"
#include "support/engine/Headless.h"
#include "support/engine/TempFolder.h"
#include "town/Town.h"

// The rules of the town with the game's own assets, on an empty save. Write the save, then start `game`.
struct TownRig : Headless {
    struct LayerWithAssets : engine::Engine {
        explicit LayerWithAssets(const std::string& dataFolder) : Engine({engine::assetsFolder(), dataFolder}) {
            files.addSearchPath("artworks");
        }
    };

    TempFolder folder;
    DesktopDevice device;
    LocalGameServices gameServices{folder.path()};
    LayerWithAssets layer{folder.path()};
    Services services;
    Town town;
    GameManager& game = town.gameManager;
};
