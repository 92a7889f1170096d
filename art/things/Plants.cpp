/*
 * Draws plants and things found on the ground, from flower beds and crops to leaf piles and
 * shells, onto the canvas of a Thing. A model reads its settings from the Thing through has, word
 * and number, lays a shadow or a patch of ground where it uses one, then paints its parts from
 * back to front, as later paint covers earlier. Larger models share helpers: flower and bushAt
 * fill beds, pots and baskets, and furrows lies under crops and rice. Where symbol() is empty,
 * several models paint their own blossoms, acorns or shells instead of the symbol. plantModels
 * hands the functions out by name.
 */
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

// The first colour is that of the leaves, the others those of the flowers.
void flower(Thing& t, Point foot, int index) {
    // Height varies at random from plant to plant: with the default 62 it lies between about 51
    // and 68. A head of 0 gives leaves alone, without stem or blossom.
    const double height = t.number("tall", 62) * t.random.between(.82, 1.1), size = t.number("head", 15);
    const double lean = t.has("sways") ? .1 * t.sway() : 0;
    // The head leans away from the middle in proportion to the foot's x, so a bed fans out: a foot
    // at x 50 puts its head 6 further right. Sway is scaled by height, so tall flowers swing
    // further.
    const Point head = foot + Point{foot.x * .12 + lean * height, -height};
    tuft(t.c, foot, height * t.number("leaves", .6), t.color(), 4, lean);
    if (size == 0) return;
    // The control point is straight above the foot, so the stem leaves the ground upright and
    // bends towards the head higher up.
    t.c.path(foot).curveTo(foot - Point{0, height * .6}, head).tube(t.color(), 3.5 + size * .06);
    if (t.has("broad"))
        for (const int side : {-1, 1})
            t.c.leaf(foot.towards(head, .5), foot.towards(head, .6) + Point{side * 44, 0}, 24).paint(t.color());
    // blossom takes a radius, so the badge gets twice the head size to fill a similar space.
    if (t.symbol().empty())
        blossom(t.c, t.word("bloom"), head, size, t.accent(index));
    else
        t.badge(head, size * 2, index);
}

// The shadow and ground go down before the flowers. Without sand, low clumps in a darker leaf
// colour cover the ground, one for every 10 units of reach: 9 for the default 92.
void flowers(Thing& t) {
    const double reach = t.number("wide", 92);
    t.shadow(reach * .78);
    if (t.has("sand"))
        patch(t, reach * .86, sand);
    else
        strew(int(reach / 10), {0, -6}, reach * .85, reach * .33,
              [&](Point at, int) { clump(t.c, at, 26, 15, t.color().darker(.08)); });
    strew(int(t.number("count", 13)), {0, -2}, reach * .92, reach * .38, [&](Point at, int i) { flower(t, at, i); });
    // The sparkles move right and up with the step: their centre is (50, -100) at step 0 and (84,
    // -120) at step 1.
    if (!t.is("ef")) return;
    strew(5, {50 + t.step * 34, -100 - t.step * 20}, 36, 22, [&](Point at, int) { sparkle(t, at, 8); });
}

// The kerb is painted in two halves with the flowers in between, so that the far blocks stand
// behind the stems and the near blocks hide their feet.
void flowerBed(Thing& t) {
    t.shadow(84);
    t.iso.disc(up(10), 78).paint(timber);
    // Blocks with x + y above 0 are on the viewer's side. A sum is either above 0 or not, so the
    // two calls together draw each block once, and the index keeps the two tones alternating
    // across the join.
    const auto kerb = [&](bool near) {
        ring(20, 78, [&](Spot at, int i) {
            if ((at.x + at.y > 0) == near)
                t.iso.cylinder(at, 12, 17, (t.has("cat") ? white : brick).toned(i % 2 * .18));
        });
    };
    if (t.has("cat")) catEars(t.c, {0, -6}, 92, white);
    kerb(false);
    strew(22, {0, -10}, 88, 38, [&](Point at, int i) { flower(t, at, i); });
    kerb(true);
}

void pottedFlowers(Thing& t) {
    // The range runs downwards and y is -x, so the pots go from y -34 to y 34, far to near, and a
    // nearer pot overlaps the one behind.
    spread(int(t.number("pots", 1)), 34, -34, [&](double x, int) {
        const Spot foot{0, -x, 0};
        flowerpot(t, foot, 27, 34, t.has("bowl") ? blue : brick);
        if (t.has("frame"))
            spread(3, -26, 26, [&](double k, int) { t.c.line({{k * .5, -34}, {k * 1.3, -160}}).tube(straw, 5); });
        // Adding the step to the index moves the flower colours on by one with each step of the
        // animation.
        strew(int(t.number("count", 5)), t.at(foot + up(34)), 26, 8,
              [&](Point at, int i) { flower(t, at, i + t.step); });
    });
}

// foot is where the bush meets the ground. The foliage centre sits .72 of ry above it, so the mass
// dips .28 of ry below the foot and hides the join. Blooms scatter over .8 of the width and .7 of
// the height to stay within the leaves.
void bushAt(Thing& t, Point foot, double rx, double ry, int blooms) {
    foliage(t.c, foot - Point{0, ry * .72}, rx, ry, t.color(), 9);
    strew(blooms, foot - Point{0, ry * .8}, rx * .8, ry * .7, [&](Point at, int i) {
        if (t.symbol().empty())
            blossom(t.c, t.word("bloom"), at, t.number("head", 13), t.accent(i));
        else
            t.badge(at, t.number("head", 13) * 2, i);
    });
}

void bush(Thing& t) {
    const double rx = t.number("wide", 100);
    t.shadow(rx * .7);
    bushAt(t, {0, 8}, rx, rx * .68, int(t.number("count", 12)));
    if (t.has("rope")) sacredRope(t.c, {-rx * .8, -60}, {rx * .8, -60}, 8);
}

void teaHedge(Thing& t) {
    // The row at x -40 is farther away and is painted first, so the row at 44 overlaps it.
    for (const int x : {-40, 44}) {
        t.shadow(52, 160, {x, 0, 0});
        spread(6, -62, 62, [&](double y, int i) {
            clump(t.c, t.at({x, y, 26}), 42, 34, t.color().toned(i % 2 * .07));
        });
    }
}

void roseGarden(Thing& t) {
    t.box({}, 366, 366, 5, beige);
    grid(2, 2, 98, [&](Spot bed, int) {
        // The bed stands on the slab, 5 thick, and is 16 high, so its top is at 21. The bushes
        // start at 20, just below that, and so look rooted.
        t.iso.box(Box::on(bed + up(5), 146, 146, 16), brick, timber);
        grid(2, 2, 32, [&](Spot at, int) { bushAt(t, t.at(bed + at + up(20)), 54, 42, 7); });
    });
}

void trellis(Thing& t) {
    t.shadow(30, 130);
    // Inside facingRight the lattice is drawn flat, with y counting downwards from the ground. The
    // leaves and roses below use Spots instead, with x 4 and then 8 to bring them in front of it.
    t.facingRight({}, [&] {
        spread(5, -60, 60, [&](double x, int) { t.c.line({{x, 0}, {x, -138}}).tube(white, 7); });
        spread(4, -30, -124, [&](double y, int) { t.c.line({{-68, y}, {68, y}}).tube(white, 6); });
    });
    // The scattered points serve as places on the wall: p.x becomes the Spot's y and p.y its
    // height, here around 62.
    strew(11, {}, 54, 52, [&](Point p, int) { clump(t.c, t.at({4, p.x, 62 + p.y}), 19, 16, t.color()); });
    strew(9, {}, 56, 54, [&](Point p, int i) {
        const Point at = t.at({8, -p.x, 66 + p.y});
        if (t.symbol().empty())
            blossom(t.c, "rose", at, 12, t.accent(i));
        else
            t.badge(at, 34);
    });
}

void hangingBasket(Thing& t) {
    t.shadow(36);
    t.c.path({-46, 0}).lineTo({-46, -140}).curveTo({-46, -186}, {18, -186}, {18, -146}).tube(black, 7);
    t.c.line({{-14, -78}, {18, -146}, {50, -78}}).stroke(black, 2);
    // As y points down, the arc from 0 to pi is the lower half of the ellipse, the bowl. The bush
    // comes afterwards and dips to about -63, which covers the rim at -76.
    t.c.arc({18, -76}, 38, 36, 0, pi).close().ball(straw);
    bushAt(t, {18, -70}, 46, 26, 8);
}

// Long leaves from one root: ferns, aloes, pineapples.
void rosette(Thing& t) {
    const double reach = t.number("wide", 100);
    t.shadow(reach * .55);
    // Angles are measured from upright. The middle leaf is painted first and the outer ones over
    // it. An angle of 1.6 is slightly past level, so with a reach of 100 polar puts the tip about
    // 3 below the root.
    for (const double angle : {0., -.4, .4, -.8, .8, -1.2, 1.2, -1.6, 1.6}) {
        const Point tip = polar(reach, angle - pi / 2);
        const Color color = t.color().toned(std::abs(angle) * .18 - .15);
        if (t.has("fern"))
            frond(t.c, {}, tip, 19, color);
        else
            t.c.leaf({0, 6}, tip - Point{0, 10}, 22).ball(color);
    }
    t.stand({0, -14}, 96);
}

void roundLeaves(Thing& t) {
    t.shadow(52);
    strew(int(t.number("count", 5)), {0, -82}, 62, 42, [&](Point at, int) {
        // Stems start at a fifth of their leaf's x, so they spring from nearly one root and spread
        // on the way up.
        t.c.path({at.x * .2, 4}).curveTo({at.x * .3, at.y * .5}, at).tube(t.color(), 7);
        t.c.puff(at, 48, 24, 11).ball(t.color());
        // Seven veins .9 radians apart go nearly once round. They end at 36 by 17, inside the
        // leaf's 48 by 24.
        for (int i = 0; i < 7; ++i)
            t.c.line({at, at + Point{std::cos(i * .9) * 36, std::sin(i * .9) * 17}}).stroke(t.color().lighter(.4), 1.4);
        blossom(t.c, "berry", at + Point{14, 2}, 5, ice);
    });
    t.stand({0, -76}, 56);
}

void furrows(Thing& t, int rows) {
    t.box({}, 172, 172, 6, t.has("wet") ? stone : earth.darker(.2));
    // A wet bed is filled with water at the height of its top, 6, inset to leave a border of 8,
    // and it returns before any rows are drawn.
    if (t.has("wet"))
        return waterIn(t, t.iso.polygon({{-78, -78, 6}, {78, -78, 6}, {78, 78, 6}, {-78, 78, 6}}), {}, 130);
    // The narrower light stroke lies on the dark one and leaves 3 of it showing on either side as
    // the edge of the ridge. Rows run from -54 to 54 to match the grid in crop.
    spread(rows, -54, 54, [&](double x, int) {
        t.iso.line({{x, -66, 10}, {x, 66, 10}}).stroke(earth.darker(.45), 27).stroke(earth.darker(.05), 21);
    });
}

void cropPlant(Thing& t, Point foot, int index) {
    // habit picks the shape. "stake" adds a pole and then falls through to the last branch, the
    // stacked clumps, as does any habit not named here. That branch makes one clump per full 26 of
    // height: 1 for the default 44, 3 for 80.
    const double height = t.number("tall", 44);
    const std::string_view habit = t.word("habit");
    if (habit == "stake") t.c.line({foot, foot - Point{0, height + 14}}).tube(straw, 6);
    if (habit == "leek") t.c.line({foot, foot - Point{0, 24}}).tube(white, 12);
    // Leek leaves start at 20, below the top of the white shaft at 24, so no gap shows.
    if (habit == "leek" || habit == "blades")
        tuft(t.c, foot - Point{0, habit == "leek" ? 20 : 0}, height, t.color(), 5);
    else if (habit == "leaves")
        for (const double angle : {0., -.6, .6, -1.2, 1.2})
            t.c.leaf(foot, foot + polar(height, angle - pi / 2), 22).paint(t.color().toned(angle * -.12));
    else
        spread(int(height / 26), 12, height - 12, [&](double y, int) {
            clump(t.c, foot - Point{0, y}, 24, 18, t.color());
        });
    if (t.has("bloom"))
        strew(5, foot - Point{0, height * .7}, 22, 14, [&](Point at, int) { blossom(t.c, "", at, 7, t.color(1)); });
    if (t.has("melons")) melon(t.c, foot - Point{0, 12}, 22);
    t.badge(foot + Point{index % 2 * 10 - 5, -height * .48}, t.number("head", 34), index);
}

void crop(Thing& t) {
    furrows(t, 3);
    grid(3, int(t.number("count", 3)), 54, [&](Spot at, int i) { cropPlant(t, t.at(at + up(14)), i); });
}

// Blades that bow outwards from one root and, when it is ripe, ears that bend them down.
void ricePlant(Thing& t, Point foot, double lean) {
    const double height = t.number("tall");
    // Turns fractions of the plant's height into canvas points, with y upwards. The lean grows
    // with y, so the root stays put: with height 50 and lean .09, (.1, 1) lands 9.5 right of the
    // foot and 50 above it.
    const auto above = [&](double x, double y) { return foot + Point{x + lean * y, -y} * height; };
    // The outer blades are painted first and are shorter: the tip is at 1 - .34 * side * side,
    // which is .66 for side 1 and about .99 for .2. Two curves from either side of the root meet
    // at that tip.
    for (const double side : {-1., 1., -.62, .62, -.2, .24})
        t.c.path(above(side * .03 - .05, 0))
            .curveTo(above(side * .12 - .07, .6), above(side * .52, 1 - .34 * side * side))
            .curveTo(above(side * .12 + .09, .5), above(side * .03 + .05, 0))
            .close()
            .fill(t.color().toned(.16 - .34 * std::abs(side)))
            .edge(1);
    if (!t.has("ears")) return;
    // Grains run from the drooping end at .5 up to .97, growing lighter on the way, and each
    // overlaps the one before.
    for (const double side : {-1., 1., -.3})
        for (const Point grain : {Point{.6, .5}, {.56, .62}, {.49, .74}, {.4, .85}, {.29, .93}, {.17, .97}})
            t.c.leaf(above(side * grain.x, grain.y), above(side * (grain.x + .05), grain.y - .2), 8)
                .fill(gold.lighter(grain.y * .5 - .2))
                .edge(1);
}

// A field's path runs between two rows: along y, or along x where the game draws the field turned.
void rice(Thing& t) {
    constexpr int besidePath = 3, besideTurnedPath = 1;
    const bool inRiver = t.is("river"), inField = t.is("paddyfield");
    // The number matters for paddy fields alone. Elsewhere 0 stands in and matches neither path
    // constant.
    const int field = inField ? t.numberFromEnd(1) : 0;
    // In a river or field the rice sways and stands at height 0 with no bed of its own. Otherwise
    // it is still and starts at 6, the top of the box that furrows draws.
    const double lean = inField || inRiver ? .09 * t.sway() : 0, rise = inField || inRiver ? 0 : 6;
    t.c.setOutline(1.2);
    if (rise > 0) furrows(t, 0);
    grid(inRiver ? 3 : 4, inRiver ? 3 : 4, inRiver ? 32 : 56, [&](Spot spot, int) {
        // Opens a gap for the path: a positive coordinate ends beyond 48, any other at -30 or
        // less. So 20 becomes 56 and -20 becomes -42. spot is the lambda's own copy, so changing
        // it is harmless to the grid.
        const auto aside = [](double& across) { across = across > 0 ? 48 + across * .4 : across * .6 - 30; };
        if (field == besidePath) aside(spot.x);
        if (field == besideTurnedPath) aside(spot.y);
        ricePlant(t, t.at(spot + up(rise)), lean);
    });
}

void mushrooms(Thing& t) {
    // The variants exclude one another and the first match wins. A single mushroom returns before
    // the turf is laid.
    if (t.has("single")) return mushroom(t.c, {}, 24, t.color());
    patch(t, 72, grass);
    if (t.has("ring")) return ring(8, 52, [&](Spot at, int i) { mushroom(t.c, t.at(at), 20 + i % 3 * 4, t.color()); });
    if (t.has("log")) {
        t.rod({{0, -46, 20}, {0, 46, 20}}, 50, timber);
        t.c.ellipse(t.at({0, 54, 20}), 19, 23).paint(beige);
        return spread(4, -46, 30, [&](double y, int i) { mushroom(t.c, t.at({i % 2 * 14, y, 38}), 22, t.color()); });
    }
    // Sizes fall from 38 to 20 over the seven, so a higher count would need a smaller step than 3.
    strew(7, {0, 6}, 52, 22, [&](Point at, int i) { mushroom(t.c, at, 38 - i * 3, t.color()); });
}

void acorn(Canvas& c, Point at, double size, double tilt) {
    // Nut, cap and stalk turn together about the nut's centre. The cap is the upper half of an
    // ellipse, painted after the nut to cover its top.
    c.rotated(at, tilt, [&] {
        c.ellipse(at, size * .7, size).ball(0xB9773F);
        c.arc(at - Point{0, size * .25}, size * .85, size * .8, pi, 2 * pi).close().ball(beige.darker(.3));
        c.line({at - Point{0, size}, at - Point{0, size * 1.3}}).tube(timber, 4);
    });
}

// Fallen leaves in the table's colours, with acorns, its emoji or a fire on them.
void leafPile(Thing& t) {
    const double reach = t.number("wide", 90), heap = t.number("heap", 10);
    t.shadow(reach * .7);
    strew(int(reach * .7), {}, reach, reach * .42, [&](Point at, int i) {
        // Heaps the leaves up: the lift is full in the middle and fades to 0 at the distance
        // reach. With reach 90 and heap 10, a leaf 45 from the centre rises by 5.
        at.y -= heap * (1 - at.length() / reach);
        // Half a leaf's length, turned by 2.1 radians from one leaf to the next so that neighbours
        // point different ways.
        const Point way = polar(reach * .1 + 7, i * 2.1);
        t.c.leaf(at - way, at + way, reach * .1 + 6).fill(t.color(i).toned(i % 3 * .08)).edge(1.1);
    });
    if (t.has("fire")) {
        flame(t, {0, -heap * .7}, 66);
        steam(t, {6, -heap - 56}, 110, silver);
    }
    if (t.has("whirl"))
        spread(3, -60, 60, [&](double x, int i) {
            // x and y read the sway .25 apart, so they do not move in step, and .3 per leaf keeps
            // the three from moving as one.
            const Point at{x + 14 * t.sway(i * .3), -heap - 40 - 26 * t.sway(i * .3 + .25)};
            t.c.leaf(at, at + polar(26, i + t.step), 14).paint(t.color(i));
        });
    strew(int(t.number("count")), {0, -heap * .4}, reach * .66, reach * .26, [&](Point at, int i) {
        if (t.symbol().empty())
            acorn(t.c, at - Point{0, 10}, 17, i * .8 - 1);
        else
            t.stand(at + Point{0, 12}, 42, i);
    });
}

void rollingAcorn(Thing& t) { acorn(t.c, {t.sway() * 5, 0}, 13, t.step * .6 - .6); }

void fallingCone(Thing& t) {
    // Steps 0, 1 and 2 put the cone at y -60, -2 and 56. Its puffs are painted from the bottom up
    // and widen from 5 to about 10.
    const Point at{44, -60 + t.step * 58};
    spread(4, 9, -9, [&](double y, int i) { t.c.puff(at + Point{0, y}, 5 + i * 1.7, 5, 6).paint(brown); });
}

void sap(Thing& t) { t.c.blob({{0, -18}, {9, 0}, {11, 14}, {0, 19}, {-11, 12}, {-7, -2}}).ball(gold); }

void mound(Thing& t) {
    t.shadow(74);
    t.iso.dome({}, 72, 62, t.color());
    if (t.has("snow")) return strew(4, {0, -26}, 66, 26, [&](Point at, int) { sparkle(t, at, 10, sky); });
    strew(8, {0, -6}, 90, 40, [&](Point at, int) { tuft(t.c, at, 40, t.color(1)); });
}

void beachFinds(Thing& t) {
    patch(t, 68, sand);
    strew(4, {0, 10}, 66, 26, [&](Point at, int i) {
        // With a symbol, the third find is still a painted starfish, so the symbol appears three
        // times. Without one, the shells shrink from 42 to 30.
        if (t.symbol().empty())
            shell(t.c, at, 42 - i * 4, t.color(i));
        else if (i == 2)
            t.c.star(at, 24, 5, .42).ball(coral);
        else
            t.stand(at, 46);
    });
}

}  // namespace

// The drawing functions are local to this file, so code elsewhere reaches them through these
// names. Helpers that need more than a Thing, such as flower or cropPlant, are not listed.
Models plantModels() {
    return {{"flowers", flowers},
            {"flowerBed", flowerBed},
            {"pottedFlowers", pottedFlowers},
            {"bush", bush},
            {"teaHedge", teaHedge},
            {"roseGarden", roseGarden},
            {"trellis", trellis},
            {"hangingBasket", hangingBasket},
            {"rosette", rosette},
            {"roundLeaves", roundLeaves},
            {"crop", crop},
            {"rice", rice},
            {"mushrooms", mushrooms},
            {"leafPile", leafPile},
            {"rollingAcorn", rollingAcorn},
            {"fallingCone", fallingCone},
            {"sap", sap},
            {"mound", mound},
            {"beachFinds", beachFinds}};
}

}  // namespace art::things
