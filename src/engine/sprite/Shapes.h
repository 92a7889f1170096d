#pragma once

#include "engine/node/Node.h"

namespace engine {

// Solid rectangles. The node has no size; its colour and opacity apply to all of them.
class Shapes : public Node {
public:
    static Ref<Shapes> rectangle(const Rect& rect, Color fill = white, uint8_t alpha = 255);

    void addRectangle(const Rect& rect, Color fill = white, uint8_t alpha = 255);
    void erase() { solids_.clear(); }

protected:
    void draw(DrawList& list, const Transform& world) const override;

private:
    struct Solid {
        Rect rect;
        Tint tint;
    };

    std::vector<Solid> solids_;
};

}  // namespace engine
