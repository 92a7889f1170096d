/*
 * Opens one catalogue window at a time and passes the map's calls on to it. A request for a window
 * is dropped while one is open, and calls meant for a window do nothing when there is none.
 */
#include "catalogue/MenuLayer.h"

#include "catalogue/FacilityWindow.h"
#include "catalogue/MaterialWindow.h"
#include "catalogue/PurchaseDialogs.h"
#include "catalogue/ShopWindow.h"
#include "catalogue/SpecialWindow.h"
#include "missions/Collection.h"
#include "services/Game.h"

using namespace engine;

// The reference alone is not enough: a window taken out of the tree without onClosed would
// otherwise block the next one.
bool MenuLayer::isOpen() const { return window_ && window_->parent(); }

void MenuLayer::createMenu(int kind, Node& parent, bool riverOnly) {
    if (isOpen()) return;
    // A kind that is not listed opens nothing.
    switch (kind) {
    case BuildMenu::shops: return open(make<ShopWindow>(memory_), parent);
    case BuildMenu::materials: return open(make<MaterialWindow>(memory_, riverOnly), parent);
    case BuildMenu::facilities: return open(make<FacilityWindow>(memory_, riverOnly), parent);
    }
}

void MenuLayer::createSPMenu(int kind, Node& parent, int variant) {
    if (!isOpen()) open(make<SpecialWindow>(kind, variant), parent);
}

void MenuLayer::open(const Ref<MenuWindow>& window, Node& parent) {
    window_ = parent.add(window, Game::SCREEN_CENTER, 5);
    window_->onClosed = [this] { window_ = nullptr; };
}

void MenuLayer::createFullShopDialog(Node& parent) {
    // A dialog that is still up is not doubled.
    if (!fullShopDialog_ || !fullShopDialog_->parent()) fullShopDialog_ = addFullShopDialog(parent);
}

void MenuLayer::showTutorFinger() {
    if (isOpen()) window_->holdListForTutorial();
}

// Runs without a window too, because the gate belongs to the memory that outlives the windows.
void MenuLayer::process(float dt) { memory_.gate.advance(dt); }

void MenuLayer::leaveMenu() {
    if (isOpen()) window_->close();
}

void MenuLayer::closeMenu() {
    if (isOpen()) window_->closeAtOnce();
}
