#pragma once

#include "figures/Face.h"
#include "figures/people/Person.h"

// The origin is the middle of the head, which is 60 wide and 52 high without hair.
namespace art {

inline constexpr double faceShift = -5;  // everyone looks a little to the side they walk to

// The hair that the body hides in a view from the front. `sway` swings tails and braids.
void drawHairBehind(Canvas& c, const Person& person, double sway);
void drawHead(Canvas& c, const Person& person, Mood mood);
void drawHeadFromBehind(Canvas& c, const Person& person, double sway);

// Hats, ears, masks and glasses; false if it is none of them.
bool drawHeadwear(Canvas& c, const Phrase& thing, bool back, Color hair = color::black);

}  // namespace art
