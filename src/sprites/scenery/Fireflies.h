#pragma once

#include "sprites/Part.h"

// At night, where enough waterside grass grows, fireflies and their spirit come to every second tuft.
void tryFireflies(engine::Sprite& plant, const Look& look);
