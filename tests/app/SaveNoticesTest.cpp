/*
 * Disturbs the save of a game on a temporary folder and checks which notice the player gets and
 * what becomes of the town. Four tests end the running game, change something around its files or
 * settings, and start the same session again; the last makes writes fail while the game runs on.
 * Notices are found by their localized text in the running scene, so a wait comes before each
 * look.
 */
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>

#include "app/App.h"
#include "foundation/LocaleManager.h"
#include "support/GameFixture.h"
#include "support/engine/FullDisk.h"
#include "town/GameManager.h"

namespace {

class SaveNoticesTest : public GameFixture {
protected:
    SaveNoticesTest() { launchTown({.data = folder_.path()}); }
    // Members go before those of the base class, so without this the session would outlive the
    // folder it plays in.
    ~SaveNoticesTest() override { session = nullptr; }

    void endGame() {
        play("background");
        session->app = nullptr;
    }
    static bool told(const char* key) {
        return engine::Stage::get().scenes.running()->visitFromFront(
            [&](engine::Node& node) { return node.describe().text.starts_with(LocalizedString(key)); });
    }
    void answer() { play("wait 0.2; tap " + LocalizedString("TEXT_OK")); }

    TempFolder folder_;
};

TEST_F(SaveNoticesTest, ASecondStartSaysSoAndEnds) {
    endGame();
    // flock binds the lock to this open file, not to the process, so it can stand for another
    // running game. It would wait for a holder, hence endGame first.
    const int firstGame = open(folder_.path().c_str(), O_RDONLY);
    ASSERT_EQ(flock(firstGame, LOCK_EX), 0);
    session->start();
    play("wait 3");
    EXPECT_TRUE(told("TEXT_SAVE_IN_USE"));
    EXPECT_FALSE(session->app->refusedToStart());
    play("wait 4");
    EXPECT_TRUE(session->app->refusedToStart());
    close(firstGame);
}

TEST_F(SaveNoticesTest, ASaveThatCannotBeOpenedIsNoNewGame) {
    endGame();
    {
        const FullDisk full;
        session->start();
    }
    play("wait 10");
    EXPECT_TRUE(told("TEXT_SAVE_UNREACHABLE"));
    answer();
    EXPECT_TRUE(session->app->refusedToStart());
}

TEST_F(SaveNoticesTest, ATownOfAnotherKeyIsToldAndLeftAsItIs) {
    game().addGold(77);
    const int gold = game().getMyGold();
    endGame();
    const std::string save = engine::readFile(folder_.path() + "save.db");
    const std::string copy = engine::readFile(folder_.path() + "save.db.copy");

    session->settings.set("save.key", "another");
    session->start();
    play("wait 1");
    EXPECT_TRUE(told("TEXT_SAVE_OTHER_KEY"));
    answer();
    EXPECT_TRUE(session->app->refusedToStart());
    // Ended before the comparison, so that a write on the way out would show as well.
    endGame();
    EXPECT_TRUE(engine::readFile(folder_.path() + "save.db") == save);
    EXPECT_TRUE(engine::readFile(folder_.path() + "save.db.copy") == copy);

    session->settings.set("save.key", "");
    session->start();
    passSplash();
    EXPECT_EQ(game().getMyGold(), gold);
}

TEST_F(SaveNoticesTest, AMissingSaveComesBackAsItWasLeftAndThatIsToldOnce) {
    game().addGold(77);
    const int gold = game().getMyGold();
    endGame();
    std::filesystem::remove(folder_.path() + "save.db");
    session->start();
    play("wait 4");
    EXPECT_EQ(game().getMyGold(), gold);
    EXPECT_TRUE(told("TEXT_SAVE_RECOVERED"));
    answer();
    play("wait 2");
    EXPECT_FALSE(told("TEXT_SAVE_RECOVERED"));
}

TEST_F(SaveNoticesTest, FailingWritesAreToldOnceAndMadeUpForEvenInTheBackground) {
    const int gold = game().getMyGold() + 77;
    {
        const FullDisk full;
        game().addGold(77);
        play("wait 1");
        EXPECT_TRUE(told("TEXT_SAVE_FAILING"));
        answer();
        play("wait 2");
        EXPECT_FALSE(told("TEXT_SAVE_FAILING"));
        // The app goes to the background while the disk is still full; the 77 gold can reach the
        // save only after this block.
        play("background");
    }
    play("restart");
    passSplash();
    EXPECT_EQ(game().getMyGold(), gold);
}

}  // namespace
