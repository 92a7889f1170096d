/*
 * Fills the orders part of the town missions menu, which has three views: the orders taken on, a
 * scrolling row of shops, and the orders of one shop. The remembered tab number picks the view,
 * with a shop's own page at firstShop plus its id. Buttons first pass beginOrderButton, then
 * change the orders or the memory, and finally call showTab, which builds everything anew. An
 * order with a choice of products goes through ChoiceDialog before it is taken on.
 */
#include "engine/core/Format.h"
#include "engine/widget/ScrollView.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "kit/Tutorial.h"
#include "missions/ShopMissions.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"
#include "ui/missions/ChoiceDialog.h"
#include "ui/missions/Orders.h"
#include "ui/missions/TownMissionsMenu.h"

using namespace engine;

namespace {

constexpr const char* orderFrame = "shop_mission_frame.png";
constexpr int unseenInShops = 1, unseenTaken = 2;  // what isNewShopMission is asked

}  // namespace

void TownMissionsMenu::fillOrdersTab() {
    const GameManager& game = GameManager::get();
    const int tab = memory_->townTab;
    // A single shop's page has a back button and a title in place of the sub tabs.
    if (tab < TownMenuTab::firstShop) addSubTabs();
    if (tab == TownMenuTab::orders) addTakenOrders();
    if (tab == TownMenuTab::allShops) createTownScrollview();
    if (tab >= TownMenuTab::firstShop) createShopMissionSelect(tab - TownMenuTab::firstShop);
    // The tutorial is asked for only while no other one is running, and after the view it explains
    // has been filled.
    if (!getTutor(TutorialId::shopMissions) && game.currentTutorial == TutorialId::none)
        exits_.tutorial(TutorialId::shopMissions);
}

void TownMissionsMenu::addSubTabs() {
    // The side is -1 or 1 and puts the button left or right of the frame's middle, 5 points away
    // from it.
    const auto addSubTab = [this](int tab, const char* stem, float side, int news) {
        const bool chosen = tab == memory_->townTab;
        SmartButton* button = frame_->add(makeButton("", [this, tab] { chooseTab(tab); }), 10);
        showOnOff(*button, inLanguage(stem), chosen);
        button->setEnabled(!chosen);
        button->position = {frame_->middle().x + side * (button->middle().x + 5), frame_->size().h - 50};
        // The side also picks the outer edge for the mark: x is 0 for the left button and the full
        // width for the right one. The chosen tab gets none.
        if (!chosen && isNewShopMission(news))
            addAttentionMark(*button, {button->middle().x * (1 + side), button->middle().y});
    };
    addSubTab(TownMenuTab::orders, "btn_shop_orders_received", -1, unseenTaken);
    addSubTab(TownMenuTab::allShops, "btn_shop_all", 1, unseenInShops);
}

void TownMissionsMenu::addTakenOrders() {
    const std::vector<ListedMission> orders = listTakenOrders();
    // Shares the paging of the daily and town lists. Here the button of an entry switches the
    // order off instead of claiming a reward.
    createTownPageView(orders, {orderFrame, createShopMissionSmallFrame, &TownMissionsMenu::offShopMissionBtnCallback,
                                [](const ListedMission& order) { getShopMissionStatus(order.number, true); }});
    if (!orders.empty()) return;
    // With nothing taken on, the page offers a way to the shops instead of staying blank.
    frame_->add(makeOnOffButton(inLanguage("btn_goto_shopmission"), [this] { chooseTab(TownMenuTab::allShops); }),
                frame_->middle() - Vec2{0, 20}, 10);
}

// The check box narrows the row to shops with an order still to be taken on. It flips a setting in
// the menu's memory, so the choice outlives the rebuild it causes.
void TownMissionsMenu::createTownScrollview() {
    const auto toggle = [this] {
        if (!beginOrderButton()) return;
        memory_->openOrdersOnly = !memory_->openOrdersOnly;
        showTab(TownMenuTab::allShops);
    };
    addRow(*frame_, {frame_->size().w - 50, frame_->size().h - 80},
           {makeCheckBox(memory_->openOrdersOnly, toggle), wordPicture("shop_not_orders.png")});

    const std::vector<int> shops = shopsWithOrders(memory_->openOrdersOnly);
    if (shops.empty()) {
        // Two notes for an empty row: either the box has filtered out shops that do have orders,
        // or no shop has any yet.
        const bool begun = !shopsWithOrders(false).empty();
        frame_->add(wordPicture(begun ? "tx_shopmission_02.png" : "tx_shopmission_01.png"), frame_->middle());
    }
    const Size view{frame_->size().w - 50, 370};
    ScrollView* row = frame_->add(make<ScrollView>(view, Axis::horizontal), {25, 65}, 5);
    row->anchor = {};
    float x = 25;
    for (const int shop : shops) {
        // The sheets must be leased before fillShopCell draws the shop's picture from them.
        leaseSheetsOf({BuildType::shop, shop});
        Node* cell = addFromLeft(*row, Sprite::frame(underSky("frame_lvup_small")), {x, view.h / 2 - 15});
        fillShopCell(*cell, shop, [this, shop] {
            if (beginOrderButton()) showTab(TownMenuTab::firstShop + shop);
        });
        // One notch of the wheel moves the row by one cell. The same step places the next cell, so
        // x ends up as the content's width.
        row->pointsPerNotch = cell->size().w + 10;
        x += row->pointsPerNotch;
    }
    row->setContentSize({x, view.h});
}

// The orders stand in two columns, filled row by row: slot 0 is top left, 1 top right, 2 below
// slot 0.
void TownMissionsMenu::createShopMissionSelect(int shop) {
    const auto back = [this] {
        if (beginOrderButton()) showTab(TownMenuTab::allShops);
    };
    const Vec2 top{frame_->middle().x, frame_->size().h - 62};
    addFromLeft(*frame_, makeWayOut("btn_back.png", back), {30, top.y})->setScale(0.8f);
    const std::string name = getBuildName(BuildType::shop, shop);
    frame_->add(Sprite::frame("frame_shop_mission_title.png"), top);
    addCaption(*frame_, top, {270, 30}, fillIn(LocalizedString("SHOP_MISSION_OWNER_NAME", {1}), name), 22);

    int slot = 0;
    for (const int order : ordersOf(shop)) {
        Sprite* cell = frame_->add(Sprite::frame(orderFrame), 5);
        cell->position = {top.x + (slot % 2 - 0.5f) * (cell->size().w + 10),
                          top.y - 42 - (slot / 2 + 0.5f) * (cell->size().h + 10)};
        // Drawing the cell marks the order as seen, which is why the tabs are added only after
        // this view.
        fillOrderCell(*cell, order, [this, order] { shopMissionBtnCallback(order); });
        ++slot;
    }
}

// Every order button starts here. When the tutorial forbids the press, nothing happens, not even a
// sound; otherwise the list goes back to its first page, so callers have to stop on false.
bool TownMissionsMenu::beginOrderButton() {
    if (!Tutorial::get().mayAct(Control::shopOrder)) return false;
    playButtonSound();
    memory_->townPage = 0;
    return true;
}

void TownMissionsMenu::shopMissionBtnCallback(int order) {
    if (!beginOrderButton()) return;
    if (SHOP_MISSION_DATA[order].kind != ShopMission::choice) return takeOn(order);
    openOver<ChoiceDialog>(*this, {}, frameZ, order, [this, order](int product) {
        // The chosen product is stored before takeOn, which rebuilds the menu. Closing the dialog
        // without a choice leaves both the extra and the order untouched.
        resetShopExtra(SHOP_MISSION_DATA[order].shop, product);
        takeOn(order);
    });
}

void TownMissionsMenu::takeOn(int order) {
    shopMissionFinish(order, ShopMissionStep::takeOn);
    // Stays on the shop's page, where the order now carries its taken tag.
    showTab(TownMenuTab::last);
}

void TownMissionsMenu::offShopMissionBtnCallback(const ListedMission& order) {
    if (!beginOrderButton()) return;
    shopMissionFinish(order.number, ShopMissionStep::switchOff);
    showTab(TownMenuTab::orders);
}
