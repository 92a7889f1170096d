#include "town/Fevers.h"

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr auto gainFeverKey = "gain_fever";
constexpr auto pearlFeverKey = "pearl_fever";
constexpr int gainFeverSeconds = 180, pearlFeverSeconds = 300;
constexpr int spotSeconds = 600, spotSecondsInFever = 300;
constexpr int mostPearlsAtOnce = 5;

int64_t now() { return Clock::get().now(); }

int64_t loadTime(std::string_view key) { return std::max<int64_t>(DataManager::get().loadData(key, int64_t(0)), 0); }

int64_t stampNow(std::string_view key) {
    DataManager::get().saveData(key, now());
    return now();
}

std::string spotKey(int spot) { return format("pearl_time_%d", spot); }
int64_t secondsSincePicked(int spot) { return now() - loadTime(spotKey(spot)); }
int spotWait(const Fevers& fevers) { return fevers.pearlFever ? spotSecondsInFever : spotSeconds; }

}  // namespace

void Fevers::load() {
    gainStart = loadTime(gainFeverKey);
    pearlStart = loadTime(pearlFeverKey);
    gainFever = now() - gainStart < gainFeverSeconds;
    pearlFever = now() - pearlStart < pearlFeverSeconds;
}

void GameManager::gainFeverTime() {
    fevers.gainStart = stampNow(gainFeverKey);
    fevers.gainFever = true;
}

void GameManager::pearlFeverTime() {
    fevers.pearlStart = stampNow(pearlFeverKey);
    fevers.pearlFever = true;
}

// Spots that are waiting keep the short wait.
void GameManager::pearlFeverEnd() {
    fevers.pearlFever = false;
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        const int64_t seconds = secondsSincePicked(spot);
        if (seconds < 1 || seconds >= spotSeconds) continue;
        DataManager::get().saveData(spotKey(spot), loadTime(spotKey(spot)) - (spotSeconds - spotSecondsInFever));
    }
}

FeverTick GameManager::updateFevers() {
    FeverTick tick;
    if (nowArea == pearlIsland && fevers.pearlFever) {
        const int64_t left = pearlFeverSeconds - (now() - fevers.pearlStart);
        tick.pearlFeverEnded = left < 0;
        if (tick.pearlFeverEnded) {
            pearlFeverEnd();
        } else {
            tick.pearlSecondsLeft = int(left);
        }
    } else if (fevers.gainFever && now() - fevers.gainStart > gainFeverSeconds) {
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
    stampNow(spotKey(spot));
    return found;
}

std::string GameManager::getPearlTime() {
    int64_t shortest = 0;  // a spot that was picked in this very second gives way to the next
    for (int spot = 0; spot < pearlSpotCount; ++spot) {
        const int64_t seconds = secondsSincePicked(spot);
        if (shortest == 0 || seconds < shortest) shortest = seconds;
    }
    checkAllCombine();
    const int64_t left = spotWait(fevers) - shortest;
    return format("%02d:%02d", left / 60, left % 60);
}
