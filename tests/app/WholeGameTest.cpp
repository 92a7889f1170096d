// One player's way from the first start to the last town.
// For pictures of it set PLAY_PICTURES to a folder; for other luck, PLAY_SEED.

#include <gmock/gmock.h>

#include "app/Player.h"
#include "engine/core/Format.h"
#include "town/GameManager.h"
#include "town/ItemTable.h"
#include "town/Shop.h"
#include "town/ShopExtras.h"
#include "town/ShopIds.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"

using engine::fillIn;

namespace {

// clang-format off
enum Area { coralIsle = 1, northFarms, hotSprings, riverTown, teaHills, templeCity, tulipCoast, harborCity, marketCity,
            // marketCity is 9, so 10 has no name in this list, and the last three are 11, 12 and
            // 13.
            ibisIsle = 11, bonsaiTown, snowPeaks };
// clang-format on

// The levels at which a shop's next design asks for gold.
constexpr int beforeSecondDesign = secondDesignLevel - 1, beforeLastDesign = maxShopLevel - 1;

// The table is read once, at the first call. An unknown name throws, so a misspelt wish ends the
// test instead of building something else.
Item named(std::string_view name) {
    static const std::vector<ListedItem> items = readItemTable();
    const auto listed = std::ranges::find(items, name, &ListedItem::name);
    if (listed == items.end()) throw std::runtime_error(fillIn("no item is called %s", name));
    return listed->item;
}

// Drops the type, so the name must be a shop's: open() and combineShop() take the number alone.
int shopNamed(std::string_view name) { return named(name).number; }

struct Wish {
    std::string_view name;
    int copies = 1;
};

// Each chapter goes on in the town, with the money and the rank, that the one before left behind,
// so they can only run in the order the test calls them. The waiting and tapping is Player's work.
class WholeGame : public Player {
protected:
    // What the town's people ask for.
    void grant(std::initializer_list<Wish> wishes) {
        for (const Wish& wish : wishes) build(named(wish.name), wish.copies);
    }

    // The copies are added to those already standing, while the level is a floor: a shop that is
    // higher already stays as it is. Building comes first, since a shop must stand before it can
    // be raised.
    void open(int shop, int copies, int level) {
        build({BuildType::shop, shop}, copies);
        raise(shop, level);
    }

    void leaveFor(int area) {
        claimRewards();
        // Taken before the journey, while nowArea is still the area being left: on the way out of
        // northFarms the picture is called area2.
        photograph(fillIn("area%d", game().nowArea));
        travelTo(area);
    }

    void foundTheFirstTown() {
        watchTheOpening();
        open(shopNamed("Ramen Shop"), 2, 30);
        open(firstAreaShop.number, 2, 50);
        grant({{"Red Mailbox"},
               {"Little Shrine"},
               {"Vending Machine", 2},
               {"Yellow Ginkgo Tree", 4},
               {"Statue of Liberty"}});
        earnRank(1);
        open(secondAreaShop.number, 2, beforeSecondDesign);
        earnRank(2);
    }

    void settleTheNextThree() {
        leaveFor(northFarms);
        // One level above beforeSecondDesign, so the gold for the second design is paid here, as
        // for the second shop below. The shops of tulipCoast and marketCity stop just short of it.
        open(firstAreaShop.number, 4, secondDesignLevel);
        grant({{"Cow Statue"}, {"Old Pine Tree", 3}, {"Wooden Park Bench", 4}});
        earnRank(3);
        open(secondAreaShop.number, 2, secondDesignLevel);
        earnRank(4);

        leaveFor(tulipCoast);
        open(firstAreaShop.number, 6, beforeSecondDesign);
        grant({{"Giant Fireworks Ball"},
               {"Garden Gnome"},
               {"Pink Flower Patch", 3},
               {"Yellow Flower Patch", 3},
               {"Broad Oak Tree", 3}});
        earnRank(5);
        open(secondAreaShop.number, 2, beforeSecondDesign);
        earnRank(6);

        leaveFor(marketCity);
        open(firstAreaShop.number, 8, beforeSecondDesign);
        grant({{"Green Lawn", 10}, {"Straight River", 15}, {"Brick Town Arch"}});
        earnRank(7);
    }

    // Begins in marketCity, where the chapter before ended at rank 7, and earns rank 8 there
    // before moving on. The shops of teaHills then lead up to the Bakery, which the island needs.
    void bringAShopFromTheIsland() {
        EXPECT_TRUE(getTutor(TutorialId::pearlIsland));
        open(secondAreaShop.number, 3, beforeSecondDesign);
        earnRank(8);

        // Each of these unlocks the next.
        leaveFor(teaHills);
        open(firstAreaShop.number, 3, beforeSecondDesign);
        raise(shopNamed("Ramen Shop"), 80);
        open(shopNamed("Fish Market"), 2, 50);
        open(shopNamed("Vegetable Shop"), 3, secondDesignLevel);
        open(shopNamed("Butcher Shop"), 4, secondDesignLevel);
        open(shopNamed("Corner Diner"), 3, 80);
        open(shopNamed("Chinese Restaurant"), 6, 180);
        open(shopNamed("Bakery"), 1, maxShopLevel);

        leaveFor(pearlIsland);
        // Combining uses up what stands on the island, so these two are built there besides the
        // one in teaHills. The count of zero afterwards concerns the island alone; the Bakery in
        // teaHills is not touched.
        build(named("Bakery"), 2);
        pickPearls(100);
        combineShop(shopNamed("Pancake House"));
        EXPECT_EQ(game().countStanding(named("Bakery")), 0);
        photograph("island");

        // Not leaveFor: the island has its own picture already, and the rewards can wait until
        // riverTown is left.
        travelTo(riverTown);
        open(shopNamed("Pancake House"), 1, secondDesignLevel);
        grant({{"Giant Cedar Tree", 3}, {"Tulip Carpet", 2}});
    }

    void settleTheLargerTowns() {
        // A second visit: the first area shop was built here on the way to the Bakery, so only the
        // wait for rank 9 comes before the second shop.
        leaveFor(teaHills);
        earnRank(9);
        open(secondAreaShop.number, 3, beforeSecondDesign);
        grant({{"Fishing Boat"}, {"Tea Hedge", 5}, {"Weeping Cherry Tree", 5}, {"Large Plaza Fountain"}});
        earnRank(10);

        leaveFor(hotSprings);
        open(firstAreaShop.number, 12, beforeSecondDesign);
        grant({{"Pastel Neon Floor", 10}});
        earnRank(11);
        open(secondAreaShop.number, 4, beforeSecondDesign);
        grant({{"Hot Steam Vent", 3}});
        earnRank(12);

        leaveFor(harborCity);
        open(firstAreaShop.number, 14, beforeSecondDesign);
        grant({{"Festival Lantern Wall", 2}, {"Plum Blossom Tree", 3}});
        earnRank(13);
        open(secondAreaShop.number, 4, beforeSecondDesign);
        grant({{"Steam Locomotive"}});
        earnRank(14);

        leaveFor(templeCity);
        open(firstAreaShop.number, 18, beforeLastDesign);
        grant({{"Hot Spring Geyser"}, {"Giant Duck"}});
        earnRank(15);
        open(secondAreaShop.number, 4, beforeLastDesign);
        grant({{"Red Maple Tree"}, {"Five-Story Pagoda"}});
        earnRank(16);
    }

    // Ranks 17 and 21 get no step of their own: earnRank(18) follows 16 and earnRank(22) follows
    // 20, so each of these waits runs through two ranks.
    void settleTheFarthest() {
        leaveFor(coralIsle);
        open(firstAreaShop.number, 15, beforeLastDesign);
        grant({{"Stone Head Statue", 20}, {"Meadow Ground", 50}, {"Town Clinic"}});
        earnRank(18);

        leaveFor(ibisIsle);
        open(firstAreaShop.number, 25, beforeLastDesign);
        grant({{"Smiling Stone Guardian"}, {"Iron Street Light"}, {"Great Tea Cup"}, {"Noh Theater Stage"}});
        earnRank(19);
        // Built only once rank 19 is reached, so this wish counts towards rank 20 and not with the
        // four above.
        grant({{"Rabbit Goddess Statue"}});
        earnRank(20);

        leaveFor(bonsaiTown);
        open(firstAreaShop.number, 25, beforeLastDesign);
        grant({{"Elementary School"}});
        earnRank(22);

        leaveFor(snowPeaks);
        open(firstAreaShop.number, 25, beforeLastDesign);
        earnRank(maxTownLevel);
        open(secondAreaShop.number, 1, 1);
        // Does what leaveFor does before a journey, for no other town follows.
        claimRewards();
        photograph("end");
    }
};

TEST_F(WholeGame, IsPlayedFromTheOpeningToTheLastTownByTouchesAndPatience) {
    // getenv answers null when the variable is not set, and %s must not get that, hence the
    // default of 1. With clock and seed both given, a run does not depend on the day it is
    // started.
    const char* seed = std::getenv("PLAY_SEED");
    launch(fillIn("--clock 1798243200 --seed %s", seed ? seed : "1"));
    foundTheFirstTown();
    settleTheNextThree();
    bringAShopFromTheIsland();
    settleTheLargerTowns();
    settleTheFarthest();

    EXPECT_EQ(game().nowArea, snowPeaks);
    EXPECT_EQ(game().progress.townLv, maxTownLevel);
    // The Pancake House was built in riverTown, so from snowPeaks it has to be found among the
    // shops of other areas.
    EXPECT_GT(getOtherShopNum(shopNamed("Pancake House")), 0);
    // The game must also have come to rest: no screen open, no tutorial running or waiting, and no
    // dark cover left over the town.
    EXPECT_TRUE(hud().isHome());
    EXPECT_EQ(game().currentTutorial, TutorialId::none);
    EXPECT_EQ(game().pendingTutorial, TutorialId::none);
    EXPECT_EQ(count("UI/bg_blackout.png"), 0);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

}  // namespace
