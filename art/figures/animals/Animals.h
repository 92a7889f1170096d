#pragma once

#include "figures/Cast.h"
#include "figures/animals/Animal.h"

namespace art {

// What the words of the scene and of the frame's beat make an animal do.
Stance stanceOf(const Shot& shot);

// Views, scenes and portraits of animals and spirits.
void paintAnimal(Canvas& c, const Shot& shot);

}  // namespace art
