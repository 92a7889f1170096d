/*
 * Draws bursts, particles, fireworks and small signs of feeling, each as a single still whose
 * frame number or progress decides how far the motion has come. Nothing is remembered between
 * frames: a look works out its positions afresh, and the random ones repeat their seed so that a
 * particle keeps its path. Most looks are built from halo, rays and sparkle, and the fireworks are
 * rings of sparks. effectLooks hands them out by name, most of them wrapped in bare, which clears
 * the outline first.
 */
#include "kit/Random.h"
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// Light, weather and celebration. Nothing here has an outline unless it says so.
namespace art::ui {
namespace {

// Fast at first and slowing to a stop: .5 gives .75 and 1 gives 1. Beyond 1 it would turn back, so
// t should stay between 0 and 1.
double eased(double t) { return 1 - (1 - t) * (1 - t); }

// Fades to nothing exactly at the radius, so the circle shows no rim.
void halo(const Face& f, double radius, Color color) {
    f.c.circle(f.middle(), radius).radial(f.middle(), radius, {{0, color}, {.4, color.faded(.7)}, {1, color.faded(0)}});
}

void sunburst(const Face& f) {
    rays(f.c, f.middle(), f.w() / 2 - 2, 14, f.color.lighter(.25));
    // Comes last to cover the point where the rays meet.
    halo(f, f.w() * .3, color::white);
}

void rainbowBurst(const Face& f) {
    // Draws the full burst six times, each time clipped to another sixth of the circle and in
    // another colour. With 18 rays, three fall to each sixth.
    for (int i = 0; i < 6; ++i)
        f.c.path(f.middle()).arc(f.middle(), f.w(), f.w(), i * pi / 3, (i + 1) * pi / 3).clip([&] {
            rays(f.c, f.middle(), f.w() / 2 - 2, 18, color::pastels[i], pi / 36);
        });
    halo(f, f.w() * .3, color::white);
}

void flash(const Face& f) { halo(f, f.w() / 2 - 2, shine); }

void growingBurst(const Face& f) {
    const double radius = f.h() * (.3 + .19 * f.progress());
    // Stretches the width by half while keeping the middle in place: in a frame 200 wide, x 100
    // becomes 100 * 1.5 - 50 = 100.
    f.c.mapped({-f.w() * .25, 0}, {1.5, 0}, {0, 1}, [&] {
        rays(f.c, f.middle(), radius, 16, f.color, f.progress() * .2);
        halo(f, radius * .8, shine);
    });
}

// A ring of dust that swells from the tile and thins out.
void puff(const Face& f) {
    const double t = eased((f.frame() - .3) / 7);
    const Point ground{f.w() / 2, f.h() - 100};
    // The same seed in every frame gives each cloud its own size throughout. This holds only while
    // each turn of the loop draws the same amount of numbers.
    Random random("puff");
    for (int i = 0; i < 12; ++i) {
        // Begins at the top and goes down both sides by turns, 30 degrees a step: 0, 30, -30, 60
        // and so on to 180. The nearer clouds are thus painted over the farther ones.
        const Point way = polar(1, -pi / 2 + (i % 2 ? 1 : -1) * ((i + 1) / 2) * pi / 6);
        // Grows and shrinks along a sine: .45 of full size in frame 1, .99 in frame 4, .22 in
        // frame 7.
        const double size = random.between(40, 56) * std::sin(pi * (.15 + .78 * (f.frame() - 1) / 6.));
        const Point at = ground + Point{way.x * (50 + 95 * t), way.y * (24 + 46 * t) - 34 * t};
        f.c.puff(at, size, size * .85, 7, i).vertical(color::white, 0xF1E2C8).stroke(0xD6BE9A, 2);
    }
    for (int i = 0; i < 7; ++i) {
        const Point at = ground + polar(70 + 95 * t, pi + (i + .5) * pi / 7);
        f.c.star(at, 17 - 9 * t * t).paint(color::yellow);
    }
}

void confetti(const Face& f) {
    const double t = f.frame() / 10.;
    Random random("confetti");
    for (int i = 0; i < 44; ++i) {
        const Point way = random.inEllipse(136, 100);
        // Full size up to frame 8, then .7 in frame 9 and .4 in frame 10. From frame 12 on the
        // factor would be negative.
        const double spin = random.around(9), size = random.between(5, 9) * std::min(1., 3.4 - 3 * t);
        // The throw slows down while the fall gathers speed with the square of the time.
        const Point at = Point{150, 112} + way * eased(t) + Point{0, 76 * t * t};
        f.c.rotated(at, i + spin * t, [&] {
            // Narrows the paper strips between 1 and .45 of their height, as if they turned over.
            // Adding i keeps them out of step.
            const double flutter = .45 + .55 * std::abs(std::cos(i + t * 8));
            (i % 5 ? f.c.rectAround(at, size * 2, size * 1.3 * flutter, 1) : f.c.star(at, size * 1.3))
                .fill(color::rainbow[i % 7].lighter(.12));
        });
    }
}

void twinkle(const Face& f) {
    const bool first = f.frame() == 1;
    halo(f, f.w() * (first ? .45 : .3), f.color.faded(.7));
    sparkle(f.c, f.middle(), f.w() * (first ? .47 : .3), f.color);
    sparkle(f.c, f.middle(), f.w() * (first ? .3 : .18));
    sparkle(f.c, f.whole().at(first ? .8 : .2, .2), f.w() * .15);
}

void spinningCoin(const Face& f) {
    const double width = f.frame() == 1 ? 1 : .5;
    // The mapping moves the origin to the middle of the frame, so the symbol is placed at {}.
    f.c.mapped(f.middle(), {width, 0}, {0, 1}, [&] { symbol(f, f.icon(), {}, f.h() - 6); });
}

void snowflake(const Face& f) {
    const double radius = 5 + f.frame();
    // Up to frame 3 the flake is too small for arms and is a soft dot.
    if (f.frame() <= 3) return halo(f, radius + 2, shine);
    for (int arm = 0; arm < 6; ++arm)
        f.c.rotated(f.middle(), arm * pi / 3 + f.frame(), [&] {
            const Point fork = f.middle() + Point{radius * .5, 0};
            f.c.line({fork + Point{3, -3}, fork, fork + Point{3, 3}})
                .moveTo(f.middle())
                .lineTo(f.middle() + Point{radius - 1, 0})
                .stroke(shine, 1.7);
        });
}

void raindrop(const Face& f) {
    f.pill(f.whole().cut(1, f.frame() == 3 ? 1 : 26, 1, 1)).vertical(color::ice.faded(0), color::ice.lighter(.5));
}

void petal(const Face& f) {
    const int kind = f.picture.number('k');
    f.c.rotated(f.middle(), kind * 2 + f.frame() * .7, [&] {
        // Inside this mapping the path is drawn around the origin. Frames other than the first are
        // narrower, as if the petal were seen from the side.
        f.c.mapped(f.middle(), {f.frame() == 1 ? 1 : .65, 0}, {0, 1}, [&] {
            f.c.path({0, 24})
                .curveTo({-24, 4}, {-18, -18}, {-7, -24})
                .lineTo({0, -15})
                .lineTo({7, -24})
                .curveTo({18, -18}, {24, 4}, {0, 24})
                .vertical(f.color.lighter(.6), f.color.lighter(.3 * (kind - 1)));
        });
    });
}

void plankton(const Face& f) {
    const Point centre = f.middle();
    const int legs = 4 + f.picture.number('k');
    halo(f, 24, f.color.faded(.5));
    // The legs turn by .4 of the gap between them in each frame. The body painted over them hides
    // all but the outer 6 of their 17.
    for (int i = 0; i < legs; ++i)
        f.c.line({centre, centre + polar(17, 2 * pi * (i + f.frame() * .4) / legs)}).stroke(f.color.lighter(.4), 3);
    f.c.circle(centre, 11).ball(f.color.lighter(.2));
    for (const int x : {-4, 4}) f.c.circle(centre + Point{x, -1}, 1.6).fill(color::outline);
}

// Fireworks are white: the game tints them.
void rocketTrail(const Face& f) {
    f.c.leaf({20, 14}, {20, 78}, 8).vertical(shine, shine.faded(0));
    f.c.circle({20, 16}, 14).radial({20, 16}, 14, {{.25, shine}, {1, shine.faded(0)}});
}

// One ring of fireworks. turn is a share of the gap between two sparks, tail the share of the
// reach that the streak covers, and droop how far the tips have sunk at the end. With a tail of
// .75 the streak starts a quarter of the way out.
void sparks(const Face& f, double radius, int count, double turn, double tail, double droop) {
    const double t = f.progress(), reach = radius * (.25 + .75 * eased(t));
    const Color light = shine.faded(1 - .5 * t * t);
    for (int i = 0; i < count; ++i) {
        const Point way = polar(reach, 2 * pi * (i + turn) / count);
        // The burst sits 10 above the middle, which leaves room below for the sinking tips.
        const Point tip = f.middle() + way + Point{0, droop * t * t - 10};
        const Point root = f.middle() + way * (1 - tail) - Point{0, 10};
        // The control point does not sink, so the streak leaves along its ray and bends only
        // towards the tip.
        f.c.path(root).curveTo(f.middle() + way * (1 - tail * .3) - Point{0, 10}, tip).stroke(light.faded(.5), 2.5);
        f.c.circle(tip, 9).radial(tip, 9, {{.35, light}, {1, light.faded(0)}});
    }
}

void peony(const Face& f) {
    // The count grows with the radius, so sparks are equally far apart in every ring. Half a gap
    // of turn sets the odd rings off against the even ones.
    for (int ring = 1; ring <= 4; ++ring) sparks(f, 47 * ring, 8 * ring, ring * .5, .25, 14);
}

void chrysanthemum(const Face& f) {
    for (int ring = 1; ring <= 3; ++ring) sparks(f, 40 + 50 * ring, 12 * ring, ring * .5, .5, 10);
}

void willow(const Face& f) {
    // Long tails and a strong droop make the hanging branches.
    for (int ring = 1; ring <= 3; ++ring) sparks(f, 30 + 42 * ring, 9 * ring, ring * .5, .75, 52);
}

void pistil(const Face& f) {
    // With a tail of .08 little more than the glowing tips remains.
    for (int ring = 1; ring <= 2; ++ring) sparks(f, 58 * ring, 12 * ring, .25, .08, 14);
}

void embers(const Face& f) {
    Random random("embers");
    for (int i = 0; i < 70; ++i) {
        // Keeps the inside empty: the embers hang where the outer rings of a burst have gone.
        const double angle = random.around(pi), reach = random.between(110, 192);
        sparkle(f.c, f.middle() + polar(reach, angle), random.between(4, 9), shine.faded(.6));
    }
}

void dust(const Face& f) {
    f.c.setOutline(2);
    f.c.puff({70, 74}, 40, 30, 7).vertical(color::white, color::beige);
    f.c.puff({26, 92}, 18, 14, 6).vertical(color::white, color::beige);
    for (int i = 0; i < 3; ++i) f.c.line({{12 + i * 10, 18 + i * 13}, {52 + i * 16, 14 + i * 11}}).stroke(shine, 4);
}

void startle(const Face& f) {
    f.c.setOutline(2);
    for (int i = 0; i < 3; ++i) {
        // Starts just above the left and climbs by .33 a step, while each wedge is 12 shorter than
        // the last. The wedges point at from and widen away from it.
        const double angle = pi * 1.02 + i * .33;
        const Point from{124, 78};
        f.c.polygon({from + polar(38, angle), from + polar(112 - i * 12, angle - .07),
                     from + polar(112 - i * 12, angle + .07)})
            .fill(f.color);
    }
}

void idea(const Face& f) {
    halo(f, 49, color::lamp);
    // Five rays, 45 degrees apart, from the left over the top to the right.
    for (int i = 0; i < 5; ++i)
        f.c.line({Point{50, 50} + polar(34, pi + i * pi / 4), Point{50, 50} + polar(45, pi + i * pi / 4)})
            .stroke(color::orange, 4.5);
    symbol(f, "💡", {50, 60}, 68);
}

void pawPrint(const Face& f) {
    const bool first = f.frame() == 1;
    f.c.rotated(f.middle(), first ? -.35 : .35,
                [&] { f.c.tinted(f.color, [&] { symbol(f, "paw", f.middle(), first ? 36 : 28); }); });
}

// Taking the look as a template argument makes each wrapper a plain function, which fits the table
// like dust and startle. The outline is cleared before the look runs, so a look could still set
// its own.
template <void (*look)(const Face&)>
void bare(const Face& f) {
    f.c.setOutline(0);
    look(f);
}

}  // namespace

Looks effectLooks() {
    return {{"sunburst", bare<sunburst>},
            {"rainbowBurst", bare<rainbowBurst>},
            {"flash", bare<flash>},
            {"growingBurst", bare<growingBurst>},
            {"puff", bare<puff>},
            {"confetti", bare<confetti>},
            {"twinkle", bare<twinkle>},
            {"spinningCoin", bare<spinningCoin>},
            {"snowflake", bare<snowflake>},
            {"raindrop", bare<raindrop>},
            {"petal", bare<petal>},
            {"plankton", bare<plankton>},
            {"rocketTrail", bare<rocketTrail>},
            {"peony", bare<peony>},
            {"chrysanthemum", bare<chrysanthemum>},
            {"willow", bare<willow>},
            {"pistil", bare<pistil>},
            {"embers", bare<embers>},
            {"dust", dust},
            {"startle", startle},
            {"idea", bare<idea>},
            {"pawPrint", bare<pawPrint>}};
}

}  // namespace art::ui
