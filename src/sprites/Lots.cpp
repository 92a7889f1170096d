/*
 * Draws chances and numbers from the shared Random; a chance of 100 or more uses up no draw.
 */
#include "sprites/Lots.h"

#include "engine/core/Random.h"

using namespace engine;

bool happens(int percent) { return percent >= 100 || Random::get().below(100) < percent; }

int drawBelow(size_t count) { return Random::get().below(int(count)); }

int drawBetween(int least, int most) { return least + drawBelow(most - least + 1); }

double drawFraction() { return Random::get().rand() / 2147483648.0; }

// With 1 and 2, one run is certain and the second comes half the time.
int drawRuns(int least, int most) {
    int runs = 0;
    while (runs < drawBetween(least, most)) ++runs;
    return runs;
}
