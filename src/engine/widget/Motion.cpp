/*
 * Tells a drag from a tap by its length in inches, and learns and slows a speed by formulas that
 * go by the time passed, not by the number of frames. follow gathers distance, measure turns it
 * into speed, and step later spends that speed.
 */
#include "engine/widget/Motion.h"

#include "engine/scene/Stage.h"

namespace engine {

namespace {

constexpr float dragInches = 7 / 160.f;
constexpr float speedMemory = 0.04f;  // seconds: a finger that rests before it lifts throws nothing
constexpr float slowestGlide = 30;    // points a second
constexpr float fastestToAim = 250;
constexpr float speedKeptPerTick = 0.95f, ticksPerSecond = 60;

}  // namespace

bool isDrag(float points) { return Stage::get().view.inchesOf(std::abs(points)) >= dragInches; }

void Glide::measure(float dt) {
    if (dt <= 0) return;
    // A running mean: after 0.04 seconds the speed has come 63 percent of the way to the newest
    // value.
    speed_ += (unmeasured_ / dt - speed_) * (1 - std::exp(-dt / speedMemory));
    unmeasured_ = 0;
}

bool Glide::fast() const { return std::abs(speed_) >= slowestGlide; }

bool Glide::tooFastToAim() const { return std::abs(speed_) > fastestToAim && std::abs(gone_) > leastToMiss; }

float Glide::step(float dt) {
    const float rate = std::log(speedKeptPerTick) * ticksPerSecond;
    const float before = speed_;
    speed_ *= std::exp(rate * dt);
    // This is the exact area under the falling speed, so short and long frames add up to the same
    // way. A glide at 1000 points a second would cover about 325 in all.
    const float way = (speed_ - before) / rate;
    gone_ += way;
    return way;
}

}  // namespace engine
