#pragma once

#include "engine/widget/ScrollView.h"

namespace engine {

// Pages side by side, turned by a swipe or the wheel; `takesTouches` switches both off.
class PageView : public ScrollView {
public:
    explicit PageView(Size size);

    std::function<void(int page)> onTurn;  // whenever the page changes, also by setPage

    Node* addPage();  // a plain node of the view's size, to be filled
    Node* pageAt(int index) const;
    int pageCount() const { return int(pages_.size()); }
    int page() const { return page_; }
    void setPage(int page);  // jumps; one that does not exist changes nothing

protected:
    bool rushesBy() const override;
    void viewChanged() override;
    void dragEnded() override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    bool wheelTurned(Vec2 world, float notches) override;

private:
    void turnTo(int page, double seconds);
    void finishTurn();

    std::vector<Ref<Node>> pages_;
    int page_ = 0;
    bool swiped_ = false;  // the last turn
    float notches_ = 0;    // touch pads turn the wheel by fractions
};

}  // namespace engine
