#pragma once

#include <array>

#include "town/Item.h"
#include "town/tables/ShortList.h"

// One piece of a prize. Materials are counted from the first special number, shops and facilities from 0.
struct SubItem {
    int type;
    int number;

    constexpr SubItem() = default;
    constexpr SubItem(int type, int number) : type(type), number(number) {}
    constexpr SubItem(Item item)
        : SubItem(item.type, item.type < BuildType::ground ? item.number : item.number - firstSpecialNumber) {}

    constexpr Item item() const { return {type, type < BuildType::ground ? number : firstSpecialNumber + number}; }
    constexpr bool operator==(const SubItem&) const = default;
};

using Prize = ShortList<SubItem, 8>;
using PrizeGroup = ShortList<Prize, 22>;
using GiftList = ShortList<Item, 12>;

// The prizes of each special-item group: the first ten are drawn, later ones are gifts. Saves hold the indexes.
extern const std::array<PrizeGroup, 25> SP_ITEM_DATA;

// The lists of limited gifts.
extern const std::array<GiftList, 2> GIFT_ITEM_DATA;
