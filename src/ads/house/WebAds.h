#pragma once

#include <list>

#include "ads/house/WebView.h"

inline constexpr int houseAdZ = 10000;

// An ad page at a place on the screen. Without `attach` or `detach` it only comes back, or steps aside.
class AdsWebView {
public:
    AdsWebView(int id, const std::string& url, engine::Size size, engine::Vec2 position);
    AdsWebView(const AdsWebView&) = delete;

    void show(engine::Node* node, engine::Vec2 position, bool attach);  // (0, 0) keeps its place
    void hide(bool detach);
    bool isVisible() const { return visible_; }
    int getId() const { return view_->tag; }

private:
    bool onWebViewShouldStartLoading(WebView::Url url);
    void onWebViewDidFinishLoading();
    void onWebViewDidFailLoading(WebView::Url url);
    void reloadLater();

    const engine::Ref<WebView> view_;
    bool visible_ = false;
};

// The ads that are web pages: the list of the maker's games, its strip of icons, and slots by id.
class WebAds {
public:
    void initMoreApp();
    void showMoreApp(engine::Node& node);
    void hideMoreApp();

    void initWebViewIcon();
    void showWebViewIcon(engine::Node& node, engine::Vec2 position);
    void hideWebViewIcon();

    void createWebViewAds(int id, const std::string& url, engine::Size size, engine::Vec2 position);
    void showWebViewAds(engine::Node* node, engine::Vec2 position, bool attach);
    void showWebViewAds(int id, engine::Node* node, engine::Vec2 position, bool attach);
    void hideWebViewAds(bool detach);
    void hideWebViewAds(int id);
    bool isWebViewAdsVisible(int id);

private:
    AdsWebView* find(int id);

    engine::Ref<WebView> moreAppView, webViewIcon;
    std::list<AdsWebView> webViewAds;
};
