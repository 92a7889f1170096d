#pragma once

// Prizes by chance. Without the gold, or with nothing left to win: -1, and nothing is paid.

bool canGacha();
int gacha();                 // answers the shop
int gachaSPItem(int group);  // answers the entry
void openNewYearMissions();  // for the prizes that are owned
