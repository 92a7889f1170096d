#pragma once

#include <functional>
#include <string>

struct GameRig;

// These open their screens over the town on show, for a player who owns everything, and close them again.
using Timing = std::function<void(const std::string& what, double milliseconds)>;
void openEveryScreen(GameRig& rig, const Timing& timed);
void browseCatalogue(GameRig& rig, const Timing& timed);
