/*
 * Holds the two small dialogs of the shop panel. One lists the income bonuses as they stand when
 * it opens. The other describes a product with the income it adds, or offers the extra product for
 * gold. A purchase closes the dialog, is booked, and only then is reported through the callback,
 * so that the page below can be rebuilt from the new state.
 */
#include "ui/shops/ShopDetails.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "kit/MoneyText.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "ui/shops/Products.h"
#include "ui/shops/ShopPieces.h"

using namespace engine;

namespace {

constexpr Color blue{0, 0, 255};

// Entries of the bonus texts.
namespace BonusText {
// The order is that of the entries in SHOP_BONUS_TEXT. A new name in the middle would shift the
// ones after it to other texts.
enum : int { title, fever, facilities, kinds, fraction, whole, kindsFraction, kindsWhole, sets, percent };
}

std::string bonusText(int entry) { return LocalizedString("SHOP_BONUS_TEXT", {entry}); }

// Ten tenths do not add up to exactly one.
bool isWhole(float value) { return std::abs(value - std::round(value)) < 0.001f; }

struct BonusLine {
    // An entry of BonusText, looked up when the line is drawn, while the value is already finished
    // text.
    int caption;
    std::string value;
};

std::array<BonusLine, 4> bonusLines() {
    using namespace BonusText;
    const GameManager& game = GameManager::get();
    const float ofFacilities = game.getFacilityBonus(-1), ofKinds = game.getUnitShopBonus(game.nowArea);
    // Whole and broken values have different text patterns. The kinds pass both tenths and value,
    // so 1.2 gives 12 and 1.2, rounded because a float times ten may fall just short of 12. Three
    // complete sets give 15 percent.
    return {{
        {fever, fillIn(bonusText(whole), game.fevers.gainFever ? 1.f : 0.f)},
        {facilities, fillIn(bonusText(isWhole(ofFacilities) ? whole : fraction), ofFacilities)},
        {kinds, fillIn(bonusText(isWhole(ofKinds) ? kindsWhole : kindsFraction), std::lround(ofKinds * 10), ofKinds)},
        {sets, fillIn(bonusText(percent), 5.f * float(game.getCompleteSpItemBonus()))},
    }};
}

void addIncrease(Node& panel, const TrillionNumber& gain, float left) {
    Sprite* coins = addFromLeft(panel, Sprite::frame("money.png"), {left, 60});
    coins->setScale(0.8f);
    // The coins' edge is read after they were scaled, so the text follows their visible size.
    addFromLeft(panel, makeText(fillIn("%s up", moneyText(gain)), 24), {coins->bounds().right() + 8, 60})
        ->setTextColor({blue});
}

}  // namespace

void IncomeBonusDialog::init() {
    addClosingBackdrop();
    Sprite* panel = addPanel(bonusText(BonusText::title));
    addCloseButton(*panel, [this] { close(); });

    addSittingSquirrel(*panel);

    // The four lines stand at 32 and 2 above the panel's middle and at 28 and 58 below it.
    float y = panel->middle().y + 32;
    for (const auto& [caption, value] : bonusLines()) {
        addFromLeft(*panel, makeText(bonusText(caption), 22), {40, y});
        addFromLeft(*panel, makeText(value, 22), {245, y})->setTextColor({hex("00a940")});
        y -= 30;
    }
}

void ProductDialog::init(int shop, int slot, std::function<void()> onBought) {
    onBought_ = std::move(onBought);
    const ShopProduct product = productOf(shop, slot);
    // Only the extra product can be for sale here. Every other slot gets its description.
    const bool forSale = slot == extraProductSlot && !isShopUnlockedExtra(shop);

    addClosingBackdrop(0);
    Sprite* panel = addPanel("");
    addTitle(*panel, product.name)->fitInto({260, 30});
    addCloseButton(*panel, [this] { close(); });
    Sprite* picture = addFromLeft(*panel, Sprite::frame(product.picture), {30, panel->middle().y - 10});

    // Measured from the placed picture, since product pictures may differ in width.
    const float left = picture->bounds().right() + 20;
    const std::string words =
        forSale ? fillIn(LocalizedString("GOLD_OPEN_PRODUCT"), extraProductPrice(shop)) : product.description;
    addFromLeft(*panel, makeText(words, 22), {left, panel->middle().y + 15})->fitInto({300, 70}, Align::left);
    forSale ? addOffer(*panel, shop, left + 30) : addIncrease(*panel, getShopIncreaseGain(shop, slot), left);
}

void ProductDialog::addOffer(Node& panel, int shop, float left) {
    const int price = extraProductPrice(shop);
    SmartButton* buy = panel.add(makeButton("btn_goldbuy.png", [this, shop] { buyExtraProductBtnCallback(shop); }));
    // Adding the button's middle puts its lower left corner at the given place.
    buy->position = Vec2{left, 20} + buy->middle();
    addGoldPrice(*buy, price, buy->middle().y);
    // The price is captured by value, because the condition is still needed after this method has
    // returned.
    disableUnless(*buy, [price] { return GameManager::get().getMyGold() >= price; });
}

void ProductDialog::buyExtraProductBtnCallback(int shop) {
    // The order matters: a purchase that is not possible leaves the dialog open, and if dismiss()
    // refuses, nothing is bought.
    if (!canBuyShopExtra(shop) || !dismiss()) return;
    AudioManager::get().playSfx("RECEIVED_SEF");
    buyShopExtra(shop);
    // Last, because ShopPanel answers by building the goods page again, which must already find
    // the product unlocked.
    onBought_();
}
