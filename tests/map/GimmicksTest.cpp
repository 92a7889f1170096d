/*
 * Plays through the things that turn up on the map by themselves: hindrances, happy pictures,
 * Santa, the ghost and the shells. Most tests move the game's clock to just before a moment is
 * due, check that nothing has happened, then move it past that moment and check again. The
 * fixture's helpers find the figures, shells and pictures among the visible nodes, so the tests
 * judge what a player would see, next to saved values, missions and money. Some tests call the
 * gimmicks directly to get many random draws without waiting.
 */
#include <gmock/gmock.h>

#include <set>

#include "driver/Builder.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "engine/net/Http.h"
#include "map/MapFixture.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "services/Game.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/Prices.h"
#include "town/Season.h"
#include "ui/header/Header.h"

using namespace engine;
using namespace items;
using testing::Contains;

namespace {

class Gimmicks : public MapFixture {
protected:
    Gimmicks() { play("set video_time 9999999999; set circus_video_time 9999999999"); }  // no offer takes a tap

    // Hidden walkers are left out, so those whom a hindrance scared away are missing from the
    // result although they are still in the crowd.
    static std::vector<People*> figures(bool hindrances) {
        std::vector<People*> found;
        for (People* walker : map().crowd.walkers)
            if (walker->isHindrance == hindrances && walker->visible) found.push_back(walker);
        return found;
    }

    // The kind is written to the current area's saved value before the restart, so the new session
    // finds the hindrance there when it starts.
    void restartWithHindrance(int kind) {
        play(fillIn("set bad_gicmmick_%d %d; restart; wait 2.2", game().nowArea, kind));
    }

    // The first figure and its place are looked up anew for each tap, as the last tap may have
    // removed one. The limit of 40 ends the loop if a figure does not yield, and the caller's
    // checks then fail.
    void tapAwayHindrances() {
        for (int taps = 0; taps < 40 && !figures(true).empty(); ++taps) {
            const Vec2 at = figures(true).front()->body->worldBounds().middle();
            play(fillIn("tap %.1f %.1f; wait 0.3", at.x, at.y));
        }
    }

    static bool isInTheNews() {
        return std::ranges::any_of(game().news.shown(), [](int id) {
            return id >= NewsId::firstGimmickHere && id <= NewsId::lastGimmickHere;
        });
    }

    // Buttons that show the full shell but take no touch are dropped, so the count is of shells
    // ready for harvest.
    static std::vector<Node*> fullShells() {
        std::vector<Node*> buttons = visibleNodes("shellfish_harvestable_01.png");
        std::erase_if(buttons, std::not_fn(&Node::touchable));
        return buttons;
    }

    static Node* happyPicture() {
        for (Node* node : visibleNodes())
            if (node->describe().picture.starts_with("happy_gimmick_")) return node;
        return nullptr;
    }
};

TEST_F(Gimmicks, AHindranceComesAQuarterOfAnHourAfterTheLastAndGoesWithItsLastFigure) {
    for (int round = 0; round < 5; ++round) {
        play("clock +890; wait 0.1");
        ASSERT_EQ(getGimmickNum(), -1);
        // 890 and 11 make 901 seconds, just over the quarter of an hour.
        play("clock +11; step 2");
        const int kind = getGimmickNum();
        ASSERT_THAT((std::array{0, 1, 2, 3, 6, 7}), Contains(kind));
        EXPECT_EQ(figures(true).size(), kind <= 1 || kind == 7 ? 3u : 4u);

        // More than two intervals pass while the hindrance is still there. The next round
        // nevertheless finds none after 890 seconds, so the wait has to run from the end of the
        // last one, not from its start.
        play("clock +2000; step; tap missing_plist/btn_display_off.png");  // a miss cannot open a menu now
        tapAwayHindrances();
        EXPECT_EQ(saved("bad_gicmmick_4"), "-1");
        EXPECT_FALSE(layer().isTransparent());
    }
}

TEST_F(Gimmicks, NoHindranceStrikesTheIslandOrAFullMap) {
    play("area 10; clock +901; step 2");
    EXPECT_EQ(getGimmickNum(), -1);

    // A time far ahead holds hindrances off while the area is filled. The later jump of the clock
    // to 99999999999 goes beyond it, so after that only the lack of room can keep them away.
    play("set Bad_Gimmick_Time 9999999999; restart; wait 2.2; area 1");  // it has tiles that cannot be built on
    clearArea();
    for (int tile = 0; tile < map().layout.grid.tileCount(); ++tile)
        if (!map().layout.grid.isDisabled(tile)) game().builds.push_back(BuildRecord{pinkFlowerPatch, tile}.toBuild(1));
    layer().resetPeople();
    play("clock 99999999999; step 2");
    EXPECT_EQ(getGimmickNum(), -1);
    // One free tile is enough for a hindrance to come. The builds are changed directly here, so
    // the people have to be reset by hand, as put does after placing.
    game().builds.pop_back();
    layer().resetPeople();
    play("step 2");
    EXPECT_GE(getGimmickNum(), 0);
}

TEST_F(Gimmicks, TheGuardingFacilityEndsAHindranceAndItsMissionCountsAfterFiveMinutes) {
    clearArea();
    restartWithHindrance(2);
    EXPECT_EQ(getMissionBonus(39, false, false), MissionState::running);
    play("clock +301; wait 1");
    EXPECT_NE(getMissionBonus(39, false, false), MissionState::running);

    game().addGold(80);
    canBuyBuild(policeBox.type, policeBox.number, true);
    layer().transparentMode(false);
    game().buyShop(policeBox.number, policeBox.type);
    play("step; tap btn_decision_on.png; wait 1.2; tap btn_cancel_on.png; wait 0.4");
    EXPECT_EQ(getGimmickNum(), -1);
    EXPECT_TRUE(figures(true).empty());
    // When a hindrance ends, the current time is saved, and the next wait runs from it. Three
    // seconds are allowed between that moment and this check.
    EXPECT_LE(session->clock.now() - std::stoll(saved("Bad_Gimmick_Time")), 3);
}

TEST_F(Gimmicks, ThoseWhomAHindranceScaredAwayComeBackWhenItEnds) {
    play("area 2");
    for (int tile : {20, 22, 24}) put(ramenShop, tile);
    // Each kind comes with the share of passers-by it drives off: half for 4, all for 5.
    for (const auto& [kind, shareScared] : {std::pair{4, 0.5}, {5, 1.0}}) {
        restartWithHindrance(kind);
        const int all = int(std::ranges::count(map().crowd.walkers, false, &People::isHindrance));
        // The number scared is cut to a whole one before it is taken away: of 7 walkers at a share
        // of 0.5, 3 hide and 4 stay in sight.
        EXPECT_EQ(std::ssize(figures(false)), all - int(all * shareScared));
        EXPECT_TRUE(isInTheNews());
        play("tap missing_plist/btn_display_off.png");
        tapAwayHindrances();
        EXPECT_EQ(getGimmickNum(), -1);
        EXPECT_GE(std::ssize(figures(false)), std::max(all, 3));
        EXPECT_FALSE(isInTheNews());
    }
}

TEST_F(Gimmicks, BikersWhoAreLeftAloneForFiveMinutesCompleteTheirMission) {
    restartWithHindrance(6);
    play("clock +290; wait 1");
    EXPECT_EQ(getMissionBonus(40, false, false), MissionState::running);
    // Together 301 seconds, just over five minutes. Mission 39 has to stay as it was, because this
    // hindrance counts for mission 40 alone of the two.
    play("clock +11; wait 1");
    EXPECT_EQ(getMissionBonus(40, false, false), MissionState::complete);
    EXPECT_EQ(getMissionBonus(39, false, false), MissionState::running);
}

TEST_F(Gimmicks, AHappyPictureWaitsAtAnyOfItsPlacesAndPaysOnce) {
    std::set<int> heights;
    for (int round = 0; round < 15; ++round) {
        // 535 seconds fall short of nine minutes, which are 540; the 6 that follow bring it to
        // 541. Each tap starts the wait again, so every round can use the same steps.
        play("clock +535; step 2");
        ASSERT_EQ(happyPicture(), nullptr);
        play("clock +6; step 2");
        ASSERT_NE(happyPicture(), nullptr);
        EXPECT_THAT(happyPicture()->describe().picture, testing::MatchesRegex("happy_gimmick_1[0-2].png"));
        // Heights are grouped by tens, so that a slight movement of the picture does not pass for
        // another place. Fifteen rounds have to meet all three places.
        heights.insert(int(happyPicture()->position.y) / 10);
        const int gold = game().getMyGold();
        play("tap " + happyPicture()->describe().picture + "; wait 0.5");
        EXPECT_THAT(game().getMyGold() - gold, testing::AllOf(testing::Ge(1), testing::Le(5)));
    }
    EXPECT_EQ(heights.size(), 3u);
    EXPECT_EQ(saved("tap_gimmick"), "15");
    EXPECT_EQ(count("ad_santa_01.png") + count("ad_santa_02.png"), 0);

    play("clock +541; step 2; area 10; step 2");
    EXPECT_EQ(happyPicture(), nullptr);
}

TEST_F(Gimmicks, EachAreaShowsItsOwnPictures) {
    for (const auto& [area, first, last] : {std::tuple{1, 1, 3}, {9, 25, 28}, {11, 29, 31}, {13, 35, 37}}) {
        play(fillIn("area %d", area));
        std::set<std::string> seen;
        for (int round = 0; round < 40; ++round) {
            hud().happyGimmick->showGoodGimmick();
            seen.insert(happyPicture()->describe().picture);
            hud().happyGimmick->hideGoodGimmick();
        }
        // The set drops repeats, so its size is the number of different pictures: 25 to 28 makes
        // 4. It is sorted by text, and the two-digit numbers keep that the same as the order by
        // number, so the first entry is the lowest picture.
        EXPECT_EQ(std::ssize(seen), last - first + 1);
        EXPECT_EQ(*seen.begin(), fillIn("happy_gimmick_%02d.png", first));
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(Gimmicks, AreaElevenDoublesTheGoldWithItsFacilityAndCountsItsFirstPicture) {
    constexpr int hiddenMission = 10;
    play("area 11");
    // The tile in row 9, column 15, both counted from 0.
    put(ferryPier, 9 * map().layout.grid.width + 15);
    hideMissionAdd(hiddenMission, true);
    std::set<int> gifts;
    bool metTheFirst = false;
    for (int round = 0; round < 40; ++round) {
        hud().happyGimmick->showGoodGimmick();
        const std::string picture = happyPicture()->describe().picture;
        const int gold = game().getMyGold();
        play("tap " + picture + "; wait 0.5");
        gifts.insert(game().getMyGold() - gold);
        // Once true this stays true, so the mission has to begin counting in the very round in
        // which picture 29 is tapped, and not before.
        metTheFirst |= picture == "happy_gimmick_29.png";
        ASSERT_EQ(getHideMission(hiddenMission, false) > 0, metTheFirst);
    }
    // Twice each gift from 1 to 5. The match is exact, so the 40 rounds must bring every one of
    // the five.
    EXPECT_THAT(gifts, testing::ElementsAre(2, 4, 6, 8, 10));
}

TEST_F(Gimmicks, SantaBringsTenTicketsAtChristmas) {
    game().eventId = SeasonEventId::christmas2021;
    play("set see_event_23 1; set Santa_Gimmick_Time 0; step 2; tap ad_santa_01.png; wait 1");
    EXPECT_EQ(game().getMyEventItem(), 10);
    EXPECT_FALSE(hud().santaGimmick->gimmickShown());
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(Gimmicks, SantaAndTheHappyPictureNeverShareAPlace) {
    game().eventId = SeasonEventId::christmas2021;
    std::array both{hud().happyGimmick, hud().santaGimmick};
    for (int round = 0; round < 40; ++round) {
        for (GoodGimmick* gimmick : both) gimmick->showGoodGimmick();
        const Rect shared = happyPicture()->bounds().cutTo(hud().santaGimmick->children().at(0)->bounds());
        EXPECT_EQ(shared.w * shared.h, 0) << round;
        for (GoodGimmick* gimmick : both) gimmick->hideGoodGimmick();
        // The order changes each round, so that each of the two has to avoid the other when it
        // comes second.
        std::ranges::reverse(both);
    }
}

TEST_F(Gimmicks, TheGhostHauntsOnlyItsOwnAreaAndEntersTheBook) {
    const auto passesIn = [&](int area, int rolls) {
        play(fillIn("area %d", area));
        // The area is visited twice, and the signpost from the first visit is used again.
        if (tilesOf(boneSignpost).empty()) put(boneSignpost, map().crowd.streets.freeTiles().front());
        int passes = 0;
        for (int roll = 0; roll < rolls; ++roll) {
            layer().process(41);
            layer().process(0);
        }
        // No time is played between the rolls, so the ghosts pile up in the overlay and can be
        // counted together at the end.
        for (const auto& node : map().overlayNode->children()) passes += node->describe().picture == "front_168_01.png";
        return passes;
    };
    EXPECT_EQ(passesIn(6, 50), 0);
    onEventFromJsonRequestCompleted({.success = true, .status = 200, .body = R"({"halloween2021":true})"});
    EXPECT_EQ(passesIn(5, 50), 0);
    // Between 60 and 100 passes in 200 rolls are accepted, around two in five.
    EXPECT_NEAR(passesIn(6, 200), 80, 20);
    EXPECT_NE(isBooked(Book::people, 166, false), BookPage::missing);
    play("wait 10");
    EXPECT_GT(count("front_168_01.png"), 0);
    play("wait 0.3");
    EXPECT_EQ(count("front_168_01.png"), 0);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(Gimmicks, AShellGivesItsPearlsAndSleepsTenMinutesAlsoOverARestart) {
    play("set tutoral_12 1; restart; wait 2.2; area 10; step");
    ASSERT_EQ(fullShells().size(), 8u);
    const Vec2 at = fullShells().front()->worldBounds().middle();
    play(fillIn("tap %.1f %.1f", at.x, at.y));
    const int pearls = game().getMyPearl();
    EXPECT_THAT(pearls, testing::AllOf(testing::Ge(1), testing::Le(5)));
    // The second tap falls on the shell just emptied and must add no pearls. The clock then stops
    // short of the 600 seconds, and the restart shows that the sleep was saved.
    play(fillIn("tap %.1f %.1f; clock +590; restart; wait 2.2; area 10; step", at.x, at.y));
    EXPECT_EQ(game().getMyPearl(), pearls);
    EXPECT_EQ(fullShells().size(), 7u);
    play("clock +10; step 2");
    EXPECT_EQ(fullShells().size(), 8u);
}

TEST_F(Gimmicks, AHindranceTakesItsTapsBeforeWhoeverPassesThere) {
    restartWithHindrance(0);
    const People& litterLout = *figures(true).front();
    // Everyone else is put on the hindrance's tile and drawn one step above it, so a tap that went
    // to the topmost figure would miss the hindrance.
    for (People* walker : map().crowd.walkers) {
        if (walker->isHindrance) continue;
        walker->stopEverything();
        walker->visible = true;
        walker->resetPos(litterLout.homePos, litterLout.tile);
        walker->setZ(map().crowd.streets.z(litterLout.tile) + 1);
    }
    const size_t before = figures(true).size();
    const Vec2 at = litterLout.body->worldBounds().middle();
    play(fillIn("tap %.1f %.1f; step 2", at.x, at.y));
    EXPECT_EQ(figures(true).size(), before - 1);
}

TEST_F(Gimmicks, FourNewsCoverNoShell) {
    play("area 10; step");
    // An id need not bring up a news of its own, so ids are added until four are on the screen or
    // eight have been tried.
    for (int id = 1; count("news.png") < 4 && id < 9; ++id) {
        game().addNews(id);
        play("wait 0.3");
    }
    ASSERT_EQ(count("news.png"), 4);
    ASSERT_EQ(fullShells().size(), 8u);
    for (const Node* news : visibleNodes("news.png"))
        for (const Node* shell : fullShells())
            EXPECT_FALSE(news->worldBounds().contains(shell->worldBounds().middle()));
}

TEST_F(Gimmicks, NoShellCoversAnotherAndAWideScreenShowsAllAtOnce) {
    for (const char* screen : {"1136x640", "1024x768", "2560x1080", "2560x1000", "2276x640", "900x900", "720x1280"}) {
        SCOPED_TRACE(screen);
        enterTown(fillIn("--screen %s", screen));
        play("area 10; step");
        const Size size = Game::SCREEN_SIZE;
        constexpr float clearEdge = 2;  // of a shell's picture
        const Rect belowHeader{0, 0, size.w, hud().header->money->worldBounds().y + clearEdge};
        std::vector<Rect> taken;
        for (const Node* shell : fullShells()) {
            const Rect box = shell->worldBounds();
            // Only a screen wider than it is high has to show every shell below the header at
            // once. That they do not touch each other is asked of every screen.
            EXPECT_TRUE(size.w <= size.h ||
                        (belowHeader.contains(box.origin()) && belowHeader.contains({box.right(), box.top()})));
            EXPECT_TRUE(std::ranges::none_of(taken, [&](const Rect& other) { return box.touches(other); }));
            taken.push_back(box);
        }
        EXPECT_EQ(taken.size(), 8u);
    }
}

TEST_F(Gimmicks, InAFeverAShellSleepsHalfAsLong) {
    play("area 10; step; tap shellfish_harvestable_01.png; clock +290");
    // The fever begins when the shell is already asleep and still shortens its sleep: 290 and 10
    // make 300 seconds, half of the usual 600.
    game().pearlFeverTime();
    play("step 2");
    EXPECT_EQ(fullShells().size(), 7u);
    play("clock +10; step 2");
    EXPECT_EQ(fullShells().size(), 8u);
}

TEST_F(Gimmicks, ADragFromAShellMovesTheMapAndHarvestsNothing) {
    play("area 10; step");
    const Vec2 at = fullShells().front()->worldBounds().middle();
    const Vec2 before = map().view->offset();
    play(fillIn("drag %.1f %.1f %.1f %.1f 0.3", at.x, at.y, at.x, at.y - 40));
    EXPECT_NE(map().view->offset(), before);
    EXPECT_EQ(game().getMyPearl(), 0);
}

}  // namespace
