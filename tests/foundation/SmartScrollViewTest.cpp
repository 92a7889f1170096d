/*
 * Drags, pinches and scrolls a map in a view of 1136 by 640 and checks where its offset ends up.
 * The fixture shows content of 3000 by 2000 at half size, centred and without overscroll, so
 * expected offsets are worked out from centred and the length of the gesture. Gliding after a drag
 * happens only in the last test, which calls deaccelerateScrolling() itself.
 */
#include "foundation/widgets/SmartScrollView.h"

#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

// At half size the content is 1500 by 1000, so the middle is at (1136 - 1500) / 2 = -182 and (640
// - 1000) / 2 = -180.
constexpr Vec2 centred{-182, -180};

class SmartScrollViewTest : public WidgetFixture {
protected:
    SmartScrollViewTest() {
        view->setContentSize({3000, 2000});
        view->allowOverscroll = false;
        view->setZoom(0.5f);
        view->setCenter(-1);
    }

    // The first finger stays still, so the zoom changes by to / from: 100 to 200 doubles it.
    void pinch(float from, float to) {
        down({100, 100});
        down({100 + from, 100}, 1);
        move({100 + to, 100}, 1);
        up({100 + to, 100}, 1);
        up({100, 100});
    }

    SmartScrollView* view = scene().add(SmartScrollView::create({1136, 640}));
};

TEST_F(SmartScrollViewTest, BoundsAreMeasuredAgainstTheScreen) {
    EXPECT_EQ(view->minContainerOffset(), Vec2(-364, -360));
    EXPECT_EQ(view->offset(), centred);
    view->position = {100, 0};
    // The view's own position is taken off as well: 1136 - 1500 - 100 = -464.
    EXPECT_EQ(view->minContainerOffset(), Vec2(-464, -360));
    view->setContentSize({500, 500});
    EXPECT_EQ(view->minContainerOffset(), Vec2(0, 0));
}

TEST_F(SmartScrollViewTest, ADragStartsAfterSevenPointsStaysInsideAndStopsDead) {
    down({500, 300});
    move({506, 300});
    EXPECT_FALSE(view->moved);
    // The move that starts the drag does not shift the content. From 510 on it counts: 490 to the
    // right is stopped at the edge, 0, and 50 down gives -180 - 50 = -230.
    move({510, 300});
    EXPECT_TRUE(view->moved);
    EXPECT_EQ(view->offset(), centred);
    move({1000, 250});
    EXPECT_EQ(view->offset(), Vec2(0, -230));
    up({1000, 250});
    pass(0.5);
    EXPECT_FALSE(view->moved);
    EXPECT_EQ(view->offset(), Vec2(0, -230));
}

TEST_F(SmartScrollViewTest, AnOverscrollHoldsBackAndEndsWithTheTouch) {
    view->allowOverscroll = true;
    down({100, 100});
    move({110, 100});
    move({310, 300});
    move({410, 400});
    // The second move passes the edges in full: -182 + 200 = 18 and -180 + 200 = 20. Beyond them,
    // 100 more points add only 35 to x and nothing to y.
    EXPECT_EQ(view->offset(), Vec2(18 + 35, 20));
    up({410, 400});
    EXPECT_EQ(view->offset(), Vec2(0, 0));
}

TEST_F(SmartScrollViewTest, CanMoveLastsForOneGestureAndATutorialBlocksEverything) {
    view->setCanMove(false);
    drag({500, 300}, {600, 300});
    EXPECT_EQ(view->offset(), centred);

    view->setTutorBlock(true);
    drag({500, 300}, {600, 300});
    pinch(100, 200);
    wheel({500, 300}, 1);
    pass(0.2);
    EXPECT_EQ(view->offset(), centred);
    EXPECT_EQ(view->zoom(), 0.5f);

    view->setTutorBlock(false);
    drag({500, 300}, {600, 300});
    // The ban of setCanMove(false) ended with its gesture. Of the 100 points, the first 10 only
    // start the drag.
    EXPECT_EQ(view->offset(), centred + Vec2(90, 0));
}

TEST_F(SmartScrollViewTest, ZoomingAllTheWayOutCentresTheMap) {
    pinch(100, 200);
    EXPECT_EQ(view->zoom(), 1);
    // A quarter of 1 would be 0.25, but zooming out stops at 0.5, the size for which centred
    // holds.
    pinch(400, 100);
    EXPECT_EQ(view->offset(), centred);

    pinch(100, 200);
    wheel({1000, 600}, -10);
    pass(0.2);
    EXPECT_EQ(view->offset(), centred);
    EXPECT_FALSE(view->moved);  // or the next tap would select nothing
}

TEST_F(SmartScrollViewTest, ASlideThatIsAskedForInEveryFrameStillGetsThere) {
    view->setOffset({0, 0});
    // Asks for a new slide in each frame, so each must move the content a little before the next
    // replaces it.
    scene().every(0, [this](float) { view->setCenter(0.1f); });
    pass(0.8);
    EXPECT_LT((view->offset() - centred).length(), 1);
}

TEST_F(SmartScrollViewTest, AViewThatIsHiddenUnderAFingerCanBeDraggedAgain) {
    down({500, 300});
    move({520, 300});
    view->visible = false;
    // The finger is lifted while the view is hidden; the old touch must not stay behind and block
    // the next drag.
    up({520, 300});
    view->visible = true;
    drag({500, 300}, {600, 300});
    EXPECT_EQ(view->offset(), centred + Vec2(90, 0));
}

TEST_F(SmartScrollViewTest, AnOwnerCanLetADragGlideOnUntilItTiresOrMeetsTheEdge) {
    const auto throwAndGlide = [&](float way) {
        down({500, 300});
        move({500, 320});
        move({500 + way, 320});
        up({500 + way, 320});
        int frames = 0;
        do view->deaccelerateScrolling(1 / 60.f);
        while (view->decelerating && ++frames < 100);
        EXPECT_FALSE(view->decelerating);
    };
    throwAndGlide(10);
    // The glide begins with the last move, 10, and shrinks: 10 + 9 + 8.1 and so on over 22 steps
    // is about 90.2.
    EXPECT_NEAR(view->offset().x, centred.x + 10 + 90.2f, 0.1f);  // 22 steps, each 0.9 of the one before
    throwAndGlide(30);
    // From about -82, the drag of 30 and the glide after it would go past 0, so the edge ends the
    // glide.
    EXPECT_EQ(view->offset(), Vec2(0, centred.y));
}

}  // namespace
