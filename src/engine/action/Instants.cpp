// Actions that take no time.
#include "engine/action/Actions.h"
#include "engine/action/Step.h"
#include "engine/node/Node.h"

namespace engine {
namespace {

// Done within its first advance and gives back all of dt, so a sequence moves on to its next
// member in the same frame.
class Instant : public StepOf<Instant> {
public:
    explicit Instant(std::function<void(Node&)> edit) : edit_(std::move(edit)) {}

    TimeLeft advance(const Run& run, double dt) override {
        if (edit_) edit_(run.node);
        return dt;
    }

private:
    std::function<void(Node&)> edit_;
};

}  // namespace

// Clones the model each time, so every run has a step of its own. An Action without a model
// becomes an Instant with no edit, and callers need not check for null.
std::unique_ptr<Step> Action::instantiate() const {
    return model_ ? model_->clone() : std::make_unique<Instant>(nullptr);
}

Action change(std::function<void(Node&)> edit) { return Action(std::make_shared<Instant>(std::move(edit))); }

Action call(std::function<void()> callback) {
    // Caught here because the lambda below is not empty itself: it would pass the check in
    // Instant::advance, and the empty callback would throw when called.
    if (!callback) return {};
    return change([callback = std::move(callback)](Node&) { callback(); });
}

Action show() {
    return change([](Node& node) { node.visible = true; });
}

Action hide() {
    return change([](Node& node) { node.visible = false; });
}

Action removeSelf() { return change(&Node::remove); }

Action mirror(bool mirrored) {
    return change([=](Node& node) { node.mirrored = mirrored; });
}

Action setZ(int z) {
    return change([=](Node& node) { node.setZ(z); });
}

}  // namespace engine
