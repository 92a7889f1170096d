#pragma once

#include <map>
#include <string>

#include "core/Table.h"
#include "texts/Entry.h"

namespace art {

// What items, figures, areas and lotteries are called in each language, by their English name.
class Names {
public:
    explicit Names(const Table& table);

    // `user` is the row that is blamed when the name is not known.
    const Wording& of(const std::string& english, const Row& user) const;
    // A cell as the player reads it: "\n" is a line break and "[Corner Diner]" the name in that language.
    // In English "[Bakery]s" is the plural.
    std::string spell(const std::string& cell, size_t language, const Row& user) const;

private:
    std::map<std::string, Wording> names_;
};

}  // namespace art
