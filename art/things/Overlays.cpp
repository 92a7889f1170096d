/*
 * Draws snow, garlands, posters and small drifting effects, and lists them by name in
 * overlayModels. The snow and the crown garlands scan the alpha of t.host for edges and then draw
 * through inPixels, so that the positions they found fit the canvas. The others place themselves
 * by fixed points or floor spots and never look at the host. Garlands all run through strand,
 * which hangs one ornament at each point of a festoon.
 */
#include <cairo.h>

#include "things/Families.h"
#include "things/Pieces.h"

// What the game lays over another item. These models feel for their host in its finished pixels, so they fit
// whatever its own model draws.
namespace art::things {
namespace {

using namespace color;

// With the identity matrix one canvas unit is one device pixel, the unit of the host's
// coordinates. The restore brings back the usual transform for whatever is drawn next.
void inPixels(Thing& t, const Drawing& drawing) {
    cairo_save(t.c.cairo());
    cairo_identity_matrix(t.c.cairo());
    drawing();
    cairo_restore(t.c.cairo());
}

// The top byte is the alpha, and the limit of 240 leaves out soft edges and shadows. Only y is
// checked against the picture, which lets callers ask for y - 1 in row 0; x must already be
// inside.
bool isSolid(const Pixels& host, int x, int y) { return y >= 0 && y < host.height && host.at(x, y) >> 24 > 240; }

// The highest solid pixel of a column, or the host's height.
int skyline(const Pixels& host, int x) {
    int y = 0;
    while (y < host.height && !isSolid(host, x, y)) ++y;
    return y;
}

int summit(const Pixels& host) {
    int top = host.height;
    for (int x = 0; x < host.width; ++x) top = std::min(top, skyline(host, x));
    return top;
}

// The outermost solid pixels of a row.
Point leftEnd(const Pixels& host, int y) {
    // The search stops at the middle, as it does in rightEnd, so in a row without solid pixels
    // both ends meet there instead of crossing.
    int x = 0;
    while (x < host.width / 2 && !isSolid(host, x, y)) ++x;
    return {x, y};
}

Point rightEnd(const Pixels& host, int y) {
    int x = host.width - 1;
    while (x > host.width / 2 && !isSolid(host, x, y)) --x;
    return {x, y};
}

// Snow lies on every upper edge, as deep as the host is solid below it.
void snowCover(Thing& t) {
    const Pixels& host = t.host;
    const double depth = t.number("deep", 34);
    const int lowest = summit(host) + int(t.number("reach", 170));
    const auto drift = [&](double share, Color color) {
        Shape cover = t.c.path({});
        for (int x = 0; x < host.width; ++x) {
            // The sine makes the lower edge wavy: at depth 34 and share 1 the limit moves between
            // about 24.5 and 34.
            const double deepest = depth * share * (.72 + .28 * std::abs(std::sin(x * .075)));
            for (int y = 0; y < std::min(lowest, host.height); ++y) {
                // A drift starts only at a solid pixel with none above it. One column can hold
                // several, such as a roof and a ledge below it.
                if (!isSolid(host, x, y) || isSolid(host, x, y - 1)) continue;
                int end = y;
                while (end < y + deepest && isSolid(host, x, end)) ++end;
                cover.moveTo({x, y - 2}).lineTo({x + 1, y - 2}).lineTo({x + 1, end}).lineTo({x, end}).close();
                // The scan goes on below this drift. If it ended inside solid matter, the pixels
                // beneath have solid ones above them and are passed over until the next gap.
                y = end;
            }
        }
        cover.fill(color);
    };
    t.c.setOutline(1.6, slate);
    inPixels(t, [&] {
        // The second layer reaches only .78 as deep, so the first colour stays visible as a rim
        // along the lower edge wherever the host is thick enough.
        drift(1, 0xCFE0F5);
        drift(.78, snow);
    });
}

void ornament(Thing& t, Point at, int index) {
    const std::string_view kind = t.word("kind");
    if (kind == "flags") return pennant(t.c, at, 22, t.color(index));
    if (kind == "pumpkins") return pumpkin(t, at + Point{0, 10}, 14);
    if (kind == "bats") t.glow(at, 30, lilac);
    if (kind == "bats") return t.c.emoji("🦇", at + Point{0, 8}, 40);
    // With the lights on, one bulb in three shrinks to .7 of its size, and the step moves the gap
    // along the strand.
    const bool dimmed = t.lightsOn() && (index + t.step) % 3 == 0;
    bulb(t, at + Point{0, 3}, t.number("head", 6) * (dimmed ? .7 : 1), t.color(index + t.step));
}

// The fir goes first so that the ornaments lie on it. A strand of 150 gets int(13.6) + 1 = 14
// clumps and, at the default gap, 6 ornaments. The argument first shifts the ornaments' index, so
// strands can begin with different colours.
void strand(Thing& t, Point from, Point to, int first) {
    const double length = (to - from).length();
    if (t.has("fir"))
        festoon(t.c, from, to, length * .1, int(length / 11) + 1, [&](Point at, int) { clump(t.c, at, 10, 9, pine); });
    festoon(t.c, from, to, length * .1, int(length / t.number("gap", 30)) + 1,
            [&](Point at, int i) { ornament(t, at, first + i); });
}

void crownGarlands(Thing& t) {
    const int top = summit(t.host);
    const double reach = t.number("reach", 170);
    inPixels(t, [&] {
        spread(int(reach / 56) + 1, reach * .25, reach * .9, [&](double down, int i) {
            strand(t, leftEnd(t.host, top + down - 8) + Point{6, 0}, rightEnd(t.host, top + down + 10) - Point{6, 0},
                   i);
        });
        // The limit of 20 keeps the star of radius 17 inside the picture when the host reaches its
        // upper edge.
        if (t.has("star")) t.shine([&] { t.c.star({t.host.width / 2, std::max(top, 20)}, 17).ball(yellow); });
    });
}

void fenceGarland(Thing& t) {
    spread(2, -95, 0, [&](double y, int i) { strand(t, t.at({-78, y + 95, 54}), t.at({-78, y, 54}), i); });
}

// In the catalogue a decoration hangs on a little tree of its own.
void decoratedTree(Thing& t) {
    flowerpot(t, {}, 26, 34, brick);
    t.post(up(32), 50, 12, timber);
    foliage(t.c, {0, -146}, 84, 80, leaf, 10);
    for (const int y : {-188, -146, -112}) strand(t, {y == -146 ? -78 : -62, y - 6}, {y == -146 ? 78 : 62, y + 4}, -y);
}

void twinkle(Thing& t) {
    t.c.setOutline(0);
    strew(9, {}, 72, 76, [&](Point at, int i) {
        // Scales x by height to give the field a tree's outline: .75 in the middle, .37 at y = -76
        // and 1.13 at y = 76.
        at.x *= .75 + at.y / 200;
        if ((i + t.step) % 3) sparkle(t, at, 7 + (i * 3 + t.step) % 7, pastels[(i + t.step) % 6].lighter(.5));
    });
}

void paperCharm(Thing& t) {
    const auto slip = [&](Point at, double tilt) {
        t.c.rotated(at, tilt, [&] {
            t.c.rectAround(at, 18, 44, 1).paint(yellow);
            t.c.line({at + Point{-4, -14}, at + Point{4, -11}, at + Point{-4, -3}, at + Point{4, 3}, at,
                      at + Point{0, 15}})
                .stroke(red, 2.2);
        });
    };
    if (t.has("stick")) {
        t.shadow(10);
        t.post({}, 30, 5, wood);
    }
    slip({0, t.has("stick") ? -40 : 0}, -.08);
    // The number is the distance to a second slip along the floor's y axis; it tilts the other way
    // and ignores the stick.
    if (t.has("apart")) slip(t.at({0, -t.number("apart"), 0}), .12);
}

void poster(Thing& t) {
    const bool second = t.has("second") || (t.is("rtr") && !t.has("stand") && t.numberFromEnd(0) == 2);
    if (t.has("stand")) {
        t.shadow(10, 40);
        for (const int y : {-16, 16}) t.post({-2, y, 0}, 40, 4, timber);
    }
    t.facingRight(up(t.has("stand") ? 48 : 0), [&] {
        t.c.rectAround({}, 42, 54, 2).paint(cream);
        t.c.rectAround({0, -5}, 34, 36, 2).fill(second ? teal : coral);
        t.c.emoji(second ? "🥤" : "🎬", {0, -5}, 27);
        t.c.line({{-13, 19}, {13, 19}}).stroke(wine, 3.5);
    });
}

void wisp(Thing& t) { steam(t, {0, 30}, 92); }

void soul(Thing& t) {
    t.c.setOutline(0);
    flame(t, {0, 18}, t.numberFromEnd(1) == 1 ? 36 : 28, t.color());
}

void moths(Thing& t) {
    t.c.setOutline(1);
    ring(
        3, 18,
        [&](Spot spot, int) {
            const Point at = t.at(spot);
            for (const int side : {-1, 1}) t.c.leaf(at, at + Point{side * 9, -6 * t.sway()}, 7).fill(cream);
        },
        t.phase());
}

}  // namespace

Models overlayModels() {
    return {{"snowCover", snowCover},
            {"crownGarlands", crownGarlands},
            {"fenceGarland", fenceGarland},
            {"decoratedTree", decoratedTree},
            {"twinkle", twinkle},
            {"paperCharm", paperCharm},
            {"poster", poster},
            {"wisp", wisp},
            {"soul", soul},
            {"moths", moths}};
}

}  // namespace art::things
