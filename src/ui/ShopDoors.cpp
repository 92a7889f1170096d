/*
 * Opens the shop panel, the show of a drawn product, the area menu, the area's bonus and its
 * story. The panel reports a level gained to the map and a draw to showGachaAni, which tells the
 * panel when the show has closed. The story lies over the HUD under overlayTag instead of in a
 * container.
 */
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "missions/Draws.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "ui/UILayer.h"
#include "ui/areas/AreaBonus.h"
#include "ui/areas/AreaMenu.h"
#include "ui/areas/AreaStory.h"
#include "ui/rewards/DrawShow.h"
#include "ui/shops/Products.h"
#include "ui/shops/ShopPanel.h"

using namespace engine;

void UILayer::createLvupMenu(bool animate) {
    if (ShopPanel* panel = dialogs.shown<ShopPanel>(Container::lvup)) {
        // An open panel is refilled without `animate` and left as it is with it.
        if (!animate) panel->createLvupMenu();
        return;
    }
    const ShopPanel::Exits exits{.leveledUp = [this](int shop) { mainLayer->playLvUpEffect(shop); },
                                 .drawn = [this](int shop, Vec2 slot) { showGachaAni(shop, slot); }};
    dialogs.open<ShopPanel>(Container::lvup, lvupScrollPos_, exits);
}

// A second finger may close the panel under the show.
void UILayer::showGachaAni(int shop, Vec2 slot) {
    const auto slide = [this, shop] {
        if (auto* panel = dialogs.shown<ShopPanel>(Container::lvup)) panel->slideToShop(shop);
    };
    const int owned = getProduct(shop);
    // The new product is already counted in `owned`, and products count from 0: with 3 owned, the
    // one just drawn is number 2. The prize also says whether the shop now has all its products.
    const ShopProduct product = productOf(shop, owned - 1);
    const DrawnPrize prize{product.picture, product.name, owned == maxProducts, slide, slot};
    dialogs.show<DrawShow>(Container::gacha, prize).onClosed = [this] {
        if (auto* panel = dialogs.shown<ShopPanel>(Container::lvup)) panel->endGachaAni();
    };
}

void UILayer::createAreaMenu(bool announce) {
    if (dialogs[Container::area].visible) return;
    dialogs.open<AreaMenu>(Container::area, announce, [this](int area) { areaBtnCallback(area); });
}

void UILayer::showTownBonusDetail() {
    // There is no bonus page for the pearl island.
    if (dialogs[Container::areaBonus].busy() || GameManager::get().nowArea == pearlIsland) return;
    dialogs.open<AreaBonus>(Container::areaBonus);
}

void UILayer::showStory() {
    greetings.telling = true;
    const auto showGold = [this](Vec2 from, int gold) { addGoldAnimation(from, gold); };
    Dialog& story = Dialog::showOver<AreaStory>(*this, {}, Tutorial::overlayZ, showGold);
    story.tag = overlayTag;
    story.onClosed = [this] {
        const GameManager& game = GameManager::get();
        // The gift follows only in the area opened last. The story of an earlier area closes with
        // nothing after it.
        if (game.nowArea == areaOpenedAs(game.progress.openAreaCount)) showLimitGift(0);
    };
}
