#include "things/ThingPainter.h"

namespace art {

Painter makeThingPainter(const std::string& data) {
    return [](Canvas& canvas, const Picture& picture) { return false; };
}

}  // namespace art
