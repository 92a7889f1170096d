#pragma once

#include <optional>

#include "engine/draw/Batches.h"
#include "engine/draw/Canvas.h"

namespace engine {

// The ground of a draw list, kept as a picture from frame to frame: landscape and tiles are half of all that a town
// draws. It is cut into square cells that slide with it, and only a cell whose items have changed is painted again.
// The canvas is a little larger than the screen, and wraps round at its edges.
class KeptGround {
public:
    KeptGround();

    static int longestScreenSide();  // whose canvas is no larger than the largest texture

    // Adds to `repairs` what must be painted on the canvas, and to `screen` the copy of it. `requests` are those of
    // the list's items, answered.
    void gather(const DrawList& list, std::span<const Pages::Request> requests, Batches& repairs, Batches& screen);

    void forget();  // all of it is painted again

    const Canvas& canvas() const { return *canvas_; }
    std::span<const PixelRect> repaired() const { return repaired_; }  // by the last call, in pixels of the screen

private:
    void fitTo(const DrawList& list);
    void beginSignatures();
    void sign(const DrawList::Item& item, const Pages::Place& place);
    std::vector<PixelRect> takeChangedRuns();
    void copyTo(Batches& screen) const;

    size_t slotOf(int column, int row) const;

    Texture black_{{1, 1}, Texture::bestOrder()};
    // Pixels here are the ground's own, counted from its origin.
    Transform toPixels_;
    PixelRect shown_;
    Cells shownCells_{};
    std::optional<Canvas> canvas_;
    PixelSize slots_;                      // for cells, on the canvas
    std::vector<uint64_t> kept_, wanted_;  // a signature of each slot's items
    std::vector<Rect> bounds_;             // of each item
    std::vector<PixelRect> repaired_;
};

}  // namespace engine
