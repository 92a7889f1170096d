/*
 * Steers a whole session by driver commands and times its frames. The constructor swaps in a
 * LiveDisplay, on which the cast in live() relies. hud, map and view each go through the one
 * before and start from the running scene, so they need a MainScene there; on any other scene the
 * cast throws.
 */
#include "GameRig.h"

#include <stdexcept>

#include "Measure.h"
#include "app/MainScene.h"
#include "driver/Commands.h"
#include "engine/scene/Stage.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "ui/UILayer.h"

using namespace engine;

GameRig::GameRig(const Options& options) : Session(options) { LiveDisplay::replace(display); }

Value GameRig::play(const std::string& command) {
    Value reply = obey(*this, command);
    if (const auto error = reply["error"].text()) throw std::runtime_error(command + ": " + std::string(*error));
    return reply;
}

void GameRig::enterTown() {
    play("settle");
    play("wait 2.2");
}

void GameRig::enterFullTown() {
    enterTown();
    play("area 1");
    play("fill");
    play("wait 5");  // until the shops pay
}

// Goes over the map in a snake, down by a view's height and then across.
double GameRig::slideAllOver() {
    constexpr float pointsPerFrame = 80;
    SmartScrollView& map = view();
    const Vec2 far = map.minOffset();
    map.setOffset({});
    step(30);

    double worst = 0;
    const auto slideTo = [&](Vec2 goal) {
        const Vec2 from = map.offset(), way = map.heldInside(goal) - from;
        const int frames = int(std::ceil(std::hypot(way.x, way.y) / pointsPerFrame));
        // A slide of 200 points takes 3 frames; one whose goal is already reached takes none, so
        // nothing is divided by zero.
        for (int i = 1; i <= frames; ++i) {
            map.setOffset(from + way * (float(i) / frames));
            worst = std::max(worst, millisecondsOf([&] { step(); }));
        }
    };
    // Row minus one adds a last row for the remainder: with a height of 300 and far.y at -700 the
    // goals are 0, -300, -600 and -900, the last cut off by heldInside.
    for (int row = 0; (row - 1) * map.size().h < -far.y; ++row) {
        slideTo({map.offset().x, -row * map.size().h});
        slideTo({row % 2 ? 0 : far.x, map.offset().y});
    }
    return worst;
}

double GameRig::worstFrameOfOpening(const std::function<void()>& open) {
    constexpr int framesOfOpening = 40;
    // The first frame includes open itself, as the player waits for both.
    double worst = millisecondsOf([&] {
        open();
        step();
    });
    for (int i = 1; i < framesOfOpening; ++i) worst = std::max(worst, millisecondsOf([&] { step(); }));
    return worst;
}

UILayer& GameRig::hud() { return *dynamic_cast<MainScene&>(*Stage::get().scenes.running()).uiLayer; }

MainLayer& GameRig::map() { return *hud().mainLayer; }

SmartScrollView& GameRig::view() { return *map().map().view; }
