/*
 * Lifts buildings with a tap and checks where they end up when the move is confirmed, given up or
 * interrupted, and how the buttons around them behave. The fixture begins with a shop in hand, so
 * a test about another building first presses the confirm button to set the shop down. Input goes
 * to the running game as script commands through play; the outcome is read from the list of
 * buildings, the menu mode and the pictures on screen. Several tests interrupt the same unsettled
 * state, a turned shop held over a ruin, and then expect the shop back on its tile, unturned.
 */
#include <gmock/gmock.h>

#include "driver/Builder.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "kit/HudArea.h"
#include "map/MapFixture.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"

using namespace engine;
using namespace items;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const std::string putBack = "btn_decision_on.png", rotate = "btn_rotation_on.png", levelUp = "btn_put_shop_lvup.png";
constexpr Item ruin = ruinedShop;

// A shop has been lifted from tile 27, beside a ruin on tile 29.
class LiftedShop : public MapFixture {
protected:
    LiftedShop() {
        clearArea();
        put(ruin, 29);
        put(ramenShop, 27);
        tapTile(27);
    }

    // The ruin holds tile 29, so the shop cannot be confirmed there. Place and turn both differ
    // from the start, which lets the later check show that both are restored.
    void holdOverTheRuinTurned() {
        dragTile(27, 29);
        press(rotate);
        ASSERT_EQ(game().getBuildingLocation(), 29);
        ASSERT_TRUE(game().getBuildingTurn());
    }

    void expectShopAsItStood() {
        play("wait 0.5");
        EXPECT_THAT(tilesOf(ramenShop), ElementsAre(27));
        EXPECT_EQ(count("shop_01_r_lv1.png"), 1);
        // The picture with l is the turned shop. A sum of 0 means that neither it nor the confirm
        // button is left on screen.
        EXPECT_EQ(count("shop_01_l_lv1.png") + count(putBack), 0);
        EXPECT_TRUE(layer().isHome());
    }

    static void raiseShopTo(int level) {
        // The price is asked for anew at each level. A shop that has already reached the level is
        // left alone.
        while (getShopLv(ramenShop.number) < level)
            atNoCost(getLvupPrice(ramenShop.number), [] { lvup(ramenShop.number); });
    }
};

TEST_F(LiftedShop, MovingAndTurningAreFree) {
    const int before = money();
    dragTile(27, 10);
    press(rotate);
    press(putBack);
    EXPECT_THAT(tilesOf(ramenShop), ElementsAre(10));
    EXPECT_EQ(count("shop_01_l_lv1.png"), 1);
    EXPECT_EQ(money(), before);
    EXPECT_TRUE(layer().isHome());
}

TEST_F(LiftedShop, GivingUpOverAnotherBuildingPutsItBackAsItStood) {
    holdOverTheRuinTurned();
    press(putBack);
    // Confirming over the ruin is refused and the shop stays in hand; the tap beside it is what
    // gives up the move.
    EXPECT_EQ(layer().menuMode, MenuMode::moveMenu);
    play("tap 30 300");
    expectShopAsItStood();
}

TEST_F(LiftedShop, ItStandsThereAfterTheGameWasKilled) {
    holdOverTheRuinTurned();
    play("kill");
    passSplash();
    expectShopAsItStood();
}

TEST_F(LiftedShop, ItStandsThereAfterAVisitToAnotherArea) {
    holdOverTheRuinTurned();
    play("area 2; step; area 4");
    expectShopAsItStood();
}

TEST_F(LiftedShop, TheShareScreenPutsItDown) {
    holdOverTheRuinTurned();
    // Just the flag is set here. The half second that expectShopAsItStood waits gives the game the
    // frames in which to react to it.
    game().shareMode = true;
    expectShopAsItStood();
}

TEST_F(LiftedShop, ItIsNotLostWhenItsOwnPlaceIsTakenToo) {
    holdOverTheRuinTurned();
    // Added straight to the list, past the rules of placing, while the shop is in hand. Its old
    // tile is now occupied too, and it must still return to 27 and share the tile.
    game().builds.emplace_back(game().nowArea, ruin.type, ruin.number, 27);
    play("tap 30 300");
    expectShopAsItStood();
}

TEST_F(LiftedShop, WhatIsRemovedStaysAway) {
    play("tap btn_remove.png; tap 30 300; wait 0.4");
    EXPECT_EQ(count("shop_01_r_lv1.png"), 0);
    play("kill");
    passSplash();
    EXPECT_THAT(tilesOf(ramenShop), IsEmpty());
    EXPECT_THAT(tilesOf(ruin), ElementsAre(29));
}

TEST_F(LiftedShop, ALargeBuildingIsCarriedByTheTileThatWasGrabbed) {
    press(putBack);
    constexpr Item school = recyclingCenter;
    put(school, 9);
    tapTile(18);
    EXPECT_EQ(count(levelUp), 0);
    dragTile(18, 20);
    dragTile(20, 51);
    press(putBack);
    // The school stood on 9 and was grabbed by tile 18, which is 9 further on. That distance is
    // kept through both drags: the finger ends on 51, so the school lands on 51 - 9 = 42.
    EXPECT_THAT(tilesOf(school), ElementsAre(42));
}

TEST_F(LiftedShop, NothingElseMovesEvenWhenItsLikeSharesItsTile) {
    clearArea();
    put(longWhiteWall, 27);
    put(longWhiteWall, 27, true);
    put(ramenShop, 21);
    const auto pictureOf = [](int index) { return map().buildings.find(index)->body; };
    // The references keep the sprites alive, so they can still be compared after one has left the
    // scene. Lifting the wall at index 0 moves the others down by one: the second wall is then
    // found at 0 and the shop at 1, with their pictures neither swapped nor shifted.
    const Ref<Sprite> tapped = pictureOf(0), other = pictureOf(1), shop = pictureOf(2);
    const Vec2 placeOfOther = other->position, placeOfShop = shop->position;
    tapTile(28);
    dragTile(28, 29);
    EXPECT_FALSE(tapped->inScene());
    EXPECT_EQ(pictureOf(0), other);
    EXPECT_EQ(pictureOf(1), shop);
    EXPECT_EQ(other->position, placeOfOther);
    EXPECT_EQ(shop->position, placeOfShop);
}

TEST_F(LiftedShop, ADoubleTapRaisesOneLevelAndAHeldButtonGoesOnUpToTheQuestion) {
    play("tap " + levelUp + "; tap " + levelUp + "; wait 0.3");
    EXPECT_EQ(getShopLv(ramenShop.number), 2);

    raiseShopTo(96);
    game().wallet.money = TrillionNumber("1000000000000000000000000");
    game().wallet.gold = 30;
    // The hold needs a point on the screen, so the button's position is taken from what look
    // reports. Holding for 3 seconds goes from level 96 to 99 and stops there at the question,
    // with the gold not yet spent.
    const Value button = play("look " + levelUp)["nodes"].list()[0];
    const std::string hold = fillIn("hold %.1f %.1f 3", *button["x"].number(), *button["y"].number());
    play(hold);
    EXPECT_EQ(getShopLv(ramenShop.number), 99);
    EXPECT_TRUE(game().lvupDialogOpen);
    EXPECT_EQ(game().getMyGold(), 30);

    press("missing_plist/btn_yes.png");
    play("sounds; " + hold);
    EXPECT_GT(getShopLv(ramenShop.number), 105);
    // Allows one sound per 0.15 seconds of the 3 second hold, so 20 at the most, however many
    // levels go by.
    EXPECT_LE(std::ranges::count(namesOf("sounds"), "LVUP_SEF"), 3 / 0.15) << "it rings in every frame";
}

TEST_F(LiftedShop, ANewDesignReachesEveryCopyAndTheLastLevelEndsTheButton) {
    press(putBack);
    put(ramenShop, 10);
    tapTile(27);
    raiseShopTo(500);
    layer().playLvUpEffect(0);
    EXPECT_EQ(count("shop_01_r_lv3.png"), 2);
    EXPECT_EQ(count("ef_lv1_lv2.png"), 2);
    // The answer is kept in a variable of the loop because its list of nodes must outlive the
    // call; iterating over a temporary would leave the loop with a dangling list.
    for (const Value shown = play("look " + levelUp); const Value& node : shown["nodes"].list())
        EXPECT_FALSE(*node["touchable"].flag());
    pressLocked(levelUp);
    EXPECT_EQ(layer().menuMode, MenuMode::moveMenu) << "the tap went through it, to the map";

    play("wait 3.5");
    EXPECT_EQ(count("ef_lv1_lv2.png") + count("ef.png") + count("lv.png"), 0);
}

TEST_F(LiftedShop, TheMaterialButtonSetsAnItemDownAndOffersItsLike) {
    const std::string materials = "btn_put_town_material.png";
    EXPECT_EQ(count(materials), 0);
    press(putBack);
    constexpr Item bush = yellowFlowerPatch;
    put(bush, 10);
    tapTile(10);
    press(materials);
    EXPECT_THAT(tilesOf(bush), ElementsAre(10));
    EXPECT_EQ(layer().menuMode, MenuMode::none);
    EXPECT_FALSE(layer().isHome());
    EXPECT_EQ(count(spriteOf(2).describe().picture), 2);  // on the map and in the list
}

TEST_F(LiftedShop, WhatIsChosenForAnItemThatWentBackBeginsOverIt) {
    press(putBack);
    put(yellowFlowerPatch, 10);
    tapTile(10);
    dragTile(10, 29);
    press("btn_put_town_material.png");
    EXPECT_THAT(tilesOf(yellowFlowerPatch), ElementsAre(10));
    game().buyShop(pinkFlowerPatch.number, pinkFlowerPatch.type);
    play("step");
    // The new item begins on tile 10, where the patch went back to, and not on 29, where it was
    // last held.
    EXPECT_EQ(game().getBuildingLocation(), 10);
}

// Wherever the building has been tapped, and wherever it lies on the screen.
TEST_F(LiftedShop, ASecondTapOnTheSameSpotPressesNoButton) {
    int opened = 0;
    for (const char* screen : {"", "--screen 1024x768", "--screen 2560x1080", "--screen 800x1280"}) {
        for (const Item item : {goldenPavilion, recyclingCenter, ramenShop, yellowFlowerPatch}) {
            enterTown(screen);
            clearArea();
            put(item, 18);
            // Each view builds on the one before it: the zoom and the scrolling add up until the
            // next item enters a fresh town.
            for (const char* view : {"step", "wheel 568 320 2", "drag 300 100 300 500 0.3", "drag 300 100 300 500 0.3",
                                     "wheel 568 320 20", "drag 300 500 300 100 0.3", "drag 300 100 800 500 0.3"}) {
                play(std::string(view) + "; wait 0.5");
                for (const int tile : {18, 19, 28, 36}) {
                    for (const float up : {-70, 0, 70}) {
                        // The offset grows with the zoom, so the finger meets the same part of the
                        // building at each scale. Spots on tiles that the building does not cover,
                        // or outside the HUD's area, are skipped.
                        const Vec2 finger = map().tileToPos(tile) + Vec2{0, up * map().view->zoom()};
                        if (!game().builds[0].covers(tile, false) || !hudArea().contains(finger)) continue;
                        play(fillIn("tap %.1f %.1f; wait 0.5", finger.x, finger.y));
                        if (layer().menuMode != MenuMode::moveMenu) continue;  // the HUD has taken it
                        ++opened;
                        for (const std::string& button : {std::string("btn_remove.png"), levelUp, rotate, putBack})
                            for (const Node* node : visibleNodes(button))
                                EXPECT_FALSE(node->worldBounds().contains(finger)) << button << item.number << view;
                        press(putBack);
                        if (HasFailure()) return;
                    }
                }
            }
        }
    }
    // The loops skip many spots, so this guards against a test that passes because hardly a tap
    // has opened the menu. There are at most 4 * 4 * 7 * 4 * 3 = 1344 taps.
    EXPECT_GT(opened, 100);
}

// Where it does not fit, a turn moves the building, too.
TEST_F(LiftedShop, TheButtonsStayUnderTheFingerThatTurnsTheBuildingAndElseFollowIt) {
    const auto buttons = [] {
        std::vector<Vec2> places;
        for (const char* name : {"btn_remove.png", "btn_cancel_on.png", "btn_rotation_on.png", "btn_decision_on.png"})
            for (const Node* node : visibleNodes(name)) places.push_back(node->worldBounds().middle());
        return places;
    };
    const auto turnAndMove = [&](const char* what) {
        SCOPED_TRACE(what);
        const std::vector<Vec2> before = buttons();
        ASSERT_EQ(before.size(), 3u);
        for (int turn = 0; turn < 3; ++turn) {
            const int from = game().getBuildingLocation();
            play("tap " + rotate + "; wait 0.6");
            // The building changes its tile with each turn, but the buttons must not move, so that
            // the same spot can be tapped again. Zooming in and out afterwards lets them catch up
            // with it.
            EXPECT_NE(game().getBuildingLocation(), from);
            EXPECT_EQ(buttons(), before);
        }
        play("wheel 568 320 1; wait 0.5; wheel 568 320 -1; wait 0.5");
        EXPECT_GT((buttons()[0] - before[0]).length(), 50) << "it stands elsewhere now";
        dragTile(game().getBuildingLocation(), 20);
        EXPECT_GT((buttons()[0] - before[0]).length(), 100);
        layer().cancelAllMenu();
        play("wait 0.5");
    };
    press(putBack);
    clearArea();
    put(movieTheater, 59);
    tapTile(59);
    turnAndMove("lifted");

    clearArea();
    game().wallet.money = TrillionNumber("1000000000000000000000000");
    choose(movieTheater, 59);
    turnAndMove("new");
}

TEST_F(LiftedShop, TheBackKeyPutsItDownBeforeItBringsTheControlsInOrder) {
    press(putBack);
    play("calls");
    for (const auto& [pressed, until] :
         {std::pair{"btn_menu_open.png", "btn_menu_close.png"}, {"btn_hide_open.png", "btn_hide_close.png"}}) {
        tapTile(27);
        press(pressed);
        // The first press of the back key sets the shop down and leaves the opened controls as
        // they are; the second closes them. With something to close each time, backHome must not
        // be called.
        play("back; wait 0.5");
        EXPECT_EQ(layer().menuMode, MenuMode::none);
        EXPECT_THAT(tilesOf(ramenShop), ElementsAre(27));
        EXPECT_EQ(count(until), 1);
        play("back; wait 0.5");
        EXPECT_EQ(count(until), 0);
        EXPECT_EQ(count(pressed), 1);
    }
    EXPECT_THAT(namesOf("calls"), testing::Not(testing::Contains("backHome")));
}

TEST_F(LiftedShop, ARiverHasALightSwitchAtNight) {
    press(putBack);
    put(straightRiver, 10);
    tapTile(10);
    EXPECT_EQ(count("btn_light_on.png"), 0);
    play("night 1; wait 0.4");
    EXPECT_EQ(spriteOf(2).child(2), nullptr);

    tapTile(10);
    press("btn_light_on.png");
    EXPECT_EQ(count("btn_light_off.png"), 1);
    press(putBack);
    EXPECT_NE(spriteOf(2).child(2), nullptr);
}

TEST_F(LiftedShop, AFingerThatSlipsPastTheOpeningCatalogueLiftsNothingUnderIt) {
    press(putBack);
    put(yellowFlowerPatch, 10);
    tapTile(10);
    // The second finger lands on the ruin while the catalogue is still opening and is raised 0.4
    // seconds later. The ruin must not be lifted by it.
    play("tap btn_put_town_material.png; down 1" + at(29) + "; wait 0.4; up 1" + at(29) + "; step");
    EXPECT_EQ(count("UI/frame_operaton.png"), 1);
    EXPECT_EQ(layer().menuMode, MenuMode::none);
}

}  // namespace
