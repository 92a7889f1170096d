/*
 * Checks how actions and timers spend the time of a frame, on nodes in the scene of the fixture.
 * Frames come either at the fixed length through step, or at a chosen length through the stage,
 * which makes the expected values easy to work out by hand. Several tests rely on the rule that
 * the first frame of an action takes no time.
 */
#include <random>

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "support/engine/EngineFixture.h"

using namespace engine;

namespace {

class ActionTest : public EngineFixture {
protected:
    // Runs the action through its first step, which takes no time.
    void start(const Action& action, int tag = none) {
        // When this returns, everything before the first action that takes time has already
        // happened.
        node->run(action, tag);
        step();
    }
    Action count(int& counter) {
        return call([&counter] { ++counter; });
    }

    Ref<Node> node = scene().add(make<Node>());
};

TEST_F(ActionTest, BeginsBeforeTheNextDrawingAndCountsTimeFromTheFrameAfter) {
    node->run(sequence(hide(), wait(0.3f), show()));
    EXPECT_TRUE(node->visible);
    EXPECT_TRUE(node->busy());
    step();
    EXPECT_FALSE(node->visible);
    // 0.3 seconds are 18 frames: the node is still hidden after 17 and shows in the next.
    step(17);
    EXPECT_FALSE(node->visible);
    step();
    EXPECT_TRUE(node->visible);
    EXPECT_FALSE(node->busy());
}

TEST_F(ActionTest, ReadsStartValuesWhenAStepBeginsAndCarriesTimeOver) {
    start(sequence(moveTo(0.25, {10, 0}), scaleTo(0, 2), together(moveBy(1, {0, 40}), rotateTo(0.5, 500)),
                   fadeTo(1, 55)));
    // The move uses 0.25 of the 0.5 seconds and the scaling none. The other 0.25 go to the pair: a
    // quarter of 40 is 10, and half of 500 degrees is 250.
    stage().frame(0.5);
    EXPECT_EQ(node->position, Vec2(10, 10));
    EXPECT_EQ(node->uniformScale(), 2);
    EXPECT_EQ(node->rotation, 250);
    // 0.75 seconds finish the pair; the 0.5 left take the opacity halfway from 255 to 55, which is
    // 155.
    stage().frame(1.25);
    EXPECT_EQ(node->position, Vec2(10, 40));
    EXPECT_EQ(node->rotation, 500);
    EXPECT_EQ(node->opacity, 155);
}

TEST_F(ActionTest, CurvesPassTheirKnownMiddleAndEndExactly) {
    // The place at half time on a way of 100: sineOut gives the sine of 45 degrees, 70.711, and
    // exponentialIn 2 to the power of -5, 3.125. The back curves leave the range on purpose.
    const std::pair<Ease, float> middles[] = {{Ease::exponentialIn, 3.125f}, {Ease::exponentialOut, 96.875f},
                                              {Ease::sineOut, 70.711f},      {Ease::backIn, -8.770f},
                                              {Ease::backOut, 108.770f},     {Ease::bounceIn, 23.438f}};
    for (const auto& [curve, middle] : middles) {
        // The same node serves every curve, so it has to go back to the start.
        node->position = {};
        start(ease(curve, together(moveTo(1, {100, 0}))));
        stage().frame(0.5);
        EXPECT_NEAR(node->position.x, middle, 0.01) << int(curve);
        stage().frame(0.5);
        EXPECT_EQ(node->position.x, 100);
    }
}

TEST_F(ActionTest, TintStaysWithinAByteAndBezierUsesAbsolutePoints) {
    node->position = {8, 8};
    start(together(tintBy(1, -400, 50, -100), bezierTo(2, {8, 88}, {88, 88}, {88, 8})));
    stage().frame(1);
    // From white, red would fall to -145 and green rise to 305; both stop at the limits, and blue
    // ends at 155.
    EXPECT_EQ(node->color, (Color{0, 255, 155}));
    // Half of the curve: x is (8 + 3*8 + 3*88 + 88) / 8 = 48, and y is (8 + 3*88 + 3*88 + 8) / 8 =
    // 68.
    EXPECT_EQ(node->position, Vec2(48, 68));
}

TEST_F(ActionTest, LoopsOfEqualLengthStayTogetherForTenHours) {
    int lapsA = 0, lapsB = 0;
    // Both laps last 0.7 seconds, one as 3 * 0.1 + 0.4 and the other in one piece, so rounding
    // errors that added up would drive the counts apart.
    node->run(forever(sequence(repeat(3, wait(0.1f)), hide(), fadeOut(0.4f), count(lapsA))));
    start(forever(sequence(together(wait(0.7f), moveBy(0.2f, {1, 0})), count(lapsB))));
    // A fixed seed, so each run sees the same mix of regular frames and odd ones below 0.09
    // seconds.
    std::minstd_rand dice(1);
    double passed = 0;
    while (passed < 36000) {
        const double dt = dice() % 2 ? frameSeconds : (dice() % 90000) / 1e6;
        stage().frame(dt);
        passed += dt;
        ASSERT_EQ(lapsA, lapsB) << "after " << passed << " s";
    }
    EXPECT_EQ(lapsA, int(passed / 0.7));
}

TEST_F(ActionTest, AnEndlessLapWithoutTimeRunsOnceAFrame) {
    int laps = 0;
    start(forever(count(laps)));
    step(4);
    // One lap in the frame of start and one in each of the four after it.
    EXPECT_EQ(laps, 5);
}

TEST_F(ActionTest, ACallbackThatStopsAllDropsTheRestButNotWhatItStarts) {
    int dropped = 0, started = 0;
    // Stopping everything ends the endless loop as well as the rest of the lap; the action run
    // after it belongs to no lap and still counts once, in this same frame.
    start(forever(sequence(call([&] {
                               EXPECT_TRUE(node->busy());
                               node->stopAll();
                               node->run(count(started));
                           }),
                           count(dropped))));
    EXPECT_EQ(dropped, 0);
    EXPECT_EQ(started, 1);
    EXPECT_FALSE(node->busy());
}

TEST_F(ActionTest, StopsByTagAndTheLastWriteCounts) {
    node->run(moveTo(1, {100, 0}));
    start(moveTo(1, {0, 100}), 1);
    stage().frame(0.5);
    // Both moves write the position, and the one that was started later wins.
    EXPECT_EQ(node->position, Vec2(0, 50));
    node->stop(1);
    EXPECT_EQ(node->actionCount(), 1);
    stage().frame(0.5);
    // The untagged move was running all the while, so its second half brings it to the end.
    EXPECT_EQ(node->position, Vec2(100, 0));
}

TEST_F(ActionTest, ACallbackMayRemoveTheWindowItStandsIn) {
    int later = 0;
    Node* window = scene().add(make<Node>());
    Node* inner = window->add(make<Node>())->add(make<Node>());
    // The window goes while three things are still due: the rest of this sequence, the window's
    // own action at the same moment, and the timer at 0.2 seconds. None may run.
    inner->run(sequence(wait(0.1), call([=] { window->remove(); }), count(later)));
    window->run(sequence(wait(0.1), count(later)));
    inner->after(0.2, [&] { ++later; });
    pass(1);
    EXPECT_EQ(later, 0);
    // Only the node of the fixture is left.
    EXPECT_EQ(scene().childCount(), 1);
}

TEST_F(ActionTest, WaitsWithAllItsTimeOutsideTheSceneAndMovesWithItsNode) {
    Ref<Node> loose = make<Node>();
    loose->run(moveBy(1, {60, 0}));
    // Outside the scene these 2 seconds do not count.
    pass(2);
    scene().add(loose);
    // One frame to begin and 30 that take time: half a second, half of the way. The new parent
    // below does not start the move again.
    step(31);
    EXPECT_NEAR(loose->position.x, 30, 0.01);
    node->add(loose);
    step(30);
    EXPECT_EQ(loose->position.x, 60);
}

TEST_F(ActionTest, FramesShowForTheirDelayAndAMissingOneKeepsItsTime) {
    const FrameRef a = Frame::fromPixels({1, 1}), b = Frame::fromPixels({2, 2});
    Sprite* sprite = scene().add(make<Sprite>());
    // 0.1 seconds are 6 frames. The missing picture leaves the first one standing for its own 6,
    // so that one shows up to frame 11, the last from 12 to 17, and frame 18 returns to the first.
    sprite->run(pictures({a, nullptr, b}, 0.1, AfterFrames::showFirst));
    for (int frame = 0; frame <= 18; ++frame) {
        step();
        EXPECT_EQ(sprite->picture(), frame < 12 || frame == 18 ? a : b) << frame;
    }
    EXPECT_FALSE(sprite->busy());
}

TEST_F(ActionTest, TimersStartInTheNextFrameAndMayEndThemselves) {
    int calls = 0;
    Timer timer;
    // Posted, so that the timer is made while a frame is running; it must not fire in that one.
    layer->queue.post([&] {
        timer = node->every(0, [&](float) {
            if (++calls == 3) node->cancel(timer);
        });
    });
    step();
    EXPECT_EQ(calls, 0);
    // An interval of 0 fires once a frame; the third call cancels the timer, and the other frames
    // stay silent.
    step(10);
    EXPECT_EQ(calls, 3);
}

TEST_F(ActionTest, ANamedTimerGetsOneCallForALateFrame) {
    std::vector<float> calls;
    stage().scheduler.every("fade", 1, [](float) { FAIL() << "was replaced"; });
    // The same name replaces the timer above, which would fail the test if it were called.
    stage().scheduler.every("fade", 1, [&](float dt) { calls.push_back(dt); });
    // The second frame brings the sum to 3.5 seconds and causes a single call with all of it, not
    // three. The last two frames add up to 1 again.
    for (double dt : {0.5, 3.0, 0.5, 0.5}) stage().frame(dt);
    stage().scheduler.cancel("fade");
    pass(2);
    EXPECT_EQ(calls, (std::vector<float>{3.5, 1}));
}

}  // namespace
