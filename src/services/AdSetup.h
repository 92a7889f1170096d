#pragma once

#include "engine/core/Service.h"

// What the services need of the ad layer, which lies above them. Without one there are no ads.
class AdSetup : public engine::Service<AdSetup> {
public:
    // Reads the ad settings and prepares the networks of this release and language.
    virtual void startNetworks() = 0;
    virtual void setHasDialogAds(bool allowed) = 0;

protected:
    ~AdSetup() = default;
};
