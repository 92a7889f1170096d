// A tap on a figure: its voice, its missions and its hop.
#include <span>

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "people/People.h"
#include "people/TicketCat.h"
#include "services/AudioManager.h"
#include "town/FigureNames.h"
#include "town/Season.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace figures;

namespace {

// The kinds `first` to `last` lead to `number`, or with `counting` to the numbers from it on.
struct KindRow {
    int first, last, number;
    bool counting;

    constexpr KindRow(FigureRange who, int number, bool counting = false)
        : first(who.first), last(who.last), number(number), counting(counting) {}
    constexpr KindRow(int hindrance, int number) : first(hindrance), last(hindrance), number(number), counting(false) {}
};

// clang-format off
constexpr KindRow animalVoices[] = {
    {proudTownGoose.to(fireflyFairy), 0, true}, {familyCalicoCat, 24},
    {floatingCandleImp.to(pumpkinPatchMoth), 25, true}, {santaCapeGoose.to(yellowSwallowtail), 27, true},
    {blueGardenJay, 34}, {beachCalicoCat.to(twoTailedCalicoCat), 35, true}, {newYearCalicoCat, 1},
};
constexpr KindRow animalMissions[] = {{proudTownGoose, 42}, {brownTabbyCat, 41}, {telephonePoleCrow, 44},
                                      {roofRunningSquirrel, 47}, {roundLittleSparrow, 43}, {whiteCabbageButterfly, 45}};
constexpr KindRow animalHiddenMissions[] = {
    {leapingRainFrog.to(slowSnail), 0, true}, {hauntedTreeBat, 4}, {snowHutPenguin, 7},
    {whiteMoonRabbit.to(brownMoonRabbit), 11}, {silverVineBlackCat.to(cafeWaiterCat), 12, true}, {riverOtter, 21},
    {rhinocerosBeetle, 30}, {stagBeetle, 29}, {summerCicada, 28}, {whiteFarmDuck.to(stripedDuckling), 45},
};
constexpr KindRow personHiddenMissions[] = {{teaHouseLady, 2}, {riceCakeGuest, 9}, {leekFieldFarmer, 22},
                                            {concertHallSoprano.to(wildHairedConductor), 23},
                                            {policeBoxSergeant.to(policeBicycleOfficer), 43}, {chinatownBunCook, 44}};
constexpr KindRow hindranceMissions[] = {{sneakyPickpocket, 48}, {wallScribbler, 48}, {fluGerm, 38},
                                          {dustSprite, 35}, {dustSprite, 36}, {dustSprite, 37}};
// clang-format on

constexpr int anyAnimalMission = 18, litterMission = 19;
constexpr int noisyHindrance = noisyBiker;

void forEachOf(std::span<const KindRow> rows, int kind, const std::function<void(int number)>& deed) {
    for (const KindRow& row : rows) {
        if (kind >= row.first && kind <= row.last) deed(row.number + (row.counting ? kind - row.first : 0));
    }
}

void countMission(int id) { missionAdd(id, -1, 1); }
void countHiddenMission(int id) { hideMissionAdd(id, false); }

void driveOff(People& hindrance) {
    if (std::exchange(hindrance.removed, true)) return;
    const int kind = hindrance.kind;
    AudioManager& audio = AudioManager::get();
    kind == noisyHindrance ? audio.stopSfx(BAD_GIMMICK_SEF[kind]) : audio.playSfx(BAD_GIMMICK_SEF[kind]);
    if (kind <= trashRascal) missionAdd(litterMission, kind, 1);
    forEachOf(hindranceMissions, kind, countMission);
    DataManager& data = DataManager::get();
    data.saveData(saveKey::hindrancesFought, data.loadData(saveKey::hindrancesFought, int64_t{0}) + 1);
}

void pet(People& animal) {
    forEachOf(animalVoices, animal.kind, [](int voice) { AudioManager::get().playSfx(ANIMAL_SEF[voice]); });
    countMission(anyAnimalMission);
    forEachOf(animalMissions, animal.kind, countMission);
    forEachOf(animalHiddenMissions, animal.kind, countHiddenMission);
    if (animal.hasTicket) giveTickets(animal);
}

void greet(const People& person) {
    AudioManager::get().playSfx(dice(2) == 1 ? "CHARA_SEF_2" : "CHARA_SEF_1");
    if (!person.is(riceCakeGuest) || isInNewYear()) forEachOf(personHiddenMissions, person.kind, countHiddenMission);
}

Action hop(float height) { return sequence(moveBy(0.1, {0, height}), moveBy(0.1, {0, -height})); }

}  // namespace

void People::peopleBtnCallback() {
    if (isHindrance) return driveOff(*this);
    isAnimal ? pet(*this) : greet(*this);
    tapAnimation();

    if (activity != Activity::standing || hopping_) return;
    const bool hovers = restingPlace_.has_value();  // and so stays off its place afterwards
    const Action landed = call([this, hovers] {
        hopping_ = false;
        if (!hovers) restingPlace_.reset();
    });
    hopping_ = true;
    displace();
    body->run(sequence(hop(is(rhinocerosBeetle.to(summerCicada)) ? 10 : 30), landed));
    balloon->run(hop(10));
}
