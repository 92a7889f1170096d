#pragma once

#include "platform/CommonFunction.h"

// Each kind has one at a time, which is called on the main thread and unregisters before it ends.

class AdsVideoListener {
public:
    virtual void onAdsVideo(AdEvent event) = 0;

protected:
    ~AdsVideoListener() = default;
};

class AdsInterstitialListener {
public:
    virtual void onAdsInterstitial(AdEvent event) = 0;

protected:
    ~AdsInterstitialListener() = default;
};
