/*
 * Adds growth, a long press and hit testing by shape to the engine's button. Every change of state
 * ends the running timer and restores the size; a press then starts a countdown, which on running
 * out tells the one-time listener and hands over to the repeating one.
 */
#include "foundation/widgets/SmartButton.h"

using namespace engine;

namespace {

constexpr Vec2 pressedGrowth{0.1f, 0.1f};

}  // namespace

Ref<SmartButton> SmartButton::create() { return make<SmartButton>(); }

Ref<SmartButton> SmartButton::create(std::string_view normal, std::string_view selected, std::string_view disabled,
                                     PictureSource source) {
    const Ref<SmartButton> button = create();
    button->setPictures(normal, selected, disabled, source);
    return button;
}

void SmartButton::setIgnoreTransparent(bool on) {
    ignoreTransparent = on;
    // Copies the mesh as it is now, so call this after the pictures are set and again when they
    // change.
    if (on) hitPolygon = picture() ? picture()->mesh : Mesh{};
}

bool SmartButton::hits(Vec2 world) const {
    return covers(world) && (!ignoreTransparent || hitPolygon.contains(toLocal(world)));
}

void SmartButton::stateChanged(State before) {
    cancel(step_);
    // Restoring comes before saving, or a second press in a row would save the enlarged scale as
    // the normal one.
    if (savedScale) scale = *std::exchange(savedScale, std::nullopt);
    if (state() != State::pressed) return;
    if (smartScale) savedScale = std::exchange(scale, scale + pressedGrowth);
    longPressCountdown = longPressTriggerTime;
    step_ = every(0, [this](float dt) { longPressTimer(dt); });
}

void SmartButton::longPressTimer(float dt) {
    // Tested before subtracting: with 1 second and steps of 0.25, four calls use up the time and
    // the fifth starts the long press.
    if (longPressCountdown > 0) {
        longPressCountdown -= dt;
        return;
    }
    // Before the listener is told: if it disables or removes the button, the repeating ends with the press.
    cancel(step_);
    step_ = every(0, [this](float) { longPress(); });
    notify(longPressOnceListener, *this);
}

void SmartButton::longPress() { notify(longPressListener, *this); }
