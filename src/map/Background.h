#pragma once

#include "engine/node/Node.h"

// Lays the eleven pieces of an area's landscape from the parent's origin on; answers the size of the whole.
engine::Size addBackground(engine::Node& parent, int area);
void removeBg(int area);  // gives its pictures back
