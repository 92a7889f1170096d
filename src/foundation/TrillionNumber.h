#pragma once

#include <array>
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

enum class UnitSeparatorType { thousands, myriads };

// Money: a whole number kept in groups of three or four digits, one for each unit name of the language.
// A change of style converts nothing: whoever keeps a value reads it anew from its decimal text.
class TrillionNumber {
public:
    static constexpr int limbCount = 32;

    TrillionNumber() = default;
    TrillionNumber(int64_t value);  // a negative one counts as zero
    explicit TrillionNumber(std::string_view digits);
    TrillionNumber& operator=(int64_t value) { return *this = TrillionNumber(value); }
    TrillionNumber& operator=(const std::string& digits) { return *this = TrillionNumber(digits); }

    static void setUnitType(UnitSeparatorType style) { unitSeparatorType_ = style; }
    static UnitSeparatorType getUnitType() { return unitSeparatorType_; }
    static void init() { setUnitType(UnitSeparatorType::myriads); }

    TrillionNumber& operator+=(const TrillionNumber& other);
    TrillionNumber& operator-=(const TrillionNumber& other);  // stops at zero
    // Cuts off fractions, and low digits with large factors. Times -1 marks a spending: it compares below zero.
    TrillionNumber& operator*=(float factor);
    TrillionNumber operator+(const TrillionNumber& other) const { return TrillionNumber(*this) += other; }
    TrillionNumber operator-(const TrillionNumber& other) const { return TrillionNumber(*this) -= other; }
    TrillionNumber operator*(float factor) const { return TrillionNumber(*this) *= factor; }
    float operator/(const TrillionNumber& other) const;  // by the leading digits; 0 when either is zero

    std::strong_ordering operator<=>(const TrillionNumber& other) const;
    bool operator==(const TrillionNumber& other) const = default;

    int getMaxUnitNameIndex() const;  // of the highest limb above 0
    int getUnitValue(int index) const { return limbs_[index]; }
    static std::string getUnitName(int index);

    std::string toNumString() const;             // "12345678": the form that is saved
    std::string toUnitString(int groups) const;  // "12M345K"

private:
    static inline UnitSeparatorType unitSeparatorType_ = UnitSeparatorType::myriads;

    std::array<int32_t, limbCount> limbs_{};  // the least significant first
};
