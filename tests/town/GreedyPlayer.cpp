/*
 * Plays one turn of the town for a simulated player: it raises the town and takes the rewards,
 * then spends on errands, shops, facilities and levels, in that order, so the earlier steps have
 * first call on the money. Purchases of buildings go through build, which tries the tiles of an
 * area one after another until the game accepts one. No plan is kept between turns; each step
 * reads the state of the game anew, so whatever fails for lack of money or room is tried again on
 * a later turn.
 */
#include "town/GreedyPlayer.h"

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/Draws.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/ShopUnlocks.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"
#include "town/tables/RankTables.h"
#include "town/tables/ShopTables.h"

using namespace BuildType;
using namespace items;

namespace {

// What a town mission asks to be built; in the newest area for those of row 0.
struct Errand {
    // Row and index name the mission, and a row other than 0 is also the area to build in. A
    // mission that asks for several kinds takes several entries: row 8, index 5 has four, one for
    // each tree.
    int row, index;
    Item item;
    int count = 1;
};

// clang-format off
constexpr Errand errands[] = {
    {0, 4, pinkFlowerPatch, 3}, {0, 4, yellowFlowerPatch, 3}, {0, 8, woodenParkBench, 4}, {0, 9, greenLawn, 10},
    {0, 14, straightRiver, 15}, {0, 15, redMailbox}, {0, 16, littleShrine}, {0, 17, giantDuck},
    {0, 18, vendingMachine, 2},
    {4, 0, statueOfLiberty}, {4, 1, secondAreaShop, 2}, {4, 2, giantCedarTree, 3}, {4, 3, tulipCarpet, 2},
    {4, 4, liquorStore}, {4, 7, yellowGinkgoTree, 4},
    {2, 0, cowStatue}, {2, 5, flowerMeadow, 5}, {2, 6, oldPineTree, 3},
    {7, 2, dutchWindmill, 3}, {7, 6, gardenGnome}, {7, 7, yellowFlowerPatch, 3}, {7, 7, broadOakTree, 3},
    {9, 5, stoneHeadStatue, 6}, {9, 6, brownEarth, 10}, {9, 7, brickTownArch},
    {5, 0, teaHedge, 5}, {5, 3, fishingBoat}, {5, 4, weepingCherryTree, 5}, {5, 6, largePlazaFountain},
    {5, 7, whiteBirchTree, 3},
    {3, 2, hotSteamVent, 3}, {3, 5, pastelNeonFloor, 10},
    {8, 3, festivalLanternWall, 2}, {8, 4, steamLocomotive}, {8, 5, roundLeafTree}, {8, 5, tallPoplarTree},
    {8, 5, redMapleTree}, {8, 5, yellowGinkgoTree}, {8, 6, plumBlossomTree, 3},
    {6, 0, redMapleTree}, {6, 0, fiveStoryPagoda},
    {1, 1, stoneHeadStatue, 20}, {1, 3, townClinic}, {1, 4, meadowGround, 50},
    {11, 2, smilingStoneGuardian}, {11, 7, ironStreetLight}, {11, 10, rabbitGoddessStatue}, {11, 14, nohTheaterStage},
};
// clang-format on

constexpr int copiesOfAreaShops = 3;
constexpr int goldForVideo = 10, goldKeptForLevels = 60;

int copiesOf(int id) { return getShopNum(id) + getOtherShopNum(id); }

}  // namespace

// Raising the town can open an area, so it comes before the steps that ask for the newest one. The
// area is set again after the shops because errands and shops may leave the game in another.
void GreedyPlayer::act() {
    raiseTown();
    claimRewards();
    runErrands();
    buildShops();
    game_.changeArea(newestArea());
    isFirstEnter(newestArea());
    buildFacilities();
    raiseShops();
}

void GreedyPlayer::watchVideo() {
    // Stored before checkShopUnlock runs, so that an unlock that depends on the count already
    // includes this video.
    DataManager::get().saveData(saveKey::videosSeen, DataManager::get().loadData(saveKey::videosSeen, 0) + 1);
    game_.addGold(goldForVideo);
    checkShopUnlock();
}

void GreedyPlayer::raiseTown() {
    // Empty when no level is due; otherwise the level before the rise. One call handles one rise,
    // so a further one waits for the next turn.
    const std::optional<int> oldLevel = game_.townLvupIfDue();
    if (!oldLevel) return;
    if (game_.progress.targetFlags[TownTarget::nextArea]) game_.nextTown();
    // Every second rise pays: leaving level 4 brings a bonus, leaving level 5 does not.
    if (*oldLevel % 2 == 0) getMissionBonus(*oldLevel, true, true);
    game_.unlockAreaLimit();
}

// Asks for each reward without looking first whether it is due, and leaves the refusal to the
// bonus functions. The last loop ends only when getMiniMission turns negative, so it relies on
// each bonus moving the mini missions on.
void GreedyPlayer::claimRewards() {
    for (int id = 0; id < std::ssize(MISSION_MAX); ++id) getMissionBonus(id, false, true);
    // Row 0 holds the missions that belong to no single area, so the loop runs from 0 up to and
    // including areaTotal.
    for (int row = 0; row <= areaTotal; ++row) {
        for (int index = 0; index < TOWN_MISSION_BONUS[row].size(); ++index) getTownBonus(row, index);
    }
    while (getMiniMission() >= 0) getMiniMissionBonus();
}

bool GreedyPlayer::lacksMissions() const {
    // The first open area uses entry 0 of the table, the third entry 2. Past the end of the table
    // nothing is lacking, and the errands stop.
    const size_t town = game_.progress.openAreaCount - 1;
    return town < AREA_TARGET_MISSION.size() && getCompletedTown() < AREA_TARGET_MISSION[town];
}

void GreedyPlayer::runErrands() {
    for (const Errand& errand : errands) {
        const int status = getTownStatus(errand.row, errand.index, true);
        // Asked anew for each entry, because an errand just finished can complete a mission and
        // make the remaining ones needless.
        if (!lacksMissions() || status != TownMissionStatus::open || !isOffered(errand.item)) continue;
        const int area = errand.row == 0 ? newestArea() : errand.row;
        if (getUnlockedTown(area) < 0 || !canBuyBuild(errand.item.type, errand.item.number, false)) continue;
        // The loop below counts what already stands, so an errand cut short goes on where it
        // stopped: with 4 of 10 standing, 6 more are tried. It ends at the first build that fails.
        game_.changeArea(area);
        while (game_.countStanding(errand.item) < errand.count && build(errand.item, area)) continue;
    }
}

// As many copies as unlock the next shop, and more of the best one.
void GreedyPlayer::buildShops() {
    game_.changeArea(newestArea());
    for (int id : {secondAreaShop.number, firstAreaShop.number}) {
        if (copiesOf(id) < copiesOfAreaShops) build({shop, id}, newestArea());
    }
    if (!isUnlocked(vegetableShop) && !ShopManager::get().isTargeted(firstAreaShop.number, 1, firstArea)) {
        build({shop, firstAreaShop.number}, firstArea);
    }
    // From the highest id down, so the dearer shops get the money first, with at most one new copy
    // of each per turn.
    for (int id = commonShopCount - 1; id >= 0; --id) {
        // The best shop is the last one or the one whose successor is not offered yet. If shops 0
        // to 4 are offered and 5 is not, shop 4 is wanted at twice its unlocking count and the
        // others at just that count.
        const bool isBest = id + 1 == commonShopCount || !isOffered({shop, id + 1});
        const int wanted = UNLOCK_SHOPLV[id].count * (isBest ? 2 : 1);
        if (isOffered({shop, id}) && copiesOf(id) < wanted) buildWhereThereIsRoom({shop, id});
    }
    if (game_.getTownPercent() == 100 && !game_.progress.targetFlags[TownTarget::shops]) build(ramenShop, newestArea());
    // Shop 10 likes flowers.
    if (copiesOf(9) >= UNLOCK_SHOPLV[9].count && !isOffered(potteryShop)) {
        // Ids count from 0, so id 9 is the shop called 10 above. The beds stop at ten, or earlier
        // when one cannot be built.
        game_.changeArea(newestArea());
        while (game_.countStanding(roundFlowerBed) < 10 && build(roundFlowerBed, newestArea())) continue;
    }
}

// Those that raise income, the strongest first; with gold to spare after them, products.
void GreedyPlayer::buildFacilities() {
    // A negative price means that no gold is asked, and always passes. Otherwise 60 gold must
    // remain: a price of 100 needs 160 in hand.
    const auto canSpare = [&](int gold) { return gold < 0 || game_.getMyGold() >= gold + goldKeptForLevels; };
    for (int number : {5, 4, 3, 1}) {
        // Leaves the method, not just this round of the loop, so that gold is not spent on a
        // weaker facility or a draw while a stronger one is out of reach.
        if (!canSpare(getBuildGoldIfCan(facility, number))) return;
        if (game_.countStanding({facility, number}) == 0) build({facility, number}, newestArea());
    }
    if (canSpare(drawPrice)) gacha();
}

// Half of the money is always kept back, so that dear buildings come within reach.
void GreedyPlayer::raiseShops() {
    for (int id = secondAreaShop.number; id >= 0; --id) {
        // The money is read again after each level. With 1000 in hand a level may cost up to 500;
        // if it does, the next may cost no more than 250.
        while (getShopLv(id) > 0 && canLvup(id) && getLvupPrice(id) * 2 <= game_.getMyMoney()) {
            lvup(id);
        }
    }
}

bool GreedyPlayer::isOffered(Item item) const {
    // Shop 0 and the area shops need no unlock, so a new game has something to build.
    const bool fromTheStart = item.type == shop && (item.number == 0 || isAreaShop(item.number));
    return fromTheStart || isUnlocked(item.type, item.number);
}

// Leaves the game in the given area, whether or not anything was built. When the purchase is
// refused, build mode stays off, no tile is tried and the answer is false.
bool GreedyPlayer::build(Item item, int area) {
    game_.changeArea(area);
    if (item.type == shop && game_.isOverTile(item.number)) return false;
    game_.buyShop(item.number, item.type);
    bool built = false;
    for (int tile = 0; game_.placement.buildMode && !built && tile < Grid(area).tileCount(); ++tile) {
        // A false setBuildingLocation means that the tile was accepted; only then does canBuild
        // try to lay the item there.
        built = !game_.setBuildingLocation(tile, true) && game_.canBuild();
    }
    game_.cancelBuilding();
    return built;
}

bool GreedyPlayer::buildWhereThereIsRoom(Item item) {
    // Newest area first, then back to the first one: with three open the order is 3, 2, 1. Only a
    // lack of room leads on to the next area; when the item cannot be bought the search ends.
    for (int town = game_.progress.openAreaCount; town >= 1; --town) {
        if (!canBuyBuild(item.type, item.number, false)) return false;
        if (build(item, areaOpenedAs(town))) return true;
    }
    return false;
}
