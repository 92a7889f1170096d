/*
 * Lets a scripted server answer the request for notices and checks the button, the badge and the
 * window that come of it. serve() sets the answer, sends the request and plays three frames, so an
 * answer without delay has arrived when it returns. open() then needs the button, which appears
 * only after a usable answer. What was read is kept in the save as a list of ids, each followed by
 * an exclamation mark.
 */
#include "engine/files/Files.h"
#include "foundation/DataManager.h"
#include "town/GameLanguage.h"
#include "town/Tutorials.h"
#include "ui/RoomFixture.h"

using namespace engine;
using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;

namespace {

constexpr auto server = "/ad/ios/vantreel/info.php";

class NoticesTest : public RoomFixture {
protected:
    void serve(const std::string& json, int delayFrames = 0) {
        // A delay of more than three frames leaves the answer under way when this returns, which
        // the test of the newest request relies on.
        session->http.answer(server, {200, json, delayFrames});
        hud().notices.loadInfoJson();
        play("step 3");
    }
    void open() { tap("btn_info.png"); }
    static bool showsBadge() {
        // The same mark is used elsewhere, so only one on the info button counts.
        return std::ranges::any_of(visibleNodes("attention.png"),
                                   [](Node* mark) { return mark->parent() == hud().footer->infoButton; });
    }
};

TEST_F(NoticesTest, ANoticeIsNewUntilItIsOpened) {
    launchTown();
    endTutor(TutorialId::levelUp);
    play("set showed_information 3!5!");
    // 3 and 5 are already read, and a notice without an id never counts as new. Opening the window
    // reads the first notice, 8, which leaves 9 as the only new one.
    serve(R"([{"id":"8"}, {"id":"3"}, {"id":"5"}, {"id":"9"}, {"title":"no id"}])");
    EXPECT_TRUE(showsBadge());
    open();
    EXPECT_EQ(saved("showed_information"), "3!5!8!");
    EXPECT_EQ(count("new.png"), 1);
    play("tap 300 190; tap 300 400; tap 300 190");
    EXPECT_EQ(saved("showed_information"), "3!5!8!9!");
    EXPECT_EQ(count("new.png"), 0);
    EXPECT_FALSE(showsBadge());
}

TEST_F(NoticesTest, OddAnswersDoNoHarm) {
    launchTown();
    EXPECT_EQ(count("btn_info.png"), 0);
    // These have to come before the answers that can be used, since a button brought by an earlier
    // list would hide the difference. An object or null is valid JSON, but only an array counts,
    // even an empty one.
    for (const char* broken : {"", "[{\"id\":", "{}", "null"}) {
        serve(broken);
        EXPECT_EQ(count("btn_info.png"), 0) << broken;
    }
    for (const char* odd :
         {"[]", R"([7, null, [], {"id":4, "title":[], "type":"campaign"}])",
          R"([{"desc":"linktext \"", "title":"{tag=\"", "id":"99999999999999999999"}])",
          R"([{"desc":"\"linktext\"\"go\"", "link":"file:///etc/passwd", "image":"file:///x.png"}])"}) {
        serve(odd);
        open();
        EXPECT_EQ(count("ERROR"), 0) << odd;
        EXPECT_EQ(count("Ads/none.png"), 1) << odd;  // the frame keeps its taps, and no link leads anywhere
        EXPECT_THAT(session->http.requests.back().url, EndsWith("l=jp"));
        tap("btn_close.png");
        EXPECT_TRUE(hud().isHome());
    }
    EXPECT_THAT(missing(), IsEmpty());
}

// Each of these once took minutes.
TEST_F(NoticesTest, NoAnswerKeepsTheGameBusy) {
    const auto repeated = [](std::string_view text, int times) {
        std::string all;
        while (times-- > 0) all += text;
        return all;
    };
    // Every answer has about a million bytes: 300,000 times 3, 170,000 times 6, 340,000 times 3,
    // and ids up to the limit. The list of ids ends in a comma, so an empty object closes it.
    std::string ids = "[";
    for (int id = 1; ids.size() < 1'000'000; ++id) ids += fillIn(R"({"id":"%d"},)", id);
    launchTown();
    endTutor(TutorialId::levelUp);
    for (const std::string& answer : {R"([{"desc":")" + repeated("\\\\n", 300'000) + R"("}])",
                                      R"([{"desc":")" + repeated("町の", 170'000) + R"("}])",
                                      R"([{"title":")" + repeated("。", 340'000) + R"("}])", ids + "{}]"}) {
        const auto start = std::chrono::steady_clock::now();
        serve(answer);
        open();
        EXPECT_EQ(count("frame_achievement.png"), 1);
        tap("btn_close.png");
        // This is real time and not the time of the game, which play() moves on by itself.
        EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(20));
    }
}

TEST_F(NoticesTest, ALinkOpensALongTitleFitsAndALatePictureIsDropped) {
    launchTown();
    session->http.answer("/late.png", {200, Files::get().read("share/share_ja.png"), 40});
    const std::string title(90, 'W');
    // After JSON is read, a backslash and an n are left in the text and have to become a line
    // break. The description falls into three labels, the middle one being the caption of the
    // link.
    serve(R"([{"title":")" + title + R"(", "image":"https://a.test/late.png", "link":"https://a.test/more",
               "desc":"Summer\\n\"linktext\"\"Open the page\"\\nSee you"}, {"title":"a\\nb"}])");
    open();
    const auto* shownTitle = static_cast<Label*>(visibleNodes(title).at(0));
    EXPECT_LE(shownTitle->lineHeight() * float(shownTitle->lineCount()), shownTitle->size().h);
    for (const Node* label : visibleNodes(title)) EXPECT_TRUE(liesIn(label->worldBounds(), {63, 40, 980, 560}));
    EXPECT_EQ(count("Summer") + count("Open the page") + count("See you"), 3);
    play("tap Ads/none.png");
    EXPECT_THAT(lastCall("openURL"), ElementsAre("https://a.test/more"));

    play("tap menu_off.png; wait 1");
    EXPECT_EQ(visibleNodes("a\nb").size(), 2u);
    EXPECT_EQ(count("info.png"), 1);  // the tab's caption
    play("tap menu_off.png; wait 1");
    EXPECT_EQ(count("info.png"), 2);
}

TEST_F(NoticesTest, TheNewestRequestWinsAndAnOpenWindowKeepsItsList) {
    launchTown();
    // This answer is 30 frames late, so it arrives after the one that the change of language asks
    // for, and would replace it if the newest request did not win.
    serve(R"([{"title":"old"}])", 30);
    session->http.answer(server, 200, R"([{"title":"first"}, {"title":"second"}])");
    setLanguage(LanguagePage::traditionalChinese, false);
    play("wait 1");
    EXPECT_THAT(session->http.requests.back().url, EndsWith("l=cht"));

    hud().openNotices();
    play("step 3; tap btn_close.png; wait 0.3");  // too early
    // The window is still open, so this must not put a second one on top: a single close at the
    // end leads home.
    hud().openNotices();
    serve("[]");
    tap("menu_off.png");
    EXPECT_EQ(count("second"), 2);
    tap("btn_close.png");
    EXPECT_TRUE(hud().isHome());
}

}  // namespace
