/*
 * Drives dialogs in a launched town with scripted taps and waits, and checks when they close, what
 * they block and which picture sheets they hold. A small dialog of the test's own is opened in one
 * of the HUD's containers. Its answer to a request to close can be set from outside, so one class
 * serves every way of leaving. A script then moves time on, and the test reads the container, the
 * recorded sounds or the sheet store. How much time a script lets pass matters, because a dialog
 * that is still growing or closing answers taps differently from one that stands still.
 */
#include <gmock/gmock.h>

#include "engine/action/Actions.h"
#include "engine/sprite/Pictures.h"
#include "kit/Tutorial.h"
#include "services/AudioManager.h"
#include "town/ShopLevels.h"
#include "ui/HudFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using DialogTest = HudFixture;

constexpr auto rareSheet = "plist/1003/OP_1003.plist";

class Gift : public Dialog {
public:
    // Read only when the dialog is asked to close, so a test may still set it after the dialog is
    // on the screen.
    Leave leave = Leave::shrink;

    void init(const std::string& sheet = "") {
        addClosingBackdrop();
        if (!sheet.empty()) lease(sheet);
    }

private:
    // The sound marks that the question was asked. It is played for stay as well, so a dialog that
    // refuses to go is still heard, and ignore alone is silent.
    Leave closing() override {
        if (leave != Leave::ignore) AudioManager::get().playSfx("RECEIVED_SEF");
        return leave;
    }
};

TEST_F(DialogTest, ADialogClosesOnceAndOnlyWhenItStandsStill) {
    launchTown();
    hud().dialogs.open<Gift>(Container::reward);
    engine::Node& dialog = hud().dialogs[Container::reward];
    EXPECT_FALSE(hud().isHome());
    // Three steps are too few for the dialog to finish growing, so this tap must neither close it
    // nor make a sound. The wait then lets it come to rest for the next tap.
    play("sounds; step 3; tap 568 320; wait 0.3");
    EXPECT_TRUE(dialog.visible);
    EXPECT_THAT(namesOf("sounds"), IsEmpty());

    // The second tap falls into the closing. Were it taken too, the pair of sounds would appear
    // twice. RECEIVED_SEF comes first because closing() plays it before the dialog starts to
    // leave.
    play("tap 568 320; tap 568 320; wait 0.3");
    EXPECT_THAT(namesOf("sounds"), ElementsAre("RECEIVED_SEF", "CLOSE_SEF"));
    EXPECT_EQ(dialog.childCount(), 0);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(DialogTest, WhileADialogGrowsItsVeilCoversTheWholeScreenAndDarkens) {
    launchTown();
    const auto greenOfACorner = [&] {
        // Takes the second lowest byte of the first pixel: the shift binds tighter than the mask,
        // so 0x00123456 gives 0x34.
        return session->display->read(engine::Stage::get().drawList()).data[0] >> 8 & 255;
    };
    play("wait 0.5");
    const auto plain = greenOfACorner();
    hud().dialogs.open<Gift>(Container::reward);
    // After two steps the dialog is still small and the button lies outside it. The header stays
    // visible only if the veil already stops taps there.
    play("step 2; tap btn_hide_open.png");
    EXPECT_TRUE(hud().header->visible);
    const auto growing = greenOfACorner();
    play("wait 0.3");
    EXPECT_LT(growing, plain);
    EXPECT_LT(greenOfACorner(), growing);
}

TEST_F(DialogTest, NoTapGoesThroughADialogThatHasNoSizeYet) {
    launchTown();
    hud().dialogs.open<Gift>(Container::reward);
    // No step runs between opening and tapping, so the dialog has not been given its first frame
    // of growth.
    EXPECT_FALSE(*play("tap btn_hide_open.png")["reached"].flag());
    EXPECT_TRUE(hud().header->visible);
}

TEST_F(DialogTest, ATutorialLetsOnlyWhatItExpectsBeClosed) {
    // The first three rows show that page and container both count: in tutorial 2 the lvup
    // container stays open on page 3 and closes on page 4, while status stays open on that same
    // page.
    const struct {
        int tutorial, page;
        Container container;
        bool closes;
    } cases[] = {
        {2, 3, Container::lvup, false}, {2, 4, Container::lvup, true},  {2, 4, Container::status, false},
        {6, 4, Container::lvup, false}, {12, 0, Container::area, true}, {3, 0, Container::setting, true},
    };
    launchTown();
    for (const auto& [tutorial, page, container, closes] : cases) {
        game().currentTutorial = tutorial;
        Tutorial::get().page = page;
        // A row that must not close leaves its dialog behind, so the second row opens its own in a
        // container that is still occupied.
        hud().dialogs.open<Gift>(container);
        play("wait 0.3");
        hud().closeBtnCallback(container);
        play("wait 0.3");
        EXPECT_EQ(hud().dialogs[container].visible, !closes) << "tutorial " << tutorial << ", page " << page;
    }
}

TEST_F(DialogTest, ItsLastDutiesDecideWhetherItLeavesAndWhatFollows) {
    using enum Dialog::Leave;
    // stay and ignore both keep the dialog and call neither callback. The sounds tell them apart:
    // two for stay, none for ignore.
    const struct {
        Dialog::Leave leave;
        const char* heard;
        size_t sounds;
    } cases[] = {{shrink, "closing closed", 2}, {fade, "closing closed", 2}, {stay, "", 2}, {ignore, "", 0}};
    launchTown();
    for (const auto& [leave, expected, sounds] : cases) {
        std::string heard;
        Gift& gift = hud().dialogs.show<Gift>(Container::login);
        gift.leave = leave;
        gift.onClosing = [&] { heard += "closing"; };
        // Whoever continues from onClosed must find the HUD free already, so the order is written
        // into the text that is compared.
        gift.onClosed = [&] { heard += hud().isHome() ? " closed" : " too early"; };
        play("sounds; tap 568 320; wait 0.5");
        EXPECT_EQ(heard, expected);
        EXPECT_EQ(namesOf("sounds").size(), sounds);
    }
}

TEST_F(DialogTest, ADialogThatIsReplacedWhileItClosesGivesBackItsOwnSheetsOnly) {
    launchTown();
    const auto loaded = [] { return engine::Pictures::get().isLoaded(rareSheet); };
    // The first dialog is still closing when the second takes its container, and both lease the
    // same sheet. When the first is gone, its lease must not take the sheet from the second.
    hud().dialogs.show<Gift>(Container::reward, rareSheet).close();
    hud().dialogs.open<Gift>(Container::reward, rareSheet);
    play("wait 0.5");
    EXPECT_TRUE(loaded());
    // No time passes before the check: replacing a closing dialog has to return its lease at once.
    hud().closeBtnCallback(Container::reward);
    hud().dialogs.open<Gift>(Container::reward);
    EXPECT_FALSE(loaded());

    // This load belongs to no dialog, so the end of a dialog that leased the same sheet must leave
    // it loaded.
    engine::Pictures::get().loadSheet(rareSheet);
    hud().dialogs.show<Gift>(Container::reward, rareSheet).closeAtOnce();
    EXPECT_TRUE(loaded());
}

TEST_F(DialogTest, WhatWasPutIntoAContainerBeforehandOutlastsItsOpening) {
    launchTown();
    engine::Node& container = hud().dialogs[Container::area];
    // The reference keeps the node alive even if opening a dialog were to empty the container, so
    // the last check can still ask it.
    const engine::Ref<engine::Node> page = container.add(engine::make<engine::Node>());
    bool called = false;
    container.run(engine::sequence(engine::wait(0.5), engine::call([&] { called = true; })));
    hud().dialogs.open<Gift>(Container::area);
    play("wait 0.6");
    EXPECT_TRUE(called);
    EXPECT_TRUE(page->inScene());
}

}  // namespace
