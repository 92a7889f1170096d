/*
 * Picks pictures from the catalog, paints and shrinks them, flows them in rows over pages and
 * writes each page as a numbered PNG. Painting and writing run in parallel, but the layout between
 * them is sequential, because each place depends on the cells before it. A cell is filled in
 * stages, first its picture, then its pixels, then its corner, and its measures hold only after
 * that.
 */
#include "pictures/Contact.h"

#include <ctime>
#include <regex>

#include "core/Files.h"
#include "core/Runner.h"
#include "kit/Canvas.h"
#include "pictures/Studio.h"

namespace art {
namespace {

constexpr int pageWidth = 1600, pageHeight = 1250, gap = 6, labelHeight = 14, narrowestCell = 64;
constexpr Color dayPaper = 0xCFE6C4, nightPaper = 0x35455A;

struct Cell {
    const Picture* picture;
    Pixels pixels;
    Point corner;

    // A narrow picture still takes 64 pixels, to leave room for its name.
    int width() const { return std::max(pixels.width, narrowestCell); }
    // Where the next row may start: a picture 100 high at y = 6 gives 6 + 100 + 14 + 6 = 126.
    int bottom() const { return int(corner.y) + pixels.height + labelHeight + gap; }
};

std::vector<Cell> chosenCells(const Catalog& catalog, const ContactOptions& options) {
    const std::regex pattern(options.pattern);
    std::vector<Cell> cells;
    for (const Picture& picture : catalog.pictures()) {
        if (options.group != "all" && (*picture.row)["painter"] != options.group) continue;
        // Looking at the last chosen cell is enough, as pictures of one row are neighbours. What
        // stays is the row's first picture that matches the pattern.
        if (options.firstOnly && !cells.empty() && cells.back().picture->row == picture.row) continue;
        if (std::regex_search(picture.path, pattern) || std::regex_search(picture.what(), pattern))
            cells.push_back({&picture});
    }
    return cells;
}

// Never enlarges, and lowers the scale until the picture fits a page of its own, at most 1588 by
// 1210. Layout relies on this: such a picture ends at 1236, within the 1250 of a page. Rounding up
// keeps thin pictures at least one pixel wide.
Pixels fitted(const Pixels& pixels, double scale) {
    scale = std::min({scale, (pageWidth - 2. * gap) / pixels.width, (pageHeight - 40.) / pixels.height});
    if (scale >= 1) return pixels;
    return shrunk(pixels, int(std::ceil(pixels.width * scale)), int(std::ceil(pixels.height * scale)));
}

std::vector<std::vector<Cell>> layOut(std::vector<Cell> cells) {
    std::vector<std::vector<Cell>> pages(1);
    Point next{gap, gap};
    int lowest = 0;
    for (Cell& cell : cells) {
        // A cell that would cross the right edge starts a new row below the lowest cell so far,
        // not just below its neighbour, so rows of uneven height don't overlap.
        cell.corner = next.x + cell.width() > pageWidth ? Point{gap, lowest} : next;
        if (cell.bottom() > pageHeight) {
            pages.emplace_back();
            cell.corner = {gap, gap};
            lowest = 0;
        }
        // Follows from the corner actually used, so the rest of the row shares its top even after
        // a break.
        next = cell.corner + Point{cell.width() + gap, 0};
        lowest = std::max(lowest, cell.bottom());
        pages.back().push_back(std::move(cell));
    }
    return pages;
}

Pixels paintPage(const std::vector<Cell>& cells, Fonts& fonts) {
    int height = 1;
    for (const Cell& cell : cells) height = std::max(height, cell.bottom());
    Canvas page(pageWidth, height, fonts);
    page.setOutline(0);
    page.rect(0, 0, pageWidth, height).fill(color::white);
    for (const Cell& cell : cells) {
        const Point size{cell.pixels.width, cell.pixels.height};
        page.rect(cell.corner.x, cell.corner.y, size.x, size.y).fill(cell.picture->has("ef") ? nightPaper : dayPaper);
        page.picture(cell.pixels, cell.corner + size * .5);
        page.text(cell.picture->name, cell.corner + Point{0, size.y + labelHeight / 2},
                  {.size = 11, .maxWidth = double(cell.width()), .align = 0});
    }
    return page.finish();
}

}  // namespace

void writeContactSheets(Studio& studio, const ContactOptions& options) {
    std::vector<Cell> cells = chosenCells(studio.catalog(), options);
    if (cells.empty()) throw std::runtime_error("no picture matches");
    // This clock counts the processor time of the whole process, so more threads don't make the
    // figure smaller.
    const std::clock_t start = std::clock();
    // Each task writes to its own cell only and the vector keeps its size, so no lock is needed.
    inParallel(cells.size(), options.threads,
               [&](size_t i) { cells[i].pixels = fitted(studio.paint(*cells[i].picture), options.scale); });
    std::printf("art: %zu pictures, %.1f ms of processor time each\n", cells.size(),
                1000. * (std::clock() - start) / CLOCKS_PER_SEC / cells.size());

    const auto pages = layOut(std::move(cells));
    inParallel(pages.size(), options.threads, [&](size_t i) {
        const std::string path = options.folder + "/" + options.group + "-" + std::to_string(i + 1) + ".png";
        makeFolderFor(path);
        if (!writePng(path, paintPage(pages[i], studio.fonts()))) throw std::runtime_error("cannot write " + path);
        std::puts(path.c_str());
    });
}

}  // namespace art
