/*
 * Drives the engine by single frames: the clock moves first, then the stage gets a frame of the
 * same length, with at most one input event in it. Time and input thus move only when a test says
 * so.
 */
#include "support/engine/EngineFixture.h"

using namespace engine;

EngineFixture::EngineFixture() { restartEngine(); }

void EngineFixture::restartEngine(const View& view) {
    // The old layer has to go first; the assignment alone would build the new one while the old
    // still had the data folder.
    layer = nullptr;
    layer = std::make_unique<Engine>(Engine::Setup{assetsFolder(), data.path(), view, 1});
    stage().scenes.replace(make<Scene>());
    stage().frame(0);
}

void EngineFixture::step(int frames) {
    for (int i = 0; i < frames; ++i) {
        clock.advance(frameSeconds);
        stage().frame(frameSeconds);
    }
}

// Rounded to whole frames: 0.25 s makes 15.
void EngineFixture::pass(double seconds) { step(int(std::lround(seconds / frameSeconds))); }

void EngineFixture::send(const Event& event) {
    clock.advance(frameSeconds);
    stage().frame(frameSeconds, {&event, 1});
}

void EngineFixture::down(Vec2 at, int finger) { send({Event::Kind::down, finger, at}); }

void EngineFixture::move(Vec2 to, int finger) { send({Event::Kind::move, finger, to}); }

void EngineFixture::up(Vec2 at, int finger) { send({Event::Kind::up, finger, at}); }

void EngineFixture::tap(Vec2 at) {
    down(at);
    up(at);
}

void EngineFixture::drag(Vec2 from, Vec2 to, int frames) {
    down(from);
    // The first move has left `from` already and the last is at `to`, so 10 moves make 12 frames
    // with down and up.
    for (int i = 1; i <= frames; ++i) move(from + (to - from) * (float(i) / frames));
    up(to);
}

Pixels EngineFixture::shot() { return display->read(stage().drawList()); }

void engine::PrintTo(const Vec2& point, std::ostream* out) { *out << '(' << point.x << ", " << point.y << ')'; }

void engine::PrintTo(const Size& size, std::ostream* out) { *out << size.w << " x " << size.h; }
