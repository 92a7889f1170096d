#include "town/ItemTable.h"
#include "support/engine/TestsFolder.h"

#include <fstream>
#include <map>
#include <sstream>

std::vector<ListedItem> readItemTable() {
    std::ifstream file(testFile("../data/items.tsv"));
    std::string heading;
    std::getline(file, heading);

    std::vector<ListedItem> items;
    for (std::string line; std::getline(file, line);) {
        std::map<std::string, std::string> cells;
        std::istringstream names(heading), values(line);
        for (std::string name; std::getline(names, name, '\t');) std::getline(values, cells[name], '\t');
        const auto number = [&](const char* column, size_t from = 0) { return std::atoi(&cells[column][from]); };
        items.push_back({{number("type"), number("number")},
                         number("area"),
                         number("tiles"),
                         number("tiles", 2),
                         cells["name"],
                         cells["frame"],
                         cells["category"],
                         cells["price"]});
    }
    return items;
}
