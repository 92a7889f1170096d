#include "land/LandPainter.h"

namespace art {

Painter makeLandPainter(const std::string& data) {
    return [](Canvas& canvas, const Picture& picture) { return false; };
}

}  // namespace art
