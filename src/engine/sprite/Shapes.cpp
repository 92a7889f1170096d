#include "engine/sprite/Shapes.h"

#include "engine/draw/DrawList.h"

namespace engine {
namespace {

uint8_t times(uint8_t a, uint8_t b) { return uint8_t((a * b + 127) / 255); }

Tint times(Tint a, Tint b) {
    return {{times(a.color.r, b.color.r), times(a.color.g, b.color.g), times(a.color.b, b.color.b)},
            times(a.opacity, b.opacity)};
}

}  // namespace

Ref<Shapes> Shapes::rectangle(const Rect& rect, Color fill, uint8_t alpha) {
    auto shapes = make<Shapes>();
    shapes->addRectangle(rect, fill, alpha);
    return shapes;
}

void Shapes::addRectangle(const Rect& rect, Color fill, uint8_t alpha) {
    // A negative side counts from the other corner.
    solids_.push_back(
        {{std::min(rect.x, rect.right()), std::min(rect.y, rect.top()), std::abs(rect.w), std::abs(rect.h)},
         {fill, alpha}});
}

void Shapes::draw(DrawList& list, const Transform& world) const {
    for (const Solid& solid : solids_) list.solid(solid.rect, world, times(solid.tint, tint()));
}

}  // namespace engine
