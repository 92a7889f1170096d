#pragma once

#include "engine/Engine.h"
#include "support/engine/Headless.h"
#include "support/engine/TempFolder.h"

// A running layer with an empty scene, on a folder that holds both its assets and its store.
struct Rig : Headless {
    Rig() {
        layer.stage.scenes.replace(engine::make<engine::Scene>());
        step();
    }

    engine::Scene& scene() { return *layer.stage.scenes.running(); }
    void step() { layer.stage.frame(frameSeconds); }

    TempFolder folder;
    engine::Engine layer{{folder.path(), folder.path()}};
};
