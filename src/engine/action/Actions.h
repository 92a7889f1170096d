#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/action/Action.h"
#include "engine/action/Ease.h"
#include "engine/core/Color.h"
#include "engine/core/Geometry.h"
#include "engine/sprite/Frame.h"

// note->run(sequence(wait(0.3), show(), together(moveBy(0.2, {0, 30}), fadeOut(0.2)), removeSelf()));
// Start values are read when a step begins; time left over at its end goes into the next one.
namespace engine {

class Node;

// At once. Callbacks capture `this` or plain pointers, never a Ref to their own node or to one above it.
Action call(std::function<void()> callback);
Action change(std::function<void(Node&)> edit);  // gets the node that runs it
Action show();
Action hide();
Action removeSelf();
Action mirror(bool mirrored);
Action setZ(int z);
Action setFrame(std::string_view name);

// Over time.
Action wait(double seconds);
Action moveTo(double seconds, Vec2 position);
Action moveBy(double seconds, Vec2 distance);
Action bezierTo(double seconds, Vec2 control1, Vec2 control2, Vec2 end);
Action scaleTo(double seconds, float scale);
Action scaleTo(double seconds, float x, float y);
Action rotateTo(double seconds, float degrees);
Action rotateBy(double seconds, float degrees);
Action fadeTo(double seconds, uint8_t opacity);
Action fadeIn(double seconds);
Action fadeOut(double seconds);
Action tintTo(double seconds, Color color);
Action tintBy(double seconds, int red, int green, int blue);
Action tween(double seconds, std::function<void(Node&, float share)> apply);

// On a sprite: each frame for `delay`; a missing one keeps its time and shows the one before.
enum class AfterFrames { keepLast, showFirst };
Action frames(const std::vector<std::string>& names, double delay, AfterFrames after = AfterFrames::keepLast);
Action pictures(std::vector<FrameRef> list, double delay, AfterFrames after = AfterFrames::keepLast);

// Of other actions.
Action ease(Ease curve, const Action& action);  // a group eases each of its members
Action sequence(const std::vector<Action>& steps);
Action together(const std::vector<Action>& members);
Action repeat(uint32_t times, const Action& action);  // 4294967295 times is for ever
Action forever(const Action& action);

template <std::same_as<Action>... More>
Action sequence(const Action& first, const More&... more) {
    return sequence(std::vector<Action>{first, more...});
}
template <std::same_as<Action>... More>
Action together(const Action& first, const More&... more) {
    return together(std::vector<Action>{first, more...});
}

}  // namespace engine
