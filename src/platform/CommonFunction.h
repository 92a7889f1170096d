#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/core/Service.h"
#include "engine/files/Value.h"

enum class AdEvent { ready, started, reward, closed, failed };

struct BannerGeometry {
    engine::Vec2 middle;
    engine::Size size;
    engine::Size screen, frame;  // in points, and in pixels
};

// The bridge to the device, both ways. Without a device a question answers false, 0 or "" and a command does nothing.
class CommonFunction : public engine::Service<CommonFunction> {
public:
    using Text = const std::string&;

    // The device's dialogs follow the language of the game ("ja", "en", "zh" or "sh") and use its font.
    std::string gameLanguage = "en", gameFont;
    std::string presentName;  // of the town; the name dialog begins with it

    // Receivers run on whichever thread the device reports from, so they post to the main thread. Null drops.
    using CommonCallback = void (*)(Text key, Text value);
    using AdCallback = void (*)(AdEvent event);
    using NetworkCallback = void (*)(bool reachable, Text address);
    using DialogCallback = void (*)(const char* text);
    using NativeAdCallback = void (*)(Text, Text, Text, Text, Text);

    void setCommonCallback(CommonCallback callback);
    void setAdsInterstitialCallback(AdCallback callback);
    void setAdsVideoCallback(AdCallback callback);
    void setNetworkCallback(NetworkCallback callback);
    void setDialogCallback(DialogCallback callback);
    void setAdsAdmobNativeCallback(NativeAdCallback) {}  // no supported device reports such ads

    // The natives: the device calls these, from any thread.
    static void onCommonCallback(Text key, Text value);
    static void onAdsInterstitial(AdEvent event);
    static void onAdsVideo(AdEvent event);
    static void onNetworkConnection(bool reachable, Text address);
    static void onClickYes(const char* text);

    // The app and the machine
    void setAppSession(bool active);
    bool getAppSession();
    std::string getPackageName();
    std::string getPackageVersion();
    std::string getOSVersion();
    std::string getModelName();
    int getMemorySize();  // megabytes
    std::string getADID();
    std::string getIDFA() { return getADID(); }
    std::string getCountryCode();
    std::string getCurrentLanguage();  // two letters; Chinese is "zh" or, where it is written simplified, "sh"
    int64_t getCurrentTime();
    bool isAppInstalled(Text app);
    bool isTablet();
    bool isChinaRelease();
    bool isGoogleApiAvailable();
    uint8_t isInHalloween();
    std::string getSavedDataJsonString();
    void openURL(Text address);
    void backHome();

    bool checkPermissionReadExternal();
    void grantPermissionReadExternal();
    bool checkExpansionFiles();
    void downloadExpansionFiles();

    void initLoadingIndicator();
    void showLoadingIndicator(Text message);
    void hideLoadingIndicator();
    void initNetworkTools();
    void checkNetworkConnection(Text address);

    // Notifications; without a device they count as permitted
    bool checkNotificationPermission();
    void grantNotificationPermission() {}  // no supported device has to be asked
    bool registerNotification();
    void unregisterNotification();
    void scheduleNotification(Text key, Text message, int delaySeconds, int badge, bool repeats, int intervalSeconds);
    bool isNotificationScheduled(Text key);
    std::string getScheduledNotifications();
    void cancelNotification(Text key);
    void cancelAllNotifications();

    // Sharing; the outcome comes on the common callback as "GameShare"
    void initGameShare();
    void setGameShareInfo(Text text, Text page, Text hashtag, Text imageFile);
    void showGameShare();
    void showGameShareMail(Text address, Text subject, Text body);
    void showFB(Text page);
    void showTwitterWithSearch(Text hashtag);
    void showWeiboWithSearch(Text hashtag);

    // Consent and dialogs; the answers come as "UserConsent", under the alert's key, and on the dialog callback
    bool checkAppTrackingPermission() { return true; }
    void grantAppTrackingPermission(const std::function<void(bool)>& done) { done(true); }
    void initUserConsent();
    void setUserConsent(bool consent);
    void showUserConsentDialog(Text title, Text message, Text yes, Text no);
    void showAlert(Text key, Text title, Text message, Text cancel, Text ok, Text link);
    void showNameDialog(Text title, Text message, Text ok, Text cancel, Text note);

    // Store review and attribution
    void configurePlugins(Text configuration);
    void initReview();
    void showReview(bool force);
    void startAttribution();  // stays off without a developer key in the settings
    void notifyAttributionBackground();
    void trackAttributionEvent(Text name, Text parametersJson);
    void logEvent(Text name);
    void logAchieveLevelEvent(Text level);
    static void onDeepLink(bool found, Text mediaSource, Text campaign);
    void setDeepLinkSource(Text mediaSource);
    void setDeepLinkCampaign(Text campaign);

    // Ad networks; their methods are the rows of ads/AdNetworks.cpp
    void tellAdNetwork(std::string_view method, const engine::Value::List& arguments);
    bool askAdNetwork(std::string_view method, const engine::Value::List& arguments);
    void createAppLovinVideo();
    void showAdMobTestSuite(Text appId);
    void showYomobTestView();

    // What no supported device can do
    void initHapticFeedback() {}
    void createHapticFeedbackImpact(int style) {}
    void generateHapticFeedbackImpact() {}
    void destroyHapticFeedbackImpact() {}
    void createHapticFeedbackNotification() {}
    void generateHapticFeedbackNotification(int type) {}
    void destroyHapticFeedbackNotification() {}
    void createHapticFeedbackSelection() {}
    void generateHapticFeedbackSelection() {}
    void destroyHapticFeedbackSelection() {}
    void openAppSettings() {}
    void showGameShareTwitter() {}
    void showGameShareFacebook() {}
    void showGameShareLine() {}
    void showGameShareInstagram() {}
    void showGameShareWeibo() {}
    void createAdmobNative() {}
    void makeGif() {}
    void rankMax() {}
    void callAdbrixTracking(Text event) {}
    void initGameCenter() {}

private:
    template <class Callback, class... Arguments>
    static void forward(std::atomic<Callback> CommonFunction::*receiver, const Arguments&... arguments);

    std::atomic<CommonCallback> common_ = nullptr;
    std::atomic<AdCallback> interstitial_ = nullptr, video_ = nullptr;
    std::atomic<NetworkCallback> network_ = nullptr;
    std::atomic<DialogCallback> dialog_ = nullptr;
};
