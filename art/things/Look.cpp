/*
 * Loads the looks of all items and extra frames from two tables and finds the one that draws a
 * picture. The constructor first reads items.tsv, which gives every item its seed and sizes but no
 * model, and then adds the lines of things.tsv in order. A line starts from a copy of what is
 * known so far, so the order of lines matters. Lookups afterwards try the frame's own name before
 * its item.
 */
#include "things/Look.h"

#include <stdexcept>
#include <tuple>

#include "core/ItemNames.h"
#include "core/Strings.h"

namespace art::things {
namespace {

// The colours of the paint box that a description's words do not stand for.
constexpr std::pair<std::string_view, Color> materials[] = {
    {"sky", color::sky},       {"rose", color::rose},   {"grass", color::grass}, {"leaf", color::leaf},
    {"pine", color::pine},     {"earth", color::earth}, {"sand", color::sand},   {"wood", color::wood},
    {"timber", color::timber}, {"slate", color::slate}, {"snow", color::snow},   {"water", color::water},
    {"ice", color::ice},       {"glass", color::glass}, {"lamp", color::lamp}};

// Material names win over named colours, and only then is the word read as exactly six hex digits
// in capitals: "CFE0F5" passes, "cfe0f5" fails. The check must come before stoul, which would
// accept a mere numeric beginning.
Color colorOf(const std::string& word, const Row& row) {
    for (const auto& [name, color] : materials)
        if (name == word) return color;
    if (const auto named = colorNamed(word)) return *named;
    if (word.size() != 6 || word.find_first_not_of("0123456789ABCDEF") != word.npos)
        row.fail("\"" + word + "\" is no colour");
    return uint32_t(std::stoul(word, nullptr, 16));
}

// A line of frames for several items has one list that runs through them.
const Row& itemOf(const Picture& picture) {
    // The list whose length equals the number of items is taken as the one that selects among
    // them. With three items, a list j of length 3 at position 1 picks items[1]; without such a
    // list the first item stands for all.
    for (const auto& [list, length] : picture.filling.length)
        if (list >= 'i' && list <= 'k' && size_t(length) == picture.items.size())
            return *picture.items[picture.filling.position.at(list)];
    return *picture.items.front();
}

}  // namespace

std::string_view Look::word(std::string_view option) const {
    const auto found = options.find(option);
    return found == options.end() ? std::string_view() : found->second;
}

// The fallback serves only an absent option. With "tall=276" the result is 276, but a bare "tall"
// throws.
double Look::number(std::string_view option, double otherwise) const {
    if (!has(option)) return otherwise;
    const auto value = numberIn<double>(word(option));
    if (!value) throw std::runtime_error("things.tsv gives it no number for " + std::string(option));
    return *value;
}

Looks::Looks(const std::string& data, const Models& models) {
    forEachRow(readTable(data + "items.tsv"), [&](const Row& item) {
        Look& look = items_[nameOf(item)];
        look.seed = std::string(itemTypes[item.number("type")]) + ":" + item["number"];
        std::tie(look.tilesY, look.tilesX) = item.sides("tiles");
        look.mapScale = item.decimal("map_scale");
    });
    forEachRow(readTable(data + "things.tsv"), [&](const Row& row) { add(row, models); });
}

void Looks::add(const Row& row, const Models& models) {
    const bool isItem = contains(row["for"], ":") && !contains(row["for"], "{");
    // A frame line may name an item in its model column. It then inherits that item's model,
    // colours and options as they stand at this line; later changes to the item do not reach it.
    const std::string& origin = isItem ? row["for"] : row["model"];
    const auto requireItem = [&](std::string_view name) {
        if (contains(name, ":") && !items_.contains(name)) row.fail("items.tsv has no " + std::string(name));
    };
    requireItem(origin);
    const auto item = items_.find(origin);

    Look look = item == items_.end() ? Look() : item->second;
    if (const auto model = models.find(row["model"]); model != models.end()) look.model = model->second;
    if (!look.model) row.fail("there is no model \"" + row["model"] + "\"");
    if (row.has("colors")) look.colors.clear();
    for (const std::string& word : row.list("colors")) look.colors.push_back(colorOf(word, row));
    if (row.has("emoji")) look.emoji = row.list("emoji");
    for (const std::string& option : row.list("options")) {
        // Colours and emoji replace the inherited lists, but options merge one by one: "tall=276"
        // stores 276 under tall, and a bare "twin" stores an empty value that has() still finds.
        const std::vector<std::string> halves = split(option, "=");
        look.options[halves.front()] = halves.size() > 1 ? halves[1] : "";
    }

    requireItem(look.word("on"));
    if (look.has("on") && !hostOf(look)) row.fail("it lies on an item that no earlier line gives a look");
    if (isItem) return void(item->second = look);
    for (const std::string& name : expand(row["for"])) frames_[name] = look;
}

const Look* Looks::find(const Picture& picture) const {
    if (const auto frame = frames_.find(picture.name); frame != frames_.end()) return &frame->second;
    if (picture.items.empty()) return nullptr;
    const Look& look = items_.at(nameOf(itemOf(picture)));
    return look.model ? &look : nullptr;
}

const Look* Looks::hostOf(const Look& look) const {
    const auto host = items_.find(look.word("on"));
    return host != items_.end() && host->second.model ? &host->second : nullptr;
}

}  // namespace art::things
