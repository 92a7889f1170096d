#pragma once

#include <array>
#include <string_view>

#include "town/Figure.h"
#include "town/tables/ShortList.h"

constexpr int noPage = -1;

// The people and animals that have frames of their own, as data/kinds.tsv says.
struct FigureLine {
    Figure who;
    std::string_view frame;    // their number in the names of frames, such as "081"
    int page;                  // in the book of people or of animals
    std::string_view nameKey;  // their name in the texts, and its place where that is a list
    ShortList<int, 1> name;
};

extern const std::array<FigureLine, 289> FIGURE_DATA;

std::string_view frameNumberOf(Figure who);  // empty for those without frames
int pageOf(Figure who);
