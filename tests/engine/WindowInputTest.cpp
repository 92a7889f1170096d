/*
 * Feeds hand-made SDL events and made-up times to the code between the window and the engine: the
 * translation of input, the size of the frame, the pace of frames and the question whether the
 * window has gone away. No window is opened and no time is waited for. The translator remembers
 * the pointer, the fingers that are down and what is being composed, so the order of the events
 * matters. An empty answer means that the engine gets no event.
 */
#include <SDL_events.h>
#include <SDL_version.h>
#include <gmock/gmock.h>

#include "engine/window/Absence.h"
#include "engine/window/InputTranslator.h"
#include "engine/window/Pace.h"
#include "support/engine/EngineFixture.h"

using namespace engine;
using Kind = Event::Kind;

namespace {

// A window of twice the frame's size with bars of 100 above and below.
class WindowInput : public testing::Test {
protected:
    std::optional<Event> send(const SDL_Event& event) { return input.translate(event, box); }
    std::optional<Event> key(Uint32 type, SDL_Keycode code) {
        // SDL_Event is a union whose members all begin with the type, so filling in one member
        // sets the type as well.
        return send({.key = {.type = type, .keysym = {.sym = code}}});
    }
    std::optional<Event> finger(Uint32 type, SDL_FingerID id) {
        // SDL gives finger positions as fractions of the window, so this is its middle.
        return send({.tfinger = {.type = type, .fingerId = id, .x = 0.5f, .y = 0.5f}});
    }

    Letterbox box{View(), {2272, 1480}};
    InputTranslator input;
};

TEST_F(WindowInput, TheLeftButtonIsFingerZeroInDesignPoints) {
    EXPECT_EQ(box.area(), (PixelRect{0, 100, 2272, 1280}));
    const SDL_Event motion{.motion = {.type = SDL_MOUSEMOTION, .x = 200, .y = 1380}};
    EXPECT_FALSE(send(motion));
    // The wheel event brings no position here, so the pointer's last one counts, although that
    // motion gave no event: 200 / 2 = 100 across, and 1380 is the lower end of the area, which is
    // 0 in points.
    EXPECT_EQ(send({.wheel = {.type = SDL_MOUSEWHEEL, .preciseY = 1}})->position, Vec2(100, 0));
    EXPECT_FALSE(send({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_RIGHT}}));
    const auto down = send({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 20, .y = 100}});
    // The area's upper edge is at 100 in the window, which is the frame's full height of 640 in
    // points.
    EXPECT_EQ(down->position, Vec2(10, 640));
    EXPECT_EQ(down->finger, 0);
    // The same motion counts now because the button is down.
    EXPECT_EQ(send(motion)->kind, Kind::move);
}

TEST_F(WindowInput, ASwipeGoesTheWayOfItsLongerSide) {
    const auto right = send({.wheel = {.type = SDL_MOUSEWHEEL, .preciseX = 2, .preciseY = 0.5f}});
    EXPECT_TRUE(right->sideways);
    // The sign is turned: a swipe by 2 to the right gives -2 notches.
    EXPECT_EQ(right->notches, -2);
    EXPECT_FALSE(send({.wheel = {.type = SDL_MOUSEWHEEL, .preciseX = 0.5f, .preciseY = -2}})->sideways);
}

TEST(WindowFrame, HasThePixelsOfItsAreaWithinWhatCanBePainted) {
    struct Case {
        PixelSize area, frame;
    };
    // The proportions stay. No side may exceed 2000, so 4000 x 500 and 250 x 4000 are halved. The
    // 1920 x 1080 reduce the second case but are no limit for the width alone, as the third frame
    // is 2000 wide.
    for (const auto& [area, frame] : {Case{{1600, 900}, {1600, 900}}, Case{{3200, 1800}, {1920, 1080}},
                                      Case{{4000, 500}, {2000, 250}}, Case{{250, 4000}, {125, 2000}}}) {
        const View view = onPixels(View::fit(area.width, area.height, {1136, 640}), area, {1920, 1080}, 2000);
        EXPECT_EQ((PixelSize{view.pixelWidth, view.pixelHeight}), frame) << area.width;
    }
}

TEST(WindowPace, AFastScreenGetsSixtyFramesAndAWindowAtRestFewPicturesOfThem) {
    for (const bool attended : {true, false}) {
        Pace pace;
        pace.setScreen(144, true);
        const Pace::Time start = std::chrono::steady_clock::now();
        int frames = 0, pictures = 0;
        // nextFrame() tells when the next frame is due, and the loop jumps there, so ten seconds
        // pass without waiting.
        for (Pace::Time now = start; now < start + std::chrono::seconds(10); ++frames) {
            if (attended) pace.attend(now);
            now = pace.nextFrame(now);
            pictures += pace.showsFrame();
        }
        EXPECT_NEAR(frames, 600, 3);
        // At rest the frames still come sixty times a second, but only about five of them are
        // shown.
        EXPECT_NEAR(pictures, attended ? 600 : 50, 3);
    }
}

TEST(WindowPace, AWindowAtRestShowsAFrameAtOnceWhenItIsUncovered) {
    Pace pace;
    const Pace::Time start = std::chrono::steady_clock::now();
    pace.nextFrame(start);
    // A second frame at the same moment is one that a window at rest does not show, which the rest
    // of the test builds on.
    pace.nextFrame(start);
    ASSERT_FALSE(pace.showsFrame());
    pace.showFrame();
    EXPECT_TRUE(pace.showsFrame());
    // The request holds for a single frame.
    pace.nextFrame(start);
    EXPECT_FALSE(pace.showsFrame());
}

TEST_F(WindowInput, FingersKeepTheirNumbersFromDownToUp) {
    const int first = finger(SDL_FINGERDOWN, 0)->finger, second = finger(SDL_FINGERDOWN, 77)->finger;
    // Zero belongs to the mouse, so even the finger that SDL calls 0 gets another number.
    EXPECT_TRUE(first != 0 && second != 0 && first != second);
    EXPECT_EQ(finger(SDL_FINGERUP, 0)->finger, first);
    // A finger that was lifted is forgotten, so its motion gives no event.
    EXPECT_FALSE(finger(SDL_FINGERMOTION, 0));
    EXPECT_EQ(finger(SDL_FINGERMOTION, 77)->position, Vec2(568, 320));
}

TEST_F(WindowInput, ForgetsFingersThatTheDesktopTookWhenTheNumberOfOneComesAgain) {
    // Only what differs between the events is passed in; the height stays in the middle.
    const auto touch = [&](Uint32 type, SDL_FingerID id, float x, Uint32 time, float pressure = 0) {
        return send(
            {.tfinger = {.type = type, .timestamp = time, .fingerId = id, .x = x, .y = 0.5f, .pressure = pressure}});
    };
    for (const bool liftedLate : {true, false}) {
        touch(SDL_FINGERDOWN, 0, 0.2f, 1000);
        touch(SDL_FINGERDOWN, 1, 0.4f, 1010);
        EXPECT_FALSE(input.fingersWereLost());
        // An end that comes late has the time of the next beginning, so it must not pass for an
        // ordinary lift that came before it.
        if (liftedLate) touch(SDL_FINGERUP, 0, 0.2f, 3000, 1);
        touch(SDL_FINGERDOWN, 0, 0.7f, 3000);
        EXPECT_TRUE(input.fingersWereLost());
        // The other finger was forgotten along with the first, so its motion gives no event.
        EXPECT_FALSE(touch(SDL_FINGERMOTION, 1, 0.5f, 3010));
        // The new finger is followed as usual. Its lift leaves no finger down for the next round.
        EXPECT_TRUE(touch(SDL_FINGERUP, 0, 0.7f, 3100));
    }
    // Two taps beside a finger that stays, heard of in one slow frame.
    touch(SDL_FINGERDOWN, 1, 0.4f, 4000);
    for (int tap = 0; tap < 2; ++tap) {
        // The end of the first tap and the beginning of the second have the same time too, yet no
        // finger was lost, and the one that stays must keep its number.
        touch(SDL_FINGERDOWN, 0, 0.7f, 4300);
        touch(SDL_FINGERUP, 0, 0.7f, 4300);
    }
    EXPECT_FALSE(input.fingersWereLost());
    EXPECT_TRUE(touch(SDL_FINGERMOTION, 1, 0.5f, 4300));
}

TEST(WindowAbsence, LastsFromTheFocusThatLeavesAtOnceUntilTheWindowIsHeardOfAgain) {
    const auto change = [](Uint8 kind) { return SDL_Event{.window = {.type = SDL_WINDOWEVENT, .event = kind}}; };
    const SDL_Event lost = change(SDL_WINDOWEVENT_FOCUS_LOST), gained = change(SDL_WINDOWEVENT_FOCUS_GAINED),
                    left = change(SDL_WINDOWEVENT_LEAVE), entered = change(SDL_WINDOWEVENT_ENTER),
                    moved{.motion = {.type = SDL_MOUSEMOTION}}, touched{.tfinger = {.type = SDL_FINGERDOWN}};
    struct Step {
        int milliseconds;  // since it was asked to go
        SDL_Event event;
    };
    struct Case {
        const char* name;
        std::vector<Step> steps;
        bool away;
    };
    // The window counts as away only if the focus leaves soon after it was asked to go; after five
    // seconds that means nothing. A motion 40 milliseconds after the request may still come from
    // the shrinking window and proves nothing, but one after five seconds shows that the window is
    // there. Once it is back, another loss of focus does not make it away again.
    for (const auto& [name, steps, away] : {
             Case{"the desktop does not minimise", {{20, moved}}, false},
             Case{"nor does it later", {{20, moved}, {5000, lost}}, false},
             Case{"gone", {{20, lost}, {30, left}}, true},
             Case{"the pointer moves on while it shrinks", {{20, lost}, {40, moved}, {90, left}}, true},
             Case{"back by the keyboard", {{20, lost}, {5000, gained}}, false},
             Case{"back at once, and on to another window", {{20, lost}, {300, gained}, {400, lost}}, false},
             Case{"back under the pointer", {{20, lost}, {5000, entered}}, false},
             Case{"it never went, and the pointer is still on it", {{20, lost}, {5000, moved}}, false},
             Case{"back without a keyboard", {{20, lost}, {5000, touched}}, false},
         }) {
        Absence absence;
        const Absence::Time start = std::chrono::steady_clock::now();
        absence.ask(start);
        // The times are reckoned from `start`, so five seconds cost the test nothing.
        for (const Step& step : steps) absence.hear(step.event, start + std::chrono::milliseconds(step.milliseconds));
        EXPECT_EQ(absence.lasts(), away) << name;
    }
}

TEST_F(WindowInput, KeysCountOnReleaseUnlessTheInputMethodTookThem) {
    EXPECT_FALSE(key(SDL_KEYDOWN, SDLK_ESCAPE));
    EXPECT_EQ(key(SDL_KEYUP, SDLK_ESCAPE)->key, Key::back);

    const SDL_Event typed{.text = {.type = SDL_TEXTINPUT, .text = "町"}};
    // Text counts only while something is being typed.
    EXPECT_FALSE(send(typed));
    const SDL_Event composing{.edit = {.type = SDL_TEXTEDITING, .text = "まち"}};
    input.setTyping(true);
    EXPECT_EQ(send(composing)->kind, Kind::composing);
#if SDL_VERSION_ATLEAST(2, 0, 22)
    // Thirteen characters of three bytes make 39, more than the 32 bytes that the plain editing
    // event can hold.
    const std::string words = "かわのほとりのちいさなまち";
    // SDL leaves it to the receiver of such an event to free the text, hence a copy from SDL's own
    // allocator.
    const SDL_Event longer{.editExt = {.type = SDL_TEXTEDITING_EXT, .text = SDL_strdup(words.c_str())}};
    EXPECT_EQ(send(longer)->text, words);
#endif
    // Pressed while a word is being composed, so its release below does not count, although the
    // word has been typed by then.
    EXPECT_FALSE(key(SDL_KEYDOWN, SDLK_RETURN));
    EXPECT_EQ(send(typed)->text, "町");
    EXPECT_FALSE(key(SDL_KEYUP, SDLK_RETURN)) << "it only confirmed the word";
    key(SDL_KEYDOWN, SDLK_RETURN);
    EXPECT_EQ(key(SDL_KEYUP, SDLK_RETURN)->key, Key::enter);

    // Arrow keys count when pressed and not on release, so holding one down moves on with each
    // repeat.
    for (int held = 0; held < 3; ++held) EXPECT_EQ(key(SDL_KEYDOWN, SDLK_LEFT)->key, Key::left);
    const SDL_Event all{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_a, .mod = KMOD_LCTRL}}};
    EXPECT_EQ(send(all)->key, Key::selectAll);
}

TEST_F(WindowInput, WhatWasBeingComposedIsTypedOnceWhenTheWindowLosesTheKeyboard) {
    const auto focus = [&](Uint8 change) { return send({.window = {.type = SDL_WINDOWEVENT, .event = change}}); };
    const SDL_Event composing{.edit = {.type = SDL_TEXTEDITING, .text = "まち"}};
    const SDL_Event typed{.text = {.type = SDL_TEXTINPUT, .text = "まち"}};
    input.setTyping(true);
    send(composing);
    // The loss of focus itself brings the composed word as typed text.
    EXPECT_EQ(focus(SDL_WINDOWEVENT_FOCUS_LOST)->text, "まち");
    // The input method sends the same word once more, which would otherwise stand there twice.
    EXPECT_FALSE(send(typed)) << "by the input method";
    EXPECT_FALSE(focus(SDL_WINDOWEVENT_FOCUS_GAINED));
    EXPECT_EQ(send(typed)->text, "まち");

    focus(SDL_WINDOWEVENT_FOCUS_LOST);
    // No event told of the focus coming back, but a key can only be pressed in a window that has
    // the keyboard, so text counts again.
    key(SDL_KEYDOWN, SDLK_m);
    EXPECT_EQ(send(typed)->text, "まち") << "it came back unnoticed";
}

}  // namespace
