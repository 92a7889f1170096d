#pragma once

#include <array>
#include <span>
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

    struct Quad {
        std::array<Vertex, 4> corners;
        State state;
        uint64_t filling = 0;

        PixelRect pixels() const;  // where it may show
    };

    // Steady quads keep to whole pixels and even steps, so that a part of one looks just like the whole.
    explicit Batches(bool steady) : steady_(steady) {}

    void reset(PixelSize target);
    void add(const DrawList::Item& item, const Pages::Place& place, const Transform& toPixels, const PixelRect& clip);
    void addCopy(const Texture& opaque, int x, int y);  // all of it, texel on pixel

    const std::vector<Quad>& quads() const { return quads_; }
    // Whether a part painted alone looks as it does in the whole. Wherever a stencil is attached, a software GL rounds
    // differently.
    bool divisible() const;

    // Gathers the quads, and lays their vertices out call by call.
    void finish();
    void finishWithin(std::span<const PixelRect> areas);  // only what lies in these: from the top down, none overlap

    const std::vector<Vertex>& vertices() const { return vertices_; }
    const std::vector<Call>& calls() const { return calls_; }

private:
    // Along one axis: from where to where a quad reaches on the screen, and in its texture.
    struct Span;
    struct Placed {
        std::array<Vertex, 4> corners;
        int call, placeInCall;
    };

    void addUpright(Span across, Span down, const PixelRect& clip, State state, Tint tint, uint64_t filling);
    void place(std::array<Vertex, 4> corners, const State& state);
    void placePart(const Quad& quad, const PixelRect& part);
    void startCalls();
    void layOut();
    int callFor(const State& state, int earliest);

    const bool steady_;
    PixelSize target_;
    Cover cover_;
    std::vector<Quad> quads_;
    std::vector<Placed> placed_;
    std::vector<Vertex> vertices_;
    std::vector<Call> calls_;
};

}  // namespace engine
