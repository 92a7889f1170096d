#pragma once

#include <string>
#include <vector>

#include "people/Figure.h"
#include "town/FigureNames.h"
#include "town/tables/SpecialActionTables.h"

// All that decides which frames a figure shows.
struct Appearance : Figure {
    bool variant = false, inRain = false, hasTicket = false, night = false;
    bool actionPending = false;

    bool isAfloat() const { return is(figures::littleBroomWitch) && actionPending; }
};

using FrameNames = std::vector<std::string>;

// `pattern` has one placeholder, for the number.
FrameNames frameNames(std::string_view pattern, const std::vector<int>& numbers);
FrameNames frameNames(std::string_view pattern, int first, int last);

bool showsFront(const Appearance& who, int direction);
bool isMirrored(const Appearance& who, int direction);
std::string stillFrame(const Appearance& who, int direction);
FrameNames walkFrames(const Appearance& who, int direction);
FrameNames swimFrames(Figure who, int direction);

// For `frameNames`. Some kinds have frames of their own for each `side`, "_l" and "_r".
std::string actionPattern(SpecialAction action, int frameCount, std::string_view side = "");
FrameNames walkActionFrames(SpecialAction action, int direction);
