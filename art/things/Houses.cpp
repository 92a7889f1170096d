/*
 * Draws huts, houses, shrines and tents in an isometric view, walls first, then openings, then
 * roof and ornaments. Several models are drawn in separate parts: a function asks which part is
 * wanted, draws that one and returns, using the same measures so that the parts fit together.
 * House and tree house share the helpers for walls, windows and roof choice, while the round tents
 * share a mouth that is lit or dark. Larger scenes place a smaller model within themselves by
 * moving the canvas. The table at the end ties the functions to their model names.
 */
#include <algorithm>

#include "buildings/Facades.h"
#include "buildings/Roofs.h"
#include "things/Building.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Huts, houses and tents. Their colours are those of walls, roof and trim.
namespace art::things {
namespace {

using namespace color;

// The choices are listed in the order of the enum; the first holds where the option is not given.
template <class Enum>
Enum chosen(const Thing& t, std::string_view option, std::initializer_list<std::string_view> choices) {
    // The position in the list becomes the value of the enum, so a new choice must be added at the
    // same place in both. A word that is not in the list also gives the first choice.
    const auto found = std::ranges::find(choices, t.word(option));
    return Enum(found == choices.end() ? 0 : found - choices.begin());
}

// The flags are asked first because chosen would answer a missing option with the first entry,
// flat or plain, while a house without options should get a gable and shingles.
RoofStyle roofOf(const Thing& t) {
    return {t.has("roof") ? chosen<Roof>(t, "roof",
                                         {"flat", "gable", "front", "stepped", "hip", "mansard", "curved", "tent",
                                          "vault", "lean", "dome"})
                          : Roof::Gable,
            t.has("cover") ? chosen<Cover>(t, "cover", {"plain", "shingles", "tiles", "thatch", "boards", "stripes"})
                           : Cover::Shingles,
            t.color(1), t.color()};
}

void buildWalls(const Thing& t, const Box& box) {
    paintWalls(t.iso, box,
               chosen<Walls>(t, "walls", {"plaster", "planks", "logs", "bricks", "timbered", "tiled", "stone"}),
               t.color(), t.color(2));
}

void groundFloor(Thing& t, double width, double height) {
    // The rest begins at 68, clear of the door that ends at 56, and stops 12 short of the corner.
    const Panel doorway{14, height - 80, 42, 80}, rest{68, height - 76, width - 80, 50};
    paintDoor(t.c, doorway, t.color(2), true);
    if (t.has("shop"))
        return paintShowWindow(t.c, rest, t.color(2), {std::string(t.symbol()), std::string(t.symbol(1))});
    // On a wall 140 wide the rest measures 60, which leaves room for one window.
    spread(int(rest.width / 48), rest.x + 26, rest.x + rest.width - 26, [&](double x, int) {
        window(t, {x, height - 56}, 32, 38);
    });
}

void openings(Thing& t, const Box& walls) {
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(walls, side, [&](double width, double height) {
            // The right wall starts at storey 1, since its ground floor is left to groundFloor. A
            // storey counts only if its windows start more than 30 below the top: with a height of
            // 112 there is one, as 112 - 56 - 84 is negative; with 200 there are two.
            for (int storey = side == Side::Right; height - 56 - storey * 84 > 30; ++storey)
                spread(std::max(int(width / 62), 1), 36, width - 36, [&](double x, int) {
                    window(t, {x, height - 56 - storey * 84}, 32, 38);
                });
            if (side == Side::Right) groundFloor(t, width, height);
        });
}

// The foot of the chimney, used both for the chimney and for its smoke, so that the two stay
// together when the size of the house changes.
Spot chimneyOf(const Thing& t, const Box& walls) {
    return walls.top() + Spot{18, walls.size().y * -.22, t.number("rise", 70) * .55};
}

void sweets(Thing& t, const Box& walls) {
    spread(6, walls.low.y, walls.high.y, [&](double y, int i) {
        t.ball({walls.high.x + 10, y, walls.high.z - 4}, 10, pastels[i]);
    });
    for (const int i : {0, 1}) t.stand(t.at({walls.high.x + 10, 50 - i * 110, 0}), 56, i + 1);
}

void snowman(const Thing& t) {
    t.c.circle({0, -22}, 26).ball(snow);
    t.c.circle({0, -60}, 19).ball(snow);
    // The scarf lies where the two balls overlap, between -48 and -41, and hides the seam.
    t.c.line({{-15, -44}, {15, -44}}).tube(red, 8);
    t.c.polygon({{-12, -74}, {-8, -92}, {8, -92}, {12, -74}}).paint(blue);
    smile(t.c, {0, -63}, 19);
}

void house(Thing& t) {
    const double stilts = t.number("stilts"), rise = t.number("rise", 70);
    // The walls are worked out before the part is chosen, since smoke and snowman are placed by
    // them too. They start 8 above the stilts, which leaves room for the floor slab.
    const Box walls = Box::on(up(stilts + 8), t.number("deep", 128), t.number("wide", 140), t.number("tall", 112));
    // The smoke starts 62 above the foot of the chimney: 54 for the shaft and 8 for its cap.
    if (t.is("smoke")) return steam(t, t.at(chimneyOf(t, walls) + up(62)), t.number("plume", 110));
    if (t.is("snowman")) return t.c.at(t.at({walls.high.x + 24, -70, 0}), 1.7, [&] { snowman(t); });
    // Adding the step to the index swaps red and white along the fence at each step.
    if (t.is("fence"))
        return spread(7, 20, 150, [&](double y, int i) { t.post({88, y, 0}, 36, 11, (i + t.step) % 2 ? white : red); });

    if (t.is("sea"))
        wake(t, {}, 160, 72);
    else
        t.iso.shadow(walls.between(0, 80));
    // The posts come before the slab, which covers their tops. On stilts the slab juts out by 14
    // like a deck, otherwise by 4 like a footing.
    if (stilts > 0) grid(2, 2, walls.size().x * .45, [&](Spot at, int) { t.post(at, stilts, 14, timber); });
    t.iso.box(walls.grown(stilts > 0 ? 14 : 4).between(stilts, stilts + 8), stilts > 0 ? wood : stone);
    buildWalls(t, walls);
    openings(t, walls);
    if (t.has("awning")) paintAwning(t.iso, walls, Side::Right, stilts + 100, t.color(1));
    // The roof hands back its crest, the only place where the height for the sign is known.
    const Spot crest = paintRoof(t.iso, walls, roofOf(t), rise);
    if (t.has("chimney")) t.iso.box(t.box(chimneyOf(t, walls), 24, 24, 54, brick).grown(3).stacked(8), stone, black);
    // The sign hops by 3 on every other step.
    if (t.has("sign")) t.stand(t.at(crest) + Point{0, 8 + 3 * (t.step % 2)}, t.number("sign"));
    if (t.has("sweets")) sweets(t, walls);
    if (t.has("rope"))
        sacredRope(t.c, t.at({walls.high.x + 4, walls.high.y, walls.high.z - 26}),
                   t.at({walls.high.x + 4, walls.low.y, walls.high.z - 26}), 11);
    if (!t.has("strung")) return;
    // Two heights, and at each a string from the front corner along both visible walls. The number
    // of bulbs follows from the length on the screen, one for about 20.
    for (const double z : {walls.high.z - 14, walls.low.z + 20})
        for (const Spot end : {Spot{walls.low.x, walls.high.y + 8, z}, Spot{walls.high.x + 8, walls.low.y, z}})
            fairyLights(t, t.at({walls.high.x + 8, walls.high.y + 8, z}), t.at(end), 5,
                        int((t.at(end) - t.at({walls.high.x, walls.high.y, z})).length() / 20));
}

void rattlingSkull(Thing& t, Point at) {
    // Upright, left, upright, right: four steps make one full rattle.
    constexpr double tilt[] = {0, -.22, 0, .22};
    t.c.rotated(at, tilt[t.step % 4], [&] {
        t.c.emoji("💀", at, 52, {.outline = 2});
        // The glowing eyes are added only at night, inside the turned drawing so that they tilt
        // with the skull.
        if (t.c.isNight())
            for (const int side : {-1, 1}) bulb(t, at + Point{side * 10, -1}, 4, lime);
    });
}

void ghostLantern(Thing& t, Point top) {
    t.c.line({top - Point{0, 16}, top}).stroke(black, 4);
    t.c.rectAround(top + Point{0, 17}, 24, 32, 5).vertical(navy, black).tube(black, 4);
    flame(t, top + Point{0, 31}, 24, lime);
    t.c.polygon({top + Point{-17, 4}, top - Point{6, 7}, top + Point{6, -7}, top + Point{17, 4}}).paint(black);
}

void glaringEyes(Thing& t) {
    t.shine([&] {
        for (const int side : {-11, 11}) {
            t.c.ellipse({side, 0}, 9, 8 + 3 * t.sway()).fill(lamp);
            // The pupil slides sideways with the same sway that opens and narrows the eye.
            t.c.ellipse({side + 2 * t.sway(), 0}, 2.5, 5).fill(black);
        }
    });
}

// Each part is a separate haunting, placed to match the house it is laid over. What is neither
// skull, light, hand nor fox eye falls through to a bare pair of eyes at the origin.
void hauntings(Thing& t) {
    t.c.setOutline(0);
    if (t.is("skull")) return rattlingSkull(t, t.at({72, 115, 130}));
    if (t.is("light")) return spread(2, 30, -100, [&](double y, int) { ghostLantern(t, t.at({78, y, 142})); });
    if (t.has("hand"))
        return t.c.emojiOn("✋", {24, 6 - 40 * std::sin(t.phase() * pi)}, 20 + 30 * std::sin(t.phase() * pi),
                           {.outline = 2, .material = ice});
    if (t.is("foxeye"))  // in the third window, where the lamp is out
        t.facingRight({70, -56, 64}, [&] {
            // The black patch of 29 by 35 stays within a window of 32 by 38 and leaves its frame
            // visible. Scaled by .62, the eyes are about 25 wide and fit into it.
            t.c.rectAround({}, 29, 35, 3).fill(black);
            t.c.at({}, .62, [&] { glaringEyes(t); });
        });
    else
        glaringEyes(t);
}

void shrine(Thing& t) {
    const double deep = t.number("deep", 100), wide = t.number("wide", 110), height = t.number("tall", 108);
    t.shadow(deep + 50, wide + 44);
    t.box({}, deep + 50, wide + 44, 12, stone);
    t.box(up(12), deep + 24, wide + 22, 16, t.color(2));
    // The hall stands at 28, on two plinths of 12 and 16.
    const Box hall = Box::on(up(28), deep, wide, height);
    paintWalls(t.iso, hall, Walls::Timbered, t.color(), t.color(2));
    t.iso.onWall(hall, Side::Right, [&](double w, double h) {
        paintLattice(t.c, {w * .2, h * .3, w * .6, h * .7}, t.color(2));
    });
    sweptRoof(t, hall.grown(22 + deep * .06).stacked(deep * .5 + 16), t.color(1));
    // The point before the front wall from which rope, bell cord and bell hang; it lies 30 below
    // the top of the hall, as the 28 of the plinths are not added.
    const Spot eaves{deep / 2 + 8, 0, height - 2};
    sacredRope(t.c, t.at(eaves + Spot{0, wide * .44, 0}), t.at(eaves - Spot{0, wide * .44, 0}), 6 + wide * .035);
    t.rod({eaves, eaves - up(58)}, 6, red);
    // The bell must follow the cord, and the offering box follows both, being nearest to the
    // viewer.
    t.ball(eaves - up(14), 8 + wide * .02, gold);
    t.box({deep / 2 + 16, 0, 12}, 18, wide * .36, 24, timber);
}

// Worshippers climb its steps and pray on the terrace.
void greatShrine(Thing& t) {
    const Box terrace{{-180, -262, 0}, {104, 262, 70}};
    t.iso.shadow(terrace);
    t.iso.box(terrace, stone, cream);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(terrace, side, [&](double w, double h) { courses(t.c, w, h, 60, 23.4, stone.darker(.4)); });
    // Four steps of 56, 42, 28 and 14, each 20 deep. The first touches the terrace at 104, and the
    // lower ones come later because they lie nearer.
    spread(4, 114, 174, [&](double x, int i) { t.box({x, -36, 0}, 20, 170, 56 - 14 * i, stone.lighter(.2)); });
    // The axes are left unchanged, so this only moves the origin to the top of the terrace, and
    // shrine can draw as if it stood on the ground.
    t.c.mapped(t.at({-76, -20, terrace.high.z}), {1, 0}, {0, 1}, [&] { shrine(t); });
}

void treeHouse(Thing& t) {
    const double floor = t.number("floor", 130);
    t.shadow(80);
    t.iso.taper({}, 34, 22, floor + 190, timber.lighter(.15));
    // The crown goes on before platform and cabin, which therefore stand in front of the leaves.
    foliage(t.c, {0, -floor - 190}, 172, 136, leaf, 20);
    t.box(up(floor - 10), 144, 144, 10, wood);
    const Box cabin = Box::on(up(floor), 104, 116, 94);
    buildWalls(t, cabin);
    openings(t, cabin);
    paintRoof(t.iso, cabin, roofOf(t), 50);
    t.facingRight({76, 44, floor}, [&] {
        // A floor at 130 gives 5 rungs. The rails are drawn afterwards to cover the ends of the
        // rungs, and run down the full height to the ground.
        spread(int(floor / 22), 8, floor - 14, [&](double y, int) { t.c.line({{0, y}, {30, y}}).tube(wood, 6); });
        for (const int x : {0, 30}) t.c.line({{x, 0}, {x, floor}}).tube(wood, 7);
    });
}

// Fills the given outline with light when the lamps are on, and otherwise with a very dark shade
// of the cloth. The glow is laid on last, over the filled mouth.
void tentMouth(Thing& t, Shape shape) {
    if (t.lightsOn())
        t.shine([&] { shape.vertical(orange, lamp).edge(); });
    else
        shape.paint(t.color().darker(.9).darker(.4));
    t.glow({0, -20}, 90, lamp, .35);
}

void ridgeTent(Thing& t) {
    const double wall = t.number("tall"), ridge = 136;
    t.shadow(140, 140);
    if (wall > 0) t.box({}, 132, 136, wall, t.color(1));
    // Only the front slope and the gable with the mouth are drawn; the other two sides face away
    // from the viewer.
    t.iso.face({{0, -68, ridge}, {0, 68, ridge}, {68, 68, wall}, {68, -68, wall}}, t.color());
    t.iso.face({{-68, 68, wall}, {68, 68, wall}, {0, 68, ridge}}, t.color().lighter(.2));
    for (const int y : {-23, 23}) t.iso.line({{0, y, ridge}, {68, y, wall}}).stroke(t.color().darker(.45));
    t.facingLeft({0, 68, 0}, [&] {
        tentMouth(t, t.c.path({0, -112}).curveTo({-10, -40}, {-34, 0}).lineTo({34, 0}).curveTo({10, -40}, {0, -112}));
        for (const int side : {-1, 1})
            t.c.path({0, -112})
                .curveTo({side * 10, -40}, {side * 34, 0})
                .lineTo({side * 42, -34})
                .close()
                .paint(t.color(1));
    });
    t.rod({{0, -72, ridge + 10}, {0, -68, ridge}, {0, 68, ridge}, {0, 72, ridge + 10}}, 5, timber);
    // The strings start at the ridge and end 14 above the ground on both sides of the gable.
    if (t.has("strung"))
        for (const int x : {-68, 68}) fairyLights(t, t.at({0, 70, ridge}), t.at({x, 70, 14}), 2, 6);
}

// Draws the dome around the origin with its foot on the ground; a caller with a plinth moves the
// canvas first.
void dome(Thing& t, double radius) {
    const double height = radius * 1.62;
    t.iso.dome({}, radius, height, t.color()).clip([&] {
        if (t.has("poles"))
            return spread(2, .3, .75, [&](double v, int) {
                t.c.arc({0, 50}, radius * 1.41 * v, height + 48, pi, 2 * pi).stroke(t.color(1), 4);
            });
        spread(int(t.number("rows")), .14, .86, [&](double v, int row) {
            // The ring at the share v of the height narrows as on a sphere: at .6 it has .8 of the
            // width of the base.
            const double r = radius * 1.41 * std::sqrt(1 - v * v);
            t.c.arc({0, -height * v}, r, r * .42, 0, pi).stroke(t.color(1), 2);
            // Odd rows start .22 further on, about half of the .45 between joints, so that the
            // joints are staggered like those of bricks.
            for (double a = .3 + row % 2 * .22; a < 3; a += .45)
                t.c.line({{r * std::cos(a), r * .42 * std::sin(a) - height * v},
                          {r * 1.05 * std::cos(a), r * .42 * std::sin(a) - height * v + 20}})
                    .stroke(t.color(1), 2);
        });
    });
    const Point sill{t.number("door", -30), radius * .58};
    tentMouth(t, t.c.arch(sill.x - radius * .38, sill.y - radius, radius * .76, radius));
    // The same arch again as a rim; it comes after the mouth so that the light does not cover it.
    t.c.arch(sill.x - radius * .38, sill.y - radius, radius * .76, radius).tube(t.color().lighter(.3), 8);
}

void domeHut(Thing& t) {
    const double radius = t.number("wide", 80), plinth = t.number("plinth");
    t.shadow(radius);
    if (plinth > 0) t.iso.cylinder({}, radius + 8, plinth, t.color(1));
    // Raised by the plinth, so that the dome sits on top of it.
    t.c.at({0, -plinth}, 1, [&] { dome(t, radius); });
}

void tipi(Thing& t) {
    // The bunting is a part of its own, drawn without the tent.
    if (t.is("flag")) {
        for (const int x : {-104, 104})
            festoon(t.c, {0, -392}, {x, -150}, 12, 7, [&](Point at, int i) { pennant(t.c, at, 22, rainbow[i]); });
        return;
    }
    t.shadow(84);
    // The outer poles lean across the middle and cross above the cloth. They start at 310, below
    // its top at 360, and the cloth painted next hides their lower ends.
    for (const int x : {-30, 0, 30}) t.c.line({{-x, -310}, {x, -430}}).tube(wood, 8);
    Shape cloth = t.iso.taperShape({}, 84, 6, 360).column(t.color());
    cloth.clip([&] {
        for (const int z : {50, 190, 270}) {
            // The bands shrink with the height as the cone does: half widths of 109, 67 and 43 at
            // the three levels. The clip trims what sticks out at the sides.
            t.c.arc({0, -z}, 124 - z * .3, 56 - z * .13, 0, pi).stroke(t.color(1), 18);
            spread(9, .2, 2.94, [&](double a, int) {
                t.c.star({(122 - z * .3) * std::cos(a), (56 - z * .13) * std::sin(a) - z}, 7, 4).fill(yellow);
            });
        }
    });
    tentMouth(
        t, t.c.path({0, -150}).curveTo({-14, -20}, {-44, 52}).curveTo({0, 60}, {44, 52}).curveTo({14, -20}, {0, -150}));
}

void roundTent(Thing& t) {
    // The mouth grows with the tent up to 56, a limit reached at a radius of about 102.
    const double radius = t.number("wide", 66), height = t.number("tall", 116), mouth = std::min(radius * .55, 56.);
    t.shadow(radius);
    t.iso.taperShape({}, radius, radius, height).column(t.color(1)).clip([&] {
        if (t.has("plain")) return;
        for (int i = 0; i < 8; i += 2)
            t.c.rect(-radius * 1.41 * std::cos(i * pi / 8), -height - radius,
                     radius * 1.41 * (std::cos(i * pi / 8) - std::cos((i + 1) * pi / 8)), height + 2 * radius)
                .fill(t.color().faded(.9));
    });
    const Point sill{0, radius * .66};
    // The top edge is the same in both cases. With a counter the opening is .42 high instead of
    // .72 and so ends at .3 above the sill, where the board lies.
    tentMouth(t, t.c.arch(-mouth, sill.y - height * .72, 2 * mouth, height * (t.has("counter") ? .42 : .72)));
    if (t.has("counter")) t.c.rectAround(sill - Point{0, height * .3}, 2.4 * mouth, 9, 3).paint(wood);
    if (t.has("inside")) t.shine([&] { t.stand(sill - Point{0, height * .3}, 40 + t.step % 2 * 4); });
    canopy(t, up(height + 14), radius * 1.14, radius * .75 + 40, t.color(), t.color(t.has("plain") ? 0 : 1));
    // Four above the tip of the canopy, which ends at 14 + 40 + .75 of the radius above the wall.
    const Point peak{0, -height - radius * .75 - 58};
    // A sign replaces the flag, and this return also skips the ring of bulbs on large tents.
    if (t.has("sign")) return t.stand(peak + Point{0, 12}, t.number("sign"));
    t.c.line({peak, peak - Point{0, 44}}).tube(timber, 4);
    t.c.path(peak - Point{0, 44})
        .curveTo(peak + Point{22, -46 + 8 * t.sway()}, peak + Point{46, -32})
        .lineTo(peak - Point{0, 20})
        .close()
        .paint(yellow);
    if (radius > 100)
        spread(13, .15, 3, [&](double a, int i) {
            // The step shifts the colours by one bulb each time, so they seem to run round the
            // tent.
            bulb(t, {radius * 1.6 * std::cos(a), radius * .76 * std::sin(a) - height - 14}, 6,
                 pastels[(i + t.step) % 6]);
        });
}

// The artists perform on a stage before the tent.
void circus(Thing& t) {
    const Box stage{{24, -172, 0}, {160, 110, 40}};
    // The tent comes first, because stage and curtain stand before it and cover its front.
    t.c.mapped(t.at({-66, -20, 0}), {1, 0}, {0, 1}, [&] { roundTent(t); });
    t.iso.box(stage, t.color(), wood);
    t.iso.onWall(stage, Side::Right, [&](double width, double height) {
        spread(7, 22, width - 22, [&](double x, int) { t.c.star({x, height / 2}, 12).fill(yellow); });
    });
    // The curtain stands at the back of the stage, from its floor at 40 upwards.
    const Box curtain{{16, -172, 40}, {26, 110, 215}};
    t.iso.box(curtain, wine);
    t.iso.onWall(curtain, Side::Right, [&](double width, double height) {
        spread(11, 14, width - 14, [&](double x, int) { t.c.line({{x, 0}, {x, height}}).stroke(wine.darker(.25), 5); });
        valance(t.c, width, 30, 8, yellow, t.color());
    });
    spread(7, -160, 98, [&](double y, int i) { bulb(t, t.at({154, y, 44}), 6, pastels[(i + t.step) % 6]); });
    t.glow(t.at({90, -30, 90}), 170, lamp, .45);
}

// Cats walk along its lower roof and sleep on its porch, squirrels climb the thatch.
void farmhouse(Thing& t) {
    // The three boxes are stacked without gaps: walls up to 196, the lower roof to 232, the upper
    // walls to 286. Changing one height means changing the next.
    const Box lower = Box::on({}, 116, 312, 196), eaves = Box::on(up(196), 180, 372, 36),
              upper = lower.between(232, 286);
    t.iso.shadow(lower.between(0, 80));
    buildWalls(t, lower);
    // The openings start at 52, the top of the porch floor below, so that the door stands on the
    // porch and not on the ground.
    openings(t, lower.between(52, 196));
    for (const double y : {-146, -50, 50, 146}) t.post({84, y, 0}, 46, 9, timber);
    t.iso.box({{58, -156, 44}, {92, 156, 52}}, wood);
    t.iso.hipped(eaves, 32, 30, slate);
    buildWalls(t, upper);
    paintRoof(t.iso, upper.grown(16), {Roof::Hip, Cover::Thatch, t.color(1), t.color()}, 225);
}

void cardboardHouse(Thing& t) {
    const Box walls = Box::on({}, 116, 124, 150);
    if (t.is("roof")) return gabledRoof(t, walls.stacked(48), t.color().darker(.15), t.color(), 8);
    if (t.is("back")) {
        t.iso.shadow(walls);
        t.iso.box(walls, t.color().darker(.8));
        return;
    }
    // At step 0 both visible walls are drawn, at later steps only the left one.
    const Side side = t.step == 0 ? Side::Right : Side::Left;
    for (const Side wall : {Side::Right, Side::Left})
        if (t.step == 0 || wall == side)
            t.iso.onWall(walls, wall, [&](double w, double h) {
                t.c.rect(0, 0, w, h).paint(t.color());
                t.c.line({{0, h / 2}, {w, h / 2}}).stroke(beige, 8);
                // Window and door are cut out after cardboard and tape are painted; earlier, the
                // tape could run across the holes.
                t.c.circle({w / 2, 38}, 24).erase();
                t.c.arch(w / 2 - 28, h - 62, 56, 56).erase();
            });
}

}  // namespace

Models houseModels() {
    return {{"house", house},         {"hauntings", hauntings},
            {"shrine", shrine},       {"treeHouse", treeHouse},
            {"ridgeTent", ridgeTent}, {"domeHut", domeHut},
            {"tipi", tipi},           {"roundTent", roundTent},
            {"circus", circus},       {"greatShrine", greatShrine},
            {"farmhouse", farmhouse}, {"cardboardHouse", cardboardHouse}};
}

}  // namespace art::things
