#pragma once

#include <string_view>

#include "town/ItemNames.h"

// The pictures that the catalogue and the material shop have in common.

// In the order of `materialTypes`.
inline constexpr const char* materialTabStems[] = {"btn_ground", "btn_nature", "btn_public_property", "btn_object"};

// Shows which shop the item dresses; empty for all that are no shop's extra look.
inline std::string_view extraLookTag(Item item) {
    constexpr Item noodleSign = items::noodleShopSign, fishSign = items::fishMarketSign;
    return item == noodleSign ? "tag_shop_01.png" : item == fishSign ? "tag_shop_07.png" : "";
}
