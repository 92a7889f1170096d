/*
 * Moves a scripted clock, web server and audio to check what happens by itself in a town: fevers,
 * pearl spots, gimmicks, seasons, news and sounds. Time passes in two ways: clock.advance()
 * changes the hour alone, while step() and play() let the game run so that answers arrive and
 * sounds start. Many checks sit one second on either side of a limit, and restarts in between show
 * that a state rests on saved times.
 */
#include <gmock/gmock.h>

#include <map>

#include "support/TownFixture.h"

#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/Tiles.h"

using namespace BuildType;
using namespace items;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using FeverTest = TownFixture;

TEST_F(FeverTest, TheGainFeverFollowsTheClockThroughRestartsAndJumps) {
    game().gainFeverTime();
    // The fever lasts 180 seconds, the last one included: it still runs at 179 and 180 and ends at
    // 181.
    clock.advance(179);
    restart();
    EXPECT_TRUE(game().fevers.gainFever);
    clock.advance(1);
    EXPECT_FALSE(game().updateFevers().gainFeverEnded);
    clock.advance(1);
    EXPECT_TRUE(game().updateFevers().gainFeverEnded);
    EXPECT_FALSE(game().fevers.gainFever);

    game().gainFeverTime();
    // A clock set back neither ends the fever nor may keep it going for good: a day later it is
    // over.
    clock.set(clock.now() - 1000);
    EXPECT_FALSE(game().updateFevers().gainFeverEnded);
    clock.advance(86'400);
    restart();
    EXPECT_FALSE(game().fevers.gainFever);
}

TEST_F(FeverTest, PearlSpotsWaitTenMinutesOrFiveInAFever) {
    startInEmpty(pearlIsland);
    int found = 0;
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        ASSERT_TRUE(game().canGetPearl(spot));
        const int pearls = game().getPearl(spot);
        EXPECT_TRUE(pearls >= 1 && pearls <= 5);
        found += pearls;
    }
    EXPECT_EQ(game().getMyPearl(), found);
    EXPECT_EQ(game().missions.regular[90], found);
    clock.advance(100);
    // 600 seconds less the 100 that have passed are 500, or 8:20.
    EXPECT_EQ(game().getPearlTime(), "08:20");
    game().getPearl(5);
    EXPECT_EQ(game().getPearlTime(), "08:20") << "of the next one that is ready";
    clock.advance(250);
    EXPECT_FALSE(game().canGetPearl(-1));

    game().pearlFeverTime();
    // 350 seconds have gone by since the spot was emptied: too few for the usual wait, enough for
    // the 300 of a fever.
    EXPECT_TRUE(game().canGetPearl(3));
    clock.advance(200);
    game().getPearl(3);
    EXPECT_EQ(game().updateFevers().pearlSecondsLeft, 100);
    clock.advance(101);
    EXPECT_TRUE(game().updateFevers().pearlFeverEnded);
    // Taken 200 seconds into the fever, the spot has waited 101 + 198 = 299 here, and the fever is
    // over. The next second opens it.
    clock.advance(198);
    EXPECT_FALSE(game().canGetPearl(3));
    clock.advance(1);
    EXPECT_TRUE(game().canGetPearl(3)) << "it keeps the short wait";

    game().pearlFeverTime();
    clock.advance(200);
    game().getPearl(3);
    clock.advance(299);
    for (int start = 0; start < 2; ++start) restart();
    EXPECT_FALSE(game().canGetPearl(3));
    clock.advance(1);
    EXPECT_TRUE(game().canGetPearl(3)) << "also if the game is closed meanwhile";

    game().getPearl(3);
    clock.advance(100);
    game().pearlFeverTime();
    // 410 seconds since it was emptied, short of 600, and the fever ended 10 seconds ago. The spot
    // had passed 300 while the fever ran, and that must count.
    clock.advance(310);
    restart();
    EXPECT_TRUE(game().canGetPearl(3)) << "what a fever has opened stays open";

    clock.set(startEpoch - 1);
    EXPECT_FALSE(game().canGetPearl(0));
}

using GimmickTest = TownFixture;

TEST_F(GimmickTest, EachAreaDrawsFromItsOwnKinds) {
    const std::pair<int, std::vector<int>> weights[] = {
        {2, {1, 1, 1, 1, 1, 1, 1, 1, 1}}, {4, {1, 1, 1, 1, 0, 0, 1, 1, 0}}, {9, {1, 1, 1, 1, 0, 0, 1, 2, 0}}};
    for (const auto& [area, weight] : weights) {
        startInEmpty(area);
        std::map<int, int> drawn;
        for (int share : weight) {
            // 400 draws for each share, so a kind of weight 1 should come about 400 times, give or
            // take 80. Kind 7 in area 9 has weight 2: 800, give or take 160. A weight of 0 allows
            // none.
            for (int i = 0; i < 400 * share; ++i) ++drawn[randGimmick()];
        }
        for (int kind = 0; kind < 9; ++kind) EXPECT_NEAR(drawn[kind], 400 * weight[kind], 80 * weight[kind]) << area;
    }
}

TEST_F(GimmickTest, FacilitiesKeepTheirKindsAway) {
    const int cancelled[][3] = {{2, 3, 6}, {0, 1, 7}, {4, 5, 8}};
    for (int number = 0; number < 3; ++number) {
        for (int kind = 0; kind < 9; ++kind) {
            // Clears the town each time, or a facility from the round before would still keep its
            // kinds away.
            startInEmpty(2);
            setGimmick(kind);
            place({facility, number}, 0);
            EXPECT_EQ(getGimmickNum(), isIn(kind, cancelled[number]) ? -1 : kind);
        }
    }
}

TEST_F(GimmickTest, ItIsToldOfWhereverThePlayerIsUntilItIsTappedAway) {
    // Area, kind, news there, news in another area.
    const int cases[][4] = {{1, 4, 1, 31}, {3, 5, 2, 46}, {2, 8, 7, 40},  {1, 6, 3, 36},
                            {3, 7, 6, 51}, {2, 1, 5, 41}, {4, 0, 5, 52},  {5, 3, 4, 57},
                            {9, 7, 6, 75}, {4, 5, 2, -1}, {12, 2, 4, -1}, {13, 2, -1, -1}};
    const auto newsIn = [&](int area) {
        takeNews();
        game().changeArea(area);
        std::vector<int> ids = takeNews();
        // Finished missions may report themselves at any visit and would hide the news that is
        // looked for.
        std::erase(ids, NewsId::missionDone);
        return ids.empty() ? -1 : ids.back();
    };
    startInEmpty(7);
    for (const auto& [area, kind, there, elsewhere] : cases) {
        services->data.saveData("bad_gicmmick_" + std::to_string(area), kind);
        restart();
        EXPECT_EQ(newsIn(8), elsewhere) << area << " " << kind;
        EXPECT_EQ(newsIn(area), there) << area << " " << kind;
        // Takes no area, so it must be called while the player is in the one with the gimmick.
        cancelGimmick();
        EXPECT_EQ(newsIn(7), -1);
    }
}

class SeasonTest : public TownFixture {
protected:
    // The answer is laid out before the restart, because starting sends the question. Until step()
    // delivers it the season is pending, which is neither a season nor none.
    int seasonAfter(int status, const std::string& body) {
        http.answer("/ad/ios/vantreel/event.php", status, body);
        restart();
        EXPECT_EQ(isInEvent(), SeasonEventId::pending);
        step(2);
        EXPECT_TRUE(game().hud.eventDataArrived);
        return isInEvent();
    }

    void setDay(int year, int month, int day) { clock.set(clock.epochOf({year, month, day, 23, 0, 0})); }
};

TEST_F(SeasonTest, FollowsTheServer) {
    setDay(2021, 12, 24);
    EXPECT_EQ(seasonAfter(200, R"({"newyear2022": true, "summer2021": true})"), 24);
    EXPECT_EQ(game().missions.hidden[8], 0);
    EXPECT_EQ(seasonAfter(200, R"({"halloween2021": true, "christmas2021": false})"), 22);
    // Only a real true inside an object counts: a text, a number, another shape or broken JSON all
    // mean no season.
    for (const char* body :
         {R"({"halloween2021": "true"})", R"({"summer2021": 1})", "[true]", "null", R"({"summer2021": tr)", ""}) {
        EXPECT_EQ(seasonAfter(200, body), 0) << body;
    }
    EXPECT_EQ(seasonAfter(500, R"({"summer2021": true})"), 0);
    EXPECT_EQ(seasonAfter(engine::ScriptedHttp::noConnection, ""), 0);
}

TEST_F(SeasonTest, FollowsTheCalendarInChina) {
    device.facts.setLocale("zh_CN");
    setDay(2022, 1, 1);
    // Without a connection the calendar decides under this locale, and 1 January falls in season
    // 24. An answer, even an empty one, goes before it.
    EXPECT_EQ(seasonAfter(engine::ScriptedHttp::noConnection, ""), 24);
    EXPECT_EQ(seasonAfter(200, "{}"), 0);

    device.facts.china = true;
    // Now the calendar wins over the answer: summer is offered, but the last day of October gives
    // 22.
    setDay(2021, 10, 31);
    EXPECT_EQ(seasonAfter(200, R"({"summer2021": true})"), 22);
    setDay(2022, 1, 15);
    EXPECT_EQ(seasonAfter(200, R"({"summer2021": true})"), 0);
}

TEST_F(SeasonTest, WaitsForTheItemInHand) {
    startInEmpty(4);
    place(hauntedTree, 0);
    http.answer("/ad/ios/vantreel/event.php", 200, R"({"halloween2021": true})");
    place(ramenShop, 9);
    restart();
    // Picks the shop up again, so the answer arrives in the middle of a placement. The haunted
    // tree may not be counted until the shop is set down.
    game().getTouchBuild(9, true, false);
    step(2);
    play(1);
    ASSERT_TRUE(game().placement.buildMode);
    EXPECT_EQ(game().counts.halloweenCount, 0);

    game().setBuildingLocation(20, true);
    EXPECT_TRUE(game().canBuild());
    game().cancelBuilding();
    play(frameSeconds);
    EXPECT_TRUE(isBuiltTile(20));
    EXPECT_EQ(game().counts.halloweenCount, 1);
    EXPECT_TRUE(game().hud.eventDataArrived);
}

TEST_F(SeasonTest, GoesOnWithoutAWordAndWaitsForThePictureToBeTaken) {
    ASSERT_EQ(seasonAfter(200, R"({"halloween2021": true})"), 22);
    // A lost connection or the same answer keeps season 22 without a word. Only the change to none
    // is announced, and not before share mode ends.
    for (const auto& [status, body, season] : {std::tuple{engine::ScriptedHttp::noConnection, "", 22},
                                               {200, R"({"halloween2021": true})", 22},
                                               {200, "{}", 0}}) {
        game().hud.eventDataArrived = false;
        game().shareMode = true;
        http.answer("/ad/ios/vantreel/event.php", status, body);
        askForSeason();
        step(2);
        EXPECT_EQ(isInEvent(), season);
        play(frameSeconds);
        EXPECT_FALSE(game().hud.eventDataArrived);
        game().shareMode = false;
        play(frameSeconds);
        EXPECT_EQ(game().hud.eventDataArrived, season == 0);
    }
}

TEST(NewsQueueTest, AnIdWaitsOrShowsOnlyOnce) {
    NewsQueue news;
    for (int id : {5, 28, 5, 14}) news.add(id);
    EXPECT_THAT(news.waiting(), ElementsAre(5, 28, 14));
    EXPECT_EQ(news.takeNext(), 5);
    // Already showing, so it is not queued a second time.
    news.add(5);
    // The range covers 5, 14 and 28, but only 5 is showing and ends. Closing it again must not
    // report it twice.
    news.close(1, 30);
    news.close(5, 5);
    EXPECT_EQ(news.takeEnded(), 5);
    EXPECT_EQ(news.takeEnded(), -1) << "what only waits is not withdrawn";

    while (news.takeNext() >= 0) continue;
    for (int id : {5, 14}) news.end(id);
    // All three have been shown by now; 14 and 28 are refused for the rest of the run, while 5 may
    // come back.
    for (int id : {5, 14, 28}) news.add(id);
    EXPECT_THAT(news.waiting(), ElementsAre(5)) << "the nature news comes once a run";
}

class AmbienceTest : public TownFixture {
protected:
    AmbienceTest() {
        startInEmpty(4);
        services->game.initInstance();
        services->audio.onStarted = [this](const std::string& name) { started.push_back(name); };
    }

    // Hands over the names and empties the list, so each check covers only what started since the
    // last one.
    std::vector<std::string> heard() { return std::exchange(started, {}); }

    std::vector<std::string> started;
};

TEST_F(AmbienceTest, BellsAndInsectsComeWithTheirItems) {
    place(windChimeStall, 0);
    play(1);
    EXPECT_THAT(heard(), ElementsAre("SUZU_SEF"));
    place(windChimeStall, 1);
    // A second stall adds no bell of its own: 59 seconds in all stay silent, and one stroke comes
    // about a minute after the first.
    play(58);
    EXPECT_THAT(heard(), IsEmpty());
    play(2);
    EXPECT_THAT(heard(), ElementsAre("SUZU_SEF"));

    place(pampasGrass, 2);
    game().setRoom(true);
    // The insects would be due, but indoors they are held back; one frame outside is enough for
    // them. The bells' next minute is not reached here.
    play(40);
    EXPECT_THAT(heard(), IsEmpty());
    game().setRoom(false);
    play(frameSeconds);
    EXPECT_THAT(heard(), ElementsAre("SUZUMUSI_SEF"));
}

TEST_F(AmbienceTest, TheMusicFollowsWhatStands) {
    setSeason(SeasonEventId::christmas2021);
    place(festivalDanceTower, 0);
    place(newYearPineStand, 4);
    place(littleSnowHut, 6);
    EXPECT_THAT(heard(), ElementsAre("MATSURI_BGM", "NEWYEAR_BGM", testing::StartsWith("XMAS_BGM")));
    // Picking an item up and cancelling takes it away. In reverse order, each removal brings back
    // the tune from before, down to the area's own.
    for (int tile : {6, 4, 0}) {
        game().getTouchBuild(tile, true, false);
        game().cancelBuilding();
    }
    EXPECT_THAT(heard(), ElementsAre("NEWYEAR_BGM", "MATSURI_BGM", "AREA_BGM4"));

    services->data.saveData("rain_mode_4", true);
    // Rain goes before the hut's music, which played at the same tile earlier.
    place(littleSnowHut, 6);
    EXPECT_THAT(heard(), ElementsAre("RAIN_BGM"));
}

}  // namespace
