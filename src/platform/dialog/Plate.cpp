/*
 * Paints rounded rectangles into a pixel buffer, one layer over another, and makes a sprite of it.
 * Each pixel is blended by how much of it the layer covers, which smooths the edges. The buffer
 * may be finer than the plate's size in points, and the sprite is scaled back to match.
 */
#include "platform/dialog/Plate.h"

#include "engine/draw/Display.h"
#include "engine/scene/Stage.h"

using namespace engine;

namespace {

// How much of the pixel round that point lies inside the rounded box.
float coverage(const Rect& box, float radius, Vec2 point) {
    const Vec2 fromMiddle = point - box.middle();
    // Distance beyond the inner box whose corners are the centres of the roundings; 0 along an
    // axis where the point lies within it.
    const Vec2 outside{std::max(0.f, std::abs(fromMiddle.x) - (box.w / 2 - radius)),
                       std::max(0.f, std::abs(fromMiddle.y) - (box.h / 2 - radius))};
    // With a radius of 10, a pixel centre 9.5 away counts fully, one at 10 by half and one at 10.5
    // not at all.
    return std::clamp(radius - outside.length() + 0.5f, 0.f, 1.f);
}

uint32_t opaque(Color c) { return 0xff000000u | c.r << 16 | c.g << 8 | c.b; }

uint32_t mixed(uint32_t from, uint32_t to, float share) {
    if (share == 1) return to;
    uint32_t result = 0;
    // Blends all four bytes, alpha included; adding 0.5 rounds to the nearest value.
    for (int shift = 0; shift < 32; shift += 8) {
        const float channel = std::lerp(float(from >> shift & 0xff), float(to >> shift & 0xff), share);
        result |= uint32_t(channel + 0.5f) << shift;
    }
    return result;
}

void paintLayer(Pixels& pixels, const PlateLayer& layer, float plateRadius, float density) {
    const float inset = layer.inset * density;
    const Rect box{inset, inset, pixels.width - 2 * inset, pixels.height - 2 * inset - layer.raised * density};
    // The radius shrinks with the inset, so that the borders keep their width round the corners. A
    // 64 high pill at density 1 with inset 3 and raised 6 has a box 52 high, so 32 - 3 = 29 is cut
    // to 26.
    const float radius = std::clamp((plateRadius - layer.inset) * density, 1.f, box.h / 2);
    for (int y = 0; y < pixels.height; ++y) {
        // The shading runs over the whole plate's height, not the layer's own.
        const uint32_t shade = mixed(opaque(layer.top), opaque(layer.bottom), float(y) / pixels.height);
        for (int x = 0; x < pixels.width; ++x) {
            pixels.at(x, y) = mixed(pixels.at(x, y), shade, coverage(box, radius, {x + 0.5f, y + 0.5f}));
        }
    }
}

}  // namespace

Ref<Sprite> makePlate(Size size, float radius, std::initializer_list<PlateLayer> layers) {
    // At density 2 a plate of 240 by 64 is painted as 480 by 128 pixels and shown at half scale.
    const float density = std::clamp(Display::get().frameFor(Stage::get().view).pixelsPerPoint, 1.f, 2.f);
    Pixels pixels(int(std::lround(size.w * density)), int(std::lround(size.h * density)));
    for (const PlateLayer& layer : layers) paintLayer(pixels, layer, radius, density);
    auto plate = make<Sprite>(Frame::fromPixels(std::move(pixels)));
    plate->setScale(1 / density);
    return plate;
}
