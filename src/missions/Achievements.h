#pragma once

// The missions that count: regular, new and hidden ones, and the rewards of town ranks.
// A claim pays only what is complete, and only once; the answer is the state from before.

void missionAdd(int id, int sub, int amount);  // `sub` is -1 but for mission 19
void newMissionAdd(int id);
void hideMissionAdd(int id, bool open);            // opens it, or counts one
int getMissionBonus(int id, bool sp, bool claim);  // a MissionState; with `sp`, of the reward for town level `id`
int getNewMissionBonus(int id, bool claim);        // a MissionState
int getHideMission(int id, bool claim);  // progress or a HiddenMission; a claim: the rarity, negative if refused
bool isNewMission(int scope);            // a reward waits: 0 of a mission, above 0 of a rank, below 0 of either
void checkBadGimmickMission();
