/*
 * Paints two signs from plain shapes, each on its own canvas of 128 x 128 pixels. ownEmoji() looks
 * the symbol up in a small table and hands a fresh canvas to the painter found there. The painters
 * place everything relative to one middle point and draw from back to front.
 */
#include "kit/OwnEmoji.h"

#include "kit/Canvas.h"

namespace art {
namespace {

// The font has three red flames on a plate, or are they chillies?
void hotSpring(Canvas& c) {
    const Point pool{64, 92};
    c.ellipse(pool + Point{0, 2}, 58, 31).fill(color::stone.darker(.5));
    for (int i = 0; i < 9; ++i) {
        // Nine stones, 40 degrees apart. The half step puts the first at -70 degrees, so that the
        // ring is even on both sides of the top.
        const Point way = polar(1, (i + .5) * 2 * pi / 9 - pi / 2);
        // Sizes alternate, and the tones go round in threes: -.16, -.02, .12.
        c.ellipse(pool + Point{way.x * 47, way.y * 21}, i % 2 ? 17 : 19, i % 2 ? 14 : 15)
            .ball(color::stone.toned(i % 3 * .14 - .16));
    }
    // Comes after the stones to cover their inner rims: it reaches 42 sideways, they begin at
    // about 28.
    c.ellipse(pool - Point{0, 2}, 42, 18).vertical(color::teal, 0x74E3EA).edge(2.5);
    for (const int side : {-1, 0, 1}) {
        const Point foot = pool + Point{side * 27, side ? -8 : 0};
        const double height = side ? 62 : 80;
        // x in pixels, y as a share of the height, upwards: .47 of 80 is 37.6 pixels above the
        // foot.
        const auto at = [&](double x, double y) { return foot + Point{x, -y * height}; };
        // Up the right side and down the left; the middle swings right, left and right again,
        // which makes the wisp curl.
        c.blob({at(0, 0), at(9, .2), at(3, .47), at(8, .72), at(-1, 1), at(-4, .74), at(-9, .47), at(-4, .2)})
            .fill(color::white)
            .stroke(0x9CC4DA, 3);
    }
}

// The font's is brown and sits with folded wings: a lump, on a roof.
void bat(Canvas& c) {
    constexpr Color fur = 0x6B4F8E, skin = 0xA288CC;
    const Point body{64, 62};
    for (const int side : {-1, 1}) {
        // Mirrors x, so one set of numbers gives both wings and ears.
        const auto at = [&](double x, double y) { return body + Point{side * x, y}; };
        // The upper edge out to the tip, then three scallops back. The tip lies 2 pixels from the
        // canvas's border, just enough for half the edge line.
        c.path(at(8, -6))
            .curveTo(at(20, -34), at(44, -38), at(62, -26))
            .curveTo(at(56, -12), at(56, 0), at(60, 16))
            .curveTo(at(50, 6), at(42, 8), at(38, 22))
            .curveTo(at(30, 10), at(20, 12), at(14, 26))
            .lineTo(at(0, 20))
            .close()
            .fill(skin)
            .edge(2.5);
        for (const Point tip : {Point{56, -2}, {37, 14}}) c.line({at(14, -8), at(tip.x, tip.y)}).stroke(fur, 3);
        c.polygon({at(3, -22), at(17, -44), at(20, -14)}).fill(fur).edge(2.5);
    }
    // After both wings, to hide where they join.
    c.ellipse(body + Point{0, 2}, 20, 26).fill(fur).edge(2.5);
    for (const int side : {-1, 1}) {
        c.circle(body + Point{side * 8., -6}, 6).fill(color::yellow);
        c.circle(body + Point{side * 7., -5}, 2.6).fill(color::black);
        c.polygon({body + Point{side * 2., 8}, body + Point{side * 8., 8}, body + Point{side * 5., 16}})
            .fill(color::white);
    }
}

}  // namespace

std::optional<engine::Pixels> ownEmoji(char32_t symbol, Fonts& fonts) {
    // A further sign needs a painter and an entry here.
    constexpr std::pair<char32_t, void (*)(Canvas&)> painters[] = {{U'♨', hotSpring}, {U'🦇', bat}};
    for (const auto& [known, paint] : painters) {
        if (known != symbol) continue;
        Canvas canvas(128, 128, fonts);
        canvas.setOutline(0);
        paint(canvas);
        return canvas.finish();
    }
    return {};
}

}  // namespace art
