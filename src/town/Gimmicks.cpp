#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace figures;
using namespace items;

namespace {

struct GimmickKind {
    Item keptAwayBy;
    // News, counted from the first of the area in question; -1 for none.
    int newsHere, newsInAreas1To3, newsInAreas4To9;
};

// clang-format off
constexpr GimmickKind gimmickKinds[gimmickKindCount] = {
    {recyclingCenter, 4, 3, 0},
    {recyclingCenter, 4, 3, 0},
    {policeBox, 3, 4, 1},
    {policeBox, 3, 4, 1},
    {townClinic, 0, 0, -1},
    {townClinic, 1, 1, -1},
    {policeBox, 2, 5, 2},
    {recyclingCenter, 5, 6, 3},
    {townClinic, 6, 2, -1},
};
// clang-format on

constexpr int lastAreaWithAllKinds = 3, lastAreaWithNewsElsewhere = 9, lastAreaWithNews = 12;

int drawKind(int area) {
    constexpr int fewerKinds[] = {litterLout, trashRascal, sneakyPickpocket, wallScribbler,
                                  noisyBiker, dustSprite,  dustSprite};  // the last one only in area 9
    engine::Random& random = engine::Random::get();
    const int anyKind = random.below(gimmickKindCount);
    if (area <= lastAreaWithAllKinds) return anyKind;
    const int draw = random.below(6);
    return fewerKinds[area == 9 ? random.below(7) : draw];
}

int newsElsewhere(int area, const GimmickKind& kind) {
    if (area <= lastAreaWithAllKinds) return NewsId::firstGimmickElsewhere + 7 * (area - 1) + kind.newsInAreas1To3;
    if (area > lastAreaWithNewsElsewhere || kind.newsInAreas4To9 < 0) return NewsId::none;
    return NewsId::firstGimmickElsewhere + 7 * lastAreaWithAllKinds + 4 * (area - 4) + kind.newsInAreas4To9;
}

}  // namespace

int GameManager::randGimmick() {
    setGimmick(drawKind(nowArea));
    checkPublicEffect();
    checkGimmickNew(true);
    if (getGimmickNum() < 0) return -1;
    addBook(Book::badGimmicks, getGimmickNum());
    hud.moneyChanged = hud.gimmickChanged = true;
    return getGimmickNum();
}

void GameManager::cancelGimmick() {
    news.close(NewsId::firstGimmickHere, NewsId::lastGimmickHere);
    setGimmick(-1);
    DataManager::get().saveData(saveKey::gimmick(nowArea), -1);
    hud.moneyChanged = true;
}

void GameManager::checkPublicEffect() {
    const int kind = getGimmickNum();
    if (kind >= 0 && amenities[nowArea].facilityPresent[gimmickKinds[kind].keptAwayBy.number]) setGimmick(-1);
    DataManager::get().saveData(saveKey::gimmick(nowArea), getGimmickNum());
}

void GameManager::checkGimmickNew(bool currentOnly) {
    for (int area = 1; area <= lastAreaWithNews; ++area) {
        if (badGimmick[area] < 0 || (currentOnly && area != nowArea)) continue;
        const GimmickKind& kind = gimmickKinds[badGimmick[area]];
        const int id = area == nowArea ? NewsId::firstGimmickHere + kind.newsHere : newsElsewhere(area, kind);
        if (id != NewsId::none) addNews(id);
    }
}
