#pragma once

#include <string>
#include <vector>

#include "engine/core/Geometry.h"

// What lies where on the sea charts of the area map.

struct ChartedArea {
    int area;
    engine::Vec2 place;
    std::string picture;  // a stem: it comes lit and unlit
    std::string plate, lock, line;
    int beyond = 0;  // the area that is reached by zooming in on this one
};

inline constexpr engine::Vec2 pearlIslandPlace{890, 90};  // on the main chart

std::vector<ChartedArea> mainChart();
std::vector<ChartedArea> zoomedChart(int area);  // that one, and the one beyond it
bool leadsToZoomedChart(const ChartedArea& charted, int townLevel);
