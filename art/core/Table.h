#pragma once

#include <memory>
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
    // False for "-", which stands for nothing.
    bool has(std::string_view column) const { return (*this)[column] != "-"; }
    std::vector<std::string> list(std::string_view column, std::string_view separator = " ") const;

    // The whole line, as a job's input.
    const std::string& text() const { return text_; }
    // Ends the run with "data/items.tsv:12: " and the message.
    [[noreturn]] void fail(const std::string& message) const;

private:
    Heading heading_;
    std::string text_, place_;
    std::vector<std::string> cells_;
};

using Table = std::vector<Row>;

// Tabs part the columns and the first line names them; empty lines and those that begin with # are skipped.
Table readTable(const std::string& path);

}  // namespace art
