#pragma once

#include "town/ItemNames.h"

// The New Year's fortune: a card a day, from 1 to 6 January. The first card brings a shop's recipe and a ground.

inline constexpr Item fortuneShop = items::gardenTeaHouse, fortuneGround = items::risingSunFloor;

bool isFortuneDue();
void noteFortuneDay();     // today's card has been drawn, or declined
bool takeFortuneGift();    // with a draw; false when it is not, or no longer, to be had
bool ownsFortuneGround();  // and so has had the gift
