/*
 * Draws figures as stacks of canvas shapes, from flags, numbers and colours that are asked of the
 * Thing. The origin is on the ground below the figure and y grows downwards, so heights are
 * negative. Order is depth: wings and tails come before the body, the head and face after it, and
 * what is held in front later still. The helpers get the head's centre or another anchor, so what
 * sits on a head moves with it. Movement comes from t.sway() and t.step.
 */
#include "things/Creatures.h"

#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

void hat(Thing& t, Point head) {
    Canvas& c = t.c;
    // An empty word draws nothing, and a word without a branch of its own gets the plain cap at
    // the end.
    const std::string_view kind = t.word("hat");
    const Color color = t.color(2);
    if (kind == "cone" || kind == "santa") {
        const Point tip = head + Point{kind == "santa" ? 44 : 8, kind == "santa" ? -62 : -104};
        c.path(head + Point{-38, -14})
            .curveTo(head + Point{-20, -70}, tip)
            .curveTo(head + Point{24, -46}, head + Point{38, -14})
            .curveTo(head - Point{0, 26}, head + Point{-38, -14})
            .column(color);
        // The cone ends here; the white band and the ball at the tip are for "santa".
        if (kind == "cone") return;
        c.arc(head - Point{0, 12}, 35, 10, pi, 2 * pi).tube(white, 15);
        c.circle(tip, 10).ball(white);
    } else if (kind == "straw") {
        c.path(head + Point{-58, -14})
            .lineTo(head - Point{0, 58})
            .lineTo(head + Point{58, -14})
            .curveTo(head - Point{0, 26}, head + Point{-58, -14})
            .column(color);
    } else if (!kind.empty()) {
        // Angles run clockwise on the screen because y grows downwards, so .95 pi to 2.05 pi
        // passes over the top and ends a little below the middle on both sides.
        c.arc(head, 38, 37, pi * .95, pi * 2.05)
            .curveTo(head + Point{18, -8}, head + Point{6, -22})
            .curveTo(head - Point{14, 6}, head + Point{-38, 6})
            .ball(color);
        // Bun, halo and rays are added to the cap and do not replace it.
        if (kind == "bun") c.circle(head - Point{0, 44}, 16).ball(color);
        if (kind == "halo") t.shine([&] { c.ellipse(head - Point{0, 50 + 2 * t.sway()}, 24, 7).tube(yellow, 6); });
        if (kind == "rays")
            spread(7, -2.9, -.24, [&](double a, int) {
                c.polygon({head + polar(32, a - .17), head + polar(62, a), head + polar(32, a + .17)}).paint(color);
            });
    }
}

void ears(Thing& t, Point head, double r) {
    const std::string_view kind = t.word("ears");
    if (kind == "cat") return catEars(t.c, head, r, t.color());
    // x is multiplied by side, so one set of numbers serves left and right. A word that is not
    // among these draws nothing.
    for (const int side : {-1, 1}) {
        const Point root = head + Point{side * r * .45, -r * .6};
        if (kind == "long") {
            t.c.leaf(root, root + Point{side * 12, -r * 2}, r * .85).ball(t.color());
            t.c.leaf(root, root + Point{side * 10, -r * 1.6}, r * .4).fill(pink);
        }
        if (kind == "fox") {
            const Point tip = root + Point{side * 20, -r * 1.35};
            t.c.polygon({root + Point{-19, 6}, tip, root + Point{19, 6}}).paint(t.color());
            t.c.polygon({root + Point{-9, 0}, root.towards(tip, .72), root + Point{9, 0}}).fill(t.color(2));
        }
        if (kind == "low") t.c.circle(head + Point{side * r * 1.1, 2}, 13).fill(t.color(1)).tube(t.color(), 6);
        if (kind != "round") continue;
        const double size = t.number("ear", 15);
        t.c.circle(head + Point{side * r * .84, -r * .66}, size).ball(t.color(t.has("panda") ? 2 : 0));
        if (!t.has("panda")) t.c.circle(head + Point{side * r * .86, -r * .68}, size * .55).fill(t.color(1));
    }
}

void wings(Thing& t, Point back, double reach, Color color) {
    // The feathers fan from .35, slightly below level, up to -.85, and grow from .7 to 1.0 of the
    // reach as i goes from 0 to 3. side turns x alone, so both wings beat up and down together.
    for (const int side : {-1, 1})
        spread(4, .35, -.85, [&](double angle, int i) {
            const Point way = polar(reach * (.7 + i * .1), angle + .08 * t.sway());
            t.c.leaf(back, back + Point{side * way.x, way.y}, reach * .3).paint(color.toned(i * .08 - .15));
        });
}

void arm(Thing& t, int side, Point hand) {
    t.c.line({{side * 24, -84}, hand}).tube(t.color(), 19);
    t.c.circle(hand, 9).ball(t.color(1));
}

// Leans against the gown, its strings towards the fingers.
void harp(Canvas& c, Point foot, double height, Color frame) {
    // Counts in heights, with y upwards: for a height of 84, at(.42, .72) is 35.3 to the right of
    // the foot and 60.5 above it.
    const auto at = [&](double x, double y) { return foot + Point{x, -y} * height; };
    c.polygon({at(-.22, 0), at(.42, .72), at(.1, .8), at(-.3, 1)}).fill(timber);
    spread(5, -.16, .26, [&](double x, int) { c.line({at(x, .9), at(x, .1)}).stroke(cream, 2.6); });
    c.line({at(-.16, 0), at(.42, .72)}).tube(frame, height * .13);
    c.path(at(.42, .72)).curveTo(at(.3, .98), at(.04, .7), at(-.3, 1)).tube(frame, height * .11);
    c.line({at(-.3, 1), at(-.22, 0)}).tube(frame, height * .1);
}

// Held up by the raised paw, it leans over the head.
void umbrella(Canvas& c, Point hand, Point top, double reach, Color color) {
    c.line({hand + (hand - top) * .12, top}).tube(timber, 7);
    const Point way = top - hand;
    // Draws the dome upright and turns it about the top to follow the stick. A stick that points
    // straight up has the angle -pi / 2, so adding pi / 2 leaves it unturned.
    c.rotated(top, std::atan2(way.y, way.x) + pi / 2, [&] {
        const Point rim = top + Point{0, reach * .62};
        Shape dome = c.path(rim - Point{reach, 0})
                         .curveTo(top + Point{-reach * .8, 0}, top)
                         .curveTo(top + Point{reach * .8, 0}, rim + Point{reach, 0});
        // The hem goes back from right to left. Each scallop bends upwards about a control point
        // halfway along: the first from 1 to .5 of the reach about .75. The last ends at -1, where
        // the outline began.
        spread(4, .5, -1, [&](double v, int) {
            dome.curveTo(rim + Point{reach * (v + .25), -reach * .2}, rim + Point{reach * v, 0});
        });
        dome.ball(color);
        for (const double v : {-.5, 0., .5})
            c.path(top)
                .curveTo(top + Point{reach * v, reach * .1}, rim + Point{reach * v, 0})
                .stroke(color.darker(.5), 2.4);
        c.line({top + Point{0, 2}, top - Point{0, 9}}).tube(timber, 7);
    });
}

void dollBody(Thing& t) {
    Canvas& c = t.c;
    if (t.has("legs"))
        for (const int x : {-14, 14}) c.rect(x - 12, -44, 24, 46, 9).column(t.color(3));
    // Legs reach from -44 to 2, so the robe stops at -28 to show them; without legs it goes down
    // to the ground.
    const double hem = t.has("legs") ? -28 : 0, girth = t.number("girth", 40);
    Shape robe = c.path({-22, -102})
                     .curveTo({-girth, -80}, {-girth, hem - 2})
                     .curveTo({0, hem + 16}, {girth, hem - 2})
                     .curveTo({girth, -80}, {22, -102})
                     .close()
                     .column(t.color());
    // The clip lets the bands be drawn wider than the robe. Belt, wrapping and folds exclude each
    // other in this order, so a doll with both "belt" and "wrapped" shows the belt.
    robe.clip([&] {
        if (t.has("belt")) c.arc({0, -56}, girth + 4, 10, 0, pi).stroke(black, 10);
        if (t.has("belt"))
            c.rectAround({0, -46}, 14, 12, 2).stroke(gold, 3);
        else if (t.has("wrapped"))
            spread(7, -94, -20, [&](double y, int i) {
                // The slant alternates: even bands go from y down to y + 8, odd ones from y + 10
                // up to y - 2.
                c.line({{-44, y + i % 2 * 10}, {44, y + 8 - i % 2 * 10}}).stroke(t.color().darker(.5));
            });
        else
            for (const int x : {-18, 2, 20})
                c.curve({{x * .4, -66}, {x * .9, -34}, {x, hem}}).stroke(t.color().darker(.3));
    });
    if (t.has("bib")) c.arc({0, -96}, 29, 38, 0, pi).close().paint(red);
}

// The marks reach beyond the radii, so the caller has to clip them to the body.
void hideMarks(Thing& t, Point centre, double radiusX, double radiusY) {
    if (t.has("spots"))
        strew(4, centre, radiusX, radiusY, [&](Point at, int i) { t.c.puff(at, 19, 15, 5, i).fill(t.color(1)); });
    if (t.has("stripes"))
        spread(5, -radiusX * .7, radiusX * .8, [&](double x, int) {
            t.c.leaf(centre + Point{x, -radiusY * 1.3}, centre + Point{x - 4, 8}, 10).fill(t.color(1));
        });
}

void headgear(Thing& t, Point head) {
    for (const int side : {-1, 1}) {
        const Point root = head + Point{side * 17, -24};
        if (t.has("horns"))
            t.c.path(root)
                .curveTo(root + Point{side * 22, -8}, root + Point{side * 14, -t.number("horns")})
                .tube(t.color(2), 10);
        if (t.has("antlers"))
            t.c.at(root, 1, [&] { t.c.rotated({}, side * .35, [&] { coralBranch(t.c, {}, 54, t.color(2)); }); });
        // A trunk brings big round ears. Otherwise "ears" in the row holds back the pointed ones
        // here, since the call below draws the kind that it names.
        if (t.has("trunk"))
            t.c.ellipse(head + Point{side * 38, 0}, 24, 31).ball(t.color().darker(.08));
        else if (!t.has("ears"))
            t.c.leaf(head + Point{side * 22, -12}, head + Point{side * 56, -20}, 20).paint(t.color());
    }
    ears(t, head, 35);
}

void foxFace(Thing& t, Point head) {
    t.c.path(head + Point{-34, 14})
        .curveTo(head + Point{-12, 26}, head + Point{0, 52})
        .curveTo(head + Point{12, 26}, head + Point{34, 14})
        .paint(t.color());
    for (const int side : {-1, 1}) {
        t.c.line({head + Point{side * 10, 6}, head + Point{side * 28, -4}}).stroke(outline, 3.5);
        t.c.leaf(head + Point{side * 8, -8}, head + Point{side * 20, -26}, 7).fill(t.color(2));
    }
    t.c.circle(head + Point{0, 47}, 5.5).fill(outline);
}

void sitterHead(Thing& t, Point head) {
    Canvas& c = t.c;
    ears(t, head, 42);
    // The clip cuts the patches at the edge of the head. The frog's eyes come after it, as they
    // rise to 48 above the centre and the head just to 38.
    c.ellipse(head, 46, 38).ball(t.color()).clip([&] {
        if (t.has("calico"))
            for (const int side : {-1, 1}) c.circle(head + Point{side * 36, -30}, 26).fill(side < 0 ? orange : black);
        if (t.has("stripes"))
            for (const int x : {-14, 0, 14}) c.leaf(head + Point{x, -48}, head + Point{x * .8, -14}, 8).fill(black);
        if (t.has("mask")) c.puff(head + Point{0, 7}, 32, 25, 3, pi / 2).fill(t.color(1));
        if (t.has("panda"))
            for (const int side : {-1, 1})
                c.ellipse(head + Point{side * 18, 1}, 8, 9).fill(white).stroke(t.color(2), 8);
    });
    if (t.has("frog"))
        for (const int side : {-1, 1}) {
            c.circle(head + Point{side * 23, -32}, 16).ball(t.color());
            c.circle(head + Point{side * 23, -33}, 8).fill(outline).stroke(white, 5);
        }
    // A frog and a snout bring their own faces and leave before the smile and the nose.
    if (t.has("frog")) return void(c.arc(head, 26, 15, .2, pi - .2).stroke(outline, 3));
    if (t.has("snout")) return foxFace(t, head);
    smile(c, head, 44, t.has("asleep"));
    c.ellipse(head + Point{0, 7}, t.number("nose", 4), t.number("nose", 4) * .8).fill(outline);
}

}  // namespace

void doll(Thing& t) {
    // A rocking head moves by 4 for each unit of sway and the raised hand by 10. Face, ears and
    // hat are placed from head and so go with it.
    const Point head{t.has("rocks") ? 4 * t.sway() : 0, -126};
    if (t.has("wings")) wings(t, {0, -76}, 92, t.color(1));
    const Point raised{-54 + (t.has("rocks") ? 10 * t.sway() : 0), -140};
    // Drawn before the body and the head, which may thus cover it; the loop below skips this side.
    if (t.has("raises")) arm(t, -1, raised);
    dollBody(t);
    for (const int side : {-1, 1}) {
        if (side < 0 && t.has("raises")) continue;
        // Praying wins over spreading. Spread hands take the sway with their side's sign, so one
        // rises as the other sinks.
        arm(t, side,
            t.has("prays")    ? Point{side * 7, -70}
            : t.has("spread") ? Point{side * 66, -88 + side * 12 * t.sway()}
                              : Point{side * 44, -52});
    }
    ears(t, head, 36);
    t.c.ellipse(head, 37, 35).ball(t.color(1));
    if (t.has("wrapped"))
        for (const int y : {-22, -12, 20})
            t.c.line({head + Point{-29, y}, head + Point{29, y + 4}}).stroke(t.color().darker(.5));
    if (t.has("beard")) t.c.puff(head + Point{0, 32}, 32, 25, 8).ball(t.color(4));
    smile(t.c, head + Point{0, 2}, 34, t.has("prays"));
    hat(t, head);
    if (t.has("torch")) {
        t.c.polygon({raised + Point{0, 12}, raised - Point{13, 24}, raised + Point{13, -24}}).column(t.color(2));
        flame(t, raised - Point{0, 22}, 38);
    }
    if (t.has("harp")) harp(t.c, {-2, -6}, 84, gold);
    if (t.has("raises"))
        t.stand(raised + Point{0, 12}, 40);
    else
        t.badge({0, -58}, 42);
}

void daruma(Thing& t) {
    t.c.blob({{0, -176}, {62, -140}, {80, -50}, {48, 6}, {-48, 6}, {-80, -50}, {-62, -140}}).ball(red);
    t.c.rectAround({0, -112}, 92, 70, 32).paint(cream);
    for (const int side : {-1, 1}) {
        t.c.circle({side * 21, -114}, 8).fill(black).stroke(white, 4);
        t.c.leaf({side * 6, -128}, {side * 40, -138}, 10).fill(black);
        t.c.arc({0, -40}, 58, 46, pi / 2 + side * .8, pi / 2 + side * 1.9).stroke(gold, 6);
    }
    // From pi to 2 pi is the upper half of the oval, so the mouth turns down at its ends.
    t.c.arc({0, -84}, 16, 9, pi, 2 * pi).stroke(wine, 4);
    t.c.text("吉", {0, -36}, {.size = 52, .color = gold});
}

void sitter(Thing& t) {
    Canvas& c = t.c;
    const Point head{0, -104};
    const Color limbs = t.color(t.has("panda") ? 2 : 0);
    // Each tail swings out 24 further than the one before. They come first and so lie behind the
    // body.
    for (int i = 0; i < t.number("tails"); ++i)
        c.path({28, -14})
            .curveTo({70 + i * 24, -20}, {54 + i * 24, -76 + 4 * t.sway()})
            .tube(t.color(), t.number("tail", 14));
    if (t.has("wings")) wings(t, {0, -60}, 88, t.color());
    if (t.has("mane")) c.puff(head + Point{0, 4}, 60, 54, 12).ball(t.color(1));
    c.ellipse({0, -38}, 42, 43).ball(t.color());
    c.ellipse({0, -32}, 24, 27).fill(t.color(1));
    for (const int side : {-1, 1}) {
        c.ellipse({side * 31, -6}, 18, 12).ball(limbs);
        // The raised paw is at (-56, -100), the point by which the umbrella below is held; the two
        // have to move together.
        const bool beckons = side < 0 && (t.has("beckons") || t.has("umbrella"));
        c.line({{side * 30, -58}, beckons ? Point{-56, -100} : Point{side * 20, -32}}).tube(limbs, 20);
    }
    if (t.has("collar")) c.arc({0, -76}, 30, 12, 0, pi).tube(t.color(2), 11);
    if (t.has("collar")) c.circle({0, -56}, 8).ball(gold);
    sitterHead(t, head);
    if (t.has("holds")) t.badge({0, -34}, 46);
    if (t.has("umbrella")) umbrella(c, {-56, -100}, {-20, -226}, 84, t.color(2));
}

void beast(Thing& t) {
    Canvas& c = t.c;
    const double legs = t.number("legs", 36);
    // The figure is built up from the length of the legs: legs of 36 put the body at -62 and, with
    // a neck of 30, the head at -92.
    const Point body{12, -legs - 26}, head{-52, body.y - t.number("neck", 30)};
    c.path(body + Point{52, -12}).curveTo(body + Point{84, -14}, body + Point{76, 22}).tube(t.color(), 8);
    // The hips with y -7 belong to the far legs, which come first, are darker and end higher up.
    // Each leg begins at the body's middle, and the body then covers its top.
    for (const Point hip : {Point{-18, -7}, {46, -7}, {-34, 0}, {32, 0}}) {
        const Color color = t.color().darker(hip.y < 0 ? .25 : 0);
        if (legs > 0) c.rect(body.x + hip.x - 10, body.y, 20, hip.y - body.y, 7).column(color);
        if (legs > 0) c.rect(body.x + hip.x - 10, hip.y - 10, 20, 11, 4).paint(color.darker(.5));
    }
    c.line({body - Point{34, 4}, head}).tube(t.color(), 34);
    c.rectAround(body, 124, 68, 32).ball(t.color()).clip([&] { hideMarks(t, body, 54, 26); });
    if (t.has("saddle")) c.rect(body.x - 16, body.y - 35, 42, 40, 8).fill(red).stroke(gold, 3);
    if (t.has("mane")) c.puff(head + Point{16, 2}, 36, 46, 9).ball(t.color(1));
    headgear(t, head);
    c.ellipse(head, 35, 32).ball(t.color());
    if (t.has("trunk"))
        c.path(head + Point{0, 12}).curveTo(head + Point{-6, 62}, head + Point{-42, 44}).tube(t.color(), 18);
    else
        c.ellipse(head + Point{0, t.has("mane") ? 25 : 17}, 22, t.has("mane") ? 21 : 14)
            .paint(t.has("spots") ? pink : t.color().lighter(.5));
    smile(c, head - Point{0, 5}, 36);
    t.stand(body - Point{-6, 26}, 62);
    if (t.has("bow")) bow(c, head + Point{14, 38}, 16, red);
    // The radius is 3.5 or 4.5 in turn and swaps with each step, so the bulbs twinkle.
    if (t.has("strung") && t.lightsOn())
        strew(13, body - Point{14, 0}, 66, 28, [&](Point at, int i) { bulb(t, at, 3.5 + (i + t.step) % 2); });
}

void bird(Thing& t) {
    Canvas& c = t.c;
    const double legs = t.number("legs"), neck = t.number("neck", 50), skull = t.number("skull", 34),
                 beak = t.number("beak", 26);
    const Point body{6, -legs - 36}, head{-32, body.y - neck + (t.has("nods") ? 5 * t.sway() : 0)};
    // One leg goes straight to the ground and the other is drawn up: with legs of 50 its knee is
    // at -36 and its foot at -20.
    if (legs > 0)
        c.line({{4, 0}, body})
            .moveTo(body + Point{10, 20})
            .lineTo(body + Point{30, legs * .6 + 20})
            .lineTo({6, -legs * .4})
            .tube(t.color(1), 6);
    if (t.has("wings")) wings(t, body - Point{0, 10}, 124, t.color());
    c.path(body + Point{-54, 0})
        .curveTo(body + Point{-52, -44}, body + Point{20, -22}, body + Point{44, -26})
        .lineTo(body + Point{72, -44})
        .curveTo(body + Point{76, 52}, body + Point{-58, 58}, body + Point{-54, 0})
        .ball(t.color());
    // With the default neck of 50 and skull of 34 the head's lower edge is 16 above the body's
    // centre and so inside the body; just longer necks need a curve.
    if (neck > 56)
        c.path(body - Point{36, 6})
            .curveTo(body - Point{66, neck * .4}, head + Point{30, neck * .3}, head)
            .tube(t.color(), 19);
    // The beak starts half a skull inside the head, which is drawn next and covers its root. By
    // default the tip is 34 + 26 = 60 to the left of the head's centre, and "droop" lowers it.
    c.leaf(head + Point{-skull * .5, skull * .2}, head + Point{-skull - beak, skull * .3 + t.number("droop")},
           t.number("bill", 19))
        .ball(t.color(1));
    c.circle(head, skull).ball(t.color());
    c.circle(head - Point{skull * .3, skull * .12}, 2.5 + skull * .08).fill(outline).stroke(white.faded(.8), 1.2);
    c.ellipse(head + Point{skull * .15, skull * .36}, skull * .2, skull * .13).fill(coral.faded(.5));
    c.leaf(body - Point{18, 0}, body + Point{46, -10}, 36)
        .paint(t.has("wingColor") ? t.color(2) : t.color().darker(.12));
    // Angles from .5 to 2.4 lie below the head's centre, so the pearls hang round the throat, 2
    // outside the skull.
    if (t.has("pearls"))
        spread(6, .5, 2.4, [&](double a, int) { blossom(c, "berry", head + polar(skull + 2, a), 6, pink); });
}

}  // namespace art::things
