#pragma once

#include <map>
#include <optional>
#include <utility>

#include "engine/input/Event.h"
#include "engine/window/Letterbox.h"

union SDL_Event;

namespace engine {

// Turns the desktop's input into the layer's events.
class InputTranslator {
public:
    std::optional<Event> translate(const SDL_Event& event, const Letterbox& box);
    void setTyping(bool typing);
    bool fingersWereLost() { return std::exchange(lost_, false); }  // all that were down before the latest

private:
    std::optional<Event> mouse(const SDL_Event& event, const Letterbox& box);
    std::optional<Event> finger(const SDL_Event& event, const Letterbox& box);
    void noteLostFingers(const SDL_Event& event);
    std::optional<Event> key(const SDL_Event& event);
    std::optional<Event> text(Event::Kind kind, std::string text);
    std::optional<Event> window(const SDL_Event& event);

    Vec2 pointer_;
    bool mouseHeld_ = false, typing_ = false;
    bool keyboardIsAway_ = false;  // to another window, while the player typed here
    std::string composed_;         // by the input method, which has not finished it
    std::optional<Key> pressed_;
    std::map<int64_t, int> fingers_;  // our number for each that is down
    int lastFinger_ = 0;
    std::pair<int64_t, uint32_t> lifted_{-1, 0};  // the latest, and when
    bool lost_ = false;
};

}  // namespace engine
