/*
 * Checks the clock's conversion between epochs and local time, its steady advance in small steps,
 * and random numbers that must come out equal everywhere. Clocks here are set by hand, so results
 * can be exact.
 */
#include <gtest/gtest.h>

#include <climits>
#include <set>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"

using namespace engine;

namespace {

constexpr int64_t newYear2021 = 1609459200;

// One hour east, and two from the first of the year on.
class SummerClock : public ManualClock {
public:
    SummerClock() : ManualClock(0, 0) {}
    int zoneSeconds(int64_t epoch) const override { return epoch < newYear2021 ? 3600 : 7200; }
};

}  // namespace

TEST(Clock, TellsLocalTimeAndBack) {
    const ManualClock clock(newYear2021, -3.5);
    LocalTime time = clock.local();
    EXPECT_EQ(std::tuple(time.year, time.month, time.day, time.hour, time.minute, time.weekday, time.zoneSeconds),
              std::tuple(2020, 12, 31, 20, 30, 4, -12600));
    // Makes it the 33rd of December, which epochOf has to carry into January.
    time.day += 2;
    EXPECT_EQ(clock.epochOf(time), newYear2021 + 2 * 86400);
}

TEST(Clock, FindsTheEpochOnBothSidesOfAZoneChange) {
    const SummerClock clock;
    // Goes 2.5 hours to either side of the change in steps of ten minutes. The zone jumps forward,
    // so no local time occurs twice.
    for (int64_t epoch = newYear2021 - 9000; epoch < newYear2021 + 9000; epoch += 600) {
        EXPECT_EQ(clock.epochOf(clock.local(epoch)), epoch);
    }
}

TEST(Clock, SixtyFramesAreASecondForHours) {
    ManualClock clock(newYear2021, 9);
    // Ten hours of frames. Rounding errors of 1/60 must not add up to a second that comes a frame
    // early or late.
    for (int frame = 1; frame <= 60 * 36000; ++frame) {
        clock.advance(1. / 60);
        ASSERT_EQ(clock.now(), newYear2021 + frame / 60);
    }
}

TEST(Random, DrawsTheSameOnEveryMachineFromTwoSeparateStreams) {
    // rand takes the upper 31 bits of a 64-bit stream. The other calls share a 32-bit one, a
    // number each: 3499211612 % 1000 = 612 makes 622.
    Random random(5489);
    EXPECT_EQ(random.rand(), int(14514284786278117030ull >> 33));
    EXPECT_EQ(random.between(10, 1009), 10 + 3499211612u % 1000);
    EXPECT_FLOAT_EQ(random.real(1, 3), 1 + 2 * 581869302 / 0x1p32);
    EXPECT_EQ(random.between(INT_MIN, INT_MAX), INT_MIN + 3890346734LL);
}

TEST(Random, KeepsToItsBounds) {
    Random random(1);
    std::set<int> between, below;
    for (int i = 0; i < 200; ++i) {
        between.insert(random.between(-1, 1));
        below.insert(random.below(3));
    }
    EXPECT_EQ(between, (std::set{-1, 0, 1}));
    EXPECT_EQ(below, (std::set{0, 1, 2}));
    // Empty ranges give a defined answer: zero, or the first bound.
    EXPECT_EQ(random.below(0), 0);
    EXPECT_EQ(random.between(5, 4), 5);
}
