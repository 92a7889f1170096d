#include "engine/widget/PageView.h"

namespace engine {

namespace {

constexpr float turningShare = 0.2f;  // of the width
constexpr double turnSeconds = 0.2;

}  // namespace

PageView::PageView(Size size) : ScrollView(size, Axis::horizontal) {}

Node* PageView::addPage() {
    pages_.push_back(add(make<Box>(size()), Vec2{size().w * float(pageCount()), 0}));
    setContentSize({size().w * float(pageCount()), size().h});
    return pages_.back();
}

Node* PageView::pageAt(int index) const { return index >= 0 && index < pageCount() ? pages_[index].get() : nullptr; }

void PageView::setPage(int page) {
    // A slider that follows the pages sets the page that is being turned to: that turn goes on.
    if (pageAt(page) && page != page_) turnTo(page, 0);
}

void PageView::turnTo(int page, double seconds) {
    const int before = std::exchange(page_, std::clamp(page, 0, std::max(0, pageCount() - 1)));
    slideTo(size().w * float(page_), seconds);
    if (page_ != before) notify(onTurn, page_);
}

// Pages out of sight cost no drawing.
void PageView::viewChanged() {
    for (const Ref<Node>& page : pages_) page->visible = std::abs(page->position.x - travel()) < size().w - 0.01f;
}

bool PageView::rushesBy() const { return swiped_ && std::abs(travel() - size().w * float(page_)) > leastToMiss; }

void PageView::dragEnded() {
    const float pages = travel() / size().w - float(page_);
    const int turned = int(std::abs(pages) + 1 - turningShare);
    turnTo(page_ + (pages < 0 ? -turned : turned), turnSeconds);
}

// A finger that comes down stops a turn halfway.
void PageView::finishTurn() {
    if (!dragging() && travel() != size().w * float(page_)) turnTo(page_, turnSeconds);
}

void PageView::touchEnded(const Touch& touch) {
    swiped_ = dragging();
    ScrollView::touchEnded(touch);
    finishTurn();
}

void PageView::touchCancelled(const Touch& touch) {
    ScrollView::touchCancelled(touch);
    finishTurn();
}

bool PageView::wheelTurned(Vec2 world, float notches) {
    if (!takesTouches || pageCount() < 2) return false;
    notches_ += notches;
    swiped_ = dragging();
    if (std::abs(notches_) >= 1 && !dragging()) turnTo(page_ + (std::exchange(notches_, 0) < 0 ? 1 : -1), turnSeconds);
    return true;
}

}  // namespace engine
