/*
 * Draws playground equipment, sand and snow play, and furniture and toys for cats. Solid parts are
 * placed by Spots of x, y and height, and the order of the calls decides what covers what, so most
 * models paint the far side first, then the middle, then the near side. Shared helpers such as
 * pipe, net, chute and playTower build the larger models, and many of their measurements have to
 * agree with each other. Words on the Thing choose variants, and some variants draw just one layer
 * of a model. playgroundModels hands the functions out by name.
 */
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

void tyres(Thing& t) {
    t.shadow(60, 160);
    // The arcs from pi to 2 * pi are upper halves, so the tyres look half buried. They are painted
    // from far to near.
    spread(4, -63, 63, [&](double y, int i) {
        t.facingLeft({0, y, 0}, [&] { t.c.arc({}, 27, 34, pi, 2 * pi).tube(rainbow[i * 2 % 7], 22); });
    });
}

void climbingGlobe(Thing& t) {
    t.shadow(56);
    t.post({}, 176, 9, silver);
    // Three hoops a third of a half turn apart, seen from the side: the cosine narrows them as
    // they turn. When the phase goes from 0 to 1 each hoop reaches the width of the next, so the
    // outline repeats without a jump.
    for (int i = 0; i < 3; ++i)
        t.c.ellipse({0, -96}, 76 * std::abs(std::cos((i + t.phase()) * pi / 3 + .2)), 76).tube(rainbow[i * 2], 6);
    t.c.circle({0, -96}, 76).tube(blue, 7);
    // The level rings follow the sphere: 42 from the middle of a radius of 76, the half width is
    // the root of 76² - 42², about 63.
    for (const int y : {-42, 0, 42}) t.c.ellipse({0, y - 96}, y ? 63 : 76, y ? 14 : 20).tube(yellow, 6);
}

void sandCastle(Thing& t) {
    t.box({}, 70, 70, 34, sand);
    t.iso.cylinder(up(34), 19, 46, sand);
    t.iso.cone(up(80), 23, 34, sand.darker(.1));
    grid(2, 2, 35, [&](Spot at, int i) {
        // The first corner is the one behind the middle tower. As the turrets are painted after
        // that tower, one here would cover it.
        if (i == 0) return;
        t.iso.cylinder(at, 13, 46, sand);
        t.iso.cone(at + up(46), 16, 24, sand.darker(.1));
    });
    t.c.line({{0, -112}, {0, -142}}).tube(timber, 3);
    t.c.polygon({{0, -142}, {26, -133}, {0, -124}}).paint(red);
}

void bucket(Thing& t) {
    t.iso.taper({}, 24, 32, 58, t.color());
    // The filling has radius 27 against 32 for the top of the bucket, which leaves a rim.
    t.iso.disc(up(58), 27).paint(t.color(1));
    t.c.arc({0, -58}, 43, 48, pi, 2 * pi).tube(t.color(2), 5);
    t.c.line({{50, 8}, {74, -62}}).tube(t.color(2), 8);
    t.c.leaf({58, -16}, {44, 26}, 28).paint(t.color(2));
}

void sandPlay(Thing& t) {
    if (t.has("framed")) t.box({}, 168, 168, 12, wood);
    if (t.has("framed"))
        t.box(up(12), 142, 142, .5, sand);
    else
        patch(t, 70, sand);
    // In the frame, castle and bucket are shrunk and moved to opposite sides so that both fit. On
    // open sand they are larger and near the middle.
    if (t.has("castle")) t.c.at({t.has("framed") ? -30 : 0, -8}, t.has("framed") ? .7 : 1.15, [&] { sandCastle(t); });
    if (t.has("bucket")) t.c.at({t.has("framed") ? 56 : -10, 0}, t.has("framed") ? .45 : 1, [&] { bucket(t); });
}

// bucket lays no shadow of its own, because sandPlay sets it on sand, so it is added here.
void tub(Thing& t) {
    t.shadow(32);
    bucket(t);
}

void climbingBars(Thing& t) {
    t.shadow(14, 170);
    // The frames start 54.5 apart and are 55 wide, so the end post of one nearly coincides with
    // the first post of the next. Their heights step down: 140, 110, 80.
    spread(3, -82, 27, [&](double y, int i) {
        t.rod({{0, y, 0}, {0, y, 140 - i * 30}, {0, y + 55, 140 - i * 30}, {0, y + 55, 0}}, 8, blue.lighter(i * .15));
    });
}

void monkeyBars(Thing& t) {
    t.shadow(76, 470);
    const auto side = [&](double x) {
        t.rod({{x, -230, 0}, {x, -230, 100}, {x, -80, 142}, {x, 80, 142}, {x, 230, 100}, {x, 230, 0}}, 10, teal);
    };
    side(-34);
    spread(15, -230, 230, [&](double y, int i) {
        // Keeps the rungs on the rails that side draws: level at 142 up to 80 from the middle,
        // then falling .28 per unit, which gives 142 - 42 = 100 at 230. Change both together.
        const double z = 142 - std::max(std::abs(y) - 80, 0.) * .28;
        t.rod({{-34, y, z}, {34, y, z}}, 7, rainbow[i % 7]);
    });
    for (const int y : {-230, 230})
        for (const int z : {32, 66}) t.rod({{-34, y, z}, {34, y, z}}, 7, yellow);
    side(34);
}

void swings(Thing& t) {
    // Step 0 hangs straight, step 1 swings one way and any other step the other way. The second
    // seat takes the opposite sign.
    const double swing = t.step == 0 ? 0 : t.step == 1 ? 26 : -26;
    const auto frame = [&](double y) { t.rod({{-46, y, 0}, {0, y, 136}, {46, y, 0}}, 10, blue); };
    t.shadow(80, 330);
    frame(-168);
    for (const int y : {-116, 70}) {
        const double x = y < 0 ? swing : -swing;
        // The ropes end at height 28, the top of a seat that starts at 22 and is 6 thick.
        t.rod({{0, y - 22, 136}, {x, y - 22, 28}, {x, y + 22, 28}, {0, y + 22, 136}}, 3.5, silver);
        t.box({x, y, 22}, 24, 56, 6, y < 0 ? red : yellow);
    }
    t.rod({{0, -168, 136}, {0, 168, 136}}, 12, blue);
    frame(168);
}

void seesaw(Thing& t) {
    const double tilt = t.number("tilt");
    t.shadow(30, 170);
    if (tilt > 0)
        t.iso.hipped(Box::on({}, 34, 44, 34), 0, 18, blue);
    else
        for (const int y : {-56, 56}) t.iso.cylinder({0, y, 0}, 13, 28, timber);
    // The plank's ends are at 38 + tilt and 38 - tilt. Without a positive tilt it rests on two
    // posts instead of the pivot.
    t.rod({{0, -82, 38 + tilt}, {0, 82, 38 - tilt}}, 22, t.color());
    if (tilt > 0)
        for (const int side : {-1, 1})
            t.c.arc(t.at({0, side * 56, 44 - side * tilt * .68}), 10, 20, pi, 2 * pi).tube(yellow, 6);
}

void pipe(const Thing& t, Spot middle, double radius, double length, Color first, Color second) {
    // The tube is a row of discs about 2 apart, painted from the far end to the near one so that
    // they merge into a solid. The colour changes every 10 discs, roughly every 20 units of
    // length.
    spread(int(length / 2), -length / 2, length / 2, [&](double y, int i) {
        const Color color = i / 10 % 2 ? second : first;
        t.facingLeft(middle + Spot{0, y, 0}, [&] {
            t.c.circle({}, radius)
                .gradient({0, -radius}, {radius, radius * .4}, {{0, color.lighter(.25)}, {1, color.darker(.3)}});
        });
    });
    // The mouth is at the near end and goes on last, over the final disc.
    t.facingLeft(middle + Spot{0, length / 2, 0}, [&] {
        t.c.circle({}, radius).paint(first);
        t.c.circle({}, radius * .76).paint(first.darker(.9).darker(.5));
    });
}

void pipes(Thing& t) {
    t.shadow(t.has("stack") ? 130 : 80, 150);
    if (!t.has("stack")) return pipe(t, up(44), 44, 150, t.color(), t.color(1));
    // The lower pipes touch, with centres 70 apart for a radius of 35. The upper one is 35 across
    // and 60 up from either, about 69.5 away, so it rests on both. It is painted last.
    for (const Spot at : {Spot{-35, 0, 34}, {35, 0, 34}, {0, 0, 94}}) pipe(t, at, 35, 130, t.color(), t.color());
}

// The corners must be given in order round the edge. One set of cords joins side ab to side dc,
// the other joins ad to bc, so the mesh also fits a sloping or uneven patch.
void net(const Thing& t, Spot a, Spot b, Spot c, Spot d) {
    spread(6, 0, 1, [&](double v, int) {
        t.rod({a.towards(b, v), d.towards(c, v)}, 4, straw);
        t.rod({a.towards(d, v), b.towards(c, v)}, 4, straw);
    });
}

void ropeNet(Thing& t) {
    t.shadow(50, 150);
    t.post({0, -74, 0}, 146, 14, wood);
    net(t, {0, -70, 136}, {0, 70, 136}, {40, 70, 4}, {40, -70, 4});
    t.post({0, 74, 0}, 146, 14, wood);
}

void chute(const Thing& t, Spot top, Spot end, Color color) {
    // The width is laid across the direction of travel: along y if the chute runs in x, otherwise
    // along x. It suits chutes that follow one axis, not diagonal ones.
    const Spot across = end.x != top.x ? Spot{0, 26, 0} : Spot{26, 0, 0};
    t.iso.face({top - across, top + across, end + across, end - across}, color);
    for (const double side : {-1, 1})
        t.rod({top + across * side + up(5), end + across * side + up(5)}, 11, color.darker(.15));
}

void playTower(const Thing& t, Spot foot, double floor, Color roof) {
    grid(2, 2, 42, [&](Spot at, int i) {
        // The nearest post, index 3, waits until the deck is painted, so that it passes in front
        // of it. The roof rests at floor + 96, the height of the posts.
        if (i < 3) t.post(foot + at, floor + (i ? 96 : 60), 12, wood);
    });
    t.box(foot + up(floor), 100, 100, 10, wood);
    t.post(foot + Spot{42, 42, 0}, floor + 96, 12, wood);
    t.iso.hipped(Box::on(foot + up(floor + 96), 112, 112, 66), 56, 56, roof);
}

void climbingCastle(Thing& t) {
    patch(t, 190, sand);
    playTower(t, {-40, -90, 0}, 84, blue);
    net(t, {10, -132, 90}, {10, -48, 90}, {96, -48, 0}, {96, -132, 0});
    // The planks bridge the two decks, whose facing edges are at y -40 and 30: 13 deep and centred
    // from -34 to 24, they span -40.5 to 30.5. The far tower comes before them and the near one
    // after.
    spread(5, -34, 24, [&](double y, int i) { t.box({-40, y, 84}, 70, 13, 6, rainbow[i]); });
    playTower(t, {-40, 80, 0}, 84, red);
    chute(t, {10, 80, 92}, {150, 80, 6}, yellow);
}

void elephantSlide(Thing& t) {
    patch(t, 180, sand);
    // Five steps climb towards the elephant: as v goes from 0 to 1, y goes from -166 to -96 and
    // the height from 24 to 134.
    spread(5, 0, 1, [&](double v, int) { t.box({0, -96 - (1 - v) * 70, 0}, 56, 18, 24 + v * 110, yellow); });
    t.c.at({44, 6}, 1.85, [&] { beast(t); });
    chute(t, {-6, 58, 126}, {-6, 190, 4}, pink);
}

void athleticCourse(Thing& t) {
    // "tower" draws the tower alone, and "front" just the near handrail. Any other variant draws
    // the whole course with both handrails.
    if (t.has("tower")) return playTower(t, {0, -210, 0}, 110, green);
    if (!t.is("front")) {
        t.shadow(110, 520);
        playTower(t, {0, -210, 0}, 110, green);
        spread(11, -150, 130, [&](double y, int i) {
            // The ramp drops 9.5 per plank, from 108 to 13 at the eleventh.
            t.box({0, y, 108 - i * 9.5}, 76, 20, 7, wood.toned(i % 2 * .15));
        });
        for (const int y : {180, 228}) t.iso.cylinder({0, y, 0}, 20, 16, wood);
    }
    for (const double x : t.is("front") ? std::vector<double>{40} : std::vector<double>{-40, 40}) {
        // The posts shorten with the falling rope and end a little above it: about 115 against 108
        // at y -20, and 63 against 58 at y 136.
        for (const int y : {-20, 136}) t.post({x, y, 0}, 108 - y * .33, 11, timber);
        t.rod({{x, -166, 156}, {x, -20, 108}, {x, 136, 58}}, 5, straw);
    }
}

void lifeguardChair(Thing& t) {
    t.shadow(84, 84);
    // The grid yields corners of plus or minus 1, scaled to 42 at the ground and 24 at height 150.
    // That is .12 inwards per unit of height, the slope the rungs below use: at 60 they reach
    // 34.8.
    grid(2, 2, 1, [&](Spot at, int) { t.rod({at * 42, at * 24 + up(150)}, 9, white); });
    spread(4, 30, 120, [&](double z, int) {
        t.rod({{42 - z * .12, z * .12 - 42, z}, {42 - z * .12, 42 - z * .12, z}}, 7, white);
    });
    t.box(up(150), 62, 62, 8, white);
    t.box({-28, 0, 158}, 6, 62, 52, red);
    t.post({-30, -30, 158}, 84, 5, silver);
    canopy(t, {-12, -12, 244}, 58, 40, red, white);
    t.facingLeft({0, 36, 96}, [&] { t.c.circle({}, 21).tube(orange, 13); });
}

// Children climb the footholds on its left, up to the flag, and ride down the chute.
void snowHill(Thing& t) {
    constexpr Color shade = 0xC3D6EE;
    t.c.puff({0, 18}, 322, 112, 21).paint(shade);
    t.c.puff({0, 8}, 322, 112, 21).fill(snow);
    t.c.path({-322, 26})
        .curveTo({-272, -50}, {-262, -320}, {-160, -322})
        .curveTo({-30, -324}, {70, -60}, {262, 40})
        .curveTo({150, 98}, {-220, 104}, {-322, 26})
        .gradient({-130, 0}, {130, 70}, {{0, snow}, {.45, snow.mixed(shade, .35)}, {.8, shade}, {1, snow}});
    spread(6, 0, 1, [&](double v, int) {
        const Point hold{-284 + v * 108, -52 - v * 230};
        // The pale floor is set 9 lower and clipped to the notch, which leaves a darker crescent
        // along the top as depth.
        Shape notch = t.c.ellipse(hold, 27, 12).fill(blue.lighter(.35));
        notch.clip([&] { t.c.ellipse(hold + Point{0, 9}, 30, 12).fill(ice); });
    });
    // One curve serves all the strokes of the chute and differs in its end alone. They go from
    // wide to narrow: the snow bank first, then the shaded edge, and the ice on top.
    const auto chute = [&](Point end) { return t.c.path({-82, -278}).curveTo({12, -236}, {84, -44}, end); };
    chute({192, 44}).tube(snow, 88);
    chute({214, 58}).stroke(shade, 66).stroke(sky.lighter(.25), 56).stroke(ice, 26);
    t.c.line({{-158, -306}, {-158, -354}}).tube(timber, 5);
    t.c.polygon({{-158, -354}, {-114, -340}, {-158, -326}}).paint(red);
}

void catTower(Thing& t) {
    const int levels = int(t.number("levels", 1));
    t.shadow(84, 84);
    t.box({}, 84, 84, 12, t.color());
    for (int i = 0; i < levels; ++i) {
        // A level is 84 high, a post of 76 and a shelf of 8, above a base of 12. With several
        // levels the posts alternate between y 20 and -20. A single level has one tall, central
        // post.
        const Spot foot{0, levels > 1 ? 20 - i % 2 * 40 : 0, 12 + i * 84};
        t.iso.cylinder(foot, 11, levels > 1 ? 76 : 140, straw);
        spread(levels > 1 ? 8 : 16, 6, levels > 1 ? 70 : 132,
               [&](double z, int) { t.c.arc(t.at(foot + up(z)), 15, 6, 0, pi).stroke(brown, 1.2); });
        // Multiplying by .7 brings the shelf nearer the middle than its post, 14 instead of 20,
        // and adding .3 of z restores the height that this took away.
        t.iso.cylinder(foot * .7 + up(foot.z * .3 + (levels > 1 ? 76 : 140)), levels > 1 ? 48 : 22, 8, t.color(i + 1));
        if (i != 1) t.stand(t.at(foot + Spot{0, i ? 0 : 22, 78}), 60, i);
    }
    // The toy hangs 60 higher when there is one level, string and ball alike.
    t.c.line({{36, -86 - (levels == 1) * 60}, {40, -50 - (levels == 1) * 60}}).stroke(timber, 2);
    t.ball({20, -20, 44 + (levels == 1) * 60}, 9, red);
}

void roundScratcher(Thing& t) {
    t.shadow(70, 100);
    // Built from slices like pipe: arches with an open underside, painted along x, their
    // alternating tones marking the layers.
    spread(14, -30, 30, [&](double x, int i) {
        t.facingRight({x, 0, 0}, [&] {
            t.c.path({-54, 0})
                .curveTo({-70, -124}, {70, -124}, {54, 0})
                .lineTo({30, 0})
                .curveTo({40, -74}, {-40, -74}, {-30, 0})
                .close()
                .paint(t.color().toned(i % 2 * .15));
        });
    });
}

void openBox(Thing& t) {
    constexpr double half = 34, height = 42;
    // The box comes in two layers. "back" paints the dark inside and the rear flap and stops.
    // Otherwise just the two front walls are painted, so anything drawn between the layers appears
    // to sit in the box.
    if (t.is("back")) {
        t.shadow(68, 68);
        t.iso.box(Box::on({}, 68, 68, height), t.color(), t.color().darker(.7));
        t.iso.face({{-half, -half, height},
                    {half, -half, height},
                    {half, -half - 14, height + 18},
                    {-half, -half - 14, height + 18}},
                   t.color());
        return;
    }
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(Box::on({}, 68, 68, height), side, [&](double w, double h) {
            t.c.rect(0, 0, w, h).paint(t.color());
            t.c.rect(0, 0, w, 12).paint(t.color().lighter(.25));
            t.c.emoji(t.symbol(), {w / 2, 27}, 22);
        });
}

void petBowls(Thing& t) {
    const bool raised = t.has("stand");
    t.shadow(raised ? 44 : 36, raised ? 100 : 36);
    if (raised) t.box({}, 44, 100, 20, wood);
    spread(raised ? 2 : 1, -26, 26, [&](double y, int) {
        // On a stand the bowls start at 20, its top. The food lies at 18 above the foot, slightly
        // over the filling at 16.
        const Spot foot{0, y, raised ? 20 : 0};
        t.iso.taper(foot, 22, 18, 16, t.color());
        t.iso.disc(foot + up(16), 14).paint(t.color(1));
        if (t.has("food")) strew(7, t.at(foot + up(18)), 13, 6, [&](Point at, int) { t.c.circle(at, 4).paint(wood); });
    });
}

void catRug(Thing& t) {
    // The mapping halves heights, so the cat's face can be drawn upright and still lie flat: the
    // 128 by 104 ellipse becomes 128 by 52. The ears go first so that the face covers their base.
    t.c.mapped({0, 14}, {1, 0}, {0, .5}, [&] {
        catEars(t.c, {0, -20}, 116, t.color());
        t.c.ellipse({}, 128, 104).paint(t.color());
        smile(t.c, {}, 124);
    });
}

}  // namespace

// A new model needs an entry here, since its function is local to this file. Parts such as
// sandCastle, bucket and playTower are reached through the models that use them.
Models playgroundModels() {
    return {{"tyres", tyres},
            {"climbingGlobe", climbingGlobe},
            {"sandPlay", sandPlay},
            {"tub", tub},
            {"climbingBars", climbingBars},
            {"monkeyBars", monkeyBars},
            {"swings", swings},
            {"seesaw", seesaw},
            {"pipes", pipes},
            {"ropeNet", ropeNet},
            {"climbingCastle", climbingCastle},
            {"elephantSlide", elephantSlide},
            {"athleticCourse", athleticCourse},
            {"lifeguardChair", lifeguardChair},
            {"snowHill", snowHill},
            {"catTower", catTower},
            {"roundScratcher", roundScratcher},
            {"openBox", openBox},
            {"petBowls", petBowls},
            {"catRug", catRug}};
}

}  // namespace art::things
