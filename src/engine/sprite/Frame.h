#pragma once

#include <memory>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/picture/Mesh.h"
#include "engine/picture/Pixels.h"

namespace engine {

class Frame;
using FrameRef = std::shared_ptr<const Frame>;

// One picture: a frame of a sheet, an image file or pixels from memory. Whoever holds it can draw it, also after
// its sheet was dropped.
class Frame {
public:
    static FrameRef fromPixels(Pixels pixels, std::string name = "");

    std::string name;
    Size size;   // untrimmed
    Rect drawn;  // the part of it that is stored
    Mesh mesh;   // from the sheet, else two triangles over the whole size
};

}  // namespace engine
