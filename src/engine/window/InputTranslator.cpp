#include "engine/window/InputTranslator.h"

#include <SDL_clipboard.h>
#include <SDL_events.h>
#include <SDL_version.h>

#include <memory>
#include <utility>

namespace engine {
namespace {

using Kind = Event::Kind;

Event keyEvent(Key key) { return {.kind = Kind::key, .key = key}; }

// A swipe on a touch pad is never quite straight: the longer way counts.
std::optional<Event> wheelEvent(const SDL_MouseWheelEvent& wheel, Vec2 pointer) {
    const bool sideways = std::abs(wheel.preciseX) > std::abs(wheel.preciseY);
    const float notches = sideways ? -wheel.preciseX : wheel.preciseY;
    if (notches == 0) return {};
    return Event{.kind = Kind::wheel, .position = pointer, .notches = notches, .sideways = sideways};
}

std::optional<Key> keyOf(const SDL_Keysym& symbol) {
    if (symbol.mod & KMOD_CTRL) return symbol.sym == SDLK_a ? std::optional(Key::selectAll) : std::nullopt;
    switch (symbol.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return symbol.mod & KMOD_ALT ? std::nullopt : std::optional(Key::enter);
    case SDLK_BACKSPACE: return Key::backspace;
    case SDLK_DELETE: return Key::erase;
    case SDLK_LEFT: return Key::left;
    case SDLK_RIGHT: return Key::right;
    case SDLK_HOME: return Key::home;
    case SDLK_END: return Key::end;
    default: return {};
    }
}

bool asksToPaste(const SDL_KeyboardEvent& key) {
    return key.type == SDL_KEYDOWN && key.keysym.sym == SDLK_v && key.keysym.mod & KMOD_CTRL;
}

std::string taken(char* fromSdl) {
    const std::unique_ptr<char, void (*)(void*)> text(fromSdl, SDL_free);
    return text ? text.get() : "";
}

}  // namespace

std::optional<Event> InputTranslator::translate(const SDL_Event& event, const Letterbox& box) {
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
    case SDL_MOUSEMOTION: return mouse(event, box);
    case SDL_MOUSEWHEEL: return wheelEvent(event.wheel, pointer_);
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION: return finger(event, box);
    case SDL_KEYDOWN:
    case SDL_KEYUP: return key(event);
    case SDL_TEXTINPUT: return text(Kind::text, event.text.text);
    case SDL_TEXTEDITING: return text(Kind::composing, event.edit.text);
#if SDL_VERSION_ATLEAST(2, 0, 22)
    case SDL_TEXTEDITING_EXT: return text(Kind::composing, taken(event.editExt.text));  // a long one
#endif
    case SDL_WINDOWEVENT: return window(event);
    default: return {};
    }
}

void InputTranslator::setTyping(bool typing) {
    if (std::exchange(typing_, typing) == typing) return;
    composed_.clear();
    keyboardIsAway_ = false;
}

std::optional<Event> InputTranslator::mouse(const SDL_Event& event, const Letterbox& box) {
    if (event.type == SDL_MOUSEMOTION) {
        pointer_ = box.pointAt({event.motion.x, event.motion.y});
        if (!mouseHeld_) return {};
        return Event{.kind = Kind::move, .position = pointer_};
    }
    const bool down = event.type == SDL_MOUSEBUTTONDOWN;
    if (event.button.button == SDL_BUTTON_X1 && !down) return keyEvent(Key::back);
    if (event.button.button != SDL_BUTTON_LEFT || std::exchange(mouseHeld_, down) == down) return {};
    pointer_ = box.pointAt({event.button.x, event.button.y});
    return Event{.kind = down ? Kind::down : Kind::up, .position = pointer_};
}

std::optional<Event> InputTranslator::finger(const SDL_Event& event, const Letterbox& box) {
    const SDL_TouchFingerEvent& touch = event.tfinger;
    noteLostFingers(event);
    if (event.type == SDL_FINGERDOWN) fingers_[touch.fingerId] = ++lastFinger_;
    const auto known = fingers_.find(touch.fingerId);
    if (known == fingers_.end()) return {};

    const Kind kind = event.type == SDL_FINGERDOWN ? Kind::down : event.type == SDL_FINGERUP ? Kind::up : Kind::move;
    const Vec2 inWindow(touch.x * float(box.window().width), touch.y * float(box.window().height));
    const Event translated{.kind = kind, .finger = known->second, .position = box.pointAt(inWindow)};
    if (kind == Kind::up) fingers_.erase(known);
    return translated;
}

// When a Wayland desktop takes all fingers for a gesture of its own, SDL may never lift them. It learns of it when the
// number of one comes again: it lifts that one just before it comes down, or not even then.
void InputTranslator::noteLostFingers(const SDL_Event& event) {
    constexpr Uint32 atOnce = 5;  // milliseconds
    const SDL_TouchFingerEvent& touch = event.tfinger;
    // One that the player lifts presses no more. In a slow frame it may come down at once, too.
    if (event.type == SDL_FINGERUP && touch.pressure > 0) lifted_ = {touch.fingerId, touch.timestamp};
    if (event.type != SDL_FINGERDOWN || fingers_.empty()) return;
    const bool liftedLate = lifted_.first == touch.fingerId && touch.timestamp - lifted_.second < atOnce;
    if (!liftedLate && !fingers_.contains(touch.fingerId)) return;
    fingers_.clear();
    lost_ = true;
}

// Keys count when they are released, and not at all when the input method took their press.
std::optional<Event> InputTranslator::key(const SDL_Event& event) {
    if (event.type == SDL_KEYDOWN) keyboardIsAway_ = false;  // SDL does not always tell without a window manager
    if (typing_ && composed_.empty() && asksToPaste(event.key)) return text(Kind::text, taken(SDL_GetClipboardText()));
    const auto key = keyOf(event.key.keysym);
    if (!key || !composed_.empty() || (*key != Key::back && !typing_)) return {};
    const bool down = event.type == SDL_KEYDOWN;
    // Those that edit repeat while they are held.
    if (*key != Key::back && *key != Key::enter) return down ? std::optional(keyEvent(*key)) : std::nullopt;
    if (std::exchange(pressed_, down ? key : std::nullopt) != key || down) return {};
    return keyEvent(*key);
}

std::optional<Event> InputTranslator::text(Kind kind, std::string text) {
    if (!typing_ || keyboardIsAway_) return {};
    composed_ = kind == Kind::composing ? text : "";
    return Event{.kind = kind, .text = std::move(text)};
}

// When the window loses the keyboard, the word that is being composed is typed here, and nothing more until it is back.
// For ibus 1.5.27 forgets the word with anthy and libpinyin, but types it itself, a little later, with mozc and hangul;
// fcitx5 5.0.21 does now the one, now the other.
std::optional<Event> InputTranslator::window(const SDL_Event& event) {
    if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) keyboardIsAway_ = false;
    if (event.window.event != SDL_WINDOWEVENT_FOCUS_LOST) return {};
    const std::optional<Event> word = composed_.empty() ? std::nullopt : text(Kind::text, composed_);
    keyboardIsAway_ = true;
    return word;
}

}  // namespace engine
