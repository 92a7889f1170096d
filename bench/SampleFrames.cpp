// Whole frames of the sample town, which has more in motion than any real one.
#include "LiveDisplay.h"
#include "Measure.h"
#include "Rig.h"
#include "SampleTown.h"
#include "Zooming.h"
#include "engine/sprite/Shapes.h"

using namespace engine;

void benchSampleFrames() {
    Rig rig;
    SampleTown& town = *rig.scene().add(make<SampleTown>(rig.folder.path()));
    const auto step = [&] { rig.step(); };
    // Zooming gets the town and the rig only as two functions, one to set the zoom and one to draw
    // a frame.
    const Zooming zooming{rig.display, SampleTown::smallestZoom, [&](float zoom) { town.setZoom(zoom); }, step};

    zooming.zoomIn("sample town by day");
    zooming.compareAtEveryZoom("sample town by day");
    // SampleTown has no way back to day, so the day's figures must come first.
    town.nightFalls();
    zooming.zoomIn("sample town by night");
    zooming.compareAtEveryZoom("sample town by night");

    rig.scene().add(Shapes::rectangle({{}, rig.layer.stage.view.size}, black, 128));
    // Starts with a new display; the settling frames of compare fill its pages before the
    // measurement.
    LiveDisplay::replace(rig.display).compare("the last under the dark cover of a dialog", step);
}
