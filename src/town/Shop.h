#pragma once

#include <array>
#include <string>
#include <string_view>

#include "foundation/TrillionNumber.h"
#include "town/Area.h"
#include "town/Item.h"

enum class ShopKind { common, area, pearl, newCommon };

inline constexpr int secondDesignLevel = 100, maxShopLevel = 500;
inline constexpr int goldForNewDesign = 30;
inline constexpr int maxProducts = 3;

constexpr int designOfLevel(int level) { return 1 + (level >= secondDesignLevel) + (level >= maxShopLevel); }
constexpr bool bringsNewDesign(int newLevel) { return newLevel == secondDesignLevel || newLevel == maxShopLevel; }

// What all copies of one shop share: level, products, prices, income and the timer for the areas not on show.
// It loads itself, and saves every change at once.
class Shop {
public:
    Shop(ShopKind kind, int id);

    int getID() const { return id_; }  // within its kind
    int getSize() const;               // tiles that a copy counts against the area's limit

    int getLv() const { return lv_; }  // 0 until the first copy is built
    void lvup();
    int getUnlocked() const { return unlocked_; }  // products
    void unLock();
    int getExtraNum() const { return extraNum_; }  // the chosen extra product, -1 for none
    void resetExtra(int choice);
    bool isUnlockedExtra() const { return unlockedExtra_; }
    void unlockExtra();
    bool isUsingExtraLook() const { return usingExtraLook_; }
    void setExtraLook();  // toggles

    // ShopPrices.cpp
    void setBasePrice();                           // works the money figures out anew, in the present unit style
    TrillionNumber getLvupPrice(int level) const;  // from that level; 0 or less: from its own
    TrillionNumber getBuildPrice() const;

    TrillionNumber getGain() const;  // of one copy in one round
    TrillionNumber getAreaGain(int area) const;
    TrillionNumber getIncreaseGain(int step) const;  // what product 0 to 2, or the extra product (3), adds
    float getIncrease() const;
    void resetMissionIncrease(int setItems);  // what its achieved missions add to its income
    float getGainTime() const;

    void reset();  // no copies, no timer
    void addShop(bool add, int area);
    int getNumberOfShopArea(int area) const { return isArea(area) ? areaCount_[area] : 0; }
    int getNumberOfShopOtherArea(int area) const;  // -1: in all areas

    void runTimer(float dt);
    bool isGainDue() const { return gainState_ == GainState::due; }
    void restartTimer() { gainState_ = GainState::running; }

private:
    enum class GainState { idle, running, due };

    std::string key(std::string_view pattern) const;
    Item item() const;
    int ownArea() const;
    bool isSecondOfArea() const { return kind_ == ShopKind::area && id_ % 2 == 1; }
    int priceStep() const;
    TrillionNumber gainOfLevel(int level) const;
    int missionKey() const;

    ShopKind kind_;
    int id_;
    int lv_, unlocked_, extraNum_;
    bool unlockedExtra_, usingExtraLook_;
    float missionIncrease_ = 0;
    TrillionNumber lvupBase_, buildBase_, baseValue_, levelGain_;
    std::array<int, areaTotal + 1> areaCount_{};
    GainState gainState_ = GainState::idle;
    float elapsed_ = 0, gainTime_ = 0;
};
