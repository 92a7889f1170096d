#pragma once

#include <memory>

namespace engine {

class Step;

// Something that a node does over time. A value: copy it freely, every run starts fresh. Actions.h makes them.
class Action {
public:
    Action() = default;  // does nothing and takes no time
    explicit Action(std::shared_ptr<const Step> model) : model_(std::move(model)) {}

    bool empty() const { return !model_; }
    std::unique_ptr<Step> instantiate() const;

private:
    std::shared_ptr<const Step> model_;
};

}  // namespace engine
