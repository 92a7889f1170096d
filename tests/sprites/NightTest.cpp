/*
 * Checks how the town looks at night: which pictures change, which get an overlay, and whether the
 * day returns. Two tests use `setNight`, which flips the mode at each call; the others write
 * `nightMode` directly before they make their sprites. An overlay is a child with its own tag, so
 * child counts and `overlaysOf` show whether a sprite has one.
 */
#include "sprites/BuildSprites.h"
#include "sprites/night/Night.h"
#include "sprites/night/NightOverlay.h"
#include "support/SpriteFixture.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace BuildType;
using namespace items;

namespace {

using NightLooks = SpriteFixture;

TEST_F(NightLooks, TheSwitchIsSavedAndCountsTheNights) {
    game().setNight();
    game().setNight();
    // The two calls switch the night on and off again, and only one is counted.
    EXPECT_EQ(game().missions.regular[86], 1);
    restart();
    EXPECT_FALSE(game().nightMode);

    game().setNight();
    restart();
    EXPECT_TRUE(game().nightMode);
}

TEST_F(NightLooks, ARiverShinesUntilItsLightIsSwitchedOff) {
    startInEmpty(1);
    game().nightMode = true;
    int piece = 0;
    for (int number : {6, 7, 8, 9, 10, 11, 12, 24, 25}) {
        ASSERT_GE(placeAnywhere({nature, number}), 0);
        // The index counts from 0 in order of placing, the picture names from 1. River number 8
        // comes third: index 2, piece 3, stem `mat_river_03_r`.
        const int index = piece++;
        setBuildTurn(index % 2, index);
        const std::string stem = "mat_river_0" + std::to_string(piece) + (index % 2 ? "_l" : "_r");
        Sprite* river = show({nature, number});

        setBuildSpriteWithLight(river, index);
        EXPECT_EQ(frameOf(*river), stem + "_01_ef_01.png");
        EXPECT_EQ(river->childCount(), 0);

        setBuildLight(index);
        setBuildSpriteWithLight(river, index);
        pass(0.4);
        EXPECT_EQ(frameOf(*river), stem + "_02_ef_02.png");
        ASSERT_EQ(overlaysOf(*river).size(), 1u);
        // The river is animated, so its overlay has to change pictures along with it.
        EXPECT_EQ(frameOf(*overlaysOf(*river)[0]), frameOf(*river));
    }
}

TEST_F(NightLooks, SomeBaseTilesHaveNightPicturesAndGetTheirDayBack) {
    struct Case {
        int kind;
        std::string day, night;
        bool darkened;
    };
    // A night picture and an overlay do not exclude each other: kind 0 has only the overlay, kinds
    // 12, 21 and 40 only the picture, and 2037 has both.
    const Case cases[] = {{0, "mat_tile_01_l.png", "mat_tile_01_l.png", true},
                          {12, "mat_tile_12_l.png", "mat_tile_12_l_ef.png", false},
                          {21, "mat_tile_a11_l.png", "mat_tile_a11_l_EF.png", false},
                          {40, "mat_tile_40_l.png", "mat_tile_40_l_ef.png", false},
                          {2037, "mat_beach_sand_02.png", "mat_beach_sand_02_ef.png", true}};
    for (const auto& [kind, day, night, darkened] : cases) {
        const auto tile = Sprite::frame(day);
        game().setNight();
        addNightOverlay(*tile);
        nightTile(tile, kind);
        EXPECT_EQ(frameOf(*tile), night);
        EXPECT_EQ(tile->childCount(), darkened);

        // The second flip brings back the day, for the check below and for the next case, which
        // expects to start from it.
        game().setNight();
        nightTile(tile, kind);
        EXPECT_EQ(frameOf(*tile), day);
    }
}

TEST_F(NightLooks, GroundThatIsLaidAgainKeepsNothingOfTheGroundBefore) {
    game().nightMode = true;
    // Laid turned, so that mirroring left over from this path would show after the new ground is
    // set.
    Sprite* tile = show(sparklingSnowPath, true);
    setGroundSpriteWithAnimation(tile, ground, 2005, false);
    pass(1);
    EXPECT_FALSE(tile->busy() || tile->mirrored);
    ASSERT_EQ(tile->childCount(), 1);
    EXPECT_EQ(frameOf(*overlaysOf(*tile)[0]), frameOf(*tile));
    EXPECT_FLOAT_EQ(overlaysOf(*tile)[0]->uniformScale(), 1.002f);
}

TEST_F(NightLooks, SnowFiguresAndTheRabbitStatueLightUp) {
    game().nightMode = true;
    const Sprite *figure = show(snowMotherStatue, true), *statue = show(rabbitGoddessStatue);
    pass(1.1);
    EXPECT_EQ(frameOf(*figure), "mat_ma_snow_l_ef_02.png");
    EXPECT_EQ(frameOf(*statue), "mat_usagikannon_01_ef_04_r.png");
    // Now 4.6 seconds in, the statue is back at its picture without a frame number.
    pass(3.5);
    EXPECT_EQ(frameOf(*statue), "mat_usagikannon_01_ef_r.png");
}

}  // namespace
