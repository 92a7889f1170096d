#pragma once

#include "engine/picture/Pixels.h"

namespace engine {

// A texture of the present GL context: linear, clamped, without mipmaps.
class Texture {
public:
    // BGRA is how pixels lie in memory, and the only order that a software GL draws quickly.
    enum class Order { bgra, rgba };
    static Order bestOrder();
    static int largestSide();

    Texture(PixelSize size, Order order);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    unsigned id() const { return id_; }
    PixelSize size() const { return size_; }
    void upload(int x, int y, const Pixels& pixels);

private:
    unsigned id_ = 0;
    PixelSize size_;
    Order order_;
};

// From one order to the other.
void swapRedAndBlue(Pixels& pixels);

}  // namespace engine
