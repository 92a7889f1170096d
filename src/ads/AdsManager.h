#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/Value.h"
#include "services/AdSetup.h"

struct BannerGeometry;

// The ad networks behind the bridge. They stay off unless the settings hold the key of the ad configuration.
class AdsManager final : public AdSetup {
public:
    static AdsManager* getInstance() { return static_cast<AdsManager*>(AdSetup::getInstance()); }
    static AdsManager& get() { return static_cast<AdsManager&>(AdSetup::get()); }

    static constexpr int breakTimeBanner = 1;

    void startNetworks() override;
    bool loadConfigFile(std::string_view path);

    void pause() { paused = true; }
    void resume() { paused = false; }
    bool isPaused() const { return paused; }
    bool isRemovedAds() const { return false; }  // no release sells that

    // The maker's server decides whether the player is asked for a review.
    void setHasDialogAds(bool allowed) override { hasDialogAds = allowed; }
    bool getHasDialogAds() const { return hasDialogAds; }

    void showBanner(int id);
    void hideBanner(int id);

private:
    enum class Network { anyThink, adGeneration };

    struct Banner {
        int id;
        Network network;
    };

    std::string configText(std::initializer_list<std::string_view> path) const;  // "" when missing
    const Banner* findBanner(int id) const;

    void initAnyThink();
    void createBannerAnyThink(int id, std::string_view entry, const BannerGeometry& geometry, bool flag);
    void createBannerAdGeneration(int id, std::string_view entry, const BannerGeometry& geometry, bool flag);

    engine::Value config;
    std::vector<Banner> banners;
    bool paused = false, hasDialogAds = false;
};
