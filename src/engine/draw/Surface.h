#pragma once

#include <functional>

#include "engine/picture/Pixels.h"

namespace engine {

// What GL paints on: a part of the window's own buffer, whose rows count from the bottom, or all of another whose top
// row is the first.
struct Surface {
    PixelSize size;
    unsigned framebuffer = 0;
    int left = 0, bottom = 0;  // in the buffer

    static Surface inWindow(PixelSize window, const PixelRect& area);

    bool isWindow() const { return framebuffer == 0; }
    void bind() const;
    void clear() const;  // the whole buffer, to black
    void cutTo(const PixelRect& scissor) const;

    bool operator==(const Surface&) const = default;
};

// Whether the buffer of the current window stays as it is when `swap` shows it. GL does not promise it, but in software
// the screen mostly gets a copy.
bool windowKeepsPicture(const std::function<void()>& swap);

}  // namespace engine
