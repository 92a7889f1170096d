/*
 * Turns what happens to the figures of the town into mission progress. Tables pair a figure, a
 * range of figures or a kind of hindrance with a mission, and countFor hands the id of each
 * matching row to the counter it is given, regular or hidden. One event can therefore advance
 * several missions.
 */
#include "missions/Encounters.h"

#include <span>

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "town/Season.h"

using namespace figures;

namespace {

constexpr int anyAnimalMission = 18;

// clang-format off
constexpr FigureMission tapMissions[] = {
    {proudTownGoose, 42}, {brownTabbyCat, 41}, {telephonePoleCrow, 44}, {roofRunningSquirrel, 47},
    {roundLittleSparrow, 43}, {whiteCabbageButterfly, 45},
};
constexpr FigureMission hiddenSightMissions[] = {
    {midnightClockVampire, HiddenMissionId::clockVampire}, {floatingLittleGhost, HiddenMissionId::halloweenGhost},
    {townSquareSanta, HiddenMissionId::christmasVisitor}, {skatingChristmasElf, HiddenMissionId::christmasVisitor},
    {carolSingingLady, HiddenMissionId::christmasVisitor},
};
// A kind may stand in several rows and a mission too: one dust sprite advances 35, 36 and 37
// together, while the pickpocket and the scribbler both feed 48.
constexpr struct { int hindrance, mission; } hindranceMissions[] = {
    {sneakyPickpocket, 48}, {wallScribbler, 48}, {fluGerm, 38}, {dustSprite, 35}, {dustSprite, 36}, {dustSprite, 37},
};
// clang-format on

void countMission(int id) { missionAdd(id, -1, 1); }
void countHiddenMission(int id) { hideMissionAdd(id, false); }

void countFor(Figure who, std::span<const FigureMission> rows, void (*count)(int id)) {
    for (const FigureMission& mission : rows)
        if (who.is(mission.who)) count(mission.id);
}

}  // namespace

void countSight(Figure who) { countFor(who, hiddenSightMissions, countHiddenMission); }

void countTap(Figure who) {
    // Leaves before any counting, so out of season this guest advances neither the hidden mission
    // nor the one for animals.
    if (who == riceCakeGuest && !isInNewYear()) return;
    if (who.isAnimal) countMission(anyAnimalMission);
    countFor(who, tapMissions, countMission);
    countFor(who, hiddenTapMissions, countHiddenMission);
}

void countDrivenOff(int hindrance) {
    // The kind is passed along as the part of the mission, so this relies on the litter kinds
    // having the lowest numbers.
    if (hindrance <= trashRascal) missionAdd(MissionId::litter, hindrance, 1);
    for (const auto& [kind, mission] : hindranceMissions)
        if (kind == hindrance) countMission(mission);
    DataManager& data = DataManager::get();
    data.saveData(saveKey::hindrancesFought, data.loadData(saveKey::hindrancesFought, int64_t{0}) + 1);
}
