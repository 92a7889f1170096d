#pragma once

#include <string>

#include "engine/core/Geometry.h"

namespace engine {

enum class Key { back = 6, enter, backspace, erase, left, right, home, end, selectAll };

// Something that the player did between two frames.
struct Event {
    enum class Kind { down, move, up, wheel, key, text, composing };

    Kind kind = Kind::down;
    int finger = 0;
    Vec2 position;      // design points
    float notches = 0;  // of the wheel; away from the player is positive
    Key key = Key::back;
    std::string text;       // typed, or what the input method is still composing
    bool sideways = false;  // the wheel was tilted, or a touch pad swiped; to the left is positive
};

}  // namespace engine
