#pragma once

#include "town/GameManager.h"
#include "town/ShopManager.h"

// The two services of the rules, for whoever owns them. Making them reads nothing: `gameManager.start()` does.
struct Town {
    ShopManager shopManager;
    GameManager gameManager;
};
