/*
 * Draws seasonal ornaments, one function per model, which festiveModels hands out by name. Most
 * stand on the ground with a shadow and are built up in layers, so the order of the calls decides
 * what hides what. The models share two supports: trestle carries the round heavy things, and
 * holder is the vase for things on a stick. Movement comes from the Thing's sway, phase and step,
 * often with an offset per part so that the parts do not move together.
 */
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// The ornaments of the seasons and what flies above them.
namespace art::things {
namespace {

using namespace color;

void trestle(const Thing& t, double height, double reach) {
    t.shadow(reach * 1.8, reach * 1.8);
    // Two crossed pairs of beams, the far one first. What rests on them is painted afterwards by
    // the caller.
    for (const double y : {-reach * .7, reach * .7})
        t.iso.line({{-reach, y, 0}, {reach, y, height}})
            .moveTo(t.at({reach, y, 0}))
            .lineTo(t.at({-reach, y, height}))
            .tube(timber, 13);
}

void drum(Thing& t) {
    trestle(t, 80, 42);
    // The barrel is a stack of 46 discs about 2 apart, painted from the far end to the near one.
    // The radius falls from 64 in the middle to about 54.3 at the ends.
    spread(46, -44, 44, [&](double y, int) {
        const double radius = 64 - y * y * .005;
        t.facingLeft({0, y, 116}, [&] {
            t.c.circle({}, radius).gradient({0, -radius}, {radius, 30}, {{0, red.lighter(.2)}, {1, wine}});
        });
    });
    // The skin lies at y = 45, just in front of the last disc, and its radius of 55 covers that
    // disc.
    t.facingLeft({0, 45, 116}, [&] {
        t.c.circle({}, 55).paint(cream);
        for (int i = 0; i < 16; ++i) t.c.circle(polar(49, i * pi / 8), 2.6).fill(black);
        // Steps of 2.1 are about a third of a turn, so the three leaves form a whirl.
        for (int i = 0; i < 3; ++i) t.c.leaf(polar(4, i * 2.1), polar(34, i * 2.1 + .9), 20).fill(wine);
    });
}

void fireworksBall(Thing& t) {
    trestle(t, 110, 62);
    // The fuse starts at -310, inside the ball whose top is at -318, so the ball must be painted
    // after it.
    t.c.path({0, -310}).curveTo({0, -370}, {40, -380}).tube(straw, 9);
    t.c.star({48, -386}, 34, 8, .45).ball(orange);
    t.c.circle({0, -196}, 122).ball(beige).clip([&] {
        for (const int width : {50, 96}) t.c.ellipse({0, -196}, width, 122).stroke(wood, 3);
        t.c.rectAround({0, -190}, 92, 168, 5).fill(white).stroke(red, 6);
    });
    t.c.text("花\n火", {0, -190}, {.size = 64, .color = red});
}

void shipsWheel(Thing& t) {
    t.shadow(70);
    basin(t, {}, 76, 22, navy);
    t.iso.taper(up(22), 30, 15, 240, timber);
    // Narrows and shears the flat drawing, so that the wheel seems turned to one side.
    t.c.mapped({0, -290}, {.92, -.2}, {0, 1}, [&] {
        // The spokes reach 160, past the rim at 116, and form the handles. Rim and hub follow, to
        // cover the crossings.
        for (int i = 0; i < 8; ++i) {
            t.c.line({{}, polar(160, i * pi / 4)}).tube(gold, 15);
            t.c.circle(polar(164, i * pi / 4), 14).ball(gold);
        }
        t.c.circle({}, 116).tube(gold, 30).stroke(yellow, 9);
        t.c.circle({}, 42).ball(gold);
        t.badge({}, 50);
    });
}

void barberPole(Thing& t) {
    t.shadow(26);
    t.iso.taper({}, 24, 12, 60, silver);
    // The stripes are drawn from -30 to 30, wider than the pole's radius of 19, and the clip trims
    // them to the glass. They lie 30 apart and are 13 wide, so white shows between red and blue.
    t.iso.taperShape(up(62), 19, 19, 150).column(white).clip([&] {
        spread(8, -30, -240, [&](double y, int i) {
            t.c.line({{-30, y + 16}, {30, y - 16}}).stroke(i % 2 ? red : blue, 13);
        });
    });
    t.iso.cylinder(up(210), 23, 12, silver);
    t.ball(up(244), 25, white);
}

void balloon(Thing& t) {
    const Point at{4 * t.sway(), -t.number("tall", 380) + 4 * t.sway(.2)};
    // The shadow is a drawing of its own: in that case nothing else is painted.
    if (t.is("shadow")) return t.shadow(40 + 3 * t.sway());
    t.iso.cylinder({}, 14, 16, stone);
    t.c.line({{0, -16}, at}).stroke(timber, 2);
    if (t.has("banner")) t.c.rect(at.x - 22, at.y + 90, 44, 190, 3).paint(white);
    if (t.has("banner")) t.c.text("大\n吉\n日\n★", at + Point{0, 185}, {.size = 38, .color = t.color()});
    // With ears, a sitter takes the place of the round balloon. It stands on its origin and is
    // about 170 high, so at 1.25 it reaches from 80 below the balloon's centre to about 130 above.
    if (t.has("ears")) return t.c.at(at + Point{0, 80}, 1.25, [&] { sitter(t); });
    if (t.has("tooth")) {
        t.c.at(at, 1, [&] {
            t.c.blob({{0, -46},
                      {44, -60},
                      {66, -20},
                      {48, 44},
                      {28, 70},
                      {0, 30},
                      {-28, 70},
                      {-48, 44},
                      {-66, -20},
                      {-44, -60}})
                .ball(white);
        });
        return smile(t.c, at - Point{0, 12}, 56);
    }
    t.c.circle(at, 70).ball(t.color()).clip([&] { t.c.ellipse(at, 22, 70).fill(white.faded(.9)); });
}

void carpStreamers(Thing& t) {
    t.shadow(22, {-30, 30, 0});
    t.post({-30, 30, 0}, 336, 9, beige);
    t.c.star({-60, -340}, 17, 8).ball(gold);
    spread(3, -292, -160, [&](double y, int i) {
        // Each streamer down the pole is shorter and thinner: lengths 210, 176, 142 and girths 26,
        // 23, 20. The offset in sway keeps them out of step.
        const double length = 210 - i * 34, wave = 11 * t.sway(i * .4), girth = 26 - i * 3;
        t.c.at({-52, y}, 1, [&] {
            // The body's control points move by -wave while the tail moves by +wave, so the cloth
            // ripples instead of shifting as a whole. The point at .92 of the length cuts the
            // notch in the tail.
            t.c.path({0, -girth * .7})
                .curveTo({length * .4, -girth * 1.6 - wave}, {length * .8, wave - 8})
                .lineTo({length, wave - girth})
                .lineTo({length * .92, wave})
                .lineTo({length, wave + girth})
                .lineTo({length * .8, wave + 8})
                .curveTo({length * .4, girth * 1.6 - wave}, {0, girth * .7})
                .close()
                .paint(t.color(i));
            spread(4, 48, length * .66, [&](double x, int) {
                for (const int row : {-8, 8}) t.c.arc({x, row}, 9, 8, -1.4, 1.4).stroke(white, 2.4);
            });
            t.c.circle({22, -3}, 6).tube(white, 9).fill(black);
        });
    });
}

void kite(Thing& t) {
    const Point at{90 + 8 * t.sway(), -196 + 5 * t.sway(.3)};
    t.shadow(20, {0, 220, 0});
    t.post({0, 220, 0}, 46, 16, wood);
    // The string runs to the kite's centre and is painted first, so that the kite hides its end.
    t.c.path(t.at({0, 220, 40})).curveTo({-40, 10}, at).stroke(timber, 2);
    t.c.rotated(at, .2 + .05 * t.sway(), [&] {
        // The tails start 90 below the centre, under the sheet whose lower edge is at 105.
        for (const int x : {-60, 60})
            t.c.path(at + Point{x, 90})
                .curveTo(at + Point{x + 50 * t.sway(), 160}, at + Point{x, 200}, at + Point{x + 90, 240})
                .tube(white, 11);
        t.c.rectAround(at, 180, 210, 3).fill(red).tube(beige, 7);
        t.c.circle(at, 74).paint(white);
        t.c.text("龍", at, {.size = 104, .color = navy});
    });
}

// A vase that reaches 56 above the ground. Callers paint it after whatever should stick inside it.
void holder(const Thing& t, Color color) {
    t.shadow(28);
    t.box({}, 48, 48, 8, black);
    t.iso.cylinder(up(8), 15, 48, color);
}

void luckyArrows(Thing& t) {
    // The upright arrow comes last, to lie over the two that lean by .26 to either side.
    for (const double angle : {-.26, .26, 0.})
        t.c.rotated({0, -20}, angle, [&] {
            t.c.line({{0, -30}, {0, -204}}).tube(red, 6);
            t.c.polygon({{0, -140}, {-14, -156}, {-14, -206}, {0, -192}, {14, -206}, {14, -156}}).paint(white);
            t.ball(up(112), 8, gold);
        });
    holder(t, green);
}

void battledore(Thing& t) {
    holder(t, wood);
    t.c.polygon({{-9, -50}, {-9, -84}, {-30, -92}, {-42, -216}, {42, -216}, {30, -92}, {9, -84}, {9, -50}})
        .fill(red)
        .tube(gold, 5);
    t.badge({0, -156}, 58);
}

void luckyRake(Thing& t) {
    // The angles lie evenly about straight up, -pi / 2, so the prongs fan out the same to the left
    // and right.
    spread(9, -2.5, -.64, [&](double angle, int) {
        t.c.line({{0, -96}, Point{0, -96} + polar(124, angle)}).tube(straw, 8);
    });
    t.post(up(40), 70, 10, green);
    holder(t, wood);
    strew(7, {0, -160}, 66, 34, [&](Point at, int i) { t.badge(at, 44, i); });
    sacredRope(t.c, {-50, -122}, {50, -122}, 9);
}

void riceFlowers(Thing& t) {
    spread(6, -104, 104, [&](double x, int k) {
        const Point top{x * .3, -250 + std::abs(x) * .5}, end{x, -170 + std::abs(x) * .7};
        t.c.path({0, -50}).curveTo(top, end).tube(timber, 4);
        // The nested calls of towards give the point at v on the quadratic curve from (0, -50) by
        // way of top to end, which keeps the blossoms on their twig. As v starts at .4, the lower
        // part stays bare, and 1 is the tip.
        spread(5, .4, 1, [&](double v, int i) {
            t.c.circle(Point{0, -50}.towards(top, v).towards(top.towards(end, v), v), 7)
                .ball((i + k) % 2 ? pink : white);
        });
    });
    holder(t, navy);
}

void foldingFan(Thing& t) {
    // The folds start .232 apart and each is .232 wide, so they join without gaps. The last ends
    // near -.3, where the black part below ends too.
    spread(11, -2.85, -.53, [&](double angle, int i) {
        t.c.path({0, -40}).arc({0, -40}, 132, 132, angle, angle + .232).close().paint(gold.toned(i % 2 ? -.12 : .2));
    });
    t.c.arc({0, -40}, 46, 46, -2.85, -.3).lineTo({0, -40}).close().paint(black);
    t.c.circle({0, -126}, 28).fill(red);
    holder(t, black);
}

void pinwheel(Thing& t) {
    t.shadow(14);
    t.post({}, 130, 6, straw);
    for (int i = 0; i < 4; ++i)
        t.c.rotated({0, -136}, (i + t.phase()) * pi / 2, [&] {
            t.c.path({0, -136}).lineTo({0, -186}).curveTo({40, -166}, {0, -136}).paint(i % 2 ? red : coral);
        });
    t.ball(up(136), 6, yellow);
}

void snowDome(Thing& t) {
    t.shadow(66);
    t.iso.taper({}, 66, 54, 40, red);
    t.shine([&] {
        // The globe reaches down to -30, into the base that is 40 high, so it is painted after the
        // base. The clip keeps the snow inside the glass.
        t.c.circle({0, -134}, 104).ball(t.lightsOn() ? blue : sky).clip([&] {
            t.c.ellipse({0, -40}, 110, 44).fill(snow);
        });
        t.stand({-34, -64}, 104);
        t.stand({40, -58}, 70, 1);
        t.c.arc({0, -134}, 88, 88, 3.5, 4.3).stroke(white, 7);
    });
    t.glow({0, -134}, 150, sky, .3);
}

void snowfall(Thing& t) {
    t.c.setOutline(0);
    strew(22, {}, 78, 62, [&](Point at, int i) {
        // Flakes sink by 2.5 with each step and drift sideways, each with its own offset. Their
        // radii are 2.5, 3.5 and 4.5 in turn.
        t.c.circle(at + Point{4 * t.sway(i * .2), t.step * 2.5 - 8}, 2.5 + i % 3).fill(white);
    });
}

void boardTree(Thing& t) {
    t.shadow(50);
    t.box({}, 60, 60, 14, timber);
    t.post(up(14), 270, 14, timber);
    // The width is half a board, so the boards shrink from 216 to 48. They lie 33 apart and are 25
    // high, which leaves the post visible between them.
    spread(7, 108, 24, [&](double width, int i) {
        t.c.rotated({0, -66 - i * 33}, i % 2 ? .06 : -.06, [&] {
            t.c.rectAround({0, -66 - i * 33}, 2 * width, 25, 4).paint(i % 2 ? wood : beige);
        });
        bulb(t, {(i % 2 ? .6 : -.6) * width, -66 - i * 33}, 7, i % 2 ? red : green);
    });
    t.shine([&] { t.c.star({0, -304}, 28).ball(yellow); });
}

void christmasPyramid(Thing& t) {
    t.shadow(66);
    spread(3, 64, 32, [&](double radius, int tier) {
        t.iso.cylinder(up(tier * 88), radius, 12, wood);
        // The posts start on the disc, 12 up, and are 76 high, so they end at 88, where the next
        // tier begins. Their opposite x and y put both at the same depth.
        for (const double side : {-1, 1}) t.post({side * radius * .5, -side * radius * .5, tier * 88 + 12}, 76, 8, red);
        t.stand({radius * .3 * t.sway(tier * .5), -tier * 88 - 4}, 46, tier);
    });
    t.iso.cone(up(262), 32, 44, wood);
    // Eight blades run from the hub to a circle of radius 62, and the phase turns that circle.
    ring(
        8, 62,
        [&](Spot at, int) {
            t.c.leaf({0, -312}, t.at(at + up(312)), 20).paint(beige);
        },
        t.phase());
    for (const int x : {-66, 66}) {
        t.c.rect(x - 5, -26, 10, 30, 2).column(white);
        flame(t, {x, -26}, 20);
    }
}

void christmasBell(Thing& t) {
    t.shadow(54);
    t.c.path({-92, 0}).curveTo({-110, -280}, {110, -280}, {92, 0}).tube(pine, 14);
    // The clapper comes before the bell, whose lower edge then hides its upper part.
    t.c.circle({0, -34}, 15).ball(gold.darker(.2));
    t.c.path({-66, -50})
        .curveTo({-34, -80}, {-60, -176}, {0, -176})
        .curveTo({60, -176}, {34, -80}, {66, -50})
        .curveTo({0, -26}, {-66, -50})
        .column(gold);
    bow(t.c, {0, -186}, 38, red);
}

}  // namespace

Models festiveModels() {
    return {{"drum", drum},
            {"fireworksBall", fireworksBall},
            {"shipsWheel", shipsWheel},
            {"barberPole", barberPole},
            {"balloon", balloon},
            {"carpStreamers", carpStreamers},
            {"kite", kite},
            {"luckyArrows", luckyArrows},
            {"battledore", battledore},
            {"luckyRake", luckyRake},
            {"riceFlowers", riceFlowers},
            {"foldingFan", foldingFan},
            {"pinwheel", pinwheel},
            {"snowDome", snowDome},
            {"snowfall", snowfall},
            {"boardTree", boardTree},
            {"christmasPyramid", christmasPyramid},
            {"christmasBell", christmasBell}};
}

}  // namespace art::things
