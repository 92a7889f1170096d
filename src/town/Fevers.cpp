/*
 * Runs the two fevers and the pearl spots from saved moments instead of running timers, so time
 * also passes while the game is closed. Starting a fever saves the moment and sets a flag; load()
 * works the flags out again, and updateFevers() clears them during play. The pearl fever's flag
 * sets the wait for all spots, so ending it must also adjust the spots that are still waiting.
 */
#include "town/Fevers.h"

#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int gainFeverSeconds = 180, pearlFeverSeconds = 300;
constexpr int spotSeconds = 600, spotSecondsInFever = 300;
constexpr int mostPearlsAtOnce = 5;

int64_t secondsSincePicked(int spot) { return secondsSince(saveKey::pearlSpot(spot)); }
int spotWait(const Fevers& fevers) { return fevers.pearlFever ? spotSecondsInFever : spotSeconds; }

// Spots that were waiting that many seconds ago, when the fever ended, keep the short wait.
void endPearlFever(int64_t sinceEnd) {
    DataManager& data = DataManager::get();
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        // How long the spot had waited when the fever ended. Picked 200 seconds ago with the fever
        // over for 50, it had waited 150; moving its moment back by 300 makes 500 of 600, which
        // leaves the same 100 seconds as 200 of 300.
        const int64_t waited = secondsSincePicked(spot) - sinceEnd;
        // Below 1 it was picked at or after the end and owes the full wait; from 600 on it is
        // ready anyway.
        if (waited < 1 || waited >= spotSeconds) continue;
        const std::string key = saveKey::pearlSpot(spot);
        data.saveData(key, data.loadData(key, int64_t{0}) - (spotSeconds - spotSecondsInFever));
    }
    data.saveData(saveKey::pearlFever, 0);  // so that no later start ends it again
}

}  // namespace

void Fevers::load() {
    gainFever = secondsSince(saveKey::gainFever) < gainFeverSeconds;
    const int64_t sincePearlFever = secondsSince(saveKey::pearlFever);
    pearlFever = sincePearlFever < pearlFeverSeconds;
    // A moment of 0 means no pearl fever is left to end.
    const bool begun = DataManager::get().loadData(saveKey::pearlFever, int64_t{0}) > 0;
    if (begun && !pearlFever) endPearlFever(sincePearlFever - pearlFeverSeconds);  // while the game was closed
}

void GameManager::gainFeverTime() {
    saveMoment(saveKey::gainFever);
    fevers.gainFever = true;
}

void GameManager::pearlFeverTime() {
    saveMoment(saveKey::pearlFever);
    fevers.pearlFever = true;
}

void GameManager::pearlFeverEnd() {
    fevers.pearlFever = false;
    endPearlFever(0);
}

FeverTick GameManager::updateFevers() {
    FeverTick tick;
    if (nowArea == pearlIsland && fevers.pearlFever) {
        const int64_t left = pearlFeverSeconds - secondsSince(saveKey::pearlFever);
        // At exactly 300 seconds 0 is still shown; the fever ends in the second after.
        tick.pearlFeverEnded = left < 0;
        if (tick.pearlFeverEnded) {
            pearlFeverEnd();
        } else {
            tick.pearlSecondsLeft = int(left);
        }
    } else if (fevers.gainFever && secondsSince(saveKey::gainFever) > gainFeverSeconds) {
        gainFeverEnd();
        tick.gainFeverEnded = true;
    }
    return tick;
}

bool GameManager::canGetPearl(int spot) const {
    // A spot picked 300 seconds ago becomes ready as soon as a pearl fever starts.
    if (spot >= 0) return secondsSincePicked(spot) >= spotWait(fevers);
    for (int each = 0; each < pearlSpotCount; ++each) {
        if (canGetPearl(each)) return true;
    }
    return false;
}

int GameManager::getPearl(int spot) {
    // One to five pearls. The wait is not tested here, so canGetPearl() must be asked first.
    const int found = Random::get().below(mostPearlsAtOnce) + 1;
    addPearl(found);
    saveMoment(saveKey::pearlSpot(spot));
    return found;
}

std::string GameManager::getPearlTime() const {
    int64_t longest = 0;
    for (int spot = 0; spot < pearlSpotCount; ++spot) longest = std::max(longest, secondsSincePicked(spot));
    // The spot picked longest ago is the next to be ready: after 250 seconds without a fever, 350
    // are left, shown as "05:50".
    const int64_t left = std::max<int64_t>(spotWait(fevers) - longest, 0);
    return fillIn("%02d:%02d", left / 60, left % 60);
}
