/*
 * Runs the rule tables: a row takes effect when an item sets it off, its area and needs fit, and
 * its condition holds. Items are matched by turning a build into one number and comparing that
 * with ranges. applyRules starts from the item under the cursor, applyToStanding from the builds
 * that stand, and both pass the effect on to the mission functions. Rows are tried in table order
 * and a hit does not end the walk, so one item can set off several.
 */
#include "missions/PlacementRule.h"

#include <algorithm>

#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/ShopMissions.h"
#include "missions/SpecialItems.h"
#include "missions/StandingItems.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"

namespace rules {
namespace {

// Flatness becomes 0 or 1, so the range 1 to 1 in flatItems picks the flat builds.
int valueOf(const Build& build, Items::By by) {
    switch (by) {
    case Items::By::number: return build.getNum();
    case Items::By::set: return getSetNumber(build.getType(), build.getNum());
    case Items::By::category: return getBuildCategory(build.getType(), build.getNum());
    case Items::By::flatness: return build.isFlat();
    case Items::By::nothing: break;
    }
    return -1;
}

bool belongsTo(const Build& build, const Items& items) {
    if (items.type != Items::anyType && items.type != build.getType()) return false;
    const int value = valueOf(build, items.by);
    // Both ends of a range belong to it. Without values nothing matches, so anyPart fits no build
    // here and isSetOffBy has to treat it apart.
    return std::ranges::any_of(items.values, [&](Range range) { return value >= range.first && value <= range.last; });
}

bool isMet(const GameManager& game, const Need& need) {
    if (need.items.type != BuildType::shop) return countStanding(game, need.items) >= need.count;
    // A need for a shop reads just the first number of the first range, so it must name a single
    // shop. The level is asked of the shop's id, not of a single building.
    const int id = need.items.values[0].first;
    return ShopManager::get().isTargeted(id, need.count, -1) && getShopLv(id) >= need.level;
}

// With anyPart the item must be among those needed, so a rule with anyPart and no needs is never
// set off.
bool isSetOffBy(const Build& build, const Rule& rule) {
    if (rule.placed.by != anyPart.by) return belongsTo(build, rule.placed);
    return std::ranges::any_of(rule.needs, [&](const Need& need) { return belongsTo(build, need.items); });
}

// A rule without needs passes as soon as its area fits.
bool hasNeeds(const GameManager& game, const Rule& rule) {
    return (rule.area == anyArea || rule.area == game.nowArea) &&
           std::ranges::all_of(rule.needs, [&](const Need& need) { return isMet(game, need); });
}

// For the hidden and town missions the last flag tells opening (true) from advancing or completing
// (false).
void apply(const Effect& effect) {
    using enum Effect::Kind;
    switch (effect.kind) {
    case advanceMission: return missionAdd(effect.id, -1, 1);
    case openHidden: return hideMissionAdd(effect.id, true);
    case advanceHidden: return hideMissionAdd(effect.id, false);
    case openTown: return townAdd(effect.row, effect.id, true);
    case completeTown: return townAdd(effect.row, effect.id, false);
    case achieveShop: return shopMissionFinish(effect.id, ShopMissionStep::achieve);
    case daily: return dailyComplete(false, effect.id);
    case season: return dailyComplete(true, effect.id);
    }
}

}  // namespace

int countStanding(const GameManager& game, const Items& items) {
    return int(std::ranges::count_if(game.builds, [&](const Build& build) { return belongsTo(build, items); }));
}

void applyRules(GameManager& game, std::span<const Rule> table) {
    for (const Rule& rule : table) {
        if (!isSetOffBy(game.placement.cursor, rule) || !hasNeeds(game, rule)) continue;
        if (!rule.condition || rule.condition(game)) apply(rule.effect);
    }
}

void applyToStanding(GameManager& game, std::span<const Rule> table) {
    for (const Rule& rule : table) {
        const auto setsOff = [&](const Build& build) { return isSetOffBy(build, rule); };
        // The effect comes once for a rule, however many of the standing builds would set it off.
        if (!rule.condition && hasNeeds(game, rule) && std::ranges::any_of(game.builds, setsOff)) apply(rule.effect);
    }
}

}  // namespace rules
