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

    int x = nowhere, y = nowhere;  // of its borders
    PixelSize size;                // these three where it neither fills the screen nor hides
    PixelSize shape;               // of what it shows
    bool maximised = false, fullScreen = false;  // in full screen, the first tells what comes after it
    PixelSize borders{4, 32};  // what the desktop adds to it to fill its place; common ones until they are known

    bool liesOn(const PixelRect& room) const;  // by the middle of its title bar
    void centreIn(const PixelRect& room);
    // The usable part of a screen: what hangs out is moved inside, and what is too large gets the size of a first
    // start.
    void fitInto(const PixelRect& room, Size design);

    std::string toText() const;
    static std::optional<WindowPlace> fromText(const std::string& text);
};

}  // namespace engine
