#pragma once

#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "support/Pupil.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "ui/UILayer.h"

// A new player's game, standing in the first area.
class MapFixture : public Pupil {
protected:
    static constexpr Item ramenShop = items::ramenShop;

    MapFixture() { enterTown(); }

    static MainLayer& layer() { return *hud().mainLayer; }
    static AreaMap& map() { return layer().map(); }

    void enterTown(std::string_view options = "");
    void clearArea();
    void put(Item item, int tile, bool turned = false);  // at no cost, and shown

    static std::string at(int tile);  // its centre on the screen, as a command takes it
    void tapTile(int tile);           // and waits for the menu
    void dragTile(int from, int to);
    void press(const std::string& button);  // and waits for what closes
    void pressLocked(const std::string& button);
    void choose(Item item, int tile);  // as from the catalogue, opened on that tile

    static int money() { return std::stoi(game().getMyMoney().toNumString()); }
    static std::vector<int> tilesOf(Item item);
    static engine::Sprite& spriteOf(int index) { return *map().buildings.find(index)->body; }
};
