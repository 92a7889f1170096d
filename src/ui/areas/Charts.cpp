/*
 * Holds the fixed places of the areas and builds the entries from which the area map is drawn.
 * mainChart lists ten areas and notes which of them lead to another; zoomedChart gives the two
 * entries for one of those. Whether the zoom is open yet is a separate question of town level,
 * answered by leadsToZoomedChart.
 */
#include "ui/areas/Charts.h"

#include "engine/core/Format.h"

using namespace engine;

namespace {

struct Place {
    int area;
    Vec2 at;
};

// clang-format off
constexpr Place places[] = {
                     {7, {360, 440}},  {2, {600, 446}},  {11, {840, 440}},
    {3, {135, 345}},  {9, {335, 272}},  {4, {560, 282}},  {5, {785, 276}},
        {1, {170, 135}},   {8, {440, 118}},   {6, {665, 122}},
};
// clang-format on

struct Zoom {
    int area, beyond, fromTownLevel;
};

constexpr int hotSprings = 3, riverTown = 4, bonsaiTown = 12, snowPeaks = 13;
constexpr Zoom zooms[] = {{riverTown, bonsaiTown, 19}, {hotSprings, snowPeaks, 21}};
constexpr Vec2 nearer{280, 250}, farther{735, 290};

const Zoom* zoomOf(int area) {
    const auto zoom = std::ranges::find(zooms, area, &Zoom::area);
    return zoom == std::end(zooms) ? nullptr : zoom;
}

ChartedArea usual(int area, Vec2 at) {
    return {area,
            at,
            fillIn("btn_area_%02d_img", area),
            fillIn("btn_area_%02d.png", area),
            fillIn("area_%02d_lock.png", area),
            fillIn("area_%02d_line.png", area)};
}

}  // namespace

std::vector<ChartedArea> mainChart() {
    std::vector<ChartedArea> chart;
    for (const auto& [area, at] : places) {
        chart.push_back(usual(area, at));
        // The area beyond is noted at any town level, so the map can speak of it before the zoom
        // opens.
        if (const Zoom* zoom = zoomOf(area)) chart.back().beyond = zoom->beyond;
    }
    return chart;
}

std::vector<ChartedArea> zoomedChart(int area) {
    // Any area other than riverTown gets the hotSprings chart.
    if (area == riverTown)
        return {{riverTown, nearer, "btn_area_04_kanto", "btn_area_04.png", "", "zoom_area_04_line.png"},
                usual(bonsaiTown, farther)};
    return {{hotSprings, nearer, "btn_erea_03", "btn_area_03.png", "", "zoom_area_03_line.png"},
            {snowPeaks, farther, "btn_erea_13_img", "btn_erea_13.png", "btn_erea_13_img_lock.png",
             "zoom_area_13_line.png"}};
}

bool leadsToZoomedChart(const ChartedArea& charted, int townLevel) {
    // The first test also guards the pointer: mainChart sets `beyond` just where zoomOf finds an
    // entry. At town level 20, area 4 zooms (from 19) but area 3 does not (from 21).
    return charted.beyond != 0 && townLevel >= zoomOf(charted.area)->fromTownLevel;
}
