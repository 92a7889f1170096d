/*
 * Finds a figure's line by searching the table from the start, and answers with an empty frame
 * number or noPage for a figure that has none.
 */
#include "town/tables/FigureTables.h"

#include "town/FigureNames.h"

using namespace figures;

// Written by tools/Names.cmake.
constexpr std::array<FigureLine, 289> FIGURE_DATA = std::to_array<FigureLine>({
#include "town/FigureLines.inc"
});

namespace {

// Null when the figure has no line, so callers must test the result before they read from it.
const FigureLine* lineOf(Figure who) {
    const auto line = std::ranges::find(FIGURE_DATA, who, &FigureLine::who);
    return line == FIGURE_DATA.end() ? nullptr : line;
}

}  // namespace

std::string_view frameNumberOf(Figure who) {
    const FigureLine* line = lineOf(who);
    return line ? line->frame : std::string_view();
}

int pageOf(Figure who) {
    const FigureLine* line = lineOf(who);
    return line ? line->page : noPage;
}
