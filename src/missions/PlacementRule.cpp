#include "missions/PlacementRule.h"

#include <algorithm>

#include "town/GameManager.h"
#include "town/ShopManager.h"

namespace rules {
namespace {

int valueOf(const GameManager& game, const Build& build, Items::By by) {
    switch (by) {
    case Items::By::number: return build.getNum();
    case Items::By::set: return game.getSetNumber(build.getType(), build.getNum());
    case Items::By::category: return game.getBuildCategory(build.getType(), build.getNum());
    case Items::By::flatness: return build.isFlat();
    case Items::By::nothing: break;
    }
    return -1;
}

bool belongsTo(const GameManager& game, const Build& build, const Items& items) {
    if (items.type != Items::anyType && items.type != build.getType()) return false;
    const int value = valueOf(game, build, items.by);
    return std::ranges::any_of(items.values, [&](Range range) { return value >= range.first && value <= range.last; });
}

bool isMet(const GameManager& game, const Need& need) {
    if (need.items.type != BuildType::shop) return countStanding(game, need.items) >= need.count;
    const int id = need.items.values[0].first;
    return ShopManager::get().isTargeted(id, need.count, -1) && game.getShopLv(id) >= need.level;
}

bool isSetOff(const GameManager& game, const Rule& rule) {
    const Build& placed = game.placement.cursor;
    if (rule.area != anyArea && rule.area != game.nowArea) return false;
    if (rule.placed.by != anyPart.by) return belongsTo(game, placed, rule.placed);
    return std::ranges::any_of(rule.needs, [&](const Need& need) { return belongsTo(game, placed, need.items); });
}

void apply(GameManager& game, const Effect& effect) {
    using enum Effect::Kind;
    switch (effect.kind) {
    case advanceMission: return game.missionAdd(effect.id, -1, 1);
    case openHidden: return game.hideMissionAdd(effect.id, true);
    case advanceHidden: return game.hideMissionAdd(effect.id, false);
    case openTown: return game.townAdd(effect.row, effect.id, true);
    case completeTown: return game.townAdd(effect.row, effect.id, false);
    case achieveShop: return game.shopMissionFinish(effect.id, ShopMissionStep::achieve);
    case daily: return game.dailyComplete(false, effect.id);
    case season: return game.dailyComplete(true, effect.id);
    }
}

}  // namespace

int countStanding(const GameManager& game, const Items& items) {
    return int(std::ranges::count_if(game.builds, [&](const Build& build) { return belongsTo(game, build, items); }));
}

void applyRules(GameManager& game, std::span<const Rule> table) {
    for (const Rule& rule : table) {
        if (!isSetOff(game, rule)) continue;
        if (!std::ranges::all_of(rule.needs, [&](const Need& need) { return isMet(game, need); })) continue;
        if (!rule.condition || rule.condition(game)) apply(game, rule.effect);
    }
}

}  // namespace rules
