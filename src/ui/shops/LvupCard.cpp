/*
 * Builds a shop's level-up card and refreshes its figures in place. The bar must exist before the
 * button, which is placed below it, and checkLvupMenu() comes last because it writes into the
 * nodes made before. Name, stars and kind of button are settled when the card is made. The button
 * only calls back: its owner raises the level and then refreshes or replaces the card.
 */
#include "ui/shops/LvupCard.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "kit/Guide.h"
#include "kit/Motions.h"
#include "kit/Tutorial.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "town/ShopExtras.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "ui/shops/ShopPieces.h"

using namespace engine;

namespace {

constexpr auto cardPicture = "frame_lvup_small";
constexpr NumberStrip levelStrip{"UI/num/num_lv.png", {20, 27}, '0'};
constexpr NumberStrip upgradeStrip{"UI/num/num_upgrade.png", {18, 26}, '0'};
constexpr int figureZ = 5, markZ = 10;
constexpr float priceRoom = 132;

// How full the bar is on the way to the next design. Up to secondDesignLevel it is measured
// against that level, afterwards against maxShopLevel. If the second design came at 10, level 5
// would give 50.
float percentOf(int level) {
    // Without this, the level just before a new design would leave the bar short of its end,
    // although the upgrade is already due.
    if (bringsNewDesign(level + 1)) return 100;
    return 100.f * float(level) / float(level < secondDesignLevel ? secondDesignLevel : maxShopLevel);
}

}  // namespace

// Asks about the next level, not the present one: with a design at level 10, this is true at level
// 9.
bool awaitsUpgrade(int shop) { return bringsNewDesign(getShopLv(shop) + 1); }

// Taken from the picture, so that the row can place cards before they are made.
float LvupCard::width() { return Pictures::get().frame(underSky(cardPicture))->size.w; }

bool LvupCard::init(int shop, std::function<void()> onPress) {
    shop_ = shop;
    setFrame(underSky(cardPicture));
    addPicture();
    addFigures();
    if (getShopLv(shop) < maxShopLevel) {
        addButton(std::move(onPress));
    } else {
        // A shop at the highest level gets no button. Hiding the base hides the bar with it, but
        // bar_ stays valid for checkLvupMenu().
        bar_->parent()->visible = false;
    }
    checkLvupMenu();
    return true;
}

void LvupCard::addPicture() {
    const auto [width, height] = size();
    add(makeText(getBuildName(BuildType::shop, shop_), 22), {width / 2, height - 23}, figureZ)->fitInto({160, 30});
    addListedShop(*this, shop_, {.at = middle() + Vec2{4, 41}, .scale = 0.45f, .most = {172, 124}});

    Sprite* stars = add(Sprite::frame(fillIn("star%d.png", designOfLevel(getShopLv(shop_)))), markZ);
    stars->position = {width / 2, height + stars->middle().y - 10};
    if (isAreaShop(shop_)) add(Sprite::frame(inLanguage("area_icon.png")), {width - 40, height / 2 + 3}, markZ);
}

void LvupCard::addFigures() {
    const auto [width, height] = size();
    add(Sprite::file("missing_plist/lv.png"), {45, height - 72}, figureZ)->anchor = {1, 0};
    level_ = add(levelStrip.make(), {45, height - 74}, figureZ);
    level_->anchor = {};

    income_ = add(make<Node>(), {width - 15, height / 2 - 32});
    add(Sprite::frame("money_small.png"), {24, income_->position.y});

    Sprite* base = add(Sprite::file("missing_plist/bar_lvup_base.png"), {width / 2, income_->position.y - 25});
    bar_ = base->add(Bar::file("missing_plist/bar_lvup.png"), base->middle());
}

void LvupCard::addButton(std::function<void()> onPress) {
    // The bar's parent is its base. The button hangs by its top edge, 5 below that.
    const Rect base = bar_->parent()->bounds();
    SmartButton* button = add(makeButton("btn_charge.png", onPress), {base.middle().x, base.y - 5});
    button->anchor = {0.5f, 1};
    // Holding runs the same callback as a tap, so each step of a long press passes the owner's
    // checks again.
    button->addLongPressEventListener([onPress](SmartButton&) { onPress(); });
    addPrice(*button);
    darkenUnless(*button, [this] { return canLvup(shop_); });

    // The finger appears only while the level-up lesson is on and lets this shop be pressed.
    if (Tutorial::get().pageOf(TutorialId::levelUp) > 0 && Tutorial::get().mayAct(Control::shopPanel, shop_))
        addFinger(*this, Finger::down, button->position + Vec2{35, 35}, {0, -35});
}

void LvupCard::addPrice(SmartButton& button) {
    // A level with a new design costs a fixed amount of gold. This branch leaves price_ null,
    // which keeps checkLvupMenu() from writing a money price.
    if (awaitsUpgrade(shop_)) {
        button.setPictures(inLanguage("missing_plist/btn_upgrade.png"), "", "", PictureSource::file);
        Node* gold = button.add(make<Node>(), {button.middle().x + 20, button.size().h - 62});
        return showAmount(*gold, goldForNewDesign, upgradeStrip, {.suffix = "_o"}, priceRoom);
    }
    price_ = button.add(make<Node>(), {button.middle().x + 16, 29});

    const Vec2 corner{button.middle().x, button.size().h - 33};
    button.add(Sprite::frame("quantity.png"), corner + Vec2{10, 0})->anchor = {1, 0};
    const int copies = getShopNum(shop_) + getOtherShopNum(shop_);
    button.add(priceStrip.make(std::to_string(copies)), corner + Vec2{10, 0})->anchor = {};
}

void LvupCard::checkLvupMenu() {
    const GameManager& game = GameManager::get();
    level_->setText(std::to_string(getShopLv(shop_)));
    bar_->setPercent(percentOf(getShopLv(shop_)));
    // The amount ends 15 from the right edge, and taking 53 from the width keeps 38 free on the
    // left for the coin. On a card 200 wide it would have 147, from 38 to 185.
    showAmount(*income_, game.getGain(shop_, false), moneyStrip, {20, MoneyAlign::right}, size().w - 53);
    // There is no price node when gold is asked or the highest level is reached.
    if (price_) showAmount(*price_, getLvupPrice(shop_), priceStrip, {.suffix = "_g"}, priceRoom);
}

void LvupCard::playCompletion() {
    Sprite* effect = add(Sprite::frame("ef_completion_01.png"), middle() + Vec2{0, 5}, figureZ);
    effect->anchor = {0.5f, 0};
    effect->setScale(0.35f);
    // Seven pictures and then ten at 0.15 seconds each, with the fade of 0.3, make 2.85 seconds
    // before the effect removes itself.
    effect->run(sequence(numberedFrames("ef_completion_%02d.png", 1, 7, 0.15),
                         numberedFrames("confetti_%02d.png", 1, 10, 0.15), fadeOut(0.3), removeSelf()));
}
