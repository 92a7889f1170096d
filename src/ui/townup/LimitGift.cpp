/*
 * Plans the whole show first, as a list of functions, and then plays it one page per tap. init()
 * appends to that list, which it expects to be empty: two shop pages, then a page for each
 * material and each facility, with a summary after either kind. A function runs only when its page
 * is shown, so the sheets of an item are leased then and not before.
 */
#include "ui/townup/LimitGift.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/tables/ShopTables.h"
#include "ui/rewards/RewardPanels.h"

using namespace engine;

void LimitGift::init(int page) {
    const GameManager& game = GameManager::get();
    planShop();
    plan(game.getAreaMaterials());
    plan(game.getAreaPublics());
    showPage(page);
}

// An area gives its first shop when it opens, and its second at the next rise.
void LimitGift::planShop() {
    const GameManager& game = GameManager::get();
    const int area = areaOpenedAs(game.progress.openAreaCount), which = game.progress.townLv % 2;
    // An even level gives the area's first shop, an odd one its second: area 3 at level 5 leads to
    // shop03_02.
    const int slot = ShopManager::getArrayShopOrder(firstAreaShop.number + which, area) - firstAreaSlot;
    lease(fillIn("plist/1_shop/limit_shop/%sshop%02d_%02d_lv1.plist", getGraphicFile(), area, which + 1));

    // Held, for the map drops the sheets of shops that do not stand on it.
    const FrameRef frame = Pictures::get().frame(fillIn("shop_%02d_%02d_r_lv1.png", area, SP_SHOP_ORDER[slot]));
    const std::string name = LocalizedString("SP_SHOP_NAME", {slot});
    pages_.push_back([=, this] { celebrate(make<Sprite>(frame), name, LocalizedString("SP_SHOP_DEC", {slot})); });
    pages_.push_back([=, this] {
        fillWithPicture(*addPanel(LocalizedString("GET_SHOP")), make<Sprite>(frame), name);
        playButtonSound();
    });
}

void LimitGift::plan(const std::vector<Item>& items) {
    for (Item item : items) {
        // The item is captured by value, so the page does not lean on the list it came from.
        pages_.push_back([=, this] {
            leaseSheetsOf(item);
            showMaterialFlashEffet(*this, item);
            AudioManager::get().playSfx("RECEIVED_SEF");
        });
    }
    if (!items.empty()) pages_.push_back([=, this] { showSummary(items); });
}

void LimitGift::showSummary(const std::vector<Item>& items) {
    // A full row already takes the wide panel.
    const bool wide = items.size() >= itemsPerRow;
    Sprite* panel = add(Sprite::frame(wide ? "frame_all_get_material.png" : "small_dialog.png"), frameZ);
    addTitle(*panel, receivedTitle(items[0]));
    fillWithItems(*panel, items, false);
    playButtonSound();
}

void LimitGift::showPage(int page) {
    startPage([this, page] { giftBtnCallback(page); });
    pages_.at(page)();
}

void LimitGift::giftBtnCallback(int page) {
    // With two materials and no facilities there are five pages, and a tap on page 4 closes.
    if (page + 1 < std::ssize(pages_)) return showPage(page + 1);
    playButtonSound();
    dismiss();
}
