/*
 * Checks the figures that belong to items: who appears, on which frames, at what times, and where
 * they go. Which figures come is left to chance, so a test puts its items and then calls
 * drawUntil, which draws them again and again until the wanted case turns up, or answers false as
 * evidence that it does not occur. Figures on an item are found among the crowd's companions,
 * those that go about the town among its walkers. After the draw, live lets time pass while
 * places, opacity or sounds are compared.
 */
#include "people/roles/Roles.h"

#include <set>

#include "driver/Builder.h"
#include "engine/audio/Audio.h"
#include "engine/core/Format.h"
#include "map/crowd/BuildingFigures.h"
#include "people/PeopleFixture.h"
#include "town/FigureNames.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/TakenPlaces.h"

using namespace engine;
using namespace BuildType;
using namespace figures;
using namespace items;

namespace {

class RolesTest : public PeopleFixture {
protected:
    RolesTest() { clearArea(); }

    // Draws the items' figures anew until they are as wanted; the streets stay empty.
    static bool drawUntil(const std::function<bool()>& wanted) {
        // Clearing first keeps figures of an earlier draw from being counted. With 2000 tries even
        // a case of one in a hundred is practically certain to turn up, so tests may also rely on
        // the answer false.
        for (int tries = 0; tries < 2000; ++tries) {
            crowd().clear();
            for (Build& build : game().builds) build.getRunAni(true);
            checkBuildEventPeople(crowd());
            if (wanted()) return true;
        }
        return false;
    }

    static size_t figures() { return crowd().companions.size() + crowd().walkers.size(); }
    static std::string frameOf(const People& figure) { return figure.body->describe().picture; }
};

TEST_F(RolesTest, EveryItemWithFiguresBringsThemAndNoneLacksAFrame) {
    struct Case {
        Item item;
        int water = 0;  // the piece that it stands on
        bool night = false;
    };
    // clang-format off
    const Case cases[] = {
        {snowyGround}, {milkChocolateTile}, {macaronTile}, {shallowSeawater}, {publicLibrary},
        {beetleSapTree}, {giantFirTree}, {autumnReeds}, {pampasGrass}, {seashoreEdge}, {fishingRock, 6},
        {coralReefIslet, 2054}, {seaweedRock, 2054}, {wideConcreteQuay, 2054}, {narrowConcreteQuay, 2054},
        {skiResort}, {skiResort, 0, true}, {concreteBlockWall}, {sweetheartLoveSeat}, {ribbonGiftBench},
        {chineseRestPavilion}, {festivalDanceTower, 0, true}, {liveMusicStage}, {templeBellTower}, {newYearShrine},
        {obstacleCourse}, {circusTheater}, {ferrisWheel}, {spectatorBench}, {thatchedFarmhouse},
        {iceSkatingRink}, {snowSlideHill}, {swanPedalBoat, 6}, {djBooth}, {carolChoirStage},
        {portableShrine}, {festivalOxCart}, {reindeerSled},
    };
    // clang-format on
    game().eventId = SeasonEventId::newYear2022;
    for (const auto& [item, water, night] : cases) {
        SCOPED_TRACE(fillIn("%d:%d", item.type, item.number));
        game().resetStage(-1);
        game().nightMode = night;
        // Four tiles in a square, two in each of two rows, so that an item of that size put on 9
        // stands wholly on water.
        for (const int tile : {9, 10, 17, 18}) EXPECT_TRUE(water == 0 || placeItem({nature, water}, tile, false));
        // Odd numbers are put turned, so both ways of standing occur in the list.
        put(item, 9, item.number % 2 == 1);
        const auto some = [] { return resetPeopleLimit(), figures() > 0; };
        ASSERT_TRUE(drawUntil(some));
        // Draws thirty times more without clearing, so that rarer figures join the first ones and
        // show their frames in the half minute that follows.
        for (int more = 0; more < 30; ++more) checkBuildEventPeople(crowd());
        live(30, {}, 0.5);
    }
    for (const std::string& line : missing()) EXPECT_FALSE(line.ends_with(".png")) << line;
}

TEST_F(RolesTest, WhoIsOnAnItemBecomesSeeThroughWithIt) {
    for (const Item item : {ferrisWheel, concreteBlockWall}) {  // the gondolas, and a cat's wall
        clearArea();
        put(item, 9);
        ASSERT_TRUE(drawUntil([] { return figures() > 0; }));
        const People& figure = *crowd().companions[0];
        layer().transparentMode(true);
        EXPECT_LT(figure.body->opacity, 255);
        EXPECT_EQ(figure.body->opacity, spriteOf(0).opacity);
        layer().transparentMode(false);
        EXPECT_EQ(figure.body->opacity, 255);
    }
}

TEST_F(RolesTest, TheLiftAndTheSkierKeepTheirTimes) {
    put(skiResort, 9);
    ASSERT_TRUE(drawUntil([] { return figures() == 4; }));
    std::vector<double> starts[4];
    std::vector<float> heights(4, 2000);
    double now = 0;
    // The condition also does the recording and answers false, so the full 110 s pass. A leap of
    // more than 400 within one frame is a figure going back to its start. While a body is hidden
    // its last height is kept, as the exchange is not reached.
    live(
        110,
        [&] {
            now += 0.07;
            for (int i = 0; i < 4; ++i) {
                const Node& body = *crowd().companions[i]->body;
                if (body.visible && std::abs(body.position.y - std::exchange(heights[i], body.position.y)) > 400)
                    starts[i].push_back(now);
            }
            return false;
        },
        0.07);
    EXPECT_NEAR(starts[0].at(10), 108, 0.15);
    // The three seats follow each other by 3 s, so their twelfth starts are due at 99, 102 and 105
    // s. The tolerance is about two frames of 0.07 s.
    for (const int seat : {0, 1, 2}) EXPECT_NEAR(starts[1 + seat].at(11), 99 + 3 * seat, 0.15);
}

TEST_F(RolesTest, AfterTwentyLapsASkaterIsAtTheSamePointWithTheSameFrame) {
    put(iceSkatingRink, 9);
    for (int pattern = 0; pattern < 6; ++pattern) {
        SCOPED_TRACE(pattern);
        crowd().clear();
        People& skater = crowd().addCompanion(spriteOf(0), 3);
        roles::setSkatingPeopole(skater, pattern);
        // Frames of 0.125 and 0.5 s are exact in binary, so the many sums below gather no rounding
        // error.
        live(8.2, {}, 0.125);
        const Vec2 point = skater.body->position;
        const auto look = [&] { return std::tuple(frameOf(skater), skater.body->mirrored, skater.z()); };
        const auto before = look();
        live(1, {}, 0.5);
        EXPECT_GT((skater.body->position - point).length(), 30);
        // Patterns 0 and 3 take 18 s for a lap, the others 11. One second has already been spent
        // on proving that the skater moves, so 20 laps of 18 s leave 359.
        live(20 * (pattern % 3 == 0 ? 18 : 11) - 1, {}, 0.5);
        EXPECT_LT((skater.body->position - point).length(), 1);
        EXPECT_EQ(look(), before);
    }
}

TEST_F(RolesTest, AFigureOnAnItemHasTheSamePlaceAndSizeWithTheSmallSheets) {
    const auto skierOnScreen = [&](std::string_view options) {
        enterTown(options);
        clearArea();
        put(skiResort, 9, true);
        drawUntil([] { return true; });
        live(2);
        return crowd().companions.at(0)->body->worldBounds();
    };
    // The two are worked out from left to right, so the town with little memory is the one still
    // running when isLowRes is asked.
    const Rect large = skierOnScreen(""), small = skierOnScreen("--device memory=512");
    ASSERT_TRUE(isLowRes());
    EXPECT_LT((large.origin() - small.origin()).length(), 1);
    EXPECT_NEAR(large.size().h, small.size().h, 0.5);
}

TEST_F(RolesTest, AVehicleLeavesInOneOfFiveRebuildsAndIsBackInBuildMode) {
    put(festivalOxCart, 27);
    const auto isOut = [] { return std::ranges::count(crowd().walkers, travellingOxCart.kind, &People::kind) == 1; };
    int outings = 0;
    for (int i = 0; i < 300; ++i) {
        crowd().resetPeople();
        outings += isOut();
        // The item is hidden exactly while its vehicle is out, so the cart is not seen twice or
        // missing altogether.
        ASSERT_EQ(spriteOf(0).visible, !isOut());
    }
    // One in five of 300 is 60. Chance strays from that by about 7, so 25 is ample.
    EXPECT_NEAR(outings, 60, 25);

    ASSERT_TRUE(drawUntil(isOut));
    EXPECT_GT(live(20, [] { return crowd().walkers[0]->tile != 27; }), 0);
    game().wallet.money = getBuildPrice(ramenShop.type, ramenShop.number);
    choose(ramenShop, 45);
    EXPECT_TRUE(spriteOf(0).visible);
    // At one in five, 40 rebuilds without an outing would happen about once in 7,500 times, so the
    // vehicle really is being kept in.
    for (int i = 0; i < 40; ++i) {
        layer().resetPeople();
        ASSERT_FALSE(isOut());
    }
}

TEST_F(RolesTest, TheCanoeGoesOutAmongNineOaksAndKeepsToTheRiver) {
    for (int tile = 25; tile < 30; ++tile) put(straightRiver, tile);
    put(redCanoe, 27);
    for (int tile = 48; tile < 56; ++tile) put(broadOakTree, tile);
    EXPECT_FALSE(drawUntil([] { return figures() > 0; }));
    put(broadOakTree, 47);
    ASSERT_TRUE(drawUntil([] { return figures() > 0; }));
    std::set<int> tiles;
    // The comma drops the result of insert and answers false, so the canoe is followed for the
    // whole 300 s. The sets must be equal: it has to reach all five river tiles and leave them for
    // no other.
    live(
        300, [&] { return tiles.insert(crowd().walkers[0]->tile), false; }, 0.5);
    EXPECT_EQ(tiles, (std::set{25, 26, 27, 28, 29}));
}

TEST_F(RolesTest, PerformersWalkOffIntoTheTownOnTime) {
    game().eventId = SeasonEventId::newYear2022;
    struct Case {
        int property;
        double seconds;
        int exit, exitTurned;
    };
    for (const Case& each : {Case{2133, 7, 10, 17}, {2134, 9.2, 11, 25}, {2170, 2.8, 17, 10}}) {
        for (const bool turned : {false, true}) {
            SCOPED_TRACE(fillIn("%d %d", each.property, turned));
            game().resetStage(-1);
            put({property, each.property}, 18, turned);
            ASSERT_TRUE(drawUntil([] { return !crowd().walkers.empty(); }));
            const People& performer = *crowd().walkers[0];
            // The performance is over when the performer starts to walk. His tile is that of the
            // exit from this moment, before he gets there, and 0.11 allows for one frame of 0.1 s.
            EXPECT_NEAR(live(12, [&] { return performer.activity == People::Activity::walking; }), each.seconds, 0.11);
            const int exit = turned ? each.exitTurned : each.exit;
            EXPECT_EQ(performer.tile, exit);
            EXPECT_GT(live(30, [&] { return performer.tile != exit; }), 0);
        }
    }
}

TEST_F(RolesTest, AStraightWallHasOneCatThatWalksItsWholeLength) {
    for (const int tile : {21, 22, 23, 24}) put(concreteBlockWall, tile);  // the last begins the next row
    std::set<size_t> counts;
    // Answering false uses up all the tries, so the set holds each number of figures that came up.
    // Two is the most: one cat for the wall on 21 to 23 and one for the single piece on 24.
    drawUntil([&] { return counts.insert(figures()), false; });
    EXPECT_EQ(counts, (std::set<size_t>{0, 1, 2}));

    const float start = crowd().streets.centre(21).x - 155, end = crowd().streets.centre(23).x;
    // One figure at this very point must be the cat of the long wall, since the piece on 24 lies
    // elsewhere.
    ASSERT_TRUE(drawUntil([&] { return figures() == 1 && crowd().companions[0]->body->position.x == start; }));
    const Node& cat = *crowd().companions[0]->body;
    // The lower limit does two things: it rejects a cat that is too fast, and also the -1 of one
    // that does not arrive.
    EXPECT_GE(live(11, [&] { return cat.position.x > end - 10; }), 5.8);
    EXPECT_GE(live(11, [&] { return cat.position.x < start + 10; }), 5.8);
}

TEST_F(RolesTest, TheCicadaFallsSilentWhenItsAreaIsLeft) {
    const auto soundsPlaying = [] {
        int playing = 0;
        for (SoundId id = 0; id < 1000; ++id) playing += Audio::get().state(id) == SoundState::playing;
        return playing;
    };
    put(beetleSapTree, 27);
    // The tree may bring other figures, so the draw goes on until the single one is the cicada.
    ASSERT_TRUE(drawUntil([] { return figures() == 1 && crowd().companions[0]->is(summerCicada); }));
    live(30, {}, 0.5);
    EXPECT_EQ(soundsPlaying(), 2) << "with the music";
    play("area 4");
    live(30, {}, 0.5);
    EXPECT_EQ(soundsPlaying(), 1);
}

TEST_F(RolesTest, OnlyHauntedWaterOfSixPiecesHasGhosts) {
    const auto haunted = [] { return drawUntil([] { return figures() > 0; }); };
    game().counts.halloween2021Count = 1;
    // Five connected pieces are one too few, and 19 makes the sixth. The last check keeps the
    // water and takes back the count, showing that both are needed.
    for (const int tile : {9, 10, 11, 17, 18}) put(openSea, tile);
    EXPECT_FALSE(haunted());
    put(openSea, 19);
    EXPECT_TRUE(haunted());
    game().counts.halloween2021Count = 0;
    EXPECT_FALSE(haunted());
}

TEST_F(RolesTest, DucklingsSwimAfterTheirMother) {
    for (int tile = 24; tile < 32; ++tile) put(straightRiver, tile);
    crowd().clear();
    People& mother = addWalker(whiteFarmDuck, 27);
    mother.inWater = mother.ready = true;
    while (crowd().companions.empty()) checkPeopleEventPeople(crowd());
    EXPECT_TRUE(crowd().companions.size() == 4 || crowd().companions.size() == 5);
    EXPECT_EQ(crowd().companions.back()->kind, yellowDuckling.kind);

    EXPECT_GT(live(120, [&] { return std::abs(mother.tile - 27) > 1; }), 0);
    // Hiding the mother keeps her from going on, so the place she was making for stays a fixed
    // goal and the young have 8 s to catch up.
    const Vec2 goal = mother.homePos;
    mother.visible = false;  // she takes no further step
    live(8);
    for (const People* young : crowd().companions) EXPECT_LT((young->body->position - goal).length(), 150);
}

}  // namespace
