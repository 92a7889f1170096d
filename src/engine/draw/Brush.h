#pragma once

#include "engine/draw/Batches.h"
#include "engine/draw/Program.h"

namespace engine {

// Turns batches into GL calls.
class Brush {
public:
    explicit Brush(bool inSoftware);
    ~Brush();
    Brush(const Brush&) = delete;
    Brush& operator=(const Brush&) = delete;

    void loadIndices() const;

    void draw(const Batches& batches, const Surface& target) const;
    // The same in steps, for a target that changes between the calls.
    void take(std::span<const Vertex> vertices) const;
    void draw(std::span<const Batches::Call> calls, const Surface& target) const;

    void copy(const Texture& opaque, const Surface& target, const PixelRect& area) const;  // stretched over the area

private:
    const bool inSoftware_;
    Program plain_{Program::Kind::plain}, tinted_{Program::Kind::tinted}, stencil_{Program::Kind::stencil};
    unsigned vertexBuffer_ = 0, indexBuffer_ = 0;
};

}  // namespace engine
