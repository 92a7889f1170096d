/*
 * Checks a number kept as a mantissa times a power of 1000: how it is read, calculated with and
 * written with letters as units. Results are compared in their normal form, where the mantissa
 * stays below 1000 and the exponent does not go below 0.
 */
#include "foundation/SmartNumber.h"

#include <gtest/gtest.h>

#include <cmath>

// GoogleTest finds this overload by itself and uses it in failure messages.
void PrintTo(const SmartNumber& number, std::ostream* out) { *out << number.mantissa << " x 1000^" << number.exponent; }

namespace {

using N = SmartNumber;

TEST(SmartNumberTest, ReadsOnlyWhatIsNotNegative) {
    EXPECT_EQ(N("123456789"), N(123.456789, 2));
    EXPECT_EQ(N("1234"), N(1.234, 1));
    EXPECT_EQ(N("12345678901234567999"), N(12.345678901234567, 6));
    EXPECT_EQ(N(1e6), N(1, 2));
    // Signs, fractions, trailing spaces and infinity are not read in part: the result is zero.
    for (const N& zero : {N(-5), N("-5"), N("1.5"), N("1 "), N(""), N(INFINITY)}) EXPECT_EQ(zero, N());
}

TEST(SmartNumberTest, KeepsItsNormalForm) {
    // 1000^5 + 1 stays 1000^5, since the smaller number is too far below to matter.
    EXPECT_EQ(N(1, 5) + N(1, 0), N(1, 5));
    EXPECT_EQ(N(500, 0) + N(999.5, 1), N(1, 2));
    EXPECT_EQ(N(1, 1) - N(1, 0), N(999, 0));
    EXPECT_EQ(N(1.5, 1) - N(1, 1), N(500, 0));
    // A difference below zero becomes zero.
    EXPECT_EQ(N(5) - 6, N());
    EXPECT_EQ(N(500, 1) * 4, N(2, 2));
    // 2000 * 0.0001 is 0.2; the exponent stops at 0 and the mantissa may then be below 1.
    EXPECT_EQ(N(2, 1) * 0.0001, N(0.2, 0));
    EXPECT_EQ(N(500, 1) * N(4, 2), N(2, 4));
    EXPECT_EQ(N(1) / N(1, 5), 0);
    EXPECT_DOUBLE_EQ(N(1) / N(1, 4), 1e-12);
    EXPECT_DOUBLE_EQ(N(3, 2) / 1500, 2000);
    EXPECT_TRUE(N(1, 2) > N(999, 1));
}

TEST(SmartNumberTest, WritesItselfWithLetters) {
    EXPECT_EQ(N(1.5, 6).toString(), "1500000000000000000");
    // Digits are cut and not rounded: 1.56 gives 1.5.
    EXPECT_EQ(N(1.56, 2).toStringWithUnit(1), "1.5b");
    // Exponents 2 and 3 are "b" and "c", and 27 is "aa". In a pair the first letter changes first,
    // so 28 is "ba".
    EXPECT_EQ(N(3, 27).toStringWithUnit(1), "3aa");
    EXPECT_EQ(N(1, 28).toStringWithUnit(1), "1ba");
    EXPECT_EQ(N(1.5, 3).toStringWithUnit(2), "1c500b");
    EXPECT_EQ(N(1.5, 3).toStringWithUnit(0), "1c");
    EXPECT_EQ(N(7.5).toStringWithUnit(1), "7");
}

}  // namespace
