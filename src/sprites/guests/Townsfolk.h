#pragma once

#include "sprites/Part.h"
#include "town/Figure.h"

// Townspeople at rest.

std::string poseOf(Figure who);                                 // seated, facing us
Figure drawLocal(std::initializer_list<Figure> visitors = {});  // who lives in the area on show, or a visitor
engine::Vec2 seatShiftOf(Figure who);                           // from a seat to the feet, for one not mirrored
std::string_view drawPoseFromBehind();

// Some of them stir now and then.
void addSitter(engine::Sprite& host, const Look& look, Figure who, const Place& at, Flip flip, int z = 0);

// A few figures are out only once in the town. True, and counted, when this one is not out yet.
bool takeRareSlot(int slot);
bool isRareSlotFree(int slot);
