#pragma once

#include "engine/draw/Batches.h"
#include "engine/draw/Program.h"

// The yardstick of a frame: the triangles of its list in their order, night as second copies, from one texture in
// one call, on a buffer with depth and stencil. Its GL objects end with their context.
class PlainDrawing {
public:
    PlainDrawing();
    ~PlainDrawing();

    void take(const engine::DrawList& list);
    void draw() const;  // and wait until it is done
    int quadCount() const { return int(vertices_.size() / 4); }

private:
    void add(const engine::DrawList::Item& item, engine::Tint tint);

    engine::View view_;
    engine::Texture page_, target_;
    engine::Program program_{engine::Program::Kind::tinted};
    unsigned framebuffer_ = 0, depthAndStencil_ = 0, buffers_[2] = {};
    std::vector<engine::Vertex> vertices_;
    std::vector<uint16_t> indices_;
};
