#include "engine/window/WindowPlace.h"

#include <cstdio>

#include "engine/core/Format.h"

namespace engine {

std::string WindowPlace::toText() const {
    return fillIn("%d %d %d %d %d %d %d %d\n", x, y, size.width, size.height, shape.width, shape.height, int(maximised),
                  int(fullScreen));
}

std::optional<WindowPlace> WindowPlace::fromText(const std::string& text) {
    WindowPlace place;
    int maximised = 0, fullScreen = 0;
    const int read = std::sscanf(text.c_str(), "%d %d %d %d %d %d %d %d", &place.x, &place.y, &place.size.width,
                                 &place.size.height, &place.shape.width, &place.shape.height, &maximised, &fullScreen);
    if (read != 8 || !place.size.plausible() || !place.shape.plausible()) return {};
    place.maximised = maximised;
    place.fullScreen = fullScreen;
    return place;
}

}  // namespace engine
