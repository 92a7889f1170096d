#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <vector>

#include "engine/Engine.h"
#include "support/engine/Headless.h"
#include "support/engine/TempFolder.h"

// A running layer with an empty scene and an empty data folder.
class EngineFixture : public testing::Test, public Headless {
protected:
    EngineFixture();

    // Ends the layer as a crash would and starts it on the same data folder.
    void restartEngine(const engine::View& view = {});

    engine::Stage& stage() { return layer->stage; }
    engine::Scene& scene() { return *stage().scenes.running(); }

    void step(int frames = 1);  // of 1/60 s; the clock moves along
    void pass(double seconds);

    // Each takes one frame, a tap two.
    void send(const engine::Event& event);
    void down(engine::Vec2 at, int finger = 0);
    void move(engine::Vec2 to, int finger = 0);
    void up(engine::Vec2 at, int finger = 0);
    void tap(engine::Vec2 at);
    void drag(engine::Vec2 from, engine::Vec2 to, int frames = 10);

    engine::Pixels shot();  // of the present state

    TempFolder data;
    std::unique_ptr<engine::Engine> layer;
};

namespace engine {
void PrintTo(const Vec2& point, std::ostream* out);
void PrintTo(const Size& size, std::ostream* out);
}  // namespace engine
