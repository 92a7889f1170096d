/*
 * Holds the town on show and keeps its counts in step with it. The list builds runs from the
 * bottom of the pile to the top, standing has the same items sorted, and amenities has counts for
 * each area. reloadStage makes them all anew from the saved layouts, and a change of area, a reset
 * or new ruins go through it. In between, addBuild and takeBuild change list and counts together,
 * while placeOnTop and layAnew settle only the order and the covers.
 */
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/PlacementMissions.h"
#include "missions/Recipes.h"
#include "missions/Sights.h"
#include "missions/SpecialItems.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Layout.h"
#include "town/Season.h"
#include "town/ShopExtras.h"
#include "town/ShopManager.h"
#include "town/Stack.h"

namespace {

constexpr float ruinShare = 0.1f;
constexpr int muchNature = 50;
constexpr int lastNewsEndedByAreaChange = 73;

void returnLiftedItem() {
    const std::optional<LiftedRecord> lifted = LiftedRecord::take();
    if (!lifted) return;
    Layout layout = loadLayout(lifted->area);
    // insert needs a position inside the list, and the layout may be shorter than the saved place:
    // place 9 in a list of 4 becomes 4, the end.
    layout.insert(layout.begin() + std::clamp(lifted->place, 0, int(layout.size())), lifted->record);
    saveLayout(lifted->area, layout);
}

bool isOfBonusSet(Item item) { return getSetNumber(item.type, item.number) == shopBonusSet; }

void countInto(Amenities& amenities, Item item, int area) {
    if (item.type == BuildType::shop) ShopManager::get().addShop(item.number, area, true);
    if (item.type == BuildType::facility) amenities.facilityPresent[item.number] = true;
    if (item.type == BuildType::nature) ++amenities.natureCount;
    if (isOfBonusSet(item)) ++amenities.bonusSetItems;
}

// Under all that stands there, but over their pond or deck. What else lies low has a layer of its own.
int placeOfPetals(const Build& petals, const std::vector<Build>& builds) {
    // Goes down from the top: what overlaps the petals and is no base for them pulls the place
    // under itself, and the first base ends the walk. With a pond at 0, a lamp on it at 1 and
    // something elsewhere at 2, the place goes from 3 to 1.
    int place = int(builds.size());
    for (int index = place - 1; index >= 0; --index) {
        const Build& other = builds[index];
        if (!other.overlaps(petals) || liesLow(other.getItem())) continue;
        if (liesOver(petals.getItem(), other.getItem())) break;
        place = index;
    }
    return place;
}

template <class Wanted>
int tilesOf(const std::vector<Build>& builds, Wanted wanted) {
    int tiles = 0;
    for (const Build& build : builds) tiles += wanted(build) ? build.getSize() : 0;
    return tiles;
}

}  // namespace

void GameManager::reloadStage() {
    returnLiftedItem();
    builds.clear();
    standing.clear();
    actionPeopleTiles.clear();
    placement = Placement(nowArea);
    counts = {};
    ambience_ = {};
    hud.moneyChanged = hud.goldChanged = false;
    hud.lastMoneyChange = 0;
    hud.extraLookShop = -1;

    // Clears the amenities of all areas and resets the shops, so it has to run before addBuild
    // counts those of this area.
    checkAllAreaShop();
    for (const BuildRecord& record : loadLayout(nowArea)) {
        addBuild(record.toBuild(nowArea), getBuildPileSize());
        countItem(record.item, CountReason::loaded);
    }
    // Waits for the whole list, since a cover may be saved ahead of its host. It puts builds in
    // place without addBuild, so nothing is counted twice.
    layAnew();
    ShopManager::get().resetMissionIncrease(bonusSetItems());
    checkPublicEffect();
    checkGimmickNew(false);

    if (nowArea == 11) newMissionAdd(NewMissionId::visitArea11);
    if (nowArea == 12) newMissionAdd(NewMissionId::visitArea12);
    if (nowArea == pearlIsland) checkAllCombine();
    if (isInXmas()) hideMissionAdd(HiddenMissionId::presentExchange, true);
    checkSights();
    progress.clearTargets();
    for (int target : {TownTarget::money, TownTarget::missions, TownTarget::shops}) checkTarget(target);
    checkStanding();
}

// Counts what earns in the areas that are not on show, and leaves the one on show empty.
void GameManager::checkAllAreaShop() {
    ShopManager::get().reset(nowArea);
    amenities = {};
    for (int area = 1; area <= areaTotal; ++area) {
        // reloadStage counts this one through addBuild; here it would count double.
        if (area == nowArea) continue;
        for (const BuildRecord& record : loadLayout(area)) countInto(amenities[area], record.item, area);
    }
}

void GameManager::changeArea(int area) {
    if (area == nowArea || !isArea(area)) return;
    news.close(NewsId::firstGimmickHere, NewsId::lastGimmickHere);
    news.close(NewsId::rankingOpen, lastNewsEndedByAreaChange);
    // reloadStage loads the area named by nowArea and drops builds without saving, so any change
    // must be in the saved layout by now.
    nowArea = area;
    DataManager::get().saveData(saveKey::area, area);
    reloadStage();
}

void GameManager::resetStage(int area) {
    returnLiftedItem();  // or the load would bring it back
    saveLayout(area < 0 ? nowArea : area, {});
    reloadStage();
}

void GameManager::addTatteredShop(int area) {
    if (area < 0) area = areaOpenedAs(progress.openAreaCount);
    // A town whose level was damaged climbs again, and opens areas that are built already.
    if (loadLayout(area).empty()) saveLayout(area, randTileWithCheckSame(ruinShare, area));
    reloadStage();
}

void GameManager::addBuild(Build build, int place) {
    const Item item = build.getItem();
    if (item.type == BuildType::shop) build.setTimer(getShopGainTime(item.number));
    builds.insert(builds.begin() + place, build);
    // upper_bound keeps the list sorted, which the binary searches in takeBuild and countStanding
    // rely on.
    standing.insert(std::ranges::upper_bound(standing, item), item);

    countInto(amenities[nowArea], item, nowArea);
    // Tested for equality after the count: the step from 49 to 50 brings the news, the 51st item
    // does not.
    if (item.type == BuildType::nature && amenities[nowArea].natureCount == muchNature) addNews(NewsId::muchNature);
}

Build GameManager::takeBuild(int index) {
    const Build build = builds[index];
    const Item item = build.getItem();
    builds.erase(builds.begin() + index);
    // originPlace is an index into builds, so it moves down when an entry before it goes: 5
    // becomes 4 when index 2 is taken.
    if (index < placement.originPlace) --placement.originPlace;
    standing.erase(std::ranges::lower_bound(standing, item));

    if (item.type == BuildType::shop) addShop(item.number, false);
    // Needs standing without the item: of two equal facilities the second still counts, and the
    // flag stays true.
    if (item.type == BuildType::facility) amenities[nowArea].facilityPresent[item.number] = countStanding(item) > 0;
    if (item.type == BuildType::nature) --amenities[nowArea].natureCount;
    if (isOfBonusSet(item)) --amenities[nowArea].bonusSetItems;
    countItem(item, CountReason::removed);
    return build;
}

// A large item buries nothing: what is smaller and shares its tiles comes to lie on it, with all that lies on that.
// So do petals on a flower bed or a sheet.
int GameManager::placeOnTop(const Build& build) {
    const Item item = build.getItem();
    if (item == items::floatingCherryPetals) return placeOfPetals(build, builds);
    const auto risesOntoIt = [&](const Build& other) {
        const bool rises = other.getItem() == items::floatingCherryPetals
                               ? takesUpPetals(item)
                               : other.getSize() < build.getSize() && !liesLow(other.getItem());
        return rises && other.overlaps(build);
    };
    if (liesLow(item) || std::ranges::none_of(builds, risesOntoIt)) return getBuildPileSize();
    std::vector<Build> staying, risen;
    for (const Build& other : builds) {
        const auto carries = [&](const Build& below) {
            return !liesLow(below.getItem()) && liesOver(other.getItem(), below.getItem()) && other.overlaps(below);
        };
        // risen grows during the walk from the bottom up, so what lies on a risen item follows it,
        // and so does what lies on that.
        const bool rises = risesOntoIt(other) || std::ranges::any_of(risen, carries);
        (rises ? risen : staying).push_back(other);
    }
    // The caller must insert the build at this place. If the second and fourth of four items rise,
    // the list becomes first, third, second, fourth and the answer is 2. Indexes taken before the
    // call may point at other items now.
    const int place = int(staying.size());
    builds = std::move(staying);
    builds.insert(builds.end(), risen.begin(), risen.end());
    return place;
}

// One after the other, by rules that leave a well-laid list as it is. So a load changes nothing, and mends what older
// games have buried. Covers keep the hosts that they had in the order before, and follow those that came later.
void GameManager::layAnew() {
    const std::vector<Build> before = std::exchange(builds, {});
    std::vector<Build> laid, waiting;
    const auto lay = [&](Build build) {
        // The host is looked up in laid, which keeps the order of laying, while placeOnTop
        // rearranges builds. The cover takes its footprint first, because placeOnTop decides by
        // size and overlap.
        if (isCover(build.getItem())) layOn(build, savedHostOf(build, laid));
        const int place = placeOnTop(build);
        builds.insert(builds.begin() + place, build);
        laid.push_back(build);
    };
    for (const Build& build : before) {
        // A cover waits when no host is laid yet but the full list has one further on.
        const bool isEarly = isCover(build.getItem()) && !savedHostOf(build, laid) && savedHostOf(build, before);
        isEarly ? waiting.push_back(build) : lay(build);
    }
    std::ranges::for_each(waiting, lay);
}

// For an item of the list, what precedes it. A negative i means the item in hand: at its origin it
// sees what lay under its old place, elsewhere the whole list. The span must not be used after
// builds changes.
std::span<const Build> GameManager::buildsBelow(int i) const {
    if (i >= 0) return std::span(builds).first(i);
    return placement.isAtOrigin() ? std::span(builds).first(placement.originPlace) : builds;
}

void GameManager::saveStage() const {
    Layout layout;
    for (const Build& build : builds) layout.push_back(BuildRecord::of(build));
    saveLayout(nowArea, layout);
}

int GameManager::countStanding(Item item) const { return int(std::ranges::equal_range(standing, item).size()); }

int GameManager::bonusSetItems() const {
    int items = 0;
    for (const Amenities& area : amenities) items += area.bonusSetItems;
    return items;
}

int GameManager::usedShopTiles() const {
    return tilesOf(builds, [](const Build& build) { return build.getType() == BuildType::shop; });
}

int GameManager::usedOtherTiles() const {
    return tilesOf(builds, [](const Build& build) { return !build.isFlat(); });
}

bool GameManager::removeAllAvailable() const { return builds.size() >= 20 && progress.townLv > 2; }
