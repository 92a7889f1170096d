#pragma once

#include "engine/node/Node.h"

// Asks before a level-up that costs gold; one at a time. Ids 20 to 999: the combined shops.
void createLvupDialog(int id, engine::Node& parent);
