#pragma once

#include <string>
#include <vector>

// What the player has, has ever been given, and has got for it, at one moment.
// Sums of money are texts: they outlast a change of language, which groups the digits anew.
struct Accounts {
    struct Shop {
        int level = 0, products = 0;
        bool extraProduct = false;
        std::string nextLevelPrice;
    };

    int area = 0;
    std::string language;
    std::string money, earned, priceInHand;
    int gold = 0, goldEarned = 0, tickets = 0, pearls = 0, eventItems = 0;
    bool goldIsUnsaved = false;  // while a tutorial hands some out

    std::vector<Shop> shops;  // as in allShopIds
    int collected = 0;        // materials, recipes and prizes: they are bought, but also given
    int combined = 0;
    int unlockedWorth = 0;  // in gold: of the items of the catalogue that have been opened with it

    static Accounts ofNow(const Accounts* last);  // which saves working out the prices again
};

// Money and gold go at exactly the price of what has come, on the map and in every screen; nothing else goes for
// nothing. `boughtItem`: the one in hand has been put down.
void expectFairPrices(const Accounts& before, const Accounts& after, bool boughtItem);
