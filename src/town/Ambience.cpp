/*
 * Chooses the area's music and times the sounds of bells and insects. Ambience::process counts
 * time towards each sound, while ringSoon and chirpSoon move a counter to its limit so that the
 * next step plays it. The GameManager methods here start the music, and pass on changes of room
 * and of day and night.
 */
#include "town/Ambience.h"

#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/Sights.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace items;

namespace {

constexpr auto bellSound = "SUZU_SEF";
// In the same unit as the dt given to process.
constexpr float bellPause = 60, bellLength = 5, insectPause = 28;

// The first match wins, so rain silences every festival and the area's own tune comes last. Where
// there are three versions, each call draws 1 to 3 anew.
std::string musicOf(const GameManager& game) {
    const auto isOn = [](const std::string& key) { return DataManager::get().loadData(key, false); };
    const auto oneOfThree = [](const char* name) { return fillIn(name, Random::get().below(3) + 1); };
    const ItemCounts& counts = game.counts;

    if (isOn(saveKey::rain(game.nowArea))) return "RAIN_BGM";
    if ((counts.christmasCount > 0 && isInXmas()) || isOn(saveKey::snow(game.nowArea))) return oneOfThree("XMAS_BGM%d");
    if (game.countStanding(newYearPineStand) > 0) return "NEWYEAR_BGM";
    if (counts.halloween2021Count > 0) return "HALLOWEEN2021_BGM";
    if (counts.halloweenCount > 0) return oneOfThree("HALLOWEEN2020_BGM%d");
    if (game.countStanding(festivalDanceTower) > 0) return "MATSURI_BGM";
    return std::string(AREA_BGM[game.nowArea - 1]);
}

}  // namespace

void Ambience::process(float dt, bool bells, bool insects, bool inRoom) {
    if (bells && (bellTimer_ += dt) > bellPause) {
        AudioManager::get().playSfx(bellSound);
        bellTimer_ = bellStopTimer_ = 0;
    }
    // This runs even when bells is false, so a ring that has begun still ends after its five units
    // if the bells are taken away. -1 means that nothing is ringing.
    if (bellStopTimer_ >= 0 && (bellStopTimer_ += dt) > bellLength) {
        AudioManager::get().stopSfx(bellSound);
        bellStopTimer_ = -1;
    }
    // The timer goes on inside a room but is not reset there, so a chirp that fell due indoors
    // sounds right after leaving.
    if (insects && (insectTimer_ += dt) > insectPause && !inRoom) {
        AudioManager::get().playSfx("SUZUMUSI_SEF");
        insectTimer_ = 0;
    }
}

void Ambience::ringSoon() { bellTimer_ = bellPause; }

void Ambience::chirpSoon() { insectTimer_ = insectPause; }

void GameManager::setBGM() const { AudioManager::get().playBgm(musicOf(*this)); }

void GameManager::setRoom(bool open) {
    inRoom = open;
    if (countStanding(pampasGrass) > 0) ambience_.chirpSoon();
}

// Night falls, and day breaks, when the player asks for it.
void GameManager::setNight() {
    nightMode = !nightMode;
    DataManager::get().saveData(saveKey::night, nightMode);
    // Only nightfall counts for the mission and the sights; daybreak stops here, already saved.
    if (!nightMode) return;
    missionAdd(MissionId::night, -1, 1);
    checkSights();
}
