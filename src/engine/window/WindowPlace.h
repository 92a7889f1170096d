#pragma once

#include <optional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/picture/Pixels.h"

namespace engine {

// How a window stands on the desktop, and how the player finds it again.
struct WindowPlace {
    int x = 0, y = 0;  // of its borders
    PixelSize size;    // these three where it neither fills the screen nor hides
    PixelSize shape;   // of what it shows
    bool maximised = false, fullScreen = false;
    PixelSize borders{4, 32};  // what the desktop adds to the size; common ones until they are known

    bool liesOn(const PixelRect& room) const;  // by the middle of its title bar
    void centreIn(const PixelRect& room);
    // The usable part of a screen: what hangs out is moved inside, and what is too large gets the size of a first
    // start.
    void fitInto(const PixelRect& room, Size design);

    std::string toText() const;
    static std::optional<WindowPlace> fromText(const std::string& text);
};

}  // namespace engine
