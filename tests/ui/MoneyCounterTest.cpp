/*
 * Reads the header's money back as text, with digits, unit pictures and currency mark separated by
 * blanks and the gold figure at the end. Sums are set in the save or added through game(), and the
 * script must then play on before the header is read. One test leaves the header aside and lays
 * out a MoneyRow on nodes of its own, to measure its edges.
 */
#include <regex>

#include <gmock/gmock.h>

#include "town/GameLanguage.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

using MoneyCounterTest = HudFixture;

// Plain digits can be compared here only while the sum stays below 10000; from there on the
// counter writes a unit.
TEST_F(MoneyCounterTest, IncomeArrivesInTheHeader) {
    launchWithShop(1);
    EXPECT_EQ(moneyFrame(), "6000 yen 0");
    play("wait 30");
    const std::string money = game().getMyMoney().toNumString();
    EXPECT_GT(std::stoi(money), 6000);
    EXPECT_EQ(moneyFrame(), money + " yen 0");
}

// Japanese and Chinese take groups of four digits, English groups of three, and a zero group is
// left out: 1000005 is 100|0005 or 1|000|005, so English shows just the 1. 888877776666 loses its
// lowest group, 6666. The sum of 41 digits is too large for the last unit and stands at 9999
// twice.
TEST_F(MoneyCounterTest, BigAmountsShowTheirTwoHighestGroupsInsideTheFrame) {
    const struct {
        std::string money, myriads, english;
    } cases[] = {
        {"0", "0", "0"},
        {"1000005", "100 unit_0 5", "1 en/unit_1"},
        {"12345678", "1234 unit_0 5678", "12 en/unit_1 345 en/unit_0"},
        {"888877776666", "8888 unit_1 7777 unit_0", "888 en/unit_2 877 en/unit_1"},
        {std::string(32, '7'), "7777 unit_6 7777 unit_5", "77 en/unit_9 777 en/unit_8"},
        {"1" + std::string(40, '0'), "9999 unit_6 9999 unit_5", "9999 en/unit_9 9999 en/unit_8"},
    };
    launchTown();
    for (const auto& [money, myriads, english] : cases) {
        play("set save_money " + money);
        for (int page = 0; page < 4; ++page) {
            setLanguage(page, false);
            game().addMoney(0, true, false);
            play("step");
            // The table names the units without their language, so the prefix of the current page
            // is put before both.
            const std::string inItsSigns = std::regex_replace(myriads, std::regex("unit"), getLanguageFile() + "unit") +
                                           (page == LanguagePage::japanese ? " yen" : " yuan");
            EXPECT_EQ(moneyFrame(), (page == LanguagePage::english ? english : inItsSigns) + " 0");

            float end = 45;  // of the coin on the frame
            auto parts = hud().header->money->children();
            // From left to right, a part may not begin before the end of the last one that takes
            // up room.
            std::ranges::sort(parts, {}, [](const auto& node) { return node->position.x; });
            for (const auto& part : parts) {
                if (!part->visible || part->size().w == 0) continue;
                EXPECT_GE(part->bounds().x, end - 0.01f) << money << " in language " << page;
                end = part->bounds().right();
            }
        }
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(MoneyCounterTest, ABadGimmickTurnsTheMoneyOfItsAreaBlue) {
    launchWithShop(1, "set bad_gicmmick_4 3; set save_money 120000");
    EXPECT_EQ(moneyFrame(), "12 unit_b_0 yen_blu 0");
    play("area 2");
    EXPECT_EQ(moneyFrame(), "12 unit_0 yen 0");
}

TEST_F(MoneyCounterTest, AChangePopsUpWithItsSignAndLeavesNothingBehind) {
    launchTown();
    const int nodes = hud().header->money->childCount();
    // 25000 is 2|5000 and 10300 is 1|0300, shown as 300. The header ends at 6000 + 25000 - 10300 =
    // 20700.
    game().addMoney(25000, true, true);
    play("step");
    EXPECT_EQ(moneyPopUp(), ".2 unit_r_0 5000");
    play("wait 1.3");
    game().addMoney(10300, false, true);
    play("step");
    EXPECT_EQ(moneyPopUp(), ".1 unit_b_0 300");
    EXPECT_EQ(moneyFrame(), "2 unit_0 700 yen 0");
    play("wait 1.3");
    EXPECT_EQ(hud().header->money->childCount(), nodes);
}

TEST_F(MoneyCounterTest, TheGoldFigureWaitsForItsFlyingPieces) {
    launchTown();
    game().addGold(10);
    hud().addGoldAnimation({568, 320}, 10);
    hud().addMoneyAnimation({568, 320});
    EXPECT_EQ(count("gold.png"), 10);
    EXPECT_GE(count("money.png"), 4);
    // The game has its gold at once, while the header says 0 after 0.9 seconds and 10 after 1.1.
    play("wait 0.9");
    EXPECT_EQ(moneyFrame(), "6000 yen 0");
    play("wait 0.2");
    EXPECT_EQ(moneyFrame(), "6000 yen 10");
    play("wait 0.6");
    EXPECT_EQ(count("gold.png") + count("money.png"), 0);
}

TEST_F(MoneyCounterTest, ARowIsAlignedByItsWidthAndEndsInOneCurrencyMark) {
    launchTown();
    const Ref<Node> parent = make<Node>();
    Node& place = *parent->add(make<Node>(), {200, 10});
    const MoneyRow row = MoneyRow::addTo(*parent, moneyStrip);
    // 12345 is 1|2345: five digits of 20 and a unit of 26 make 126. The row starts at 200, 137 or
    // 74.
    const float width = 5 * 20 + 26;
    for (auto [align, start] : {std::pair{MoneyAlign::left, 200.f},
                                {MoneyAlign::center, 200 - width / 2},
                                {MoneyAlign::right, 200 - width}}) {
        EXPECT_EQ(setTrillionImg(row, 12345, place, {.digitWidth = 20, .align = align}), width);
        EXPECT_EQ(row.labels[0]->position, Vec2(start, 10));
        EXPECT_EQ(row.labels[1]->bounds().right(), start + width);
    }

    const MoneyStyle marked{.digitWidth = 20, .align = MoneyAlign::left, .currencyMark = true};
    // The place is used twice because the second call must not leave a second mark behind. The
    // mark begins at 126 + 3 = 129.
    setTrillionImg(row, 7, place, marked);
    const float withMark = setTrillionImg(row, 12345, place, marked);
    ASSERT_EQ(place.childCount(), 1);
    EXPECT_FLOAT_EQ(place.children()[0]->bounds().x, width + 3);
    EXPECT_FLOAT_EQ(place.children()[0]->bounds().right(), withMark);
}

}  // namespace
