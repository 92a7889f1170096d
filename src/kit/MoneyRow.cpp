/*
 * Shows an amount as at most two groups of digits with unit pictures, in a row about a point.
 * setTrillionImg leads: it fills the groups, shrinks a long row, adds up the width and only then
 * places the nodes. This order matters, because widths depend on what is visible and on its scale.
 * The nodes come from MoneyRow::addTo and can be filled again and again.
 */
#include "kit/MoneyRow.h"

#include <algorithm>

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr Vec2 leftMiddle{0, 0.5f};
constexpr int highestEnglishUnit = 10, highestMyriadUnit = 7;
constexpr int beyondAllUnits = 9999;
constexpr int symbolsAtFullSize = 8;
constexpr float markGap = 3;
constexpr float englishGroupGap = 9;  // "26K 9" is not 26.9

float shownWidth(const Node& node) { return node.visible ? node.size().w * node.scale.x : 0; }

// Answers the number of digits, without those of an empty group.
int fillGroups(const MoneyRow& row, const TrillionNumber& value, const MoneyStyle& style, const GameManager& game) {
    const int top = value.getMaxUnitNameIndex(), highest = isEnglish() ? highestEnglishUnit : highestMyriadUnit;
    int digits = 0;
    for (int i = 0; i < 2; i++) {
        const int limb = std::min(top, highest) - i;
        // Above the highest unit both groups read 9999. For 26009 in English the groups are 26
        // (limb 1) and 9 (limb 0); an amount with limb 0 alone has no second group, so that one
        // becomes 0 and is hidden.
        const int group = top > highest ? beyondAllUnits : limb < 0 ? 0 : value.getUnitValue(limb);
        const std::string text = std::to_string(group);
        if (group > 0) digits += int(text.size());

        row.labels[i]->setText(i == 0 && style.leadingPoint ? "." + text : text);
        row.labels[i]->visible = i == 0 || group > 0;
        // Limb 0 is plain ones and has no unit; hence the pictures are numbered from limb - 1.
        row.units[i]->visible = group > 0 && limb > 0;
        if (row.units[i]->visible)
            row.units[i]->setFile(fillIn("missing_plist/%sunit%s_%d.png", getLanguageFile(), style.suffix, limb - 1));
    }
    return digits;
}

void shrinkLongRow(const MoneyRow& row, int digits) {
    // Each visible unit counts as one symbol. Eight digits and one unit make 9 and shrink to 0.9;
    // with both units they make 10 and shrink to 0.85.
    const int symbols = digits + row.units[0]->visible + row.units[1]->visible;
    if (symbols <= symbolsAtFullSize) return;
    const float scale = symbols == 10 ? 0.85f : 0.9f;
    for (Digits* label : row.labels) label->setScale(scale);
    for (Sprite* unit : row.units) scaleToHeight(*unit, scale * row.labels[0]->size().h);
}

void lineUp(const MoneyRow& row, Vec2 start, float groupGap) {
    for (Node* node : row.nodes()) {
        if (node == row.labels[1]) start.x += groupGap;
        node->position = start;
        // A hidden node has no width, so it leaves no hole in the row.
        start.x += shownWidth(*node);
    }
}

void addFadingCoin(Node& label) {
    Sprite* coin = label.add(Sprite::frame("money_small.png"));
    coin->position = {-coin->size().w / 2 - 5, 11};
    coin->run(sequence(wait(0.2), fadeOut(0.8)));
}

// Answers the width that it adds to the row.
float addCurrencyMark(Node& frame, const Node& label, float rowWidth, bool tinted) {
    // Clearing first keeps marks from piling up when the row is filled again; the frame must hold
    // no other children worth keeping.
    frame.clear();
    Sprite* mark = frame.add(make<Sprite>());
    showCurrencyMark(*mark, tinted);
    mark->anchor = leftMiddle;
    mark->position.x = rowWidth + markGap;
    scaleToHeight(*mark, label.size().h * label.scale.y);
    return markGap + shownWidth(*mark);
}

}  // namespace

void scaleToHeight(Node& node, float height) {
    // A node without height keeps its scale, which avoids a division by zero.
    if (node.size().h > 0) node.setScale(height / node.size().h);
}

void showCurrencyMark(Sprite& mark, bool tinted) {
    const char* currency = getLanguageFile().empty() ? "yen" : "yuan";
    tinted ? mark.setFrame(fillIn("%s_blu.png", currency)) : mark.setFile(fillIn("missing_plist/%s.png", currency));
}

Ref<Digits> NumberStrip::make(std::string_view text) const { return Digits::file(text, file, cell, first); }

MoneyRow MoneyRow::addTo(Node& parent, const NumberStrip& strip, int z) {
    MoneyRow row;
    for (int i = 0; i < 2; i++) {
        row.labels[i] = parent.add(strip.make(), z);
        row.units[i] = parent.add(make<Sprite>(), z);
    }
    // lineUp adds up widths from left to right, which holds only with this anchor.
    for (Node* node : row.nodes()) node->anchor = leftMiddle;
    return row;
}

float setTrillionImg(const MoneyRow& row, const TrillionNumber& value, Node& frame, const MoneyStyle& style) {
    // This setting belongs to TrillionNumber as a whole, not to `value`, and must come before
    // fillGroups reads the groups.
    TrillionNumber::setUnitType(isEnglish() ? UnitSeparatorType::thousands : UnitSeparatorType::myriads);
    const int digits = fillGroups(row, value, style, GameManager::get());
    if (style.fit) shrinkLongRow(row, digits);

    Digits& first = *row.labels[0];
    const float groupGap = isEnglish() && row.labels[1]->visible ? englishGroupGap * first.scale.x : 0;
    // For "26K 9" with 18 per digit and a unit 20 wide: 54 + 20 + 9 = 83, so a centred row starts
    // 41.5 left of its point.
    float width =
        first.scale.x * digits * style.digitWidth + shownWidth(*row.units[0]) + groupGap + shownWidth(*row.units[1]);
    const float shift = style.align == MoneyAlign::center ? width / 2 : style.align == MoneyAlign::right ? width : 0;
    lineUp(row, frame.position + Vec2{frame.size().w / 2 - shift, 0}, groupGap);

    if (style.moneyIcon) addFadingCoin(first);
    // Comes after the line-up: the mark counts in the answered width but does not shift the
    // digits.
    if (style.currencyMark && !isEnglish()) width += addCurrencyMark(frame, first, width, !style.suffix.empty());
    return width;
}
