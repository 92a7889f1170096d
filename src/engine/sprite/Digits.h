#pragma once

#include <string_view>

#include "engine/node/Node.h"
#include "engine/sprite/Frame.h"

namespace engine {

// A text set from a number strip: equal cells that follow the character codes, row by row from the top left.
class Digits : public Node {
public:
    static Ref<Digits> file(std::string_view text, std::string_view path, Size cell, char first);

    Digits(std::string_view text, FrameRef strip, Size cell, char first);

    const std::string& text() const { return text_; }
    void setText(std::string_view text);  // a character outside the strip leaves an empty cell

    Size size() const override;
    Description describe() const override;

protected:
    void draw(DrawList& list, const Transform& world) const override;

private:
    std::optional<Rect> cellOf(char32_t character) const;

    std::string text_;
    std::u32string characters_;
    FrameRef strip_;
    Size cell_;
    char first_;
};

}  // namespace engine
