#include "town/tables/LoginGiftTables.h"

#include "town/ItemNames.h"

using namespace items;

// clang-format off
constexpr std::array<LoginCalendar, 4> LOGIN_GIFT_DATA = {
    // third anniversary
    std::to_array<LoginGift>({
        {{plumeriaBouquet}, 50}, {{tofuCatHouse, seasideAquarium}, 0}, {{massageSalon}, 50},
        {{stationeryShop}, 50}, {{mendingShop}, 50}, {{tofuFoodTruck}, 2},
        {{electronicsStore}, 50}, {{oldTavernRow}, 50}, {{reptileHouse, barbecueGarden}, 100},
        {{thirdAnniversaryArch}, 50},
    }),
    // Halloween
    std::to_array<LoginGift>({
        {{charmCircle}, 50}, {{spookyPuddle, oldTavernRow}, 2}, {{massageSalon, seasideAquarium}, 0},
        {{reptileHouse, electronicsStore}, 50}, {{watchingCrow, stationeryShop}, 0}, {{hauntedPhoneBooth}, 50},
        {{gargoylePillar, barbecueGarden}, 0}, {{starShowRing, mendingShop}, 100}, {{tofuCatHouse, tofuFoodTruck}, 2},
        {{twoTailedCat}, 50},
    }),
    // Christmas
    std::to_array<LoginGift>({
        {{adventCalendarHouse}, 50}, {{poinsettiaPot, massageSalon}, 0}, {{hotCocoaStand, stationeryShop}, 0},
        {{giftParcelStack}, 50}, {{bigChristmasBell, barbecueGarden}, 0}, {{snowIgloo, mendingShop}, 100},
        {{smallRedLamp}, 50}, {{christmasCampTent, oldTavernRow}, 0}, {{christmasCampTable, tofuFoodTruck}, 2},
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
