#pragma once

// A slot counts the figures of some rare kinds that are out already.

void addPeopleLimit(int slot);
bool isOverLimit(int slot);
void resetPeopleLimit();
void addActionPeopleTile(int tile, bool add);  // a figure takes a seat there, or leaves it
int getActionPeopleTile(int tile);             // how many hold it
