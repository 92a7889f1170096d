/*
 * Each kind of mission reward is described by how to complete it, how to claim it and what it
 * pays, and one parameterized test runs the same sequence over the list. It claims too early,
 * completes, claims twice, and claims again after a crash, comparing gold, tickets and money each
 * time. A separate test loses a claim in the frame in which it was made and repeats it.
 */
#include <functional>

#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/MissionsFixture.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"

namespace {

using Step = std::function<void(GameManager&)>;

struct Reward {
    const char* name;
    Step complete, claim;
    int gold;
    int tickets = 0;
    long money = 0;
};

// GoogleTest finds this overload by the type of the argument and shows the name in its messages;
// otherwise it would print the bytes of the struct.
void PrintTo(const Reward& reward, std::ostream* out) { *out << reward.name; }

// The steps run long after this function has returned, so they capture the arguments by value.
Reward daily(const char* name, bool season, int n, int gold, int tickets = 0, long money = 0) {
    const Step complete = [=](GameManager& game) {
        game.missions.dailyDay = 22;
        if (season) unlockSeasonMission(n);
        dailyComplete(season, n);
    };
    return {name, complete, [=](GameManager& game) { getDailyBonus(season, n); }, gold, tickets, money};
}

Reward mini(const char* name, int id, int gold, long money) {
    return {name, [=](auto& game) { addMiniMission(id); }, [](auto& game) { getMiniMissionBonus(); }, gold, 0, money};
}

// The first call opens the mission, and the five that follow are the count it asks for.
void completeHidden28(GameManager& game) {
    hideMissionAdd(28, true);
    for (int beetle = 0; beetle < 5; ++beetle) hideMissionAdd(28, false);
}

const Reward rewards[] = {
    {"common", [](auto& game) { missionAdd(6, -1, 5); }, [](auto& game) { getMissionBonus(6, false, true); }, 5},
    {"rare", [](auto& game) { missionAdd(8, -1, 50); }, [](auto& game) { getMissionBonus(8, false, true); }, 20},
    {"newer", [](auto& game) { newMissionAdd(6); }, [](auto& game) { getNewMissionBonus(6, true); }, 10},
    {"hidden", completeHidden28, [](auto& game) { getHideMission(28, true); }, 5},
    {"rank", [](auto& game) { game.progress.townLv = 4; }, [](auto& game) { getMissionBonus(4, true, true); }, 10},
    {"town", [](auto& game) { townAdd(4, 7, false); }, [](auto& game) { getTownBonus(4, 7); }, 15},
    daily("dailyGold", false, 0, 30),
    daily("dailyMoney", false, 1, 0, 0, 5000),
    daily("dailyTickets", false, 3, 0, 20),
    daily("season", true, 3, 50),
    daily("halloween", true, 15, 100),
    mini("miniLevel50", 55, 5, 100'000),
    mini("miniLateLevel10", 1000, 5, 10'000),
    mini("miniLateLevel100", 1020, 10, 1'000'000),
};

class Rewards : public MissionsFixture, public testing::WithParamInterface<Reward> {
protected:
    auto wealth() { return std::tuple(game().getMyGold(), game().getMyTicket(), game().getMyMoney()); }
    auto withReward() {
        TrillionNumber money = game().getMyMoney();
        money += TrillionNumber(GetParam().money);
        return std::tuple(game().getMyGold() + GetParam().gold, game().getMyTicket() + GetParam().tickets, money);
    }
};

TEST_P(Rewards, ArePaidOnlyWhenEarnedAndOnlyOnce) {
    // Both totals are taken before anything is paid, as `withReward` adds the reward to what the
    // player owns at the time of the call.
    const auto before = wealth(), after = withReward();
    GetParam().claim(game());
    EXPECT_EQ(wealth(), before);

    GetParam().complete(game());
    GetParam().claim(game());
    GetParam().claim(game());
    EXPECT_EQ(wealth(), after);

    // The end of the frame saves payment and mark together.
    step();
    // If the mark that the reward was claimed were not saved, the claim after the crash would pay
    // a second time.
    crash();
    GetParam().claim(game());
    EXPECT_EQ(wealth(), after);
}

// The names become part of the test names, so they must be unique and made of letters and digits.
INSTANTIATE_TEST_SUITE_P(Goals, Rewards, testing::ValuesIn(rewards), [](const auto& info) { return info.param.name; });

class LostClaim : public MissionsFixture {};

TEST_F(LostClaim, CanBeMadeAgainAfterACrashInItsFrame) {
    townAdd(4, 7, false);
    step();
    getTownBonus(4, 7);
    // The completion was saved by the `step` above, but the claim was not. Payment and mark are
    // lost together: gold is back at 0 and the second claim pays the 15.
    crash();
    EXPECT_EQ(game().getMyGold(), 0);
    getTownBonus(4, 7);
    EXPECT_EQ(game().getMyGold(), 15);
}

}  // namespace
