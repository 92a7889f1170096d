/*
 * Settles which season's event runs and keeps its id in GameManager::eventId, which the isIn
 * functions read. A request goes to the server, its answer or the device's date gives an id, and
 * only a changed id has any effect. A change opens the New Year missions if they are due and then
 * reloads the stage, at once or when the player has finished what he is doing.
 */
#include "town/Season.h"

#include "engine/core/Clock.h"
#include "engine/files/Json.h"
#include "engine/net/Http.h"
#include "foundation/LocaleManager.h"
#include "missions/Achievements.h"
#include "missions/Draws.h"
#include "missions/MissionIds.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

// Both days count, and they lie in the one month given: summer2021 runs from 9 to 18 August. A
// season that crosses the end of a month would need two rows.
struct Season {
    int id;
    std::string_view name;  // in the server's answer
    int year, month, firstDay, lastDay;
};

constexpr Season seasons[] = {
    {SeasonEventId::summer2021, "summer2021", 2021, 8, 9, 18},
    {SeasonEventId::halloween2021, "halloween2021", 2021, 10, 22, 31},
    {SeasonEventId::christmas2021, "christmas2021", 2021, 12, 16, 25},
    {SeasonEventId::newYear2022, "newyear2022", 2022, 1, 1, 14},
};

// With the ids of earlier years.
constexpr int halloweens[] = {1, 10, 16, SeasonEventId::halloween2021};
constexpr int christmases[] = {2, 11, 18, SeasonEventId::christmas2021};
constexpr int newYears[] = {3, 12, 19, SeasonEventId::newYear2022};

int seasonOfToday() {
    const LocalTime today = Clock::get().local();
    for (const Season& season : seasons) {
        const bool inMonth = today.year == season.year && today.month == season.month;
        if (inMonth && today.day >= season.firstDay && today.day <= season.lastDay) return season.id;
    }
    return SeasonEventId::none;
}

int seasonNamedIn(std::string_view json) {
    const Value root = parseJsonAnswer(json).value_or(Value());
    int id = SeasonEventId::none;
    for (const Season& season : seasons) {
        // If the answer sets several flags, the last season in the table wins.
        if (root[season.name].flag().value_or(false)) id = season.id;
    }
    return id;
}

// In China the server is often out of reach, so the calendar stands in. Elsewhere a season goes on without its word.
int seasonOf(const HttpAnswer& answer, int present) {
    if (CommonFunction::get().isChinaRelease()) return seasonOfToday();
    if (answer.success && answer.status == 200) return seasonNamedIn(answer.body);
    if (LocaleManager::deviceLanguage() == Language::simplifiedChinese) return seasonOfToday();
    // A failed request keeps the present season; an id lower than none is raised to none.
    return std::max<int>(present, SeasonEventId::none);
}

}  // namespace

void askForSeason() { getEventFromJson(addressOn("server.host", "/ad/ios/vantreel/event.php")); }

void getEventFromJson(const std::string& url) {
    Http::get().send({.url = url}, [](const HttpAnswer& answer) {
        // The answer comes later, when the GameManager may be gone; then it is dropped.
        if (GameManager::getInstance()) onEventFromJsonRequestCompleted(answer);
    });
}

void onEventFromJsonRequestCompleted(const HttpAnswer& answer) {
    GameManager& game = GameManager::get();
    // seasonOf is worked out before the exchange stores anything, so it still sees the old id.
    const int before = std::exchange(game.eventId, seasonOf(answer, game.eventId));
    if (game.eventId == before) return;
    if (isInNewYear()) {
        hideMissionAdd(HiddenMissionId::newYearItem, true);
        openNewYearMissions();
    }
    // The first answer brought no season, so the stage stands as it should and needs no reload.
    if (before == SeasonEventId::pending && game.eventId == SeasonEventId::none) {
        game.hud.eventDataArrived = true;
    } else {
        openSeason();
    }
}

// The stage is counted anew, with the season or without it. That would take the item out of the player's hand, or
// change his picture, so it may wait.
void openSeason() {
    GameManager& game = GameManager::get();
    game.seasonWaits = game.placement.buildMode || game.shareMode;
    // The new id is already in place, but the HUD is not told yet. The flag records that
    // openSeason has to be called again.
    if (game.seasonWaits) return;
    game.reloadStage();
    game.hud.eventDataArrived = true;
}

int isInEvent() { return GameManager::get().eventId; }
bool isInHalloween() { return isIn(GameManager::get().eventId, halloweens); }
bool isInXmas() { return isIn(GameManager::get().eventId, christmases); }
bool isInNewYear() { return isIn(GameManager::get().eventId, newYears); }
