/*
 * Draws water and fire pieces, from tiered fountains to stoves, by issuing drawing calls on a
 * Thing, which supplies options, colours and the animation step. The models are free functions
 * that keep no state between calls, and fountainModels hands them out by name. Inside a model,
 * later paint covers earlier paint, so moving a line changes what hides what. Several models
 * return early once an option rules out the remaining parts. Points are screen positions with y
 * running down, while Spots hold x, y and a height.
 */
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Fountains, pools and whatever else holds water or fire.
namespace art::things {
namespace {

using namespace color;

// Sends two jets towards the back and two, with the larger y, towards the front. A fromRadius of 0
// makes the four leave from one point. The width follows the landing radius: 64 gives 5 + 1.6 =
// 6.6.
void jetsRound(Thing& t, double fromZ, double fromRadius, double toZ, double toRadius, double rise, Color color) {
    for (const Point way : {Point{-1, -.1}, {1, -.1}, {-.5, .4}, {.5, .4}})
        jet(t, way * (fromRadius * 1.41) - Point{0, fromZ}, way * (toRadius * 1.3) - Point{0, toZ}, rise,
            5 + toRadius * .025, color);
}

void fountain(Thing& t) {
    // With show, step / 4 drops the remainder, so steps 0 to 3 share a pastel and step 4 takes the
    // next.
    const Color liquid = t.color(1), spray = t.has("show") ? pastels[(t.numberFromEnd(1) + t.step / 4) % 6]
                                                           : liquid.lighter(t.has("thick") ? .1 : .6);
    const double swell = t.has("show") ? 1 + .8 * std::sin(t.phase() * pi) : 1, stride = t.number("stride", 52);
    double radius = t.number("wide", 80), level = 12 + radius * .12;
    t.shadow(radius);
    basin(t, {}, radius, level, t.color(), liquid);
    if (t.has("coral"))
        for (const int x : {-64, 64}) coralBranch(t.c, {x, -24}, 66, coral);
    std::vector<Point> bowls{{radius, level}};
    // Bowls keep their radius as x and rim height as y, bottom first. With the defaults the loop
    // runs once: radius 80 becomes 44.8 and the rim goes from 21.6 to 73.6, where the new basin, 6
    // high from 67.6, ends as well.
    for (int tier = 1; tier < t.number("tiers", 2); ++tier) {
        radius *= .56;
        t.iso.taper(up(level), radius * .36, radius * .22, stride - 14, t.color());
        t.iso.taper(up(level + stride - 22), radius * .3, radius, 16, t.color());
        basin(t, up(level + stride - 6), radius, 6, t.color(), liquid);
        bowls.push_back({radius, level += stride});
    }
    t.post(up(level), 20, 10, t.color());
    jetsRound(t, level + 20, 0, level, radius * .8, stride * .6 * swell, spray);
    // Starts at 1 because water falls from a bowl into the one below, landing at 85% of that one's
    // radius to stay inside the rim. Swell is squared, so at 1.8 the rise is 12.96.
    for (size_t i = 1; i < bowls.size(); ++i)
        jetsRound(t, bowls[i].y, bowls[i].x, bowls[i - 1].y, bowls[i - 1].x * .85, 4 * swell * swell, spray);
    t.glow({0, -level * .6}, bowls[0].x * 1.8, spray, .4);
}

// A creature, or the table's emoji, spouts into a basin.
void spout(Thing& t) {
    t.shadow(76);
    basin(t, {}, 76, 20, stone);
    t.iso.cylinder({-26, -26, 20}, 30, 16, stone);
    if (t.has("shell")) shell(t.c, {0, -56}, 110, pink.lighter(.4));
    t.c.at({0, -58}, .74, [&] {
        if (t.has("shell"))
            t.c.circle({0, -34}, 36).ball(white);
        else if (t.has("beak"))
            bird(t);
        else if (t.symbol().empty())
            sitter(t);
        else
            t.c.emojiOn(t.symbol(), {0, 6}, 170, {.outline = 2, .material = t.color()});
    });
    // The mouth is measured outside the scaled block above, so it is a position on the finished
    // picture.
    jet(t, {t.number("mouth"), t.number("mouthY", -124)}, {-52, -8}, 14);
    t.glow({0, -40}, 120, sky, .4);
}

void groundJets(Thing& t) {
    if (t.has("sprinkler")) {
        t.iso.taper({}, 16, 5, 26, green);
        return jetsRound(t, 28, 0, 0, 92 + 12 * t.sway(), 48, ice);
    }
    t.iso.cylinder({}, 84, 4, stone);
    waterIn(t, t.iso.disc(up(4), 72), {}, 90, sky);
    grid(2, 3, 36, [&](Spot at, int i) { jet(t, t.at(at), t.at(at) + Point{13, 2}, 88 + 26 * t.sway(i * .33), 8); });
}

void geyser(Thing& t) {
    spread(3, -90, 90, [&](double y, int) { t.c.at(t.at({0, y, 0}), 1, [&] { patch(t, 76, stone); }); });
    waterIn(t, t.iso.disc({10, 50, 0}, 60), t.at({10, 50, 0}), 70, mint);
    for (const Point at : {Point{110, -50}, {0, -6}, {62, 4}, {-150, 66}}) rock(t.c, at, 104, 66, grey);
    // The column widens from 52 at the foot to 108 at the top. The puffs painted later hide its
    // flat upper edge at -330.
    t.c.path({-8, -56})
        .curveTo({0, -200}, {-34, -330})
        .lineTo({74, -330})
        .curveTo({40, -200}, {44, -56})
        .close()
        .column(ice);
    for (const int x : {6, 24, 38}) t.c.line({{x * .8, -90 - x}, {x * 1.2 - 8, -280}}).stroke(white, 4);
    for (const Point at : {Point{-46, -330}, {86, -330}, {20, -372}}) t.c.puff(at, 70, 54, 9).ball(white);
    jetsRound(t, 320, 60, 20, 140, 10, ice);
}

void pool(Thing& t) {
    const double deep = t.number("deep", 150), wide = t.number("wide", 150), height = t.number("tall", 20);
    t.shadow(deep, wide);
    const Box rim = t.box({}, deep, wide, height, t.color());
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(rim, side, [&](double w, double h) { courses(t.c, w, h, 25, 10, t.color().lighter(.35)); });
    // The water is inset by 12 from the rim. With open, end gives those 12 back along y only: a
    // width of 150 has water from -75 to 75 instead of -63 to 63.
    const auto [low, high] = rim.grown(-12);
    const double end = t.has("open") ? 12 : 0;
    waterIn(t,
            t.iso.polygon({{low.x, low.y - end, height},
                           {high.x, low.y - end, height},
                           {high.x, high.y + end, height},
                           {low.x, high.y + end, height}}),
            {0, -height}, wide * .7, t.color(1));
    if (t.has("bench")) t.box({-deep / 2 - 16, 0, 0}, 32, wide, 40, wood);
    if (t.has("steam"))
        for (const int y : {-90, 10, 100}) steam(t, t.at({0, y, height}), 120);
    if (!t.has("wheel")) return;
    t.facingRight(up(74), [&] {
        // Spokes reach 68 while the wheel's ring lies at 54, so 14 of each sticks out as a paddle.
        for (int i = 0; i < 12; ++i) t.c.line({{0, 0}, polar(68, i * pi / 6)}).tube(wood, i % 2 ? 6 : 11);
        t.c.circle({}, 54).tube(timber, 11);
        t.c.circle({}, 12).ball(timber);
    });
}

void roundPool(Thing& t) {
    const double radius = t.number("wide", 80), height = t.number("tall", 20);
    t.shadow(t.number("deck", radius));
    // The deck fills -10 to 0, so its top is level with the ground and the basin can stand at
    // height 0. The board lines overrun the disc and are clipped to it.
    if (const double deck = t.number("deck"); deck > 0) {
        t.iso.cylinder(up(-10), deck, 10, t.color());
        t.iso.disc({}, deck).fill(t.color().lighter(.25)).clip([&] {
            spread(17, -deck, deck, [&](double x, int) {
                t.iso.line({{x, -deck, 0}, {x, deck, 0}}).stroke(brown, 1.4);
            });
        });
    }
    basin(t, {}, radius, height, t.color());
    // The lower ring, at 8, is just a front half in colour 1, and the one at the rim is a full
    // ring in colour 0. The test z < height tells them apart, so tall has to exceed 8.
    if (t.has("soft"))
        for (const double z : {8., height})
            t.c.arc({0, -z}, radius * 1.36, radius * .64, 0, z < height ? pi : 2 * pi).tube(t.color(z < height), 16);
    strew(int(t.number("count")), {0, 10 - height}, radius * .8, radius * .36, [&](Point at, int i) {
        t.stand(at + Point{4 * t.sway(i * .4), 0}, 40, i);
    });
}

void birdBath(Thing& t) {
    const double height = t.number("tall", 70);
    t.shadow(36);
    t.iso.cylinder({}, 26, 9, stone);
    // The stem ends at height - 11 while the bowl's underside begins at height - 16, so they
    // overlap by 5 and no gap shows.
    t.iso.taper(up(9), t.number("stem", 12), t.number("stem", 12) * .8, height - 20, stone);
    t.iso.taper(up(height - 16), 14, 40, 16, stone);
    basin(t, up(height), 40, 6, stone);
    if (t.has("ladle")) {
        t.c.line({{-44, -height}, {30, -height - 22}}).tube(straw, 5);
        t.iso.cylinder({16, -16, height + 16}, 9, 13, straw);
    }
    t.stand({30, -height - 14}, 46);
    if (!t.has("tap")) return;
    t.post(up(height + 4), 16, 8, silver);
    jet(t, {0, -height - 20}, {-26, -height - 4}, 22, 5);
}

void bambooPipe(Thing& t) {
    const bool tipped = t.step > 1;
    patch(t, 70, grass);
    basin(t, {10, 44, 0}, 28, 24, stone);
    t.post({-44, 10, 0}, 132, 17, green);
    t.c.line({{-54, -132}, {-22, -122}}).tube(green, 13);
    for (const int x : {12, 34}) t.post({x / 2, -x / 2, 0}, 64, 9, timber);
    // Steps 0 and 1 hold the tube at .42, step 2 swings it to -.3 and step 3 brings it back to
    // -.05. The jet follows the same flag, stopping at -84 or falling on to -4.
    t.c.rotated({22, -56}, tipped ? -.3 + (t.step - 2) * .25 : .42, [&] {
        t.c.rect(-38, -65, 116, 19, 6).paint(lime);
        t.c.ellipse({-34, -56}, 9, 8).paint(cream);
    });
    jet(t, {-18, -120}, {-22, tipped ? -4 : -84}, 0, 5);
    rock(t.c, {74, 0}, 44, 28, grey);
}

void noodleFlume(Thing& t) {
    t.shadow(40, 320);
    for (const int y : {-130, -10, 100})
        for (const int x : {-22, 22}) t.rod({{x, y, 0}, {-x * .4, y, 78 - y * .24}}, 7, straw);
    basin(t, {0, 150, 0}, 28, 22, wood);
    t.rod({{0, -165, 112}, {0, 134, 40}}, 28, green);
    t.rod({{0, -163, 117}, {0, 134, 45}}, 14, water);
    spread(5, -150, 90, [&](double y, int) {
        // The noodles follow 78 - .24 * y, the slope of the flume, whose water is at about 77.5
        // where y is 0. If the long rods move, this formula and the one for the legs must follow.
        t.rod({{0, y + t.step * 26, 78 - (y + t.step * 26) * .24},
               {0, y + 20 + t.step * 26, 73 - (y + t.step * 26) * .24}},
              7, white);
    });
}

void well(Thing& t) {
    t.shadow(56);
    basin(t, {}, 52, 48, t.color(), t.has("haunted") ? black : water);
    // Outlines the front of the wall: the lower half of the rim ellipse, then back along the one
    // on the ground. The 73 is the basin's radius of 52 times 1.41, so the two change together.
    t.c.arc({0, -48}, 73, 35, 0, pi).arc({}, 73, 35, pi, 0).clip([&] {
        t.c.at({-74, -48}, 1, [&] { courses(t.c, 148, 90, 30, 17, t.color().darker(.4)); });
    });
    if (t.has("haunted")) {
        // Step 0 shows an empty well. Then the figure grows by 17 a step, starting at 47, and
        // leans to alternate sides.
        if (t.step > 0) t.c.rotated({0, -44}, t.step % 2 * .2 - .1, [&] { t.stand({0, -40}, 30 + t.step * 17); });
        return tuft(t.c, {-64, 24}, 44, mint.darker(.4));
    }
    for (const int y : {-52, 52}) t.post({0, y, 30}, 130, 10, timber);
    t.rod({up(150), up(96 + 5 * t.sway())}, 3, straw);
    // Rope and bucket share the term 5 * sway, which keeps the rope's end 2 above the bucket's
    // top: 96 against 70 + 24.
    t.iso.taper(up(70 + 5 * t.sway()), 10, 13, 24, wood);
    gabledRoof(t, Box::on(up(162), 60, 110, 30), slate, wood, 9);
}

// A pipe that pours: a hand pump, a shower or the taps of a sink.
void tap(Thing& t) {
    const double height = t.number("tall", 100), trough = t.number("trough", 30);
    t.shadow(80, 100);
    const Box tub = t.box({10, 0, 0}, 66, 104, trough, t.color(1));
    // The water keeps 8 from the tub's edges, which lie at -23 and 43 in x and at -52 and 52 in y.
    waterIn(t, t.iso.polygon({{-15, -44, trough}, {35, -44, trough}, {35, 44, trough}, {-15, 44, trough}}),
            t.at(tub.top()), 40);
    spread(int(t.number("count", 1)), -24, 24, [&](double y, int) {
        const Spot mouth{8, y, height - 14};
        t.c.path(t.at({-30, y, 0}))
            .lineTo(t.at({-30, y, height - 10}))
            .curveTo(t.at({-20, y, height + 16}), t.at(mouth))
            .tube(t.color(), t.has("lever") ? 20 : 10);
        if (t.has("lever")) t.rod({{-26, y, height + 12}, {-76, y, height - 8}}, 7, black);
        if (t.has("rose")) t.iso.taper(mouth - up(10), 15, 5, 12, silver);
        jet(t, t.at(mouth - up(12)), t.at({12, y, trough}), 0, t.has("rose") ? 12 : 5);
    });
}

void campfire(Thing& t) {
    t.shadow(50);
    ring(9, 42, [&](Spot at, int) { rock(t.c, t.at(at), 30, 18, grey); });
    // Each log leans through the middle to the other side: the one from {-26, 8, 4} ends at {7.8,
    // -2.4, 26.8}.
    for (const Spot end : {Spot{-26, 8, 4}, {8, -26, 4}, {26, 6, 2}, {4, 26, 2}})
        t.rod({end, end * -.3 + up(28)}, 15, timber);
    flame(t, {0, -8}, t.has("pot") ? 50 : 76);
    if (!t.has("pot")) return;
    t.c.arc({0, -84}, 62, 52, 0, pi).close().ball(black);
    t.iso.disc(up(84), 42).fill(wood).tube(slate, 6);
    strew(5, {0, -84}, 36, 14, [&](Point at, int i) { blossom(t.c, "berry", at, 8, i % 2 ? orange : cream); });
    for (const int side : {-1, 1}) t.c.line({{side * 46, -50}, {side * 66, 6}}).tube(black, 7);
    steam(t, {0, -104}, 110);
}

// The fire burns at the near edge: the campers sit in the middle.
void snowCamp(Thing& t) {
    patch(t, 86, snow);
    t.c.at({-16, 42}, .78, [&] { campfire(t); });
}

void bonfire(Thing& t) {
    if (t.is("fire")) return flame(t, {0, 26}, 124);
    if (t.is("smoke")) return steam(t, {0, -212}, 160, silver);
    t.shadow(64);
    tuft(t.c, {0, -150}, 84, leaf, 7);
    t.iso.taperShape({}, 62, 6, 180).column(straw).clip([&] {
        spread(9, -80, 80, [&](double x, int) { t.c.line({{0, -190}, {x, 50}}).stroke(wood); });
    });
    sacredRope(t.c, {-44, -92}, {44, -92}, 9);
}

void stove(Thing& t) {
    t.shadow(66, 110);
    if (t.has("legs")) grid(2, 2, 1, [&](Spot at, int) { t.post({at.x * 24, at.y * 46, 0}, 44, 7, silver); });
    // Both bodies end at the same height, 40 + 26 or 0 + 66, so the plate at 66 and the bars at 67
    // fit either one.
    const Box body = t.box(up(t.has("legs") ? 40 : 0), 66, 112, t.has("legs") ? 26 : 66, t.color());
    if (!t.has("legs"))
        t.iso.onWall(body, Side::Right, [&](double w, double h) {
            courses(t.c, w, h, 28, 13, cream);
            t.c.arch(w / 2 - 26, h - 46, 52, 46).paint(black);
            flame(t, {w / 2, h - 3}, 34);
        });
    t.shine([&] { t.iso.polygon({{-26, -49, 66}, {26, -49, 66}, {26, 49, 66}, {-26, 49, 66}}).paint(wine); });
    spread(8, -44, 44, [&](double y, int) { t.iso.line({{-26, y, 67}, {26, y, 67}}).stroke(black, 3); });
    spread(t.has("legs") ? 3 : 1, -32, 32, [&](double y, int i) {
        t.stand(t.at({0, y, 60}), t.has("legs") ? 36 : 60, i);
    });
    steam(t, {0, -96}, 110);
    t.glow({0, -60}, 100, orange, .35);
}

void otterDen(Thing& t) {
    wake(t, {}, 118, 54);
    t.iso.dome({}, 68, 80, timber);
    strew(34, {0, -26}, 76, 48, [&](Point at, int i) {
        // Both ends use the same angle with opposite signs, which keeps the stick 48 long and
        // centred on its point.
        t.c.line({at - polar(24, i * .5 - .7 * (i % 3)), at + polar(24, i * .5 - .7 * (i % 3))})
            .tube(wood.toned(i % 3 * -.15), 7);
    });
    t.c.arch(-50, -6, 44, 44).paint(black);
}

}  // namespace

// The functions above have internal linkage, so code elsewhere reaches a model only through its
// name in this table.
Models fountainModels() {
    return {{"fountain", fountain},
            {"spout", spout},
            {"groundJets", groundJets},
            {"geyser", geyser},
            {"pool", pool},
            {"roundPool", roundPool},
            {"birdBath", birdBath},
            {"bambooPipe", bambooPipe},
            {"noodleFlume", noodleFlume},
            {"well", well},
            {"tap", tap},
            {"campfire", campfire},
            {"snowCamp", snowCamp},
            {"bonfire", bonfire},
            {"stove", stove},
            {"otterDen", otterDen}};
}

}  // namespace art::things
