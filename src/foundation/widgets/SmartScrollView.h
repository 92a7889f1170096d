#pragma once

#include "engine/widget/MapView.h"

// The view that carries the town map: its bounds are measured against the screen, and tutorials can hold it still.
class SmartScrollView : public engine::MapView {
public:
    static engine::Ref<SmartScrollView> create(engine::Size size = {200, 200},
                                               engine::Ref<engine::Box> container = nullptr);

    SmartScrollView(engine::Size size, engine::Ref<engine::Box> container);

    bool moved = false;         // the present touch has dragged or pinched
    bool decelerating = false;  // deaccelerateScrolling is at work
    bool allowOverscroll = true;
    bool takesSecondClick = true;  // false: the last click has changed what the next one on its spot would do

    bool takesSecondClickOn(const engine::Node& first) const override { return takesSecondClick && this == &first; }

    void setCanMove(bool can) { moveEnabled = can; }  // stops drags until the last finger has lifted
    void setTutorBlock(bool block) { tutorBlocked = block; }
    void setBook() { bookMode = true; }
    void setCenter(float seconds);  // at once unless above 0

    engine::Vec2 minContainerOffset() const;
    engine::Vec2 maxContainerOffset() const { return {}; }
    engine::Vec2 minOffset() const override { return minContainerOffset(); }

    // One frame of gliding on after a drag, for an owner that wants it: a release alone leaves the content still.
    void deaccelerateScrolling(float dt);

protected:
    bool mayDrag() const override { return !tutorBlocked && moveEnabled && !bookMode; }
    bool mayZoom() const override { return !tutorBlocked; }
    void dragged(engine::Vec2 way) override;
    void zoomed(bool byPinch) override;
    void fingerLifted(bool last) override;

private:
    bool moveEnabled = true, tutorBlocked = false, bookMode = false;
};
