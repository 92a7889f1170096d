// A tap on a figure: its voice, its missions and its hop.
#include <span>

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "people/People.h"
#include "people/TicketCat.h"
#include "services/AudioManager.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace figures;

namespace {

// The kinds `first` to `last` lead to `number`, or with `counting` to the numbers from it on.
struct KindRow {
    int first, last, number;
    bool counting = false;
};

// clang-format off
constexpr KindRow animalVoices[] = {
    {17, 43, 0, true}, {44, 44, 24}, {50, 51, 25, true}, {54, 60, 27, true}, {62, 62, 34}, {77, 93, 35, true}, {115, 115, 1},
};
constexpr KindRow animalMissions[] = {{17, 17, 42}, {18, 18, 41}, {19, 19, 44}, {20, 20, 47}, {21, 21, 43}, {22, 22, 45}};
constexpr KindRow animalHiddenMissions[] = {
    {23, 24, 0, true}, {25, 25, 4}, {28, 28, 7}, {29, 30, 11}, {31, 39, 12, true}, {40, 40, 21}, {45, 45, 30},
    {47, 47, 29}, {48, 48, 28}, {55, 59, 45},
};
constexpr KindRow personHiddenMissions[] = {{50, 50, 2}, {64, 64, 9}, {68, 68, 22}, {69, 70, 23}, {93, 94, 43}, {95, 95, 44}};
constexpr KindRow hindranceMissions[] = {{2, 3, 48}, {5, 5, 38}, {7, 7, 35}, {7, 7, 36}, {7, 7, 37}};
// clang-format on

constexpr int anyAnimalMission = 18, litterMission = 19;
constexpr int noisyHindrance = 6, newYearPerson = 64;

void forEachOf(std::span<const KindRow> rows, int kind, const std::function<void(int number)>& deed) {
    for (const KindRow& row : rows) {
        if (kind >= row.first && kind <= row.last) deed(row.number + (row.counting ? kind - row.first : 0));
    }
}

void countMission(int id) { GameManager::get().missionAdd(id, -1, 1); }
void countHiddenMission(int id) { GameManager::get().hideMissionAdd(id, false); }

void driveOff(People& hindrance) {
    if (std::exchange(hindrance.removed, true)) return;
    const int kind = hindrance.kind;
    AudioManager& audio = AudioManager::get();
    kind == noisyHindrance ? audio.stopSfx(BAD_GIMMICK_SEF[kind]) : audio.playSfx(BAD_GIMMICK_SEF[kind]);
    if (kind <= 1) GameManager::get().missionAdd(litterMission, kind, 1);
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
    if (person.kind != newYearPerson || GameManager::get().isInNewYear())
        forEachOf(personHiddenMissions, person.kind, countHiddenMission);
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
