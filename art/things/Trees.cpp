/*
 * Draws trees, potted plants and garden greenery, from plain crowns to bamboo and trimmed
 * conifers. The models share a few helpers for trunk, shadow, branches and fruit, and are handed
 * out by name through the table at the end. Numbers and words on the Thing set size, lean and
 * decoration, with defaults given where they are read. The foot of a tree is the origin and up is
 * negative y, so a model usually lays its shadow, then wood, then leaves, then ornaments over
 * them.
 */
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

constexpr Color bark = 0x96653F;

// Traces one closed outline from the left foot over the top and back along the roots. The foot
// flares to 1.7 times the half width and the top narrows to 0.7 of it: 25.5 and 10.5 for a width
// of 30. The middle bends against the lean. It starts at the origin, so a trunk elsewhere needs a
// shifted canvas.
void trunk(const Thing& t, Point top, double width, Color color = bark) {
    const double w = width / 2, bend = top.x * -.25;
    t.c.path({-w * 1.7, 2})
        .curveTo({-w * .7, -10}, {bend - w, top.y * .5}, top - Point{w * .7, 0})
        .lineTo(top + Point{w * .7, 0})
        .curveTo({bend + w, top.y * .5}, {w * .7, -10}, {w * 1.7, 2})
        .curveTo({w, 5}, {w * .5, 3})
        .curveTo({0, 12}, {-w * .5, 3})
        .curveTo({-w, 6}, {-w * 1.7, 2})
        .column(color);
    t.c.curve({{-w * .2, -10}, {bend * .5 - w * .3, top.y * .2}, {bend * .4, top.y * .34}})
        .stroke(color.darker(.4), 1.5);
}

// The frames of some trees end just below the trunk.
void treeShadow(const Thing& t, double radius) {
    // Space below the foot in the tree's own units, hence the division by its size. With size 1, y
    // 0 and raised 60, 26 units remain, so a shadow of radius 90 is flattened from 37.8 to 26.
    // Keep raised below 86 + y, or the height is no longer positive.
    const double room = (86 - t.number("raised") + t.number("y")) / t.number("size", 1);
    t.c.ellipse({8, 0}, radius, std::min(radius * .42, room)).shadow();
}

// Draws one branch and then two shorter ones from its end, until depth reaches 0. Joints are
// recorded in tips as well as the outermost ends, so depth 3 adds 1 + 2 + 4 + 8 = 15 points,
// parents before their children.
void limbs(Thing& t, Point from, double angle, double length, double width, int depth, Points& tips) {
    const Point to = from + polar(length, angle);
    t.c.path(from).curveTo(from + polar(length * .55, angle + (depth % 2 ? .3 : -.3)), to).tube(t.color(0), width);
    tips.push_back(to);
    if (depth == 0) return;
    for (const int side : {-1, 1}) {
        // The second term steers back towards upright, which is -pi / 2: a level branch at angle 0
        // is turned by about -0.24. The draws come from the Thing's shared random source, so
        // another draw in between reshapes the branches that follow.
        const double turn = side * t.random.between(.35, .62) + (-pi / 2 - angle) * .15;
        limbs(t, to, angle + turn, length * .72, width * .66 + 1, depth - 1, tips);
    }
}

void fruit(Thing& t, Point centre, double radiusX, double radiusY) {
    const double size = t.number("fruit", 10);
    // A symbol takes precedence over the bloom. A hanging bloom is placed 26 above the spot and
    // turned half a circle around it, so it ends up 26 below, upside down.
    strew(int(t.number("count", 11)), centre, radiusX, radiusY, [&](Point at, int i) {
        if (!t.symbol().empty()) return t.badge(at, size * 2.8, i);
        if (t.word("bloom") == "hanging")
            t.c.rotated(at, pi, [&] { blossom(t.c, "spike", at - Point{0, 26}, size, t.accent(i)); });
        else
            blossom(t.c, t.word("bloom"), at, size, t.accent(i));
    });
}

void birchMarks(Thing& t) {
    spread(5, -18, -130, [&](double y, int i) {
        t.c.line({{i % 2 ? -8 : 1, y}, {i % 2 ? -1 : 8, y + 1}}).stroke(black, 3);
    });
}

void tree(Thing& t) {
    const double rx = t.number("wide", 112), ry = t.number("tall", 108), stem = t.number("stem", 76);
    const double width = t.number("trunk", 30);
    // The crown's centre lies one vertical radius above the stem, so its lower edge meets the
    // stem's top: -76 with the defaults. The trunk runs on to the centre, -184, and the foliage
    // hides its end.
    const Point crown{t.number("lean"), -stem - ry};
    treeShadow(t, rx * .8);
    for (const int side : {-1, 1})
        t.c.curve({{0, -stem * .55}, {side * rx * .22, -stem * .85}, {side * rx * .36, -stem - 30}})
            .tube(t.has("birch") ? white : bark, width * .42);
    trunk(t, crown, width, t.has("birch") ? white : bark);
    if (t.has("birch")) birchMarks(t);
    foliage(t.c, crown, rx, ry, t.color(), int(rx * ry / 850));
    if (t.has("fruit")) fruit(t, crown, rx * .8, ry * .78);
    if (t.has("rope")) sacredRope(t.c, {-width * .55, -stem * .55}, {width * .55, -stem * .55}, 13);
    // Anything meant for trees without sap has to come before this return.
    if (!t.has("sap")) return;
    t.c.blob({{-13, -stem * .6}, {13, -stem * .6}, {9, -stem * .3}, {0, -stem * .12}, {-8, -stem * .34}}).ball(gold);
    t.badge({2, -stem * .56}, 46);
}

void bareTree(Thing& t) {
    const Point fork{t.number("lean"), -92};
    Points tips;
    treeShadow(t, 78);
    // Angles are measured from upright. Squaring ignores the sign, so the middle branch, with
    // 0.0009, gets length 82 and the outer two 62. Trunk and ellipse follow to cover where the
    // three begin.
    for (const double angle : {-.72, .66, -.03})
        limbs(t, fork + Point{0, 12}, angle - pi / 2, angle * angle < .1 ? 82 : 62, 15, 3, tips);
    trunk(t, fork, t.number("trunk", 28), t.color());
    t.c.ellipse(fork, t.number("trunk", 28) * .33, 9).fill(t.color());
    // The three limbs yield 45 points. Adding the step to the index makes alternate bulbs swap on
    // successive steps, every third bloom is smaller, and pumpkins hang from points 2, 9, 16 and
    // so on up to 44.
    for (size_t i = 0; i < tips.size(); ++i) {
        if (t.has("lit") && (i + t.step) % 2) bulb(t, tips[i], 5, t.accent(i));
        if (t.has("fruit")) blossom(t.c, t.word("bloom"), tips[i], t.number("fruit") * (i % 3 ? 1 : .75), t.accent(i));
        if (t.has("pumpkins") && i % 7 == 2) pumpkin(t, tips[i] + Point{t.sway(i * .1) * 3, 22}, 19);
    }
    if (!t.has("face")) return;
    t.shine([&] {
        const Color hollow = t.lightsOn() ? lamp : black;
        for (const int side : {-1, 1}) t.c.leaf({side * 4, -58}, {side * 19, -72}, 9).fill(hollow);
        t.c.puff({0, -34}, 12, 11 + 5 * t.sway(), 6).fill(hollow);
    });
    t.glow({0, -50}, 70, lilac);
}

void weepingTree(Thing& t) {
    treeShadow(t, 96);
    const auto strand = [&](double x, double tone) {
        const Point top{x * .15, -300}, bend{x * 1.05, -345 + std::abs(x) * .2}, end{x, -95 - t.random.between(0, 55)};
        t.c.path(top).curveTo(bend, end).tube(bark, 5);
        spread(t.has("bare") ? 4 : 13, .2, 1, [&](double v, int i) {
            // Interpolating twice gives the point at v on the very curve drawn above, so the
            // leaves sit on their twig. They shrink from 18.6 at v = 0.2 to 9 at the tip.
            const Point at = top.towards(bend, v).towards(bend.towards(end, v), v);
            const double size = t.has("bare") ? 4 : 21 - 12 * v;
            t.c.puff(at, size, size * 1.1, 6, i)
                .fill(t.color().toned(tone + i % 2 * .12))
                .stroke(t.color().darker(.45), 1.2);
        });
    };
    // Six strands behind the trunk, six lighter ones in front of it, and last a clump over the
    // place where they meet.
    spread(6, -112, 112, [&](double x, int) { strand(x, -.2); });
    trunk(t, {6, -296}, 28);
    for (const double x : {-138., 138., -88., 88., -40., 44.}) strand(x, .08);
    if (!t.has("bare")) clump(t.c, {0, -306}, 58, 32, t.color().lighter(.1));
}

void bough(Canvas& c, double y, double width, double height, Color color) {
    Shape shape = c.path({0, y - height}).curveTo({width * .35, y - height * .35}, {width, y});
    const auto hem = [&](double v) { return Point{width * v, y + width * .24 * (1 - v * v)}; };
    // The scallops run from the right tip to the left one, ending at v = 0.6, 0.2, -0.2, -0.6 and
    // -1. The control point at v + 0.2 is halfway through a step of 0.4, so a different count
    // needs a different start and offset.
    spread(5, .6, -1, [&](double v, int) { shape.curveTo(hem(v + .2) + Point{0, width * .17}, hem(v)); });
    shape.curveTo({-width * .35, y - height * .35}, {0, y - height}).column(color);
}

// A bough that reaches out far enough for a bird.
void perch(Thing& t, double y) {
    Shape needles = t.c.path({56, y + 8}).lineTo({100, y}).lineTo({142, y - 9});
    for (const int x : {122, 100, 78, 56}) needles.curveTo({x + 14, y + 38 - x * .12}, {x, y + 24 - x * .16});
    needles.column(t.color().lighter(.1));
    t.c.line({{30, y + 10}, {100, y}, {136, y - 8}}).tube(timber, 10);
}

void conifer(Thing& t) {
    const double height = t.number("tall", 330), width = t.number("wide", 110), stem = t.number("stem", 62);
    const int tiers = int(t.number("tiers", 5));
    treeShadow(t, width * .75);
    if (t.has("pot"))
        flowerpot(t, {}, 22, 26, brick);
    else
        trunk(t, {0, -stem - 40}, t.number("trunk", 28));
    if (t.has("perch")) perch(t, -t.number("perch"));
    // A bough is 1.9 rises high and the topmost starts tiers - 1 rises above the stem, so the tip
    // lands exactly at height. The defaults give 268 / 5.9, about 45.4. The star relies on this.
    const double rise = (height - stem) / (tiers + .9);
    spread(tiers, 1, .36, [&](double share, int i) {
        const double y = -stem - i * rise;
        bough(t.c, y, width * share, rise * 1.9, t.color().lighter(i * .2 / tiers));
    });
    if (t.has("rope")) sacredRope(t.c, {-36, -stem * .45}, {36, -stem * .45}, 14);
    if (!t.has("trimmed")) return;
    spread(tiers, .85, .25, [&](double share, int i) {
        const double y = -stem - i * rise - 4;
        if (t.symbol().empty()) return fairyLights(t, {-width * share, y - 10}, {width * share, y}, 10, 7 - i);
        // Integer division makes the last argument 4, 4, 3, 2, 2 for five tiers, fewer on the
        // shorter upper ones. It stays above 0 up to six tiers.
        festoon(t.c, {-width * share, y - 10}, {width * share, y}, 8, 4 - i * 2 / 3, [&](Point at, int k) {
            t.shine([&] { t.badge(at + Point{2 * t.sway(k * .5), 6}, 32, i + k); });
            t.glow(at, 30);
        });
    });
    t.shine([&] { t.c.star({0, -height}, 22).ball(yellow); });
    t.glow({0, -height}, 50);
}

// Flat pads of needles on a crooked stem; a bonsai is the same in a dish.
void pineTree(Thing& t) {
    const double lean = t.number("lean", 10);
    if (t.has("dish")) {
        const double length = 176 * t.number("long", 1);
        t.shadow(90, length);
        t.box({}, 80, length - 26, 14, t.color(1).darker(.3));
        t.box(up(12), 96, length, 30, t.color(1));
        t.box(up(42), 80, length - 16, 1, leaf);
        if (t.has("long"))
            for (const int y : {-170, 150}) foliage(t.c, t.at({0, y, 66}), 60, 36, y < 0 ? red : leaf, 5);
    } else {
        treeShadow(t, 92);
    }
    // In a dish the tree is raised by 42, the height of the soil: 12 for the base plus 30 for the
    // bowl.
    t.c.at({0, t.has("dish") ? -42 : 0}, 1, [&] {
        const Points spine{{0, -8}, {-20 + lean * .3, -70}, {22 + lean * .6, -140}, {-8 + lean, -205}, {lean, -260}};
        const Point pads[] = {{84, -118}, {-82, -150}, {66, -200}, {-52, -228}, {4, -275}};
        // Pads 0 and 1 branch from the second spine point, 2 and 3 from the third. The fifth pad
        // needs no branch, as it caps the stem, so the order of the pads matters.
        for (int i = 0; i < 4; ++i) t.c.curve({spine[1 + i / 2], pads[i] + Point{lean * .5, 14}}).tube(bark, 12);
        t.c.curve(spine).tube(bark, 25);
        t.c.curve({{-4, -12}, spine[1] - Point{5, 0}, spine[2] - Point{5, 0}}).stroke(bark.lighter(.25), 5);
        trunk(t, {-6, -26}, 28);
        for (const Point pad : pads) foliage(t.c, pad + Point{lean * .6, 0}, 66, 34, t.color(), 5);
    });
}

void palm(Thing& t) {
    const double height = t.number("tall", 250), girth = t.number("trunk", 15), reach = t.number("wide", 135);
    const Point top{t.number("lean", 20), -height};
    treeShadow(t, 70);
    const int rings = int(height / 22);
    spread(rings, 0, .94, [&](double v, int) {
        // The radius shrinks from 1.1 girths at the foot to about 0.72 at the top, and belly
        // swells the middle. Squaring v in the offset below makes the stem curve instead of slant.
        const double r = girth * (1.1 - .4 * v + t.number("belly") * std::sin(pi * v));
        t.c.rect(top.x * v * v - r, -height * v - 26, 2 * r, 32, 9).column(t.color(1));
    });
    for (const Point way :
         {Point{-.45, -.55}, {.5, -.52}, {-.92, -.2}, {.95, -.16}, {-.95, .3}, {.92, .34}, {-.45, .52}, {.5, .55}})
        frond(t.c, top, top + way * reach, reach * .16, t.color().toned(way.y * .25));
    if (!t.symbol().empty()) return t.badge(top + Point{0, 30}, 54);
    for (const Point at : {Point{-14, 10}, {14, 10}, {0, 22}}) blossom(t.c, "berry", top + at, 12, t.color(2));
}

void cane(Thing& t, Point foot, double height, double lean) {
    // The last piece starts 42 below the top: a cane of 290 gets six pieces, the last at 248.
    // Below v = 0.4 a cane stays bare, which here leaves three pieces with twigs, on alternating
    // sides.
    spread(int(height / 42), 0, 1 - 42 / height, [&](double v, int i) {
        const Point at = foot + Point{lean * v * v, -height * v};
        t.c.rect(at.x - 7, at.y - 46, 14, 46, 4).column(lime.darker(.12));
        if (v < .4) return;
        const double side = i % 2 ? 1 : -1;
        const Point twig = at + Point{side * 18, -44};
        t.c.line({at - Point{0, 36}, twig}).stroke(pine, 2);
        for (const double y : {-20., 2., 22.})
            t.c.leaf(twig, twig + Point{side * 44, y + 5 * t.sway()}, 11).paint(leaf.toned(-y * .008));
        if (t.has("wishes"))
            t.shine([&] { t.c.rectAround(twig + Point{side * 22 + 4 * t.sway(), 36}, 15, 40).paint(pastels[i % 6]); });
        if (t.has("wishes")) t.glow(twig + Point{side * 22, 36}, 44);
    });
}

void bamboo(Thing& t) {
    treeShadow(t, 80);
    strew(int(t.number("count", 7)), {}, t.number("wide", 78), 30, [&](Point at, int i) {
        // Canes fan out, since the lean grows with the distance from the middle: a foot at x = 40
        // leans by 10. Heights cycle through 290, 258 and 226.
        cane(t, at, 290 - i % 3 * 32, at.x * .25);
        tuft(t.c, at + Point{0, 4}, 20, leaf);
    });
}

void topiary(Thing& t) {
    flowerpot(t, {}, 34, 44, t.color(1));
    t.post(up(42), 130, 13, bark);
    if (t.has("cone")) {
        // The cone's outline also serves as the clip for the leaf marks, so those scattered past
        // its slopes are cut off.
        Shape cone = t.c.blob({{0, -274}, {26, -226}, {68, -88}, {0, -62}, {-68, -88}, {-26, -226}}).column(t.color());
        cone.clip([&] {
            strew(30, {0, -150}, 66, 110,
                  [&](Point at, int) { t.c.arc(at, 8, 6, .2, 2.9).stroke(t.color().darker(.35), 1.6); });
        });
        return;
    }
    foliage(t.c, {0, t.has("double") ? -122 : -150}, t.has("double") ? 62 : 74, t.has("double") ? 54 : 70, t.color(),
            12);
    if (t.has("double")) foliage(t.c, {0, -224}, 46, 44, t.color(), 8);
}

void pottedTree(Thing& t) {
    flowerpot(t, {}, 26, 36, white);
    t.post(up(34), 50, 10, bark);
    foliage(t.c, {0, -118}, 56, 50, t.color(), 7);
    fruit(t, {0, -118}, 44, 38);
}

void treeArch(Thing& t) {
    for (const int side : {-1, 1}) {
        const Point foot = t.at({0, side * 80, 0});
        t.shadow(32, {0, side * 80, 0});
        // Positive y lies to the lower left, so the tree at y = 80 stands left and leans right,
        // and the other mirrors it. The crowns meet in the middle, the nearer one painted last.
        t.c.at(foot, 1, [&] { trunk(t, {side * 14, -190}, 22); });
        foliage(t.c, foot + Point{side * 22, -238}, 92, 68, t.color(side > 0), 9);
    }
}

void arbor(Thing& t) {
    t.shadow(130, 130);
    grid(2, 2, 62, [&](Spot at, int) { t.post(at, 185, 12, wood); });
    spread(4, -62, 62, [&](double y, int) { t.rod({{-80, y, 185}, {80, y, 185}}, 10, wood); });
    for (const Spot at : {Spot{-40, 70, 150}, {15, 70, 150}, {70, 40, 150}, {70, -15, 150}, {70, -60, 150}})
        t.badge(t.at(at), 44);
    // Leaves come last so that they cover the beams at 185 and hang over the badges at 150.
    grid(3, 3, 46, [&](Spot at, int i) { clump(t.c, t.at(at + up(200)), 48, 30, t.color().toned(i % 3 * .08)); });
}

void newYearPine(Thing& t) {
    t.shadow(34);
    for (const Point cut : {Point{0, -178}, {-21, -146}, {21, -128}}) {
        // The height cancels the cut's own offset, so the three stalks end at y -40: a cut at -178
        // gives 138. Pine and straw then hide those ends.
        t.c.rect(cut.x - 12, cut.y, 24, -cut.y - 40, 8).column(green);
        t.c.ellipse(cut + Point{0, 16}, 9, 16).paint(cream);
    }
    for (const int x : {-30, 30, 0}) tuft(t.c, {x, -44}, 48, pine, 9, x * .008);
    t.iso.taperShape({}, 32, 28, 26).column(straw);
    for (const int z : {6, 18}) t.c.arc({0, -z}, 43, 19, 0, pi).tube(timber, 4);
    for (const int x : {-20, 20}) blossom(t.c, "", {x, -52}, 11, x < 0 ? red : white);
}

}  // namespace

// Names lead to the drawing functions. trunk, limbs, fruit, cane and the other helpers are left
// out because they need more than a Thing.
Models treeModels() {
    return {{"tree", tree},         {"bareTree", bareTree}, {"weepingTree", weepingTree},
            {"conifer", conifer},   {"pineTree", pineTree}, {"palm", palm},
            {"bamboo", bamboo},     {"topiary", topiary},   {"pottedTree", pottedTree},
            {"treeArch", treeArch}, {"arbor", arbor},       {"newYearPine", newYearPine}};
}

}  // namespace art::things
