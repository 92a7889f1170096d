// The cards of facilities and materials, at full size and as thumbnails.
#include "catalogue/EntryParts.h"
#include "catalogue/EntryPictures.h"
#include "catalogue/MaterialLooks.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "foundation/TrillionNumber.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "kit/SingleClickButton.h"
#include "missions/NewMarks.h"
#include "missions/SpecialItems.h"
#include "town/Catalogue.h"
#include "town/Ids.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/Stack.h"
#include "town/tables/ShopTables.h"

using namespace engine;
using namespace items;

namespace {

// Sets whose items go without a tag although they have a set number.
constexpr int untaggedSets[] = {ItemSet::halloweenNight, ItemSet::christmasLights, ItemSet::newYearFair,
                                ItemSet::newYearLuck, ItemSet::newYearTiger};

// Picks the tag by rank: none below firstLockedNumber, then the shop's tag for an extra look, then
// the material shop's tag below firstSpecialNumber, and the set's own for the rest. An empty
// string means no tag.
std::string setTagOf(Item item) {
    if (item.number < firstLockedNumber) return "";
    if (const std::string_view tag = extraLookTag(item); !tag.empty()) return std::string(tag);
    if (item.number < firstSpecialNumber) return inLanguage("tag_matshop.png");
    const int set = getSetNumber(item.type, item.number);
    // Sets count from 0 but the tag pictures from 1, so set 4 gives tag_05.png.
    return set < 0 || isIn(set, untaggedSets) ? "" : fillIn("tag_%02d.png", set + 1);
}

void addSetTag(Node& card, Item item, Vec2 fromTopLeft, float scale) {
    const std::string frame = setTagOf(item);
    if (frame.empty()) return;
    constexpr float widest = 62;  // between a thumbnail's new mark and its star
    // The offset is taken from the card's upper left corner: on a card 300 high, {38, -72} becomes
    // {38, 228}.
    Sprite* tag = card.add(Sprite::frame(frame), Vec2{0, card.size().h} + fromTopLeft, 5);
    // Only ever shrinks the tag below the scale asked for: with scale 1, a tag 124 wide gets 62 /
    // 124 = 0.5, while one 50 wide keeps 1.
    tag->setScale(std::min(scale, widest / tag->size().w));
}

void showBookmark(Button& star, Item item) { showOnOff(star, "btn_bookmark", isBookmarked(item.type, item.number)); }

void addBookmarkButton(Node& card, Item item, EntryListener& listener, Vec2 fromTopRight) {
    SmartButton* star = card.add(make<SingleClickButton>("", nullptr), 5);
    // The button is made without a picture, so it gets one here, before its size is used to place
    // it.
    showBookmark(*star, item);
    star->onClick = [&listener, item](Button& star) {
        listener.toggleBookmark(item);
        // The listener may refuse the toggle, as MenuWindow does while a dialog is up. The star is
        // therefore drawn from the stored state and not simply flipped.
        showBookmark(star, item);
    };
    star->position = Vec2{card.size().w - star->middle().x, card.size().h} + fromTopRight;
}

void addNewMarkIfNew(Node& card, Item item) {
    if (isNewIcon(item.type, item.number, false)) addNewMark(card);
}

Ref<Sprite> makeRedNotice(std::string_view key, float margin) {
    const Ref<Sprite> strip = Sprite::frame("red_frame.png");
    SmartText* text = strip->add(makeText(LocalizedString(key), 21), strip->middle(), 5);
    text->setTextColor({white});
    text->fitInto({strip->size().w - margin, strip->size().h - 5});
    return strip;
}

// For an ornament, which is placed from the menu of what carries it.
Ref<Sprite> makeBaseNotice(std::span<const Item> bases) {
    // A single base of another type is enough for the general notice. all_of is also true of an
    // empty list, so the caller makes sure that there is a base.
    const bool onTrees = std::ranges::all_of(bases, [](Item base) { return base.type == BuildType::nature; });
    return onTrees ? makeRedNotice("TREE_LIMIT", 20) : makeRedNotice("MATERIAL_LIMIT", 10);
}

// Tells why the item cannot be placed from here; null if it can.
Ref<Sprite> makeLimitMark(Item item, const EntrySetting& setting, bool thumbnail) {
    if (isTooLargeHere(item)) return makeRedNotice("ISLAND_LIMIT", 10);
    // On a host only the size still counts; the river, ornament and sea limits are passed over.
    if (setting.onHost) return nullptr;
    if (!setting.riverOnly && isOnlyRiverMaterial(item.type, item.number))
        return Sprite::frame(inLanguage("only_river.png"));
    if (const auto bases = basesFor(item); !bases.empty()) return makeBaseNotice(bases);
    // In the river listing a full-size card leaves the sea notice out, while a thumbnail still
    // shows it.
    if (isOnlySeaMaterial(item.type, item.number) && (thumbnail || !setting.riverOnly))
        return makeRedNotice("SEA_LIMIT", 10);
    return nullptr;
}

// As wide as a small card allows, and the room between the tag and the bookmark of a large one.
void addLimitMark(Node& card, const Ref<Sprite>& mark, Vec2 at) {
    constexpr float room = 146;
    // Never enlarged: a mark 292 wide gets 146 / 292 = 0.5, and one 100 wide stays at 1.
    card.add(mark, at, 10)->setScale(std::min(1.f, room / mark->size().w));
}

// Makes the button a switch, if the item is a shop's extra look. Answers whether that look is on.
std::optional<bool> bindExtraLook(Button& button, Item item, EntryListener& listener) {
    const ShopExtraLook* look = rowOf(item, SHOP_EXTRA_DATA);
    if (!look) return std::nullopt;
    // Replaces the buying handler that the button was made with, so this must come after the
    // button is complete.
    button.onClick = [&listener, item](Button&) { listener.toggleExtraLook(item); };
    return isUsingShopExtraLook(look->shop);
}

SmartButton* addListButton(Node& card, Item item, EntryListener& listener) {
    SmartButton* button = addBuyButton(card, item, listener);
    // The face goes by rank: a switch for an extra look, a gold price if there is one, a money
    // price above zero, and the plain set button for what costs nothing. A negative gold value
    // means that gold is not asked for.
    if (const std::optional<bool> lookOn = bindExtraLook(*button, item, listener)) {
        showOnOff(*button, inLanguage("btn_put_check"), *lookOn);
    } else if (const int gold = getBuildGoldIfCan(item.type, item.number); gold >= 0) {
        button->setPictures("btn_goldbuy.png");
        addGoldPrice(*button, gold, button->middle().y, 5);
    } else if (TrillionNumber(0) < getBuildPrice(item.type, item.number)) {
        addPrice(*button, item, false);
    } else {
        button->setPictures(inLanguage("btn_set.png"));
    }
    return button;
}

void addFacilityDescription(Node& card, int facility, const Node& button) {
    Node* description = addDescription(card, LocalizedString("PUBLIC_DEC", {facility}), 17, {card.size().w - 45, 100});
    description->anchor = {0.5f, 0};
    // Anchored at the middle of its lower edge, it stands 5 above the button, which must already
    // have its final place and picture.
    description->position = {button.position.x, button.bounds().top() + 5};
}

// The whole thumbnail is its button.
SmartButton* addThumbnailButton(Node& card, Item item, EntryListener& listener) {
    SmartButton* button = card.add(makeButton("frame_thumbnail.png", [&listener, item] { listener.buy(item); }));
    button->position = card.middle();
    // The card below has the same frame, so the button itself stays unseen and just takes the
    // taps.
    button->opacity = 0;
    if (const std::optional<bool> lookOn = bindExtraLook(*button, item, listener)) {
        Sprite* box = button->add(Sprite::file("missing_plist/checkbox.png"));
        box->position = box->middle() + Vec2{10, 10};
        // Drawn once for the present state. After a toggle, MenuWindow lists the rows anew, and
        // that brings or removes the tick.
        if (*lookOn) button->add(Sprite::file("missing_plist/check.png"), box->position);
    }
    return button;
}

}  // namespace

// Puts the full-size card together. The button comes after the picture but before the description,
// the finger and the cover, which all take their place from it. Facilities get the long card with
// a description and have no bookmark star.
Ref<Sprite> makeListEntry(Item item, const EntrySetting& setting, EntryListener& listener) {
    const bool isFacility = item.type == BuildType::facility;
    const Ref<Sprite> card = Sprite::frame(underSky(isFacility ? "common_list_long_frame" : "common_list_frame"));
    addEntryName(*card, item);
    addSetTag(*card, item, {38, -72}, 1);
    if (!isFacility) addBookmarkButton(*card, item, listener, {-10, -72});
    addListPicture(*card, item, setting.variant);

    SmartButton* button = addListButton(*card, item, listener);
    if (isFacility) addFacilityDescription(*card, item.number, *button);
    addTutorialFinger(*card, *button, item);

    Node* cover = addBuyCover(*button);
    if (const Ref<Sprite> mark = makeLimitMark(item, setting, false)) {
        addLimitMark(*card, mark, {card->middle().x + 5, card->size().h - 72});
        // An item that cannot be placed is disabled whatever it costs, so only the other items
        // have their cover follow the player's money.
        button->setEnabled(false);
    } else {
        showWhileUnaffordable(*cover, item);
    }
    addNewMarkIfNew(*card, item);
    return card;
}

// Puts the small card together, with a button as large as the card itself. Strips and shade go to
// level 5 and the limit mark to level 10, so the mark stays readable above them.
Ref<Sprite> makeThumbnailEntry(Item item, const EntrySetting& setting, EntryListener& listener) {
    const Ref<Sprite> card = Sprite::frame(underSky("frame_thumbnail"));
    const Vec2 middle = card->middle();
    addSetTag(*card, item, {85, -26}, 0.85f);
    addBookmarkButton(*card, item, listener, {0, -25});
    addThumbnailPicture(*card, item);

    SmartButton* button = addThumbnailButton(*card, item, listener);
    // An item too large for the island does not count as behind gold. It always has a mark, so it
    // ends up shaded and disabled below.
    const bool behindGold = getBuildGoldIfCan(item.type, item.number) > 0 && !isTooLargeHere(item);
    if (behindGold) card->add(Sprite::frame(inLanguage("frame_thumbnail_notbuy.png")), middle, 5);

    // What cannot be placed from here can still be opened with gold: the mark stands over its strip, beside the coin.
    const Ref<Sprite> mark = makeLimitMark(item, setting, true);
    // With the gold strip the mark moves 16 to the right and up from 26 to 58.
    if (mark) addLimitMark(*card, mark, behindGold ? Vec2{middle.x + 16, 58} : Vec2{middle.x, 26});
    // Three outcomes: without a mark, the no-money strip follows the player's money; with a mark
    // but behind gold, the button stays enabled; with a mark alone, the card is shaded and the
    // button disabled.
    if (!mark) {
        showWhileUnaffordable(*card->add(Sprite::frame(inLanguage("frame_thumbnail_nomoney.png")), middle, 5), item);
    } else if (!behindGold) {
        card->add(makeShade(card->picture()), middle, 5);
        button->setEnabled(false);
    }
    addNewMarkIfNew(*card, item);
    return card;
}
