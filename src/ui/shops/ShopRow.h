#pragma once

#include <functional>
#include <vector>

#include "engine/widget/ScrollView.h"

// The open shops side by side, each in a frame as wide as it needs. Only the frames in view exist, so neither the
// time to open it nor its memory grows with the town.
class ShopRow : public engine::ScrollView {
public:
    struct Frames {
        std::function<float(int shop)> width;
        std::function<engine::Ref<engine::Node>(int shop)> make;
        engine::Vec2 first;  // the lower left corner of the first one
    };

    ShopRow(engine::Size size, Frames frames, float startOffset);

    engine::Node* frameOf(int shop) const;  // null while it is out of view
    float leftOf(int shop) const;           // in the content
    bool scrolls() const { return range() > 0; }

    // To the left edge, or as near as the row's end allows.
    void slideToShop(int shop, double seconds) { slideTo(leftOf(shop), seconds); }
    float leftAfterSlide(int shop) const { return std::max(0.f, leftOf(shop) - range()); }

private:
    struct Place {
        int shop;
        float left, right;
        engine::Node* frame = nullptr;
    };

    void viewChanged() override;

    const Frames frames_;
    std::vector<Place> places_;
};
