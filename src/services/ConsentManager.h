#pragma once

#include <functional>

#include "engine/core/Service.h"

// The player's privacy consent: asked once where the law demands it, taken as given elsewhere.
class ConsentManager : public engine::Service<ConsentManager> {
public:
    ConsentManager();

    // The first step of every start; calls back at once.
    void grantAppTrackingPermission(const std::function<void(bool)>& done);
    bool getAppTracking() const;

    bool isPrivacyRegion() const;
    bool requestUserConsent();     // true: the player must be asked now
    void showUserConsentDialog();  // the answer goes to Game's UserConsentListener

    void setUserConsent(bool given);
    void updateUserConsent();  // tells the device
    bool getUserConsent() const { return consent != refused; }

private:
    static constexpr int unsettled = -1, refused = 0;

    void prepareDevice();

    int consent;
    bool devicePrepared_ = false;
};
