/*
 * Drives the first launch from the consent question through language, gender and story to the
 * town, and checks the screen and the save along the way. The fixture wraps the launch and the
 * recurring taps; the tests mix these with scripts for play() and read the outcome through
 * count(), saved() and namesOf(). Order matters in the scripts: the splash has to be passed before
 * the opening page can be tapped, and after a kill the app goes on from what had been saved by
 * then.
 */
#include <gmock/gmock.h>

#include "driver/Commands.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "support/GameFixture.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Prices.h"

using namespace engine;
using testing::Contains;
using testing::IsEmpty;
using testing::Not;

namespace {

class FirstStartTest : public GameFixture {
protected:
    void launchOpening(std::string_view options = "") {
        launch(options);
        passSplash();
    }
    void beginStory() { play("tap btn_decide_jp_off.png; tap btn_girl_off.png; tap btn_decide.png"); }
    void tapStory() { play("tap 568 320"); }
    void tapThroughStory() {
        // The cap of 50 taps, about 25 seconds of game time, turns a story that hangs into a
        // failure instead of an endless loop.
        for (int taps = 0; taps < 50 && !inTown(); ++taps) play("wait 0.5; tap 568 320");
        ASSERT_TRUE(inTown());
    }
    // Only the presence of the ok flag counts, whether it is true or false.
    bool inTown() { return obey(*session, "town")["ok"].flag().has_value(); }
};

TEST_F(FirstStartTest, ConsentIsAskedOnceWhereTheLawWantsItAndEitherAnswerGoesOn) {
    for (const std::string answer : {"0", "1"}) {
        launch("--device country=DE");
        play("wait 5");
        EXPECT_THAT(namesOf("calls"), Contains("showUserConsentDialog").Times(1));
        // The opening page waits for the answer: its frame may appear only after the dialog is
        // closed.
        EXPECT_EQ(count("frame_m.png"), 0);
        play("answer UserConsent " + answer);
        passSplash();
        EXPECT_EQ(count("frame_m.png"), 1);
        EXPECT_EQ(saved("KEY_USER_CONSENT"), answer);
        play("kill");
        passSplash();
        EXPECT_THAT(namesOf("calls"), Not(Contains("showUserConsentDialog")));
        EXPECT_EQ(count("frame_m.png"), 1);
    }
    launchOpening("--device country=JP");
    EXPECT_THAT(namesOf("calls"), Not(Contains("showUserConsentDialog")));
}

TEST_F(FirstStartTest, TheDeviceLanguageIsPreselectedAndAnotherRedrawsThePage) {
    // Launch options with the code expected in the picture names. Chinese is decided by the
    // country, so zh with MY gives sh and zh with TW gives zh, while French falls back to en.
    const std::pair<const char*, const char*> cases[] = {
        {"--device language=fr", "en"},
        {"--device language=zh --device country=MY", "sh"},
        {"--device language=zh --device country=TW", "zh"},
    };
    for (const auto& [options, code] : cases) {
        launchOpening(options);
        EXPECT_EQ(count("select_language_" + std::string(code) + ".png"), 1) << options;
        EXPECT_EQ(count(std::string(code) + "/btn_data_road_off.png"), 1) << options;
    }
    // The page of the last case, in zh, is still open, so this tap is a real change. Japanese
    // pictures have no folder before their name, unlike en/ and zh/.
    play("tap jp_off.png");
    EXPECT_EQ(count("select_language_jp.png"), 1);
    EXPECT_EQ(count("btn_data_road_off.png"), 1);
    EXPECT_EQ(saved("KEY_LANGUAGE"), "10");
}

TEST_F(FirstStartTest, DecidingNeedsAGenderAndTheLastChoiceCounts) {
    launchOpening();
    // Without a gender the second tap must have no effect, so nothing is saved yet.
    play("tap btn_decide_jp_off.png; tap btn_decide.png");
    EXPECT_EQ(saved("player_gender"), "(none)");
    play("tap btn_girl_off.png; tap btn_boy_off.png; tap btn_decide.png");
    EXPECT_EQ(saved("player_gender"), "1");
    EXPECT_EQ(count("boy_02.png"), 1);
}

TEST_F(FirstStartTest, TheStoryWaitsWhereItMustAndEndsInTheTown) {
    launchOpening();
    beginStory();
    // Both taps come before the first text and must not hurry it: after three seconds tx_01.png is
    // still absent, and two seconds later it is there.
    play("sounds; tap 568 320; wait 3; tap 568 320");
    EXPECT_EQ(namesOf("sounds"), std::vector<std::string>{"OP_SEF1"});
    EXPECT_EQ(count("tx_01.png"), 0);
    play("wait 2");

    for (const char* text : {"tx_01.png", "tx_03.png", "tx_04.png"}) {
        EXPECT_EQ(count(text), 1) << text;
        tapStory();
    }
    play("tap 568 320; wait 1");  // the fade to black cannot be skipped
    for (const char* text : {"tx_05.png", "tx_06.png", "tx_07.png", "tx_08.png", "tx_09.png"}) {
        EXPECT_EQ(count(text), 1) << text;
        tapStory();
    }
    play("tap 568 320; wait 0.6");  // nor can the idea
    for (const char* text : {"tx_10_girl.png", "tx_11.png", "tx_12.png", "tx_13.png"}) {
        EXPECT_EQ(count(text), 1) << text;
        tapStory();
    }
    EXPECT_EQ(count("cat_voice.png"), 1);
    // The story is not yet saved as over while its last picture shows. The town follows within 2.4
    // seconds without another tap.
    EXPECT_EQ(saved("over_OP"), "(none)");
    play("wait 2.4");
    EXPECT_TRUE(inTown());
    EXPECT_THAT(missing(), IsEmpty());

    // Once the town has been reached, a restart must lead straight back to it and not into the
    // story.
    play("kill");
    passSplash();
    EXPECT_TRUE(inTown());
}

TEST_F(FirstStartTest, KilledAtAnyMomentItStartsAgainWhereAPlayerExpects) {
    const std::string moments[] = {
        "step",
        "answer UserConsent 0",
        "step",
        "wait 1.1",
        "wait 0.3",
        "wait 0.3; tap ch1_off.png",
        "tap btn_decide_jp_off.png; tap btn_boy_off.png",
        "tap sh/btn_decide.png",
        "wait 6",
    };
    std::string script;
    for (const std::string& moment : moments) {
        // The trace expression also lengthens the script, so each round replays all earlier
        // moments before its own: first "step; ", then "step; answer UserConsent 0; ", and so on.
        // Without this line every round would play an empty script.
        SCOPED_TRACE(script += moment + "; ");
        launch("--device country=DE");
        play(script + "calls; kill; step");
        // The distance between the pointers is the index of the moment, which works because moment
        // is a reference into the array. The answer is given at index 1 but counts from index 2,
        // after one more step, so a kill right after answering brings the question back.
        const bool answerWasHeard = &moment - moments >= 2;
        EXPECT_THAT(namesOf("calls"), Contains("showUserConsentDialog").Times(answerWasHeard ? 0 : 1));
        // Where the first answer was heard, nobody is asking any more, and this 1 must not replace
        // the saved 0.
        play("answer UserConsent 1");
        passSplash();
        EXPECT_EQ(saved("KEY_USER_CONSENT"), answerWasHeard ? "0" : "1");
        EXPECT_EQ(count("select_language_jp.png"), 1);
    }

    // In the fade that ends the story, with the town of the very first start.
    const std::string ruins = saved("area_build_data_4");
    // The loop's last round has ended on the opening page, which is where beginStory() has to
    // start.
    beginStory();
    tapThroughStory();
    play("kill");
    passSplash();
    EXPECT_EQ(play("town")["money"].text(), "6000");
    EXPECT_EQ(saved("area_build_data_4"), ruins);
    EXPECT_EQ(saved("player_gender"), "0");
}

TEST_F(FirstStartTest, TheServerIsAskedForTheSeasonOnceAndTheTownCountsInTheChosenLanguage) {
    launchOpening();
    play("tap btn_english_off.png; tap btn_decide_en_off.png; tap btn_boy_off.png; tap en/btn_decide.png");
    tapThroughStory();
    const auto asksForSeason = [](const HttpRequest& request) { return request.url.ends_with("/event.php"); };
    // The count covers the opening and the town together, so a second request made on entering the
    // town would show.
    EXPECT_EQ(std::ranges::count_if(session->http.requests, asksForSeason), 1);

    // The town was loaded in Japanese, where sums are grouped by ten thousands.
    const auto sums = [] {
        const GameManager& game = GameManager::get();
        return std::vector{game.getMyMoney().toNumString(), game.progress.targetMoney.toNumString(),
                           getBuildPrice(BuildType::shop, 5).toNumString()};
    };
    // These sums come from the town whose language was changed while it was loaded. The restart
    // loads it in English from the beginning, so a sum still grouped the Japanese way would
    // differ.
    const auto afterOpening = sums();
    play("restart");
    passSplash();
    EXPECT_EQ(afterOpening, sums());
}

TEST_F(FirstStartTest, ACloudSaveIsRestoredOverWhatTheFirstStartHasWritten) {
    const TempFolder cloud;
    launchTown({.cloud = cloud.path()});
    // The restart makes the game load the values that were just set in the store.
    play("set save_gold 77; set tutoral_1 1; set KEY_AUDIO_BGM_VOLUME 0.25; restart");
    passSplash();
    play("fill; restart");
    passSplash();
    play("cloud save");
    const Value save = play("store")["store"];
    const std::string town = toJson(play("town")["buildings"]);

    // This launch shares only the cloud folder with the one above. Clock and language are its own,
    // so that a value carried over by the copy can be told from one of this device.
    launch({.cloud = cloud.path(), .clock = 1609545600, .seed = 5, .device = {{"language", "en"}}});
    passSplash();
    play("set KEY_USER_CONSENT 0; tap en/btn_data_road_off.png; wait 0.5");
    // These two keys keep this device's values: the consent is the 0 set above, and last_seen
    // equals the clock given to launch().
    const Value ofThisDevice = Value::Members{{"KEY_USER_CONSENT", 0}, {"last_seen", 1609545600}};
    Value::Members expected;
    // The expectation follows the order of the cloud save, because the comparison is between JSON
    // texts. The music volume is left out although it was set before the copy was made.
    for (const auto& [key, value] : save.members()) {
        if (key != "KEY_AUDIO_BGM_VOLUME")
            expected.emplace_back(key, ofThisDevice[key].isNull() ? value : ofThisDevice[key]);
    }
    EXPECT_EQ(toJson(play("store")["store"]), toJson(expected));

    // The restored town has to appear whether the panel is closed or the app is killed. The second
    // way starts from where the first has led.
    for (const char* wayOn : {"tap btn_close.png; wait 0.4", "kill; wait 1.7"}) {
        const Value restored = play(std::string(wayOn) + "; town");
        EXPECT_EQ(restored["gold"].integer(), 77);
        EXPECT_EQ(toJson(restored["buildings"]), town);
        EXPECT_EQ(getLanguageFile(), "");
        EXPECT_EQ(saved("out_game_money"), "(none)") << "the player was here since the copy";
    }
}

TEST_F(FirstStartTest, ARecordOfTheWrongShapeChangesNothingAndSaysSo) {
    const TempFolder cloud;
    // This is valid JSON, but a list where a record of keys is wanted, so it is the shape that
    // must be refused.
    writeFile(cloud.path() + "CloudDataJsonString.json", "[1, 2]");
    launch({.cloud = cloud.path()});
    passSplash();
    const auto save = [&] {
        Value::Members entries = play("store")["store"].members();
        // Asking the clock notes the time.
        std::erase_if(entries, [](const auto& entry) { return entry.first.starts_with("KEY_TIME"); });
        return toJson(entries);
    };
    const std::string before = save();
    play("tap btn_data_road_off.png; step 5; tap btn_close.png; wait 0.5");
    EXPECT_EQ(count("data_bk_frame.png"), 1) << "a tap while it opens closes nothing";
    play("calls; back; wait 0.3");
    EXPECT_EQ(count("data_bk_frame.png"), 0);
    // The first back closed the panel. This one finds nothing to close on the language page and
    // must not leave the app either.
    play("back; step");
    EXPECT_THAT(namesOf("calls"), Not(Contains("backHome"))) << "nobody is at home yet";
    EXPECT_EQ(count("select_language_jp.png"), 1);
    EXPECT_EQ(save(), before);
}

}  // namespace
