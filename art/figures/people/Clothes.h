#pragma once

#include "figures/people/Person.h"
#include "kit/Canvas.h"

// The origin is the middle of the hips; the neck is `person.torso` above it.
namespace art {

// How an arm or a leg is covered.
struct Cover {
    Color color;
    double length = 1;  // part of the limb
    double width = 0;
};

// Whether anything is drawn for it.
bool isKnown(const Garment& garment);

Cover sleeveOf(const Person& person);
Cover trouserLegOf(const Person& person);

// `hipHeight` keeps hems off the ground.
void drawTorso(Canvas& c, const Person& person, double hipHeight, double sway, bool back);
// Capes, tails and wings.
void drawTrain(Canvas& c, const Person& person, double hipHeight, double sway);

}  // namespace art
