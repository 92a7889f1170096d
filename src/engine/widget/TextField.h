#pragma once

#include "engine/input/Event.h"
#include "engine/text/Label.h"
#include "engine/widget/Widget.h"

namespace engine {

// One line that the player types, also through an input method. It draws its letters and its caret in `color`,
// and no background. A tap gives it the keyboard, and puts the caret there.
class TextField : public Widget {
public:
    TextField(Size size, std::string_view font, float fontSize);

    int maxLength = 0;                // in code points; 0: any
    float maxWidth = 0;               // in points; 0: any
    Color selection = hex("b8d4f0");  // behind the selected letters
    std::function<void()> onChange, onEnter, onBack;

    // What is still being composed counts, as far as there is room for it: it stays when the field loses the keyboard.
    std::string text() const;
    std::string visibleText() const;  // without what leaves no mark at either end, such as blanks
    void setText(std::string_view text);
    void selectAll();

    void focus();  // outside the scene: as soon as it enters
    void blur();
    bool focused() const;

    Size size() const override { return size_; }
    Description describe() const override { return {"", label_->text()}; }

protected:
    void draw(DrawList& list, const Transform& world) const override;
    Take touchBegan(const Touch& touch) override;
    void entered() override;
    void left() override;

private:
    struct Typist;

    void handle(const Event& event);
    bool isBlank(char32_t letter) const;
    std::u32string printable(std::string_view text) const;
    void pressed(Key key);
    void moveCaret(int to);
    void insert(std::u32string_view letters);
    void erase(int letter);
    std::u32string with(std::u32string_view typed) const;
    bool fits(const std::u32string& letters) const;
    void refresh();
    float before(size_t letter) const;  // the width of the letters before that one

    const Size size_;
    const Ref<Label> label_;
    std::u32string letters_, composing_;
    int caret_ = 0;          // letters before it
    bool selected_ = false;  // all of them: what is typed takes their place
    bool full_ = false;      // a letter did not fit: narrower ones that follow it must not slip in
    bool focusOnEntry_ = false, caretOn_ = true;
    Timer blink_;
};

}  // namespace engine
