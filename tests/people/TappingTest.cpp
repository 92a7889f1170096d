/*
 * Plays taps, drags and pinches on figures of the crowd and checks which of them the figure
 * answers and which move the map. Gestures are written as script lines for play(), with
 * coordinates taken from where the figure is drawn at that moment. The answer is then read from
 * the height of its body, the sounds, the tickets and the saved mission count.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "people/PeopleFixture.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

class TappingTest : public PeopleFixture {
protected:
    TappingTest() {
        clearArea();
        crowd().clear();
        map().view->setZoom(0.6);
    }

    static Vec2 placeOf(const People& figure) { return figure.body->toWorld(figure.body->middle()); }
    // Begins with a space so that it can follow a command word directly, as in "tap" + on(cat).
    static std::string on(const People& figure) { return fillIn(" %.1f %.1f", placeOf(figure).x, placeOf(figure).y); }

    // Looks every 0.02 seconds for 0.12 seconds whether the body has risen more than 15 above its
    // height just after the tap. The wait afterwards lets the hop finish, so that the next call
    // starts from the ground.
    bool hopsAtATap(const People& figure) {
        play("tap" + on(figure));
        const float ground = figure.body->position.y;
        const auto isUp = [&] { return figure.body->position.y > ground + 15; };
        const bool hops = live(0.12, isUp, 0.02) > 0;
        play("wait 0.4");
        return hops;
    }

    // Counts over the whole test so far, not since the last tap.
    int miaows() { return int(std::ranges::count(namesOf("sounds"), "ANIMAL_SEF2")); }
};

TEST_F(TappingTest, TheCatGivesItsTicketsThreeTimesAndEveryTapCounts) {
    People& cat = addWalker(familyCalicoCat, 27);
    const int tickets = game().getMyTicket();
    for (int tap = 0; tap < 4; ++tap) {
        // The ticket is handed back before all four taps, yet the total grows by just 15. The
        // fourth tap still brings a hop, a miaow and a step of the mission.
        cat.hasTicket = true;
        EXPECT_TRUE(hopsAtATap(cat));
    }
    EXPECT_EQ(game().getMyTicket(), tickets + 15);
    EXPECT_THAT(game().news.shown(), testing::Contains(NewsId::ticketCat));
    EXPECT_EQ(saved("mission_percent_18"), "4");
    EXPECT_EQ(miaows(), 4);
    EXPECT_TRUE(layer().isHome());
}

TEST_F(TappingTest, WhoeverStandsOrHoversHopsButNoWalker) {
    People& ghost = addWalker(floatingLittleGhost, 27);
    for (int tap = 0; tap < 3; ++tap) EXPECT_TRUE(hopsAtATap(ghost));
    ghost.stand(false);
    // An exact comparison: three hops must not leave the ghost shifted even slightly.
    EXPECT_EQ(ghost.body->position, ghost.homePos);

    crowd().clear();
    People& cat = addWalker(familyCalicoCat, 27);
    cat.moveTo(crowd().streets.standingPoint(26), 26, Direction::previousColumn, cat.z(), true);
    EXPECT_FALSE(hopsAtATap(cat));
    // The walking cat does not hop, but the tap still reaches it and is heard.
    EXPECT_EQ(miaows(), 1);
}

TEST_F(TappingTest, ADragOrAPinchFromAFigureMovesTheMapAndTapsNobody) {
    const People& cat = addWalker(familyCalicoCat, 27);
    const Vec2 offset = map().view->offset();
    play("drag" + on(cat) + " 400 300 0.3; wait 0.4");
    EXPECT_NE(map().view->offset(), offset);

    // Taken anew because the drag has moved the map under the figure.
    const Vec2 at = placeOf(cat);  // this finger stays on it
    play(fillIn("down 0 %.1f %.1f; down 1 %.1f %.1f; step", at.x, at.y, at.x + 300, at.y));
    for (const int distance : {280, 240, 200}) play(fillIn("move 1 %.1f %.1f; step", at.x + distance, at.y));
    play(fillIn("up 1 %.1f %.1f; up 0 %.1f %.1f; wait 0.4", at.x + 200, at.y, at.x, at.y));
    // The fingers close from 300 to 200 apart, two thirds of the distance. Two thirds of the
    // starting zoom of 0.6 would be 0.4, so 0.55 leaves ample room.
    EXPECT_LT(map().view->zoom(), 0.55);
    EXPECT_EQ(miaows(), 0);
    EXPECT_TRUE(layer().isHome());
}

}  // namespace
