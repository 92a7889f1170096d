#pragma once

#include "engine/node/Node.h"

// Fills the frame of the room's window: sound, mail and review on the left; pages, language and cloud on the right.
void addRoomSettings(engine::Node& frame, const std::function<void()>& onLanguage);
