// Where a seed begins.

#include "app/monkey/Monkey.h"
#include "driver/Builder.h"
#include "driver/Owning.h"
#include "engine/core/Format.h"
#include "missions/Unlocks.h"
#include "support/engine/TestsFolder.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"

using namespace engine;
using namespace items;

namespace {

// The last number that settleAtRank goes through, itself included.
constexpr int lastTutorial = 25;

}  // namespace

// The seed chooses the start by its remainder: 7 gives 2, which is startHalfway, and multiples of
// five begin with no preparation. All draws come from one generator, so adding or moving one
// changes what every later draw of a seed gives.
void Monkey::start() {
    constexpr void (Monkey::*starts[kindsOfStart])() = {nullptr,  // the very first one
                                                        &Monkey::startAsBeginner, &Monkey::startHalfway,
                                                        &Monkey::startWithEverything, &Monkey::startBeforeRecipes};
    launch(someDevice());
    pickADate();
    if (!oneIn(3)) setUpTheServer();
    if (const auto prepare = starts[GetParam() % kindsOfStart]) {
        (this->*prepare)();
        play("step; kill");
    }
    // Set only after the preparation, which puts down buildings and sets balances without paying;
    // the watch would report that as unfair prices. After a first failure it stays quiet instead
    // of repeating itself every frame.
    session->afterFrame = [this] {
        if (inTown() && !HasFailure()) watch_.check();
    };
    passSplash();
}

Options Monkey::someDevice() {
    constexpr const char* screens[] = {"", "--screen 2048x1536 --device tablet=1",
                                       "--screen 2436x1125 --device memory=1024"};
    constexpr const char* places[] = {"", "--device language=en --device country=US", "--device language=zh",
                                      "--device language=sh --device china=1",
                                      "--device language=en --device country=DE"};
    // Two separate draws in a fixed order. As arguments of one call their order would be up to the
    // compiler, and a seed could mean another device.
    const std::string screen = oneOf(screens), place = oneOf(places);
    Options options = Options::parse(fillIn("--seed %d %s %s", GetParam(), screen, place));
    if (oneIn(2)) options.ads = testFile("ads/config.json");
    return options;
}

// On the splash, with the town loaded. Some of the tutorials after the first two are still to come.
void Monkey::settleAtRank(int rank, int tutorialsInTen) {
    // One area at first and another for every second rank: rank 5 opens 5 / 2 + 1 = 3.
    const int areas = rank / 2 + 1;
    play(fillIn("set KEY_USER_CONSENT 1; set townLv %d; set open_area_count %d; %s", rank, areas, storiesTold(areas)));
    std::string settle = "settle";
    for (int id = TutorialId::materials; id <= lastTutorial; ++id) {
        const bool outOfReach = id == TutorialId::pearlIsland && rank < islandTownLevel;
        // With 5 in ten, about half of the tutorials are left to come, and with 10 all of them.
        // One that is out of reach is left to come without a draw.
        if (!outOfReach && below(10) >= tutorialsInTen) continue;
        settle += fillIn(" %d", id);
        tutorialsToCome_.push_back(id);
    }
    play(settle);
    unlockRanks();
    if (oneIn(3)) play("set new_materialya_1 0");  // as in an older save
}

void Monkey::buildShops() {
    // Tiles 9, 18 and so on up to 54, one for each of the first six shops.
    for (int shop = 0; shop < 6; ++shop) placeItem({BuildType::shop, shop}, 9 * (shop + 1));
    if (!oneIn(3)) return;
    for (int tile = 0; tile < Grid(game().nowArea).tileCount() && !game().isOverTile(-1); ++tile)
        placeItem(ramenShop, tile);  // more than the rank allows
}

void Monkey::startAsBeginner() {
    // Rank 0 or 1, with every tutorial from materials on still to come.
    settleAtRank(below(2), 10);
    buildShops();
    play("set save_gold 40; set save_money 100000000");
}

void Monkey::startHalfway() {
    settleAtRank(1 + below(maxTownLevel - 1), 5);
    // Relies on settleAtRank having set the number of open areas. The draw starts at 1, so any of
    // them can be chosen, in the order of opening.
    game().changeArea(areaOpenedAs(1 + below(game().progress.openAreaCount)));
    buildShops();
    for (int shop = 0; shop < 6; ++shop)
        for (int levels = below(200); levels > 0; --levels) ShopManager::get().lvup(shop);
    play("set save_gold 3000; set save_ticket 500; set save_eventItem_1 100; set save_pearl 300");
    // A one with 10 to 39 zeros, which makes some seeds poor and others rich for the same shops.
    play("set save_money 1" + std::string(10 + below(30), '0'));
}

void Monkey::startWithEverything() {
    constexpr int shopLevels[] = {1, 98, 498, 97};  // the last three meet the question before a new design
    settleAtRank(maxTownLevel, 4);
    raiseEveryShop(oneOf(shopLevels));
    combineEverything();
    ownEverything();
    game().initData();
    // Two areas are furnished, and the game is left in the second, so that travelling leads to a
    // town that is already full.
    game().changeArea(2);
    fillArea(GetParam());
    game().changeArea(4);
    buildShops();
    for (int tile = 0; tile < 60; tile += 3) placeItem({BuildType::nature, below(2)}, tile);  // they have a menu
    play("set save_gold 100000; set save_money 1" + std::string(100, '0'));
}

// The shops of the first recipe stand on the island, and there are pearls.
void Monkey::startBeforeRecipes() {
    // The rank is never below the one for the island, so its tutorial is subject to chance like
    // the others.
    settleAtRank(islandTownLevel + below(10), 2);
    for (int shop = 0; shop < commonShopCount; ++shop) {
        unlockShop(shop);
        while (getShopLv(shop) < maxShopLevel) ShopManager::get().lvup(shop);
    }
    // Before the change of area, or these shops would stand on the island as well.
    buildShops();
    game().changeArea(pearlIsland);
    for (int tile = 0; tile < Grid(pearlIsland).tileCount(); tile += 2) placeItem(bakery, tile);
    play("set save_gold 5000; set save_ticket 900; set save_eventItem_1 900; set save_pearl 9000");
    play("set save_money 1" + std::string(60, '0'));
}
