/*
 * Builds the HUD round the map and answers what covers the town and which dialog is in front. The
 * offers, the footer and the news are children of the header, while the map, the room and the
 * weather hang on the HUD itself. Greetings and other parts ask isHome before they act, and
 * comeHome clears the way one step at a time. The listeners for dialogs and sharing are held only
 * between entered and left.
 */
#include "ui/UILayer.h"

#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/DailyMissions.h"
#include "services/DialogManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/news/NewsTicker.h"
#include "ui/offers/Offers.h"
#include "ui/room/RoomLayer.h"
#include "ui/weather/Falling.h"
#include "ui/weather/Weather.h"

using namespace engine;

namespace {

constexpr int headerZ = 5, footerZ = 10;

// Leaves greetings out of account, unlike isHome, so comeHome can be true while one is due.
bool showsPlainTown(const UILayer& hud) {
    return hud.header->visible && !hud.room->visible && !hud.isCovered() && hud.mainLayer->isHome();
}

}  // namespace

bool UILayer::init() {
    GameManager& game = GameManager::get();

    mainLayer = add(make<MainLayer>());
    happyGimmick = add(make<GoodGimmick>(GoodGimmick::Kind::happy));
    santaGimmick = add(make<GoodGimmick>(GoodGimmick::Kind::santa));
    // The two gimmicks know each other, so both must exist before they are linked.
    happyGimmick->other = santaGimmick;
    santaGimmick->other = happyGimmick;
    room = add(make<RoomLayer>(), headerZ);  // just below the header
    header = add(make<Header>(*this, [this](HeaderButton button) { headerBtnCallback(button); }), headerZ);
    offers = header->add(make<Offers>(*this), headerZ);
    footer = header->add(make<Footer>([this](FooterButton button) { menuBtnCallback(button); }), footerZ);
    news = header->add(make<NewsTicker>(header->newsCorner(), Footer::top()), headerZ);
    const Weather::Buttons switches{header->snowButton, header->rainButton, header->fireworksButton};
    weather = add(make<Weather>(switches, [this](bool raining) { mainLayer->changeRain(raining); }), headerZ);
    dialogs.addTo(*this, *header);
    mainLayer->setHeaderLayer(*header);

    // Tutorials and the story come after the parts are built, since they may open screens over
    // them and use the header or footer.
    mainLayer->resumeTutorials();
    if (isFirstEnter(game.nowArea)) showStory();
    resumeTutorials();
    unlockSeasonMissionsOfToday();
    notices.loadInfoJson();
    game.setBGM();
    return true;
}

void UILayer::entered() {
    DialogManager::get().setDialogListener(this);
    Game::get().setSocialShareListener(this);
}

void UILayer::left() {
    DialogManager::get().setDialogListener(nullptr);
    Game::get().setSocialShareListener(nullptr);
}

void UILayer::showHud(bool shown) {
    header->setShown(shown);
    header->hideButton->visible = mainLayer->hudShown = shown;
}

// Not in the second before a greeting, either.
bool UILayer::isHome() const { return !greetings.areDue() && showsPlainTown(*this); }

// menuDue_ covers the short time between a button's press and its menu, when no dialog shows yet.
bool UILayer::isCovered() const { return menuDue_ || dialogs.coverTown() || child(overlayTag) || offers->coversTown(); }

Dialog* UILayer::frontDialog() {
    Dialog* front = nullptr;
    visitFromFront([&](Node& node) {
        // A node that is no dialog sets `front` back to null and the visit goes on; the first
        // dialog stops it. With none at all, null remains.
        front = dynamic_cast<Dialog*>(&node);
        return front != nullptr;
    });
    return front;
}

// Takes one step per call, so it must be called again until it returns true. With a dialog open in
// the room, the first call closes the dialog and a later one leaves the room.
bool UILayer::comeHome() {
    if (Dialog* front = frontDialog()) {
        front->close();
    } else if (GameManager::get().inRoom) {
        closeRoom();
    } else {
        offers->closeDetail();
        mainLayer->cancelAllMenu();
        // The HUD may have been hidden by the player, and the plain town needs its header.
        if (!header->visible) showHud(true);
    }
    return showsPlainTown(*this);
}

void UILayer::closeBtnCallback(Container container) {
    if (Dialog* dialog = dialogs.shown(container)) dialog->close();
}

void UILayer::addMoneyAnimation(Vec2 from) { header->money->addMoneyAnimation(from); }

void UILayer::addGoldAnimation(Vec2 from, int count) { header->money->addGoldAnimation(*this, from, count); }

// The leading colons pick the free function, which this method's own name would hide.
void UILayer::showEsa() { ::showEsa(*weather->planktonLayer); }
