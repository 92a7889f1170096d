/*
 * Expands the rows of the frame and image tables into a flat list of pictures, one for each
 * filling of a name in each of its languages. The item table is indexed by type and number first,
 * because each row's description is matched against it. Pictures point to rows inside the tables,
 * and lookups hand out pointers into the list, so neither may be rebuilt while those are in use.
 * Lending and adopting change the pictures in place and belong before any painting.
 */
#include "pictures/Catalog.h"

#include <algorithm>
#include <stdexcept>

#include "core/ItemNames.h"
#include "core/Strings.h"

namespace art {
namespace {

// In the order of the Language enumerators: a position here is cast to a Language, and a Language
// back to a position.
constexpr std::string_view languageCodes[] = {"ja", "en", "sh", "zh"};

std::vector<Language> languagesOf(const Row& row) {
    if (!row.has("languages")) return {Language::Japanese};
    std::vector<Language> languages;
    for (const std::string& code : split(row["languages"], " ")) {
        const auto found = std::ranges::find(languageCodes, code);
        if (found == std::end(languageCodes)) row.fail("unknown language \"" + code + "\"");
        languages.push_back(Language(found - languageCodes));
    }
    return languages;
}

// Whether it is a layer that an item always wears by day, unlike its riders and lights.
bool completes(const Picture& part, const Picture& base) {
    // Items are compared by address, which works because both pictures point into the same item
    // table.
    return !part.items.empty() && !base.items.empty() && part.items.front() == base.items.front() &&
           contains(part.what(), "full overlay") && part.width == base.width && part.height == base.height &&
           !part.turned() && !part.has("ef") && !part.has("chara");
}

// The interface and the backgrounds are seen enlarged on a large screen; what stands on the map is mostly seen small.
int densityOf(const Picture& picture) {
    constexpr std::string_view mapEffects[] = {"/HD/", "shop_effect", "UI_fireworks", "UI_rain"};
    constexpr std::string_view screens[] = {"/9_ui/", "/1003/", "/7_op/", "/8_tutorial/"};
    // A loose image has no sheet to judge by, so only one that is a single pixel wide stays at
    // density 1.
    if (picture.sheets.empty()) return picture.width > 1 ? engine::twinDensity : 1;
    const auto holdsIt = [&](std::string_view part) { return contains(picture.sheets.front(), part); };
    const std::string& painter = (*picture.row)["painter"];
    const bool onScreen = painter == "ui" || (painter == "figures" && std::ranges::any_of(screens, holdsIt));
    // The map effects overrule the screens: a sheet by the painter "ui" still gets density 1 if
    // its path holds "/HD/".
    return onScreen && std::ranges::none_of(mapEffects, holdsIt) ? engine::twinDensity : 1;
}

// The HD path comes first: sheets() groups by it, and the second sheet is filled with shrunk
// copies.
std::vector<std::string> bothSets(const std::string& sheet) {
    if (!contains(sheet, "/HD/")) return {sheet};
    return {sheet, replaced(sheet, "/HD/", "/SD/")};
}

}  // namespace

Catalog::Catalog(const std::string& data)
    : items_(readTable(data + "items.tsv")),
      frames_(readTable(data + "frames.tsv")),
      images_(readTable(data + "images.tsv")) {
    // This has to precede the rows below, since add() looks up their items here. Items with the
    // same type and number are all kept.
    for (const Row& item : items_) itemsByNumber_.insert({{item.number("type"), item.number("number")}, &item});
    forEachRow(frames_, [&](const Row& row) { add(row, true); });
    forEachRow(images_, [&](const Row& row) { add(row, false); });
}

void Catalog::add(const Row& row, bool isFrame) {
    const auto [width, height] = row.sides("size");
    const std::vector<const Row*> items = itemsOf(row);
    const std::string sheet = isFrame ? replaced(row["sheet"], "{g}", "HD/") : "";
    // Name and sheet are filled as one text, joined by a tab, so that both get the same values,
    // and are split again afterwards.
    for (const Filling& filling : fillings(row["name"] + "\t" + sheet)) {
        const std::vector<std::string> cells = split(filling.text, "\t");
        for (const Language language : languagesOf(row)) {
            // Only the path gets the language folder, such as "en/"; the name stays the same in
            // all languages.
            const std::string folder =
                language == Language::Japanese ? "" : std::string(languageCodes[int(language)]) + "/";
            // A name without a dot is kept whole, as rfind then gives npos.
            pictures_.push_back({cells[0].substr(0, cells[0].rfind('.')), width, height, language, &row, filling, items,
                                 folder + cells[0], isFrame ? bothSets(cells[1]) : std::vector<std::string>()});
            // Density comes last because it is judged from the finished picture's sheets, width
            // and row.
            pictures_.back().density = densityOf(pictures_.back());
        }
    }
}

// Reads a description that starts with an item type, a blank, numbers and a colon. "3-5, 8:" after
// the type gives the items 3 to 5 and 8; any other form gives none.
std::vector<const Row*> Catalog::itemsOf(const Row& row) const {
    const std::string& what = row["what"];
    const size_t blank = what.find(' '), end = what.find_first_not_of("0123456789-, ", blank);
    const auto type = std::ranges::find(itemTypes, what.substr(0, blank));
    // Without a blank, end is npos too, so this also keeps substr below from starting past the end
    // of the text.
    if (type == std::end(itemTypes) || end == what.npos || what[end] != ':') return {};
    std::vector<const Row*> items;
    for (const std::string& span : split(what.substr(blank, end - blank), ",")) {
        const std::vector<int> ends = numbersIn(span);
        if (ends.empty()) continue;
        const int typeNumber = int(type - itemTypes);
        // Taking the highest number, not the last, keeps the end of the range from lying before
        // its start. Numbers that no item has are passed over.
        const auto last = itemsByNumber_.upper_bound({typeNumber, std::ranges::max(ends)});
        for (auto item = itemsByNumber_.lower_bound({typeNumber, ends.front()}); item != last; ++item)
            items.push_back(item->second);
    }
    return items;
}

void Catalog::lend(Portfolio& portfolio) {
    for (Picture& picture : pictures_) picture.portfolio = &portfolio;
}

void Catalog::adopt(const Handmade& handmade) {
    for (Picture& picture : pictures_)
        if (handmade.has(picture.path)) picture.density = 1;
}

const Picture& Catalog::at(const std::string& path) const {
    const auto found = std::ranges::find(pictures_, path, &Picture::path);
    if (found == pictures_.end()) throw std::runtime_error("there is no picture " + path);
    return *found;
}

std::vector<const Picture*> Catalog::ofItem(const std::string& name) const {
    const auto item = std::ranges::find(items_, name, nameOf);
    if (item == items_.end()) throw std::runtime_error("items.tsv has no " + name);
    // Settles on one frame of the item by filling the placeholders: "bed_%s_%02d.png" becomes
    // "bed_r_01.png".
    const Picture& base = at(replaced(replaced(replaced((*item)["frame"], "%s", "r"), "%02d", "01"), "%d", "1"));
    std::vector<const Picture*> layers{&base};
    if (!base.has("back") && !base.has("floor")) return layers;
    // Pictures of one row lie side by side, so comparing with the last layer takes one picture
    // from each further row. The layers keep the order of the tables.
    for (const Picture& part : pictures_)
        if (part.row != layers.back()->row && completes(part, base)) layers.push_back(&part);
    return layers;
}

std::map<std::string, std::vector<const Picture*>> Catalog::sheets() const {
    std::map<std::string, std::vector<const Picture*>> sheets;
    for (const Picture& picture : pictures_)
        if (!picture.sheets.empty()) sheets[picture.sheets.front()].push_back(&picture);
    return sheets;
}

}  // namespace art
