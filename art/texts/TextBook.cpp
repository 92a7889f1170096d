/*
 * Gathers the texts from the tables into one map and holds it against the list in texts.tsv. Rules
 * are read first, because add refuses an entry without one; then come the written tables, the
 * items and the figures. The mini missions are composed last, from a pattern and shop names that
 * are already in the map. Each source goes through add, which also refuses doubles, and
 * requireComplete then looks for rules without a text.
 */
#include "texts/TextBook.h"

#include <climits>
#include <filesystem>
#include <set>

#include "core/Braces.h"
#include "core/Strings.h"

namespace art {
namespace {

constexpr const char* namesTable = "names.tsv";

Wording inAllLanguages(const std::string& text) {
    Wording wording;
    wording.fill(text == "-" ? "" : text);
    return wording;
}

// The columns of items.tsv that an entry of the array holds, in the order in which the game reads them.
std::vector<std::string> fieldsOf(const std::string& array) {
    // Must come before the test for "PEARL_", which this array would pass too and then get five
    // fields.
    if (array == "PEARL_SHOP") return {"name"};
    if (array.starts_with("LOCK_")) return {"name", "frame", "price_text", "kind", "set", "icon", "set_title"};
    if (array.starts_with("GACHA_")) return {"name", "frame"};
    if (array.starts_with("PEARL_")) return {"name", "frame", "kind", "set", "icon"};
    return {};
}

// A run of shops whose mini missions follow each other in an array.
struct ShopRun {
    const char* missions;
    const char* names;
    int first = 0, end = INT_MAX;  // of those that there are
};

// Indices are handed out run by run, so the order of the rows is the order in the arrays. end is
// exclusive: shops 0 to 17 go to the first array and those from 18 on to the second, while the
// pearl shops are not divided.
constexpr ShopRun miniMissionShops[] = {{"MINI_MISSION", "COMMON_SHOP_NAME", 0, 18},
                                        {"MINI_MISSION", "SP_SHOP_NAME", 0, 18},
                                        {"MINI_MISSION", "PEARL_SHOP"},
                                        {"NEW_SP_MINI_MISSION", "SP_SHOP_NAME", 18},
                                        {"NEW_SP_MINI_MISSION", "COMMON_SHOP_NAME", 18}};
constexpr const char* miniMissionLevels[] = {"10", "50", "100"};

Wording miniMission(Wording pattern, const Wording& shop, const char* level) {
    // The level goes in first, so that a "%d" in a shop's name would stay as it is.
    for (size_t language = 0; language < pattern.size(); ++language)
        pattern[language] = replaced(replaced(pattern[language], "%d", level), "%s", shop[language]);
    return pattern;
}

// What the proofreader relies on.
void checkLimits(const Row& rule) {
    constexpr std::string_view fits[] = {"shrinks", "wraps", "breaks", "data", "-"};
    const std::string& fit = rule["fit"];
    if (std::ranges::count(fits, fit) == 0) rule.fail("fit is shrinks, wraps, breaks, data or -, not \"" + fit + '"');
    // filled relies on this shape: it takes the kind from place 1 and the value from place 3 on.
    for (const std::string& sample : rule.list("fills", "|"))
        if (sample.size() < 3 || sample[0] != '%' || sample[2] != '=') rule.fail("a fill reads \"%d=150\"");
    if (!rule.has("fit") || fit == "data") return;
    if (numbersIn(rule["size"]).empty()) rule.fail("a text that has to fit needs a size");
    if (fit != "breaks") rule.number("width");
}

}  // namespace

TextBook::TextBook(const std::string& data) : names_(readTable(data + "texts/" + namesTable)) {
    forEachRow(readTable(data + "texts.tsv"), [&](const Row& rule) { addRule(rule); });
    // A directory is listed in no fixed order; the set sorts the paths, so the tables are read in
    // the same order each time.
    const std::set<std::filesystem::path> files(std::filesystem::directory_iterator(data + "texts"), {});
    for (const auto& file : files) {
        if (file.extension() != ".tsv" || file.filename() == namesTable) continue;
        forEachRow(readTable(file), [&](const Row& row) { addWritten(row); });
    }
    forEachRow(readTable(data + "items.tsv"), [&](const Row& item) { addItem(item); });
    forEachRow(readTable(data + "kinds.tsv"), [&](const Row& kind) { addFigure(kind); });
    addMiniMissions();
    requireComplete();
}

void TextBook::addRule(const Row& rule) {
    checkLimits(rule);
    for (const std::string& pattern : split(rule["entries"], " "))
        for (const std::string& name : expand(pattern))
            if (!rules_.emplace(Entry::parse(name), rule).second) rule.fail(name + " is listed twice");
}

void TextBook::addWritten(const Row& row) {
    Wording wording;
    for (size_t language = 0; language < wording.size(); ++language) {
        const std::string& cell = row[textLanguages[language]];
        if (cell.empty()) row.fail("no text in \"" + std::string(textLanguages[language]) + "\"");
        // "=" borrows the English cell but spells it in this language, so a name in brackets is
        // still translated. An empty cell is a fault; "-" is how a text is left empty.
        const std::string& meant = cell == "=" ? row["en"] : cell;
        wording[language] = meant == "-" ? "" : names_.spell(meant, language, row);
    }
    for (const std::string& name : expand(row["entry"])) add(Entry::parse(name), wording, row);
}

void TextBook::addItem(const Row& item) {
    const Entry entry = Entry{item["name_array"], {}}[item.number("index")];
    const std::vector<std::string> fields = fieldsOf(entry.key);
    if (fields.empty()) add(entry, names_.of(item["name"], item), item);
    // Each field lies one level below the item: for index 3 of a "GACHA_" array the name goes to
    // [3][0] and the frame to [3][1].
    for (int index = 0; const std::string& field : fields) {
        const bool translated = (field == "name" || field == "set_title") && item.has(field);
        add(entry[index++], translated ? names_.of(item[field], item) : inAllLanguages(item[field]), item);
    }
    const Entry frameEntry = Entry::parse(item["frame_from"]);
    if (frameEntry.key.ends_with("_PNG")) add(frameEntry, inAllLanguages(item["frame"]), item);
}

void TextBook::addFigure(const Row& kind) {
    if (!kind.has("name_at")) return;
    for (const std::string& name : split(kind["name_at"], " ")) {
        const Entry entry = Entry::parse(name);
        // In the ghost book a description follows the name.
        add(rules_.contains(entry[0]) ? entry[0] : entry, names_.of(kind["name"], kind), kind);
    }
}

void TextBook::addMiniMissions() {
    const auto pattern = texts_.find({"MINI_MISSION_PATTERN", {}});
    if (pattern == texts_.end()) return;  // reported with whatever else is missing
    // Counts per array across the runs: 18 common shops with three levels fill 0 to 53, so the
    // next run begins at 54.
    std::map<std::string, int> next;
    for (const ShopRun& run : miniMissionShops) {
        for (int shop = run.first; shop < run.end; ++shop) {
            // A path sorts before longer ones that begin with it, so {3} finds [3] or else [3][0].
            // A different key means that the shops have run out.
            const auto name = texts_.lower_bound({run.names, {shop}});  // the entry itself, or its first field
            if (name == texts_.end() || name->first.key != run.names) break;
            for (const char* level : miniMissionLevels) {
                // pattern stays valid while add inserts, as a std::map does not move its elements.
                const Wording wording = miniMission(pattern->second.wording, name->second.wording, level);
                add({run.missions, {next[run.missions]++}}, wording, pattern->second.source);
            }
        }
    }
}

void TextBook::add(const Entry& entry, const Wording& wording, const Row& source) {
    if (!rules_.contains(entry)) source.fail(entry.name() + " is not listed in texts.tsv");
    if (!texts_.emplace(entry, Text{wording, source}).second) source.fail(entry.name() + " is written twice");
}

void TextBook::requireComplete() const {
    for (const auto& [entry, rule] : rules_)
        if (!texts_.contains(entry)) rule.fail(entry.name() + " has no text");
}

}  // namespace art
