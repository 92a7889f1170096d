/*
 * Measures the screen into the static SCREEN_ values, starts the platform services in two steps
 * and routes the device's messages to listeners. initInstance has to run before initComponent,
 * which otherwise returns without effect, and each does its work once. initInstance also registers
 * onCommonCallback, where words found in the key pick the receiver; listeners are reached by
 * posts, not by direct calls.
 */
#include "services/Game.h"

#include <charconv>
#include <cmath>

#include "engine/core/Settings.h"
#include "engine/files/Files.h"
#include "engine/scene/Stage.h"
#include "foundation/DataEncryptor.h"
#include "platform/CommonFunction.h"
#include "services/AdSetup.h"
#include "services/AudioManager.h"
#include "services/GameCenter.h"
#include "services/MORVA.h"

using namespace engine;

namespace {

constexpr float designLong = 1136, designShort = 640, designRatio = 1.775f;
constexpr float squarishSafeWidth = 852, longSafeWidth = 1246, longSafeHeight = 1266;

// Works in design points with y as the lower edge. In landscape only the width shrinks, around its
// centre: a long frame with a safe width of 1400 gets 1246, and x moves right by 77.
Rect narrowedSafeArea(const View& view, bool landscape, bool squarish) {
    const auto whole = [](float value) { return std::abs(std::round(value)); };
    Rect safe{whole(view.safeArea.x), whole(view.safeArea.y), whole(view.safeArea.w), whole(view.safeArea.h)};
    if (landscape) {
        const float width = std::min(safe.w, squarish ? squarishSafeWidth : longSafeWidth);
        return {safe.x + (safe.w - width) / 2, safe.y, width, safe.h};
    }
    // A safe height of 1300 becomes 1266 and the lower edge rises by 17.
    if (!squarish) return {safe.x, safe.y + (safe.h - longSafeHeight) / 2, safe.w, longSafeHeight};
    if (safe.h <= designLong) return safe;

    // The edge with the wider margin stays.
    const float above = view.size.h - safe.top();
    // Example: a view 1300 high with a safe area from 20 to 1220 has 20 below and 80 above, so the
    // top stays at 1220 and y becomes 84. With the wider margin below, y stays and the top comes
    // down.
    if (safe.y < above)
        safe.y = safe.top() - designLong;
    else if (safe.y == above)
        safe.y = (view.size.h - designLong) / 2;
    // The height changes last, because top() above still needs the old one.
    safe.h = designLong;
    return safe;
}

std::string pluginConfiguration(bool china) {
    const std::string key = Settings::get().text("plugins.key");
    // Without a key the file is not read, and the plugins are configured with empty text.
    if (key.empty()) return "";
    return DataEncryptor::decrypt(
        Files::get().read(china ? "config/config_plugins_cn.json" : "config/config_plugins.json"), key);
}

}  // namespace

Game::Game() : gameCenter_(std::make_unique<GameCenter>()) {
    measureScreen();
    CommonFunction::get().setCommonCallback(nullptr);
}

Game::~Game() { CommonFunction::get().setCommonCallback(nullptr); }

void Game::measureScreen() {
    const View& view = Stage::get().view;
    const Size frame{view.pixelWidth, view.pixelHeight};
    const bool landscape = frame.w > frame.h;
    // The long side is divided by the short one, so turning the device does not change the result.
    // 1920 by 1080 gives 1.778 and just counts as long; 2048 by 1536 gives 1.33 and is squarish.
    const bool squarish = (landscape ? frame.w / frame.h : frame.h / frame.w) < designRatio;
    screenOrientation_ = landscape;
    screenType_ = squarish;

    SCREEN_SIZE = view.size;
    SCREEN_CENTER = view.size.middle();
    SCREEN_GL_SIZE = frame;
    SCREEN_BASE_SIZE = landscape ? Size{designLong, designShort} : Size{designShort, designLong};

    const Rect safe = narrowedSafeArea(view, landscape, squarish);
    SCREEN_SAFE_LEFT = safe.x;
    SCREEN_SAFE_RIGHT = safe.right();
    SCREEN_SAFE_BOTTOM = safe.y;
    SCREEN_SAFE_TOP = safe.top();
    SCREEN_SAFE_WIDTH = safe.w;
    SCREEN_SAFE_HEIGHT = safe.h;
}

void Game::initInstance() {
    if (instanceReady_) return;
    instanceReady_ = true;

    CommonFunction& bridge = CommonFunction::get();
    bridge.initLoadingIndicator();
    bridge.initGameShare();
    bridge.setGameShareInfo("Content", Settings::get().text("social.page"), "#Tamblewic", "share.png");
    MORVA::get().logIn();
    bridge.setCommonCallback(onCommonCallback);
    AudioManager::get().loadConfigFile("config/config_sound.json");
}

void Game::initComponent() {
    if (!instanceReady_ || componentReady_) return;
    componentReady_ = true;

    CommonFunction& bridge = CommonFunction::get();
    const bool china = bridge.isChinaRelease();
    bridge.configurePlugins(pluginConfiguration(china));
    if (!china) {
        bridge.initReview();
        gameCenter_->start();
    }
    if (AdSetup* ads = AdSetup::getInstance()) ads->startNetworks();
}

// The tests run in order and look for the word anywhere in the key, so a key that holds two of the
// words goes to the earlier branch.
void Game::onCommonCallback(Text key, Text value) {
    Game& game = get();
    const auto isAbout = [&](std::string_view word) { return key.find(word) != key.npos; };
    const bool yes = value == "1";

    if (isAbout("GameShare")) {
        game.share_.post(yes ? &SocialShareListener::onSocialShareSuccess : &SocialShareListener::onSocialShareFailed);
    } else if (isAbout("UserConsent")) {
        // With no consent listener the message ends here and does not fall through to the common
        // listener.
        if (game.consent_.get()) game.consent_.post(&UserConsentListener::onUserConsentResult, yes);
    } else if (isAbout("GameCenter_Rank")) {
        int64_t rank = 0;
        // Text that does not start with a number leaves the rank at 0.
        std::from_chars(value.data(), value.data() + value.size(), rank);
        Receiver<GameCenterListener>& receiver = game.gameCenter_->receiver;
        if (receiver.get()) receiver.post(&GameCenterListener::onGameCenterRankRetrieved, key, rank);
    } else if (isAbout("SocialMedia")) {
        // Only a yes ends the invitations; after any other value later ones can still come. The
        // post moves the write to the main thread.
        if (yes) MainQueue::get().post([&game] { game.endPromotion(); });
    } else if (game.common_.get()) {
        game.common_.post(&CommonListener::onCommonEvent, key, value);
    }
}
