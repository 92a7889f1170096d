#pragma once

#include <optional>

#include "town/Ids.h"
#include "town/Item.h"

// The one item that the catalogue sells while that tutorial runs, if it asks for one.
inline std::optional<Item> tutorialPurchase(int tutorial) {
    switch (tutorial) {
    case TutorialId::firstShop: return Item{BuildType::shop, 0};
    case TutorialId::materials: return Item{BuildType::ground, 5};
    case TutorialId::badGimmick: return Item{BuildType::facility, 0};
    default: return std::nullopt;
    }
}
