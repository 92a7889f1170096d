#pragma once

#include <vector>

#include "ui/townup/PagedShow.h"

// What the town's present level brings: a shop of the newest area, materials, facilities. Each shines on a page of
// its own, and a summary follows each kind. It only shows; whoever opens it unlocks them when it closes.
class LimitGift : public PagedShow {
public:
    void init(int page);

private:
    void planShop();
    void plan(const std::vector<Item>& items);
    void showSummary(const std::vector<Item>& items);
    void showPage(int page);
    void giftBtnCallback(int page);

    std::vector<std::function<void()>> pages_;
};
