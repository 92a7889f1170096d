/*
 * Builds the panel anew at each opening, grows it to full size and then has the banner shown. The
 * close button shrinks the panel, hides the banner and reports through onClose. The node is hidden
 * and not removed, so its owner can open it again.
 */
#include "ads/BreakTimePanel.h"

#include "ads/AdsManager.h"
#include "engine/action/Actions.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "services/Game.h"

using namespace engine;

bool BreakTimePanel::init() {
    position = Game::SCREEN_CENTER;
    visible = false;
    return true;
}

void BreakTimePanel::open() {
    // Takes away the children of the opening before, which would otherwise pile up.
    clear();
    add(makeBackdrop());
    Sprite* frame = add(Sprite::file(inLanguage("ad/breaktime_Ad_frame.png")), 10);
    SmartButton* close = frame->add(makeWayOut("btn_close.png", [this] { closeBtnCallback(); }));
    close->position = Vec2(frame->size().w + 25, frame->size().h - 15) - close->middle();

    Pictures& files = Pictures::get();
    add(make<Sprite>(), {180, 225}, 10)
        ->run(forever(pictures({files.file("ad/sleepcat_01.png"), files.file("ad/sleepcat_02.png")}, 0.3)));

    visible = true;
    run(sequence(scaleTo(popSeconds, 1), call([] { AdsManager::get().showBanner(AdsManager::breakTimeBanner); })));
}

void BreakTimePanel::closeBtnCallback() {
    if (busy()) return;
    popShut(*this, hide());
    AdsManager::get().hideBanner(AdsManager::breakTimeBanner);
    onClose();
}
