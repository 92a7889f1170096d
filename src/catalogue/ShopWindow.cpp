/*
 * Lists the shops under a row of category buttons. The chosen category is kept in the caller's
 * memory object, not in the window, and `build` has to come first because it sets the pointer to
 * it. A tap stores the category before the buttons, marks and rows are updated, since all of these
 * read it from there.
 */
#include "catalogue/ShopWindow.h"

#include "missions/Collection.h"
#include "missions/NewMarks.h"

namespace {

// The position is the category given to `shopRows`: 0 is all, and 3 is sub type 2. Reordering the
// stems would put the wrong shops behind the buttons.
constexpr const char* categoryStems[] = {"shop_cat_all",    "shop_cat_food", "shop_cat_restaurant", "shop_cat_fobby",
                                         "shop_cat_health", "shop_cat_life", "shop_cat_service"};
constexpr int categoryCount = std::size(categoryStems), allShops = 0;

}  // namespace

bool ShopWindow::init(CatalogueMemory& memory) {
    build("shop.png", memory, BuildType::shop, false);
    for (int i = 0; i < categoryCount; ++i) {
        categories_.push_back(addTabButton(categoryStems[i], i, categoryCount, 3, [this, i] {
            memory_->shopCategory = i;
            showCategory();
            showRows(std::nullopt);
        }));
        categories_[i].newMark->visible = i == allShops ? isNewMaterial(BuildMenu::shops) : isNewShop(i - 1);
    }
    showCategory();
    showRememberedPlace();
    return true;
}

// A mark goes once what it announces has been listed.
void ShopWindow::showCategory() {
    const int chosen = memory_->shopCategory;
    for (int i = 0; i < categoryCount; ++i) {
        categories_[i].setChosen(i == chosen);
        if (i == chosen || chosen == allShops) categories_[i].newMark->visible = false;
    }
}

void ShopWindow::showRows(std::optional<float> offset) { list(shopRows(memory_->shopCategory), cardLayout, offset); }
