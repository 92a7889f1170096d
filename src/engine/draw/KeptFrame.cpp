/*
 * Finds which parts of a canvas must be painted again by comparing this frame with the last one,
 * cell by cell. Each cell gets a number mixed from the signatures of all quads that may show on
 * it. Cells whose number differs from the kept one are gathered into rectangles, and the new
 * numbers are then kept for the next call. The caller therefore has to paint the areas it is
 * given, as they count as up to date from then on.
 */
#include "engine/draw/KeptFrame.h"

#include <bit>
#include <utility>

#include "engine/draw/Signature.h"

namespace engine {
namespace {

constexpr int cellSide = 8;
// The two must differ, so that an unknown cell is repainted even where no quad lies on it now.
constexpr uint64_t unknown = 0, empty = 1;

// Rounds up, so a cell that is only partly filled counts: 16 pixels make 2 cells, 17 make 3.
int cellsIn(int pixels) { return (pixels + cellSide - 1) / cellSide; }

uint64_t signatureOf(const Batches::Quad& quad) {
    uint64_t signature = mixed(quad.filling, std::bit_cast<uint32_t>(quad.corners[0].color));
    // Two opposite corners settle an upright rectangle. A turned one needs a third, and its
    // scissor, which are added below.
    for (const int corner : {0, 2}) {
        const Vertex& vertex = quad.corners[corner];
        signature = mixed(signature, std::bit_cast<uint64_t>(std::array{vertex.x, vertex.y}));
        signature = mixed(signature, std::bit_cast<uint64_t>(std::array{vertex.u, vertex.v}));
    }
    if (!quad.state.turned) return signature;
    const PixelRect& scissor = quad.state.scissor;
    signature = mixed(signature, std::bit_cast<uint64_t>(std::array{quad.corners[1].x, quad.corners[1].y}));
    signature = mixed(signature, std::bit_cast<uint64_t>(std::array{scissor.x, scissor.y}));
    return mixed(signature, std::bit_cast<uint64_t>(std::array{scissor.width, scissor.height}));
}

}  // namespace

std::span<const PixelRect> KeptFrame::takeChanges(PixelSize canvas, std::span<const Batches::Quad> quads,
                                                  std::span<const PixelRect> repainted) {
    columns_ = cellsIn(canvas.width);
    rows_ = cellsIn(canvas.height);
    wanted_.assign(size_t(columns_) * rows_, empty);
    for (const Batches::Quad& quad : quads)
        changeCells(wanted_, quad.pixels(),
                    [signature = signatureOf(quad)](uint64_t cell) { return mixed(cell, signature); });
    // Cells that were not there before start as unknown and so count as changed.
    kept_.resize(wanted_.size(), unknown);
    for (const PixelRect& area : repainted) changeCells(kept_, area, [](uint64_t) { return unknown; });
    gatherAreas(canvas);
    // This has to follow the comparison, which needs both sets.
    std::swap(kept_, wanted_);
    return areas_;
}

template <class Change>
void KeptFrame::changeCells(std::vector<uint64_t>& cells, const PixelRect& pixels, Change change) const {
    // The right and bottom ends are exclusive: pixels 5 to 15 give columns 0 and 1. What lies off
    // the canvas is cut away here.
    const int left = std::max(pixels.x, 0) / cellSide, right = std::min(cellsIn(pixels.x + pixels.width), columns_);
    const int top = std::max(pixels.y, 0) / cellSide, bottom = std::min(cellsIn(pixels.y + pixels.height), rows_);
    for (int row = top; row < bottom; ++row)
        for (int column = left; column < right; ++column) {
            uint64_t& cell = cells[size_t(row) * columns_ + column];
            cell = change(cell);
        }
}

// Neighbours in a row are joined, and rows that reach equally far.
void KeptFrame::gatherAreas(PixelSize canvas) {
    areas_.clear();
    for (int row = 0; row < rows_; ++row) {
        const auto changed = [&, first = size_t(row) * columns_](int column) {
            // The bound comes first because the loop that joins neighbours asks for one column
            // past the end.
            return column < columns_ && kept_[first + column] != wanted_[first + column];
        };
        // The last row may be cut short: on a canvas 20 high, the row at 16 is 4 high.
        const int y = row * cellSide, height = std::min(cellSide, canvas.height - y);
        for (int column = 0; column < columns_; ++column) {
            if (!changed(column)) continue;
            const int x = column * cellSide;
            while (changed(column)) ++column;
            const int width = std::min(column * cellSide, canvas.width) - x;
            // An area grows only if it ends right where this row starts. Columns 2 to 4 changed in
            // rows 0 and 1 give one area at x 16, 24 wide and 16 high. Growing moves no top edge,
            // so the areas stay ordered from the top down.
            const auto above = std::ranges::find_if(areas_, [&](const PixelRect& area) {
                return area.x == x && area.width == width && area.y + area.height == y;
            });
            if (above != areas_.end())
                above->height += height;
            else
                areas_.push_back({x, y, width, height});
        }
    }
}

}  // namespace engine
