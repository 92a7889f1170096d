/*
 * Keeps which prizes of the special sets the player owns, as flags in GameManager's collection and
 * as one saved list per group. loadSpItems fills the flags from the lists and must run before the
 * questions below, which read the flags alone. ownSpItem then keeps flags, list and the count of
 * complete sets in step. Later editions of a set can inherit prizes from earlier ones and are
 * reported under the number of the first.
 */
#include "missions/SpecialItems.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "foundation/SavedList.h"
#include "missions/Draws.h"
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

// The entries in from belong to the edition's first set, and all of them are needed: entry 8 of
// halloweenNight comes only with both 4 and 8 of halloween, entry 1 of newYearFair with 1 and 2 of
// newYear.
constexpr Inheritance inheritances[] = {{halloweenNight, 4, {0}}, {halloweenNight, 5, {5}}, {halloweenNight, 8, {4, 8}},
                                        {halloweenNight, 9, {9}}, {newYearFair, 1, {1, 2}}, {newYearFair, 2, {4}},
                                        {newYearFair, 6, {6}},    {newYearFair, 7, {7}}};

// In these groups any prize comes free whose pieces are all owned already.
constexpr ShortList<int, 2> groupsInheritedByPieces = {newYearLuck, newYearTiger};

const Edition* editionOf(int group) {
    const auto found = std::ranges::find(editions, group, &Edition::group);
    return found == std::end(editions) ? nullptr : found;
}

// The lists are saved under this key, so changing it, or renumbering the groups, would part
// players from their prizes.
std::string keyOf(int group) { return engine::fillIn("sp_gacha_%d", group); }

bool isInherited(const Edition& edition, int entry) {
    if (groupsInheritedByPieces.contains(edition.group)) {
        return std::ranges::all_of(SP_ITEM_DATA[edition.group][entry],
                                   [&](SubItem piece) { return isSPMaterialGet(piece.type, piece.item().number); });
    }
    return std::ranges::any_of(inheritances, [&](const Inheritance& row) {
        return row.group == edition.group && row.entry == entry &&
               std::ranges::all_of(row.from, [&](int first) { return isSPItemGet(edition.set, first); });
    });
}

SavedList inheritedPrizes(const Edition& edition) {
    SavedList list;
    for (int entry = 0; entry < Collection::drawnPerGroup; ++entry) {
        if (isInherited(edition, entry)) list.records.push_back({entry});
    }
    return list;
}

bool isListedEarlier(int group, SubItem piece) {
    const Edition* edition = editionOf(group);
    return edition && std::ranges::any_of(edition->repeats,
                                          [&](int earlier) { return isSameSpItem(earlier, piece.type, piece.number); });
}

}  // namespace

void loadSpItems() {
    GameManager& game = GameManager::get();
    for (int group = 0; group < Collection::groupCount; ++group) {
        SavedList owned = SavedList::load(keyOf(group));
        const Edition* edition = editionOf(group);
        // Inheritance is worked out only while the edition's own list is empty; once it holds a
        // prize, later gains in the older sets bring nothing more. The test reads flags that this
        // very loop fills, so older groups must have lower numbers than the editions that inherit
        // from them.
        if (owned.records.empty() && edition && !edition->repeats.empty()) {
            owned = inheritedPrizes(*edition);
            owned.save(keyOf(group));
            if (edition->set == newYear) openNewYearMissions();
        }
        for (const int entry : owned.numbers()) {
            // Saved numbers are checked against the table before they are used as an index; a
            // number listed twice just sets the same flag again.
            if (entry >= 0 && entry < SP_ITEM_DATA[group].size()) game.collection.spItemOwned[group][entry] = true;
        }
        // Adds to the count without clearing it first, so loading relies on setBonusCount starting
        // at zero.
        if (isSpGroupComplete(group)) ++game.collection.setBonusCount;
    }
}

void ownSpItem(int group, int entry) {
    GameManager& game = GameManager::get();
    // Remembered before the flag is set, so that a set counts only at the prize that completes it
    // and not at one gained afterwards.
    const bool wasComplete = isSpGroupComplete(group);
    game.collection.spItemOwned[group][entry] = true;
    if (!wasComplete && isSpGroupComplete(group)) ++game.collection.setBonusCount;
    SavedList owned = SavedList::load(keyOf(group));
    owned.records.push_back({entry});
    owned.save(keyOf(group));
}

bool isSpGroupComplete(int group) {
    const auto& owned = GameManager::get().collection.spItemOwned[group];
    // Only the entries that can be drawn count; any beyond drawnPerGroup may be lacking in a
    // complete set.
    return std::count(owned.begin(), owned.begin() + Collection::drawnPerGroup, false) == 0;
}

bool isSameSpItem(int group, int type, int n) {
    for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
        if (isSPItemGet(group, entry) && SP_ITEM_DATA[group][entry].contains({type, n})) return true;
    }
    return false;
}

bool isSPMaterialGet(int type, int number) {
    for (int group = 0; group < Collection::groupCount; ++group) {
        // The prize tables count special pieces from 0, the rest of the game from
        // firstSpecialNumber: item 2007 is piece 7 here.
        if (isSameSpItem(group, type, number - firstSpecialNumber)) return true;
    }
    return false;
}

std::vector<int> getSPItemNumbers(int type) {
    std::vector<int> numbers;
    if (type == BuildType::facility) return numbers;
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
            if (!isSPItemGet(group, entry)) continue;
            for (const SubItem piece : SP_ITEM_DATA[group][entry]) {
                // A piece is left out only if the player owns it through one of the repeated
                // groups too. Without this, a material shared by newYear and newYearFair would be
                // listed twice.
                if (piece.type != type || isListedEarlier(group, piece)) continue;
                numbers.push_back(firstSpecialNumber + piece.number);
            }
        }
    }
    return numbers;
}

int getSetNumber(int type, int number) {
    if (number < firstSpecialNumber) return -1;
    const SubItem piece{type, number - firstSpecialNumber};
    for (int group = 0; group < Collection::groupCount; ++group) {
        if (std::ranges::none_of(SP_ITEM_DATA[group], [&](const Prize& prize) { return prize.contains(piece); }))
            continue;
        const Edition* edition = editionOf(group);
        // The first group that holds the piece decides, and an edition answers with its first set:
        // a piece found only in halloweenNight gives halloween.
        return edition ? edition->set : group;
    }
    return -1;
}

bool isSPItemGet(int group, int entry) { return GameManager::get().collection.spItemOwned[group][entry]; }

bool isSPMaterialGet(Item item) { return isSPMaterialGet(item.type, item.number); }
