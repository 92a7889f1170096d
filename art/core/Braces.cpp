/*
 * Turns a pattern with braces into all the texts it stands for. The pattern is cut at the opening
 * braces, each piece is read as a named list with the text after it, and the lists are then worked
 * through from left to right, each multiplying the fillings made so far. "x{f}{n}" thus gives
 * "xl", "xl_ef", "xr" and "xr_ef". A name that comes a second time does not multiply but keeps in
 * step with its first list.
 */
#include "core/Braces.h"

#include <algorithm>
#include <stdexcept>

#include "core/Strings.h"

namespace art {
namespace {

struct List {
    char name;
    std::vector<std::string> values;
    std::string textAfter;
};

// "01-03|x" gives 01, 02, 03 and x.
std::vector<std::string> valuesOf(std::string_view text) {
    std::vector<std::string> values;
    for (const std::string& piece : split(text, "|")) {
        const std::vector<int> ends = numbersIn(piece);
        // Only digits and a dash make a range. "a01-03" also has two numbers but stays as it is.
        if (ends.size() != 2 || piece.find_first_not_of("0123456789-") != piece.npos) {
            values.push_back(piece);
            continue;
        }
        // A range that runs backwards gives nothing, and if its list has no other value, listsOf
        // throws.
        for (int number = ends[0]; number <= ends[1]; ++number) {
            std::string digits = std::to_string(number);
            // Zeros fill up to the length of the first number: "08-11" gives 08, 09, 10, 11, while
            // "8-11" gives 8, 9, 10, 11.
            values.push_back(digits.insert(0, std::max(piece.find('-'), digits.size()) - digits.size(), '0'));
        }
    }
    return values;
}

std::vector<std::string> valuesOfBareName(char name, const std::vector<List>& earlier) {
    // An earlier list of this name goes before the built-in values, so "{f:a|b}{f}" repeats a and
    // b.
    if (const auto first = std::ranges::find(earlier, name, &List::name); first != earlier.end()) return first->values;
    switch (name) {
    case 'g': return {"HD/", "SD/"};
    case 'f': return {"l", "r"};
    case 'n': return {"", "_ef"};
    case 'd': return {"1", "2", "3"};
    default: return {};
    }
}

// Each piece is what follows an opening brace.
std::vector<List> listsOf(const std::vector<std::string>& pieces, std::string_view pattern) {
    std::vector<List> lists;
    for (const std::string& piece : pieces) {
        const size_t close = piece.find('}');
        // The name is one character, followed by the closing brace or a colon. "{}" and "{ab}" are
        // refused.
        if (close == piece.npos || (close != 1 && piece[1] != ':'))
            throw std::runtime_error("malformed braces in " + std::string(pattern));
        auto values = close == 1 ? valuesOfBareName(piece[0], lists) : valuesOf(piece.substr(2, close - 2));
        if (values.empty()) throw std::runtime_error("a list without values in " + std::string(pattern));
        lists.push_back({piece[0], std::move(values), piece.substr(close + 1)});
    }
    return lists;
}

}  // namespace

std::vector<Filling> fillings(std::string_view pattern) {
    const std::vector<std::string> pieces = split(pattern, "{");
    // Starts with the one text before the first brace, so a pattern without braces yields just
    // itself.
    std::vector<Filling> all{{pieces.front()}};
    for (const List& list : listsOf({pieces.begin() + 1, pieces.end()}, pattern)) {
        const int length = int(list.values.size());
        std::vector<Filling> longer;
        for (const Filling& filling : all) {
            const bool runsAlong = filling.position.contains(list.name);
            // Fillings in step use one position for both lists, which needs lists of equal length.
            if (runsAlong && filling.length.at(list.name) != length)
                throw std::runtime_error("lists of one name differ in length in " + std::string(pattern));
            for (int at = 0; at < length; ++at) {
                // "{k:a|b}{k:1|2}" gives "a1" and "b2", not four texts.
                if (runsAlong && at != filling.position.at(list.name)) continue;
                Filling& next = longer.emplace_back(filling);
                next.text += list.values[at] + list.textAfter;
                // emplace keeps what is there, so for a repeated name `chosen` stays the value of
                // its first list, "a" for "a1".
                next.chosen.emplace(list.name, list.values[at]);
                next.position.emplace(list.name, at);
                next.length.emplace(list.name, length);
            }
        }
        all = std::move(longer);
    }
    return all;
}

std::vector<std::string> expand(std::string_view pattern) {
    std::vector<std::string> texts;
    for (Filling& filling : fillings(pattern)) texts.push_back(std::move(filling.text));
    return texts;
}

}  // namespace art
