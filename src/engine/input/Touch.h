#pragma once

#include <functional>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

// One finger from down to up, in design points. A Ref<const Touch> to it always reads the present place.
struct Touch : Counted {
    int id = 0;
    Vec2 position, previous, start;
};

// A node's answer to a finger coming down. A taker gets all that follows, wherever the finger goes.
enum class Take {
    no,
    share,    // what lies below is asked too
    swallow,  // the search ends
};

struct TouchListener {
    std::function<Take(const Touch&)> began;
    std::function<void(const Touch&)> moved, ended, cancelled;
};

}  // namespace engine
