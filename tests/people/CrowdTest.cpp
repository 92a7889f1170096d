/*
 * Checks how the street crowd grows and shrinks with the buildings and how a walker finds the next
 * tile past shops, bridges, gates, fences and the sea wall. Most tests empty the area, put items
 * on numbered tiles, add a walker through the fixture and ask getNextPoint for one step in a given
 * direction. The answer is a tile to step to, Route::blocked, or Route::handled when the call has
 * itself sent the walker on its way. Tests about time let frames pass with live, which answers the
 * seconds until a condition holds or -1. The crowd is shared state, so the area is laid out first
 * and walkers are added after it.
 */
#include <map>
#include <random>
#include <set>

#include "driver/Builder.h"
#include "engine/core/Format.h"
#include "engine/draw/DrawList.h"
#include "map/crowd/ActionSpots.h"
#include "map/crowd/Passages.h"
#include "map/crowd/Routing.h"
#include "people/PeopleFixture.h"
#include "town/BuildsByIndex.h"
#include "town/FigureNames.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PlacementTables.h"

using namespace engine;
using namespace items;
using namespace figures;
using Activity = People::Activity;

namespace {

class CrowdTest : public PeopleFixture {
protected:
    // Counts the walkers whose visible flag is set, so the list may be longer than the answer.
    // Companions are kept in a list of their own and are left out.
    static int shown() { return int(std::ranges::count(crowd().walkers, true, &People::visible)); }
};

TEST_F(CrowdTest, ShopsBringPeopleAndTakeThemAlongButNoHindrance) {
    EXPECT_EQ(std::ranges::count(crowd().walkers, true, &People::isAnimal), 3);
    clearArea();
    // Exactly the price of one shop. Confirming it empties the wallet, so the choosing ends by
    // itself and the people show again without a menu being cancelled.
    game().wallet.money = getBuildPrice(ramenShop.type, ramenShop.number);
    choose(ramenShop, 27);
    EXPECT_EQ(shown(), 0);
    press("btn_decision_on.png");  // the last that can be paid
    ASSERT_EQ(shown(), 4);
    // The new shop on 27 has taken a street tile away, and nobody may be left standing in it.
    for (const People* walker : crowd().walkers) EXPECT_TRUE(crowd().streets.isFree(walker->tile));

    setGimmick(5);
    crowd().addHindrances(false);
    layer().resetPeople();
    EXPECT_EQ(shown(), 4) << "this kind scares everybody else away";
    // Hindrances are exempt from this removal: the same four walkers are still there afterwards,
    // and each of them carries the flag.
    crowd().removePeople(6);
    EXPECT_EQ(crowd().walkers.size(), 4u);
    EXPECT_TRUE(std::ranges::all_of(crowd().walkers, &People::isHindrance));
}

TEST_F(CrowdTest, FacilitiesBringTheirShareAndARemovedShopTakesOneAlong) {
    play("area 4");
    clearArea();
    // Answers by how many the visible walkers grew through one purchase. The count has to be taken
    // before hideAll, or the difference would include everybody who was merely hidden. As the
    // purchase is made at no cost, the choosing does not end for lack of money, and the menu is
    // cancelled by hand.
    const auto brought = [&](Item item, int tile) {
        const int before = shown();
        crowd().hideAll();  // or the finger may meet somebody
        atNoCost(getBuildPrice(item.type, item.number), [&] {
            choose(item, tile);
            press("btn_decision_on.png");
        });
        layer().cancelAllMenu();
        play("wait 1");
        // Makes sure that the item really stands there; a purchase that failed would otherwise
        // look like one that brought nobody.
        EXPECT_EQ(getBuildNum(game().getTouchBuild(tile, false, false)), item.number);
        return shown() - before;
    };
    // The order of purchases matters. The hall finds one shop and brings one person; the next shop
    // then brings two, where the first shop without a hall brought one.
    EXPECT_EQ(brought(touristOffice, 18), 3);
    EXPECT_EQ(brought(ramenShop, 21), 1);
    EXPECT_EQ(brought(grandConcertHall, 42), 1) << "one for each shop";
    EXPECT_EQ(brought(ramenShop, 12), 2);

    const int before = shown();
    crowd().hideAll();
    tapTile(12);
    press("btn_remove.png");
    // One leaves, although this shop had come together with two.
    EXPECT_EQ(shown(), before - 1);
}

TEST_F(CrowdTest, AStepTakesOneAndAHalfToThreeAndAHalfSeconds) {
    clearArea();
    crowd().clear();
    People& walker = addWalker(dreamyMusicStudent, 27);
    // From here the walker sets out by itself, without getNextPoint being called by the test.
    walker.ready = true;
    const auto walks = [&] { return walker.activity == Activity::walking; };
    std::set<double> times;
    for (int step = 0; step < 60; ++step) {
        // Waits for a step to begin, then measures until it ends. The set is sorted, so its first
        // and last entries are the shortest and longest of 60 steps. A step that did not end
        // within 4 s would enter as -1 and spoil the minimum.
        ASSERT_GT(live(3, walks, 0.05), 0);
        times.insert(live(4, std::not_fn(walks), 0.05));
    }
    EXPECT_NEAR(*times.begin(), 1.55, 0.15);
    EXPECT_NEAR(*times.rbegin(), 3.45, 0.15);
}

TEST_F(CrowdTest, AShopIsEnteredFromItsFrontInHalfTheTriesAndSomebodyComesOut) {
    clearArea();
    put(ramenShop, 27);
    crowd().clear();
    // Rows are eight tiles long here, and directions 0 to 3 add 1, take 1, add 8 and take 8. So
    // 26, 28 and 35 touch the shop on 27 from its two sides and from behind, which leaves 19 as
    // the front.
    for (const auto& [tile, direction] : {std::pair{26, 0}, {28, 1}, {35, 3}})
        EXPECT_EQ(getNextPoint(crowd().streets, addWalker(dreamyMusicStudent, tile), direction), Route::blocked);
    crowd().clear();

    People& walker = addWalker(dreamyMusicStudent, 19);
    int entries = 0;
    // A plain tile as the answer does not move the walker, so the same question can be put 200
    // times. At even odds the sum strays from 100 by about 7, and 25 is more than three times
    // that.
    for (int i = 0; i < 200; ++i) entries += getNextPoint(crowd().streets, walker, Direction::nextRow) == 27;
    EXPECT_NEAR(entries, 100, 25);

    // Set by hand, because getNextPoint would choose the shop in just half the tries.
    walker.entersShop = true;
    walker.moveTo(crowd().streets.standingPoint(27), 27, Direction::nextRow, 0, true);
    const double halfWay = live(4, [&] { return walker.body->opacity == 0; });
    // The walker has faded out in the middle of the step. Half of 1.5 to 3.5 s is 0.75 to 1.75 s,
    // and one frame of 0.1 s is added to the upper end.
    EXPECT_TRUE(halfWay >= 0.75 && halfWay <= 1.85) << halfWay;
    EXPECT_GT(live(5, [&] { return walker.body->opacity == 255; }), 0);
    EXPECT_EQ(walker.tile, 19);
}

TEST_F(CrowdTest, BridgesAndGatesAreCrossedInOneGoBetweenTheirTwoSprites) {
    struct Case {
        int number, from, direction;
    };
    for (const auto& [number, from, direction] :
         {Case{2062, 24, 0}, {2062, 28, 1}, {22, 24, 0}, {22, 39, 1}, {21, 17, 2}}) {
        SCOPED_TRACE(number);
        clearArea();
        put({BuildType::property, number}, 25);
        play(fillIn("night %d", direction == 1));  // this makes all buildings anew, too
        crowd().clear();
        People& walker = addWalker(dreamyMusicStudent, from);
        ASSERT_EQ(getNextPoint(crowd().streets, walker, direction), Route::handled);
        // Looked up after the night command, since that makes the buildings anew and an earlier
        // reference would not outlive it. The last build in the pile is the one just put.
        const Buildings::Standing& door = *map().buildings.find(game().getBuildPileSize() - 1);
        // A crossing has two sprites, and the walker must be drawn after the rear one and before
        // the front one.
        const auto inside = [&] { return walker.z() > door.body->z() && walker.z() < door.front.sprite->z(); };
        EXPECT_GT(live(10, inside), 0);
        EXPECT_GT(live(25, [&] { return walker.activity == Activity::standing; }), 0);
        EXPECT_TRUE(crowd().streets.isFree(walker.tile));
        EXPECT_LT((walker.body->position - crowd().streets.standingPoint(walker.tile)).length(), 1);
    }
}

TEST_F(CrowdTest, ARowOfGatesIsPassedWithoutAStopAndOnlyWhenItLeadsOut) {
    using Row = std::vector<std::pair<Item, int>>;
    for (const Row& row : {Row{{redToriiGate, 19}, {greatStoneTorii, 26}, {greatRedTorii, 35}},
                           Row{{redToriiGate, 19}, {timeBellTower, 27}, {logLightArch, 35}}}) {
        clearArea();
        for (const auto& [gate, tile] : row) put(gate, tile);
        // The same row is walked both ways, from 11 over 19, 27 and 35 to 43 and back again.
        for (const auto& [from, direction, exit] : {std::tuple{11, 2, 43}, {43, 3, 11}}) {
            crowd().clear();
            People& walker = addWalker(dreamyMusicStudent, from);
            ASSERT_EQ(getNextPoint(crowd().streets, walker, direction), Route::handled);
            // Four steps of at least 1.5 s make 6 s, less one frame of 0.1 s. A walker that
            // stopped between two gates would be standing earlier, and four of the longest steps,
            // 14 s, still fit into the 16.
            EXPECT_GT(live(16, [&] { return walker.activity == Activity::standing; }), 5.9);
            EXPECT_EQ(walker.body->position, crowd().streets.standingPoint(exit));
        }
    }
    // With the far end built over, the row must refuse the walker at its first gate, not let him
    // in and leave him stuck before the shop.
    put(ramenShop, 43);
    EXPECT_EQ(getNextPoint(crowd().streets, addWalker(dreamyMusicStudent, 11), Direction::nextRow), Route::blocked);
}

TEST_F(CrowdTest, AGateLeadsBothWaysOrNeither) {
    struct Case {
        Item before;
        bool turned, open;
    };
    for (const auto& [before, turned, open] :
         {Case{gasStreetLamp, false, true}, {gasStreetLamp, true, false}, {ramenShop, false, false}}) {
        SCOPED_TRACE(fillIn("%d, turned %d", before.number, turned));
        clearArea();
        put(redToriiGate, 27);
        put(before, 19, turned);
        for (const auto& [from, direction, exit] :
             {std::tuple{19, Direction::nextRow, 35}, {35, Direction::previousRow, 19}}) {
            People& walker = addWalker(dreamyMusicStudent, from);
            EXPECT_EQ(getNextPoint(crowd().streets, walker, direction), open ? Route::handled : Route::blocked);
            // The tile is already that of the exit when the call returns, before a frame has
            // passed. A refused walker keeps his own.
            EXPECT_EQ(walker.tile, open ? exit : from);
            EXPECT_FALSE(walker.inDoorPassage);
        }
    }
}

// Whatever else was laid or set there, before or after.
TEST_F(CrowdTest, AFenceClosesABridgeOnlyWhenItStandsAcrossTheWay) {
    struct Case {
        std::vector<std::pair<Item, bool>> onItsEnd;
        bool open;
    };
    // The bridge is turned, so a turned fence runs along the way and an unturned one runs across
    // it. The items are put in the order listed, and two fences are tried in both orders because
    // the answer must not depend on which lies on top.
    const Case cases[] = {
        {{{whitePicketFence, true}}, true},
        {{{whitePicketFence, true}, {redRug, false}, {dirtPath, false}}, true},
        {{{whitePicketFence, false}}, false},
        {{{whitePicketFence, false}, {dirtPath, false}}, false},
        {{{whitePicketFence, false}, {redBrickFence, false}}, false},
        {{{redBrickFence, false}, {whitePicketFence, false}}, false},
    };
    for (int row = 0; const auto& [onItsEnd, open] : cases) {
        SCOPED_TRACE(row++);
        clearArea();
        put(brickArchBridge, 19, true);
        for (const auto& [item, turned] : onItsEnd) put(item, 19, turned);
        // The fence stands on 19, one end of the bridge, yet the way from 43 at the other end must
        // close as well; otherwise a walker could enter there and not get off.
        for (const auto& [from, direction] : {std::pair{11, Direction::nextRow}, {43, Direction::previousRow}}) {
            People& walker = addWalker(dreamyMusicStudent, from);
            EXPECT_EQ(getNextPoint(crowd().streets, walker, direction), open ? Route::handled : Route::blocked);
        }
    }
}

TEST_F(CrowdTest, PetalsCloseNoBridgeAndHideNoFlowerBed) {
    clearArea();
    for (const Item item : {straightRiver, woodenFootbridge, floatingCherryPetals}) put(item, 19);
    for (const Item item : {roundFlowerBed, floatingCherryPetals}) put(item, 35);
    // The answer is the tile itself and not Route::handled: this footbridge is walked on like a
    // street, even with petals above it.
    EXPECT_EQ(getNextPoint(crowd().streets, addWalker(dreamyMusicStudent, 11), Direction::nextRow), 19);
    EXPECT_TRUE(findActionSpot(crowd().streets, addWalker(whiteCabbageButterfly, 27), 27));
}

// Gates, bridges and what one may walk past, thrown together: whoever takes a step finds some way back.
TEST_F(CrowdTest, NobodyGoesWhereThereIsNoWayBack) {
    using Place = std::pair<int, bool>;  // the tile, and whether on top of a wall
    std::vector<Item> doors, others = {seaWall, seaWallStairs, roundLeafTree};
    for (const auto tab : {NATURE_CATEGORY, PROPERTY_CATEGORY})
        for (const CategoryRow& row : tab)
            if (isDoorItem(row.item)) doors.push_back(row.item);
    for (const BlockedSides& row : MATETIAL_BLOCK_DIRECTION) others.push_back(row.item);
    // A fixed seed deals the same towns in each run, so the number in the trace leads back to the
    // town that failed.
    std::mt19937 chance(1);
    const auto below = [&](size_t count) { return int(chance() % count); };

    for (int town = 0; town < 40; ++town) {
        SCOPED_TRACE(town);
        game().resetStage(-1);
        const int tiles = crowd().streets.grid().tileCount();
        for (int i = 0; i < 2 * tiles; ++i) {
            const std::vector<Item>& kind = i % 2 ? doors : others;
            placeItem(kind[below(kind.size())], below(tiles), below(2));
        }
        layer().changeArea();
        crowd().clear();
        const Streets& streets = crowd().streets;
        People& walker = addWalker(dreamyMusicStudent, 0);
        // A place is a tile together with the height, since the top of a wall and the street at
        // its foot are different places with different ways on.
        const auto goTo = [&](Place place) { std::tie(walker.tile, walker.onMaterial) = place; };

        std::map<Place, std::set<Place>> steps;
        std::vector<Place> open;
        for (const int tile : streets.freeTiles()) open.emplace_back(tile, false);
        while (!open.empty()) {
            const Place from = open.back();
            open.pop_back();
            // Reserving the entry marks the place as explored, even if no step leads out of it, so
            // places reached again are skipped and the search ends.
            if (!steps.try_emplace(from).second) continue;
            constexpr int tries = 20;  // long bridges choose between two lanes
            // The remainder takes the four directions in turn, 20 tries for each. At even odds one
            // of two lanes would be missed about once in 500,000 times.
            for (int i = 0; i < tries * Direction::count; ++i) {
                // Needed before each try, because a handled step leaves the walker somewhere else.
                goTo(from);
                const int next = getNextPoint(streets, walker, i % Direction::count);
                while (walker.inDoorPassage) ASSERT_TRUE(peoplePathDoor(streets, walker));
                if (next == Route::blocked) continue;
                // After a handled step walker.tile is up to date already; a plain answer still has
                // to be applied.
                if (next != Route::handled) walker.tile = next;
                steps[from].emplace(walker.tile, walker.onMaterial);
                open.emplace_back(walker.tile, walker.onMaterial);
            }
        }
        // Searches the recorded steps for a way between two places, by however many detours. Each
        // place that was reached has its entry by now, so steps[end] adds none while the loop
        // below goes through the map.
        const auto isWay = [&](const Place& from, const Place& to) {
            std::set<Place> seen = {from};
            for (std::vector<Place> ends = {from}; !ends.empty();) {
                const Place end = ends.back();
                ends.pop_back();
                for (const Place& next : steps[end])
                    if (seen.insert(next).second) ends.push_back(next);
            }
            return seen.contains(to);
        };
        for (const auto& [from, nexts] : steps)
            for (const Place& next : nexts) EXPECT_TRUE(isWay(next, from)) << from.first << " to " << next.first;
    }
}

TEST_F(CrowdTest, TheSeaWallIsClimbedAndLeftByItsStairsAndWalkedOnTop) {
    clearArea();
    put(seaWallStairs, 27);
    put(seaWallStairs, 43, true);
    for (const int tile : {19, 35}) put(seaWall, tile);
    crowd().clear();
    EXPECT_EQ(getNextPoint(crowd().streets, addWalker(dreamyMusicStudent, 18), Direction::nextColumn), Route::blocked);

    People& walker = addWalker(dreamyMusicStudent, 26);
    // Takes one step and answers the tile with whether the walker is now on the wall. Blocked is
    // negative and leaves him where he was. His place carries over from one call to the next, so
    // the expectations below are one walk and depend on their order: 26, 27, 35, 27, 19, 27, 26.
    const auto stepsTo = [&](int direction) {
        const int next = getNextPoint(crowd().streets, walker, direction);
        if (next >= 0) walker.tile = next;
        return std::pair{next, walker.onMaterial};
    };
    EXPECT_EQ(stepsTo(Direction::nextColumn), std::pair(27, true));
    EXPECT_EQ(stepsTo(Direction::nextRow), std::pair(35, true));
    EXPECT_EQ(stepsTo(Direction::previousColumn), std::pair(int(Route::blocked), true));
    EXPECT_EQ(stepsTo(Direction::nextRow), std::pair(int(Route::blocked), true)) << "the foot of other stairs";
    EXPECT_EQ(stepsTo(Direction::previousRow), std::pair(27, true));
    EXPECT_EQ(stepsTo(Direction::previousRow), std::pair(19, true));
    EXPECT_EQ(stepsTo(Direction::previousRow), std::pair(int(Route::blocked), true)) << "the end of the wall";
    EXPECT_EQ(stepsTo(Direction::nextRow), std::pair(27, true));
    EXPECT_EQ(stepsTo(Direction::previousColumn), std::pair(26, false));

    // The flag is set falsely on purpose: resetPos has to clear it, or somebody put down in the
    // street would go on as if on the wall.
    walker.onMaterial = true;
    walker.resetPos(crowd().streets.standingPoint(26), 26);
    EXPECT_EQ(stepsTo(Direction::previousRow), std::pair(18, false)) << "put down in the street";
}

TEST_F(CrowdTest, ThoseWhoFollowKeepTheirLeader) {
    clearArea();
    People& duck = addWalker(greenHeadedDrake, 27);
    // The companion holds a bare pointer to the duck, so it must not outlast her. The first
    // removal leaves both, the second takes both, and the reference to the duck is not to be used
    // after that.
    crowd().addCompanion(crowd().mapNode, 1).leader = &duck;
    game().gainFeverTime();
    layer().addCircusPeople(true);
    crowd().removePeople(3);
    ASSERT_EQ(crowd().companions.size(), 1u);
    crowd().removePeople(5);
    EXPECT_TRUE(crowd().companions.empty());

    ASSERT_EQ(crowd().walkers.size(), 2u);
    const People &leader = *crowd().walkers[0], &partner = *crowd().walkers[1];
    const int start = leader.tile;
    EXPECT_GT(live(30, [&] { return leader.tile != start; }), 0);
    // Below zero means that live gave up: in 60 s the two were not once on different tiles.
    EXPECT_LT(live(60, [&] { return leader.tile != partner.tile; }), 0);
    play("clock +181; step 2");
    EXPECT_TRUE(crowd().walkers.empty());
}

TEST_F(CrowdTest, ByNightAFigureIsDarkenedOnceAndALitOneNotAtAll) {
    clearArea();
    play("night 1");
    // Starts at -1 and adds one for each time the figure's frame is drawn, and one more if it is
    // shaded. Drawn once without shade gives 0, drawn once with shade gives 1, and a figure that
    // is not drawn at all stays at -1.
    const auto coatsOfNight = [](Figure who) {
        crowd().clear();
        const Frame* frame = &*addWalker(who, 27).body->picture();
        int coats = -1;
        for (const DrawList::Item& item : Stage::get().drawList().items())
            if (item.frame == frame) coats += 1 + (item.shade != Shade::none);
        return coats;
    };
    EXPECT_EQ(coatsOfNight(dreamyMusicStudent), 1);
    EXPECT_EQ(coatsOfNight(wanderingFireSoul), 0);
}

}  // namespace
