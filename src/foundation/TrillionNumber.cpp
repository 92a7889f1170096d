/*
 * Keeps a large whole number in 32 limbs, least significant first, and calculates on them with
 * carry and borrow as on paper. The global unit type sets the base of a limb, the digits it takes
 * in text and the unit names, so values that meet in one operation must have been built under the
 * same type. Division and the unit text look only at the leading limbs, while addition,
 * subtraction and the saved text use them all.
 */
#include "foundation/TrillionNumber.h"

#include <algorithm>
#include <charconv>
#include <limits>

namespace {

// Indexed by UnitSeparatorType, as are the rows of names below, so the order of the enum must
// match both.
constexpr int TRILLION_NUMBER_SEPERATOR[] = {1000, 10000};

// clang-format off
constexpr std::string_view TRILLION_UNIT_NAME_ARRAY[][TrillionNumber::limbCount] = {
    {"", "K", "M", "B", "T", "a", "b", "c", "d", "e", "f", "g", "h", "i", "j", "k",
     "l", "m", "n", "o", "p", "q", "r", "s", "t", "u", "v", "w", "x", "y", "z", "aa"},
    {"", "万", "億", "兆", "京", "垓", "秭", "穰", "溝", "澗", "正", "載", "極", "恒", "河", "沙",
     "阿", "憎", "祇", "那", "由", "多", "不", "可", "思", "議", "天", "鐚", "攀", "彝", "營", "恵"},
};
// clang-format on

bool inThousands() { return TrillionNumber::getUnitType() == UnitSeparatorType::thousands; }
int limbBase() { return TRILLION_NUMBER_SEPERATOR[int(TrillionNumber::getUnitType())]; }
size_t limbDigits() { return inThousands() ? 3 : 4; }

// A plain cast is undefined out of range, and large factors do get there.
int32_t truncated(float value) {
    // 2^31 is exact as a float, while the largest int32_t is not, so the bounds are tested against
    // the power of two.
    constexpr float limit = 2147483648.f;
    if (value >= limit) return std::numeric_limits<int32_t>::max();
    if (value <= -limit) return std::numeric_limits<int32_t>::min();
    // Only NaN differs from itself; it becomes 0.
    return value == value ? int32_t(value) : 0;
}

}  // namespace

TrillionNumber::TrillionNumber(int64_t value) {
    const int base = limbBase();
    // In thousands 12345678 becomes 678, 345, 12. The largest int64_t has 19 digits and needs
    // seven limbs at most.
    for (int i = 0; value > 0; ++i) {
        limbs_[i] = int32_t(value % base);
        value /= base;
    }
}

TrillionNumber::TrillionNumber(std::string_view digits) {
    for (int i = 0; i < limbCount && !digits.empty(); ++i) {
        const size_t length = std::min(limbDigits(), digits.size());
        const char* end = digits.data() + digits.size();
        // Groups are cut from the right, so only the highest may be short: in myriads "1234567"
        // gives 4567 and 123. Digits beyond the last limb are ignored.
        std::from_chars(end - length, end, limbs_[i]);
        digits.remove_suffix(length);
    }
}

TrillionNumber& TrillionNumber::operator+=(const TrillionNumber& other) {
    const int base = limbBase();
    int carry = 0;
    for (int i = 0; i < limbCount; ++i) {
        const int sum = carry + limbs_[i] + other.limbs_[i];
        // A carry out of the highest limb is dropped.
        carry = sum >= base ? sum / base : 0;
        limbs_[i] = sum - carry * base;
    }
    return *this;
}

TrillionNumber& TrillionNumber::operator-=(const TrillionNumber& other) {
    // Also guarantees that the borrow below is settled by the highest limb.
    if (*this < other) return *this = TrillionNumber();
    const int base = limbBase();
    int borrow = 0;
    for (int i = 0; i < limbCount; ++i) {
        const int difference = limbs_[i] - other.limbs_[i] - borrow;
        borrow = difference < 0;
        limbs_[i] = difference + borrow * base;
    }
    return *this;
}

TrillionNumber& TrillionNumber::operator*=(float factor) {
    const int base = limbBase();
    int used = limbCount;
    while (used > 0 && limbs_[used - 1] == 0) --used;

    int64_t carry = 0;
    for (int i = 0; i < limbCount && (i < used || carry != 0); ++i) {
        // Goes upward because limb i + 1 must still hold its old value when its fraction is
        // brought down. In thousands, 1500 * 0.5 has limbs 500 and 1: the lower becomes 250 + 500
        // = 750 and the upper 0.5 is cut to 0. The remainder by base drops whole units, which the
        // next round counts itself.
        int64_t sum = carry + truncated(float(limbs_[i]) * factor);
        // The fraction of the next limb's product comes down, one limb deep.
        if (i + 1 < used) sum += truncated(float(base * limbs_[i + 1]) * factor) % base;
        limbs_[i] = int32_t(sum % base);
        carry = sum / base;
    }
    return *this;
}

float TrillionNumber::operator/(const TrillionNumber& other) const {
    // Both numbers are weighed from the same top limb, so the weights cancel out. In thousands,
    // 1500000 / 3000 becomes 1.5e9 / 3e6 = 500. A number lying wholly below the counted limbs
    // weighs 0, and the answer is then 0.
    const int top = std::max(getMaxUnitNameIndex(), other.getMaxUnitNameIndex());
    const int counted = std::min(top + 1, inThousands() ? 3 : 2);
    double weight = inThousands() ? 1e9 : 1e8;
    float dividend = 0, divisor = 0;
    for (int i = top; i > top - counted; --i) {
        dividend = float(dividend + weight * limbs_[i]);
        divisor = float(divisor + weight * other.limbs_[i]);
        weight /= limbBase();
    }
    return dividend == 0 || divisor == 0 ? 0 : dividend / divisor;
}

std::strong_ordering TrillionNumber::operator<=>(const TrillionNumber& other) const {
    // Runs from the highest limb down, so the first difference decides. A negative top limb
    // therefore puts a value below zero.
    return std::lexicographical_compare_three_way(limbs_.rbegin(), limbs_.rend(), other.limbs_.rbegin(),
                                                  other.limbs_.rend());
}

int TrillionNumber::getMaxUnitNameIndex() const {
    int top = limbCount - 1;
    while (top > 0 && limbs_[top] <= 0) --top;
    return top;
}

std::string TrillionNumber::getUnitName(int index) {
    return std::string(TRILLION_UNIT_NAME_ARRAY[int(unitSeparatorType_)][index]);
}

std::string TrillionNumber::toNumString() const {
    const int top = getMaxUnitNameIndex();
    // A value marked as a spending has no limb above 0, so top is 0 and the text is "0".
    std::string text = std::to_string(std::max(limbs_[top], 0));
    for (int i = top - 1; i >= 0; --i) {
        const std::string group = std::to_string(limbs_[i]);
        // Lower groups need their leading zeros: limbs 5 and 1 in thousands read "1005", not "15".
        text.append(limbDigits() - std::min(limbDigits(), group.size()), '0');
        text += group;
    }
    return text;
}

std::string TrillionNumber::toUnitString(int groups) const {
    std::string text;
    for (int i = limbCount - 1; i >= 0; --i) {
        // Empty groups are skipped without being counted: in thousands, 12000345 with two groups
        // gives "12M345".
        if (limbs_[i] <= 0) continue;
        text += std::to_string(limbs_[i]) + getUnitName(i);
        if (--groups <= 0) break;
    }
    return text.empty() ? "0" : text;
}
