/*
 * Paints the ground of a tile and the waters and stones that lie on it. Each drawing function
 * takes a Thing, reads its options by word, number or flag, and draws from back to front. The
 * table at the end ties the functions to their model names. Tile-filling models go through
 * wholeTile and put their details inside its clip, so whatever runs over the edge is cut off.
 * Movement comes from sway, phase and step, mostly with an offset per index so that neighbours
 * don't move in unison.
 */
#include <algorithm>

#include "things/Families.h"
#include "things/Pieces.h"

// What lies flat on its tile, and natural waters.
namespace art::things {
namespace {

using namespace color;

// A little larger than the tile, so that no seam shows between two.
Shape wholeTile(const Thing& t) {
    // Half the tile side plus .7, so two neighbours overlap by 1.4.
    constexpr double reach = tileSide / 2 + .7;
    // The outline is switched off on the canvas itself and not switched back here, so callers draw
    // on under this setting.
    t.c.setOutline(0);
    return t.iso.polygon({{-reach, -reach, 0}, {reach, -reach, 0}, {reach, reach, 0}, {-reach, reach, 0}});
}

// The index varies colour, size or angle: pebbles are 14, 19 or 24 wide for a remainder of 0, 1 or
// 2. A word not listed here is passed on to blossom as the kind of flower.
void carpetBit(Thing& t, Point at, int index) {
    const std::string_view bit = t.word("bit");
    const Color color = t.accent(index);
    if (bit == "grass")
        t.c.line({at + Point{-6, -6}, at + Point{-2, 1}, at + Point{0, -9}, at + Point{3, 1}, at + Point{8, -6}})
            .stroke(color, 2);
    else if (bit == "pebble")
        rock(t.c, at, 14 + index % 3 * 5, 9 + index % 3 * 2, color);
    else if (bit == "moss")
        t.c.puff(at, 26, 12, 9, index).vertical(color.lighter(.2), color.darker(.1));
    else if (bit == "clover")
        t.c.puff(at, 11, 8, 4, .8).fill(color).edge(1);
    else if (bit == "leaf")
        t.c.leaf(at, at + polar(t.number("head"), index * 2.3), t.number("head") * .6).fill(color).edge(.8);
    else if (bit == "fern")
        for (const int side : {-1, 1}) frond(t.c, at, at + Point{side * 24, -6}, 6, color);
    else
        blossom(t.c, bit, at, t.number("head", 8), color);
}

void carpet(Thing& t) {
    const int count = int(t.number("count", 6));
    wholeTile(t).fill(t.color()).clip([&] {
        strew(7, {}, 130, 60, [&](Point at, int) { t.c.ellipse(at, 34, 14).fill(t.color().lighter(.1)); });
        // Each furrow is a dark line with a thin light one beside it. They run to 110, past the
        // tile, and rely on the clip to end at its edge.
        if (t.has("furrows"))
            spread(count, -76, 76, [&](double x, int) {
                t.iso.line({{x + 9, -110, 0}, {x + 9, 110, 0}}).stroke(t.color().darker(.35), 11);
                t.iso.line({{x - 6, -110, 0}, {x - 6, 110, 0}}).stroke(t.color().lighter(.2), 5);
            });
        if (!t.has("bit")) return;
        grid(count, count, 78, [&](Spot at, int i) {
            // With furrows the bits stand in straight lines without a random shift, and the
            // integer division gives a whole line one index: with a count of 6, places 6 to 11 get
            // index 1 and so one colour.
            if (t.has("furrows")) return carpetBit(t, t.at(at + up(4)), i / count);
            carpetBit(t, t.at(at) + t.random.inBox(11, 5), i);
        });
    });
}

// `banks` names the edges with a bank: 0 upper right, 1 lower left, 2 upper left, 3 lower right; 4 is a path across.
void paddy(Thing& t) {
    constexpr Box banks[] = {{{-95, -95, 0}, {95, -75, 0}},
                             {{-95, 75, 0}, {95, 95, 0}},
                             {{-95, -95, 0}, {-75, 95, 0}},
                             {{75, -95, 0}, {95, 95, 0}},
                             {{-14, -95, 0}, {14, 95, 0}}};
    const Color shallows = t.color();
    wholeTile(t).fill(shallows).clip([&] {
        grid(3, 3, 58, [&](Spot at, int i) {
            // The random shift is taken before the test for stones, so the ripples lie in the same
            // places with or without them.
            const Point place = t.at(at) + t.random.inBox(16, 8);
            t.c.arc(place + Point{4 * t.sway(i * .3), 0}, 15, 4, .2, pi - .2).stroke(shallows.lighter(.6), 2.4);
            if (t.has("stones") && i % 2) rock(t.c, place + Point{10, 12}, 34, 18, stone);
        });
        for (const char edge : t.word("banks"))
            t.iso.box(banks[edge - '0'].between(-4, 2), earth, edge == '4' ? earth : grass);
        if (!t.has("inlet")) return;
        t.rod({{-92, 0, 6}, {-58, 0, 6}}, 16, wood);
        t.c.puff(t.at({-46, 0, 0}), 18, 9, 7).fill(white);
    });
}

void floating(Thing& t) {
    const std::string_view kind = t.word("kind");
    const bool loose = kind == "leaves";
    if (loose) t.c.setOutline(1);
    strew(loose ? 16 : 4, {}, loose ? 66 : 54, loose ? 30 : 24, [&](Point at, int i) {
        at = at + Point{2.5, 1.5} * t.sway(i * .3);
        if (loose)
            return void(t.c.leaf(at, at + polar(t.number("head"), i * 2.), t.number("head") * .7).paint(t.color(i)));
        wake(t, at, 30, 13);
        if (kind == "reeds") {
            tuft(t.c, at, 84, t.color(), 7, .06 * t.sway());
            if (t.has("tops")) t.c.line({at - Point{0, 104}, at - Point{0, 80}}).tube(brown, 11);
            return;
        }
        // The arc spans 5.8 radians and then goes to the centre, which leaves the notch of the
        // pad. Only pads with an even index go on to bear a flower.
        t.c.arc(at, 28, 14, 1.2, 7).lineTo(at).close().ball(t.color());
        if (i % 2) return;
        if (kind == "hyacinth") return blossom(t.c, "spike", at - Point{0, 24}, 17, t.color(1));
        // The outer petals come first and the upright one last, on top; the brightening grows from
        // .06 at the sides to .3 in the middle.
        for (const double angle : {-1.2, 1.2, -.6, .6, 0.})
            t.c.leaf(at, at + polar(30, angle - pi / 2), 15).paint(t.color(1).lighter(.3 - std::abs(angle) * .2));
        if (t.has("pearl")) blossom(t.c, "berry", at - Point{0, 12}, 9, cream);
    });
}

// Lays stones along a closed shore, in two calls: first those on the far half, then, once the
// contents of the water are drawn, those on the near half.
void stoneRim(Thing& t, const Points& shore, bool near) {
    Points stones;
    for (size_t i = 0; i < shore.size(); ++i) {
        const Point from = shore[i], to = shore[(i + 1) % shore.size()];
        // An edge of 100 gets 3 stones, at 0, 33 and 67. Its end is left to the next edge, so that
        // corners are not doubled.
        const int count = int((to - from).length() / 38) + 1;
        for (int k = 0; k < count; ++k) stones.push_back(from.towards(to, double(k) / count));
    }
    // Stones lower on the screen are nearer and must be drawn later to overlap those behind.
    std::ranges::stable_sort(stones, {}, &Point::y);
    for (const Point at : stones) {
        const double size = 48 + 11 * std::sin(at.x * 1.7);
        if ((at.y > 0) == near) rock(t.c, at + Point{0, 8}, size, size * .62, t.color().toned(std::sin(at.x) * .12));
    }
}

void pond(Thing& t) {
    const double reachX = t.number("deep", 150), reachY = t.number("wide", 150);
    Points shore;
    for (int i = 0; i < 12; ++i) {
        // The cosine pulls in every third point to .92 and pushes the others out to 1.04, which
        // makes the ring slightly square.
        const Point unit = polar(1 + .08 * std::cos(4 * i * pi / 6 + pi), i * pi / 6);
        // Points 6 and 9 lie on the two far axes; raised by 96, they turn the outline into a head
        // with ears.
        const bool isEar = t.has("cat") && (i == 6 || i == 9);
        shore.push_back(t.at({unit.x * reachX, unit.y * reachY, isEar ? 96 : 0}));
    }
    waterIn(t, t.c.polygon(shore), {}, reachY * 1.3, t.color(1));
    stoneRim(t, shore, false);
    if (t.has("cat")) t.c.translucent(.55, [&] { smile(t.c, {0, -14}, 130, true); });
    if (t.has("koi"))
        strew(5, {}, 190, 80, [&](Point at, int i) {
            // The fish is drawn level and then turned about its middle, so its tail, body and spot
            // keep together while it sways.
            t.c.rotated(at, i * 1.3 + .15 * t.sway(), [&] {
                t.c.leaf(at + Point{20, 0}, at + Point{42, 6 * t.sway()}, 14).fill(white);
                t.c.leaf(at - Point{26, 0}, at + Point{28, 0}, 18).fill(i % 2 ? white : orange);
                t.c.circle(at - Point{8, 0}, 6).fill(red);
            });
        });
    if (t.has("koi")) {
        // The night never darkens this pond: it has deep colours, and lanterns that account for its light.
        foliage(t.c, shore[8] - Point{0, 34}, 48, 36, wine, 5);
        for (const int i : {5, 10}) t.c.at(shore[i], .85, [&] { stoneLantern(t); });
    } else if (!t.has("cat")) {
        for (const int i : {5, 8, 10}) foliage(t.c, shore[i] - Point{0, 34}, 48, 36, leaf, 5);
    }
    stoneRim(t, shore, true);
}

void springSteam(Thing& t) {
    // The remainder keeps the sign of x in C++, so the three plumes start at heights of -50, -20
    // and 0.
    for (const int x : {-130, 0, 120}) steam(t, {x, -20 + x % 50}, 190);
}

void waterfall(Thing& t) {
    // All measures inside are halved by this scale.
    t.c.at({}, .5, [&] {
        waterIn(t, t.iso.disc({10, 30, 0}, 135), {-20, 30}, 170);
        for (const Point at : {Point{60, -40}, {-40, -64}, {160, 0}})
            rock(t.c, at, 190, 230 - std::abs(at.x - 60) * .6, t.color());
        t.facingLeft({-48, -52, 200}, [&] {
            Shape sheet = t.c.rect(0, 0, 96, 205, 22).vertical(water, ice).edge();
            sheet.clip([&] {
                for (int i = 0; i < 18; ++i) {
                    // Six streaks to a row, three rows. When the phase gains 1, each streak moves
                    // down by 78, to where the one six places later started; the clip hides what
                    // is above or below the sheet.
                    const double y = (i / 6 + t.phase() + i % 3 * .3) * 78 - 50;
                    t.c.line({{10 + i % 6 * 15, y}, {10 + i % 6 * 15, y + 34}}).stroke(white, 5);
                }
            });
        });
        // Foam goes over the foot of the sheet and hides where it ends.
        spread(4, -46, 46, [&](double x, int i) {
            t.c.puff(t.at({x, -40, 4}), 30 + 4 * t.sway(i * .3), 20, 7, t.step).fill(white).stroke(sky);
        });
        foliage(t.c, {-52, -205}, 56, 34, leaf, 5);
        foliage(t.c, {176, -140}, 52, 34, leaf, 5);
        for (const Point at : {Point{-180, 0}, {-190, 50}, {150, 64}, {90, 108}, {-110, 106}})
            rock(t.c, at, 76, 50, t.color());
    });
}

void boulders(Thing& t) {
    // Where there is water, rings around the stone take the place of a shadow.
    if (t.is("sea") || t.has("wet"))
        wake(t, {0, 4}, 124, 54);
    else
        t.shadow(78);
    if (t.has("ledge")) t.iso.taper({-74, 0, 0}, 36, 30, 40, t.color());  // for who fishes over the back
    if (t.has("flat")) {
        t.iso.taper({}, 72, 62, 40, t.color());
        t.c.puff({-26, -44}, 34, 14, 8).fill(leaf);
    } else {
        rock(t.c, {-8, 6}, 150, t.number("tall", 104), t.color());
    }
    rock(t.c, {66, 26}, 66, 42, t.color());
    rock(t.c, {-72, 28}, 48, 28, t.color());
    if (t.has("weed"))
        for (const Point at : {Point{-40, 30}, {24, 34}, {-14, -84}, {92, 20}})
            tuft(t.c, at, 44, t.color(1), 5, .1 * t.sway());
    if (t.has("barnacles"))
        strew(11, {-10, -26}, 56, 30, [&](Point at, int) { t.c.circle(at, 4).fill(black).stroke(white, 4); });
    if (!t.has("vent")) return;
    t.c.ellipse({-10, -48}, 26, 11).paint(black);
    // Steam comes last, since it rises in front of the stone.
    steam(t, {-10, -58}, 190);
}

void reef(Thing& t) {
    spread(3, -100, 100, [&](double y, int) { t.c.at(t.at({0, y, 0}), 1, [&] { patch(t, 76, sand); }); });
    // The pools must follow the sand, or it would cover them.
    for (const int y : {-70, 90}) waterIn(t, t.iso.disc({22, y, 0}, 30), t.at({22, y, 0}), 30);
    spread(6, -120, 130, [&](double y, int i) {
        rock(t.c, t.at({-30 + i % 2 * 14, y, 0}), 56, 26, stone);
        // Each coral starts 14 above the foot of its rock, so it seems to grow on it, and they
        // rise from 40 to 70 along the row.
        coralBranch(t.c, t.at({-30 + i % 2 * 14, y, 14}), 40 + i * 6, t.color(i));
    });
}

void puddle(Thing& t) {
    waterIn(t, t.c.puff({}, 120, 54, 7), {}, 100, t.color());
    // The step drives the whole scene: it adds bubbles and shifts their sizes among 5, 8 and 11.
    // From step 2 a hand appears, 46 large at first, tilted by .15 to one side and then the other.
    strew(t.step + 2, {0, -4}, 80, 26,
          [&](Point at, int i) { blossom(t.c, "berry", at, 5 + (i + t.step) % 3 * 3, t.color().lighter(.4)); });
    if (t.step > 1)
        t.c.rotated({}, t.step % 2 * .3 - .15, [&] { t.c.emojiOn("✋", {}, 24 + t.step * 11, {.material = ice}); });
}

// Lets a model name be valid and yet draw nothing.
void blank(Thing&) {}

}  // namespace

Models groundModels() {
    return {{"carpet", carpet},           {"paddy", paddy},         {"floating", floating}, {"pond", pond},
            {"springSteam", springSteam}, {"waterfall", waterfall}, {"boulders", boulders}, {"reef", reef},
            {"puddle", puddle},           {"blank", blank}};
}

}  // namespace art::things
