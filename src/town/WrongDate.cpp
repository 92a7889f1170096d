/*
 * Checks saved moments against the clock and replaces those with a negative age. Ordinary waits
 * restart from now, while fevers are set to 0.
 */
#include "town/WrongDate.h"

#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "town/Fevers.h"

namespace {

constexpr const char* moments[] = {
    saveKey::badGimmickTime,  saveKey::happyTime,      saveKey::santaTime,       saveKey::videoTime,
    saveKey::circusVideoTime, saveKey::pearlVideoTime, saveKey::ticketVideoTime, saveKey::piggyBankTime,
};

bool isToCome(std::string_view key) { return secondsSince(key) < 0; }

void mend(std::string_view key) {
    if (isToCome(key)) saveMoment(key);
}

}  // namespace

void mendMomentsToCome() {
    for (const char* key : moments) mend(key);
    for (int spot = 0; spot < pearlSpotCount; ++spot) mend(saveKey::pearlSpot(spot));
    for (const char* key : {saveKey::gainFever, saveKey::pearlFever}) {
        // Zero and not the present moment, which would make the fever begin now.
        if (isToCome(key)) DataManager::get().saveData(key, 0);
    }
    // Comes last, after all the moments above are mended.
    CheckingManager::get().reload();
}
