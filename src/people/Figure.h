#pragma once

#include "town/Figure.h"

// On the screen: up right, down left, up left, down right.
namespace Direction {
enum : int { nextColumn, previousColumn, nextRow, previousRow, count };
}

constexpr int opposite(int direction) { return direction ^ 1; }
constexpr bool facesViewer(int direction) { return direction % 2 == 1; }
constexpr bool headsRight(int direction) { return direction % 3 == 0; }
