/*
 * Draws figures, monuments and festive pieces, and ends in a table that maps model names to the
 * functions that draw them. Figures wrapped in statue get a base from the thing's options, whose
 * height then lifts the figure; the others lay their own ground or shadow, or none. Later calls
 * paint over earlier ones, so the order of statements is part of the picture. Canvas points have y
 * growing downwards, so heights show up as negative y, while a Spot carries height as a positive
 * third number. Moving models compute their pose from step, phase or sway and hold no state of
 * their own.
 */
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

// Draws the base that the options ask for and answers its height.
double base(Thing& t) {
    // A plinth height wins over a perch height, which is only its fallback. This value is answered
    // unless a bath, spring or ball returns its own.
    const double height = t.number("plinth", t.number("perch"));
    t.shadow(t.has("perch") ? 26 : 50);
    if (t.has("lawn")) patch(t, 66, t.word("lawn") == "snow" ? snow : grass);
    if (t.has("bath")) {
        // A bath returns before the other bases are tested, so it replaces a perch, plinth, spring
        // or ball. The lawn does not return and lies under whatever follows.
        basin(t, {}, 88, 22, stone, mint);
        for (const int x : {-120, 120}) steam(t, {x, -30}, 200);
        return 14;
    }
    if (t.has("perch")) {
        t.post({}, height, 13, timber);
        t.c.line({{-36, -height}, {40, -height}}).tube(timber, 10);
    }
    if (t.has("plinth")) {
        // The three blocks add up to the plinth's height: for 60 they are 10, 42 and 8 tall, with
        // the cap starting at 52. The height has to exceed 18 for the middle block to have any
        // size.
        t.box({}, 82, 82, 10, stone);
        t.box(up(10), 66, 66, height - 18, stone);
        t.box(up(height - 8), 76, 76, 8, stone);
    }
    if (t.has("spring")) {
        t.iso.cylinder({}, 24, 5, slate);
        spread(4, 10, 38, [&](double z, int) { t.iso.disc(up(z), 12).tube(red, 6); });
        // Matches the upper end of the coil spread, so the figure rests on the spring. Change both
        // together.
        return 38;
    }
    if (t.has("ball")) {
        t.ball(up(40), 44, red);
        t.c.star({0, -40}, 28).fill(yellow);
        return 80;
    }
    return height;
}

// The figure is a template argument, so each statue<...> is a plain function of a Thing and fits
// the model table. A figure should treat y 0 as its foot and build into negative y.
template <Model figure>
void statue(Thing& t) {
    // Calling base also paints it, so this has to run before the slab and the figure.
    const double height = base(t), scale = t.number("figure", 1);
    const auto draw = [&] {
        spread(int(t.number("count", 1)), -42, 42, [&](double x, int) {
            // The sideways place is scaled but the base height is not: on a base of 60 at scale
            // 1.5, a copy at 42 goes to x 63, y -60.
            t.c.at({x * scale, -height}, scale, [&] { figure(t); });
        });
    };
    // The slab is painted first to stand behind the figure, and its lower edge meets the base.
    // With height 40 and scale .5 its top is at -138 and it is 98 tall, ending at -40.
    if (t.has("slab"))
        t.c.arch(-88 * scale, -height - 196 * scale, 176 * scale, 196 * scale).column(t.color().darker(.2));
    if (!t.has("lamp")) return draw();
    // The drawing is handed to shine instead of being called directly, and the glow is laid over
    // the result.
    t.shine(draw);
    t.glow({0, -height - 70 * scale}, 130);
}

void emblem(Thing& t) {
    t.c.emojiOn(t.symbol(), {0, 8}, t.number("head", 150),
                {.outline = 1.4, .material = t.has("carved") ? std::optional(t.color()) : std::nullopt});
}

void snowman(Thing& t) {
    Canvas& c = t.c;
    // Nose, smile and hat are placed from this point, so they follow the head when it rocks. Arms,
    // body and scarf stay still.
    const Point head{t.has("rocks") ? 4 * t.sway() : 0, -122};
    for (const int side : {-1, 1}) c.line({{side * 40, -66}, {side * 76, -96}, {side * 88, -96}}).tube(timber, 7);
    c.ellipse({0, -44}, 56, 52).ball(t.color());
    for (const int y : {-58, -34}) c.circle({0, y}, 5).fill(black);
    c.circle(head, 40).ball(t.color());
    c.arc({0, -94}, 32, 11, 0, pi).moveTo({20, -84}).lineTo({28, -52}).tube(t.color(1), 15);
    smile(c, head - Point{0, 4}, 38);
    c.polygon({head, head + Point{-24, 7}, head + Point{0, 9}}).paint(orange);
    // The hat is placed on the floor axes, so the head's shift is split into opposite halves: a
    // shift of 4 becomes {2, -2, 0}, which runs sideways in the isometric view.
    t.iso.taper(up(152) + Spot{head.x / 2, -head.x / 2, 0}, 21, 16, 34, t.color(2));
}

// A jaw full of teeth between moustache and beard, and a guardsman's coat.
void nutcracker(Thing& t) {
    Canvas& c = t.c;
    const Point head{0, -150};
    for (const int x : {-17, 17}) {
        c.rect(x - 13, -64, 26, 44, 4).column(white);
        c.rect(x - 15, -30, 30, 34, 8).column(black);
    }
    for (const int side : {-1, 1}) {
        c.line({{side * 37, -104}, {side * 48, -58}}).tube(t.color(), 21);
        c.line({{side * 46, -66}, {side * 48, -58}}).tube(gold, 21);
        c.circle({side * 49, -46}, 10).ball(t.color(1));
    }
    // The clip trims what overruns the coat. The white belt reaches 44 to either side, while the
    // coat is only about 37 wide there.
    c.polygon({{-32, -120}, {32, -120}, {38, -50}, {-38, -50}}).column(t.color()).clip([&] {
        for (const int y : {-104, -90, -76}) c.line({{-22, y}, {22, y}}).stroke(gold, 6);
        c.line({{-44, -60}, {44, -60}}).stroke(white, 10);
    });
    c.rectAround({0, -60}, 15, 14, 2).paint(gold);
    for (const int side : {-1, 1}) c.puff({side * 37, -113}, 17, 11, 9).ball(gold);

    for (const int side : {-1, 1}) c.puff(head + Point{side * 35, 2}, 13, 24, 7).ball(white);
    c.rectAround(head, 70, 62, 16).column(t.color(1));
    c.puff(head + Point{0, 32}, 19, 16, 7).ball(white);
    // Centred 16 below the head's middle and 18 tall, the teeth span 7 to 25, which is where the
    // dividing lines start and end.
    c.rectAround(head + Point{0, 16}, 34, 18, 3).paint(white);
    for (const int x : {-8, 0, 8}) c.line({head + Point{x, 7}, head + Point{x, 25}}).stroke(outline, 1.6);
    for (const int side : {-1, 1}) {
        c.leaf(head + Point{side * -3, 3}, head + Point{side * 31, -2}, 13).fill(black);
        c.circle(head + Point{side * 26, 9}, 6).fill(coral.faded(.6));
        c.ellipse(head + Point{side * 14, -14}, 6, 8).fill(outline);
        // The offset of -2 is not multiplied by side, so the highlights sit at -16 and 12 and both
        // eyes catch the light from the same direction.
        c.circle(head + Point{side * 14 - 2, -17}, 2.4).fill(white);
    }
    c.path(head + Point{-37, -26})
        .lineTo(head + Point{-32, -84})
        .lineTo(head + Point{32, -84})
        .lineTo(head + Point{37, -26})
        .close()
        .column(t.color(2));
    c.ellipse(head - Point{0, 84}, 32, 7).paint(t.color(2).lighter(.15));
    c.rectAround(head - Point{0, 30}, 80, 11, 5).column(gold);
    c.star(head - Point{0, 58}, 15, 8, .6).paint(gold);
    c.leaf(head - Point{0, 82}, head - Point{0, 112}, 20).ball(t.color());
}

void crocodile(Thing& t) {
    Canvas& c = t.c;
    c.ellipse({6, 34}, 160, 26).shadow();
    // The spikes come before the body, which then hides their lower parts. The squared index bends
    // the row down towards the tail: index 6 adds 32.4 to y, index 1 only .9.
    spread(7, -30, 120, [&](double x, int i) { c.star({x, -20 + i * i * .9}, 17, 3, .5).paint(t.color().darker(.3)); });
    c.path({-70, -16})
        .curveTo({40, -36}, {110, 16}, {168, -6})
        .curveTo({140, 50}, {20, 44}, {-70, 34})
        .close()
        .ball(t.color());
    for (const int x : {-40, 56}) c.line({{x, 22}, {x - 4, 42}, {x - 18, 44}}).tube(t.color(), 20);
    c.polygon({{-70, 0}, {-152, -24}, {-152, 26}}).paint(rose);
    // Teeth go on before both jaws so that the jaws cover their roots. The 4 added per tooth
    // follows the slope of the upper jaw.
    spread(4, -146, -98, [&](double x, int i) { c.star({x, -14 + i * 4}, 9, 3).paint(white); });
    c.line({{-66, 20}, {-152, 28}}).tube(t.color().lighter(.25), 20);
    c.line({{-64, -4}, {-152, -32}}).tube(t.color(), 27);
    c.circle({-62, 2}, 30).fill(t.color());
    for (const int x : {-82, -58}) c.circle({x, -32}, 7).tube(white, 12).fill(outline);
}

void stoneHead(Thing& t) {
    patch(t, 68, grass);
    const Box head = t.box({}, 76, 88, 226, grey);
    t.box({-6, 46, 96}, 20, 8, 86, grey.darker(.1));
    t.iso.onWall(head, Side::Right, [&](double w, double) {
        // The 36 is the socket's width of 28 plus the left margin of 8, so the eyes are
        // symmetrical: on a wall 88 wide the second runs from 52 to 80. The dot in 8. matters,
        // since a braced list in a range loop needs a single type.
        for (const double x : {8., w - 36}) t.c.rect(x, 62, 28, 26, 6).fill(grey.darker(.7));
        t.c.line({{22, 172}, {w - 22, 172}}).tube(grey.lighter(.2), 14).stroke(grey.darker(.8), 2.5);
    });
    t.iso.face({{38, 10, 168}, {62, 16, 84}, {38, 18, 84}}, grey);
    t.iso.face({{38, 10, 168}, {38, -10, 168}, {62, -16, 84}, {62, 16, 84}}, grey.lighter(.25));
    t.box({42, 0, 164}, 12, 88, 16, grey);
    t.c.puff({-10, -230}, 34, 14, 8).fill(leaf);
}

void gingerbread(Thing& t) {
    const double wave = 14 * t.sway();
    t.c.line({{-58, -84 - wave}, {0, -84}, {58, -84 + wave}})
        .moveTo({-28, -14})
        .lineTo({0, -66})
        .lineTo({28, -14})
        .moveTo({0, -60})
        .lineTo({0, -110})
        .tube(t.color(), 38);
    t.c.circle({0, -134}, 40).ball(t.color());
    // The arms end at 58 and the icing sits at 50, so it takes about 50/58, or .85, of the wave
    // and stays on the moving arm.
    for (const Point at : {Point{-50, -84 - wave * .85}, {50, -84 + wave * .85}})
        t.c.line({at - Point{0, 12}, at + Point{3, -4}, at + Point{-3, 4}, at + Point{0, 12}}).stroke(white, 4);
    for (const int y : {-76, -56}) blossom(t.c, "berry", {0, y}, 7, y < -60 ? red : green);
    smile(t.c, {0, -136}, 40);
}

void ghost(Thing& t) {
    t.shadow(36);
    t.shine([&] {
        t.c.at({0, -50 + 9 * t.sway()}, 1, [&] {
            Shape sheet = t.c.arc({0, -100}, 56, 58, pi, 2 * pi).curveTo({84, -96}, {58, -64}).lineTo({62, 0});
            // Each curve runs from the current end of the path to x, right to left, which turns
            // the hem into scallops. The calls extend sheet in place, so it must not be painted
            // before the left side is closed below.
            spread(4, 31, -62, [&](double x, int) { sheet.curveTo({x + 15, 24 + 5 * t.sway(x)}, {x, 0}); });
            sheet.lineTo({-58, -64}).curveTo({-84, -96}, {-56, -100}).ball(white);
            smile(t.c, {0, -104}, 56);
        });
    });
    t.glow({0, -130}, 130, ice, .35);
}

void skull(Thing& t) {
    const double gape = t.step * 7;
    t.c.rect(-38, -30, 76, 34, 15).column(cream);
    // The lower edge stays at -24 whatever the gape, because top and height change by the same
    // amount. At step 2 the gape is 14 and the black runs from -48 to -24, filling the gap left by
    // the raised cranium.
    t.c.rect(-32, -34 - gape, 64, gape + 10).fill(black);
    t.c.at({0, -gape}, 1, [&] {
        t.c.arc({0, -102}, 66, 60, pi * .72, pi * 2.28).lineTo({38, -30}).lineTo({-38, -30}).close().ball(cream);
        spread(4, -22, 22, [&](double x, int) { t.c.line({{x, -46}, {x, -31}}).stroke(outline, 2); });
        t.c.heart({0, -66}, 8).fill(black);
        for (const int x : {-27, 27}) {
            t.c.ellipse({x, -96}, 18, 20).fill(black);
            if (t.lightsOn()) bulb(t, {x, -94}, 7, red);
        }
    });
}

void tomb(Thing& t) {
    t.shadow(110, 90);
    // Three arches drawn from back to front give the stone its thickness. The last, at -40, has
    // its own tone and carries the cross, so the cross must use the same x.
    for (const int x : {-52, -46, -40})
        t.facingRight({x, 0, 0}, [&] { t.c.arch(-42, -126, 84, 126).paint(grey.toned(x < -40 ? .2 : -.05)); });
    t.facingRight({-40, 0, 0}, [&] {
        t.c.line({{0, -104}, {0, -48}}).moveTo({-18, -86}).lineTo({18, -86}).stroke(slate, 8);
    });
    t.iso.dome({22, 0, 0}, 42, 34, timber.lighter(.15));
    // Rises and falls over eight steps: step 1 gives 22, step 4 gives 88 and step 7 gives 22
    // again. At 0 or from 8 on no hand is drawn, and the size is capped at 66, reached at step 3.
    const double risen = std::min(t.step, 8 - t.step) * 22.;
    if (risen > 0)
        t.c.rotated({22, -6}, t.step % 2 * .3 - .15, [&] {
            t.c.emojiOn("✋", {22, -6}, std::min(risen, 66.), {.outline = 1.5, .material = mint});
        });
}

void coffin(Thing& t) {
    // One thin six-sided layer at height z. Box and lid are stacks of these, so the layers have to
    // be drawn from the bottom up.
    const auto slab = [&](double z, double shift, Color color) {
        t.iso
            .polygon({{shift - 20, -80, z},
                      {shift + 20, -80, z},
                      {shift + 38, -36, z},
                      {shift + 22, 80, z},
                      {shift - 22, 80, z},
                      {shift - 38, -36, z}})
            .paint(color);
    };
    // The lid slides and rises together: at step 2 it is shifted by -18 and lifted to 50. It is
    // painted after the dark inside and the eyes, so it covers them where it overlaps.
    const double shift = t.step * -9, lift = 36 + t.step * 7;
    t.shadow(66, 160);
    spread(22, 0, 32, [&](double z, int) { slab(z, 0, t.color()); });
    slab(33, 0, black);
    if (t.step > 1)
        for (const int y : {-44, -26}) bulb(t, t.at({22, y, 36}), 5, yellow);
    spread(6, 0, 8, [&](double z, int) { slab(lift + z, shift, t.color().lighter(.2)); });
    t.iso.onFloor(lift + 8, [&] {
        t.c.line({{shift, -58}, {shift, 30}}).moveTo({shift - 18, -32}).lineTo({shift + 18, -32}).stroke(gold, 8);
    });
}

void grave(Thing& t) {
    t.shadow(104, 104);
    t.box({}, 104, 104, 18, stone);
    t.box({-8, 0, 18}, 68, 72, 30, t.color());
    // The blocks stack by hand: 18 for the foot, then 30 more to 48, where the tall stone begins.
    // Changing one height means moving everything above it.
    t.iso.onWall(t.box({-8, 0, 48}, 44, 48, 124, t.color()), Side::Right, [&](double w, double) {
        t.c.text("先\n祖", {w / 2, 56}, {.size = 30, .color = cream});
    });
    for (const int y : {-38, 38}) {
        t.iso.cylinder({40, y, 18}, 7, 24, grey);
        tuft(t.c, t.at({40, y, 42}), 26, leaf, 4);
        blossom(t.c, "ball", t.at({40, y, 68}), 11, y < 0 ? yellow : white);
    }
}

void ropeStone(Thing& t) {
    patch(t, 74, sand);
    rock(t.c, {0, 10}, 160, 170, grey);
    sacredRope(t.c, {-72, -86}, {72, -86}, 16);
}

void pumpkins(Thing& t) {
    // This variant draws only the sparkles, with no pumpkins or shadow. They form an arch, since y
    // drops with distance from the middle, and their sizes 6, 11 and 16 move along the row with
    // the step.
    if (t.has("spark"))
        return spread(6, -115, 115, [&](double x, int i) {
            sparkle(t, {x, std::abs(x) * .7 - 175 + i % 2 * 20}, 6 + (i + t.step) % 3 * 5, lamp);
        });
    t.shadow(t.has("stack") ? 52 : 76);
    if (!t.has("stack")) return pumpkin(t, {0, -66}, 108);
    // These points are not positions: x is the pumpkin's size and y its height. The largest comes
    // first, so the smaller ones sit on top.
    for (const Point at : {Point{68, -38}, {52, -116}, {38, -174}}) pumpkin(t, {0, at.y}, at.x);
}

void dragon(Thing& t) {
    Canvas& c = t.c;
    // Maps v, 0 at the head and 1 at the tail, to the body's centre line. The wave fades in over
    // the first fifth, so the head stays put, and a full phase adds one whole turn, which closes
    // the loop.
    const auto spine = [&](double v) {
        return t.at(
            {0, 230 - v * 470, 96 - v * 40 + 46 * std::sin(v * 11 + 2 + t.phase() * 2 * pi) * std::min(1., v * 5)});
    };
    t.shadow(50, 470);
    for (const double v : {.08, .5, .86}) t.c.line({spine(v), t.at({0, 230 - v * 470, 0})}).tube(red, 8);
    // Runs from tail to head so that nearer, thicker rings cover the ones behind. The girth goes
    // from 10 at the tail to 34 at the head.
    spread(46, 1, 0, [&](double v, int i) {
        const double girth = 34 - 24 * v * v;
        if (i % 3 == 0) c.star(spine(v) - Point{0, girth}, girth * .6, 3).paint(red);
        c.circle(spine(v), girth).vertical(yellow, gold.darker(.15)).edge(1);
    });
    c.emoji("🐲", spine(0) - Point{14, 14}, 140, {.outline = 2, .material = gold});
}

void glint(Thing& t) {
    if (t.is("shiny")) return sparkle(t, {}, 14 + 26 * std::sin(t.phase() * pi), cream);
    // The beam grows with the step: .2 of its length at step 0, .45 at step 1, and full from step
    // 4 on, where the cap stops it.
    const Point eye{120, 56}, end = eye + Point{-230, -100} * std::min(1., t.step * .25 + .2);
    t.c.above([&] {
        t.shine([&] { t.c.line({eye, end}).stroke(pink.faded(.6), 14 + 4 * (t.step % 2)).stroke(white, 5); });
    });
}

void lionMask(Thing& t) {
    t.c.blob({{0, -170}, {74, -120}, {92, -4}, {0, 14}, {-80, -4}, {-66, -120}}).ball(green).clip([&] {
        // The arcs stop at 5 radians, short of a full turn of about 6.28, so they read as open
        // curls.
        strew(9, {6, -50}, 80, 56, [&](Point at, int) { t.c.arc(at, 11, 11, 0, 5).stroke(white, 3.5); });
    });
    t.c.puff({0, -160}, 66, 40, 10).ball(white);
    t.c.rectAround({0, -122}, 108, 92, 22).ball(red);
    t.c.rectAround({0, -94}, 82, 22, 5).paint(gold);
    // Moves the origin to the upper left corner of the gold plate, -82 / 2 and -94 - 11, so the
    // teeth fill exactly that plate.
    t.c.at({-41, -105}, 1, [&] { courses(t.c, 82, 22, 14, 11, timber); });
    t.c.ellipse({0, -120}, 17, 11).ball(red);
    for (const int x : {-27, 27}) t.c.circle({x, -140}, 8).tube(gold, 13).fill(black);
}

}  // namespace

// Entries wrapped in statue obey the base, count, figure, slab and lamp options. The bare
// functions do not read them, so wrapping or unwrapping an entry changes which options work.
Models statueModels() {
    return {{"doll", statue<doll>},
            {"sitter", statue<sitter>},
            {"beast", statue<beast>},
            {"bird", statue<bird>},
            {"emblem", statue<emblem>},
            {"snowman", statue<snowman>},
            {"daruma", statue<daruma>},
            {"gingerbread", statue<gingerbread>},
            {"skull", statue<skull>},
            {"nutcracker", statue<nutcracker>},
            {"lionMask", statue<lionMask>},
            {"crocodile", crocodile},
            {"stoneHead", stoneHead},
            {"ghost", ghost},
            {"tomb", tomb},
            {"coffin", coffin},
            {"grave", grave},
            {"ropeStone", ropeStone},
            {"pumpkins", pumpkins},
            {"dragon", dragon},
            {"glint", glint}};
}

}  // namespace art::things
