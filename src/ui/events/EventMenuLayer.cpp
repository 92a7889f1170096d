/*
 * Exchanges event tickets for presents and offers a video to earn more. init builds the frame
 * once, and setScrollview refills the list after an exchange or a paid video. A card hands its
 * present to buyBtnCallback, which asks first and exchanges on consent. The open question or video
 * dialog is kept in question_, and takesOrders turns further presses away while it still has a
 * parent. The ticket total is read from GameManager each time, not stored here.
 */
#include "ui/events/EventMenuLayer.h"

#include "catalogue/PurchaseDialogs.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Celebration.h"
#include "kit/Fittings.h"
#include "kit/MoneyRow.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "ui/events/TicketVideoDialog.h"
#include "ui/materials/PrizeDialog.h"
#include "ui/rewards/RewardDialogs.h"

using namespace engine;

namespace {

constexpr NumberStrip ticketStrip{"UI/num/num_xmasticket.png", {20, 24}, '/'};
constexpr Size cellSize{210, 340};
constexpr int dialogZ = 20;

int ticketsHeld() { return GameManager::get().getMyEventItem(); }

}  // namespace

void EventMenuLayer::init(ScreenVideo video) {
    video_ = std::move(video);
    DataManager::get().saveData(saveKey::ticketExchangeUnseen, false);
    addBackdrop();
    Sprite* frame = add(Sprite::frame(inLanguage("xmas20_presentlist_frame.png")));
    const Size size = frame->size();
    frame->add(makeWayOut("btn_close.png", [this] { close(); }), {size.w - 20, size.h - 100}, 10);
    frame->add(makeButton(inLanguage("btn_ad_xmas20_ticketget.png"), [this] { videoBtnCallback(); }),
               {220, size.h - 160}, 10);
    ticketLabel_ = frame->add(ticketStrip.make(std::to_string(ticketsHeld())), {size.w / 2 + 32, size.h - 150}, 10);
    // Centred on its place, so the number stays in the middle when it gains or loses a digit.
    ticketLabel_->anchor = {0.5f, 0.5f};

    const auto makeCard = [this](int index) { return createSmallFrame(presents_[index]); };
    presentList_ = frame->add(make<CardRow>(Size{size.w - 136, cellSize.h}, cellSize, makeCard), {78, 80}, 5);
    soldOut_ = frame->add(Sprite::frame(inLanguage("all_buyted.png")), presentList_->bounds().middle());
    // Leased before the list is filled, because the cards draw their pictures from these sheets.
    for (const Present& present : presentsLeft()) leaseSheetsOf(present.item);
    setScrollview();
}

void EventMenuLayer::setScrollview() {
    // Must be replaced before show, as the card maker looks up presents in it by index.
    presents_ = presentsLeft();
    presentList_->show(int(presents_.size()));
    soldOut_->visible = presents_.empty();
}

Ref<Node> EventMenuLayer::createSmallFrame(const Present& present) {
    const Ref<Sprite> card = Sprite::frame(underSky("frame_lvup_small"));
    const Size size = card->size();
    const std::string name = getBuildName(present.item.type, present.item.number);
    card->add(makeText(name, 22), {size.w / 2, size.h - 25}, 5)->fitInto({size.w - 30, 26});
    addItemPicture(*card, present.item, {.at = card->middle() + Vec2{0, 15}, .most = {size.w - 30, 190}});

    // The present is captured as a copy: setScrollview replaces presents_, and a reference into
    // the old list would dangle.
    SmartButton* buy = card->add(makeButton("btn_xmas20_present.png", [this, present] { buyBtnCallback(present); }));
    buy->position = {size.w / 2, buy->middle().y + 10};
    if (ticketsHeld() < present.cost) addShade(*buy);
    buy->add(ticketStrip.make(std::to_string(present.cost)), buy->middle() + Vec2{35, 2})->anchor = {0.5f, 0.5f};
    return card;
}

void EventMenuLayer::buyBtnCallback(const Present& present) {
    // Pressing a shaded card ends here, without a sound.
    if (!takesOrders() || ticketsHeld() < present.cost) return;
    playButtonSound();
    // Runs only when the question is answered, after this function has returned, so it owns its
    // present. If exchangePresent refuses, label and list stay as they are.
    const auto exchange = [this, present] {
        if (!settled() || !exchangePresent(present)) return;
        ticketLabel_->setText(std::to_string(ticketsHeld()));
        // Besides dropping what is no longer left, this shades the cards that the new total cannot
        // pay for.
        setScrollview();
        showMaterialDetailDialog(present.item);
    };
    const std::string name = getBuildName(present.item.type, present.item.number);
    question_ =
        addPurchaseDialog(*this, {.title = LocalizedString("XMAS_TICKET_OPEN", {0}),
                                  .question = fillIn(LocalizedString("XMAS_TICKET_OPEN", {1}), present.cost, name),
                                  .onBuy = exchange,
                                  .closeSound = true});
}

void EventMenuLayer::showMaterialDetailDialog(Item item) {
    // The details wait for the prize dialog to close, so the two come one after the other.
    PrizeDialog::present(*this, {item}).onClosing = [this, item] {
        openOver<ItemDialog>(*this, {}, dialogZ, std::vector{item});
    };
}

void EventMenuLayer::videoBtnCallback() {
    if (!takesOrders()) return;
    playButtonSound();
    question_ = &openOver<TicketVideoDialog>(*this, {}, dialogZ, video_.play);
}

// A ticket flies to the figure, which counts it when it arrives.
void EventMenuLayer::showVideoTickets() {
    if (question_) question_->remove();
    // The cards follow the new total at once, while the label keeps the old one until the ticket
    // arrives.
    setScrollview();

    const double delay = Random::get().real(0, 0.5f), flight = Random::get().real(0.3f, 0.8f);
    // The label lies in the frame and the ticket in this layer, so its height is converted by way
    // of world coordinates.
    const float height = toLocal(ticketLabel_->toWorld(ticketLabel_->middle())).y;
    Sprite* ticket = add(Sprite::frame("xmas_ticket.png"), dialogZ);
    ticket->opacity = 0;
    // The fade lasts 0.2 seconds longer than the flight, which leaves the ticket faintly visible
    // on arrival.
    ticket->run(
        sequence(wait(delay), fadeIn(0), together(moveTo(flight, {0, height}), fadeOut(flight + 0.2)), removeSelf()));

    Node* gain = add(increaseStrip.make(fillIn(".%d", ticketsForVideo)), {100, height}, 10);
    gain->visible = false;
    const auto count = [this] { ticketLabel_->setText(std::to_string(ticketsHeld())); };
    // Starts as the ticket arrives: a delay of 0.5 and a flight of 0.8 change the count after 1.3
    // seconds. The gain then rises for a second and fades in the last 0.3.
    gain->run(sequence(wait(delay + flight), show(), call(count),
                       together(moveBy(1, {0, 50}), sequence(wait(0.7), fadeOut(0.3))), removeSelf()));
}
