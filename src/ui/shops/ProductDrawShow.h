#pragma once

#include <functional>

#include "kit/Dialog.h"

// The lottery that brings a shop its newest product. It only shows: that is paid and owned before.
// A tap skips to the end, and it closes by itself.
class ProductDrawShow : public Dialog {
public:
    // `slot` is where on the screen the product will stand, once `bringShopIntoView` has done so.
    void init(int shop, engine::Vec2 slot, std::function<void()> bringShopIntoView);

private:
    struct Timing {
        double appears, growsFor, shopComes, leaves;
    };

    void gachaBtnCallback();
    engine::Vec2 rollMachine();  // answers where its ball comes out
    void dropBall(engine::Vec2 start);
    void revealProduct(const Timing& timing);
    void addName(std::string_view name, const engine::Node& picture, const Timing& timing);
    void createStar(engine::Vec2 at, int count, double delay);
    std::string inBallColor(std::string_view stem) const;

    int shop_ = 0;
    engine::Vec2 slot_;
    std::function<void()> bringShopIntoView_;
};
