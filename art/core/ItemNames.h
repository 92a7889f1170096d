#pragma once

#include "core/Table.h"

namespace art {

// By the number in the column `type` of items.tsv.
inline constexpr std::string_view itemTypes[] = {"shop", "facility", "ground", "nature", "property", "object"};

// What the other tables call the item of that line: "nature:roundLeafTree".
inline std::string nameOf(const Row& item) {
    const int type = item.number("type");
    if (type < 0 || type >= int(std::size(itemTypes))) item.fail("there is no type " + item["type"]);
    return std::string(itemTypes[type]) + ":" + item["id"];
}

}  // namespace art
