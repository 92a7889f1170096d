/*
 * Gives out five tickets at a tap, three times in all, and keeps the number of gifts in the saved
 * data. Both the question whether more is left and the giving read that number afresh, so they
 * agree without any state of their own. A gift is booked and saved first, and then shown as a
 * rising icon and number.
 */
#include "people/TicketCat.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Digits.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "people/People.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int mostGifts = 3, ticketsPerGift = 5;

int giftsGiven() { return DataManager::get().loadData(saveKey::ticketCatTaps, 0); }

}  // namespace

bool ticketCatHasMore() { return giftsGiven() < mostGifts; }

// A call past the third gift only clears the mark: no news, tickets or animation follow.
void giveTickets(People& cat) {
    cat.hasTicket = false;
    if (!ticketCatHasMore()) return;
    GameManager::get().addNews(NewsId::ticketCat);
    GameManager::get().addTicket(ticketsPerGift);
    DataManager::get().saveData(saveKey::ticketCatTaps, giftsGiven() + 1);

    const Action rise = together(moveBy(1, {0, 50}), sequence(wait(0.5), fadeOut(0.5), removeSelf()));
    const auto count = Digits::file(fillIn("/%d", ticketsPerGift), "UI/num/num_miketicket_get.png", {20, 24}, '/');
    cat.add(Sprite::frame("miketicket_small.png"), cat.body->position)->run(rise);
    cat.add(count, cat.body->position + Vec2{0, 30})->run(rise);
    cat.setAnimation(cat.direction);
}
