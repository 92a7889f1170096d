/*
 * Walks through the screens around the map: the town's buttons and visitors, the status page, the
 * offers, the house ad, the player's room with its records and books, the settings, notices,
 * sharing and the device's dialogs. The helpers at the top serve notices over the scripted network
 * and move a visitor to a wanted side. The tests call up buttons by setting saved times and flags,
 * tap them by picture name, and hand each view to see or read.
 */
#include <filesystem>

#include "ads/BreakTimePanel.h"
#include "ads/house/AdsCrossPromotion.h"
#include "driver/Builder.h"
#include "engine/core/Format.h"
#include "engine/files/Files.h"
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/Books.h"
#include "missions/ShopMissions.h"
#include "platform/desktop/DesktopDialogs.h"
#include "platform/dialog/DeviceDialog.h"
#include "platform/dialog/DeviceWords.h"
#include "services/ConsentManager.h"
#include "services/Game.h"
#include "support/engine/TestsFolder.h"
#include "tour/Tour.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "ui/UILayer.h"
#include "ui/room/BookEntries.h"
#include "ui/room/Gifts.h"

using namespace engine;

namespace {

constexpr auto closeButton = "btn_close.png", otherTab = "btn_tab_off.png";

// Something of every kind, in the tour's own words.
std::string someNotices() {
    std::string list;
    for (int id = 0; const char* type : {"important", "event", "info", "info", "event", "info"}) {
        // The id is raised while the words are fetched, so the first notice has the words 16 and
        // the id 1, the sixth the words 21 and the id 6.
        const std::string words = LocalizedString("NEWS", {16 + id++});
        // In a raw string the backslashes reach the JSON as they stand, so the parsed desc holds a
        // backslash and an n, not a line break, and then the link's words in quotes. The words are
        // put in unescaped and must hold no quote or line break of their own.
        list += fillIn(R"(%s{"id":"%d", "type":"%s", "date":"2021/12/24", "title":"%s", "link":"https://a.test/",
                           "image":"https://a.test/picture.png", "desc":"%s\\n\"linktext\"\"%s\""})",
                       list.empty() ? "" : ",", id, type, words, words, LocalizedString("TEXT_APP_NAME"));
    }
    return "[" + list + "]";
}

void serveNotices(Session& session) {
    // Both answers have to be in place before loadInfoJson asks. The second is the picture that
    // every notice names.
    session.http.answer("/ad/ios/vantreel/info.php", 200, someNotices());
    session.http.answer("/picture.png", 200, Files::get().read("share/share_ja.png"));
    GameFixture::hud().notices.loadInfoJson();
}

// Lets it come again until it stands at that side of the screen's middle.
void bringTo(GoodGimmick& visitor, Vec2 side) {
    // Hiding and showing gives the visitor a new place. Its offset from the middle, taken at
    // height 250, must have the signs of `side`: for the upper left, an offset of (-40, 30) gives
    // 40 and 30 and fits, while an offset of zero fits no side. After 100 tries the test is marked
    // as failed but goes on.
    for (int tries = 0; tries < 100; ++tries) {
        visitor.hideGoodGimmick();
        visitor.showGoodGimmick();
        const Vec2 at = visitor.children().at(0)->position - Vec2{Game::SCREEN_CENTER.x, 250};
        if (at.x * side.x > 0 && at.y * side.y > 0) return;
    }
    ADD_FAILURE() << "it never comes there";
}

// Only the signs count, and y grows upward.
constexpr Vec2 upperLeft{-1, 1}, upperRight{1, 1}, lowerRight{1, -1};

TEST_P(Tour, PlainTown) {
    enterGrownTown();
    makeRoomFor({items::blueHydrangeaBush, items::snowCannon});  // they bring the buttons for rain and snow
    hud().mainLayer->changeArea();
    serveNotices(*session);
    addMiniMission(55);
    for (int id = 8; id <= 13; ++id) game().addNews(id);
    tap("btn_menu_open.png");
    see("town-fan");
    play("set see_event_4 1");  // its banner
    game().eventId = SeasonEventId::firstAnniversary;
    // Made anew after the change of event, so that the footer is that of the anniversary.
    hud().createFooter();
    tap("user_girl.png");
    see("town-anniversary");
    // The button tapped below has to come up by itself once its time is at 0, hence the wait. The
    // offers in the later tests are called up in the same way.
    play("area 10; set pearl_video_time 0; wait 5.1");
    see("town-island", 1);
    tap("btn_perlfood_01.png");
    see("offer-pearls");
}

TEST_P(Tour, Visitors) {
    enterTown(8);
    serveNotices(*session);
    game().eventId = SeasonEventId::christmas2021;
    for (int id = 8; id <= 13; ++id) game().addNews(id);
    play("set video_type 1; set video_time 0; set circus_video_time 0; wait 5.1");
    for (const auto& [name, side] : {std::pair{"left", upperLeft}, {"upper", upperRight}, {"lower", lowerRight}}) {
        // Out of the way while the other visitor is moved about, and back before the picture, so
        // each view has both.
        hud().santaGimmick->hideGoodGimmick();
        bringTo(*hud().happyGimmick, side);
        hud().santaGimmick->showGoodGimmick();
        see(fillIn("visitor-%s", name), 0.8);
    }
    enterTown(8, "set tutoral_5 0; set Good_Gimmick_Time 0");
    see("visitor-lesson", 1.5);
}

TEST_P(Tour, StatusPage) {
    enterTown(0);
    for (int level = 0; level <= maxTownLevel; ++level) {
        game().progress.townLv = level;
        // The order counts: areasOfLevel goes by the level just set, and setTarget follows when
        // both values stand.
        game().progress.openAreaCount = game().progress.areasOfLevel();
        game().setTarget();
        hud().showPlayerStatus();
        play("wait 0.25");
        // Every level is opened, but only 0, 17, 18 and the highest get a picture. The cast is
        // there because std::array deduces its type from elements that are all alike.
        isIn(level, std::array{0, 17, 18, int(maxTownLevel)}) ? see(fillIn("status-%02d", level)) : read();
        closeDialogs();
    }
}

TEST_P(Tour, Offers) {
    enterTown(8);
    const auto open = [this](const std::string& picture) {
        play("set video_time 0; set circus_video_time 0; wait 5.1");
        tap(picture);
    };
    open("movie_trigger_tindonya_1.png");
    see("offer-band");
    tap("btn_ad_gift.png");
    see("offer-gift");
    tap("missing_plist/btn_recive.png");
    // Lets the dialog go before the next trigger is looked for.
    play("wait 0.6");
    open("movie_trigger_baloon_1.png");
    see("offer-balloon");
    tap(closeButton);
    play("wait 0.6");
    // Tapped without another reset: the call for the balloon has set circus_video_time to 0 as
    // well, so this trigger is up already.
    tap("btn_admovie_circus_01.png");
    see("offer-circus");
}

TEST_P(Tour, OffersOfVideos) {
    // With an ads config and an ad reported ready, the triggers of the test above lead to offers
    // of a video.
    enterTown(8, "", testFile("ads/config.json"));
    for (const char* trigger :
         {"movie_trigger_tindonya_1.png", "movie_trigger_baloon_1.png", "btn_admovie_circus_01.png"}) {
        play("ad ready; set video_time 0; set circus_video_time 0; wait 5.1");
        tap(trigger);
        see(fillIn("video-%s", trigger));
        tap("btn_movie_info.png");
        see("video-help");
        // The first tap closes the help, the second the offer beneath it.
        tap(closeButton);
        tap(closeButton);
        play("wait 0.6");
    }
}

TEST_P(Tour, HouseAdAndBreak) {
    enterTown(8);
    // Served before the request: the list names the address of the picture, which is then fetched
    // in its turn.
    session->http.answer("/list", 200, R"({"App1":{"img":"https://a.test/large.png"}})");
    session->http.answer("/large.png", 200, Files::get().read("UI/bg_01.png"));
    AdsCrossPromotion promotion(1);
    promotion.request("https://a.test/list");
    photograph("house-ad", 0.6);
    EXPECT_EQ(count(inLanguage("ad/ad_frame.png")), 1);
    tap("loading/btn_close.png");
    // Hung on the hud's parent, so the panel is a sibling of the hud and not a part of it.
    hud().parent()->add(make<BreakTimePanel>(), 10)->open();
    see("break-time");
}

TEST_P(Tour, RoomAndRecords) {
    enterGrownTown("set tutoral_13 0");
    // This total of 13 digits leaves the records unranked. The 28 digits set further down bring a
    // rank.
    play("set all_money 1234567890123; set all_use_money 8765432109876543210987654321");
    hud().openRoom();
    see("room-first-visit", 0.8);
    tap(closeButton);
    see("room");
    EXPECT_EQ(count(inLanguage("news.png")), 0) << "they would cover the gifts";
    for (int gift = 0; gift < giftCount; ++gift) {
        tap(giftFrame(gift, gift == 1 || gift == 9 ? 'l' : 'r'));
        gift == 0 || gift == 7 ? see(fillIn("room-gift-%d", gift)) : read();
        tap(closeButton);
    }
    tap("btn_record_01.png");
    see("records-unranked");
    tap(otherTab);
    see("room-settings");
    const std::string copy = Game::get().getGameCenterAccountInfo("folder") + "CloudDataJsonString.json";
    // A folder under the very name of the copy, and not an empty one, makes the first save fail,
    // as no file can take its place. The loop then removes it, so the second save succeeds, and
    // clears that copy away too.
    std::filesystem::create_directories(copy + "/in the way");
    for (const auto& [name, title] : {std::pair{"failed", "FAIL"}, {"saved", "SUCCESS"}}) {
        tap("btn_data_save_off.png");
        see(fillIn("cloud-%s", name), 0.6);
        EXPECT_EQ(count(LocalizedString(fillIn("CLOUD_SAVE_%s_TITLE", title))), 1);
        tap(closeButton);
        std::filesystem::remove_all(copy);
    }
    tap(closeButton);
    tap("btn_back.png");

    play("set all_money 8765432109876543210987654321");
    // The room is left and opened again, for the records to be built from the new total.
    hud().openRoom();
    play("wait 0.6");
    tap("btn_record_01.png");
    see("records-ranked");
    tap("btn_show_off.png");
    see("device-score");
}

TEST_P(Tour, Encyclopedia) {
    constexpr const char* tabs[] = {"people", "animal", "area_limited_gift", "area_limited_gimmick",
                                    "hindrance_gimmick"};
    enterGrownTown();
    // The books are filled before the room is opened, so that the lists are seen with all their
    // entries.
    for (int book = 0; book < Book::count; ++book)
        for (const BookEntry& entry : entriesOfBook(book)) addBook(book, entry.id);
    hud().openRoom();
    play("wait 0.6");
    tap("btn_databook.png");
    seeAllOfList("book-shops");
    tap("btn_designchange_off.png");
    see("book-designs");
    // The shops are up when the book opens and need no tap. For the other tabs one name makes both
    // the button and the view: "people" taps btn_people_off.png and is seen as book-people.
    for (const char* tab : tabs) {
        tap(fillIn("btn_%s_off.png", tab));
        seeAllOfList(fillIn("book-%s", tab));
    }
}

TEST_P(Tour, SettingsAndNotices) {
    enterTown(8);
    hud().createSetting(0);
    see("settings");
    // The argument picks the page: 0 gave the settings, 1 gives the help.
    hud().createSetting(1);
    see("help-operation");
    for (const char* category : {"shop", "townmat", "facility"}) {
        tap(fillIn("btn_help_%s_off.png", category));
        see(fillIn("help-%s", category));
    }
    closeDialogs();
    serveNotices(*session);
    // A few frames for the answers to arrive before the button is tapped.
    play("step 3");
    tap("btn_info.png");
    see("notices");
}

TEST_P(Tour, SharingAndTheDevice) {
    enterTown(8);
    // Dismissing at the end matters, as several dialogs share a key: if the first GameShare stayed
    // up, isShown would hold for the next even when that one never opened.
    const auto seeDialog = [this](const std::string& name, std::string_view key) {
        EXPECT_TRUE(DeviceDialog::isShown(key)) << name;
        see("device-" + name);
        DeviceDialog::dismiss(key);
    };
    hud().createShare(0);
    see("share");
    tap("btn_screenshot.png");
    // The break after the folder puts the file's name on a line of its own.
    const std::string path = "/home/somebody/Pictures/Vantreel/\nvantreel-20211224-183000.png";
    sayHowSharingWent(false, path);
    seeDialog("picture-lost", "GameShare");
    sayHowSharingWent(true, path);
    seeDialog("picture-saved", "GameShare");
    // A failure too, but with the reason and a folder where the path stood before.
    sayHowSharingWent(false, deviceWords().needsFullPath + std::string("Pictures/My towns/"));
    seeDialog("picture-refused", "GameShare");
    tap("btn_back.png");

    sayThereIsNoAddress();
    seeDialog("no-address", "NoAddress");
    tap("btn_namechange.png");
    seeDialog("name", "name");
    ConsentManager::get().showUserConsentDialog();
    seeDialog("consent", "UserConsent");
    play("set KEY_SOCIAL_MEDIA_PROMOTION_TIME 1");
    Game::get().showSocialMediaPromotion();
    seeDialog("invitation", "SocialMedia");
    for (const std::string trouble : {"IN_USE", "OTHER_KEY", "UNREACHABLE", "FAILING", "RECOVERED", "INCOMPLETE"}) {
        // The trouble itself is not brought about; its dialog is built here from the app's words.
        // The name is both the key and the end of the text's name, so IN_USE shows
        // TEXT_SAVE_IN_USE.
        DeviceDialog::show({.key = trouble,
                            .title = LocalizedString("TEXT_NOTICE"),
                            .message = LocalizedString("TEXT_SAVE_" + trouble),
                            .yes = LocalizedString("TEXT_OK")});
        seeDialog("save-" + trouble, trouble);
    }
}

}  // namespace
