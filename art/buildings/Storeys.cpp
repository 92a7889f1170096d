/*
 * Paints the storeys of a building in isometric view: a ground floor with displays and entrance,
 * an open stall, an upper floor, and a whole round house. The look's front decides which window,
 * door or counter goes on a wall, and a Stall front takes a path of its own. Later calls paint
 * over earlier ones, so the order of the parts matters. Wares are handed out by a running index
 * that wraps round, so look.wares needs at least one entry wherever that index is used.
 */
#include "buildings/Storeys.h"

#include "buildings/Yard.h"

namespace art {
namespace {

constexpr double doorWidth = 36, doorHeight = 68, awningHeight = 103, counterHeight = 36;

// The stretch of wall from `from` to `to`, with its foot at y = floor.
void paintDisplay(Canvas& c, const Look& look, double from, double to, double floor) {
    const double width = to - from;
    switch (look.front) {
    case Front::Glass: return paintShowWindow(c, {from + 3, floor - 74, width - 6, 60}, look.trim, look.wares);
    case Front::Curtain: return paintLattice(c, {from + 6, floor - 68, width - 12, 38}, color::timber);
    case Front::Market: return paintShowWindow(c, {from + 4, floor - 68, width - 8, 36}, color::wood, look.wares);
    case Front::Arches: {
        size_t next = 0;
        // The row is laid out 14 wider than the stretch and then moved 7 back, so it keeps the
        // same middle: a stretch from 10 to 100 gets a row from 3 to 107.
        for (Panel window : rowOfPanels(width + 14, {0, floor - 80, 34, 50}, 10)) {
            window.x += from - 7;
            paintShowWindow(c, window, color::white, {look.wares[next++ % look.wares.size()]}, true);
            paintFlowerBox(c, window.grown(2), look.trim);
        }
        return;
    }
    default: return paintShowWindow(c, {from + 4, floor - 64, width - 8, 40}, color::white, look.wares);
    }
}

void paintEntrance(Canvas& c, const Look& look, double x, double floor) {
    // The wide door reaches 3 further left and 5 further right, and its extra height is also taken
    // off y, so it still ends on the floor. At x = 14 it covers 11 to 55, clear of the display
    // that starts at 59.
    const Panel door{x, floor - doorHeight, doorWidth, doorHeight},
        wide{x - 3, door.y - 8, doorWidth + 8, doorHeight + 8};
    switch (look.front) {
    case Front::Glass: return paintGlassDoor(c, wide, look.trim);
    case Front::Market: return paintGlassDoor(c, wide, color::wood);
    case Front::Curtain:
        paintOpening(c, wide);
        return paintCurtain(c, {wide.x - 2, wide.y, wide.width + 4, 34}, look.trim);
    case Front::Arches: return paintDoor(c, {x, wide.y, doorWidth, wide.height}, look.trim, true);
    default: return paintDoor(c, door, look.trim.darker(.1));
    }
}

void paintStall(const Iso& iso, const Box& box, const Look& look) {
    const auto [low, high] = box;
    // With a clerk the far walls must come from a separate paintStallBack call; painted here, they
    // would cover anything already drawn inside the stall.
    if (!look.has(Extra::Clerk)) paintStallBack(iso, box, look);
    const Box counters[] = {{{high.x - 22, low.y, 0}, {high.x, high.y, counterHeight}},
                            {{low.x, high.y - 22, 0}, {high.x, high.y, counterHeight}}};
    // The counters overlap in the near corner, so both get their walls before either gets its top;
    // otherwise the second counter's walls would run over the first one's top.
    for (const Box& counter : counters)
        paintWalls(iso, counter, look.walls == Walls::Timbered ? Walls::Planks : look.walls, look.wall, look.trim);
    for (const Box& counter : counters) iso.box(counter.stacked(5).grown(2), color::wood.lighter(.3));
    size_t next = 0;
    for (const Spot end : {Spot{low.x, high.y - 10, 0}, Spot{high.x - 10, low.y, 0}}) {
        for (const double along : {.27, .66}) {
            // True for the end of the right counter, so the left one keeps its two wares. This
            // needs low.x to be at most high.y - 10, and high.x - 10 to be above low.y.
            if (look.has(Extra::Clerk) && end.x > end.y) break;  // her side of the counter
            const Point at = iso.at(end.towards({high.x - 10, high.y - 10, 0}, along) + Spot{0, 0, counterHeight + 1});
            iso.canvas.lit(
                [&] { iso.canvas.emojiOn(look.wares[next++ % look.wares.size()], at, 31, {.outline = 1.3}); });
        }
    }
    for (const Spot post :
         {Spot{low.x + 3, high.y - 3, 0}, Spot{high.x - 3, low.y + 3, 0}, Spot{high.x - 3, high.y - 3, 0}})
        iso.box(Box::on(post, 7, 7, high.z), look.trim);
    iso.box(box.between(high.z - 20, high.z), look.trim);
}

// Flat on a round wall, at an angle from the right (0) to the left (pi / 2).
void onRoundWall(const Iso& iso, Spot foot, double radius, double angle, const Drawing& drawing) {
    // The origin lies one unit inside the wall at foot level, with x along the tangent and y
    // pointing down, so things on the wall have negative y. At angle 0 and radius 50 it is at (49,
    // 0).
    const Point out = polar(radius - 1, angle), along = polar(1, angle - pi / 2);
    iso.onPlane(foot + Spot{out.x, out.y, 0}, {along.x, along.y, 0}, {0, 0, -1}, drawing);
}

Spot paintBurgerTop(const Iso& iso, Spot foot, double radius, bool doubled) {
    constexpr std::pair<Color, double> fillings[] = {
        {color::timber, 17}, {color::yellow, 6}, {color::red, 8}, {color::lime, 7}};
    for (int round = 0; round < (doubled ? 2 : 1); ++round) {
        for (const auto& [color, height] : fillings) {
            // Thin layers stick out further: the one 17 high by 3.5 past the radius, the one 6
            // high by 9. A round raises the foot by 38, so a doubled one puts the dome at 76.
            iso.cylinder(foot, radius + 12 - height / 2, height, color);
            foot.z += height;
        }
    }
    iso.dome(foot, radius + 6, 72, 0xE9A857);
    for (int i = 0; i < 14; ++i) {
        // A sunflower spiral: turning by about the golden angle while the distance grows with the
        // square root spreads the seeds evenly, from .18 out to .92.
        const Point seed = polar(std::sqrt(i + .5) * .25, i * 2.4);
        iso.canvas.ellipse(iso.at(foot) + Point{seed.x * radius * 1.2, seed.y * 40 - 16}, 4.5, 2.6).fill(color::cream);
    }
    return foot + Spot{0, 0, 56};
}

}  // namespace

void paintStallBack(const Iso& iso, const Box& box, const Look& look) {
    Canvas& c = iso.canvas;
    c.lit([&] {
        const Color inside = c.isNight() ? 0xF7C873 : look.wall.mixed(color::timber, .45);
        iso.box(box.between(0, 2), inside.darker(.2));
        iso.box({box.low, {box.low.x + 3, box.high.y, box.high.z}}, inside);
        iso.box({box.low, {box.high.x, box.low.y + 3, box.high.z}}, inside);
    });
}

void paintGroundFloor(const Iso& iso, const Box& box, const Look& look, bool hasDoor) {
    if (look.front == Front::Stall) return paintStall(iso, box, look);
    Canvas& c = iso.canvas;
    paintWalls(iso, box, look.walls, look.wall, look.trim);
    iso.onWall(box, Side::Left, [&](double width, double height) { paintDisplay(c, look, 10, width - 10, height); });
    iso.onWall(box, Side::Right, [&](double width, double height) {
        if (hasDoor) paintEntrance(c, look, 14, height);
        paintDisplay(c, look, hasDoor ? doorWidth + 23 : 10, width - 8, height);
    });
    if (look.front == Front::Awning || look.front == Front::Market)
        for (const Side side : {Side::Left, Side::Right}) paintAwning(iso, box, side, awningHeight, look.trim);
    if (look.front != Front::Glass) return;
    for (const Side side : {Side::Left, Side::Right}) {
        // Starts at 82, above the glass door (76) and the show window (74), so the band covers
        // neither.
        iso.onWall(box.grown(3).between(82, 98), side, [&](double width, double height) {
            c.rect(0, 0, width, height).paint(look.trim);
            c.lit([&] { c.line({{6, height / 2}, {width - 6, height / 2}}).stroke(look.trim.lighter(.75), 3); });
        });
    }
}

void paintUpperFloor(const Iso& iso, const Box& box, const Look& look) {
    Canvas& c = iso.canvas;
    paintWalls(iso, box, look.walls == Walls::Tiled ? Walls::Plaster : look.walls, look.wall, look.trim);
    for (const Side side : {Side::Left, Side::Right}) {
        iso.onWall(box, side, [&](double width, double height) {
            if (look.front == Front::Glass)
                return paintShowWindow(c, {14, height - 42, width - 28, 28}, color::white, {});
            for (const Panel& window : rowOfPanels(width, {0, height - 42, 26, 27}, 17)) {
                if (look.front == Front::Curtain) {
                    paintLattice(c, window.grown(1), color::timber);
                    continue;
                }
                paintWindow(c, window, color::white, look.front == Front::Arches);
                paintFlowerBox(c, window, look.trim);
            }
        });
    }
}

Spot paintRoundHouse(const Iso& iso, Spot foot, double radius, const Look& look, bool twoStoreys) {
    Canvas& c = iso.canvas;
    constexpr double height = 100, upperHeight = 54;
    iso.cylinder(foot, radius + 2, 12, look.trim.lighter(.2));
    iso.cylinder(foot + Spot{0, 0, 12}, radius, height - 12, look.wall);
    onRoundWall(iso, foot, radius, .2, [&] { paintDoor(c, {-15, -doorHeight, 30, doorHeight}, look.trim, true); });
    size_t next = 0;
    for (const double angle : {.92, 1.6})
        onRoundWall(iso, foot, radius, angle, [&] {
            paintShowWindow(c, {-13, -68, 26, 40}, color::white, {look.wares[next++ % look.wares.size()]}, true);
        });
    foot.z += height;
    // Here twoStoreys doubles the fillings instead of adding a storey, and the roof of the look is
    // not used.
    if (look.has(Extra::Burger)) return paintBurgerTop(iso, foot - Spot{0, 0, 14}, radius, twoStoreys);

    // From a foot that began at 0, the awning rises from 92 to 110, where the wall goes on 6
    // narrower. A second storey ends at 164 and the eaves at 173, which puts the spot for a dome
    // or cone at 215. With one storey the eaves end at 119.
    const Surface awning = roundSurface(foot - Spot{0, 0, 8}, radius + 11, radius - 6, 18);
    paintCover(iso, awning, Cover::Stripes, look.trim);
    paintValance(iso, awning, look.trim);
    radius -= 6;
    foot.z += 10;
    if (twoStoreys) {
        iso.cylinder(foot, radius, upperHeight, look.wall);
        for (const double angle : {0., .79, 1.57})
            onRoundWall(iso, foot, radius, angle, [&] { paintWindow(c, {-10, -38, 20, 28}, color::white, true); });
        foot.z += upperHeight;
    }
    iso.cylinder(foot, radius + 3, 9, look.roof.color);
    foot.z += 9;
    if (look.roof.shape == Roof::Flat) {
        iso.disc(foot, radius - 6).paint(look.roof.color.lighter(.5));
        return foot + Spot{12, 12, 0};
    }
    if (look.roof.shape == Roof::Dome)
        iso.dome(foot, radius, 62, look.roof.color);
    else
        paintCover(iso, roundSurface(foot - Spot{0, 0, 4}, radius + 9, 0, 66), look.roof.cover, look.roof.color);
    return foot + Spot{0, 0, 42};
}

}  // namespace art
