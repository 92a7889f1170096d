#pragma once

#include <array>

#include "engine/picture/Mesh.h"
#include "engine/picture/Pixels.h"

// A sheet is a property list and a texture beside it, which "metadata" / "textureFileName" names. "frames" holds one
// dictionary for each frame name. Its values are texts of numbers, in pixels from the top left:
//     size       "width height", untrimmed
//     stored     "x y width height": the part of that which the texture holds; without it, all
//     density    how many pixels make a point; without it, one
//     vertices   "x y x y ..." in points from the lower left, and
//     triangles  "a b c ...": what a touch hits; without them, the rectangle
// with a packed texture:
//     pieces     five places in the file, between which the four levels lie
// with a PNG or JPEG texture, such as an artist's:
//     at         "x y": where the stored part lies in the texture
//     rotated    <true/> when it lies there turned clockwise by a quarter
namespace engine {

struct SheetFrame {
    std::string name;
    PixelSize size;
    PixelRect stored;
    Mesh mesh;
    std::array<uint32_t, levelCount + 1> pieces{};
    PixelRect inTexture;
    bool rotated = false;
    int density = 1;

    bool packed() const { return pieces.back() > 0; }
};

struct SheetFile {
    std::string textureName;
    std::vector<SheetFrame> frames;
};

// Nothing when the file is missing or no sheet. Frames that make no sense are left out.
std::optional<SheetFile> readSheetFile(const std::string& path);
bool writePackedSheetFile(const std::string& path, const SheetFile& sheet);

}  // namespace engine
