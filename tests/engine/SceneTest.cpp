/*
 * Runs scenes, touches, posted work, the store and captures through frames of the engine and
 * compares what happened with a text. The Diarist scenes append their name and the callback to a
 * string that the fixture owns, and news() hands that string over and empties it, so an
 * expectation sees only what came since the last one. A change of scene or posted work takes
 * effect in a later frame, not at the call, so the tests act, let frames pass and then read.
 */
#include <thread>

#include "engine/action/Actions.h"
#include "support/engine/EngineFixture.h"

using namespace engine;

namespace {

struct Diarist : Scene {
    Diarist(std::string name, std::string& diary) : name(std::move(name)), diary(diary) {}

    void note(const char* what) { diary += name + what; }
    void entered() override { note(" entered, "); }
    void arrived() override { note(" arrived, "); }
    void leaving() override { note(" leaving, "); }
    void left() override { note(" left, "); }
    void keyReleased(Key) override { note(" key, "); }
    Take touchBegan(const Touch&) override {
        note(" touched, ");
        return Take::swallow;
    }
    void touchEnded(const Touch&) override { note(" released, "); }
    void touchCancelled(const Touch&) override { note(" cancelled, "); }

    std::string name;
    // Shared by the scenes of a test and owned by the fixture, which must therefore outlive them.
    std::string& diary;
};

class SceneTest : public EngineFixture {
protected:
    SceneTest() {
        stage().scenes.replace(make<Diarist>("a", diary));
        step();
        // Drops what the entry of "a" wrote, so that a test starts with an empty diary.
        diary.clear();
    }
    // The diary is destroyed before the base class is, so the scenes that write into it have to go
    // here.
    ~SceneTest() override { stage().clear(); }

    std::string news() { return std::exchange(diary, ""); }

    std::string diary;
};

TEST_F(SceneTest, AFadeKeepsBothScenesAndTakesNoTouches) {
    down({1, 1});
    stage().scenes.replace(make<Diarist>("b", diary), 0.3f);
    EXPECT_EQ(news(), "a touched, ");
    step();
    // The finger is still down on "a"; its touch is cancelled only after "b" has entered.
    EXPECT_EQ(news(), "a leaving, b entered, a cancelled, ");
    EXPECT_TRUE(stage().timeJumped());
    // Falls into the fade, so neither scene hears of it. The fade lasts through these fifteen
    // steps and ends in the one after.
    tap({1, 1});
    step(15);
    EXPECT_EQ(news(), "");
    step();
    EXPECT_EQ(news(), "a left, b arrived, ");
    send({.kind = Event::Kind::key});
    EXPECT_EQ(news(), "b key, ");
}

TEST_F(SceneTest, TimeStandsStillUnderAPushedScene) {
    int ticks = 0;
    scene().every(0, [&](float) { ++ticks; });
    stage().scenes.push(make<Diarist>("b", diary));
    step(10);
    stage().scenes.pop();
    step(2);
    // Ten frames pass under "b" and two after the pop. An interval of 0 ticks once a frame, so
    // only those two count.
    EXPECT_EQ(ticks, 2);
    // Without a fade the old scene has left before the new one enters.
    EXPECT_EQ(news(), "a leaving, a left, b entered, b arrived, b leaving, b left, a entered, a arrived, ");
}

TEST_F(SceneTest, AStoppedLoopCancelsTouchesAndKeepsWhatIsPosted) {
    down({1, 1});
    stage().stop();
    layer->queue.post([&] { diary += "posted"; });
    // The touch is already cancelled, so this release reaches nobody, and the posted work waits as
    // long as the loop stands.
    up({1, 1});
    EXPECT_EQ(news(), "a touched, a cancelled, ");
    stage().restart();
    up({1, 1});
    EXPECT_EQ(news(), "posted");
}

TEST_F(SceneTest, WhatAFramePostsOrRequestsComesInTheNextOne) {
    // The returned function copies `what`, as it runs long after this call has ended.
    const auto note = [&](const char* what) { return [=, this] { diary += what; }; };
    scene().add(make<Node>())->listen({.began = [&](const Touch&) {
        Http::get().send({.url = "https://a.example/"}, [&](const HttpAnswer&) { diary += "answer, "; });
        layer->queue.post([&] {
            diary += "posted, ";
            // Waits one frame more. If it ran in the same pass, work that keeps posting itself
            // would never let the frame end.
            layer->queue.post(note("posted by that, "));
        });
        return Take::swallow;
    }});
    down({1, 1});
    EXPECT_EQ(news(), "");
    // Joined at once, so that the work is surely in the queue before the step.
    std::thread([&] { layer->queue.post(note("from a thread, ")); }).join();
    step();
    EXPECT_EQ(news(), "answer, posted, from a thread, ");
    step();
    EXPECT_EQ(news(), "posted by that, ");
}

TEST_F(SceneTest, ClearingTheStageLetsGoOfNodesThatPostedWorkHolds) {
    struct Mourned : Node {
        explicit Mourned(std::string& diary) : diary(diary) {}
        ~Mourned() override { diary += "freed"; }
        std::string& diary;
    };
    // The lambda holds the only reference to the node, so "freed" appears only when the queue lets
    // go of the lambda.
    layer->queue.post([held = make<Mourned>(diary)] {});
    stage().clear();
    EXPECT_TRUE(news().ends_with("freed"));
}

TEST_F(SceneTest, OnlyFinishedFramesReachTheStore) {
    Store::get().write("finished", 1);
    step();
    // No step follows this write, so the restart loses it, while "finished" had a frame to be kept
    // in.
    Store::get().write("unfinished", 1);
    restartEngine();
    EXPECT_TRUE(Store::get().has("finished"));
    EXPECT_FALSE(Store::get().has("unfinished"));
}

TEST_F(SceneTest, ACaptureReportsItsFileOrItsFailure) {
    std::vector<std::string> written;
    for (const char* name : {"shot.png", "no/such/folder.png"})
        stage().capture(name, [&](bool success, const std::string& path) { written.push_back(success ? path : ""); });
    step(2);
    // A failure is noted as an empty text, so the two entries show the outcome and the order of
    // the captures.
    ASSERT_EQ(written, (std::vector<std::string>{data.path() + "shot.png", ""}));
    EXPECT_EQ(readPicture(written[0]).value().width, 1136);
}

}  // namespace
