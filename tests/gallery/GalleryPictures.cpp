// The gallery's few pictures, painted from shapes that know how far a point is from their edge.
#include <numbers>

#include "engine/files/Files.h"
#include "engine/picture/SheetWriter.h"
#include "engine/sprite/Pictures.h"
#include "gallery/Cards.h"

using namespace engine;

namespace gallery {
namespace {

using Shape = std::function<float(Vec2)>;  // negative inside

// Projects p onto the line and clamps the share to 0..1, so that beyond an end the distance is
// taken to that end point. From {0, 0} to {10, 0}, the point {13, 4} has share 1.3, held at 1, and
// distance 5. The two ends must differ, because the share is divided by their squared distance.
float distanceToLine(Vec2 p, Vec2 from, Vec2 to) {
    const Vec2 way = to - from, off = p - from;
    const float share = std::clamp((off.x * way.x + off.y * way.y) / (way.x * way.x + way.y * way.y), 0.f, 1.f);
    return (off - way * share).length();
}

Shape disc(Vec2 middle, float radius) {
    return [=](Vec2 p) { return (p - middle).length() - radius; };
}

Shape stroke(Vec2 from, Vec2 to, float radius) {
    return [=](Vec2 p) { return distanceToLine(p, from, to) - radius; };
}

// Folds the point into one quarter by its absolute offsets and measures from the rectangle shrunk
// by the radius. The first term counts outside that core and the second inside it. For a 10 x 10
// square with radius 2, the middle gives past {-3, -3}, hence 0 - 3 - 2 = -5, its distance to the
// edge.
Shape rounded(Rect rect, float radius) {
    return [=](Vec2 p) {
        const Vec2 off = p - rect.middle();
        const Vec2 past{std::abs(off.x) - rect.w / 2 + radius, std::abs(off.y) - rect.h / 2 + radius};
        return Vec2{std::max(past.x, 0.f), std::max(past.y, 0.f)}.length() + std::min(std::max(past.x, past.y), 0.f) -
               radius;
    };
}

// Takes the distance to the nearest side and flips the sign of points inside. Growing the outline
// by a constant also rounds its corners. The list must hold at least one corner.
Shape polygon(std::vector<Vec2> corners, float grown = 0.4f) {
    return [=](Vec2 p) {
        float nearest = INFINITY;
        bool inside = false;
        // Starting from the last corner makes the closing side part of the loop.
        Vec2 a = corners.back();
        for (const Vec2 b : corners) {
            nearest = std::min(nearest, distanceToLine(p, a, b));
            // Counts the sides crossed to the right of p; an odd count means inside. The first
            // comparison also rules out level sides, for which the division would be by zero.
            if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (p.y - a.y) * (b.x - a.x) / (b.y - a.y)) inside = !inside;
            a = b;
        }
        return (inside ? -nearest : nearest) - grown;
    };
}

Shape star(Vec2 middle, float radius) {
    std::vector<Vec2> corners;
    for (int i = 0; i < 10; ++i) {
        const float angle = float(i) * std::numbers::pi_v<float> / 5;
        // Angle 0 points straight up, and odd corners are the notches. With the growth of a tenth,
        // tips at 0.9 of the radius reach the full radius.
        corners.push_back(middle + Vec2{std::sin(angle), std::cos(angle)} * radius * (i % 2 ? 0.46f : 0.9f));
    }
    return polygon(corners, radius / 10);
}

struct Coat {
    Shape shape;
    Color color;
};

// Lays the coats over each other in list order, so later ones cover earlier ones. The channels
// start at zero and blend together with alpha, which leaves the colours premultiplied: half a
// cover of white on nothing gives 128 in all four.
Pixels paint(int width, int height, const std::vector<Coat>& coats) {
    Pixels picture(width, height);
    for (int i = 0; i < width * height; ++i) {
        // Samples the middle of each pixel and turns the rows round, since pixel rows run down
        // while the shapes' y runs up.
        const Vec2 point{i % width + 0.5f, height - i / width - 0.5f};
        float channels[4] = {};
        for (const auto& [shape, color] : coats) {
            // An edge passing through the pixel's middle covers half of it; half a pixel further
            // out the cover is 0, which smooths the outline.
            const float cover = std::clamp(0.5f - shape(point), 0.f, 1.f);
            const uint8_t coat[4] = {255, color.r, color.g, color.b};
            for (int c = 0; c < 4; ++c) channels[c] += (coat[c] - channels[c]) * cover;
        }
        // Four shifts push alpha into the top byte, followed by red, green and blue.
        for (const float channel : channels) picture.data[i] = picture.data[i] << 8 | uint32_t(channel + 0.5f);
    }
    return picture;
}

Pixels slab(int width, int height, float radius, Color color) {
    return paint(width, height, {{rounded({0, 0, width, height}, radius), color}});
}

// The edge slab shows below the face by the lift. With lift 4 the button fills all 36 rows; with
// lift 1 its top drops to 33, so it looks pressed. More than 4 would be cut off at the top.
Pixels button(Color face, Color edge, float lift) {
    return paint(78, 36, {{rounded({0, 0, 78, 32 + lift}, 10), edge}, {rounded({0, lift, 78, 32}, 10), face}});
}

// The roof is the last coat because it overlaps the upper edge of the left wall.
Pixels house(Color roof, Color shade) {
    return paint(56, 56,
                 {{polygon({{6, 13}, {28, 2}, {28, 22}, {6, 33}}), hex("f6dcae")},
                  {polygon({{28, 2}, {50, 13}, {50, 33}, {39, 42}, {28, 22}}), hex("d9b382")},
                  {polygon({{36, 6.5}, {43, 10}, {43, 23}, {36, 19.5}}), hex("7a5138")},
                  {polygon({{11, 17}, {22, 11.5}, {22, 19}, {11, 24.5}}), hex("7cc4ee")},
                  {stroke({39, 42}, {52, 32}, 1.8f), shade},
                  {polygon({{3, 32}, {27, 20}, {39, 42}, {16, 53}}, 1), roof}});
}

Pixels tree() {
    return paint(56, 56,
                 {{stroke({28, 11}, {28, 24}, 3), hex("8a5a3b")},
                  {disc({20, 27}, 10), hex("3f9a55")},
                  {disc({36, 27}, 10), hex("3f9a55")},
                  {disc({28, 37}, 12), hex("5cb865")},
                  {disc({24, 41}, 4), hex("93d884")}});
}

// The diamond is twice as wide as high, matching the map's steps of 32 and 16; the default growth
// makes neighbours overlap slightly.
Pixels tile(Color color) { return paint(64, 32, {{polygon({{0, 16}, {32, 0}, {64, 16}, {32, 32}}), color}}); }

Pixels coin(float width) {
    const auto face = [&](float rim) {
        // Half the width as radius makes a circle of the coin at 32 and an upright capsule at 8.
        // The width must exceed twice the rim, or the inner face vanishes.
        return rounded({18 - width / 2 + rim, 2 + rim, width - 2 * rim, 32 - 2 * rim}, width / 2 - rim);
    };
    return paint(36, 36, {{face(0), hex("d98e1b")}, {face(3), hex("ffd45e")}});
}

Pixels sunset() {
    std::vector<Coat> coats;
    for (int band = 0; band < 6; ++band) {
        // Each band begins 12 higher and runs past the top, so the next one covers all but its
        // lowest strip. The sides reach beyond the picture and show no edge.
        coats.push_back({rounded({-9, band * 12 - 1, 99, 99}, 0),
                         {uint8_t(255 - band * 22), uint8_t(200 - band * 20), uint8_t(120 + band * 14)}});
    }
    coats.push_back({disc({42, 32}, 12), hex("fff3c4")});
    coats.push_back({disc({12, -18}, 46), hex("39808a")});
    coats.push_back({disc({66, -28}, 48), hex("285a70")});
    return paint(72, 72, coats);
}

// Ten cells of 16 x 26, from seven strokes each.
Pixels digits() {
    constexpr Vec2 joints[] = {{3, 23}, {12, 23}, {12, 13}, {12, 3}, {3, 3}, {3, 13}, {8, 23}, {8, 3}};
    constexpr std::string_view paths[] = {"01340",  "67",     "012543", "0125234", "05213",
                                          "105234", "104325", "013",    "0134052", "431052"};
    std::vector<Coat> coats;
    for (int digit = 0; digit < 10; ++digit) {
        // Each character of a path is an index into the joints, so "67" draws the 1 as one upright
        // stroke. Digit 3 is moved right by 48, and with radius 2 the strokes keep to their own
        // cell.
        const auto joint = [&](size_t i) { return joints[paths[digit][i] - '0'] + Vec2{16 * digit, 0}; };
        for (size_t i = 1; i < paths[digit].size(); ++i) coats.push_back({stroke(joint(i - 1), joint(i), 2), white});
    }
    return paint(160, 26, coats);
}

}  // namespace

void preparePictures() {
    const Color paper = hex("fffaf0");
    const std::pair<const char*, Pixels> frames[] = {
        {"card.png", slab(270, 186, 10, paper)},
        {"wide_card.png", slab(550, 186, 10, paper)},
        {"cell.png", slab(66, 130, 8, white)},
        {"row.png", slab(238, 34, 8, white)},
        {"track.png", slab(160, 10, 5, hex("e2d6c0"))},
        {"filling.png", slab(160, 10, 5, gold)},
        {"dot.png", slab(10, 10, 5, white)},
        {"ball.png", paint(24, 24, {{disc({12, 12}, 11.5f), coral}, {disc({12, 12}, 5), white}})},
        {"button.png", button(teal, hex("147a73"), 4)},
        {"button_pressed.png", button(hex("178c84"), hex("0f5f5a"), 1)},
        {"button_disabled.png", button(hex("c4bbae"), hex("a59b8d"), 4)},
        {"house.png", house(coral, hex("b8483a"))},
        {"blue_house.png", house(sky, hex("2f6fb0"))},
        {"tree.png", tree()},
        {"grass.png", tile(hex("a5d977"))},
        {"meadow.png", tile(hex("95cd68"))},
        {"road.png", tile(hex("eadfc4"))},
        {"star.png", paint(36, 36, {{star({18, 17}, 17), white}})},
        {"big_star.png", paint(72, 72, {{star({36, 36}, 35), white}})},
        {"coin_1.png", coin(32)},
        {"coin_2.png", coin(20)},
        {"coin_3.png", coin(8)},
    };
    SheetWriter sheet;
    for (const auto& [name, pixels] : frames) sheet.add(name, pixels, {});

    Files& files = Files::get();
    const std::string folder = files.writableFolder() + "gallery/";
    sheet.write(folder + "sheet.plist");
    writePng(folder + "sunset.png", sunset());
    writePng(folder + "digits.png", digits());
    // The search path is the writable folder itself, so the names used with it begin with
    // "gallery/". The files are written before the sheet is loaded from there.
    files.addSearchPath(files.writableFolder());
    Pictures::get().loadSheet("gallery/sheet.plist");
}

}  // namespace gallery
