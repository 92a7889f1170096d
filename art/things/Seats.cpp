/*
 * Paints seats and tables, from a park bench to a porch. One painter serves many looks: flags,
 * words, numbers and colours are read from the Thing, often with a default for a missing number.
 * Parts mostly go from far to near because later paint covers earlier, and a few painters have a
 * "front" layer with just what covers a sitter. Small helpers such as chair, parasol and stool
 * paint at a given foot so that larger pieces can repeat them, and seatModels hands the painters
 * out by name.
 */
#include "things/Families.h"
#include "things/Pieces.h"

// Benches face the lower right; the table moves each to where the townspeople sit down on it.
namespace art::things {
namespace {

using namespace color;

// Seats, backs and legs of the park bench, sofa and single chairs are measured from this, so a
// change moves them together.
constexpr double seatHeight = 30;

// Upright bars, or a cobweb in a pointed arch.
void ironBack(const Thing& t, double length) {
    Canvas& c = t.c;
    const double half = length / 2;
    if (t.word("back") == "bars") {
        spread(int(length / 15), -half, half, [&](double x, int) { c.line({{x, -8}, {x, -50}}).tube(t.color(), 5); });
        for (const int y : {-10, -52}) c.line({{-half, y}, {half, y}}).tube(t.color(), 7);
        return;
    }
    // Makes a new path at each call, since the shape is needed twice: once filled and clipping the
    // web, once as the iron tube that covers the cut ends of the threads.
    const auto rim = [&] {
        return c.path({-half, -6}).curveTo({-half, -58}, {0, -88}).curveTo({half, -58}, {half, -6}).close();
    };
    const Point middle{0, -40};
    const auto thread = [&](int i, double reach) {
        const Point way = polar(reach, i * pi / 4);
        return middle + Point{way.x * 1.25, way.y};
    };
    rim().paint(t.color(2)).clip([&] {
        for (int i = 0; i < 8; ++i) c.line({middle, thread(i, 90)}).stroke(silver, 3);
        for (const double reach : {16, 32, 48}) {
            Shape ring = c.path(thread(0, reach));
            // Runs to 8 because thread(8) is a full turn on from thread(0) and closes the ring.
            // Each control point is the middle of two corners pulled a fifth of the way to the
            // centre, so the thread sags inwards.
            for (int i = 1; i <= 8; ++i)
                ring.curveTo(thread(i, reach).towards(thread(i - 1, reach), .5).towards(middle, .2), thread(i, reach));
            ring.stroke(silver, 3);
        }
    });
    rim().tube(t.color(), 8);
}

void parkBench(Thing& t) {
    const double length = t.number("long", 140), end = length / 2 - 12;
    const Color iron = t.color(1);
    t.shadow(48, length);
    for (const double y : {-end, end}) {
        // The rear leg stops at 42 when ironBack makes the back; otherwise it goes on to 82 and
        // leans, to carry the three slats.
        t.rod({{-20, y, 0}, {-20, y, seatHeight}, t.has("back") ? Spot{-22, y, 42} : Spot{-27, y, 82}}, 8, iron);
        t.rod({{20, y, 0}, {18, y, seatHeight}}, 8, iron);
    }
    for (const int x : {-15, 1, 17}) t.box({x, 0, seatHeight}, 14, length, 5, t.color());
    if (t.has("back"))
        t.facingRight({-24, 0, seatHeight}, [&] { ironBack(t, length - 10); });
    else
        for (const int z : {45, 60, 75}) t.box({-17 - z * .08, 0, z}, 4, length, 11, t.color());
    for (const double y : {-end - 6, end + 6})
        t.c.path(t.at({-20, y, 58})).curveTo(t.at({26, y, 62}), t.at({21, y, 34})).tube(iron, 6);
}

void backrest(Thing& t, double length) {
    Canvas& c = t.c;
    const std::string_view back = t.word("back");
    const Color color = t.color();
    // The backs that return early are whole shapes and skip the rest, emoji included. From "ears"
    // on, the word only adds to a plain cushion, which is also what an unknown word gets.
    if (back == "shell") return shell(c, {0, 4}, 92, color);
    if (back == "heart") return void(c.heart({0, -32}, 62).ball(color));
    if (back == "hearts") return spread(2, -32, 32, [&](double x, int) { c.heart({x, -28}, 40).ball(color); });
    if (back == "moon")
        return void(c.path({-40, -112})
                        .curveTo({-120, -40}, {-70, 60}, {78, -14})
                        .curveTo({0, 6}, {-66, -30}, {-40, -112})
                        .ball(color));
    if (back == "ears") catEars(c, {0, -14}, 58, color);
    c.rect(-length / 2, -50, length, 54, back == "bar" ? 3 : 18).paint(color);
    if (back == "ears") smile(c, {0, -30}, 40);
    if (back == "bar") c.at({-length / 2, -50}, 1, [&] { courses(c, length, 50, length / 5, 50, color.darker(.6)); });
    if (back == "ribbon") bow(c, {0, -34}, 28, t.color(1));
    if (back == "stripes")
        spread(4, -length * .33, length * .33, [&](double x, int) {
            c.line({{x + 6, -44}, {x - 6, -4}}).stroke(t.color(1), 10);
        });
    if (!t.symbol().empty()) spread(3, -42, 42, [&](double x, int) { c.emoji(t.symbol(), {x, -27}, 28); });
}

void sofa(Thing& t) {
    const double length = t.number("long", 136);
    t.shadow(50, length);
    grid(2, 2, 1, [&](Spot at, int) {
        t.post({at.x * 18, at.y * (length / 2 - 12), 0}, 18, 11, t.color().darker(.4));
    });
    if (t.word("back") == "moon") t.glow(t.at({-24, 30, 80}), 110);
    // The back is painted twice, darkened at -28 and plain at -22, so that the first shows as the
    // thickness of the second.
    for (const int x : {-28, -22})
        t.c.tinted(x < -25 ? 0xC8BCC8 : 0xFFFFFF, [&] {
            t.facingRight({x, 0, seatHeight}, [&] { backrest(t, length); });
        });
    const auto arm = [&](double y) {
        if (t.has("arms")) t.rod({{-14, y, seatHeight + 10}, {16, y, seatHeight + 10}}, 24, t.color());
    };
    arm(6 - length / 2);
    t.box({0, 0, 14}, 46, length, 12, t.color());
    t.box({2, 0, 26}, 42, length - 8, 8, t.color(1));
    arm(length / 2 - 6);
}

void parasol(const Thing& t, Spot foot, double height, double radius, Color first, Color second) {
    t.post(foot, height, 6, timber);
    const Spot rim = foot + up(height);
    ring(12, radius, [&](Spot at, int i) {
        // A panel spans from its own ring point to the next, pi / 6 on, so the 12 panels meet
        // without gaps. The count of the ring and this angle belong together.
        const Point next = polar(radius, (i + 1) * pi / 6);
        t.iso.face({rim + up(radius * .52), rim + at, rim + Spot{next.x, next.y, 0}}, i % 2 ? second : first);
    });
    t.ball(rim + up(radius * .55), 6, timber);
}

void teaParasol(Thing& t) {
    t.shadow(56);
    t.iso.cylinder({}, 14, 9, stone);
    parasol(t, up(9), 150, 76, t.color(), t.color().lighter(.12));
}

void plainBench(Thing& t) {
    const std::string_view legs = t.word("legs");
    const double width = t.number("wide", 44);
    t.shadow(width, 136);
    if (t.has("parasol")) parasol(t, {-width / 2 - 4, 10, 0}, t.number("parasol"), 58, red, red.lighter(.15));
    for (const int y : {-44, 44}) {
        if (legs == "mushrooms")
            mushroom(t.c, t.at({4, y * 1.2, -4}), 32, red);
        else if (legs == "stumps")
            t.iso.cylinder({0, y, 0}, 20, 24, timber.lighter(.15));
        else
            t.box({0, y, 0}, width - 8, 16, 24, t.color(1));
    }
    if (t.has("log")) {
        t.rod({{0, -56, 30}, {0, 56, 30}}, 36, timber.lighter(.15));
        t.c.ellipse(t.at({0, 64, 29}), 13, 16).paint(beige);
        t.box({0, 0, 42}, 24, 126, 1, beige);
    } else {
        // Mushrooms stand at 44 * 1.2 = 52.8, just beyond the short plank's end at 52, so they
        // stick out. The plank's top is 24 + 11 = 35, where the mats lie.
        t.box({0, 0, 24}, width, legs == "mushrooms" ? 104 : 140, 11, t.color());
    }
    if (t.has("mats"))
        for (const int y : {-34, 34}) t.box({0, y, 35}, width - 8, 62, 2, 0xCBD48A);
    if (t.has("blanket")) t.box({4, 20, 24}, 32, 50, 21, red);
}

void bleachers(Thing& t) {
    t.shadow(100, 150);
    for (const int x : {-26, 26}) {
        // The supports and the bench above share one height, 41 - x * .65: about 58 for the back
        // row and 24 for the front one.
        for (const int y : {-56, 56}) t.box({x, y, 0}, 40, 9, 41 - x * .65, t.color(1));
        t.box({x, 0, 41 - x * .65}, 46, 150, 8, t.color());
    }
}

void swingBench(Thing& t) {
    t.shadow(50, 140);
    const auto frame = [&](double y) { t.rod({{-28, y, 0}, {0, y, 128}, {28, y, 0}}, 9, white); };
    // Far frame, ropes and seat, near frame: the seat has to hang between the two. The ropes end
    // at 34, the top of the seat (28 + 6).
    frame(-72);
    for (const int y : {-52, 52}) t.rod({{0, y, 128}, {0, y, 34}}, 3, straw);
    t.box({0, 0, 28}, 40, 112, 6, t.color());
    t.box({-18, 0, 42}, 4, 112, 24, t.color());
    frame(72);
    spread(7, -72, 72, [&](double y, int i) {
        clump(t.c, t.at({0, y, 128}), 18, 12, leaf);
        blossom(t.c, "", t.at({2, y, 130}), 9, pastels[i % 6]);
    });
}

void chair(const Thing& t, Spot foot, Color color, double backHeight, double backSide = -1) {
    const auto back = [&] {
        for (const int y : {-15, 15}) t.post(foot + Spot{backSide * 16, y, seatHeight}, backHeight, 5, color);
        // The panel fills the upper .55 of the back: with a height of 36 it runs from 46.2 to 66.
        // backSide is a sign, -1 for the far side of the seat and 1 for the near.
        t.box(foot + Spot{backSide * 16, 0, seatHeight + backHeight * .45}, 4, 36, backHeight * .55, color);
    };
    grid(2, 2, 15, [&](Spot at, int) { t.post(foot + at, seatHeight, 5, color); });
    t.box(foot + up(seatHeight - 4), 38, 38, 5, color);
    back();
}

void chairs(Thing& t) {
    const int count = int(t.number("count", 1));
    t.shadow(40, 44 * count);
    // The row's width is fixed, so the spacing shrinks as the count grows: three chairs stand 46
    // apart, with seats 38 wide.
    spread(count, -46, 46, [&](double y, int) { chair(t, {0, y, 0}, t.color(), t.number("tall", 36)); });
}

void crate(Thing& t) {
    t.shadow(46, 58);
    const Box body = t.box({}, 46, 58, 36, t.color());
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double) {
            spread(4, 9, w - 9, [&](double x, int) { t.c.rectAround({x, 20}, 6, 18, 2).fill(t.color().darker(.6)); });
        });
    t.iso.dome(up(37), 20, 14, blue);
}

void stool(const Thing& t, Point foot) {
    t.c.at(foot, 1, [&] {
        if (t.has("cat")) catEars(t.c, {0, -20}, 24, t.color(1));
        t.iso.cylinder({}, 17, 24, t.color(1));
        if (t.has("cat")) smile(t.c, {0, -5}, 20, t.step % 2);
    });
}

// The frames of the table alone are laid over those who sit behind it.
void tableSet(Thing& t) {
    // With "top" or "middle" the table comes without stools. Otherwise an ordinary frame has all
    // four, and "front" repeats the near pair, except at step 1, where it stays empty.
    const bool tableOnly = t.has("top") || t.is("middle");
    if (!tableOnly && !t.is("front")) {
        t.shadow(84);
        for (const int x : {-88, 82}) stool(t, {x, -34});
    }
    if (!t.is("front")) {
        t.iso.taper({}, 20, 7, 14, t.color().darker(.2));
        t.post(up(12), 36, 13, t.color().darker(.2));
        t.iso.cylinder(up(44), 48, 9, t.color());
        t.iso.disc(up(53), 26).paint(cream);
        t.stand({0, -46}, 40);
    }
    if (!tableOnly && !(t.is("front") && t.step == 1))
        for (const int x : {-74, 74}) stool(t, {x, 30});
}

void table(Thing& t) {
    t.shadow(76, 136);
    grid(2, 2, 1, [&](Spot at, int) { t.box({at.x * 28, at.y * 56, 0}, 9, 9, 46, t.color(1)); });
    // With or without cloth the top is at 53, 30 + 23 or 44 + 9, so what stands on it needs no
    // second height; the cloth just hangs lower.
    t.box(up(t.has("cloth") ? 30 : 44), 76, 138, t.has("cloth") ? 23 : 9, t.color());
    spread(3, -44, 44, [&](double y, int i) { t.stand(t.at({4, y, 49}), 42, i); });
    t.glow(t.at({0, -44, 84}), 70);
}

void picnicSheet(Thing& t) {
    t.box({}, 160, 160, 1, white);
    t.iso.onFloor(1, [&] {
        // The bands are see-through and run both ways, so they are stronger where they cross. The
        // last starts at 57 and, 23 wide, ends on the sheet's edge at 80.
        spread(4, -80, 57, [&](double v, int) {
            t.c.rect(v, -80, 23, 160).fill(t.color().faded(.55));
            t.c.rect(-80, v, 160, 23).fill(t.color().faded(.55));
        });
    });
    t.stand({-22, 6}, 52);
    t.stand({32, 22}, 36, 1);
}

void petBed(Thing& t) {
    const auto bolster = [&](bool near) {
        ring(t.has("fur") ? 14 : 40, 46, [&](Spot at, int i) {
            // A piece with x + y above 0 is near. The two passes together cover the ring once,
            // with the bed's inside and the sleeper between them; the near side is 8 lower, which
            // hides less of the sleeper.
            if ((at.x + at.y > 0) != near) return;
            const Point place = t.at(at + up(near ? 16 : 24));
            if (t.has("fur"))
                t.c.puff(place, 22, 19, 9).ball(t.color());
            else
                t.c.circle(place, 18).vertical(t.color(i / 7).lighter(.2), t.color(i / 7).darker(.2));
        });
    };
    if (!t.is("front")) {
        t.shadow(62);
        if (t.has("ears")) catEars(t.c, {0, -24}, 60, t.color());
        bolster(false);
        t.iso.disc(up(14), 42).ball(t.color().lighter(.55));
    }
    bolster(true);
}

void deckChair(Thing& t) {
    t.shadow(56, 130);
    for (const int x : {-28, 28}) t.rod({{x, -56, 0}, {x, -20, 28}, {x, 50, 28}, {x, 58, 0}}, 7, wood);
    spread(5, -26, 16, [&](double x, int i) {
        const Color color = i % 2 ? white : t.color();
        // Strips start 10.5 apart and are 10.5 wide, so they touch. Both faces share the edge at y
        // = -18, z = 30, where the back turns into the seat.
        t.iso.face({{x, -60, 84}, {x + 10.5, -60, 84}, {x + 10.5, -18, 30}, {x, -18, 30}}, color);
        t.iso.face({{x, -18, 30}, {x + 10.5, -18, 30}, {x + 10.5, 58, 30}, {x, 58, 30}}, color);
    });
    for (const int x : {-28, 28}) t.rod({{x, -62, 86}, {x, -18, 30}, {x, 60, 30}}, 7, wood);
    t.rod({{-14, -50, 76}, {14, -50, 76}}, 17, yellow);
}

void rattanChair(Thing& t) {
    if (!t.is("front")) {
        t.shadow(70, 150);
        t.facingRight({-34, 0, 10}, [&] {
            t.c.arch(-78, -150, 156, 150)
                .paint(straw)
                .clip([&] {
                    t.c.at({-78, -150}, 1, [&] { courses(t.c, 156, 150, 18, 10, wood); });
                })
                .tube(wood, 10);
        });
        t.box({}, 66, 150, 26, straw);
        for (const int y : {-36, 36}) t.box({2, y, 26}, 58, 68, 11, t.color(y > 0));
    }
    t.c.path(t.at({-34, 76, 66})).curveTo(t.at({36, 76, 70}), t.at({32, 76, 4})).tube(wood, 11);
}

void beachParasol(Thing& t) {
    t.shadow(70);
    // y is the middle of a towel 56 wide, hence the start at y - 28.
    for (const int y : {-40, 50})
        t.iso.onPlane({-44, y - 28, 1}, {1, 0, 0}, {0, 1, 0},
                      [&] { stripes(t.c, 120, 56, 7, y < 0 ? t.color() : yellow, white); });
    parasol(t, {-46, -20, 0}, 196, 92, t.color(), white);
}

void porch(Thing& t) {
    t.shadow(110, 164);
    grid(2, 3, 1, [&](Spot at, int) { t.post({at.x * 44, at.y * 72, 0}, 24, 10, timber); });
    spread(5, -44, 44, [&](double x, int i) { t.box({x, 0, 22}, 22, 166, 7, wood.toned(i % 2 * .1)); });
    // The wall runs 164 from y = 82 and 109 down from 138, which ends at 29, the top of the
    // floorboards (22 + 7). The blind returns early, so the round window belongs to the other wall
    // alone.
    t.facingRight({-54, 82, 138}, [&] {
        if (t.has("blind")) {
            t.c.rect(0, 0, 164, 109).fill(0xC9C46A).stroke(timber, 6);
            spread(11, 9, 100, [&](double y, int) { t.c.line({{0, y}, {164, y}}).stroke(pine, 1.5); });
            for (const int x : {34, 82, 130}) t.c.line({{x, 0}, {x, 109}}).stroke(red, 5);
            return;
        }
        t.c.rect(0, 0, 164, 109).fill(white).stroke(timber, 6);
        spread(7, 20, 144, [&](double x, int i) { t.c.line({{x, 0}, {x, 109}}).stroke(timber, i == 3 ? 5 : 1.5); });
        spread(4, 22, 88, [&](double y, int) { t.c.line({{0, y}, {164, y}}).stroke(timber, 1.5); });
        t.c.circle({82, 54}, 43).fill(navy).tube(timber, 6);
        t.c.circle({90, 48}, 24).fill(lamp);
    });
    for (const int i : {0, 1}) t.stand(t.at({8, i * 80 - 40, 26}), 46, i);
}

}  // namespace

Models seatModels() {
    return {{"parkBench", parkBench},
            {"sofa", sofa},
            {"teaParasol", teaParasol},
            {"plainBench", plainBench},
            {"bleachers", bleachers},
            {"swingBench", swingBench},
            {"chairs", chairs},
            {"crate", crate},
            {"tableSet", tableSet},
            {"table", table},
            {"picnicSheet", picnicSheet},
            {"petBed", petBed},
            {"deckChair", deckChair},
            {"rattanChair", rattanChair},
            {"beachParasol", beachParasol},
            {"porch", porch}};
}

}  // namespace art::things
