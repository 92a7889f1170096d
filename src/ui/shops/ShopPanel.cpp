/*
 * Runs the shop panel with its level-up page and its goods page. Only one page exists at a time,
 * under page_, and changing tabs or designs builds it anew through startPage(). Cards and shelves
 * call back into the panel, which checks the tutorial and its own state before it changes the
 * game, then refreshes what is shown. A draw is booked at once, but the shelves keep the old
 * counts until endGachaAni().
 */
#include "ui/shops/ShopPanel.h"

#include <map>

#include "kit/Fittings.h"
#include "kit/Guide.h"
#include "kit/HudArea.h"
#include "kit/LvupDialog.h"
#include "kit/Tutorial.h"
#include "missions/Draws.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "sprites/sheets/Sheets.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "ui/shops/GoodsFrame.h"
#include "ui/shops/IncomePlate.h"
#include "ui/shops/LvupCard.h"
#include "ui/shops/ShopDetails.h"
#include "ui/shops/ShopPieces.h"
#include "ui/shops/ShopRow.h"

using namespace engine;
using enum ShopPanelButton;

namespace {

constexpr int rowZ = 5, detailZ = 10;
// At level 5 the shop has passed level 4, which is what the cue reports.
constexpr int levelThatEndsTheLesson = 5;
constexpr int goodsTabPage = 4, drawPage = 8;  // of the gold tutorial
constexpr float drawPriceHeight = 32;

// The panel counts x from the screen's centre, the HUD area from its left edge. With an area
// beginning at 40 and a centre at 480, the left edge is -440.
float leftEdge() { return hudArea().x - Game::SCREEN_CENTER.x; }
float rightEdge() { return hudArea().right() - Game::SCREEN_CENTER.x; }

}  // namespace

void ShopPanel::init(float& lvupScrollPos, Exits exits) {
    // Kept as a pointer and written on each scroll of the level-up row. The caller's variable must
    // outlive the panel, and lets a later panel start where this one stood.
    lvupScrollPos_ = &lvupScrollPos;
    exits_ = std::move(exits);
    lease([] { removePlistWithType(BuildType::shop); });  // an upgrade brings in its new design

    addBackdrop();
    Sprite* panel = add(Sprite::frame("frame_half.png"), {0, -60});
    panel->anchor = {0.5f, 0};
    panel->scale.x = Game::SCREEN_SIZE.w / panel->size().w;
    top_ = panel->bounds().top();
    add(makeWayOut("btn_back.png", [this] { close(); }), {leftEdge() + 60, top_ + 110});

    // The page node has to be there first, because building a page begins by clearing it.
    page_ = add(make<Node>());
    createLvupMenu();
    every(0, [this](float) { followGoldTutorial(); });
}

// Clearing removes the old page's nodes, so the pointers to those that may not return are reset.
// row_ is not: whoever calls this must set it to the new row before it is used again.
void ShopPanel::startPage(ShopPanelButton tab) {
    page_->clear();
    areaPlate_ = nullptr;
    drawButton_ = nullptr;
    const Node* first = addTab(levelUpTab, {leftEdge() + 15, top_}, tab == levelUpTab);
    goodsTab_ = addTab(goodsTab, {first->bounds().right() + 10, top_}, tab == goodsTab);
}

Button* ShopPanel::addTab(ShopPanelButton tab, Vec2 at, bool chosen) {
    const auto choose = [this, tab] { shopBtnCallback(tab); };
    const Ref<SmartButton> button = makeWindowTab(tab == goodsTab ? "product" : "lvup", chosen, choose);
    // The chosen tab sits 11 lower than the other.
    return page_->add(button, at + button->middle() - Vec2{0, chosen ? 11 : 0});
}

void ShopPanel::createLvupMenu() {
    startPage(levelUpTab);
    areaPlate_ = page_->add(make<IncomePlate>(), rowZ + 1);
    areaPlate_->position = {rightEdge() - 15 - areaPlate_->middle().x, top_ + 30};
    SmartButton* detail = page_->add(makeButton("", [this] { detailBtnCallback(); }));
    detail->setPictures("missing_plist/description_page/btn_bonus_detail.png", "", "", PictureSource::file);
    detail->position = {areaPlate_->bounds().x - 40, top_ + 32};

    // The row lies from the screen's left edge, so the centre is added back to leftEdge(): the
    // first card begins 30 inside the HUD area.
    const ShopRow::Frames cards{
        .width = [](int) { return LvupCard::width(); },
        .make = [this](int shop) { return make<LvupCard>(shop, [this, shop] { levelUp(shop); }); },
        .first = {leftEdge() + Game::SCREEN_CENTER.x + 30, 5}};
    // Starting from the stored offset keeps the place when the page is rebuilt after an upgrade or
    // a change of tabs.
    row_ = page_->add(make<ShopRow>(Size{Game::SCREEN_SIZE.w, 380}, cards, *lvupScrollPos_), {0, 10}, rowZ);
    row_->onScroll = [this](ScrollEvent) { *lvupScrollPos_ = row_->offset().x; };
}

void ShopPanel::createGoodsMenu(float offset) {
    startPage(goodsTab);
    drawButton_ = page_->add(makeButton(inLanguage("btn_lottery.png"), [this] { shopBtnCallback(productDraw); }));
    drawButton_->position = {rightEdge() - 50 - drawButton_->middle().x, top_ + 20};
    addGoldPrice(*drawButton_, drawPrice, drawPriceHeight);
    disableUnless(*drawButton_, [] { return canGacha(); });

    // As they are now: a frame that slides in during a draw must not give the prize away.
    std::map<int, int> products;
    // The shelves capture this map by value, as they may be made long after this method has
    // returned.
    for (const int shop : allShopIds) products[shop] = getProduct(shop);
    const auto makeFrame = [this, products](int shop) {
        return make<GoodsFrame>(shop, products.at(shop), [this, shop](int slot) { productBtnCallback(shop, slot); });
    };
    const ShopRow::Frames shelves{GoodsFrame::widthOf, makeFrame, {leftEdge() + Game::SCREEN_CENTER.x + 25, 0}};
    row_ = page_->add(make<ShopRow>(Size{Game::SCREEN_SIZE.w, 355}, shelves, offset), {0, 20}, rowZ);
}

// Not in a tutorial that would never let it close again.
template <class Detail, class... Args>
void ShopPanel::openDetail(Args... args) {
    // Also refuses while the panel is not settled, so a tap during its movement opens nothing.
    if (!settled() || !Tutorial::get().mayAct(Control::closeDialog, none)) return;
    playButtonSound();
    openOver<Detail>(*this, {0, Game::SCREEN_CENTER.y}, detailZ, args...);
}

void ShopPanel::detailBtnCallback() { openDetail<IncomeBonusDialog>(); }

void ShopPanel::productBtnCallback(int shop, int slot) {
    // After a purchase the shelves are rebuilt at the same offset, which takes the offer's label
    // off the product.
    openDetail<ProductDialog>(shop, slot, [this] { createGoodsMenu(row_->offset().x); });
}

void ShopPanel::shopBtnCallback(ShopPanelButton button) {
    if (!Tutorial::get().mayAct(Control::shopPanel, button)) return;
    playButtonSound();
    switch (button) {
    case levelUpTab: return createLvupMenu();
    case productDraw: return drawProduct();
    // The cue is sent once the page is up, so the draw button exists when the tutorial asks for
    // it.
    case goodsTab: createGoodsMenu(0); return Tutorial::get().report(Cue::goodsTabOpened);
    }
}

// Handles a tap and each step of a long press, so all conditions are tested anew each time.
void ShopPanel::levelUp(int shop) {
    GameManager& game = GameManager::get();
    if (!Tutorial::get().mayAct(Control::shopPanel, shop) || !settled()) return;
    if (game.lvupDialogOpen || !canLvup(shop)) return;
    // A level with a new design is not raised here: this only opens the dialog for it.
    if (awaitsUpgrade(shop)) {
        createLvupDialog(shop, mover());
        return playButtonSound();
    }

    AudioManager::get().playSfxSparingly("LVUP_SEF");
    lvup(shop);
    exits_.leveledUp(shop);
    // Asked again because the level has risen. With a design at level 10, going from 8 to 9
    // replaces the card by one with the gold button, and the next press opens the dialog.
    if (awaitsUpgrade(shop)) {
        createLvupMenu();  // which also ends a long press
    } else {
        // The cast holds because the level-up page's row makes nothing but LvupCards.
        static_cast<LvupCard*>(row_->frameOf(shop))->checkLvupMenu();
        areaPlate_->showRise();
    }
    if (getShopLv(shop) >= levelThatEndsTheLesson) Tutorial::get().report(Cue::shopPassedLevelFour);
}

void ShopPanel::showUpgraded(int shop) {
    createLvupMenu();
    // The effect is skipped if the rebuilt row has no card for the shop at the moment.
    if (Node* card = row_->frameOf(shop)) static_cast<LvupCard*>(card)->playCompletion();
}

void ShopPanel::drawProduct() {
    // gacha() must not run before the panel is settled, since it already gives out the product. A
    // negative answer means that there was no draw.
    const int shop = settled() ? gacha() : -1;
    if (shop < 0) return;
    // The place the shelf will have after slideToShop(), not where it is now.
    const Vec2 frame{row_->leftAfterSlide(shop), row_->position.y};
    // The count already includes the new product, so the second one drawn belongs in slot 1.
    exits_.drawn(shop, frame + GoodsFrame::placeOfSlot(getProduct(shop) - 1));
    // Takes the tutorial's veil off the screen for the draw.
    if (Tutorial::get().pageOf(TutorialId::gold) == drawPage) Tutorial::get().overlay().visible = false;
}

void ShopPanel::slideToShop(int shop) {
    // A row that cannot scroll shows its shop already, and the sound is left to play on.
    if (!row_->scrolls()) return;
    row_->slideToShop(shop, 0.5);
    AudioManager::get().stopSfx();
}

void ShopPanel::endGachaAni() {
    // Reads the counts afresh, which reveals the new product on its shelf without moving the row.
    createGoodsMenu(row_->offset().x);
    Tutorial::get().report(Cue::drawEnded);
}

// Lifts the button that the page asks for above its veil, and points at it.
void ShopPanel::followGoldTutorial() {
    const int page = Tutorial::get().pageOf(TutorialId::gold);
    // Set on every call, ahead of the early return, so the row is freed again as soon as the page
    // changes.
    row_->takesTouches = page != drawPage;
    // settled() is tested first, so a page that comes up during a movement is not marked as done.
    // After that the exchange lets each page be pointed at once.
    if (!settled() || std::exchange(pointedOnPage_, page) == page) return;
    // drawButton_ is null on the level-up page, and then nothing is pointed at.
    const Button* button = page == goodsTabPage ? goodsTab_ : page == drawPage ? drawButton_ : nullptr;
    if (!button) return;

    Node& overlay = Tutorial::get().overlay();
    Sprite* copy = addCopy(overlay, *button);
    if (page == goodsTabPage) copy->setFile(inLanguage("UI/btn_tab_product_off.png"));
    // The copy gets its own price, at the same height as on the real button.
    if (page == drawPage) addGoldPrice(*copy, drawPrice, drawPriceHeight);
    addFinger(overlay, Finger::down, copy->position + Vec2{0, copy->middle().y + 30}, {0, 35});
}
