/*
 * Zooms and drags a large map with one finger, two fingers and the wheel, and checks that the spot
 * under the gesture stays put and the limits hold. Each test starts from zoom 1 and offset -1000,
 * -1000, so a screen point lies over the map point 1000 further each way. Some tests add buttons
 * or a listener to see who gets a touch.
 */
#include "engine/widget/MapView.h"

#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

class MapViewTest : public WidgetFixture {
protected:
    MapViewTest() {
        map->setContentSize({4000, 4000});
        map->minZoom = 0.4f;
        map->maxZoom = 2;
        map->setOffset({-1000, -1000});
    }

    void expectAt(Vec2 screen, Vec2 onMap) { EXPECT_LT((map->content().toLocal(screen) - onMap).length(), 0.01f); }

    MapView* map = scene().add(make<MapView>(Size{1136, 640}));
};

TEST_F(MapViewTest, APinchKeepsThePointBetweenTheFingersInPlace) {
    down({300, 200});
    down({500, 200}, 1);
    // The fingers go from 200 apart to 300, hence zoom 1.5, and their middle is 400 before and
    // after.
    move({550, 200}, 1);
    move({250, 200});
    EXPECT_NEAR(map->zoom(), 1.5f, 1e-4);
    expectAt({400, 200}, {1400, 1200});

    move({1100, 200}, 1);
    // The distance of 850 would ask for 850 / 200 = 4.25, which maxZoom cuts to 2.
    EXPECT_EQ(map->zoom(), 2);
}

TEST_F(MapViewTest, TwoFingersOnOneSpotZoomNothing) {
    down({300, 200});
    // The distance starts at zero, so there is no ratio to zoom by.
    down({300, 200}, 1);
    move({400, 200}, 1);
    EXPECT_EQ(map->zoom(), 1);
    EXPECT_EQ(map->offset(), Vec2(-1000, -1000));
}

TEST_F(MapViewTest, TheWheelZoomsAboutThePointerEvenOverAButton) {
    addButton(*map, {1900, 1500}, "");
    wheel({900, 500}, 1);
    wheel({900, 500}, 1);
    pass(0.2);
    // Each notch multiplies the zoom by 1.2, and 1.2 * 1.2 = 1.44.
    EXPECT_NEAR(map->zoom(), 1.44f, 1e-4);
    expectAt({900, 500}, {1900, 1500});

    addButton(scene(), {900, 500}, "a dialog's cover");
    wheel({900, 500}, 1);
    pass(0.2);
    EXPECT_NEAR(map->zoom(), 1.44f, 1e-4);
}

TEST_F(MapViewTest, AButtonLosesItsTouchToADragAndAListenerSharesIt) {
    addButton(*map, {1300, 1300}, "click ");
    const auto began = [this](const Touch&) {
        heard += "listener ";
        return Take::share;
    };
    map->content().listen({began});

    drag({300, 300}, {302, 300});
    EXPECT_EQ(map->offset(), Vec2(-1000, -1000));
    drag({300, 300}, {400, 300});  // the button moves along, and is under the finger to the end
    // Of the 100 dragged, the first 10 are spent before the map takes the touch from the button.
    EXPECT_EQ(map->offset(), Vec2(-910, -1000));
    drag({600, 300}, {700, 300});
    EXPECT_EQ(map->offset(), Vec2(-820, -1000));
    // The first drag is short enough to click; the listener hears only the third, which begins
    // beside the button.
    EXPECT_EQ(heard, "click listener ");
}

}  // namespace
