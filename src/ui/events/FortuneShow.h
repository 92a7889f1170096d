#pragma once

#include <functional>

#include "engine/node/Node.h"

// The cylinder is shaken until a stick falls out, round the stage's origin.
void playFortuneShow(engine::Node& stage, std::function<void()> ended);
