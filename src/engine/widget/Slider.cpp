/*
 * Keeps a whole percent and places a ball along the bar to match. touchBegan gives one finger the
 * hold, touchMoved turns its place into a percent for setPercent, and letGo ends the hold with the
 * event it is given. The `ball_` node carries position and size, while draw paints the picture for
 * it.
 */
#include "engine/widget/Slider.h"

#include "engine/draw/DrawList.h"
#include "engine/sprite/Pictures.h"

namespace engine {

namespace {

Transform centring(const Frame& picture, Size box) {
    // Brings both middles together: a picture 60 wide in a box 100 wide moves 20 to the right.
    const Vec2 shift = box.middle() - picture.size.middle();
    return {1, 0, 0, 1, shift.x, shift.y};
}

}  // namespace

Ref<Slider> Slider::frames(std::string_view bar, std::string_view ball) {
    return make<Slider>(Look{Pictures::get().frame(bar), Pictures::get().frame(ball)});
}

Slider::Slider(Look look) : look_(std::move(look)), ball_(make<Box>(look_.ball ? look_.ball->size : Size{})) {
    // Anchored at its middle, the ball stands with its middle on the end of the bar at 0 and at
    // 100, so half of it juts out.
    ball_->anchor = {0.5f, 0.5f};
    ball_->position = {0, middle().y};
    addPart(ball_);
}

void Slider::setPercent(int percent) {
    const int before = std::exchange(percent_, std::clamp(percent, 0, maxPercent()));
    ball_->position.x = size().w * float(percent_) / float(maxPercent());
    if (percent_ != before) notify(onSlide, SliderEvent::changed);
}

void Slider::draw(DrawList& list, const Transform& world) const {
    if (look_.bar) list.picture(*look_.bar, world, tint());
    if (look_.progress && percent_ > 0) {
        const Size whole = look_.progress->size;
        const Rect part{0, 0, whole.w * float(percent_) / float(maxPercent()), whole.h};
        list.picture(*look_.progress, part, world * centring(*look_.progress, size()), tint());
    }
    const FrameRef& ball = finger_ && look_.pressedBall ? look_.pressedBall : look_.ball;
    if (ball && ball_->visible) {
        list.picture(*ball, world * ball_->transform() * centring(*ball, ball_->size()), tint());
    }
}

Take Slider::touchBegan(const Touch& touch) {
    if (!accepts(touch)) return Take::no;
    if (finger_) return taken();
    finger_ = touch.id;
    // A ball that is gripped off its middle must not jump. On a bar 200 wide with the ball at 100,
    // a finger at 106 gives a grip of 6, and touchMoved gets (106 - 6) / 200, still 50 percent. A
    // finger beside the ball draws its middle there at once.
    grip_ = ball_->covers(touch.position) ? toLocal(touch.position).x - ball_->position.x : 0;
    notify(onSlide, SliderEvent::pressed);
    // Comes after the report, so listeners hear `pressed` before the first `changed`.
    touchMoved(touch);
    return taken();
}

void Slider::touchMoved(const Touch& touch) {
    if (finger_ != touch.id || size().w <= 0) return;
    const float share = std::clamp((toLocal(touch.position).x - grip_) / size().w, 0.f, 1.f);
    setPercent(int(std::lround(share * float(maxPercent()))));
}

void Slider::letGo(const Touch& touch, SliderEvent how) {
    if (finger_ != touch.id) return;
    finger_.reset();
    notify(onSlide, how);
}

}  // namespace engine
