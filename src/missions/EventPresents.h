#pragma once

#include <cstdint>
#include <vector>

#include "town/Item.h"

// What the tickets of the Christmas season buy.

struct Present {
    Item item;
    int cost;
};

std::vector<Present> presentsLeft();
bool canChangeTicket();                        // one of them can be paid
bool exchangePresent(const Present& present);  // false when it is owned or too dear

inline constexpr int ticketsForVideo = 30;
int64_t secondsToTicketVideo();  // 0 when one may be watched
void grantVideoTickets();
