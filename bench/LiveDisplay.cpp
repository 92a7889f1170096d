/*
 * Draws frames with the painter and times them beside a plain drawing of the same list. show keeps
 * to the fill budget of the pages, while read asks for an exact fill. compare expects its frame to
 * draw on this display, since it reads the call count from this painter.
 */
#include "LiveDisplay.h"

#include <GLES2/gl2.h>

#include "Measure.h"
#include "PlainDrawing.h"
#include "engine/scene/Stage.h"

using namespace engine;

LiveDisplay& LiveDisplay::replace(std::unique_ptr<Display>& display) {
    // Frees the old display first; otherwise both would exist at once, as make_unique runs before
    // the assignment lets go of the old one.
    display = nullptr;
    display = std::make_unique<LiveDisplay>();
    return static_cast<LiveDisplay&>(*display);
}

LiveDisplay::LiveDisplay() { painter_.warmUp({}); }

void LiveDisplay::show(const DrawList& list) {
    painter_.paint(list, Pages::Fill::withinBudget);
    glFinish();
    painter_.pages().growPool();
}

Pixels LiveDisplay::read(const DrawList& list) {
    painter_.paint(list, Pages::Fill::exact);
    return painter_.read();
}

void LiveDisplay::compare(const std::string& name, const std::function<void()>& frame) {
    constexpr int framesToSettle = 40, framesMeasured = 96;
    PlainDrawing plainDrawing;
    for (int i = 0; i < framesToSettle; ++i) frame();
    // In turn, so that both meet the same load of the machine.
    std::vector<double> ours, plain;
    double processor = 0;
    for (int i = 0; i < framesMeasured; ++i) {
        // Subtracting before and adding after sums up the frames alone, without the plain drawing.
        processor -= processorMilliseconds();
        ours.push_back(millisecondsOf(frame));
        processor += processorMilliseconds();
        // Not timed: the yardstick pays for upload and drawing, not for building its vertices.
        plainDrawing.take(Stage::get().drawList());
        plain.push_back(millisecondsOf([&] { plainDrawing.draw(); }));
    }
    report(name + ", quads", plainDrawing.quadCount());
    report(name + ", calls", painter_.callCount());
    report(name + ", whole frame", medianOf(ours), "ms");
    report(name + ", worst frame", std::ranges::max(ours), "ms");
    report(name + ", processor time of a frame, all threads", processor / framesMeasured, "ms");
    report(name + ", plain drawing", medianOf(plain), "ms");
    report(name + ", ratio", medianOf(ours) / medianOf(plain));
}
