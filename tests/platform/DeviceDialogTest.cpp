/*
 * Drives the dialogs that stand in for those of the device: consent, alert, name entry and
 * leaderboard. The tests open one through the services, then tap captions or send keys and text as
 * a user would. The fixture is itself the listener for the answers and gathers them in heard,
 * together with touches that get through to the scene. Most answers arrive a frame later, hence
 * the step() after a key or tap.
 */
#include <gmock/gmock.h>

#include "engine/widget/MapView.h"
#include "support/ServicesFixture.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class DeviceDialogs : public ServicesFixture, public UserConsentListener, public DialogListener, public CommonListener {
protected:
    DeviceDialogs() {
        services->game.initInstance();
        services->game.setUserConsentListener(this);
        services->game.setCommonListener(this);
        services->dialogs.setDialogListener(this);
        // Notes the touches that no dialog has kept for itself. Returning Take::no leaves the
        // touch free for others.
        scene().listen({.began = [this](const Touch&) {
            heard.push_back("scene touched");
            return Take::no;
        }});
    }

    void onUserConsentResult(bool consented) override { heard.push_back(consented ? "yes" : "no"); }
    void onClickYes(const char* text) override { heard.push_back(text); }
    void onCommonEvent(const std::string& key, const std::string& value) override { heard.push_back(key + value); }

    // Doubles as a check that the caption is on screen. The assertion leaves only this helper when
    // it fails, so the calling test goes on.
    void tapCaption(const std::string& caption) {
        pass(0.2);
        Vec2 place;
        ASSERT_TRUE(scene().visitFromFront([&](Node& node) {
            place = node.worldBounds().middle();
            return node.describe().text == caption;
        })) << caption;
        tap(place);
        step();
    }
    void type(const std::string& text) { send({.kind = Event::Kind::text, .text = text}); }
    void press(Key key) { send({.kind = Event::Kind::key, .key = key}); }
    void askName() { services->bridge.showNameDialog("", "Name", "OK", "Cancel", "note"); }
    // Holds as long as the scene has no other children. The leaderboard test adds a map and cannot
    // use it.
    bool open() { return scene().childCount() > 0; }

    std::vector<std::string> heard;
};

}  // namespace

TEST_F(DeviceDialogs, ConsentTakesAllTouchesUntilItIsAnsweredByTapOrScript) {
    services->consent.showUserConsentDialog();
    // This tap must not be heard, which is why the first entry in heard has to be "no".
    tap({5, 5});
    tapCaption(LocalizedString("TEXT_CONSENT_NO"));
    services->consent.showUserConsentDialog();
    tapCaption(LocalizedString("TEXT_CONSENT_YES"));
    services->consent.showUserConsentDialog();
    press(Key::back);
    step();
    services->consent.showUserConsentDialog();
    // The script's answer also closes the dialog, so the next tap reaches the scene. That answer
    // and the tap may be noted in either order, hence the unordered comparison.
    device.answer("UserConsent", "0");
    tap({5, 5});
    EXPECT_FALSE(open());
    EXPECT_THAT(heard, testing::UnorderedElementsAre("no", "yes", "no", "no", "scene touched"));
    EXPECT_EQ(heard.front(), "no");
}

TEST_F(DeviceDialogs, AnAlertOpensItsLinkOnlyOnAYes) {
    for (const std::string button : {"later", "go"}) {
        services->bridge.showAlert("key", "title", "message", "later", "go", "https://a.example");
        device.takeCalls();
        tapCaption(button);
        // The comparison is used as a count: one "openURL" after "go", an empty list after
        // "later".
        EXPECT_EQ(device.takeMethods(), std::vector<std::string>(button == "go", "openURL"));
    }
    EXPECT_THAT(heard, ElementsAre("key0", "key1"));
}

TEST_F(DeviceDialogs, ANameMustHaveLettersAndCancellingGivesNone) {
    askName();
    // Ordinary and full-width blanks, then others that cannot be seen, some without width. The
    // texts add up in the field from round to round, and neither Enter nor OK may accept them.
    for (const char* nothing : {"  ", "　　", "\u00a0\u2003\u200b\u2060\u3164"}) {
        type(nothing);
        press(Key::enter);
        tapCaption("OK");
        EXPECT_TRUE(open()) << nothing;
    }
    type("gone");
    press(Key::back);
    step();
    EXPECT_FALSE(open());
    EXPECT_THAT(heard, IsEmpty());

    askName();
    // Backspace removes the x. The blanks at both ends are then cut off, the invisible one
    // included, but the full-width blank between the words stays.
    type("　 さくら　町\u200b x");
    press(Key::backspace);
    press(Key::enter);
    step();
    EXPECT_THAT(heard, ElementsAre("さくら　町"));
    EXPECT_FALSE(open());
    EXPECT_FALSE(stage().typing) << "the keys belong to the scene again";
}

TEST_F(DeviceDialogs, ANameStillBeingComposedIsTakenByAClickAndNotByAKey) {
    for (const std::string button : {"キャンセル", "OK"}) {
        askName();
        send({.kind = Event::Kind::composing, .text = "まち"});
        // While a text is being composed these keys belong to the input method, so they neither
        // confirm nor cancel.
        for (const Key key : {Key::enter, Key::back}) press(key);
        step();
        EXPECT_TRUE(open());
        tapCaption(button);
        EXPECT_FALSE(open());
    }
    EXPECT_THAT(heard, ElementsAre("まち"));
}

TEST_F(DeviceDialogs, TheOldNameStandsThereAndGivesWayToANewOne) {
    services->bridge.presentName = "Old Mill";
    // Enter without typing returns the old name, and typing replaces it whole.
    for (const char* typed : {"", "New Mill"}) {
        askName();
        type(typed);
        press(Key::enter);
        step();
    }
    askName();
    // Moving to the end first keeps the old name, so the s is added to it. The old name is still
    // the one in presentName, not the last one entered.
    press(Key::end);
    type("s");
    press(Key::enter);
    step();
    EXPECT_THAT(heard, ElementsAre("Old Mill", "New Mill", "Old Mills"));
}

TEST_F(DeviceDialogs, ANameIsAsLongAsFitsThePlate) {
    // The limit is width, not number: 24 Latin letters fit, but of 15 kana just 13 remain.
    for (const char* name : {"Willowbrook-on-the-Water", "あいうえおかきくけこさしすせそ"}) {
        askName();
        type(name);
        press(Key::enter);
        step();
    }
    EXPECT_THAT(heard, ElementsAre("Willowbrook-on-the-Water", "あいうえおかきくけこさしす"));
}

TEST_F(DeviceDialogs, ANameThatIsTooLongLosesItsEndAndNothingBetween) {
    const std::string wanted = std::string(20, 'W') + "ill";
    askName();
    // Typed singly because the narrow letters at the end might still fit where another W did not.
    // Once a letter has been refused, later ones must not slip in, so the result holds nothing but
    // W.
    for (const char letter : wanted) type(std::string(1, letter));
    press(Key::enter);
    step();
    EXPECT_THAT(heard, ElementsAre(testing::MatchesRegex("W{10,19}")));
}

TEST_F(DeviceDialogs, TheLeaderboardShowsTheBestScoreAndHoldsTheMapStill) {
    MapView* map = scene().add(make<MapView>(stage().view.size));
    map->maxZoom = 2;
    const auto turnWheel = [&] {
        send({.kind = Event::Kind::wheel, .position = {5, 5}, .notches = 1});
        pass(0.2);
    };
    services->game.initComponent();
    // The lower score comes second and must not replace the best one.
    for (const int score : {1'234'567, 99}) services->game.postLeaderboardScore("money", score);
    services->game.showLeaderboard("money", false);
    turnWheel();
    // The wheel does not reach the map while the leaderboard is open. The same turn zooms once it
    // is closed.
    EXPECT_EQ(map->zoom(), 1);
    tapCaption("1,234,567兆円");
    tapCaption("とじる");
    turnWheel();
    EXPECT_GT(map->zoom(), 1);
}
