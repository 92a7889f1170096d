#pragma once

#include "sprites/Part.h"

// Parts that travel, blink or sound, by day and by night.

void addLiftChairs(engine::Sprite& resort, const Look& look);
void startChime(engine::Sprite& tower, const Look& look);
void addEyes(engine::Sprite& wall, const Look& look);
void addHorsesAndRiders(engine::Sprite& carousel, const Look& look);
void addThrownBall(engine::Sprite& game, const Look& look);
