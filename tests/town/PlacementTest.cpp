/*
 * Checks where items may go: inside the outline of an area, on land, water, ground or shops, on
 * top of each other, and under the limit on shop tiles. Two tests go through the whole item table
 * and compare the game's answer with a rule written out here; the others use chosen items and
 * tiles with worked results. Most run in area 4, which has 8 by 8 tiles, so tile 9 is row 1,
 * column 1, and adding 8 moves one row down.
 */
#include <gmock/gmock.h>

#include <ranges>

#include "missions/SpecialItems.h"
#include "support/TownFixture.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/ItemTraits.h"
#include "town/ShopExtras.h"
#include "town/Stack.h"
#include "town/StackOrder.h"
#include "town/Tiles.h"
#include "town/tables/AreaTables.h"
#include "town/tables/PlacementTables.h"

using namespace BuildType;
using namespace items;

namespace {

constexpr Item river = straightRiver, sea = openSea;

class PlacementTest : public TownFixture {
protected:
    PlacementTest() { startInEmpty(4); }

    // Only asks: the item stays in hand and nothing is built, so the town is the same for the next
    // item tried.
    bool fits(Item item, int tile, bool turned = false) { return hold(item, tile, turned) && game().canMove(); }

    // Fills all 64 tiles of area 4 and so suits only items of one tile. A failed ASSERT here ends
    // this helper but not the test that called it.
    void cover(Item item) {
        game().resetStage(-1);
        for (int tile = 0; tile < 64; ++tile) ASSERT_TRUE(place(item, tile));
    }
};

// An area's outline, by row and column.
struct Outline {
    int columns, rows;
    // Members are initialised in the order of their declaration, so columns and rows have to stay
    // above this one, which takes its size from them.
    std::vector<std::vector<bool>> usable{size_t(rows), std::vector<bool>(columns, true)};

    Outline(int area, int columns, int rows) : columns(columns), rows(rows) {
        // Runs include their last column, and the loop condition passes over those of other areas.
        // A run outside the given size makes at() throw, so a table that does not match the size
        // cannot go unnoticed.
        for (const DisabledRun& run : DISABLE_TILE) {
            for (int x = run.firstColumn; run.area == area && x <= run.lastColumn; ++x)
                usable.at(run.row).at(x) = false;
        }
    }

    // The tile is the corner with the lowest row and column of the item. In 8 columns, tile 58 is
    // row 7, column 2, so an item two rows deep fails there because row 8 does not exist. The
    // bounds are tested before usable is read.
    bool holds(int tile, int width, int depth) const {
        for (int y = tile / columns; y < tile / columns + depth; ++y) {
            for (int x = tile % columns; x < tile % columns + width; ++x) {
                if (y >= rows || x >= columns || !usable[y][x]) return false;
            }
        }
        return true;
    }
};

TEST_F(PlacementTest, EveryItemKeepsToTheOutlineOfEveryArea) {
    // Sizes by area number less one: area 9 has columns[8] by rows[8], 12 by 12.
    const int columns[] = {25, 8, 16, 8, 10, 22, 10, 20, 12, 3, 32, 20, 23};
    const int rows[] = {28, 8, 16, 8, 14, 22, 10, 20, 12, 3, 19, 20, 26};
    const std::vector<ListedItem> items = readItemTable();
    ASSERT_FALSE(items.empty());

    for (int area = 1; area <= 13; ++area) {
        startInEmpty(area);
        const Outline outline(area, columns[area - 1], rows[area - 1]);
        const auto check = [&](const ListedItem& listed, bool turned) {
            game().startBuildMode(listed.item.number, listed.item.type);
            setBuildTurn(turned, -1);
            // A turned item swaps its two sides, and the outline has to be asked with the swapped
            // ones.
            const int width = turned ? listed.depth : listed.width, depth = turned ? listed.width : listed.depth;
            for (int tile = 0; tile < outline.columns * outline.rows; ++tile) {
                // isOutBoard and holds are opposites, so equal answers mean a disagreement. The
                // first such tile is returned and shows up in the failure; -1 means that they
                // agree on the whole board.
                if (game().isOutBoard(tile) == outline.holds(tile, width, depth)) return tile;
            }
            return -1;
        };
        for (const ListedItem& listed : items) {
            if (!listed.existsIn(area)) continue;
            ASSERT_TRUE(isKnownItem(listed.item, area)) << listed.name;
            ASSERT_EQ(check(listed, false), -1) << listed.name << " in area " << area;
            ASSERT_EQ(check(listed, true), -1) << listed.name << ", turned, in area " << area;
        }
    }
}

TEST_F(PlacementTest, EveryItemKnowsLandRiverSeaAndShops) {
    // Tries each item of area 4 on tile 9 of whatever the town is covered with at the moment, and
    // passes its traits to the rule for that surface.
    const auto expectOn = [&](const char* what, auto allowed) {
        for (const ListedItem& listed : readItemTable()) {
            const Item item = listed.item;
            if (!listed.existsIn(4)) continue;
            const bool inRiver = isIn(item, RIVER_ONLY_MATERIAL), inSea = isIn(item, SEA_ONLY_MATERIAL);
            const bool flat = isGroundBuild(item.type, item.number);
            const bool overMaterials = isIn(item, OVER_BUILD);
            // An item that needs a base is expected to fail on all these surfaces, whatever the
            // rule says.
            const bool expected = basesFor(item).empty() && allowed(item, inRiver, inSea, flat, overMaterials);
            EXPECT_EQ(fits(item, 9), expected) << listed.name << " " << testing::PrintToString(item) << " on " << what;
        }
    };

    const auto onLand = [](Item, bool inRiver, bool inSea, bool, bool) { return !inRiver && !inSea; };
    // Has to come before the first cover, while the area is still empty.
    expectOn("land", onLand);
    cover(meadowGround);
    // Paving takes what land takes, except a second piece of the same ground.
    expectOn("paving", [&](Item item, auto... traits) { return onLand(item, traits...) && item != meadowGround; });
    cover(ramenShop);
    expectOn("shops", [](Item, bool, bool, bool flat, bool) { return flat; });
    cover(river);
    expectOn("a river", [&](Item item, bool inRiver, bool inSea, bool flat, bool overMaterials) {
        // On a river, objects pass unless they belong to set 5, while other types need to be
        // listed as river or sea material. The sea below makes no such exception for objects.
        const bool swims = item.type == object ? getSetNumber(object, item.number) != 5
                                               : isIn(item, RIVER_MATERIAL) || isIn(item, SEA_MATERIAL);
        return inRiver || (!inSea && (flat || overMaterials || swims));
    });
    cover(sea);
    expectOn("the sea", [](Item item, bool inRiver, bool inSea, bool flat, bool overMaterials) {
        return inSea || (!inRiver && (flat || overMaterials || isIn(item, SEA_MATERIAL)));
    });
}

TEST_F(PlacementTest, StacksGrowToTheirLimit) {
    struct Case {
        std::vector<Item> under;
        Item item;
        int copies;
    };
    // What lies on tile 9 beforehand, the item to add, and how often it can be added. The
    // long-neck signboard goes on seven times on bare land but three times on a grass mound. A
    // light chain needs its tree: 0 without one, 1 with it.
    const Case cases[] = {
        {{}, ramenShop, 1},
        {{}, meadowGround, 1},
        {{}, river, 1},
        {{}, starFestivalBamboo, 2},
        {{}, pinkFlowerPatch, 2},
        {{}, streetTrashCan, 3},
        {{}, peachPaperLantern, 4},
        {{}, longNeckSignboard, 7},
        {{}, pottedPeachBlossom, 5},
        {{}, catFoodStand, 2},
        {{}, boneSignpost, 2},
        {{}, beerCrateSeat, 1},
        {{}, treeLightChain, 0},
        {{}, snowCover, 0},
        {{beerCrateSeat}, foldingChairRow, 1},
        {{roundPartyLantern}, starPartyLantern, 0},
        {{roundPartyLantern}, redPicnicSheet, 1},
        {{standingSantaBalloon}, snowmanBalloon, 2},
        {{tallCatScratcher, cardboardCatBox}, roundCatScratcher, 2},
        {{catDollStand}, pottedMandarinTree, 2},
        {{ghostGrassMound}, longNeckSignboard, 3},
        {{ghostGrassMound}, boneSignpost, 1},
        {{roundLeafTree}, treeLightChain, 1},
        {{coneTopiary}, treeFlagString, 1},
        {{coneTopiary}, pearlTreeOrnaments, 0},
        {{roundLeafTree}, snowCover, 1},
        {{roundLeafTree}, christmasGarlandSet, 1},
        {{beetleSapTree}, summerBalloonGarland, 1},
        {{giantFirTree}, firTreeBirdhouse, 1},
        {{grayGravestone}, graveWaterTub, 1},
        {{harvestWorkTable}, persimmonBasket, 1},
        {{redToriiGate}, paperTalisman, 1},
        {{seashoreEdge}, seaWallSlope, 1},
        {{pennyCandyStore}, oldFilmPoster, 1},
        {{potteryShop}, oldFilmPoster, 0},
        {{movieTheater}, oldFilmPoster, 0},
        {{whitePicketFence}, ramenShop, 0},
        {{whitePicketFence}, roundLeafTree, 1},
        {{river, floatingCherryPetals}, meadowGround, 0},
        {{river, floatingWoodenDeck}, roundCandle, 1},
        {{river}, riverWaterfall, 0},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::PrintToString(each.item) + " on " + testing::PrintToString(each.under));
        game().resetStage(-1);
        for (Item item : each.under) ASSERT_TRUE(place(item, 9));
        // Counts until the first refusal. The bound of 10 is above the highest expected number and
        // stops the loop if an item has lost its limit.
        int copies = 0;
        while (copies < 10 && place(each.item, 9)) ++copies;
        EXPECT_EQ(copies, each.copies);
    }
}

TEST_F(PlacementTest, WhatSitsOnAnItemTakesItsPlaceAndFacing) {
    place(movieTheater, 9, true);
    // A newly placed theater takes no poster, as the table of stacks shows, so its level has to be
    // raised first.
    raiseShop(movieTheater.number, 500);
    // Tile 25 is two rows below 9 and still on the theater. The poster jumps to the theater's own
    // tile and takes over its turn.
    ASSERT_TRUE(place(oldFilmPoster, 25));
    EXPECT_EQ(getBuildLocation(1), 9);
    EXPECT_TRUE(getBuildTurn(1));

    place(monkeyHotSpring, 12);
    // Tile 21 is one row and one column on from 12. The snow moves there and takes the size of the
    // spring.
    ASSERT_TRUE(place(snowCover, 21));
    EXPECT_EQ(getBuildLocation(3), 12);
    EXPECT_EQ(getBuildSize(3), 4);

    place(ghostGrassMound, 40);
    place(boneSignpost, 40, true);
    EXPECT_EQ(getNumberOfSameMaterial(5, false), 2);
    // The table of stacks allows one signpost on a mound when both face the same way. Here the
    // standing one is turned, so a second fits.
    EXPECT_TRUE(fits(boneSignpost, 40)) << "the first faces away, so there is room";
    EXPECT_EQ(getNumberOfSameMaterial(-1, false), 4 + 1);

    // Only the second of the standing lanterns is turned, so the answer for the one in hand, index
    // -1, must be taken from that one. Three standing and one in hand make 4.
    for (bool turned : {false, true, false}) place(peachPaperLantern, 50, turned);
    hold(peachPaperLantern, 50);
    EXPECT_EQ(getNumberOfSameMaterial(-1, true), 4);
    EXPECT_TRUE(getTurnOfSameMaterial(-1)) << "as the second";
}

TEST_F(PlacementTest, LargeItemsMoveInFromTheEdge) {
    hold(movieTheater, 58);
    game().setBuildingTurn();
    // Tile 58 is row 7, column 2. The turned theater needs three rows, so it moves up to row 5: 5
    // * 8 + 2 = 42.
    EXPECT_EQ(game().getBuildingLocation(), 42);

    game().startBuildMode(17, shop);
    game().setBuildingStartLocation(63);
    // The shop is two by two, so from the corner tile 63 it moves one row and one column in: 63 -
    // 9 = 54.
    EXPECT_EQ(game().getBuildingLocation(), 54);
    game().setTouchingPos(63);
    // The last cell is 9 tiles on from the item's own, so a finger on 27 puts the shop on 18. On
    // 24, in column 0, the shop would stick out on the left; the call returns true and leaves it
    // where it was.
    EXPECT_FALSE(game().setBuildingLocation(27, false));
    EXPECT_EQ(game().getBuildingLocation(), 18) << "held by its last cell";
    EXPECT_TRUE(game().setBuildingLocation(24, false));
    EXPECT_EQ(game().getBuildingLocation(), 18);
}

// Taken in hand on any tile of any area, and turned there and back.
TEST_F(PlacementTest, NothingJumpsFartherThanTheEdgeAsks) {
    const Item shapes[] = {ramenShop,         sportsStore,     redBrickHouse,   movieTheater, recyclingCenter,
                           publicLibrary,     stoneGardenPond, steamLocomotive, goldenDragon, goldenPavilion,
                           longHangingBridge, skiResort,       grandConcertHall};
    for (int area = 1; area <= areaTotal; ++area) {
        const Grid grid(area);
        const Outline outline(area, grid.width, grid.height);
        const auto anchorsFor = [&](const Build& build) {
            // Tiles are added in rising order, which the binary search below depends on.
            std::vector<int> anchors;
            for (int tile = 0; tile < grid.tileCount(); ++tile) {
                if (outline.holds(tile, build.getWidth(), build.getHeight())) anchors.push_back(tile);
            }
            return anchors;
        };
        const auto distance = [&](int from, int to) {
            return std::abs(from / grid.width - to / grid.width) + std::abs(from % grid.width - to % grid.width);
        };

        for (const Item item : shapes) {
            Build build(area, item.type, item.number, 0);
            std::array<std::vector<int>, 2> anchors;
            // Facing comes first, as width and height follow from it. The loop ends with false, so
            // the walk over the tiles begins unturned.
            for (const bool turned : {true, false}) build.face(turned), anchors[turned] = anchorsFor(build);
            // A shape that does not fit in both ways is left out; the search for the nearest
            // anchor would have nothing to choose from.
            if (anchors[false].empty() || anchors[true].empty()) continue;

            for (int tile = 0; tile < grid.tileCount(); ++tile) {
                if (grid.isDisabled(tile)) continue;
                build.setStartLocation(tile);
                const int start = build.getLocation();
                for (int turns = 0; turns < 2; ++turns) {
                    const std::vector<int>& fitting = anchors[build.getTurn()];
                    const auto toTile = [&](int anchor) { return distance(anchor, tile); };
                    // Measured from the tile that was touched and not from where the item is now,
                    // so a turn at the edge cannot make it drift away.
                    const int nearest = std::ranges::min(fitting | std::views::transform(toTile));
                    ASSERT_TRUE(std::ranges::binary_search(fitting, build.getLocation()));
                    ASSERT_EQ(toTile(build.getLocation()), nearest)
                        << testing::PrintToString(item) << " on " << tile << " of area " << area;
                    build.setTurn();
                }
                // Two turns restore the facing, and they have to restore the tile as well.
                ASSERT_EQ(build.getLocation(), start);
            }
        }
    }
}

TEST_F(PlacementTest, ShopsMayCoverUnderHalfOfAnArea) {
    // 64 tiles * 0.45 = 28.8, cut to 28.
    EXPECT_EQ(game().getLimitTile(), 28);
    for (int copy = 0; copy < 13; ++copy) placeAnywhere({shop, copy % 2 ? 13 : 1001});
    placeAnywhere(ramenShop);
    placeAnywhere(monkeyHotSpring);
    // The second pass runs after a restart: a load has to arrive at the same numbers as building
    // did.
    for (int run = 0; run < 2; ++run) {
        EXPECT_EQ(game().usedOtherTiles(), 31);
        EXPECT_FALSE(game().isOverTile(0));
        EXPECT_TRUE(game().isOverTile(13));
        restart();
    }

    startInEmpty(1);
    EXPECT_EQ(game().getLimitTile(), int(570 * 0.45));
    startInEmpty(pearlIsland);
    while (placeAnywhere(ramenShop) >= 0) continue;
    EXPECT_EQ(getShopNum(-1), 8);
    EXPECT_FALSE(game().isOverTile(0));
}

TEST_F(PlacementTest, PeopleAskWhatLiesOnATile) {
    place(meadowGround, 0);
    place(river, 1);
    place(river, 2);
    place(woodenFootbridge, 2);  // a bridge, closed at sides 0 and 1
    place(ironStreetLight, 3, true);
    EXPECT_TRUE(isBlankTile(1, 0, true));
    // Tile 8 follows 7 by number but begins the next row, so they are not neighbours.
    EXPECT_FALSE(isBlankTile(7, 8, true));
    EXPECT_TRUE(isSwimTile(1, false));
    EXPECT_FALSE(isSwimTile(1, true));
    EXPECT_FALSE(isSwimTile(2, false));
    // True for water with a bridge over it, not for open water.
    EXPECT_FALSE(checkRiverTile(1));
    EXPECT_TRUE(checkRiverTile(2));

    // One sign for each side from 0 to 3, with x for closed. Open water is closed all round, and
    // the bridge leaves sides 2 and 3 free. For the turned street light, the other value of
    // sameSide moves the closed side from 0 to 1.
    const auto closedSides = [&](int tile, bool sameSide) {
        std::string sides;
        for (int side = 0; side < 4; ++side) sides += isBlockDic(tile, side, sameSide) ? 'x' : '.';
        return sides;
    };
    EXPECT_EQ(closedSides(0, true), "....");
    EXPECT_EQ(closedSides(1, true), "xxxx");
    EXPECT_EQ(closedSides(2, true), "xx..");
    EXPECT_EQ(closedSides(3, true), "x...");
    EXPECT_EQ(closedSides(3, false), ".x..");
}

}  // namespace
