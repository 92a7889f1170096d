/*
 * Tracks the catalogue's window, which counts as open only while it is held and still has a
 * parent.
 */
#include "ui/catalogue/MenuLayer.h"

using namespace engine;

bool MenuLayer::isOpen() const { return window_ && window_->parent(); }

void MenuLayer::createMenu(int, Node&, bool) {}

void MenuLayer::createSPMenu(int, Node&, int) {}

void MenuLayer::createFullShopDialog(Node&) {}

void MenuLayer::process(float) {}

void MenuLayer::closeMenu() {
    if (window_) window_->remove();
    window_ = nullptr;
}
