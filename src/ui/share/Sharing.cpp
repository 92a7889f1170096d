/*
 * Passes a screenshot, with text, link and hashtag, to the device's share sheet. shareScreenshot()
 * runs the sequence: wait, capture, tell the caller, prepare, open. The preparing function given
 * to it has to store the share's details, since showGameShare() is called without any.
 */
#include "ui/share/Sharing.h"

#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

// Longer than the 0.3 seconds in which ShareScreen's decorations grow, so they are at full size in
// the picture.
constexpr double captureDelay = 0.4;

void prepareShare(const std::string& text, const std::string& imageFile) {
    CommonFunction::get().setGameShareInfo(text, LocalizedString("URL_SHARE_ANDROID"),
                                           LocalizedString("TEXT_SHARE_HASHTAG"), imageFile);
}

}  // namespace

void prepareTownShare(const std::string& imageFile) {
    const int area = GameManager::get().nowArea;  // whose name stands in for one that the player has not given yet
    // Areas count from 1 and their texts from 0, so area 1 falls back to entry 0.
    const std::string town =
        DataManager::get().loadData(saveKey::townName(area), LocalizedString("AREA_NAME", {area - 1}));
    const bool second = dice(2) == 1;
    prepareShare(fillIn(LocalizedString(second ? "TEXT_SHARE_DESC2" : "TEXT_SHARE_DESC"), town), imageFile);
}

void prepareFortuneShare(int card, const std::string& imageFile) {
    prepareShare(LocalizedString("TEXT_NEWYEAR_SHARE_DESC1") + LocalizedString("TEXT_FORTUNE", {card}) +
                     LocalizedString("TEXT_NEWYEAR_SHARE_DESC2"),
                 imageFile);
}

void shareScreenshot(Node& owner, std::function<void(const std::string&)> prepare, std::function<void(bool)> done) {
    owner.after(captureDelay, [=, &owner] {
        // The capture answers later, so the Ref keeps the owner alive until then. An owner that
        // has left the scene hears nothing and no sheet opens.
        const auto shareCapscreen = [=, held = Ref<Node>(&owner)](bool captured, const std::string& file) {
            if (!held->inScene()) return;
            // Comes before the early return, so that a failed capture is reported as well.
            done(captured);
            if (!captured) return;
            prepare(file);
            CommonFunction::get().showGameShare();
        };
        Stage::get().capture("capscreen_1.png", shareCapscreen);
    });
}
