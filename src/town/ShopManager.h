#pragma once

#include <vector>

#include "engine/core/Service.h"
#include "town/Shop.h"
#include "town/ShopIds.h"

// Owns the shop records and finds them by id. The ids 18 and 19 mean the shops of the area on show, unless an
// operation takes an area. An id without a record answers 0 or false and changes nothing.
class ShopManager : public engine::Service<ShopManager> {
public:
    void reloadData();     // all records anew from the save, without copies
    void reset(int area);  // no copies, no timers; that area is on show
    void resetAllGain();   // after a change of the unit style

    static int getArrayShopOrder(int id, int area);  // the slot, or -1

    void addShop(int id, int area, bool add);
    int getNumberOfShop(int id, int area, bool inArea, bool isSlot) const;  // not inArea: in all the others
    bool isTargeted(int id, int count, int area) const;  // so many copies in all areas together; area -1: on show
    int getMusicShopOfArea(int area) const;
    int getSize(int id) const;

    int getLv(int id, bool isSlot) const;
    bool isTargetLv(int id, int level) const;  // id -1: any shop
    void lvup(int id);
    int getProduct(int id) const;
    void unlockProduct(int id);
    int getExtraNum(int id) const;
    void resetExtra(int id, int choice);
    bool isUnlockedExtra(int id) const;
    void unlockExtra(int id);
    bool isUsingExtraLook(int id) const;
    void setExtraLook(int id);

    TrillionNumber getBuildPrice(int id) const;
    TrillionNumber getLvupPrice(int id) const;
    TrillionNumber getGain(int id) const;
    TrillionNumber getAreaGain(int id, int area, bool isSlot) const;
    TrillionNumber getNowAreaAllGain(float pearlFactor) const;
    TrillionNumber getIncreaseGain(int id, int step) const;
    float getIncrease(int id) const;
    void resetMissionIncrease(int setItems);  // of all shops
    float getGainTime(int id, bool isSlot) const;

    void process(float dt);
    int isGainTime() const;  // the lowest slot whose gain is due, or -1
    void gainNow(int slot);  // it has been paid

private:
    int slotOf(int id, bool isSlot = false) const { return isSlot ? id : getArrayShopOrder(id, area_); }
    template <class Question, class... Arguments>
    auto ask(int slot, Question question, Arguments... arguments) const;
    template <class Change, class... Arguments>
    void tell(int slot, Change change, Arguments... arguments);

    std::vector<Shop> slots_;
    int area_ = firstArea;
};
