/*
 * Shows a row of category buttons above one page of help. createHelp() clears the node and builds
 * it again for the chosen category, so the buttons and the page cannot disagree. The first
 * category is drawn as pictures with captions, the others as text blocks at places given in the
 * table. Texts are found by the category's key and a row number, so the order of pictures and rows
 * must match the order of the texts.
 */
#include "ui/settings/Help.h"

#include "engine/core/Format.h"
#include "engine/sprite/Sprite.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "town/GameLanguage.h"
#include "town/tables/ShortList.h"

using namespace engine;

namespace {

constexpr float margin = 14;

// A row begins so far from the upper left corner of the page.
struct Category {
    // `englishSize` and `rows` serve addTextRows() alone, which is why the first entry can leave
    // them out.
    std::string_view button, textKey;
    float englishSize;
    ShortList<Vec2, 6> rows;
};

// The first one explains buttons, and has their pictures in place of rows.
// clang-format off
constexpr Category categories[] = {
    {"operation", "HELP_TEXT_1"},
    {"shop",      "HELP_TEXT_2", 18, {{0, 21}, {0, 104}, {0, 144}, {0, 184}, {0, 224}}},
    {"townmat",   "HELP_TEXT_3", 21, {{0, 21}, {0, 85},  {0, 171}}},
    {"facility",  "HELP_TEXT_4", 21, {{0, 21}, {30, 66}, {30, 96}, {30, 126}, {30, 171}, {0, 221}}},
};
// clang-format on

std::vector<Ref<Sprite>> buttonPictures() {
    std::vector pictures{Sprite::frame("btn_decision_on.png"), Sprite::frame("btn_rotation_on.png"),
                         Sprite::frame("btn_cancel_on.png"), Sprite::frame(inLanguage("btn_remove.png")),
                         Sprite::frame(inLanguage("btn_put_shop_lvup.png"))};
    for (const Ref<Sprite>& picture : pictures) picture->setScale(0.5f);
    // Added after the loop, and so keeps its full size while the others are halved.
    pictures.push_back(Sprite::file("missing_plist/icon_move.png"));
    return pictures;
}

void addButtonRows(Node& page, const Category& category) {
    constexpr int perColumn = 3;
    int row = 0;
    for (const Ref<Sprite>& picture : buttonPictures()) {
        // Columns fill from top to bottom: rows 0 to 2 go left, 3 to 5 right. Row 4 is second in
        // the right column, 55 + 85 = 140 below the top.
        const Vec2 at{margin + 30 + row / perColumn * (page.middle().x - 10),
                      page.size().h - 55 - row % perColumn * 85};
        page.add(picture, at);
        // The row counts up here, after its old value has placed the picture.
        page.add(makeText(LocalizedString(category.textKey, {row++}), 20), at + Vec2{40, 0})->anchor.x = 0;
    }
}

void addTextRows(Node& page, const Category& category) {
    int row = 0;
    for (const Vec2 start : category.rows) {
        const std::string words = LocalizedString(category.textKey, {row++});
        SmartText* text = page.add(makeText(words, isEnglish() ? category.englishSize : 21),
                                   {margin + start.x, page.size().h - start.y});
        // Hangs the text from its upper left corner, so longer words grow downwards: {30, 66}
        // begins 44 from the left and 66 below the top.
        text->anchor = {0, 1};
        text->setLineSpacing(float(getLanguageLineSpace()));
        text->setTextColor("color7", hex("fa561a"));
    }
}

}  // namespace

bool Help::init(float middleX) {
    middleX_ = middleX;
    createHelp(0);
    return true;
}

void Help::createHelp(int category) {
    clear();
    for (int each = 0; each < std::ssize(categories); ++each) {
        const std::string stem = inLanguage(fillIn("btn_help_%s", categories[each].button));
        SmartButton* button = add(makeTabButton(stem, withButtonSound([this, each] { createHelp(each); })));
        // 1.5 is the middle of 0 to 3. Buttons 100 wide stand at -165, -55, 55 and 165 from
        // middleX_.
        button->position = {middleX_ + (float(each) - 1.5f) * (button->size().w + 10), 360};
        button->setEnabled(each != category);
    }
    Sprite* page = add(Sprite::file("UI/backframe.png"), {middleX_, 180});
    (category == 0 ? addButtonRows : addTextRows)(*page, categories[category]);
}
