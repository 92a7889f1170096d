#pragma once

#include <algorithm>
#include <initializer_list>

// Saves and tables hold these as plain ints.
namespace BuildType {
enum : int { shop, facility, ground, nature, property, object };
}

// Within each type, the thousands of a number tell where the item comes from; below them it costs money.
inline constexpr int firstLockedNumber = 1000;    // the material shop; for shops: the pearl island
inline constexpr int firstSpecialNumber = 2000;   // draws and gifts; for shops: the newer common ones
inline constexpr int firstCombinedNumber = 3000;  // combined on the pearl island

inline constexpr int materialTypes[] = {BuildType::ground, BuildType::nature, BuildType::property, BuildType::object};
constexpr bool isMaterialType(int type) { return type >= BuildType::ground && type <= BuildType::object; }

inline constexpr int facilityCount = 13;

struct ItemRange;

inline constexpr int lastNumber = 9999;

// A kind of thing that can stand in a town. ItemNames.h has the names of all.
struct Item {
    int type = 0, number = 0;

    constexpr auto operator<=>(const Item&) const = default;

    // Runs of one type: `riverSpring.to(riverPool)`, both with them.
    consteval ItemRange to(Item last) const;
    constexpr ItemRange andLater() const;
};

// The numbers `first` to `last` of one type; a single item is a run of one.
struct ItemRange {
    int type, first, last;

    constexpr ItemRange(Item only) : ItemRange(only.type, only.number, only.number) {}
    constexpr ItemRange(int type, int first, int last) : type(type), first(first), last(last) {}

    constexpr bool contains(Item item) const {
        return item.type == type && item.number >= first && item.number <= last;
    }
};

// The compiler runs it, and shows a reached throw beside the line that is wrong.
consteval ItemRange Item::to(Item last) const {
    if (last.type != type || last.number < number) throw "a run ends with a later item of its type";
    return {type, number, last.number};
}
constexpr ItemRange Item::andLater() const { return {type, number, lastNumber}; }

inline constexpr ItemRange anyShop = Item{BuildType::shop}.andLater();
inline constexpr ItemRange anyGround = Item{BuildType::ground}.andLater();
inline constexpr ItemRange anyNature = Item{BuildType::nature}.andLater();
inline constexpr ItemRange anyProperty = Item{BuildType::property}.andLater();
inline constexpr ItemRange anyObject = Item{BuildType::object}.andLater();

// What each area has of its own, most of it gifts.
inline constexpr ItemRange areaGifts{BuildType::object, 9, firstLockedNumber - 1};

// A few items, written in place: {riverSpring.to(riverPool), riverMouth}.
using ItemList = std::initializer_list<ItemRange>;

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
