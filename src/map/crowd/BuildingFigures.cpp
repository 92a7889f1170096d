#include "map/crowd/BuildingFigures.h"

// Not made yet.
void checkBuildEventPeople(Crowd&) {}
void checkPeopleEventPeople(Crowd&) {}
