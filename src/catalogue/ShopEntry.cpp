/*
 * Makes one card of the shop list. A locked shop gets a bare card with a hint and returns early,
 * so it has no buy button and never uses the listener. For an open shop the button is made before
 * the price, description, area tag, finger and cover, because these are attached to it or placed
 * by its position.
 */
#include "catalogue/EntryParts.h"
#include "catalogue/EntryPictures.h"
#include "catalogue/Rows.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "missions/NewMarks.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/ShopOrder.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

std::string descriptionOf(int shop) {
    if (isPearlShop(shop)) return LocalizedString("PEARL_SHOP", {shop - firstPearlShop, 1});
    if (isAreaShop(shop)) {
        // The slot is looked up for the area the player is in now, so the text belongs to that
        // area. Counting from `firstAreaSlot` gives the first slot index 0.
        const int slot = ShopManager::getArrayShopOrder(shop, GameManager::get().nowArea);
        return LocalizedString("SP_SHOP_DEC", {slot - firstAreaSlot});
    }
    return LocalizedString("COMMON_SHOP_DEC", {commonShopNumber(shop) - 1});
}

Ref<Sprite> makeHintEntry(int shop) {
    const Ref<Sprite> card = Sprite::frame(inLanguage("common_list_frame_lock.png"));
    // Common shop 5 takes hint 4. A newer shop takes its hint from the sheet in its table row, so
    // sheet 9 gives hint 7.
    const int hint = isCommonShop(shop) ? shop - 1 : NEW_COMMON_SHOP_DATA[shop - firstNewShop].sheet - 2;
    const float fontSize = isEnglish() ? 18 : 21;
    Label* label = card->add(makeText(LocalizedString("SHOP_HINT_TEXT", {hint}), fontSize));
    label->position = card->middle() - Vec2{0, 30};
    label->anchor = {0.5f, 1};
    label->setBox({card->size().w - 50, 140});
    label->setShrinkToFit(true);
    return card;
}

void addAreaTag(Node& card, float above) {
    Sprite* tag = card.add(Sprite::frame(inLanguage("limited_area_tag.png")), {25, above + 5});
    tag->anchor = {0, 0};
}

}  // namespace

Ref<Sprite> makeShopEntry(int shop, EntryListener& listener) {
    GameManager& game = GameManager::get();
    if (isShopLocked(shop)) return makeHintEntry(shop);

    const Item item{BuildType::shop, shop};
    const Ref<Sprite> card = Sprite::frame(underSky("common_list_frame"));
    addEntryName(*card, item);
    addShopPicture(*card, shop);
    if (isNewIcon(item.type, shop, false)) {
        // Building the card counts as showing the news, so it is closed in the same step that
        // draws the mark.
        game.closeNews(NewsId::shopUnlocked, -1);
        addNewMark(*card);
    }

    SmartButton* button = addBuyButton(*card, item, listener);
    addPrice(*button, item, true);
    Node* description = addDescription(*card, descriptionOf(shop), 20, {card->size().w - 50, 85});
    description->anchor = {0.5f, 1};
    description->position = {button->position.x, button->bounds().top() + 116};
    if (isAreaShop(shop)) addAreaTag(*card, button->bounds().top());
    addTutorialFinger(*card, *button, item);

    // Without room it stays dark whatever the money; a tap then tells why.
    Node* cover = addBuyCover(*button);
    if (!game.isOverTile(shop)) showWhileUnaffordable(*cover, item);
    return card;
}
