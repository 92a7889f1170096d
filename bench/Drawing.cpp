// Whole frames of a full town, at rest at each zoom and while zooming.
#include "LiveDisplay.h"
#include "Measure.h"
#include "Rig.h"
#include "SampleTown.h"
#include "engine/core/Format.h"
#include "engine/sprite/Shapes.h"

using namespace engine;

namespace {

// Rig is built before this member, so the scene is running and the folder exists by the time the
// town paints its sheets there.
struct TownRig : Rig {
    SampleTown& town = *scene().add(make<SampleTown>(folder.path()));
};

// Each run begins with empty pages, as after the start of the game.
void zoomIn(TownRig& rig, const std::string& name) {
    constexpr int runs = 5, framesAtRest = 30, framesOfZoom = 45;
    std::vector<double> worstFrames;
    int framesWithStandIns = 0;
    for (int run = 0; run < runs; ++run) {
        // The reference ends with the next replace, so each run takes its own.
        LiveDisplay& display = LiveDisplay::replace(rig.display);
        rig.town.setZoom(SampleTown::smallestZoom);
        // These frames at the smallest zoom are not timed.
        for (int i = 0; i < framesAtRest; ++i) rig.step();
        double worst = 0;
        for (int i = 1; i <= framesOfZoom + framesAtRest; ++i) {
            const float share = std::min(1.f, float(i) / framesOfZoom);
            // The zoom grows by the same factor in each frame, about 1.049: i = 15 gives
            // 0.115^(2/3), about 0.24, and i = 45 gives 1. After that share stays 1, and the
            // remaining 30 frames are still timed, so work that comes late counts as well.
            rig.town.setZoom(std::pow(SampleTown::smallestZoom, 1 - share));
            worst = std::max(worst, millisecondsOf([&] { rig.step(); }));
            framesWithStandIns += display.pages().standIns > 0;
        }
        worstFrames.push_back(worst);
    }
    report(name + ", worst frame of the median run", medianOf(worstFrames), "ms");
    report(name + ", worst frame of all runs", std::ranges::max(worstFrames), "ms");
    // A whole number per run, rounded down: 12 such frames in 5 runs give 2.
    report(name + ", frames with stand-ins", framesWithStandIns / runs);
}

}  // namespace

void benchDrawing() {
    TownRig rig;
    LiveDisplay& display = LiveDisplay::replace(rig.display);
    const auto compareAllZooms = [&](const char* time) {
        for (const float zoom : {1.f, 0.7f, 0.5f, 0.3f, 0.2f, SampleTown::smallestZoom}) {
            rig.town.setZoom(zoom);
            display.compare(format("sample town by %s at zoom %.3f", time, zoom), [&] { rig.step(); });
        }
    };
    compareAllZooms("day");
    rig.town.nightFalls();
    compareAllZooms("night");
    report("sample town, shared pages", display.pages().sharedPages);

    // The town is still at night and at the smallest zoom, as the last comparison left it.
    rig.scene().add(Shapes::rectangle({{}, rig.layer.stage.view.size}, black, 128));
    display.compare("the last under the dark cover of a dialog", [&] { rig.step(); });
}

void benchZoom() {
    TownRig rig;
    zoomIn(rig, "zoom from the whole map to full size by day");
    rig.town.nightFalls();
    // Times the first step after the change; nightFalls itself, which adds the overlays, has run
    // outside the measurement.
    report("the frame in which night falls", millisecondsOf([&] { rig.step(); }), "ms");
    zoomIn(rig, "zoom from the whole map to full size by night");
}
