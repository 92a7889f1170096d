/*
 * Sells the presents of the Christmas season for event tickets and hands out tickets for videos.
 * What is left is worked out from the owned items each time, so no list of purchases is kept. An
 * exchange takes the tickets, grants the item through the special item tables and only then looks
 * at the missions that need certain presents together.
 */
#include "missions/EventPresents.h"

#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/LoginGifts.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/tables/SpecialItemTables.h"

using namespace BuildType;
using namespace items;

namespace {

constexpr int64_t videoPause = 14'400;

// clang-format off
constexpr Present EVENT_TICKET_ITEM_DATA[] = {
    {christmasToyShop, 180}, {christmasFountain, 100}, {christmasTreeTruck, 40}, {carolChoirStage, 50},
    {reindeerSled, 60},      {grandLitHouse, 90},      {smallLitHouse, 90},      {illuminationTree, 60},
    {iceSkatingRink, 50},    {reindeerTopiary, 10},    {iceArch, 40},            {snowMotherStatue, 30},
    {snowFatherStatue, 30},  {snowCatStatue, 20},      {illuminationTunnel, 50},
};
// clang-format on

bool owns(Item item) { return isSPMaterialGet(item.type, item.number); }

// Ownership is recorded by group and entry, so the item has to be found in SP_ITEM_DATA first.
// Only an entry made of this single piece matches, since a set would bring its other pieces as
// well. Without such an entry nothing is granted.
void grant(Item item) {
    for (int group = 0; group < std::ssize(SP_ITEM_DATA); ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
            const Prize& prize = SP_ITEM_DATA[group][entry];
            if (prize.size() == 1 && prize[0].item() == item) return getSpLogin(group, entry);
        }
    }
}

}  // namespace

std::vector<Present> presentsLeft() {
    std::vector<Present> left;
    for (const Present& present : EVENT_TICKET_ITEM_DATA)
        if (!owns(present.item)) left.push_back(present);
    return left;
}

bool canChangeTicket() {
    return std::ranges::any_of(presentsLeft(),
                               [](const Present& each) { return each.cost <= GameManager::get().getMyEventItem(); });
}

bool exchangePresent(const Present& present) {
    GameManager& game = GameManager::get();
    // Both refusals come before the payment, so a second call for the same present costs nothing.
    if (owns(present.item) || game.getMyEventItem() < present.cost) return false;
    game.addEventItem(-present.cost);
    hideMissionAdd(HiddenMissionId::presentExchange, false);
    grant(present.item);

    // Ownership is read after the grant, so the present just bought counts towards its pair,
    // whichever of the two came first.
    if (owns(christmasToyShop) && owns(carolChoirStage)) hideMissionAdd(HiddenMissionId::toyShopAndChoir, true);
    if (owns(christmasFountain) && (owns(grandLitHouse) || owns(smallLitHouse)))
        hideMissionAdd(HiddenMissionId::fountainAndLitHouse, true);
    if (presentsLeft().empty()) Game::get().trackEventAppsFlyer("Xmas2021compleate", "Xmas2021compleate");
    return true;
}

// In seconds: 4,000 after the last video 10,400 remain, and from 14,400 on the answer stays 0.
int64_t secondsToTicketVideo() { return std::max<int64_t>(0, videoPause - secondsSince(saveKey::ticketVideoTime)); }

void grantVideoTickets() {
    GameManager::get().addEventItem(ticketsForVideo);
    saveMoment(saveKey::ticketVideoTime);
}
