/*
 * Builds one shop's shelf from a stretched frame, a title and a row of product slots. Drawn
 * products and the extra one are buttons that pass their slot to the callback, while the others
 * are plain pictures. The width and the slot places are static and come from picture sizes, so
 * that a row can be laid out, or a slot aimed at, without a frame at hand.
 */
#include "ui/shops/GoodsFrame.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "town/Catalogue.h"
#include "town/ShopExtras.h"
#include "ui/shops/Products.h"
#include "ui/shops/ShopPieces.h"

using namespace engine;

namespace {

constexpr auto leftPiece = "shop_product_frame_l.png", unknownProduct = "shop_product_unknown.png";
constexpr Color orange{255, 127, 0};

Size sizeOf(std::string_view picture) { return Pictures::get().frame(picture)->size; }
// A negative number means that the shop has no extra product.
bool hasExtraProduct(int shop) { return getShopExtraNum(shop) >= 0; }
// The extra product takes 128 more than the usual slots.
float middleWidthOf(int shop) { return hasExtraProduct(shop) ? 502 : 374; }

}  // namespace

float GoodsFrame::widthOf(int shop) { return 2 * sizeOf(leftPiece).w + middleWidthOf(shop); }

Vec2 GoodsFrame::placeOfSlot(int slot) {
    const Size product = sizeOf(unknownProduct);
    // The centre of a slot. Slot 0 begins 30 from the left, and each further one a picture's width
    // plus 10 later.
    return product.middle() + Vec2{30 + (product.w + 10) * float(slot), 30};
}

bool GoodsFrame::init(int shop, int products, std::function<void(int slot)> onProduct) {
    extent = {widthOf(shop), sizeOf(leftPiece).h};
    addPieces(shop);
    addShop(shop);

    const auto addProduct = [&](int slot) {
        // The button's handler copies the slot and the callback, because it outlives this method.
        return add(makeButton(productOf(shop, slot).picture, [=] { onProduct(slot); }), placeOfSlot(slot));
    };
    for (int slot = 0; slot < products; ++slot) addProduct(slot);
    // With one product drawn, slot 0 is a button and the slots from 1 on show the unknown picture,
    // which cannot be pressed.
    for (int slot = products; slot < maxProducts; ++slot) add(Sprite::frame(unknownProduct), placeOfSlot(slot));
    if (!hasExtraProduct(shop)) return true;

    Node* extra = addProduct(extraProductSlot);
    if (!isShopUnlockedExtra(shop)) extra->add(Sprite::frame(inLanguage("add_shop_product.png")), extra->middle());
    return true;
}

void GoodsFrame::addPieces(int shop) {
    // The width is used directly as a scale factor, which holds for a middle picture one unit
    // wide.
    add(Sprite::frame("shop_product_frame_m.png"), middle())->scale.x = middleWidthOf(shop);
    add(Sprite::frame(leftPiece))->anchor = {0, 0};
    add(Sprite::frame("shop_product_frame_r.png"), {extent.w, 0})->anchor = {1, 0};
}

void GoodsFrame::addShop(int shop) {
    Sprite* title = add(Sprite::frame("shop_product_title_frame.png"), {middle().x, extent.h}, 5);
    title->add(makeText(getBuildName(BuildType::shop, shop), 22), title->middle())->fitInto({180, 30});
    addListedShop(*this, shop, {.at = {108, extent.h - 96}, .scale = 0.45f, .most = {180, 146}});

    const std::string time =
        fillIn("%s    %.2f%s", LocalizedString("SPEED_TEXT"), getShopGainTime(shop), LocalizedString("SECOND"));
    SmartText* label = add(makeText(time, 28), {middle().x + 85, extent.h - 110});
    label->setTextColor({orange});
    label->fitInto({215, 40});
}
