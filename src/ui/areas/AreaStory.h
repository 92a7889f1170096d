#pragma once

#include <functional>

#include "kit/Dialog.h"

// What the family says on its first visit to the area on show: a page for each tap. It has the screen's coordinates.
class AreaStory : public Message {
public:
    using ShowGold = std::function<void(engine::Vec2 from, int gold)>;

    void init(ShowGold showGold);

private:
    void storyBtnCallback();
    void showPage();

    ShowGold showGold_;
    int row_ = 0, page_ = 0;
    bool ripe_ = false;  // the page has stood for a second
};
