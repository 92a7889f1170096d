#pragma once

#include "town/Item.h"

class People;

// How many figures the area on show has, and of what sort.

int populationSize();
int hindranceCount();                           // of the area's bad gimmick
int peopleBroughtBy(Item item, bool isFirst);   // it has just been placed
int peopleLeavingWith(Item item, int walkers);  // it has been taken off the map

// Cats come first in the list of walkers, then ghosts, children, animals and grown-ups.
class Shares {
public:
    Shares();

    void drawKind(People& walker, int index) const;

private:
    bool circus_;
    int cats_, fireSouls_, ghosts_, children_, animals_, shoppers_, pupils_;  // where each share ends
};

// 0 to 3, for the n-th of so many persons. Shops make them happy, a hindrance miserable.
int moodOf(int n, int persons, int shops, bool hindered);
