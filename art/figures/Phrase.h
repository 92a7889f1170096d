#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "kit/Color.h"

namespace art {

// A piece of a description to ask questions of. A question lists alternatives: "cap|straw hat"; plurals match too.
class Phrase {
public:
    Phrase() = default;
    explicit Phrase(std::string_view text);

    bool empty() const { return words_.size() <= 1; }
    std::vector<Phrase> partedAt(std::string_view word) const;
    bool has(std::string_view alternatives) const { return position(alternatives) != std::string::npos; }
    // Where the earliest of them stands; npos if none does.
    size_t position(std::string_view alternatives) const;
    // The first colour named; two in a row are mixed: "red brown".
    Color color(Color otherwise) const;
    // The colour named last before one of the words: of "paws" in "brown with white paws".
    std::optional<Color> colorOf(std::string_view alternatives) const;

    // The first row of a table whose `words` it has.
    template <class Row, size_t count>
    const Row* firstOf(const Row (&table)[count]) const {
        for (const Row& row : table)
            if (has(row.words)) return &row;
        return nullptr;
    }

    // The row whose `words` stand earliest in it; of two at one place the first.
    template <class Row, size_t count>
    const Row* earliestOf(const Row (&table)[count]) const {
        const Row* first = nullptr;
        size_t earliest = std::string::npos;
        for (const Row& row : table) {
            const size_t at = position(row.words);
            if (at >= earliest) continue;
            earliest = at;
            first = &row;
        }
        return first;
    }

private:
    std::string words_;  // in lower case, each between blanks
};

}  // namespace art
