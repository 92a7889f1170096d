#include "core/Table.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "core/Files.h"
#include "core/Strings.h"

namespace art {

Row::Row(Heading heading, std::string text, std::string place)
    : heading_(std::move(heading)), text_(std::move(text)), place_(std::move(place)), cells_(split(text_, "\t")) {
    if (cells_.size() != heading_->size())
        fail(std::to_string(cells_.size()) + " columns under a heading of " + std::to_string(heading_->size()));
}

const std::string& Row::operator[](std::string_view column) const {
    const auto found = std::ranges::find(*heading_, column);
    if (found == heading_->end()) fail("no column \"" + std::string(column) + "\"");
    return cells_[found - heading_->begin()];
}

int Row::number(std::string_view column) const {
    const std::string& cell = (*this)[column];
    int value = 0;
    const auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), value);
    if (error != std::errc() || *end) fail(std::string(column) + " is \"" + cell + "\", not a number");
    return value;
}

std::vector<std::string> Row::list(std::string_view column, std::string_view separator) const {
    return has(column) ? split((*this)[column], separator) : std::vector<std::string>();
}

void Row::fail(const std::string& message) const { throw std::runtime_error(place_ + ": " + message); }

Table readTable(const std::string& path) {
    Table rows;
    Row::Heading heading;
    int lineNumber = 0;
    for (std::string& line : split(readFile(path), "\n")) {
        ++lineNumber;
        if (line.ends_with('\r')) line.pop_back();
        if (line.empty() || line[0] == '#') continue;
        if (heading)
            rows.emplace_back(heading, std::move(line), path + ":" + std::to_string(lineNumber));
        else
            heading = std::make_shared<const std::vector<std::string>>(split(line, "\t"));
    }
    return rows;
}

}  // namespace art
