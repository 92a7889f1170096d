#pragma once

// The picture books fill with whatever the player meets.

void addBook(int book, int entry);
int isBooked(int book, int entry, bool markSeen);  // a BookPage
void checkNewObakeMark();
void takeGhostReward();  // for all ghosts of the ghost book
