/*
 * Taps through the dialogs that announce recipes, materials and shops, and checks which names show
 * in which order. Each dialog ignores taps until it has opened, so tapOn() waits before the tap as
 * well as after it.
 */
#include <gmock/gmock.h>

#include "engine/sprite/Pictures.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;

namespace {

class RewardDialogsTest : public HudFixture {
protected:
    void launchAt(int level) {
        launchTown();
        // The level is saved and the game started again, so that it begins at this level. The
        // tests look for English words, hence the language.
        play("set townLv " + std::to_string(level) + "; kill");
        passSplash();
        setLanguage(LanguagePage::english, false);
    }
    void tapOn() { play("wait 0.3; tap 568 60; wait 0.3"); }
    bool names(Item item) { return count(getBuildName(item.type, item.number)) == 1; }
};

TEST_F(RewardDialogsTest, ARecipeIsFollowedByTheRankNoticeOnlyBeforeTheIslandAndThenByItsMaterial) {
    for (int level : {6, 7}) {
        launchAt(level);
        game().pendingTutorial = TutorialId::none;
        const auto sheets = Pictures::get().sheets();
        hud().showNewMaterialDialog(BuildType::shop, 1033);
        // This tap comes without a wait and must change nothing. Then level 6 goes through recipe,
        // rank notice and material, while level 7 goes from the recipe straight to the material.
        play("tap 568 60; wait 0.3");
        EXPECT_TRUE(names(gardenTeaHouse)) << "a tap while it opens is ignored";
        tapOn();
        if (level == 6) {
            EXPECT_EQ(count("New recipe"), 1);
            EXPECT_FALSE(names(gardenTeaHouse));
            tapOn();
        }
        EXPECT_TRUE(names(risingSunFloor));
        tapOn();
        EXPECT_TRUE(hud().isHome());
        EXPECT_EQ(Pictures::get().sheets(), sheets);
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

TEST_F(RewardDialogsTest, TheNewShopNoticeShowsOnceForASave) {
    launchAt(0);
    // The 0 makes the notice due again. Showing it has to be saved, or it would return after the
    // restart.
    play("set new_materialya_1 0; wait 1.3");
    EXPECT_TRUE(names(boardedUpShop));
    play("kill; wait 3");
    EXPECT_TRUE(hud().isHome());
}

}  // namespace
