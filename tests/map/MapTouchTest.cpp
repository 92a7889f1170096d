/*
 * Plays finger gestures on an emptied map and checks what each one means: a tap chooses a tile, a
 * drag moves the map, a hold takes up the marker, and two fingers or the wheel zoom. The tests
 * read the result from the menu mode, the chosen tile, the view's offset and zoom, and the
 * marker's picture. Gestures that should choose nothing share one check, which first waits long
 * enough for a late hold to show itself.
 */
#include "map/MapFixture.h"

#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Tutorials.h"

using namespace engine;
using namespace items;

namespace {

class MapTouch : public MapFixture {
protected:
    MapTouch() { clearArea(); }

    void zoomIn() { play("pinch 568 320 100 200 0.2"); }
    void expectNothingChosen() {
        // Longer than a hold takes, so a finger wrongly thought to be still down would bring up
        // the marker before the checks.
        play("wait 0.7");
        EXPECT_TRUE(layer().isHome());
        EXPECT_EQ(count("ground_target.png"), 0);
    }
};

TEST_F(MapTouch, ATapOpensTheBuildMenuEvenWithAShakyFinger) {
    const Vec2 offset = map().view->offset();
    // The finger strays 3 across and 2 up, which still has to count as a tap and leave the map
    // where it was.
    play("down 0 560 330; step; move 0 563 332; step; up 0 563 332; wait 0.3");
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu);
    EXPECT_EQ(layer().choiceTile(), map().posToTile({560, 330}));
    EXPECT_EQ(map().view->offset(), offset);

    play("tap 30 300; wait 0.3");
    EXPECT_EQ(count("btn_put_shop.png"), 0);
    expectNothingChosen();
}

TEST_F(MapTouch, ADragMovesTheMapAllTheWayAndChoosesNothing) {
    zoomIn();
    // The tile stays under the finger, in the slow drag for longer than a hold takes.
    for (const char* seconds : {"0.1", "2"}) {
        const float before = map().view->offset().x;
        play(std::string("drag 560 330 440 330 ") + seconds);
        // The finger goes from 560 to 440, so the map should follow by -120; anything from -141 to
        // -99 passes.
        EXPECT_NEAR(map().view->offset().x - before, -120, 21) << seconds;
        expectNothingChosen();
    }
}

TEST_F(MapTouch, OtherGesturesChooseNothing) {
    for (const char* script : {
             "tap 30 300",  // beside the grid
             "hold 30 300 0.7",
             "down 0 560 330; step; down 1 700 330; step; up 1 700 330; step; up 0 560 330",
             "down 0 560 330; step; down 1 600 330; step; move 1 620 330; wait 0.7; up 1 620 330; step; up 0 560 330",
             "down 0 560 330; step; background; foreground",
             "down 0 560 330; wait 0.7; background; foreground",
         }) {
        SCOPED_TRACE(script);
        play(script);
        expectNothingChosen();
    }
    // An ordinary tap still has to work afterwards, so none of the gestures may leave a finger or
    // a hold behind.
    play("tap 560 330");
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu);
}

TEST_F(MapTouch, AHoldTakesUpTheMarkerAndSlidesItOverAStillMap) {
    zoomIn();
    const Vec2 offset = map().view->offset();
    // No marker after 0.4 seconds but one after 0.6, so the hold has to take effect between the
    // two.
    play("down 0" + at(27) + "; wait 0.4");
    EXPECT_EQ(count("ground_target.png"), 0);
    play("wait 0.2");
    EXPECT_EQ(count("ground_target.png"), 1);

    play("move 0" + at(28) + "; step; move 0" + at(29) + "; step; up 0" + at(29) + "; step");
    EXPECT_EQ(map().view->offset(), offset);
    EXPECT_EQ(layer().choiceTile(), 29);
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu);
}

TEST_F(MapTouch, FingersAndWheelZoomAboutTheirPlace) {
    const float least = map().view->zoom();
    // The point of the map that lies under the pivot before zooming. Zooming about the pivot must
    // leave it there, so its distance from the pivot is measured again after each zoom in.
    const Vec2 pivot{700, 300}, spot = map().mapNode->toLocal(pivot);
    layer().pinchTutorState = 1;
    // The fingers go from 100 to 200 apart, which doubles the zoom.
    play("pinch 700 300 100 200 0.3");
    EXPECT_NEAR(map().view->zoom(), 2 * least, 0.01);
    EXPECT_LT((map().mapNode->toWorld(spot) - pivot).length(), 1);
    EXPECT_FALSE(layer().zoomedOut);
    EXPECT_EQ(layer().pinchTutorState, 2);

    layer().pinchTutorState = 1;
    // Thirty notches run into the upper limit, so the zoom can be compared exactly with 1.
    session->send({.kind = Event::Kind::wheel, .position = pivot, .notches = 30});
    play("wait 0.2");
    EXPECT_EQ(map().view->zoom(), 1);
    EXPECT_LT((map().mapNode->toWorld(spot) - pivot).length(), 2);
    EXPECT_EQ(layer().pinchTutorState, 2);

    play("pinch 700 300 600 20 0.3");
    EXPECT_EQ(map().view->zoom(), least);
    EXPECT_TRUE(layer().zoomedOut);
    expectNothingChosen();
}

TEST_F(MapTouch, ATileBehindATallBuildingCanBeChosen) {
    put(mountainChurch, 27);
    // Without this the tap would not go through the building's picture and the test would prove
    // nothing.
    ASSERT_TRUE(spriteOf(0).covers(map().tileToPos(36)));
    tapTile(36);
    EXPECT_EQ(layer().choiceTile(), 36);
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu);
}

TEST_F(MapTouch, TheMarkerAndTheItemInHandNeverFadeFromSight) {
    choose(ramenShop, 27);
    // Fifteen looks over three seconds, so that a pulsing picture is also seen near its faintest.
    for (int moment = 0; moment < 15; ++moment) {
        play("wait 0.2");
        EXPECT_GT(map().cursor.target().opacity, 180);
        EXPECT_GT(map().cursor.item().opacity, 180);
    }
}

TEST_F(MapTouch, SeeThroughBuildingsCannotBeTouched) {
    put(roundLeafTree, 27);
    play("night 1");
    setGimmick(3);
    endTutor(TutorialId::displayMode);
    const auto opacities = [] { return std::pair<int, int>(spriteOf(0).opacity, spriteOf(0).child(2)->opacity); };
    tapTile(27);
    layer().transparentMode(true);  // puts the lifted tree down
    play("wait 0.4");
    // The child has seven tenths of its parent's opacity: 50 gives 35, and 255 gives 178.5, cut to
    // 178.
    EXPECT_EQ(opacities(), std::pair(50, 35));
    tapTile(27);
    expectNothingChosen();

    layer().transparentMode(false);
    EXPECT_EQ(opacities(), std::pair(255, 178));
}

}  // namespace
