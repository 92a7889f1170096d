/*
 * Shows the notice on daily missions until it has been told once, and the one on season missions
 * while its saved flag is set. If both are due, the daily one comes first and closing it refills
 * the same dialog with the other.
 */
#include "ui/missions/DailyNotice.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Fittings.h"

using namespace engine;

namespace {

constexpr auto dailyToldKey = "daily_notice";
constexpr int missionDays = 22;

bool dailyIsDue() { return DataManager::get().loadData(dailyToldKey, 0) <= 0; }
bool seasonIsDue() { return DataManager::get().loadData(saveKey::seasonNoticeDue, false); }

}  // namespace

bool DailyNotice::isDue() { return dailyIsDue() || seasonIsDue(); }

void DailyNotice::init() { createDailyNotice(!dailyIsDue()); }

void DailyNotice::createDailyNotice(bool season) {
    // The two keys work in opposite ways: daily stores true for told, season stores false for no
    // longer due.
    DataManager::get().saveData(season ? saveKey::seasonNoticeDue : dailyToldKey, !season);
    playButtonSound();

    clear();
    addBackdrop();
    Sprite* panel = addPanel(LocalizedString("DAILY_MISSION_DIALOG", {0}));
    addCloseButton(*panel, [this] { close(); });
    addSittingSquirrel(*panel);
    const std::string body = fillIn(LocalizedString("DAILY_MISSION_DIALOG", {season ? 2 : 1}), missionDays);
    addTextBlock(*panel, body, 22, {45, 45, panel->size().w - 90, 150});
}

// Filling in the season text clears its flag, so the next close really shrinks the dialog.
Dialog::Leave DailyNotice::closing() {
    if (!seasonIsDue()) return Leave::shrink;
    createDailyNotice(true);
    popOpen(*this);
    return Leave::stay;
}
