#pragma once

// The hindrance of an area: kind 0 to 8, or -1.

int getGimmickNum();
void setGimmick(int kind);  // not saved
bool isGimmickDue();        // one may strike the area on show, if it has room
void stampGimmickTime();    // one has just begun or ended: the next takes its time
int randGimmick();          // -1 when a facility keeps it away
void cancelGimmick();
void countLastingGimmicks();  // each frame, for the missions to leave some alone
void checkPublicEffect();
void checkGimmickNew(bool currentOnly);
float incomeUnderGimmick(int kind);  // the share that is left of it
