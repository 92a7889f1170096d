#pragma once

#include "foundation/TrillionNumber.h"

// What the rules and the screens leave for the next frame. Whoever acts on a value takes it back.
struct HudFlags {
    bool moneyChanged = false;
    bool goldChanged = false;
    bool headerChanged = false;      // the language
    bool gimmickChanged = false;     // a bad gimmick has come
    bool eventDataArrived = false;   // the season is known
    TrillionNumber lastMoneyChange;  // below zero for a spending
    int extraLookShop = -1;          // its copies are to be drawn anew
    int pendingLevelUpShop = -1;
};
