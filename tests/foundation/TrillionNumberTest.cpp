/*
 * Runs each test twice, once per unit style, against a number type that holds far more digits than
 * the built-in ones. The style is a setting of the whole class, not of one number, so the fixture
 * sets it before a test and calls init afterwards. Expected values come from 64-bit arithmetic
 * where that suffices and from digit strings beyond it.
 */
#include "foundation/TrillionNumber.h"

#include <gtest/gtest.h>

#include <random>

namespace {

using enum UnitSeparatorType;

class TrillionNumberTest : public testing::TestWithParam<UnitSeparatorType> {
protected:
    TrillionNumberTest() { TrillionNumber::setUnitType(GetParam()); }
    ~TrillionNumberTest() override { TrillionNumber::init(); }

    template <class T>
    static T byStyle(T inThousands, T inMyriads) {
        return GetParam() == thousands ? inThousands : inMyriads;
    }
};

INSTANTIATE_TEST_SUITE_P(BothStyles, TrillionNumberTest, testing::Values(thousands, myriads));

TEST_P(TrillionNumberTest, AgreesWithPlainWholeNumbers) {
    std::mt19937_64 random(1);
    for (int i = 0; i < 5000; ++i) {
        // Shifting by 3 to 63 bits mixes large and tiny values and keeps each below 2^61, so a + b
        // and a * 2 cannot overflow int64_t.
        const int64_t a = random() >> (3 + random() % 61), b = random() >> (3 + random() % 61);
        const TrillionNumber x = a, y(std::to_string(b));
        ASSERT_EQ((x + y).toNumString(), std::to_string(a + b));
        ASSERT_EQ((x - y).toNumString(), std::to_string(std::max<int64_t>(a - b, 0)));
        ASSERT_EQ((x * 1).toNumString(), std::to_string(a));
        ASSERT_EQ((x * 2).toNumString(), std::to_string(a * 2));
        ASSERT_EQ((x * 0.5f).toNumString(), std::to_string(a / 2));
        ASSERT_TRUE((x <=> y) == (a <=> b));
    }
}

TEST_P(TrillionNumberTest, ShowsItsTwoHighestUnits) {
    EXPECT_EQ(TrillionNumber().toUnitString(2), "0");
    EXPECT_EQ(TrillionNumber(999).toUnitString(2), "999");
    EXPECT_EQ(TrillionNumber(12'345'678).toUnitString(2), byStyle<std::string>("12M345K", "1234万5678"));
    EXPECT_EQ(TrillionNumber(1'000'005).toUnitString(2), byStyle<std::string>("1M5", "100万5"));
    // 10^93 is 31 steps of a thousand, or ten times 23 steps of ten thousand.
    EXPECT_EQ(TrillionNumber("1" + std::string(93, '0')).toUnitString(2), byStyle<std::string>("1aa", "10可"));
}

TEST_P(TrillionNumberTest, AbsorbsWhatIsOutOfRange) {
    // The longest number has 32 groups of three or of four digits; adding one more wraps to 0.
    const TrillionNumber largest(std::string(byStyle(96, 128), '9'));
    EXPECT_EQ((largest + 1).toNumString(), "0");
    EXPECT_EQ(TrillionNumber(-5).toNumString(), "0");
    EXPECT_EQ(TrillionNumber(std::string()).toNumString(), "0");
    EXPECT_EQ(TrillionNumber(std::string("0001000")).toNumString(), "1000");
    // Differences and negative starting values stop at 0, yet a product with a negative factor
    // still compares as below 0.
    EXPECT_TRUE(TrillionNumber(12'345'678) * -1 < 0);
    EXPECT_EQ((TrillionNumber(7) * 1e20f).toNumString(), "2147483647");
}

TEST_P(TrillionNumberTest, RatioGoesByTheLeadingDigits) {
    EXPECT_EQ(TrillionNumber(3000) / 1500, 2);
    EXPECT_EQ(TrillionNumber(3000) / 0, 0);
    EXPECT_EQ(TrillionNumber(1'000'000'001) / 1'000'000'000, 1);
    EXPECT_EQ(TrillionNumber(5) / 1'000'000'000'000, 0);
    // Both numbers exceed the largest float, about 3.4e38, so converting them whole before
    // dividing would not give 0.25.
    EXPECT_FLOAT_EQ(TrillionNumber("1" + std::string(40, '0')) / TrillionNumber("4" + std::string(40, '0')), 0.25f);
}

}  // namespace
