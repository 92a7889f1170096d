#pragma once

#include <optional>

#include "engine/draw/Surface.h"
#include "engine/draw/Texture.h"

namespace engine {

// The colour buffer that is painted on, top row first. Its stencil is attached only on demand, for the mere presence
// of one slows a software GL down.
class Canvas {
public:
    explicit Canvas(PixelSize size);
    ~Canvas();

    const Texture& texture() const { return *texture_; }
    PixelSize size() const { return texture_->size(); }

    Surface surface() const { return {size(), plain_}; }
    Surface withClearedStencil();
    Pixels read() const;

private:
    unsigned newFramebuffer() const;

    std::optional<Texture> texture_;
    unsigned plain_ = 0, stencilled_ = 0, stencil_ = 0;
};

}  // namespace engine
