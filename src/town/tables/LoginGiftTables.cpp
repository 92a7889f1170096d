#include "town/tables/LoginGiftTables.h"

#include "town/ItemNames.h"

using namespace items;
using namespace Substitute;

// clang-format off
constexpr std::array<LoginCalendar, 4> LOGIN_GIFT_DATA = {
    // third anniversary
    std::to_array<LoginGift>({
        {{plumeriaBouquet}, 50}, {{tofuCatHouse, seasideAquarium}, income}, {{massageSalon}, 50},
        {{stationeryShop}, 50}, {{mendingShop}, 50}, {{tofuFoodTruck}, goldAndTickets},
        {{electronicsStore}, 50}, {{oldTavernRow}, 50}, {{reptileHouse, barbecueGarden}, 100},
        {{thirdAnniversaryArch}, 50},
    }),
    // Halloween
    std::to_array<LoginGift>({
        {{charmCircle}, 50}, {{spookyPuddle, oldTavernRow}, goldAndTickets}, {{massageSalon, seasideAquarium}, income},
        {{reptileHouse, electronicsStore}, 50}, {{watchingCrow, stationeryShop}, income}, {{hauntedPhoneBooth}, 50},
        {{gargoylePillar, barbecueGarden}, income}, {{starShowRing, mendingShop}, 100}, {{tofuCatHouse, tofuFoodTruck}, goldAndTickets},
        {{twoTailedCat}, 50},
    }),
    // Christmas
    std::to_array<LoginGift>({
        {{adventCalendarHouse}, 50}, {{poinsettiaPot, massageSalon}, income}, {{hotCocoaStand, stationeryShop}, income},
        {{giftParcelStack}, 50}, {{bigChristmasBell, barbecueGarden}, income}, {{snowIgloo, mendingShop}, 100},
        {{smallRedLamp}, 50}, {{christmasCampTent, oldTavernRow}, income}, {{christmasCampTable, tofuFoodTruck}, goldAndTickets},
        {{christmasDinnerTable}, 50},
    }),
    // Cat Day
    std::to_array<LoginGift>({
        {{catMailbox}, 50}, {{sittingCatLamp}, 50}, {{tallCatScratcher}, 50},
        {{catFaceRug}, 50}, {{catFlowerBed}, 50}, {{cardboardCatHouse}, 50},
        {{cardboardCatBox}, 50}, {{catToyCar}, 50}, {{fishBoneTile}, 50},
        {{catFountain}, 50},
    }),
};
// clang-format on
