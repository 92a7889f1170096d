// Every "is anything new?" question of the screens. A question takes longest when its answer is no.
#include "Measure.h"
#include "driver/Owning.h"
#include "driver/Session.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/DailyMissions.h"
#include "missions/ItemTexts.h"
#include "missions/NewMarks.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/tables/CombineTables.h"
#include "town/tables/MissionTables.h"

namespace {

// Used for adding, marking and asking alike, so that no page is asked about that was not marked
// before.
constexpr int pagesPerBook = 200, shopCategories = 6;

// Asks the questions with their last argument true, which marks the things as seen; `countBadges`
// passes false where it asks the same functions. A new kind of badge needs its mark here as well,
// or it answers yes and shortens the measured work.
void lookAtEverything(GameManager& game) {
    for (int type = 0; type < Collection::typeCount; ++type) {
        for (int number = 0; number < firstCombinedNumber; ++number) isNewIcon(type, number, true);
        for (int index = 0; index < getLockedMaterialSize(type); ++index) isNewLockIcon(type, index, true);
    }
    for (int index = 0; index < std::ssize(PEARL_MATERIAL_DATA); ++index) {
        game.isNewCombineShop(RecipeKind::material, index, true);
    }
    game.isNewCombineShop(RecipeKind::facility, 0, true);
    game.isNewCombineShop(RecipeKind::shop, 34, true);
    for (int n = 0; n < 2 * getDailyDay(); ++n) getDailyStatus(false, n, true);
    for (const int row : {Missions::commonRow, game.nowArea}) {
        for (int index = 0; index < TOWN_MISSION_BONUS[row].size(); ++index) getTownStatus(row, index, true);
    }
    for (int level = 0; level < maxTownLevel; level += 2) getMissionBonus(level, true, true);
    for (int page = 0; page < pagesPerBook; ++page) isBooked(Book::people, page, true);
}

// Adds up all answers instead of stopping at the first yes, so each run asks every question. A yes
// counts as 1.
int countBadges(GameManager& game) {
    int shown = isNewMission(-1) + isNewDaily() + isNewTown() + isNewShopMission(0) + isNewLockMaterial(-1) +
                (getMiniMission() >= 0);
    for (int i = 0; i < 3; ++i) shown += isNewMaterial(i) + game.isNewCombineShop(i, -1, false);
    for (int category = 0; category < shopCategories; ++category) shown += isNewShop(category);
    for (const int type : materialTypes) shown += addNewSub(type, -1, 0);
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id) shown += getHideMission(id, false) > 0;
    for (int id = 0; id < std::ssize(MISSION_MAX); ++id) {
        shown += getMissionBonus(id, false, false) == MissionState::complete;
    }
    for (int page = 0; page < pagesPerBook; ++page) shown += isBooked(Book::people, page, false) == BookPage::unseen;
    return shown;
}

}  // namespace

void benchBadges() {
    Session session({});
    GameManager& game = GameManager::get();
    game.start();
    ownEverything();
    game.missions.dailyDay = 22;
    for (int page = 0; page < pagesPerBook; ++page) addBook(Book::people, page);
    // Has to follow the lines that own things, set the day and add pages, because whatever arrives
    // after the marking would still be new.
    lookAtEverything(game);
    // Shown beside the time to tell whether the slowest case was really measured.
    report("badges that show (0 is the slowest case)", countBadges(game));
    // An odd number of runs has a single middle value.
    report("all questions for badges in one frame", medianMilliseconds(301, [&] { countBadges(game); }), "ms");
}
