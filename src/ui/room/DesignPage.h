#pragma once

#include "engine/sprite/Sprite.h"
#include "ui/room/BookEntries.h"

// The three designs of a shop side by side. The player picks one that its level has reached for the town to show.
class DesignPage : public engine::Sprite {
public:
    using MakePicture = std::function<engine::Ref<engine::Sprite>(int design)>;

    bool init(const BookShop& shop, MakePicture makePicture, std::function<void()> onSaved);

private:
    void select(int design);
    void addDesign(int design);

    BookShop shop_{};
    MakePicture makePicture_;
    std::function<void()> onSaved_;
    int selectedDesign_ = 1;
};
