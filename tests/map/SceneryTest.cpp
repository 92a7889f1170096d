/*
 * Puts ornaments and buildings on the map and checks the pictures and sounds that result, by day
 * and night, turned and unturned, and after a restart. Each test begins with an empty area. To
 * test a pair, stack places the host at index 0 and the ornament at index 1, so the ornament's
 * picture is always read from index 1 there. Night mode is shared by the whole game, which is why
 * tests that rebuild pictures set it before the rebuild.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "map/MapFixture.h"
#include "sprites/BuildSprites.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/sheets/Sheets.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/PlacementTables.h"

using namespace engine;
using namespace BuildType;
using namespace items;
using testing::IsEmpty;

namespace {

class Scenery : public MapFixture {
protected:
    Scenery() { clearArea(); }

    static constexpr int someTile = 9;

    static std::string frameOf(int index) { return spriteOf(index).describe().picture; }

    // Whatever the rules of placing say.
    static void stack(Item host, Item upper, bool turned) {
        // Emptying the list and rebuilding removes the former pair, so the host gets index 0 and
        // the upper item index 1. Each is turned before its picture is added, so that the picture
        // can follow the turn.
        game().builds.clear();
        map().buildings.reloadShop();
        for (Item item : {host, upper}) {
            game().builds.emplace_back(game().nowArea, item.type, item.number, someTile);
            game().builds.back().face(turned);
            map().buildings.addNewest(game().getBuildPileSize() - 1);
        }
    }

    // The picture must be another than the one that it has with nothing under it, but on the host that is left out.
    void expectFitted(Item upper, std::span<const Item> hosts, Item unfitted = {}) {
        // The shop is no host for these ornaments, so its pair gives the picture to compare with.
        stack(ramenShop, upper, false);
        const std::string loose = frameOf(1);
        for (Item host : hosts) {
            // Variants 0 and 1 are by day, 2 and 3 by night, and the odd ones are turned. Just
            // variant 0 is compared with the loose picture, as that one was taken unturned and by
            // day; the others are still built so that a missing picture is noticed.
            for (int variant = 0; variant < 4; ++variant) {
                game().nightMode = variant / 2;
                stack(host, upper, variant % 2);
                if (variant == 0 && host != unfitted) {
                    EXPECT_NE(frameOf(1), loose)
                        << fillIn("%d:%d has no row for %d:%d in sprites/scenery/OrnamentRows.cpp", upper.type,
                                  upper.number, host.type, host.number);
                }
                EXPECT_LE(std::ranges::count(spriteOf(1).children(), 2, &Node::tag), 1);
            }
        }
        // Back to day, because the next call takes its loose picture before it sets the mode
        // itself.
        game().nightMode = false;
        EXPECT_THAT(missing(), IsEmpty());
    }

    int timesHeard(const std::string& sound) { return int(std::ranges::count(namesOf("sounds"), sound)); }
};

TEST_F(Scenery, OrnamentsHaveAPictureForEachOfTheirHosts) {
    expectFitted(snowCover, SNOW_ITEM);
    expectFitted(christmasGarlandSet, DECO_ITEM);
    expectFitted(paperTalisman, CHARM_ITEM);
    // A low cinema has no wall for a poster yet, and loose pearls look as on this tree.
    for (Item poster : {oldFilmPoster, oldDrinkPoster}) expectFitted(poster, POSTER_ITEM, movieTheater);
    const Item trees[] = {roundLeafTree, tallPoplarTree, broadOakTree, coneTopiary};
    for (Item ornament : {treeFlagString, treeLightChain, pumpkinTreeOrnaments, batTreeOrnaments})
        expectFitted(ornament, trees);
    for (Item pearls : {pearlTreeLights, pearlTreeOrnaments}) expectFitted(pearls, trees, roundLeafTree);
    expectFitted(graveWaterTub, std::array<Item, 3>{{grayGravestone, blackGravestone, twoTailedCat}});
}

TEST_F(Scenery, WhatStandsInWaterFindsItsPicturesOnEveryPiece) {
    const Item waders[] = {steppingStumps,
                           steppingStones,
                           pearlSteppingStones,
                           watersideGrass,
                           floatingMapleLeaves,
                           floatingCherryPetals,
                           waterLilyLeaves,
                           waterHyacinth,
                           pearlWaterLily,
                           youngRiceSeedlings,
                           greenRicePlants,
                           goldenRicePlants,
                           chilledVegetableBasket,
                           seaweedRock,
                           barnacleRock,
                           seaWall,
                           seaWallStairs,
                           chilledSodaBottles,
                           narrowConcreteQuay,
                           waveBreakerBlocks,
                           bananaBoat,
                           messageInABottle};
    // Builds all 22 * 15 * 2 = 660 combinations and looks at missing just once, at the end.
    for (Item wader : waders)
        for (int piece : {6, 7, 8, 9, 10, 11, 12, 24, 25, 2036, 2037, 2038, 2039, 2040, 2041})
            for (bool turned : {false, true}) stack({nature, piece}, wader, turned);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(Scenery, AStumpFitsThePieceUnderItInHandAndWhenItStands) {
    put(riverBend, 27, true);
    put(riverCurve, 28);
    choose(steppingStumps, 20);
    dragTile(20, 27);
    EXPECT_EQ(count("mat_stepping_stump_03_r.png"), 1);
    dragTile(27, 28);
    EXPECT_EQ(count("mat_stepping_stump_03_l.png"), 1);
    // Index -1 asks about the item in hand. It has taken its turn from the river under it without
    // a press of the rotate button.
    EXPECT_TRUE(getBuildTurn(-1));

    stack(riverBend, steppingStumps, false);
    EXPECT_EQ(frameOf(1), "mat_stepping_stump_02_l.png");
    // The stump was stacked unturned on an unturned bend, yet it reports a turn: the piece beneath
    // decides how it lies.
    EXPECT_TRUE(getBuildTurn(1));
}

TEST_F(Scenery, SixWatersideGrassesBringFirefliesAndFiveDoNot) {
    const auto swarmsIn40Rebuilds = [] {
        int swarms = 0;
        // Whether a swarm appears is left to chance at each rebuild, so one look would prove
        // little. A sprite with more than 10 children counts as a swarm.
        for (int rebuild = 0; rebuild < 40; ++rebuild) {
            map().buildings.reloadShop();
            for (int index = 0; index < game().getBuildPileSize(); ++index) swarms += spriteOf(index).childCount() > 10;
        }
        return swarms;
    };
    game().nightMode = true;
    for (int grasses = 1; grasses <= 6; ++grasses) {
        put(straightRiver, someTile + 15 + grasses - 1);
        put(watersideGrass, someTile + 15 + grasses - 1);
        if (grasses == 5) {
            EXPECT_EQ(swarmsIn40Rebuilds(), 0);
        }
    }
    // Half of the 6 * 40 = 240 grasses rebuilt would give 120; the margin of 35 leaves room for
    // chance.
    EXPECT_NEAR(swarmsIn40Rebuilds(), 120, 35);
    EXPECT_THAT(missing(), IsEmpty());
    game().nightMode = false;
    EXPECT_EQ(swarmsIn40Rebuilds(), 0);
}

TEST_F(Scenery, AnOrnamentStandsAfterARestartWhereItWasPutDown) {
    constexpr int cinema = 15, roomyArea = 1;
    const std::pair<Item, Item> cases[] = {{{shop, cinema}, oldFilmPoster},
                                           {greatStoneTorii, paperTalisman},
                                           {hauntedHouse, paperTalisman},
                                           {monkeyHotSpring, snowCover}};
    play(fillIn("area %d", roomyArea));
    clearArea();
    while (getShopLv(cinema) < maxShopLevel) ShopManager::get().lvup(cinema);
    const int width = Grid(roomyArea).width;
    int row = 0;
    for (const auto& [host, ornament] : cases) {
        // Each case uses columns 8 and 12, the second with a turned host. The ornament itself is
        // put down unturned in both, so it has to take its place from the host. Cases lie four
        // rows apart to keep the pairs separate.
        for (bool turned : {false, true})
            for (Item item : {host, ornament}) put(item, row * width + 8 + 4 * turned, turned && item == host);
        row += 4;
    }
    const auto places = [] {
        std::vector<Vec2> corners;
        for (int index = 0; index < game().getBuildPileSize(); ++index)
            corners.push_back(spriteOf(index).bounds().origin());
        return corners;
    };
    const std::vector<Vec2> putDown = places();
    ASSERT_EQ(putDown.size(), 4 * std::size(cases));

    play("restart");
    passSplash();
    // Compared index by index, so the order of the buildings has to survive the restart as well as
    // their places.
    EXPECT_EQ(places(), putDown);
}

// On the tile, too, whose number is the tag of a dark copy.
TEST_F(Scenery, TheClockChimesAndASignboardCreaksOnceByDayAndByNight) {
    constexpr int darkTile = nightOverlayTag, otherTile = darkTile + 20;
    for (int round = 0; round < 4; ++round) {
        // Rounds 2 and 3 have the clock on the dark tile, and odd rounds are at night, so both
        // buildings meet each tile by day and by night.
        const bool clockIsOnDarkTile = round / 2;
        clearArea();
        put(midnightClockTower, clockIsOnDarkTile ? darkTile : otherTile);
        put(longNeckSignboard, clockIsOnDarkTile ? otherTile : darkTile);
        game().nightMode = round % 2;
        map().buildings.reloadShop();
        addBuildPlist(property, 2113, false);
        layer().add(setBuildSpriteWithAnimation(property, 2113, false, -1, false, true));  // as in a menu
        play("sounds; wait 0.6");
        // Exactly one chime: the dark copy that comes with the night must not ring a second time.
        EXPECT_EQ(timesHeard("CLOCKTOWER_SEF"), 1);
        play("wait 6.5");
        EXPECT_EQ(timesHeard("HALLOWEEN2021_SIGNBOARD1_SFX"), 1);
    }
}

TEST_F(Scenery, TheLandscapeFollowsTheNightAndGivesTheDayBack) {
    // A weak pointer does not keep the picture in memory, so it can show that the day's landscape
    // is released once the night's has replaced it.
    const std::weak_ptr day = Pictures::get().file("1_Area_bg/Erea_04/bg_center_02.jpeg");
    play("night 1; step");
    EXPECT_EQ(count("1_Area_bg/Erea_04/bg_center_02_ef.jpeg"), 1);
    EXPECT_TRUE(day.expired());
    play("night 0; step");
    EXPECT_EQ(count("1_Area_bg/Erea_04/bg_center_02.jpeg"), 1);
}

}  // namespace
