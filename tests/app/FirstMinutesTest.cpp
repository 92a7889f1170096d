#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "support/Pupil.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace items;

namespace {

using FirstMinutes = Pupil;

TEST_F(FirstMinutes, TheFamilyLeadsANewPlayerToTheFirstBoardWhereverTheGameIsKilled) {
    for (int killedAfter : {-1, 4, 7, 10, 16, 24}) {
        SCOPED_TRACE(engine::format("killed after %d steps", killedAfter));
        launch("--seed 1");
        play("set over_OP 1; wait 2.2");
        int steps = 0;
        beforeObeying = [&] {
            if (steps++ == killedAfter) play("kill; wait 3.3");
        };
        ASSERT_TRUE(findTheWayHome()) << "tutorial " << tutorial() << ", page " << page();
        EXPECT_TRUE(game().getTutor(TutorialId::firstShop) && game().getTutor(TutorialId::levelUp));
        EXPECT_GE(game().getShopLv(ramenShop.number), 5);
        EXPECT_EQ(saved("login_day"), "1");
        EXPECT_THAT(missing(), testing::IsEmpty());
    }
}

}  // namespace
