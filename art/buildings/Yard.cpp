/*
 * Paints the small things that stand around a building: paving, plants, furniture, signs, lamps,
 * flags, smoke and flames. Isometric pieces build upward from a foot given in space, while the
 * trees with a height are drawn 100 units tall and scaled. The flat pieces take a canvas point,
 * where up is negative y. Nothing is remembered between calls: animated pieces take their phase
 * from the step, and step 0 gives a valid still.
 */
#include "buildings/Yard.h"

#include "buildings/Roofs.h"

namespace art {

void paintPaving(const Iso& iso, const Box& lot, Color color, bool jointed) {
    Canvas& c = iso.canvas;
    const auto shape = [&] { return c.rect(lot.low.x, lot.low.y, lot.size().x, lot.size().y, 14); };
    for (const double z : {-5., -2.5}) iso.onFloor(z, [&] { shape().fill(color.darker(.4)); });
    iso.onFloor(0, [&] {
        shape().fill(color).clip([&] {
            if (!jointed) return;
            // Joints are measured from the near edges, so a cut slab falls at the far ones: a lot
            // from 0 to 100 gets them at 71, 42 and 13. The clip keeps them inside the rounded
            // corners.
            for (double x = lot.high.x - 29; x > lot.low.x; x -= 29)
                c.rect(x, lot.low.y, 1.6, lot.size().y).fill(color.darker(.16));
            for (double y = lot.high.y - 29; y > lot.low.y; y -= 29)
                c.rect(lot.low.x, y, lot.size().x, 1.6).fill(color.darker(.16));
        });
    });
}

void paintBush(const Iso& iso, Spot foot, double radius, std::optional<Color> blossom) {
    const Point centre = iso.at(foot) - Point{0, radius * .6};
    iso.canvas.puff(centre, radius, radius * .85, 8).ball(color::leaf);
    // Without a blossom colour the loop never starts. The fifth blossom sits at 5.2 radians, short
    // of a full turn, so it does not land on the first.
    for (int i = 0; blossom && i < 5; ++i)
        iso.canvas.circle(centre + polar(radius * (i % 2 ? .6 : .4), i * 1.3), radius * .17).fill(*blossom);
}

void paintPottedTree(const Iso& iso, Spot foot, Color pot) {
    iso.taper(foot, 7, 9, 15, pot);
    iso.line({foot + Spot{0, 0, 15}, foot + Spot{0, 0, 30}}).tube(color::brown, 4);
    paintBush(iso, foot + Spot{0, 0, 31}, 16);
}

void paintRoundTree(const Iso& iso, Spot foot, double height, Color crown) {
    Canvas& c = iso.canvas;
    c.at(iso.at(foot), height / 100, [&] {
        c.polygon({{-7, 0}, {-4, -40}, {4, -40}, {7, 0}, {0, 2}}).column(color::brown);
        // The lighter puffs sit up and to the left, clipped to the dark crown, so its shade stays
        // visible below and on the right.
        c.puff({0, -60}, 36, 36, 9)
            .fill(crown.darker(.18))
            .clip([&] {
                c.puff({-6, -68}, 31, 29, 8).fill(crown);
                c.puff({-13, -78}, 15, 11, 6).fill(crown.lighter(.25));
            })
            .edge();
    });
}

void paintFir(const Iso& iso, Spot foot, double height, Color needles, bool snowy) {
    Canvas& c = iso.canvas;
    c.at(iso.at(foot), height / 100, [&] {
        c.rect(-4, -16, 8, 17, 2).paint(color::brown);
        for (int tier = 0; tier < 3; ++tier) {
            // Tiers go from the bottom up, each 23 higher and 6.5 narrower per side. Being 39
            // tall, they overlap by 16, with tips at -55, -78 and -101.
            const double y = -16 - tier * 23, reach = 29 - tier * 6.5;
            c.path({0, y - 39})
                .lineTo({reach, y})
                .curveTo({0, y + 12}, {-reach, y})
                .close()
                .column(needles.lighter(tier * .07))
                .clip([&] {
                    if (snowy) c.puff({-3, y - 27}, reach, 19, 9).fill(color::snow);
                });
        }
    });
}

void paintPalm(const Iso& iso, Spot foot, double height) {
    Canvas& c = iso.canvas;
    iso.upright(foot, [&] {
        c.at({}, height / 100, [&] {
            const Point top{-8, -80};
            c.path({}).curveTo({4, -44}, top).tube(color::wood, 7);
            // From the hanging fronds to the upright one: y grows downward, so 4.7, close to 3 pi
            // / 2, points straight up and is painted over the rest.
            for (const double angle : {2.6, .55, 3.2, -.05, 3.9, -.8, 4.7})
                c.leaf(top, top + polar(32, angle), 11).paint(color::leaf.toned(std::sin(angle) * -.2));
            for (const double x : {-3, 4}) c.circle(top + Point{x, 4}, 4).paint(color::brown);
        });
    });
}

void paintCrate(const Iso& iso, Spot foot, std::string_view ware) {
    const Box crate = Box::on(foot, 30, 24, 19);
    iso.box(crate, color::wood, color::brown);
    for (const Spot heap : {Spot{-7, -3, 0}, Spot{8, 3, -3}})
        iso.canvas.emojiOn(ware, iso.at(crate.top() + heap) + Point{0, 5}, 28, {.outline = 1.3});
}

void paintBarrel(const Iso& iso, Spot foot) {
    iso.cylinder(foot, 12, 30, color::wood);
    // Only the lower half of each ellipse is drawn, the side that faces the viewer. Its radii are
    // set by hand and must change together with the barrel's radius.
    for (const double z : {7, 23})
        iso.canvas.arc(iso.at(foot + Spot{0, 0, z}), 17, 8, 0, pi).stroke(color::timber, 2.6);
    iso.disc(foot + Spot{0, 0, 30}, 9).paint(color::beige);
}

void paintBench(const Iso& iso, Spot foot, Color color) {
    for (const double x : {-18, 18}) iso.box(Box::on(foot + Spot{x, 0, 0}, 5, 12, 14), color::timber);
    iso.box(Box::on(foot + Spot{0, 0, 14}, 52, 17, 5), color);
}

void paintStool(const Iso& iso, Spot foot, Color cushion) {
    iso.cylinder(foot, 8, 3, color::slate);
    iso.line({foot + Spot{0, 0, 3}, foot + Spot{0, 0, 20}}).tube(color::slate, 6);
    iso.cylinder(foot + Spot{0, 0, 20}, 13, 7, cushion);
}

void paintChalkboard(const Iso& iso, Spot foot, std::string_view subject) {
    Canvas& c = iso.canvas;
    iso.line({foot + Spot{10, -12, 0}, foot + Spot{10, -4, 38}}).tube(color::brown, 3);
    // The board leans back: .18 in y for each unit of height takes its top, 40 up, from y = 4 to
    // -3.2, close to the strut that ends behind it at -4.
    iso.onPlane(foot + Spot{-13, 4, 0}, {1, 0, 0}, {0, .18, -1}, [&] {
        c.path({2, 0}).lineTo({2, -10}).moveTo({24, 0}).lineTo({24, -10}).tube(color::wood, 4);
        c.rect(0, -40, 26, 33, 3).fill(0x46645A).tube(color::wood, 4);
        c.emoji(subject, {13, -24}, 18);
    });
}

void paintParasol(const Iso& iso, Spot foot, Color color) {
    iso.line({foot, foot + Spot{0, 0, 80}}).tube(color::white, 4);
    iso.cylinder(foot + Spot{0, 0, 24}, 16, 4, color::white);
    const Surface cloth = roundSurface(foot + Spot{0, 0, 68}, 30, 0, 26);
    iso.disc(foot + Spot{0, 0, 68}, 30).paint(color);
    paintCover(iso, cloth, Cover::Stripes, color);
}

void paintStreetLamp(const Iso& iso, Spot foot) {
    Canvas& c = iso.canvas;
    const Point head = iso.at(foot) - Point{0, 84};
    iso.taper(foot, 5, 3, 12, color::slate);
    c.line({iso.at(foot) - Point{0, 10}, head}).tube(color::slate, 4.5);
    c.lit([&] { c.circle(head, 9).paint(c.isNight() ? color::white : color::lamp); });
    c.arc(head - Point{0, 5}, 10, 8, pi, 2 * pi).close().paint(color::slate);
    if (c.isNight()) c.glow(head, 28);
}

void paintBanner(const Iso& iso, Spot foot, Color cloth) {
    Canvas& c = iso.canvas;
    iso.line({foot, foot + Spot{0, 0, 100}}).tube(color::beige, 3.5);
    iso.onPlane(foot, {0, 1, 0}, {0, 0, -1}, [&] {
        c.rect(1, -96, 20, 66, 2).paint(cloth);
        for (const double y : {-82, -63, -44}) c.circle({11, y}, 4.6).fill(color::white);
    });
}

void paintFlag(Canvas& c, Point foot, double height, Color cloth, int step) {
    const Point top = foot - Point{0, height};
    // Odd and even steps bend the cloth opposite ways. The lower edge repeats the upper one 28
    // further down, in reverse order, so a change to one needs the same in the other.
    const double wave = step % 2 ? 9 : -9;
    c.path(top)
        .curveTo(top + Point{16, -wave}, top + Point{30, wave}, top + Point{46, 2})
        .lineTo(top + Point{46, 30})
        .curveTo(top + Point{30, 28 + wave}, top + Point{16, 28 - wave}, top + Point{0, 28})
        .close()
        .paint(cloth);
    c.star(top + Point{23, 15}, 8).fill(color::white);
    c.line({foot, top}).tube(color::silver, 4);
    c.circle(top, 4).paint(color::gold);
}

void paintLantern(Canvas& c, Point centre, Color paper) {
    c.rectAround(centre, 11, 31, 2).fill(color::black);
    c.lit([&] {
        c.ellipse(centre, 10.5, 12.5).paint(c.isNight() ? paper.mixed(color::lamp, .35) : paper);
        c.ellipse(centre - Point{1, 0}, 4.5, 9.5).fill(c.isNight() ? color::cream : paper.lighter(.3));
    });
    if (c.isNight()) c.glow(centre, 26, color::orange, .45);
}

void paintSmoke(Canvas& c, Point source, int step) {
    c.above([&] {
        for (int i = 0; i < 3; ++i) {
            // A puff ages by .35 per step up to .7, then every third step puts it back at age i.
            // The puff behind it has reached i - .3 by then, so the column seems to rise on
            // without a jump.
            const double age = i + step % 3 * .35, radius = 7 + age * 3.5;
            const Point at = source + Point{std::sin(age * 2) * 7, -8 - age * 19};
            // Puffs that would reach y = 0 or beyond are left out whole.
            if (at.y > radius) c.puff(at, radius * 1.2, radius, 6, age).fill(color::white.faded(.92 - age * .14));
        }
    });
}

void paintFlame(Canvas& c, Point foot, double height, Color color, int step) {
    const double lean = step % 2 ? .08 : -.08;
    const auto tongues = [&](double size, Color shade) {
        // Points are fractions of the size, measured from the foot, so the three tongues share one
        // foot and nest. At size 100 and an odd step the middle tip lies 12.8 to the right and 106
        // up.
        const auto at = [&](double x, double y) { return foot + Point{x, y} * size; };
        c.path(foot)
            .curveTo(at(-.5, 0), at(-.52, -.36), at(-.36 + lean, -.7))
            .curveTo(at(-.3, -.56), at(-.24, -.5), at(-.17, -.5))
            .curveTo(at(-.2, -.74), at(-.08, -.92), at(lean * 1.6, -1.06))
            .curveTo(at(.03, -.8), at(.16, -.72), at(.2, -.5))
            .curveTo(at(.27, -.52), at(.31, -.6), at(.33 + lean, -.76))
            .curveTo(at(.54, -.4), at(.5, 0), foot)
            .fill(shade);
    };
    c.lit([&] {
        tongues(height, color);
        tongues(height * .68, color.lighter(.5));
        tongues(height * .36, color::white);
    });
    c.glow(foot - Point{0, height * .4}, height, color, .35);
}

}  // namespace art
