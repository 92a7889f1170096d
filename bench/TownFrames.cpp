// Whole frames of the real game in its fullest town.
#include "GameRig.h"
#include "Measure.h"
#include "Zooming.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "foundation/widgets/SmartScrollView.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

// The closures refer to the rig, so the result must not outlive it.
Zooming zoomingOf(GameRig& rig) {
    const auto setZoom = [&](float zoom) {
        rig.view().setZoom(zoom);
        rig.view().setCenter(-1);
    };
    return {rig.display, rig.view().minZoom, setZoom, [&] { rig.step(); }};
}

// A finger that circles, at about a screen's width in a second.
void compareWhileDragging(GameRig& rig, const std::string& name, float zoom) {
    // The path is an ellipse, 300 to each side and 150 up and down. A frame moves the finger by at
    // most 300 * 0.06 = 18 units sideways and 9 vertically.
    constexpr float radius = 300, turnPerFrame = 0.06f;
    zoomingOf(rig).setZoom(zoom);
    float angle = 0;
    const auto finger = [&](Event::Kind kind) {
        angle += turnPerFrame;
        rig.send({kind, 0, Stage::get().view.size.middle() + Vec2(std::cos(angle), std::sin(angle) / 2) * radius});
        rig.step();
    };
    finger(Event::Kind::down);
    rig.live().compare(name, [&] { finger(Event::Kind::move); });
    // This is asked before the finger lifts. Without it, a map that stood still would be reported
    // as a dragged one.
    if (!rig.view().moved) throw std::runtime_error("the finger did not drag the map");
    finger(Event::Kind::up);
}

// Every part sets the zoom it needs, so none depends on where the one before it left the view.
void measure(GameRig& rig, const std::string& town) {
    zoomingOf(rig).zoomIn(town);
    compareWhileDragging(rig, town + " dragged at zoom 0.3", 0.3f);
    compareWhileDragging(rig, town + " dragged at zoom 1", 1);
    for (const float zoom : {0.3f, 0.55f, 1.f}) {
        rig.view().setZoom(zoom);
        report(fillIn("%s slid all over at zoom %.2f, worst frame", town, zoom), rig.slideAllOver(), "ms");
    }
    zoomingOf(rig).compareAtEveryZoom(town);
}

}  // namespace

void benchTownFrames() {
    GameRig rig;
    rig.enterFullTown();
    report("items in the fullest town", GameManager::get().getBuildPileSize());
    measure(rig, "fullest town by day");
    // The step belongs to the timed part, so the first frame drawn at night is included. Night
    // then stays on for the second `measure`.
    const auto nightFalls = [&] {
        rig.play("night 1");
        rig.step();
    };
    report("fullest town, the frame in which night falls", millisecondsOf(nightFalls), "ms");
    measure(rig, "fullest town by night");
}
