/*
 * Draws roofs, hangings, windows and clocks. The roofs stand in space, where x and y grow towards
 * the viewer and z upwards; those with corners paint their far sides first, since later strokes
 * cover earlier ones. The flat pieces use canvas coordinates, where y grows downwards.
 */
#include "things/Building.h"

#include "things/Pieces.h"

namespace art::things {

using namespace color;

void gabledRoof(const Thing& t, const Box& box, Color roof, Color gable, double overhang) {
    const auto [low, high] = box;
    // The slope runs on past the wall at the same pitch: a box 200 wide and 80 high with an
    // overhang of 12 drops the eaves 12 * 80 / 100 = 9.6 below it.
    const double middle = box.foot().x, drop = overhang * box.size().z / (box.size().x / 2);
    const double far = low.y - overhang, near = high.y + overhang, eaves = low.z - drop;
    const Spot ridgeFar{middle, far, high.z}, ridgeNear{middle, near, high.z};
    const Spot leftNear{low.x - overhang, near, eaves}, rightNear{high.x + overhang, near, eaves},
        rightFar{rightNear.x, far, eaves};
    // The left slope faces away and goes first, so that the gable and the right slope cover it.
    t.iso.face({ridgeFar, ridgeNear, leftNear, {leftNear.x, far, eaves}}, roof);
    t.iso.face({{low.x, high.y, low.z}, {high.x, high.y, low.z}, {middle, high.y, high.z}}, gable);
    t.iso.face({ridgeFar, ridgeNear, rightNear, rightFar}, roof.lighter(.08));
    // Rows are about 19 apart and tiles 20. A box 200 wide, 100 deep and 80 high with an overhang
    // of 12 gets int(137.6 / 19) = 7 rows and int(124 / 20) = 6 tiles.
    const int rows = int(std::hypot(box.size().x / 2 + overhang, box.size().z) / 19), tiles = int((near - far) / 20);
    for (int row = 1; row < rows; ++row) {
        const Spot from = ridgeFar.towards(rightFar, double(row) / rows), sag = (rightFar - ridgeFar) * (.55 / rows);
        const auto along = [&](double i) { return from + Spot{0, (near - far) * i / tiles, 0}; };
        Shape scallops = t.c.path(t.at(from));
        for (int i = 0; i < tiles; ++i) scallops.curveTo(t.at(along(i + .5) + sag), t.at(along(i + 1)));
        scallops.stroke(roof.darker(.4), 1.3);
    }
    t.rod({ridgeFar, ridgeNear}, 7, roof.darker(.12));
    t.rod({leftNear, ridgeNear, rightNear, rightFar}, 7, roof.darker(.12));
}

void sweptRoof(const Thing& t, const Box& box, Color color) {
    const Spot size = box.size(), foot = box.foot();
    const double inset = std::min(size.x, size.y) * .4, lift = size.z * .3;
    // Goes round the roof, so corners i and i + 1 span a side, and % 4 closes the ring. Sides 0
    // and 1 are the far ones and get painted first.
    constexpr Point corners[] = {{-1, 1}, {-1, -1}, {1, -1}, {1, 1}};
    const auto eave = [&](int i) {
        return foot + Spot{corners[i % 4].x * size.x / 2, corners[i % 4].y * size.y / 2, lift};
    };
    const auto top = [&](int i) {
        return foot + Spot{corners[i % 4].x * (size.x / 2 - inset), corners[i % 4].y * (size.y / 2 - inset), size.z};
    };
    // Pushes the middle down to bend a curve. With a height of 100 the eaves' corners are at 30
    // and the control point of the dip is 60 lower, at -30, so the curve's middle comes down to 0,
    // the floor of the box.
    const auto hollow = [&](Spot a, Spot b, double depth) { return a.towards(b, .5) - up(depth); };
    for (const int i : {0, 1, 2, 3}) {
        const Spot a = eave(i), b = eave(i + 1), dip = hollow(a, b, lift * 2);
        Shape slope = t.c.path(t.at(top(i)))
                          .curveTo(t.at(hollow(top(i), a, lift)), t.at(a))
                          .curveTo(t.at(dip), t.at(b))
                          .curveTo(t.at(hollow(top(i + 1), b, lift)), t.at(top(i + 1)))
                          .close();
        slope.fill(t.iso.shaded(color, {top(i), a - up(lift), b - up(lift)})).clip([&] {
            spread(int((b - a).x != 0 ? size.x / 15 : size.y / 15), .05, .95, [&](double v, int) {
                t.iso.line({top(i).towards(top(i + 1), v), a.towards(b, v) - up(lift)}).stroke(color.darker(.4), 1.3);
            });
        });
        slope.edge();
        if (i > 1) t.c.path(t.at(a)).curveTo(t.at(dip), t.at(b)).tube(color.lighter(.25), 6);
    }
    t.iso.polygon({top(0), top(1), top(2), top(3)}).paint(color.lighter(.2));
}

void canopy(const Thing& t, Spot foot, double radius, double height, Color first, Color second, double turn) {
    // Even, so that the two colours still alternate where the ring closes.
    constexpr int count = 16;
    ring(
        count, radius,
        [&](Spot, int i) {
            const Point a = polar(radius, (i + turn - .5) * 2 * pi / count),
                        b = polar(radius, (i + turn + .5) * 2 * pi / count);
            const Spot from = foot + Spot{a.x, a.y, 0}, to = foot + Spot{b.x, b.y, 0}, hem = up(-radius * .24);
            const Color color = i % 2 ? second : first;
            // A wedge has a hem just where it faces the viewer; the roof face that follows covers
            // the hem's top edge.
            if (a.x + a.y + b.x + b.y > 0)
                t.c.path(t.at(from))
                    .curveTo(t.at(from + hem), t.at(to + hem), t.at(to))
                    .close()
                    .paint(color.darker(.08));
            t.iso.face({foot + up(height), from, to}, color);
        },
        turn);
    t.ball(foot + up(height), 5 + radius * .04, gold);
}

void valance(Canvas& c, double width, double drop, int count, Color first, Color second) {
    const double w = width / count;
    // Each arc has its lowest point at drop: a width of 120 with 6 scallops makes w 20, so for a
    // drop of 30 the centre is at 20 and the radius is 10.
    for (int i = 0; i < count; ++i)
        c.path({i * w, 0})
            .arc({(i + .5) * w, drop - w / 2}, w / 2, w / 2, pi, 0)
            .lineTo({(i + 1) * w, 0})
            .close()
            .paint(i % 2 ? second : first);
}

void window(Thing& t, Point at, double width, double height, Color frame) {
    const auto pane = [&] { t.c.rectAround(at, width, height, 4).vertical(t.pane().lighter(.45), t.pane()); };
    if (t.lightsOn())
        t.shine(pane);
    else
        pane();
    t.c.line({at - Point{width / 2, 0}, at + Point{width / 2, 0}})
        .moveTo(at - Point{0, height / 2})
        .lineTo(at + Point{0, height / 2})
        .stroke(frame, 2.4);
    t.c.rectAround(at, width, height, 4).tube(frame, 4.5);
    t.glow(at, std::max(width, height) * 1.2, lamp, .35);
}

void clockFace(Thing& t, Point at, double radius) {
    t.shine([&] { t.c.circle(at, radius).fill(t.lightsOn() ? lamp : white).tube(gold, 5); });
    // Angles start at the right, so -pi / 2 puts the long hand at the top in step 0. It moves half
    // a radian a step, while the short one stays.
    t.c.line({at + polar(radius * .75, t.step * .5 - pi / 2), at, at + polar(radius * .5, .5)}).stroke(black, 3);
}

}  // namespace art::things
