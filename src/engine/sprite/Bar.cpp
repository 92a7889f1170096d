/*
 * Draws a picture in a rectangle whose width follows a percentage, and offers an action that moves
 * this percentage over time.
 */
#include "engine/sprite/Bar.h"

#include "engine/action/Actions.h"
#include "engine/draw/DrawList.h"
#include "engine/sprite/Pictures.h"

namespace engine {

Ref<Bar> Bar::frame(std::string_view name) { return make<Bar>(Pictures::get().frame(name)); }

Ref<Bar> Bar::file(std::string_view path) { return make<Bar>(Pictures::get().file(path)); }

// Written so that the result of 0 / 0 counts as 0 too.
void Bar::setPercent(float percent) { percent_ = percent > 0 ? std::min(percent, 100.f) : 0; }

void Bar::draw(DrawList& list, const Transform& world) const {
    // At 25 percent, a bar 200 wide draws 50; its own size stays 200.
    if (picture()) list.picture(*picture(), {0, 0, size().w * percent_ / 100, size().h}, world, tint());
}

Action progress(double seconds, float from, float to) {
    return tween(seconds, [from, to](Node& node, float share) {
        // On a node that is no bar, the action runs without effect.
        if (auto* bar = dynamic_cast<Bar*>(&node)) bar->setPercent(std::lerp(from, to, share));
    });
}

}  // namespace engine
