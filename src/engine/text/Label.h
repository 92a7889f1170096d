#pragma once

#include <map>
#include <optional>
#include <string_view>

#include "engine/node/Node.h"
#include "engine/text/TextLayout.h"

namespace engine {

class Frame;
class Typeface;
struct GlyphLook;

// Shows a text. Its size is right at once after every change; setting what it has already costs nothing.
// Lengths and indices count code points.
class Label : public Node {
public:
    static Ref<Label> make(std::string_view text, std::string_view font, float fontSize);

    Label(std::string_view text, TextStyle style);

    Tint ink;  // of the letters alone; `color` and `opacity` reach outline and shadow too

    const std::string& text() const { return text_; }
    void setText(std::string_view text);  // refuses what is not UTF-8; a new text has plain letters
    int length() const { return int(letters_.size()); }
    int lineCount() const { return layout().lineCount; }
    float lineHeight() const { return layout().lineHeight; }
    float shownFontSize() const { return layout().fontSize; }
    Rect cell(int index) const { return layout().cells.at(index); }  // of one letter

    const TextStyle& style() const { return style_; }
    void setStyle(const TextStyle& style);
    void setFont(std::string_view font) { restyle(style_.font, std::string(font)); }
    void setFontSize(float size) { restyle(style_.fontSize, size); }
    void setBold(bool bold) { restyle(style_.bold, bold); }
    void setBox(Size box) { restyle(style_.box, box); }
    void setShrinkToFit(bool shrink) { restyle(style_.shrinkToFit, shrink); }
    void setAlign(Align align) { restyle(style_.align, align); }
    void setVerticalAlign(VerticalAlign align) { restyle(style_.verticalAlign, align); }
    void setLineHeight(float height) { restyle(style_.lineHeight, height); }
    void setLineSpacing(float spacing) { restyle(style_.lineSpacing, spacing); }
    void setOutline(const Outline& outline) { restyle(style_.outline, outline); }
    void setShadow(const Shadow& shadow) { restyle(style_.shadow, shadow); }
    void setGlow(Tint glow) { restyle(style_.glow, glow); }
    // The usual caption: shrunk into the box, and in the middle of its height.
    void fitInto(Size box, Align align = Align::center);

    // Gives the letters from `begin` up to `end` a colour in place of the ink's.
    void colorLetters(int begin, int end, Color color);
    Color letterColor(int index) const;
    // A child that stands for one letter: colour it, move it, run actions on it. Made on demand; null past the end
    // and for a line break.
    Node* letter(int index);
    void resetLetters();

    Size size() const override { return layout().size; }
    Description describe() const override { return {"", text_}; }

protected:
    void draw(DrawList& list, const Transform& world) const override;

private:
    // One glyph of one layer (glow, shadow, outline or the letters themselves), ready to be drawn.
    struct Stamp {
        const Frame* picture;
        Vec2 corner;
        int letter;
        std::optional<Tint> tint;  // nothing: the letter's own
    };

    template <class T>
    void restyle(T& field, const T& value) {
        if (field == value) return;
        field = value;
        changed();
    }
    void changed();
    const TextLayout& layout() const;
    const Node* standIn(int index) const;
    void makeStamps(float pixelsPerPoint) const;
    void addLayer(const GlyphLook& look, Vec2 shift, std::optional<Tint> tint, float pixelsPerPoint) const;

    std::string text_;
    std::u32string letters_;
    TextStyle style_;
    std::vector<std::optional<Color>> letterColors_;
    std::map<int, Ref<Node>> standIns_;

    // Worked out when first needed: a run without a window paints no glyph.
    mutable std::optional<TextLayout> layout_;
    mutable std::vector<Typeface*> faces_;
    mutable std::optional<std::vector<Stamp>> stamps_;
    mutable float stampsPixelsPerPoint_ = 0;
};

}  // namespace engine
