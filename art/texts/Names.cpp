/*
 * Keeps the wordings of the names table by their English name and puts them into cells. The
 * constructor refuses gaps and doubles, so a lookup finds a wording for each language or blames
 * the row that asked.
 */
#include "texts/Names.h"

#include "core/Strings.h"

namespace art {
namespace {

// The first ending that fits wins, so "ey" and "ay" stand before "y", and "ss" before "s":
// "Bakery" becomes "Bakeries".
std::string pluralOf(const std::string& name) {
    constexpr std::pair<std::string_view, std::string_view> endings[] = {
        {"Goose", "Geese"}, {"ito", "itoes"}, {"ey", "eys"},  {"ay", "ays"}, {"y", "ies"},
        {"ch", "ches"},     {"sh", "shes"},   {"ss", "sses"}, {"x", "xes"},  {"s", "s"}};
    for (const auto& [one, many] : endings)
        if (name.ends_with(one)) return name.substr(0, name.size() - one.size()).append(many);
    return name + "s";
}

}  // namespace

Names::Names(const Table& table) {
    for (const Row& row : table) {
        Wording wording;
        for (size_t language = 0; language < wording.size(); ++language) {
            wording[language] = row[textLanguages[language]];
            if (wording[language].empty()) row.fail("no name in \"" + std::string(textLanguages[language]) + "\"");
        }
        if (!names_.emplace(row["en"], wording).second) row.fail("\"" + row["en"] + "\" is named twice");
    }
}

const Wording& Names::of(const std::string& english, const Row& user) const {
    const auto found = names_.find(english);
    // fail must not return, since the next line reads through found.
    if (found == names_.end()) user.fail("\"" + english + "\" is not in texts/names.tsv");
    return found->second;
}

std::string Names::spell(const std::string& cell, size_t language, const Row& user) const {
    std::string text = replaced(cell, "\\n", "\n");
    for (size_t open = 0; (open = text.find('[', open)) != std::string::npos;) {
        const size_t close = text.find(']', open);
        if (close == std::string::npos) user.fail("a \"[\" is not closed");
        const std::string& name = of(text.substr(open + 1, close - open - 1), user)[language];
        // After a bracket that ends the text this reads the closing null character, which makes no
        // plural.
        const bool plural = language == englishColumn && text[close + 1] == 's';
        text.replace(open, close + 1 + plural - open, plural ? pluralOf(name) : name);
        // Goes on behind the inserted name, which is thus not searched for brackets itself.
        open += name.size();
    }
    return text;
}

}  // namespace art
