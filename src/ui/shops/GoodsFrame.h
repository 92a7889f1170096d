#pragma once

#include <functional>

#include "engine/widget/Box.h"

// A shop on the goods page: how long its round takes, and the shelf with its products.
class GoodsFrame : public engine::Box {
public:
    static float widthOf(int shop);
    static engine::Vec2 placeOfSlot(int slot);

    bool init(int shop, int products, std::function<void(int slot)> onProduct);

private:
    void addPieces(int shop);
    void addShop(int shop);
};
