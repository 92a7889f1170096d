#include "kit/MoneyText.h"

#include "town/GameManager.h"

std::string moneyText(const TrillionNumber& amount) {
    std::string text = amount.toUnitString(2);

    // Letters between digits are hard to read.
    const size_t secondGroup = amount.toUnitString(1).size();
    if (GameManager::get().isEnglish() && secondGroup < text.size()) text.insert(secondGroup, " ");

    // Not every font has this unit.
    constexpr std::string_view rareUnit = "秭", itsHalves = "禾予";
    if (const size_t at = text.find(rareUnit); at != text.npos) text.replace(at, rareUnit.size(), itsHalves);
    return text;
}
