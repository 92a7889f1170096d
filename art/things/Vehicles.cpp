/*
 * Draws wheeled vehicles, boats, a sled and a carried shrine in isometric view, with +y as the
 * forward direction. Models are looked up by name in the table at the end and paint from the far
 * side to the near one, so wheels and fittings on the +x side tend to come late. Wall details are
 * drawn inside onWall, in flat coordinates whose y grows downwards from the wall's top. Boats go
 * through afloat, which adds the wake and the bobbing, and share one set of size numbers. Some
 * models are painted in separate passes, so that passengers fit between the layers.
 */
#include "buildings/Roofs.h"
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Everything on wheels or afloat heads for the lower left.
namespace art::things {
namespace {

using namespace color;

// Places are positions along y for the wheels on one side. A wheel is painted at x - 5 and again
// at x, which gives it thickness, and its centre height equals its radius so that it touches the
// ground.
void wheels(const Thing& t, double x, std::initializer_list<double> places, double radius, Color tyre = black,
            Color spokes = silver) {
    for (const double y : places)
        for (const double depth : {-5., 0.})
            t.facingRight({x + depth, y, radius}, [&] { wheel(t.c, {}, radius, tyre, spokes); });
}

// Expects to be called inside onWall, with x and y measured on that wall. The lamps sit 14 in from
// both ends.
void headlights(Thing& t, double width, double y) {
    t.shine([&] {
        for (const double x : {14., width - 14}) t.c.circle({x, y}, 7).paint(t.lightsOn() ? lamp : cream);
    });
    t.glow({width / 2, y}, 56);
}

void windscreen(Thing& t, double x, double width, double height) {
    t.c.rect(x, 9, width, height, 6).vertical(ice, sky).edge();
}

void salesHatch(Thing& t, const Box& body) {
    t.iso.onWall(body, Side::Right, [&](double w, double) {
        t.shine([&] { t.c.rect(10, 22, w - 20, 46, 4).paint(t.lightsOn() ? lamp : beige); });
        // The goods are painted before the counter at 66, which trims their lower edge, and the
        // valance then covers the top of the opening.
        spread(2, w * .32, w * .68, [&](double x, int i) { t.c.emoji(t.symbol(i), {x, 51}, 30); });
        t.c.rect(6, 66, w - 12, 6, 2).paint(wood);
        t.c.at({6, 12}, 1, [&] { valance(t.c, w - 12, 20, 6, t.color(1), white); });
        t.glow({w / 2, 50}, 80, lamp, .35);
    });
}

void camperSide(Thing& t, const Box& body) {
    t.iso.onWall(body, Side::Right, [&](double w, double h) {
        t.shine([&] { t.c.rect(w - 62, 24, 50, 34, 10).paint(t.pane()); });
        for (const double x : {w - 62, w - 24}) t.c.rect(x, 24, 12, 34, 5).paint(t.color(1));
        t.c.rect(10, 20, 34, h - 28, 8).paint(t.color().darker(.12));
        t.c.circle({27, 40}, 9).paint(t.pane());
    });
}

void truck(Thing& t) {
    const bool open = t.has("pickup");
    const Box body = Box::on({0, -26, 18}, 84, 116, open ? 34 : 118), cab = Box::on({0, 58, 18}, 84, 52, 88);
    t.shadow(88, 172);
    t.iso.box(body, t.color(), open ? t.color().darker(.4) : t.color());
    // The word fir wins over the other loads, pickup included. Its three cones start at heights
    // 66, 94 and 122 with radii 36, 28 and 20, and the rotation lays the tree over. The load is
    // painted before the cab, so the cab hides what lies behind it.
    if (t.has("fir"))
        t.c.rotated(t.at({0, -10, 56}), .5, [&] {
            spread(3, 0, -56, [&](double y, int i) { t.iso.cone({0, -10, 66 - y}, 36 - i * 8, 56, pine); });
        });
    else if (open)
        grid(2, 2, 20, [&](Spot at, int i) { t.stand(t.at(at + Spot{0, -30, 46}), 42, i); });
    else
        t.has("camper") ? camperSide(t, body) : salesHatch(t, body);
    t.iso.box(cab, t.color());
    t.iso.onWall(cab, Side::Left, [&](double w, double h) {
        windscreen(t, 7, w - 14, 34);
        t.c.rect(0, h - 11, w, 11, 4).paint(silver);
        headlights(t, w, h - 26);
    });
    // Cab and body share their +x plane and their base, so wall coordinates past w run on along
    // the body. The stripe uses this: its extra 116 is the body's length, which has to change with
    // it.
    t.iso.onWall(cab, Side::Right, [&](double w, double h) {
        windscreen(t, 7, w - 14, 32);
        if (t.has("spots"))
            for (const Point at : {Point{18, 54}, {96, 62}, {150, 60}}) t.c.puff(at, 15, 10, 5).fill(black);
        else
            t.c.rect(0, h - 34, w + 116, 8).fill(t.color(1));
    });
    wheels(t, 44, {-52, 56}, 19);
    if (t.has("camper")) {  // the bunk over the cab, and luggage
        t.box({0, 54, 106}, 84, 44, 30, t.color());
        t.box({0, -40, 136}, 46, 56, 16, t.color(1));
    }
    if (!open) t.stand(t.at(body.top()) + Point{0, 10}, 64);
}

void tram(Thing& t) {
    t.shadow(76, 176);
    for (const int x : {-24, 30}) t.rod({{x, -92, 0}, {x, 92, 0}}, 6, grey);
    wheels(t, 32, {-48, 48}, 14);
    t.box(up(16), 72, 166, 42, t.color());
    const Box saloon = t.box(up(58), 72, 166, 54, cream);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(saloon, side, [&](double w, double h) {
            // One window per 32 of wall, so the 166 long side gets five and the 72 wide front two.
            spread(int(w / 32), 20, w - 20, [&](double x, int) { window(t, {x, 28}, 24, 30, t.color()); });
            if (side == Side::Left) headlights(t, w, h + 20);
        });
    t.iso.hipped(saloon.grown(3).stacked(14), 14, 14, t.color().darker(.2));
    // A closed diamond standing on the roof: 58 + 54 for the saloon and 14 for the hip make 126.
    t.rod({{0, 0, 126}, {0, 20, 152}, {0, 0, 178}, {0, -20, 152}, {0, 0, 126}}, 4, black);
}

// In three layers round its driver: the back, the steering wheel, and bonnet and door.
void openCar(Thing& t) {
    // The handle and back passes return early, and whatever is neither is painted as the front.
    // The cast discards the shape so that a void function can return here.
    if (t.is("handle")) return void(t.c.ellipse(t.at({0, 14, 68}), 14, 11).tube(black, 5));
    if (t.is("back")) {
        t.shadow(76, 156);
        t.iso.box(Box::on(up(14), 70, 140, 34), t.color(), wine);
        t.rod({{-22, -52, 60}, {22, -52, 60}}, 30, cream);
    }
    t.box({33, -20, 14}, 5, 100, 38, t.color());
    t.iso.polygon({{-30, 26, 56}, {30, 26, 56}, {28, 20, 84}, {-28, 20, 84}}).fill(glass.faded(.5)).tube(silver, 4);
    const Box bonnet = t.box({0, 52, 14}, 70, 50, 40, t.color());
    if (t.has("ears")) catEars(t.c, t.at({0, 58, 44}), 30, t.color());
    t.iso.onWall(bonnet, Side::Left, [&](double w, double h) {
        t.c.arch(w / 2 - 12, 7, 24, h - 10).paint(silver);
        headlights(t, w, 16);
    });
    wheels(t, 40, {-46, 48}, 18, black, white);
    // The mudguards are upper half circles of radius 23 around wheels of 18, and they repeat the
    // wheels' positions.
    for (const int y : {-46, 48})
        t.facingRight({40, y, 18}, [&] { t.c.arc({}, 23, 23, pi, 2 * pi).tube(t.color().darker(.2), 9); });
}

void locomotive(Thing& t) {
    constexpr Color iron = 0x504C5E;
    t.shadow(130, 1110);
    spread(28, -545, 545, [&](double y, int) { t.box({0, y, 0}, 132, 16, 5, timber); });
    for (const int x : {-42, 46}) t.box({x, 0, 5}, 7, 1124, 6, silver);
    t.iso.onWall(t.box({0, -390, 36}, 104, 250, 62, iron), Side::Right,
                 [&](double w, double) { t.c.rect(12, 12, w - 24, 38, 4).stroke(gold, 3); });
    strew(14, t.at({0, -390, 100}), 96, 36, [&](Point at, int) {
        // On screen the tender's centre lies at x 390, so at.x - 390 is the distance along it. The
        // rocks climb 0.36 per unit to match the receding edge: 50 to the right lifts a rock by
        // 12, 50 to the left lowers it by 24. Moving the tender means changing this number.
        rock(t.c, at - Point{0, (at.x - 390) * .36 - 6}, 40, 24, black);
    });
    t.box({0, 140, 44}, 110, 760, 16, red);
    const Box cab = t.box({0, -150, 60}, 112, 170, 150, iron);
    t.iso.onWall(cab, Side::Right, [&](double w, double) {
        for (const double x : {.28, .72}) window(t, {w * x, 48}, 48, 48, gold);
    });
    t.iso.hipped(cab.grown(8).stacked(16), 30, 0, wine);
    // The boiler is 130 discs from the cab forwards, about 4 apart, so that they merge into a
    // solid barrel. Two discs in every 32 are gold, which makes five hoops, the last at i = 128
    // and 129 right behind the front plate.
    spread(130, -62, 450, [&](double y, int i) {
        t.facingLeft({0, y, 120}, [&] {
            t.c.circle({}, 56).gradient(
                {-40, -40}, {56, 20},
                {{0, (i % 32 < 2 ? gold : iron).lighter(.25)}, {1, (i % 32 < 2 ? gold : iron).darker(.3)}});
        });
    });
    t.facingLeft({0, 452, 120}, [&] {
        t.c.circle({}, 56).paint(iron.darker(.2));
        t.c.circle({}, 40).ball(iron.lighter(.15));
        t.c.circle({}, 16).fill(cream).tube(gold, 6);
    });
    for (const int y : {70, 220}) t.iso.dome({0, y, 178}, 22, 42, gold);
    t.iso.taper({0, 380, 174}, 16, 28, 78, iron);
    t.iso.face({{-55, 520, 50}, {55, 520, 50}, {0, 560, 10}}, red);
    wheels(t, 58, {-460, -390, -320, 400, 470}, 28, black, red);
    wheels(t, 58, {-130, 20, 150, 280}, 50, black, red);
    t.rod({{62, -130, 36}, {62, 280, 36}}, 11, silver);
    steam(t, t.at({0, 380, 270}), 230);
}

void handcart(Thing& t) {
    t.shadow(76, 140);
    t.rod({{-24, 40, 40}, {-24, 88, 52}, {24, 88, 52}, {24, 40, 40}}, 6, timber);
    t.iso.box(Box::on({0, -14, 28}, 74, 112, 30), t.color(), timber);
    // The grid has a reach of 1 so that the two axes can be scaled apart: x is -17 or 17, y is
    // -48, -14 or 20. Standing at 50, the goods sink 8 below the cart's edge at 58.
    grid(2, 3, 1, [&](Spot at, int i) { t.stand(t.at({at.x * 17, at.y * 34 - 14, 50}), 42, i); });
    wheels(t, 42, {-16}, 31, timber, wood);
}

void iceBicycle(Thing& t) {
    t.shadow(40, 150);
    wheels(t, 0, {-48, 54}, 29);
    // One stroke draws the whole frame: front hub, handlebar, pedals, rear hub, saddle and back to
    // the head at height 70. The hubs repeat the wheels' positions and radius.
    t.rod({{2, 54, 29}, {2, 36, 86}, {2, 40, 70}, {2, 0, 28}, {2, -48, 29}, {2, -8, 68}, {2, 40, 70}}, 6, t.color());
    t.rod({{-16, 36, 88}, {18, 36, 88}}, 6, silver);
    t.iso.dome({0, -6, 72}, 10, 8, timber);
    t.stand(t.at(t.box({0, -52, 62}, 48, 52, 44, sky).top()) + Point{0, 8}, 54);
}

void oxCart(Thing& t) {
    t.shadow(80, 150);
    // Moving the canvas to y = -40 lets the coach be built around its own origin. The animal comes
    // last because it walks in front.
    t.c.at(t.at({0, -40, 0}), 1, [&] {
        const Box coach = t.box(up(34), 70, 80, 76, black);
        t.iso.onWall(coach, Side::Left, [&](double w, double h) { t.c.rect(9, 12, w - 18, h - 16).paint(straw); });
        sweptRoof(t, coach.grown(14).stacked(32), red);
        wheels(t, 40, {0}, 42, black, gold);
    });
    t.c.at({-58, 36}, .72, [&] { beast(t); });
}

void sled(Thing& t) {
    const bool drawn = t.has("antlers");
    patch(t, 84, snow);
    // With antlers the sled shrinks and moves to the upper right, making room for the animal at
    // the lower left.
    t.c.at(drawn ? Point{50, -16} : Point{}, drawn ? .85 : 1, [&] {
        for (const int x : {-26, 26}) {
            for (const int y : {-34, 24}) t.post({x, y, 2}, 24, 7, timber);
            t.c.path(t.at({x, -62, 3}))
                .lineTo(t.at({x, 46, 3}))
                .curveTo(t.at({x, 84, 3}), t.at({x, 70, 38}))
                .tube(drawn ? gold : timber, 8);
        }
        spread(4, -24, 24, [&](double x, int) { t.box({x, -8, 24}, 15, 108, drawn ? 30 : 5, drawn ? red : wood); });
        if (drawn) parcel(t, {0, -16, 54}, 46, green, yellow);
    });
    if (drawn) t.c.at({-58, 30}, .72, [&] { beast(t); });
}

void portableShrine(Thing& t) {
    t.shadow(84, 150);
    for (const int y : {-40, 40}) t.box({0, y, 0}, 84, 10, 32, timber);
    for (const int x : {-28, 28}) t.box({x, 0, 32}, 10, 184, 10, beige);
    t.box(up(42), 78, 78, 14, black);
    const Box hall = t.box(up(56), 54, 54, 66, gold);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(hall, side, [&](double w, double) { t.c.arch(13, 24, w - 26, 42).paint(red); });
    sweptRoof(t, hall.grown(22).stacked(44), black);
    grid(2, 2, 46, [&](Spot at, int i) {
        // The grid's first spot gets no rope. The others run from the roof's corner at 46 inwards
        // to about 32 on the frame.
        if (i) t.rod({at + up(128), at * .7 + up(46)}, 5, purple);
    });
    t.c.emojiOn("🐓", {0, -160}, 44, {.material = gold});
}

// Hull, wake and boat fittings take the length from here so that they agree. The defaults for
// wide, 36, and tall, 26, are repeated where they are read and have to be changed together.
double hullLength(const Thing& t) { return t.number("long", 84); }

void hull(Thing& t, bool nearSideOnly) {
    const double length = hullLength(t), beam = t.number("wide", 36), depth = t.number("tall", 26);
    // Gives the outline at height z, shrunk to a share of the beam. The length loses the same
    // distance as the width, not the same share: with beam 36, length 84 and share 0.8, sides and
    // ends both move in by 7.2, so the rim has an even width.
    const auto rim = [&](double z, double share) {
        Points corners;
        for (const Point p :
             {Point{0, 1}, {.75, .55}, {1, -.1}, {.8, -.82}, {0, -1}, {-.8, -.82}, {-1, -.1}, {-.75, .55}})
            corners.push_back(t.at({p.x * beam * share, p.y * (length - beam * (1 - share)), z}));
        return t.c.blob(corners);
    };
    // Stacked slices widen from 0.7 to the full beam and grow lighter towards the top. Above 0.62
    // of the depth, about 16 of 26, they take the second colour.
    spread(int(depth), 0, depth, [&](double z, int) {
        rim(z, .7 + .3 * z / depth).fill((z > depth * .62 ? t.color(1) : t.color()).darker(.25 - .2 * z / depth));
    });
    rim(depth, 1).paint(t.color(1));
    // The front pass cuts out the interior and then the far part of the rim, leaving the near wall
    // to lie over the passengers. Erasing affects what is already on the canvas, so a caller adds
    // its own parts after the hull. An oar gives a sunken floor clipped by the rim, otherwise a
    // closed deck is painted.
    if (nearSideOnly) {  // the far rim would lie over the passengers
        rim(depth, .8).erase();
        const auto corner = [&](double x, double y) { return t.at({x * beam, y * length, depth}); };
        t.c.polygon({corner(.3, .9), corner(.3, -1.5), corner(-2, -1.5), corner(-2, .9)}).erase();
    } else if (t.has("oar"))  // an open boat: one looks down its far side to the floor
        rim(depth, .8).fill(t.color().darker(.7)).clip([&] { rim(depth * .4, .72).paint(wood.darker(.25)); }).edge();
    else
        rim(depth, .8).paint(t.has("solid") ? t.color() : wood.darker(.15));
}

void afloat(Thing& t, const Drawing& drawing) {
    // The front pass skips the wake, or water would be painted over the passengers. The wake is
    // outside the bobbing block and a little larger than the hull: 48 by 92 for the defaults.
    if (!t.is("front")) t.iso.onFloor(0, [&] { wake(t, {}, t.number("wide", 36) + 12, hullLength(t) + 8); });
    t.c.at({0, 1.5 * t.sway()}, 1, drawing);
}

void boat(Thing& t) {
    afloat(t, [&] {
        const double deck = t.number("tall", 26), length = hullLength(t);
        hull(t, false);
        if (t.has("oar")) {
            for (const int y : {-36, 24}) t.box({0, y, deck - 4}, t.number("wide", 36) * 1.5, 17, 4, beige);
            t.rod({{-10, -20, deck + 14}, {62, 14, 0}}, 6, beige);
            t.c.leaf(t.at({50, 8, 6}), t.at({84, 24, -8}), 18).paint(beige);
        }
        if (t.has("cabin")) {
            const Box cabin =
                t.box({0, -length * .2, deck}, 64, t.number("cabin"), 76, t.has("lanterns") ? beige : white);
            for (const Side side : {Side::Left, Side::Right})
                t.iso.onWall(cabin, side, [&](double w, double) {
                    spread(int(w / 46), 30, w - 30, [&](double x, int) { window(t, {x, 36}, 32, 28, t.color(1)); });
                });
            paintRoof(t.iso, cabin, {Roof::Hip, Cover::Boards, t.color(2)}, 18);
            if (t.has("lanterns"))
                spread(7, cabin.low.y, cabin.high.y, [&](double y, int) {
                    paperLantern(t, t.at({46, y, deck + 58}), 11, red);
                });
        }
        if (t.has("sail")) {
            const Spot mast{0, t.number("sail"), deck};
            t.post(mast, 156, 7, timber);
            // The sail is a flat rectangle from 150 to 74 above the mast's foot, so the text at
            // 112 sits in its middle.
            t.c.rect(t.at(mast).x - 44, t.at(mast).y - 150, 88, 76, 9).column(t.color(3));
            t.c.text(t.word("text"), t.at(mast + up(112)), {.size = 44, .color = red, .maxWidth = 76});
        }
        // Passengers go from stern to bow, the nearer ones last, and stand 8 below the deck line
        // so that they seem to be inside.
        spread(int(t.number("count")), -length * .55, length * .5, [&](double y, int i) {
            t.stand(t.at({0, y, deck - 8}), t.number("head", 42), i);
        });
    });
}

void swanBoat(Thing& t) {
    afloat(t, [&] {
        hull(t, t.is("front"));
        t.facingRight({42, 0, 30}, [&] {
            // Feathers run from the upper, shorter one to the lowest and longest, with tips at x
            // 46, 54 and 62, so the lower ones overlap.
            for (const int i : {2, 1, 0}) t.c.leaf({-36, 8}, {62 - i * 8, -i * 20}, 30).paint(white);
        });
        t.c.path(t.at({0, 72, 24})).curveTo({-112, -30}, {-50, -50}, {-74, -96}).tube(white, 24);
        t.c.leaf({-88, -96}, {-126, -88}, 16).paint(orange);
        t.c.circle({-78, -100}, 21).ball(white);
        t.c.circle({-85, -103}, 3.5).fill(outline);
    });
}

void bananaBoat(Thing& t) {
    afloat(t, [&] {
        // The width doubles as the height of the raised nose: 20 for the side floats, 46 for the
        // middle. The calls go from the far float to the near one.
        const auto tube = [&](double x, double width, Color color) {
            t.c.path(t.at({x, -74, 16})).curveTo(t.at({x, 70, -2}), t.at({x, 84, width})).tube(color, width);
        };
        tube(-26, 20, blue);
        tube(0, 46, yellow);
        tube(30, 20, blue);
        for (const int y : {-44, -6, 32}) t.c.arc(t.at({0, y, 32}), 10, 12, pi, 2 * pi).tube(black, 4);
    });
}

void shellFloat(Thing& t) {
    afloat(t, [&] {
        shell(t.c, {20, -14}, 116, pink);
        t.iso.disc(up(10), 54).fill(white).tube(t.color(), 30);
    });
}

}  // namespace

// Pairs names with drawing functions. A new model needs an entry here, since the functions are not
// visible outside.
Models vehicleModels() {
    return {{"truck", truck},
            {"tram", tram},
            {"openCar", openCar},
            {"locomotive", locomotive},
            {"handcart", handcart},
            {"iceBicycle", iceBicycle},
            {"oxCart", oxCart},
            {"sled", sled},
            {"portableShrine", portableShrine},
            {"boat", boat},
            {"swanBoat", swanBoat},
            {"bananaBoat", bananaBoat},
            {"shellFloat", shellFloat}};
}

}  // namespace art::things
