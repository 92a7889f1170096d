/*
 * Tests line breaking and text layout without a font: the widths of the letters are made up, so
 * the expected numbers can be worked out by hand. breakLines() gives each line as a range of
 * indices into the text, while layOutText() gives the size, the font size and a cell for each
 * character. The cells' y grows upwards, so the last line has the lowest.
 */
#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

#include "engine/core/Utf8.h"
#include "engine/text/LineBreaks.h"

using namespace engine;

namespace {

// Every letter is a square of the font size.
TextLayout layOut(std::u32string_view text, const TextStyle& style) {
    // Widths are given in units of the font size, so 1 makes a letter as wide as the font is
    // large.
    return layOutText(text, {std::vector<float>(text.size(), 1), 0.8f, 1}, style);
}

TEST(TextLayoutTest, LinesBreakWhereAReaderExpects) {
    // As each letter is 1 wide, the widths are numbers of letters, and 0 sets no limit. A bar
    // marks the end of a line. Spaces at a wrap belong to neither line, a line break at the very
    // end opens one more empty line, and a line takes at least one letter even where none fits.
    const struct {
        std::u32string_view text;
        float width;
        std::string lines;
    } cases[] = {
        {U"", 5, ""},
        {U"one two three", 0, "one two three|"},
        {U"one two three", 7, "one two|three|"},
        {U"one    two", 4, "one|two|"},
        {U"one  ", 3, "one|"},
        {U"a\n\n b\n", 9, "a|| b||"},
        {U"a extraordinary", 5, "a|extra|ordin|ary|"},
        {U"well-known", 7, "well-|known|"},
        {U"at -500", 6, "at|-500|"},
        {U"ab", 0.5f, "a|b|"},
        {U"小さな町を作る", 3, "小さな|町を|作る|"},
        {U"新しいお店がオープン", 8, "新しいお店が|オープン|"},
        {U"小さなお店です", 4, "小さな|お店です|"},
        {U"ありがとう！", 4, "ありが|とう！|"},
        {U"町の買い物と焼き芋", 5, "町の|買い物と|焼き芋|"},
        {U"駅前のラーメン屋さん", 7, "駅前の|ラーメン屋さん|"},
        {U"やっと すわれた", 6, "やっと|すわれた|"},
        {U"町に「花」が咲く", 5, "町に|「花」が|咲く|"},
        {U"一二三四五", 4, "一二三|四五|"},
        {U"花と大通公園前", 4, "花と|大通公|園前|"},
        {U"町です。次へ", 3, "町で|す。|次へ|"},
        {U"お店「花」", 3, "お店|「花」|"},
        {U"金币1,200个", 6, "金币|1,200个|"},
    };
    for (const auto& [text, width, expected] : cases) {
        std::string lines;
        for (const Line& line : breakLines(text, std::vector<float>(text.size(), 1), width)) {
            lines += encodeUtf8(text.substr(line.begin, line.end - line.begin)) + "|";
        }
        EXPECT_EQ(lines, expected);
    }
}

TEST(TextLayoutTest, TheSizeIsTheBoxAndOnItsFreeSidesThatOfTheText) {
    // Three letters of 10 make 30, and two lines of 10 with a spacing of -3 make 17.
    EXPECT_EQ(layOut(U"abc\nd", {.lineSpacing = -3}).size, Size(30, 17));
    // The outline adds 2 on each side: 30 + 4 and 10 + 4.
    EXPECT_EQ(layOut(U"abc", {.outline = {.width = 2}}).size, Size(34, 14));
    // "abc de" would be 60 wide, so it wraps into two lines. The height of 0 is free and becomes
    // 20, whereas the 5 below is kept although the text is taller.
    EXPECT_EQ(layOut(U"abc de", {.box = {45, 0}}).size, Size(45, 20));
    EXPECT_EQ(layOut(U"abc de", {.box = {45, 5}}).size, Size(45, 5));
    EXPECT_EQ(layOut(U"", {}).size, Size(0, 0));
}

TEST(TextLayoutTest, WrappedLinesAreEvenOrEndAtAPause) {
    // Each text comes with the beginning of its last line. Filled greedily, 19 letters would take
    // "one two three four" and leave "five" alone, so the break comes before "four".
    const std::pair<std::u32string_view, std::u32string_view> cases[] = {
        {U"one two three four five", U"four"},      {U"one two. three four five", U"three"},
        {U"我小时候，这条街就一片金黄。", U"这"},   {U"新しいお店がまちにオープン", U"オープン"},
        {U"short\nand a longer line now", U"line"}, {U"お店がならぶ。さあ、出航だ！", U"さあ"},
        {U"累计赚到十万元整（一百万）", U"（"},
    };
    for (const auto& [text, second] : cases) {
        // Latin texts get room for 19 letters and the others for 11.
        const TextLayout layout = layOut(text, {.box = {text[0] < 128 ? 190.f : 110.f, 0}});
        // The last character stands on the last line, so the first cell of some width at the same
        // height begins that line.
        const float lowest = layout.cells[text.size() - 1].y;
        const auto start =
            std::ranges::find_if(layout.cells, [&](const Rect& cell) { return cell.w > 0 && cell.y == lowest; });
        EXPECT_EQ(text.substr(start - layout.cells.begin(), second.size()), second) << encodeUtf8(text);
    }
}

TEST(TextLayoutTest, NarrowLettersWrapAsEvenlyAsWideOnes) {
    const std::u32string_view text = U"pharmacy mosquito in area";
    const TextMetrics halfSquares{std::vector<float>(text.size(), 0.5f), 0.8f, 1};
    const TextLayout layout = layOutText(text, halfSquares, {.box = {115, 0}});
    // The 25 letters of 5 are 125 wide and must wrap at 115. Lines of 8 and 16 letters are more
    // even than 17 and 7, so "mosquito" goes down.
    EXPECT_EQ(layout.cells[text.find(U"mosquito")].y, layout.cells.back().y);
}

TEST(TextLayoutTest, EachLineIsAlignedInTheBox) {
    const auto lastLetter = [](Align align, VerticalAlign vertical) {
        // Cell 4 is the "d", as the line break has a cell too.
        return layOut(U"abc\nd", {.box = {100, 100}, .align = align, .verticalAlign = vertical}).cells[4].origin();
    };
    EXPECT_EQ(lastLetter(Align::left, VerticalAlign::top), Vec2(0, 80));
    // The free space is halved: (100 - 10) / 2 = 45 across and (100 - 20) / 2 = 40 up.
    EXPECT_EQ(lastLetter(Align::center, VerticalAlign::center), Vec2(45, 40));
    EXPECT_EQ(lastLetter(Align::right, VerticalAlign::bottom), Vec2(90, 0));
}

TEST(TextLayoutTest, ShrinkingFindsTheLargestWholeSizeThatFits) {
    const auto shrunk = [](std::u32string_view text, Size box) {
        return layOut(text, {.fontSize = 20, .box = box, .shrinkToFit = true}).fontSize;
    };
    EXPECT_EQ(shrunk(U"町町", {40, 20}), 20);
    // Six letters of 16 take 96 of the 100, while 17 would need 102.
    EXPECT_EQ(shrunk(U"町町町町町町", {100, 20}), 16);
    EXPECT_EQ(shrunk(U"町町町町町町", {50, 35}), 16);  // on two lines
    EXPECT_EQ(shrunk(U"Bakery", {100, 100}), 16);      // rather than cut
    EXPECT_EQ(shrunk(U"サンゴ島", {60, 100}), 15);
    // To stay whole the word would have to shrink to 5, so it is cut into two lines of ten after
    // all.
    EXPECT_EQ(shrunk(U"aaaaaaaaaaaaaaaaaaaa", {100, 100}), 10);
    // Nothing fits here, and the size stops at 1.
    EXPECT_EQ(shrunk(U"never", {0.1f, 0.1f}), 1);
}

}  // namespace
