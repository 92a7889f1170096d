/*
 * Moves and zooms a map within bounds taken from the screen's size. Touch handlers from MapView
 * arrive here: drags may run past the bounds if overscroll is allowed, and lifting a finger brings
 * the content back inside. In book mode the content is instead centred again after each zoom and
 * lift.
 */
#include "foundation/widgets/SmartScrollView.h"

#include "engine/scene/Stage.h"

using namespace engine;

namespace {

constexpr float wayKeptPerFrame = 0.9f;
constexpr float overscrollShare = 0.2f;  // of the view, on every side
constexpr double wayBackSeconds = 0.15;

}  // namespace

Ref<SmartScrollView> SmartScrollView::create(Size size, Ref<Box> container) {
    return make<SmartScrollView>(size, container);
}

SmartScrollView::SmartScrollView(Size size, Ref<Box> container) : MapView(size, std::move(container)) {
    minZoom = 0.5f;
    maxZoom = 1.5f;
}

Vec2 SmartScrollView::minContainerOffset() const {
    const Size screen = Stage::get().view.size, shown = contentSize() * zoom();
    const Vec2 corner = toWorld({shown.w, shown.h});
    // Offsets run from this value up to 0. If the content's far corner lies at 1000 on a screen
    // 800 wide, the lowest x is -200; content that ends before the screen's edge gives 0.
    return {std::min(screen.w - corner.x, 0.f), std::min(screen.h - corner.y, 0.f)};
}

void SmartScrollView::setCenter(float seconds) {
    const Vec2 centred = minContainerOffset() * 0.5f;
    // The added term shifts the page by half the screen times the lost zoom and vanishes at zoom
    // 1.
    if (bookMode) return setOffset(centred + Stage::get().view.size.middle() * (1 - zoom()));
    slideTo(centred, seconds);
    setOffset(heldInside(offset()));
}

void SmartScrollView::dragged(Vec2 way) {
    moved = true;
    setOffset(allowOverscroll ? offset() + way : heldInside(offset() + way));
}

void SmartScrollView::zoomed(bool byPinch) {
    if (byPinch && !bookMode) moved = true;
    if (bookMode || zoom() <= minZoom) setCenter(-1);
}

void SmartScrollView::fingerLifted(bool last) {
    moved = false;
    // A drag block set through setCanMove outlasts the lifting of one finger while others remain.
    if (last) moveEnabled = true;
    if (bookMode) return setCenter(-1);
    setOffset(heldInside(offset()));
}

void SmartScrollView::deaccelerateScrolling(float dt) {
    if (dragging()) return;
    const Vec2 margin = allowOverscroll ? Vec2{size().w, size().h} * overscrollShare : Vec2{};
    const Vec2 low = minContainerOffset() - margin, high = margin, next = offset() + lastWay_;
    const bool pinnedX = next.x <= low.x || next.x >= high.x, pinnedY = next.y <= low.y || next.y >= high.y;
    // The decay counts calls, not seconds: a way of 10 falls to 1 or less after 22 calls.
    lastWay_ = lastWay_ * wayKeptPerFrame;
    const bool spent = std::abs(lastWay_.x) <= 1 && std::abs(lastWay_.y) <= 1;

    // Without overscroll, one pinned axis does not end the glide, as the other may still move.
    decelerating = allowOverscroll || !(spent || (pinnedX && pinnedY));
    setOffset(allowOverscroll ? next : heldInside(next));
    // With overscroll, reaching the margin on either axis is enough to slide back inside.
    if (allowOverscroll && (spent || pinnedX || pinnedY)) slideTo(heldInside(next), wayBackSeconds);
}
