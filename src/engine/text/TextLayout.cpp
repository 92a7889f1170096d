/*
 * Turns a text, its font's measures and a style into one cell per letter. First fit picks the font
 * size, measuring and breaking the text anew for each size it tries; then evenOut moves the breaks
 * without changing the number of lines, so the height found before stays valid. Last, layOutText
 * places the lines in the box from the top down, with y growing upwards. The Block handed from
 * step to step holds advances already scaled to its font size.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/LineBreaks.h"

namespace engine {

namespace {

// The text broken into lines at one font size.
struct Block {
    float fontSize = 0, lineHeight = 0;
    std::vector<float> advances;
    std::vector<Line> lines;
    Size size;
};

Block measure(std::u32string_view text, const TextMetrics& metrics, const TextStyle& style, float fontSize) {
    Block block{fontSize};
    // A line height set in the style belongs to the style's font size and shrinks along with it:
    // 24 at size 20 becomes 18 at size 15. The line spacing is not scaled.
    block.lineHeight =
        std::round(style.lineHeight > 0 && style.fontSize > 0 ? style.lineHeight * fontSize / style.fontSize
                                                              : metrics.lineHeight * fontSize);
    for (const float advance : metrics.advances) block.advances.push_back(advance * fontSize);
    block.lines = breakLines(text, block.advances, style.box.w);
    if (block.lines.empty()) return block;
    for (const Line& line : block.lines) block.size.w = std::max(block.size.w, line.width);
    const float pitch = block.lineHeight + style.lineSpacing;
    // Three lines of height 12 with a spacing of 2 take 12 + 2 * 14 = 40. A spacing more negative
    // than the line height puts the lines on top of each other, but does not reverse their order.
    block.size.h = block.lineHeight + std::max(0.f, pitch) * float(block.lines.size() - 1);
    return block;
}

bool fits(const Block& block, const TextStyle& style) {
    const Size box = style.box;
    if ((box.w > 0 && block.size.w > box.w + 0.01f) || (box.h > 0 && block.size.h > box.h)) return false;
    // A word cut in two reads worse than smaller letters, down to half their size.
    return block.fontSize <= style.fontSize / 2 || std::ranges::none_of(block.lines, &Line::cutsWord);
}

Block fit(std::u32string_view text, const TextMetrics& metrics, const TextStyle& style) {
    Block block = measure(text, metrics, style, style.fontSize);
    // Goes down through whole sizes, 17.5 to 17 to 16, and stops at 1 even if the text still does
    // not fit.
    while (style.shrinkToFit && block.fontSize > 1 && !fits(block, style)) {
        block = measure(text, metrics, style, std::ceil(block.fontSize) - 1);
    }
    return block;
}

// Lines that end at a pause, or are of much the same length, read better than full ones with a stray word below.
// Their number stays.
void evenOut(Block& block, std::u32string_view text, float boxWidth) {
    const size_t count = block.lines.size();
    if (boxWidth <= 0 || count < 2 || std::ranges::any_of(block.lines, &Line::cutsWord)) return;
    // Replaces the lines only on success, so a failed try leaves the last good breaking in place.
    const auto tryWidth = [&](float width, BreakAt kind) {
        std::vector<Line> lines = breakLines(text, block.advances, width, kind);
        if (lines.size() != count || std::ranges::any_of(lines, &Line::cutsWord)) return false;
        block.lines = std::move(lines);
        return true;
    };
    if (!tryWidth(boxWidth, BreakAt::sentenceEnds) && !tryWidth(boxWidth, BreakAt::pauses)) {
        // Halves the range between a width that is too small, or taken to be, and one that works;
        // block.lines belongs to `enough` throughout. With a box of 200 and size 16 the gap
        // shrinks from 100 to below 1 in seven tries.
        float tooNarrow = boxWidth / 2, enough = boxWidth;
        while (enough - tooNarrow > block.fontSize / 16) {
            const float width = (tooNarrow + enough) / 2;
            (tryWidth(width, BreakAt::words) ? enough : tooNarrow) = width;
        }
    }
    block.size.w = std::ranges::max(block.lines, {}, &Line::width).width;
}

// How much of the spare room lies before the text: none, half or all.
template <class Alignment>
float shareBefore(Alignment alignment) {
    // Relies on the order of the enumerators: 0, 1 and 2 give 0, 0.5 and 1.
    return float(alignment) / 2;
}

}  // namespace

TextLayout layOutText(std::u32string_view text, const TextMetrics& metrics, const TextStyle& style) {
    Block block = fit(text, metrics, style);
    evenOut(block, text, style.box.w);
    const float rim = text.empty() ? 0 : style.outline.width;
    // Room for the outline is added on free sides only; a side given by the box keeps its exact
    // length.
    const Vec2 margin{style.box.w > 0 ? 0 : rim, style.box.h > 0 ? 0 : rim};
    const Size room{style.box.w > 0 ? style.box.w : block.size.w, style.box.h > 0 ? style.box.h : block.size.h};

    TextLayout layout;
    layout.size = {room.w + 2 * margin.x, room.h + 2 * margin.y};
    layout.fontSize = block.fontSize;
    layout.lineHeight = block.lineHeight;
    // Centres the font's own line in the cell. With a font line height of 1.2, an ascent of 0.95
    // and size 20, a cell of 24 has its baseline at 12 - 7 = 5, one of 30 at 8.
    layout.baseline = block.lineHeight / 2 + (metrics.lineHeight / 2 - metrics.ascent) * block.fontSize;
    layout.lineCount = int(block.lines.size());
    layout.cutsWord = std::ranges::any_of(block.lines, &Line::cutsWord);
    layout.cells.resize(text.size());

    // The spare room is negative when the text is higher than the box: centred text then sticks
    // out equally above and below.
    float top = margin.y + room.h - (room.h - block.size.h) * shareBefore(style.verticalAlign);
    for (const Line& line : block.lines) {
        float x = margin.x + (room.w - line.width) * shareBefore(style.align);
        for (size_t i = line.begin; i < line.end; ++i) {
            layout.cells[i] = {x, top - block.lineHeight, block.advances[i], block.lineHeight};
            x += block.advances[i];
        }
        top -= std::max(0.f, block.lineHeight + style.lineSpacing);
    }
    return layout;
}

}  // namespace engine
