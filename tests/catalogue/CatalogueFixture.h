#pragma once

#include "engine/widget/TableView.h"
#include "map/MapFixture.h"
#include "support/TownFixture.h"

// A new player's game with an empty first area, and the ways to its catalogue.
class CatalogueFixture : public MapFixture {
protected:
    static constexpr int freeTile = 27;

    CatalogueFixture() { clearArea(); }

    void restartWithEverything(int shopLevel = 1);  // owned, at the highest rank
    static void setMoney(const TrillionNumber& amount) { game().wallet.money = amount; }

    void open(int menu, int tile = freeTile);  // a BuildMenu, by way of the tile's menu
    void close();                              // and the tile's menu too
    void change(const std::string& button);    // a tab, view or box; waits until the next one is let through
    bool isOpen() { return count("UI/frame_operaton.png") > 0; }

    static engine::TableView& list();
    static float offset() { return list().offset().x; }
    void turnWheel(float notches);

    static engine::Node* cardOf(Item item);  // at full size; null while it is out of view
    void scrollTo(Item item);
    std::string partOf(Item item, std::string_view pictureStart);  // its middle, as a command takes it
    std::string buttonOf(Item item);                               // the same for the wide one at the bottom
    static bool isCovered(Item item);
};
