#pragma once

#include "engine/node/Node.h"

// Five fireworks, each followed by another for ever. Stop the layer's actions and clear it to end them.
void showFireworks(engine::Node& layer);
