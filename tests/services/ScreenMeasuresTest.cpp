/*
 * Starts the game with views of different shapes and compares the static screen measures of Game
 * with the safe area expected for each.
 */
#include "support/ServicesFixture.h"

using namespace engine;

using ScreenMeasures = ServicesFixture;

TEST_F(ScreenMeasures, TheSafeAreaIsNarrowedByTheShapeOfTheFrame) {
    // Without a reported area the safe one is centred: 2048 x 1536 fits as 1136 x 852, and a
    // square of 852 leaves (1136 - 852) / 2 = 142 on either side. In a tall frame the square keeps
    // a reported bottom of 50, but from a bottom of 10 it moves up by the spare 1476 - 1136 = 340
    // to 350.
    const struct {
        int width, height, type;
        std::optional<Rect> reported;
        Rect safe;
    } cases[] = {
        {1136, 640, 0, {}, {0, 0, 1136, 640}},
        {1920, 1080, 0, {}, {0, 0, 1138, 640}},
        {2048, 1536, 1, {}, {142, 0, 852, 852}},
        {2436, 1125, 0, {}, {70, 0, 1246, 640}},
        {2436, 1125, 0, Rect{-0.5, 10.4, 1135.6, 619.5}, {1, 10, 1136, 620}},
        {1000, 2000, 0, Rect{0, 100, 1136, 1000}, {0, -33, 1136, 1266}},
        {1136, 1536, 1, Rect{0, 50, 1136, 1476}, {0, 50, 1136, 1136}},
        {1136, 1536, 1, Rect{0, 10, 1136, 1476}, {0, 350, 1136, 1136}},
        {1136, 1536, 1, {}, {0, 200, 1136, 1136}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.width << " x " << c.height);
        View view = View::fit(c.width, c.height, {1136, 640});
        view.safeArea = c.reported.value_or(view.safeArea);
        restart(view);
        EXPECT_EQ(services->game.getScreenType(), c.type);
        EXPECT_EQ(Game::SCREEN_SIZE, view.size);
        EXPECT_EQ(Game::SCREEN_GL_SIZE, Size(c.width, c.height));
        EXPECT_EQ(Vec2(Game::SCREEN_SAFE_LEFT, Game::SCREEN_SAFE_BOTTOM), c.safe.origin());
        EXPECT_EQ(Vec2(Game::SCREEN_SAFE_RIGHT, Game::SCREEN_SAFE_TOP), Vec2(c.safe.right(), c.safe.top()));
        EXPECT_EQ(Size(Game::SCREEN_SAFE_WIDTH, Game::SCREEN_SAFE_HEIGHT), c.safe.size());
    }
}
