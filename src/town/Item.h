#pragma once

#include <algorithm>
#include <initializer_list>

// Saves and tables hold these as plain ints.
namespace BuildType {
enum : int { shop, facility, ground, nature, property, object };
}

// Within each type, the thousands of a number tell where the item comes from.
inline constexpr int firstLockedNumber = 1000;    // the material shop; for shops: the pearl island
inline constexpr int firstSpecialNumber = 2000;   // draws and gifts; for shops: the newer common ones
inline constexpr int firstCombinedNumber = 3000;  // combined on the pearl island

inline constexpr int materialTypes[] = {BuildType::ground, BuildType::nature, BuildType::property, BuildType::object};
constexpr bool isMaterialType(int type) { return type >= BuildType::ground && type <= BuildType::object; }

inline constexpr int facilityCount = 13;

// A kind of thing that can stand in a town.
struct Item {
    int type = 0, number = 0;

    constexpr auto operator<=>(const Item&) const = default;
};

// The numbers `first` to `last` of one type.
struct ItemRange {
    int type, first, last = first;

    constexpr bool contains(Item item) const {
        return item.type == type && item.number >= first && item.number <= last;
    }
};

// A few items, written in place with the words below: {nature(6, 12), nature(24)}.
using ItemList = std::initializer_list<ItemRange>;

namespace itemWords {
template <int type>
inline constexpr auto ofType = [](auto... firstAndLast) {
    return ItemRange{type, firstAndLast...};
};

inline constexpr auto shop = ofType<BuildType::shop>;
inline constexpr auto facility = ofType<BuildType::facility>;
inline constexpr auto ground = ofType<BuildType::ground>;
inline constexpr auto nature = ofType<BuildType::nature>;
inline constexpr auto property = ofType<BuildType::property>;
inline constexpr auto object = ofType<BuildType::object>;
}  // namespace itemWords

constexpr bool isAmong(Item item, ItemList list) {
    return std::ranges::any_of(list, [&](const ItemRange& range) { return range.contains(item); });
}

// For plain tables of items or numbers.
template <class Value, class Table>
constexpr bool isIn(const Value& value, const Table& table) {
    return std::ranges::find(table, value) != std::ranges::end(table);
}

// The first row of a table that is about that item, or null.
template <class Table>
constexpr auto rowOf(Item item, const Table& table) -> decltype(&*table.begin()) {
    const auto row = std::ranges::find_if(table, [&](const auto& each) { return each.item == item; });
    return row == table.end() ? nullptr : &*row;
}
