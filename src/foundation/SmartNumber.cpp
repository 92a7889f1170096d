/*
 * Does arithmetic, comparison and printing for numbers far beyond 64 bits, at the precision of a
 * double. Sums, differences and products are computed on the mantissas and then carried, which
 * moves factors of 1000 between mantissa and exponent. Ordering relies on that form, because the
 * exponent decides before the mantissa is looked at, and zero is mantissa 0 with exponent 0.
 */
#include "foundation/SmartNumber.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/core/Format.h"

namespace {

constexpr std::string_view kSmartUnits = "abcdefghijklmnopqrstuvwxyz";
constexpr int64_t negligibleGap = 4;  // between exponents: the smaller number no longer counts
constexpr size_t exactDigits = 17;

double powerOfThousand(int64_t exponent) { return std::pow(10.0, 3.0 * double(exponent)); }

bool isZero(const SmartNumber& number) { return number.mantissa == 0 && number.exponent == 0; }

SmartNumber carriedUp(double mantissa, int64_t exponent) {
    // An overflowed product or a NaN becomes zero; infinity would never leave the loop below.
    if (!std::isfinite(mantissa)) return {};
    for (; mantissa >= 1000; ++exponent) mantissa /= 1000;
    return {mantissa, exponent};
}

SmartNumber carriedDown(double mantissa, int64_t exponent) {
    // Exponent 0 is the floor, so values under 1 stay fractions there, and a mantissa of 0 runs
    // down to the form isZero expects. 0.0005 at exponent 2 becomes 500 at exponent 0.
    for (; mantissa < 1 && exponent > 0; --exponent) mantissa *= 1000;
    return {mantissa, exponent};
}

// a to z, then aa, ba, ...: the lowest place comes first.
std::string unitLetters(int64_t unit) {
    const int64_t letterCount = std::ssize(kSmartUnits);
    std::string letters(1, kSmartUnits[unit % letterCount]);
    for (unit /= letterCount; unit % letterCount > 0; unit /= letterCount) {
        // The higher places count from 1, hence the minus one: unit 27 gives b, then 27 / 26 = 1
        // gives a, so "ba".
        letters += kSmartUnits[unit % letterCount - 1];
    }
    return letters;
}

}  // namespace

SmartNumber::SmartNumber(double value) {
    if (value > 0) *this = carriedUp(value, 0);
}

// "1234567" gets exponent 2 and one whole digit, so its mantissa is 1234567 / 10^6 = 1.234567.
// Only the first 17 digits go into the mantissa, which keeps stoll within 64 bits, while the full
// length still sets the exponent.
SmartNumber::SmartNumber(std::string_view digits) {
    if (digits.empty() || digits.find_first_not_of("0123456789") != digits.npos) return;
    exponent = (std::ssize(digits) - 1) / 3;
    const int64_t wholeDigits = std::ssize(digits) - 3 * exponent;
    const std::string leading(digits.substr(0, exactDigits));
    mantissa = double(std::stoll(leading)) / std::pow(10.0, double(std::ssize(leading) - wholeDigits));
}

SmartNumber SmartNumber::operator+(const SmartNumber& other) const {
    if (isZero(*this)) return other;
    if (exponent < other.exponent) return other + *this;
    const int64_t gap = exponent - other.exponent;
    if (gap >= negligibleGap) return *this;
    return carriedUp(mantissa + other.mantissa / powerOfThousand(gap), exponent);
}

SmartNumber SmartNumber::operator-(const SmartNumber& other) const {
    if (*this < other) return {};
    const int64_t gap = exponent - other.exponent;
    if (gap >= negligibleGap) return *this;
    if (gap == 0) return carriedDown(mantissa - other.mantissa, exponent);
    // Works in the smaller unit: {2, 2} minus {500, 1} is 2 * 1000 - 500 = 1500 at exponent 1,
    // carried up to {1.5, 2}.
    return carriedUp(mantissa * powerOfThousand(gap) - other.mantissa, other.exponent);
}

SmartNumber SmartNumber::operator*(const SmartNumber& other) const {
    // Without this, zero times a large number would keep the large exponent and no longer count as
    // zero.
    if (isZero(*this) || isZero(other)) return {};
    return carriedUp(mantissa * other.mantissa, exponent + other.exponent);
}

SmartNumber SmartNumber::operator*(double factor) const {
    // Written as a negation so that NaN ends here too, along with zero and negative factors.
    if (!(factor > 0)) return {};
    return factor < 1 ? carriedDown(mantissa * factor, exponent) : carriedUp(mantissa * factor, exponent);
}

double SmartNumber::operator/(const SmartNumber& other) const {
    const int64_t gap = exponent - other.exponent;
    if (isZero(*this) || isZero(other) || gap < -negligibleGap) return 0;
    if (gap >= 0) return mantissa * powerOfThousand(gap) / other.mantissa;
    return mantissa / (powerOfThousand(-gap) * other.mantissa);
}

std::partial_ordering SmartNumber::operator<=>(const SmartNumber& other) const {
    if (exponent != other.exponent) return exponent <=> other.exponent;
    return mantissa <=> other.mantissa;
}

bool SmartNumber::operator==(const SmartNumber& other) const {
    using Limits = std::numeric_limits<double>;
    const double distance = std::abs(mantissa - other.mantissa);
    const double tolerance = std::abs(mantissa + other.mantissa) * Limits::epsilon() * 8;
    return exponent == other.exponent && (distance <= tolerance || distance < Limits::min());
}

std::string SmartNumber::toString() const {
    // At most four steps of 1000 go through the rounding, so the value stays near 10^15 and fits
    // 64 bits; zeros fill the rest. {1.5, 6} prints 1500000000000 and then six zeros.
    const int64_t exact = std::min<int64_t>(exponent, 4);
    const std::string leading = std::to_string(std::llround(mantissa * powerOfThousand(exact)));
    return leading + std::string(3 * (exponent - exact), '0');
}

std::string SmartNumber::toStringWithUnit(int style) const {
    const int whole = int(mantissa);
    const double fraction = mantissa - whole;
    if (exponent < 1) return std::to_string(whole);

    const std::string unit = unitLetters(exponent - 1);
    if (style == 1 && fraction != 0) return engine::fillIn("%d.%d%s", whole, int(fraction * 10), unit);
    // Needs exponent 2, as the second group takes the unit one step lower. That group is cut, not
    // rounded, and gets no leading zeros: {1.0625, 3} gives "1c62b".
    if (style >= 2 && fraction != 0 && exponent >= 2) {
        return engine::fillIn("%d%s%d%s", whole, unit, int(fraction * 1000), unitLetters(exponent - 2));
    }
    return engine::fillIn("%d%s", whole, unit);
}
