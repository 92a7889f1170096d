#pragma once

#include "things/Thing.h"

// Figures of stone, wood, snow or cloth that stand on (0, 0), about 170 high, in the look's colours.
namespace art::things {

// Robe, skin, hat.
void doll(Thing& t);
void daruma(Thing& t);
// An animal that sits and looks at us: fur, belly, collar.
void sitter(Thing& t);
// An animal on four legs, seen from the side: hide, marks, horns.
void beast(Thing& t);
// Feathers, beak, wing.
void bird(Thing& t);

}  // namespace art::things
