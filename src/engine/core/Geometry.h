#pragma once

#include <algorithm>
#include <cmath>

namespace engine {

// Design points; the origin is lower left and y goes up.
struct Vec2 {
    float x = 0, y = 0;

    constexpr Vec2() = default;
    // Layouts mix ints, floats and doubles; braces would refuse them as narrowing.
    template <class X, class Y>
    constexpr Vec2(X x, Y y) : x(float(x)), y(float(y)) {}

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    constexpr bool operator==(const Vec2&) const = default;
    float length() const { return std::sqrt(x * x + y * y); }
};

struct Size {
    float w = 0, h = 0;

    constexpr Size() = default;
    template <class W, class H>
    constexpr Size(W w, H h) : w(float(w)), h(float(h)) {}

    constexpr Size operator*(float f) const { return {w * f, h * f}; }
    constexpr bool operator==(const Size&) const = default;
    constexpr Vec2 middle() const { return {w / 2, h / 2}; }
};

struct Rect {
    float x = 0, y = 0, w = 0, h = 0;

    constexpr Rect() = default;
    template <class X, class Y, class W, class H>
    constexpr Rect(X x, Y y, W w, H h) : x(float(x)), y(float(y)), w(float(w)), h(float(h)) {}
    constexpr Rect(Vec2 origin, Size size) : x(origin.x), y(origin.y), w(size.w), h(size.h) {}

    constexpr bool operator==(const Rect&) const = default;
    constexpr float right() const { return x + w; }
    constexpr float top() const { return y + h; }
    constexpr Vec2 origin() const { return {x, y}; }
    constexpr Size size() const { return {w, h}; }
    constexpr Vec2 middle() const { return {x + w / 2, y + h / 2}; }
    // Edges count as inside.
    constexpr bool contains(Vec2 p) const { return p.x >= x && p.x <= right() && p.y >= y && p.y <= top(); }
    constexpr bool touches(const Rect& o) const {
        return x <= o.right() && o.x <= right() && y <= o.top() && o.y <= top();
    }
    // What both cover; without area when they lie apart.
    constexpr Rect cutTo(const Rect& o) const {
        const float left = std::max(x, o.x), bottom = std::max(y, o.y);
        return {left, bottom, std::max(0.f, std::min(right(), o.right()) - left),
                std::max(0.f, std::min(top(), o.top()) - bottom)};
    }
};

// Maps (x, y) to (a x + c y + tx, b x + d y + ty).
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    constexpr Vec2 apply(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // First `inner`, then this one.
    constexpr Transform operator*(const Transform& inner) const {
        const Vec2 origin = apply({inner.tx, inner.ty});
        return {a * inner.a + c * inner.b,
                b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,
                b * inner.c + d * inner.d,
                origin.x,
                origin.y};
    }
    constexpr bool operator==(const Transform&) const = default;
    constexpr bool upright() const { return b == 0 && c == 0; }
    constexpr bool collapsed() const { return a * d - b * c == 0; }
    // The point that lands on `p`; (0, 0) under a scale of 0.
    constexpr Vec2 undo(Vec2 p) const {
        if (collapsed()) return {};
        const float x = p.x - tx, y = p.y - ty;
        return Vec2{d * x - c * y, a * y - b * x} / (a * d - b * c);
    }
    // The upright rectangle round the image of `r`.
    Rect bounds(const Rect& r) const {
        const Vec2 middle = apply(r.middle());
        const float w = std::abs(a) * r.w + std::abs(c) * r.h, h = std::abs(b) * r.w + std::abs(d) * r.h;
        return {middle.x - w / 2, middle.y - h / 2, w, h};
    }
};

}  // namespace engine
