#pragma once

#include <limits>
#include <optional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/picture/Pixels.h"

namespace engine {

// How a window stands on the desktop, and how the player finds it again.
struct WindowPlace {
    static constexpr int nowhere = std::numeric_limits<int>::min();

    // Where it neither fills the screen nor hides: the corner of its borders, and its own size.
    int x = nowhere, y = nowhere;
    PixelSize size;
    PixelSize borders{4, 32};  // what the desktop adds to the size; common ones until they are known
    PixelSize corner{2, 30};   // as much of them lies left and above

    bool maximised = false, fullScreen = false;  // with both, it is maximised when it leaves the full screen
    PixelSize shape;                             // of what it shows
    PixelSize filled;  // the room that it had when it was maximised: its shape grows and shrinks with that

    bool liesOn(const PixelRect& room) const;  // by the middle of its title bar
    void centreIn(const PixelRect& room);
    // The usable part of a screen: what hangs out is moved inside, and what is too large gets the size of a first
    // start.
    void fitInto(const PixelRect& room, Size design);

    std::string toText() const;
    static std::optional<WindowPlace> fromText(const std::string& text);
};

}  // namespace engine
