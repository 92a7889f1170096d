/*
 * Draws a shop's picture without keeping sheets loaded, fits money amounts to a width, and shades
 * buttons by a repeated condition. disableUnless() hands its check to darkenUnless(), so one poll
 * keeps both a button's state and its shade current.
 */
#include "ui/shops/ShopPieces.h"

#include "engine/sprite/Pictures.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "sprites/sheets/SheetPaths.h"

using namespace engine;

Sprite* addListedShop(Node& parent, int shop, const PictureBox& box) {
    Pictures& pictures = Pictures::get();
    SheetPaths borrowed = sheetsOf(ShopVariant::onShow(shop));
    // Only the sheets that were not loaded before are borrowed, so the drop below leaves those in
    // use elsewhere alone.
    std::erase_if(borrowed, [&](const std::string& path) { return pictures.isLoaded(path); });

    for (const std::string& path : borrowed) pictures.loadSheet(path);
    Sprite* picture = addItemPicture(parent, {BuildType::shop, shop}, box);
    for (const std::string& path : borrowed) pictures.dropSheet(path);
    picture->setZ(0);
    return picture;
}

void showAmount(Node& holder, const TrillionNumber& amount, const NumberStrip& strip, const MoneyStyle& style,
                float room) {
    holder.clear();
    const MoneyRow row = MoneyRow::addTo(holder, strip);
    const float width = setTrillionImg(row, amount, *holder.add(make<Node>()), style);
    // Shrinks but does not enlarge: 250 wide in a room of 200 gives 0.8, while 150 gives 1.
    holder.setScale(width > room ? room / width : 1);
}

void darkenUnless(Button& button, std::function<bool()> usable) {
    Node* cover = addShade(button, 10);
    cover->visible = !usable();
    cover->every(0, [cover, usable](float) { cover->visible = !usable(); });
}

void disableUnless(Button& button, std::function<bool()> usable) {
    darkenUnless(button, [&button, usable] {
        if (usable() != button.enabled()) button.setEnabled(usable());
        return button.enabled();
    });
}
