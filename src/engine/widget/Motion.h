#pragma once

#include "engine/core/Geometry.h"

// How the content of lists and maps moves.
namespace engine {

// A finger that has come that many points is dragging, no longer tapping.
bool isDrag(float points);

// Content that has slid no further still has under the finger what it aimed at.
constexpr float leastToMiss = 40;

// An even move from one value to another.
template <class T>
struct Slide {
    T from, to;
    double seconds = 0, passed = 0;

    bool done() const { return passed >= seconds; }
    T step(double dt) {
        passed += dt;
        return done() ? to : from + (to - from) * float(passed / seconds);
    }
};

// Learns the speed of a finger, and carries it on once the finger has lifted.
class Glide {
public:
    void follow(float distance) { unmeasured_ += distance; }
    void measure(float dt);     // each frame of the drag
    bool fast() const;          // worth going on
    bool tooFastToAim() const;  // what passes by has only just come
    float step(float dt);       // how far it goes in that time, slowing down

private:
    float speed_ = 0, unmeasured_ = 0;
    float gone_ = 0;  // since the finger has lifted
};

}  // namespace engine
