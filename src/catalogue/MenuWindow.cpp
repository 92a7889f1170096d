/*
 * Carries out what the cards ask for in any catalogue window. Buying ends in a question about
 * gold, in the notice that the shops are full, or with the item taken in hand, which also shrinks
 * the window away. Card requests first pass takesOrders, and rows that may have changed are listed
 * again at the same scroll place. Every way of closing meets in closeAtOnce.
 */
#include "catalogue/MenuWindow.h"

#include "catalogue/EntryParts.h"
#include "catalogue/Hints.h"
#include "catalogue/PurchaseDialogs.h"
#include "catalogue/Purse.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "missions/NewMarks.h"
#include "services/AudioManager.h"
#include "sprites/sheets/Sheets.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/TutorialPurchases.h"
#include "town/tables/ShopTables.h"

using namespace engine;

void MenuWindow::build(std::string_view title, const EntrySetting& setting) {
    add(makeBackdrop(0));
    frame_ = add(Sprite::file("UI/frame_operaton.png"));
    const Size size = frame_->size();
    frame_->add(Sprite::frame(inLanguage(title)), {size.w / 2 - 20, size.h - 40});
    frame_->add(makePurse(), {200, size.h - 34})->setScale(0.8f);
    add(makeWayOut("btn_close.png", [this] { close(); }), size.middle() - Vec2{10, 50});
    list_ = frame_->add(make<EntryList>(fullListWidth(), setting, *this), listCorner, 5);
    popOpen(*this);
}

// dialog_ keeps its reference after the dialog has gone, so its parent tells whether it is still
// up.
bool MenuWindow::takesOrders() const { return !busy() && !(dialog_ && dialog_->parent()) && !list_->dragging(); }

// The money is paid on the map, when the item is set down.
void MenuWindow::buy(Item item) {
    GameManager& game = GameManager::get();
    if (!takesOrders() || !isAllowedByTutorial(item) || !canBuyBuild(item.type, item.number, false)) return;
    playButtonSound();
    // Checked before the rest, so a tap on an item behind gold only asks the question. Paying
    // refreshes the list, and placing the item takes another tap.
    if (const int gold = getBuildGoldIfCan(item.type, item.number); gold >= 0) {
        askForGold(item, gold);
    } else if (item.type == BuildType::shop && game.isOverTile(item.number)) {
        dialog_ = addFullShopDialog(*this);
    } else {
        takeInHand(item);
    }
}

void MenuWindow::askForGold(Item item, int gold) {
    const std::string name = getBuildName(item.type, item.number);
    // The text takes the gold first and the name second.
    const std::string question = fillIn(LocalizedString("GOLD_OPEN", {1}), gold, name);
    const auto pay = [this, item] {
        // The answer is not used: passing true carries out the payment, while buy passes false
        // just to ask.
        canBuyBuild(item.type, item.number, true);
        refresh();
    };
    dialog_ = addPurchaseDialog(*this, {LocalizedString("GOLD_OPEN", {0}), question, pay});
}

// Once `buyShop` has turned `buildMode` on, `MainLayer::process` goes on: it shows the item over the chosen tile.
void MenuWindow::takeInHand(Item item) {
    GameManager& game = GameManager::get();
    addBuildPlist(item.type, item.number, false);
    game.buyShop(item.number, item.type);
    isNewIcon(item.type, item.number, true);
    shrinkAway();
}

void MenuWindow::holdListForTutorial() {
    // To be called only while the current tutorial asks for an item to be bought.
    list_->scrollTo(*tutorialPurchase(GameManager::get().currentTutorial), 2);
    list_->holdStill();
}

bool MenuWindow::explainsBookmarksFirst() {
    if (!isDue(Hint::bookmarks)) return false;
    dialog_ = showBookMarkTutor(*this, bookmarkFilter());
    return true;
}

void MenuWindow::toggleBookmark(Item item) {
    // takesOrders comes first, so that a tap during a dialog or a drag does not open the hint.
    if (!takesOrders() || explainsBookmarksFirst()) return;
    bookmarking(item.type, item.number);
    // Elsewhere the star redraws itself; where only bookmarked items are listed, the row itself
    // has to go.
    if (showsBookmarkedOnly()) refresh();
}

void MenuWindow::toggleExtraLook(Item item) {
    if (!takesOrders()) return;
    playButtonSound();
    if (!Tutorial::get().mayAct(Control::catalogue)) return;
    isNewIcon(item.type, item.number, true);
    // The row exists, since bindExtraLook sets this handler only for items that have one.
    setShopExtraLook(rowOf(item, SHOP_EXTRA_DATA)->shop);
    refresh();
}

void MenuWindow::close() {
    // busy also stops a second tap while the window shrinks, which would otherwise start the
    // closing again.
    if (busy() || !Tutorial::get().mayAct(Control::catalogue)) return;
    AudioManager::get().playSfx("CLOSE_SEF");
    shrinkAway();
}

void MenuWindow::shrinkAway() {
    popShut(*this, call([this] { closeAtOnce(); }));
}

void MenuWindow::closeAtOnce() {
    // The owner's reference keeps the window alive once it has left the tree. onClosed makes
    // MenuLayer drop that reference, so it comes last and nothing may follow it.
    remove();
    closing();
    if (onClosed) onClosed();
}
