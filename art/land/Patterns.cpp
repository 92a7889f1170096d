/*
 * Builds the patterns that grounds are layered from. Each function in `pattern` only captures its
 * settings and returns a closure, which draws on a Floor later, in tile units from 0 to `side`.
 * Most loose things go through scattered(), which repeats at the opposite edge what crosses one,
 * while the laid patterns count their rows so that copies of a tile join. Randomness comes from
 * floor.random, so the order of the layers affects the outcome; floor.step switches the animated
 * ones. onTileFloor(), clipToTile() and fillTile() set up the tile on which the closures run.
 */
#include "land/Patterns.h"

namespace art {
namespace {

// bleed is how far paint may pass each edge, so that neighbouring tiles overlap slightly instead
// of leaving a seam.
constexpr double side = tileSide, half = side / 2, bleed = 1.3;
constexpr Point centre{half, half};

// Turns the floor so that x runs to the right of the screen and y towards the viewer.
void facingViewer(Canvas& c, Point at, const Drawing& drawing) {
    c.mapped(at, polar(1, -pi / 4), polar(1, pi / 4), drawing);
}

// The axes point as in facingViewer(), but the second is about 2.1 times as long as the first.
// This makes up for the flattened floor, so things drawn towards negative y seem to stand upright
// at `at`.
void standing(Canvas& c, Point at, const Drawing& drawing) { c.mapped(at, {.5, -.5}, {1.05, 1.05}, drawing); }

// Spreads things evenly; those that reach over an edge come in again at the opposite one.
Pattern scattered(int count, double reach, std::function<void(Floor&, Point)> draw) {
    return [=](Floor& floor) {
        // A random start with a fixed stride, wrapped into the tile by dropping the whole part:
        // from (.5, .5) the next place is (1.2549, 1.0698), thus (.2549, .0698) before the small
        // jitter.
        const Point start = floor.random.inBox(1, 1);
        for (int i = 0; i < count; ++i) {
            const Point even = start + Point{.7549, .5698} * i + floor.random.inBox(.04, .04);
            const Point at = Point{even.x - std::floor(even.x), even.y - std::floor(even.y)} * side;
            // One seed for all copies of a thing, so that the part cut off at one edge matches the
            // part that comes in at the other.
            const int seed = floor.random.below(1 << 30);
            for (const double dx : {-side, 0., side}) {
                for (const double dy : {-side, 0., side}) {
                    Floor copy{floor.c, Random(seed), floor.step};
                    // Of the nine copies only those that can touch the tile are drawn. `reach`
                    // must cover the farthest point that `draw` paints, or pieces go missing at
                    // the edges.
                    if (std::abs(at.x + dx - half) < half + reach && std::abs(at.y + dy - half) < half + reach)
                        draw(copy, at + Point{dx, dy});
                }
            }
        }
    };
}

// A paving stone with a little thickness.
void slab(Canvas& c, Point corner, Point size, Color color, double gap, double rounding) {
    // `lift` shortens the far sides only, so the darker stone below shows there as the thickness.
    const auto shape = [&](double lift) {
        return c.rect(corner.x + gap / 2, corner.y + gap / 2, size.x - gap - lift, size.y - gap - lift, rounding);
    };
    if (gap > 0) shape(0).fill(color.darker(.22));
    // Without a gap the stone grows by .5 instead, to overlap its neighbours.
    shape(gap > 0 ? 2 : -.5).fill(color);
}

void paintPumpkin(Canvas& c) {
    for (const int way : {-1, 1}) c.leaf({way * 8, 0}, {way * 24, -7 - way * 3}, 11).fill(color::leaf);
    c.line({{0, -17}, {3, -24}}).stroke(color::pine, 4);
    // Outer ribs first and the middle one last, each over its neighbours; the tone runs from .18
    // on the left to -.18 on the right.
    for (const double rib : {-9, 9, -5, 5, 0})
        c.ellipse({rib, -9}, 6.5, 10.5 - std::abs(rib) * .2).fill(color::orange.toned(-rib * .02)).edge(1);
}

// The same on both sides of an edge that cuts a stone.
Color varied(Color color, int column, int row) { return color.toned(Random(column * 31 + row).around(.13)); }

}  // namespace

// Enlarges the drawing and moves its centre to the origin: with 2 tiles, 0 lands on -side and side
// on +side.
void onTileFloor(Canvas& c, bool turned, const Drawing& drawing, int tiles) {
    Iso::onTiles(c, turned, tiles, tiles).onFloor(0, [&] { c.at(centre * -tiles, tiles, drawing); });
}

void clipToTile(Canvas& c, const Drawing& drawing) {
    c.rectAround(centre, side + 2 * bleed, side + 2 * bleed).clip(drawing);
}

void fillTile(Canvas& c, Color ground, const Drawing& drawing) {
    clipToTile(c, [&] {
        // Far larger than the clip, so that the ground reaches the clip's edges in full.
        c.rectAround(centre, 2 * side, 2 * side).fill(ground);
        drawing();
    });
}

void paintRipple(Floor& f, Point at, Color color) {
    // A random bit gives each ripple its phase and the step flips it: bit 1 rises by 4 at step 0
    // and by -4 at step 1. This needs the same seed at each step.
    const double rise = (f.random.below(2) + f.step) % 2 ? 4 : -4;
    facingViewer(f.c, at, [&] { f.c.curve({{-16, 0}, {-8, rise}, {0, 0}, {8, -rise}, {16, 0}}).stroke(color, 3.5); });
}

namespace pattern {

Pattern patches(Color color, int count, double size) {
    // The points of the outline lie up to 1.15 sizes out, so the reach has to stay above that.
    return scattered(count, size * 1.3, [=](Floor& f, Point at) {
        Points outline;
        for (int i = 0; i < 6; ++i) outline.push_back(at + polar(size * f.random.between(.6, 1.15), i * pi / 3));
        f.c.blob(outline).fill(color);
    });
}

Pattern specks(Colors colors, int count, double size) {
    return scattered(count, size * 2, [=](Floor& f, Point at) {
        const Color color = f.random.pick(colors);
        f.c.circle(at, size * f.random.between(.7, 1.3)).fill(color);
    });
}

Pattern pebbles(Colors colors, int count, double size) {
    return scattered(count, size * 1.5, [=](Floor& f, Point at) {
        const Color color = f.random.pick(colors);
        const Point radius = Point{size, size} + f.random.inBox(size * .2, size * .2);
        // Shade, stone and gleam in this order; the shade is moved by 2 and shows along one side.
        f.c.ellipse(at + Point{2, 2}, radius.x, radius.y).fill(color.darker(.45));
        f.c.ellipse(at, radius.x, radius.y).fill(color);
        f.c.ellipse(at - Point{size * .35, size * .1}, radius.x * .4, radius.y * .45).fill(color.lighter(.35));
    });
}

Pattern chips(Colors colors, int count, double length) {
    return scattered(count, length, [=](Floor& f, Point at) {
        // Half the length to either side of `at`, in any direction.
        const Point reach = polar(length / 2, f.random.around(pi));
        f.c.leaf(at - reach, at + reach, length * .3).fill(f.random.pick(colors));
    });
}

Pattern tufts(Color color, int count, double height) {
    return scattered(count, height * 1.6, [=](Floor& f, Point at) {
        standing(f.c, at, [&] {
            for (const int blade : {-1, 0, 1})
                f.c.leaf({blade * 2, 0}, {blade * height * .6, -height * (blade ? .7 : 1)}, 3.5).fill(color);
        });
    });
}

Pattern blossoms(Colors colors, int count, double size) {
    return scattered(count, size * 2, [=](Floor& f, Point at) {
        const Color color = f.random.pick(colors);
        // Five petals 72 degrees apart; the yellow middle comes last and covers where they meet.
        for (int i = 0; i < 5; ++i) f.c.circle(at + polar(size * .62, i * .4 * pi), size * .45).fill(color);
        f.c.circle(at, size * .32).fill(color::yellow);
    });
}

Pattern sparkles(Color color, int count, double size) {
    return scattered(count, size * 2, [=](Floor& f, Point at) {
        // The same switch as in paintRipple(): half-size stars and full ones change places with
        // each step.
        const bool bright = (f.random.below(2) + f.step) % 2;
        standing(f.c, at, [&] { f.c.star({}, size * (bright ? 1 : .5), 4, .3).fill(color); });
    });
}

Pattern strewn(std::string_view emoji, int count, double size, std::optional<Color> material) {
    return scattered(count, size, [=](Floor& f, Point at) {
        facingViewer(f.c, at, [&] { f.c.emoji(emoji, {}, size, {.material = material}); });
    });
}

Pattern ripples(Color color, int count) {
    return scattered(count, 30, [=](Floor& f, Point at) { paintRipple(f, at, color); });
}

Pattern cracks(Color color, double width) {
    return scattered(4, 60, [=](Floor& f, Point at) {
        const double turn = f.random.around(pi);
        for (int arm = 0; arm < 3; ++arm) {
            Points line{at};
            // Three arms about 120 degrees apart, each of three pieces of 13 that bend at random.
            // No arm gets farther than 39, well within the reach of 60.
            for (int i = 0; i < 3; ++i) line.push_back(line.back() + polar(13, turn + arm * 2.1 + f.random.around(.7)));
            f.c.line(line).stroke(color, width);
        }
    });
}

Pattern squares(int count, Colors colors, double gap, double rounding) {
    return [=](Floor& f) {
        const double size = side / count;
        for (int row = 0; row < count; ++row) {
            for (int column = 0; column < count; ++column) {
                // Two colours make a chequerboard. Four move by two in each row: 0 1 2 3, then 2 3
                // 0 1. For two colours the count should be even, or equal squares meet at the
                // tile's edge.
                const Color color = colors[(column + row * (colors.size() == 4 ? 2 : 1)) % colors.size()];
                slab(f.c, Point{column, row} * size, {size, size}, color.toned(f.random.around(.08)), gap, rounding);
            }
        }
    };
}

Pattern bricks(int rows, int columns, Color color, double rounding) {
    return [=](Floor& f) {
        // The rows follow one another along x, and the bricks of a row lie along y.
        const Point size{side / rows, side / columns};
        for (int row = 0; row < rows; ++row)
            for (int column = -1; column < columns; ++column)
                slab(f.c, {row * size.x, (column + row % 2 * .5) * size.y}, size,
                     varied(color, (column + columns) % columns, row), 3, rounding);
    };
}

Pattern herringbone(Color color) {
    return [=](Floor& f) {
        constexpr double unit = side / 8;
        for (int y = -1; y < 8; ++y) {
            for (int x = -1; x < 8; ++x) {
                // Adding 16 keeps the remainder positive. Phase 0 starts a brick along x that also
                // covers phase 1, phase 3 one along y that also covers phase 2, so each cell is
                // covered once. Cell (5, 5) has phase 0 and reaches to (6, 5); cell (5, 6) has
                // phase 3 and reaches to (5, 7).
                const int phase = (x - y + 16) % 4;
                // Starting at -1 brings in bricks cut by the edge. Their colour wraps round at 8
                // to match the piece on the opposite side.
                const Color brick = varied(color, (x + 8) % 8, (y + 8) % 8);
                if (phase == 0) slab(f.c, Point{x, y} * unit, {2 * unit, unit}, brick, 3, 2);
                if (phase == 3) slab(f.c, Point{x, y} * unit, {unit, 2 * unit}, brick.lighter(.15), 3, 2);
            }
        }
    };
}

Pattern hexagons(Color color) {
    return [=](Floor& f) {
        // The fifth row and column repeat the first across the edge, in the same colours by the
        // remainder of 4.
        for (int row = 0; row <= 4; ++row) {
            for (int column = 0; column <= 4; ++column) {
                Points corners;
                for (int i = 0; i < 6; ++i) {
                    const Point unit = polar(1, (i + .5) * pi / 3);
                    // Corners at 30 degrees and on make a stone about .94 of a column wide, so the
                    // ground shows through as a joint.
                    corners.push_back(Point{column + row % 2 * .5 + unit.x * .54, row + unit.y * .62} * (side / 4));
                }
                f.c.polygon(corners).fill(varied(color, column % 4, row % 4));
            }
        }
    };
}

Pattern discs(int count, Colors colors, double fill) {
    return [=](Floor& f) {
        // `fill` is the part of a cell that the disc's diameter takes: at .8 a fifth of the cell
        // stays free.
        const double size = side / count;
        for (int i = 0; i < count * count; ++i) {
            const Point at = Point{i % count + .5, i / count + .5} * size;
            const Color color = f.random.pick(colors);
            f.c.circle(at + Point{2, 2}, size * fill / 2).fill(color.darker(.4));
            f.c.circle(at, size * fill / 2).fill(color);
        }
    };
}

Pattern stripes(int count, Colors colors, bool slanted) {
    return [=](Floor& f) {
        // The slant equals the height from -4 to side + 4, so the stripes run at 45 degrees. As
        // their lower ends move left by more than a tile, twice as many are needed to cover it.
        const double width = side / count, slant = slanted ? side + 8 : 0;
        for (int i = 0; i < (slanted ? 2 : 1) * count; ++i) {
            // Each stripe begins .5 early, so that no line of ground shows between two of them.
            const double x = i * width;
            f.c.polygon({{x - .5, -4}, {x + width, -4}, {x + width - slant, side + 4}, {x - .5 - slant, side + 4}})
                .fill(colors[i % colors.size()]);
        }
    };
}

Pattern furrows(int count, Color color, double width, double sway) {
    return [=](Floor& f) {
        for (int i = 0; i < count; ++i) {
            Points line;
            // The sway runs 0, +, 0, - in steps of an eighth, which makes two whole waves for a
            // tile, so the lines meet those of the next one. The extra points keep the ends of the
            // curve outside the tile.
            for (int k = -2; k <= 10; ++k)
                line.push_back({(i + .5) * side / count + sway * std::sin(k * pi / 2), k * side / 8});
            f.c.curve(line).stroke(color, width);
        }
    };
}

Pattern surf(Color glow) {
    constexpr double sway = 9;
    constexpr int bubbles = 18;
    return shining([=](Floor& f) {
        const Color foam = f.c.isNight() ? glow : color::white;
        // furrows() returns a pattern, which is run on this floor at once; by night a broad faint
        // glow goes under the foam.
        if (f.c.isNight()) furrows(1, glow.faded(.3), 16, sway)(f);
        furrows(1, foam, 4, sway)(f);
        for (int i = 0; i < bubbles; ++i) {
            const double along = (i + .5) / bubbles;
            // The same wave as the line from furrows(), written for a fraction of the tile. Both
            // must change together, or the bubbles leave the foam.
            const Point crest{half + sway * std::sin(4 * pi * along), along * side};
            f.c.circle(crest + Point{4 + i % 3 * 3, 0}, 5 - i % 4).fill(foam);
        }
    });
}

Pattern lattice(int count, Color color, double width, bool slanted) {
    return [=](Floor& f) {
        const double slant = slanted ? side : 0;
        // Slanted lines also start left of the tile by up to its whole width, as those from 0 on
        // would fill only one half.
        for (int i = slanted ? -count : 0; i <= count; ++i) {
            const double at = i * side / count;
            f.c.line({{at, 0}, {at + slant, side}}).stroke(color, width);
            f.c.line({{0, at + slant}, {side, at}}).stroke(color, width);
        }
    };
}

Pattern cross(Color color, double width) {
    return [=](Floor& f) {
        f.c.line({{half, -4}, {half, side + 4}}).stroke(color, width);
        f.c.line({{-4, half}, {side + 4, half}}).stroke(color, width);
    };
}

Pattern logs(int count, Color color, bool knotted) {
    return [=](Floor& f) {
        const double width = side / count;
        for (int i = 0; i < count; ++i) {
            // The random tone and the first knot's place are drawn even for logs without knots, so
            // `knotted` does not change the logs' tones.
            f.c.rect(i * width + 1.5, -4, width - 3, side + 8).fill(color.toned(f.random.around(.15)));
            f.c.rect(i * width + 4, -4, width * .22, side + 8).fill(color.lighter(.35));
            for (double y = f.random.between(5, 58); knotted && y < side; y += side / 3)
                f.c.rect(i * width + 1, y, width - 2, 3).fill(color.darker(.5));
        }
    };
}

Pattern terraces(int count, Color color) {
    return [=](Floor& f) {
        furrows(count, color.darker(.2), 11, 4)(f);
        // A lighter, narrower copy moved by 6 leaves the darker one visible along one side, as the
        // step of the terrace.
        f.c.at({-6, 0}, 1, [&] { furrows(count, color.lighter(.25), 6, 4)(f); });
    };
}

Pattern crops(Color color) {
    return [=](Floor& f) {
        for (int i = 0; i < 12; ++i) {
            standing(f.c, {(i % 3 + .68) * side / 3, (i / 3 + .72) * side / 4}, [&] {
                // Outer leaves first, the upright one last and brightest: tones run from -.26 at
                // the sides to .14 in the middle.
                for (const int leaf : {-2, 2, -1, 1, 0})
                    f.c.leaf({}, polar(21, leaf * .62 - pi / 2), 9).fill(color.toned(.14 - std::abs(leaf) * .2));
            });
        }
    };
}

Pattern pumpkins() {
    return [](Floor& f) {
        constexpr double apart = 32;
        for (int row = -2; row <= 2; ++row) {
            // Rows of 3, 4, 5, 4 and 3, 19 in all, widest in the middle because the tile is a
            // diamond on the screen.
            const int count = 5 - std::abs(row);
            for (int i = 0; i < count; ++i) {
                const Point jitter = f.random.inBox(4, 3);
                // The first term runs to the right of the screen, the second towards the viewer,
                // so later rows overlap those behind them.
                const Point at = centre + polar((i - (count - 1) / 2.) * apart + jitter.x, -pi / 4) +
                                 polar(row * 29 + 8 + jitter.y, pi / 4);
                standing(f.c, at, [&] { paintPumpkin(f.c); });
            }
        }
    };
}

Pattern border(Color color, double inset, double width) {
    return [=](Floor& f) { f.c.rectAround(centre, side - 2 * inset, side - 2 * inset, 5).stroke(color, width); };
}

Pattern disc(Color color, double radius) {
    return [=](Floor& f) { f.c.circle(centre, radius).fill(color); };
}

Pattern rings(Color color, int count, double width) {
    return [=](Floor& f) {
        // Evenly spaced out to 84: three rings get the radii 28, 56 and 84.
        for (int i = 1; i <= count; ++i) f.c.circle(centre, 84. * i / count).stroke(color, width);
    };
}

Pattern rays(Color color, int count) {
    return [=](Floor& f) {
        for (int i = 0; i < count; ++i)
            f.c.path(centre).arc(centre, 88, 88, i * 2 * pi / count, (i + .5) * 2 * pi / count).fill(color);
    };
}

Pattern star(Color color, double radius, bool hollow) {
    return [=](Floor& f) {
        facingViewer(f.c, centre,
                     [&] { f.c.star({}, radius, 5, .42).fill(color.faded(hollow ? .25 : 1)).stroke(color, 3); });
    };
}

Pattern motif(std::string_view emoji, double size, std::optional<Color> material) {
    return [=](Floor& f) { facingViewer(f.c, centre, [&] { f.c.emoji(emoji, {}, size, {.material = material}); }); };
}

Pattern rails(Color sleepers) {
    return [=](Floor& f) {
        // The distance is a fifth of the tile, so the sleepers go on evenly in the next one. The
        // rails come after and lie over them.
        for (int i = 0; i < 5; ++i) slab(f.c, {36, 7 + i * side / 5}, {118, 24}, sleepers, 2, 3);
        for (const double x : {62, 122}) {
            f.c.rect(x, -4, 11, side + 8).fill(color::slate);
            f.c.rect(x - 1, -4, 6, side + 8).fill(color::silver);
        }
    };
}

Pattern tracks(Color color, bool footprints) {
    return [=](Floor& f) {
        for (const int right : {0, 1}) {
            if (!footprints) f.c.rect(68 + right * 48, -4, 8, side + 8).fill(color);
            // The right foot falls half a pace after the left: twelfths 1, 5 and 9 of the tile
            // against 3, 7 and 11, which also keeps the pace across the edge.
            for (int i = 0; footprints && i < 3; ++i)
                f.c.ellipse({80 + right * 30, (i + .25 + right * .5) * side / 3}, 8, 14).fill(color);
        }
    };
}

Pattern rug(Color color, Color trim) {
    return [=](Floor& f) {
        // Threads run the whole length; the rug painted over them leaves only their ends as a
        // fringe.
        for (int x = 28; x <= 162; x += 9) f.c.line({{x, 8}, {x, side - 8}}).stroke(color::cream, 4);
        f.c.rectAround(centre, 146, 152, 4).paint(color);
        f.c.rectAround(centre, 120, 126).stroke(trim, 6);
        f.c.star(centre, 46, 4, .62).fill(trim);
        f.c.star(centre, 26, 4, .62).fill(color.darker(.3));
    };
}

Pattern fishBone(Color color) {
    return [=](Floor& f) {
        facingViewer(f.c, centre, [&] {
            f.c.line({{-40, 0}, {48, 0}}).stroke(color, 8);
            // The ribs get shorter towards the tail: half of one is 30 - x / 3, about 35 at the
            // head and 21 at the last.
            for (const double x : {-14, 6, 26})
                f.c.curve({{x + 8, -30 + x / 3}, {x, 0}, {x + 8, 30 - x / 3}}).stroke(color, 8);
            f.c.arc({-30, 0}, 42, 32, pi / 2, 1.5 * pi).fill(color);
            f.c.polygon({{42, 0}, {70, -24}, {70, 24}}).fill(color);
        });
    };
}

Pattern paperCrane(Color color) {
    return [=](Floor& f) {
        facingViewer(f.c, centre, [&] {
            const auto fold = [&](const Points& corners, double tone) {
                f.c.polygon(corners).fill(color.toned(tone)).stroke(color.darker(.45), 2);
            };
            fold({{-22, 14}, {-18, -66}, {14, 10}}, -.2);     // the far wing
            fold({{6, 44}, {22, 16}, {76, -22}}, -.1);        // tail
            fold({{-8, 44}, {-22, 16}, {-58, -32}}, .1);      // neck
            fold({{-58, -32}, {-51, -20}, {-76, -12}}, -.2);  // head
            fold({{-26, 20}, {0, 2}, {26, 20}, {0, 48}}, 0);  // body
            fold({{-14, 28}, {34, -62}, {24, 24}}, .3);       // the near wing
        });
    };
}

Pattern jigsaw() {
    return [](Floor& f) {
        constexpr Color colors[] = {color::coral, color::yellow, color::sky, color::lime};
        // All squares first, then all knobs, since a knob reaches into the next quarter and would
        // be covered by a square painted later.
        for (const bool knob : {false, true}) {
            for (int i = 0; i < 4; ++i) {
                f.c.rotated(centre, i * pi / 2, [&] {
                    (knob ? f.c.circle({half + 12, half / 2}, 17) : f.c.rect(0, 0, half, half)).fill(colors[i]);
                });
            }
        }
    };
}

Pattern hopscotch() {
    return [](Floor& f) {
        int number = 0;
        for (const Point at : {Point{95, 152}, {68, 96}, {122, 96}, {95, 40}}) {
            // Read before it goes up and shown after: the first square takes pastels[0] and is
            // labelled 1.
            const Color chalk = color::pastels[number++];
            f.c.rectAround(at, 50, 50, 5).stroke(chalk, 4);
            f.c.text(std::to_string(number), at, {.size = 36, .color = chalk});
        }
    };
}

Pattern lamps() {
    return [](Floor& f) {
        for (int i = 0; i < 4; ++i) {
            const Point at = centre + polar(68, (i + .5) * pi / 2);
            // By night opposite lamps light in pairs: lamps 1 and 3 at an even step, 0 and 2 at an
            // odd one. By day none is on.
            const bool on = f.c.isNight() && (i + f.step) % 2;
            f.c.circle(at, 14).paint(color::slate);
            f.c.lit([&] {
                if (on) f.c.circle(at, 42).radial(at, 42, {{0, color::lamp.faded(.8)}, {1, color::lamp.faded(0)}});
                f.c.circle(at, 9).fill(on ? color::white : color::lamp);
            });
        }
    };
}

Pattern lightSquares(Color color, int steps) {
    return shining([=](Floor& f) {
        for (int i = 0; i < 16; ++i) {
            // Lights whole diagonals. With 4 steps, step 0 lights those where column and row add
            // up to 0 or 4, and step 1 the one at 3, so the light moves towards the first corner.
            // `steps` must not be 0.
            const bool on = (i % 4 + i / 4 + f.step) % steps == 0;
            slab(f.c, Point{i % 4, i / 4} * (side / 4), {side / 4, side / 4}, color.toned(on ? .6 : -.1), 5, 6);
        }
    });
}

// Wraps a whole pattern in lit(), keeping its own copy of it, so that surf and lightSquares need
// not do so for each shape.
Pattern shining(Pattern pattern) {
    return [=](Floor& f) { f.c.lit([&] { pattern(f); }); };
}

}  // namespace pattern
}  // namespace art
