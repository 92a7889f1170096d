#pragma once

#include <memory>
#include <ostream>

#include "support/ServicesFixture.h"
#include "town/Town.h"

// Ids past the last shop of each kind: saves and calls may hold them, and no shop answers to them.
inline constexpr int unknownShops[] = {secondAreaShop.number + 1, firstPearlShop + pearlShopCount,
                                       firstNewShop + newShopCount};

// The rules of the town on a fresh save, as at the first start: tutorials open, ruins in area 4, no screens.
class TownFixture : public ServicesFixture {
protected:
    TownFixture();
    ~TownFixture() override;

    static GameManager& game() { return GameManager::get(); }
    static ShopManager& shops() { return ShopManager::get(); }

    // Another run on the same save. Tests that want shop levels back finish the tutorials first.
    void restart();  // keeps all that was written
    void crash();    // loses what was written since the last frame

    void finishTutorials();        // the first two
    void startInEmpty(int area);   // tutorials done, that area on show with nothing in it
    void setTownLevel(int level);  // by way of the save and a restart
    void setSeason(int eventId);   // without a word from the server

    void giveMoney(const TrillionNumber& amount);  // it does not count as earned
    void giveMoney(const char* digits) { giveMoney(TrillionNumber(digits)); }
    void raiseShop(int shop, int level);  // through every level-up, at no cost to the player

    // Takes the item in hand and holds its anchor over that tile; false when that is off the board.
    bool hold(Item item, int tile, bool turned = false);
    // Builds it as the player does, but at no cost; false when the rules refuse the place.
    bool place(Item item, int tile, bool turned = false);
    int placeAnywhere(Item item);  // answers the tile, or -1

    // The frames of the rules alone, with the clock moving along.
    void play(double seconds, float dt = float(frameSeconds));

    std::vector<int> takeNews();  // as a ticker would that is done with each at once

private:
    void startTown();

    std::unique_ptr<Town> town_;
};

void PrintTo(const TrillionNumber& number, std::ostream* out);
void PrintTo(const Item& item, std::ostream* out);
