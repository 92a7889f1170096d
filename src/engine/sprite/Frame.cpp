/*
 * Makes frames from an image, from pixels or from encoded bytes, the latter two by way of
 * fromImage; part and withMesh derive new frames that share the old one's image.
 */
#include "engine/sprite/Frame.h"

namespace engine {

FrameRef Frame::fromImage(ImageRef image, std::string name) {
    const Size size(image->size.width / image->density, image->size.height / image->density);
    return std::make_shared<Frame>(Frame{std::move(name), size, {{}, size}, Mesh::rectangle(size), std::move(image)});
}

FrameRef Frame::fromPixels(Pixels pixels, std::string name) {
    return fromImage(imageInMemory(std::move(pixels)), std::move(name));
}

FrameRef Frame::fromBytes(std::string_view pngOrJpeg, std::string name) {
    constexpr int longestSide = 2048;  // a few bytes can unfold to a gigabyte
    auto pixels = decodePicture(pngOrJpeg, longestSide);
    return pixels ? fromPixels(std::move(*pixels), std::move(name)) : nullptr;
}

FrameRef Frame::part(const Rect& rect) const {
    const Rect kept = drawn.cutTo(rect);
    // All is moved into the part's own box: for a part that starts at (10, 5), an image whose
    // corner was at (0, 0) now begins at (-10, -5).
    return std::make_shared<Frame>(Frame{name, rect.size(), Rect(kept.origin() - rect.origin(), kept.size()),
                                         Mesh::rectangle(rect.size()), image, imageOrigin - rect.origin()});
}

FrameRef Frame::withMesh(Mesh other) const {
    // Works on a copy, since others may hold this frame.
    auto frame = std::make_shared<Frame>(*this);
    frame->mesh = std::move(other);
    return frame;
}

}  // namespace engine
