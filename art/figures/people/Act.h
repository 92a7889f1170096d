#pragma once

#include "figures/Cast.h"
#include "figures/people/Puppet.h"

namespace art {

// All that a person does in one frame.
struct Act {
    Pose pose;
    Phrase prop;      // names what is held
    double lift = 0;  // above the ground
    double roll = 0;  // of the whole body
    bool turnedAway = false;
};

// Walking or standing with what the look carries.
Act stroll(const Person& person, double stride, bool back);
// The verb of the scene gives the pose, and the words of the frame's beat change it.
Act actOf(const Person& person, const Shot& shot);

// With its prop, facing left; from behind, facing right.
void perform(Canvas& c, const Person& person, const Act& act, const Drawing& underFoot = {});

}  // namespace art
