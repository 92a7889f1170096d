/*
 * Searches the builds of the area on show for certain sights, such as an ornament hung on a
 * matching fence, and reports a hidden mission for each one found.
 */
#include "missions/Sights.h"

#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace items;

namespace {

constexpr int grassesForFireflies = 6;

// One pair is enough: a copy of the ornament whose location is covered by a build from hosts. That
// both stand somewhere in the area does not count.
bool hangsOn(const GameManager& game, Item ornament, ItemList hosts) {
    return std::ranges::any_of(game.builds, [&](const Build& upper) {
        return upper.getItem() == ornament && std::ranges::any_of(game.builds, [&](const Build& lower) {
                   return isAmong(lower.getItem(), hosts) && lower.covers(upper.getLocation(), false);
               });
    });
}

}  // namespace

bool attractsFireflies() {
    GameManager& game = GameManager::get();
    return game.nightMode && game.countStanding(watersideGrass) >= grassesForFireflies;
}

void checkSights() {
    GameManager& game = GameManager::get();
    if (attractsFireflies()) hideMissionAdd(HiddenMissionId::fireflies, false);
    if (hangsOn(game, graveWaterTub, {grayGravestone, blackGravestone})) {
        hideMissionAdd(HiddenMissionId::tendedGrave, false);
    }
    if (game.countStanding(starStreetLight) > 0 &&
        hangsOn(game, christmasGarlandSet,
                {whiteLatticeFence.to(brownLatticeFence), whiteGardenFence, blueGardenFence})) {
        hideMissionAdd(HiddenMissionId::starLightAndGarland, false);
    }
}
