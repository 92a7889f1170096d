/*
 * Checks what shops cost, earn and take to level up. A few exact figures come first; then
 * PlainShop works the numbers out again from the shop tables and compares them, digit for digit,
 * with what a Shop record answers. Plain cuts each product group by group, because the group size
 * follows the language and decides which digits are lost. The last tests cover bonuses across a
 * restart and the way from an id and an area to a slot.
 */
#include <cmath>

#include "engine/core/Format.h"
#include "missions/ShopMissions.h"
#include "support/TownFixture.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/tables/AreaTables.h"
#include "town/tables/ShopTables.h"

using namespace BuildType;
using namespace items;

namespace {

using ShopPricesTest = TownFixture;

TEST_F(ShopPricesTest, TheFirstShop) {
    startInEmpty(4);
    for (int price : {1000, 2400, 3600, 5400}) {
        EXPECT_EQ(getBuildPrice(shop, 0), price);
        placeAnywhere(ramenShop);
    }
    for (auto [level, price] : {std::pair{1, 200}, {2, 272}, {100, 19'288}, {101, 24'542}}) {
        raiseShop(ramenShop.number, level);
        EXPECT_EQ(getLvupPrice(ramenShop.number), price);
    }
}

// The same figures a second time, in a machine's whole numbers that are cut off where the game's are.
struct Plain {
    __int128 value;
    int base;

    Plain operator+(Plain other) const { return {value + other.value, base}; }
    Plain operator*(float factor) const {
        const auto cut = [&](__int128 group) { return int64_t(std::min<double>(float(group) * factor, INT32_MAX)); };
        __int128 product = 0;
        for (__int128 unit = 1; unit <= value; unit *= base) {
            const __int128 group = value / unit % base, above = value / unit / base % base;
            // A group also takes in the fraction that the group above it loses. With base 10,000,
            // 16228 * 1.5 gives 9342 + 5000 in the low group and 1 in the next: 14342 + 10000 =
            // 24342.
            product += (cut(group) + cut(above * base) % base) * unit;
        }
        return {product, base};
    }
    std::string text() const {
        const char last = char('0' + int(value % 10));
        return value < 10 ? std::string(1, last) : Plain{value / 10, base}.text() + last;
    }
};

struct PlainShop {
    Plain value, build, levelUp;
    double seconds = 2.5;

    PlainShop(ShopKind kind, int id, int base) : value{10, base} {
        const bool ofArea = kind == ShopKind::area;
        const int b = ofArea ? 2 * AREA_ORDER[id / 2] - (id % 2 ? 1 : 2) : 0;
        int steps = id;
        // Whole halves put b and b + 1 of a pair on the same step: 0 to 5 give 1, 4 and 7, then 6
        // and 7 give 9, and 8 and 9 give 10.
        if (ofArea) steps = b > 5 ? b / 2 + 6 : 3 * (b / 2) + 1;
        if (kind == ShopKind::pearl) steps = PEARL_SHOP_DATA[id].steps;
        if (kind == ShopKind::newCommon) steps = NEW_COMMON_SHOP_DATA[id].steps;

        for (int i = 0; i < steps; ++i) {
            value = value * SHOP_DIF[i];
            seconds += (100 * SHOP_CP[i + 1] - 1) * (ofArea ? 1 : 2);
        }
        if (ofArea) value = value * (b % 2 ? 6.5f : 3);
        if (ofArea) seconds += id % 2 ? 1.4 : 0.7;
        if (kind == ShopKind::newCommon) value = value * 1.1f;
        if (kind == ShopKind::newCommon) seconds += 0.1;
        build = value * (ofArea ? 58.823524f : 1 / SHOP_CP[steps]);
        levelUp = build * 0.2f * (steps >= 8 ? 5 : 1);

        // Must follow build and levelUp: the first shop earns 10 * 4 = 40, while both its prices
        // still rest on 10.
        if (kind == ShopKind::common && id == 0) value = value * 4;
        if (!ofArea || id < 18) return;
        build = build * (id < 20 ? 5 : 50);
        levelUp = levelUp * (id < 20 ? 5 : 50);
        value = value * (id < 20 ? 3 : 6);
    }

    // Each level's share is cut before it is added. The first shop at level 1 earns 40 + 4 = 44,
    // as 40 * 0.101 is 4.04.
    Plain gain(int level) const {
        Plain sum = value;
        for (int i = 1; i <= level; ++i)
            sum = sum + value * float(std::pow(1.0099999904632568, i) * 0.10000000149011612);
        return sum;
    }

    Plain levelUpFrom(int level) const {
        const float x = float(std::pow(1.0099999904632568, level - 1) * (level - 1) * 0.30000001192092896);
        // The two factors are cut one after the other. From level 2 at 200: 200 * 0.303 is cut to
        // 60, 60 * 1.2 gives 72, hence the 272 in the first test.
        return levelUp + levelUp * x * (level <= 100 ? 1.2f : 1.5f);
    }
};

TEST_F(ShopPricesTest, AllShopsAgreeWithPlainArithmeticInBothStyles) {
    finishTutorials();
    const std::pair<ShopKind, int> kinds[] = {{ShopKind::common, 18},
                                              {ShopKind::area, 24},
                                              {ShopKind::pearl, pearlShopCount},
                                              {ShopKind::newCommon, newShopCount}};
    const auto compare = [&](ShopKind kind, int id, int base) {
        const PlainShop plain(kind, id, base);
        for (int level : {1, 2, 3, 50, 99, 100, 101, 300, 499, 500}) {
            SCOPED_TRACE(engine::fillIn("kind %d, shop %d, level %d, base %d", int(kind), id, level, base));
            // The record is never handed its level, so it has to find it in the save data; write
            // it first.
            services->data.saveData(engine::fillIn("lv_%d_%d", int(kind), id), level);
            Shop record(kind, id);
            for (int copy = 0; copy < 3; ++copy) record.addShop(true, 1 + copy);
            ASSERT_EQ(record.getGain().toNumString(), plain.gain(level).text());
            ASSERT_EQ(record.getLvupPrice(-1).toNumString(), plain.levelUpFrom(level).text());
            // 4.5 belongs to three standing copies: (1000 + 200) * 4.5 is the 5400 of the first
            // test. The lower bound of 1 keeps level 1 from asking for a step from level 0, where
            // the share would turn negative.
            ASSERT_EQ(record.getBuildPrice().toNumString(),
                      ((plain.build + plain.levelUpFrom(std::max(level - 1, 1))) * 4.5f).text());
            ASSERT_NEAR(record.getGainTime(), plain.seconds, 1e-4);
        }
    };
    // The base has to match the page, since the game cuts its groups at other digits in each.
    for (auto [page, base] : {std::pair{LanguagePage::japanese, 10'000}, {LanguagePage::english, 1000}}) {
        setLanguage(page, false);
        for (auto [kind, count] : kinds) {
            for (int id = 0; id < count; ++id) compare(kind, id, base);
        }
    }
}

TEST_F(ShopPricesTest, ProductsAndMissionsRaiseTheGainAndOutliveARestart) {
    startInEmpty(4);
    placeAnywhere(ramenShop);
    raiseShop(ramenShop.number, 100);
    const TrillionNumber plain = shops().getGain(ramenShop.number);
    EXPECT_EQ(getShopIncreaseGain(ramenShop.number, 1), plain * 0.3f);
    for (int product = 0; product < 3; ++product) shops().unlockProduct(ramenShop.number);
    shopMissionFinish(0, ShopMissionStep::takeOn);
    resetShopExtra(ramenShop.number, 1);
    unlockShopExtra(ramenShop.number);

    // The second pass runs after a restart, so it sees only bonuses that were saved.
    for (int run = 0; run < 2; ++run) {
        EXPECT_EQ(shops().getGain(ramenShop.number), plain * 2.7f);
        EXPECT_EQ(getShopIncreaseGain(ramenShop.number, 3), plain * 0.7f);
        EXPECT_FLOAT_EQ(getShopGainTime(ramenShop.number), 1.75f);
        restart();
    }
}

TEST_F(ShopPricesTest, IdsFindTheirRecords) {
    // Slots 0 to 17 are the common shops. Each area but the island, 10, then has two, both known
    // as 18 and 19: 19 in area 9 is 18 + 2 * 8 + 1 = 35. Pearl shops start at 42, so 1005 is 47,
    // and the new common ones follow them.
    const int cases[][3] = {{7, 10, 7},   {18, 1, 18},  {19, 9, 35},   {18, 10, -1},
                            {18, 11, 36}, {19, 13, 41}, {1005, 4, 47}, {2003, 4, 45 + pearlShopCount},
                            {-1, 4, -1}};
    for (const auto& [id, area, slot] : cases)
        EXPECT_EQ(ShopManager::getArrayShopOrder(id, area), slot) << id << " " << area;
    for (const int id : unknownShops) EXPECT_EQ(ShopManager::getArrayShopOrder(id, 4), -1) << id;

    startInEmpty(pearlIsland);
    lvup(firstAreaShop.number);
    EXPECT_EQ(getShopLv(firstAreaShop.number), 0);
    EXPECT_EQ(getBuildPrice(shop, 18), 0);
}

}  // namespace
