/*
 * Shows a dialog whose yes button starts a video once the waiting time is over. Until then a shade
 * and a red countdown lie over the panel, both driven by secondsToTicketVideo.
 */
#include "ui/events/TicketVideoDialog.h"

#include "ads/VideoDialogs.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "missions/EventPresents.h"

using namespace engine;

namespace {

// A full hour or minute that is the last of its kind is counted in the smaller unit.
std::string countdownText(int64_t left) {
    // 3661 seconds give 1, 1 and 1; exactly 3600 give 0 hours, 60 minutes and 0 seconds, and 60
    // give 0, 0 and 60.
    const int hours = left > 3600 ? int(left / 3600) : 0, rest = int(left - 3600 * hours);
    const int minutes = rest > 60 ? rest / 60 : 0;
    return fillIn(LocalizedString("XMAS_VIDEO", {2}), hours, minutes, rest - 60 * minutes);
}

}  // namespace

void TicketVideoDialog::init(std::function<void()> playVideo) {
    addBackdrop();
    Sprite* panel = add(Sprite::frame("small_dialog.png"), frameZ);
    addTitle(*panel, LocalizedString("XMAS_VIDEO", {0}))->fitInto({400, 34});
    addCloseButton(*panel, [this] { close(); });
    const std::string words = LocalizedString("XMAS_VIDEO", {bringsGifts() ? 3 : 1});
    panel->add(makeText(words, 23), panel->middle() + Vec2{0, 35})->fitInto({460, 80});
    SmartButton* yes = addAgreeButton(*panel, "UI/btn_yes.png", [this, playVideo] {
        // The time is asked for again at the tap, so the button does not depend on what the shade
        // shows.
        if (!settled() || secondsToTicketVideo() > 0) return;
        playButtonSound();
        playVideo();
    });

    Node* cover = addShade(*yes);
    SmartText* countdown = panel->add(makeText("", 20), panel->middle() - Vec2{0, 30});
    countdown->ink = {hex("ff0000")};
    const auto refresh = [cover, countdown](float) {
        const int64_t left = secondsToTicketVideo();
        cover->visible = countdown->visible = left > 0;
        countdown->setText(countdownText(left));
    };
    // Run once by hand so that shade and text are right before the first tick.
    refresh(0);
    every(0, refresh);
}
