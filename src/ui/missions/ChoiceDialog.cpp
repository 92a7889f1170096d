/*
 * Asks the player to pick a product for a shop's order and then to confirm the pick. The first
 * dialog lays out one button per product; a press opens the confirmation over it, and only a yes
 * there closes the first dialog and hands the product's index to the callback. Backing out of the
 * confirmation leaves the choice as it was, because nothing is written on the way.
 */
#include "ui/missions/ChoiceDialog.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "kit/Tutorial.h"
#include "town/ShopOrder.h"
#include "town/tables/MissionTables.h"
#include "ui/missions/Orders.h"
#include "ui/shops/Products.h"

using namespace engine;

namespace {

Ref<Node> makeProduct(int order, int product) {
    return Sprite::frame(extraProductPicture(SHOP_MISSION_DATA[order].shop, product));
}

class ConfirmDialog : public Message {
public:
    void init(int order, int product, std::function<void()> yes) {
        addBackdrop();
        Sprite* panel = addPanel("");
        const Size size = panel->size();
        addCaption(*panel, {size.w / 2, size.h - 23}, {400, 30},
                   LocalizedString("SHOP_MISSION_A", {order, 3 * product}), 23);
        addCloseButton(*panel, [this] { close(); });
        addFromLeft(*panel, makeProduct(order, product), {30, size.h / 2 + 5});
        addTextBlock(*panel, LocalizedString("SHOP_MISSION_A", {order, 3 * product + 1}), 22, {168, 90, 320, 115});
        addAgreeButton(*panel, "UI/btn_yes.png", [this, yes] {
            if (settled() && Tutorial::get().mayAct(Control::shopOrder)) yes();
        });
    }
};

}  // namespace

void ChoiceDialog::init(int order, std::function<void(int)> chosen) {
    const int shop = SHOP_MISSION_DATA[order].shop;
    addBackdrop();
    Sprite* frame = add(Sprite::frame("shop_product_question_all_frame.png"), 5);
    const Size size = frame->size();
    addCloseButton(*frame, [this] { close(); });
    addCaption(*frame, {size.w / 2, size.h - 25}, {360, 30}, ownerNameOf(shop), 22);
    addFromLeft(*frame, makeOwner(shop), {60, size.h - 130});
    addTextBlock(*frame, LocalizedString("SHOP_MISSION_Q", {order, 1}), 22, {165, size.h - 190, 400, 120});

    for (int product = 0; product < SHOP_MISSION_DATA[order].products.size(); ++product) {
        Node* button = frame->add(makeOnOffButton("shop_product_question_frame", [=, this] {
            if (!settled() || !Tutorial::get().mayAct(Control::shopOrder)) return;
            playButtonSound();
            // The choice closes before the callback runs, since the callback may rebuild the menu
            // underneath.
            openOver<ConfirmDialog>(*this, {}, frameZ, order, product, [=, this] {
                playButtonSound();
                closeAtOnce();
                chosen(product);
            });
        }));
        // Product 1 sits in the middle, 0 one button width plus 10 to its left, 2 as far to its
        // right.
        button->position = {size.w / 2 + (product - 1) * (button->size().w + 10), button->middle().y + 20};
        button->add(makeProduct(order, product), button->middle());
    }
}
