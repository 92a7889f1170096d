/*
 * Plays quick clicks, held presses, drags and two-finger zooms at a place where a click has just
 * put something new, and checks which of them reach the newcomer. Buttons write into heard as they
 * are clicked, so the string at the end tells which were hit and in what order. Time moves on with
 * pass(), the taps and the frames, so the pauses between the steps decide the results.
 */
#include "engine/widget/MapView.h"
#include "engine/widget/ScrollView.h"
#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

constexpr Vec2 finger{330, 300};

class DoubleClickTest : public WidgetFixture {
protected:
    // Each click takes the button away and brings the next one.
    void addReplaced(char name) {
        addButton(scene(), finger, "")->onClick = [this, name](Button& sender) {
            heard += name;
            sender.remove();
            // 'a' brings 'b' and 'b' brings 'c', so "ab" in heard means that the newcomer was
            // clicked as well.
            addReplaced(char(name + 1));
        };
    }
    Button& button() { return dynamic_cast<Button&>(*scene().children().at(0)); }
};

TEST_F(DoubleClickTest, WhatComesIntoThePlaceOfAClickIsNotHitByTheNextOne) {
    // The pauses come before the further taps, so a case has one tap more than pauses. {8, -8} is
    // about 11.3 away and still the same place, {13, 0} is elsewhere.
    const struct {
        const char* name;
        std::vector<double> pauses;
        Vec2 next;
        const char* clicked;
    } cases[] = {
        {"double click", {0.15}, finger, "a"},
        {"with a shaking hand", {0.15}, finger + Vec2{8, -8}, "a"},
        {"slow ones", {0.49}, finger, "ab"},  // a click takes a frame more than its pause
        {"elsewhere", {0.15}, finger + Vec2{13, 0}, "ab"},
        {"a dropped one starts no new wait", {0.2, 0.25}, finger, "ab"},
    };
    for (const auto& each : cases) {
        // The cases share one stage, so the last click of one must be long past when the next
        // begins.
        pass(1);
        scene().clear();
        heard.clear();
        addReplaced('a');
        tap(finger);
        for (const double pause : each.pauses) {
            pass(pause);
            tap(each.next);
        }
        EXPECT_EQ(heard, each.clicked) << each.name;
    }
}

TEST_F(DoubleClickTest, AButtonThatStaysTakesEveryClick) {
    addButton(scene(), finger, "a");
    for (int i = 0; i < 4; ++i) tap(finger);
    EXPECT_EQ(heard, "aaaa");
}

TEST_F(DoubleClickTest, ADragBeginsRightAfterAClick) {
    addButton(scene(), finger, "")->onClick = [this](Button& sender) {
        sender.remove();
        auto* list = scene().add(make<ScrollView>(Size{600, 600}, Axis::horizontal), finger);
        list->setContentSize({3000, 600});
        // Thirty entries, from 50 to 2950, so that there are still some under the finger as the
        // list is flicked on.
        for (float x = 50; x < 3000; x += 100) addButton(*list, {x, 300}, "entry");
    };
    tap(finger);
    const auto* list = dynamic_cast<const ScrollView*>(scene().children().at(0).get());
    ASSERT_TRUE(list);
    for (int flick = 0; flick < 3; ++flick) {
        const float before = list->offset().x;
        drag(finger, finger - Vec2{100, 0}, 4);
        EXPECT_LT(list->offset().x, before - 50) << flick;
    }
    EXPECT_EQ(heard, "");
    tap(finger);  // what was dragged was no click
    EXPECT_EQ(heard, "entry");
}

TEST_F(DoubleClickTest, APressThatIsHeldBeginsWhereItRests) {
    constexpr Vec2 rest = finger + Vec2{8, 0};
    addReplaced('a');
    tap(finger);
    down(finger);
    move(rest);
    pass(0.4);
    EXPECT_EQ(button().state(), Button::State::normal);
    button().position.x += 55;  // it has slid away from where the finger came down
    pass(0.1);
    EXPECT_EQ(button().state(), Button::State::pressed);
    up(rest);
    tap(rest);  // what was held was no click
    // The first tap gave 'a', letting go of the held press 'b', and the tap right after it 'c'.
    EXPECT_EQ(heard, "abc");
}

TEST_F(DoubleClickTest, APressRestsOnlyOnWhatHasCome) {
    addReplaced('a');
    tap(finger);
    down(finger);
    pass(0.3);
    stage().touches.clickActsNow();  // only now there is something to see
    // After this, 0.7 has gone since the finger came down but 0.4 since clickActsNow(), and the
    // wait counts from the latter.
    pass(0.4);
    EXPECT_EQ(button().state(), Button::State::normal);
    pass(0.2);
    EXPECT_EQ(button().state(), Button::State::pressed);
}

// However often he clicks meanwhile; who only watches may click at once.
TEST_F(DoubleClickTest, WhoClicksWhileHeWaitsDoesNotHitWhatComes) {
    // With 1.8 since the click, a tap 0.4 after clickActsNow() is dropped and one 0.5 after it
    // counts; with 2.1 none has to wait.
    const struct {
        const char* name;
        double sinceLast, later;
        const char* clicked;
    } cases[] = {{"still at it", 1.8, 0.4, "a"}, {"a new click", 1.8, 0.5, "ab"}, {"only watching", 2.1, 0, "ab"}};
    for (const auto& each : cases) {
        scene().clear();
        heard.clear();
        addReplaced('a');
        tap(finger);
        pass(each.sinceLast);
        stage().touches.clickActsNow();
        pass(each.later);
        tap(finger);
        EXPECT_EQ(heard, each.clicked) << each.name;
        pass(3);
    }
}

TEST_F(DoubleClickTest, WhatALongPressBringsIsHitOnlyByANewClick) {
    for (const double press : {0.25, 0.4, 0.7}) {
        heard.clear();
        scene().clear();
        addReplaced('a');
        down(finger);
        pass(press);
        up(finger);
        pass(0.15);
        tap(finger);
        // The wait runs from the release: with a press of 0.7 the tap comes 0.85 after the finger
        // went down and is dropped all the same.
        EXPECT_EQ(heard, "a") << press;
        pass(0.07);  // as slow a rhythm as that of the quickest new clicks
        tap(finger);
        EXPECT_EQ(heard, "ab") << press;
        pass(3);
    }
}

TEST_F(DoubleClickTest, ASlowFrameMakesNoClickAHeldPress) {
    addReplaced('a');
    tap(finger);
    const Event press{.position = finger};
    // The press arrives in a frame of 0.7, longer than the 0.5 after which a held one counts, and
    // that length must not be taken for holding.
    stage().frame(0.7, {&press, 1});
    up(finger);
    EXPECT_EQ(heard, "a");
}

TEST_F(DoubleClickTest, TwoFingersZoomWhereSomethingHasJustBeenClicked) {
    MapView* map = scene().add(make<MapView>(Size{1136, 640}));
    map->setContentSize({4000, 4000});
    map->maxZoom = 2;
    addButton(scene(), finger, "")->onClick = [](Button& sender) { sender.remove(); };
    tap(finger);
    down(finger);
    down(finger + Vec2{100, 0}, 1);
    // From 100 apart the fingers go to 150, a ratio of 1.5; most of it has to arrive as zoom.
    move(finger - Vec2{25, 0});
    move(finger + Vec2{125, 0}, 1);
    EXPECT_GT(map->zoom(), 1.2f);
}

TEST_F(DoubleClickTest, WhicheverOfTwoFingersComesDownThereTheyZoomFromTheStart) {
    constexpr Vec2 other = finger + Vec2{100, 0};
    MapView* map = scene().add(make<MapView>(Size{1136, 640}));
    map->setContentSize({4000, 4000});
    map->maxZoom = 2;
    for (const auto& [first, second] : {std::pair{finger, other}, {other, finger}}) {
        map->setZoom(1);
        addButton(scene(), finger, "")->onClick = [](Button& sender) { sender.remove(); };
        tap(finger);
        down(first);
        down(second, 1);
        // Five steps of 5 outwards for each finger, whichever is first: 100 apart becomes 150, so
        // nothing of the 1.5 may be lost at the start.
        const Vec2 step = (second - first) * 0.05f;
        for (float i = 1; i <= 5; ++i) {
            move(first - step * i);
            move(second + step * i, 1);
        }
        EXPECT_NEAR(map->zoom(), 1.5f, 1e-4);
        up(first);
        up(second, 1);
        pass(1);
    }
}

}  // namespace
