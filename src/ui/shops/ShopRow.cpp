/*
 * Works out each open shop's place once, in the constructor, and from then on makes a frame when
 * it scrolls into view and removes it when it leaves. frameOf() and leftOf() look shops up in that
 * same list; a shop that is not in it yields null and 0.
 */
#include "ui/shops/ShopRow.h"

#include "town/ShopLists.h"

using namespace engine;

namespace {

constexpr float gap = 10;

}  // namespace

ShopRow::ShopRow(Size size, Frames frames, float startOffset)
    : ScrollView(size, Axis::horizontal), frames_(std::move(frames)) {
    anchor = {0.5f, 0};
    std::vector<Place> places;
    float x = frames_.first.x;
    for (const int shop : openShopsInOrder()) {
        places.push_back({shop, x, x + frames_.width(shop)});
        x = places.back().right + gap;
    }
    // The average step from frame to frame: widths of 200 and 300 give (210 + 310) / 2 = 260.
    if (!places.empty()) pointsPerNotch = (x - frames_.first.x) / float(places.size());
    setContentSize({x, size.h});
    setOffset({startOffset, 0});
    places_ = std::move(places);  // only now, or the first frames would be made in passing
    viewChanged();
}

Node* ShopRow::frameOf(int shop) const {
    const auto place = std::ranges::find(places_, shop, &Place::shop);
    return place == places_.end() ? nullptr : place->frame;
}

float ShopRow::leftOf(int shop) const {
    const auto place = std::ranges::find(places_, shop, &Place::shop);
    return place == places_.end() ? 0 : place->left;
}

void ShopRow::viewChanged() {
    for (Place& place : places_) {
        // The margin of one gap has a frame ready just before its edge shows.
        const bool inView = place.right + gap > travel() && place.left - gap < travel() + size().w;
        if (inView == bool(place.frame)) continue;
        if (inView) {
            place.frame = add(frames_.make(place.shop), {place.left, frames_.first.y});
            place.frame->anchor = {};
        } else {
            std::exchange(place.frame, nullptr)->remove();
        }
    }
}
