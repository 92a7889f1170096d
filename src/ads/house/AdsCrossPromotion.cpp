/*
 * Fetches a list of games, picks one by the counter, downloads its picture and shows it as a
 * pop-up over the running scene. Control goes from request() through choose() and load() to the
 * Popup, with a network answer before choose() and another before the Popup. counter_ is both the
 * choice and the permission: it is set to 0 when an entry is picked, which ends the matter for
 * this run even if the picture does not arrive. The Popup hides banners and web views while it is
 * in the scene.
 */
#include "ads/house/AdsCrossPromotion.h"

#include "ads/AdsManager.h"
#include "ads/house/WebAds.h"
#include "engine/action/Actions.h"
#include "engine/files/Json.h"
#include "engine/net/Http.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "platform/Address.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr double growSeconds = 0.3;

SmartButton* addFileButton(Node& parent, std::string_view file, Vec2 at, std::function<void()> onClick) {
    SmartButton* button = parent.add(makeButton("", std::move(onClick)), at);
    button->setPictures(file, "", "", PictureSource::file);
    return button;
}

void addTapArea(Node& parent, Size size, std::function<void()> onClick) {
    // The scale is the wanted size itself, which counts on a picture one unit square.
    addFileButton(parent, "Ads/none.png", size.middle(), std::move(onClick))->scale = {size.w, size.h};
}

// The device draws banners and web pages over the game, so they step aside while it is up.
class Popup : public Node {
public:
    bool init(FrameRef image, const std::string& storeUrl) {
        addTapArea(*this, Game::SCREEN_SIZE, nullptr);
        frame_ = add(Sprite::file(inLanguage("ad/ad_frame.png")), Game::SCREEN_CENTER);
        const Size size = frame_->size();
        const Rect window{20, 30, size.w - 40, size.h - 100};
        Sprite* picture = frame_->add(make<Sprite>(std::move(image)), window.middle());
        // The smallest ratio keeps the whole picture in the window, and the 1 keeps a small one
        // from being enlarged. In a frame of 500 by 600 the window is 460 by 500, so a picture of
        // 920 by 500 is halved.
        picture->setScale(std::min({1.f, window.w / picture->size().w, window.h / picture->size().h}));
        addTapArea(*frame_, size, [this, storeUrl] {
            // close() comes first: it answers false while the pop-up is busy, so a second tap
            // during the shrinking opens nothing. An address of neither kind still closes the
            // pop-up.
            if (close() && (isWebAddress(storeUrl) || isStoreAddress(storeUrl)))
                CommonFunction::get().openURL(storeUrl);
        });
        addFileButton(*frame_, "loading/btn_close.png", {size.w - 10, size.h - 50}, [this] { close(); })->isWayOut =
            true;
        frame_->setScale(0);
        frame_->run(ease(Ease::backOut, scaleTo(growSeconds, 1)));
        return true;
    }

private:
    void entered() override {
        AdsManager::get().hideBanners(false);
        AdsManager::get().web->hideWebViewAds(false);
    }

    // Also when its scene ends under it.
    void left() override {
        // With attach false and a zero position the web views stay on their node and in their
        // place, and are just made visible again.
        AdsManager::get().showBanners(false);
        AdsManager::get().web->showWebViewAds(nullptr, {}, false);
    }

    bool close() {
        if (busy()) return false;
        frame_->stopAll();
        frame_->run(ease(Ease::backIn, scaleTo(growSeconds, 0)));
        // The wait is as long as the shrinking, and it runs on the pop-up itself because the
        // frame's actions are busy with the scale.
        run(sequence(wait(growSeconds), removeSelf()));
        return true;
    }

    Sprite* frame_ = nullptr;
};

}  // namespace

void AdsCrossPromotion::request(const std::string& listUrl) {
    if (counter_ == 0) return;
    Http::get().send({.url = listUrl, .tag = "CrossPromotionAdJson"}, [this](const HttpAnswer& answer) {
        // A body that cannot be parsed becomes an empty Value, which leaves choose() without
        // entries.
        if (answer.success) choose(parseJsonAnswer(answer.body).value_or(Value()));
    });
}

void AdsCrossPromotion::choose(const Value& list) {
    Value::List entries;
    for (const char* name : {"App1", "App2", "App3"}) {
        if (!list[name].isNull()) entries.push_back(list[name]);
    }
    // Two lists may be on their way at once. The first to be used sets the counter to 0, and the
    // other ends here.
    if (entries.empty() || counter_ == 0) return;
    // The counter starts at 1 and wraps around the entries present: with three of them, 1 takes
    // the first, 3 the third and 4 the first again.
    const Value& entry = entries[(std::exchange(counter_, 0) - 1) % entries.size()];
    load(std::string(entry["img"].text().value_or("")), std::string(entry["URL"].text().value_or("")));
}

void AdsCrossPromotion::load(const std::string& imageUrl, const std::string& storeUrl) {
    if (!isWebAddress(imageUrl)) return;
    // storeUrl is copied, since the reference may be gone when the bytes arrive. The scene is
    // looked up at that time too, for the player may have moved on since the request.
    downloader_.onSuccess = [storeUrl](const std::string& id, const std::string& bytes) {
        const FrameRef image = Frame::fromBytes(bytes, id);
        Scene* scene = Stage::get().scenes.running();
        if (image && scene) scene->add(make<Popup>(image, storeUrl), houseAdZ);
    };
    downloader_.fetch(imageUrl, "CrossPromotion.png");
}
