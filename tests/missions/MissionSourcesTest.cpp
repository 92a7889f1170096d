// The counting missions that the town's own operations advance. Placements and draws have tests of their own.
#include <functional>
#include <set>

#include "missions/MissionsFixture.h"

#include "missions/LoginGifts.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/Tutorials.h"

using namespace BuildType;
using namespace items;

namespace {

// Names the missions that a single operation sets going, by comparing the counters before and
// after it. A test thereby also fails if the operation advances a mission it should not touch.
class MissionSources : public MissionsFixture {
protected:
    using Names = std::set<std::string>;

    static Names reached() {
        const Missions& missions = game().missions;
        Names names;
        for (int id = 0; id < 125; ++id) {
            // Regular and newer missions count as reached above zero, but a hidden one already at
            // zero, since that is its value when just opened. The shorter lists stop at 8 and 64.
            if (missions.regular[id] > 0) names.insert(engine::fillIn("%d", id));
            if (id < 8 && missions.newer[id] > 0) names.insert(engine::fillIn("new %d", id));
            if (id < 64 && missions.hidden[id] >= 0) names.insert(engine::fillIn("hidden %d", id));
        }
        return names;
    }

    static Names reachedBy(const std::function<void()>& play) {
        const Names before = reached();
        play();
        Names names = reached();
        // What was reached before is removed, so a mission is reported just the first time.
        // Raising the shop from 99 to 499 thus gives 4 alone, without 3.
        std::erase_if(names, [&](const std::string& name) { return before.contains(name); });
        return names;
    }
};

TEST_F(MissionSources, ShopLevelsPurchasesAndCombinations) {
    EXPECT_EQ(reachedBy([&] { raiseShop(bakery.number, 99); }), (Names{"3"}));
    EXPECT_EQ(reachedBy([&] { raiseShop(bakery.number, 499); }), (Names{"4"}));
    EXPECT_EQ(reachedBy([&] { raiseShop(bakery.number, 500); }), (Names{"5", "new 3"}));

    // Tickets and gold are handed out in a step of their own, which must reach nothing. The later
    // steps then show the effect of spending them.
    EXPECT_EQ(reachedBy([] { game().addTicket(5), game().addGold(1000); }), Names{});
    EXPECT_EQ(reachedBy([] { game().addTicket(-1); }), (Names{"98"}));
    EXPECT_EQ(reachedBy([] { canBuyLockedMaterial(ground, 0, true); }), (Names{"92"}));
    // Reached means begun, not complete, so one gift of pearls sets four missions going at once.
    EXPECT_EQ(reachedBy([] { game().addPearl(100); }), (Names{"87", "88", "89", "90"}));

    // The two bakeries are placed outside the measured step, so missions for placing do not mix
    // with those for combining.
    for (int copy = 0; copy < 2; ++copy) placeAnywhere(bakery);
    EXPECT_EQ(reachedBy([] { game().combine(RecipeKind::shop, 0); }), (Names{"85", "91"}));
}

TEST_F(MissionSources, EveryPowerOfTenEarned) {
    TrillionNumber total = 100'000;
    for (const int id : {63, 64, 65, 66, 67, 68, 69, 70, 71, 72, 73, 74, 75, 76, 77, 94, 95, 96, 97}) {
        // Brings the sum earned to one below the next power of ten: 99,999 in the first pass. The
        // single coin that follows makes it 100,000 and must reach just mission 63. The nineteenth
        // id is tested at 10 to the 23rd.
        game().addMoney(total - 1 - loadAmount("all_money"), true, false);
        EXPECT_EQ(reachedBy([] { game().addMoney(1, true, false); }), Names{std::to_string(id)});
        total *= 10;
    }
}

TEST_F(MissionSources, APaymentSavesTheSumsAloneWhileRewardsWait) {
    const auto entries = [] { return engine::Store::get().entries().members(); };
    // Passes several of the earning targets and leaves their rewards unclaimed. The next payment
    // must still write just the three sums.
    game().addMoney(10'000'000, true, false);
    const engine::Value::Members before = entries();
    game().addMoney(1, true, false);
    Names changed;
    // Whole entries are compared, name and value together, so an entry whose value changed also
    // counts.
    for (const auto& entry : entries())
        if (std::ranges::count(before, entry) == 0) changed.insert(entry.first);
    EXPECT_EQ(changed, (Names{"all_money", "newest_area_money", "save_money"}));
}

TEST_F(MissionSources, EachNewTown) {
    const Names ofTowns[] = {{"54", "56"},           {"60"},    {"62"}, {"58"}, {"57"}, {"61"}, {"59"}, {"55"},
                             {"hidden 10", "new 6"}, {"new 7"}, {}};
    // Raises the town twice before nextTown(). The area is looked up afterwards, because
    // openAreaCount has to include the new one, and isFirstEnter() then registers the arrival.
    const auto moveOn = [] {
        game().townLvup();
        game().townLvup();
        game().nextTown();
        game().changeArea(areaOpenedAs(game().progress.openAreaCount));
        isFirstEnter(game().nowArea);
    };
    // The table runs in order of opening, and the same game carries on from row to row. The last
    // row expects that one more move reaches nothing.
    for (const Names& expected : ofTowns) EXPECT_EQ(reachedBy(moveOn), expected) << "area " << game().nowArea;
}

TEST_F(MissionSources, SetsThatGatherAndSeasonsThatBegin) {
    const struct {
        int event;
        Item item;
        int copies;
        const char* mission;
    } cases[] = {{SeasonEventId::none, dragonFloor, 5, "hidden 44"},
                 {SeasonEventId::halloween2021, graveyardSoil, 5, "hidden 31"},
                 {SeasonEventId::christmas2021, snowyGround, 1, "hidden 36"}};
    for (const auto& [event, item, copies, mission] : cases) {
        // Clears the stage before the season changes, so that items from the case before do not
        // add to this one.
        game().resetStage(-1);
        setSeason(event);
        for (int tile = 0; tile < copies; ++tile) {
            // Checked before each placement: with four floors the mission must still be closed,
            // and the fifth opens it. The snowy ground needs a single tile.
            EXPECT_FALSE(reached().contains(mission)) << mission;
            ASSERT_TRUE(place(item, tile));
        }
        EXPECT_TRUE(reached().contains(mission)) << mission;
    }
    EXPECT_TRUE(reached().contains("hidden 48"));
    EXPECT_EQ(reachedBy([] { getSpLogin(18, 10); }), (Names{"hidden 49"}));
}

}  // namespace
