/*
 * Keeps the web pages shown inside the game: a page of more apps, an icon strip and any number of
 * ad slots found by id. The first two are plain views that are attached and taken away; init has
 * to come before show, which otherwise does nothing. An AdsWebView adds rules of its own: which
 * addresses may load, a retry after a failure or a pause, and visible_, which remembers that the
 * slot is wanted while its page is not there yet. Links to strangers leave for the browser.
 */
#include "ads/house/WebAds.h"

#include <algorithm>
#include <sstream>

#include "ads/AdsManager.h"
#include "engine/core/Format.h"
#include "engine/core/Settings.h"
#include "engine/scene/Stage.h"
#include "foundation/LocaleManager.h"
#include "platform/Address.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr double reloadSeconds = 60;

constexpr auto viewportScript =
    "document.head.append(Object.assign(document.createElement('meta'), {name: 'viewport', content: 'width = "
    "device-width, initial-scale = 1.0, minimum-scale = 1.0, maximum-scale = 4.0, user-scalable = yes'}));";
// With 1080 pixels over 540 points and a devicePixelRatio of 3, the page is scaled by 2 / 1.5,
// about 1.33.
constexpr auto scaleScript =
    "document.body.style.transformOrigin = 'center';"
    "document.body.style.transform = `scale(${%f / (devicePixelRatio / 2)}, ${%f / (devicePixelRatio / 2)})`;";

// The setting holds domains parted by blanks.
bool isOn(std::string_view setting, WebView::Url url) {
    std::istringstream domains(Settings::get().text(setting));
    for (std::string domain; domains >> domain;) {
        if (isOnDomain(url, domain)) return true;
    }
    return false;
}

bool isMakers(WebView::Url url) { return isOn("server.domain", url); }

// Answers whether the page loads in its view; a stranger's goes to the browser.
bool admit(WebView::Url url, bool known) {
    // An unknown address that is neither a web nor a store address is refused and opened nowhere.
    if (!known && (isWebAddress(url) || isStoreAddress(url))) CommonFunction::get().openURL(url);
    return known;
}

const char* languageCode() {
    const Language language = LocaleManager::get().getLanguage();
    // These are the codes the server's pages are asked with; any language but the two named gets
    // "en".
    return language == Language::traditionalChinese ? "cn" : language == Language::japanese ? "ja" : "en";
}

std::string packageName() { return percentEncoded(CommonFunction::get().getPackageName()); }

Ref<WebView> makeView(const std::string& url, Size size, Vec2 anchor, Vec2 position = {}) {
    const Ref<WebView> view = make<WebView>(size);
    view->anchor = anchor;
    view->position = position;
    view->address = url;
    view->reload();
    return view;
}

void attachTo(Node& node, WebView* view) {
    // A null view is passed over, so showing before init is harmless.
    if (view) node.add(view, houseAdZ)->visible = true;
}

void takeAway(WebView* view) {
    if (!view) return;
    view->visible = false;
    // This takes the view off its node, while WebAds still holds it, so the same view can be
    // attached again.
    view->remove();
}

}  // namespace

AdsWebView::AdsWebView(int id, const std::string& url, Size size, Vec2 position)
    : view_(makeView(url, size, {0.5f, 0.5f}, position)) {
    view_->tag = id;
    view_->bounces = false;
    // The handlers keep this, so a slot must stay at its address once it is built: it may be
    // neither copied nor moved.
    view_->shouldStartLoading = [this](WebView::Url to) { return onWebViewShouldStartLoading(to); };
    view_->didFinishLoading = [this](WebView::Url) { onWebViewDidFinishLoading(); };
    view_->didFailLoading = [this](WebView::Url to) { onWebViewDidFailLoading(to); };
}

void AdsWebView::show(Node* node, Vec2 position, bool attach) {
    // A zero position means "stay where you are", so a slot cannot be sent to the origin this way.
    if (position != Vec2{}) view_->position = position;
    // Without attach the node is ignored, and a view that was hidden for a moment comes back where
    // it was.
    if (!attach) return void(view_->visible = true);
    visible_ = true;
    // With attach and no node the view leaves its parent, though the slot still counts as wanted.
    node ? attachTo(*node, view_.get()) : view_->remove();
}

void AdsWebView::hide(bool detach) {
    view_->visible = false;
    // A hiding without detach leaves parent and visible_ alone, which is what show() with attach
    // false relies on to undo it.
    if (!detach) return;
    visible_ = false;
    view_->remove();
}

bool AdsWebView::onWebViewShouldStartLoading(WebView::Url url) {
    // While the game is paused no page loads; the attempt is put off by reloadSeconds. Otherwise
    // the maker's domains and the ad hosts load here, and admit() deals with the rest.
    if (!AdsManager::get().isPaused()) return admit(url, isMakers(url) || isOn("ads.hosts", url));
    reloadLater();
    return false;
}

void AdsWebView::onWebViewDidFinishLoading() {
    const Size points = Game::SCREEN_SIZE, pixels = Game::SCREEN_GL_SIZE;
    view_->scripts = {viewportScript, fillIn(scaleScript, pixels.w / points.w, pixels.h / points.h)};
    // A failed load hides the view, so a later success has to bring it back, unless the slot was
    // detached in between.
    if (visible_) view_->visible = true;
}

void AdsWebView::onWebViewDidFailLoading(WebView::Url url) {
    // A failure at any other address leaves the view as it is, with no retry.
    if (!isMakers(url)) return;
    view_->visible = false;
    reloadLater();
}

// Not on a timer of the view: that would wait while it is off the screen.
void AdsWebView::reloadLater() {
    // The id in the name gives each slot a timer of its own. The lambda holds a reference to the
    // view and not to the slot, so the view lives until the timer has fired.
    Stage::get().scheduler.after(fillIn("web_ad_%d", getId()), reloadSeconds, [view = view_] { view->reload(); });
}

void WebAds::initMoreApp() {
    const std::string path = fillIn("/app/apps2.php?l=%s&os=android&pn=%s", languageCode(), packageName());
    // Anchored at the middle of its lower edge, the page leaves 50 free at the top: on a screen
    // 960 high it is 910 high.
    moreAppView = makeView(addressOn("server.host", path), {Game::SCREEN_SIZE.w, Game::SCREEN_SIZE.h - 50}, {0.5f, 0},
                           {Game::SCREEN_CENTER.x, 0});
}

void WebAds::showMoreApp(Node& node) { attachTo(node, moreAppView.get()); }
void WebAds::hideMoreApp() { takeAway(moreAppView.get()); }

void WebAds::initWebViewIcon() {
    const std::string path = fillIn("/ad/android/house_top/?pn=%s&l=%s", packageName(), languageCode());
    // The strip hangs from the middle of its upper edge, and its place is given by
    // showWebViewIcon().
    webViewIcon = makeView(addressOn("server.host", path), {Game::SCREEN_SIZE.w, 100}, {0.5f, 1});
    webViewIcon->focusable = false;
    // Stricter than the ad slots: here the ad hosts count as strangers too.
    webViewIcon->shouldStartLoading = [](WebView::Url url) { return admit(url, isMakers(url)); };
}

void WebAds::showWebViewIcon(Node& node, Vec2 position) {
    if (webViewIcon) webViewIcon->position = position;
    attachTo(node, webViewIcon.get());
}

void WebAds::hideWebViewIcon() { takeAway(webViewIcon.get()); }

void WebAds::createWebViewAds(int id, const std::string& url, Size size, Vec2 position) {
    // Built in place, because the view's handlers point at the slot.
    webViewAds.emplace_back(id, url, size, position);
}

AdsWebView* WebAds::find(int id) {
    // Of two slots with the same id the first one made is found. An unknown id gives null, which
    // the callers take as nothing to do or as not visible.
    const auto slot = std::ranges::find(webViewAds, id, &AdsWebView::getId);
    return slot == webViewAds.end() ? nullptr : &*slot;
}

void WebAds::showWebViewAds(Node* node, Vec2 position, bool attach) {
    // A position other than zero puts every slot at the same place.
    for (AdsWebView& slot : webViewAds) slot.show(node, position, attach);
}

void WebAds::showWebViewAds(int id, Node* node, Vec2 position, bool attach) {
    if (AdsWebView* slot = find(id)) slot->show(node, position, attach);
}

void WebAds::hideWebViewAds(bool detach) {
    for (AdsWebView& slot : webViewAds) slot.hide(detach);
}

void WebAds::hideWebViewAds(int id) {
    // A single slot is always detached, which also clears visible_, so a page that finishes
    // loading later does not show itself.
    if (AdsWebView* slot = find(id)) slot->hide(true);
}

bool WebAds::isWebViewAdsVisible(int id) {
    const AdsWebView* slot = find(id);
    return slot && slot->isVisible();
}
