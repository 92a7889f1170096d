/*
 * Hands out tickets up to a daily limit, kept as one saved count that refillTicketCat sets back to
 * 0.
 */
#include "town/TicketCat.h"

#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "town/GameManager.h"

namespace {

constexpr auto giftsKey = "mike_tap";  // given today
constexpr int mostGifts = 3, ticketsPerGift = 5;
constexpr int percentWithTickets = 20;

int giftsGiven() { return DataManager::get().loadData(giftsKey, 0); }

}  // namespace

bool catBringsTickets() { return giftsGiven() < mostGifts && happens(percentWithTickets); }

// Each gift is 5 tickets, so three make 15; a fourth call answers 0 and changes nothing.
int takeCatTickets() {
    const int given = giftsGiven();
    if (given >= mostGifts) return 0;
    GameManager& game = GameManager::get();
    game.addNews(NewsId::ticketCat);
    game.addTicket(ticketsPerGift);
    DataManager::get().saveData(giftsKey, given + 1);
    return ticketsPerGift;
}

void refillTicketCat() { DataManager::get().saveData(giftsKey, 0); }
