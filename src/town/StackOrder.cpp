// Where an item's picture goes among those that share its anchor tile.

#include <span>

#include "town/GameManager.h"

using namespace itemWords;

namespace {

struct Relation {
    ItemList items, under;
    int height = 1;

    bool holds(Item item, Item other) const { return isAmong(item, items) && isAmong(other, under); }
};

constexpr int byFacing = -1;  // 4 on a base that faces the same way, else 2

// clang-format off
// These raise whatever shares their tile, unless a row below says otherwise.
const ItemList commonStackers = {
    nature(2009), object(2022), object(2024), object(2026, 2027), property(1020, 1021), property(1052, 1054),
    property(1067, 1069), property(1072, 1074), object(102, 103), object(1020), object(1022), object(1024)};

const Relation heights[] = {
    {{nature(2034), object(2049, 2050)}, {nature(2034), object(2049, 2050)}},
    {{nature(2034), object(2049, 2050)}, commonStackers, 0},
    {{ground(2061, 2062), nature(2061, 2062), property(2061, 2062), object(2061, 2062)}, {object(2061, 2062)}},
    {{property(2102, 2103)}, {property(2102, 2103)}},
    {{object(2102, 2103)}, {object(2102, 2103)}},
    {{object(2095, 2096)}, {property(2204, 2205), object(2095, 2096)}},
    {{object(2095, 2096)},
     {property(1067, 1069), property(1072, 1074), object(102, 103), object(1020), object(1022), object(1024)}, 0},
    {{nature(1039, 1040), object(1025)}, {nature(1039, 1040)}},
    {{nature(1039, 1040)}, {object(1025)}, 2},
    {{property(2236, 2239)}, {property(2236, 2239)}},
    {{property(2236, 2239)}, {nature(2096)}, 7},
    {{property(2235), object(2121)}, {nature(2096)}, byFacing},
    {{property(1084, 1085)}, {property(1084, 1085)}},
    {{property(1086, 1087)}, {property(1086, 1087)}},
    {{property(1089, 1091)}, {property(1089, 1091)}},
    {{object(1030, 1031), object(1034, 1035)}, {object(1030, 1031), object(1034, 1035)}},
};

// Who takes the facing of whom, besides that of its like.
const Relation facings[] = {
    {{object(2095, 2096)}, {property(2204, 2205), object(2095, 2096)}},
    {{object(1020), object(1022), object(1024)}, {object(1020), object(1022), object(1024)}},
    {{object(102, 103)}, {object(102, 103)}},
    {{nature(1039, 1040)}, {nature(1039, 1040)}},
    {{property(2236, 2239)}, {property(2236, 2239)}},
    {{property(2235, 2239), object(2121)}, {nature(2096)}},
    {{property(1086, 1087)}, {property(1086, 1087)}},
    {{property(1089, 1091)}, {property(1089, 1091)}},
};
const ItemList facingAsTheSecond = {property(1076), nature(1039, 1040)};
const Relation facingAway = {{nature(1039, 1040)}, {object(1025)}};
// clang-format on

int heightOver(const Build& build, const Build& under) {
    const Item item = build.getItem(), other = under.getItem();
    if (item == other) return 1;
    for (const Relation& row : heights) {
        if (!row.holds(item, other)) continue;
        if (row.height != byFacing) return row.height;
        return build.getTurn() == under.getTurn() ? 4 : 2;
    }
    return isAmong(other, commonStackers);
}

// All of them for the item in hand.
std::span<const Build> placedBefore(const std::vector<Build>& builds, int index) {
    return {builds.data(), index < 0 ? builds.size() : size_t(index)};
}

}  // namespace

int GameManager::getNumberOfSameMaterial(int i, bool countAll) const {
    const Build& build = buildAt(i);
    int height = countAll && i < 0;
    for (const Build& under : placedBefore(builds, countAll ? -1 : i)) {
        if (under.getLocation() == build.getLocation()) height += heightOver(build, under);
    }
    return height;
}

bool GameManager::getTurnOfSameMaterial(int i) const {
    const Item item = buildAt(i).getItem();
    std::vector<bool> turns;
    for (const Build& under : placedBefore(builds, i)) {
        if (under.getLocation() != getBuildLocation(i)) continue;
        const auto holds = [&](const Relation& row) { return row.holds(item, under.getItem()); };
        if (holds(facingAway)) return !under.getTurn();
        if (under.getItem() == item || std::ranges::any_of(facings, holds)) turns.push_back(under.getTurn());
    }
    const size_t model = isAmong(item, facingAsTheSecond) ? 1 : 0;
    return model < turns.size() && turns[model];
}
