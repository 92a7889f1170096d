#pragma once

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
void noteSpin();
void grantVideoSpin();
