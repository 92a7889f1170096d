// What a player can come by in the end, with no server, no ads and no season.

#include <gmock/gmock.h>

#include "catalogue/CategoryTicks.h"
#include "catalogue/Rows.h"
#include "foundation/SaveKeys.h"
#include "missions/Draws.h"
#include "missions/MaterialShop.h"
#include "missions/ShopMissions.h"
#include "support/TownFixture.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"
#include "town/tables/ShopTables.h"
#include "ui/combine/RecipeFrame.h"

using namespace BuildType;
using namespace items;
using testing::IsEmpty;
using testing::UnorderedElementsAreArray;

namespace {

constexpr Item river = straightRiver;

// The purses are filled beforehand, for they never stop filling: gold by lucky visitors, the balloon's gift and the
// day's board, tickets by the wheel, pearls by the shells. All else is won by the rules, and only from what the
// catalogue, the material shop and the list of recipes show. WholeGameTest.cpp shows the way to the last rank.
class Reach : public TownFixture {
protected:
    Reach() {
        clock.set(1'798'243'200);  // 26 December 2026
        finishTutorials();
        setTownLevel(maxTownLevel);
        endTutor(TutorialId::pearlIsland);
        game().addGold(1'000'000);
        game().addTicket(1'000'000);
        game().addPearl(1'000'000);
        services->data.saveData(saveKey::videosSeen, 50);  // the gifts that stand in for videos count
    }

    static bool isOnOffer(Item item) {
        if (item.type == shop) return isIn(item, shopRows(0)) && !isShopLocked(item.number);
        if (item.type == facility) return isIn(item, facilityRows(false));
        return std::ranges::any_of(materialTypes,
                                   [&](int tab) { return isIn(item, materialRows({CategoryTicks(tab)})); });
    }

    static bool isPaved(int tile) {
        return std::ranges::any_of(game().builds, [&](const Build& b) { return b.isFlat() && b.covers(tile, true); });
    }

    bool build(Item item) {
        if (!isOnOffer(item) || (item.type == shop && game().isOverTile(item.number))) return false;
        for (int tile = 0; tile < Grid(game().nowArea).tileCount(); ++tile) {
            if (item.type == ground && isPaved(tile)) continue;
            if (place(item, tile) || place(item, tile, true)) return true;
        }
        return isOnlyRiverMaterial(item.type, item.number) && build(river) && build(item);
    }

    void buildTheShopsOfEveryArea() {
        for (int area = 1; area <= areaTotal; ++area) {
            if (area == pearlIsland) continue;
            startInEmpty(area);
            EXPECT_TRUE(build({shop, firstAreaShop.number}) && build({shop, secondAreaShop.number})) << "area " << area;
        }
    }

    void buildEachCommonShopToUnlockTheNext() {
        startInEmpty(1);
        for (int flowers = 0; flowers < 10; ++flowers) build(roundFlowerBed);
        for (int id = 0; id < commonShopCount; ++id) {
            if (id == 14) startInEmpty(11);
            if (id == 17) startInEmpty(6);
            for (int copy = 0; copy < UNLOCK_SHOPLV[id].count; ++copy) ASSERT_TRUE(build({shop, id})) << id;
            raiseShop(id, maxShopLevel);
        }
        for (const NewCommonShop& row : NEW_COMMON_SHOP_DATA) {
            ASSERT_TRUE(build({shop, row.shop})) << row.shop;
            raiseShop(row.shop, maxShopLevel);
        }
    }

    void goShopping() {
        for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) shopMissionFinish(n, ShopMissionStep::takeOn);
        for (const int type : materialTypes) {
            for (const MaterialOffer& offer : materialOffers(type))
                EXPECT_TRUE(canBuyLockedMaterial(type, offer.row(), true));
        }
        for (const LotteryMachine& machine : lotteryMachines()) {
            while (gachaSPItem(machine.group) >= 0) continue;
        }
    }

    // In any order that the island has room for: some ingredients stand on others.
    bool layOut(const Recipe& recipe) {
        std::vector<Item> items;
        for (const Ingredient& need : recipe.needs) items.insert(items.end(), need.count, need.item);
        if (!std::ranges::all_of(items, isOnOffer)) return false;
        std::ranges::sort(items);
        do {
            game().resetStage(pearlIsland);
            if (std::ranges::all_of(items, [&](Item item) { return build(item); })) return true;
        } while (std::ranges::next_permutation(items).found);
        return false;
    }

    bool combine(ListedRecipe listed) {
        if (!layOut(listed.recipe()) || !game().canCombine(listed.kind, listed.index)) return false;
        game().combine(listed.kind, listed.index);
        const Item product = listed.product();
        EXPECT_TRUE(isOnOffer(product)) << testing::PrintToString(product);
        if (product.type != shop) return true;
        startInEmpty(12);
        EXPECT_TRUE(build(product)) << product.number;
        raiseShop(product.number, maxShopLevel);
        game().changeArea(pearlIsland);
        return true;
    }

    // Answers what is listed, and cannot be made.
    std::vector<Item> combineAll() {
        game().changeArea(pearlIsland);
        std::vector<Item> left;
        for (bool anyMade = true; std::exchange(anyMade, false);) {
            left.clear();
            for (const int kind : {RecipeKind::shop, RecipeKind::facility, RecipeKind::material}) {
                for (const ListedRecipe listed : listRecipes(kind))
                    combine(listed) ? void(anyMade = true) : left.push_back(listed.product());
            }
        }
        return left;
    }
};

TEST_F(Reach, EveryShopAndRecipeButTheGiftsOfSeasons) {
    buildTheShopsOfEveryArea();
    buildEachCommonShopToUnlockTheNext();
    goShopping();
    EXPECT_THAT(combineAll(), IsEmpty());

    // The calendars give these recipes, but for that of the New Year's fortune (1033) and the ghost book's (1040).
    std::vector<int> neverBuilt;
    std::ranges::copy_if(allShopIds, std::back_inserter(neverBuilt),
                         [](int id) { return !isAreaShop(id) && getShopLv(id) == 0; });
    EXPECT_THAT(neverBuilt, UnorderedElementsAreArray({1030, 1031, 1032, 1033, 1035, 1036, 1037, 1038, 1039, 1040}));
    for (const MaterialRecipe& row : PEARL_MATERIAL_DATA)
        EXPECT_TRUE(isOnOffer(row.item)) << testing::PrintToString(row.item);
    for (int number = 0; number < facilityCount; ++number)
        EXPECT_EQ(isOnOffer({facility, number}), number != 8 && number != 9) << number;  // gifts of calendars
}

}  // namespace
