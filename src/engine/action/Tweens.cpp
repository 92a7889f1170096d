// Actions that change a value over time.
#include "engine/action/Actions.h"
#include "engine/action/Step.h"
#include "engine/node/Node.h"

namespace engine {
namespace {

// Reads one member of the node when it begins, and from then on hands it to `write` with the share of the way.
template <class Member, class Write>
class Tween : public StepOf<Tween<Member, Write>> {
public:
    Tween(double seconds, Member Node::*member, Write write)
        : seconds_(exactSeconds(seconds)), member_(member), write_(std::move(write)) {}

    void ease(Ease curve) override { curve_ = curve; }

    // Reads the start value here and not in the constructor, so a later lap goes on from where the
    // node is by then: a moveBy of 10 repeated twice ends 20 away.
    void begin(Node& node) override {
        passed_ = 0;
        start_ = node.*member_;
    }

    Step::TimeLeft advance(const Step::Run& run, double dt) override {
        passed_ += dt;
        // A tween of 0 seconds is done in its first advance, so the division below is not reached
        // with 0. The last share is exactly 1, whatever the curve.
        const bool done = passed_ >= seconds_ - timeTolerance;
        write_(run.node, start_, done ? 1.f : eased(curve_, float(passed_ / seconds_)));
        // With 0.28 of 0.3 s passed and dt 0.05, 0.03 is left over. The result can be below 0 by
        // up to timeTolerance; a following step then starts that much earlier, so rounding does
        // not add up along a sequence.
        return done ? Step::TimeLeft(passed_ - seconds_) : std::nullopt;
    }

private:
    double seconds_, passed_ = 0;
    Member Node::*member_;
    Member start_{};
    Write write_;
    Ease curve_ = Ease::linear;
};

template <class Member, class Write>
Action tweenFrom(double seconds, Member Node::*member, Write write) {
    return Action(std::make_shared<Tween<Member, Write>>(seconds, member, std::move(write)));
}

// `valueAt(start, share)` answers the member's value on the way.
template <class Member, class ValueAt>
Action tweenOf(double seconds, Member Node::*member, ValueAt valueAt) {
    return tweenFrom(seconds, member,
                     [=](Node& node, Member start, float share) { node.*member = valueAt(start, share); });
}

// The end is met exactly.
template <class T>
T mix(T from, T to, float share) {
    // Without the special case rounding could miss the goal: in float, from 1e8 to 1 the sum would
    // come out as 0.
    return share == 1 ? to : from + (to - from) * share;
}

// Takes ints because the goal may lie outside a byte. From 200 to 300, half the way gives 250, and
// from a share of 0.55 on it stays at 255. Clamping has to come before the cast, which is
// undefined for a float out of range.
uint8_t mixByte(int from, int to, float share) {
    return uint8_t(std::clamp(std::round(mix<float>(from, to, share)), 0.f, 255.f));
}

}  // namespace

Action tween(double seconds, std::function<void(Node&, float)> apply) {
    // Tween needs some member to read at its start. The tag is merely a stand-by for that: its
    // value is ignored and nothing is written to it here.
    return tweenFrom(seconds, &Node::tag,
                     [apply = std::move(apply)](Node& node, int, float share) { apply(node, share); });
}

Action wait(double seconds) {
    return tweenFrom(seconds, &Node::tag, [](Node&, int, float) {});
}

Action moveTo(double seconds, Vec2 position) {
    return tweenOf(seconds, &Node::position, [=](Vec2 start, float share) { return mix(start, position, share); });
}

// Each frame writes start plus a share of the distance, not a small step onto the current
// position. Other changes to the position meanwhile are overwritten, so two of these running
// together do not add up.
Action moveBy(double seconds, Vec2 distance) {
    return tweenOf(seconds, &Node::position, [=](Vec2 start, float share) { return start + distance * share; });
}

// A cubic curve whose control points are positions like `end`, not offsets from the start. At t
// 0.5 the four points weigh 0.125, 0.375, 0.375 and 0.125; at t 1 only `end` is left.
Action bezierTo(double seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return tweenOf(seconds, &Node::position, [=](Vec2 start, float t) {
        const float u = 1 - t;
        return start * (u * u * u) + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + end * (t * t * t);
    });
}

Action scaleTo(double seconds, float scale) { return scaleTo(seconds, scale, scale); }

Action scaleTo(double seconds, float x, float y) {
    return tweenOf(seconds, &Node::scale, [=](Vec2 start, float share) { return mix(start, {x, y}, share); });
}

// Goes straight from number to number and does not look for the shorter turn: from 350 to 10 it
// turns back by 340 degrees.
Action rotateTo(double seconds, float degrees) {
    return tweenOf(seconds, &Node::rotation, [=](float start, float share) { return mix(start, degrees, share); });
}

Action rotateBy(double seconds, float degrees) {
    return tweenOf(seconds, &Node::rotation, [=](float start, float share) { return start + degrees * share; });
}

Action fadeTo(double seconds, uint8_t opacity) {
    return tweenOf(seconds, &Node::opacity, [=](uint8_t start, float share) { return mixByte(start, opacity, share); });
}

// Starts from the opacity the node has at that moment, not from 0, so a node that is already
// opaque shows no change.
Action fadeIn(double seconds) { return fadeTo(seconds, 255); }

Action fadeOut(double seconds) { return fadeTo(seconds, 0); }

Action tintTo(double seconds, Color color) {
    return tweenOf(seconds, &Node::color, [=](Color start, float share) {
        return Color{mixByte(start.r, color.r, share), mixByte(start.g, color.g, share),
                     mixByte(start.b, color.b, share)};
    });
}

// The amounts may be negative. Each channel is clamped, so a tint cannot always be taken back: red
// 200 plus 100 ends at 255, and minus 100 then gives 155.
Action tintBy(double seconds, int red, int green, int blue) {
    return tweenOf(seconds, &Node::color, [=](Color start, float share) {
        return Color{mixByte(start.r, start.r + red, share), mixByte(start.g, start.g + green, share),
                     mixByte(start.b, start.b + blue, share)};
    });
}

}  // namespace engine
