#include "buildings/BuildingPainter.h"

namespace art {

Painter makeBuildingPainter(const std::string& data) {
    return [](Canvas& canvas, const Picture& picture) { return false; };
}

}  // namespace art
