/*
 * Paints a boat from back to front: the water and its crests, the hull, then crates and gear. One
 * function gives the hull's shape, and both its painted side and its rail are read from it. Height
 * 0 is the deck, so the water lies below zero.
 */
#include "buildings/Boat.h"

#include <cmath>

#include "buildings/Roofs.h"
#include "buildings/Yard.h"

namespace art {
namespace {

// On a boat's side, from the stern (0) to the bow (1), which points along y, and from the rail down to the water.
Spot hullAt(const Box& lot, double ahead, double down) {
    // The narrowing and the rise of the rail both follow `bow`, which grows late: halfway it is
    // .5^2.3 = .2, so the rail is 46 from the middle and 20 high, against 58 and 9 at the stern.
    const double beam = 58, stern = lot.low.y - 6, length = lot.size().y + 42, bow = std::pow(ahead, 2.3);
    return {beam * (1 - bow) * (1 - .22 * down), stern + length * ahead * (1 - .2 * down) + 10 * down,
            std::lerp(9 + 52 * bow, -deckHeight, down)};
}

void paintHull(const Iso& iso, const Box& lot, Color color) {
    const auto paintBand = [&](double from, double to, Color paint) {
        const Surface side = [&](double ahead, double down) { return hullAt(lot, ahead, std::lerp(from, to, down)); };
        paintCover(iso, side, Cover::Plain, paint);
    };
    // The two bands overlap from .66 to .7, so that no gap shows between them.
    paintBand(0, .7, color::white);
    paintBand(.66, 1, color);
    Spots rail, deck;
    // Goes round the boat in one outline: from the stern to the bow at i = 0, and back on the
    // other side with x negated.
    for (int i = -16; i <= 16; ++i) {
        const double ahead = 1 - std::abs(i) / 16., side = i > 0 ? -1 : 1;
        const Spot upper = hullAt(lot, ahead, 0), lower = hullAt(lot, ahead, .1);
        rail.push_back({upper.x * side, upper.y, upper.z});
        deck.push_back({lower.x * side, lower.y, 0});
    }
    // The dark fill stays visible as the inside of the hull, between the rail and the deck.
    iso.polygon(rail).fill(color::white.darker(.25)).clip([&] {
        iso.polygon(deck).paint(color::wood.lighter(.25));
        for (double x = -48; x < 60; x += 14)
            iso.line({{x, lot.low.y, 0}, {x, lot.high.y, 0}}).stroke(color::wood.darker(.1), 1.3);
    });
    iso.polygon(rail).tube(color::wood, 7);
}

}  // namespace

void paintBoat(const Iso& iso, const Box& lot, const Look& look) {
    Canvas& c = iso.canvas;
    // Lowered by the deck's height, so that 0 is the water's surface here.
    const Iso sea(c, iso.at({0, 0, -deckHeight}), iso.turned());
    paintPaving(sea, lot, color::water, false);
    for (const Spot crest : {Spot{-70, 62, 0}, Spot{20, 74, 0}, Spot{72, 58, 0}, Spot{74, 8, 0}, Spot{76, -50, 0}}) {
        const Point at = sea.at(crest);
        c.arc(at - Point{8, 0}, 8, 4, pi, 0).arc(at + Point{8, 0}, 8, 4, pi, 0).stroke(color::white.faded(.8), 2.4);
    }
    paintHull(iso, lot, look.trim);
    size_t next = 0;
    for (const Spot crate : {Spot{-18, 32, 0}, Spot{18, 34, 0}})
        paintCrate(iso, crate, look.wares[next++ % look.wares.size()]);
    c.emoji("🛟", iso.at({60, 2, -6}), 30, {.outline = 1.2});
    c.emoji("⚓", iso.at({34, 74, 4}), 26);
}

}  // namespace art
