#pragma once

#include "figures/Cast.h"
#include "kit/Canvas.h"

namespace art {

// Views, scenes and portraits of everyone with a person's look.
void paintPerson(Canvas& c, const Shot& shot);

}  // namespace art
