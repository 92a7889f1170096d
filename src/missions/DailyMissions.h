#pragma once

// Two missions for each of the first days of play, and those that the calendar opens.
// With `markSeen`, the answer is the one from before the change.

void loadDailyMissions();
void addDaily();  // once on each new day
void unlockSeasonMissionsOfToday();
void unlockSeasonMission(int n);
int getDailyDay();
int getSeasonNumber(int k);                             // the k-th opened one; -1: how many are opened
int getDailyStatus(bool season, int n, bool markSeen);  // a DailyStatus
bool isNewDaily();
int getCompletedDaily();
void dailyComplete(bool season, int n);
void getDailyBonus(bool season, int n);
