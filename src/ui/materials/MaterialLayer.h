#pragma once

#include "kit/Dialog.h"

// The window in which gold and tickets become materials: bought on one tab, drawn on the other.
class MaterialLayer : public Dialog {
public:
    enum Tab { offers, lottery };

    void init(Tab tab);

private:
    Leave closing() override;
    void createMenu(Tab tab);
    SmartButton* addTab(Tab tab, bool chosen);
    void addPurse(std::string_view picture, engine::Vec2 at, std::function<int()> count);

    engine::Sprite* frameSprite_ = nullptr;
};
