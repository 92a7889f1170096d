#pragma once

#include "engine/node/Node.h"
#include "missions/SeasonLogins.h"

// A calendar's gift in one line of pictures and words, about its origin. The item's sheets must be loaded.
engine::Ref<engine::Node> makeGiftCaption(const SeasonLogin& login, float fontSize);
