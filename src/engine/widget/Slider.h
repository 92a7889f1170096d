#pragma once

#include <optional>
#include <string_view>

#include "engine/sprite/Frame.h"
#include "engine/widget/Box.h"
#include "engine/widget/Widget.h"

namespace engine {

enum class SliderEvent { changed, pressed, released, cancelled };

// A ball that is moved along a bar. It has the size of the bar.
class Slider : public Widget {
public:
    struct Look {
        FrameRef bar, ball;
        FrameRef pressedBall, progress;  // may be null
    };

    static Ref<Slider> frames(std::string_view bar, std::string_view ball);

    explicit Slider(Look look);

    std::function<void(SliderEvent)> onSlide;

    int percent() const { return percent_; }
    void setPercent(int percent);  // held in range; reports `changed` inside the call, if it did
    static constexpr int maxPercent() { return 100; }
    Node& ball() const { return *ball_; }  // for children that ride on it

    Size size() const override { return look_.bar ? look_.bar->size : Size{}; }
    bool hits(Vec2 world) const override { return covers(world) || ball_->covers(world); }
    Description describe() const override { return {look_.bar ? look_.bar->name : "", ""}; }

protected:
    void draw(DrawList& list, const Transform& world) const override;
    Take touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override { letGo(touch, SliderEvent::released); }
    void touchCancelled(const Touch& touch) override { letGo(touch, SliderEvent::cancelled); }

private:
    void letGo(const Touch& touch, SliderEvent how);

    const Look look_;
    const Ref<Box> ball_;
    int percent_ = 0;
    std::optional<int> finger_;
    float grip_ = 0;  // from the middle of the ball to the finger
};

}  // namespace engine
