#pragma once

#include <optional>
#include <string>

#include "engine/picture/Pixels.h"

namespace engine {

// How a window stands on the desktop, and how the player finds it again.
struct WindowPlace {
    int x = 0, y = 0;
    PixelSize size;   // these three where it neither fills the screen nor hides
    PixelSize shape;  // of what it shows
    bool maximised = false, fullScreen = false;

    std::string toText() const;
    static std::optional<WindowPlace> fromText(const std::string& text);
};

}  // namespace engine
