/*
 * Models of tall buildings, each a function that paints one frame onto a Thing. They build from
 * the ground up and from back to front, since later paint covers earlier paint, and the heights
 * are chosen so that parts overlap instead of leaving gaps. Some options replace the whole drawing
 * by a companion layer, such as a light beam, a garden or strings of lights. The list at the end
 * gives each model the name it is found by.
 */
#include "buildings/Facades.h"
#include "buildings/Roofs.h"
#include "things/Building.h"
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

// One storey with its roof, painted last so that the eaves cover the top of the walls. Call it for
// the lower storeys first: the next one stands partly inside this roof.
void templeStorey(Thing& t, const Box& walls, double roofHeight) {
    t.iso.box(walls, t.color());
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(walls, side, [&](double w, double h) {
            // Whole bays of at least 36. A wall 118 wide gets 3, centred near 22, 59 and 96; one
            // narrower than 36 stays plain.
            const int bays = int(w / 36);
            spread(bays, w * .5 / bays + 2, w - w * .5 / bays - 2, [&](double x, int i) {
                // Odd bays get a window and even ones a cream panel, so with an odd number of bays
                // both ends are panels.
                if (i % 2) return window(t, {x, h * .62}, 22, h * .42, t.color(2));
                t.c.rectAround({x, h * .62}, w / bays - 13, h * .5).paint(cream);
            });
        });
    t.iso.box(walls.grown(7).between(walls.low.z, walls.low.z + 9), t.color(2), t.color(2).faded(0));
    sweptRoof(t, walls.grown(28).stacked(roofHeight), t.color(1));
}

void pagoda(Thing& t) {
    t.shadow(160, 160);
    t.box({}, 164, 164, 20, stone);
    // Storeys are 134 apart, but walls and roof take 104 + 52 = 156, so each sinks 22 into the
    // roof below. The sides shrink by 10: 118, 108, 98, 88, 78.
    spread(5, 118, 78, [&](double side, int i) { templeStorey(t, Box::on(up(20 + i * 134), side, side, 104), 52); });
    // The top roof ends at 556 + 156 = 712, so the mast starts 6 inside it.
    t.post(up(706), 136, 8, gold);
    spread(6, 736, 812, [&](double z, int i) { t.iso.cylinder(up(z), 14 - i * 1.3, 5, gold); });
    t.ball(up(846), 10, gold);
}

// The pond lies round the pavilion's two sides in view and keeps within the lawn.
void pavilionGarden(Thing& t) {
    // The corners lie at height 6, the top of the lawn, and stay within its half side of 278.
    constexpr Spot shore[] = {{-212, 222, 6}, {-90, 232, 6}, {40, 214, 6},  {150, 232, 6},  {222, 222, 6},
                              {232, 150, 6},  {214, 40, 6},  {232, -90, 6}, {222, -212, 6}, {120, -226, 6},
                              {0, -130, 6},   {-130, 0, 6},  {-226, 120, 6}};
    t.box({}, 556, 556, 6, grass);
    Points water;
    for (const Spot spot : shore) water.push_back(t.at(spot));
    // The bank is stroked along the shore first; the water then covers its inner half.
    t.c.blob(water).tube(stone, 20);
    waterIn(t, t.c.blob(water), {0, 90}, 460);
    for (const int x : {-400, 400}) foliage(t.c, {x, -56}, 84, 60, x < 0 ? pine : red, 8);
    for (const Point at : {Point{-250, 96}, {250, 110}, {-96, 186}, {60, 214}}) rock(t.c, at, 70, 44, stone);
    t.glow({0, 90}, 200, gold, .3);
}

void goldenPavilion(Thing& t) {
    // The field is a picture of its own: the garden without the pavilion.
    if (t.is("field")) return pavilionGarden(t);
    t.c.at({0, -84}, 1.2, [&] {
        t.box({}, 210, 230, 12, timber);
        // Counts as the pavilion's own light, so at night it gets no floodlight.
        t.shine([&] {
            spread(3, 180, 112,
                   [&](double side, int i) { templeStorey(t, Box::on(up(12 + i * 108), side, side + 12, 84), 46); });
        });
        t.c.emojiOn("🐓", {0, -350}, 50, {.material = gold});
        // Climbs to the right with the animation, from {-132, -80} at step 1 to {0, -170} at step
        // 4; step 0 has none.
        if (t.step > 0) sparkle(t, {t.step * 44 - 176, -50 - t.step * 30}, 26);
    });
}

void lighthouseBeam(Thing& t, Point lamp) {
    // The beam's end runs round a flat ellipse, once per animation. At phase 0 it lies 340 to the
    // right of the lamp and 60 below, at phase .25 straight below by 150.
    const auto reach = [&](double turn) {
        const Point unit = polar(1, 2 * pi * t.phase() + turn);
        return lamp + Point{unit.x * 340, unit.y * 90 + 60};
    };
    t.c.above([&] {
        t.shine([&] {
            t.c.polygon({lamp, reach(-.25) - Point{0, 24}, reach(0), reach(.25) + Point{0, 24}})
                .gradient(lamp, reach(0), {{0, cream.faded(.85)}, {1, color::lamp.faded(0)}});
        });
    });
}

void lighthouse(Thing& t) {
    // Shared by the tower and its separate beam, so that the two meet when laid over each other.
    constexpr Point light{0, -782};
    if (t.has("beam")) return lighthouseBeam(t, light);
    t.shadow(88);
    t.iso.cylinder(up(-6), 84, 14, stone);
    t.iso.taperShape(up(8), 66, 40, 712).column(white).clip([&] {
        // The tower narrows by 26 over 712, which is .0365 per unit. Starting from 68 instead of
        // 66 makes the bands slightly too wide, and the clip trims them to the tower's outline. If
        // the taper changes, this factor must follow.
        for (const int z : {190, 520}) t.iso.taperShape(up(z), 68 - z * .0365, 65 - z * .0365, 80).column(red);
        // White starts where red ends, at 190 + 80 = 270 and 520 + 80 = 600, and is painted later
        // to cover the upper rim of the red.
        for (const int z : {270, 600}) t.iso.taperShape(up(z), 67 - z * .0365, 64 - z * .0365, 120).column(white);
    });
    t.shine([&] { t.c.arch(-80, -30, 36, 62).paint(t.lightsOn() ? lamp : blue); });
    window(t, {0, -377}, 26, 40, blue);
    t.iso.cylinder(up(716), 58, 12, red);
    t.shine([&] {
        t.iso.cylinder(up(730), 32, 72, t.pane());
        t.c.circle(light + Point{0, 14}, 17).ball(yellow);
    });
    // Angles from .15 to 3 cover just the front half of the gallery. Bars and rail come after the
    // lamp room because they stand before it.
    spread(7, .15, 3, [&](double a, int) {
        t.c.line({{78 * std::cos(a), 37 * std::sin(a) - 728}, {78 * std::cos(a), 37 * std::sin(a) - 752}})
            .tube(white, 4);
    });
    t.c.arc({0, -752}, 79, 37, 0, pi).tube(white, 5);
    t.iso.dome(up(812), 38, 40, red);
    t.ball(up(856), 8, gold);
    t.glow(light, 120);
    for (const Point at : {Point{88, 34}, {34, 62}, {-112, 14}}) rock(t.c, at, 62, 40, grey);
}

void sails(Thing& t, Spot hub, double length, Color cloth) {
    t.facingRight(hub, [&] {
        for (int i = 0; i < 4; ++i)
            t.c.rotated({}, (i + t.phase()) * pi / 2 + .3, [&] {
                // The cloth leaves the inner 22 % of the blade bare: at length 158 it starts at
                // about 35.
                t.c.rect(length * .22, 0, length * .78, length * .24).paint(cloth);
                t.c.at({length * .22, 0}, 1,
                       [&] { courses(t.c, length * .78, length * .24, length * .13, length * .24, wood); });
                t.c.line({{0, 0}, {length, 0}}).tube(timber, 8);
            });
        t.c.circle({}, 13).ball(red);
    });
}

void windmill(Thing& t) {
    // The light strings are a layer without the mill. They shorten as the tower narrows: half
    // widths 98, 85 and 72.
    if (t.has("strung"))
        return spread(3, -40, -200, [&](double y, int i) {
            fairyLights(t, {-98 + i * 13, y}, {98 - i * 13, y}, 22, 8);
        });
    t.box({}, 170, 350, 5, grass);
    for (const int y : {-140, -110, 112, 142})
        spread(6, -62, 62, [&](double x, int) {
            tuft(t.c, t.at({x, y, 5}), 20, leaf, 3);
            // The rows at -140 and 112 divide by 4 and are red; -110 and 142 leave a remainder and
            // are yellow.
            blossom(t.c, "cup", t.at({x, y, 28}), 9, y % 4 ? yellow : red);
        });
    t.iso.taperShape(up(5), 74, 46, 270).column(brick).clip([&] {
        t.c.at({-110, -280}, 1, [&] { courses(t.c, 220, 340, 34, 17, brick.lighter(.3)); });
    });
    paintDoor(t.c, {-44, -34, 44, 78}, teal, true);
    window(t, {-26, -130}, 26, 32);
    t.iso.dome(up(272), 52, 74, slate);
    // Last, because the hub sits 58 in front of the tower's axis and the blades pass before the
    // wall and cap.
    sails(t, {58, 0, 306}, 158, cream);
}

void tulipTower(Thing& t) {
    patch(t, 84, grass);
    for (const int side : {-1, 1}) t.c.leaf({0, 0}, {side * 130, -220}, 76).ball(leaf);
    t.iso.taper({}, 30, 16, 340, green);
    paintDoor(t.c, {-17, -40, 34, 58}, yellow, true);
    blossom(t.c, "cup", {0, -400}, 86, red);
    sails(t, {30, 0, 300}, 120, cream);
}

// People walk through these towers: the front is the same tower with its gateway cut out.
void gateway(Thing& t, const Box& base) {
    t.iso.onWall(base, Side::Right, [&](double w, double h) {
        Shape way = t.c.arch(w / 2 - 40, h - 132, 80, 134);
        if (t.is("front"))
            way.erase();
        else
            way.paint(black);
    });
}

void tower(Thing& t) {
    // Base up to 160, shaft up to 270, and the head from 276 to 376.
    const Box base = Box::on({}, 124, 124, 160), shaft = base.grown(-14).stacked(110),
              head = base.grown(-8).between(276, 376);
    // The front leaves the shadow to the other picture of the same tower.
    if (!t.is("front")) t.iso.shadow(base);
    // Each storey gets its skirt roof before the next is painted, so the upper walls stand in
    // front of it.
    for (const Box& storey : {base, shaft}) {
        paintWalls(t.iso, storey, t.has("bell") ? Walls::Planks : Walls::Stone, t.color(), t.color(2));
        paintSkirtRoof(t.iso, storey, {Roof::Hip, Cover::Tiles, t.color(1)}, 12);
    }
    gateway(t, base);
    t.iso.box(head, t.color());
    for (const Side side : {Side::Left, Side::Right}) {
        t.iso.onWall(head, side, [&](double w, double h) {
            // Ends this wall only; the black opening and the bell belong to bell towers.
            if (!t.has("bell")) return clockFace(t, {w / 2, h * .56}, 33);
            t.c.rect(14, 22, w - 28, h - 34).paint(black);
            blossom(t.c, "bell", {w / 2, 54}, 27, gold);
        });
    }
    const Spot crest = paintRoof(t.iso, head, {t.has("bell") ? Roof::Curved : Roof::Hip, Cover::Tiles, t.color(1)},
                                 t.has("bell") ? 70 : 96);
    // The emoji stands 14 below the crest, to sit on the roof instead of touching its tip, and
    // sinks 3 more per step.
    t.stand(t.at(crest) + Point{0, 14 + t.step * 3}, 60);
    if (t.has("lavender"))
        spread(9, -130, 130, [&](double x, int i) {
            // The row follows the two front edges of the footprint: 32 below the middle at x = 0,
            // rising to 26.5 above it at the ends.
            blossom(t.c, "spike", {x, 32 - std::abs(x) * .45}, 22, i % 2 ? purple : lilac);
        });
}

void church(Thing& t) {
    // The steeple starts at y = 23 and the nave ends at 40, so they interlock. The steeple is
    // nearer and must be painted after the nave.
    const Box nave = Box::on({0, -22, 0}, 116, 124, 130), steeple = Box::on({0, 54, 0}, 66, 62, 290);
    t.shadow(120, 170);
    paintWalls(t.iso, nave, Walls::Stone, t.color(), white);
    t.iso.onWall(nave, Side::Right, [&](double w, double) {
        spread(3, 12, w - 38, [&](double x, int) { paintWindow(t.c, {x, 38, 24, 58}, white, true); });
    });
    gabledRoof(t, nave.stacked(84), t.color(1), t.color(), 8);
    paintWalls(t.iso, steeple, Walls::Stone, t.color(), white);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(steeple, side, [&](double w, double h) {
            t.c.arch(w / 2 - 17, 22, 34, 56).paint(black);
            blossom(t.c, "bell", {w / 2 + 2 * t.sway(), 54}, 15, gold);
            // The right wall is done here; door and window are for the left one, the entrance
            // side.
            if (side == Side::Right) return;
            paintDoor(t.c, {w / 2 - 22, h - 84, 44, 84}, timber, true);
            window(t, {w / 2, 140}, 28, 40);
        });
    t.iso.hipped(steeple.grown(8).stacked(170), 50, 50, t.color(1));
    // The roof is 170 high, so the cross is rooted 4 below its peak.
    const Point tip = t.at(steeple.top() + up(166));
    t.c.line({tip, tip - Point{0, 46}}).moveTo(tip - Point{14, 31}).lineTo(tip + Point{14, -31}).tube(gold, 7);
}

void goldenTower(Thing& t) {
    t.shadow(70);
    t.iso.cylinder({}, 72, 16, white);
    Shape lattice = t.c.path({-88, -8})
                        .curveTo({-20, -130}, {-18, -360})
                        .lineTo({18, -360})
                        .curveTo({20, -130}, {88, -8})
                        .curveTo({0, 44}, {-88, -8})
                        .column(gold);
    // The outline is kept as a shape so that the crossing braces, drawn far too wide, are cut to
    // the curved legs.
    lattice.clip([&] {
        spread(14, 60, -400, [&](double y, int) {
            t.c.line({{-90, y}, {90, y - 110}}).moveTo({90, y}).lineTo({-90, y - 110}).stroke(gold.darker(.5), 2.4);
        });
    });
    t.c.arch(-30, -52, 60, 68).paint(timber);
    t.iso.cylinder(up(170), 36, 20, yellow);
    // Starts at 430, inside the ball that reaches 392 + 58 = 450 and is painted next, which hides
    // the mast's foot.
    t.post(up(430), 60, 7, white);
    t.ball(up(392), 58, gold);
    t.c.arc({0, -396}, 54, 20, .1, pi - .1).tube(glass, 20);
    sparkle(t, {-34, -424}, 16);
}

}  // namespace

// The names tie the look table to these functions; a renamed entry needs the same change in the
// data.
Models towerModels() {
    return {{"pagoda", pagoda},     {"goldenPavilion", goldenPavilion}, {"lighthouse", lighthouse},
            {"windmill", windmill}, {"tulipTower", tulipTower},         {"tower", tower},
            {"church", church},     {"goldenTower", goldenTower}};
}

}  // namespace art::things
