#pragma once

#include <vector>

#include "people/Figure.h"

// The kinds that may turn up in an area as it is now. One that is listed twice is twice as likely.
std::vector<int> personPool(int area);
std::vector<int> animalPool(int area);
std::vector<int> catPool(int area);
std::vector<int> areaGhosts(int area);  // none in areas 10 and 11

// Characters that are on the map only once share a slot with their other costumes; -1 for everybody else.
int limitSlotOf(Figure who);
