/*
 * Paints walls and what is set into them, in flat coordinates that the caller projects onto a side
 * of a box. Walls come first, then openings, each from its frame inwards, because later strokes
 * cover earlier ones. Rows of windows, lattice bars and displayed wares share one rule for even
 * spacing. The canvas knows whether it is night, which turns glass into lamplight and pennants
 * into bulbs.
 */
#include "buildings/Facades.h"

#include <algorithm>

#include "buildings/Roofs.h"
#include "kit/Random.h"

namespace art {
namespace {

Shape outlineOf(Canvas& c, const Panel& p, bool arched = false) {
    return arched ? c.arch(p.x, p.y, p.width, p.height) : c.rect(p.x, p.y, p.width, p.height, 2);
}

// Lays bricks from x 0, so the wall's own x should be 0. Odd rows start half a brick to the left,
// and bricks may stick out at the edges, which the caller's clip cuts off. The joints are left
// unpainted and show the ground below. The seed is the width, so a wall keeps its tints from run
// to run.
void paintCourses(Canvas& c, const Panel& wall, Color color, Point size, double joint) {
    Random random(int(wall.width));
    for (int row = 0; row * size.y < wall.height; ++row)
        for (double x = row % 2 * -size.x / 2; x < wall.width; x += size.x)
            c.rect(x + joint / 2, wall.y + row * size.y + joint / 2, size.x - joint, size.y - joint, 1.5)
                .fill(color.toned(random.around(.14)));
}

void paintTimbers(Canvas& c, double width, double height) {
    // At least two bays, each about 44 wide or more on larger walls: a width of 150 gives 3 bays
    // of 48, with posts at 3, 51, 99 and 147. The inset of 3 keeps the outer posts within the
    // wall.
    const int bays = std::max(2, int(width / 44));
    const double bay = (width - 6) / bays;
    for (int i = 0; i <= bays; ++i) c.line({{3 + i * bay, 0}, {3 + i * bay, height}}).stroke(color::timber, 5.5);
    for (const double y : {3., height - 24, height - 3}) c.line({{0, y}, {width, y}}).stroke(color::timber, 5);
    // Braces lean in turn: they stand on the even posts and meet at the top on the odd ones.
    for (int i = 0; i < bays; ++i)
        c.line({{3 + (i + i % 2) * bay, height - 3}, {3 + (i + 1 - i % 2) * bay, height - 24}})
            .stroke(color::timber, 4);
}

// Relies on its caller twice: the wall already has its plain colour, which some materials leave
// visible, and the clip cuts what is drawn past the edges, such as planks and logs.
void paintMaterial(Canvas& c, double width, double height, Walls walls, Color color, Color trim) {
    switch (walls) {
    case Walls::Plaster:
        c.rect(0, height - 13, width, 13).paint(color.mixed(trim, .35).darker(.1));
        for (const double x : {0., width - 6}) c.rect(x, 0, 6, height).fill(color.lighter(.5));
        return;
    case Walls::Planks:
        for (double x = 0; x < width; x += 13)
            c.rect(x, -2, 13, height + 4).fill(color.toned(Random(int(x)).around(.1))).stroke(color.darker(.3), 1.2);
        return;
    case Walls::Logs:
        // Counts up from the ground, so that a whole log lies at the bottom and the cut one is at
        // the top.
        for (double y = height - 14; y > -14; y -= 14) {
            c.rect(-4, y, width + 8, 14).fill(color).stroke(color.darker(.55), 1.6);
            c.rect(0, y + 2, width, 3.5).fill(color.lighter(.22));
            c.circle({width - 5, y + 7}, 6.5).paint(color::beige);
        }
        return;
    case Walls::Bricks:
        c.rect(0, 0, width, height).fill(color.lighter(.4));
        return paintCourses(c, {0, 0, width, height}, color, {20, 10}, 1.6);
    case Walls::Stone:
        c.rect(0, 0, width, height).fill(color.darker(.2));
        return paintCourses(c, {0, 0, width, height}, color, {34, 18}, 1.6);
    case Walls::Tiled:
        // Only the lowest 30 are tiled, in three rows of 10; the wall's own colour stays above.
        c.rect(0, height - 30, width, 30).fill(color::white);
        return paintCourses(c, {0, height - 30, width, 30}, trim.lighter(.25), {11, 10}, 1.6);
    case Walls::Timbered: return paintTimbers(c, width, height);
    }
}

}  // namespace

void paintWalls(const Iso& iso, const Box& box, Walls walls, Color color, Color trim) {
    Canvas& c = iso.canvas;
    iso.box(box, color);
    for (const Side side : {Side::Left, Side::Right}) {
        // The outline is stroked after the clip, or its outer half would be cut away.
        iso.onWall(box, side, [&](double width, double height) {
            c.rect(0, 0, width, height)
                .clip([&] {
                    paintMaterial(c, width, height, walls, color, trim);
                    // A strip of shade along the top, laid over the material so that it darkens
                    // the pattern too.
                    c.rect(0, 0, width, 19).fill(color::shadow.faded(.13));
                })
                .stroke(color.darker(.85));
        });
    }
}

// The shape is what gets filled, while the panel only tells how far the reflections must reach.
// These lean left by half the height, so they may begin up to 20 beyond the right edge and still
// cross the pane lower down.
void paintGlass(Canvas& c, Shape shape, const Panel& p) {
    if (c.isNight()) return c.lit([&] { shape.fill(color::lamp); });
    shape.fill(color::glass).clip([&] {
        for (double x = p.x + 12; x < p.x + p.width + 20; x += 46)
            c.polygon({{x, p.y}, {x + 10, p.y}, {x + 10 - p.height * .5, p.bottom()}, {x - p.height * .5, p.bottom()}})
                .fill(color::glass.lighter(.55));
    });
}

void paintWindow(Canvas& c, const Panel& p, Color frame, bool arched) {
    outlineOf(c, p.grown(3), arched).paint(frame);
    paintGlass(c, outlineOf(c, p, arched), p);
    const Point middle = p.middle();
    c.path({middle.x, p.y})
        .lineTo({middle.x, p.bottom()})
        .moveTo({p.x, middle.y})
        .lineTo({p.x + p.width, middle.y})
        .stroke(frame, 2.4);
}

void paintLattice(Canvas& c, const Panel& p, Color wood) {
    outlineOf(c, p.grown(3)).paint(wood);
    c.lit([&] { outlineOf(c, p).fill(c.isNight() ? color::lamp : color::cream); });
    // The row is measured from 0, so the panel's x is added when the bars are drawn.
    for (const Panel& bar : rowOfPanels(p.width, {0, p.y, 2.6, p.height}, 5))
        c.rect(p.x + bar.x, bar.y, bar.width, bar.height).fill(wood);
    c.rect(p.x, p.middle().y - 1, p.width, 2.4).fill(wood);
}

void paintShowWindow(Canvas& c, const Panel& p, Color frame, const Wares& wares, bool arched) {
    outlineOf(c, p.grown(3.5), arched).paint(frame);
    paintGlass(c, outlineOf(c, p, arched), p);
    // One pane for each full 44 of width, with bars only between them: a width of 100 gives 2
    // panes and one bar in the middle, and below 88 there is none.
    const int panes = int(p.width / 44);
    for (int i = 1; i < panes; ++i) c.rect(p.x + p.width * i / panes - 1.3, p.y, 2.6, p.height).fill(frame);
    const double size = std::min({30., p.height - 6, p.width - 4});
    size_t next = 0;
    // As many wares as fit, repeated in turn when there are fewer: a width of 100 holds three of
    // size 30. Without wares the window stays empty. They are painted as lit, like the glass
    // behind them.
    for (const Panel& place : rowOfPanels(p.width, {0, 0, size, size}, 1))
        if (!wares.empty())
            c.lit([&] {
                c.emojiOn(wares[next++ % wares.size()], {p.x + place.middle().x, p.bottom() - 1}, size, {.outline = 1});
            });
    c.rect(p.x - 5, p.bottom(), p.width + 10, 5, 2).paint(frame.lighter(.2));
}

void paintFlowerBox(Canvas& c, const Panel& window, Color blossom) {
    const double y = window.bottom();
    c.puff({window.middle().x, y}, window.width / 2 + 4, 6, 8).fill(color::leaf);
    for (int i = 0; i < 4; ++i)
        c.circle({window.x + window.width * i / 3, y - 2 - i % 2 * 2}, 3.4).fill(i % 2 ? color::white : blossom);
    c.rect(window.x - 4, y + 1, window.width + 8, 7, 2).paint(color::brown);
}

void paintDoor(Canvas& c, const Panel& p, Color color, bool arched) {
    // The frame is wider at the top and the sides but ends level with the door, which stands on
    // the floor.
    outlineOf(c, {p.x - 3, p.y - 3, p.width + 6, p.height + 3}, arched).paint(color::white);
    outlineOf(c, p, arched).paint(color);
    const Panel pane{p.x + 6, p.y + 7, p.width - 12, p.height * .42};
    paintGlass(c, outlineOf(c, pane, arched), pane);
    // The lower panel fills what the pane leaves: in a door 70 high the pane ends at 36.4, and the
    // panel goes from 48.4 to 64. A door lower than 44 has no room for it.
    c.rect(pane.x, pane.bottom() + 12, pane.width, p.bottom() - pane.bottom() - 18, 2).stroke(color.darker(.4), 1.4);
    c.circle({p.x + 6, pane.bottom() + 6}, 2.8).paint(color::gold);
}

void paintGlassDoor(Canvas& c, const Panel& p, Color frame) {
    outlineOf(c, p).paint(frame);
    for (const int leaf : {0, 1}) {
        // Leaves 3 of the frame at each side and between the leaves: a door 56 wide has panes from
        // 3 to 26.5 and from 29.5 to 53.
        const Panel pane{p.x + 3 + leaf * (p.width / 2 - 1.5), p.y + 3, p.width / 2 - 4.5, p.height - 8};
        paintGlass(c, outlineOf(c, pane), pane);
        c.rectAround({p.middle().x + (leaf ? 5 : -5), p.middle().y + 6}, 2.4, 13).fill(frame.darker(.4));
    }
}

void paintOpening(Canvas& c, const Panel& p) {
    c.lit([&] { outlineOf(c, p).paint(c.isNight() ? 0xF7C873 : 0x7B5548); });
}

void paintCurtain(Canvas& c, const Panel& p, Color cloth) {
    for (int i = 0; i < 3; ++i) c.rect(p.x + i * p.width / 3, p.y, p.width / 3 - 1, p.height, 2).paint(cloth);
    c.circle(p.middle() + Point{0, 3}, p.height * .22).stroke(color::white, 2.6);
    c.line({{p.x - 3, p.y}, {p.x + p.width + 2, p.y}}).tube(color::wood, 4);
}

std::vector<Panel> rowOfPanels(double width, Panel model, double gap) {
    // The gap is the least allowed; what is left over is shared out evenly, also before the first
    // and after the last. Width 100, panels of 22 and gap 10 give 2 panels with spaces of 18.7. A
    // width too small still gets one panel, centred and perhaps sticking out.
    const int count = std::max(1, int((width - gap) / (model.width + gap)));
    const double space = (width - count * model.width) / (count + 1);
    std::vector<Panel> panels(count, model);
    for (int i = 0; i < count; ++i) panels[i].x = space + i * (model.width + space);
    return panels;
}

void paintAwning(const Iso& iso, const Box& box, Side side, double z, Color color) {
    const bool left = side == Side::Left;
    const Spot from = left ? Spot{box.low.x + 2, box.high.y, z} : Spot{box.high.x, box.low.y + 2, z};
    const Spot corner{box.high.x, box.high.y, z}, out = left ? Spot{0, 15, -13} : Spot{15, 0, -13};
    // The cloth leans out by 15 and down by 13. At the corner it leans out both ways, so that the
    // awnings of both walls meet in the same point.
    const Surface cloth = flatSurface(from, corner, from + out, corner + Spot{15, 15, -13});
    paintCover(iso, cloth, Cover::Stripes, color);
    paintValance(iso, cloth, color);
}

void paintGarland(const Iso& iso, const Box& walls, double z, double reach) {
    Canvas& c = iso.canvas;
    const Spot corner{walls.high.x + reach, walls.high.y + reach, z};
    for (const Spot end : {Spot{walls.low.x, walls.high.y, z}, Spot{walls.high.x, walls.low.y, z}}) {
        // Counted by the length on the picture, not on the wall, so that pennants look equally
        // wide on both walls.
        const int count = int((iso.at(end) - iso.at(corner)).length() / 17);
        Points string;
        // One point more than there are pennants. The sine makes the string sag, by nothing at its
        // ends and by 9 in the middle.
        for (int i = 0; i <= count; ++i)
            string.push_back(iso.at(corner.towards(end, double(i) / count)) + Point{0, 9 * std::sin(i * pi / count)});
        c.line(string).stroke(color::outline, 1.3);
        for (int i = 0; i < count; ++i) {
            const Point middle = string[i].towards(string[i + 1], .5);
            // Steps of two run through all seven colours before one returns: 0, 2, 4, 6, 1, 3, 5.
            const Color color = color::rainbow[i * 2 % 7];
            if (c.isNight())
                c.lit([&] { c.circle(middle + Point{0, 4}, 4.6).fill(color.lighter(.5)); });
            else
                c.polygon({string[i], string[i + 1], middle + Point{0, 14}}).fill(color).edge(1);
        }
    }
}

}  // namespace art
