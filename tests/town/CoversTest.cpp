/*
 * Checks that a cover takes the tiles and the turn of the item it lies on, keeps that host when
 * other items share the tile, and finds it again after a load. The tests lay a host first, then
 * bring the cover in through build mode as a finger would, and read the outcome from the game's
 * list of builds. That list is in order, and several checks depend on it: the host stands second
 * to last and the cover last. Reloading the stage shows whether the saved form leads back to the
 * same pair.
 */
#include <gmock/gmock.h>

#include "driver/Builder.h"
#include "support/TownFixture.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/Stack.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

// Snow, garlands, posters and charms, on each item that takes them.
class Covers : public TownFixture {
protected:
    // Tile numbers. The tests count home + 8 among the tiles of a red brick house at home, while
    // home + 1 lies outside it. The tile elsewhere holds no host in these tests, so a cover has
    // nothing to lie on there.
    static constexpr int home = 27, elsewhere = 7;

    Covers() {
        startInEmpty(4);
        raiseShop(movieTheater.number, 500);  // it takes posters only then
    }

    static std::vector<int> tilesOf(const Build& build) {
        std::vector<int> tiles;
        for (int cell = 0; cell < build.getSize(); ++cell) tiles.push_back(build.getTileNum(cell));
        return tiles;
    }

    // Starts from a cleared stage, so that nothing from the round before can take the cover. The
    // birdhouse needs the giant fir tree on the same tile first; the list then holds tree,
    // birdhouse and cover, and the host is still second to last.
    void putHost(Item host, bool turned) {
        game().resetStage(-1);
        if (host == firTreeBirdhouse) place(giantFirTree, home, turned);
        ASSERT_TRUE(place(host, home, turned));
    }

    // By the finger, which may be on any tile of the host.
    bool putCover(Item cover, int tile) {
        // The cover starts on a tile without a host and is then moved, so the result depends on
        // the tile asked for. The answer is that of canMove, read before canBuild lays the cover.
        // Build mode is left in either case, so the next call begins afresh.
        game().startBuildMode(cover.number, cover.type);
        game().setBuildingStartLocation(elsewhere);
        game().setBuildingLocation(tile, false);
        const bool placed = game().canMove();
        if (placed) atNoCost({}, [] { game().canBuild(); });
        game().cancelBuilding();
        return placed;
    }

    static void expectItLiesOnItsHost(const std::string& when) {
        // Needs at least two builds in the list, with nothing added after the cover; otherwise the
        // wrong pair is compared.
        const Build &host = game().builds[game().builds.size() - 2], &cover = game().builds.back();
        EXPECT_EQ(tilesOf(cover), tilesOf(host)) << when;
        EXPECT_EQ(cover.getTurn(), host.getTurn()) << when;
    }

    // Lifts the cover by each tile of its host in turn, carries it off, and puts it back. The
    // index is taken once, before the loop, and holds for all rounds because putting the cover
    // back returns it to the end of the list.
    static void checkOn(Item cover, const std::vector<int>& tiles) {
        const int index = game().getBuildPileSize() - 1;
        expectItLiesOnItsHost("as it was put");
        for (const int tile : tiles) {
            ASSERT_EQ(game().getTouchBuild(tile, true, false), index) << "a tap lifts the cover";
            EXPECT_TRUE(game().canMove());
            // Turned while in the hand, so that putting it back has to restore the turn as well as
            // the tiles.
            game().setBuildingTurn();
            // A true result means that the location was refused and false that it was taken. Tile
            // 64 is past the last tile of this board.
            EXPECT_TRUE(game().setBuildingLocation(64, false)) << "off the board";
            EXPECT_FALSE(game().setBuildingLocation(elsewhere, false));
            // Away from a host the cover shrinks to the single tile under the finger, and without
            // a host it cannot be laid, as the next check shows.
            EXPECT_EQ(tilesOf(game().placement.cursor), std::vector{elsewhere}) << cover.number;
            EXPECT_FALSE(game().canMove());
            game().putBackLifted();
            game().cancelBuilding();
            expectItLiesOnItsHost("put back");
        }
        game().reloadStage();
        expectItLiesOnItsHost("after a load");
    }
};

TEST_F(Covers, LieOnTheWholeOfTheirHostByWhicheverTileTheyAreHeld) {
    // One cover stands for each kind, and the hosts come from the game's own placement tables, so
    // an item added to such a table is tested without a change here.
    const std::pair<Item, std::span<const Item>> rows[] = {{snowCover, SNOW_ITEM},
                                                           {christmasGarlandSet, DECO_ITEM},
                                                           {oldDrinkPoster, POSTER_ITEM},
                                                           {paperTalisman, CHARM_ITEM}};
    for (const auto& [cover, hosts] : rows) {
        for (const Item host : hosts) {
            for (const bool turned : {false, true}) {
                SCOPED_TRACE(testing::PrintToString(cover) + " on " + testing::PrintToString(host));
                putHost(host, turned);
                // The first host is laid only to learn its tiles. Each tile then gets a fresh
                // host, because the cover of the previous round would make the game refuse
                // another. A host of four tiles gives 4 rounds for each turn, and checkOn lifts
                // the cover 4 times in each, 16 lifts in all.
                const std::vector<int> tiles = tilesOf(game().builds.back());
                for (const int tile : tiles) {
                    putHost(host, turned);
                    ASSERT_TRUE(putCover(cover, tile));
                    // The refused second cover must add nothing to the list, since checkOn expects
                    // the first one to be last.
                    EXPECT_FALSE(putCover(cover, tile)) << "one is enough";
                    checkOn(cover, tiles);
                }
            }
        }
    }
}

TEST_F(Covers, LeaveTheTilesBesideTheirHostFree) {
    // The snow takes its tiles from the house, so the tile beside it still accepts a shop, and
    // after a load a tap there must find that shop.
    putHost(redBrickHouse, false);
    ASSERT_TRUE(putCover(snowCover, home));
    ASSERT_TRUE(place(ramenShop, home + 1));
    game().reloadStage();
    EXPECT_EQ(game().builds[game().getTouchBuild(home + 1, false, false)].getItem(), ramenShop);
}

// As it comes from saves that list everything in the order of building. In some the snow was smaller than its house,
// which could be moved without it.
TEST_F(Covers, AreGivenTheirHostByTheLoad) {
    const BuildRecord house{redBrickHouse, home}, turnedHouse{redBrickHouse, home, true}, windmill{dutchWindmill, home},
        fence{whitePicketFence, home}, snow{snowCover, home}, garland{christmasGarlandSet, home};
    // Each row gives the saved order and the host expected. Snow goes to the nearest item saved
    // before it: house, fence, snow gives the fence. With none before it, as in snow, house, it
    // goes to the one after. The garland goes to the windmill whichever of windmill and fence was
    // saved first.
    const std::pair<Layout, Item> cases[] = {
        {{turnedHouse, snow}, redBrickHouse},        {{snow, turnedHouse}, redBrickHouse},
        {{fence, house, snow}, redBrickHouse},       {{house, fence, snow}, whitePicketFence},
        {{house, snow, fence}, redBrickHouse},       {{fence, snow, house}, whitePicketFence},
        {{fence, windmill, garland}, dutchWindmill}, {{windmill, fence, garland}, dutchWindmill},
    };
    for (const auto& [saved, host] : cases) {
        SCOPED_TRACE(testing::PrintToString(host) + " first of " + testing::PrintToString(saved.front().item));
        saveLayout(4, saved);
        // The second round loads what the first one made of the save, so the order written back
        // must lead to the same host.
        for (const char* when : {"loaded", "loaded again"}) {
            game().reloadStage();
            const auto cover = std::ranges::find_if(game().builds, isCover, &Build::getItem);
            // Only builds before the cover in the list are searched, so the load must have moved a
            // host that was saved after its cover to a place below it.
            const Build* found = hostOf(*cover, game().buildsBelow(int(cover - game().builds.begin())));
            ASSERT_TRUE(found);
            EXPECT_EQ(found->getItem(), host) << when;
            EXPECT_TRUE(found->standsAs(*cover)) << when;
            Layout layout;
            for (const Build& build : game().builds) layout.push_back(BuildRecord::of(build));
            saveLayout(4, layout);
        }
    }
}

// Whatever else stands there, or comes later, and would take it too.
TEST_F(Covers, KeepTheHostThatTheyWereLaidOn) {
    // The items of before are laid in order, then the cover at tile, then those of after, which
    // must not draw the cover away from host.
    struct Case {
        std::vector<std::pair<Item, int>> before;
        Item cover;
        int tile;
        Item host;
        std::vector<std::pair<Item, int>> after = {};
    };
    // The tile under the finger can decide. With a house and then a fence at home, snow held at
    // home + 8 goes to the house, but held at home it goes to the fence.
    const Case cases[] = {
        {{{redBrickHouse, home}}, snowCover, home, redBrickHouse, {{whitePicketFence, home}}},
        {{{redBrickHouse, home}, {whitePicketFence, home}}, snowCover, home + 8, redBrickHouse},
        {{{redBrickHouse, home}, {whitePicketFence, home}}, snowCover, home, whitePicketFence},
        {{{giantFirTree, home}, {firTreeBirdhouse, home}}, snowCover, home, firTreeBirdhouse},
        {{{dutchWindmill, home}}, christmasGarlandSet, home, dutchWindmill, {{whitePicketFence, home}}},
        {{{dutchWindmill, home}, {whitePicketFence, home}}, christmasGarlandSet, home, dutchWindmill},
        {{{redRug, home}, {roundLeafTree, home}}, christmasGarlandSet, home, roundLeafTree},
        {{{roundGardenPlaza, home}, {roundLeafTree, home}}, christmasGarlandSet, home, roundLeafTree},
        {{{bambooFence, home}, {concreteBlockWall, home}}, oldFilmPoster, home, concreteBlockWall},
        {{{concreteBlockWall, home}, {oldPlankFence, home}}, oldFilmPoster, home, concreteBlockWall},
        {{{leftFoxStatue, home}, {bambooFence, home}}, paperTalisman, home, leftFoxStatue, {{longWhiteWall, home}}},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::PrintToString(each.cover) + " on " + testing::PrintToString(each.host));
        game().resetStage(-1);
        for (const auto& [item, tile] : each.before) ASSERT_TRUE(place(item, tile));
        ASSERT_TRUE(putCover(each.cover, each.tile));
        for (const auto& [item, tile] : each.after) ASSERT_TRUE(place(item, tile));
        // Checked first as laid and then after a load, since the load works the host out again
        // from the saved list.
        for (const bool loaded : {false, true}) {
            if (loaded) game().reloadStage();
            const auto cover = std::ranges::find(game().builds, each.cover, &Build::getItem);
            const Build* host = hostOf(*cover, game().buildsBelow(int(cover - game().builds.begin())));
            ASSERT_TRUE(host);
            EXPECT_EQ(host->getItem(), each.host) << loaded;
            EXPECT_EQ(tilesOf(*cover), tilesOf(*host)) << loaded;
        }
    }
}

}  // namespace
