#pragma once

#include <array>
#include <string_view>

#include "engine/sprite/Digits.h"
#include "engine/sprite/Sprite.h"
#include "foundation/TrillionNumber.h"

// A picture of equal glyph cells that numbers are set from.
struct NumberStrip {
    std::string_view file;
    engine::Size cell;
    char first;

    engine::Ref<engine::Digits> make(std::string_view text = "") const;
};

inline constexpr NumberStrip moneyStrip{"UI/num/num_header_money.png", {20, 28}, '0'};
inline constexpr NumberStrip goldStrip{"UI/num/num_header_gold.png", {18, 24}, '/'};
inline constexpr NumberStrip priceStrip{"UI/num/num_charge.png", {18, 26}, '0'};
inline constexpr NumberStrip goldPriceStrip{"UI/num/num_btn_lottery.png", {20, 27}, '/'};
inline constexpr NumberStrip increaseStrip{"UI/num/num_increase.png", {18, 24}, '.'};  // its "." is a plus
inline constexpr NumberStrip decreaseStrip{"UI/num/num_decrease.png", {18, 24}, '.'};  // its "." is a minus

// The nodes that show an amount of money: two groups of digits, each followed by the picture of its unit.
// setTrillionImg fills and arranges them.
struct MoneyRow {
    std::array<engine::Digits*, 2> labels{};
    std::array<engine::Sprite*, 2> units{};

    // Four new children of `parent`, anchored at the middle of their left edge.
    static MoneyRow addTo(engine::Node& parent, const NumberStrip& strip, int z = 0);

    std::array<engine::Node*, 4> nodes() const { return {labels[0], units[0], labels[1], units[1]}; }
};

enum class MoneyAlign { center, left, right };  // which point of the row lies at its place

struct MoneyStyle {
    int digitWidth = 18;
    MoneyAlign align = MoneyAlign::center;
    bool fit = false;              // a row of more than eight symbols shrinks, and stays so
    std::string_view suffix = "";  // of the unit pictures: "", "_b" or "_r"
    bool moneyIcon = false;        // a coin before the row, which fades
    bool currencyMark = false;     // after the row, in place of the frame's children; never in English
    bool leadingPoint = false;     // the strip's sign before the first group
};

// Makes a unit or a currency mark as high as the digits beside it.
void scaleToHeight(engine::Node& node, float height);

// That of the game's language; English amounts have none. `tinted` is the blue of a hindrance.
void showCurrencyMark(engine::Sprite& mark, bool tinted = false);

// Shows the amount at the frame's position plus half its width; answers the row's width.
float setTrillionImg(const MoneyRow& row, const TrillionNumber& value, engine::Node& frame, const MoneyStyle& style);
