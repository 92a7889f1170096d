// The tutorials of the map and the catalogue, played by someone who only follows the finger, or taps anywhere first.

#include <gmock/gmock.h>

#include <random>

#include "catalogue/CatalogueFixture.h"
#include "driver/Builder.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/Unlocks.h"
#include "services/Game.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/Tutorials.h"

using namespace engine;
using namespace items;

namespace {

constexpr Item road = straightRoad;

// Each test launches a town with some tutorials still to come and plays it by script. An ASSERT in
// a helper leaves just that helper, so the test itself goes on after the failure.
class MapTutorials : public CatalogueFixture {
protected:
    void launchBefore(std::initializer_list<int> tutorials, const std::string& options = "") {
        launchTown(options, tutorials);
        play("wait 0.5");
    }

    void tap(Vec2 at) { play(fillIn("tap %.1f %.1f", at.x, at.y)); }

    // Obeys one step at a time. A tutorial that ends early or jumps past the page fails the check,
    // and the limit of 30 steps turns a stuck one into a failure instead of an endless loop.
    void followTo(int wantedPage) {
        for (int taps = 0; taps < 30 && tutorial() != TutorialId::none && page() < wantedPage; ++taps) obeyOnce();
        ASSERT_EQ(page(), wantedPage);
    }

    // When the tutorial is already over, nothing is played and this just checks that it counts as
    // done.
    void finish(int id) {
        if (tutorial() == id) finishTutorial();
        ASSERT_TRUE(getTutor(id)) << "stuck on page " << page();
    }

    void fidget() {
        const auto anywhere = [&] {
            return Vec2{chance_() % int(Game::SCREEN_SIZE.w), chance_() % int(Game::SCREEN_SIZE.h)};
        };
        const int id = tutorial();
        for (int i = 0; i < 12 && tutorial() == id; ++i) {
            const Vec2 from = anywhere(), to = anywhere();
            // Even rounds tap a random tile of the map, odd rounds a random point of the screen,
            // so both the map and the controls over it can be hit.
            tap(i % 2 ? to : map().tileToPos(int(chance_() % map().layout.grid.tileCount())));
            if (tutorial() != id) return;
            // Rounds 0, 4 and 8 add a drag. The return above keeps it from falling on whatever
            // follows the tutorial.
            if (i % 4 == 0) play(fillIn("drag %.0f %.0f %.0f %.0f 0.1", from.x, from.y, to.x, to.y));
            layer().cancelAllMenu();  // as the HUD does for its own windows
        }
    }

    // Aimless input comes before each obeyed step. It may itself end the tutorial, so the id is
    // tested again before obeying.
    void finishFidgeting(int id) {
        for (int taps = 0; taps < 30 && tutorial() == id; ++taps) {
            fidget();
            if (tutorial() == id) obeyOnce();
        }
        ASSERT_TRUE(getTutor(id)) << "stuck on page " << page();
    }

    void openMaterials() {
        tapTile(map().crowd.streets.freeTiles()[20]);
        press("btn_put_town_material.png");
    }

    void startHindranceTutorial() { play("clock +901; step 2"); }

private:
    // The fixed seed gives the same sequence of numbers in every run, so that a failure can be
    // repeated.
    std::mt19937 chance_{7};
};

TEST_F(MapTutorials, TheFirstOneTurnsARuinIntoAShopOnEveryScreen) {
    for (const char* screen : {"", "--screen 1024x768 --device tablet=1", "--screen 1560x720"}) {
        launchBefore({TutorialId::firstShop}, screen);
        const int ruins = game().getBuildPileSize();
        tap(Game::SCREEN_CENTER);
        finish(TutorialId::firstShop);
        // The number of buildings is unchanged although a shop has come, so it has taken the place
        // of a ruin.
        EXPECT_EQ(game().getBuildPileSize(), ruins);
        EXPECT_EQ(tilesOf(ramenShop).size(), 1u);
        tapTile(tilesOf(ramenShop).front());
        EXPECT_EQ(layer().menuMode, MenuMode::moveMenu);
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(MapTutorials, RemoveActsOnlyOnceThePagePointsAtIt) {
    launchBefore({TutorialId::firstShop});
    followTo(3);
    play("tap" + at(game().builds.front().getLocation()) + "; wait 0.31; tap btn_remove.png");
    // The building is still in hand after the tap on the remove button, which does nothing yet on
    // page 3.
    EXPECT_TRUE(game().placement.isMoving);
    finish(TutorialId::firstShop);
}

TEST_F(MapTutorials, KilledWithoutMoneyTheFirstOneComesAgainUntilItHasBroughtItsShop) {
    launchBefore({TutorialId::firstShop});
    for (int lastSeen : {4, 5, 7, 8}) {
        followTo(lastSeen);
        play("set save_money 0; kill");
        passSplash();
        // The bool compares as 1 or 0: killed on page 4, 5 or 7, the tutorial is back at page 1
        // without a shop; killed on page 8, it is at page 0 and the shop stays.
        EXPECT_EQ(page(), lastSeen < 8);
        EXPECT_EQ(tilesOf(ramenShop).size(), lastSeen < 8 ? 0u : 1u);
    }
    EXPECT_TRUE(getTutor(TutorialId::firstShop));
}

TEST_F(MapTutorials, ThreeRoadsAreLaidAndPaidForAsFarAsTheMoneyGoes) {
    // From 1000, three roads cost 750 and leave 250. From 300, just 250 is taken and 50 remains,
    // yet three roads must still lie there.
    for (const auto& [before, after] : {std::pair{1000, 250}, {300, 50}}) {
        launchBefore({TutorialId::materials});
        setMoney(before);
        play("set save_thumbnail_menu 1; set save_bookmark_menu 1; set checkbox_2 4!");
        openMaterials();
        followTo(9);
        press("btn_decision_on.png");
        finish(TutorialId::materials);
        EXPECT_EQ(tilesOf(road).size(), 3u);
        EXPECT_EQ(money(), after);
        EXPECT_TRUE(hud().isHome());
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(MapTutorials, TheRoadMovesOnFromTilesThatEarlierRunsHavePavedUntilNoneIsLeft) {
    for (const int unpaved : {3, 1, 0}) {
        launchBefore({TutorialId::materials});
        clearArea();
        // Tiles below unpaved stay bare. With 1, a single road is left to lay; with 0 there is
        // none, and the tutorial must end all the same, without a road beyond the number of tiles.
        for (int tile = unpaved; tile < map().layout.grid.tileCount(); ++tile) placeItem(road, tile);
        openMaterials();
        finish(TutorialId::materials);
        EXPECT_EQ(std::ssize(tilesOf(road)), map().layout.grid.tileCount());
    }
}

TEST_F(MapTutorials, TheHindranceOneZoomsOutAndEndsWithThePoliceBoxStanding) {
    launchBefore({TutorialId::badGimmick});
    tapTile(map().crowd.streets.freeTiles()[20]);
    EXPECT_TRUE(std::ranges::none_of(visibleNodes("btn_public_facility.png"), &Node::touchable));
    pressLocked("btn_public_facility.png");
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu) << "the tap went through it, to the cover";
    layer().cancelAllMenu();

    play("wait 0.4; wheel 300 300 10; wait 1");
    startHindranceTutorial();
    // The first page turns without a tap: it is still there after waiting 0.7 seconds and gone 0.2
    // seconds later.
    play("wait 0.7");
    EXPECT_EQ(page(), 0);
    play("wait 0.2");
    EXPECT_EQ(page(), 1);
    EXPECT_TRUE(layer().zoomedOut);
    finish(TutorialId::badGimmick);
    EXPECT_EQ(tilesOf(policeBox).size(), 1u);
    EXPECT_EQ(getGimmickNum(), -1);
    EXPECT_EQ(money(), 6000);
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_THAT(missing(), testing::IsEmpty());
    tapTile(map().crowd.streets.freeTiles()[20]);
    press("btn_public_facility.png");
    EXPECT_TRUE(isOpen());
}

TEST_F(MapTutorials, KilledOnAnyPageTheHindranceOneBringsOnePoliceBoxAndNoGold) {
    for (int lastSeen : {3, 9, 10, 11}) {
        launchBefore({TutorialId::badGimmick});
        startHindranceTutorial();
        followTo(lastSeen);
        play("kill; wait 2.2");
        EXPECT_EQ(getGimmickNum(), -1);
        // Begins the tutorial again if the kill came before its end; otherwise finish has nothing
        // to play. Either way one box must stand, so a second run may not add to what the first
        // has brought.
        startHindranceTutorial();
        finish(TutorialId::badGimmick);
        EXPECT_EQ(tilesOf(policeBox).size(), 1u) << lastSeen;
        EXPECT_EQ(game().getMyGold(), 0) << lastSeen;
    }
}

TEST_F(MapTutorials, NoLuckyVisitorStandsInTheWayOfTheHindranceOne) {
    launchBefore({TutorialId::badGimmick});
    hud().happyGimmick->showGoodGimmick();
    ASSERT_TRUE(hud().happyGimmick->gimmickShown());
    startHindranceTutorial();
    ASSERT_EQ(game().currentTutorial, TutorialId::badGimmick);
    EXPECT_FALSE(hud().happyGimmick->gimmickShown());
}

TEST_F(MapTutorials, TheHindranceOneWaitsOnAFullMap) {
    launchBefore({TutorialId::badGimmick});
    // Walks over a copy, because each patch takes a tile away from the list that freeTiles gives.
    for (int tile : std::vector(map().crowd.streets.freeTiles())) put(pinkFlowerPatch, tile);
    play("clock +901; step 2");
    EXPECT_EQ(game().currentTutorial, TutorialId::none);
    // One freed tile is enough to start the waiting tutorial, without moving the clock again.
    tapTile(27);
    press("btn_remove.png");
    EXPECT_EQ(game().currentTutorial, TutorialId::badGimmick);
    finish(TutorialId::badGimmick);
}

TEST_F(MapTutorials, NoneTrapsAPlayerWhoTapsAndDragsAnywhere) {
    launchBefore({TutorialId::firstShop});
    finishFidgeting(TutorialId::firstShop);

    launchBefore({TutorialId::materials, TutorialId::badGimmick});
    startHindranceTutorial();
    finishFidgeting(TutorialId::badGimmick);
    play("wait 0.5");
    openMaterials();
    finishFidgeting(TutorialId::materials);
}

TEST_F(MapTutorials, TwoSpecialItemsAreExplainedOnceEvenIfNoSecondCopyCanBePaid) {
    for (const auto& [item, tutorial] : {std::pair{rabbitGoddessStatue, 14}, {tofuCatHouse, 17}}) {
        launchBefore({tutorial});
        clearArea();
        game().addGold(1000);
        if (getBuildGoldIfCan(item.type, item.number) >= 0) canBuyBuild(item.type, item.number, true);
        for (const auto& [tile, expected] : {std::pair{9, tutorial}, {45, 0}}) {
            // The money pays for exactly one copy, so none is left for a second when the tutorial
            // begins. The copy on tile 45 expects 0, no tutorial, and finish then just confirms
            // that it is done.
            setMoney(getBuildPrice(item.type, item.number));
            choose(item, tile);
            press("btn_decision_on.png");
            EXPECT_EQ(game().currentTutorial, expected);
            finish(tutorial);
            layer().cancelAllMenu();
            play("wait 0.4");
        }
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(MapTutorials, TheCatalogueExplainsAControlOnceInPlaceOfObeyingIt) {
    launchBefore({19, 21});
    openMaterials();
    for (const auto& [button, key, pages] : {std::tuple{"btn_page_bookmark_off.png", "save_bookmark_menu", 2},
                                             {"btn_thumbnail_off.png", "save_thumbnail_menu", 1}}) {
        press(button);
        tap({50, 50});  // too early
        for (int read = 0; read < pages; ++read) {
            EXPECT_EQ(count("small_dialog.png"), 1);
            play("wait 1; tap 50 50");
        }
        EXPECT_EQ(count("small_dialog.png"), 0);
        // The first press was spent on the explanation and stored nothing; the second one, in
        // change, switches the control and stores 1.
        EXPECT_EQ(saved(key), "(none)");
        change(button);
        EXPECT_EQ(saved(key), "1");
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(MapTutorials, TheFirstListWithAnExtraLookScrollsToItAndExplainsIt) {
    launchBefore({23});
    unlockMaterial(BuildType::property, 81);
    openMaterials();
    change("btn_public_property_off.png");
    EXPECT_NE(cardOf(noodleShopSign), nullptr);
    // After the first tap, 1.1 seconds pass before a dialog has to be on screen; the next tap
    // closes it. Coming back to the list later brings none.
    play("wait 1; tap 50 50; wait 1.1");
    EXPECT_EQ(count("small_dialog.png"), 1);
    play("tap 50 50");
    change("btn_ground_off.png");
    change("btn_public_property_off.png");
    EXPECT_EQ(count("small_dialog.png"), 0);
}

}  // namespace
