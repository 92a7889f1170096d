#include "figures/FigurePainter.h"

namespace art {

Painter makeFigurePainter(const std::string& data) {
    return [](Canvas& canvas, const Picture& picture) { return false; };
}

}  // namespace art
