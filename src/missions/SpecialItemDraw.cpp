// Gold for a prize of a special set that the player does not have yet, and the missions that this touches.
#include <algorithm>

#include "engine/core/Random.h"
#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/Draws.h"
#include "missions/NewMarks.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopGoals.h"
#include "town/tables/SpecialItemTables.h"

namespace {

using namespace BuildType;
using namespace ItemSet;
using namespace items;

constexpr int drawDailyMission = 2;

constexpr struct {
    int group, mission;
} groupMissions[] = {{japaneseGarden, 93}, {waterside, 99},  {playground, 100},   {chinatown, 101},
                     {flowerGarden, 102},  {oldShrine, 117}, {beachHoliday, 118}, {camping, 119}};

// A hidden mission that a draw opens once the player has all that it takes.
struct Discovery {
    int mission;
    ShortList<int, 2> groups;  // in which of them to draw; empty for any
    ShortList<Item, 4> items;  // special materials to own, shops to have unlocked
};

// A row without groups is tested at every draw, whatever the set. Several rows may fit one draw:
// 58 and 59 both ask for the two brick houses, and 59 for the snow cover as well.
constexpr Discovery discoveries[] = {
    {33, {halloweenNight}, {giantJackOLantern, jackOLanternStack, pumpkinTreeOrnaments, batTreeOrnaments}},
    {34, {christmasLights}, {snowCover}},
    {35, {christmasLights}, {whiteLightTree, starryCarpet, santaAndReindeer}},
    {37, {christmasLights}, {starStreetLight, christmasGarlandSet}},
    {38, {christmasLights}, {redChristmasCandle}},
    {40, {newYearFair, newYearTiger}, {sweetPotatoBonfire}},
    {41, {newYearFair, newYearTiger}, {newYearPineStand, newYearRiceCake}},
    {46, {}, {christmasPyramid, paperStarGate}},
    {47, {}, {giantFirTree}},
    {50, {}, {redChristmasCandle}},
    {51, {}, {retroAlleyStones, retroMilkShop, retroTelephonePole}},
    {52, {}, {pennyCandyStore, oldFilmPoster, oldPlankFence}},
    {54, {}, {hauntedHouse, oldOutdoorToilet}},
    {55, {}, {grayGravestone, graveWaterTub}},
    {56, {}, {paperTalisman}},
    {58, {}, {redBrickHouse, snowmanBrickHouse}},
    {59, {}, {redBrickHouse, snowmanBrickHouse, snowCover}},
    {60, {}, {giantFirTree, firTreeBirdhouse}},
    {63, {}, {christmasHorseStable, animalChristmasTree}},
};

void openIfEquipped(const Discovery& discovery) {
    const auto has = [&](Item item) {
        // Shops count once they are unlocked, all other items once an owned prize contains them.
        return item.type == shop ? isUnlocked(shop, item.number) : isSPMaterialGet(item.type, item.number);
    };
    if (std::ranges::all_of(discovery.items, has)) hideMissionAdd(discovery.mission, true);
}

void countDraw(int group) {
    for (const auto& row : groupMissions) {
        if (row.group == group) missionAdd(row.mission, -1, 1);
    }
    if (group == chinatown) openShopMissionOfPrizes();
    for (const Discovery& discovery : discoveries) {
        if (discovery.groups.empty() || discovery.groups.contains(group)) openIfEquipped(discovery);
    }
    dailyComplete(false, drawDailyMission);
}

}  // namespace

int gachaSPItem(int group) {
    GameManager& game = GameManager::get();
    ShortList<int, Collection::drawnPerGroup> left;
    // Only the first drawnPerGroup entries of a group can be drawn; a group's table may be longer.
    for (int entry = 0; entry < Collection::drawnPerGroup; ++entry) {
        if (!isSPItemGet(group, entry)) left.push_back(entry);
    }
    // Both refusals come before the payment, so they cost nothing. The caller gets -1 for either
    // and cannot tell them apart by it.
    if (left.empty() || game.getMyGold() < drawPrice) return -1;
    game.addGold(-drawPrice);

    // The random number is a position in left, not an entry: with entries 2, 5 and 7 left,
    // position 1 gives entry 5.
    const int entry = left[engine::Random::get().below(left.size())];
    ownSpItem(group, entry);
    for (const SubItem piece : SP_ITEM_DATA[group][entry]) markCategoryNew(piece.item());
    // Must follow ownSpItem, since the discoveries ask what the player owns and the prize just
    // drawn may be the last thing lacking.
    countDraw(group);
    return entry;
}

// Opens discoveries without a draw, for loadSpItems when it fills the empty list of a New Year
// edition. Only the rows that name newYearTiger are tested, which are 40 and 41; rows without
// groups are left to countDraw, and no draw is counted for the daily mission.
void openNewYearMissions() {
    for (const Discovery& discovery : discoveries) {
        if (discovery.groups.contains(newYearTiger)) openIfEquipped(discovery);
    }
}
