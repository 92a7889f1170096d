#pragma once

// The goals of each area, and the targets that decide when the town may rise.

void townAdd(int row, int index, bool open);           // opens or completes it
int getTownStatus(int row, int index, bool markSeen);  // a TownMissionStatus
void getTownBonus(int row, int index);
bool isNewTown();
int getFinishTown(int row);
int getUnlockedTown(int area);  // its opened missions; -1 while the area is closed
int getCompletedTown();
void checkTarget(int kind);  // a TownTarget: money, missions or shops
