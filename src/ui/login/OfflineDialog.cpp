/*
 * Shows the money earned during the player's absence and pays it when the dialog goes. Closing
 * pays the plain amount, payTwice the doubled one. The twice button only starts the video; the
 * payment is left to payTwice. The figure is read again each frame, so it keeps up with money that
 * is still being added.
 */
#include "ui/login/OfflineDialog.h"

#include "ads/VideoDialogs.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "kit/MoneyRow.h"
#include "town/OfflineMoney.h"

using namespace engine;

void OfflineDialog::init(ScreenVideo video) {
    video_ = std::move(video);

    addClosingBackdrop();
    Sprite* panel = add(Sprite::frame("small_dialog.png"), frameZ);
    addTitle(*panel, LocalizedString("OUT_GAME", {1}))->fitInto({400, 34});
    addCloseButton(*panel, [this] { close(); });
    addAmount(*panel);

    const char* doubling = bringsGifts() ? "btn_reward_2times_gift.png" : "btn_reward_2times_off.png";
    SmartButton* twice = panel->add(makeButton(inLanguage(doubling), [this] {
        // A tap during the dialog's own movement starts no video.
        if (settled()) video_.play();
    }));
    twice->position = {panel->size().w - 15 - twice->middle().x, twice->middle().y + 15};
}

void OfflineDialog::addAmount(Node& panel) {
    Sprite* player = panel.add(Sprite::frame(happyPlayerPicture()));
    player->position = {player->middle().x + 30, panel.middle().y - 10};

    Sprite* icon = panel.add(Sprite::frame("money.png"), {player->bounds().right() + 10, panel.middle().y + 50});
    icon->anchor = {0, 1};
    icon->setScale(0.6f);
    Node* place = panel.add(make<Node>(), icon->position + Vec2{icon->size().w - 20, -18});
    const MoneyRow digits = MoneyRow::addTo(panel, moneyStrip, 5);
    // `shown` lives inside the lambda, which is why it is mutable. It spares a redraw while the
    // amount stands still, and keeps the last figure in place when the amount falls.
    auto showMore = [digits, place, shown = TrillionNumber(0)](float) mutable {
        const TrillionNumber amount = pendingOfflineMoney();
        if (amount <= shown) return;  // it has been paid
        shown = amount;
        setTrillionImg(digits, amount, *place, {.digitWidth = 20, .align = MoneyAlign::left, .currencyMark = true});
    };
    // Called once by hand so that the figure is there before the first tick.
    showMore(0);
    place->every(0, showMore);  // the computer may sleep again meanwhile
    const Vec2 below{icon->position.x, place->position.y - 35};
    panel.add(makeText(LocalizedString("OUT_GAME", {2}), 23), below)->anchor = {0, 1};
}

void OfflineDialog::payTwice() {
    if (!settled()) return;
    payOfflineMoney(true);
    dismiss();
}

Dialog::Leave OfflineDialog::closing() {
    // Closing during the video would pay the plain amount ahead of the doubled one.
    if (video_.isUnderWay()) return Leave::ignore;
    payOfflineMoney(false);
    return Leave::shrink;
}
