#pragma once

#include <functional>
#include <string_view>

#include "engine/node/Node.h"

// Both remove themselves when they are closed.

// Asks before something is paid for, and calls `onBuy` at most once. `window` lies about its origin.
engine::Node* addPurchaseDialog(engine::Node& window, std::string_view title, std::string_view question,
                                std::function<void()> onBuy);

// Tells that the area has no room for more shops; any tap closes it.
engine::Node* addFullShopDialog(engine::Node& parent);
