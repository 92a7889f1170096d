/*
 * Plays a new game by following the tutorials' lead, kills the app once along the way, and checks
 * that the run still gets home with the same early progress.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "support/Pupil.h"
#include "town/Ids.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"

using namespace items;

namespace {

using FirstMinutes = Pupil;

TEST_F(FirstMinutes, TheFamilyLeadsANewPlayerToTheFirstBoardWhereverTheGameIsKilled) {
    for (int killedAfter : {-1, 4, 7, 10, 16, 24}) {
        SCOPED_TRACE(engine::fillIn("killed after %d steps", killedAfter));
        launch("--seed 1");
        play("set over_OP 1; wait 2.2");
        // The count goes on after the kill, so the comparison holds once at most. With -1 it never
        // holds and that run is undisturbed.
        int steps = 0;
        beforeObeying = [&] {
            if (steps++ == killedAfter) play("kill; wait 3.3");
        };
        ASSERT_TRUE(findTheWayHome()) << "tutorial " << tutorial() << ", page " << page();
        EXPECT_TRUE(getTutor(TutorialId::firstShop) && getTutor(TutorialId::levelUp));
        EXPECT_GE(getShopLv(ramenShop.number), 5);
        EXPECT_EQ(saved("login_day"), "1");
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

}  // namespace
