#pragma once

#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/store/Store.h"
#include "foundation/DataManager.h"
#include "support/TownFixture.h"
#include "town/Layout.h"

// A town whose first missions are open, with nothing in its area.
class MissionsFixture : public TownFixture {
protected:
    MissionsFixture() { startInEmpty(firstArea); }

    static std::string saved(std::string_view key) { return DataManager::get().loadData(key, ""); }

    // Without the level-ups on the way and what they open. It counts from the next load.
    static void saveShopLevel(int id, int level, int area = firstArea) {
        const int slot = ShopManager::getArrayShopOrder(id, area);
        const int firstSlots[] = {0, firstAreaSlot, firstPearlSlot, firstNewSlot};
        const auto kind = std::ranges::upper_bound(firstSlots, slot) - firstSlots - 1;
        DataManager::get().saveData(engine::fillIn("lv_%d_%d", kind, slot - firstSlots[kind]), level);
    }

    static void emptyTheStore() {
        engine::Store& store = engine::Store::get();
        const engine::Value entries = store.entries();
        for (const auto& [key, value] : entries.members()) store.erase(key);
    }

    static void forgetEverything() {
        emptyTheStore();
        game().eventId = SeasonEventId::none;
        game().initData();
    }

    static void move(int from, int to) {
        game().getTouchBuild(from, true, false);
        game().setBuildingLocation(to, true);
        EXPECT_TRUE(game().canBuild());
        game().cancelBuilding();
    }
};
