#pragma once

#include <array>

#include "kit/CardRow.h"
#include "kit/Dialog.h"
#include "kit/PagedList.h"
#include "ui/room/BookEntries.h"

// The book of the room: the town's shops with their designs, and all that the player has met.
// Only the cards in view exist, and only their shops' sheets are read.
class Encyclopedia : public Dialog {
public:
    void init();

private:
    static constexpr int tabCount = 6, shopTab = 0;  // the others are the Books

    void addTab(int tab);
    void addList();
    void addSlider();

    void setupScrollView(int tab);
    void setupShopPageView();
    void setupOtherScrollView(int book);
    void createAllShopLv(const BookShop& shop);
    void showList(bool shown);
    engine::Ref<engine::Sprite> makeShopPicture(const BookShop& shop, int design, bool night);

    void scrollViewCallback();
    void bookSliderCallback(engine::SliderEvent event);
    void showPageNumber();

    engine::Sprite* frame_ = nullptr;
    std::array<SmartButton*, tabCount> tabs_{};
    CardRow* list_ = nullptr;
    PageSlider* slider_ = nullptr;
    engine::Node* designPage_ = nullptr;

    int cardCount_ = 0;
    std::function<engine::Ref<engine::Node>(int index)> makeCard_;
    bool following_ = false;  // the list or the slider is being moved after the other
};
