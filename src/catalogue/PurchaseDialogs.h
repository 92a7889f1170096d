#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/node/Node.h"

struct Purchase {
    std::string title, question;
    std::function<void()> onBuy;
    std::string_view button = "UI/btn_opne.png", sound = "BTN_SEF";
    bool closeSound = false;
};

// Both remove themselves when they are closed.

// Asks before something is paid for, and calls `onBuy` at most once. `window` lies about its origin.
engine::Node* addPurchaseDialog(engine::Node& window, const Purchase& purchase);

// Tells that the area has no room for more shops; any tap closes it.
engine::Node* addFullShopDialog(engine::Node& parent);
