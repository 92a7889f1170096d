/*
 * A button that shows one picture per state and turns touches into clicks. One finger at a time
 * owns the press, from touchBegan until it is lifted, cancelled or the button is switched on or
 * off; state changes go through setState, which draws nothing itself but tells stateChanged.
 * pressWayOut triggers a button's click without any touch.
 */
#include "engine/widget/Button.h"

#include "engine/draw/DrawList.h"
#include "engine/sprite/Pictures.h"

namespace engine {

Ref<Button> Button::frames(std::string_view normal, std::string_view pressed, std::string_view disabled) {
    const Ref<Button> button = make<Button>();
    button->setPictures(normal, pressed, disabled, PictureSource::frame);
    return button;
}

Ref<Button> Button::files(std::string_view normal, std::string_view pressed, std::string_view disabled) {
    const Ref<Button> button = make<Button>();
    button->setPictures(normal, pressed, disabled, PictureSource::file);
    return button;
}

void Button::setPictures(std::string_view normal, std::string_view pressed, std::string_view disabled,
                         PictureSource source) {
    setPicture(State::normal, normal, source);
    setPicture(State::pressed, pressed, source);
    setPicture(State::disabled, disabled, source);
}

void Button::setPicture(State state, std::string_view name, PictureSource source) {
    if (name.empty()) return setPicture(state, FrameRef{});
    FrameRef found = source == PictureSource::frame ? Pictures::get().frame(name) : Pictures::get().file(name);
    // A name that is not found leaves the normal picture as it was. For the other states it clears
    // the picture, and picture() then falls back to the normal one.
    if (found || state != State::normal) setPicture(state, std::move(found));
}

void Button::setPicture(State state, FrameRef picture) { pictures_[int(state)] = std::move(picture); }

const FrameRef& Button::picture(State state) const {
    return pictures_[int(state)] ? pictures_[int(state)] : pictures_[int(State::normal)];
}

void Button::setEnabled(bool enable) {
    if (enable == enabled()) return;
    // Forgets the press: otherwise lifting the finger later would set a disabled button back to
    // normal, and could click it.
    finger_.reset();
    setState(enable ? State::normal : State::disabled);
}

Size Button::size() const { return picture() ? picture()->size : Size{}; }

Node::Description Button::describe() const { return {picture(state_) ? picture(state_)->name : "", ""}; }

void Button::draw(DrawList& list, const Transform& world) const {
    const Frame* shown = picture(state_).get();
    if (!shown || opacity == 0) return;
    // Puts the picture's middle on the node's, so pictures of different sizes do not jump between
    // states.
    const Vec2 shift = middle() - shown->size.middle();
    list.picture(*shown, world * Transform{1, 0, 0, 1, shift.x, shift.y}, tint());
}

Take Button::touchBegan(const Touch& touch) {
    if (!accepts(touch)) return Take::no;
    // A second finger is answered in the same way but does not take over the press.
    if (!finger_) {
        finger_ = touch.id;
        setState(State::pressed);
    }
    return taken();
}

void Button::touchMoved(const Touch& touch) {
    // Sliding off shows the normal picture but keeps the finger, so sliding back presses again.
    if (finger_ == touch.id) setState(accepts(touch) ? State::pressed : State::normal);
}

void Button::touchEnded(const Touch& touch) {
    if (finger_ != touch.id) return;
    const bool clicked = accepts(touch);  // asked first: the pressed look may be the larger one
    touchCancelled(touch);
    // Comes last, so the handler finds the button released and in its normal state.
    if (clicked) notify(onClick, *this);
}

void Button::touchCancelled(const Touch& touch) {
    if (finger_ != touch.id) return;
    finger_.reset();
    setState(State::normal);
}

void Button::setState(State state) {
    // The new state is in place before stateChanged is called with the old one.
    if (state != state_) stateChanged(std::exchange(state_, state));
}

bool pressWayOut(Node& screen) {
    Button* way = nullptr;
    screen.visitFromFront([&](Node& node) {
        auto* button = dynamic_cast<Button*>(&node);
        // A button that leaves the screen is only a stopgap: the first one found is kept, and
        // gives way to a later one that does not leave it.
        if (!button || !button->isWayOut || (way && button->leavesScreen) || !isReached(*button, screen)) return false;
        way = button;
        return !way->leavesScreen;
    });
    // Called after the walk, so that the handler may change the tree.
    if (way) way->notify(way->onClick, *way);
    return way;
}

}  // namespace engine
