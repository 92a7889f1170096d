#pragma once

#include "engine/node/Node.h"

// The player's money and gold, for a window that hides the header. It keeps itself up to date.
engine::Ref<engine::Node> makePurse();
