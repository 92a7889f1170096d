/*
 * Plays a small town through scripted commands, button presses and drags, then reads hidden
 * mission counters straight from the game state. The tests open a mission with hideMissionAdd,
 * change what the map shows, and compare the counter before and after the moment that should
 * count. The steps must keep this order, because a sight shown before its mission is open is not
 * what the tests measure.
 */
#include "engine/net/Http.h"
#include "map/MapFixture.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/MissionIds.h"
#include "town/ItemNames.h"
#include "town/Season.h"

using namespace items;

namespace {

// Missions and books count what stands and shows, not what is only drawn.
class Sights : public MapFixture {
protected:
    Sights() { clearArea(); }

    static int progressOf(int mission) { return game().missions.hidden[mission]; }
};

TEST_F(Sights, ATubCountsOnceItStandsOnAGrave) {
    play("set see_event_22 1");  // its banner
    onEventFromJsonRequestCompleted({.success = true, .status = 200, .body = R"({"halloween2021":true})"});
    play("step 2");
    hideMissionAdd(HiddenMissionId::tendedGrave, true);
    put(grayGravestone, 27);
    choose(graveWaterTub, 36);
    dragTile(36, 27);
    ASSERT_EQ(game().getBuildingLocation(), 27);
    EXPECT_EQ(progressOf(HiddenMissionId::tendedGrave), 0) << "it is still in hand";
    // Cancelling gives up the tub in hand, so the count expected below can come only from the tub
    // that put() really places.
    press("btn_cancel_on.png");
    EXPECT_EQ(progressOf(HiddenMissionId::tendedGrave), 0);
    put(graveWaterTub, 27);
    EXPECT_EQ(progressOf(HiddenMissionId::tendedGrave), 1);
}

TEST_F(Sights, FirefliesComeAtNightfallAndEnterTheBook) {
    constexpr int spirit = 26;
    hideMissionAdd(HiddenMissionId::fireflies, true);
    for (int tile = 24; tile < 30; ++tile) {
        put(straightRiver, tile);
        put(watersideGrass, tile);
    }
    EXPECT_EQ(progressOf(HiddenMissionId::fireflies), 0);
    play("night 1");
    EXPECT_EQ(progressOf(HiddenMissionId::fireflies), 1);
    for (int nights = 0; nights < 5; ++nights) play("night 0; night 1");
    EXPECT_NE(isBooked(Book::animals, spirit, false), BookPage::missing);
}

}  // namespace
