/*
 * Fits a remembered window place to the screen that is there now, and turns it into a line of text
 * and back. fromText() refuses numbers that no window could have, and fitInto() then moves,
 * shrinks or centres what is left. Positions are those of the borders' corner while sizes leave
 * the borders out, so the sums here add the borders.
 */
#include "engine/window/WindowPlace.h"

#include <algorithm>
#include <cstdio>

#include "engine/core/Format.h"
#include "engine/window/Letterbox.h"

namespace engine {

bool WindowPlace::liesOn(const PixelRect& room) const {
    // In 64 bits, for x may be any int that a file held. With x -600 and a width of 1280 the
    // middle is 40, still on a screen that begins at 0.
    const int64_t middle = int64_t{x} + size.width / 2;
    return middle >= room.x && middle < room.x + room.width && y >= room.y && y < room.y + room.height;
}

void WindowPlace::centreIn(const PixelRect& room) {
    // A width of 1280 with borders of 4 in a room of 1920 gives x 318.
    x = room.x + (room.width - size.width - borders.width) / 2;
    y = room.y + (room.height - size.height - borders.height) / 2;
}

void WindowPlace::fitInto(const PixelRect& room, Size design) {
    if (maximised && !fullScreen && filled.plausible()) {
        // A shape 1016 high that filled 1048 becomes 1376 high in a room of 1408.
        const PixelSize grown{shape.width + room.width - filled.width, shape.height + room.height - filled.height};
        if (grown.plausible()) shape = grown;
    }
    // The largest x and y at which the window still lies inside with its borders. They fall below
    // the room's own corner when it is too large, and std::clamp must not get such a range.
    const int right = room.x + room.width - size.width - borders.width;
    const int bottom = room.y + room.height - size.height - borders.height;
    const bool fits = size.plausible() && right >= room.x && bottom >= room.y;
    if (fits && liesOn(room)) {
        x = std::clamp(x, room.x, right);
        y = std::clamp(y, room.y, bottom);
        return;
    }
    if (!fits) {
        // Maximised or in full screen, the shape is what will be seen, so it stays.
        if (!maximised && !fullScreen) shape = {int(design.w), int(design.h)};
        size = firstWindowSize(View::fit(shape.width, shape.height, design).size, room.size());
    }
    centreIn(room);
}

std::string WindowPlace::toText() const {
    // fromText() reads the same order. A new number belongs at the end, or older texts would be
    // misread.
    return fillIn("%d %d %d %d %d %d %d %d %d %d %d %d %d %d\n", x, y, size.width, size.height, shape.width,
                  shape.height, int(maximised), int(fullScreen), borders.width, borders.height, filled.width,
                  filled.height, corner.width, corner.height);
}

std::optional<WindowPlace> WindowPlace::fromText(const std::string& text) {
    WindowPlace place;
    int maximised = 0, fullScreen = 0;
    const int read = std::sscanf(text.c_str(), "%d %d %d %d %d %d %d %d %d %d %d %d %d %d", &place.x, &place.y,
                                 &place.size.width, &place.size.height, &place.shape.width, &place.shape.height,
                                 &maximised, &fullScreen, &place.borders.width, &place.borders.height,
                                 &place.filled.width, &place.filled.height, &place.corner.width, &place.corner.height);
    // Older files name neither what it filled nor the borders, or only their sums. Damaged ones would push the window
    // off the screen.
    constexpr int thickest = 200;
    const auto [thinner, thicker] = std::minmax({place.borders.width, place.borders.height});
    // The first eight, up to the full screen, are required. Later ones that are absent keep their
    // defaults, such as borders of 4 by 32.
    if (read < 8 || thinner < 0 || thicker > thickest) return {};
    if (!place.size.plausible() || !place.shape.plausible()) return {};
    // The check above keeps the borders from being negative, as std::clamp needs. If the text
    // names borders of 0 by 0 but no corner, the default 2 by 30 becomes 0 by 0.
    place.corner = {std::clamp(place.corner.width, 0, place.borders.width),
                    std::clamp(place.corner.height, 0, place.borders.height)};
    place.maximised = maximised;
    place.fullScreen = fullScreen;
    return place;
}

}  // namespace engine
