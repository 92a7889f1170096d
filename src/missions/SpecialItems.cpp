// The prizes that come in sets: who owns what, and what that puts into the catalogue.
#include <algorithm>

#include "engine/core/Format.h"
#include "foundation/SavedList.h"
#include "town/GameManager.h"
#include "town/tables/SpecialItemTables.h"

namespace {

using namespace ItemSet;

// A later edition of a set.
struct Edition {
    int group;
    int set;
    ShortList<int, 3> repeats;  // groups whose materials the catalogue need not list again
};

constexpr Edition editions[] = {
    {halloweenNight, halloween, {halloween}},
    {christmasLights, christmas, {}},
    {newYearFair, newYear, {newYear}},
    {newYearLuck, newYear, {newYearFair, newYear}},
    {newYearTiger, newYear, {newYearLuck, newYearFair, newYear}},
};

// A prize of a later edition that comes free with prizes of the first.
struct Inheritance {
    int group, entry;
    ShortList<int, 2> from;
};

constexpr Inheritance inheritances[] = {{halloweenNight, 4, {0}}, {halloweenNight, 5, {5}}, {halloweenNight, 8, {4, 8}},
                                        {halloweenNight, 9, {9}}, {newYearFair, 1, {1, 2}}, {newYearFair, 2, {4}},
                                        {newYearFair, 6, {6}},    {newYearFair, 7, {7}}};

// In these groups any prize comes free whose pieces are all owned already.
constexpr ShortList<int, 2> groupsInheritedByPieces = {newYearLuck, newYearTiger};

const Edition* editionOf(int group) {
    const auto found = std::ranges::find(editions, group, &Edition::group);
    return found == std::end(editions) ? nullptr : found;
}

std::string keyOf(int group) { return engine::format("sp_gacha_%d", group); }

bool isInherited(const GameManager& game, const Edition& edition, int entry) {
    if (groupsInheritedByPieces.contains(edition.group)) {
        return std::ranges::all_of(SP_ITEM_DATA[edition.group][entry], [&](SubItem piece) {
            return game.isSPMaterialGet(piece.type, piece.item().number);
        });
    }
    return std::ranges::any_of(inheritances, [&](const Inheritance& row) {
        return row.group == edition.group && row.entry == entry &&
               std::ranges::all_of(row.from, [&](int first) { return game.isSPItemGet(edition.set, first); });
    });
}

SavedList inheritedPrizes(const GameManager& game, const Edition& edition) {
    SavedList list;
    for (int entry = 0; entry < Collection::drawnPerGroup; ++entry) {
        if (isInherited(game, edition, entry)) list.records.push_back({entry});
    }
    return list;
}

bool isListedEarlier(const GameManager& game, int group, SubItem piece) {
    const Edition* edition = editionOf(group);
    return edition && std::ranges::any_of(edition->repeats, [&](int earlier) {
               return game.isSameSpItem(earlier, piece.type, piece.number);
           });
}

}  // namespace

void GameManager::loadSpItems() {
    for (int group = 0; group < Collection::groupCount; ++group) {
        SavedList owned = SavedList::load(keyOf(group));
        const Edition* edition = editionOf(group);
        if (owned.records.empty() && edition && !edition->repeats.empty()) {
            owned = inheritedPrizes(*this, *edition);
            owned.save(keyOf(group));
            if (edition->set == newYear) openNewYearMissions();
        }
        for (const int entry : owned.numbers()) {
            if (entry >= 0 && entry < SP_ITEM_DATA[group].size()) collection.spItemOwned[group][entry] = true;
        }
        if (isSpGroupComplete(group)) ++collection.setBonusCount;
    }
}

void GameManager::ownSpItem(int group, int entry) {
    const bool wasComplete = isSpGroupComplete(group);
    collection.spItemOwned[group][entry] = true;
    if (!wasComplete && isSpGroupComplete(group)) ++collection.setBonusCount;
    SavedList owned = SavedList::load(keyOf(group));
    owned.records.push_back({entry});
    owned.save(keyOf(group));
}

bool GameManager::isSpGroupComplete(int group) const {
    const auto& owned = collection.spItemOwned[group];
    return std::count(owned.begin(), owned.begin() + Collection::drawnPerGroup, false) == 0;
}

bool GameManager::isSameSpItem(int group, int type, int n) const {
    for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
        if (isSPItemGet(group, entry) && SP_ITEM_DATA[group][entry].contains({type, n})) return true;
    }
    return false;
}

bool GameManager::isSPMaterialGet(int type, int number) const {
    for (int group = 0; group < Collection::groupCount; ++group) {
        if (isSameSpItem(group, type, number - firstSpecialNumber)) return true;
    }
    return false;
}

std::vector<int> GameManager::getSPItemNumbers(int type) const {
    std::vector<int> numbers;
    if (type == BuildType::facility) return numbers;
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
            if (!isSPItemGet(group, entry)) continue;
            for (const SubItem piece : SP_ITEM_DATA[group][entry]) {
                if (piece.type != type || isListedEarlier(*this, group, piece)) continue;
                numbers.push_back(firstSpecialNumber + piece.number);
            }
        }
    }
    return numbers;
}

int GameManager::getSetNumber(int type, int number) const {
    if (number < firstSpecialNumber) return -1;
    const SubItem piece{type, number - firstSpecialNumber};
    for (int group = 0; group < Collection::groupCount; ++group) {
        if (std::ranges::none_of(SP_ITEM_DATA[group], [&](const Prize& prize) { return prize.contains(piece); }))
            continue;
        const Edition* edition = editionOf(group);
        return edition ? edition->set : group;
    }
    return -1;
}
