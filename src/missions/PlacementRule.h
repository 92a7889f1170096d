#pragma once

#include <climits>
#include <span>

#include "town/ItemNames.h"
#include "town/tables/ShortList.h"

class GameManager;

// The words in which the missions about what stands in a town are written down.
namespace rules {

struct Range {
    int first = 0;
    int last = 0;
};

// A class of items: those of `type` whose number, special set or category lies in one of `values`.
struct Items {
    enum class By { nothing, number, set, category, flatness };
    static constexpr int anyType = -1;

    By by = By::nothing;
    int type = anyType;
    ShortList<Range, 6> values;

    constexpr Items() = default;
    constexpr Items(By by, int type, ShortList<Range, 6> values) : by(by), type(type), values(values) {}
    constexpr Items(Item only) : Items(ItemRange(only)) {}
    constexpr Items(ItemRange run) : by(By::number), type(run.type), values{{run.first, run.last}} {}
    // Of one type, as in {redAdBalloon, blueAdBalloon}.
    consteval Items(ItemList items) : by(By::number), type(items.begin()->type) {
        for (const ItemRange& run : items) {
            if (run.type != type) throw "the items of one row are of one type";
            values.push_back({run.first, run.last});
        }
    }
};

// At least `count` of these must stand in the area. Shops count in all areas, and may need a level.
struct Need {
    int count = 0;
    Items items;
    int level = 0;
};

struct Effect {
    enum class Kind { advanceMission, openHidden, advanceHidden, openTown, completeTown, achieveShop, daily, season };

    Kind kind;
    int id;
    int row = 0;  // of a town mission
};

// Putting one of `placed` down in `area` has `effect`, when all of `needs` stand and `condition`, if any, holds.
struct Rule {
    Effect effect;
    int area;
    Items placed;
    ShortList<Need, 4> needs = {};
    bool (*condition)(const GameManager&) = nullptr;
};

constexpr int anyArea = 0;
// As `placed`: any of the items that the rule needs.
constexpr Items anyPart{};

constexpr Items ofSet(auto... sets) { return {Items::By::set, Items::anyType, {Range{sets, sets}...}}; }
constexpr Items ofCategory(int category, int type = Items::anyType) {
    return {Items::By::category, type, {{category, category}}};
}
constexpr Items flatItems{Items::By::flatness, Items::anyType, {{1, 1}}};
constexpr Items riverPieces = {items::straightRiver.to(items::riverPool), items::riverMouth, items::riverCurve};

constexpr Need shopAtLevel(Item shop, int level, int copies = 1) { return {copies, shop, level}; }

constexpr Effect advanceMission(int id) { return {Effect::Kind::advanceMission, id}; }
constexpr Effect openHidden(int id) { return {Effect::Kind::openHidden, id}; }
constexpr Effect advanceHidden(int id) { return {Effect::Kind::advanceHidden, id}; }
constexpr Effect openTown(int row, int index) { return {Effect::Kind::openTown, index, row}; }
constexpr Effect completeTown(int row, int index) { return {Effect::Kind::completeTown, index, row}; }
constexpr Effect achieveShop(int id) { return {Effect::Kind::achieveShop, id}; }
constexpr Effect completeDaily(int id) { return {Effect::Kind::daily, id}; }
constexpr Effect completeSeason(int id) { return {Effect::Kind::season, id}; }

// How many of these stand in the area on show.
int countStanding(const GameManager& game, const Items& items);
inline bool isTargetCategory(const GameManager& game, int count, int category) {
    return countStanding(game, ofCategory(category)) >= count;
}
inline bool isTargetedGround(const GameManager& game, int count) { return countStanding(game, flatItems) >= count; }

// Tries every rule, in order, on the item that was just put down.
void applyRules(GameManager& game, std::span<const Rule> table);
// The same on each item that stands, but for rules with a condition: those ask about the one just put down.
void applyToStanding(GameManager& game, std::span<const Rule> table);

}  // namespace rules
