#pragma once

#include "foundation/TrillionNumber.h"

// The regular missions that count the pearls found.
inline constexpr int pearlMissions[] = {87, 88, 89, 90};

// What the player can spend. Changed only through GameManager, which saves it; never below zero.
struct Wallet {
    TrillionNumber money;
    int gold = 0, pearls = 0, tickets = 0, eventItems = 0;

    void load();
    void loadMoney();  // anew, after a change of the unit style
};

// A saved sum of money in the present unit style; zero when it is damaged.
TrillionNumber loadAmount(const char* key, const char* fallback = "0");
void saveAmount(const char* key, const TrillionNumber& amount);
