/*
 * Fits a design's frame into a window, converts between design points and window pixels, and
 * chooses the first window size and the pixels to draw on. Width and height share one scale, set
 * by the tightest limit.
 */
#include "engine/window/Letterbox.h"

namespace engine {

Letterbox::Letterbox(const View& view, PixelSize window) : window_(window) {
    const Size frame(view.pixelWidth, view.pixelHeight);
    const float scale = std::min(float(window.width) / frame.w, float(window.height) / frame.h);
    const int width = int(std::lround(frame.w * scale)), height = int(std::lround(frame.h * scale));
    area_ = {(window.width - width) / 2, (window.height - height) / 2, width, height};
    const float perPoint = scale * view.pixelsPerPoint;
    // Points count upwards and window pixels downwards, hence the negative d and the start at the
    // area's lower edge.
    toWindow_ = {.a = perPoint, .d = -perPoint, .tx = float(area_.x), .ty = float(area_.y + height)};
}

Vec2 Letterbox::pointAt(Vec2 inWindow) const { return toWindow_.undo(inWindow); }

PixelRect Letterbox::inWindow(const Rect& points) const {
    const Rect bounds = toWindow_.bounds(points);
    return {int(bounds.x), int(bounds.y), int(bounds.w), int(bounds.h)};
}

PixelSize firstWindowSize(Size design, PixelSize room) {
    constexpr float share = 0.86f;
    float scale = share * std::min(float(room.width) / design.w, float(room.height) / design.h);
    // A design of 800 by 600 in 1920 by 1080 gives 0.86 * 1.8 = 1.548, floored to 1.5: 1200 by
    // 900.
    if (scale > 1) scale = std::floor(scale * 4) / 4;
    return {int(std::lround(design.w * scale)), int(std::lround(design.h * scale))};
}

View onPixels(View view, PixelSize area, PixelSize most, int longestSide) {
    const float pixels = float(area.width) * float(area.height);
    // The root turns a ratio of areas into one of sides: 8 million pixels where 2 million are
    // allowed give 0.5.
    const float shrink = std::min({1.f, std::sqrt(float(most.width) * float(most.height) / std::max(pixels, 1.f)),
                                   float(longestSide) / float(std::max({area.width, area.height, 1}))});
    view.pixelWidth = std::max(1, int(std::lround(float(area.width) * shrink)));
    view.pixelHeight = std::max(1, int(std::lround(float(area.height) * shrink)));
    // The larger of the two, so that rounding leaves no row unpainted.
    view.pixelsPerPoint = std::max(float(view.pixelWidth) / view.size.w, float(view.pixelHeight) / view.size.h);
    return view;
}

}  // namespace engine
