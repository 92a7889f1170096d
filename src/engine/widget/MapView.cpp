/*
 * Turns touches and the wheel into the position and scale of one content node. A touch goes from
 * touchBegan through touchMoved to drag while one finger is down or to pinch while two are, and
 * touchEnded forgets it; the length of `fingers_` tells these cases apart. Timed moves wait in
 * `slide_` and `zoomSlide_` until tick steps them. The offset is written in setOffset and
 * zoomAbout, which report onMove after a real change.
 */
#include "engine/widget/MapView.h"

#include "engine/draw/DrawList.h"
#include "engine/scene/Stage.h"

namespace engine {

namespace {

constexpr float outsideDamping = 0.35f;
constexpr float zoomPerNotch = 1.2f;
constexpr double wheelSeconds = 0.1;

}  // namespace

MapView::MapView(Size size, Ref<Box> content) : Viewport(size, std::move(content)) { anchor = {}; }

void MapView::setOffset(Vec2 offset) {
    if (std::exchange(content_->position, offset) != offset) notify(onMove);
}

void MapView::slideTo(Vec2 target, double seconds) {
    // A running slide is dropped even for a jump, or the next tick would carry the content off
    // again.
    slide_.reset();
    if (seconds <= 0) return setOffset(target);
    slide_ = {offset(), target, seconds};
}

// A view 300 wide over content 400 wide at zoom 2 shows 800, so x may fall to -500. Content
// smaller than the view gives 0, which leaves it no room to move.
Vec2 MapView::minOffset() const {
    const Size shown = contentSize() * zoom();
    return {std::min(size_.w - shown.w, 0.f), std::min(size_.h - shown.h, 0.f)};
}

Vec2 MapView::heldInside(Vec2 offset) const {
    const Vec2 least = minOffset();
    return {std::clamp(offset.x, least.x, 0.f), std::clamp(offset.y, least.y, 0.f)};
}

void MapView::setZoom(float target, double seconds) {
    zoomSlide_.reset();
    zoomPivot_ = middle();
    if (seconds <= 0) return zoomAbout(zoomPivot_, target);
    zoomSlide_ = {zoom(), allowed(target), seconds};
}

void MapView::zoomAbout(Vec2 pivot, float wanted) {
    const float before = zoom();
    content_->setScale(allowed(wanted));
    // The spot of the content under the pivot has to stay there, so its distance from the offset
    // grows with the scale. With the pivot at 100, the offset at -50 and a zoom from 1 to 2, the
    // new offset is 100 - 150 * 2 = -200. Near an edge heldInside may still shift it.
    const Vec2 kept = zoom() != before && before > 0 ? pivot - (pivot - offset()) * (zoom() / before) : offset();
    const Vec2 held = heldInside(kept);
    if (std::exchange(content_->position, held) != held || zoom() != before) notify(onMove);
}

// Content that slides by whole pixels does not shimmer, and a display can keep its ground.
void MapView::drawWithChildren(DrawList& list, const Transform& world) const {
    const float pixel = 1 / list.view().pixelsPerPoint;
    const Vec2 origin = world.apply(offset());
    // The remainder is the signed way to the nearest whole pixel. At 2 pixels a point an origin of
    // 10.3 moves by 0.2 to 10.5. The clip below uses the unshifted `world`, so the edge of the
    // view stays put.
    const Transform toWholePixels{.tx = -std::remainder(origin.x, pixel), .ty = -std::remainder(origin.y, pixel)};
    list.pushClip(world.bounds({{}, size_}));
    Node::drawWithChildren(list, toWholePixels * world);
    list.popClip();
}

void MapView::tick(float dt) {
    if (slide_) {
        const Vec2 next = slide_->step(dt);
        // Cleared before setOffset, so that a new slide started by an onMove listener survives.
        if (slide_->done()) slide_.reset();
        setOffset(next);
    }
    if (zoomSlide_) {
        const float next = zoomSlide_->step(dt);
        if (zoomSlide_->done()) zoomSlide_.reset();
        zoomAbout(zoomPivot_, next);
        zoomed(false);
    }
}

// In the content's own units this falls back to `pinchLength_` once the zoom has followed the
// fingers. If they spread from 100 to 150, pinch multiplies the zoom by 1.5, after which the
// distance reads 100 again.
float MapView::fingerDistance() const {
    return (content_->toLocal(fingers_[0]->position) - content_->toLocal(fingers_[1]->position)).length();
}

Take MapView::touchBegan(const Touch& touch) {
    // A drag under way takes in no second finger, so it cannot turn into a pinch. Up to three
    // touches are held, but three move nothing.
    if (fingers_.size() > 2 || underWay_ || !accepts(touch)) return Take::no;
    fingers_.push_back(&touch);
    if (fingers_.size() == 1) {
        dragging_ = true;
        grip_ = toLocal(touch.position);
        lastWay_ = {};
    } else if (fingers_.size() == 2) {
        dragging_ = false;
        grip_ = toLocal((fingers_[0]->position + touch.position) / 2);
        pinchLength_ = fingerDistance();
    }
    return taken();
}

void MapView::touchMoved(const Touch& touch) {
    // After a pinch `dragging_` stays false until the last finger has lifted, so the one left over
    // does not drag.
    if (fingers_.size() == 1 && dragging_ && mayDrag()) drag();
    if (fingers_.size() == 2 && mayZoom()) pinch();
}

void MapView::drag() {
    const Vec2 finger = toLocal(fingers_[0]->position);
    Vec2 way = finger - grip_;
    if (direction == Direction::horizontal) way.y = 0;
    if (direction == Direction::vertical) way.x = 0;
    // Up to here `grip_` is left alone, so that small steps add up to the whole way since the
    // finger came down.
    if (!underWay_ && !isDrag(way.length())) return;
    if (!underWay_) claimFingers();
    // The step that starts a drag moves nothing, or the content would jump.
    lastWay_ = underWay_ ? resisted(way) : Vec2{};
    underWay_ = true;
    grip_ = finger;
    dragged(lastWay_);
}

void MapView::claimFingers() {
    // The loop runs over a copy, which stays whole even if `fingers_` changes during a claim.
    for (const Ref<const Touch>& finger : std::vector(fingers_)) Stage::get().touches.claim(*finger, *content_);
}

// Content that has been pulled past its edge holds back.
Vec2 MapView::resisted(Vec2 way) const {
    const Vec2 inside = heldInside(offset());
    if (inside.x != offset().x) way.x *= outsideDamping;
    if (inside.y != offset().y) way.y *= direction == Direction::both ? 0 : outsideDamping;
    return way;
}

void MapView::pinch() {
    if (pinchLength_ <= 0) return;  // both fingers came down on one spot
    claimFingers();
    zoomAbout(grip_, zoom() * fingerDistance() / pinchLength_);
    zoomed(true);
}

void MapView::touchEnded(const Touch& touch) {
    std::erase_if(fingers_, [&](const Touch* finger) { return finger == &touch; });
    if (fingers_.size() == 2) pinchLength_ = fingerDistance();  // of three, another pair may be left
    if (fingers_.empty()) dragging_ = underWay_ = false;
    fingerLifted(fingers_.empty());
}

bool MapView::wheelTurned(Vec2 world, float notches) {
    if (!takesTouches || !mayZoom() || !fingers_.empty()) return false;
    // Notches during a running zoom add to its goal, not to the zoom reached so far: two quick
    // ones from 1 aim at 1.44, if `maxZoom` allows it.
    const float target = allowed((zoomSlide_ ? zoomSlide_->to : zoom()) * std::pow(zoomPerNotch, notches));
    if (target == zoom()) return true;
    zoomPivot_ = toLocal(world);
    zoomSlide_ = {zoom(), target, wheelSeconds};
    notify(onWheelZoom);
    return true;
}

}  // namespace engine
