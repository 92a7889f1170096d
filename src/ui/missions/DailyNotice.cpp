#include "ui/missions/DailyNotice.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

constexpr const char *dailyToldKey = "daily_notice", *seasonDueKey = "season_notice";
constexpr int missionDays = 22;

bool dailyIsDue() { return DataManager::get().loadData(dailyToldKey, 0) <= 0; }
bool seasonIsDue() { return DataManager::get().loadData(seasonDueKey, false); }

}  // namespace

bool DailyNotice::isDue() { return dailyIsDue() || seasonIsDue(); }

void DailyNotice::init() { createDailyNotice(!dailyIsDue()); }

void DailyNotice::createDailyNotice(bool season) {
    DataManager::get().saveData(season ? seasonDueKey : dailyToldKey, !season);
    playButtonSound();

    clear();
    addBackdrop();
    Sprite* panel = addPanel(LocalizedString("DAILY_MISSION_DIALOG", {0}));
    addCloseButton(*panel, [this] { close(); });
    Sprite* neighbor = panel->add(Sprite::frame("front_020_01.png"), {70, panel->size().h - 35}, 5);
    neighbor->anchor.y = 0;
    neighbor->mirrored = true;
    const std::string body = format(LocalizedString("DAILY_MISSION_DIALOG", {season ? 2 : 1}), missionDays);
    addTextIn(*panel, {45, 45, panel->size().w - 90, 150}, body, 22);
}

Dialog::Leave DailyNotice::closing() {
    if (!seasonIsDue()) return Leave::shrink;
    createDailyNotice(true);
    popOpen(*this);
    return Leave::stay;
}
