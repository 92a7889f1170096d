/*
 * Checks how marked-up text becomes plain letters plus named spans, and what colours and copies
 * make of them. The tests set a string or colours on a text and read the outcome back through its
 * getters. Spans count letters of the shown text, not bytes or marker characters, and their end is
 * one past the last letter: four letters behind four others give 4 to 8.
 */
#include "foundation/widgets/SmartText.h"

#include "support/engine/EngineFixture.h"

using namespace engine;

namespace {

using SmartTextTest = EngineFixture;

TEST_F(SmartTextTest, MarkersBecomeSpans) {
    const struct {
        std::string markup, shown;
        std::vector<TextSpan> spans;
    } cases[] = {
        {R"(町の人は{tag="color1"}パン屋さ{/tag}ん)", "町の人はパン屋さん", {{"color1", 4, 8}}},
        {R"({tag="a"}x{/tag}{tag=""}y{/tag})", "xy", {{"a", 0, 1}, {"", 1, 2}}},
        {R"("} {/tag} {tag="a"}x{/tag})", R"("} {/tag} x)", {{"a", 10, 11}}},
        {R"({tag="a"}x{/tag}{tag="b"}y)", "ERROR", {{"a", 0, 1}}},
        {R"({tag="a x{/tag})", "ERROR", {}},
        {"\xff", "before", {{"old", 0, 6}}},
        {"plain", "plain", {}},
    };
    for (const auto& [markup, shown, spans] : cases) {
        // Starting from a text that already has a span tells two failures apart. Bytes that are
        // not UTF-8 leave "before" and its span in place, while an unclosed tag shows ERROR and
        // keeps just the spans completed ahead of it.
        const Ref<SmartText> text = SmartText::create(R"({tag="old"}before{/tag})");
        text->setString(markup);
        EXPECT_EQ(text->getString(), shown) << markup;
        EXPECT_EQ(text->getSpans(), spans) << markup;
    }
}

TEST_F(SmartTextTest, ATypedNameShowsAsItWasTyped) {
    for (const std::string name : {R"({tag=")", R"("})", "{/tag}", "%s"}) {
        const std::string safe = plainForMarkup(name);
        const Ref<SmartText> text = SmartText::create(safe + R"({tag="name"})" + safe + "{/tag}!");
        EXPECT_EQ(text->getString(), name + name + "!");
        // The names are plain ASCII, so bytes and letters agree: "%s" fills 0 to 2 unmarked and 2
        // to 4 as the span.
        EXPECT_EQ(text->getSpans(), (std::vector<TextSpan>{{"name", int(name.size()), 2 * int(name.size())}}));
    }
}

TEST_F(SmartTextTest, ColoursGoToTheirLettersAndLastUntilMarkupIsSetAgain) {
    const Color red = hex("ff0000"), brown = hex("804000");
    const std::string markup = R"(a{tag="red"}bc{/tag}{tag="other"}d{/tag}e)";
    const Ref<SmartText> text = SmartText::create(markup);
    const auto colours = [&] {
        std::string marks;
        for (int i = 0; i < text->length(); ++i) {
            marks += text->letterColor(i) == red ? 'R' : text->letterColor(i) == brown ? 'B' : '-';
        }
        return marks;
    };

    text->setTextColor("red", red);
    text->setTextColor("unknown", red);
    text->setTextColor({brown});
    // The nameless colour reaches only letters outside every span, so d, whose tag "other" was
    // given no colour, stays unmarked.
    EXPECT_EQ(colours(), "BRR-B");
    text->setString("abcde");
    EXPECT_EQ(colours(), "BRR-B");
    text->setString(markup);
    EXPECT_EQ(colours(), "-----");

    text->setString("new");
    text->setTextColor({brown, 128});
    EXPECT_EQ(text->ink, (Tint{brown, 128}));
}

TEST_F(SmartTextTest, ACloneHasTheLookButNotTheSpans) {
    const Ref<SmartText> text = SmartText::create("plain", "", 24);
    text->setTextColor({hex("804000"), 128});
    text->setString(R"(two {tag="red"}words{/tag})");
    text->setTextColor("red", hex("ff0000"));
    text->setTextAreaSize({70, 0});
    text->setOutline({{white}, 2});

    const Ref<SmartText> copy = text->clone();
    EXPECT_EQ(copy->getString(), "two words");
    EXPECT_EQ(copy->getNumberOfLine(), 2);
    EXPECT_EQ(copy->size(), text->size());
    // Letter 5 is the o of "words", red in the original; the copy shows the general colour there.
    EXPECT_EQ(copy->letterColor(5), hex("804000"));
    EXPECT_TRUE(copy->getSpans().empty());
}

}  // namespace
