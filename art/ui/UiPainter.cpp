/*
 * Turns the lines of interface.tsv into a painter that draws a picture by its name. The tables are
 * read once, when the painter is made: each line is checked, expanded into one or more names, and
 * stored with its look, colour, icons and words. For each picture the painter then finds the
 * design, settles the language and passes both to the look in a `Face`.
 */
#include "ui/UiPainter.h"

#include <stdexcept>

#include "core/Strings.h"
#include "ui/Face.h"

namespace art {
namespace ui {

double Face::progress() const {
    const Filling& filling = picture.filling;
    // The last position gives 1: with length 5, position 2 gives 2 / 4 = .5. The lower limit of 1
    // avoids dividing by zero when the length is 1.
    return filling.length.contains('i') ? filling.position.at('i') / std::max(1., filling.length.at('i') - 1.) : 0;
}

std::string Face::part(size_t index) const {
    // A part beyond the last is empty rather than an error, so looks can ask for optional parts.
    const std::vector<std::string> parts = split(words, "|");
    return index < parts.size() ? parts[index] : "";
}

// Of the paint box, but not words for colours in a description.
constexpr std::pair<std::string_view, Color> moreColors[] = {
    {"-", color::wood},      {"wood", color::wood},   {"sky", color::sky},     {"rose", color::rose},
    {"slate", color::slate}, {"water", color::water}, {"leaf", color::leaf},   {"earth", color::earth},
    {"ice", color::ice},     {"sand", color::sand},   {"grass", color::grass}, {"snow", color::snow}};

Color paintNamed(const std::string& word) {
    // These names are tried first and so win over the same word in `colorNamed`.
    for (const auto& [name, color] : moreColors)
        if (word == name) return color;
    const std::optional<Color> color = colorNamed(word);
    if (!color) throw std::runtime_error("there is no colour \"" + word + "\"");
    return *color;
}

}  // namespace ui

namespace {

// Has to keep the order of `Language`, because `Design::words` is filled in this order and indexed
// by the language.
constexpr const char* languageColumns[] = {"ja", "en", "sh", "zh"};

// One line of interface.tsv with its braces filled.
struct Design {
    void (*look)(const ui::Face&);
    Color color;
    std::vector<std::string> icons;
    std::vector<std::string> words;  // by Language
};

ui::Looks allLooks() {
    ui::Looks looks;
    for (const auto group :
         {ui::windowLooks, ui::buttonLooks, ui::letteringLooks, ui::hudLooks, ui::effectLooks, ui::backdropLooks,
          ui::roomLooks, ui::goodsLooks, ui::areaMapLooks, ui::luckLooks, ui::eventLooks})
        looks.merge(group());
    // `merge` keeps the entry already there, so of two looks with one name the earlier group's
    // stays.
    return looks;
}

// "=" repeats the column before; a name in brackets is translated as in the game's texts.
std::vector<std::string> wordsIn(const Row& row, const Table& names) {
    std::vector<std::string> words;
    std::string cell;
    for (const char* column : languageColumns) {
        // With "=" the cell is left as it was, brackets included. After "[Shop]" in one column,
        // "=" in the next looks the same name up again but takes it from its own column.
        if (row[column] != "=") cell = row.has(column) ? row[column] : "";
        if (!cell.starts_with('[')) {
            words.push_back(replaced(cell, "\\n", "\n"));
            continue;
        }
        const auto name = std::ranges::find_if(names, [&](const Row& line) { return "[" + line["en"] + "]" == cell; });
        // `fail` must not return, since `name` is followed right after it.
        if (name == names.end()) row.fail("names.tsv has no " + cell);
        words.push_back((*name)[column]);
    }
    return words;
}

std::map<std::string, Design> readDesigns(const std::string& data) {
    const ui::Looks looks = allLooks();
    const Table names = readTable(data + "texts/names.tsv");
    std::map<std::string, Design> designs;
    forEachRow(readTable(data + "interface.tsv"), [&](const Row& row) {
        if (!looks.contains(row["look"])) row.fail("there is no look \"" + row["look"] + "\"");
        // Name, colour and icons are joined by tabs and expanded as one text, then split again, so
        // each result has its own three cells. The words come from the row and are shared by all
        // of them.
        for (const std::string& line : expand(row["name"] + "\t" + row["color"] + "\t" + row["icons"])) {
            const std::vector<std::string> cells = split(line, "\t");
            const auto icons = cells[2] == "-" ? std::vector<std::string>() : split(cells[2], " ");
            const Design design{looks.at(row["look"]), ui::paintNamed(cells[1]), icons, wordsIn(row, names)};
            if (!designs.emplace(cells[0], design).second) row.fail(cells[0] + " has two lines");
        }
    });
    return designs;
}

// A picture that serves all languages is lettered in the first one that has words.
Language languageOf(const Picture& picture, const Design& design) {
    if (picture.row->has("languages")) return picture.language;
    const auto first = std::ranges::find_if_not(design.words, &std::string::empty);
    // The place in the list is the language: if only the first entry is empty, the result is
    // `Language(1)`. If all are empty, the picture's own language stands.
    return first == design.words.end() ? picture.language : Language(first - design.words.begin());
}

}  // namespace

Painter makeUiPainter(const std::string& data) {
    // The painter owns the designs, so it can outlive this call. A name that is not in them
    // returns false with nothing drawn.
    return [designs = readDesigns(data)](Canvas& canvas, const Picture& picture) {
        const auto found = designs.find(picture.name);
        if (found == designs.end()) return false;
        const Design& design = found->second;
        const Language language = languageOf(picture, design);
        // The index holds for each of the four languages because `wordsIn` adds exactly one entry
        // per column, even for an empty cell.
        design.look({canvas, picture, design.color, design.icons, language, design.words[int(language)]});
        return true;
    };
}

}  // namespace art
