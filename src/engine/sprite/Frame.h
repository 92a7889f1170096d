#pragma once

#include <memory>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/picture/Mesh.h"
#include "engine/sprite/Image.h"

namespace engine {

class Frame;
using FrameRef = std::shared_ptr<const Frame>;

// One picture: a frame of a sheet, an image file or pixels from memory. Whoever holds it can draw it, also after
// its sheet was dropped.
class Frame {
public:
    static FrameRef fromImage(ImageRef image, std::string name = "");
    static FrameRef fromPixels(Pixels pixels, std::string name = "");
    // What a server has sent; null when that is no picture, or larger than a screen needs.
    static FrameRef fromBytes(std::string_view pngOrJpeg, std::string name = "");

    // Other frames on the same pixels.
    FrameRef part(const Rect& rect) const;  // of the untrimmed box, from its lower left corner
    FrameRef withMesh(Mesh other) const;

    std::string name;
    Size size;   // untrimmed
    Rect drawn;  // the part of it that is stored
    Mesh mesh;   // from the sheet, else two triangles over the whole size
    ImageRef image;
    Vec2 imageOrigin;  // where the image's lower left corner lies in the box
};

}  // namespace engine
