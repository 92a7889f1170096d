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
    bool copies() const { return texelTo - texelFrom == to - from; }

    // The bias keeps neighbours that all stand on half pixels from rounding apart.
    static float wholePixel(float place) { return std::floor(place + 0.52f); }

    // Lays texels on pixels.
    void snap() {
        const float shift = wholePixel(from) - from;
        to = from + shift + std::abs(texelTo - texelFrom);
        from += shift;
    }

    // A software GL tells 256 places between two texels. Each pixel takes the middle of one, however GL's sums round.
    // What is stretched widely must not reach beyond its edge.
    void steady() {
        constexpr float places = 256, wide = 0.25f;
        const float exactPace = (texelTo - texelFrom) / (to - from);
        const float paceInPlaces = exactPace * places;
        const float pace = (std::abs(exactPace) < wide ? std::trunc(paceInPlaces) : std::round(paceInPlaces)) / places;
        const float begin = wholePixel(from), end = wholePixel(to), middle = std::floor((begin + end) / 2) + 0.5f;
        const float texel = (std::round((texelFrom + (middle - from) * exactPace) * places) + 0.5f) / places;
        *this = {begin, end, texel - (middle - begin) * pace, texel + (end - middle) * pace};
    }

    static std::array<Vertex, 4> corners(const Span& across, const Span& down, std::array<uint8_t, 4> color) {
        return {{{across.from, down.from, across.texelFrom, down.texelFrom, color},
                 {across.to, down.from, across.texelTo, down.texelFrom, color},
                 {across.to, down.to, across.texelTo, down.texelTo, color},
                 {across.from, down.to, across.texelFrom, down.texelTo, color}}};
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
    quads_.clear();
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
        return addUpright(across, down, clip, state, item.tint, place.filling);
    }
    const Vec2 topRight = world.apply({rect.right(), rect.top()}), bottomLeft = world.apply(rect.origin());
    const auto color = premultiplied(item.tint);
    state.turned = true;
    state.scissor = clip;
    quads_.push_back({{{{topLeft.x, topLeft.y, texels.x, texels.y, color},
                        {topRight.x, topRight.y, texels.right(), texels.y, color},
                        {bottomRight.x, bottomRight.y, texels.right(), texels.top(), color},
                        {bottomLeft.x, bottomLeft.y, texels.x, texels.top(), color}}},
                      state,
                      place.filling});
}

void Batches::addCopy(const Texture& opaque, int x, int y) {
    const auto span = [](int from, int length) { return Span{float(from), float(from + length), 0, float(length)}; };
    addUpright(span(x, opaque.size().width), span(y, opaque.size().height), {0, 0, target_.width, target_.height},
               {.texture = &opaque, .blended = false}, {}, 0);
}

void Batches::addUpright(Span across, Span down, const PixelRect& clip, State state, Tint tint, uint64_t filling) {
    across.putInOrder();
    down.putInOrder();
    if (across.atTrueSize() && down.atTrueSize()) {
        across.snap();
        down.snap();
    }
    if (steady_ && !(across.copies() && down.copies())) {
        across.steady();
        down.steady();
    }
    if (!across.cutTo(clip.x, clip.width) || !down.cutTo(clip.y, clip.height)) return;
    state.blended |= (across.to - across.from) * (down.to - down.from) < pixelsWorthACall;
    const auto color = premultiplied(tint);
    quads_.push_back({Span::corners(across, down, color), state, filling});
}

bool Batches::divisible() const {
    constexpr float mostTexelsPerPixel = 3;  // more would reach over the margins of the pages
    return std::ranges::none_of(quads_, [](const Quad& quad) {
        const Vertex &topLeft = quad.corners[0], &bottomRight = quad.corners[2];
        const float texels = std::abs(bottomRight.u - topLeft.u), pixels = bottomRight.x - topLeft.x;
        return quad.state.turned || quad.state.usesStencil() || texels > mostTexelsPerPixel * pixels;
    });
}

void Batches::finish() {
    startCalls();
    for (const Quad& quad : quads_) place(quad.corners, quad.state);
    layOut();
}

void Batches::finishWithin(std::span<const PixelRect> areas) {
    startCalls();
    for (const Quad& quad : quads_) {
        const Vertex &topLeft = quad.corners[0], &bottomRight = quad.corners[2];
        for (const PixelRect& area : areas) {
            if (float(area.y) >= bottomRight.y) break;
            const bool apart = float(area.y + area.height) <= topLeft.y || float(area.x) >= bottomRight.x ||
                               float(area.x + area.width) <= topLeft.x;
            if (!apart) placePart(quad, area);
        }
    }
    layOut();
}

void Batches::startCalls() {
    cover_.reset(target_);
    calls_.clear();
    placed_.clear();
}

void Batches::placePart(const Quad& upright, const PixelRect& area) {
    const Vertex &topLeft = upright.corners[0], &bottomRight = upright.corners[2];
    Span across{topLeft.x, bottomRight.x, topLeft.u, bottomRight.u},
        down{topLeft.y, bottomRight.y, topLeft.v, bottomRight.v};
    if (across.cutTo(area.x, area.width) && down.cutTo(area.y, area.height))
        place(Span::corners(across, down, topLeft.color), upright.state);
}

void Batches::place(std::array<Vertex, 4> corners, const State& state) {
    const Cells cells = cover_.cellsOf(boundsOf(corners));
    const int call = callFor(state, cover_.lastCallOn(cells));
    cover_.drawOn(cells, call);
    const PixelSize texture = state.texture->size();
    for (Vertex& corner : corners) {
        corner.u /= float(texture.width);
        corner.v /= float(texture.height);
    }
    placed_.push_back({corners, call, calls_[call].quads++});
}

int Batches::callFor(const State& state, int earliest) {
    for (int call = earliest; call < std::ssize(calls_); ++call)
        if (calls_[call].state == state && calls_[call].quads < quadsPerCall) return call;
    calls_.push_back({state});
    return int(calls_.size()) - 1;
}

void Batches::layOut() {
    int quads = 0;
    for (Call& call : calls_) call.firstQuad = std::exchange(quads, quads + call.quads);
    vertices_.resize(4 * placed_.size());
    for (const Placed& quad : placed_)
        std::ranges::copy(quad.corners, &vertices_[4 * (calls_[quad.call].firstQuad + quad.placeInCall)]);
}

}  // namespace engine
