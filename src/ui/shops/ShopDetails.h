#pragma once

#include <functional>

#include "kit/Dialog.h"

// The small dialogs over the shop panel.

// Which bonuses raise the income, and by how much.
class IncomeBonusDialog : public Dialog {
public:
    void init();
};

// Describes a product, or offers the extra one that has not been bought yet.
class ProductDialog : public Dialog {
public:
    void init(int shop, int slot, std::function<void()> onBought);

private:
    void addOffer(engine::Node& panel, int shop, float left);
    void buyExtraProductBtnCallback(int shop);

    std::function<void()> onBought_;
};
