/*
 * Writes an amount as its two highest groups, then fits spacing and unit characters to the
 * language.
 */
#include "kit/MoneyText.h"

#include "foundation/TrillionNumber.h"
#include "town/GameLanguage.h"

std::string moneyText(const TrillionNumber& amount) {
    std::string text = amount.toUnitString(2);

    // Letters between digits are hard to read.
    const size_t secondGroup = amount.toUnitString(1).size();
    // The first group's length is where the second begins: "12M" puts the space at 3. An amount of
    // one group gets none.
    if (isEnglish() && secondGroup < text.size()) text.insert(secondGroup, " ");

    const auto respell = [&](std::string_view unit, std::string_view as) {
        if (const size_t at = text.find(unit); at != text.npos) text.replace(at, unit.size(), as);
    };
    const std::string& language = getLanguageFile();
    if (language.empty()) respell("秭", "禾予");  // the Japanese font does not have it
    if (language == "sh/") respell("億", "亿");
    if (language == "zh/") respell("万", "萬");
    return text;
}
