/*
 * Shows text in four languages and then the effects, letter actions and alignments a label offers.
 * The language card changes the language that all fonts share while it goes through its samples,
 * measures each text under its own setting, and sets Japanese again at the end. Both cards put
 * text into boxes drawn as wells.
 */
#include "engine/action/Actions.h"
#include "engine/text/Fonts.h"
#include "gallery/Cards.h"

using namespace engine;

namespace gallery {
namespace {

constexpr struct {
    const char *language, *story, *sign;
    // Letters to colour, the end not included: 9 to 15 is "bakery" in the English story.
    int markFrom, markTo;
} samples[] = {
    {"ja", "小さな町に「パン屋」ができました。まっ直ぐ行くと、海です。", "ようこそ、わたしたちの町へ", 6, 9},
    {"en", "A little bakery has opened in town. Walk straight on to the sea.", "Welcome to our little town", 9, 15},
    {"sh", "小镇上新开了一家“面包店”。沿着路一直走，就是大海。", "欢迎来到我们的美丽小镇", 9, 12},
    {"zh", "小鎮上新開了一家「麵包店」。沿著路一直走，就是大海。", "歡迎來到我們的美麗小鎮", 9, 12},
};

Label* addBoxed(Node& card, std::string_view text, const Rect& box, float size) {
    addWell(card, box);
    Label* label = addText(card, text, box.middle(), size);
    // Keeps the text 5 away from the left and right of the well and 2 from its top and bottom.
    label->setBox({box.w - 10, box.h - 4});
    return label;
}

}  // namespace

void showLanguages(Node& card) {
    float x = 0;
    for (const auto& [language, story, sign, markFrom, markTo] : samples) {
        Fonts::get().setLanguage(language);
        Label* wrapped = addBoxed(card, story, {x, 38, 128, 108}, 15);
        wrapped->setLineSpacing(-2);
        wrapped->colorLetters(markFrom, markTo, coral);
        wrapped->letter(0)->color = sky;
        Label* shrunk = addBoxed(card, sign, {x, 0, 128, 32}, 24);
        shrunk->fitInto({122, 26});
        // Measured now, for a text takes the face of the language that is set at that moment.
        wrapped->size();
        shrunk->size();
        // Boxes of 128 with gaps of 6 end at 530, the inner width of the wide card.
        x += 134;
    }
    // Without this, texts measured later would take the face for "zh", the last sample.
    Fonts::get().setLanguage("ja");
}

void showLettering(Node& card) {
    addText(card, "Outline", {46, 128}, 24, white)->setOutline({{coral}, 2.5f});
    addText(card, "Shadow", {142, 128}, 24, teal)->setShadow({{navy, 110}, {2, -2}, 1});
    addText(card, "Glow", {222, 128}, 24, ink)->setGlow({gold});

    Label* wave = addText(card, "Letters hop", {68, 92}, 22, sky);
    wave->setBold(true);
    for (int i = 0; i < wave->length(); ++i) {
        const Action hop = sequence(moveBy(0.25, {0, 6}), moveBy(0.25, {0, -6}), wait(1));
        // The delay stands outside the repeated part, so letters stay 0.1 seconds apart instead of
        // drifting further each round.
        wave->letter(i)->run(sequence(wait(0.1 * i), forever(hop)));
    }
    addText(card, "★ ↓ 5% \U0010fffd", {196, 92}, 20);

    addBoxed(card, "left\ntop", {0, 0, 80, 66}, 13);
    addBoxed(card, "in the\nmiddle", {85, 0, 80, 66}, 13)->fitInto({70, 62});
    Label* last = addBoxed(card, "right\nbottom", {170, 0, 80, 66}, 13);
    last->setAlign(Align::right);
    last->setVerticalAlign(VerticalAlign::bottom);
}

}  // namespace gallery
