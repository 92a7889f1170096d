#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "town/Item.h"

// What the material shop offers: materials for gold or tickets, and the lottery machines.

struct MaterialOffer {
    Item item;
    std::string name;  // of the whole set, if it stands for one
    int price = 0;
    bool inTickets = false;

    int row() const { return item.number - firstLockedNumber; }
};

// What is still to be bought, and a set by one of its members.
std::vector<MaterialOffer> materialOffers(int type);

struct LotteryMachine {
    int group;                 // of SP_ITEM_DATA
    std::string_view limited;  // the key of its tag, if a season has brought it
};

std::vector<LotteryMachine> lotteryMachines();
bool isLotteryNew();
void markLotterySeen();
