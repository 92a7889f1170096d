/*
 * Turns draw items into quads with corners in pixels and texels, and these into draw calls with
 * one vertex array. After reset, add and addCopy gather quads in drawing order; finish places them
 * whole, finishWithin only their parts in given areas. Placing looks for an existing call that the
 * quad can join without going before what it covers, and at the end the vertices are sorted by
 * call. Upright quads are clipped by cutting their corners, turned ones by a scissor in their
 * state. The gathered quads stay as they are until the next reset.
 */
#include "engine/draw/Batches.h"

#include <utility>

namespace engine {

// One axis of an upright quad: a stretch of pixels and the texels shown on it. Across and down are
// handled apart by the same code. After putInOrder the pixels rise; in a mirrored picture the
// texels then fall.
struct Batches::Span {
    float from = 0, to = 0;
    float texelFrom = 0, texelTo = 0;

    void putInOrder() {
        if (from <= to) return;
        std::swap(from, to);
        std::swap(texelFrom, texelTo);
    }

    bool atTrueSize() const { return std::abs(to - from - std::abs(texelTo - texelFrom)) < 0.01f; }
    // Exactly one texel per pixel and not mirrored, so there is no uneven pace to steady.
    bool copies() const { return texelTo - texelFrom == to - from; }

    // The bias keeps neighbours that all stand on half pixels from rounding apart.
    static float wholePixel(float place) { return std::floor(place + 0.52f); }

    // Lays texels on pixels. A smaller level may end amid a texel: half of one shows as a whole.
    void snap() {
        // The length comes from the texels and not from rounding both ends, so that pixels and
        // texels stay equally long: 10.3 to 20.3 with ten texels becomes 10 to 20.
        const float length = wholePixel(std::abs(texelTo - texelFrom));
        from = wholePixel(from);
        to = from + length;
        texelTo = texelFrom + std::copysign(length, texelTo - texelFrom);
    }

    // A software GL tells so many places between two texels.
    static constexpr float places = 256;
    float placesPerPixel() const { return (texelTo - texelFrom) / (to - from) * places; }

    // With whole numbers of places from pixel to pixel, each takes the middle of one, however GL's sums round.
    Span steadyPart(float begin, float end, float pace) const {
        // Anchors the part at the pixel centre nearest its middle, so that straying grows evenly
        // to both ends. For 5 texels on 10 pixels the pace is 128: the centre 5.5 gets place
        // 704.5, and the first pixel's centre 64.5. Each centre thus falls half way between two
        // whole places.
        const float middle = std::floor((begin + end) / 2) + 0.5f;
        const float place = std::round(texelFrom * places + (middle - from) * placesPerPixel()) + 0.5f;
        return {begin, end, (place - (middle - begin) * pace) / places, (place + (end - middle) * pace) / places};
    }

    // On a long way two such paces take turns, for one would lead to the texels of other pictures. What is stretched
    // widely must not reach beyond its edge: it keeps to the slower.
    template <class Take>
    void takeSteadyParts(Take take) const {
        // The pace comes from the unrounded span, while the parts cover whole pixels.
        const float begin = wholePixel(from), end = wholePixel(to), exactPace = placesPerPixel();
        const bool wide = std::abs(exactPace) < places / 4;
        const float pace = wide ? std::trunc(exactPace) : std::round(exactPace), error = exactPace - pace;
        const float astray = std::abs(error) * (end - begin) / 2;  // at both ends, with that pace all the way
        // One texel across 512 pixels has 0.5 places per pixel, so its pace is 0 and it strays by
        // 128. That is under 0.55 * 256 = 140.8, and it stays one part.
        const float mostAstray = (wide ? 0.55f : 0.4f) * places;   // a plain colour, half a texel astray, stays whole
        if (astray <= mostAstray) return take(steadyPart(begin, end, pace));

        // The other pace sets in just as often as neither may lead farther; the first begins and ends the way.
        const float otherPace = pace + std::copysign(1.f, error), share = 1 - std::abs(error);
        // At 100.3 places per pixel over 1000 pixels, pace 100 would stray by 150, more than
        // 102.4. The share is 0.7 and turns becomes 1, with a period of about 588: pixels 0 to 412
        // go at 100, 412 to 588 at 101, and 588 to 1000 at 100. As steadyPart anchors each part
        // anew, the errors do not add up.
        const float turns = std::ceil(share * (astray / mostAstray - 1));
        const float period = (end - begin) / (turns + share);
        for (float turn = 0, turnBegin = begin; turn <= turns; ++turn) {
            const float change = std::round(begin + (turn + share) * period);
            const float turnEnd = std::round(begin + (turn + 1) * period);
            take(steadyPart(turnBegin, change, pace));
            // The last turn has no second half: turns + share periods fill the way, so its change
            // is already the end.
            if (turn < turns) take(steadyPart(change, turnEnd, otherPace));
            turnBegin = turnEnd;
        }
    }

    // Goes round from the top left by way of the top right. Other methods rely on corners 0 and 2
    // being top left and bottom right.
    static std::array<Vertex, 4> corners(const Span& across, const Span& down, std::array<uint8_t, 4> color) {
        return {{{across.from, down.from, across.texelFrom, down.texelFrom, color},
                 {across.to, down.from, across.texelTo, down.texelFrom, color},
                 {across.to, down.to, across.texelTo, down.texelTo, color},
                 {across.from, down.to, across.texelFrom, down.texelTo, color}}};
    }

    // Answers whether something is left.
    bool cutTo(int begin, int length) {
        const float cutFrom = std::max(from, float(begin)), cutTo = std::min(to, float(begin + length));
        // Written as a negation so that a NaN also counts as nothing left.
        if (!(cutFrom < cutTo)) return false;
        // The test above rules out a length of 0. Pixels 0 to 10 with texels 0 to 20, cut to 2 to
        // 6, keep texels 4 to 12.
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
    // Without a frame there is only a plain colour, taken from a single texel.
    if (!item.frame) return {place.x, place.y, 1, 1};
    const Frame& frame = *item.frame;
    const auto density = float(frame.image->density);
    const float imageTop = frame.imageOrigin.y + float(frame.image->size.height) / density;
    // Each level halves the scale: density 2 at level 1 gives one texel per point.
    const float scale = density / float(1 << place.level);
    const Vec2 inImage(item.rect.x - frame.imageOrigin.x, imageTop - item.rect.top());
    return {Vec2(place.x, place.y) + inImage * scale, item.rect.size() * scale};
}

// A picture that lies on its side, or upside down, a software GL takes for an upright one, which looks different under
// a scissor. It is turned on by less than anybody sees.
Vec2 awayFromUpright(Vec2 side) {
    constexpr float hair = 1 / 64.f;
    // A part of the side under 1/64 pixel ends up between 1/64 and 3/64.
    return std::min(std::abs(side.x), std::abs(side.y)) < hair ? side + Vec2(2 * hair, 2 * hair) : side;
}

// In pixels y goes down, so the rectangle's y is its upper edge and top() its lower one. An
// upright quad needs only two corners, since addUpright has put them in order.
Rect boundsOf(const std::array<Vertex, 4>& corners, bool turned) {
    const Vertex &topLeft = corners[0], &bottomRight = corners[2];
    if (!turned) return {topLeft.x, topLeft.y, bottomRight.x - topLeft.x, bottomRight.y - topLeft.y};
    const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    const auto [top, bottom] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    return {left, top, right - left, bottom - top};
}

// Rectangles that lie apart give a width or height of 0, never less.
PixelRect common(const PixelRect& a, const PixelRect& b) {
    const int left = std::max(a.x, b.x), top = std::max(a.y, b.y);
    const int right = std::min(a.x + a.width, b.x + b.width), bottom = std::min(a.y + a.height, b.y + b.height);
    return {left, top, std::max(right - left, 0), std::max(bottom - top, 0)};
}

}  // namespace

Transform pointsToPixels(const View& view) {
    // Flips y: with 2 pixels per point and a height of 200, y = 30 lands on pixel 140.
    return {.a = view.pixelsPerPoint, .d = -view.pixelsPerPoint, .ty = float(view.pixelHeight)};
}

PixelRect pixelsOf(const Rect& points, const View& view) {
    const Rect bounds = pointsToPixels(view).bounds(points);
    // Edges are rounded, not sizes, so that rectangles with a common edge still meet without a gap
    // or overlap.
    const auto within = [](float pixel, int most) { return std::clamp(int(pixel + 0.5f), 0, most); };
    const int left = within(bounds.x, view.pixelWidth), top = within(bounds.y, view.pixelHeight);
    return {left, top, within(bounds.right(), view.pixelWidth) - left, within(bounds.top(), view.pixelHeight) - top};
}

PixelRect Batches::Quad::pixels() const {
    const Rect bounds = boundsOf(corners, state.turned);
    const int left = int(bounds.x), top = int(bounds.y);
    // Pixels covered in part count too: 10.2 to 12.1 gives 10 to 13. A turned quad keeps its full
    // corners, so its scissor must still be applied.
    const PixelRect pixels{left, top, int(std::ceil(bounds.right())) - left, int(std::ceil(bounds.top())) - top};
    return state.turned ? common(pixels, state.scissor) : pixels;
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
        // Under a mirroring transform the ends come in falling order; addUpright sorts them
        // together with their texels.
        const Span across{topLeft.x, bottomRight.x, texels.x, texels.right()};
        const Span down{topLeft.y, bottomRight.y, texels.y, texels.top()};
        state.blended = !place.opaque || item.tint.opacity < 255;
        return addUpright(across, down, clip, state, item.tint, place.filling);
    }
    const Vec2 bottomLeft = world.apply(rect.origin());
    // The same side serves the top and the bottom edge, so the quad stays a parallelogram after
    // the nudge.
    const Vec2 side = awayFromUpright(world.apply({rect.right(), rect.top()}) - topLeft);
    const auto color = premultiplied(item.tint);
    state.turned = true;
    state.scissor = clip;
    quads_.push_back({{{{topLeft.x, topLeft.y, texels.x, texels.y, color},
                        {topLeft.x + side.x, topLeft.y + side.y, texels.right(), texels.y, color},
                        {bottomLeft.x + side.x, bottomLeft.y + side.y, texels.right(), texels.top(), color},
                        {bottomLeft.x, bottomLeft.y, texels.x, texels.top(), color}}},
                      state,
                      place.filling});
}

void Batches::addCopy(const Texture& opaque, int x, int y) {
    const auto span = [](int from, int length) { return Span{float(from), float(from + length), 0, float(length)}; };
    // The texels match the pixels one to one, so this goes through addUpright in one piece.
    addUpright(span(x, opaque.size().width), span(y, opaque.size().height), {0, 0, target_.width, target_.height},
               {.texture = &opaque, .blended = false}, {}, 0);
}

void Batches::addUpright(Span across, Span down, const PixelRect& clip, State state, Tint tint, uint64_t filling) {
    across.putInOrder();
    down.putInOrder();
    // Both axes must be at true size before either is snapped; a stretched picture keeps its exact
    // place here.
    if (across.atTrueSize() && down.atTrueSize()) {
        across.snap();
        down.snap();
    }
    const auto push = [&, color = premultiplied(tint)](Span column, Span row) {
        // Cutting here leaves the clip out of the state, so that upright quads with different
        // clips can share a call.
        if (!column.cutTo(clip.x, clip.width) || !row.cutTo(clip.y, clip.height)) return;
        quads_.push_back({Span::corners(column, row, color), state, filling});
        // Judged by what is left after the cut: an opaque piece of 100 by 100 is blended after
        // all, and can then join a blended call. What needed blending before keeps it.
        quads_.back().state.blended |= (column.to - column.from) * (row.to - row.from) < pixelsWorthACall;
    };
    if (!steady_ || (across.copies() && down.copies())) return push(across, down);
    // Every column meets every row, so two columns and three rows make six quads at most.
    across.takeSteadyParts(
        [&](const Span& column) { down.takeSteadyParts([&](const Span& row) { push(column, row); }); });
}

bool Batches::divisible() const {
    constexpr float mostTexelsPerPixel = 3;  // more would reach over the margins of the pages
    return std::ranges::none_of(quads_, [](const Quad& quad) {
        // Upright quads have rising pixels, so only the texels need abs: 400 texels on 100 pixels
        // are more than 3 * 100, and the answer is no.
        const Vertex &topLeft = quad.corners[0], &bottomRight = quad.corners[2];
        const float texels = std::abs(bottomRight.u - topLeft.u), pixels = bottomRight.x - topLeft.x;
        return quad.state.usesStencil() || (!quad.state.turned && texels > mostTexelsPerPixel * pixels);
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
        const PixelRect pixels = quad.pixels();
        for (const PixelRect& area : areas) {
            // Relies on areas sorted by y: once one begins below the quad, the later ones do too.
            // A quad that reaches into several areas is placed once for each.
            if (area.y >= pixels.y + pixels.height) break;
            const bool apart = area.y + area.height <= pixels.y || area.x >= pixels.x + pixels.width ||
                               area.x + area.width <= pixels.x;
            if (!apart) placePart(quad, common(pixels, area));
        }
    }
    layOut();
}

void Batches::startCalls() {
    // The cover holds indices into calls_, so the two must start afresh together.
    cover_.reset(target_);
    calls_.clear();
    placed_.clear();
}

void Batches::placePart(const Quad& quad, const PixelRect& part) {
    if (quad.state.turned) {
        State underScissor = quad.state;  // a cut would move its slanting edges
        underScissor.scissor = part;
        return place(quad.corners, underScissor);
    }
    const Vertex &topLeft = quad.corners[0], &bottomRight = quad.corners[2];
    Span across{topLeft.x, bottomRight.x, topLeft.u, bottomRight.u},
        down{topLeft.y, bottomRight.y, topLeft.v, bottomRight.v};
    if (across.cutTo(part.x, part.width) && down.cutTo(part.y, part.height))
        place(Span::corners(across, down, topLeft.color), quad.state);
}

void Batches::place(std::array<Vertex, 4> corners, const State& state) {
    // The order matters: the cells are asked for their last call before this quad is entered
    // there.
    const Cells cells = cover_.cellsOf(boundsOf(corners, state.turned));
    const int call = callFor(state, cover_.lastCallOn(cells));
    cover_.drawOn(cells, call);
    const PixelSize texture = state.texture->size();
    // Texels become fractions of the texture only here, on a copy of the corners; the cuts before
    // this still count in texels.
    for (Vertex& corner : corners) {
        corner.u /= float(texture.width);
        corner.v /= float(texture.height);
    }
    // The count before the increment is the quad's place within its call.
    placed_.push_back({corners, call, calls_[call].quads++});
}

// No call before earliest may be used, or the quad would be drawn under what it should cover. With
// call 0 in this state and call 1 in another, an earliest of 0 joins call 0, while an earliest of
// 1 opens call 2. Full calls are passed over.
int Batches::callFor(const State& state, int earliest) {
    for (int call = earliest; call < std::ssize(calls_); ++call)
        if (calls_[call].state == state && calls_[call].quads < quadsPerCall) return call;
    calls_.push_back({state});
    return int(calls_.size()) - 1;
}

void Batches::layOut() {
    int quads = 0;
    // A running sum: calls of 3, 1 and 2 quads begin at quads 0, 3 and 4. Each call's vertices
    // thus lie together, although its quads may have been placed between those of others.
    for (Call& call : calls_) call.firstQuad = std::exchange(quads, quads + call.quads);
    vertices_.resize(4 * placed_.size());
    for (const Placed& quad : placed_)
        std::ranges::copy(quad.corners, &vertices_[4 * (calls_[quad.call].firstQuad + quad.placeInCall)]);
}

}  // namespace engine
