// Actions that change a sprite's picture.
#include "engine/action/Actions.h"
#include "engine/action/Step.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"

namespace engine {
namespace {

// Shows pages one after another, each for the same delay. Copies share one read-only list of
// pages, while the time passed and the page shown belong to a single run and are reset in `begin`.
class FlipBook : public StepOf<FlipBook> {
public:
    FlipBook(std::vector<FrameRef> pages, double delay, AfterFrames after)
        : pages_(std::make_shared<std::vector<FrameRef>>(std::move(pages))),
          delay_(exactSeconds(delay)),
          after_(after) {}

    void begin(Node& node) override {
        // Null for a node that is not a sprite; the time then passes without any picture being
        // set.
        sprite_ = dynamic_cast<Sprite*>(&node);
        passed_ = 0;
        shown_ = none;
    }

    TimeLeft advance(const Run&, double dt) override {
        passed_ += dt;
        const int count = int(pages_->size());
        const double left = passed_ - delay_ * count;
        // With 3 pages of 0.1 s, 0.25 s passed gives left = -0.05 and page 2; at 0.32 s the
        // surplus 0.02 goes back to the caller.
        if (left < -timeTolerance) {
            // The tolerance keeps a sum just below a page's start from showing the page before,
            // and the minimum keeps the index inside the list.
            showPage(std::min(int((passed_ + timeTolerance) / delay_), count - 1));
            return std::nullopt;
        }
        showPage(after_ == AfterFrames::showFirst ? 0 : count - 1);
        return left;
    }

private:
    void showPage(int index) {
        if (index == shown_) return;
        shown_ = index;
        if (sprite_ && (*pages_)[index]) sprite_->setPicture((*pages_)[index]);
    }

    std::shared_ptr<const std::vector<FrameRef>> pages_;
    double delay_, passed_ = 0;
    AfterFrames after_;
    Sprite* sprite_ = nullptr;
    int shown_ = none;
};

}  // namespace

Action pictures(std::vector<FrameRef> list, double delay, AfterFrames after) {
    if (list.empty()) return {};
    // Filled from front to back, so a, missing, missing becomes a, a, a. A missing first page
    // stays empty, and `showPage` then leaves the sprite as it is.
    for (size_t i = 1; i < list.size(); ++i)
        if (!list[i]) list[i] = list[i - 1];
    return Action(std::make_shared<FlipBook>(std::move(list), delay, after));
}

Action frames(const std::vector<std::string>& names, double delay, AfterFrames after) {
    std::vector<FrameRef> list;
    for (const std::string& name : names) list.push_back(Pictures::get().frame(name));
    return pictures(std::move(list), delay, after);
}

// One page with no delay ends in its first `advance`, which hands on all the time it was given and
// never reaches the division by the delay.
Action setFrame(std::string_view name) { return pictures({Pictures::get().frame(name)}, 0); }

}  // namespace engine
