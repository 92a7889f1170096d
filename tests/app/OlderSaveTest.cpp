#include <filesystem>

#include "support/GameFixture.h"
#include "support/engine/TestsFolder.h"
#include "town/GameManager.h"

namespace {

// Played to level 2 by a build that had no tutorials, no level-up dialog and no seals on its values.
class OlderSaveTest : public GameFixture {
protected:
    OlderSaveTest() {
        std::filesystem::copy_file(testFile("app/saves/level-two.db"), folder_.path() + "save.db");
        launch("--clock 1798202400 --data " + folder_.path());
        passSplash();
    }
    ~OlderSaveTest() override { session = nullptr; }

private:
    TempFolder folder_;
};

TEST_F(OlderSaveTest, GoesOnWithItsTownAndItsUnclaimedReward) {
    EXPECT_EQ(game().progress.townLv, 2);
    EXPECT_EQ(game().progress.openAreaCount, 2);
    EXPECT_EQ(game().getBuildPileSize(), 47);
    EXPECT_EQ(game().getShopLv(0), 98);
    EXPECT_EQ(game().getMyGold(), 125);
    game().getMissionBonus(0, true, true);
    EXPECT_EQ(game().getMyGold(), 135);
}

}  // namespace
