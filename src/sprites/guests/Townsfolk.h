#pragma once

#include "sprites/Part.h"

// Townspeople at rest, by their kind.

std::string poseOf(int kind);                             // seated, facing us
int drawLocal(std::initializer_list<int> visitors = {});  // of those who live in the area on show, or a visitor
engine::Vec2 seatShiftOf(int kind);                       // from a seat to the feet, for one who is not mirrored
std::string_view drawPoseFromBehind();

// Some of them stir now and then.
void addSitter(engine::Sprite& host, const Look& look, int kind, const Place& at, Flip flip, int z = 0);

// A few figures are out only once in the town. True, and counted, when this one is not out yet.
bool takeRareSlot(int slot);
bool isRareSlotFree(int slot);

inline constexpr int loungingKind = 17;
