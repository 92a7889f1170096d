#pragma once

#include "engine/node/Node.h"
#include "ui/missions/AchievementList.h"

// Fills the frame of one entry. Its button claims the reward, or shows the gift of a rank.
void createAchFrame(engine::Node& frame, const Achievement& entry, std::function<void()> onButton);
