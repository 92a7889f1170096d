#include "engine/Engine.h"

#include "engine/audio/Audio.h"
#include "engine/net/Http.h"

namespace engine {

Engine::Engine(const Setup& setup, CanRead canReadSave)
    : files(setup.assetsFolder, setup.dataFolder),
      store(openStore(files.writableFolder(), std::move(canReadSave))),
      random(setup.seed),
      stage(setup.view) {}

// The backends live on, and must not call into a run that is over.
Engine::~Engine() {
    stage.clear();
    Http::get().forgetAll();
    Audio::get().stopAll();
    Audio::get().suspend(false);
}

}  // namespace engine
