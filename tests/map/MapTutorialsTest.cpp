// The tutorials of the map and the catalogue, played by someone who only follows the finger, or taps anywhere first.

#include <gmock/gmock.h>

#include <random>

#include "catalogue/CatalogueFixture.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "kit/Tutorial.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr Item road{BuildType::ground, 5}, policeBox{BuildType::facility, 0};

class MapTutorials : public CatalogueFixture {
protected:
    void launchBefore(std::initializer_list<int> tutorials, const std::string& options = "") {
        launchTown(options, tutorials);
        play("wait 0.5");
    }

    static int page() { return Tutorial::get().page; }
    void tap(Vec2 at) { play(format("tap %.1f %.1f", at.x, at.y)); }

    static Node* finger() {
        for (Node* node : visibleNodes())
            if (node->describe().picture.starts_with("finger-object")) return node;
        return nullptr;
    }

    static Vec2 middleOf(const Node& node) { return node.worldBounds().middle(); }

    // Of the controls within reach the one nearest to the finger; without any, the nearest free tile.
    static Vec2 whatIsPointedAt(const Node& finger) {
        const Vec2 from = middleOf(finger);
        EXPECT_TRUE((Rect{{}, Game::SCREEN_SIZE}.contains(from)));
        std::vector<Vec2> places;
        for (const Node* node : visibleNodes()) {
            if (!dynamic_cast<const Button*>(node) || !node->touchable()) continue;
            if (node->describe().picture == "UI/bg_blackout.png") break;
            if ((middleOf(*node) - from).length() < 150) places.push_back(middleOf(*node));
        }
        if (places.empty())
            for (int tile : map().crowd.streets.freeTiles()) places.push_back(map().tileToPos(tile));
        return std::ranges::min(places, {}, [&](Vec2 place) { return (place - from).length(); });
    }

    // What the screen asks for, once it has stood for a moment.
    void obeyOnce() {
        play("wait 1.05");
        if (count("UI/btn_opne.png") > 0) return void(play("tap UI/btn_opne.png"));
        if (finger()) return tap(whatIsPointedAt(*finger()));
        if (count("tx_remove_select.png") > 0) return tap(map().tileToPos(game().builds.front().getLocation()));
        tap(Game::SCREEN_CENTER);
    }

    void followTo(int tutorial, int wantedPage) {
        for (int taps = 0; taps < 30 && game().currentTutorial == tutorial && page() < wantedPage; ++taps) obeyOnce();
    }

    void finish(int tutorial) {
        followTo(tutorial, 99);
        ASSERT_TRUE(game().getTutor(tutorial)) << "stuck on page " << page();
    }

    void fidget() {
        const auto anywhere = [&] {
            return Vec2{chance_() % int(Game::SCREEN_SIZE.w), chance_() % int(Game::SCREEN_SIZE.h)};
        };
        const int tutorial = game().currentTutorial;
        for (int i = 0; i < 12 && game().currentTutorial == tutorial; ++i) {
            const Vec2 from = anywhere(), to = anywhere();
            tap(i % 2 ? to : map().tileToPos(int(chance_() % map().layout.grid.tileCount())));
            if (game().currentTutorial != tutorial) return;
            if (i % 4 == 0) play(format("drag %.0f %.0f %.0f %.0f 0.1", from.x, from.y, to.x, to.y));
            layer().cancelAllMenu();  // as the HUD does for its own windows
        }
    }

    void finishFidgeting(int tutorial) {
        for (int taps = 0; taps < 30 && game().currentTutorial == tutorial; ++taps) {
            fidget();
            if (game().currentTutorial == tutorial) obeyOnce();
        }
        ASSERT_TRUE(game().getTutor(tutorial)) << "stuck on page " << page();
    }

    void openMaterials() {
        tapTile(map().crowd.streets.freeTiles()[20]);
        press("btn_put_town_material.png");
    }

    void startHindranceTutorial() { play("clock +901; step 2"); }

private:
    std::mt19937 chance_{7};
};

TEST_F(MapTutorials, TheFirstOneTurnsARuinIntoAShopOnEveryScreen) {
    for (const char* screen : {"", "--screen 1024x768 --device tablet=1", "--screen 1560x720"}) {
        launchBefore({TutorialId::firstShop}, screen);
        const int ruins = game().getBuildPileSize();
        tap(Game::SCREEN_CENTER);
        finish(TutorialId::firstShop);
        EXPECT_EQ(game().getBuildPileSize(), ruins);
        EXPECT_EQ(tilesOf(ramenShop).size(), 1u);
        tapTile(tilesOf(ramenShop).front());
        EXPECT_EQ(layer().menuMode, MenuMode::moveMenu);
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(MapTutorials, RemoveActsOnlyOnceThePagePointsAtIt) {
    launchBefore({TutorialId::firstShop});
    followTo(TutorialId::firstShop, 3);
    play("tap" + at(game().builds.front().getLocation()) + "; wait 0.31; tap btn_remove.png");
    EXPECT_TRUE(game().placement.isMoving);
    finish(TutorialId::firstShop);
}

TEST_F(MapTutorials, KilledOnAnyPageAndWithoutMoneyTheFirstOneStillEnds) {
    launchBefore({TutorialId::firstShop});
    for (int lastSeen : {4, 5, 7, 8}) {
        followTo(TutorialId::firstShop, lastSeen);
        const size_t shops = tilesOf(ramenShop).size();
        play("set save_money 0; kill");
        passSplash();
        EXPECT_EQ(page(), 1);
        EXPECT_EQ(tilesOf(ramenShop).size(), shops);
    }
    finish(TutorialId::firstShop);
    EXPECT_EQ(tilesOf(ramenShop).size(), 2u);
}

TEST_F(MapTutorials, ThreeRoadsAreLaidAndPaidForAsFarAsTheMoneyGoes) {
    for (const auto& [before, after] : {std::pair{1000, 250}, {300, 50}}) {
        launchBefore({TutorialId::materials});
        setMoney(before);
        play("set save_thumbnail_menu 1; set save_bookmark_menu 1; set checkbox_2 4!");
        openMaterials();
        followTo(TutorialId::materials, 9);
        press("btn_decision_on.png");
        finish(TutorialId::materials);
        EXPECT_EQ(tilesOf(road).size(), 3u);
        EXPECT_EQ(money(), after);
        EXPECT_TRUE(hud().isHome());
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(MapTutorials, TheHindranceOneZoomsOutAndEndsWithThePoliceBoxStanding) {
    launchBefore({TutorialId::badGimmick});
    tapTile(map().crowd.streets.freeTiles()[20]);
    EXPECT_TRUE(std::ranges::none_of(visibleNodes("btn_public_facility.png"), &Node::touchable));
    layer().cancelAllMenu();

    play("wait 0.4; wheel 300 300 10; wait 1");
    startHindranceTutorial();
    play("wait 0.7");
    EXPECT_EQ(page(), 0);
    play("wait 0.2");
    EXPECT_EQ(page(), 1);
    EXPECT_TRUE(layer().zoomedOut);
    finish(TutorialId::badGimmick);
    EXPECT_EQ(tilesOf(policeBox).size(), 1u);
    EXPECT_EQ(game().getGimmickNum(), -1);
    EXPECT_EQ(money(), 6000);
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_THAT(missing(), testing::IsEmpty());
    tapTile(map().crowd.streets.freeTiles()[20]);
    press("btn_public_facility.png");
    EXPECT_TRUE(isOpen());
}

TEST_F(MapTutorials, TheHindranceOneWaitsOnAFullMap) {
    launchBefore({TutorialId::badGimmick});
    for (int tile : std::vector(map().crowd.streets.freeTiles())) put({BuildType::nature, 0}, tile);
    play("clock +901; step 2");
    EXPECT_EQ(game().currentTutorial, TutorialId::none);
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
    for (const auto& [item, tutorial] : {std::pair{Item{BuildType::object, 101}, 14}, {{BuildType::facility, 8}, 17}}) {
        launchBefore({tutorial});
        clearArea();
        game().addGold(1000);
        if (game().getBuildGoldIfCan(item.type, item.number) >= 0) game().canBuyBuild(item.type, item.number, true);
        for (const auto& [tile, expected] : {std::pair{9, tutorial}, {45, 0}}) {
            setMoney(game().getBuildPrice(item.type, item.number));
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
        EXPECT_EQ(saved(key), "(none)");
        change(button);
        EXPECT_EQ(saved(key), "1");
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(MapTutorials, TheFirstListWithAnExtraLookScrollsToItAndExplainsIt) {
    launchBefore({23});
    game().unlockMaterial(BuildType::property, 81);
    openMaterials();
    change("btn_public_property_off.png");
    EXPECT_NE(cardOf({BuildType::property, 1081}), nullptr);
    play("wait 1; tap 50 50; wait 1.1");
    EXPECT_EQ(count("small_dialog.png"), 1);
    play("tap 50 50");
    change("btn_ground_off.png");
    change("btn_public_property_off.png");
    EXPECT_EQ(count("small_dialog.png"), 0);
}

}  // namespace
