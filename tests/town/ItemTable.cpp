/*
 * Turns the tab-separated tables of the data folder into the list of items that the tests compare
 * with the rules. Each line becomes a map from heading to value, and the item table is joined with
 * the two tables of looks to learn which items are swapped.
 */
#include "town/ItemTable.h"
#include "support/engine/TestsFolder.h"

#include <fstream>
#include <map>
#include <set>
#include <sstream>

namespace {

using Row = std::map<std::string, std::string>;

std::vector<Row> readTable(const std::string& name) {
    std::ifstream file(testFile("../data/" + name));
    std::string heading;
    std::getline(file, heading);

    std::vector<Row> rows;
    for (std::string line; std::getline(file, line);) {
        Row& row = rows.emplace_back();
        std::istringstream names(heading), values(line);
        // Headings and values are walked in step, so a line that ends early leaves its last
        // columns empty rather than absent.
        for (std::string name; std::getline(names, name, '\t');) std::getline(values, row[name], '\t');
    }
    return rows;
}

// By the tables of looks: the first part of a shop's frame names, or an item's type and id.
std::set<std::string> readSwapped() {
    std::set<std::string> swapped;
    for (Row& shop : readTable("shops.tsv"))
        if (shop["swapped"] == "yes" || shop["swapped"] == "day") swapped.insert(shop["frames"]);
    for (Row& thing : readTable("things.tsv"))
        if ((' ' + thing["options"] + ' ').find(" swapped ") != std::string::npos) swapped.insert(thing["for"]);
    return swapped;
}

}  // namespace

std::vector<ListedItem> readItemTable() {
    // Indexed by the type number of an item, so the order here must match those numbers.
    constexpr const char* types[] = {"shop", "facility", "ground", "nature", "property", "object"};
    const std::set<std::string> swapped = readSwapped();
    std::vector<ListedItem> items;
    for (Row& row : readTable("items.tsv")) {
        // Reading stops at the first character that is no digit, and an empty cell gives 0. The
        // depth is read from the third character of the tiles, as in 2x3, so the width must have
        // one digit.
        const auto number = [&](const char* column, size_t from = 0) { return std::atoi(&row[column][from]); };
        const std::string& frame = row["frame"];
        items.push_back({{number("type"), number("number")},
                         number("area"),
                         number("tiles"),
                         number("tiles", 2),
                         row["name"],
                         frame,
                         row["category"],
                         row["price"],
                         swapped.contains(types[number("type")] + (':' + row["id"])) ||
                             swapped.contains(frame.substr(0, frame.find("_%s")))});
    }
    return items;
}
