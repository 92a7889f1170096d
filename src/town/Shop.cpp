/*
 * Holds the progress of one shop and turns it into income. The constructor loads the saved values
 * and then derives the mission share, the money figures and the length of a round from them.
 * Income is the sum gained by levels times a factor for products and missions. Each round runs
 * from running to due, and stays due until restartTimer is called.
 */
#include "town/Shop.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Missions.h"
#include "town/Ids.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/MissionTables.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

// Shop::key fills in the kind and the id, so common shop 3 keeps its level under "lv_0_3". The
// kind goes in as its number: a new order of ShopKind would make existing saves load into the
// wrong shops.
constexpr auto levelKey = "lv_%d_%d";
constexpr auto productsKey = "unlock_%d_%d";
constexpr auto extraChoiceKey = "shop_extra_choice_%d_%d";
constexpr auto extraUnlockedKey = "shop_unlock_extra_choice_%d_%d";
constexpr auto extraLookKey = "shop_extra_look_%d_%d";

// Indexed by the number of products, 0 to 3. The rises below are the steps between these factors,
// so both must change together.
constexpr float productFactors[] = {1, 1.2f, 1.5f, 2};
constexpr float productRises[] = {0.2f, 0.3f, 0.5f};

// A mission with nothing saved loads as -1 and counts as not achieved.
bool isAchieved(int shopMission) {
    return DataManager::get().loadData(saveKey::shopMission(shopMission), -1) >= ShopMissionStatus::achievedUnseen;
}

// Shops that share the mission with a common shop never get to choose.
int extraPercent(const ShopMission& mission, int choice) { return choice < 0 ? 0 : mission.products[choice].percent; }

}  // namespace

Shop::Shop(ShopKind kind, int id) : kind_(kind), id_(id) {
    const DataManager& data = DataManager::get();
    const bool pastFirstTutorial = data.loadData(saveKey::tutorial(TutorialId::firstShop), false);
    // Until the first tutorial is past, a saved level is ignored. The clamps here and below keep
    // the values within the tables that they index.
    lv_ = pastFirstTutorial ? std::clamp(data.loadData(key(levelKey), 0), 0, maxShopLevel) : 0;
    unlocked_ = std::clamp(data.loadData(key(productsKey), 0), 0, maxProducts);
    extraNum_ = std::clamp(data.loadData(key(extraChoiceKey), -1), -1, 2);
    unlockedExtra_ = data.loadData(key(extraUnlockedKey), false);
    usingExtraLook_ = data.loadData(key(extraLookKey), false);
    // These three follow the loading because they use the loaded values: the mission share needs
    // extraNum_, the round's length needs unlocked_. With 0 set items, set missions add nothing
    // until a later call passes the real count.
    resetMissionIncrease(0);
    setBasePrice();
    reset();
}

std::string Shop::key(std::string_view pattern) const { return engine::fillIn(pattern, int(kind_), id_); }

// The area that it belongs to, or 0.
int Shop::ownArea() const {
    if (kind_ != ShopKind::area) return 0;
    // Two shops belong to each area: ids 0 and 1 to area 1, ids 2 and 3 to area 2. The island has
    // none, so numbers from pearlIsland on move up by one.
    const int town = id_ / 2 + 1;
    return town < pearlIsland ? town : town + 1;
}

Item Shop::item() const {
    switch (kind_) {
    case ShopKind::area: return isSecondOfArea() ? secondAreaShop : firstAreaShop;
    case ShopKind::pearl: return {BuildType::shop, firstPearlShop + id_};
    case ShopKind::newCommon: return {BuildType::shop, firstNewShop + id_};
    default: return {BuildType::shop, id_};
    }
}

int Shop::getSize() const { return footprintOf(item(), ownArea()).size(); }

void Shop::lvup() {
    DataManager::get().saveData(key(levelKey), ++lv_);
    // levelGain_ is a running sum, so it takes the gain of the level just reached.
    levelGain_ += gainOfLevel(lv_);
}

void Shop::unLock() {
    unlocked_ = std::min(unlocked_ + 1, maxProducts);
    DataManager::get().saveData(key(productsKey), unlocked_);
    // Each product shortens the round. The time already elapsed is kept.
    gainTime_ = getGainTime();
}

void Shop::resetExtra(int choice) {
    // getIncreaseGain follows the choice at once, the income itself only after the next
    // resetMissionIncrease.
    extraNum_ = choice;
    DataManager::get().saveData(key(extraChoiceKey), choice);
}

void Shop::unlockExtra() {
    unlockedExtra_ = true;
    DataManager::get().saveData(key(extraUnlockedKey), true);
}

void Shop::setExtraLook() {
    usingExtraLook_ = !usingExtraLook_;
    DataManager::get().saveData(key(extraLookKey), usingExtraLook_);
}

TrillionNumber Shop::getGain() const { return lv_ > 0 ? levelGain_ * getIncrease() : 0; }

TrillionNumber Shop::getAreaGain(int area) const {
    const int copies = getNumberOfShopArea(area);
    return copies > 0 ? getGain() * float(copies) : 0;
}

TrillionNumber Shop::getIncreaseGain(int step) const {
    if (lv_ <= 0 || step < 0 || step > maxProducts) return 0;
    // With a levelGain_ of 100 the three products add 20, 30 and 50.
    if (step < maxProducts) return levelGain_ * productRises[step];
    for (int i = 0; i < std::ssize(SHOP_MISSION_DATA); ++i) {
        const ShopMission& mission = SHOP_MISSION_DATA[i];
        if (mission.shop != missionKey() || mission.kind != ShopMission::choice || !isAchieved(i)) continue;
        return levelGain_ * (float(extraPercent(mission, extraNum_)) * 0.01f);
    }
    return 0;
}

// Two products and a mission share of 0.2 give 1.5 + 0.2 = 1.7.
float Shop::getIncrease() const { return productFactors[unlocked_] + missionIncrease_; }

// Area and island shops share the missions of the common shop that has their number.
int Shop::missionKey() const { return kind_ == ShopKind::newCommon ? firstNewShop + id_ : id_; }

void Shop::resetMissionIncrease(int setItems) {
    missionIncrease_ = 0;
    for (int i = 0; i < std::ssize(SHOP_MISSION_DATA); ++i) {
        const ShopMission& mission = SHOP_MISSION_DATA[i];
        if (mission.shop != missionKey() || !isAchieved(i)) continue;
        if (mission.kind == ShopMission::set) {
            // Three set items add 0.6; five or more add 1.
            if (kind_ == ShopKind::common) missionIncrease_ += 0.2f * float(std::clamp(setItems, 0, 5));
        } else {
            // For a mission that is neither a set nor a choice, `kind` is itself the percentage:
            // 20 adds 0.2.
            const int percent = mission.kind == ShopMission::choice ? extraPercent(mission, extraNum_) : mission.kind;
            missionIncrease_ = float(missionIncrease_ + percent * 0.01);
        }
    }
}

float Shop::getGainTime() const {
    const float pace = kind_ == ShopKind::area ? 1 : 2;
    float seconds = 2.5f;
    for (int i = 1, step = priceStep(); i <= step; ++i) seconds += (SHOP_CP[i] * 100 - 1) * pace;
    if (kind_ == ShopKind::area) seconds += isSecondOfArea() ? 1.4f : 0.7f;
    if (kind_ == ShopKind::newCommon) seconds += 0.1f;
    // At price step 0, a common shop with all three products takes 2.5 - 0.75 = 1.75 seconds.
    return seconds - 0.25f * float(unlocked_);
}

void Shop::reset() {
    areaCount_ = {};
    gainState_ = GainState::idle;
    elapsed_ = 0;
    gainTime_ = getGainTime();
}

void Shop::addShop(bool add, int area) {
    // The area is used as an index unchecked, so it must lie between 0 and areaTotal.
    areaCount_[area] += add ? 1 : -1;
    const bool noneLeft = getNumberOfShopOtherArea(-1) <= 0;
    if (noneLeft) elapsed_ = 0;
    // A further copy leaves a running or due round as it is, so building does not delay the
    // income.
    if (noneLeft || gainState_ == GainState::idle) restartTimer();
}

int Shop::getNumberOfShopOtherArea(int area) const {
    return std::accumulate(areaCount_.begin(), areaCount_.end(), 0) - getNumberOfShopArea(area);
}

void Shop::runTimer(float dt) {
    if (gainState_ != GainState::running) return;
    elapsed_ += dt;
    if (elapsed_ <= gainTime_) return;
    gainState_ = GainState::due;
    // Time beyond the round is dropped, and none is counted while the gain is due.
    elapsed_ = 0;
}
