/*
 * Drives the town with scripted play commands and compares node counts, buttons, saved flags and
 * sounds with what should follow. The tests set an item, event, fever or night, let some time run,
 * and only then look, since the effects appear in later steps. Changing area, zoom or clock
 * afterwards shows when an effect must stop or come back.
 */
#include "ui/weather/Weather.h"

#include <gmock/gmock.h>

#include "map/MainLayer.h"
#include "missions/Recipes.h"
#include "town/ItemNames.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;
using testing::Contains;
using testing::Not;
using testing::StartsWith;

namespace {

class WeatherTest : public HudFixture {
protected:
    // The layout is saved before the kill, so the relaunched town loads the item on tile 27
    // instead of having it placed by taps.
    void launchWith(Item item) {
        launchTown();
        saveLayout(firstArea, {{item, 27}});
        play("step; kill");
        passSplash();
        play("step 2");
    }
    static int pieces(Weather::Kind kind) { return hud().weather->layers[kind]->childCount(); }
    void setRoom(bool open) {
        game().setRoom(open);
        play("step 2");
    }
};

TEST_F(WeatherTest, SnowStaysWithItsAreaAndItsItemAndNeverDoubles) {
    launchWith(giantSnowGlobe);
    play("sounds; tap btn_snow_off.png");
    EXPECT_EQ(pieces(Weather::snow), 24);
    EXPECT_EQ(saved("snow_mode_4"), "1");
    EXPECT_THAT(namesOf("sounds"), Contains(StartsWith("XMAS_BGM")));

    setRoom(true);
    // Counts can't be negative, so a sum of zero proves that the snow and both buttons are gone.
    EXPECT_EQ(pieces(Weather::snow) + count("btn_snow_on.png") + count("btn_snow_off.png"), 0);
    setRoom(false);
    EXPECT_EQ(pieces(Weather::snow), 24);
    play("area 2; step 2");
    EXPECT_EQ(pieces(Weather::snow), 0);
    play("area 4; step 2");
    EXPECT_EQ(pieces(Weather::snow), 24);
    EXPECT_EQ(count("btn_snow_on.png"), 1);

    play("tap tile 27; wait 0.5");
    // Lifting the globe leaves the snow falling; only its removal ends it and resets the saved
    // mode.
    ASSERT_TRUE(game().placement.isMoving);
    EXPECT_EQ(pieces(Weather::snow), 24);
    play("tap btn_remove.png; wait 0.5");
    EXPECT_EQ(pieces(Weather::snow) + count("btn_snow_on.png") + count("btn_snow_off.png"), 0);
    EXPECT_EQ(saved("snow_mode_4"), "0");
}

TEST_F(WeatherTest, FiveFireworksGoOnUntilTheDayComes) {
    launchTown();
    game().eventId = SeasonEventId::summer2021;
    play("step 2");
    EXPECT_EQ(count("btn_fireworks_off.png"), 0);
    // Switching on, off and on again would leave extra chains if the first ones outlived their
    // switch.
    play("night 1; step 2; tap btn_fireworks_off.png; wait 0.5; tap btn_fireworks_on.png; wait 0.5");
    play("tap btn_fireworks_off.png; wait 60");

    // Each chain launches every 3 to 4.8 seconds.
    play("sounds; wait 39");
    // Five chains with a middle gap of 3.9 seconds launch about 5 * 39 / 3.9 = 50 times; a doubled
    // set would come near 100.
    EXPECT_NEAR(std::ranges::count(namesOf("sounds"), "FIREWORKS_SEF1"), 50, 7);
    EXPECT_LE(pieces(Weather::fireworks), 5 * 16);
    EXPECT_TRUE(hud().weather->layers[Weather::fireworks]->visible);
    play("wheel 568 320 5; wait 0.5");
    EXPECT_FALSE(hud().weather->layers[Weather::fireworks]->visible);
    // Six seconds exceed the longest gap of 4.8, so a running chain would be heard.
    play("sounds; wait 6");
    EXPECT_THAT(namesOf("sounds"), Not(Contains(StartsWith("FIREWORKS"))));
    play("wheel 568 320 -20; wait 6");
    EXPECT_THAT(namesOf("sounds"), Contains("FIREWORKS_SEF2"));

    play("night 0; wait 6");
    EXPECT_EQ(pieces(Weather::fireworks), 0);
    EXPECT_EQ(saved("fireworks_3rd_mode_4"), "0");
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(WeatherTest, TwentyPlanktonFallOnTheIslandWhileItsFeverLasts) {
    launchTown();
    const Node& swarm = *hud().weather->planktonLayer;
    game().pearlFeverTime();
    play("step 2");
    EXPECT_EQ(swarm.childCount(), 0);
    play("area 10; step");
    hud().showEsa();
    play("wait 15");
    EXPECT_EQ(swarm.childCount(), 20);
    play("clock +300; step 2");
    EXPECT_EQ(swarm.childCount(), 0);
}

TEST_F(WeatherTest, AllGhostsBringTheirRecipeOnceAndNotDuringATutorial) {
    launchTown();
    game().eventId = SeasonEventId::halloween2021;
    game().collection.ghostBookEntryMark = true;
    game().currentTutorial = TutorialId::gold;
    // Listening starts while the tutorial still holds the reward back, so the final count of one
    // covers both stretches.
    play("sounds; step 2");
    EXPECT_FALSE(hud().dialogs.shown(Container::reward));
    game().currentTutorial = TutorialId::none;
    play("wait 1");
    EXPECT_EQ(count("btn_erea_yokai.png"), 1);
    EXPECT_FALSE(lockCombineShop(40));
    EXPECT_TRUE(hud().dialogs.shown(Container::reward));
    EXPECT_EQ(std::ranges::count(namesOf("sounds"), "HALLOWEEN2021_ALL_OBAKE_SFX"), 1);
}

}  // namespace
