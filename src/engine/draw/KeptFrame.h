#pragma once

#include <span>
#include <vector>

#include "engine/draw/Batches.h"

namespace engine {

// What a canvas shows, kept as a signature of the quads on each cell of a fine grid: most of a town stands still, and
// only the cells that have changed need to be painted again.
class KeptFrame {
public:
    void forget() { kept_.clear(); }

    // Where the canvas differs from these quads, as areas from the top down that do not overlap. `repainted`
    // are places where the quads show other texels than before. The canvas is taken to show all that from now on.
    std::span<const PixelRect> takeChanges(PixelSize canvas, std::span<const Batches::Quad> quads,
                                           std::span<const PixelRect> repainted);
    std::span<const PixelRect> changes() const { return areas_; }  // taken last

private:
    template <class Change>
    void changeCells(std::vector<uint64_t>& cells, const PixelRect& pixels, Change change) const;
    void gatherAreas(PixelSize canvas);

    int columns_ = 0, rows_ = 0;
    std::vector<uint64_t> kept_, wanted_;
    std::vector<PixelRect> areas_;
};

}  // namespace engine
