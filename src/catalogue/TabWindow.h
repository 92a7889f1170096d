#pragma once

#include "catalogue/CatalogueMemory.h"
#include "catalogue/MenuWindow.h"

class SmartButton;

// A window that lists the items of one BuildType, its tab, and opens again where it was closed.
class TabWindow : public MenuWindow {
protected:
    // One of the buttons above the list, with the mark that says that there is something new behind it.
    struct TabButton {
        SmartButton* button;
        engine::Node* newMark;
        std::string stem;

        void setChosen(bool chosen) const;
    };

    void build(std::string_view title, CatalogueMemory& memory, int tab, bool riverOnly);
    // Its place in a row of `count` such buttons, which is centred and has `gap` between them.
    TabButton addTabButton(std::string_view stem, int index, int count, float gap, std::function<void()> choose);
    float tabHeight() const { return frame_->middle().y - 112; }
    std::function<void()> gated(std::function<void()> change);  // for the buttons that change what is listed

    void showRememberedPlace() { showRows(memory_->placeOf(tab_)); }
    void list(Rows rows, const ListLayout& layout, std::optional<float> offset);
    void closing() override;

    CatalogueMemory* memory_ = nullptr;
    int tab_ = BuildType::shop;
};
