/*
 * Plays the sharing of a town photograph from the shutter to the device's answer, and checks what
 * the device is given, whether the mission counts it and how the screen recovers. One helper
 * enters share mode and presses the shutter; the other waits and then expects the HUD to be back
 * and share mode to be over.
 */
#include <filesystem>

#include "engine/files/Files.h"
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "town/GameLanguage.h"
#include "ui/RoomFixture.h"

using namespace engine;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

class Sharing : public RoomFixture {
protected:
    static std::string captureFile() { return Files::get().writableFolder() + "capscreen_1.png"; }

    void pressShutter() {
        openFromFan("btn_menu_share.png");
        play("tap btn_screenshot.png; wait 0.3");
    }

    void expectHudIsBack() {
        play("wait 0.7");
        EXPECT_TRUE(hud().isHome() && hud().header->hideButton->visible && hud().mainLayer->hudShown);
        EXPECT_FALSE(game().shareMode);
    }
};

TEST_F(Sharing, TheShutterOffersTheBareTownAndASuccessCounts) {
    // Outcome and count differ only in the third case: with language zh and country CN an answer
    // of 0 still counts, with country TW it does not.
    const struct {
        const char* device;
        int outcome, counted;
    } cases[] = {{"", 1, 1},
                 {"", 0, 0},
                 {"--device language=zh --device country=CN", 0, 1},
                 {"--device language=zh --device country=TW", 0, 0}};
    for (const auto& [device, outcome, counted] : cases) {
        launchTown(device);
        setLanguage(LanguagePage::japanese, false);
        // The name holds a format specifier on purpose; it must reach the shared text unchanged.
        play("set playername_4 100%d");
        pressShutter();
        for (const Node* node : visibleNodes()) EXPECT_FALSE(dynamic_cast<const Button*>(node));
        play("wait 0.2");
        EXPECT_THAT(lastCall("setGameShareInfo"),
                    ElementsAre(HasSubstr("100%d"), "https://vantreel.example/", "#Vantreel", captureFile()));
        EXPECT_THAT(readFile(captureFile()), HasSubstr("PNG"));
        play(fillIn("answer GameShare %d", outcome));
        expectHudIsBack();
        EXPECT_EQ(mission(83), counted) << device;
    }
}

TEST_F(Sharing, ATownWithoutANameGoesByThatOfItsArea) {
    launchTown();
    pressShutter();
    play("wait 0.2");
    EXPECT_THAT(lastCall("setGameShareInfo"), Contains(HasSubstr(LocalizedString("AREA_NAME", {firstArea - 1}))));
}

TEST_F(Sharing, AFailedCaptureBringsTheHudBackAndALiftedBuildingStands) {
    launchWithShop(1);
    play("tap tile 27; wait 0.4");
    ASSERT_TRUE(game().placement.isMoving);
    // A folder that bears the capture's name, with something inside, keeps the picture from being
    // written there.
    std::filesystem::create_directories(captureFile() + "/in the way");
    pressShutter();
    expectHudIsBack();
    EXPECT_THAT(namesOf("calls"), Not(Contains("showGameShare")));
    EXPECT_EQ(loadLayout(firstArea).size(), 1u);
}

TEST_F(Sharing, TheOldPhotographNeedsItsSeasonAndOneOfItsItems) {
    launchTown();
    play("clock 1625454000; set login_time 2021/7/5");
    game().eventId = SeasonEventId::summer2021;
    for (int items : {0, 1}) {
        // Without an item neither the old picture nor its date may show; with one item both do,
        // hence 0 or 2.
        game().counts.set21Count = items;
        pressShutter();
        EXPECT_EQ(count("UI/vintage_ef.png") + count("2021 7.5"), 2 * items);
        play("wait 0.2; tap btn_back.png");  // the device never answers
        expectHudIsBack();
    }
}

}  // namespace
