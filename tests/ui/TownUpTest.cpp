/*
 * Plays what follows when a town rises in level: the pages of the dialog, the gold, the limit gift
 * and, at some levels, a new area, a request for a review or a tutorial. The fixture launches in
 * English at a given level and can mark the level-up target as reached, after which the game opens
 * the dialog by itself. Other tests call the HUD directly to show one page or gift. Helpers then
 * turn the pages by tapping near the top of the screen.
 */
#include <gmock/gmock.h>

#include "ads/AdsManager.h"
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "kit/Celebration.h"
#include "map/MainLayer.h"
#include "missions/DailyMissions.h"
#include "missions/Unlocks.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "ui/HudFixture.h"
#include "ui/areas/AreaMenu.h"
#include "ui/townup/LimitGift.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;
using namespace items;

namespace {

class TownUpTest : public HudFixture {
protected:
    void launchAt(int level) {
        launchWithShop(1, fillIn("set townLv %d", level));
        setLanguage(LanguagePage::english, false);
    }
    void rise() {
        game().progress.targetFlags[TownTarget::levelUp] = true;
        play("wait 2");
    }
    void tapOn() { play("wait 0.5; tap 568 20; step"); }  // each tap turns a page
    bool showsGift() { return hud().dialogs.shown<LimitGift>(Container::townUp); }

    void finishGift() {
        // Stops after 20 rounds, so a gift that never closes fails the test instead of hanging it.
        for (int page = 0; page < 20 && showsGift(); ++page) play("wait 0.25; tap 568 20; wait 0.25");
        play("wait 1");  // what follows comes by itself
    }

    void expectPageOnScreen() {
        const Rect screen{{}, Game::SCREEN_SIZE};
        for (const Ref<Node>& node : hud().dialogs.shown(Container::townUp)->children()) {
            const auto* sprite = dynamic_cast<Sprite*>(node.get());
            if (!sprite) continue;
            const std::string name = sprite->describe().picture;
            // Confetti and effects are exempt from the check and may reach beyond the edge.
            if (name.starts_with("confetti") || name.starts_with("ef_")) continue;
            const Rect box = paintedBounds(*sprite);
            // The bounds are measured from the middle of the screen, so a box starting at 0, 0 has
            // its corner at SCREEN_CENTER. Both this corner and the opposite one must lie on the
            // screen.
            const Vec2 corner = box.origin() + Game::SCREEN_CENTER;
            EXPECT_TRUE(box.w > 0 && screen.contains(corner) && screen.contains(corner + Vec2{box.w, box.h})) << name;
        }
    }
};

TEST_F(TownUpTest, TheFirstRiseIsExplainedPaysOnceAndEndsInTheGift) {
    launchAt(0);
    const int gold = game().getMyGold();
    rise();
    EXPECT_EQ(count("father_04.png"), 1);
    tapOn();
    EXPECT_EQ(count("Rank 0 Deserted Street"), 1);
    tapOn();
    tapOn();  // only the button turns this page
    play("tap en/btn_recieve.png; step");
    for (int page = 2; page < 5; ++page) tapOn();
    // The page already names the 10 gold, but the balance does not move until later; after the
    // gift it has grown by exactly 10.
    EXPECT_EQ(count("x 10"), 1);
    EXPECT_EQ(game().getMyGold(), gold);
    for (int page = 1; page <= 3; ++page) tapOn();
    EXPECT_EQ(count("mother_03.png"), 1);
    tapOn();
    ASSERT_TRUE(showsGift());
    // The object stays locked while its gift is on show and is unlocked once the gift has been
    // tapped through.
    EXPECT_FALSE(isUnlocked(BuildType::object, 8));
    finishGift();
    EXPECT_TRUE(isUnlocked(BuildType::object, 8));
    EXPECT_EQ(game().getMyGold(), gold + 10);

    // Seen again, it ends before the gold.
    hud().showTownUp(TownUpDialog::friendSpeaks, 0);
    play("wait 0.3; tap 568 20; step; tap 568 20; wait 0.3");
    EXPECT_FALSE(hud().dialogs[Container::townUp].visible);
    EXPECT_EQ(game().getMyGold(), gold + 10);
}

TEST_F(TownUpTest, TheNextAreaOpensAndIsAnnouncedOnceWhetherThePageIsTappedOrTheGameKilled) {
    const auto showsMap = [] { return hud().dialogs.shown<AreaMenu>(Container::area) != nullptr; };
    // Three ways to leave the page: by a tap, by a kill while it shows, and by a second kill soon
    // after the restart. Each must lead to the map with the area open.
    for (const char* end : {"wait 1; tap 568 20; wait 0.8", "kill; wait 4", "kill; wait 1; kill; wait 4"}) {
        SCOPED_TRACE(end);
        launchAt(1);
        game().addMoney(3'000'001, true, false);
        play("wait 1.3");
        EXPECT_EQ(game().progress.townLv, 2);
        // The level has risen but the area is still closed; the count only goes up once the page
        // is behind.
        EXPECT_EQ(game().progress.openAreaCount, 1);
        play(end);
        EXPECT_TRUE(showsMap());
        EXPECT_EQ(game().progress.openAreaCount, 2);
        const Layout ruins = loadLayout(2);
        EXPECT_EQ(ruins.size(), 6u);

        // After one more restart the map must not be announced again, and the same layout shows
        // that the area was not built a second time.
        play("wait 1; kill; wait 4");
        EXPECT_FALSE(showsMap());
        EXPECT_EQ(game().progress.townLv, 2);
        EXPECT_EQ(loadLayout(2), ruins);
    }
}

TEST_F(TownUpTest, AShopLiftedJustBeforeThePageStandsAgain) {
    launchAt(1);
    game().addMoney(3'000'001, true, false);
    // Lifts the shop in the short time between the money arriving and the page opening. Closing
    // the page must find it standing and counted again.
    play("step; tap tile 27; wait 1.3");
    ASSERT_FALSE(hud().mainLayer->isHome());
    play("tap 568 20; wait 0.5");
    EXPECT_EQ(getShopNum(ramenShop.number), 1);
    EXPECT_TRUE(hud().mainLayer->isHome());
}

TEST_F(TownUpTest, EveryPageOfEveryLevelIsWholeAndOnTheScreen) {
    launchAt(0);
    const auto sheets = Pictures::get().sheets();
    for (int level = 1; level <= maxTownLevel; ++level) {
        SCOPED_TRACE(level);
        game().progress.townLv = level;
        game().progress.openAreaCount = level / 2 + 1;
        // Level 1 skips these pages and shows only its gift. The dialog is given the level before
        // the rise, hence one less.
        for (int page = TownUpDialog::rank; page <= TownUpDialog::gold && level > 1; ++page) {
            hud().showTownUp(page, level - 1);
            expectPageOnScreen();
        }
        hud().showLimitGift(0);
        play("wait 0.6");
        int pages = 0;
        for (; hud().dialogs.shown(Container::townUp)->settled(); ++pages) {
            expectPageOnScreen();
            tapOn();
        }
        const size_t facilities = game().getAreaPublics().size();
        // Three pages, one for each material and facility, and one more if there are facilities at
        // all: 2 materials and 3 facilities make 9.
        EXPECT_EQ(pages, 3 + game().getAreaMaterials().size() + facilities + (facilities > 0));
        // Cleared so that no tutorial called by this gift gets in the way of the next level.
        game().pendingTutorial = TutorialId::none;
        play("wait 0.25");
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
    EXPECT_EQ(Pictures::get().sheets(), sheets);
}

TEST_F(TownUpTest, TheVeryFirstGiftCountsAsTheDaysLogin) {
    launchAt(0);
    // Moves the clock on by a day of 86400 seconds without a new launch, so the gift itself must
    // record the login.
    play("clock +86400");
    const int day = getDailyDay();
    hud().showLimitGift(0);
    finishGift();
    EXPECT_EQ(saved("login_time"), "2021/1/2");
    EXPECT_EQ(getDailyDay(), day + 1);
}

TEST_F(TownUpTest, TheGiftOfLevelTwoAsksForAReviewOnlyWhenTheServerAllowsIt) {
    launchAt(2);
    for (bool allowed : {false, true}) {
        AdsManager::get().setHasDialogAds(allowed);
        hud().showLimitGift(0);
        finishGift();
        EXPECT_EQ(count("en/btn_review.png"), allowed);
        // The review request keeps the HUD from being home; without it the gift leads straight
        // back.
        EXPECT_EQ(hud().isHome(), !allowed);
    }
    // Empties the record first, so that the openURL found below can only come from the tap.
    session->device.takeMethods();
    play("tap en/btn_review.png; wait 0.3");
    EXPECT_THAT(session->device.takeMethods(), testing::Contains("openURL"));
    EXPECT_TRUE(hud().isHome());
}

TEST_F(TownUpTest, TheGiftOfLevelSevenCallsTheIslandTutorialOnlyOnce) {
    for (bool done : {false, true}) {
        launchTown("", {TutorialId::pearlIsland});
        if (done) endTutor(TutorialId::pearlIsland);
        game().progress.townLv = islandTownLevel;
        hud().showLimitGift(0);
        finishGift();
        // The tutorial may be waiting or already running, and the sum covers both. If it was
        // finished before, neither may be set.
        EXPECT_EQ(game().pendingTutorial + game().currentTutorial, done ? 0 : TutorialId::pearlIsland);
    }
}

TEST_F(TownUpTest, TheParentsPraiseANameAsItWasTypedAndWaitForAQuietMoment) {
    launchTown("", {TutorialId::naming});
    setLanguage(LanguagePage::english, false);
    // The name carries a format specifier and an opening brace, which must appear in the praise
    // exactly as typed.
    play("step; tap en/erea_townname_new.png; answer name %s{tag=; step");
    // An open dialog is no quiet moment: the father must not appear until the tap below has closed
    // it.
    hud().showGoldDialog(1);
    play("wait 1");
    EXPECT_EQ(count("father_05.png"), 0);
    play("tap 568 20; wait 1.3");
    EXPECT_EQ(visibleNodes("\"%s{tag=\"! What a fine name for our town. I wish I had thought of it.").size(), 1u);
    EXPECT_FALSE(hud().isHome());
    tapOn();
    EXPECT_EQ(count("en/cat_voice.png"), 1);
    tapOn();
    EXPECT_TRUE(getTutor(TutorialId::naming));
    EXPECT_TRUE(hud().isHome());
}

}  // namespace
