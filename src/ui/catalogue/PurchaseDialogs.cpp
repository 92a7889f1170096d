/*
 * Builds two pop-up dialogs: one that asks before a purchase and one that says the area's shop
 * tiles are used up. Both hang a backdrop and a panel on an empty node, pop it open and return it
 * to the caller. Closing goes through dismissOnce, which removes the node when its closing
 * movement ends.
 */
#include "ui/catalogue/PurchaseDialogs.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Sprite.h"
#include "foundation/LocaleManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "ui/Dialogs.h"

using namespace engine;

namespace {

constexpr Vec2 topLeft{0, 1};

// Only the first tap on a dialog that stands still counts.
bool dismissOnce(Node& dialog) {
    // A dialog that is still opening or already closing is busy, so a quick second tap gets false
    // and can't start the closing again.
    if (dialog.busy()) return false;
    popShut(dialog, removeSelf());
    return true;
}

Sprite* addPanel(Node& dialog, std::string_view title, float titleSize) {
    Sprite* panel = dialog.add(Sprite::frame("small_dialog.png"), 20);
    addTitle(*panel, title)->setFontSize(titleSize);
    return panel;
}

void addTileCount(Node& panel, Vec2 corner) {
    const GameManager& game = GameManager::get();
    const std::string count = format(LocalizedString("FULL_SHOP", {1}), game.usedShopTiles(), game.getLimitTile());
    SmartText* body = panel.add(makeText(count, 28), corner);
    body->anchor = topLeft;
    body->setTextColor("red", hex("ff262b"));

    SmartText* advice = panel.add(makeText(LocalizedString("FULL_SHOP", {2}), 23), corner - Vec2{0, 50});
    advice->anchor = topLeft;
    advice->setTextColor({hex("03ab1a")});
    // The English texts are made smaller; other languages keep their size.
    if (!game.isEnglish()) return;
    body->setScale(0.8f);
    advice->setScale(0.9f);
}

void addNextPointer(Node& panel) {
    Sprite* pointer = panel.add(Sprite::frame("btn_next.png"), 10);
    pointer->position = {panel.size().w - 50, pointer->middle().y + 20};
    pointer->visible = false;
    // The pointer stays hidden for as long as the dialog takes to pop open.
    pointer->run(sequence(wait(popSeconds), show()));
    bob(*pointer, {0, -10}, 0.2);
}

}  // namespace

Node* addPurchaseDialog(Node& window, std::string_view title, std::string_view question, std::function<void()> onBuy) {
    Node* dialog = window.add(make<Node>(), 10);
    dialog->add(makeBackdrop(), 10);
    Sprite* panel = addPanel(*dialog, title, 23);
    panel->add(makeText(question, 23), panel->middle() + Vec2{0, 20})->setAlign(Align::center);
    popOpen(*dialog);

    const auto dismiss = [dialog] { return dismissOnce(*dialog); };
    addCloseButton(*panel, dismiss);
    addAgreeButton(*panel, "UI/btn_opne.png", [dismiss, onBuy = std::move(onBuy)] {
        // A refused dismissal also stops the purchase, so a double tap on the button buys once.
        // onBuy runs as the closing starts, while the dialog is still on the screen.
        if (!dismiss()) return;
        playButtonSound();
        onBuy();
    });
    return dialog;
}

Node* addFullShopDialog(Node& parent) {
    // A parent placed at the screen's centre already has its origin there, so the dialog goes to
    // its zero point. For others the centre is given as the position.
    Node* dialog = parent.add(make<Node>(), parent.position == Game::SCREEN_CENTER ? Vec2{} : Game::SCREEN_CENTER, 10);
    // The backdrop adds no dimming here but still takes the taps, so tapping it closes the dialog.
    dialog->add(makeBackdrop(0))->onClick = [dialog](Button&) { dismissOnce(*dialog); };
    Sprite* panel = addPanel(*dialog, LocalizedString("FULL_SHOP", {0}), 21);
    Sprite* picture = panel->add(Sprite::file(inLanguage("missing_plist/shop_restriction.png")));
    picture->position = {picture->middle().x + 30, panel->middle().y - 10};
    addTileCount(*panel, {picture->bounds().right() + 10, panel->middle().y + 50});
    addNextPointer(*panel);
    popOpen(*dialog);
    return dialog;
}
