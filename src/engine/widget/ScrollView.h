#pragma once

#include <optional>

#include "engine/widget/Motion.h"
#include "engine/widget/Viewport.h"

namespace engine {

enum class Axis { horizontal, vertical };

enum class ScrollEvent {
    began,    // the player has started to scroll
    moved,    // by whatever means
    settled,  // a drag, with its glide, or a scroll over time is over
};

// A list that is dragged along one axis and glides on. A drag takes the touch away from the buttons inside, and so does
// a finger that stops a quick glide: it may drag on, but what passes by is not meant.
class ScrollView : public Viewport {
public:
    ScrollView(Size size, Axis axis);

    std::function<void(ScrollEvent)> onScroll;
    float pointsPerNotch = 110;  // of the wheel

    void setSize(Size size);
    void setContentSize(Size size);  // never smaller than the view; puts a vertical list at its top

    // These end a glide or a scroll that is under way.
    void setOffset(Vec2 offset);                              // held between view - content and 0
    void scrollToPercent(float percent, double seconds = 0);  // 0 is the left end, or the top
    void stopScrolling();

    float percent() const;  // 0 when there is nothing to scroll
    bool dragging() const { return dragging_; }

protected:
    // The way that the list has come from its start, and the longest that can be.
    float travel() const;
    float range() const;
    void slideTo(float travel, double seconds);

    virtual bool rushesBy() const;  // too quickly for what passes to be meant
    virtual void viewChanged() {}   // another part of the content shows
    virtual void dragEnded();
    virtual void tapped(Vec2 world) {}

    void tick(float dt) override;
    bool watchesTouches() const override { return true; }
    Take touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    bool wheelTurned(Vec2 world, float notches) override;
    bool wheelTilted(Vec2 world, float notches) override;

private:
    float travelOf(Vec2 worldFrom, Vec2 worldTo) const;
    void setTravel(float travel);
    void place(Vec2 offset);
    void fitContent();

    const Axis axis_;
    Size wantedContent_;
    std::optional<int> finger_;
    bool dragging_ = false, gliding_ = false;
    bool caught_ = false;  // by the finger that is down
    Glide glide_;
    std::optional<Slide<float>> slide_;
};

}  // namespace engine
