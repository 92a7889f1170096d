#pragma once

#include <cmath>
#include <memory>
#include <optional>

#include "engine/action/Ease.h"

namespace engine {

class Node;

// Eighteen frames of 1/60 s are 0.3 s, whichever way their sum was rounded.
inline constexpr double timeTolerance = 1e-7;

// Whole microseconds, so that 0.3f, 0.3 and three times 0.1f are equally long.
inline double exactSeconds(double seconds) { return seconds > 0 ? std::round(seconds * 1e6) / 1e6 : 0; }

// The state of one action under way.
class Step {
public:
    struct Run {
        Node& node;
        const bool& stopped;  // a callback may set it at any time
    };
    using TimeLeft = std::optional<double>;

    virtual ~Step() = default;

    virtual std::unique_ptr<Step> clone() const = 0;
    virtual void ease(Ease curve) {}
    virtual void begin(Node& node) {}  // also anew, for another lap
    // Once it is done, what it did not use of dt.
    virtual TimeLeft advance(const Run& run, double dt) = 0;
};

template <class Self>
class StepOf : public Step {
public:
    std::unique_ptr<Step> clone() const override { return std::make_unique<Self>(static_cast<const Self&>(*this)); }
};

}  // namespace engine
