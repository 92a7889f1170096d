#pragma once

#include <functional>

#include "kit/Controls.h"
#include "kit/Dialog.h"

class IncomePlate;
class ShopRow;

// The lower half of the screen, with two pages over all open shops: one raises their levels, one shows their goods.
// Its origin is the middle of the screen's lower edge.
class ShopPanel : public Dialog {
public:
    struct Exits {
        std::function<void(int shop)> leveledUp;
        std::function<void(int shop, engine::Vec2 slot)> drawn;  // the new product will stand there on the screen
    };

    void init(float& lvupScrollPos, Exits exits);

    void createLvupMenu();
    void showUpgraded(int shop);
    void slideToShop(int shop);
    void endGachaAni();

private:
    void startPage(ShopPanelButton tab);
    engine::Button* addTab(ShopPanelButton tab, engine::Vec2 at, bool chosen);
    void createGoodsMenu(float offset);
    template <class Detail, class... Args>
    void openDetail(Args... args);

    void detailBtnCallback();
    void productBtnCallback(int shop, int slot);
    void shopBtnCallback(ShopPanelButton button);
    void levelUp(int shop);
    void drawProduct();
    void followGoldTutorial();

    float* lvupScrollPos_ = nullptr;
    Exits exits_;
    float top_ = 0;  // of the panel

    engine::Node* page_ = nullptr;  // holds all that follows
    ShopRow* row_ = nullptr;
    engine::Button* goodsTab_ = nullptr;
    IncomePlate* areaPlate_ = nullptr;      // on the level-up page
    engine::Button* drawButton_ = nullptr;  // on the goods page
    int pointedOnPage_ = 0;
};
