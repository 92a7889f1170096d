#pragma once

#include "foundation/TrillionNumber.h"

// The rules of the wheel: one free spin a day, and one more for a video.

enum class WheelPrize { money, tickets, gold };

struct WheelSlot {
    WheelPrize prize;
    int amount = 0;
};

inline constexpr int wheelSlotDegrees = 45;
inline constexpr WheelSlot wheelSlots[] = {
    {WheelPrize::money},    {WheelPrize::tickets, 20}, {WheelPrize::money},    {WheelPrize::tickets, 10},
    {WheelPrize::gold, 20}, {WheelPrize::tickets, 20}, {WheelPrize::gold, 20}, {WheelPrize::gold, 50},
};

// How far a disc at that rotation, from 0 to 360, turns to stop well inside the slot.
int degreesToSlot(float rotation, int slot);

enum class LuckyDay { notSpun, videoOffered, videoGranted };
LuckyDay luckyDay();

// A spin is saved with its prize before the wheel shows either, so that no end of the game loses or repeats them.
void grantVideoSpin();
int startSpin();                 // answers the slot that it turns to
TrillionNumber payWheelPrize();  // once; at the start too, if the game ended before. Answers the money in it
