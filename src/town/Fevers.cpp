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

void keepShortWait(int spot) {
    const std::string key = saveKey::pearlSpot(spot);
    const int64_t picked = DataManager::get().loadData(key, int64_t{0});
    DataManager::get().saveData(key, picked - (spotSeconds - spotSecondsInFever));
}

// The game was closed before the last pearl fever could end. What has got its short wait counts as picked before it.
void endMissedPearlFever() {
    const int64_t sinceStart = secondsSince(saveKey::pearlFever), sinceEnd = sinceStart - pearlFeverSeconds;
    if (sinceEnd < 0 || sinceEnd > spotSeconds) return;
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        const int64_t seconds = secondsSincePicked(spot);
        if (seconds > sinceEnd && seconds < sinceStart) keepShortWait(spot);
    }
}

}  // namespace

void Fevers::load() {
    gainFever = secondsSince(saveKey::gainFever) < gainFeverSeconds;
    pearlFever = secondsSince(saveKey::pearlFever) < pearlFeverSeconds;
    endMissedPearlFever();
}

void GameManager::gainFeverTime() {
    saveMoment(saveKey::gainFever);
    fevers.gainFever = true;
}

void GameManager::pearlFeverTime() {
    saveMoment(saveKey::pearlFever);
    fevers.pearlFever = true;
}

// Spots that are waiting keep the short wait.
void GameManager::pearlFeverEnd() {
    fevers.pearlFever = false;
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        const int64_t seconds = secondsSincePicked(spot);
        if (seconds >= 1 && seconds < spotSeconds) keepShortWait(spot);
    }
}

FeverTick GameManager::updateFevers() {
    FeverTick tick;
    if (nowArea == pearlIsland && fevers.pearlFever) {
        const int64_t left = pearlFeverSeconds - secondsSince(saveKey::pearlFever);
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
    if (spot >= 0) return secondsSincePicked(spot) >= spotWait(fevers);
    for (int each = 0; each < pearlSpotCount; ++each) {
        if (canGetPearl(each)) return true;
    }
    return false;
}

int GameManager::getPearl(int spot) {
    const int found = Random::get().below(mostPearlsAtOnce) + 1;
    addPearl(found);
    saveMoment(saveKey::pearlSpot(spot));
    return found;
}

std::string GameManager::getPearlTime() const {
    int64_t longest = 0;
    for (int spot = 0; spot < pearlSpotCount; ++spot) longest = std::max(longest, secondsSincePicked(spot));
    const int64_t left = std::max<int64_t>(spotWait(fevers) - longest, 0);
    return format("%02d:%02d", left / 60, left % 60);
}
