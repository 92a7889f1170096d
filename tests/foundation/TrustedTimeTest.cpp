/*
 * Tests which clock readings the time service accepts and how it measures sleep, by moving a fake
 * clock around a saved stamp. The fixture registers itself as the listener, so the service's
 * callbacks land in its fields. Stamps are local times written as year, month, day, hour, minute
 * and second in one number.
 */
#include "support/ServicesFixture.h"

namespace {

class TrustedTime : public ServicesFixture, public TimeUpdateListener {
protected:
    void onTimeUpdated(const SmartTime& now) override { reading = now; }
    void onTimeUpdateFailed() override { FAIL(); }
    void onSleepTimeUpdated(long long seconds) override { slept = seconds; }

    long long savedStamp() const { return services->data.loadData("KEY_TIMESTAMP", 0LL); }

    SmartTime reading;
    // Starts at -1 so that a reported sleep of 0 differs from no report.
    long long slept = -1;
};

}  // namespace

TEST_F(TrustedTime, AClockMayGoBackOnlyWithAChangeOfZone) {
    services->time.updateTime(TimeState::update);
    restart();
    ASSERT_EQ(savedStamp(), 20210101090000);

    const struct {
        long long stamp;
        int zone;
        bool valid;
    } cases[] = {{20210101090000, 9, true}, {20210101091000, 9, true},   {20210101085959, 9, false},
                 {20210101080000, 8, true}, {20210101100000, 10, false}, {20201231060000, 8, true},
                 {20201231055959, 8, false}};
    // In zone 9 a single second back is refused. With zone 8 the stamp may lie up to 27 hours
    // before the saved one.
    for (const auto& c : cases) {
        EXPECT_EQ(services->time.isValidTime(SmartTime::fromStamp(c.stamp, c.zone)), c.valid) << c.stamp;
    }
}

TEST_F(TrustedTime, SleepIsMeasuredFromTheLastTrustedReading) {
    TimeManager& time = services->time;
    time.setTimeUpdateListener(this);
    time.pause();
    clock.advance(300);
    time.resume();
    EXPECT_EQ(slept, 300);

    clock.set(startEpoch - 3600);
    time.pause();
    time.resume();
    EXPECT_EQ(slept, 0);
    EXPECT_EQ(reading.stamp, 20210101080000);
    EXPECT_EQ(savedStamp(), 20210101090500);

    clock.set(startEpoch + 360);
    time.resume();
    // The reading at 08:00 was reported but not saved, so sleep runs from 09:05 to 09:06.
    EXPECT_EQ(slept, 60);
}

TEST_F(TrustedTime, WithoutAUsableStampTheNextReadingIsTrusted) {
    EXPECT_EQ(SmartTime::fromStamp(20171013185200, 9).dateText(), "0-0-0");
    EXPECT_EQ(SmartTime::fromStamp(20171013185201, 9).dateText(), "2017-10-13");

    services->data.saveData("KEY_TIMESTAMP", "9223372036854775807");
    clock.setZone(-3.5);
    restart();
    services->time.updateTime(TimeState::update);
    EXPECT_EQ(savedStamp(), 20201231203000);
    EXPECT_EQ(services->data.loadData("KEY_TIMEZONE", 0), -3);
}
