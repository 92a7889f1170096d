#pragma once

#include "app/Hands.h"
#include "foundation/TrillionNumber.h"
#include "town/Area.h"
#include "town/Item.h"

// Plays with fingers and patience. It reads the rules to know what it wants, but changes nothing by them.
// Each verb saves up what it needs, sits through whatever comes between, and ends in the plain town.
class Player : public Hands {
protected:
    void watchTheOpening();
    void build(Item item, int copies = 1);  // so many more, in the area on show
    void raise(int shop, int level);        // to that level at least
    void travelTo(int area);
    void earnRank(int level);
    void claimRewards();
    void pickPearls(int count);
    void combineShop(int shop);

private:
    // Tries again after an interruption, or when a try has brought it only a part of the way.
    void until(const std::function<bool()>& done, const std::string& what, const std::function<void()>& attempt);
    void goHome();
    void useCommonSense();

    void earnUntil(const std::function<bool()>& enough);
    void saveUp(const TrillionNumber& money);
    void saveUpGold(int gold);
    void tidyTheScreen();
    void chaseTroubleAway();

    void pressInFan(const std::string& picture);
    void tapRoomFor(Item item);
    void takeFromCatalogue(Item item);
    void claimMiniMissions();
    void claimAchievements();
    void claimTownMissions();

    int area_ = firstArea;  // where the player means to be
};
