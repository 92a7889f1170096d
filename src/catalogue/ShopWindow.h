#pragma once

#include "catalogue/TabWindow.h"

// The shops, all of them or those of one category.
class ShopWindow : public TabWindow {
public:
    bool init(CatalogueMemory& memory);

private:
    void showCategory();
    void showRows(std::optional<float> offset) override;

    std::vector<TabButton> categories_;
};
