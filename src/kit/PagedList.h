#pragma once

#include <functional>

#include "engine/sprite/Digits.h"
#include "engine/widget/PageView.h"
#include "engine/widget/Slider.h"

// A bar whose ball carries a page number. Pages count from 0, and show from 1.
class PageSlider : public engine::Slider {
public:
    PageSlider();
    bool init();

    // The player has slid to another page. For a list without pages, replace `onSlide` and use `showNumber`.
    std::function<void(int page)> onPage;

    void setPages(int count);  // without any it hides
    int page() const { return page_; }
    void setPage(int page);
    void showNumber(int page);

private:
    void slid(engine::SliderEvent event);
    int percentOf(int page) const { return pages_ > 1 ? 100 * page / (pages_ - 1) : 0; }

    engine::Digits* number_ = nullptr;
    int pages_ = 1, page_ = 0;
};

// Entries on pages, and a slider that stays in step with them. A page is filled when it first comes into view.
class PagedList : public engine::PageView {
public:
    using MakeEntry = std::function<void(engine::Node& page, int index, int slot)>;  // adds and places it

    PagedList(engine::Size size, int count, int perPage, MakeEntry makeEntry);

    std::function<void(int page)> onPage;

    PageSlider* addSlider(engine::Node& parent, engine::Vec2 at, int z);

private:
    void viewChanged() override;
    void fill(int page);

    const int count_, perPage_;
    const MakeEntry makeEntry_;
    std::vector<bool> filled_;
    engine::Ref<PageSlider> slider_;
};
