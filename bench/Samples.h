#pragma once

#include "engine/picture/Pixels.h"

enum class Shape { diamond, house, ball, meadow };

// A plain picture with an outline and a pattern, in colours that follow from the seed.
engine::Pixels paintShape(Shape shape, engine::PixelSize size, unsigned seed);
