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
    virtual void keyReleased(Key key) {}  // the back key only where there is no way out to press
    virtual void wheelHeard() {}          // whichever node it goes to
};

}  // namespace engine
