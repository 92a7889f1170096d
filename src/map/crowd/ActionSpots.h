#pragma once

#include "people/People.h"

class Streets;

// The first action of the walker's kind to which an item on or beside its next tile invites it.
std::optional<ActionSpot> findActionSpot(const Streets& streets, const People& walker, int nextTile);
