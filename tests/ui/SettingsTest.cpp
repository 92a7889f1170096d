/*
 * Drives the settings dialog with played input and checks what it changes: volumes, language, help
 * pages, outgoing links and the clearing of an area. The first fixture opens the dialog from the
 * fan over the map or from inside a room; the second lifts a building and brings up the question
 * whether to empty the area. Tests send text commands, then read back nodes on the screen,
 * recorded sounds and device calls, or the state found after a kill. A town has to be launched
 * before either way of opening works.
 */
#include "engine/widget/Slider.h"
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"
#include "ui/RoomFixture.h"

using namespace engine;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

namespace {

class SettingsTest : public RoomFixture {
protected:
    void openOverMap() {
        openFromFan("btn_menu_setting.png");
        play("wait 0.2");
    }
    // The first picture differs by language, so its name goes through inLanguage and follows
    // whatever language is set at that moment.
    void openInRoom() {
        enterRoom();
        tap(inLanguage("btn_record_01.png"));
        tap("btn_tab_off.png");
    }

    // Both volume sliders use one picture, so only their place in the list tells them apart:
    // effects first, music last. The dialog must be open, since back() needs a list that is not
    // empty and the cast checks nothing.
    static Slider& musicSlider() { return *static_cast<Slider*>(visibleNodes("UI/soundbar_base.png").back()); }
};

TEST_F(SettingsTest, AVolumeSoundsWhileItIsDraggedAndIsStoredWhenLetGo) {
    // The first case is killed with the finger still down, so the dialog shows 100 afterwards. The
    // other two let go first and find their 37 or 53 again.
    for (const auto& [percent, letGo] : {std::pair{37, false}, {37, true}, {53, true}}) {
        launchTown();
        openOverMap();
        const Rect bar = musicSlider().worldBounds();
        // The touch point is a share of the bar's width: on a bar 200 wide, 37 percent lies 74
        // from its left edge.
        const std::string at = fillIn("0 %f %f", bar.x + bar.w * float(percent) / 100, bar.middle().y);
        play("down " + at + "; step");
        // The volume is read before the finger lifts, so it has to follow the drag itself. The
        // effects stay at 1 because only the music slider was touched.
        EXPECT_FLOAT_EQ(AudioManager::get().getBgmVolume(), float(percent) / 100);
        EXPECT_EQ(AudioManager::get().getSfxVolume(), 1);
        if (letGo) play("up " + at + "; step");
        play("kill; wait 1.7");
        openOverMap();
        EXPECT_EQ(musicSlider().percent(), letGo ? percent : 100);
    }
}

TEST_F(SettingsTest, TheEffectsAreHeardAsTheyWereSetWhenTheirSliderIsLetGo) {
    launchTown();
    openOverMap();
    const Vec2 middle = visibleNodes("UI/soundbar_base.png").front()->worldBounds().middle();
    // Half a second of holding must stay silent; the one sound comes with the release. The middle
    // of the bar stands for 0.5.
    play(fillIn("sounds; down 0 %f %f; wait 0.5", middle.x, middle.y));
    EXPECT_THAT(namesOf("sounds"), IsEmpty());
    play(fillIn("up 0 %f %f; step", middle.x, middle.y));
    EXPECT_THAT(namesOf("sounds"), ElementsAre("BTN_SEF"));
    EXPECT_FLOAT_EQ(AudioManager::get().getSfxVolume(), 0.5f);
}

TEST_F(SettingsTest, ALanguageRedrawsTheWindowAndWhatLiesBehindAndStays) {
    launchTown();
    openOverMap();
    tap("btn_english_s_off.png");
    // Each of the three is expected once, so the sum is 3: the dialog's text, the chosen language
    // button and the town name behind the dialog.
    EXPECT_EQ(count("Sound") + count("btn_english_s_on.png") + count("en/erea_townname_new.png"), 3);
    EXPECT_EQ(count("en/btn_menu_setting.png") + count("btn_menu_close.png"), 2);

    // Nothing sets the language again after the restart, so the English caption below shows that
    // the choice was stored.
    play("kill; wait 1.7");
    openInRoom();
    EXPECT_EQ(count("Cloud save"), 1);
    tap("btn_ch1_off.png");
    EXPECT_EQ(count("sh/btn_mail_off.png") + count("sh/btn_databook.png") + count("sh/erea_townname_new.png"), 3);
    EXPECT_EQ(count("btn_twitter.png") + count("btn_fb.png"), 0);
    tap("btn_close.png");
    leaveRoom();
    EXPECT_TRUE(hud().isHome());
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(SettingsTest, TheHelpHasItsRowsOnThePageInEveryLanguage) {
    const std::pair<const char*, int> categories[] = {{"operation", 6}, {"shop", 5}, {"townmat", 3}, {"facility", 6}};
    launchTown();
    for (int language = 0; language < 4; ++language) {
        setLanguage(language, false);
        hud().createSetting(1);
        for (const auto& [category, rows] : categories) {
            // The dialog opens on the first category, whose tab therefore needs no tap. This
            // compares pointers, not text, which works because both sides come from the same
            // array.
            if (category != categories[0].first) tap(inLanguage(fillIn("btn_help_%s_off.png", category)));
            const Node& page = *visibleNodes("UI/backframe.png").at(0);
            std::vector<Rect> texts;
            for (const Ref<Node>& row : page.children()) {
                if (row->describe().text.empty()) continue;
                EXPECT_TRUE(liesIn(row->bounds(), {{}, page.size()})) << row->describe().text;
                // Two rows may share less than one square unit, which forgives rounding at their
                // edges: an overlap of 200 by 0.004 is 0.8 and passes, 200 by 0.01 is 2 and fails.
                for (const Rect& other : texts)
                    EXPECT_LT(other.cutTo(row->bounds()).h * other.cutTo(row->bounds()).w, 1);
                texts.push_back(row->bounds());
            }
            EXPECT_EQ(std::ssize(texts), rows) << category;
        }
    }
}

TEST_F(SettingsTest, EachLinkLeadsToItsAddress) {
    launchTown();
    // Each setting holds its own name as its value, so the address that reaches the device tells
    // which setting it was built from.
    for (const char* name : {"social.page", "social.page_china", "support.mail", "server.host", "store.host"})
        session->settings.set(name, name);
    setLanguage(LanguagePage::english, false);
    openInRoom();
    // The order matters. The row without a method only switches the language, and the rows after
    // it rely on that: the same help button leads to code_android.php before it and to
    // code_chs.php after it.
    const struct {
        const char *button, *method, *start;
    } links[] = {{"en/btn_mail_off.png", "showGameShareMail", "support.mail"},
                 {"en/btn_review_off.png", "openURL", "https://store.host/store/"},
                 {"missing_plist/official_twitter.png", "openURL", "social.page"},
                 {"btn_fb.png", "showFB", "https://vantreel.example/community"},
                 {"btn_data_help_off.png", "openURL", "https://server.host/app/code_android.php"},
                 {"btn_twitter.png", "setGameShareInfo", "share/share_ja.png"},
                 {"btn_ch1_off.png"},
                 {"missing_plist/btn_weibo_setting.png", "openURL", "social.page_china"},
                 {"btn_data_help_off.png", "openURL", "https://server.host/app/code_chs.php"}};
    for (const auto& [button, method, start] : links) {
        tap(button);
        if (method) {
            EXPECT_THAT(lastCall(method), Contains(StartsWith(start))) << button;
        }
    }

    launchTown("--device china=1");
    openInRoom();
    EXPECT_EQ(count(inLanguage("btn_data_save_off.png")), 0);
    tap("btn_watch_everyone_towns.png");
    EXPECT_THAT(lastCall("showTwitterWithSearch"), ElementsAre("#Vantreel"));
}

TEST_F(SettingsTest, ALinkWithoutAnAddressIsDimAndNoLessonPraisesIt) {
    constexpr auto button = "btn_watch_everyone_towns.png", caption = "balloon_watchtown.png";
    // The address is set before the dialog opens. With it the button and its caption are plain
    // white and a tap starts the lesson; without it both are tinted and the tap leaves the lesson
    // unstarted.
    for (const bool known : {false, true}) {
        launchTown("", {TutorialId::seeTheTown});
        if (known) session->settings.set("social.search", "https://search.test/?q=");
        openOverMap();
        for (const char* picture : {button, caption})
            EXPECT_EQ(visibleNodes(picture).at(0)->color == white, known) << picture;
        tap(button);
        EXPECT_EQ(game().currentTutorial == TutorialId::seeTheTown, known);
    }
}

class AreaResetTest : public RoomFixture {
protected:
    // With a building lifted, as it is when the button shows.
    void ask() {
        // Two areas are filled so that the one left behind can serve as a control: area 4 is
        // emptied later, while the saved layout of area 2 must stay as it is.
        launchWithShop(1, "set townLv 23");
        play("area 2; fill 1; area 4; fill 2; step");
        otherArea = loadLayout(2);
        const auto shop = std::ranges::find(game().builds, int(BuildType::shop), &Build::getType);
        // The ASSERT macros return from the function they stand in, which is why this helper has
        // to be void.
        ASSERT_NE(shop, game().builds.end());
        play(fillIn("tap tile %d; wait 0.5", shop->getLocation()));
        ASSERT_TRUE(game().placement.isMoving);
        tap("btn_allremove.png");
    }

    Layout otherArea;
};

TEST_F(AreaResetTest, TheAreaIsEmptyAtTheTapAndStaysSo) {
    ask();
    const int gold = game().getMyGold();
    const TrillionNumber money = game().getMyMoney();
    // No time passes between the tap and the checks, so the area must be empty at once. Gold has
    // to match exactly, while money may only have grown, as the town can earn.
    play("tap UI/btn_yes.png");
    EXPECT_EQ(game().getBuildPileSize(), 0);
    EXPECT_EQ(game().getMyGold(), gold);
    EXPECT_GE(game().getMyMoney(), money);
    // One step is all the game gets before it is killed, so the empty area must have been saved by
    // then.
    play("step; kill; wait 1.7");
    EXPECT_EQ(game().getBuildPileSize(), 0);
    EXPECT_EQ(loadLayout(2), otherArea);
}

TEST_F(AreaResetTest, ClosingChangesNothingAndTheWalkEndsWithAWayOut) {
    ask();
    const int built = game().getBuildPileSize();
    tap("btn_close.png");
    EXPECT_EQ(game().getBuildPileSize(), built);

    tap("btn_allremove.png");
    // The way out stays hidden during the walk and has to appear between 11.7 and 11.9 seconds
    // after the tap.
    play("sounds; tap UI/btn_yes.png; wait 11.7");
    EXPECT_EQ(count("btn_close.png"), 0);
    play("wait 0.2");
    auto sounds = namesOf("sounds");
    std::erase(sounds, "NEWS_SEF");  // the town lives on meanwhile
    // A festival tower has stood there, which has a tune of its own.
    EXPECT_THAT(sounds, ElementsAre("AREA_BGM4", "CLEAR_SEF_1", "CLEAR_SEF_1", "CLEAR_SEF_1", "CLEAR_SEF_2"));
    tap("btn_close.png");
    EXPECT_TRUE(hud().isHome());
}

}  // namespace
