/*
 * A list split into pages whose entries are made only when their page is first seen, and a slider
 * that keeps step with it. Turning a page reaches the slider through onTurn; sliding reaches the
 * list through the slider's onPage.
 */
#include "kit/PagedList.h"

#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"
#include "kit/MoneyRow.h"

using namespace engine;

namespace {

constexpr NumberStrip pageStrip{"missing_plist/description_page/num_slider.png", {16, 22}, '0'};

FrameRef sliderPicture(const std::string& name) {
    return Pictures::get().file("missing_plist/description_page/" + name);
}

}  // namespace

PageSlider::PageSlider() : Slider({sliderPicture("slider_bar.png"), sliderPicture("slider_object.png")}) {}

bool PageSlider::init() {
    Sprite* flag = ball().add(make<Sprite>(sliderPicture("slider_num_icon.png")), ball().middle() + Vec2{0, 45});
    number_ = flag->add(pageStrip.make("1"), flag->middle() + Vec2{0, 4});
    number_->anchor = {0.5f, 0.5f};
    onSlide = [this](SliderEvent event) { slid(event); };
    return true;
}

void PageSlider::setPages(int count) {
    visible = count > 0;
    // At least one page, even when hidden, so that the clamp in setPage has a valid range.
    pages_ = std::max(count, 1);
    setPage(page_);
}

void PageSlider::setPage(int page) {
    page_ = std::clamp(page, 0, pages_ - 1);
    showNumber(page_);
    setPercent(percentOf(page_));
}

void PageSlider::showNumber(int page) { number_->setText(std::to_string(page + 1)); }

void PageSlider::slid(SliderEvent event) {
    // Letting go snaps the ball to the exact place of its page.
    if (event == SliderEvent::released || event == SliderEvent::cancelled) return setPage(page_);
    // With 5 pages, 60 percent gives 2.4 and so page 2; 65 percent gives 2.6 and page 3.
    const int nearest = int(std::lround(percent() * (pages_ - 1) / 100.0));
    if (std::exchange(page_, nearest) == nearest) return;
    showNumber(page_);
    notify(onPage, page_);
}

// `perPage` must be above 0. The page count rounds up: 10 entries at 4 a page make 3 pages.
PagedList::PagedList(Size size, int count, int perPage, MakeEntry makeEntry)
    : PageView(size),
      count_(count),
      perPage_(perPage),
      makeEntry_(std::move(makeEntry)),
      filled_((count + perPage - 1) / perPage) {
    for (size_t i = 0; i < filled_.size(); ++i) addPage();
    fill(0);
    onTurn = [this](int turnedTo) {
        // While the ball is dragged the slider already has this page; setting it again would pull
        // the ball from under the finger.
        if (slider_ && slider_->page() != turnedTo) slider_->setPage(turnedTo);
        notify(onPage, turnedTo);
    };
}

PageSlider* PagedList::addSlider(Node& parent, Vec2 at, int z) {
    // `parent` holds the slider, yet slider and list call each other, so neither may be used once
    // the other is gone.
    slider_ = parent.add(make<PageSlider>(), at, z);
    slider_->setPages(pageCount());
    slider_->setPage(page());
    slider_->onPage = [this](int slidTo) { setPage(slidTo); };
    return slider_;
}

void PagedList::viewChanged() {
    PageView::viewChanged();
    for (int index = 0; index < pageCount(); ++index)
        if (pageAt(index)->visible) fill(index);
}

void PagedList::fill(int page) {
    if (!pageAt(page) || filled_[page]) return;
    // Marked before the entries are made, so a call that comes back here meanwhile does not make
    // them twice.
    filled_[page] = true;
    // The last page may be short: of 10 entries at 4 a page, page 2 gets 8 and 9 in slots 0 and 1.
    for (int slot = 0, index = page * perPage_; slot < perPage_ && index < count_; ++slot, ++index)
        makeEntry_(*pageAt(page), index, slot);
}
