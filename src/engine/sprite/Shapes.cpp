/*
 * Collects tinted rectangles and hands them to the draw list in the order they were added.
 */
#include "engine/sprite/Shapes.h"

#include "engine/draw/DrawList.h"

namespace engine {

Ref<Shapes> Shapes::rectangle(const Rect& rect, Color fill, uint8_t alpha) {
    auto shapes = make<Shapes>();
    shapes->addRectangle(rect, fill, alpha);
    return shapes;
}

// A rectangle at x 10 with width -4 is stored at x 6 with width 4, so the solids never have
// negative sides.
void Shapes::addRectangle(const Rect& rect, Color fill, uint8_t alpha) {
    // A negative side counts from the other corner.
    solids_.push_back(
        {{std::min(rect.x, rect.right()), std::min(rect.y, rect.top()), std::abs(rect.w), std::abs(rect.h)},
         {fill, alpha}});
}

void Shapes::draw(DrawList& list, const Transform& world) const {
    for (const Solid& solid : solids_) list.solid(solid.rect, world, solid.tint * tint());
}

}  // namespace engine
