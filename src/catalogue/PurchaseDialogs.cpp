/*
 * Makes the two dialogs that can come up on the way to a purchase: a question with an agree
 * button, and a notice that the shop tiles are used up. Both open over a given node, and the node
 * returned lets the caller see whether the dialog is still up. What buying means is left to the
 * caller's onBuy.
 */
#include "catalogue/PurchaseDialogs.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Sprite.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialog.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int dialogZ = 10;
// As an anchor it makes a text extend to the right and downwards from the point where it is
// placed.
constexpr Vec2 topLeft{0, 1};

void addTileCount(Node& panel, Vec2 corner) {
    const GameManager& game = GameManager::get();
    // Filled in this order: tiles used, then the limit.
    const std::string count = fillIn(LocalizedString("FULL_SHOP", {1}), game.usedShopTiles(), game.getLimitTile());
    SmartText* body = panel.add(makeText(count, 28), corner);
    body->anchor = topLeft;
    body->setTextColor("red", hex("ff262b"));

    SmartText* advice = panel.add(makeText(LocalizedString("FULL_SHOP", {2}), 23), corner - Vec2{0, 50});
    advice->anchor = topLeft;
    advice->setTextColor({hex("03ab1a")});
    // Only the English texts are shrunk; anchored at their upper left, they keep their corners.
    if (!isEnglish()) return;
    body->setScale(0.8f);
    advice->setScale(0.9f);
}

void addNextPointer(Node& panel) {
    Sprite* pointer = panel.add(Sprite::frame("btn_next.png"), 10);
    pointer->position = {panel.size().w - 50, pointer->middle().y + 20};
    pointer->visible = false;
    // Hidden until the panel has finished popping open.
    pointer->run(sequence(wait(popSeconds), show()));
    bob(*pointer, {0, -10}, 0.2);
}

class PurchaseDialog : public Message {
public:
    void init(const Purchase& purchase) {
        addBackdrop();
        Sprite* panel = addPanel(purchase.title);
        panel->add(makeText(purchase.question, 23), panel->middle() + Vec2{0, 20})->fitInto({470, 130});
        // closeSound decides whether the button goes through close or just dismisses the dialog.
        addCloseButton(*panel, [this, heard = purchase.closeSound] { heard ? close() : void(dismiss()); });
        // The purchase is copied, because the tap comes long after the reference given to init may
        // have ended.
        addAgreeButton(*panel, purchase.button, [this, purchase] {
            // Buys only if this tap is the one that dismisses the dialog, so a second tap cannot
            // pay twice.
            if (!dismiss()) return;
            AudioManager::get().playSfx(purchase.sound);
            purchase.onBuy();
        });
    }
};

class FullShopDialog : public Dialog {
public:
    void init() {
        addPageBackdrop([this] { dismiss(); }, 0);
        Sprite* panel = add(Sprite::frame("small_dialog.png"), frameZ);
        addTitle(*panel, LocalizedString("FULL_SHOP", {0}))->setFontSize(21);
        Sprite* picture = panel->add(Sprite::file(inLanguage("missing_plist/shop_restriction.png")));
        picture->position = {picture->middle().x + 30, panel->middle().y - 10};
        // Starts 10 to the right of the picture, which must have its place first.
        addTileCount(*panel, {picture->bounds().right() + 10, panel->middle().y + 50});
        addNextPointer(*panel);
    }
};

}  // namespace

Node* addPurchaseDialog(Node& window, const Purchase& purchase) {
    return &Dialog::openOver<PurchaseDialog>(window, {}, dialogZ, purchase);
}

Node* addFullShopDialog(Node& parent) {
    // A parent placed at the screen's centre lies about its origin, so the dialog goes to {0, 0};
    // in another parent it goes to the centre's own coordinates.
    const Vec2 middle = parent.position == Game::SCREEN_CENTER ? Vec2{} : Game::SCREEN_CENTER;
    return &Dialog::openOver<FullShopDialog>(parent, middle, dialogZ);
}
