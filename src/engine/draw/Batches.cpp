#include "engine/draw/Batches.h"

#include <utility>

namespace engine {

struct Batches::Span {
    float from = 0, to = 0;
    float texelFrom = 0, texelTo = 0;

    void putInOrder() {
        if (from <= to) return;
        std::swap(from, to);
        std::swap(texelFrom, texelTo);
    }

    bool atTrueSize() const { return std::abs(to - from - std::abs(texelTo - texelFrom)) < 0.01f; }

    // Lays texels on pixels. The bias keeps neighbours that all stand on half pixels from rounding apart.
    void snap() {
        const float shift = std::floor(from + 0.52f) - from;
        to = from + shift + std::abs(texelTo - texelFrom);
        from += shift;
    }

    // Answers whether something is left.
    bool cutTo(int begin, int length) {
        const float cutFrom = std::max(from, float(begin)), cutTo = std::min(to, float(begin + length));
        if (!(cutFrom < cutTo)) return false;
        const float texelsPerPixel = (texelTo - texelFrom) / (to - from);
        *this = {cutFrom, cutTo, texelFrom + (cutFrom - from) * texelsPerPixel,
                 texelTo - (to - cutTo) * texelsPerPixel};
        return true;
    }
};

namespace {

// Switching blending off ends a call, which pays only for a large picture.
constexpr float pixelsWorthACall = 128 * 128;

// The item's rectangle in texels; here y goes down, as in the texture.
Rect texelsOf(const DrawList::Item& item, const Pages::Place& place) {
    if (!item.frame) return {place.x, place.y, 1, 1};
    const Frame& frame = *item.frame;
    const auto density = float(frame.image->density);
    const float imageTop = frame.imageOrigin.y + float(frame.image->size.height) / density;
    const float scale = density / float(1 << place.level);
    const Vec2 inImage(item.rect.x - frame.imageOrigin.x, imageTop - item.rect.top());
    return {Vec2(place.x, place.y) + inImage * scale, item.rect.size() * scale};
}

Rect boundsOf(const std::array<Vertex, 4>& corners) {
    const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    const auto [top, bottom] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    return {left, top, right - left, bottom - top};
}

}  // namespace

Transform pointsToPixels(const View& view) {
    return {.a = view.pixelsPerPoint, .d = -view.pixelsPerPoint, .ty = float(view.pixelHeight)};
}

PixelRect pixelsOf(const Rect& points, const View& view) {
    const Rect bounds = pointsToPixels(view).bounds(points);
    const auto within = [](float pixel, int most) { return std::clamp(int(pixel + 0.5f), 0, most); };
    const int left = within(bounds.x, view.pixelWidth), top = within(bounds.y, view.pixelHeight);
    return {left, top, within(bounds.right(), view.pixelWidth) - left, within(bounds.top(), view.pixelHeight) - top};
}

void Batches::reset(PixelSize target) {
    target_ = target;
    cover_.reset(target);
    quads_.clear();
    calls_.clear();
}

void Batches::add(const DrawList::Item& item, const Pages::Place& place, const Transform& toPixels,
                  const PixelRect& clip) {
    if (!place.texture) return;
    const Transform world = toPixels * item.world;
    const Rect &rect = item.rect, texels = texelsOf(item, place);
    const Vec2 topLeft = world.apply({rect.x, rect.top()}), bottomRight = world.apply({rect.right(), rect.y});
    State state{.texture = place.texture,
                .tinted = item.tint != Tint{},
                .role = item.role,
                .depth = item.depth,
                .alphaThreshold = item.alphaThreshold};
    if (world.upright()) {
        const Span across{topLeft.x, bottomRight.x, texels.x, texels.right()};
        const Span down{topLeft.y, bottomRight.y, texels.y, texels.top()};
        state.blended = !place.opaque || item.tint.opacity < 255;
        return addUpright(across, down, clip, state, item.tint);
    }
    const Vec2 topRight = world.apply({rect.right(), rect.top()}), bottomLeft = world.apply(rect.origin());
    const auto color = premultiplied(item.tint);
    state.turned = true;
    state.scissor = clip;
    addQuad({{{topLeft.x, topLeft.y, texels.x, texels.y, color},
              {topRight.x, topRight.y, texels.right(), texels.y, color},
              {bottomRight.x, bottomRight.y, texels.right(), texels.top(), color},
              {bottomLeft.x, bottomLeft.y, texels.x, texels.top(), color}}},
            state);
}

void Batches::addCopy(const Texture& opaque, int x, int y) {
    const auto span = [](int from, int length) { return Span{float(from), float(from + length), 0, float(length)}; };
    addUpright(span(x, opaque.size().width), span(y, opaque.size().height), {0, 0, target_.width, target_.height},
               {.texture = &opaque, .blended = false}, {});
}

void Batches::addUpright(Span across, Span down, const PixelRect& clip, State state, Tint tint) {
    across.putInOrder();
    down.putInOrder();
    if (across.atTrueSize() && down.atTrueSize()) {
        across.snap();
        down.snap();
    }
    if (!across.cutTo(clip.x, clip.width) || !down.cutTo(clip.y, clip.height)) return;
    state.blended |= (across.to - across.from) * (down.to - down.from) < pixelsWorthACall;
    const auto color = premultiplied(tint);
    addQuad({{{across.from, down.from, across.texelFrom, down.texelFrom, color},
              {across.to, down.from, across.texelTo, down.texelFrom, color},
              {across.to, down.to, across.texelTo, down.texelTo, color},
              {across.from, down.to, across.texelFrom, down.texelTo, color}}},
            state);
}

void Batches::addQuad(std::array<Vertex, 4> corners, const State& state) {
    const Cells cells = cover_.cellsOf(boundsOf(corners));
    const int call = callFor(state, cover_.lastCallOn(cells));
    cover_.drawOn(cells, call);
    const PixelSize texture = state.texture->size();
    for (Vertex& corner : corners) {
        corner.u /= float(texture.width);
        corner.v /= float(texture.height);
    }
    quads_.push_back({corners, call, calls_[call].quads++});
}

int Batches::callFor(const State& state, int earliest) {
    for (int call = earliest; call < std::ssize(calls_); ++call)
        if (calls_[call].state == state && calls_[call].quads < quadsPerCall) return call;
    calls_.push_back({state});
    return int(calls_.size()) - 1;
}

void Batches::finish() {
    int quads = 0;
    for (Call& call : calls_) call.firstQuad = std::exchange(quads, quads + call.quads);
    vertices_.resize(4 * quads_.size());
    for (const Quad& quad : quads_)
        std::ranges::copy(quad.corners, &vertices_[4 * (calls_[quad.call].firstQuad + quad.placeInCall)]);
}

}  // namespace engine
