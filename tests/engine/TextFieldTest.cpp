/*
 * Drives text fields the way a keyboard and an input method do, with events for text, for words
 * still being composed and for keys, and then reads the text back. The events go to the field that
 * has the keyboard, which it gets by a tap or by focus(). The callbacks of a field write into
 * `heard`, so the tests also see what was reported and when.
 */
#include "engine/widget/TextField.h"

#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

class TextFieldTest : public WidgetFixture {
protected:
    TextField* addField(Vec2 at) { return scene().add(make<TextField>(Size{200, 40}, "", 24), at); }
    void type(std::string text, Event::Kind kind = Event::Kind::text) { send({.kind = kind, .text = text}); }
    void press(Key key) { send({.kind = Event::Kind::key, .key = key}); }
};

TEST_F(TextFieldTest, TakesWholeCharactersUpToItsLength) {
    TextField* field = addField({200, 200});
    field->maxLength = 4;
    field->onEnter = [&] { heard = field->text(); };
    tap({200, 200});

    // The line break is not taken, only the letter.
    type("a\n");
    type("まち", Event::Kind::composing);
    press(Key::backspace);
    press(Key::enter);
    EXPECT_EQ(field->describe().text, "aまち");
    EXPECT_EQ(heard, "") << "the keys were the input method's";

    // Replaces the composed word. Beside the "a" there is room for three of its four characters,
    // and backspace then removes the third.
    type("町づくり");
    press(Key::backspace);
    // There is room for one more character, so this broken UTF-8 and the flower below are refused
    // for what they are, not for their length.
    type("\xff");
    type("🌸");  // no font has it
    press(Key::enter);
    EXPECT_EQ(heard, "a町づ");
}

TEST_F(TextFieldTest, IsEditedWhereTheCaretStands) {
    TextField* field = addField({200, 200});
    field->maxLength = 6;
    field->setText("town");
    field->focus();
    // Each row goes on with the text and the caret that the last one left. "full" is refused
    // because "towéns" already has six characters, é counting as one. Left after selectAll puts
    // the caret before the first letter, so "a" comes in front and replaces nothing.
    const struct {
        std::vector<Key> keys;
        std::string typed, then;
    } steps[] = {
        {{}, "s", "towns"},
        {{Key::left, Key::left}, "é", "towéns"},
        {{}, "full", "towéns"},
        {{Key::home, Key::left, Key::erase}, "T", "Towéns"},
        {{Key::right, Key::right, Key::backspace, Key::end, Key::right}, "", "Toéns"},
        {{Key::selectAll, Key::left}, "a", "aToéns"},
        {{Key::selectAll}, "new", "new"},
        {{Key::selectAll, Key::erase, Key::backspace}, "", ""},
    };
    for (const auto& [keys, typed, then] : steps) {
        for (const Key key : keys) press(key);
        if (!typed.empty()) type(typed);
        EXPECT_EQ(field->text(), then);
    }
    field->setText("mmmm");
    // The field is 200 wide around x = 200, so its left edge is at 100 and the tap is 25 to the
    // right of that.
    tap({200 - 100 + 25, 200});  // behind the first letter
    type("x");
    EXPECT_EQ(field->text(), "mxmmm");
}

TEST_F(TextFieldTest, WhatIsStillBeingComposedCountsAndStaysAsFarAsItFits) {
    // With six characters at most, "town" leaves room for two, so かわの is cut to かわ at the caret. A
    // selection makes room for as much as it covers; a full text takes nothing.
    const struct {
        std::string stood;
        std::vector<Key> keys;
        std::string composed, then;
    } cases[] = {
        {"", {}, "まち", "まち"},
        {"town", {Key::left, Key::left}, "かわの", "toかわwn"},
        {"town", {Key::selectAll}, "かわのほとりのまち", "かわのほとり"},
        {"a town", {Key::home}, "まち", "a town"},
        {"      ", {}, "まち", "      "},
    };
    for (const auto& [stood, keys, composed, then] : cases) {
        TextField* field = addField({200, 200});
        field->maxLength = 6;
        field->setText(stood);
        field->focus();
        for (const Key key : keys) press(key);
        // Preset, because a field that is already full has no change to report.
        heard = stood;
        field->onChange = [&] { heard = field->text(); };
        type(composed, Event::Kind::composing);
        EXPECT_EQ(heard, then);
        const std::string visible = field->visibleText();
        // Removed in the middle of composing: what was shown so far must become part of the text
        // and look the same.
        field->remove();
        EXPECT_EQ(field->text(), then);
        EXPECT_EQ(field->visibleText(), visible);
    }
}

TEST_F(TextFieldTest, OnlyTheFieldThatHasTheKeyboardGivesItBack) {
    TextField* first = addField({200, 200});
    TextField* second = addField({200, 400});
    first->focus();
    second->focus();
    // The first field lost the keyboard to the second, so its removal must not end the typing
    // there.
    first->remove();
    type("x");
    EXPECT_EQ(second->text(), "x");
    second->remove();
    EXPECT_FALSE(stage().typing);
}

}  // namespace
