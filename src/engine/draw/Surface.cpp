/*
 * Turns rectangles counted from the top into GL's viewport and scissor, which count from the
 * bottom in a window.
 */
#include "engine/draw/Surface.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <array>

namespace engine {

Surface Surface::inWindow(PixelSize window, const PixelRect& area) {
    // In a window 600 high, an area at y 20 with height 500 begins 80 above the lower edge.
    return {.size = area.size(), .left = area.x, .bottom = window.height - area.y - area.height};
}

void Surface::bind() const {
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glViewport(left, bottom, size.width, size.height);
}

void Surface::clear() const {
    bind();
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void Surface::cutTo(const PixelRect& scissor) const {
    const auto& [x, y, width, height] = scissor;
    glScissor(left + x, isWindow() ? bottom + size.height - y - height : y, width, height);
}

// Several times, for a window may have several buffers.
bool windowKeepsPicture(const std::function<void()>& swap) {
    // Red alternates so that a second buffer swapped in shows the opposite value of the round
    // before and fails the test.
    return std::ranges::all_of(std::array{1, 0, 1, 0}, [&](int red) {
        glClearColor(float(red), 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
        swap();
        std::array<uint8_t, 4> pixel{};
        glReadPixels(0, 0, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel.data());
        return pixel[0] == 255 * red;
    });
}

}  // namespace engine
