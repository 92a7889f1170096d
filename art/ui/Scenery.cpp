/*
 * Draws backgrounds and outdoor decoration for other painters, who pass the rectangle or the
 * points to fill. Places inside are fractions of that rectangle, so a scene keeps its layout at
 * any size. Nothing here is random: equal arguments give an equal picture.
 */
#include "ui/Scenery.h"

#include "ui/Pieces.h"

namespace art::ui {
namespace {

// It reaches down far enough for snow and white floors to show against it.
void patchOfSky(const Face& f, Rect r, std::initializer_list<ColorStop> stops) {
    // The last stop falls at .72 of the height, and both callers end there in a colour faded to
    // nothing.
    f.shape(r, 11).gradient(r.at(0, 0), r.at(0, .72), stops);
}

}  // namespace

void sky(const Face& f, Rect r, Color zenith, Color horizon) {
    f.shape(r).gradient(r.at(0, 0), r.at(0, 1), {{0, zenith}, {.6, zenith.mixed(color::white, .62)}, {1, horizon}});
}

void skyBehind(const Face& f, Rect r) {
    patchOfSky(f, r, {{0, 0xBFE6F8}, {.7, 0xD3EDE4}, {1, card.faded(0)}});
    cloud(f.c, r.at(.2, .2), r.w * .24);
    cloud(f.c, r.at(.84, .3), r.w * .16);
}

void eveningBehind(const Face& f, Rect r) {
    patchOfSky(f, r, {{0, 0x7388C4}, {.4, 0xB3A9D6}, {.7, 0xF5D3C8}, {1, card.faded(0)}});
    for (const Point star : {Point{.12, .07}, {.35, .16}, {.62, .05}, {.9, .2}, {.08, .27}, {.74, .3}})
        f.c.star(r.at(star.x, star.y), 5, 4, .4).fill(color::cream);
}

void hills(const Face& f, Rect r, Color color, int seed) {
    Points crest;
    // Eight points, a seventh of the width apart, swing up to 2.2 percent of it above or below the
    // top edge, 8.8 for a width of 400. The seed only shifts the wave.
    for (int i = 0; i <= 7; ++i)
        crest.push_back(r.at(i / 7., 0) + Point{0, r.w * .022 * std::sin(seed * 1.7 + i * 1.9)});
    f.c.curve(crest).lineTo(r.at(1, 1)).lineTo(r.at(0, 1)).close().vertical(color, color.darker(.15));
}

void windowPane(const Face& f, Rect r, Color glass) {
    f.shape(r, 4).vertical(glass, glass.lighter(.6)).tube(color::white, 7);
    f.c.line({r.at(.5, 0), r.at(.5, 1)}).moveTo(r.at(0, .5)).lineTo(r.at(1, .5)).stroke(color::white, 4);
}

void bunting(const Face& f, Point from, Point to, int flags, int firstColor) {
    const double length = (to - from).length();
    // The sag is greatest in the middle, .075 of the length: 27 for a cord of 360.
    const auto along = [&](double t) { return from.towards(to, t) + Point{0, length * .3 * t * (1 - t)}; };
    Points cord;
    for (int i = 0; i <= flags; ++i) cord.push_back(along(double(i) / flags));
    // Needs at least one flag. Each leaves .08 of its share free at both sides, and the cord is
    // drawn last, over their upper edges.
    for (int i = 0; i < flags; ++i) {
        const Point tip = along((i + .5) / flags) + Point{0, length / flags * .9};
        f.c.polygon({along((i + .08) / flags), along((i + .92) / flags), tip})
            .paint(color::rainbow[(firstColor + i) % 7].lighter(.15));
    }
    f.c.curve(cord).stroke(color::timber, 2);
}

}  // namespace art::ui
