#pragma once

#include <functional>

#include "engine/picture/Pixels.h"

namespace engine {

// What GL paints on: the window's own buffer, whose rows count from the bottom, or another whose top row is the first.
struct Surface {
    PixelSize size;
    unsigned framebuffer = 0;

    bool isWindow() const { return framebuffer == 0; }
    void bind() const;
    void clear() const;  // to black

    bool operator==(const Surface&) const = default;
};

// Whether the buffer of the current window stays as it is when `swap` shows it. GL does not promise it, but in software
// the screen mostly gets a copy.
bool windowKeepsPicture(const std::function<void()>& swap);

}  // namespace engine
