#pragma once

#include "figures/people/Act.h"

namespace art {

// Plays the act with what its scene brings along: skis, a tub, a cat, smoke, notes.
void stageScene(Canvas& c, const Person& person, const Act& act, const Shot& shot);

}  // namespace art
