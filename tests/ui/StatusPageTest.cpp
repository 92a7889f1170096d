/*
 * Opens the town's status page at chosen levels and checks its goals, its bar and its notice of a
 * new area, and that many visits leave no nodes or picture sheets behind. The fixture writes the
 * level straight into the progress and derives the rest from it before it taps the page open.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/sprite/Bar.h"
#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "kit/MoneyText.h"
#include "map/MainLayer.h"
#include "town/GameLanguage.h"
#include "town/tables/RankTables.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

class StatusPageTest : public HudFixture {
protected:
    void openAt(int level) {
        game().progress.townLv = level;
        // Has to follow the level, from which the number of open areas is worked out; the target
        // is set last, once both are in place.
        game().progress.openAreaCount = game().progress.areasOfLevel();
        game().setTarget();
        play("tap user_girl.png; wait 0.3");
    }
    void close() { play("tap btn_close.png; wait 0.3"); }
    int linesSaying(int toGo) { return count(fillIn("%s %d%%", LocalizedString("NEXT_LV_TEXT"), toGo)); }
    static float bar() { return static_cast<Bar*>(visibleNodes("soundbar.png").at(0))->percent(); }
};

TEST_F(StatusPageTest, ItFollowsTheTownButMoneyAloneDoesNotFillTheBar) {
    launchTown();
    openAt(0);
    EXPECT_EQ(linesSaying(100), 1);
    EXPECT_EQ(count("missing_plist/crear_stamp.png"), 0);
    // The money goal is met in full and gets its stamp, but the bar stops at 99 with 1 percent to
    // go.
    game().progress.newestAreaMoney = game().progress.targetMoney;
    play("step 2");
    EXPECT_EQ(linesSaying(1), 1);
    EXPECT_EQ(bar(), 99);
    EXPECT_EQ(count("missing_plist/crear_stamp.png"), 1);
}

TEST_F(StatusPageTest, EachRankShowsWhatItAsksFor) {
    launchTown();
    const auto missions = [&](int towns) {
        // The table is read from index 0 and its tenth entry serves all later towns: level 18
        // gives town 10 and index 9, level 20 gives town 11 and index 9 again.
        return count(fillIn(LocalizedString("STATUS_PAGE_TEXT", {0}), AREA_TARGET_MISSION[std::min(towns, 10) - 1]));
    };
    for (int level = 0; level <= maxTownLevel; ++level) {
        openAt(level);
        // Even levels up to 14 and level 18 ask for missions; 16 and the odd ones do not.
        EXPECT_EQ(missions(level / 2 + 1), isIn(level, std::vector{0, 2, 4, 6, 8, 10, 12, 14, 18})) << level;
        EXPECT_EQ(count("soundbar.png"), level < maxTownLevel);
        const bool opensArea = isIn(level, std::vector{1, 3, 5, 7, 9, 11, 13, 15, 17, 19, 21});
        EXPECT_EQ(count(inLanguage("new_area_open_notice.png")), opensArea) << level;
        close();
    }
    setLanguage(LanguagePage::english, false);
    openAt(17);
    const TrillionNumber target(std::string_view("3909150000000000000000000"));
    EXPECT_EQ(count(fillIn(LocalizedString("STATUS_PAGE_TEXT", {2}), moneyText(target))), 1);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

int nodesUnder(const Node& node) {
    int total = 1;
    for (const Ref<Node>& child : node.children()) total += nodesUnder(*child);
    return total;
}

TEST_F(StatusPageTest, AHundredVisitsLeaveNothingBehind) {
    launchTown();
    play("wait 1");
    // The map's nodes are left out, so only what the pages add to the rest of the HUD is compared.
    const auto holdings = [] {
        return std::pair{nodesUnder(hud()) - nodesUnder(*hud().mainLayer), Pictures::get().sheets().size()};
    };
    const auto before = holdings();
    for (int visit = 0; visit < 100; ++visit) play("tap user_girl.png; wait 0.22; tap btn_close.png; wait 0.22");
    EXPECT_EQ(holdings(), before);
}

}  // namespace
