#include <gmock/gmock.h>

#include "support/TownFixture.h"
#include "town/ItemTable.h"
#include "town/ItemTraits.h"
#include "town/tables/AreaTables.h"
#include "town/tables/PlacementTables.h"

using namespace BuildType;

namespace {

constexpr Item river{nature, 6}, sea{nature, 2054};

class PlacementTest : public TownFixture {
protected:
    PlacementTest() { startInEmpty(4); }

    bool fits(Item item, int tile, bool turned = false) { return hold(item, tile, turned) && game().canMove(); }

    void cover(Item item) {
        game().resetStage(-1);
        for (int tile = 0; tile < 64; ++tile) ASSERT_TRUE(place(item, tile));
    }
};

// An area's outline, by row and column.
struct Outline {
    int columns, rows;
    std::vector<std::vector<bool>> usable{size_t(rows), std::vector<bool>(columns, true)};

    Outline(int area, int columns, int rows) : columns(columns), rows(rows) {
        for (const DisabledRun& run : DISABLE_TILE) {
            for (int x = run.firstColumn; run.area == area && x <= run.lastColumn; ++x)
                usable.at(run.row).at(x) = false;
        }
    }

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
    const int columns[] = {25, 8, 16, 8, 10, 22, 10, 20, 12, 3, 32, 20, 23};
    const int rows[] = {28, 8, 16, 8, 14, 22, 10, 20, 12, 3, 19, 20, 26};
    const std::vector<ListedItem> items = readItemTable();
    ASSERT_EQ(items.size(), 1033u);

    for (int area = 1; area <= 13; ++area) {
        startInEmpty(area);
        const Outline outline(area, columns[area - 1], rows[area - 1]);
        const auto check = [&](const ListedItem& listed, bool turned) {
            game().startBuildMode(listed.item.number, listed.item.type);
            game().setBuildTurn(turned, -1);
            const int width = turned ? listed.depth : listed.width, depth = turned ? listed.width : listed.depth;
            for (int tile = 0; tile < outline.columns * outline.rows; ++tile) {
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
    const ItemList needBase = {{nature, 2046}, {property, 2107},     {property, 2224, 2225}, {property, 3000},
                               {object, 2054}, {object, 2057, 2058}, {object, 2060},         {object, 2083},
                               {object, 2120}, {object, 2122},       {object, 2124},         {object, 3000}};
    const auto expectOn = [&](const char* what, auto allowed) {
        for (const ListedItem& listed : readItemTable()) {
            const Item item = listed.item;
            if (!listed.existsIn(4)) continue;
            const bool inRiver = isIn(item, RIVER_ONLY_MATERIAL), inSea = isIn(item, SEA_ONLY_MATERIAL);
            const bool flat = isGroundBuild(item.type, item.number);
            const bool overMaterials = isIn(item, OVER_BUILD);
            const bool expected = !isAmong(item, needBase) && allowed(item, inRiver, inSea, flat, overMaterials);
            EXPECT_EQ(fits(item, 9), expected) << listed.name << " " << testing::PrintToString(item) << " on " << what;
        }
    };

    const auto onLand = [](Item, bool inRiver, bool inSea, bool, bool) { return !inRiver && !inSea; };
    expectOn("land", onLand);
    cover({ground, 0});
    expectOn("paving", [&](Item item, auto... traits) { return onLand(item, traits...) && item != Item{ground, 0}; });
    cover({shop, 0});
    expectOn("shops", [](Item, bool, bool, bool flat, bool) { return flat; });
    cover(river);
    expectOn("a river", [&](Item item, bool inRiver, bool inSea, bool flat, bool overMaterials) {
        const bool swims = item.type == object ? game().getSetNumber(object, item.number) != 5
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
    const Case cases[] = {
        {{}, {shop, 0}, 1},
        {{}, {ground, 0}, 1},
        {{}, river, 1},
        {{}, {object, 1010}, 2},
        {{}, {nature, 0}, 2},
        {{}, {property, 9}, 3},
        {{}, {property, 1076}, 4},
        {{}, {property, 2236}, 7},
        {{}, {nature, 1039}, 5},
        {{}, {object, 1020}, 2},
        {{}, {property, 2235}, 2},
        {{}, {property, 2102}, 1},
        {{{property, 2102}}, {property, 2103}, 1},
        {{{property, 1031}}, {property, 1032}, 0},
        {{{property, 1031}}, {property, 1033}, 1},
        {{{object, 2061}}, {object, 2062}, 2},
        {{{object, 1030}, {object, 1034}}, {object, 1031}, 2},
        {{{object, 1025}}, {nature, 1040}, 2},
        {{{nature, 2096}}, {property, 2236}, 3},
        {{{nature, 2096}}, {property, 2235}, 1},
        {{{nature, 3}}, {property, 2107}, 1},
        {{{nature, 2021}}, {object, 2054}, 1},
        {{{nature, 2021}}, {object, 3000}, 0},
        {{{nature, 3}}, {nature, 2046}, 1},
        {{{nature, 3}}, {object, 2060}, 1},
        {{{nature, 2035}}, {object, 2083}, 1},
        {{{nature, 2084}}, {object, 2124}, 1},
        {{{object, 2118}}, {object, 2120}, 1},
        {{{property, 2204}}, {object, 2095}, 1},
        {{{property, 8}}, {object, 2122}, 1},
        {{{nature, 2053}}, {property, 2151}, 1},
        {{{shop, 9}}, {property, 2224}, 1},
        {{{shop, 10}}, {property, 2224}, 0},
        {{{shop, 15}}, {property, 2224}, 0},
        {{{property, 2}}, {shop, 0}, 0},
        {{{property, 2}}, {nature, 3}, 1},
        {{river, {nature, 1032}}, {ground, 0}, 0},
        {{river, {property, 2032}}, {property, 2027}, 1},
        {{river}, {nature, 41}, 0},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::PrintToString(each.item) + " on " + testing::PrintToString(each.under));
        game().resetStage(-1);
        for (Item item : each.under) ASSERT_TRUE(place(item, 9));
        int copies = 0;
        while (copies < 10 && place(each.item, 9)) ++copies;
        EXPECT_EQ(copies, each.copies);
    }
}

TEST_F(PlacementTest, WhatSitsOnAnItemTakesItsPlaceAndFacing) {
    place({shop, 15}, 9, true);
    raiseShop(15, 500);
    ASSERT_TRUE(place({property, 2224}, 25));
    EXPECT_EQ(game().getBuildLocation(1), 9);
    EXPECT_TRUE(game().getBuildTurn(1));

    place({nature, 43}, 12);
    ASSERT_TRUE(place({nature, 2046}, 21));
    EXPECT_EQ(game().getBuildLocation(3), 12);
    EXPECT_EQ(game().getBuildSize(3), 4);

    place({nature, 2096}, 40);
    place({property, 2235}, 40, true);
    EXPECT_EQ(game().getNumberOfSameMaterial(5, false), 2);
    EXPECT_TRUE(fits({property, 2235}, 40)) << "the first faces away, so there is room";
    EXPECT_EQ(game().getNumberOfSameMaterial(-1, false), 4 + 1);

    for (bool turned : {false, true, false}) place({property, 1076}, 50, turned);
    hold({property, 1076}, 50);
    EXPECT_EQ(game().getNumberOfSameMaterial(-1, true), 4);
    EXPECT_TRUE(game().getTurnOfSameMaterial(-1)) << "as the second";
}

TEST_F(PlacementTest, LargeItemsMoveInFromTheEdge) {
    hold({shop, 15}, 58);
    game().setBuildingTurn();
    EXPECT_EQ(game().getBuildingLocation(), 42);

    game().startBuildMode(17, shop);
    game().setBuildingStartLocation(63);
    EXPECT_EQ(game().getBuildingLocation(), 54);
    game().setTouchingPos(63);
    EXPECT_FALSE(game().setBuildingLocation(27, false));
    EXPECT_EQ(game().getBuildingLocation(), 18) << "held by its last cell";
    EXPECT_TRUE(game().setBuildingLocation(24, false));
    EXPECT_EQ(game().getBuildingLocation(), 18);

    for (int area = 1; area <= areaTotal; ++area) {
        for (int tile = 0; tile < Grid(area).tileCount(); ++tile) {
            Build build(area, property, 22, 0);
            build.setStartLocation(tile);
            build.setTurn();
            ASSERT_TRUE(Grid(area).contains(build.getLocation())) << area << " " << tile;
        }
    }
}

TEST_F(PlacementTest, ShopsMayCoverUnderHalfOfAnArea) {
    EXPECT_EQ(game().getLimitTile(), 28);
    for (int copy = 0; copy < 13; ++copy) placeAnywhere({shop, copy % 2 ? 13 : 1001});
    placeAnywhere({shop, 0});
    placeAnywhere({nature, 43});
    for (int run = 0; run < 2; ++run) {
        EXPECT_EQ(game().usedOtherTiles(), 31);
        EXPECT_FALSE(game().isOverTile(0));
        EXPECT_TRUE(game().isOverTile(13));
        restart();
    }

    startInEmpty(1);
    EXPECT_EQ(game().getLimitTile(), int(570 * 0.45));
    startInEmpty(pearlIsland);
    while (placeAnywhere({shop, 0}) >= 0) continue;
    EXPECT_EQ(game().getShopNum(-1), 8);
    EXPECT_FALSE(game().isOverTile(0));
}

TEST_F(PlacementTest, PeopleAskWhatLiesOnATile) {
    place({ground, 0}, 0);
    place(river, 1);
    place(river, 2);
    place({property, 1024}, 2);  // a bridge, closed at sides 0 and 1
    place({property, 1}, 3, true);
    EXPECT_TRUE(game().isBlankTile(1, 0, true));
    EXPECT_FALSE(game().isBlankTile(7, 8, true));
    EXPECT_TRUE(game().isSwimTile(1, false));
    EXPECT_FALSE(game().isSwimTile(1, true));
    EXPECT_FALSE(game().isSwimTile(2, false));
    EXPECT_FALSE(game().checkRiverTile(1));
    EXPECT_TRUE(game().checkRiverTile(2));

    const auto closedSides = [&](int tile, bool sameSide) {
        std::string sides;
        for (int side = 0; side < 4; ++side) sides += game().isBlockDic(tile, side, sameSide) ? 'x' : '.';
        return sides;
    };
    EXPECT_EQ(closedSides(0, true), "....");
    EXPECT_EQ(closedSides(1, true), "xxxx");
    EXPECT_EQ(closedSides(2, true), "xx..");
    EXPECT_EQ(closedSides(3, true), "x...");
    EXPECT_EQ(closedSides(3, false), ".x..");
}

}  // namespace
