/*
 * Runs tutorial lessons inside a launched town and checks how they advance, what they block and
 * what is saved. Lessons are either described on the spot and handed to the shared Tutorial object
 * or started by the game when gold arrives. Taps and reported cues then move them on, and the
 * tests compare the page, the HUD and the saved values.
 */
#include "kit/Tutorial.h"

#include "engine/core/Format.h"
#include "engine/sprite/Sprite.h"
#include "town/Tutorials.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

using TutorialTest = HudFixture;

TEST_F(TutorialTest, PagesWaitForTheirTapOrCueAndOnlyTheEndIsSaved) {
    launchTown("", {TutorialId::rankMissions});
    bool ended = false;
    Tutorial& tutorial = Tutorial::get();
    // Pages count from 1 here. correct turns page 2 into 3, so the second page is passed over and
    // the tap on the first leads straight to the one that waits for a cue.
    tutorial.step({.id = TutorialId::rankMissions,
                   .textKey = "TUTORIAL_GOLD",
                   .pages = {{.guide = "father_01.png", .text = 0},
                             {.guide = "father_04.png", .text = 1},
                             {.dim = true, .until = {Cue::fanToggled}},
                             {.guide = "father_04.png", .cat = "cat_tx_06.png"}},
                   .correct = [](int page) { return page == 2 ? 3 : page; },
                   .ended = [&] { ended = game().currentTutorial == TutorialId::none; }},
                  hud());
    // The first page waits for a tap, so this cue must be neither obeyed nor remembered for page
    // 3.
    tutorial.report(Cue::fanToggled);
    // A page takes a tap only after it has stood for a while: at 0.9 seconds the page stays 1, and
    // 0.1 seconds later the tap counts.
    play("wait 0.9; tap 568 320");
    EXPECT_EQ(tutorial.page, 1);
    play("wait 0.1; tap 568 320");
    EXPECT_EQ(tutorial.pageOf(TutorialId::rankMissions), 3);

    // The veil lets the touch through, and the gate stops it.
    EXPECT_EQ(play("wait 1.1; tap btn_hide_open.png")["reached"], Value(true));
    EXPECT_TRUE(hud().header->visible);
    // A cue other than the one in until leaves the page as it is.
    tutorial.report(Cue::zoomed);
    EXPECT_EQ(tutorial.page, 3);
    tutorial.report(Cue::fanToggled);
    EXPECT_EQ(play("wait 0.5; tap btn_hide_open.png")["reached"], Value(false));
    // The lesson is on its last page, yet nothing is saved: a player who stops here will see it
    // again.
    EXPECT_EQ(saved("tutoral_20"), "(none)");

    play("wait 0.5; tap 568 320");
    // The flag is true only if the current tutorial was already cleared when ended was called, so
    // a follow-up lesson could start from there.
    EXPECT_TRUE(ended);
    EXPECT_EQ(saved("tutoral_20"), "1");
    EXPECT_EQ(count("UI/bg_blackout.png") + count("father_04.png"), 0);
    EXPECT_TRUE(missing().empty());
}

TEST_F(TutorialTest, AFingerThatCameDownBeforeTheGoldLessonOpensNothingOverIt) {
    launchTown("", {TutorialId::gold});
    const Node& button = *visibleNodes("btn_achievement.png").at(0);
    const Vec2 at = button.toWorld(button.middle());
    // The finger rests on the button while addGold starts the lesson, and is lifted after it has
    // begun. The release must not count as a tap that opens a dialog over the lesson.
    play(fillIn("wait 0.5; down 0 %f %f; step", at.x, at.y));
    game().addGold(50);
    play(fillIn("wait 0.1; up 0 %f %f; wait 0.6", at.x, at.y));
    EXPECT_EQ(Tutorial::get().pageOf(TutorialId::gold), 1);
    EXPECT_FALSE(hud().isCovered());
}

TEST_F(TutorialTest, GoldThatIsFoundDuringALessonOnGoldIsKeptOnceThatEnds) {
    for (const int id : {TutorialId::badGimmick, TutorialId::gold}) {
        launchTown("", {id});
        // The lesson is marked as running by hand, so the gold arrives in the middle of it.
        game().currentTutorial = id;
        game().addGold(5);
        endTutor(id);
        // The restart drops what was held in memory alone, so the 5 gold are found afterwards only
        // if they were saved.
        play("step; kill");
        passSplash();
        EXPECT_EQ(game().getMyGold(), 5) << id;
    }
}

TEST_F(TutorialTest, AnOverlayKeepsTheScreensCoordinatesInAContainer) {
    launchTown();
    const auto moveIn = [](Node&) { Tutorial::get().moveOverlay(hud().dialogs[Container::lvup], 25); };
    Tutorial::get().step({.id = TutorialId::gold, .pages = {{.extra = moveIn}}}, hud());
    // A point must map to itself although the overlay now hangs in a container, which means that
    // the container's own offset is cancelled out.
    EXPECT_EQ(Tutorial::get().overlay().toWorld({10, 20}), (Vec2{10, 20}));
}

}  // namespace
