/*
 * Walks in and out of the room and checks what is found there: clock, piggy bank, gifts, records
 * and cloud save. The way in leads through the fan of the footer and the way out through the back
 * button, both with waits for what opens and closes. Tests that need an exact time or a tap in the
 * middle of opening call hud().openRoom() instead. Some state is set through the save and read by
 * the room while it is open, other state only when it is entered.
 */
#include <filesystem>

#include "engine/files/Files.h"
#include "engine/sprite/Pictures.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "missions/Books.h"
#include "missions/Draws.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "ui/RoomFixture.h"
#include "ui/room/Gifts.h"
#include "ui/room/RoomLayer.h"

using namespace engine;
using namespace items;
using testing::Contains;
using testing::IsEmpty;

namespace {

constexpr auto pig = "btn_pig_money_01.png";

class Room : public RoomFixture {
protected:
    // The bank has two pictures, and either of them means that it can be seen.
    bool showsPig() { return count(pig) + count("btn_pig_money_02.png") > 0; }

    static std::vector<Node*> gifts() {
        std::vector<Node*> nodes = visibleNodes();
        std::erase_if(nodes, [](Node* node) { return !node->describe().picture.starts_with("limited_gift"); });
        return nodes;
    }

    void openRecordsWith(const std::string& earned) {
        launchTown();
        play("set all_money " + earned);
        enterRoom();
        tap("btn_record_01.png");
    }

    void saveToCloud() {
        enterRoom();
        tap("btn_record_01.png");
        tap("btn_tab_off.png");
        // After 0.25 seconds the result may not show yet. The callers look for it after 0.65
        // seconds in all, so the wait below belongs to the check.
        play("tap btn_data_save_off.png; wait 0.25");
        EXPECT_EQ(count("data_bk_frame.png"), 0);
        play("wait 0.4");
    }
};

TEST_F(Room, TheFirstVisitExplainsTheClockWhichBringsTheNight) {
    launchTown("", {TutorialId::roomAtNight});
    saveLayout(firstArea, {{fishMarket, 27}});
    play("step; kill; wait 1.7");
    enterRoom();
    EXPECT_THAT(namesOf("sounds"), Contains("ROOM_BGM"));
    EXPECT_FALSE(hud().isHome());
    EXPECT_EQ(count("img_clock.png") - count("btn_mike_roulette.png"), 1);
    tap("btn_close.png");

    const auto nightShops = [] {
        return std::ranges::count_if(visibleNodes(), [](Node* node) {
            const std::string picture = node->describe().picture;
            return picture.ends_with("_lv1_ef.png");
        });
    };
    tap("btn_night_on.png");
    EXPECT_EQ(count("btn_night_off.png"), 1);
    // The switch is in the room, but its effect is in the town: no lit shop can be seen until the
    // room is left, then the one fish market is.
    EXPECT_EQ(nightShops(), 0);
    leaveRoom();
    EXPECT_EQ(nightShops(), 1);
    EXPECT_TRUE(hud().isHome());
    EXPECT_EQ(count("btn_mike_roulette.png"), 1);

    enterRoom();
    // The explanation is not repeated on the second visit, and the mission counts both visits.
    EXPECT_EQ(count("img_clock.png"), 0);
    EXPECT_EQ(mission(46), 2);
}

TEST_F(Room, HidingTheHeaderWithASecondFingerLeavesTheWayOut) {
    launchTown();
    tap("btn_menu_open.png");
    play("down 0 348 54; down 1 1100 580; step; up 0 348 54; up 1 1100 580; wait 0.5");
    // Without this the way out would prove nothing, as the test could have stayed in the town.
    ASSERT_TRUE(game().inRoom);
    leaveRoom();
    EXPECT_TRUE(hud().isHome());
}

TEST_F(Room, ComingAndGoingInHasteLeavesNothingBehind) {
    launchWithShop(100, "set townLv 23");
    const int nodes = hud().childCount();
    const auto sheets = Pictures::get().sheets();
    // The back button is tapped at different moments of the opening, and the room is opened again
    // after equally few frames. Nodes and picture sheets are compared with the counts taken
    // before, so anything left by a broken-off visit shows at the end.
    for (int frames : {1, 10, 19, 30}) {
        hud().openRoom();
        play(fillIn("step %d; tap btn_back.png; step %d", frames, frames));
    }
    hud().openRoom();
    play("tap btn_databook.png; wait 0.4");  // too early
    EXPECT_EQ(count("UI/frame_operaton.png"), 0);
    tap("btn_databook.png");
    tap("btn_designchange_off.png");
    tap("btn_close.png");
    leaveRoom();

    EXPECT_TRUE(hud().isHome());
    EXPECT_FALSE(game().inRoom);
    EXPECT_EQ(hud().childCount(), nodes);
    EXPECT_EQ(hud().room->childCount(), 0);
    EXPECT_EQ(Pictures::get().sheets(), sheets);
}

TEST_F(Room, TheRiseThatOpensTheIslandFindsTheTownWithItsFanClosed) {
    launchWithShop(1, "set townLv 6");
    enterRoom();
    // The rise from 6 to 7 is set off inside the room. enterRoom() had opened the fan on the way
    // in, so the button to open it is back only if the fan was closed.
    game().progress.targetFlags[TownTarget::levelUp] = true;
    play("wait 1.8");
    ASSERT_EQ(game().progress.townLv, 7);
    EXPECT_EQ(count("btn_menu_open.png"), 1);
}

TEST_F(Room, ThePiggyBankPaysOnceInHalfAnHour) {
    launchTown();
    enterRoom();
    const TrillionNumber money = game().getMyMoney();
    // Two taps, one payment: the second finds the bank empty.
    play("tap 630 84; tap 630 84; step");
    EXPECT_EQ(game().getMyMoney(), money + 5000);
    EXPECT_EQ(mission(81), 1);
    EXPECT_EQ(mission(82), 1);

    const int64_t emptied = std::stoll(saved("pigTime"));
    play("kill; wait 1.7");
    for (int seconds : {1799, 1800}) {
        // Half an hour is 1800 seconds, so the bank is still away at 1799. openRoom() is used
        // because the waits of enterRoom() could carry the clock over the limit before the check.
        play(fillIn("clock %lld", emptied + seconds));
        hud().openRoom();
        EXPECT_EQ(showsPig(), seconds == 1800);
        leaveRoom();
    }
}

TEST_F(Room, ThePiggyBankHoldsFiveMinutesOfIncomeWithTheBonusOfAFullLotteryMachine) {
    launchWithShop(400);
    const auto gainOf = [&](const std::string& script) {
        const TrillionNumber before = game().getMyMoney();
        play(script);
        return game().getMyMoney() - before;
    };
    const auto emptyPig = [&] {
        play("set pigTime 0");
        enterRoom();
        const TrillionNumber paid = gainOf("tap 630 84");
        leaveRoom();
        return paid;
    };
    // The income of 30 seconds is measured first and the bank after it. Five minutes are 300
    // seconds, so the bank holds 300 / 30 = 10 times as much. From here on the name saved means
    // this sum and no longer the function.
    const TrillionNumber earned = gainOf("wait 30"), saved = emptyPig();
    EXPECT_NEAR(saved / earned, 10, 0.5);

    game().addGold(1000);
    while (gachaSPItem(4) >= 0) continue;
    EXPECT_NEAR(gainOf("wait 30") / earned, 1.05, 0.01);
    EXPECT_NEAR(emptyPig() / saved, 1.05, 0.01);
}

TEST_F(Room, TheGiftsComeWithTheRankAndEachCanBeSeenAndTapped) {
    for (const char* screen : {"--screen 1024x768", "--screen 1560x720 --device memory=1024", "--screen 720x1280"}) {
        launchTown(screen);
        for (const auto& [level, expected] : {std::pair{0, 0u}, {1, 1u}, {2, 1u}, {23, 12u}}) {
            // A new rank shows only on a new visit, so the room is left before the level changes.
            // The last level is 23, which leaves all the gifts in place for the loop that follows.
            if (level > 0) leaveRoom();
            game().progress.townLv = level;
            enterRoom();
            EXPECT_EQ(gifts().size(), expected) << level;
            EXPECT_EQ(isBooked(Book::gifts, 3, false) != BookPage::missing, level > 0);
        }
        const Rect belowHeader{0, 0, Game::SCREEN_SIZE.w, hud().header->money->worldBounds().y};
        for (int gift = 0; gift < giftCount; ++gift) {
            const std::string frame = giftFrame(gift, gift == 1 || gift == 9 ? 'l' : 'r');
            const auto* button = static_cast<Button*>(visibleNodes(frame).at(0));
            // What counts is the painted part of the picture, not the whole node, and it must end
            // below the money in the header.
            EXPECT_TRUE(liesIn(paintedOnScreen(*button, button->picture()), belowHeader)) << gift;
            tap(frame);
            EXPECT_EQ(count(LocalizedString("PERESENT_NAME", {gift})), 1) << gift;
            tap("btn_close.png");
        }
        EXPECT_THAT(missing(), IsEmpty());
    }
}

TEST_F(Room, TheScoreIsInWholeTrillionsFromTwoOn) {
    // The score is the sum divided by a trillion and cut to a whole number: 1999999999999 gives 1,
    // which is too low. 1 with 40 zeros would give 28 zeros, so the score stops at the largest
    // signed 64-bit number.
    const std::pair<std::string, const char*> cases[] = {{"1999999999999", nullptr},
                                                         {"2000000000000", "2兆円"},
                                                         {"1" + std::string(40, '0'), "9,223,372,036,854,775,807兆円"}};
    for (const auto& [earned, score] : cases) {
        openRecordsWith(earned);
        EXPECT_EQ(count(LocalizedString("RANKING_IF_SCORE_IS_TOO_LOW")), !score);
        EXPECT_EQ(count("1位") + count("btn_show_off.png"), score ? 2 : 0);
        if (!score) continue;
        const int before = count(score);  // the records name the same sum
        tap("btn_show_off.png");
        EXPECT_EQ(count(score), before + 1);
    }
}

TEST_F(Room, TheRecordsFollowTheIncome) {
    openRecordsWith("120000");
    EXPECT_EQ(count("12万円"), 1);
    game().addMoney(34, true, true);
    play("step");
    EXPECT_EQ(count("12万34円"), 1);
    // This is 3 with 24 zeros. Its unit is written with two characters side by side, and the empty
    // groups below it are left out.
    play("set all_money 3" + std::string(24, '0') + "; step");
    EXPECT_EQ(count("3禾予円"), 1);
    setLanguage(LanguagePage::english, false);
    play("set all_money 120034; step");
    EXPECT_EQ(count("120K 34"), 1);
    for (const auto& [page, words] :
         {std::pair{LanguagePage::simplifiedChinese, "1亿2万元"}, {LanguagePage::traditionalChinese, "1億2萬元"}}) {
        setLanguage(page, false);
        // 100020000 is 1|0002|0000: the last group is zero and is dropped, the middle one loses
        // its leading zeros.
        play("set all_money 100020000; step");
        EXPECT_EQ(count(words), 1);
    }
}

TEST_F(Room, TheCloudSaveTellsWhereTheCopyIsOrWhyThereIsNone) {
    TempFolder cloud;
    launchTown({.cloud = cloud.path() + "copies"});
    saveToCloud();
    EXPECT_EQ(count(LocalizedString("CLOUD_SAVE_SUCCESS_TITLE")), 1);
    EXPECT_EQ(count(cloud.path() + "copies/"), 1);
    EXPECT_TRUE(std::filesystem::exists(cloud.path() + "copies/CloudDataJsonString.json"));

    // The file written by the first half now stands where a folder would be needed, so no copy can
    // be made there. The halves can't change places.
    launchTown({.cloud = cloud.path() + "copies/CloudDataJsonString.json/no-folder"});
    saveToCloud();
    EXPECT_EQ(count(LocalizedString("CLOUD_SAVE_FAIL_TITLE")), 1);
}

TEST_F(Room, AGreetingWaitsUntilTheResultOfACloudSaveWasRead) {
    launchTown();
    enterRoom();
    tap("btn_record_01.png");
    tap("btn_tab_off.png");
    // The money for the greeting is set while the save is still running. After two seconds the
    // result must be what shows, and only closing it leads out of the room to the greeting.
    play("tap btn_data_save_off.png; wait 0.1; set out_game_money 5000; wait 2");
    ASSERT_EQ(count(LocalizedString("CLOUD_SAVE_SUCCESS_TITLE")), 1);
    tap("btn_close.png");
    play("wait 1");
    EXPECT_FALSE(game().inRoom);
    EXPECT_TRUE(hud().dialogs.shown(Container::offline));
}

}  // namespace
