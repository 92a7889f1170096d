/*
 * Reads tables of text into rows whose cells are looked up by column name and checked when they
 * are asked for. The reader takes the first line that counts as the heading, shares it among the
 * rows and gives each row its place in the file. Every failed check goes through one function that
 * puts this place before the message, and the resulting fault type tells outer handlers that the
 * place is already there.
 */
#include "core/Table.h"

#include <algorithm>

#include "core/Files.h"
#include "core/Strings.h"

namespace art {

// The cells are cut from the member text_, not from the moved parameter, so text_ must stay
// declared before cells_. A tab at the end of the line counts as one more, empty cell.
Row::Row(Heading heading, std::string text, std::string place)
    : heading_(std::move(heading)), text_(std::move(text)), place_(std::move(place)), cells_(split(text_, "\t")) {
    if (cells_.size() != heading_->size())
        fail(std::to_string(cells_.size()) + " columns under a heading of " + std::to_string(heading_->size()));
}

const std::string& Row::operator[](std::string_view column) const {
    const auto found = std::ranges::find(*heading_, column);
    if (found == heading_->end()) fail("no column \"" + std::string(column) + "\"");
    // The constructor made sure that there are as many cells as headings, so this index is valid.
    // If a heading stands twice, the first one is read.
    return cells_[found - heading_->begin()];
}

int Row::number(std::string_view column) const {
    const std::string& cell = (*this)[column];
    const auto value = numberIn<int>(cell);
    if (!value) fail(std::string(column) + " is \"" + cell + "\", not a number");
    return *value;
}

int Row::positive(std::string_view column) const {
    const int value = number(column);
    if (value < 1) fail(std::string(column) + " is " + std::to_string(value) + ", not above 0");
    return value;
}

double Row::decimal(std::string_view column) const {
    const std::string& cell = (*this)[column];
    const auto value = numberIn<double>(cell);
    // Written as "not above 0" rather than "0 or below" so that NaN, which from_chars can read, is
    // refused too.
    if (!value || !(*value > 0)) fail(std::string(column) + " is \"" + cell + "\", not a number above 0");
    return *value;
}

std::pair<int, int> Row::sides(std::string_view column) const {
    constexpr int longest = 4096;
    // "380x180" gives "380" and "180"; "380" alone or "1x2x3" fails on the number of parts.
    const std::vector<std::string> parts = split((*this)[column], "x");
    const auto isSide = [&](const std::string& part) {
        const auto length = numberIn<int>(part);
        return length && *length >= 1 && *length <= longest;
    };
    if (parts.size() != 2 || !std::ranges::all_of(parts, isSide))
        fail(std::string(column) + " is \"" + (*this)[column] + "\", not two numbers from 1 to " +
             std::to_string(longest) + " with an x between");
    // Both parts have passed isSide, so std::stoi can neither throw nor stop early here.
    return {std::stoi(parts[0]), std::stoi(parts[1])};
}

std::vector<std::string> Row::list(std::string_view column, std::string_view separator) const {
    // "-" gives no entries at all, while an empty cell gives a single empty one.
    return has(column) ? split((*this)[column], separator) : std::vector<std::string>();
}

void Row::fail(const std::string& message) const { throw RowFault(place_ + ": " + message); }

Table readTable(const std::string& path) {
    Table rows;
    Row::Heading heading;
    int lineNumber = 0;
    for (std::string& line : split(readFile(path), "\n")) {
        // Counted before lines are skipped, so that places match the line numbers of the file.
        ++lineNumber;
        // Must come before the test for emptiness, or a blank line ending in \r\n would count as a
        // row.
        if (line.ends_with('\r')) line.pop_back();
        if (line.empty() || line[0] == '#') continue;
        if (heading)
            rows.emplace_back(heading, std::move(line), path + ":" + std::to_string(lineNumber));
        else
            heading = std::make_shared<const std::vector<std::string>>(split(line, "\t"));
    }
    return rows;
}

void forEachRow(const Table& table, const std::function<void(const Row&)>& read) {
    // The first fault leaves the loop, so later rows are not read.
    for (const Row& row : table) blaming(row, [&] { read(row); });
}

}  // namespace art
