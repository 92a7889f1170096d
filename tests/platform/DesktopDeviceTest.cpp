/*
 * Exercises the desktop stand of the bridge: opening addresses, dialogs, sharing pictures, the
 * cloud folder, starting programs and notifications. Calls go into CommonFunction, which reaches
 * DesktopDevice. Programs it wants to start land in launched instead of running, and answers to
 * the game land in Answers. HOME points into the test's own data folder, so the user's real
 * folders stay untouched.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <future>

#include "platform/CommonFunction.h"
#include "platform/LocalGameServices.h"
#include "platform/desktop/DesktopDevice.h"
#include "platform/desktop/Folders.h"
#include "support/engine/EngineFixture.h"
#include "support/engine/Variable.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Command = std::vector<std::string>;

class Desktop : public EngineFixture {
protected:
    // Hears the common callback, which is a plain function.
    struct Answers : Service<Answers> {
        std::vector<std::string> lines;
    };

    Desktop() {
        // The lambda has no captures and so cannot use the fixture's members. It finds the list
        // through Answers::get().
        bridge.setCommonCallback([](const std::string& key, const std::string& value) {
            Answers::get().lines.push_back(key + "=" + value);
        });
    }

    // The scene holds nothing touchable of its own here, so a touchable node means a dialog. The
    // pause gives a dialog time to come or go.
    bool showsDialog() {
        pass(0.3);
        return scene().visitFromFront([](Node& node) { return node.touchable(); });
    }

    void tapTheButton() {
        pass(0.2);
        Vec2 place;
        // The visit stops at the first node for which the lambda returns true, so place ends as
        // the middle of the frontmost touchable node.
        scene().visitFromFront([&](Node& node) {
            place = node.worldBounds().middle();
            return node.touchable();
        });
        tap(place);
    }

    std::string home() const { return data.path() + "home/"; }

    // The user's folders are those of this test.
    Variable home_{"HOME", home()}, config_{"XDG_CONFIG_HOME", ""}, data_{"XDG_DATA_HOME", ""};
    // Declared before device, whose launcher writes into it.
    std::vector<Command> launched;
    DesktopDevice device{[this](const Command& command) {
        launched.push_back(command);
        // Reports a successful start, though nothing runs.
        return true;
    }};
    CommonFunction bridge;
    Answers answers;
};

}  // namespace

TEST_F(Desktop, OpensOnlyWebAndMailAddresses) {
    // None of these may reach xdg-open: other schemes, program options, plain paths, an empty
    // text, web addresses without a host, and blanks inside or in front.
    for (const char* address : {"file:///etc/passwd", "intent:x", "javascript:alert(1)", "--help", "/bin/sh", "",
                                "https://", "https:///no/host", "http://a.test/ b", " https://a.test"}) {
        bridge.openURL(address);
    }
    // Without a search address in the settings there is nothing to open.
    bridge.showTwitterWithSearch("#town");
    EXPECT_THAT(launched, IsEmpty());

    settings.set("social.search", "https://search.test/?q=");
    bridge.showTwitterWithSearch("#town");
    bridge.showFB("https://a.test/?x=$(id)`id`&y='\"\\%20z");
    bridge.showGameShareMail("help@a.test?bcc=x", "a&b", "line\n");
    // Characters with a meaning to a shell arrive percent-encoded, while the %20 that was already
    // there is not encoded twice. In the mail the recipient's ? becomes %3F, so bcc stays part of
    // the address and does not turn into a header.
    EXPECT_THAT(launched, ElementsAre(Command{"xdg-open", "https://search.test/?q=%23town"},
                                      Command{"xdg-open", "https://a.test/?x=%24%28id%29%60id%60&y=%27%22%5C%20z"},
                                      Command{"xdg-open", "mailto:help@a.test%3Fbcc%3Dx?subject=a%26b&body=line%0A"}));
}

TEST_F(Desktop, SaysSoWhenNobodyHasFilledInAnAddress) {
    // Addresses that are empty, lack a host or still end in .example, and a search without a
    // setting, all lead to a message instead of a browser.
    const std::function<void()> deadEnds[] = {
        [&] { bridge.openURL(""); },
        [&] { bridge.openURL("https:///app/code_android.php"); },
        [&] { bridge.showFB("https://vantreel.example/community"); },
        [&] { bridge.showGameShareMail("", "subject", "body"); },
        [&] { bridge.showGameShareMail("help@vantreel.example", "subject", "body"); },
        [&] { bridge.showWeiboWithSearch("#town"); }};
    for (const auto& follow : deadEnds) {
        follow();
        EXPECT_TRUE(showsDialog());
        tapTheButton();
        // The message must be gone after one tap, otherwise the next round would find this one and
        // pass wrongly.
        EXPECT_FALSE(showsDialog());
    }
    EXPECT_THAT(launched, IsEmpty());

    // An alert that exists for its link is left out when the link leads nowhere. One that came
    // without a link is shown as usual.
    bridge.showAlert("SocialMedia", "title", "come", "no", "yes", "https://vantreel.example/community");
    EXPECT_FALSE(showsDialog());
    bridge.showAlert("Plain", "title", "no link", "", "ok", "");
    EXPECT_TRUE(showsDialog());
}

TEST_F(Desktop, AsksForConsentOnlyWhereAdsWouldUseIt) {
    const auto ask = [&] { bridge.showUserConsentDialog("title", "message", "yes", "no"); };
    ask();
    EXPECT_FALSE(showsDialog());
    // Without an ads key the question is answered with no at once, and nobody is asked.
    EXPECT_THAT(answers.lines, ElementsAre("UserConsent=0"));

    settings.set("ads.key", "key");
    ask();
    EXPECT_TRUE(showsDialog());
    // Still the single answer from before: with a key, nothing is reported until the user decides.
    EXPECT_EQ(answers.lines.size(), 1u);
}

TEST_F(Desktop, TheCloudCopyOutlivesTheDataFolderAlsoOneThatLayInside) {
    const std::string old = userDataFolder("game") + "cloud/";
    writeFile(old + "town.json", "old");
    writeFile(old + "player/scores.json", "scores");
    // The first call for the folder brings over what lay inside the data folder, subfolders
    // included.
    EXPECT_EQ(readFile(cloudFolder("game") + "town.json"), "old");

    writeFile(cloudFolder("game") + "town.json", "new");
    // Must not put the old copy back over the new one.
    cloudFolder("game");  // the next start
    std::filesystem::remove_all(userDataFolder("game"));
    EXPECT_EQ(readFile(cloudFolder("game") + "town.json"), "new");
    EXPECT_EQ(readFile(cloudFolder("game") + "player/scores.json"), "scores");
}

TEST_F(Desktop, SharesBySavingThePictureAndSaysWhenItCannot) {
    writeFile(data.path() + "shot.png", "picture");
    bridge.setGameShareInfo("text", "", "#tag", data.path() + "shot.png");
    bridge.showGameShare();
    tapTheButton();
    EXPECT_EQ(readFile(home() + "Pictures/Vantreel/vantreel-20210101-090000.png"), "picture");

    // The first folder would have to lie inside shot.png, which is a file. The second is a
    // relative path. Both must end in a message and the answer 0, with nothing created.
    for (const std::string& wrong : {data.path() + "shot.png/no folder", std::string("pictures of a town")}) {
        settings.set("share.folder", wrong);
        bridge.showGameShare();
        pass(0.5);
        tapTheButton();
        EXPECT_FALSE(std::filesystem::exists(wrong));
    }
    EXPECT_THAT(answers.lines, ElementsAre("GameShare=1", "GameShare=0", "GameShare=0"));
}

TEST_F(Desktop, PicturesGoWhereTheUserKeepsHis) {
    // The content of user-dirs.dirs and the folder expected from it. An absent entry, the bare
    // home folder and a relative path fall back to ~/Pictures. The last case has escaped quotes, a
    // closing slash, a trailing remark and a commented-out line that must not win.
    const struct {
        const char *lines, *folder;
    } cases[] = {
        {"", "~/Pictures/Vantreel/"},
        {R"(XDG_PICTURES_DIR="$HOME/Bilder")", "~/Bilder/Vantreel/"},
        {R"(XDG_PICTURES_DIR="$HOME/")", "~/Pictures/Vantreel/"},
        {R"(XDG_PICTURES_DIR="relative")", "~/Pictures/Vantreel/"},
        {"XDG_MUSIC_DIR=\"/m\"\nXDG_PICTURES_DIR=\"/mnt/\\\"my\\\" 画像/\" # new\n#XDG_PICTURES_DIR=\"/old\"\n",
         "/mnt/\"my\" 画像/Vantreel/"},
    };
    const auto expect = [&](std::string folder, const char* why) {
        // Replaces the two characters "~/", because home() already ends with a slash.
        if (folder.starts_with('~')) folder.replace(0, 2, home());
        EXPECT_EQ(pictureFolder(), folder) << why;
    };
    for (const auto& c : cases) {
        writeFile(home() + ".config/user-dirs.dirs", c.lines);
        expect(c.folder, c.lines);
    }
    // A folder from the settings goes before user-dirs.dirs and is used as it is, without a
    // subfolder for the game.
    settings.set("share.folder", "~/towns");
    expect("~/towns/", "settings");
    settings.set("share.folder", "~");
    expect("~/", "the user's folder");
}

TEST_F(Desktop, ACloudFolderIsTheUsersOrAFullPathOrRefused) {
    settings.set("cloud.folder", "~/Cloud");
    EXPECT_EQ(cloudFolder("game"), home() + "Cloud");

    settings.set("cloud.folder", "cloud of a town");
    LocalGameServices services(cloudFolder("game"));
    services.signIn();
    // Saving is tried on purpose: even then the relative folder must not appear in the working
    // directory. The account's folder field tells the user what is wrong.
    services.saveGameData("town", "x", [](const std::string&) { return ""; });
    EXPECT_FALSE(std::filesystem::exists("cloud of a town"));
    EXPECT_THAT(services.accountField("folder"), testing::EndsWith("full path of this folder: cloud of a town/"));
}

TEST_F(Desktop, AProgramGetsItsArgumentsAsTheyAre) {
    // A shell would split this name at the blank and the semicolon and run the part in brackets.
    // The file appears under its full name only if the argument is passed on whole.
    const std::string file = data.path() + "a b;$(c)";
    ASSERT_TRUE(launchProgram({"touch", file}));
    // launchProgram() does not wait for the program to finish, so the file is looked for every 10
    // milliseconds, up to 6000 times or about a minute.
    for (int i = 0; i < 6000 && !std::filesystem::exists(file); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_TRUE(std::filesystem::exists(file));
    EXPECT_FALSE(launchProgram({data.path() + "no program"}));
}

TEST(DesktopNotification, ComesWithoutFramesAndOnlyWhenDue) {
    using namespace std::chrono_literals;
    // A promise takes one value. A second notification would make set_value() throw.
    std::promise<Command> shown;
    DesktopNotifications notifications([&](const Command& command) {
        shown.set_value(command);
        return true;
    });
    // Scheduled first although due much later, so it must not hold up the one after it.
    notifications.schedule("later", "later", 1000s, 0s);
    notifications.schedule("now", "-now", 0s, 0s);

    std::future<Command> command = shown.get_future();
    ASSERT_EQ(command.wait_for(60s), std::future_status::ready);
    // The "--" ends the options, so a text that begins with a dash is shown as text.
    EXPECT_THAT(command.get(), ElementsAre("notify-send", "--", "-now"));
    EXPECT_THAT(notifications.keys(), ElementsAre("later"));
}
