#include "engine/window/Letterbox.h"

namespace engine {

Letterbox::Letterbox(const View& view, PixelSize window) : window_(window) {
    const Size frame(view.pixelWidth, view.pixelHeight);
    const float scale = std::min(float(window.width) / frame.w, float(window.height) / frame.h);
    const int width = int(std::lround(frame.w * scale)), height = int(std::lround(frame.h * scale));
    area_ = {(window.width - width) / 2, (window.height - height) / 2, width, height};
    const float perPoint = scale * view.pixelsPerPoint;
    toWindow_ = {.a = perPoint, .d = -perPoint, .tx = float(area_.x), .ty = float(area_.y + height)};
}

Vec2 Letterbox::pointAt(Vec2 inWindow) const { return toWindow_.undo(inWindow); }

PixelRect Letterbox::inWindow(const Rect& points) const {
    const Rect bounds = toWindow_.bounds(points);
    return {int(bounds.x), int(bounds.y), int(bounds.w), int(bounds.h)};
}

}  // namespace engine
