// The resident memory of the whole process; a software GL keeps its textures there too.
#include <fstream>

#include "GameRig.h"
#include "Measure.h"
#include "Screens.h"
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "foundation/widgets/SmartScrollView.h"
#include "town/Area.h"

using namespace engine;

namespace {

// VmHWM is the highest resident size so far and never falls, so a later figure includes whatever
// came before it.
double peakMegabytes() {
    std::ifstream status("/proc/self/status");
    // Stops just behind the label, where the number follows. If the label is not found, the answer
    // is 0.
    for (std::string word; status >> word && word != "VmHWM:";) {
    }
    double kibibytes = 0;
    status >> kibibytes;
    // The kernel counts in units of 1024 bytes: 250000 of them are 256 MB.
    return std::round(kibibytes * 1024 / 1e6);
}

void lookAtEverything(GameRig& rig) {
    // The worst frame that slideAllOver answers is dropped; it is called here for the pictures it
    // brings into view.
    for (const float zoom : {0.25f, 0.3f, 0.5f, 0.55f, 1.f, 0.3f, rig.view().minZoom}) {
        rig.view().setZoom(zoom);
        rig.slideAllOver();
    }
}

void reportSheets(GameRig& rig, const std::string& when) {
    rig.play("wait 1");
    report("sheets loaded " + when, double(Pictures::get().sheets().size()));
    report("pictures in textures " + when, rig.live().pages().images);
}

// The order of the steps matters: each peak can only add to the one before, so the small town is
// measured before the full one, and day before night.
void measure(const Options& options) {
    GameRig rig(options);
    report("memory on a screen of width", options.screenWidth, "pixels");
    rig.enterTown();
    report("peak memory in the first town", peakMegabytes(), "MB");
    reportSheets(rig, "in the first town");

    rig.enterFullTown();
    lookAtEverything(rig);
    report("peak memory after seeing all of the fullest town by day", peakMegabytes(), "MB");
    rig.play("night 1");
    lookAtEverything(rig);
    report("peak memory after seeing it by night too", peakMegabytes(), "MB");
    rig.play("night 0");
    // Takes the figures of the walks through the screens and drops them, as memory alone is of
    // interest here.
    const auto untimed = [](const std::string&, double) {};
    openEveryScreen(rig, untimed);
    browseCatalogue(rig, untimed);
    report("peak memory after opening every screen", peakMegabytes(), "MB");
    reportSheets(rig, "in the fullest town");
    rig.play("area 4");
    reportSheets(rig, "back in the first town");

    for (int area = 1; area <= areaTotal; ++area) {
        rig.play(fillIn("area %d", area));
        rig.play("fill");
        rig.play("pinch 568 320 100 400 0.5");
    }
    report("peak memory after visiting every area, filled", peakMegabytes(), "MB");
}

}  // namespace

void benchMemory() { measure({}); }

// Main runs each subject in its own process, so this peak owes nothing to the one of benchMemory.
void benchLargeScreen() { measure({.screenWidth = 2560, .screenHeight = 1440}); }
