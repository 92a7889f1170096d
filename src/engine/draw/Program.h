#pragma once

#include "engine/draw/Surface.h"

namespace engine {

// A GL program for textured quads whose vertices are given in pixels from the top left.
class Program {
public:
    enum class Kind {
        plain,    // the texture as it is: the cheapest
        tinted,   // times the vertex colour
        stencil,  // only texels with an alpha above the threshold
    };

    explicit Program(Kind kind);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    void use(const Surface& target, float alphaThreshold = 0) const;
    static void readVerticesFrom(int first);  // of the bound buffer

private:
    unsigned id_;
    int scale_, threshold_;
};

}  // namespace engine
