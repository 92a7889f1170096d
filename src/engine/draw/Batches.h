#pragma once

#include <array>
#include <vector>

#include "engine/draw/Cover.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Pages.h"
#include "engine/draw/Vertex.h"

namespace engine {

Transform pointsToPixels(const View& view);  // counted from the top left
PixelRect pixelsOf(const Rect& points, const View& view);

// The items of a draw list as quads in pixels from the top left, gathered into few calls: a quad joins the earliest
// call of its kind that comes after all that lies beneath it.
// A software GL fills upright rectangles several times faster than triangles, but only in calls that hold nothing
// else, stay on the screen and are short: the quads and calls are cut to fit that.
class Batches {
public:
    static constexpr int quadsPerCall = 170;

    struct State {
        const Texture* texture = nullptr;
        bool tinted = false, blended = true, turned = false;
        PixelRect scissor;  // only turned quads need one
        DrawList::Role role = DrawList::Role::shown;
        uint8_t depth = 0;
        float alphaThreshold = 0;

        bool operator==(const State&) const = default;
        bool usesStencil() const { return depth > 0 || role != DrawList::Role::shown; }
    };
    struct Call {
        State state;
        int firstQuad = 0, quads = 0;
    };

    void reset(PixelSize target);
    void add(const DrawList::Item& item, const Pages::Place& place, const Transform& toPixels, const PixelRect& clip);
    void addCopy(const Texture& opaque, int x, int y);  // all of it, texel on pixel
    void finish();                                      // lays the vertices out call by call

    const std::vector<Vertex>& vertices() const { return vertices_; }
    const std::vector<Call>& calls() const { return calls_; }

private:
    // Along one axis: from where to where a quad reaches on the screen, and in its texture.
    struct Span;
    struct Quad {
        std::array<Vertex, 4> corners;
        int call, placeInCall;
    };

    void addUpright(Span across, Span down, const PixelRect& clip, State state, Tint tint);
    void addQuad(std::array<Vertex, 4> corners, const State& state);
    int callFor(const State& state, int earliest);

    PixelSize target_;
    Cover cover_;
    std::vector<Quad> quads_;
    std::vector<Vertex> vertices_;
    std::vector<Call> calls_;
};

}  // namespace engine
