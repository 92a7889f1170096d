/*
 * Collects the ghosts by adding them to the book of people and then looks at the ghost book's
 * badges, stamp and pages. One test opens the book after each find, the other only when all have
 * been met, and both orders must lead to the completed state. In between, ghostBookMark tells
 * whether there is something the player has not looked at.
 */
#include "foundation/LocaleManager.h"
#include "missions/Books.h"
#include "missions/GhostPages.h"
#include "missions/Unlocks.h"
#include "ui/RoomFixture.h"

using namespace engine;
using testing::IsEmpty;

namespace {

class GhostBookTest : public RoomFixture {
protected:
    void open() {
        hud().createObakeBook();
        play("wait 0.3");
    }
    // Page 0 is the introduction, so the page of a ghost is its number plus 1.
    static std::string title(int page) { return LocalizedString("HALLOWEEN_2021_OBAKE", {page, 0}); }
};

TEST_F(GhostBookTest, EachGhostGetsItsBadgeOnceAndAllOfThemTheStamp) {
    launchTown("", {TutorialId::ghostBook});
    open();
    EXPECT_EQ(count(title(0)), 1);
    // The introduction lies over the book at the first opening, so two taps are needed to close
    // both.
    tap("btn_close.png");
    tap("btn_close.png");

    for (int ghost = 0; ghost < ghostCount; ++ghost) {
        addBook(Book::people, firstGhostEntry + ghost);
        EXPECT_TRUE(game().collection.ghostBookMark);
        open();
        // Opening the book is what clears the mark set by the find.
        EXPECT_FALSE(game().collection.ghostBookMark);
        EXPECT_EQ(count(title(0)), 0);
        EXPECT_EQ(count("discover.png"), 1);
        // The comparison gives 1 for the last ghost and 0 before it, so the stamp must not come
        // early.
        EXPECT_EQ(count("erea_yokai_complete.png"), ghost == ghostCount - 1);
        // After the last find the book stays open, because the next loop taps the ghosts in it.
        if (ghost < ghostCount - 1) tap("btn_close.png");
    }
    for (int ghost = 0; ghost < ghostCount; ++ghost) {
        tap(fillIn("btn_front_%d.png", 157 + ghost));
        EXPECT_EQ(count(title(ghost + 1)), 1) << ghost;
        tap("btn_close.png");
    }
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(GhostBookTest, GhostsThatWereAllMetBeforeTheBookWasOpenedCountToo) {
    constexpr int allGhosts = 57;
    launchTown("", {TutorialId::ghostBook});
    game().eventId = SeasonEventId::halloween2021;
    for (int ghost = 0; ghost < ghostCount; ++ghost) addBook(Book::people, firstGhostEntry + ghost);
    play("wait 1.5");
    EXPECT_TRUE(isUnlockedMaterial(BuildType::shop, 40)) << "their gift has come";
    // Clears away whatever greets the player, at most five dialogs, so that a dialog that will not
    // close cannot hang the test.
    for (int dialogs = 0; dialogs < 5 && !hud().isHome(); ++dialogs) play("wait 0.3; tap 568 60; wait 0.3");
    open();
    // No ghost was added after the book was opened, so opening it has to notice that they are
    // complete.
    EXPECT_EQ(game().missions.hidden[allGhosts], 1);
}

}  // namespace
