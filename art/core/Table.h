#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace art {

// One line of a table. Rows are values: a job may keep a copy.
class Row {
public:
    using Heading = std::shared_ptr<const std::vector<std::string>>;
    Row(Heading heading, std::string text, std::string place);

    const std::string& operator[](std::string_view column) const;
    int number(std::string_view column) const;
    int positive(std::string_view column) const;
    double decimal(std::string_view column) const;             // above 0
    std::pair<int, int> sides(std::string_view column) const;  // of "380x180"
    // False for "-", which stands for nothing.
    bool has(std::string_view column) const { return (*this)[column] != "-"; }
    std::vector<std::string> list(std::string_view column, std::string_view separator = " ") const;

    // The whole line, as a job's input.
    const std::string& text() const { return text_; }
    const std::string& place() const { return place_; }  // "data/items.tsv:12"
    // Ends the run with "data/items.tsv:12: " and the message.
    [[noreturn]] void fail(const std::string& message) const;

private:
    Heading heading_;
    std::string text_, place_;
    std::vector<std::string> cells_;
};

using Table = std::vector<Row>;

// What a line has done wrong, told with its place.
struct RowFault : std::runtime_error {
    using runtime_error::runtime_error;
};

// Tabs part the columns and the first line names them; empty lines and those that begin with # are skipped.
Table readTable(const std::string& path);

// Whatever `work` throws ends the run with the place of that line, unless it names one itself.
template <class Work>
auto blaming(const Row& row, const Work& work) try {
    return work();
} catch (const RowFault&) {
    throw;
} catch (const std::exception& fault) {
    row.fail(fault.what());
}

void forEachRow(const Table& table, const std::function<void(const Row&)>& read);  // each is blamed for its faults

}  // namespace art
