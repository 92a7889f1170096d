#pragma once

#include "catalogue/MenuWindow.h"

// The few materials that go on top of one placed item, such as the ornaments of a tree.
class SpecialWindow : public MenuWindow {
public:
    bool init(int kind, int variant);

private:
    void showRows(std::optional<float> offset) override;
    void closing() override;

    Rows rows_;
};
