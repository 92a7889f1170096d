/*
 * Carries an item from the catalogue or the map to the player's hand and from there onto the map.
 * startBuildMode() and lift() fill the cursor, the setters move and turn it, and canBuild() or
 * cancelBuilding() settles what becomes of it. A lifted item leaves the area's list and is saved
 * as a LiftedRecord, so whoever settles it must also take that record. putDown() is the common end
 * of placing and putting back, and runs the checks for missions and unlocks.
 */
#include "town/Placement.h"

#include "missions/PlacementConditions.h"
#include "missions/PlacementMissions.h"
#include "missions/Recipes.h"
#include "missions/Sights.h"
#include "missions/TownMissions.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Layout.h"
#include "town/Prices.h"
#include "town/ShopUnlocks.h"
#include "town/Stack.h"
#include "town/TutorialPurchases.h"

using namespace items;

namespace {

const ItemList neverTurned = {steppingStumps.to(steppingStones), waterLilyLeaves.to(waterHyacinth)};

}  // namespace

void GameManager::buyShop(int num, int type) {
    if (!canBuyBuild(type, num, false)) return;
    startBuildMode(num, type);
    if (Item{type, num} == cornerDiner) townAdd(0, 2, true);
}

void GameManager::startBuildMode(int num, int type) {
    // Has to come before the cursor gets its new type, since the lifted item is put back from the
    // cursor.
    putBackLifted();
    placement.cursor.setType(type, num);
    placement.buildMode = true;
    placement.isMoving = placement.isStranded = false;
    actionPeopleTiles.clear();
}

int GameManager::getTouchBuild(int tile, bool pickUp, bool includeFlat) {
    // Putting an item back changes the list, so it is done before any index is looked up.
    if (pickUp) putBackLifted();
    int top = -1, topLayer = 0;
    for (int i = 0; i < getBuildPileSize(); ++i) {
        if (!builds[i].covers(tile, includeFlat)) continue;
        const int layer = getBuildLayerNum(getBuildType(i), getBuildNum(i));
        // Among equal layers the later item wins, as it lies on top: with layers 1000, 3 and 1000
        // the third is found. Without a hit the result is -1.
        if (layer < topLayer) continue;
        top = i;
        topLayer = layer;
    }
    if (pickUp && top >= 0) lift(top, tile);
    return top;
}

void GameManager::lift(int index, int tile) {
    Build& cursor = placement.cursor;
    cursor = takeBuild(index);
    cursor.setRunAni(-1);
    saveStage();
    // The index is the item's place before it was taken out, so that it can return to the same
    // depth.
    LiftedRecord{nowArea, BuildRecord::of(cursor), index}.save();

    placement.buildMode = placement.isMoving = true;
    placement.isStranded = false;
    placement.origin = cursor;
    placement.originPlace = index;
    setTouchingPos(tile);
    actionPeopleTiles.clear();
    if (rules::standsBesidePartner(*this)) placement.shopPairAdjacent = true;
}

void GameManager::setBuildingStartLocation(int tile) {
    placement.cursor.setStartLocation(tile);
    layOn(placement.cursor, hostAt(placement.cursor, builds));
}

bool GameManager::setBuildingLocation(int tile, bool grabAnchor) {
    // The move is tried on a copy, off its host. If setLocation() returns true the copy is dropped
    // and the cursor stays as it was.
    Build moved = placement.cursor;
    layOn(moved, nullptr);
    if (moved.setLocation(tile, grabAnchor ? 0 : placement.touchingPos)) return true;
    layOn(moved, hostAt(moved, builds));
    // Only a real change of tile ends the stranded state, not a drag within the same one.
    if (moved.getLocation() != placement.cursor.getLocation()) placement.isStranded = false;
    placement.cursor = moved;
    return false;
}

void GameManager::setBuildingTurn() {
    Build& cursor = placement.cursor;
    const Item item = cursor.getItem();
    // A cover that lies on a host is not turned by itself.
    if (isAmong(item, neverTurned) || (isCover(item) && hostOf(cursor, buildsBelow(-1)))) return;
    cursor.setTurn();
    placement.isStranded = false;
    placement.touchingPos = 0;
}

void GameManager::setTouchingPos(int tile) {
    const Build& cursor = placement.cursor;
    placement.touchingPos = isCover(cursor.getItem()) ? 0 : cursor.getTouchingPos(tile, true);
}

// Does more than ask: when it returns true, the item has been put down. A lifted item skips
// canBuyBuild(), but its saved record must go, or it would be put back a second time.
bool GameManager::canBuild() {
    if (!placement.buildMode || !canMove()) return false;
    const Item item = placement.cursor.getItem();
    if (placement.isMoving) {
        LiftedRecord::take();
    } else if (!canBuyBuild(item.type, item.number, true)) {
        return false;
    } else if (currentTutorial != TutorialId::materials && tutorialPurchase(currentTutorial) == item) {
        // Broken off, it would come again and give another. Roads are worth little, and their lesson has more to tell.
        finishedTutorials.set(currentTutorial, true);
    }
    putDown();
    return true;
}

void GameManager::putBackLifted() {
    // isMoving can still be set after canBuild() has put the item down. The record is gone by
    // then, so take() returns nothing and no second copy appears.
    if (!placement.isMoving || !LiftedRecord::take()) return;
    // Back as it stood, the cursor counts as at its origin, and putDown() uses the old place in
    // the list.
    placement.cursor.lieOn(placement.origin);
    putDown();
}

void GameManager::putDown() {
    const Build& cursor = placement.cursor;
    const Item item = cursor.getItem();
    // A tile holds one flat item, so the one there makes way first.
    if (cursor.isFlat()) removeTile(cursor.getLocation());

    Build build = BuildRecord::of(cursor).toBuild(nowArea);
    build.lieOn(cursor);
    addBuild(build, placement.isAtOrigin() ? placement.originPlace : placeOnTop(build));
    layAnew();
    const auto isIt = [&](const Build& each) { return each.getItem() == item && each.standsAs(build); };
    // Looks from the end for the last item that matches. base() points one past it: for index 4 it
    // gives 5, less 1 is 4. Without a match the result is -1.
    placement.newest = int(std::find_if(builds.rbegin(), builds.rend(), isIt).base() - builds.begin()) - 1;
    saveStage();

    if (item.type == BuildType::shop) checkTarget(TownTarget::shops);
    if (item.type == BuildType::facility) checkPublicEffect();
    // Moving an item about does not count as building.
    if (!placement.isMoving) {
        checkBuildMission();
        checkTownUnlock();
    }
    checkShopUnlock();
    checkTownFinish();
    checkDailyFinish();
    countItem(item, CountReason::placed);
    checkSights();
    if (nowArea == pearlIsland) checkAllCombine();
}

void GameManager::cancelBuilding() {
    if (placement.isMoving) {
        // The layout was saved without the item when it was lifted, so dropping the record removes
        // it for good. The combinations are then checked again without it.
        LiftedRecord::take();
        if (nowArea == pearlIsland) checkAllCombine();
    }
    placement.buildMode = placement.isMoving = false;
    placement.touchingPos = 0;
    placement.cursor.setType(-1, -1);
    if (countStanding(pampasGrass) > 0) ambience_.chirpSoon();
}

void GameManager::removeTile(int tile) {
    const auto flat =
        std::ranges::find_if(builds, [&](const Build& build) { return build.isFlat() && build.getLocation() == tile; });
    // With no flat item on the tile, nothing changes and nothing is saved.
    if (flat == builds.end()) return;
    takeBuild(int(flat - builds.begin()));
    saveStage();
}
