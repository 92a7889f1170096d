#pragma once

#include <array>
#include <compare>
#include <string>
#include <string_view>
#include <vector>

namespace art {

// The columns of the tables in data/texts/, and the codes in the names of the game's strings files.
inline constexpr std::array<std::string_view, 4> textLanguages = {"en", "ja", "sh", "zh"};
inline constexpr size_t englishColumn = 0;

// One text in each of these languages.
using Wording = std::array<std::string, textLanguages.size()>;

// Where a text stands in a strings file: "YEN", "NEWS[4]", "PEARL_SHOP[3][0]".
struct Entry {
    std::string key;
    std::vector<int> path;

    static Entry parse(std::string_view name);
    std::string name() const;
    Entry operator[](int index) const;
    auto operator<=>(const Entry&) const = default;
};

}  // namespace art
