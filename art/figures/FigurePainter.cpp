#include "figures/FigurePainter.h"

#include <memory>

#include "figures/Story.h"

namespace art {

Painter makeFigurePainter(const std::string& data) {
    return [cast = std::make_shared<const Cast>(data)](Canvas& c, const Picture& picture) {
        const Shot* shot = cast->find(picture.name);
        if (!shot || (*shot->figure)["group"] != "family") return false;
        paintFamily(c, *shot);
        return true;
    };
}

}  // namespace art
