/*
 * Records what a frame shows as a flat list of items, each stamped with the clip and stencil depth
 * in force when it was written. Those come from a stack of regions whose lowest entry is the
 * screen, so every push needs its popClip. Stencils become items too: openers stand before what
 * they clip, and closers are copied from them when the region is popped. Items that cannot show
 * are dropped on the way in.
 */
#include "engine/draw/DrawList.h"

namespace engine {
namespace {

// Differences below this, in points, cannot be seen.
constexpr float slack = 0.5f;

// Rectangles that only share an edge do not overlap, nor does an empty one with anything.
bool overlap(const Rect& a, const Rect& b) {
    return a.x < b.right() && b.x < a.right() && a.y < b.top() && b.y < a.top() && a.w > 0 && a.h > 0 && b.w > 0 &&
           b.h > 0;
}

Rect around(const Rect& a, const Rect& b) {
    const float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
    return {left, bottom, std::max(a.right(), b.right()) - left, std::max(a.top(), b.top()) - bottom};
}

// With an affine transform the fourth corner follows from these three. A shift of 0.4 points
// passes, one of 0.6 does not.
bool samePlace(const Rect& rect, const Transform& a, const Transform& b) {
    for (const Vec2 corner : {rect.origin(), Vec2(rect.right(), rect.y), Vec2(rect.x, rect.top())}) {
        const Vec2 apart = a.apply(corner) - b.apply(corner);
        if (std::abs(apart.x) > slack || std::abs(apart.y) > slack) return false;
    }
    return true;
}

bool takesShade(const DrawList::Item& item) {
    return item.frame && item.tint == Tint{} && item.shade == Shade::none && item.role == DrawList::Role::shown;
}

}  // namespace

void DrawList::reset(const View& view) {
    view_ = view;
    items_.clear();
    regions_.assign(1, {Rect({}, view.size)});
    groundItems_ = mapItems_ = 0;
}

bool DrawList::usesStencil() const {
    return std::ranges::any_of(items_, [](const Item& item) { return item.role != Role::shown; });
}

void DrawList::picture(const Frame& frame, const Transform& world, Tint tint) { add(&frame, frame.drawn, world, tint); }

void DrawList::picture(const Frame& frame, const Rect& part, const Transform& world, Tint tint) {
    add(&frame, frame.drawn.cutTo(part), world, tint);
}

void DrawList::solid(const Rect& rect, const Transform& world, Tint tint) { add(nullptr, rect, world, tint); }

void DrawList::add(const Frame* frame, const Rect& rect, const Transform& world, Tint tint) {
    // A stencil's shape must not depend on tint; without this, an opener with no opacity would be
    // dropped just below.
    if (inStencil_) tint = {};
    const Region& region = regions_.back();
    if (tint.opacity == 0 || rect.w <= 0 || rect.h <= 0 || world.collapsed()) return;
    if (!overlap(world.bounds(rect), region.rect)) return;
    const Item item{
        .frame = frame, .rect = rect, .world = world, .tint = tint, .clip = region.rect, .depth = region.depth};
    if (tint == nightTint && foldOverlay(item)) return;
    items_.push_back(item);
}

// Only the last item can be the host, so nothing painted in between is passed over. It must show
// the same frame part in the same place under the same clip. A host that already has a shade
// refuses, and the overlay then becomes an item of its own.
bool DrawList::foldOverlay(const Item& overlay) {
    if (items_.empty()) return false;
    Item& host = items_.back();
    if (!takesShade(host) || host.frame != overlay.frame || host.rect != overlay.rect) return false;
    if (host.clip != overlay.clip || host.depth != overlay.depth) return false;
    if (!samePlace(host.rect, host.world, overlay.world)) return false;
    host.shade = Shade::overlay;
    return true;
}

void DrawList::ground(Vec2 origin, const std::function<void()>& paintGround) {
    const auto cuts = [&](const Rect& clip) {
        const Rect shown = clip.cutTo({{}, view_.size});
        return shown.w < view_.size.w - slack || shown.h < view_.size.h - slack;
    };
    // Under a clip or stencil the items are listed as usual, but none are marked as ground.
    if (cuts(regions_.back().rect) || regions_.back().depth > 0) return paintGround();
    // At 2 pixels per point, 64 pixels make a margin of 32 points on each side. The wider region
    // keeps add from dropping items there.
    const float margin = groundMargin / view_.pixelsPerPoint;
    regions_.push_back({{-margin, -margin, view_.size.w + 2 * margin, view_.size.h + 2 * margin}});
    paintGround();
    regions_.pop_back();
    const auto clipped = [&](const Item& item) { return item.role != Role::shown || cuts(item.clip); };
    // The search starts at the front of the list, so an earlier clipped item ends the ground
    // before paintGround's own items. If none is clipped, all items so far are ground.
    groundItems_ = mapItems_ = size_t(std::ranges::find_if(items_, clipped) - items_.begin());
    groundOrigin_ = origin;
}

void DrawList::endMap() {
    if (groundItems_ > 0 && regions_.back().depth == 0) mapItems_ = items_.size();
}

void DrawList::pushClip(const Rect& worldRect) {
    regions_.push_back({regions_.back().rect.cutTo(worldRect), regions_.back().depth});
}

void DrawList::pushStencil(float alphaThreshold, const std::function<void()>& paintStencil) {
    // A stencil within a stencil is not painted, but a region is still pushed so that its popClip
    // finds a match.
    if (inStencil_) return pushClip(regions_.back().rect);
    const size_t first = items_.size();
    inStencil_ = true;
    paintStencil();
    inStencil_ = false;

    const std::span<Item> openers = std::span(items_).subspan(first);
    // Nothing was written, so nothing may show: in an empty region add drops every item.
    if (openers.empty()) return pushClip({});
    Rect reach = openers[0].world.bounds(openers[0].rect);
    for (Item& opener : openers) {
        opener.role = Role::opensStencil;
        opener.alphaThreshold = alphaThreshold;
        reach = around(reach, opener.world.bounds(opener.rect));
    }
    pushClip(reach);
    // The region's rectangle already says all that this opener would, so the item goes and the
    // depth stays.
    if (openers.size() == 1 && !openers[0].frame && openers[0].world.upright()) return items_.pop_back();
    Region& region = regions_.back();
    // The openers keep the outer depth, which they test for, while what follows counts one deeper.
    region = {region.rect, uint8_t(region.depth + 1), first, openers.size()};
}

void DrawList::popClip() {
    const Region region = regions_.back();
    regions_.pop_back();
    if (region.openers == 0) return;
    const size_t end = region.firstOpener + region.openers;
    const bool clippedNothing = items_.size() == end;
    // With nothing between openers and closers, the openers are taken out as well.
    if (clippedNothing) return items_.resize(region.firstOpener);
    for (size_t i = region.firstOpener; i < end; ++i) {
        Item closer = items_[i];
        closer.role = Role::closesStencil;
        // Closers test for the inner depth, where openers tested for the outer one. Frame, place
        // and threshold stay the same, so they reach the same pixels.
        closer.depth = region.depth;
        items_.push_back(closer);
    }
}

}  // namespace engine
