#pragma once

#include "ads/AdNetworks.h"

// A banner that the device draws over the game. Without `remember` it only steps aside, or comes back from that.
class AdsBanner {
public:
    AdsBanner(const AdNetworks& networks, Ad ad) : networks_(networks), ad_(std::move(ad)) {}

    int getId() const { return ad_.slot; }
    bool isVisible() const { return visible_; }

    void show(bool remember) {
        if (remember) visible_ = true;
        if (visible_) networks_.send(AdStep::show, ad_);
    }
    void hide(bool remember) {
        if (remember) visible_ = false;
        networks_.send(AdStep::hide, ad_);
    }

private:
    const AdNetworks& networks_;
    Ad ad_;
    bool visible_ = false;
};
