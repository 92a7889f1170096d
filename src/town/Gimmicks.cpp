/*
 * Draws, keeps and clears the hindrance of an area, held as one kind number per area in
 * GameManager's badGimmick. randGimmick runs the main path: it draws a kind, lets
 * checkPublicEffect take it away again if the right facility is there, and passes what is left to
 * the news, the book and the HUD. The functions that change a hindrance act on the area on show. A
 * saved time stamp, read through CheckingManager, decides when the next one is due.
 */
#include "town/Gimmicks.h"

#include "engine/core/Random.h"
#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace figures;
using namespace items;

namespace {

// Values of badGimmick index the table below directly, so moving a row changes what a saved kind
// means. Income is a factor: 0.9 costs a tenth, and the 0 of kind 5 stops the income altogether.
struct GimmickKind {
    Item keptAwayBy;
    float income;  // what it leaves of the area's
    // News, counted from the first of the area in question; -1 for none.
    int newsHere, newsInAreas1To3, newsInAreas4To9;
};

// clang-format off
constexpr GimmickKind gimmickKinds[gimmickKindCount] = {
    {recyclingCenter, 0.9f, 4, 3, 0},
    {recyclingCenter, 0.9f, 4, 3, 0},
    {policeBox, 0.7f, 3, 4, 1},
    {policeBox, 0.7f, 3, 4, 1},
    {townClinic, 0.9f, 0, 0, -1},
    {townClinic, 0, 1, 1, -1},
    {policeBox, 0.8f, 2, 5, 2},
    {recyclingCenter, 0.9f, 5, 6, 3},
    {townClinic, 0.95f, 6, 2, -1},
};
// clang-format on

constexpr int lastAreaWithAllKinds = 3, lastAreaWithNewsElsewhere = 9, lastAreaWithNews = 12;
constexpr int secondsUntilMissionsCount = 300, secondsBetween = 900;

int64_t secondsSinceStamp() { return secondsSince(std::atoll(CheckingManager::get().badGimmickTime.c_str())); }

// Areas 1 to 3 draw from all nine kinds. Later ones draw from the first six of fewerKinds, but
// area 9 from all seven, which gives dustSprite two chances in seven.
int drawKind(int area) {
    constexpr int fewerKinds[] = {litterLout, trashRascal, sneakyPickpocket, wallScribbler,
                                  noisyBiker, dustSprite,  dustSprite};  // the last one only in area 9
    engine::Random& random = engine::Random::get();
    const int anyKind = random.below(gimmickKindCount);
    if (area <= lastAreaWithAllKinds) return anyKind;
    const int draw = random.below(6);
    return fewerKinds[area == 9 ? random.below(7) : draw];
}

// Ids go in blocks from 31: seven for each of areas 1 to 3, then four for each of areas 4 to 9.
// Kind 7 in area 9 gives 31 + 21 + 20 + 3 = 75, the last before canCombine.
int newsElsewhere(int area, const GimmickKind& kind) {
    if (area <= lastAreaWithAllKinds) return NewsId::firstGimmickElsewhere + 7 * (area - 1) + kind.newsInAreas1To3;
    if (area > lastAreaWithNewsElsewhere || kind.newsInAreas4To9 < 0) return NewsId::none;
    return NewsId::firstGimmickElsewhere + 7 * lastAreaWithAllKinds + 4 * (area - 4) + kind.newsInAreas4To9;
}

}  // namespace

bool isGimmickDue() {
    const GameManager& game = GameManager::get();
    const bool mayStrike = game.currentTutorial == TutorialId::none && game.nowArea != pearlIsland;
    return mayStrike && secondsSinceStamp() > secondsBetween;
}

// The reload must follow the save, since secondsSinceStamp reads CheckingManager's copy and not
// the save itself.
void stampGimmickTime() {
    saveMoment(saveKey::badGimmickTime);
    CheckingManager::get().reload();
}

void countLastingGimmicks() {
    if (secondsSinceStamp() > secondsUntilMissionsCount) checkBadGimmickMission();
}

int randGimmick() {
    GameManager& game = GameManager::get();
    setGimmick(drawKind(game.nowArea));
    checkPublicEffect();
    checkGimmickNew(true);
    if (getGimmickNum() < 0) return -1;
    addBook(Book::badGimmicks, getGimmickNum());
    game.hud.moneyChanged = game.hud.gimmickChanged = true;
    return getGimmickNum();
}

// setGimmick changes only the running game, so the -1 is saved here as well; otherwise the old
// kind would stay in the save.
void cancelGimmick() {
    GameManager& game = GameManager::get();
    game.news.close(NewsId::firstGimmickHere, NewsId::lastGimmickHere);
    setGimmick(-1);
    DataManager::get().saveData(saveKey::gimmick(game.nowArea), -1);
    game.hud.moneyChanged = true;
}

// Saves in either case, so randGimmick relies on this call to store a new kind. The test for a
// negative kind must come first, as -1 would index outside the table.
void checkPublicEffect() {
    GameManager& game = GameManager::get();
    const int kind = getGimmickNum();
    if (kind >= 0 && game.amenities[game.nowArea].facilityPresent[gimmickKinds[kind].keptAwayBy.number]) setGimmick(-1);
    DataManager::get().saveData(saveKey::gimmick(game.nowArea), getGimmickNum());
}

// Areas 10 to 12 give news only while on show; from elsewhere newsElsewhere answers none for them.
void checkGimmickNew(bool currentOnly) {
    GameManager& game = GameManager::get();
    for (int area = 1; area <= lastAreaWithNews; ++area) {
        if (game.badGimmick[area] < 0 || (currentOnly && area != game.nowArea)) continue;
        const GimmickKind& kind = gimmickKinds[game.badGimmick[area]];
        const int id = area == game.nowArea ? NewsId::firstGimmickHere + kind.newsHere : newsElsewhere(area, kind);
        if (id != NewsId::none) game.addNews(id);
    }
}

float incomeUnderGimmick(int kind) { return kind < 0 ? 1 : gimmickKinds[kind].income; }

int getGimmickNum() {
    const GameManager& game = GameManager::get();
    return game.badGimmick[game.nowArea];
}

void setGimmick(int kind) {
    GameManager& game = GameManager::get();
    game.badGimmick[game.nowArea] = kind;
}
