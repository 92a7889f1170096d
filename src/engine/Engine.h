#pragma once

#include <memory>
#include <string>

#include "engine/core/Log.h"
#include "engine/core/MainQueue.h"
#include "engine/core/Random.h"
#include "engine/files/Files.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/Pictures.h"
#include "engine/store/Store.h"
#include "engine/text/Fonts.h"

namespace engine {

// The 2D layer for one run of the game: all its caches, made and ended in this order.
// What stands for the device outlives it and is made before it, by whoever chooses the backends: Settings, Clock,
// Display, Audio and Http.
class Engine {
public:
    struct Setup {
        std::string assetsFolder, dataFolder;
        View view;
        uint32_t seed = 0;
    };

    explicit Engine(const Setup& setup, CanRead canReadSave = nullptr);
    ~Engine();  // commits nothing: writes since the last frame are lost, as in a crash

    MissingLog missing;
    Files files;
    std::unique_ptr<Store> store;
    Random random;
    MainQueue queue;
    Pictures pictures;
    Fonts fonts;
    Stage stage;
};

}  // namespace engine
