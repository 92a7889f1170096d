// One player's way from the first start to the last town. To watch it: PLAY_PICTURES=/some/folder

#include <gmock/gmock.h>

#include "app/Player.h"
#include "engine/core/Format.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "town/ShopIds.h"
#include "ui/UILayer.h"

using namespace BuildType;
using engine::format;

namespace {

constexpr int lastLevelForMoney = secondDesignLevel - 1, lastLevelOfSecondDesign = maxShopLevel - 1;

struct Wish {
    Item item;
    int copies = 1;
};

class WholeGame : public Player {
protected:
    // What the town's people ask for.
    void grant(std::initializer_list<Wish> wishes) {
        for (const Wish& wish : wishes) build(wish.item, wish.copies);
    }

    void open(int shopId, int copies, int level) {
        build({shop, shopId}, copies);
        raise(shopId, level);
    }

    void leaveFor(int area) {
        claimRewards();
        photograph(format("area%d", game().nowArea));
        std::printf("area %d rank %d missions %d gold %d days %.1f cpu %.1f\n", game().nowArea, game().progress.townLv, game().progress.doneTownMissions, game().getMyGold(), (session->clock.now() - 1798243200) / 86400.0, clock() / 1e6);
        travelTo(area);
    }

    void foundTheFirstTown() {
        watchTheOpening();
        open(0, 2, 30);
        open(firstAreaShop, 2, 50);
        grant({{{property, 3}}, {{property, 14}}, {{property, 0}, 2}, {{nature, 14}, 4}, {{object, 0}}});
        earnRank(1);
        open(secondAreaShop, 2, lastLevelForMoney);
        earnRank(2);
    }

    void settleTheNextThree() {
        leaveFor(2);
        open(firstAreaShop, 4, secondDesignLevel);
        grant({{{object, 2}}, {{nature, 17}, 3}, {{property, 6}, 4}});
        earnRank(3);
        open(secondAreaShop, 2, secondDesignLevel);
        earnRank(4);

        leaveFor(7);
        open(firstAreaShop, 6, lastLevelForMoney);
        grant({{{object, 9}}, {{object, 4}}, {{nature, 0}, 3}, {{nature, 1}, 3}, {{nature, 5}, 3}});
        earnRank(5);
        open(secondAreaShop, 2, lastLevelForMoney);
        earnRank(6);

        leaveFor(9);
        open(firstAreaShop, 8, lastLevelForMoney);
        grant({{{nature, 21}, 10}, {{nature, 6}, 15}, {{property, 4}}});
        earnRank(7);
    }

    void bringAShopFromTheIsland() {
        EXPECT_TRUE(game().getTutor(TutorialId::pearlIsland));
        open(secondAreaShop, 3, lastLevelForMoney);
        earnRank(8);

        // Each of these unlocks the next.
        leaveFor(5);
        open(firstAreaShop, 3, lastLevelForMoney);
        raise(0, 80);
        open(1, 2, 50);
        open(2, 3, secondDesignLevel);
        open(3, 4, secondDesignLevel);
        open(4, 3, 80);
        open(5, 6, 180);
        open(6, 1, maxShopLevel);

        leaveFor(pearlIsland);
        build({shop, 6}, 2);
        pickPearls(100);
        combineShop(1000);
        EXPECT_EQ(game().getShopNum(6), 0);
        photograph("island");

        travelTo(firstArea);
        open(1000, 1, secondDesignLevel);
        grant({{{nature, 16}, 3}, {{nature, 22}, 2}});
    }

    void settleTheLargerTowns() {
        leaveFor(5);
        earnRank(9);
        open(secondAreaShop, 3, lastLevelForMoney);
        grant({{{object, 8}}, {{nature, 18}, 5}, {{nature, 19}, 5}, {{property, 5}}});
        earnRank(10);

        leaveFor(3);
        open(firstAreaShop, 12, lastLevelForMoney);
        grant({{{ground, 11}, 10}});
        earnRank(11);
        open(secondAreaShop, 4, lastLevelForMoney);
        grant({{{property, 15}, 3}});
        earnRank(12);

        leaveFor(8);
        open(firstAreaShop, 14, lastLevelForMoney);
        grant({{{property, 10}, 2}, {{nature, 15}, 3}});
        earnRank(13);
        open(secondAreaShop, 4, lastLevelForMoney);
        grant({{{object, 6}}});
        earnRank(14);

        leaveFor(6);
        open(firstAreaShop, 18, lastLevelOfSecondDesign);
        grant({{{object, 14}}, {{object, 1}}});
        earnRank(15);
        open(secondAreaShop, 4, lastLevelOfSecondDesign);
        grant({{{nature, 13}}, {{property, 11}}});
        earnRank(16);
    }

    void settleTheFarthest() {
        leaveFor(1);
        open(firstAreaShop, 15, lastLevelOfSecondDesign);
        grant({{{object, 7}, 20}, {{ground, 0}, 50}, {{facility, 2}}});
        earnRank(18);

        leaveFor(11);
        open(firstAreaShop, 25, lastLevelOfSecondDesign);
        grant({{{object, 100}}, {{property, 1}}, {{object, 13}}, {{property, 17}}});
        earnRank(19);
        grant({{{object, 101}}});
        earnRank(20);

        leaveFor(12);
        open(firstAreaShop, 25, lastLevelOfSecondDesign);
        grant({{{facility, 5}}});
        earnRank(22);

        leaveFor(13);
        open(firstAreaShop, 25, lastLevelOfSecondDesign);
        earnRank(maxTownLevel);
        build({shop, secondAreaShop});
        leaveFor(13);
    }
};

TEST_F(WholeGame, IsPlayedFromTheOpeningToTheLastTownByTouchesAndPatience) {
    const char* seed = std::getenv("PLAY_SEED");
    launch(format("--clock 1798243200 --seed %s", seed ? seed : "1"));
    foundTheFirstTown();
    settleTheNextThree();
    bringAShopFromTheIsland();
    settleTheLargerTowns();
    settleTheFarthest();

    EXPECT_EQ(game().nowArea, 13);
    EXPECT_EQ(game().progress.townLv, maxTownLevel);
    EXPECT_TRUE(hud().isHome());
    EXPECT_EQ(game().currentTutorial, TutorialId::none);
    EXPECT_EQ(game().pendingTutorial, TutorialId::none);
    EXPECT_EQ(count("UI/bg_blackout.png"), 0);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

}  // namespace
