#pragma once

#include "engine/core/Geometry.h"

// Where each gondola of the Ferris wheel hangs in the frames of its turn, from their lower left corner. The pictures
// are drawn by this table too. People ride in the first three.
inline constexpr engine::Vec2 gondolaPlaces[6][3] = {
    {{110, 240}, {150, 510}, {440, 430}}, {{330, 630}, {370, 280}, {170, 190}}, {{420, 360}, {430, 540}, {230, 600}},
    {{135, 455}, {300, 620}, {420, 605}}, {{262, 212}, {126, 230}, {104, 360}}, {{465, 555}, {250, 200}, {345, 256}},
};
