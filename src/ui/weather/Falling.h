#pragma once

#include "engine/node/Node.h"

// What drifts down the screen. Each fills a layer that has the screen's coordinates, and goes on until that is cleared.

void showSnow(engine::Node& layer);
void showRain(engine::Node& layer);
void showSakura(engine::Node& layer);

inline constexpr int planktonSwarm = 20;
void showEsa(engine::Node& layer);  // one plankton more, unless the swarm is complete
