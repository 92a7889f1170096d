#include "kit/OwnEmoji.h"

#include "kit/Canvas.h"

namespace art {
namespace {

// The font has three red flames on a plate, or are they chillies?
void hotSpring(Canvas& c) {
    const Point pool{64, 92};
    c.ellipse(pool + Point{0, 2}, 58, 31).fill(color::stone.darker(.5));
    for (int i = 0; i < 9; ++i) {
        const Point way = polar(1, (i + .5) * 2 * pi / 9 - pi / 2);
        c.ellipse(pool + Point{way.x * 47, way.y * 21}, i % 2 ? 17 : 19, i % 2 ? 14 : 15)
            .ball(color::stone.toned(i % 3 * .14 - .16));
    }
    c.ellipse(pool - Point{0, 2}, 42, 18).vertical(color::teal, 0x74E3EA).edge(2.5);
    for (const int side : {-1, 0, 1}) {
        const Point foot = pool + Point{side * 27, side ? -8 : 0};
        const double height = side ? 62 : 80;
        const auto at = [&](double x, double y) { return foot + Point{x, -y * height}; };
        c.blob({at(0, 0), at(9, .2), at(3, .47), at(8, .72), at(-1, 1), at(-4, .74), at(-9, .47), at(-4, .2)})
            .fill(color::white)
            .stroke(0x9CC4DA, 3);
    }
}

}  // namespace

std::optional<engine::Pixels> ownEmoji(char32_t symbol, Fonts& fonts) {
    if (symbol != U'♨') return {};
    Canvas canvas(128, 128, fonts);
    canvas.setOutline(0);
    hotSpring(canvas);
    return canvas.finish();
}

}  // namespace art
