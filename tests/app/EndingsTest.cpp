#include "engine/core/Format.h"
#include "engine/store/Store.h"
#include "foundation/SaveKeys.h"
#include "support/Pupil.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopExtras.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// The game may end after any frame. So whatever is given is saved together with the mark that it was given.
class Endings : public Pupil {
protected:
    using Keys = std::vector<std::string>;

    void launchWithShop(const std::string& settings) {
        launchTown();
        saveLayout(firstArea, {{items::ramenShop, 27}});
        play("set lv_0_0 1; " + settings + "; kill; wait 2.2");
    }

    // In how many frames any of these values changes until the work is done.
    int framesThatChange(const Keys& keys, const std::function<void()>& work) {
        const auto look = [&keys] {
            std::vector<Value> values;
            for (const std::string& key : keys) values.push_back(Store::get().read(key));
            return values;
        };
        int changes = 0;
        std::vector<Value> last = look();
        session->afterFrame = [&] { changes += std::exchange(last, look()) != last; };
        work();
        session->afterFrame = nullptr;
        return changes;
    }
};

TEST_F(Endings, ARewardAndItsMarkAreSavedInTheSameFrame) {
    const struct {
        const char* name;
        std::function<void()> prepare;
        const char* take;
        Keys keys;
    } rewards[] = {
        {"the board at a start",
         [] {},
         "background; clock +86400; restart; wait 5",
         {saveKey::loginDay, "login_day", "daily_mission_day", saveKey::money}},
        {"the board after a return",
         [] {},
         "background; clock +86400; foreground; wait 2",
         {saveKey::loginDay, "login_day", "daily_mission_day", saveKey::money}},
        {"the piggy bank",
         [this] {
             play("set pigTime 0; step");
             hud().openRoom();
             play("wait 1");
         },
         "tap 630 84; wait 1",
         {"pigTime", saveKey::money, "mission_percent_81"}},
        {"the fortune's gift",
         [this] {
             launchTown("--clock 1641178800");  // 3 January 2022
             game().eventId = SeasonEventId::newYear2022;
             play("wait 1.5; tap btn_close.png; wait 1");  // the banner
         },
         "tap btn_fortune.png; wait 6; tap btn_close.png; wait 2",
         {"fortune2022_login_day", "sp_gacha_19"}},
    };
    for (const auto& [name, prepare, take, keys] : rewards) {
        launchTown();
        prepare();
        EXPECT_EQ(framesThatChange(keys, [&] { play(take); }), 1) << name;
    }
}

TEST_F(Endings, AStoryThatIsCutShortStillBringsItsGoldOnce) {
    launchTown();
    play(format("set townLv 2; set open_area_count 2; set newestStory 0; set nowArea %d", areaOpenedAs(2)));
    for (const int gold : {0, 10, 10}) {  // the father has not come to it yet
        play("kill; wait 3");
        EXPECT_EQ(game().getMyGold(), gold);
    }
}

TEST_F(Endings, TheGoldLessonIsDoneWithItsDraw) {
    const std::string done = saveKey::tutorial(TutorialId::gold);
    const auto begin = [&] {
        launchWithShop("set save_gold 50; set " + done + " 0");
        game().pendingTutorial = TutorialId::gold;
        play("step 2");
        ASSERT_EQ(tutorial(), TutorialId::gold);
    };
    begin();
    EXPECT_EQ(framesThatChange({done, "save_gold", "unlock_0_0"}, [&] { EXPECT_TRUE(finishTutorial()); }), 1);

    begin();
    while (getProduct(0) == 0) obeyOnce();
    play("kill; wait 3");
    EXPECT_EQ(game().getMyGold(), 50);
    EXPECT_EQ(getProduct(0), 1);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(Endings, ASpinOfTheWheelIsPaidOnceWheneverTheGameEnds) {
    const auto worth = [] {
        return format("%s money, %d gold, %d tickets", game().getMyMoney().toNumString(), game().getMyGold(),
                      game().getMyTicket());
    };
    constexpr auto openWheel = "tap btn_mike_roulette.png; wait 0.5;", spin = "tap btn_stop_off.png; wait ";
    constexpr auto watchVideo =
        "tap btn_admovie_onemore_off.png; wait 0.5; tap missing_plist/btn_recive.png; wait 0.5;";
    for (const std::string& before : {std::string(openWheel), std::string(openWheel) + spin + "13;" + watchVideo}) {
        std::string prize;
        for (const double seconds : {14., 0.02, 5., 12.}) {
            launchTown("--seed 3");
            play(before + spin + std::to_string(seconds) + "; kill; wait 2");
            if (prize.empty()) prize = worth();
            EXPECT_EQ(worth(), prize) << seconds;
            EXPECT_NE(worth(), "6000 money, 0 gold, 0 tickets");
            if (before == openWheel) {
                play(openWheel);
                EXPECT_EQ(count("btn_stop_off.png"), 0) << seconds;
            }
        }
    }

    // A spin that a video has brought can no longer be asked for: it is paid even if it was never begun.
    launchTown("--seed 3");
    play(std::string(openWheel) + spin + "13");
    const std::string first = worth();
    play(std::string(watchVideo) + "kill; wait 2");
    EXPECT_NE(worth(), first);
}

}  // namespace
