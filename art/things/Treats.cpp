/*
 * Draws festive food, sweets, drinks and gift containers as small isometric scenes. A caller picks
 * a drawing function by its string key from the table at the end, and the function paints onto the
 * canvas held by the Thing it receives. Words, colours and symbols on that Thing choose between
 * variants. Later paint covers earlier paint, so statements run from far to near and from low to
 * high. Flat screen points have y growing downwards, while up() raises a spot in isometric space.
 */
#include "things/Building.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Food, drink and presents.
namespace art::things {
namespace {

using namespace color;

// The word afloat swaps the shadow for a wake, lowers the rim from 46 to 18 and leaves out the
// handle. The wake is painted outside the shifted block, so the basket bobs while the water stays
// put.
void basket(Thing& t) {
    if (t.has("afloat"))
        wake(t, {}, 76, 34);
    else
        t.shadow(50);
    t.c.at({0, t.has("afloat") ? 2 * t.sway() : 0}, 1, [&] {
        const double height = t.has("afloat") ? 18 : 46;
        if (!t.has("afloat")) t.c.arc({0, -height}, 66, 92, pi, 2 * pi).tube(t.color(), 9);
        t.iso.taperShape({}, 38, 50, height).column(t.color()).clip([&] {
            t.c.at({-72, -80}, 1, [&] { courses(t.c, 144, 110, 18, 10, t.color().darker(.4)); });
        });
        t.iso.disc(up(height), 48).fill(timber).tube(t.color(), 8);
        if (t.has("melon")) melon(t.c, {0, -height - 20}, 42);
        // The spots follow the rim: their centre is y -36 on land and -8 afloat. At y -36 a
        // bottle's neck spans -76 to -98 and its body -80 to -36, an overlap of 4 that hides the
        // seam. Bottle and fruit may share a spot.
        strew(7, {0, 10 - height}, 50, 17, [&](Point at, int i) {
            if (t.has("bottles") && i < 5) t.c.line({at - Point{0, 40}, at - Point{0, 62}}).tube(sky, 10);
            if (t.has("bottles") && i < 5) t.c.rect(at.x - 10, at.y - 44, 20, 44, 7).column(sky);
            if (t.has("fruit")) blossom(t.c, "berry", at - Point{0, 18}, 19, t.color(1));
            if (t.has("fruit")) t.c.star(at - Point{0, 34}, 9, 4).paint(leaf);
            t.stand(at, 46, i);
        });
    });
}

// Common base of dumplings and riceCake. The foot is 44 high and the slab 10, so food rests at
// about 54; both callers use fixed heights, which have to move along with these.
void offeringStand(const Thing& t) {
    t.shadow(76, 76);
    const Box foot = t.box({}, 54, 54, 44, beige);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(foot, side, [&](double w, double) { t.c.circle({w / 2, 26}, 10).paint(timber); });
    t.iso.box(Box::on(up(44), 80, 80, 10), beige, t.color());
}

void dumplings(Thing& t) {
    offeringStand(t);
    // Counts fall from 9 to 4 to 1 and the reach given to grid from 23 to 11.5 to 0, at heights
    // 68, 93 and 118. Working upwards lets higher balls overlap lower ones.
    for (int level = 0; level < 3; ++level)
        grid(3 - level, 3 - level, 23 - level * 11.5,
             [&](Spot at, int) { t.ball(at + up(68 + level * 25), 16, level == 2 ? yellow : white); });
}

void riceCake(Thing& t) {
    offeringStand(t);
    t.c.ellipse({0, -72}, 54, 27).ball(white);
    t.c.ellipse({0, -102}, 42, 22).ball(white);
    blossom(t.c, "berry", {0, -134}, 19, orange);
    t.c.leaf({0, -150}, {26, -160}, 12).paint(leaf);
}

void cake(Thing& t) {
    t.shadow(62);
    t.iso.cylinder({}, 64, 7, silver);
    spread(3, 54, 22, [&](double radius, int tier) {
        t.iso.cylinder(up(7 + tier * 42), radius, 42, white);
        t.c.arc({0, -26 - tier * 42}, radius * 1.41, radius * .67, 0, pi).stroke(pink, 7);
        ring(tier == 2 ? 1 : 8, tier == 2 ? 0 : radius - 7, [&](Spot at, int) {
            // A larger x + y is nearer the viewer, so this keeps the front toppings and drops
            // those the next tier would hide: a sum of -10 passes, -20 does not. The top tier's
            // single piece sits at the centre, sum 0, and passes.
            if (at.x + at.y > -12) t.stand(t.at(at + up(45 + tier * 42)), tier == 2 ? 40 : 22);
        });
    });
}

void macarons(Thing& t) {
    t.shadow(54);
    t.iso.cylinder({}, 56, 8, white);
    spread(6, 42, 0, [&](double radius, int level) {
        // The radii 42, 33.6, 25.2, 16.8, 8.4 and 0 give 10, 8, 6, 4, 2 and 1 pieces. The + 1
        // keeps the tip from being empty, and six levels need six pastels.
        ring(int(radius / 4.4) + 1, radius, [&](Spot spot, int) {
            const Point at = t.at(spot + up(24 + level * 29));
            t.c.ellipse(at, 18, 15).ball(pastels[level]);
            t.c.line({at - Point{15, 0}, at + Point{15, 0}}).stroke(white, 4);
        });
    });
}

void candyJar(Thing& t) {
    t.shadow(44);
    t.c.rect(-56, -140, 112, 156, 34).column(ice);
    // Sweets go over the glass but under the white highlight, which makes them look enclosed. The
    // index doubles as an angle in radians, so the wrappers point different ways.
    strew(20, {0, -48}, 40, 48, [&](Point at, int i) {
        blossom(t.c, "berry", at, 12, rainbow[i % 7].lighter(.15));
        t.c.line({at - polar(9, i), at + polar(9, i)}).stroke(white, 3);
    });
    t.c.line({{-44, -110}, {-44, -30}}).stroke(white.faded(.8), 6);
    t.iso.cylinder(up(136), 30, 16, rose);
    t.ball(up(162), 12, rose);
}

void chocolateBox(Thing& t) {
    t.shadow(110, 130);
    t.iso.onWall(t.box({-56, 0, 24}, 8, 130, 104, red), Side::Right, [&](double w, double h) {
        t.c.heart({w / 2, h / 2}, 32).paint(pink);
    });
    t.iso.box(Box::on({}, 108, 130, 26), red, gold);
    grid(3, 3, 36, [&](Spot at, int i) {
        // The test for i % 3 comes first, so 1, 4 and 7 are cream whatever their parity. Of the
        // rest, 3 and 5 are brown and 0, 2, 6 and 8 timber.
        t.iso.dome(at + up(28), 13, 20, i % 3 == 1 ? cream : i % 2 ? brown : timber);
    });
}

void chocolateHeart(Thing& t) {
    t.shadow(44);
    t.iso.cylinder({}, 36, 12, gold);
    t.c.heart({10, -102}, 100).paint(timber.darker(.3));
    t.c.heart({0, -98}, 100).ball(timber).clip([&] { t.c.line({{-100, -60}, {60, -200}}).stroke(rose, 20); });
    bow(t.c, {-30, -122}, 32, rose);
}

void bouquet(Thing& t) {
    flowerpot(t, {}, 24, 30, white);
    t.c.polygon({{-12, -30}, {-78, -140}, {78, -140}, {12, -30}}).column(cream);
    foliage(t.c, {0, -152}, 84, 56, leaf, 7);
    strew(12, {0, -156}, 64, 40, [&](Point at, int) { blossom(t.c, "rose", at, 19, red); });
    bow(t.c, {0, -62}, 26, pink);
}

void softIce(Thing& t) {
    t.shadow(40);
    t.iso.cylinder({}, 36, 22, sky);
    t.iso.taperShape(up(22), 14, 38, 130).column(straw).clip([&] {
        spread(10, -110, 70, [&](double x, int) {
            t.c.line({{x, -170}, {x + 60, 0}}).moveTo({x + 60, -170}).lineTo({x, 0}).stroke(brown, 2);
        });
    });
    t.shine([&] {
        spread(4, 66, 26, [&](double width, int i) {
            t.c.rotated({0, -164 - i * 34}, -.12, [&] { t.c.ellipse({0, -164 - i * 34}, width, 27).ball(white); });
        });
        t.c.leaf({-4, -268}, {14, -322}, 30).ball(white);
    });
    t.glow({0, -220}, 140, cream, .4);
}

void teaCup(Thing& t) {
    t.box({}, 150, 330, 6, grass);
    for (const int y : {-136, 136}) foliage(t.c, t.at({0, y, 30}), 62, 42, leaf, 6);
    t.iso.cylinder(up(6), 96, 14, white);
    t.c.ellipse({134, -140}, 46, 52).tube(white, 22);
    t.c.arc({0, -196}, 140, 186, 0, pi).close().ball(white).clip([&] {
        // The x * x term lifts the outer flowers to follow the round bowl: x = 32 gives y of about
        // -88, x = 96 about -121.
        spread(4, -96, 96, [&](double x, int) { blossom(t.c, "", {x, -84 - x * x * .004}, 22, blue); });
    });
    t.iso.disc(up(196), 98).fill(white).tube(gold, 6);
    t.iso.disc(up(190), 84).vertical(0x7FB04A, lime);
    for (const int x : {-50, 50}) steam(t, {x, -220}, 220);
}

void steamers(Thing& t) {
    t.shadow(54);
    // Tiers repeat every 32: a body of 26, then a rim from 24 to 32 that overlaps it by 2. Three
    // of them end at 96, where the disc lies.
    for (int i = 0; i < 3; ++i) {
        t.iso.cylinder(up(i * 32), 50, 26, straw);
        t.iso.cylinder(up(i * 32 + 24), 53, 8, wood);
    }
    t.iso.disc(up(96), 46).paint(lime);
    ring(
        3, 22, [&](Spot at, int) { t.iso.dome(at + up(100), 17, 26, white); }, .37);
    steam(t, {0, -132}, 90);
}

void ricePounding(Thing& t) {
    t.c.at({106, -8}, 1, [&] {
        t.shadow(40);
        t.iso.cylinder({}, 30, 84, brick);
        for (int i = 0; i < 4; ++i) t.iso.cylinder(up(84 + i * 28), 26, 27, i % 2 ? straw : wood);
    });
    t.c.line({{98, 30}, {84, -84}}).tube(beige, 9);
    t.c.line({{74, 31}, {122, 29}}).tube(wood.darker(.15), 27);
    // At the side, and low: whoever pounds stands in the middle.
    t.c.at({-82, 38}, 1.2, [&] {
        t.shadow(38);
        t.iso.taper({}, 32, 38, 44, wood);
        t.iso.disc(up(44), 30).paint(timber);
        t.iso.dome(up(40), 25, 34, white);
    });
}

void feastBoxes(Thing& t) {
    t.shadow(92, 92);
    for (int i = 0; i < 3; ++i) {
        const Box tier = Box::on(up(i * 30), 92, 92, 29);
        t.iso.box(tier, black, red);
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(tier, side, [&](double, double) { blossom(t.c, "", {24 + i * 20, 15}, 9, gold); });
    }
    grid(2, 2, 22, [&](Spot at, int i) { t.stand(t.at(at + up(80)), 40, i); });
}

void candyCane(Thing& t) {
    t.shadow(20);
    // The arc starts at angle pi, which is x = 18 - 28 = -10, exactly above the foot, so the stem
    // runs into the hook without a kink. The stripes on the hook use the same centre.
    const auto cane = [&] { return t.c.path({-10, 0}).arc({18, -150}, 28, 30, pi, 2.1 * pi); };
    t.shine([&] {
        cane().tube(white, 24);
        spread(6, -14, -150, [&](double y, int) { t.c.line({{-16, y + 4}, {-4, y - 4}}).stroke(red, 10); });
        for (const double angle : {-2.2, -1.2, -.2})
            t.c.line({Point{18, -150} + polar(23, angle), Point{18, -150} + polar(35, angle + .15)}).stroke(red, 10);
    });
    bow(t.c, {-10, -84}, 24, green);
    t.glow({0, -110}, 110, pink, .4);
}

void parcels(Thing& t) {
    t.shadow(78);
    // Boxes go from far to near, with x + y rising from -44 to 90. The second shares the first
    // one's spot at height 66 and has to follow it.
    parcel(t, {-22, -22, 0}, 78, t.color(), yellow);
    parcel(t, {-22, -22, 66}, 52, t.color(1), white);
    parcel(t, {48, -20, 0}, 48, t.color(2), red);
    parcel(t, {-10, 48, 0}, 54, t.color(3), red);
    parcel(t, {48, 42, 0}, 36, t.color(1), white);
}

void giftSack(Thing& t) {
    t.shadow(58);
    t.c.blob({{-44, -128}, {-84, -50}, {-56, 12}, {56, 12}, {84, -50}, {44, -128}}).ball(red);
    // Contents come after the sack and before the white cuff, which then covers their lower ends.
    spread(3, -36, 36, [&](double x, int i) { t.stand({x, -122 - i % 2 * 10}, 58, i); });
    t.c.arc({0, -128}, 52, 16, 0, pi).tube(white, 20);
    t.c.star({0, -46}, 26).paint(yellow);
}

// A crate or chest, heaped with coins or holding the table's emoji.
void chest(Thing& t) {
    t.shadow(76, 116);
    if (t.has("lid"))
        t.iso.onWall(t.box({-42, 0, 52}, 12, 116, 62, t.color()), Side::Right,
                     [&](double w, double h) { t.c.rect(3, 3, w - 6, h - 6).fill(wine).stroke(gold, 7); });
    const Box body = Box::on({}, 76, 116, 54);
    t.iso.box(body, t.color(), timber);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double h) {
            courses(t.c, w, h, w, 18, timber);
            t.c.rect(3, 3, w - 6, h - 6).stroke(t.color(1), 6);
        });
    if (t.has("lid"))
        strew(34, {}, 28, 48, [&](Point at, int i) {
            // The heap is a cone: a coin at the centre lies at height 76, one 40 away from it at
            // 60.
            t.c.ellipse(t.at({at.x, at.y, 76 - at.length() * .4}), 11, 7).paint(i % 3 ? yellow : gold);
        });
    t.stand({0, -46 - 22 * t.has("lid")}, t.has("lid") ? 36 : 96);
}

void coinPile(Thing& t) {
    t.shadow(66);
    strew(70, {}, 86, 38, [&](Point at, int i) {
        // Lifts a coin by how close it is to the middle: 84 at the centre, 42 at x = 43, y = 0,
        // and nothing on the edge. The divisors have to equal the radii given to strew, and strew
        // has to be centred on the origin, or the cone goes askew.
        at.y -= 84 * (1 - std::hypot(at.x / 86, at.y / 38));
        t.c.rotated(at, i % 5 * .3 - .6, [&] {
            t.c.ellipse(at, 19, 11).paint(i % 3 ? yellow : gold);
            t.c.line({at - Point{8, 0}, at + Point{8, 0}}).stroke(gold.darker(.5), 2);
        });
    });
    sparkle(t, {-34, -78}, 15);
}

}  // namespace

// The drawing functions have internal linkage, so this table is how other code reaches them.
// offeringStand is a helper and has no entry.
Models treatModels() {
    return {{"basket", basket},
            {"dumplings", dumplings},
            {"riceCake", riceCake},
            {"cake", cake},
            {"macarons", macarons},
            {"candyJar", candyJar},
            {"chocolateBox", chocolateBox},
            {"chocolateHeart", chocolateHeart},
            {"bouquet", bouquet},
            {"softIce", softIce},
            {"teaCup", teaCup},
            {"steamers", steamers},
            {"ricePounding", ricePounding},
            {"feastBoxes", feastBoxes},
            {"candyCane", candyCane},
            {"parcels", parcels},
            {"giftSack", giftSack},
            {"chest", chest},
            {"coinPile", coinPile}};
}

}  // namespace art::things
