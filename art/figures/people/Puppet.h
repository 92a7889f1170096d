#pragma once

#include <array>

#include "figures/Face.h"
#include "figures/people/Person.h"

namespace art {

// Two hands or feet: first the one on the side that the figure faces.
using Pair = std::array<Point, 2>;

// Measured on a person of middle size; the puppet fits it to the build. Negative x is ahead.
namespace hands {
// From the neck.
// clang-format off
inline constexpr Pair
    down{{{-22, 27}, {22, 27}}}, lap{{{-9, 26}, {2, 27}}}, hips{{{-16, 24}, {16, 24}}}, chest{{{-13, 17}, {3, 18}}},
    folded{{{-7, 11}, {-3, 11}}}, mouth{{{-17, 7}, {16, 24}}}, bothAtMouth{{{-16, 4}, {4, 6}}},
    ahead{{{-33, 13}, {22, 27}}}, bothAhead{{{-31, 14}, {-14, 18}}}, low{{{-29, 28}, {-12, 30}}},
    raised{{{-35, -9}, {22, 27}}}, up{{{-35, -10}, {35, -10}}}, wide{{{-36, 9}, {36, 9}}},
    left{{{-36, -5}, {-8, 12}}}, right{{{8, 12}, {36, -5}}}, brow{{{-22, 27}, {27, -20}}},
    behind{{{-18, 20}, {35, -6}}}, fists{{{-24, 8}, {22, 8}}};
// clang-format on
}  // namespace hands

struct Legs {
    double hip = 24;               // above the ground
    Pair feet{{{-7, 0}, {7, 0}}};  // from the ground below the hip
};

namespace legs {
// clang-format off
inline constexpr Legs
    standing{}, apart{22, {{{-13, 0}, {13, 0}}}}, bent{19, {{{-10, 1}, {7, 0}}}}, crouching{11, {{{-11, 1}, {8, 1}}}},
    seated{17, {{{-21, -2}, {-7, 2}}}}, onGround{6, {{{-25, 0}, {-11, 4}}}}, leaping{34, {{{-11, -13}, {12, -16}}}},
    kicking{24, {{{-20, -9}, {5, 0}}}}, gliding{23, {{{-5, 0}, {21, -9}}}};
// clang-format on
}  // namespace legs

struct Pose {
    Pair hands = hands::down;
    Legs legs = legs::standing;
    Mood mood = mood::calm;
    double lean = 0, tilt = 0;  // of the upper body and of the head; negative is forward
    double sway = 0;            // of hair, hem and tail, -1 to 1
    double neck = 0;            // only ghosts have one
    bool back = false;
};

// What a scene adds. Each is called with its origin at the named place.
struct Extras {
    Drawing atHand;     // the leading one
    Drawing overhead;   // at that hand too, but behind the body
    Drawing onBack;     // at the neck, behind the body
    Drawing underFoot;  // for each foot
};

// Walks down left, or seen from behind up left: mirror that.
Pose walking(double stride, bool back);

void drawPerson(Canvas& c, const Person& person, const Pose& pose, const Extras& extras = {});

}  // namespace art
