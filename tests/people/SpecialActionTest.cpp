/*
 * Takes figures of the crowd through their special actions on an emptied map and checks when an
 * action begins, how long it lasts and what it leaves behind. start() forces an action on a
 * figure, while the tests around findActionSpot() and stand() check that the figure would come to
 * it unaided. Both rest on the same layout: figures mostly begin on tile 19 and items stand on
 * tile 27, one row of eight further on. Time passes through live(), whose result above 0 means
 * that its condition came true in time.
 */
#include "driver/Builder.h"
#include "engine/core/Format.h"
#include "map/crowd/ActionSpots.h"
#include "people/PeopleFixture.h"
#include "people/tables/Poses.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"
#include "town/TakenPlaces.h"

using namespace engine;
using namespace items;
using namespace figures;

namespace {

class SpecialActionTest : public PeopleFixture {
protected:
    static constexpr int home = 19;
    static constexpr Item bench = woodenParkBench;

    SpecialActionTest() {
        clearArea();
        crowd().clear();
    }

    // Skips the search for a spot. An action tied to an item gets a spot on tile 27, whether or
    // not an item stands there. Actions listed in SP_ACTION_WITH_WALK stay pending while the
    // figure walks off, and the others begin at once through spAction().
    static People& start(SpecialAction id) {
        People& figure = addWalker({id.isAnimal, id.kind}, home);
        figure.actionType = id.action;
        figure.visible = false;  // the crowd leaves it alone
        if (isAtItem(id)) figure.setSpAction({id.action, crowd().streets.standingPoint(27), 8, 1, false, 2, 27});
        figure.actionPending = isIn(id, SP_ACTION_WITH_WALK);
        figure.actionPending ? figure.moveTo(figure.homePos + Vec2{190, -90}, 11, Direction::previousRow, 1, true)
                             : figure.spAction();
        return figure;
    }
};

TEST_F(SpecialActionTest, EachOneIsSeenAndEndsWithTheFigureBackInItsPlace) {
    std::vector<SpecialAction> all = {{curiousPlantScientist, 0}};
    for (const SpecialActionCondition& row : SP_ACTION_CONDITION) all.push_back(row.id);
    // Walks the kind numbers from the first cat to the last inclusive, so the cats between them
    // must keep consecutive numbers. Their action is -1.
    for (int cat = silverVineBlackCat.kind; cat <= cafeWaiterCat.kind; ++cat) all.push_back({true, cat, -1});
    for (const SpecialAction& id : all) {
        SCOPED_TRACE(fillIn("%s %d, action %d", id.isAnimal ? "animal" : "person", id.kind, id.action));
        People& figure = start(id);
        // The action number alone is not enough, since a figure may carry it while still standing.
        // It must also have left the standing activity.
        const auto plays = [&] {
            return figure.playedAction == id.action && figure.activity != People::Activity::standing;
        };
        EXPECT_GT(live(10, plays), 0);
        EXPECT_GT(live(120, [&] { return figure.ready; }), 0);
        EXPECT_EQ(getActionPeopleTile(27), 0);
        // Figures in the water and those from hopscotchGirl to retroFather may end elsewhere. The
        // others must be back within a distance of 1 from homePos.
        const bool walksOnFromThere = figure.inWater || figure.is(hopscotchGirl.to(retroFather));
        EXPECT_TRUE(walksOnFromThere || (figure.body->position - figure.homePos).length() < 1);
        // Ends the life of this figure before the next one starts on the same tile, so the
        // reference must not be used after this.
        crowd().clear();
    }
    EXPECT_EQ(missing(), std::vector<std::string>{});
}

TEST_F(SpecialActionTest, WhoIsHemmedInPlaysOnItsTileForAnHour) {
    // Trees on the four neighbouring tiles leave no way out of the home tile.
    for (const int direction : {0, 1, 2, 3}) put(broadOakTree, crowd().streets.step(home, direction));
    crowd().clear();
    for (const SpecialActionCondition& row : SP_ACTION_CONDITION) {
        if (row.leastItems == SpecialActionCondition::anywhere)
            addWalker({row.id.isAnimal, row.id.kind}, home).ready = true;
    }
    const Vec2 middle = crowd().streets.standingPoint(home);
    // No condition is given that could end the run early, so the whole hour passes before the
    // distances are measured.
    live(3600, {}, 0.5);
    for (const People* figure : crowd().walkers)
        EXPECT_LT((figure->body->position - middle).length(), tileSize.h) << figure->kind;
}

TEST_F(SpecialActionTest, EachOneComesAboutByItselfOrAtOneOfItsItems) {
    // Unlike start(), nothing here assigns the action. The figure has to arrive at it through
    // addWalker() and stand(false).
    const auto comesAnywhere = [](SpecialAction id) {
        game().counts.specialTileCount = 1;
        People& figure = addWalker({id.isAnimal, id.kind}, home);
        figure.stand(false);
        return figure.actionType == id.action;
    };
    // Lays the least number of copies on neighbouring tiles, so a row that needs two gets them on
    // 27 and 28. Then it looks for the action from the tile before the item, the one beside it and
    // the item's own.
    const auto comesAt = [](const SpecialActionCondition& row, Item item) {
        game().builds.clear();
        for (int copy = 0; copy < row.leastItems; ++copy)
            game().builds.emplace_back(game().nowArea, item.type, item.number, 27 + copy);
        // The builds were changed directly, so the streets must be surveyed again before a spot is
        // looked for.
        crowd().streets.survey();
        return std::ranges::any_of(std::array{19, 26, 27}, [&](int tile) {
            const auto spot = findActionSpot(crowd().streets, addWalker({row.id.isAnimal, row.id.kind}, tile), tile);
            return spot && spot->action == row.id.action;
        });
    };
    for (const SpecialActionCondition& row : SP_ACTION_CONDITION) {
        // One fitting item is enough. A row passes even if other items in its places do not lead
        // to the action.
        const bool comes = row.places.empty()
                               ? comesAnywhere(row.id)
                               : std::ranges::any_of(row.places, [&](Item item) { return comesAt(row, item); });
        EXPECT_TRUE(comes) << row.id.kind << ", action " << row.id.action;
    }
}

// With eight tiles to a row, tile / 8 is 3 for 26 and 28, which lie in the hedge's own row. It is
// 2 for 18 and 19 and 4 for 35, where no spot may be found.
TEST_F(SpecialActionTest, TheTeaPickerWorksAtTheEndsOfTheRowsOnly) {
    put(teaHedge, 27);
    for (const int tile : {18, 19, 26, 28, 35})
        EXPECT_EQ(findActionSpot(crowd().streets, addWalker(teaLeafPicker, tile), tile).has_value(), tile / 8 == 3)
            << tile;
}

TEST_F(SpecialActionTest, OnlyWaterIsDivedIntoAndFishedIn) {
    for (const Item item : {broadOakTree, riverBend}) {
        clearArea();
        put(item, 27);
        for (const Figure visitor : {leapingRainFrog, freckledCandyBoy}) {
            const auto spot = findActionSpot(crowd().streets, addWalker(visitor, 26), 26);
            // The frog's action is 1 and the boy's 10. A spot with another action does not count,
            // so the tree may still offer something else.
            const bool inWater = spot && spot->action == (visitor == leapingRainFrog ? 1 : 10);
            EXPECT_EQ(inWater, item == riverBend) << visitor.kind;
        }
    }
}

TEST_F(SpecialActionTest, TheyKeepTheirTimes) {
    struct Case {
        SpecialAction id;
        // Seconds since start(): still is when the figure comes to stand, ready when it is free
        // again.
        double still, ready;
    };
    for (const auto& [id, still, ready] : {Case{{cheerfulOfficeWorker, 2}, 5, 6},
                                           {{puppetShowMother, 1}, 15, 17},
                                           {{townFather, 3}, 9.9, 10.9},
                                           {{leopardBlouseLady, 0}, 2.9, 6}}) {
        People& figure = start(id);
        const double stood = live(20, [&] { return figure.activity == People::Activity::standing; });
        EXPECT_NEAR(stood, still, 0.11) << id.kind;
        // The second wait begins where the first ended, so the two are added. The puppetShowMother
        // stands after 15 seconds and is ready 2 later, at 17.
        EXPECT_NEAR(stood + live(20, [&] { return figure.ready; }), ready, 0.11) << id.kind;
    }
}

TEST_F(SpecialActionTest, ABenchSeatsOneAndIsFreeAfterANightSwitch) {
    put(bench, 27);
    crowd().clear();
    EXPECT_FALSE(findActionSpot(crowd().streets, addWalker(dreamyMusicStudent, 35), 35)) << "from behind";

    People &first = addWalker(dreamyMusicStudent, home), &second = addWalker(cheerfulOfficeWorker, home);
    for (People* sitter : {&first, &second}) {
        // Both sitters are given the bench, since value() throws if the second finds no spot. Who
        // sits is settled afterwards: the second is soon ready again while the first reaches its
        // sitting picture.
        sitter->setSpAction(findActionSpot(crowd().streets, *sitter, home).value());
        sitter->stand(false);
    }
    EXPECT_NEAR(live(5, [&] { return second.ready; }), 2, 0.11);
    EXPECT_GT(live(10, [&] { return first.body->describe().picture == "action_2_003.png"; }), 0);
    EXPECT_EQ(getActionPeopleTile(27), 1);
    play("night 1");
    EXPECT_EQ(getActionPeopleTile(27), 0);
}

TEST_F(SpecialActionTest, ASeaGhostSinksAtATapOnlyWhileItIdlesAndComesBack) {
    People& ghost = crowd().addCompanion(crowd().mapNode, 1);
    ghost.takeRole(shySeaMaiden);
    ghost.firstAnimation();
    live(1);
    ghost.peopleBtnCallback();
    live(0.5);
    ghost.peopleBtnCallback();
    // Counted from the second tap, which came half a second after the first, so the ghost is gone
    // 2 seconds after the first tap.
    EXPECT_NEAR(live(5, [&] { return !ghost.body->visible; }), 1.5, 0.11);
    const double away = live(20, [&] { return ghost.body->visible; });
    EXPECT_TRUE(away > 4.9 && away < 14.2) << away;
}

}  // namespace
