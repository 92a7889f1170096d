#pragma once

#include "ads/AdNetworks.h"

// A banner that the device draws over the game. Without `remember` it only steps aside, or comes back from that.
class AdsBanner {
public:
    AdsBanner(const AdNetworks& networks, Ad ad) : networks_(networks), ad_(std::move(ad)) {}

    int getId() const { return ad_.slot; }
    void setId(int id) { ad_.slot = id; }
    bool isVisible() const { return visible_; }
    void setVisible(bool visible) { visible_ = visible; }  // only the mark

    void show(bool remember) {
        if (remember) setVisible(true);
        if (visible_) networks_.send(AdStep::show, ad_);
    }
    void hide(bool remember) {
        if (remember) setVisible(false);
        networks_.send(AdStep::hide, ad_);
    }

private:
    const AdNetworks& networks_;
    Ad ad_;
    bool visible_ = false;
};
