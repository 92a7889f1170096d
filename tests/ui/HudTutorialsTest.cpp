/*
 * Plays the game's tutorials through a scripted player and checks that they can be finished, lead
 * back to the home screen, and hold out against random input, a kill, or a bad moment to appear. A
 * table of lessons drives the first three tests. For a row, begin() launches a town, writes the
 * row's settings, kills the game so that it comes up again with them, and performs the start
 * actions. From there the helpers of Pupil obey the tutorial, and the beforeObeying hook lets a
 * test act or look between two steps. Later tests arrange their own situations and often set
 * pendingTutorial by hand.
 */
#include <gmock/gmock.h>

#include <random>
#include <set>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "missions/TownMissions.h"
#include "support/Pupil.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/missions/MissionsMemory.h"

using namespace engine;
using namespace items;
using testing::IsEmpty;
namespace id = TutorialId;

namespace {

// One way into a tutorial. The same id may stand in several rows with different saves, so the
// traces in the tests print the save along with the id.
struct Lesson {
    int id;
    const char* save;   // `set` commands
    const char* start;  // what the player does; empty if it comes by itself
    // True if begin() has to put the id into pendingTutorial itself, because neither the save nor
    // the start action brings the lesson up.
    bool pending = false;
};

constexpr auto openFan = "tap btn_menu_open.png; wait 0.3";

// clang-format off
constexpr Lesson lessons[] = {
    {id::levelUp,       "", ""},
    {id::levelUp,       "set area_build_data_4 \"\"; set save_money 0", ""},
    {id::gold,          "set save_gold 50", "", true},
    {id::gold,          "set area_build_data_4 \"\"; set lv_0_0 0", "", true},
    {id::goodGimmick,   "set Good_Gimmick_Time 0", ""},
    {id::displayMode,   "set bad_gicmmick_4 2", "", true},
    {id::materialShop,  "", "tap btn_menu_open.png; wait 0.3; tap btn_townmaterial_shop.png"},
    {id::pearlIsland,   "set townLv 7", ""},
    {id::luckyDraw,     "", "tap btn_mike_roulette.png"},
    {id::rankMissions,  "", "", true},
    {id::share,         "", "tap btn_menu_open.png; wait 0.3; tap btn_menu_share.png; wait 0.4"},
    {id::seeTheTown,    "", "tap btn_menu_open.png; wait 0.3; tap btn_menu_setting.png; wait 0.7; "
                            "tap btn_watch_everyone_towns.png"},
    {id::shopMissions,  "", "tap btn_mission.png; wait 1.4; tap btn_close.png; wait 0.4; tap btn_tab_off.png 0"},
    {id::pearlMaterial, "set townLv 7", "tap btn_menu_open.png; wait 0.3; tap btn_menu_area.png; wait 1; "
                                                            "tap btn_peralisland.png; wait 1"},
};
// clang-format on

class HudTutorials : public Pupil {
protected:
    // The row's settings come after the shared ones, so a row can overrule them: the second gold
    // row sets lv_0_0 back to 0 after it was set to 1. An empty save or start leaves an empty
    // command between the semicolons, and a lesson that comes by itself then has two frames to
    // appear.
    void begin(const Lesson& lesson, const std::string& options = "") {
        launchTown(options);
        session->settings.set("social.search", "https://search.test/?q=");  // or no lesson praises the other towns
        saveLayout(firstArea, {{ramenShop, 27}});
        play(fillIn("set lv_0_0 1; set tutoral_%d 0; %s; kill; wait 2.2", lesson.id, lesson.save));
        // This follows the kill, so that it is the restarted game which gets the id, and it
        // precedes the start actions.
        if (lesson.pending) game().pendingTutorial = lesson.id;
        play(fillIn("%s; step 2", lesson.start));
        ASSERT_EQ(tutorial(), lesson.id);
    }
};

// begin() launches anew for each row, so one lesson does not have to cope with the screen on which
// the one before it ended.
TEST_F(HudTutorials, EachEndsByFollowingTheFingerAndLeadsHome) {
    for (const Lesson& lesson : lessons) {
        SCOPED_TRACE(fillIn("tutorial %d, %s", lesson.id, lesson.save));
        begin(lesson);
        EXPECT_TRUE(finishTutorial()) << "page " << page();
        EXPECT_TRUE(findTheWayHome());
        EXPECT_THAT(missing(), IsEmpty());
    }
}

// The fixed seed keeps a failure repeatable. The points run from 0 to 1135 across and from 0 to
// 639 up, which covers a screen of 1136 by 640.
TEST_F(HudTutorials, NoneTrapsAPlayerWhoTapsAndDragsAtRandom) {
    std::mt19937 chance(7);
    const auto anywhere = [&] { return fillIn("%d %d", int(chance() % 1136), int(chance() % 640)); };
    for (const Lesson& lesson : lessons) {
        SCOPED_TRACE(fillIn("tutorial %d, %s", lesson.id, lesson.save));
        begin(lesson);
        // Up to six stray actions go before each obedient step: drags at i = 0 and 3, taps at 1,
        // 2, 4 and 5. The tutorial is asked again before each action, so the noise stops once the
        // lesson is over and does not wander through the menus behind it.
        beforeObeying = [&] {
            for (int i = 0; i < 6 && tutorial() == lesson.id; ++i)
                play(i % 3 ? "tap " + anywhere() : fillIn("drag %s %s 0.05", anywhere(), anywhere()));
        };
        EXPECT_TRUE(finishTutorial()) << "page " << page();
    }
}

// Obeys at most three steps, so that the kill falls inside the lesson unless it was shorter. Gold
// is read after those steps and compared with "at least", since a gift may still come after the
// restart but nothing may be lost.
TEST_F(HudTutorials, AKillInTheMiddleCostsNothingAndTrapsNobody) {
    for (const Lesson& lesson : lessons) {
        SCOPED_TRACE(fillIn("tutorial %d, %s", lesson.id, lesson.save));
        begin(lesson);
        for (int i = 0; i < 3 && tutorial() == lesson.id; ++i) obeyOnce();
        const int gold = game().getMyGold();
        play("kill; wait 3.3");
        EXPECT_TRUE(findTheWayHome()) << "tutorial " << tutorial() << ", page " << page();
        EXPECT_GE(game().getMyGold(), gold);
    }
}

TEST_F(HudTutorials, TheGoalsShowAboveTheFrameThatExplainsThem) {
    constexpr int goalsPage = 13;
    for (const char* screen : {"--screen 1136x640", "--screen 1024x768"}) {
        begin(lessons[0], screen);
        // The bound of 40 turns a lesson that is stuck into a failed page check below instead of
        // an endless loop.
        for (int i = 0; i < 40 && page() < goalsPage; ++i) obeyOnce();
        play("wait 0.5");
        ASSERT_EQ(page(), goalsPage);
        // The lower edge of the goals must not lie below the upper edge of the frame. Both screen
        // shapes are tried because their heights differ, 640 against 768.
        const Rect goals = visibleNodes("missing_plist/status_condition.png").at(0)->worldBounds();
        EXPECT_GE(goals.y, visibleNodes("frame.png").at(0)->worldBounds().top()) << screen;
    }
}

TEST_F(HudTutorials, TheFirstTownMissionThatIsClaimedIsExplained) {
    launchTown("", {id::townMissions});
    // The order matters: true opens the mission and false then finishes it, which gives the claim
    // button something to pay.
    for (const bool open : {true, false}) townAdd(Missions::commonRow, 1, open);
    hud().createTownAchMenu(TownMenuTab::town, true);
    play("wait 0.4; tap btn_achivement_receive.png; step");
    ASSERT_EQ(tutorial(), id::townMissions);
    EXPECT_TRUE(finishTutorial());
    EXPECT_TRUE(findTheWayHome());
}

TEST_F(HudTutorials, InSummerTheOldPhotographIsExplainedAfterSharingOrAtTheNextVisit) {
    for (const bool sharingIsKnown : {false, true}) {
        launchTown("", {id::share, id::screenshot});
        if (sharingIsKnown) endTutor(id::share);
        game().eventId = SeasonEventId::summer2021;
        play(fillIn("%s; tap btn_menu_share.png; wait 0.4", openFan));
        // The short circuit matters: finishTutorial() runs only on the first pass, where the
        // sharing lesson comes first and the photograph must follow it directly. On the second
        // pass sharing is already ended, and the photograph has to come at once.
        EXPECT_TRUE(sharingIsKnown || finishTutorial());
        ASSERT_EQ(tutorial(), id::screenshot);
        EXPECT_TRUE(finishTutorial());
        EXPECT_TRUE(findTheWayHome());
    }
}

TEST_F(HudTutorials, FiftyGoldBringADrawOnTheHouse) {
    launchTown("", {id::gold});
    saveLayout(firstArea, {{ramenShop, 27}});
    play(fillIn("set lv_0_0 1; kill; wait 2.2; %s", openFan));
    game().addGold(50);
    play("step 3");
    ASSERT_EQ(tutorial(), id::gold);
    EXPECT_TRUE(finishTutorial());
    // The gold is still the 50 that was added although the shop now has product 1, so the draw in
    // the lesson cost nothing.
    EXPECT_EQ(game().getMyGold(), 50);
    EXPECT_EQ(getProduct(ramenShop.number), 1);
}

TEST_F(HudTutorials, TheIslandIsExplainedOnceInTwentyTwoPages) {
    begin({id::pearlIsland, "set townLv 7", ""});
    std::set<int> pages;
    // A set, because a page can be current for more than one step and must still count once.
    beforeObeying = [&] { pages.insert(page()); };
    EXPECT_TRUE(finishTutorial());
    EXPECT_EQ(pages.size(), 22u);
    EXPECT_EQ(game().nowArea, pearlIsland);
    EXPECT_EQ(saved("mission_percent_84"), "1");
    play("kill; wait 3");
    EXPECT_EQ(tutorial(), id::none);
}

TEST_F(HudTutorials, OneThatWaitsDoesNotComeBetweenAButtonAndItsMenu) {
    launchTown("", {id::rankMissions});
    play(fillIn("%s; tap btn_menu_shop_lvup.png", openFan));
    // Set while the menu of the tapped button is on its way. The lesson has to hold back until
    // that menu has been left again.
    game().pendingTutorial = id::rankMissions;
    play("wait 1");
    EXPECT_EQ(tutorial(), id::none);
    play("tap btn_back.png; wait 0.4");
    EXPECT_EQ(tutorial(), id::rankMissions);
}

TEST_F(HudTutorials, APressOlderThanTheLessonDoesNotGetAheadOfIt) {
    launchTown("", {id::rankMissions});
    const Vec2 button = visibleNodes("btn_mission.png").at(0)->worldBounds().middle();
    // The finger goes down before the lesson is pending and comes up two frames after. That
    // release belongs to the old screen, so it must neither open the missions nor disturb the
    // lesson.
    play(fillIn("down 0 %f %f; step", button.x, button.y));
    game().pendingTutorial = id::rankMissions;
    play(fillIn("step 2; up 0 %f %f; step", button.x, button.y));
    ASSERT_EQ(tutorial(), id::rankMissions);
    EXPECT_TRUE(finishTutorial()) << "page " << page();
}

TEST_F(HudTutorials, ThatOnlyMissionsAreMissingIsNotToldOnceTheyAreDone) {
    launchTown("", {id::rankMissions});
    saveLayout(firstArea, {{ramenShop, 27}, {ramenShop, 30}});
    play("set lv_0_0 1; kill; wait 2.2; tap tile 27; wait 0.5");
    // Missions 4 and 8 are finished and the money is put exactly on its target, which leaves
    // mission 9 as the one thing missing. The tap on tile 27 above keeps the lesson waiting
    // meanwhile.
    for (int mission : {4, 8}) townAdd(Missions::commonRow, mission, false);
    game().progress.newestAreaMoney = game().progress.targetMoney;
    play("wait 5");
    ASSERT_EQ(game().pendingTutorial, id::rankMissions) << "it waits until nothing is in hand";

    townAdd(Missions::commonRow, 9, false);
    // Looks before each step on the way home as well, since a lesson that showed briefly and went
    // away would escape the check at the end.
    beforeObeying = [&] { EXPECT_NE(tutorial(), id::rankMissions); };
    EXPECT_TRUE(findTheWayHome());
    play("wait 1");
    EXPECT_EQ(game().progress.townLv, 1);
    EXPECT_NE(tutorial(), id::rankMissions);
    EXPECT_TRUE(getTutor(id::rankMissions));
}

}  // namespace
