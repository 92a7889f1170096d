#include "services/Game.h"
#include "ui/UILayer.h"
#include "ui/events/EventMenuLayer.h"
#include "ui/materials/MaterialLayer.h"
#include "ui/offers/Offers.h"

namespace {

constexpr int shopZ = 10, eventMenuZ = 15;

}  // namespace

void UILayer::openMaterialShop() {
    if (child(overlayTag)) return;
    Dialog::openOver<MaterialLayer>(*this, Game::SCREEN_CENTER, shopZ, MaterialLayer::offers).tag = overlayTag;
}

void UILayer::closeMaterialShop() {
    if (auto* shop = child<MaterialLayer>(overlayTag)) shop->closeAtOnce();
}

void UILayer::openEventMenu() {
    if (child(overlayTag)) return;
    const ScreenVideo video = offers->videoFor(VideoReward::eventTickets, "movXmas");
    Dialog::openOver<EventMenuLayer>(*this, Game::SCREEN_CENTER, eventMenuZ, video).tag = overlayTag;
}
