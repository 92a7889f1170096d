/*
 * Makes the pieces that cards are put together from. Each is placed by the size of the card or
 * button it goes on, so that size must be final first. The finger and the check on buying follow
 * the current tutorial, and the cover follows what the player can afford.
 */
#include "catalogue/EntryParts.h"

#include "engine/sprite/Pictures.h"
#include "kit/Dialogs.h"
#include "kit/MoneyRow.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Prices.h"
#include "town/TutorialPurchases.h"

using namespace engine;

namespace {

std::optional<Item> tutorialItem() { return tutorialPurchase(GameManager::get().currentTutorial); }

}  // namespace

void addEntryName(Node& card, Item item) {
    const std::string name = getBuildName(item.type, item.number);
    card.add(makeText(name, 22), {card.middle().x, card.size().h - 25}, 5)->fitInto({160, 30});
}

Node* addDescription(Node& card, std::string_view text, float fontSize, Size box) {
    Label* label = card.add(makeText(text, fontSize));
    label->fitInto(box, Align::left);
    label->setLineSpacing(getLanguageLineSpace());
    return label;
}

void addNewMark(Node& card) {
    Sprite* mark = card.add(Sprite::frame(inLanguage("new.png")), 5);
    mark->setScale(0.85f);
    mark->position = {27, card.size().h - 27};  // just clear of the longest name
    bob(*mark, {0, 8});
}

SmartButton* addBuyButton(Node& card, Item item, EntryListener& listener) {
    // The listener is held by reference and has to outlive the button.
    SmartButton* button = card.add(makeButton("btn_buy.png", [&listener, item] { listener.buy(item); }));
    button->position = {card.middle().x, button->middle().y + 20};
    return button;
}

void addPrice(Node& button, Item item, bool shrinkWhenLong) {
    constexpr float room = 140;  // between the coin and the rim
    Node* price = button.add(make<Node>(), 5);
    const float width = setTrillionImg(MoneyRow::addTo(*price, priceStrip), getBuildPrice(item.type, item.number),
                                       *price, {.fit = shrinkWhenLong, .suffix = "_g"});
    // The row is measured first, then shrunk if it is too wide: 200 wide gives 140 / 200 = 0.7,
    // while a short price stays at 1 or 0.95.
    price->setScale(std::min(shrinkWhenLong ? 0.95f : 1, room / width));
    price->position = button.middle() + Vec2{20, 0};
}

void addTutorialFinger(Node& card, const Node& button, Item item) {
    // An empty optional differs from every item, so no finger shows when no purchase is asked for.
    // The button must already be in place, as its position is read here.
    if (tutorialItem() != item) return;
    const Vec2 place = button.position + Vec2{35, button.middle().y + 30};
    bob(*card.add(Sprite::frame("finger-object_under.png"), place, 5), {0, 35});
}

// Without a purchase to make, the item is compared with itself, and so every item is allowed.
bool isAllowedByTutorial(Item item) { return tutorialItem().value_or(item) == item; }

// It lies under the price, which a player who saves up reads most.
Node* addBuyCover(Node& button) {
    return button.add(makeShade(Pictures::get().frame("btn_buy.png")), button.middle(), 1);
}

void showWhileUnaffordable(Node& cover, Item item) {
    const auto refresh = [&cover, item](float) { cover.visible = !canBuyBuild(item.type, item.number, false); };
    // Set at once, so that the cover is right before the first tick.
    refresh(0);
    cover.every(0, refresh);
}
