#pragma once

#include <string>
#include <vector>

#include "engine/picture/Palette.h"
#include "engine/picture/SheetFile.h"

namespace engine {

// Collects frames and writes them as a sheet: the property list and, beside it, its packed texture.
class SheetWriter {
public:
    struct Options {
        Mesh mesh;         // what a touch hits; without one, the rectangle
        bool trim = true;  // store only what is not transparent
        Tolerance tolerance;
        int density = 1;  // pixels to a point
    };

    // Packs at once, so that a large sheet is never in memory whole. Frames with equal pixels share them.
    void add(const std::string& name, const Pixels& untrimmed, const Options& options);

    // The same frames give the same bytes. Answers false when a file cannot be written.
    bool write(const std::string& plistPath) const;

private:
    const SheetFrame* twinOf(const SheetFrame& frame, std::string_view fullPiece) const;

    std::vector<SheetFrame> frames_;
    std::string texture_;
};

}  // namespace engine
