/*
 * Forwards questions and changes by place in `builds` to the Build that GameManager::buildAt()
 * answers, so the caller needs no reference of its own. A place that is not negative is used
 * unchecked, and it holds only until `builds` changes.
 */
#pragma once

#include "town/GameManager.h"

// Items by their place in `builds`; -1 is the one in hand.

inline int getBuildType(int i) { return GameManager::get().buildAt(i).getType(); }
inline int getBuildNum(int i) { return GameManager::get().buildAt(i).getNum(); }
inline int getBuildLocation(int i) { return GameManager::get().buildAt(i).getLocation(); }
inline int getBuildLargeLocation(int i) { return GameManager::get().buildAt(i).getLargeNum(); }
inline bool getBuildTurn(int i) { return GameManager::get().buildAt(i).getTurn(); }
// The value comes first and the place second, as in setBuildSize(), while setBuildAni() takes the
// place first; both are numbers or convert to them, so swapped arguments still compile.
inline void setBuildTurn(bool turned, int i) { GameManager::get().buildAt(i).face(turned); }
inline int getBuildSize(int i) { return GameManager::get().buildAt(i).getSize(); }
inline void setBuildSize(int size, int i, bool force) { GameManager::get().buildAt(i).setSize(size, force); }
inline int getBuildAni(int i, bool reroll) { return GameManager::get().buildAt(i).getRunAni(reroll); }
inline void setBuildAni(int i, int index) { GameManager::get().buildAt(i).setRunAni(index); }
inline bool getBuildLight(int i) { return GameManager::get().buildAt(i).isLightOn(); }
inline void setBuildLight(int i) { GameManager::get().buildAt(i).setLight(); }
inline bool isRiverBuild(int i) { return GameManager::get().buildAt(i).isRiver(); }
inline bool isSeaBuild(int i) { return GameManager::get().buildAt(i).isSea(); }
inline bool isDoorBuild(int i) { return GameManager::get().buildAt(i).isDoor(); }
// Passes false where GameManager::isTouchBuilding() passes true for the item in hand.
inline bool isTouchBuild(int i, int tile) { return GameManager::get().buildAt(i).covers(tile, false); }
inline int getTouchLocation(int i, int tile) { return GameManager::get().buildAt(i).getTouchingPos(tile, false); }
