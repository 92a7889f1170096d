#pragma once

#include <cmath>
#include <numbers>
#include <vector>

namespace art {

inline constexpr double pi = std::numbers::pi;

// On a canvas: pixels from the upper left corner, y downwards.
struct Point {
    double x = 0, y = 0;

    constexpr Point() = default;
    // Drawings mix ints and doubles; braces would refuse them as narrowing.
    template <class X, class Y>
    requires(std::is_arithmetic_v<X>&& std::is_arithmetic_v<Y>) constexpr Point(X x, Y y) : x(x), y(y) {}

    constexpr Point operator+(Point o) const { return {x + o.x, y + o.y}; }
    constexpr Point operator-(Point o) const { return {x - o.x, y - o.y}; }
    constexpr Point operator*(double f) const { return {x * f, y * f}; }
    constexpr Point towards(Point o, double t) const { return *this + (o - *this) * t; }
    double length() const { return std::hypot(x, y); }
};

using Points = std::vector<Point>;

// Angles are radians, clockwise from the right.
inline Point polar(double radius, double angle) { return {radius * std::cos(angle), radius * std::sin(angle)}; }

}  // namespace art
