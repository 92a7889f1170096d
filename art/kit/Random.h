#pragma once

#include <cstdint>
#include <iterator>
#include <string_view>

#include "core/Strings.h"
#include "kit/Point.h"

namespace art {

// The same seed draws the same picture. Seed by the thing, not the frame, or its frames will not match.
// Draw once per statement or inside braces: compilers differ in the order of a call's arguments.
class Random {
public:
    explicit Random(uint64_t seed) : state_(seed) {}
    explicit Random(std::string_view seed) : state_(hashOf(seed)) {}

    double between(double low, double high) { return low + (high - low) * (next() >> 11) * 0x1p-53; }
    double around(double reach) { return between(-reach, reach); }
    int below(int count) { return int(next() % count); }
    bool chance(double probability) { return between(0, 1) < probability; }
    Point inBox(double reachX, double reachY) { return {around(reachX), around(reachY)}; }
    Point inEllipse(double radiusX, double radiusY) {
        const double angle = around(pi);
        const Point unit = polar(std::sqrt(between(0, 1)), angle);
        return {unit.x * radiusX, unit.y * radiusY};
    }
    template <class List>
    auto pick(const List& list) {
        return std::data(list)[below(int(std::size(list)))];
    }

private:
    uint64_t next() {
        uint64_t z = state_ += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }

    uint64_t state_;
};

}  // namespace art
