#include "engine/window/Absence.h"

#include <SDL_events.h>

namespace engine {
namespace {

constexpr std::chrono::milliseconds timeToGo(500);  // while the desktop lets it shrink, the pointer may still be heard

}  // namespace

void Absence::hear(const SDL_Event& event, Time now) {
    const bool going = now - asked_ < timeToGo;
    const Uint8 change = event.type == SDL_WINDOWEVENT ? event.window.event : Uint8(SDL_WINDOWEVENT_NONE);
    if (change == SDL_WINDOWEVENT_FOCUS_LOST) away_ = going;
    const bool isBack = change == SDL_WINDOWEVENT_FOCUS_GAINED || change == SDL_WINDOWEVENT_ENTER;
    const bool isUsed = event.type >= SDL_MOUSEMOTION && event.type <= SDL_FINGERMOTION;
    if (isBack || (isUsed && !going)) *this = {};
}

}  // namespace engine
