/*
 * Makes the cards of the encyclopedia and sets pictures on them. A card starts as a frame with a
 * title, then receives its picture through standPicture, and after that its tags, marks or button.
 * The order matters for an entry not yet met: its picture must already stand on the card before
 * turnIntoSilhouette can cover it, because that works through the picture's parent. The design
 * page uses the same two functions for its own pictures.
 */
#include "ui/room/BookCards.h"

#include "engine/core/Format.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "kit/Celebration.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "missions/Collection.h"
#include "sprites/Look.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/Ids.h"

using namespace engine;

namespace {

constexpr int tagZ = 5;
constexpr Rect figureBox{12, 85, 176, 150}, giftBox{12, 55, 176, 220}, shopBox{12, 85, 176, 190};

Ref<Sprite> makeCard(std::string_view name) {
    const Ref<Sprite> card = Sprite::frame(underSky("frame_lvup_small"));
    SmartText* title = addTitle(*card, name);
    title->setFontSize(19);
    title->setLineHeight(20);  // a long name takes two lines
    title->fitInto({176, 34});
    return card;
}

// Sets count from 0 and their pictures from 1, so set 0 shows tag_01.png. Sets other than
// retroStreet also get the badge, whose left edge is 10 to the right of the tag.
void addSetTag(Node& card, int set) {
    const Node* tag = card.add(Sprite::frame(fillIn("tag_%02d.png", set + 1)), {45, cardSize.h - 73}, tagZ);
    if (set == ItemSet::retroStreet) return;
    const std::string badge = fillIn("%smissing_plist/limitedtime.png", isEnglish() ? "en/" : "");
    card.add(Sprite::file(badge), {tag->bounds().right() + 10, tag->position.y}, tagZ)->anchor.x = 0;
}

}  // namespace

Ref<Node> makeEntryCard(int book, const BookEntry& entry, int page) {
    const Ref<Sprite> card = makeCard(page == BookPage::missing ? "?????" : entry.name);
    const Ref<Sprite> picture = Sprite::frame(entry.frame);
    if (book == Book::gifts) {
        standPicture(*card, picture, giftBox, 0.4f);
    } else {
        standPicture(*card, picture, figureBox, 1.25f / lowResScale());  // figures come in one size only
    }
    if (entry.set >= 0) addSetTag(*card, entry.set);
    if (page == BookPage::missing) turnIntoSilhouette(*picture, getLabelColor());
    if (page == BookPage::unseen) addUnseenMark(*card, {20, cardSize.h + 6});
    return card;
}

Ref<Node> makeShopCard(const BookShop& shop, const Ref<Sprite>& picture, std::function<void()> onDesigns) {
    const Ref<Sprite> card = makeCard(shopName(shop.id, shop.area));
    standPicture(*card, picture, shopBox, 0.6f);
    if (onDesigns) card->add(makeOnOffButton(inLanguage("btn_designchange"), onDesigns), {cardSize.w / 2, 40});
    return card;
}

// The anchor moves to the left edge, so `left` stays the mark's left end whatever width its
// picture has in the current language.
Node* addUnseenMark(Node& parent, Vec2 left) {
    Node* mark = parent.add(Sprite::frame(inLanguage("new.png")), left, tagZ);
    mark->anchor.x = 0;
    bob(*mark, {0, 10});
    return mark;
}

void standPicture(Node& parent, const Ref<Sprite>& picture, const Rect& box, float scale) {
    addMapPicture(parent, picture, {.at = {box.middle().x, box.y}, .scale = scale, .most = box.size()})->setZ(0);
    // The picture was put with its middle on the box's lower edge. Raising it by half its painted
    // height sets its foot there: 100 high in a box at y = 85, its middle goes to 135.
    picture->position.y += paintedBounds(*picture).h / 2;
}

void turnIntoSilhouette(Sprite& picture, Color color) {
    // The picture must have a parent already, as this is read without a check. The colour covers
    // the parent's whole area, and the clip lets it through where the picture is painted.
    Node& parent = *picture.parent();
    parent.add(make<Clip>(Ref<Node>(&picture), 0.9f))->add(Shapes::rectangle({{}, parent.size()}, color));
}
