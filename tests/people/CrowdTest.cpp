#include <map>

#include "driver/Builder.h"
#include "engine/core/Format.h"
#include "map/crowd/Routing.h"
#include "people/PeopleFixture.h"

using namespace engine;
using Activity = People::Activity;

namespace {

class CrowdTest : public PeopleFixture {
protected:
    static int shown() { return int(std::ranges::count(crowd().walkers, true, &People::visible)); }

    static std::string on(const People& figure) {
        const Vec2 point = figure.body->toWorld(figure.body->middle());
        return format(" %.1f %.1f", point.x, point.y);
    }
};

TEST_F(CrowdTest, ShopsBringPeopleAndTakeThemAlongButNoHindrance) {
    EXPECT_EQ(std::ranges::count(crowd().walkers, true, &People::isAnimal), 3);
    clearArea();
    game().wallet.money = game().getBuildPrice(ramenShop.type, ramenShop.number);
    choose(ramenShop, 27);
    EXPECT_EQ(shown(), 0);
    press("btn_decision_on.png");  // the last that can be paid
    ASSERT_EQ(shown(), 4);
    for (const People* walker : crowd().walkers) EXPECT_TRUE(crowd().streets.isFree(walker->tile));

    game().setGimmick(5);
    crowd().addHindrances(false);
    layer().resetPeople();
    EXPECT_EQ(shown(), 4) << "this kind scares everybody else away";
    crowd().removePeople(6);
    EXPECT_EQ(crowd().walkers.size(), 4u);
    EXPECT_TRUE(std::ranges::all_of(crowd().walkers, &People::isHindrance));
}

TEST_F(CrowdTest, AShopIsEnteredFromItsFrontInHalfTheTriesAndSomebodyComesOut) {
    clearArea();
    put(ramenShop, 27);
    crowd().clear();
    for (const auto& [tile, direction] : {std::pair{26, 0}, {28, 1}, {35, 3}})
        EXPECT_EQ(getNextPoint(crowd().streets, addWalker({false, 3}, tile), direction), Route::blocked);
    crowd().clear();

    People& walker = addWalker({false, 3}, 19);
    int entries = 0;
    for (int i = 0; i < 200; ++i) entries += getNextPoint(crowd().streets, walker, Direction::nextRow) == 27;
    EXPECT_NEAR(entries, 100, 25);

    walker.entersShop = true;
    walker.moveTo(crowd().streets.standingPoint(27), 27, Direction::nextRow, 0, true);
    const double halfWay = live(4, [&] { return walker.body->opacity == 0; });
    EXPECT_TRUE(halfWay >= 0.75 && halfWay <= 1.85) << halfWay;
    EXPECT_GT(live(5, [&] { return walker.body->opacity == 255; }), 0);
    EXPECT_EQ(walker.tile, 19);
}

TEST_F(CrowdTest, InAFullTownNobodyStraysOrStaysIndoorsAndNoFrameIsMissing) {
    for (const int season : {SeasonEventId::halloween2021, SeasonEventId::christmas2021, SeasonEventId::newYear2022}) {
        game().eventId = season;
        play(format("area %d; fill %d; night %d", season % 3 + 2, season, season % 2 == 0));
        std::map<const People*, int> secondsIndoors;
        for (int second = 0; second < 600; ++second) {
            live(1, {}, 0.5);
            for (const People* walker : crowd().walkers) {
                if (!walker->visible || walker->onBuilding) continue;
                int& indoors = secondsIndoors[walker];
                indoors = walker->activity == Activity::indoors ? indoors + 1 : 0;
                ASSERT_LT(indoors, 10) << walker->kind;
                ASSERT_TRUE(crowd().streets.checkPeopleTile(walker->tile)) << walker->kind;
                const Build* item = crowd().streets.itemOn(walker->tile);
                const bool walledIn = item && item->getType() == BuildType::facility;
                ASSERT_FALSE(walledIn) << walker->kind << " in " << item->getNum();
            }
        }
    }
    for (const std::string& line : missing())
        EXPECT_TRUE(line.ends_with("_ef.jpeg")) << line;  // night views are optional
}

TEST_F(CrowdTest, BridgesAndGatesAreCrossedInOneGoBetweenTheirTwoSprites) {
    struct Case {
        int number, from, direction;
    };
    for (const auto& [number, from, direction] :
         {Case{2062, 24, 0}, {2062, 28, 1}, {22, 24, 0}, {22, 39, 1}, {21, 17, 2}}) {
        SCOPED_TRACE(number);
        clearArea();
        put({BuildType::property, number}, 25);
        crowd().clear();
        People& walker = addWalker({false, 3}, from);
        ASSERT_EQ(getNextPoint(crowd().streets, walker, direction), Route::handled);
        const Buildings::Standing& door = *map().buildings.find(game().getBuildPileSize() - 1);
        const auto inside = [&] { return walker.z() > door.body->z() && walker.z() < door.front.sprite->z(); };
        EXPECT_GT(live(10, inside), 0);
        EXPECT_GT(live(25, [&] { return walker.activity == Activity::standing; }), 0);
        EXPECT_TRUE(crowd().streets.isFree(walker.tile));
        EXPECT_LT((walker.body->position - crowd().streets.standingPoint(walker.tile)).length(), 1);
    }
}

TEST_F(CrowdTest, ATapGreetsAFigureAndADragFromItMovesTheMap) {
    clearArea();
    crowd().clear();
    map().view->setZoom(0.6);
    People& cat = addWalker({true, AnimalKind::ticketCat}, 27);
    const int tickets = game().getMyTicket();
    for (int tap = 0; tap < 4; ++tap) {
        cat.hasTicket = true;
        play("tap" + on(cat));
        EXPECT_GT(live(
                      0.2, [&] { return cat.body->position.y > cat.homePos.y + 20; }, 0.02),
                  0)
            << "it hops";
        play("wait 0.4");
    }
    EXPECT_EQ(game().getMyTicket(), tickets + 15);
    EXPECT_EQ(std::ranges::count(namesOf("sounds"), "ANIMAL_SEF2"), 4);
    EXPECT_TRUE(layer().isHome());

    const Vec2 before = map().view->offset();
    play("drag" + on(cat) + " 400 300 0.3; wait 0.4");
    EXPECT_NE(map().view->offset(), before);
    EXPECT_EQ(std::ranges::count(namesOf("sounds"), "ANIMAL_SEF2"), 0);
    EXPECT_TRUE(layer().isHome());
}

TEST_F(CrowdTest, ThoseWhoFollowKeepTheirLeader) {
    clearArea();
    People& duck = addWalker({true, 57}, 27);
    crowd().addCompanion(crowd().mapNode, 1).leader = &duck;
    layer().addCircusPeople(true);
    crowd().removePeople(3);
    ASSERT_EQ(crowd().companions.size(), 1u);
    crowd().removePeople(5);
    EXPECT_TRUE(crowd().companions.empty());

    ASSERT_EQ(crowd().walkers.size(), 2u);
    const People &leader = *crowd().walkers[0], &partner = *crowd().walkers[1];
    const int start = leader.tile;
    EXPECT_GT(live(30, [&] { return leader.tile != start; }), 0);
    EXPECT_LT(live(60, [&] { return leader.tile != partner.tile; }), 0);
    layer().addCircusPeople(false);
    EXPECT_TRUE(crowd().walkers.empty());
}

}  // namespace
