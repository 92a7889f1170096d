/*
 * Drives the area menu with scripted taps on a running game and checks the result on the screen
 * and in the game state. A test launches at a chosen level, opens the menu, taps plates by picture
 * name, then counts visible nodes or reads nowArea. Some plates lead straight into an area, while
 * others open a second, zoomed chart where the plate has to be chosen again. Stories of first
 * visits are set as told by default so that they don't cover the menu, and the story tests pass
 * settings of their own.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "kit/Tutorial.h"
#include "missions/TownMissions.h"
#include "town/GameLanguage.h"
#include "town/ShopIds.h"
#include "town/Tutorials.h"
#include "ui/HudFixture.h"
#include "ui/townup/LimitGift.h"

using namespace engine;
using testing::IsEmpty;

namespace {

class AreaMenuTest : public HudFixture {
protected:
    // The number of open areas follows from the level by whole division: level 4 gives 3, level 7
    // gives 4 and level 22 gives 12.
    void launchAt(int level, const std::string& settings = storiesTold()) {
        launchWithShop(1, fillIn("set townLv %d; set open_area_count %d; %s", level, level / 2 + 1, settings));
        // The plates are tapped by their pictures in the en/ folder, so the language has to be
        // English before the menu is built.
        setLanguage(LanguagePage::english, false);
    }
    void open(bool announce = false) {
        hud().createAreaMenu(announce);
        play("wait 0.25");
    }
    void choose(const std::string& plate) { play("tap en/btn_" + plate + ".png; wait 0.25"); }
    // Compares only the first visible node of each picture, and at(0) throws if there is none, so
    // both must be on the screen.
    bool isOver(const std::string& front, const std::string& back) {
        return visibleNodes(front).at(0)->worldBounds().touches(visibleNodes(back).at(0)->worldBounds());
    }
    // A page ignores taps for about its first second, so the wait has to come before the tap.
    void turnPage() { play("wait 1.05; tap 568 400"); }
};

TEST_F(AreaMenuTest, OffersTheOpenAreasAndSaysWhatOpensTheNext) {
    // Open and locked areas add up to ten on this chart: level 4 has 3 open and 7 locked, level 16
    // has 9 and 1. From level 18 no lock is left, and the sign with the condition stands over a
    // plate instead.
    const struct {
        int level, locked;
        const char *condition, *over;
    } cases[] = {{4, 7, "Opens at rank 6", "area_09_lock.png"},
                 {7, 6, "Opens at rank 8", "area_05_lock.png"},
                 {16, 1, "Ibis Isle opens at rank 17+1", "area_11_lock.png"},
                 {18, 0, "Bonsai Town opens at rank 17+3", "en/btn_area_04.png"},
                 {21, 0, "Snow Peaks opens at rank 17+5", "en/btn_area_03.png"}};
    for (const auto& [level, locked, condition, over] : cases) {
        SCOPED_TRACE(level);
        launchAt(level);
        open();
        EXPECT_EQ(count("btn_area_lock.png"), locked);
        EXPECT_EQ(count(condition), 1);
        EXPECT_TRUE(isOver("area_open_conditions.png", over));
        // The bool turns into 0 or 1, so the island's plate must be there exactly once from level
        // 7 on and be absent below it.
        EXPECT_EQ(count("en/btn_peralisland.png"), level >= 7);
    }
}

TEST_F(AreaMenuTest, EveryAreaIsReachedAndTheOldOneGivesItsSheetsBack) {
    launchAt(22);
    // An empty zoom means that the plate is on the first chart. Otherwise zoom is tapped first to
    // open the second one, as for area 12, which is reached through area_04.
    const struct {
        int area;
        const char *zoom, *plate;
    } ways[] = {{1, "", "area_01"},         {2, "", "area_02"},         {3, "area_03", "area_03"},
                {5, "", "area_05"},         {6, "", "area_06"},         {7, "", "area_07"},
                {8, "", "area_08"},         {9, "", "area_09"},         {11, "", "area_11"},
                {12, "area_04", "area_12"}, {13, "area_03", "erea_13"}, {10, "", "peralisland"},
                {4, "area_04", "area_04"}};
    // The shop makes area 2 load a limit_shop sheet. The loop then expects such a sheet in area 2
    // alone, so moving on to area 3 has to release it.
    saveLayout(2, {{firstAreaShop, 27}});
    for (const auto& [area, zoom, plate] : ways) {
        open();
        if (*zoom) choose(zoom);
        choose(plate);
        EXPECT_EQ(game().nowArea, area);
        EXPECT_TRUE(hud().isHome());
        const auto isLocal = [](const Value& sheet) { return sheet.text()->find("limit_shop") != std::string::npos; };
        const Value sheets = play("sheets");
        EXPECT_EQ(std::ranges::any_of(sheets["sheets"].list(), isLocal), area == 2) << area;
    }
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(AreaMenuTest, TheCheckBoxHoldsForBothChartsAndOverARestart) {
    launchAt(19);
    townAdd(4, 0, true);
    const std::string counts = "UI/num/mim_area_townmission.png";
    open();
    const int shown = count(counts);
    // With no count on the chart to begin with, the checks for zero below would prove nothing.
    ASSERT_GT(shown, 0);
    choose("area_04");
    EXPECT_EQ(count("area_12_lock.png"), 1);
    play("tap missing_plist/checkbox.png; tap btn_back.png; step");
    // None of the three can be negative, so a sum of 0 means that the counts and the tick are gone
    // and the zoomed chart is closed.
    EXPECT_EQ(count(counts) + count("missing_plist/check.png") + count("bg_sea_zoom.png"), 0);

    play("restart");
    passSplash();
    open();
    EXPECT_EQ(count(counts), 0);
    play("tap missing_plist/checkbox.png");
    EXPECT_GE(count(counts), shown);
}

TEST_F(AreaMenuTest, TheFirstVisitTellsItsStoryOnceAndEndsInTheGift) {
    launchAt(2, "");
    const int gold = game().getMyGold();
    open(true);
    EXPECT_EQ(count("area_open_conditions.png"), 0);
    choose("area_02");
    play("tap 568 400");  // too soon
    EXPECT_EQ(count("tutorial_father_03.png"), 1);
    EXPECT_FALSE(hud().isHome());

    for (int page = 1; page <= 5; ++page) {
        // The 10 gold come with the turn from page 1 to page 2 and are not paid again on pages 3
        // to 5.
        EXPECT_EQ(game().getMyGold(), gold + (page >= 2 ? 10 : 0));
        EXPECT_EQ(count("en/cat_voice.png"), page == 4);
        EXPECT_FALSE(hud().dialogs.shown(Container::townUp));
        turnPage();
    }
    EXPECT_TRUE(hud().dialogs.shown<LimitGift>(Container::townUp));

    play("area 4; kill");
    passSplash();
    open();
    // The folder is asked for instead of taken as en/, so the tap finds the plate in whichever
    // language the restarted game comes up.
    play(fillIn("tap %sbtn_area_02.png; wait 0.25", getLanguageFile()));
    EXPECT_EQ(game().nowArea, 2);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(AreaMenuTest, AStoryIsToldOnceEvenIfTheAreaBeforeWasNeverEntered) {
    launchAt(18, "set newestStory 7");
    // No page is turned between the two starts, yet the second shows no frame: a story counts as
    // told once it has begun.
    for (const int frames : {1, 0}) {
        play("set nowArea 11; kill");
        passSplash();
        EXPECT_EQ(count("frame.png"), frames);
    }
}

TEST_F(AreaMenuTest, EveryStoryIsToldToItsEndAlsoWhenTheGameStartsThere) {
    const int pages[] = {5, 5, 5, 5, 5, 5, 5, 5, 6, 5, 6};
    launchAt(2, "");
    for (int rank = 2; rank <= 12; ++rank) {
        // Level and area count keep the ratio of launchAt: rank 2 means level 2, rank 12 means
        // level 22.
        play(fillIn("set townLv %d; set open_area_count %d; set nowArea %d; kill", 2 * rank - 2, rank,
                    areaOpenedAs(rank)));
        passSplash();
        int told = 0;
        // The limit of 9 makes a story that never ends fail the page count instead of hanging the
        // test.
        for (; count("frame.png") + count("en/cat_voice.png") > 0 && told < 9; ++told) {
            EXPECT_EQ(count("STORY_TEXT"), 0);
            turnPage();
        }
        EXPECT_EQ(told, pages[rank - 2]) << rank;
    }
}

TEST_F(AreaMenuTest, TheIslandsTutorialLeadsNowhereElse) {
    launchAt(7, storiesTold() + "set tutoral_18 0");
    // The first page waits until the island is reached. The empty second page gives the tutorial
    // somewhere to go, so the move to page 2 can be seen.
    const TutorialPage onTheMap{.until = {Cue::islandReached}};
    Tutorial::get().step({.id = TutorialId::pearlIsland, .pages = {onTheMap, {}}}, hud());
    open();
    const Vec2 close = visibleNodes("btn_close.png").at(0)->worldBounds().middle();
    play(fillIn("tap %.0f %.0f", close.x, close.y));
    choose("area_02");
    EXPECT_EQ(game().nowArea, firstArea);
    EXPECT_EQ(count("finger-object_under.png"), 1);

    choose("peralisland");
    EXPECT_EQ(Tutorial::get().pageOf(TutorialId::pearlIsland), 2);
    EXPECT_TRUE(getTutor(TutorialId::pearlMaterial));
}

TEST_F(AreaMenuTest, TheBonusListTicksWhatStandsAndTurnsItsPages) {
    launchAt(22);
    // One building stands in area 12, so exactly one row of its list can have a tick.
    saveLayout(12, {{firstAreaShop, 27}});
    play("area 10; tap erea_townbonus.png; wait 0.25");
    EXPECT_TRUE(hud().isHome());

    const auto rows = [] {
        return std::ranges::count_if(visibleNodes(),
                                     [](Node* node) { return node->describe().text.starts_with("+ "); });
    };
    play("area 12; tap erea_townbonus.png; wait 0.25");
    EXPECT_EQ(rows(), 7);
    EXPECT_EQ(count("btn_check.png"), 1);
    // Dragging left brings the second page, which has seven more rows and none that is fulfilled.
    play("drag 700 300 400 300 0.2; wait 0.3");
    EXPECT_EQ(rows(), 7);
    EXPECT_EQ(count("btn_check.png"), 0);
    EXPECT_GT(visibleNodes("indicator_on.png").at(0)->position.x, visibleNodes("indicator_off.png").at(0)->position.x);
}

}  // namespace
