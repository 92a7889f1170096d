#pragma once

#include "engine/text/Label.h"
#include "foundation/widgets/ColorMarkup.h"

// A label that understands colour markup. Set the text first and colour it afterwards: a new text has plain letters.
// Typed names go through plainForMarkup before they are formatted in. Spacing and effects are the label's.
class SmartText : public engine::Label {
public:
    static engine::Ref<SmartText> create(std::string_view markup = "", std::string_view font = "", float size = 10);

    explicit SmartText(engine::TextStyle style) : Label("", std::move(style)) {}

    void setString(std::string_view markup);
    const std::string& getString() const { return text(); }  // without the markers
    int getStringLength() const { return length(); }
    int getNumberOfLine() const { return lineCount(); }
    const std::vector<TextSpan>& getSpans() const { return spans; }
    Node* getLetter(int index) { return letter(index); }

    void setFontName(std::string_view font) { setFont(font); }
    void setTextAreaSize(engine::Size area) { setBox(area); }
    void setTextHorizontalAlignment(engine::Align align) { setAlign(align); }
    void setTextVerticalAlignment(engine::VerticalAlign align) { setVerticalAlign(align); }

    void setTextColor(engine::Tint base);  // of all letters outside the spans; with spans, without its opacity
    void setTextColor(std::string_view tagName, engine::Color marked);

    void setTouchScaleChangeEnabled(bool enabled) { touchScaleChangeEnabled = enabled; }
    engine::Ref<SmartText> clone() const;  // the shown text in the same style, without spans

    bool touchable() const override { return touchScaleChangeEnabled; }

protected:
    engine::Take touchBegan(const engine::Touch& touch) override;
    void touchEnded(const engine::Touch& touch) override;
    void touchCancelled(const engine::Touch& touch) override { touchEnded(touch); }

private:
    std::vector<TextSpan> spans;
    bool touchScaleChangeEnabled = false;
    std::optional<engine::Vec2> normalScale;  // while it is pressed
};
