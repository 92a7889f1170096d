/*
 * Tests which buttons a touch reaches and what becomes of a press that is interrupted, moved away
 * or joined by a second finger. A button appends its word to `heard` when it is clicked, so that
 * text shows who was reached and in what order. Behind the button under test there is often
 * another called "back", which tells whether the touch went past the first.
 */
#include "engine/widget/ScrollView.h"
#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

using TouchReachTest = WidgetFixture;

// Off the middle of a button at (300, 300), which reaches from 250 to 350, so that scaling,
// mirroring or turning the button can decide whether it is hit.
constexpr Vec2 finger{330, 300};

// The list begins at x = 0 and ends at `listWidth`. With 340 the finger at 330 is inside it; with
// 320 it is outside, though still over the button.
void intoList(Node& holder, Button& front, float listWidth) {
    ScrollView* list = holder.add(make<ScrollView>(Size{listWidth, 600}, Axis::vertical));
    list->anchor = {};
    list->add(&front);
}

// The button "front" stands at (300, 300) in `holder`, above the button "back".
TEST_F(TouchReachTest, ATapReachesTheFrontMostNodeThatTakesItThere) {
    // Without a handler the button still swallows the tap, so nothing is heard. If it does not
    // swallow, both click, the front one first. At half size it ends at 325, short of the finger;
    // at scale 8 from the origin it reaches 400. With its anchor at the left edge it covers 300 to
    // 400, and mirroring or half a turn moves that to 200 to 300. A mirrored parent turns x = -300
    // into 300.
    const struct {
        const char* name;
        void (*arrange)(Node& holder, Button& front);
        const char* clicked;
    } cases[] = {
        // clang-format off
        {"plain",                  [](Node&, Button&) {},                                      "front"},
        {"without a handler",      [](Node&, Button& b) { b.onClick = nullptr; },              ""},
        {"not swallowing",         [](Node&, Button& b) { b.swallows = false; },               "frontback"},
        {"behind by its z",        [](Node& h, Button&) { h.setZ(-1); },                       "back"},
        {"hidden",                 [](Node&, Button& b) { b.visible = false; },                "back"},
        {"in a hidden parent",     [](Node& h, Button&) { h.visible = false; },                "back"},
        {"disabled",               [](Node&, Button& b) { b.setEnabled(false); },              "back"},
        {"touches off",            [](Node&, Button& b) { b.takesTouches = false; },           "back"},
        {"fully transparent",      [](Node& h, Button& b) { h.opacity = b.opacity = 0; },      "front"},
        {"scaled to 0",            [](Node&, Button& b) { b.position = finger; b.setScale(0); }, "back"},
        {"in a parent of scale 0", [](Node& h, Button& b) { b.position = {}; h.position = finger; h.setScale(0); }, "back"},
        {"scaled out of reach",    [](Node&, Button& b) { b.setScale(0.5f); },                 "back"},
        {"scaled into reach",      [](Node&, Button& b) { b.position = {}; b.setScale(8); },   "front"},
        {"mirrored away",          [](Node&, Button& b) { b.anchor.x = 0; b.mirrored = true; }, "back"},
        {"mirrored into reach",    [](Node&, Button& b) { b.anchor.x = 1; b.mirrored = true; }, "front"},
        {"mirrored by its parent", [](Node& h, Button& b) { h.mirrored = true; b.position.x = -300; }, "front"},
        {"turned away",            [](Node&, Button& b) { b.anchor.x = 0; b.rotation = 180; }, "back"},
        {"inside a list",          [](Node& h, Button& b) { intoList(h, b, 340); },            "front"},
        {"clipped by a list",      [](Node& h, Button& b) { intoList(h, b, 320); },            "back"},
        // clang-format on
    };
    for (const auto& each : cases) {
        pass(0.5);  // or a button in the place of the last one would take no click
        scene().clear();
        heard.clear();
        // Added before the holder, so it lies beneath unless the holder's z is lowered.
        addButton(scene(), {300, 300}, "back");
        Node* holder = scene().add(make<Node>());
        each.arrange(*holder, *addButton(*holder, {300, 300}, "front"));
        tap(finger);
        EXPECT_EQ(heard, each.clicked) << each.name;
    }
}

TEST_F(TouchReachTest, APressThatIsInterruptedIsNoClick) {
    const std::pair<const char*, std::function<void(Button&)>> interruptions[] = {
        {"hidden", [](Button& b) { b.visible = false; }},
        {"removed", [](Button& b) { b.remove(); }},
        {"disabled for a moment",
         [](Button& b) {
             // The button is enabled again before the finger lifts, so the release looks like any
             // other; the press has to be forgotten at the moment of disabling.
             b.setEnabled(false);
             b.setEnabled(true);
         }},
        {"background",
         [this](Button&) {
             stage().stop();
             stage().restart();
         }},
    };
    for (const auto& [name, interrupt] : interruptions) {
        scene().clear();
        // This reference keeps the button alive after its removal, so that its state can still be
        // asked for.
        const Ref<Button> button = addButton(scene(), finger, "click");
        down(finger);
        interrupt(*button);
        up(finger);
        EXPECT_EQ(heard, "") << name;
        EXPECT_EQ(button->state(), Button::State::normal) << name;
    }
}

TEST_F(TouchReachTest, AButtonFollowsOneFingerAndShowsWhereItIs) {
    addButton(scene(), finger, "back");
    Button* button = addButton(scene(), finger, "a");
    button->setPicture(Button::State::pressed, plain(100, 100, "pressed"));
    addButton(scene(), {600, 300}, "b");

    down(finger);
    EXPECT_EQ(button->describe().picture, "pressed");
    // A second finger on the same button neither clicks it nor reaches "back" beneath.
    down(finger, 1);
    up(finger, 1);
    EXPECT_EQ(heard, "");
    // The press goes on while the finger is away, so the button looks released now and pressed
    // again on the finger's return.
    move({0, 0});
    EXPECT_EQ(button->describe().picture, "a");
    down({600, 300}, 1);
    move(finger);
    EXPECT_EQ(button->describe().picture, "pressed");
    up(finger);
    up({600, 300}, 1);
    // The words come in the order of the releases, and each finger clicked its own button.
    EXPECT_EQ(heard, "ab");

    // A finger that lifts outside the button clicks nothing.
    drag(finger, {0, 0});
    EXPECT_EQ(heard, "ab");
}

TEST_F(TouchReachTest, AHandlerMayReplaceItselfAndRemoveItsWindow) {
    Node* window = scene().add(make<Node>());
    // The handler clears the function it runs in and removes its window, and reads its captures
    // only after that. The button must therefore keep the function alive until it returns. A word
    // of 100 characters is too long to be stored within the string object, so reading it too late
    // would touch freed memory.
    addButton(*window, finger, "")->onClick = [this, window, word = std::string(100, 'x')](Button& sender) {
        sender.onClick = nullptr;
        window->remove();
        heard = word;
    };
    tap(finger);
    EXPECT_EQ(heard, std::string(100, 'x'));
    EXPECT_EQ(scene().childCount(), 0);
}

}  // namespace
