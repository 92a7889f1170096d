/*
 * Shows a shop's three designs and saves the one that the player confirms. A tap on a design leads
 * to select(), which clears the page and builds it anew around the choice. The saved design
 * changes at the button, not at the tap, and the owner's callback then takes over.
 */
#include "ui/room/DesignPage.h"

#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/Shop.h"
#include "town/ShopLevels.h"
#include "ui/room/BookCards.h"

using namespace engine;

namespace {

// The shop level needed for designs 1 to 3, so design d is read at d - 1.
constexpr int levelOfDesign[] = {0, secondDesignLevel, maxShopLevel};
constexpr Size pictureBox{280, 185};
constexpr float spacing = 315, footY = 90, pictureScale = 0.8f;

}  // namespace

bool DesignPage::init(const BookShop& shop, MakePicture makePicture, std::function<void()> onSaved) {
    shop_ = shop;
    makePicture_ = std::move(makePicture);
    onSaved_ = std::move(onSaved);
    setFrame("frame_long.png");
    select(shop.design());
    return true;
}

void DesignPage::select(int design) {
    selectedDesign_ = design;
    clear();
    addTitle(*this, shopName(shop_.id, shop_.area));
    for (int each = 1; each <= std::ssize(levelOfDesign); ++each) addDesign(each);
    const auto save = [this] {
        playButtonSound();
        setShopDesignLv(shop_.id, shop_.area, selectedDesign_);
        // This must stay last: the encyclopedia's callback removes this page.
        onSaved_();
    };
    add(makeOnOffButton(inLanguage("btn_designchange"), save), {middle().x, 40}, 10);
}

void DesignPage::addDesign(int design) {
    // Design 2 stands in the middle, 1 and 3 stand 315 to its left and right.
    const float x = middle().x + spacing * float(design - 2);
    const Rect box{{x - pictureBox.w / 2, footY}, pictureBox};
    add(Sprite::frame(fillIn("star%d.png", design)), {x, size().h - 48}, 10)->anchor.y = 1;

    if (design == selectedDesign_) {
        // A second copy, filled with one colour and 8% larger, goes in before the picture and
        // shows around it as a rim.
        const Ref<Sprite> rim = makePicture_(design);
        standPicture(*this, rim, box, pictureScale);
        rim->scale = rim->scale * 1.08f;
        turnIntoSilhouette(*rim, hex("521d01"));
        add(Sprite::frame("cursor.png"), {x, footY + 15}, 5);
    }
    const Ref<Sprite> picture = makePicture_(design);
    standPicture(*this, picture, box, pictureScale);
    // A design beyond the shop's level ends here, without a tap area, so it cannot be chosen.
    if (shop_.level() < levelOfDesign[design - 1]) return turnIntoSilhouette(*picture, getLabelColor());
    add(makeTapArea(pictureBox, withButtonSound([this, design] { select(design); })), box.middle());
}
