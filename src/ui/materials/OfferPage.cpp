/*
 * Lists the materials on offer in one category at a time and sells them. setShopScrollview is the
 * centre: it leaves the old category, loads the new one's sheets and rows, and refreshes table,
 * buttons and marks. A purchase runs from a card's button through a question to
 * goldBuyBtnCallback, which pays, lists the category afresh and presents the piece. Cards and
 * callbacks depend on currentCategory_ and rows_, which change together.
 */
#include "ui/materials/OfferPage.h"

#include "catalogue/MaterialLooks.h"
#include "catalogue/PurchaseDialogs.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "kit/Fittings.h"
#include "kit/Tutorial.h"
#include "missions/NewMarks.h"
#include "missions/Unlocks.h"
#include "sprites/BuildSprites.h"
#include "sprites/sheets/Sheets.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "ui/materials/PrizeDialog.h"

using namespace engine;

namespace {

constexpr Size cellSize{280, 434};

// The last argument false only asks whether the purchase is possible; goldBuyBtnCallback passes
// true to carry it out.
bool canPay(const MaterialOffer& offer) { return canBuyLockedMaterial(offer.item.type, offer.row(), false); }

void addMarks(Node& card, const MaterialOffer& offer) {
    const auto [type, number] = offer.item;
    const Size size = card.size();
    if (isOnlyRiverMaterial(type, number))
        addFromRight(card, wordPicture("only_river.png"), {size.w - 20, size.h - 75}, 20);
    if (const std::string_view tag = extraLookTag(offer.item); !tag.empty())
        addFromLeft(card, Sprite::frame(tag), {20, size.h - 75}, 20);
    // Here false only asks whether the offer is new. leaveCategory passes true for the same offers
    // once they have been listed.
    if (!isNewLockIcon(type, offer.row(), false)) return;
    Sprite* mark = card.add(Sprite::frame(inLanguage("new.png")), 20);
    mark->setScale(0.85f);
    mark->position = {25, size.h - 20};  // clear of the longest name
    bob(*mark, {0, 10});
}

}  // namespace

bool OfferPage::init(Dialog& window, Size frame) {
    window_ = &window;
    addCategoryButtons(frame);
    const auto makeCard = [this](int index) { return createSmallFrame(rows_[index]); };
    table_ = add(make<CardRow>(Size{frame.w - 50, frame.h - 90}, cellSize, makeCard), {25, 15}, 5);
    soldOut_ = add(Sprite::frame(inLanguage("all_buyted.png")), table_->bounds().middle());
    // This comes last, because it uses the buttons, the marks, the table and the sold-out picture
    // made above.
    setShopScrollview(BuildType::ground);
    return true;
}

void OfferPage::addCategoryButtons(Size frame) {
    for (int i = 0; i < std::ssize(materialTabStems); ++i) {
        const auto choose = [this, i] {
            // A change of category would replace the cards under an open question, so it waits
            // until the question is gone, and until the tutorial allows the catalogue.
            if (!takesOrders() || !Tutorial::get().mayAct(Control::catalogue)) return;
            playButtonSound();
            setShopScrollview(BuildType::ground + i);
        };
        SmartButton* button = categoryButtons_[i] = add(makeOnOffButton(inLanguage(materialTabStems[i]), choose), 10);
        const float width = button->size().w;
        // The offset of 1.5 centres the four buttons: at a width of 100 they lie at -165, -55, 55
        // and 165 from the middle.
        button->position = {frame.w / 2 + (width + 10) * (i - 1.5f), frame.h - 50};
        newMarks_[i] = addAttentionMark(*this, button->position + Vec2{width / 2 - 12, -28}, 11);
    }
}

void OfferPage::setShopScrollview(int category) {
    // This has to run first, while currentCategory_ and rows_ still describe the category being
    // left.
    leaveCategory();
    currentCategory_ = category;
    addLockPlist(category);
    rows_ = materialOffers(category);
    table_->show(int(rows_.size()));
    // Scrolls by whole cells to the index returned: 3 gives an offset of -840. A negative result
    // counts as 0 and the row starts at its beginning.
    table_->setOffset({-cellSize.w * std::max(0, getNewLockIcon(category)), 0});
    soldOut_->visible = rows_.empty();

    for (int i = 0; i < std::ssize(materialTabStems); ++i) {
        const bool chosen = BuildType::ground + i == category;
        showOnOff(*categoryButtons_[i], inLanguage(materialTabStems[i]), chosen);
        categoryButtons_[i]->setEnabled(!chosen);
        // All four marks are asked for again, not just the chosen one, since leaveCategory has
        // just changed what counts as new in the category left.
        newMarks_[i]->visible = isNewLockMaterial(BuildType::ground + i);
    }
}

// What was listed has been seen.
void OfferPage::leaveCategory() {
    // Before the first category is listed there is nothing to mark or release.
    if (currentCategory_ < 0) return;
    for (const MaterialOffer& offer : rows_) isNewLockIcon(currentCategory_, offer.row(), true);
    // Releases the sheets that setShopScrollview and createSmallFrame added for this category.
    removeLockPlist(currentCategory_);
}

Ref<Node> OfferPage::createSmallFrame(const MaterialOffer& offer) {
    const Ref<Sprite> card = Sprite::frame(underSky("common_list_frame"));
    const Size size = card->size();
    card->add(makeText(offer.name, 22), {size.w / 2, size.h - 25}, 5)->fitInto({160, 30});
    addLockPlist(currentCategory_);  // again: a map that is built anew meanwhile drops what it does not use
    const auto picture = setBuildSpriteWithAnimation(offer.item.type, offer.item.number, false, -1, false, true);
    addMapPicture(*card, picture, {.at = card->middle() + Vec2{0, 20}, .scale = 0.6f, .most = {size.w - 40, 250}});
    addMarks(*card, offer);

    // The callback holds its own copy of the offer, because rows_ is replaced whenever a category
    // is listed.
    SmartButton* buy = card->add(
        makeButton(offer.inTickets ? "btn_ticket.png" : "btn_goldbuy.png", [this, offer] { buyBtnCallback(offer); }));
    buy->position = {size.w / 2, buy->middle().y + 20};
    // The shade is only a look and the button still answers taps, which is why buyBtnCallback
    // checks canPay again.
    if (!canPay(offer)) addShade(*buy);
    addGoldPrice(*buy, offer.price, buy->middle().y);
    return card;
}

void OfferPage::buyBtnCallback(const MaterialOffer& offer) {
    if (!takesOrders() || !canPay(offer)) return;
    playButtonSound();
    const auto words = offer.inTickets ? "TICKET_OPEN" : "GOLD_OPEN";
    // The dialog is kept in question_ so that takesOrders can tell whether it is still open. Its
    // callback again copies the offer, as the answer comes later.
    question_ = addPurchaseDialog(*window_, {.title = LocalizedString(words, {0}),
                                             .question = fillIn(LocalizedString(words, {1}), offer.price, offer.name),
                                             .onBuy = [this, offer] { goldBuyBtnCallback(offer); },
                                             .button = offer.inTickets ? "UI/btn_catticket.png" : "UI/btn_opne.png",
                                             .sound = "LVUP_SEF"});
}

void OfferPage::goldBuyBtnCallback(const MaterialOffer& offer) {
    // The state may have changed while the question stood, so this asks again and does not pay for
    // a material already unlocked. It does not use takesOrders, which would refuse as long as the
    // question still has a parent.
    if (!window_->settled() || isUnlockedMaterial(offer.item.type, offer.row())) return;
    if (!canBuyLockedMaterial(offer.item.type, offer.row(), true)) return;
    // Listing the category afresh moves the row, so the offset is read before and put back after,
    // and the player stays where the purchase was made. The offer must not refer into rows_, which
    // is replaced before its item is read below.
    const Vec2 place = table_->offset();
    setShopScrollview(currentCategory_);
    table_->setOffset(place);
    PrizeDialog::present(*window_, {offer.item});
}
