#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace art {

// One way to fill the braces of a pattern (data/README.md tells the syntax).
struct Filling {
    std::string text;
    std::map<char, std::string> chosen;  // by the name of each list
    std::map<char, int> position;        // of the choice in its list, from 0
    std::map<char, int> length;          // of each list
};

// To fill several columns alike, join them with a tab. Throws std::runtime_error on a malformed pattern.
std::vector<Filling> fillings(std::string_view pattern);
std::vector<std::string> expand(std::string_view pattern);

}  // namespace art
