/*
 * Paints rivers, roads and the sea on floor tiles. A set of bits says which edges a river or road
 * reaches, and course() turns it into a path that is stroked several times, from wide to narrow,
 * so each layer leaves a rim of the one before. River pieces add pools and boulders from a table,
 * and ripples are kept to open water. The animation step changes only foam, ripples and wet sand,
 * while fixed seeds keep the rest in place.
 */
#include "land/Waterways.h"

#include <bit>

namespace art {
namespace {

using namespace pattern;

constexpr double half = tileSide / 2, riverWidth = 124;
constexpr Point centre{half, half};
constexpr Point boulders[] = {{62, 58}, {122, 64}, {68, 128}, {128, 140}};
constexpr int straight = UpperRight | LowerLeft;

struct RiverPiece {
    int arms;
    double pool = 0;  // radius
    int boulders = 0;
};

// Looked up by piece number less one, so the order is part of the meaning and numbers run from 1
// to 9. No piece may ask for more boulders than there are places above.
constexpr RiverPiece riverPieces[] = {
    {straight},
    {LowerLeft, 66, 3},
    {UpperRight | LowerRight},
    {straight | LowerRight},
    {straight | UpperLeft | LowerRight},
    {straight, 0, 4},
    {straight, 82},
    {UpperRight, 80},
    {LowerLeft | LowerRight},
};

void paintBoulders(Floor& floor, int count) {
    for (int i = 0; i < count; ++i) {
        const Point at = boulders[i];
        // Neighbours alternate between a radius of 19 and 23, and each step swaps them.
        floor.c.puff(at + Point{2, 7}, 19 + (i + floor.step) % 2 * 4, 24, 7, floor.step).fill(color::white.faded(.85));
        floor.c.circle(at, 13).fill(color::grey.darker(.3));
        floor.c.circle(at - Point{4, 3}, 12).fill(color::stone);
    }
}

// Away from banks and boulders.
bool isOpenWater(const RiverPiece& piece, Point at) {
    // Water counts as open up to 48 from the middle line. A pool of 80 widens the round middle to
    // 66; without a pool it stays at 48.
    constexpr double bank = 14, open = riverWidth / 2 - bank;
    for (int i = 0; i < piece.boulders; ++i)
        if ((at - boulders[i]).length() < 27) return false;
    const Point out = at - centre;
    if (out.length() < std::max(open, piece.pool - bank)) return true;
    if (std::abs(out.y) < open && piece.arms & (out.x < 0 ? UpperLeft : LowerRight)) return true;
    return std::abs(out.x) < open && piece.arms & (out.y < 0 ? UpperRight : LowerLeft);
}

void paintRipples(Floor& floor, const RiverPiece& piece) {
    constexpr Point places[] = {{70, 17},  {17, 78},  {107, 55},  {53, 112}, {105, 107},
                                {67, 147}, {145, 72}, {117, 171}, {170, 122}};
    constexpr Point end{11, -11};
    for (const Point at : places)
        if (isOpenWater(piece, at + end) && isOpenWater(piece, at - end))
            paintRipple(floor, at, color::white.faded(.7));
}

void paintChannel(Floor& floor, const RiverPiece& piece) {
    Canvas& c = floor.c;
    const auto bed = [&](double margin, Color color) {
        // The margin counts on both sides: 12 makes a band 148 wide, -30 one of 64. Arms and pool
        // get each colour together, so no rim crosses the place where they join.
        course(c, piece.arms).stroke(color, riverWidth + 2 * margin);
        if (piece.pool > 0) c.circle(centre, piece.pool + margin).fill(color);
    };
    bed(12, color::leaf);
    bed(7, color::sand);
    bed(1, color::earth.darker(.35));
    c.at({3, 3}, 1, [&] {
        bed(-2, color::water.lighter(.4));
        bed(-9, color::water);
        bed(-30, color::water.darker(.08));
        // Leaves only this lambda; ripples and boulders still follow by day.
        if (!c.isNight()) return;
        for (const double margin : {-18, -26, -34, -42}) c.lit([&] { bed(margin, color::ice.faded(.08)); });
    });
    c.lit([&] { paintRipples(floor, piece); });
    paintBoulders(floor, piece.boulders);
}

// Sand runs along the upper left edge; the sea reaches `reach` short of it.
void paintShore(Floor& floor) {
    const auto band = [&](double reach, double sway, Color color) {
        Points edge;
        // The sine is 0 at both edges of the tile and has the same slope there, so the shoreline
        // continues on the next one. The extra points beyond the edges keep the curve smooth up to
        // them.
        for (int k = -2; k <= 10; ++k) edge.push_back({reach + sway * std::sin(k * pi / 2), k * tileSide / 8});
        floor.c.curve(edge).lineTo({-20, 240}).lineTo({-20, -50}).fill(color);
    };
    // Foam and wet sand withdraw together: at step 1 they reach 85 and 71.
    const double tide = floor.step * 7;
    band(125, 5, color::water.lighter(.25));
    band(92 - tide, 6, color::white);
    band(78 - tide, 4, color::sand.darker(.14));
    band(52, 3, color::sand);
}

}  // namespace

Shape course(Canvas& c, int arms) {
    Points outwards;
    // Bits 0 to 3 stand for +x, -x, +y and -y, which must agree with the flags tested in
    // isOpenWater.
    for (int i = 0; i < 4; ++i)
        if (arms >> i & 1) outwards.push_back((i < 2 ? Point{half, 0} : Point{0, half}) * (i % 2 ? 1 : -1));
    if (outwards.size() == 2) {
        const Point a = outwards[0], b = outwards[1];
        // With this factor the curve passes exactly through the centre, whether the two arms form
        // a bend or a straight line. The ends run on to twice the distance of the edge, so that
        // the stroke is not cut short inside the tile.
        constexpr double throughMiddle = -1 / 3.;
        return c.path(centre + a * 2)
            .lineTo(centre + a)
            .curveTo(centre + a * throughMiddle, centre + b * throughMiddle, centre + b)
            .lineTo(centre + b * 2);
    }
    Shape shape = c.path(centre);
    for (const Point out : outwards) shape.moveTo(centre).lineTo(centre + out * 2);
    return shape;
}

Pattern road(int arms, bool zebra) {
    return [=](Floor& floor) {
        constexpr Color asphalt = 0x7F8092;
        Canvas& c = floor.c;
        course(c, arms).stroke(color::white, 156).stroke(asphalt, 146);
        if (zebra)
            for (int i = 0; i < 5; ++i) c.rect(33 + i * 27, 50, 16, 90, 2).fill(color::white);
        else
            course(c, arms).stroke(color::white, 6);
        // Where three or four arms meet, this covers the tangle of middle lines.
        if (std::popcount(unsigned(arms)) > 2) c.circle(centre, 56).fill(asphalt);
    };
}

// By night its water shimmers, until the player puts out its light: then the game darkens the picture.
void paintRiver(Canvas& c, int number, bool turned, int step) {
    if (c.isNight()) c.nightfall(color::dusk.lighter(.12));
    // A copy, so the change of arms below leaves the table alone.
    RiverPiece piece = riverPieces[number - 1];
    // This bend is its own mirror image; turned, it serves the fourth corner.
    if (piece.arms == (LowerLeft | LowerRight) && turned) piece.arms = UpperLeft | UpperRight;
    Floor floor{c, Random(number), step};
    onTileFloor(c, turned, [&] { clipToTile(c, [&] { paintChannel(floor, piece); }); });
}

void paintSea(Canvas& c, int piece, int step) {
    enum { Shore = 1, Open, Corner, Deep };
    const Color water = piece == Deep ? 0x4AA3DC : color::water;
    Floor floor{c, Random("sea"), step};
    const auto draw = [&] {
        patches(water.darker(.07))(floor);
        ripples(water.lighter(.6), 7)(floor);
        if (piece == Shore) paintShore(floor);
        if (piece != Corner) return;
        // The radii 125, 78 and 52 repeat the reaches in paintShore, as does the tide of 7 per
        // step, so that the bands meet those of the tiles beside it. Change them together.
        c.circle({0, 0}, 125).fill(color::water.lighter(.25));
        c.puff({0, 0}, 94 - step * 7, 94 - step * 7, 14).fill(color::white);
        c.circle({0, 0}, 78 - step * 7).fill(color::sand.darker(.14));
        c.circle({0, 0}, 52).fill(color::sand);
    };
    onTileFloor(c, false, [&] { fillTile(c, water, draw); });
}

}  // namespace art
