/*
 * Checks that a clock set wrongly and then put right doesn't block what returns after a pause.
 * Each test takes everything on a wrong date, so that the pauses are counted from there, then
 * corrects the date, looks for saved moments in the future, and takes everything again. One test
 * meets each date at a restart, the other on coming back from the background.
 */
#include "foundation/SaveKeys.h"
#include "town/Gimmicks.h"
#include "ui/RoomFixture.h"
#include "ui/room/RoomLayer.h"

using namespace engine;

namespace {

// Unix seconds for midnight UTC on 1 January of 2021, 2000 and 2100.
constexpr int64_t today = 1'609'459'200, year2000 = 946'684'800, year2100 = 4'102'444'800;

// A town with all that comes again after a pause: offers, a lucky visitor, a hindrance, the piggy bank and pearls.
class WrongDateTest : public RoomFixture {
protected:
    WrongDateTest() { launchWithShop(1, "set townLv 8; set newestStory 12"); }

    void startOn(int64_t date) { play(fillIn("clock %lld; settle; restart; wait 2.2", date)); }
    void returnOn(int64_t date) { play(fillIn("clock %lld; settle; background; foreground; step 2", date)); }

    void tapPicture(const std::string& start) {
        for (const Node* node : visibleNodes()) {
            if (!node->describe().picture.starts_with(start)) continue;
            const Vec2 at = node->worldBounds().middle();
            // Only the first match is tapped, and returning at once keeps the loop off nodes that
            // the tap may have changed.
            return void(play(fillIn("tap %.0f %.0f; wait 1", at.x, at.y)));
        }
        ADD_FAILURE() << start << " has not come";
    }

    void takeOffer(const std::string& start) {
        tapPicture(start);
        play("tap btn_ad_gift.png; wait 0.4; tap missing_plist/btn_recive.png; wait 1.2");
    }

    // What half an hour brings, which all pauses begin anew after.
    void takeEverything() {
        play("clock +1801; wait 5.1");
        ASSERT_GE(getGimmickNum(), 0);
        cancelGimmick();
        tapPicture("happy_gimmick_");
        takeOffer("btn_admovie_circus");
        takeOffer("movie_trigger");
        // Without a fever running here, the tests' later check that it has ended would prove
        // nothing.
        ASSERT_TRUE(game().fevers.gainFever);

        enterRoom();
        tapPicture("btn_pig_money");
        leaveRoom();

        play("area 10; wait 5.1");
        takeOffer("btn_perlfood");
        for (int spot = 0; spot < pearlSpotCount; ++spot) {
            ASSERT_TRUE(game().canGetPearl(spot));
            game().getPearl(spot);
        }
        play("area 4");
    }

    // Whatever the save counts from, now or in a later version. The time of leaving is written anew each time.
    void expectNothingToCome() {
        const Value store = play("store")["store"];
        for (const auto& [key, value] : store.members()) {
            const std::string text(value.text().value_or(""));
            const bool isNumber = text.find_first_not_of("0123456789") == text.npos;
            const bool isMoment = isNumber && text.size() == 10 && key != saveKey::leaveTime;
            // Anything that isn't a moment counts as 0 and passes. A leftover 4102446601, half an
            // hour into 2100, exceeds a clock near 1609459200 and fails under its key. Moments
            // from 2000 have nine digits and are skipped, but they are past anyway.
            EXPECT_LE(isMoment ? std::stoll(text) : 0, session->clock.now()) << key;
        }
    }
};

TEST_F(WrongDateTest, OnceItIsCorrectedEverythingComesAfterItsUsualPause) {
    for (const int64_t wrongDate : {year2100, year2000}) {
        startOn(wrongDate);
        takeEverything();
        startOn(today);
        EXPECT_FALSE(game().fevers.gainFever || game().fevers.pearlFever) << wrongDate;
        expectNothingToCome();
        takeEverything();
    }
}

TEST_F(WrongDateTest, ItMayBeCorrectedWhileTheGameRuns) {
    returnOn(year2100);
    takeEverything();
    returnOn(today);
    EXPECT_FALSE(game().fevers.gainFever);
    expectNothingToCome();
    takeEverything();
}

}  // namespace
