// What the player waits for, each up to the end of its first drawn frame.
#include <optional>

#include "GameRig.h"
#include "Measure.h"
#include "app/MainScene.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "town/Area.h"

using namespace engine;

namespace {

// The restart is played before the clock starts; only making the scene and its first frame are
// timed.
void benchMainScene(GameRig& rig, const std::string& town) {
    rig.play("restart");
    const auto build = [&] {
        Stage::get().scenes.replace(make<MainScene>());
        rig.step();
    };
    report("building the main scene with " + town, millisecondsOf(build), "ms");
}

double changeArea(GameRig& rig, int area) {
    const double time = millisecondsOf([&] {
        rig.play(fillIn("area %d", area));
        rig.step();
    });
    // The pause is not timed. It lets one change settle before the next is measured.
    rig.play("wait 0.5");
    return time;
}

// All areas are filled first, so that every timed change leads into a filled one. Both loops count
// down to 1, which makes `times.back()` the time for area 1.
void benchAreaChanges(GameRig& rig) {
    for (int area = areaTotal; area >= 1; --area) {
        rig.play(fillIn("area %d", area));
        rig.play("fill");
    }
    std::vector<double> times;
    for (int area = areaTotal; area >= 1; --area) times.push_back(changeArea(rig, area));
    report("area change into the fullest town", times.back(), "ms");
    report("area change, the slowest of all filled areas", std::ranges::max(times), "ms");
}

}  // namespace

void benchWaits() {
    // The rig starts out empty so that its construction happens inside the timed call.
    std::optional<GameRig> rig;
    report("from the start, GL's included, to the first picture", millisecondsOf([&] { rig.emplace().step(); }), "ms");
    rig->play("wait 0.5");
    benchMainScene(*rig, "the first town");
    benchAreaChanges(*rig);
    // The same measurement as before, now with the areas that `benchAreaChanges` filled.
    benchMainScene(*rig, "the fullest town");
}
