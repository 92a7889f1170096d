#pragma once

#include <optional>

#include "town/Ids.h"
#include "town/Item.h"
#include "town/ItemNames.h"

// The one item that the catalogue sells while that tutorial runs, if it asks for one.
inline std::optional<Item> tutorialPurchase(int tutorial) {
    switch (tutorial) {
    case TutorialId::firstShop: return items::ramenShop;
    case TutorialId::materials: return items::straightRoad;
    case TutorialId::badGimmick: return items::policeBox;
    default: return std::nullopt;
    }
}
