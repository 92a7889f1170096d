#include "ui/UiPainter.h"

namespace art {

Painter makeUiPainter(const std::string& data) {
    return [](Canvas& canvas, const Picture& picture) { return false; };
}

}  // namespace art
