#pragma once

#include "engine/core/Geometry.h"
#include "town/tables/SpecialActionTables.h"

class People;

// The middle of an action at an item: where the figure steps up to, and what it does there.

bool ridesSlope(SpecialAction action);  // again and again
bool perches(SpecialAction action);     // jumps up from half way
bool dives(SpecialAction action);       // from where it stands, and stays in the water
bool needsOnlyRoom(SpecialAction action);

engine::Vec2 approachPoint(const People& figure, int direction);
void playScene(People& figure);  // calls for the next step when it is over
