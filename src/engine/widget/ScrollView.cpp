/*
 * Moves the content along one axis by drag, glide or timed slide. touchMoved feeds its steps to
 * `glide_` and setTravel, and after the lift dragEnded decides whether tick carries the list on.
 * New positions pass through place, which clamps them and reports a change. Of `dragging_`,
 * `slide_` and `gliding_`, tick serves the first that holds.
 */
#include "engine/widget/ScrollView.h"

#include "engine/scene/Stage.h"

namespace engine {

namespace {

constexpr double wheelSeconds = 0.12;

}  // namespace

ScrollView::ScrollView(Size size, Axis axis) : Viewport(size), axis_(axis) {}

void ScrollView::setSize(Size size) {
    // Read before `size_` changes, because travel is worked out from it.
    const float before = travel();
    size_ = size;
    fitContent();
    setTravel(before);
    // Called outright, since place is silent when the offset stays the same, though a new size can
    // bring other content into view.
    viewChanged();
}

void ScrollView::setContentSize(Size size) {
    wantedContent_ = size;
    fitContent();
    setTravel(axis_ == Axis::vertical ? 0 : travel());
    viewChanged();
}

void ScrollView::fitContent() {
    content_->extent = {std::max(wantedContent_.w, size_.w), std::max(wantedContent_.h, size_.h)};
}

void ScrollView::setOffset(Vec2 offset) {
    stopScrolling();
    place(offset);
}

void ScrollView::scrollToPercent(float percent, double seconds) { slideTo(range() * percent / 100, seconds); }

void ScrollView::stopScrolling() {
    if (!gliding_ && !slide_) return;
    // Both are cleared before the report, so a listener that calls this again finds nothing to
    // stop.
    gliding_ = false;
    slide_.reset();
    notify(onScroll, ScrollEvent::settled);
}

float ScrollView::percent() const { return range() > 0 ? 100 * travel() / range() : 0; }

// A vertical list starts at its top: with content 1000 high in a view of 400 the range is 600, the
// top shows at an offset of -600, and travel is then 0.
float ScrollView::travel() const { return axis_ == Axis::horizontal ? -offset().x : range() + offset().y; }

float ScrollView::range() const {
    return axis_ == Axis::horizontal ? contentSize().w - size_.w : contentSize().h - size_.h;
}

void ScrollView::slideTo(float target, double seconds) {
    if (seconds <= 0) {
        stopScrolling();
        return setTravel(target);
    }
    gliding_ = false;
    // The goal is clamped here, or the list would stand at its edge until the rest of the time had
    // run out.
    slide_ = {travel(), std::clamp(target, 0.f, range()), seconds};
}

void ScrollView::setTravel(float travel) {
    place(axis_ == Axis::horizontal ? Vec2{-travel, offset().y} : Vec2{offset().x, travel - range()});
}

void ScrollView::place(Vec2 wanted) {
    // fitContent keeps the content at least as large as the view, so the lower bound is never
    // above 0, as std::clamp requires.
    const Vec2 held{std::clamp(wanted.x, size_.w - contentSize().w, 0.f),
                    std::clamp(wanted.y, size_.h - contentSize().h, 0.f)};
    if (held == offset()) return;
    content_->position = held;
    viewChanged();
    notify(onScroll, ScrollEvent::moved);
}

void ScrollView::tick(float dt) {
    if (dragging_) {
        glide_.measure(dt);
    } else if (slide_) {
        setTravel(slide_->step(dt));
        // A listener called by setTravel may have stopped the slide, so `slide_` is tested anew;
        // the glide below does the same.
        if (slide_ && slide_->done()) stopScrolling();
    } else if (gliding_) {
        const float target = travel() + glide_.step(dt);
        setTravel(target);
        if (gliding_ && (!glide_.fast() || target <= 0 || target >= range())) stopScrolling();
    }
}

float ScrollView::travelOf(Vec2 worldFrom, Vec2 worldTo) const {
    const Vec2 way = toLocal(worldTo) - toLocal(worldFrom);
    return axis_ == Axis::horizontal ? -way.x : way.y;
}

Take ScrollView::touchBegan(const Touch& touch) {
    if (!accepts(touch)) return Take::no;
    if (!finger_) {
        finger_ = touch.id;
        // Has to be asked before stopScrolling, which ends the glide it looks at.
        caught_ = rushesBy();
        if (caught_) Stage::get().touches.claim(touch, *this);
        stopScrolling();
    }
    return taken();
}

void ScrollView::touchMoved(const Touch& touch) {
    if (finger_ != touch.id || !takesTouches) return;
    if (!dragging_) {
        // With nothing to scroll the touch stays with what is inside, which may be another list.
        if (range() <= 0 || !isDrag(travelOf(touch.start, touch.position))) return;
        dragging_ = true;
        glide_ = {};
        slide_.reset();
        Stage::get().touches.claim(touch, *this);
        notify(onScroll, ScrollEvent::began);
    }
    // Just the latest step counts. The way up to the drag threshold is not made good, so the
    // content does not jump.
    const float way = travelOf(touch.previous, touch.position);
    glide_.follow(way);
    setTravel(travel() + way);
}

void ScrollView::touchEnded(const Touch& touch) {
    if (finger_ != touch.id) return;
    finger_.reset();
    if (std::exchange(dragging_, false)) return dragEnded();
    if (!caught_ && !isDrag((touch.position - touch.start).length())) tapped(touch.position);
}

void ScrollView::touchCancelled(const Touch& touch) {
    if (finger_ != touch.id) return;
    finger_.reset();
    // With the speed forgotten, dragEnded starts no glide here.
    glide_ = {};
    if (std::exchange(dragging_, false)) dragEnded();
}

bool ScrollView::rushesBy() const { return gliding_ && glide_.tooFastToAim(); }

void ScrollView::dragEnded() {
    gliding_ = glide_.fast();
    // With a glide to follow, `settled` waits until tick stops it.
    if (!gliding_) notify(onScroll, ScrollEvent::settled);
}

bool ScrollView::wheelTurned(Vec2 world, float notches) {
    if (!takesTouches || range() <= 0) return false;
    if (finger_) return true;
    notify(onScroll, ScrollEvent::began);
    // Builds on the goal of a running scroll: at 110 points a notch, two quick turns of -1 from 0
    // aim at 220, within the range.
    slideTo((slide_ ? slide_->to : travel()) - notches * pointsPerNotch, wheelSeconds);
    return true;
}

bool ScrollView::wheelTilted(Vec2 world, float notches) {
    return axis_ == Axis::horizontal && wheelTurned(world, notches);
}

}  // namespace engine
