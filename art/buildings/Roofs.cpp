/*
 * Paints roofs as sheets in space: a Surface maps across and down to a spot, and paintCover fills
 * its outline, clips a texture to it and draws the edge. paintRoof picks the routine for a shape,
 * which builds its surfaces from the box of the walls and paints the far ones first, so that
 * nearer ones cover them. The spot it returns is where the caller can stand a figure. Textures
 * measure the surface in space, so pieces keep about the same size on roofs of different sizes.
 */
#include "buildings/Roofs.h"

#include <algorithm>

#include "kit/Random.h"

namespace art {
namespace {

constexpr double overhang = 11;
// Steps per traced line. Curved edges are drawn as this many straight pieces, and a trace holds
// one spot more than that.
constexpr int samples = 14;

double distance(Spot a, Spot b) { return std::hypot(a.x - b.x, a.y - b.y, a.z - b.z); }

// Includes both ends, so it gives samples + 1 spots; piecesAlong relies on this when it reads
// row[i + 1].
Spots trace(const Surface& surface, Point from, Point to) {
    Spots spots;
    for (int i = 0; i <= samples; ++i) {
        const Point at = from.towards(to, double(i) / samples);
        spots.push_back(surface(at.x, at.y));
    }
    return spots;
}

// Walks round the four edges of the part between `from` and `to`. Each edge is sampled, so a bent
// surface gets a bent outline. `to` may pass 1, as it does for the last strip of a texture.
Shape strip(const Iso& iso, const Surface& surface, double from = 0, double to = 1) {
    const Point corners[] = {{from, 0}, {to, 0}, {to, 1}, {from, 1}};
    Spots outline;
    for (int i = 0; i < 4; ++i)
        for (const Spot spot : trace(surface, corners[i], corners[(i + 1) % 4])) outline.push_back(spot);
    return iso.polygon(outline);
}

// How many pieces of about that size fit along a row.
int piecesAlong(const Surface& surface, double down, double size) {
    // Adds up the sampled distances, so a curved row counts with its length along the curve. A
    // length of 100 with size 17 gives 5.88, rounded to 6. The result is at least 1, so callers
    // can divide by it.
    const Spots row = trace(surface, {0, down}, {1, down});
    double length = 0;
    for (int i = 0; i < samples; ++i) length += distance(row[i], row[i + 1]);
    return std::max(1, int(std::lround(length / size)));
}

// Setting the lowest bit makes the count odd, 6 becoming 7, so that the first and last stripe both
// get the roof's color and not white.
int stripeCount(const Surface& surface) { return piecesAlong(surface, 1, 17) | 1; }
Color stripeColor(int index, Color color) { return index % 2 ? color::white : color; }

// Three spots close together stand for the plane of the surface at this place, so each strip of a
// round surface gets its own light.
Color shadeAt(const Iso& iso, const Surface& surface, double across, Color color) {
    return iso.shaded(color, {surface(across, .3), surface(across, .8), surface(across + .01, .8)});
}

// Lays the lowest row first, so that the rounded ends of each row overlap the one below. The
// random tones are seeded with the number of rows and nothing else, so frames with the same roof
// don't flicker.
void paintShingles(const Iso& iso, const Surface& surface, int rows, Color color, double width) {
    Random random(rows);
    for (int row = rows; row > 0; --row) {
        const double top = (row - 1.) / rows, bottom = double(row) / rows, sag = (bottom - top) * .4;
        const int count = piecesAlong(surface, bottom, width);
        for (int i = -1; i < count; ++i) {
            // Odd rows are shifted by half a piece. There i = -1 gives the half piece at the left
            // edge and the last one is cut at 1; in even rows i = -1 comes out empty and is
            // skipped.
            const double left = std::max(0., (i + row % 2 * .5) / count),
                         right = std::min(1., (i + 1 + row % 2 * .5) / count);
            if (left >= right) continue;
            const auto at = [&](double across, double down) { return iso.at(surface(across, std::max(down, 0.))); };
            // Lighter towards the ridge and darker towards the eave: the last two terms fall from
            // nearly .1 to -.06.
            const Color tone = shadeAt(iso, surface, left, color).toned(random.around(.09) + .1 - .16 * bottom);
            iso.canvas.path(at(left, top - sag))
                .lineTo(at(left, bottom - sag))
                .curveTo(at(left, bottom + sag / 3), at(right, bottom + sag / 3), at(right, bottom - sag))
                .lineTo(at(right, top - sag))
                .fill(tone)
                .stroke(tone.darker(.36), 1.3);
        }
    }
}

void paintRibs(const Iso& iso, const Surface& surface, Color color, double spacing, double width, double light) {
    const int count = piecesAlong(surface, 1, spacing);
    // Runs to `count` inclusive, so there is a rib on both edges.
    for (int i = 0; i <= count; ++i) {
        const double across = double(i) / count;
        const Color tone = shadeAt(iso, surface, across, color);
        Shape rib = iso.line(trace(surface, {across, 0}, {across, 1})).stroke(tone.darker(.35), width + 1.5);
        if (light > 0) rib.stroke(tone.lighter(light), width - 1);
    }
}

void paintTexture(const Iso& iso, const Surface& surface, Cover cover, Color color) {
    const int count = stripeCount(surface);
    for (int i = 0; i < count; ++i) {
        const Color base = cover == Cover::Stripes ? stripeColor(i, color) : color;
        const Color tone = shadeAt(iso, surface, (i + .5) / count, base);
        // Each strip reaches a tenth into the next, which then covers it, so no seam shows. What
        // the last one has beyond the edge is cut by the clip in paintCover.
        strip(iso, surface, double(i) / count, (i + 1.1) / count).fill(tone);
    }
    // One row for every 17 of the slope's length at its middle. A slope of 85 gets 5 rows of
    // shingles, or 5 / 2 + 1 = 3 of thatch.
    const int rows = std::max(1, int(distance(surface(.5, 0), surface(.5, 1)) / 17));
    switch (cover) {
    case Cover::Shingles: return paintShingles(iso, surface, rows, color, 21);
    case Cover::Thatch: return paintShingles(iso, surface, rows / 2 + 1, color, 9);
    case Cover::Tiles: return paintRibs(iso, surface, color, 16, 5, .22);
    case Cover::Boards: return paintRibs(iso, surface, color, 20, 0, 0);
    case Cover::Glass: return paintRibs(iso, surface, color::white, 32, 3, .9);
    default: return;
    }
}

void paintBeam(const Iso& iso, const Spots& spots, Color color, double width = 7) {
    iso.line(spots).tube(color, width);
}

// Swaps x and y, so that one routine lays a ridge along either.
struct Axes {
    // Swapping twice gives the first spot back, so the same call turns walls into the plan and
    // results back into space.
    bool swapped;
    Spot operator()(Spot s) const { return swapped ? Spot{s.y, s.x, s.z} : s; }
};

// A roof of one cross-section: `profile` gives its height from the far eave (-1) over the ridge to the near one (1).
Spot paintRidged(const Iso& iso, const Box& walls, const RoofStyle& style, Axes axes,
                 std::function<double(double)> profile) {
    // In the plan the ridge runs along y and the slopes fall along x, whichever way the roof
    // really lies. Whatever leaves the plan must go through `axes` again, directions included.
    const Box plan{axes(walls.low), axes(walls.high)};
    const Box eaves{plan.low - Spot{overhang, 5, 0}, plan.high + Spot{overhang, 5, 0}};
    const auto at = [&](double y, double t) {
        return axes({plan.foot().x + t * eaves.size().x / 2, y, plan.high.z - 3 + profile(t)});
    };
    const auto slope = [&](double side) -> Surface {
        return
            [=](double across, double down) { return at(std::lerp(eaves.low.y, eaves.high.y, across), side * down); };
    };
    // The cross-section at one y. The x of the traced points serves as t, and their y is ignored.
    const auto section = [&](double y, double reach) {
        return trace([&](double t, double) { return at(y, t); }, {-reach, 0}, {reach, 0});
    };
    // The far slope comes first, then the gable wall, then the near slope, each covering part of
    // the one before.
    paintCover(iso, slope(-1), style.cover, style.color);

    // The gable ends at the walls and not at the eaves: walls 100 deep have eaves 122 deep, so t
    // stops at .82. The profile is above the wall's top there, and the two corners put in front
    // close the outline down to it.
    Spots gable = section(plan.high.y, plan.size().x / eaves.size().x);
    gable.insert(gable.begin(), {axes(plan.high), axes({plan.low.x, plan.high.y, plan.high.z})});
    iso.face(gable, style.wall);
    const double rise = profile(0);
    // A round window, three tenths of the way up the gable, whose pane takes the lamp color at
    // night. A rise of 54 gives a radius of 10.8 with a pane of 7.8.
    iso.onPlane(axes({plan.foot().x, plan.high.y, plan.high.z + rise * .3}), axes({1, 0, 0}), {0, 0, -1}, [&] {
        Canvas& c = iso.canvas;
        c.circle({}, rise * .2).paint(color::white);
        c.lit([&] { c.circle({}, rise * .2 - 3).paint(c.isNight() ? color::lamp : color::glass); });
    });

    paintCover(iso, slope(1), style.cover, style.color);
    const Color trim = style.cover == Cover::Shingles ? color::white : style.color.darker(.15);
    if (style.shape != Roof::Vault)
        paintBeam(iso, {at(eaves.low.y, 0), at(eaves.high.y, 0)}, style.color.darker(.12), 8);
    paintBeam(iso, {at(eaves.low.y, 1), at(eaves.high.y, 1)}, style.color.darker(.25), 6);
    paintBeam(iso, section(eaves.high.y - 3, 1), style.color.darker(.2), 14);
    paintBeam(iso, section(eaves.high.y + 1, 1), trim, 7);
    // Halfway along the ridge and a little down the near slope, so that a figure stands in front
    // of the ridge.
    return at(plan.foot().y, .12);
}

// Four slopes up to a smaller rectangle. `sweep` hollows them and turns the corners up.
void paintHipped(const Iso& iso, const Box& eaves, Point inset, const RoofStyle& style, double sweep) {
    // A slope runs between two corners of a square from -1 to 1. At down = 1 it lies on the eaves;
    // at down = 0 it has moved in by `inset`, so an inset of half the size closes the roof to a
    // ridge or a point.
    const Spot centre = eaves.foot(), half = eaves.size() * .5;
    const auto slope = [&](Point from, Point to) -> Surface {
        return [=](double across, double down) {
            const Point corner = from.towards(to, across);
            // Nothing in the middle of an eave and 13 at its corners for a full sweep. The fourth
            // power keeps the curl near the edge: halfway up it is below 1.
            const double curl = sweep * 13 * std::pow(std::abs(2 * across - 1), 3) * std::pow(down, 4);
            // Without sweep the height falls evenly. With a full one it is pulled towards the
            // square, so halfway down it is .325 of the total and not .5.
            const double height = std::lerp(1 - down, (1 - down) * (1 - down), sweep * .7) * eaves.size().z + curl;
            return centre +
                   Spot{corner.x * (half.x - inset.x * (1 - down)), corner.y * (half.y - inset.y * (1 - down)), height};
        };
    };
    // The two far slopes come first. The last two face the viewer, and the eaves and hips below
    // use only these.
    const Surface slopes[] = {slope({-1, 1}, {-1, -1}), slope({-1, -1}, {1, -1}), slope({-1, 1}, {1, 1}),
                              slope({1, 1}, {1, -1})};
    for (const Surface& surface : slopes) paintCover(iso, surface, style.cover, style.color);
    for (const Surface& surface : {slopes[2], slopes[3]}) {
        if (style.cover == Cover::Stripes)
            paintValance(iso, surface, style.color);
        else
            paintBeam(iso, trace(surface, {0, 1}, {1, 1}), style.color.darker(.25), 6);
    }
    if (style.cover == Cover::Stripes) return;
    for (const Spots& hip :
         {trace(slopes[2], {0, 0}, {0, 1}), trace(slopes[3], {1, 0}, {1, 1}), trace(slopes[2], {1, 0}, {1, 1})})
        paintBeam(iso, hip, style.color.lighter(.18));
}

Spot paintPeaked(const Iso& iso, const Box& walls, const RoofStyle& style, double rise) {
    const bool curved = style.shape != Roof::Hip;
    const Box eaves = walls.stacked(rise).grown(overhang + (curved ? 5 : 0));
    // Half the shorter side closes the roof across. Taking 26 off the inset in y leaves a ridge: a
    // square with sides of 100 gets one 52 long, while a tent over it ends in a point.
    const double inset = std::min(eaves.size().x, eaves.size().y) / 2, ridge = style.shape == Roof::Tent ? 0 : 26;
    const Point insets{inset, inset - ridge};
    paintHipped(iso, eaves, insets, style, curved ? 1 : 0);
    const Spot reach{eaves.size().x / 2 - insets.x, eaves.size().y / 2 - insets.y, 0};
    paintBeam(iso, {eaves.top() - reach, eaves.top() + reach}, style.color.darker(.12), 10);
    for (const double end : {-1, 1})
        if (curved) iso.canvas.circle(iso.at(eaves.top() + reach * end + Spot{0, 0, 5}), 7).ball(color::gold);
    return eaves.top() - Spot{0, 0, 10};
}

Spot paintFlat(const Iso& iso, const Box& walls, Color color) {
    // The rim is 5 outside the walls and the well 11 inside the rim, so 6 inside the walls.
    const Box cornice = walls.stacked(13).grown(5), well = cornice.grown(-11);
    iso.box(cornice, color);
    const Spot far{well.low.x, well.low.y, well.high.z}, left{far.x, well.high.y, far.z},
        right{well.high.x, far.y, far.z};
    // Fills the opening with the dark of the inner walls, then draws a box that ends 8 below the
    // rim as the roof's floor. The clip hides the parts of it that the near rim would cover.
    iso.polygon({far, right, well.high, left})
        .fill(color.darker(.3))
        .clip([&] { iso.box(well.between(far.z - 30, far.z - 8), color.lighter(.5)); })
        .edge();
    return cornice.top() + Spot{12, 12, -6};
}

// A front gable behind a wall that climbs in steps.
Spot paintStepped(const Iso& iso, const Box& walls, const RoofStyle& style, double rise) {
    Box behind = walls;
    // Makes room for the stepped wall, 10 thick, that stands at the front of the house.
    behind.high.x -= 18;
    const Spot peak = paintRidged(iso, behind, style, {true}, [=](double t) { return rise * (1 - std::abs(t)); });
    constexpr int steps = 4;
    for (int step = 0; step < steps; ++step) {
        // The four steps end 12 above the ridge and hide the gable. For a rise of 64 each is 19
        // high; on a wall 100 wide the insets are 0, 11.9, 23.8 and 35.7, which leaves 28.6 at the
        // top.
        const double height = (rise + 12) / steps, inset = step * walls.size().y / (2 * steps + .4),
                     z = walls.high.z + step * height;
        iso.box({{walls.high.x - 10, walls.low.y + inset, z}, {walls.high.x, walls.high.y - inset, z + height}},
                style.wall, color::white);
    }
    return peak + Spot{-14, 0, 0};
}

// One slope from the far side down to the near one. The triangle closes the side wall under it and
// is a little lower than the slope's edge, because the wall stands inside the overhang.
Spot paintLean(const Iso& iso, const Box& walls, const RoofStyle& style, double rise) {
    const auto [low, high] = walls.grown(overhang);
    iso.face({walls.high, {walls.low.x, walls.high.y, high.z}, {walls.low.x, walls.high.y, high.z + rise * .9}},
             style.wall);
    const Surface slope =
        flatSurface({low.x, high.y, high.z + rise}, {low.x, low.y, high.z + rise}, high, {high.x, low.y, high.z});
    paintCover(iso, slope, style.cover, style.color);
    paintBeam(iso, {slope(0, 0), slope(0, 1), slope(1, 1)}, style.color.darker(.2), 8);
    return slope(.5, .6);
}

}  // namespace

// Finds the place on the upper and the lower edge first, then goes between them by `down`. The
// corners are copied, so the surface can outlive the caller's spots.
Surface flatSurface(Spot topLeft, Spot topRight, Spot bottomLeft, Spot bottomRight) {
    return [=](double across, double down) {
        return topLeft.towards(topRight, across).towards(bottomLeft.towards(bottomRight, across), down);
    };
}

Surface roundSurface(Spot foot, double radius, double topRadius, double height) {
    // A cone seen from above shows more than half its round. `hidden` is the extra angle on each
    // side: radii of 60 and 10 at height 50 give the sine .67, about 42 degrees. An upright wall
    // gives 0, exactly a half.
    const double hidden = std::asin(std::clamp((radius - topRadius) * .67 / height, 0., .8));
    return [=](double across, double down) {
        const Point out = polar(std::lerp(topRadius, radius, down), pi / 4 + (pi / 2 + hidden) * (1 - 2 * across));
        return foot + Spot{out.x, out.y, height * (1 - down)};
    };
}

// The fill shows wherever the texture leaves gaps, the clip cuts strips and shingles that reach
// over, and the edge comes last so that they can't cover it.
void paintCover(const Iso& iso, const Surface& surface, Cover cover, Color color) {
    Canvas& c = iso.canvas;
    strip(iso, surface)
        .fill(color)
        .clip([&] {
            if (cover == Cover::Glass && c.isNight())
                return c.lit([&] { paintTexture(iso, surface, cover, color::lamp); });
            paintTexture(iso, surface, cover, color);
        })
        .edge();
}

void paintValance(const Iso& iso, const Surface& surface, Color color) {
    // The same count as in paintTexture, so each scallop hangs under the stripe of its own color.
    const int count = stripeCount(surface);
    for (int i = 0; i < count; ++i) {
        const Spot from = surface(double(i) / count, 1), to = surface((i + 1.) / count, 1), drop{0, 0, -13};
        iso.canvas.path(iso.at(from))
            .curveTo(iso.at(from + drop), iso.at(to + drop), iso.at(to))
            .fill(iso.shaded(stripeColor(i, color), {from, to, to + drop}).darker(.06))
            .stroke(color.darker(.7), 1.3);
    }
}

Spot paintRoof(const Iso& iso, const Box& walls, const RoofStyle& style, double rise) {
    // Height over t for straight slopes: full at the ridge, half at t = .5, nothing at the eaves.
    // The vault uses a parabola instead, which still has three quarters of its height at .5.
    const auto pitched = [=](double t) { return rise * (1 - std::abs(t)); };
    switch (style.shape) {
    case Roof::Flat: return paintFlat(iso, walls, style.color);
    case Roof::Gable: return paintRidged(iso, walls, style, {false}, pitched);
    case Roof::FrontGable: return paintRidged(iso, walls, style, {true}, pitched);
    case Roof::Vault:
        return paintRidged(iso, walls, style, {false}, [=](double t) { return rise * .85 * (1 - t * t); });
    case Roof::Stepped: return paintStepped(iso, walls, style, rise);
    case Roof::Lean: return paintLean(iso, walls, style, rise * .6);
    case Roof::Hip:
    case Roof::Curved:
    case Roof::Tent: return paintPeaked(iso, walls, style, rise);
    case Roof::Mansard: {
        // Steep slopes of .65 of the rise, moved in by 20. The flat cap is only 17 in, so it
        // covers their upper edge by 3.
        const Box eaves = walls.stacked(rise * .65).grown(8);
        paintHipped(iso, eaves, {20, 20}, style, 0);
        iso.box(eaves.grown(-17).stacked(5), color::white, style.color.lighter(.35));
        return eaves.top() + Spot{10, 10, 5};
    }
    case Roof::Dome: {
        // The dome stands on a flat roof in the wall's color. Taking off 12 in x and y undoes
        // paintFlat's offset and brings the dome back to the middle.
        const Spot foot = paintFlat(iso, walls, style.wall.lighter(.3)) - Spot{12, 12, 0};
        const double radius = std::min(walls.size().x, walls.size().y) * .42;
        iso.dome(foot, radius, rise * 1.1, style.color);
        return foot + Spot{0, 0, rise * .8};
    }
    }
    return walls.top();
}

void paintSkirtRoof(const Iso& iso, const Box& walls, const RoofStyle& style, double inset) {
    // Adding the reach to the inset takes the upper edge from the eaves to `inset` inside the
    // walls, where the upper storey begins.
    const double reach = overhang + 4;
    paintHipped(iso, walls.between(walls.high.z - 8, walls.high.z + 12).grown(reach), {reach + inset, reach + inset},
                style, style.shape == Roof::Curved);
}

}  // namespace art
