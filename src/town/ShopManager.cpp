/*
 * Keeps one record per shop in a flat vector and forwards questions and changes to it. An id
 * becomes a slot through getArrayShopOrder, with the area on show where the caller names none, and
 * ask or tell then reach the record. reloadData must have filled the slots first, or the answers
 * are empty. For payment, process advances the timers, isGainTime names a due slot and gainNow
 * restarts it.
 */
#include "town/ShopManager.h"

#include "town/ItemNames.h"

#include <algorithm>
#include <functional>

using namespace items;

template <class Question, class... Arguments>
auto ShopManager::ask(int slot, Question question, Arguments... arguments) const {
    using Answer = std::invoke_result_t<Question, const Shop&, Arguments...>;
    // A slot out of range, such as the -1 of an unknown id, gives a value-initialized answer: 0
    // for numbers, false for flags.
    return slot >= 0 && slot < std::ssize(slots_) ? std::invoke(question, slots_[slot], arguments...) : Answer{};
}

template <class Change, class... Arguments>
void ShopManager::tell(int slot, Change change, Arguments... arguments) {
    if (slot >= 0 && slot < std::ssize(slots_)) std::invoke(change, slots_[slot], arguments...);
}

void ShopManager::reloadData() {
    // This order and these counts must match the first slots in ShopIds.h, since getArrayShopOrder
    // computes positions from them: common shops from 0, area shops from 18, pearl shops from 42.
    constexpr std::pair<ShopKind, int> kinds[] = {{ShopKind::common, commonShopCount},
                                                  {ShopKind::area, areaShopCount},
                                                  {ShopKind::pearl, pearlShopCount},
                                                  {ShopKind::newCommon, newShopCount}};
    // Without this a second load would append another set of records behind the old ones.
    slots_.clear();
    for (const auto& [kind, count] : kinds) {
        for (int id = 0; id < count; ++id) slots_.emplace_back(kind, id);
    }
}

void ShopManager::reset(int area) {
    for (Shop& shop : slots_) shop.reset();
    area_ = area;
}

void ShopManager::resetAllGain() {
    // Each shop computes its gain anew from its level, so repeated calls do not add up.
    for (Shop& shop : slots_) shop.setBasePrice();
}

int ShopManager::getArrayShopOrder(int id, int area) {
    if (isCommonShop(id)) return id;
    if (isPearlShop(id)) return firstPearlSlot + id - firstPearlShop;
    if (isNewCommonShop(id)) return firstNewSlot + id - firstNewShop;
    if (!isAreaShop(id) || !isArea(area) || area == pearlIsland) return -1;
    // The pearl island has no area shops and takes no slots, so areas behind it move up by one. In
    // an area 2 before the island, shop 19 gets 18 + 2 * 1 + 1 = 21.
    const int townsBefore = area < pearlIsland ? area - 1 : area - 2;
    return firstAreaSlot + 2 * townsBefore + id - firstAreaShop.number;
}

// The slot follows the area given, so a copy can be added or removed in an area that is not on
// show.
void ShopManager::addShop(int id, int area, bool add) { tell(getArrayShopOrder(id, area), &Shop::addShop, add, area); }

int ShopManager::getNumberOfShop(int id, int area, bool inArea, bool isSlot) const {
    const int slot = isSlot ? id : getArrayShopOrder(id, area);
    return inArea ? ask(slot, &Shop::getNumberOfShopArea, area) : ask(slot, &Shop::getNumberOfShopOtherArea, area);
}

bool ShopManager::isTargeted(int id, int count, int area) const {
    const int slot = getArrayShopOrder(id, area < 0 ? area_ : area);
    // The check of the slot matters when count is 0: an unknown shop answers 0 copies, which would
    // otherwise pass. No area is numbered -1, so leaving out that one counts the copies
    // everywhere.
    return slot >= 0 && ask(slot, &Shop::getNumberOfShopOtherArea, -1) >= count;
}

int ShopManager::getMusicShopOfArea(int area) const {
    return getNumberOfShop(recordShop.number, area, true, false) +
           getNumberOfShop(liveMusicHall.number, area, true, false);
}

int ShopManager::getSize(int id) const { return ask(slotOf(id), &Shop::getSize); }

int ShopManager::getLv(int id, bool isSlot) const { return ask(slotOf(id, isSlot), &Shop::getLv); }

bool ShopManager::isTargetLv(int id, int level) const {
    const auto reached = [&](const Shop& shop) { return shop.getLv() >= level; };
    // An unknown shop fails even for level 0, because ask then returns false without calling the
    // test.
    return id == -1 ? std::ranges::any_of(slots_, reached) : ask(slotOf(id), reached);
}

void ShopManager::lvup(int id) { tell(slotOf(id), &Shop::lvup); }
int ShopManager::getProduct(int id) const { return ask(slotOf(id), &Shop::getUnlocked); }
void ShopManager::unlockProduct(int id) { tell(slotOf(id), &Shop::unLock); }
int ShopManager::getExtraNum(int id) const { return ask(slotOf(id), &Shop::getExtraNum); }
void ShopManager::resetExtra(int id, int choice) { tell(slotOf(id), &Shop::resetExtra, choice); }
bool ShopManager::isUnlockedExtra(int id) const { return ask(slotOf(id), &Shop::isUnlockedExtra); }
void ShopManager::unlockExtra(int id) { tell(slotOf(id), &Shop::unlockExtra); }
bool ShopManager::isUsingExtraLook(int id) const { return ask(slotOf(id), &Shop::isUsingExtraLook); }
void ShopManager::setExtraLook(int id) { tell(slotOf(id), &Shop::setExtraLook); }

TrillionNumber ShopManager::getBuildPrice(int id) const { return ask(slotOf(id), &Shop::getBuildPrice); }
// With -1 the shop takes its present level, so this is the price of the next one.
TrillionNumber ShopManager::getLvupPrice(int id) const { return ask(slotOf(id), &Shop::getLvupPrice, -1); }
TrillionNumber ShopManager::getGain(int id) const { return ask(slotOf(id), &Shop::getGain); }

TrillionNumber ShopManager::getAreaGain(int id, int area, bool isSlot) const {
    return ask(slotOf(id, isSlot), &Shop::getAreaGain, area);
}

TrillionNumber ShopManager::getNowAreaAllGain(float pearlFactor) const {
    TrillionNumber total;
    // On the pearl island the ids 18 and 19 have no slot and add nothing.
    for (int id : allShopIds) total += getAreaGain(id, area_, false) * (isPearlShop(id) ? pearlFactor : 1);
    return total;
}

TrillionNumber ShopManager::getIncreaseGain(int id, int step) const {
    return ask(slotOf(id), &Shop::getIncreaseGain, step);
}

float ShopManager::getIncrease(int id) const { return ask(slotOf(id), &Shop::getIncrease); }
void ShopManager::resetMissionIncrease(int setItems) {
    for (Shop& shop : slots_) shop.resetMissionIncrease(setItems);
}
float ShopManager::getGainTime(int id, bool isSlot) const { return ask(slotOf(id, isSlot), &Shop::getGainTime); }

void ShopManager::process(float dt) {
    for (Shop& shop : slots_) shop.runTimer(dt);
}

int ShopManager::isGainTime() const {
    // A due slot is found again until gainNow restarts its timer, so a caller that pays in a loop
    // must call that before asking again.
    const auto due = std::ranges::find_if(slots_, &Shop::isGainDue);
    return due == slots_.end() ? -1 : int(due - slots_.begin());
}

void ShopManager::gainNow(int slot) { tell(slot, &Shop::restartTimer); }
