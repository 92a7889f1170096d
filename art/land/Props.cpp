/*
 * Builds the things that stand in the backgrounds. The factories return a Prop at once, made of
 * two measures and a function that paints later with an Iso pen and a Random. Arguments are
 * captured by value, so the lists and colours outlive the call. Painting is layered, later strokes
 * covering earlier ones, which is why shadow and spilled light come first and roofs, signs and
 * hubs late. Random picks depend on the order of draws, so a draw that is added or moved changes
 * those after it. The mountain and the skyline are painted directly on a canvas instead.
 */
#include "land/Props.h"

#include "buildings/Storeys.h"
#include "buildings/Yard.h"

namespace art::prop {
namespace {

// Moving along +x and -y by the same amount shifts the disc sideways to the right on the screen: a
// radius of 46 gives 6.9 each way.
void shade(const Iso& iso, double radius) {
    iso.disc({radius * .15, -radius * .15, 0}, radius).fill(color::shadow.faded(.12));
}

// The rectangle starts at the near-hidden low x of the box and reaches 34 beyond its high x, so
// the shadow falls to the same side as that of the discs.
void shade(const Iso& iso, const Box& box) {
    iso.onFloor(0, [&] {
        iso.canvas.rect(box.low.x, box.low.y - 6, box.size().x + 34, box.size().y + 16, 10)
            .fill(color::shadow.faded(.13));
    });
}

void paintOfficeWindow(Canvas& c, const Panel& p, bool inUse) {
    Shape pane = c.rect(p.x, p.y, p.width, p.height, 3);
    if (c.isNight() && inUse) return c.lit([&] { pane.fill(color::lamp); });
    pane.paint(color::ice);
}

// What falls from the windows on the ground round a house.
void spillLight(const Iso& iso, double radius) {
    // By day nothing is painted. The mapping halves the height, so a radius of 230 becomes a pool
    // 115 high, which lies flat on the ground; the light keeps its strength for the first 30% of
    // the radius and then fades to nothing at the rim.
    Canvas& c = iso.canvas;
    if (!c.isNight()) return;
    c.mapped({0, 20}, {1, 0}, {0, .5}, [&] {
        c.lit([&] {
            c.circle({}, radius).radial({}, radius, {{.3, color::lamp.faded(.34)}, {1, color::lamp.faded(0)}});
        });
    });
}

}  // namespace

Prop tree(Colors crowns, std::optional<Color> fruit) {
    return {58, 210, [=](const Iso& iso, Random& random) {
                shade(iso, 46);
                paintRoundTree(iso, {}, 215, random.pick(crowns));
                // The condition also tests the fruit, so a tree without one skips the loop. A turn
                // of 2.4 radians per fruit with a root for the radius spreads them evenly, as in a
                // sunflower: the first lies 15.5 from the middle of the crown, the seventh 51.
                for (int i = 0; fruit && i < 7; ++i)
                    iso.canvas.circle(Point{0, -128} + polar(20 * std::sqrt(i + .6), i * 2.4), 9).fill(*fruit);
            }};
}

Prop fir(bool snowy) {
    return {46, 240, [=](const Iso& iso, Random& random) {
                shade(iso, 42);
                paintFir(iso, {}, 245, color::pine.lighter(random.between(0, .16)), snowy);
            }};
}

Prop gardenPine() {
    return {70, 190, [](const Iso& iso, Random& random) {
                Canvas& c = iso.canvas;
                // One sign mirrors trunk and pads together. Used on only one of them, it would
                // leave the pads hanging beside the bends.
                const double lean = random.chance(.5) ? 1 : -1;
                shade(iso, 48);
                c.curve({{0, 0}, {lean * 18, -50}, {lean * -14, -100}, {lean * 6, -156}}).tube(color::brown, 18);
                for (const Point pad : {Point{46, -76}, Point{-42, -112}, Point{8, -162}})
                    c.puff({pad.x * lean, pad.y}, 52, 26, 9).vertical(color::leaf, color::pine).edge();
            }};
}

Prop palm() {
    return {44, 240, [](const Iso& iso, Random& random) {
                shade(iso, 34);
                paintPalm(Iso(iso.canvas, {}, random.chance(.5)), {}, 235);
            }};
}

Prop bush(Colors blossoms) {
    return {34, 56, [=](const Iso& iso, Random& random) { paintBush(iso, {}, 38, random.pick(blossoms)); }};
}

Prop rock(Color color) {
    return {48, 64, [=](const Iso& iso, Random& random) {
                shade(iso, 42);
                iso.canvas.blob({{-48, 4}, {-34, -40}, {random.around(14), -62}, {40, -34}, {48, 6}, {0, 18}})
                    .column(color);
                iso.canvas.blob({{22, 18}, {34, -10}, {60, -8}, {66, 16}}).column(color.lighter(.12));
            }};
}

Prop emoji(Wares choice, double size) {
    return {size * .55, size, [=](const Iso& iso, Random& random) {
                shade(iso, size * .28);
                // Drawn in a statement of its own: the order in which the arguments of a call are
                // evaluated is unspecified, so two draws within the call could swap and change the
                // picture.
                const bool mirrored = random.chance(.5);
                iso.canvas.emojiOn(random.pick(choice), {0, 6}, size, {.outline = 1.6, .mirrored = mirrored});
            }};
}

Prop swimmer(Wares choice, double size) {
    return {size * .84, size * .6, [=](const Iso& iso, Random& random) {
                // A ring of foam takes the place of the shadow, and the emoji covers its middle.
                iso.disc({}, size * .42).fill(color::white.faded(.3)).stroke(color::white.faded(.7), 5);
                const bool mirrored = random.chance(.5);
                iso.canvas.emojiOn(random.pick(choice), {0, size * .08}, size, {.outline = 1.6, .mirrored = mirrored});
            }};
}

Prop house(Front front, Walls walls, Roof roof, Cover cover, Colors wallColors, Colors roofColors, Wares signs) {
    return {150, 230, [=](const Iso& pen, Random& random) {
                const Iso iso(pen.canvas, {}, random.chance(.5));
                const Color wall = random.pick(wallColors), top = random.pick(roofColors);
                const Look look{.front = front, .walls = walls, .wall = wall, .trim = top, .wares = {""}};
                Box box = Box::on({}, 120, random.between(130, 175), 108);
                shade(iso, box);
                spillLight(iso, 230);
                paintGroundFloor(iso, box, look);
                // The box is replaced inside the call, so the roof below sits on the upper floor
                // if there is one and on the ground floor otherwise.
                if (random.chance(.4)) paintUpperFloor(iso, box = box.stacked(58), look);
                const Spot peak = paintRoof(iso, box, {roof, cover, top, wall}, 56);
                // The test for an empty list comes first, so that nothing is drawn from the
                // generator or picked from a list without signs.
                if (!signs.empty() && random.chance(.6))
                    iso.canvas.emojiOn(random.pick(signs), iso.at(peak), 110, {.outline = 2});
            }};
}

Prop highRise(Colors colors) {
    return {150, 460, [=](const Iso& iso, Random& random) {
                const Color color = random.pick(colors);
                // The height is a multiple of the 56 between rows of windows, so that each storey
                // gets one row. Change both together.
                const Box box = Box::on({}, 135, 135, 56 * (4 + random.below(4)));
                shade(iso, box);
                spillLight(iso, 230);
                iso.box(box, color);
                for (const Side side : {Side::Left, Side::Right}) {
                    iso.onWall(box, side, [&](double width, double height) {
                        // With four storeys the wall is 224 high and y takes 16, 72, 128 and 184;
                        // the next, 240, is past the limit of 194. The limit keeps a row from
                        // being cut by the roof.
                        for (double y = 16; y < height - 30; y += 56)
                            for (const Panel& p : rowOfPanels(width, {0, y, 27, 32}, 12))
                                paintOfficeWindow(iso.canvas, p, random.chance(.6));
                    });
                }
                paintRoof(iso, box, {Roof::Flat, Cover::Plain, color.darker(.15)}, 0);
            }};
}

Prop pagoda(int tiers, Color walls, Color roofs) {
    return {190, 110. * tiers + 120, [=](const Iso& iso, Random&) {
                const Look look{.front = Front::Curtain, .wall = walls, .trim = color::timber};
                const RoofStyle roof{Roof::Curved, Cover::Tiles, roofs};
                const Box plinth = Box::on({}, 200, 200, 26);
                shade(iso, plinth);
                paintWalls(iso, plinth, Walls::Stone, color::stone, color::stone);
                Box storey = plinth.grown(-22).stacked(92);
                // Runs once less than there are tiers, as the top storey gets the tent roof
                // instead of a skirt. With one tier the loop is skipped.
                for (int tier = 1; tier < tiers; ++tier) {
                    paintUpperFloor(iso, storey, look);
                    paintSkirtRoof(iso, storey.grown(14), roof, 22);
                    // The next storey is narrower and starts 12 above the last one, which leaves
                    // room for the skirt roof. If a storey ends at 118, the next goes from 130 to
                    // 216.
                    storey = storey.grown(-8).between(storey.high.z + 12, storey.high.z + 98);
                }
                paintUpperFloor(iso, storey, look);
                const Spot peak = paintRoof(iso, storey.grown(12), {Roof::Tent, Cover::Tiles, roofs}, 70);
                iso.line({peak, peak + Spot{0, 0, 80}}).tube(color::gold, 9);
            }};
}

Prop shrineGate() {
    return {100, 220, [](const Iso& iso, Random&) {
                Canvas& c = iso.canvas;
                // The plane stands upright: its x runs along the floor's y, and its y points down,
                // so that -170 is 170 above the ground.
                iso.onPlane({}, {0, 1, 0}, {0, 0, -1}, [&] {
                    // The factor makes the posts lean inwards, from 56 at the foot to 50.4 at the
                    // top.
                    for (const double x : {-56, 56}) c.line({{x, 0}, {x * .9, -170}}).tube(color::red, 19);
                    c.line({{-76, -128}, {76, -128}}).tube(color::red, 15);
                    c.curve({{-92, -178}, {0, -168}, {92, -178}}).tube(color::red, 18);
                    c.curve({{-100, -194}, {0, -182}, {100, -194}}).tube(color::black, 13);
                });
            }};
}

Prop windmill() {
    return {140, 440, [](const Iso& iso, Random& random) {
                Canvas& c = iso.canvas;
                const double turn = random.around(pi);
                shade(iso, 78);
                iso.taper({}, 66, 42, 230, color::cream);
                iso.dome({0, 0, 230}, 47, 70, color::brick);
                paintDoor(c, {-20, -30, 40, 72}, color::green, true);
                const Point hub{-22, -226};
                // The hub is a point of the canvas and not of the floor, so the sails turn flat in
                // the picture, a quarter turn apart. Each lattice runs from 44 to 174 along its
                // spar, which ends at 182.
                for (int sail = 0; sail < 4; ++sail) {
                    c.rotated(hub, turn + sail * pi / 2, [&] {
                        paintLattice(c, {hub.x + 44, hub.y + 3, 130, 38}, color::brown);
                        c.line({hub, hub + Point{182, 0}}).tube(color::timber, 9);
                    });
                }
                // Comes last to hide where the four spars meet.
                c.circle(hub, 14).ball(color::red);
            }};
}

Prop lighthouse() {
    return {100, 460, [](const Iso& iso, Random&) {
                iso.cylinder({}, 66, 22, color::stone);
                // Each band is as wide at its foot as the one below is at its top, 44 for the
                // second, so the wall tapers without steps. Five bands of 58 on a base of 22 end
                // at 312, where the gallery starts; another number of bands means moving
                // everything above.
                for (int band = 0; band < 5; ++band)
                    iso.taper({0, 0, 22 + band * 58}, 48 - band * 4, 44 - band * 4, 58,
                              band % 2 ? color::red : color::white);
                iso.cylinder({0, 0, 312}, 38, 12, color::navy);
                iso.canvas.lit([&] { iso.cylinder({0, 0, 324}, 22, 50, color::lamp); });
                if (iso.canvas.isNight()) iso.canvas.glow(iso.at({0, 0, 350}), 150);
                iso.cone({0, 0, 374}, 32, 56, color::red);
            }};
}

Prop hotPool() {
    return {230, 90, [](const Iso& iso, Random& random) {
                Canvas& c = iso.canvas;
                constexpr Color waters[] = {0x8FE3E0, 0x7CCBF0, 0xB8EBDD, 0xF2A98A};
                const Color water = random.pick(waters);
                iso.disc({}, 140).fill(water);
                iso.disc({}, 90).fill(water.lighter(.3));
                // The stones go from the back to the front, alternating between both sides, so
                // nearer ones overlap those behind. The integer division gives 0, 1, 1, 2, 2 and
                // so on: the first stone lies at the farthest point, the last at 11 * pi / 11,
                // right opposite, and the 22 close the circle.
                for (int i = 0; i < 22; ++i) {
                    const Point stone = polar(140, 1.25 * pi + (i % 2 ? 1 : -1) * ((i + 1) / 2) * pi / 11);
                    c.ellipse(iso.at({stone.x, stone.y, 6}), random.between(27, 36), 21).ball(color::stone);
                }
                // Steam: each puff is higher, larger and fainter than the last, with the opacity
                // going from .62 to .30.
                for (int i = 0; i < 5; ++i)
                    c.puff({random.around(90), -20 - i * 38}, 44 + i * 6, 28 + i * 3, 7, i)
                        .fill(color::white.faded(.62 - i * .08));
            }};
}

Prop parasol() {
    return {70, 170, [](const Iso& iso, Random& random) {
                shade(iso, 50);
                iso.canvas.at({}, 1.7, [&] { paintParasol(iso, {}, random.pick(color::rainbow)); });
            }};
}

Prop bridge(double length, Color color, bool riverAlongU) {
    return {
        length, 60, [=](const Iso& pen, Random&) {
            const Iso iso(pen.canvas, {}, !riverAlongU);
            // Takes two fractions from 0 to 1. The arch touches the ground at both ends and is 62
            // high at .5; boards, beams and posts all use it, so they stay together if the curve
            // changes.
            const Surface deck = [=](double across, double down) {
                return Spot{(across - .5) * length, (down - .5) * 120, 62 * std::sin(across * pi)};
            };
            iso.onFloor(0, [&] { iso.canvas.rectAround({0, 10}, length * .86, 120).fill(color::shadow.faded(.16)); });
            paintCover(iso, deck, Cover::Boards, color::wood.lighter(.2));
            for (const double side : {0, 1}) {
                Spots beam, rail;
                // Nine posts, both ends included. The fifth has 4 / 8. = .5 and stands on the
                // crown; the dot keeps this from being an integer division.
                for (int post = 0; post <= 8; ++post) {
                    beam.push_back(deck(post / 8., side));
                    rail.push_back(beam.back() + Spot{0, 0, 36});
                    iso.line({beam.back(), rail.back() + Spot{0, 0, 8}}).tube(color, 10);
                }
                iso.line(beam).tube(color, 15);
                iso.line(rail).tube(color, 10);
            }
        }};
}

void mountain(Canvas& c, Point foot, double halfWidth, double height, Color rock, Color cap, double slope) {
    // Here x counts in half widths from the axis and y in heights above the foot. The slope tilts
    // the foot fully and the summit not at all: with a half width of 200 and a slope of .1 the
    // right foot lies 20 lower, the peak stays.
    const auto at = [&](double x, double y) {
        return foot + Point{x * halfWidth, x * halfWidth * slope * (1 - y) - y * height};
    };
    c.path(at(-1.2, -.4))
        .lineTo(at(-1, 0))
        .curveTo(at(-.42, .42), at(-.11, .97))
        .curveTo(at(0, 1.03), at(.11, .97))
        .curveTo(at(.42, .42), at(1, 0))
        .lineTo(at(1.2, -.4))
        .fill(rock)
        .clip([&] {
            // Cap and shade reach beyond the rock on purpose, as the clip trims them to its
            // outline.
            c.polygon({at(-.5, .66), at(-.24, .6), at(-.15, .69), at(-.04, .55), at(.08, .68), at(.19, .58), at(.5, .7),
                       at(0, 1.3)})
                .fill(cap);
            c.polygon({at(.03, 1.1), at(.1, .6), at(.04, .4), at(.3, -.5), at(1.4, -.5), at(1, 1.1)})
                .fill(color::shadow.faded(.1));
        });
}

void skyline(Canvas& c, Landscape& land, Color color) {
    // A fixed seed of its own gives the same skyline at every repaint.
    Random random("skyline");
    // The paler row comes first and stands 31.5 higher on average, so that it shows behind the
    // nearer one.
    for (const double haze : {.45, .1}) {
        for (double x = -20; x < backgroundWidth; x += random.between(50, 84)) {
            const double top = land.horizonAt(x) - random.between(40, 100) - haze * 90;
            c.rect(x, top, 52, 260, 4).fill(color.lighter(haze));
            for (int i = 0; i < 12; ++i) {
                // Three columns and four rows: window 7 is in column 1 and row 2, at x + 21 and
                // top + 52.
                Shape window = c.rect(x + 8 + i % 3 * 13, top + 12 + i / 3 * 20, 8, 10);
                window.fill(color::white.faded(.5));
                // Computed rather than drawn, so the night uses up no random numbers and the
                // houses stay as they are by day. With a top of 100, windows 0 and 1 are lit and 2
                // is dark.
                if (c.isNight() && (i * 5 + int(top)) % 7 < 4)
                    c.lit([&] { window.fill(color::lamp.faded(.8 - haze)); });
            }
        }
    }
}

}  // namespace art::prop
