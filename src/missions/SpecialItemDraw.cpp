// Gold for a prize of a special set that the player does not have yet, and the missions that this touches.
#include <algorithm>

#include "engine/core/Random.h"
#include "town/GameManager.h"
#include "town/ShopGoals.h"
#include "town/tables/SpecialItemTables.h"

namespace {

using namespace BuildType;

constexpr int drawDailyMission = 2;
constexpr int shopMissionGroup = 6;

constexpr struct {
    int group, mission;
} groupMissions[] = {{0, 93}, {4, 99}, {5, 100}, {6, 101}, {7, 102}, {13, 117}, {14, 118}, {15, 119}};

// A hidden mission that a draw opens once the player has all that it takes.
struct Discovery {
    int mission;
    ShortList<int, 2> groups;  // in which of them to draw; empty for any
    ShortList<Item, 4> items;  // special materials to own, shops to have unlocked
};

constexpr Discovery discoveries[] = {
    {33, {10}, {{object, 2000}, {object, 2001}, {object, 2057}, {object, 2058}}},
    {34, {11}, {{nature, 2046}}},
    {35, {11}, {{nature, 2044}, {ground, 2027}, {object, 2059}}},
    {37, {11}, {{property, 2119}, {object, 2060}}},
    {38, {11}, {{property, 2120}}},
    {40, {12, 24}, {{property, 2023}}},
    {41, {12, 24}, {{nature, 2009}, {object, 2022}}},
    {46, {}, {{object, 2105}, {property, 2211}}},
    {47, {}, {{nature, 2084}}},
    {50, {}, {{property, 2120}}},
    {51, {}, {{ground, 2051}, {property, 2228}, {property, 2226}}},
    {52, {}, {{shop, 9}, {property, 2224}, {property, 2232}}},
    {54, {}, {{property, 2240}, {property, 2241}}},
    {55, {}, {{object, 2118}, {object, 2120}}},
    {56, {}, {{object, 2122}}},
    {58, {}, {{property, 2243}, {property, 2244}}},
    {59, {}, {{property, 2243}, {property, 2244}, {nature, 2046}}},
    {60, {}, {{nature, 2084}, {object, 2124}}},
    {63, {}, {{property, 2245}, {nature, 2097}}},
};

void openIfEquipped(GameManager& game, const Discovery& discovery) {
    const auto has = [&](Item item) {
        return item.type == shop ? game.isUnlocked(shop, item.number) : game.isSPMaterialGet(item.type, item.number);
    };
    if (std::ranges::all_of(discovery.items, has)) game.hideMissionAdd(discovery.mission, true);
}

void countDraw(GameManager& game, int group) {
    for (const auto& row : groupMissions) {
        if (row.group == group) game.missionAdd(row.mission, -1, 1);
    }
    if (group == shopMissionGroup) openShopMissionOfPrizes(game);
    for (const Discovery& discovery : discoveries) {
        if (discovery.groups.empty() || discovery.groups.contains(group)) openIfEquipped(game, discovery);
    }
    game.dailyComplete(false, drawDailyMission);
}

}  // namespace

int GameManager::gachaSPItem(int group) {
    ShortList<int, Collection::drawnPerGroup> left;
    for (int entry = 0; entry < Collection::drawnPerGroup; ++entry) {
        if (!isSPItemGet(group, entry)) left.push_back(entry);
    }
    if (left.empty() || getMyGold() < drawPrice) return -1;
    addGold(-drawPrice);

    const int entry = left[engine::Random::get().below(left.size())];
    ownSpItem(group, entry);
    for (const SubItem piece : SP_ITEM_DATA[group][entry]) markCategoryNew(piece.item());
    countDraw(*this, group);
    return entry;
}

void GameManager::openNewYearMissions() {
    constexpr int newYearGroup = 24;
    for (const Discovery& discovery : discoveries) {
        if (discovery.groups.contains(newYearGroup)) openIfEquipped(*this, discovery);
    }
}
