#pragma once

class Crowd;

void checkBuildEventPeople(Crowd& crowd);   // the figures that belong to items
void checkPeopleEventPeople(Crowd& crowd);  // the young that follow the ducks
