#pragma once

// The hindrance of an area: kind 0 to 8, or -1. map/gimmicks/Hindrances.cpp says when one comes.

int getGimmickNum();
void setGimmick(int kind);  // not saved
int randGimmick();          // -1 when a facility keeps it away
void cancelGimmick();
void checkPublicEffect();
void checkGimmickNew(bool currentOnly);
float incomeUnderGimmick(int kind);  // the share that is left of it
