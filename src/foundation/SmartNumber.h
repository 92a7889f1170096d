#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// A large number that is never negative and only roughly exact: mantissa x 1000^exponent.
struct SmartNumber {
    double mantissa = 0;
    int64_t exponent = 0;

    SmartNumber() = default;
    SmartNumber(double value);
    SmartNumber(double mantissa, int64_t exponent) : mantissa(mantissa), exponent(exponent) {}
    explicit SmartNumber(std::string_view digits);  // zero when it holds anything but digits
    SmartNumber& operator=(const std::string& digits) { return *this = SmartNumber(digits); }

    SmartNumber operator+(const SmartNumber& other) const;
    SmartNumber operator-(const SmartNumber& other) const;  // stops at zero
    SmartNumber operator*(const SmartNumber& other) const;
    SmartNumber operator*(double factor) const;
    double operator/(const SmartNumber& other) const;  // 0 when either is zero
    SmartNumber& operator+=(const SmartNumber& other) { return *this = *this + other; }
    SmartNumber& operator-=(const SmartNumber& other) { return *this = *this - other; }
    SmartNumber& operator*=(const SmartNumber& other) { return *this = *this * other; }
    SmartNumber& operator*=(double factor) { return *this = *this * factor; }

    std::partial_ordering operator<=>(const SmartNumber& other) const;
    bool operator==(const SmartNumber& other) const;  // but for rounding

    std::string toString() const;
    std::string toStringWithUnit(int style) const;  // 0: "1c", 1: "1.5c", 2: "1c500b"
};
