/*
 * Checks labels from their measures down to the glyphs that reach the draw list. Sizes and line
 * counts are right as soon as a label is made or changed, while fonts, sharing and colours are
 * seen in the drawn items, one for each visible letter. Comparing the frames of two items tells
 * whether they use the same glyph.
 */
#include "engine/text/Label.h"

#include "engine/draw/DrawList.h"
#include "support/engine/EngineFixture.h"

using namespace engine;

namespace {

class LabelTest : public EngineFixture {
protected:
    Label* addLabel(std::string_view text, std::string_view font = systemFont) {
        // The odd position makes it visible whether letters are moved onto whole pixels.
        return scene().add(Label::make(text, font, 40), Vec2{300.3f, 300.3f});
    }
    std::vector<DrawList::Item> drawn() { return stage().drawList().items(); }
};

TEST_F(LabelTest, MeasuresAtOnceAndRefusesWhatIsNoText) {
    Label* label = addLabel("町づくり");
    EXPECT_EQ(label->size().w, 160);
    // Four letters of 40 need 160, and 90 holds two of them, hence two lines. At size 20 all four
    // take 80 and fit into one.
    label->setBox({90, 0});
    EXPECT_EQ(label->lineCount(), 2);
    label->setFontSize(20);
    EXPECT_EQ(label->lineCount(), 1);
    // These are two bytes of a three-byte UTF-8 character, so the old text with its four letters
    // stays.
    label->setText("\xe7\x94");
    EXPECT_EQ(label->length(), 4);
}

TEST_F(LabelTest, AMissingFontOrLetterStillShows) {
    writeFile(data.path() + "broken.ttf", "no font");
    for (const std::string& font : {std::string("nowhere.ttf"), data.path() + "broken.ttf"}) {
        scene().clear();
        EXPECT_EQ(addLabel("町\U0010fffd", font)->size().w, 40 + 28);
        EXPECT_EQ(drawn().size(), 2u);
    }
    EXPECT_EQ(layer->missing.lines.size(), 2u);
}

TEST_F(LabelTest, TheSystemFontLendsWhatAFontFileLacks) {
    const char* japaneseOnly = "/usr/share/fonts/truetype/motoya-l-maruberi/MTLmr3m.ttf";
    if (!layer->files.exists(japaneseOnly)) GTEST_SKIP() << "this system keeps the font elsewhere";
    EXPECT_EQ(addLabel("i镇", japaneseOnly)->size(), Size(20 + 40, 40));

    scene().clear();
    addLabel("小镇", japaneseOnly);
    addLabel("小");
    addLabel("小町", japaneseOnly);
    const auto letters = drawn();
    ASSERT_EQ(letters.size(), 5u);
    // The first 小 stands beside a 镇 that the file lacks, so the whole word is set in the system
    // font. Beside 町, which the file has, it keeps the file's own shape.
    EXPECT_EQ(letters[0].frame, letters[2].frame) << "a word in two hands";
    EXPECT_NE(letters[3].frame, letters[2].frame);
}

TEST_F(LabelTest, LettersHaveTheirOwnColoursAndShareTheLabelsOpacity) {
    const Color brown = hex("804000"), red = hex("ff0000"), blue = hex("0000ff");
    Label* label = addLabel("ab\nc");
    label->ink = {brown};
    label->opacity = 100;
    // A line break counts as a letter: 0 and 1 are "ab", 2 is the break, which has no node, and 3
    // is "c".
    label->colorLetters(1, 2, red);
    label->letter(3)->color = blue;
    EXPECT_EQ(label->letter(2), nullptr);
    EXPECT_EQ(label->letter(4), nullptr);
    // The same text again keeps the colours of the letters; another one drops them.
    label->setText("ab\nc");

    const auto letters = drawn();
    ASSERT_EQ(letters.size(), 3u);
    EXPECT_EQ(letters[0].tint, (Tint{brown, 100}));
    EXPECT_EQ(letters[1].tint, (Tint{red, 100}));
    EXPECT_EQ(letters[2].tint, (Tint{blue, 100}));

    label->setText("abcd");
    EXPECT_EQ(label->childCount(), 0);
    for (const auto& letter : drawn()) EXPECT_EQ(letter.tint.color, brown);
}

TEST_F(LabelTest, GlyphsAreSharedAndLieOnThePixelsOfTheScreen) {
    restartEngine(View::fit(2272, 1280, {1136, 640}));
    EXPECT_EQ(addLabel("町町")->size().w, 80);
    const auto letters = drawn();
    ASSERT_EQ(letters.size(), 2u);
    EXPECT_EQ(letters[0].frame, letters[1].frame);
    EXPECT_GT(letters[0].frame->size.w, 60);
    // At two pixels to the point the glyph is drawn twice as large and shown at half its size, so
    // it is sharp and the label still measures 80.
    EXPECT_EQ(letters[0].world.a, 0.5f);
    EXPECT_EQ(letters[0].world.tx * 2, std::round(letters[0].world.tx * 2));
}

TEST_F(LabelTest, TheLanguageChoosesTheShapeOfACharacter) {
    const auto shownIn = [&](std::string_view language) {
        // The language is set before the label is made, so that its glyphs are chosen by it.
        layer->fonts.setLanguage(language);
        scene().clear();
        addLabel("骨。");
        return shot().data;
    };
    const auto japanese = shownIn("ja"), simplified = shownIn("sh"), traditional = shownIn("zh");
    EXPECT_TRUE(japanese != simplified && simplified != traditional && traditional != japanese);
    EXPECT_TRUE(shownIn("en") == japanese);
}

}  // namespace
