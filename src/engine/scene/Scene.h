#pragma once

#include "engine/input/Event.h"
#include "engine/node/Node.h"

namespace engine {

// The root of what is on the screen. At a replacement: leaving() of the old one, entered() of the new one, the
// fade, left() of the old one, arrived() of the new one.
class Scene : public Node {
public:
    virtual void leaving() {}
    virtual void arrived() {}
    virtual void keyReleased(Key key) {}
    virtual void wheelHeard() {}  // whichever node it goes to
};

}  // namespace engine
