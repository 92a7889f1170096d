/*
 * Measures drawing at fixed zooms and during a zoom from the smallest to full size. It moves the
 * view and draws only through the caller's `setZoom` and `step`, so the same steps serve any map.
 */
#include "Zooming.h"

#include "LiveDisplay.h"
#include "Measure.h"
#include "engine/core/Format.h"

using namespace engine;

void Zooming::compareAtEveryZoom(const std::string& town) const {
    for (const float zoom : {1.f, 0.7f, 0.5f, 0.3f, 0.2f, smallestZoom}) {
        setZoom(zoom);
        static_cast<LiveDisplay&>(*display).compare(fillIn("%s at zoom %.3f", town, zoom), step);
    }
}

// Each run begins with empty pages, as after the start of the game.
void Zooming::zoomIn(const std::string& town) const {
    constexpr int runs = 5, framesAtRest = 30, framesOfZoom = 45;
    std::vector<double> worstFrames;
    int framesWithStandIns = 0;
    for (int run = 0; run < runs; ++run) {
        LiveDisplay& live = LiveDisplay::replace(display);
        setZoom(smallestZoom);
        // Frames at rest come first and are not timed.
        for (int i = 0; i < framesAtRest; ++i) step();
        double worst = 0;
        for (int i = 1; i <= framesOfZoom + framesAtRest; ++i) {
            const float share = std::min(1.f, float(i) / framesOfZoom);
            // The zoom grows by the same factor in each frame. From 0.125 it reaches 0.25 at frame
            // 15, 0.5 at 30 and 1 at 45; the last 30 frames stay at 1 and are still timed.
            setZoom(std::pow(smallestZoom, 1 - share));
            worst = std::max(worst, millisecondsOf(step));
            framesWithStandIns += live.pages().standIns > 0;
        }
        worstFrames.push_back(worst);
    }
    const std::string name = town + " zooming from the whole map to full size";
    report(name + ", worst frame of the median run", medianOf(worstFrames), "ms");
    report(name + ", worst frame of all runs", std::ranges::max(worstFrames), "ms");
    // A whole-number mean for one run, rounded down: 13 such frames in 5 runs give 2.
    report(name + ", frames with stand-ins", framesWithStandIns / runs);
}
