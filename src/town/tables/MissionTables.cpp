/*
 * Holds the fixed numbers of the missions: thresholds, goals, grades, rewards, speakers and
 * bonuses. Most of the tables are plain data whose meaning hangs on the position of an entry, and
 * some run in parallel, so that an entry moved in one must move in the other. The speakers' icons
 * are the exception: they are written as figures, and iconsOf turns them into icon numbers while
 * compiling.
 */
#include "town/tables/MissionTables.h"

#include "town/FigureNames.h"
#include "town/ItemNames.h"

using namespace figures;
using namespace items;

namespace {

// The speakers of the town missions, as in TOWN_MISSION_ICON.
using Speakers = std::array<ShortList<Figure, 29>, 14>;

constexpr Figure goldenIbisKeeper{false, 0};  // she brings the gift of her area, and never walks

// The icons of the first people are numbered like these, the others as they came.
constexpr int iconOf(Figure who) {
    constexpr int firstLateIcon = 50;
    // The place in this list makes the number: proudTownGoose gets 50, goldenIbisKeeper 51 and
    // wheeledSledBoy 59. New figures go at the end, as one put in between would shift the icons of
    // those behind it.
    constexpr Figure late[] = {proudTownGoose, goldenIbisKeeper,   tubBoatRower,    sweetPotatoSeller,  dollFacePainter,
                               candyAlleyBoy,  concertHallSoprano, leekFieldFarmer, mountainYodelHiker, wheeledSledBoy};
    const auto place = std::ranges::find(late, who);
    // A figure that is not in the list keeps its kind as its icon. Such a kind must stay clear of
    // the late numbers from 50 on, or two figures would share an icon.
    return place == std::end(late) ? who.kind : firstLateIcon + int(place - late);
}

// Keeps the order and length of every row, so that an icon stands at the same place as its
// speaker. A row without speakers stays empty.
constexpr std::array<TownMissionRow, 14> iconsOf(const Speakers& speakers) {
    std::array<TownMissionRow, 14> icons;
    for (size_t row = 0; row < icons.size(); ++row) {
        for (Figure who : speakers[row]) icons[row].push_back(iconOf(who));
    }
    return icons;
}

}  // namespace

// clang-format off
using enum DailyReward;

// Entry i is 10^(i + 5), from 100000 up to 10^23. They are texts because the last ones are too
// large for a 64-bit integer. They must rise, since checkMoneyMissions stops at the first one
// above the total. Each entry also needs a mission number from moneyMission in Wallet.cpp: a
// twentieth would become mission 98.
constexpr std::array<std::string_view, 19> MISSION_MONEY = std::to_array<std::string_view>({
    "100000", "1000000", "10000000", "100000000", "1000000000", "10000000000", "100000000000", "1000000000000",
    "10000000000000", "100000000000000", "1000000000000000", "10000000000000000", "100000000000000000",
    "1000000000000000000", "10000000000000000000", "100000000000000000000", "1000000000000000000000",
    "10000000000000000000000", "100000000000000000000000",
});

// The entries line up with the mission numbers used in Wallet: 87 to 90, which count pearls, have
// 100, 300, 500 and 1000, while the money missions 63 to 77 and 94 to 97 have 1, the very step
// that checkMoneyMissions adds. As to_array counts the entries, one too many or too few does not
// compile, but two that are swapped go unnoticed.
constexpr std::array<int, 125> MISSION_MAX = std::to_array<int>({
    1, 1, 1, 1, 1, 1, 5, 10, 50, 1, 1, 1, 1, 1, 5, 5, 15, 1, 10, 10, 5, 5, 5, 10, 10, 10, 10, 10, 15, 15, 15, 15, 15,
    15, 15, 5, 20, 50, 1, 1, 1, 20, 20, 10, 10, 10, 10, 20, 20, 5, 10, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1,
    1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 30, 100, 300, 10, 20, 1, 1, 1, 1, 100, 300, 500, 1000, 5, 1, 1, 1, 1, 1, 1, 1, 1,
    1, 1, 1, 2, 1, 1, 1, 5, 10, 10, 6, 1, 2, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1,
});

// Runs parallel to MISSION_MAX, with values from 0 to 2. The goals 5, 10 and 50 of entries 6 to 8
// have 0, 1 and 2 here. Among the money missions, 63 to 65 have 0, 66 to 73 have 1 and 74 to 77
// have 2.
constexpr std::array<int, 125> MISSION_RARE = std::to_array<int>({
    0, 0, 0, 0, 1, 2, 0, 1, 2, 0, 0, 0, 0, 0, 0, 1, 2, 0, 2, 1, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 2, 0, 1, 2,
    1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 1, 1, 1, 1, 1, 2, 1, 1, 1, 2, 1, 1, 1, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2,
    2, 2, 1, 1, 2, 1, 2, 1, 2, 2, 1, 1, 1, 1, 2, 2, 2, 2, 1, 1, 1, 1, 2, 2, 2, 2, 2, 1, 1, 2, 2, 2, 2, 2, 2, 2, 2, 2,
    2, 1, 1, 2, 2, 2, 1, 2, 2, 2, 2,
});

// The rows carry no number of their own, so one put in the middle would change the position of all
// that follow.
constexpr std::array<HiddenMissionGoal, 64> HIDE_MISSION_DATA = std::to_array<HiddenMissionGoal>({
    {10, 1}, {10, 2}, {10, 2}, {1, 1}, {10, 2}, {1, 2}, {1, 2}, {10, 2}, {1, 2}, {10, 2}, {10, 2}, {10, 2}, {10, 1},
    {10, 1}, {10, 1}, {10, 1}, {10, 1}, {10, 1}, {10, 1}, {10, 1}, {10, 2}, {10, 2}, {10, 1}, {10, 2}, {1, 2}, {1, 2},
    {1, 2}, {1, 2}, {5, 0}, {10, 1}, {20, 2}, {1, 1}, {1, 1}, {1, 2}, {5, 1}, {1, 1}, {1, 1}, {1, 2}, {6, 1}, {1, 2},
    {1, 1}, {1, 2}, {1, 1}, {10, 1}, {10, 2}, {20, 2}, {1, 2}, {1, 1}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2},
    {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2},
});

constexpr std::array<NewMissionGoal, 8> NEWT_MISSION_DATA = std::to_array<NewMissionGoal>({
    {9, 30, 1}, {11, 100, 2}, {54, 20, 1}, {6, 3, 0}, {55, 50, 1}, {56, 100, 2}, {69, 1, 1}, {70, 1, 1},
});

// Two rows of 22 entries each. The first is gold throughout; the second gives money or tickets,
// except for entry 19, which is gold in both.
constexpr std::array<DailyRewards, 2> DAILY_MISSION_REWARD = std::to_array<DailyRewards>({
    {gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold,
     gold, gold, gold},
    {money, tickets, money, tickets, money, money, tickets, tickets, money, tickets, money, tickets, money, tickets,
     money, tickets, money, tickets, money, gold, tickets, money},
});

constexpr std::array<DailyReward, 17> SEASON_MISSION_REWARD = std::to_array<DailyReward>({
    gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold, gold,
});

// Each row has as many speakers as the same row of TOWN_MISSION_BONUS has numbers, and both leave
// row 10 empty. In row 0 the speaker at entry 17 is proudTownGoose, so the icon there becomes 50,
// and the bonus at that place is 5. The first row has 29 speakers, the full length that Speakers
// allows, so a longer one needs more room there.
constexpr std::array<TownMissionRow, 14> TOWN_MISSION_ICON = iconsOf({{
    {freckledCandyBoy, freckledCandyBoy, livelyGrandmother, rainBootsGirl, flowerGardenPhotographer, strawHatGardener,
     festivalDrumMaster, cheerfulOfficeWorker, livelyGrandmother, sportyTrackRunner, friendlyMailCarrier,
     flowerGardenPhotographer, weekendHiker, freshLaundryMother, strawHatGardener, friendlyMailCarrier,
     livelyGrandmother, proudTownGoose, dreamyMusicStudent, friendlyMailCarrier, cheerfulOfficeWorker,
     dreamyMusicStudent, friendlyMailCarrier, flowerGardenPhotographer, flowerGardenPhotographer, friendlyMailCarrier,
     freshLaundryMother, cheerfulOfficeWorker, dreamyMusicStudent},
    {barefootIslandBoy, hibiscusDressGirl, roundHamburgerFan, islandLutePlayer, croquetteShoppingAunt,
     croquetteShoppingAunt, croquetteShoppingAunt, freckledCandyBoy},
    {oldDairyFarmer, hayBaleFarmhand, hayBaleFarmhand, festivalDrumMaster, chalkDrawingGirl, weekendHiker,
     chalkDrawingGirl},
    {curiousPlantScientist, curiousPlantScientist, hotSpringHostess, roundHamburgerFan, birchWoodPainter, weekendHiker,
     roundHamburgerFan, hotSpringHostess},
    {strawHatGardener, festivalDrumMaster, freshLaundryMother, paperUmbrellaMaker, fishCratePorter, fishCratePorter,
     quietCampingUncle, freshLaundryMother, dreamyMusicStudent, rainBootsGirl, strawHatGardener},
    {teaLeafPicker, strawHatGardener, strawHatGardener, dreamyMusicStudent, freshLaundryMother, bambooGroveNinja,
     eelDeliveryRunner, strawHatGardener, dreamyMusicStudent, eelDeliveryRunner, teaLeafPicker},
    {bowlingClubGrandfather, silentTempleMonk, silentTempleMonk, freckledCandyBoy, apprenticeDancer,
     freshLaundryMother, friendlyMailCarrier},
    {cheeseMarketGirl, cheerfulOfficeWorker, weekendHiker, tulipBasketSeller, tulipBasketSeller, harborAccordionPlayer,
     freshLaundryMother, cheerfulOfficeWorker},
    {steamRailwayFan, steamRailwayFan, freshLaundryMother, lanternFestivalDancer, livelyGrandmother,
     flowerGardenPhotographer, teaShopGentleman, cheerfulOfficeWorker},
    {tunaAuctionCaptain, livelyGrandmother, cheerfulOfficeWorker, leopardBlouseLady, leopardBlouseLady,
     neonJacketSinger, freckledCandyBoy, friendlyMailCarrier, cheerfulOfficeWorker, dreamyMusicStudent,
     leopardBlouseLady, neonJacketSinger},
    {},
    {tubBoatRower, festivalDrumMaster, strawHatGardener, friendlyMailCarrier, weekendHiker, tubBoatRower,
     sportyTrackRunner, goldenIbisKeeper, livelyGrandmother, goldenIbisKeeper, weekendHiker, flowerGardenPhotographer,
     chalkDrawingGirl, chalkDrawingGirl, roundHamburgerFan, friendlyMailCarrier},
    {sweetPotatoSeller, freshLaundryMother, cheerfulOfficeWorker, freckledCandyBoy, flowerGardenPhotographer,
     leekFieldFarmer, dollFacePainter, concertHallSoprano, strawHatGardener, strawHatGardener, candyAlleyBoy,
     dreamyMusicStudent, festivalDrumMaster},
    {mountainYodelHiker, roundHamburgerFan, chalkDrawingGirl, birchWoodPainter, proudTownGoose, croquetteShoppingAunt,
     wheeledSledBoy, roundHamburgerFan, croquetteShoppingAunt, flowerGardenPhotographer, sportyTrackRunner,
     curiousPlantScientist, curiousPlantScientist, friendlyMailCarrier},
}});

// A mission added to a row here needs its speaker at the same place in TOWN_MISSION_ICON, and the
// other way round. The compiler checks the number of rows but not that their lengths agree.
constexpr std::array<TownMissionRow, 14> TOWN_MISSION_BONUS = std::to_array<TownMissionRow>({
    {5, 30, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 5, 5, 5, 5, 10, 10, 10, 10, 10, 10, 10, 10, 10, 30},
    {10, 10, 10, 10, 10, 10, 10, 30},
    {10, 10, 30, 30, 10, 10, 10},
    {10, 15, 10, 10, 5, 10, 10, 10},
    {10, 15, 10, 10, 5, 10, 30, 15, 10, 10, 10},
    {10, 10, 30, 10, 10, 10, 10, 10, 10, 10, 10},
    {10, 10, 20, 10, 20, 20, 20},
    {10, 10, 10, 10, 20, 10, 10, 10},
    {10, 20, 10, 10, 10, 10, 40, 10},
    {20, 10, 10, 10, 30, 10, 10, 10, 10, 10, 10, 20},
    {},
    {10, 10, 10, 20, 10, 20, 10, 10, 10, 10, 10, 10, 10, 20, 10, 10},
    {5, 20, 20, 10, 5, 20, 20, 30, 10, 20, 20, 10, 30},
    {30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30},
});

// A shop can have several rows, as ramenShop does, so the shop alone does not identify a mission.
// The second value is a plain number such as 100 or 60, or else one of the marks choice and set.
// Only rows marked choice have pairs, three each, and within a row a larger first number goes with
// a larger second one. Their order varies: cornerDiner has its smallest pair in the middle, bakery
// its largest, so no code may rely on the first pair being the largest.
constexpr std::array<ShopMission, 22> SHOP_MISSION_DATA = std::to_array<ShopMission>({
    {ramenShop, ShopMission::choice, {{150, 100}, {50, 70}, {30, 50}}},
    {ramenShop, 100, {}},
    {fishMarket, ShopMission::choice, {{200, 100}, {100, 70}, {50, 50}}},
    {fishMarket, 100, {}},
    {riceShop, 100, {}},
    {riceShop, 200, {}},
    {vegetableShop, ShopMission::choice, {{100, 70}, {50, 50}, {200, 100}}},
    {butcherShop, ShopMission::choice, {{200, 100}, {100, 70}, {50, 50}}},
    {cornerDiner, ShopMission::choice, {{200, 100}, {50, 50}, {100, 70}}},
    {chineseRestaurant, ShopMission::set, {}},
    {chineseRestaurant, ShopMission::choice, {{200, 100}, {50, 50}, {100, 70}}},
    {bakery, ShopMission::choice, {{100, 70}, {200, 100}, {50, 50}}},
    {flowerShop, ShopMission::choice, {{50, 50}, {100, 70}, {200, 100}}},
    {hardwareStore, ShopMission::choice, {{100, 70}, {200, 100}, {50, 50}}},
    {cameraShop, ShopMission::choice, {{100, 70}, {50, 50}, {200, 100}}},
    {curryHouse, ShopMission::choice, {{200, 100}, {100, 70}, {50, 50}}},
    {liquorStore, 60, {}},
    {liquorStore, ShopMission::choice, {{200, 100}, {100, 70}, {50, 50}}},
    {iceCreamShop, ShopMission::choice, {{100, 70}, {200, 100}, {50, 50}}},
    {pennyCandyStore, ShopMission::choice, {{100, 70}, {200, 100}, {50, 50}}},
    {pennyCandyStore, 60, {}},
    {tofuShop, ShopMission::choice, {{200, 100}, {100, 70}, {50, 50}}},
});
// clang-format on
