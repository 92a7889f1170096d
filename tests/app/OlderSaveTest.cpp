/*
 * Starts the game on a copy of an older save and checks that its town goes on, that finished
 * tutorials stay finished and that a reward is paid once. The fixture copies the save before it
 * launches and passes the splash, and its helpers return home through findTheWayHome(), so they
 * can follow one another.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <set>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "missions/DailyMissions.h"
#include "support/Pupil.h"
#include "support/engine/TestsFolder.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "ui/UILayer.h"

using namespace engine;
using namespace items;

namespace {

// Played to level 2 by a build that had only the first tutorials, no level-up dialog and no seals on its values.
class OlderSaveTest : public Pupil {
protected:
    OlderSaveTest() {
        // The game runs on a copy, so the file in the tests folder stays as it is and each test
        // starts alike. It must be in place before the launch.
        std::filesystem::copy_file(testFile("app/saves/level-two.db"), folder_.path() + "save.db");
        constexpr int64_t asItWasLeft = 1798202400;
        launch({.data = folder_.path(), .clock = asItWasLeft, .seed = 1, .device = {{"language", "en"}}});
        passSplash();
    }
    // Members of this class are destroyed before those of its base. Ending the session here closes
    // the game while folder_ still exists.
    ~OlderSaveTest() override { session = nullptr; }

    // The tutorials that come by themselves.
    std::set<int> listenToTheFamily() {
        std::set<int> told;
        beforeObeying = [&] { told.insert(tutorial()); };
        EXPECT_TRUE(findTheWayHome());
        // The callback refers to the local set and must not outlive this method.
        beforeObeying = nullptr;
        // Steps taken outside any tutorial have recorded none, which is not a tutorial told.
        told.erase(TutorialId::none);
        return told;
    }

    // Answers the gold that it has brought.
    int viewTheFirstGift() {
        const int before = game().getMyGold();
        play("tap btn_achievement.png; wait 0.8");
        // A missing tab makes at() throw, which ends the test here.
        const Node& tab = *visibleNodes("en/popularity_off.png").at(0);
        const Vec2 at = tab.toWorld(tab.middle());
        play(fillIn("tap %f %f; wait 0.3; tap en/missing_plist/btn_view_gift.png; wait 0.3", at.x, at.y));
        EXPECT_TRUE(hud().dialogs[Container::townUp].visible);
        EXPECT_TRUE(findTheWayHome());
        return game().getMyGold() - before;
    }

private:
    TempFolder folder_;
};

TEST_F(OlderSaveTest, GoesOnWithItsTownAndIsToldNothingTwice) {
    EXPECT_EQ(game().progress.townLv, 2);
    EXPECT_EQ(game().progress.openAreaCount, 2);
    EXPECT_EQ(game().getBuildPileSize(), 47);
    EXPECT_EQ(getShopLv(ramenShop.number), 98);
    EXPECT_EQ(game().getMyGold(), 125);

    const std::string ruinsOfSecondArea = saved("area_build_data_2");
    // Each of the three may be absent, but any other tutorial would be one that this save has
    // already behind it.
    EXPECT_THAT(listenToTheFamily(),
                testing::IsSubsetOf({TutorialId::goodGimmick, TutorialId::gold, TutorialId::displayMode}));
    const int gold = game().getMyGold();
    play("restart; wait 3");
    EXPECT_THAT(listenToTheFamily(), testing::IsEmpty());
    EXPECT_EQ(game().getMyGold(), gold);
    EXPECT_EQ(game().progress.townLv, 2);
    EXPECT_EQ(saved("area_build_data_2"), ruinsOfSecondArea);
    EXPECT_EQ(saved("login_day"), "(none)") << "the day's board was not due";
}

TEST_F(OlderSaveTest, TheRewardOfTheFirstRankIsTakenOnce) {
    // The tutorials are played out first, so that none stands in front of the taps that follow.
    listenToTheFamily();
    const int day = getDailyDay();
    EXPECT_EQ(viewTheFirstGift(), 10);
    // The second visit brings nothing, and neither does one after a restart, so the taking has
    // been saved.
    EXPECT_EQ(viewTheFirstGift(), 0);
    play("restart; wait 3");
    EXPECT_EQ(viewTheFirstGift(), 0);
    EXPECT_EQ(getDailyDay(), day);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

}  // namespace
