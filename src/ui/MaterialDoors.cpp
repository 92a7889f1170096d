/*
 * Opens the material shop and the event menu straight on the HUD, outside the dialog containers.
 * They share overlayTag, so neither opens while a child with that tag is there. Once closed, each
 * brings its footer button up to date.
 */
#include "services/Game.h"
#include "ui/UILayer.h"
#include "ui/events/EventMenuLayer.h"
#include "ui/footer/Footer.h"
#include "ui/materials/MaterialLayer.h"
#include "ui/offers/Offers.h"

namespace {

constexpr int shopZ = 10, eventMenuZ = 15;

}  // namespace

void UILayer::openMaterialShop() {
    if (child(overlayTag)) return;
    Dialog& shop = Dialog::openOver<MaterialLayer>(*this, Game::SCREEN_CENTER, shopZ, MaterialLayer::offers);
    shop.tag = overlayTag;
    shop.onClosed = [this] { footer->refreshMaterialBadge(); };
}

void UILayer::closeMaterialShop() {
    // The tag may belong to another overlay, hence the typed lookup and the null test.
    if (auto* shop = child<MaterialLayer>(overlayTag)) shop->closeAtOnce();
}

void UILayer::openEventMenu() {
    if (child(overlayTag)) return;
    const ScreenVideo video = offers->videoFor(VideoReward::eventTickets, "movXmas");
    Dialog& menu = Dialog::openOver<EventMenuLayer>(*this, Game::SCREEN_CENTER, eventMenuZ, video);
    menu.tag = overlayTag;
    menu.onClosed = [this] { footer->presentButton->shake(canChangeTicket()); };
}
