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

    type("a\n");
    type("まち", Event::Kind::composing);
    press(Key::backspace);
    press(Key::enter);
    EXPECT_EQ(field->describe().text, "aまち");
    EXPECT_EQ(field->text(), "a");
    EXPECT_EQ(heard, "");

    type("町づくり");
    press(Key::backspace);
    type("\xff");
    press(Key::enter);
    EXPECT_EQ(heard, "a町づ");
}

TEST_F(TextFieldTest, OnlyTheFieldThatHasTheKeyboardGivesItBack) {
    TextField* first = addField({200, 200});
    TextField* second = addField({200, 400});
    first->focus();
    second->focus();
    first->remove();
    type("x");
    EXPECT_EQ(second->text(), "x");
    second->remove();
    EXPECT_FALSE(stage().typing);
}

}  // namespace
